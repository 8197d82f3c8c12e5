#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Exercise/TEventContent.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Events/ServerEvents/ServerEventPackets.h"

class TEventPanel;

// The window of an event. It knows nothing of the event but what its model says: it shows what it is called, how long
// it lasts, and a tab for each of its parts. A part is shown by the panel of its kind.
class TProcessorBaseActivity : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 type);
    void LogicsPerform() override;

    // --- What the manager hands over. A packet is read from behind the event's type on.
    void ProcessorOnOpenActive(bool open, qint32 endTime) {
        SetOpenUntil(open, endTime);
        if (open) AskServer();
    }
    void ProcessorOnLoadInfoRet(TPacket& packet); // an activity
    // Something new waits in it: its button glows already.
    void ProcessorChangeStatus(TPacket&) {
        if (Visible()) AskServer();
    }
    // What the player has recharged and spent has changed: its button may glow.
    void ProcessorChangeGold(TPacket&) {
        if (Visible() || FContent->CountsGold()) AskServer();
    }
    // Answers to what the player has done.
    void ProcessorBuyBoxRet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorGetRewardRet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorAllRet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorExchangePet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorGetStone(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorOnCDKActiveRet(TPacket& packet) { PacketProcess(&packet); }
    // One part alone.
    void ProcessorLoadActiveRankRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadActiveRankRetNew(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadRankRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorOnLoadNewsRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadItemLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorActivityThirdLoadLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorOnRewardLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorOnLoadExchangeItemRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorOnTreasuresInfoRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorOnLoadTaskInfoRet(TPacket& packet) { LoadPart(packet); }

    // --- What its panels ask of it.
    // Does it, for gold if it has a price, and tells the player what he has of it.
    void Do(const TEventPart& part, TEventDeed deed, qint32 gold = 0, std::function<void(const TEventGain&)> then = {});
    void ShowHero(quint32 hero) { FPreviews.ShowHero(Parent(), hero); }
    void ShowPet(quint32 pet) { FPreviews.ShowPet(Parent(), pet); }
    void ShowPlayer(quint32 identifier0, quint32 identifier1) { RequestShowHero(identifier0, identifier1); }
    void GoTo(quint32 panel) { GotoPanel(panel); }
    const TEventContent& Content() const { return *FContent; }

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;
    bool AsksEachDay() const override { return FIsOpen; } // its button may glow
    void LoadPart(TPacket& packet);

private:
    struct TTab {
        qint32 Activity = 0, Part = 0; // from 0
        bool operator==(const TTab&) const = default;
    };
    void Update(size_t activity); // which has new values
    void LoadWhenDue();
    void Show();
    void ShowTabs();
    void Choose(const TTab& tab);
    void ShowTimes();

    Ptr<const TServerEvent> FEvent;
    std::unique_ptr<TEventContent> FContent;
    TTab FChosen;
    bool FHasChosen = false;                    // the player; until then it is the first one
    std::map<quint8, Ref<TEventPanel>> FPanels; // by TEventPart::TKind
    Ptr<TEventPanel> FPanel;                    // the one that shows
    quint32 FShownTime = 0;
    Clock::Handle FDue = 0;
    TPreviews FPreviews;

    Ref<TUIList> FTabs;
    Ptr<TimelineClip> FPlace;
    Ptr<TextField> FTitle, FName, FDesc, FPeriod, FLeft;
};

// --- Events with packets of their own.

class TProcessorHappyTreasure : public TProcessorBaseActivity {
public:
    void ProcessorBuyAllRet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorLoadLogRet(TPacket& packet) { LoadPart(packet); }
};

class TProcessorGroupBuying : public TProcessorBaseActivity {};

class TProcessorNinjiaVillage : public TProcessorBaseActivity {
public:
    void ProcessorOnBuyLvUpBoxRet(TPacket& packet) { PacketProcess(&packet); }
};

class TProcessorHallowmas : public TProcessorBaseActivity {
public:
    void ProcessorOtherRet(TPacket& packet) { PacketProcess(&packet); }
};

// Those with a draw of numbers.
class TProcessorDecActive : public TProcessorBaseActivity {
public:
    void ProcessorLoadSelectNumRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadLotteryLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadMySelectedRet(TPacket& packet) { LoadPart(packet); }
};

class TProcessorCornucopia : public TProcessorBaseActivity {
public:
    void ProcessorLoadSelectNumRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadLotteryLogRet(TPacket& packet) { LoadPart(packet); }
    void ProcessorLoadMySelectedRet(TPacket& packet) { LoadPart(packet); }
};

class TProcessorSmelt : public TProcessorBaseActivity {
public:
    void ProcessorOnSellRet(TPacket& packet) { PacketProcess(&packet); }
    void ProcessorOnBuyRet(TPacket& packet) { PacketProcess(&packet); }
};
