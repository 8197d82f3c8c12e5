#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Logics/NinjaTalent/TNinjaTalentData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Windows/TUIFeeding.h"

// The talents of all heroes: their level, which grows with an item, and the slots in which the player draws new ones.
class TProcessorNinjaTalent : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Slots = 6, CAPACITY_Talents = 8; // of the window, and of a page of the preview

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    // The attribute's name; of one that there isn't, the value.
    static QString AttributeFormat(qint32 attribute, double value = 0, bool rate = false);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TBox {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Name, Assess;
        Ptr<TimelineClip> Used, Sign;
    };
    struct TTalentRow {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Name, Desc;
    };
    static TNinjaTalentData& Data();
    void SetText(const QString& prefix, qsizetype index, const QString& text); // where there is such a field
    void UpdateNinjaTalentInfo(qint32 level, qint32 experience);
    void UpdateUI();
    void UpdatePreview();
    void OnTabChange(qint32 index) { FTalents->SetVisible(index == 1); }
    bool IsChosen();                  // a slot that is open; else the player is told
    static quint32 Brushes(int kind); // an entry of the prices
    bool CanPay(int kind);            // else he is told
    void Refresh(int kind);

    void BoxOnClick(Event& event);
    void BoxOnMove(Event& event);
    void ButtonOnRefresh() { Refresh(0); }
    void ButtonOnRefreshWell() { Refresh(1); }
    void ButtonOnSet();
    void Use(qint32 slot, qint32 hero); // as the server agrees to it
    void ButtonOnPreview();
    void ButtonOnHidePreview() { FPreview->SetVisible(false); }
    void TalentOnClick(Event& event);
    void ButtonOnLevelGifts();
    void ButtonOnTalentGifts();

    void PacketPerform_Info(TPacket& packet);
    void PacketPerform_Upgrade(TPacket& packet);
    void PacketPerform_Refresh(TPacket& packet);
    void PacketPerform_Force(TPacket& packet);

    Ref<TUIFeeding> FFeeding;
    Ref<TUITab> FTab;
    Ref<TUIHero> FHero;
    Ref<TUIPage> FPage;
    Ptr<TimelineClip> FTalents, FPreview;
    Ptr<TextField> FOwned;
    TBox FBoxes[CAPACITY_Slots];
    TTalentRow FRows[CAPACITY_Talents];
    qint32 FChosen = -1; // slot
};
