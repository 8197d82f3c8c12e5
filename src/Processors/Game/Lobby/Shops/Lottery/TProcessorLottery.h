/*
 * Declares the state and handlers of the lottery window. Two rings, each with its own slots and
 * one button per batch size, share a light, a list, a shop and the text queue for prizes. What the
 * server says comes in through the PerformPacket_* handlers, while clicks and tab switches enter
 * through the *On* handlers. A tab switch runs the whole UpdateUI() whichever tab was chosen, so
 * no handler has to know which parts belong to which tab.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Lottery/TPoolUILotteryNews.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Shops/Lottery/LotteryExchanges.h"
#include "Utilities/TTextQueue.h"

class TExchangeItem;
class TLottery;

// Draws prizes from two rings of slots, free or for gold. Beside them stand the news of all players, his own prizes,
// and the shop for the points that draws bring.
class TProcessorLottery : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum : qint32 { TAB_TYPE_FREE_LOTTERY, TAB_TYPE_GOLD_LOTTERY };
    // PAGE_Count is no page but their number, 3, and has to stay last to remain so.
    enum : qint32 { PAGE_News, PAGE_Log, PAGE_Exchange, PAGE_Count };
    // Sizes TRing::Buttons, so a further batch needs a further button in both rings.
    static constexpr quint32 CAPACITY_Batches = 3; // 1, 10 and 50 draws
    static constexpr int CAPACITY_Heros = 4;
    struct TRing {
        std::vector<Ref<TUISlot>> Slots;
        TUIButton Buttons[CAPACITY_Batches];
    };

    static TLottery& Lottery();
    // Rings are numbered from 1, the array from 0: Ring(1) is FRings[0] and Ring(2) is FRings[1].
    // The number is unsigned, so 0 would wrap round to a huge index instead of giving -1; callers
    // must pass 1 or 2.
    TRing& Ring(quint32 ring) { return FRings[ring - 1]; }
    qint32 RingType(quint32 ring) const;
    void UpdateUI();
    void UpdateRing(quint32 ring);
    void UpdateEvent();
    void UpdateList();
    void UpdateShop();
    Held<TUILotteryNews> MakeLine();
    void TabOnSwitch(qint32) { UpdateUI(); }
    void PageOnSwitch(qint32);
    void HelpOnOver();
    void ButtonOnHero(const Event& event);

    void ButtonOnDraw(const Event& event);
    void Lock(bool draws);
    void PlayDraw(quint32 ring, const QList<qint32>& prizes);
    void LightOnStep();
    void ReportPrizes(const QList<qint32>& prizes);
    void Exchange(const Ref<TExchangeItem>& item);
    void ButtonOnClose();

    void PerformPacket_SC_LoadInfoRet(TPacket& packet);
    void PerformPacket_SC_LotteryNewsRet(TPacket& packet);
    void PerformPacket_SC_LoadExchangeItemRet(TPacket& packet);
    void PerformPacket_SC_LotteryLogRet(TPacket& packet);
    void PerformPacket_SC_LoadLotteryItemRet(TPacket& packet);

    TRing FRings[2];
    Ref<TUITab> FTab, FPages;
    Ref<TScrollBar> FList;
    std::vector<Held<TUILotteryNews>> FLines;
    Ref<TUIList> FShop;
    Ptr<DisplayContainer> FShopClip;
    Ptr<TextField> FPoint, FExp, FEvent;
    TUIButton FHeros[CAPACITY_Heros];
    Ptr<DisplayNode> FLight;
    TPreviews FPreviews;

    Clock::Handle FMovie = 0; // the light goes round
    quint32 FDrawn = TLotteryDraw::RING_Outside;
    qint32 FStepsLeft = 0, FTarget = 0;
    TTextQueue FEffectTexts; // prizes to tell of
};
