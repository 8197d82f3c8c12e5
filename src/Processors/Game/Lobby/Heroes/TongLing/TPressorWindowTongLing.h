#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/TongLing/TTongLingPanels.h"

// The summoned beasts: six pages over a strip of cells, from which the player drags them to where they fight, train and
// devour each other.
class TPressorWindowTongLing : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void PacketPerform_CS_TongLingReq(); // all beasts

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static constexpr int UINTCOUNT = 6; // cells of the strip on a page
    enum TPage : qint32 {
        PAGE_Battle,
        PAGE_Animal,
        PAGE_Cultivate,
        PAGE_Evolve,
        PAGE_Practice,
        PAGE_Devour,
        PAGE_Count
    };
    enum TView { VIEW_Rapid, VIEW_Main, VIEW_Stones };

    void SetActions();
    static QList<TTongLingRecord>& Records();

    // What the server tells.
    void LevelUp();
    void Listed(const TBeastList& list);
    void Changed(const TTongLingRecord& beast);
    void Released(const TBeastReleased& released);
    void Devoured(const TBeastDevoured& devoured);
    void PacketPerform_SC_Contract(const TContractAnswer& answer);
    void EffectBetween(const QString& text, quint32 number); // the number stands in the place of its "&"

    // The pages and the strip.
    static quint32 OpensAt(int page); // the player's level
    static QString ClosedText(int page);
    void TabOnSwitch(qint32 page);
    void TabOnOver(qint32 page, bool enabled);
    void ShowPanelByType(int view);
    void PaiXu();      // sorts: the first place of the formation, the other places, the rest
    void valuation();  // fills the strip
    void setPerTure(); // shows the chosen beast on the page
    void Update();
    void Choose(int cell);
    void ButtonOnPage(int pages);
    void ButtonOnLeft() { ButtonOnPage(-1); }
    void ButtonOnRight() { ButtonOnPage(1); }
    void extendSend(); // the next cell is bought
    TTongLingRecord* RecordAt(int cell) const;
    int CellOf(const Event& event) const;
    void CellOnClick(const Event& event);
    void CellOnOver(const Event& event);

    // Dragging a beast.
    void CellOnDown(const Event& event);
    void UpEvent(PointerEvent& event);
    void DragEnd();
    void Drop(const TTongLingRecord& beast, QPointF point);

    TTongLingActions FActions;
    Ref<TUITab> FTab;
    TPressorTongLingBattle* FBattle = nullptr;
    TPressorTongLingAnimal* FAnimal = nullptr;
    TPressorTongLingCultivate* FCultivate = nullptr;
    TPressorTongLingEvolve* FEvolve = nullptr;
    TPressorTongLingPractice* FPractice = nullptr;
    TPressorTongLingDevour* FDevour = nullptr;
    TProcessorTuFeiPeiYang* FRapid = nullptr;
    TTongLingPanel* FPanels[PAGE_Count] = {};
    Ptr<TimelineClip> FMain, FMouseIcon;
    QList<quint32> FPositions; // open in the formation
    quint32 FOpenCells = 0, FEvolutionPoint = 0;
    qint32 FAllIndexSelect = 0, FPage = 0;
    qint32 FSelected = 0; // of all beasts: it stays while the player turns the pages
    TBeastKey FDragged;   // the list may be sorted anew meanwhile
    bool FDragging = false, FAsksAtLevel = false;
    bool FTrained = false; // one waits to be collected
};
