#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPage.h"
#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Growth/BloodFete/BloodFetePackets.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"
#include "Resources/Constants/CONST_CHARACTER.h"

// The relics of blood. Five masters give them when they are called; what lies on the table is kept or sold, and what is
// in the depot is worn by the heroes or devoured by a better one.
class TProcessorWindowBloodFeteMainManageClass : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void BackTownDialog() override { Close(); }

    void OnSureCallHero();          // a summon, which costs gold
    void OneKeyHeChengFunction_C(); // the loose relics go into the best

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    using TItem = TBloodFeteSingle;
    enum TPanel { PANEL_Exchange, PANEL_Bag, PANEL_Main };
    static constexpr int NUMEN = 20, DEPOT = CONST_BLOODFETE::PackageNum,
                         BODY = CONST_CHARACTER::CAPACITY_BloodFeteMounted; // cells
    static constexpr qint64 TIME_NextCall = 100;

    static TBloodFeteData& Data();
    static qint32 SummonPrice();
    static void Put(const TRelic& relic);
    static void Remove(const UInt64& id);
    THero* Hero() const; // who shows in the bag's panel

    void Loaded(const TRelicState& state);
    void ShowFreeCalls();
    void Called(const TRelicCalled& called);
    void Added(const TRelicsAdded& added);

    void BackMainPanelWindow(int panel);
    void Update();
    void UpdateMain();
    void UpdateBag();
    void UpdateExchange();
    void ShowCell(const QString& path, const TItem* item, bool chosen, bool closed = false) const;
    void ShowInfo(const QString& part, const TItem* item) const;

    // The masters.
    bool TableIsFull(); // says so, and stops the automatic calls
    void StopAutomation();
    void Refused(quint32 code); // what he asked for: the automatic calls stop
    void CallMaster(quint32 mode, quint32 master);
    void AutomationStep();
    void MasterOnClick(const Event& event);
    void ButtonOnAutomatic();
    void ButtonOnAutoSell();
    void ButtonOnAutoCompound();

    // The table.
    void NumenOnClick(const Event& event);
    void Keep(QList<UInt64> items);
    void Sell(QList<UInt64> items);
    void ButtonOnKeep();
    void ButtonOnSell();
    void ButtonOnKeepAll();
    void ButtonOnSellAll();

    // The depot and the heroes.
    void CellOnClick(const Event& event);
    void ButtonOnWear();
    static bool IsOpen(const THero& hero, int place);
    void ButtonOnOpenCell();
    void ButtonOnBag() { BackMainPanelWindow(PANEL_Bag); }
    void ButtonOnExchange() { BackMainPanelWindow(PANEL_Exchange); }
    void ButtonOnPanelClose() { BackMainPanelWindow(PANEL_Main); }
    void Close() { TProcessorLobbyModule::Call(&TLobbyParameters::OnReturnMainScene); }

    int FPanel = PANEL_Main;
    UInt64 FChosen; // the relic that was clicked; 0: none
    Clock::Handle FNextCall = 0;
    Ref<TUIConfirmOnce> FConfirm;
    Ref<TUIPage> FHeroPage;
    Ref<TUIHero> FFigure;
    Ref<TUIList> FOffers;
};
