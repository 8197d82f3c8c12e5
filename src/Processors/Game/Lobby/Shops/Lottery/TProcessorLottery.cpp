/*
 * Runs the lottery window: two rings of prizes, a free and a gold tab, news and log pages and a
 * shop that takes points. What the server sends goes into the TLottery held by SLogicsCore, and
 * UpdateUI redraws from there. A draw runs from ButtonOnDraw through its exchange to PlayDraw,
 * which starts the timer that moves the light; LightOnStep ends it at the prize. FMovie is set
 * while the light runs, and closing and reopening the window depend on it.
 */
#include "Processors/Game/Lobby/Shops/Lottery/TProcessorLottery.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Lottery/TLottery.h"
#include "Logics/Streamization/Lottery/TUnstreamizerLottery.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_LOTTERY.h"

using namespace CONST_NETWORK;
using namespace STRING_LOTTERY;

namespace {
constexpr quint32 RESOURCESID_Swf_Lottery = 0x07003100;
constexpr double HEIGHT_List = 256, GAP_List = 6;
constexpr double BLUR_Shine = 10;
// The length of a round divided by TICKS_Step gives its steps: 45 for the outside ring, 35 for the
// inside one. TICKS_News is as long as the longer round, so that news can't give the result away
// early.
constexpr qint32 TICKS_Outside = 4500, TICKS_Inside = 3500, TICKS_Step = 100, TICKS_News = 4500;
constexpr quint32 RINGS[] = {TLotteryDraw::RING_Outside, TLotteryDraw::RING_Inside};

QString Day(qint32 time) {
    const Calendar date = STimingCore->ClientDate(STimingCore->GetClientShowTime(quint32(time)));
    return FORMAT_Day.Arg(date.Day(), date.Month(), TUtilityDate::FormatTime(date));
}
// An item with quantity 0 is described as one piece.
QString Described(const TInventory& item) { return FORMAT_Item.Arg(item.Name, item.Quantity == 0 ? 1 : item.Quantity); }
} // namespace

void TProcessorLottery::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_Lottery);
    SetLooks(RESOURCESID_Swf_Lottery, u"MC_Lottery"_s);
}

TLottery& TProcessorLottery::Lottery() { return *SLogicsCore->Lottery(); }

void TProcessorLottery::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorLottery;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_Lottery_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LotteryNewsRet>(PACKETID_SC_Lottery_LotteryNewsRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadExchangeItemRet>(PACKETID_SC_Lottery_LoadExchangeItemRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LotteryLogRet>(PACKETID_SC_Lottery_LotteryLogRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadLotteryItemRet>(PACKETID_SC_Lottery_LoadLotteryItemRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_Lottery_OpenActiveRet, this);
}

void TProcessorLottery::SkinDispatch(const Skin& skin) {
    using T = TProcessorLottery;
    const Skin view = skin.In(u"MC_LotteryView"_s);
    for (const quint32 ring : RINGS) {
        const QString side = ring == TLotteryDraw::RING_Outside ? u"Outside_"_s : u"Inside_"_s;
        // The skin decides how many slots a ring has: counting starts at 0 and ends at the first
        // missing number, so a gap in the names would cut off the slots after it.
        for (int i = 0; view.Has(u"MC_"_s + side + QString::number(i)); ++i) {
            const auto slot = Create<TUISlot>(this, ModuleID());
            slot->SetResource(view.Clip(u"MC_"_s + side + QString::number(i)));
            slot->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
            slot->OnOut = [this](auto&, auto*) { UIComponentsHintOnOut(); };
            Ring(ring).Slots.push_back(slot);
        }
        for (quint32 i = 0; i < CAPACITY_Batches; ++i)
            skin.Button<&T::ButtonOnDraw>(u"Btn_"_s + side + QString::number(i), Ring(ring).Buttons[i]);
    }
    FLight = &view.Part<DisplayNode>(u"MC_Light"_s);
    FLight->SetVisible(false);
    skin.Text(u"TF_Point"_s, FPoint);
    skin.Text(u"TF_Exp"_s, FExp);
    skin.Text(u"TF_Event"_s, FEvent);
    for (int i = 0; i < CAPACITY_Heros; ++i) skin.Button<&T::ButtonOnHero>(u"Btn_Hero_%1"_s.arg(i), FHeros[i]);
    const TUIButton help = skin.Button(u"Btn_Help"_s);
    help->On<&T::HelpOnOver>(Pointer::RollOver, this);
    help->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    FTab = Create<TUITab>(this);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabFreeLottery"_s), TAB_TYPE_FREE_LOTTERY);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabGoldLottery"_s), TAB_TYPE_GOLD_LOTTERY);
    // Reset comes before OnSwitch is set, so whatever it changes is not reported while the window
    // is half built.
    FTab->Reset();
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    FPages = Create<TUITab>(this);
    for (qint32 i = 0; i < PAGE_Count; ++i) FPages->SetTabByIndex(skin.Clip(u"Btn_Page_%1"_s.arg(i)), i);
    // The same order matters here, because PageOnSwitch uses FList, which is made just below.
    FPages->Reset();
    FPages->OnSwitch = Bind<&T::PageOnSwitch>(this);
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), HEIGHT_List, GAP_List);
    skin.Part(u"mc_shop"_s, FShopClip);
    FShop = Create<TUIList>(this, FShopClip.Get(), u"MC_LotteryExchange"_s, HEIGHT_List);
    FShop->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FShop->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorLottery::MountPerform(ByteBuffer& arguments) {
    TProcessorEventWindow::MountPerform(arguments);
    FPages->SetTabIndex(PAGE_News);
    // If the window is opened again while the light still runs, the lock stays until LightOnStep
    // lifts it.
    if (!FMovie) Lock(false);
    UpdateUI();
}

// The three answers may come in any order, since each handler fills its own part of TLottery and
// then redraws.
void TProcessorLottery::AskServer() {
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadInfoReq);
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadLotteryItemReq);
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadExchangeItemReq);
}

// --- What it shows

qint32 TProcessorLottery::RingType(quint32 ring) const {
    // Combines the ring with the current tab into the type under which TLottery keeps the prizes.
    // The result changes with the tab, which is why Lock keeps the other tab closed during a draw.
    const bool gold = FTab->TabIndex() == TAB_TYPE_GOLD_LOTTERY;
    if (ring == TLotteryDraw::RING_Outside) return gold ? TLottery::TYPE_GOLD_OUTSIDE : TLottery::TYPE_FREE_OUTSIDE;
    return gold ? TLottery::TYPE_GOLD_INSIDE : TLottery::TYPE_FREE_INSIDE;
}

void TProcessorLottery::UpdateUI() {
    // Server answers can arrive before the skin exists; the data is kept and MountPerform shows it
    // later.
    if (!FClip) return;
    for (const quint32 ring : RINGS) UpdateRing(ring);
    UpdateEvent();
    UpdateList();
}

void TProcessorLottery::UpdateRing(quint32 ring) {
    const TLottery& lottery = Lottery();
    auto& slots = Ring(ring).Slots;
    // Empties the slots first, as the new list may leave some unfilled, which would otherwise keep
    // the item and glow of the other tab.
    for (const auto& slot : slots) {
        slot->SetContext(nullptr);
        slot->Resource()->SetFilters({});
    }
    for (const auto& item : lottery.RingItems(RingType(ring))) {
        // SlotId counts from 1, so SlotId 1 goes to slots[0]. Numbers below 1 or beyond the slots
        // found in the skin are skipped.
        if (item->SlotId < 1 || size_t(item->SlotId) > slots.size()) continue;
        TUISlot& slot = *slots[size_t(item->SlotId) - 1];
        slot.SetContext(item->Inventories.At(0).Get());
        if (item->IsShine == 1)
            slot.Resource()->SetFilters({Create<GlowFilter>(QColor(QRgb(item->ShineColor)), BLUR_Shine, BLUR_Shine)});
    }
    const bool gold = FTab->TabIndex() == TAB_TYPE_GOLD_LOTTERY;
    const qint32 prices[CAPACITY_Batches] = {lottery.OnePrice, lottery.TenPrice, lottery.FiftyPrice};
    constexpr qint32 DRAWS[CAPACITY_Batches] = {1, 10, 50};
    for (quint32 i = 0; i < CAPACITY_Batches; ++i) {
        TUIButton& button = Ring(ring).Buttons[i];
        // Free draws come one at a time, so the free tab shows just the first button.
        button->SetVisible(gold || i == 0);
        button.SetCaption(gold ? FORMAT_Draws.Arg(DRAWS[i], prices[i]) : QString(STRING_Free));
    }
}

void TProcessorLottery::UpdateEvent() {
    const TLottery& lottery = Lottery();
    FPoint->SetText(FORMAT_Point.Arg(lottery.Point));
    FExp->SetText(FORMAT_Exp.Arg(FTab->TabIndex() == TAB_TYPE_GOLD_LOTTERY ? lottery.GoldExp : lottery.FreeExp));
    // Without an end time only the name of the event appears, with no dates.
    FEvent->SetMarkedUpText(lottery.EndTime > 0 ? FORMAT_Event.Arg(lottery.ActivityName.Text(), Day(lottery.BeginTime),
                                                                   Day(lottery.EndTime))
                                                : lottery.ActivityName.Text());
    for (int i = 0; i < CAPACITY_Heros; ++i) {
        // Past the end of HeroList, value() yields 0 instead of failing. A button without a
        // matching hero row is hidden.
        const auto hero = FindRow<TBaseHero>(lottery.HeroList.value(i));
        FHeros[i]->SetVisible(bool(hero));
        if (hero) FHeros[i].SetCaption(hero->Name);
    }
}

void TProcessorLottery::HelpOnOver() {
    THint hint;
    hint.SetContent(Lottery().ActivityDesc.Text());
    UIHelpTipsHintOnOver(hint);
}

void TProcessorLottery::ButtonOnHero(const Event& event) {
    // The position of the clicked button in FHeros is also the hero's position in HeroList, as
    // UpdateEvent filled them by the same index.
    const auto hero = std::ranges::find_if(FHeros, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    FPreviews.ShowHero(Parent(), Lottery().HeroList.value(hero - FHeros));
}

void TProcessorLottery::PageOnSwitch(qint32) {
    FList->SetPosition(0);
    UpdateList();
}

void TProcessorLottery::UpdateList() {
    if (!FClip) return;
    const qint32 page = FPages->TabIndex();
    FList->Clear();
    FShopClip->SetVisible(page == PAGE_Exchange);
    if (page == PAGE_Exchange) return UpdateShop();
    const auto& all = page == PAGE_News ? Lottery().LotteryNews : Lottery().LotteryLog;
    for (size_t i = 0; i < size_t(all.size()); ++i) {
        // Lines are kept and reused: FLines grows to the longest list shown so far, and a shorter
        // list simply adds fewer of them to FList.
        if (i == FLines.size()) FLines.push_back(MakeLine());
        TLotteryNews& news = *all[qsizetype(i)];
        // The prize is looked up anew at each update, because the prize table may have come after
        // the entry. Clearing first keeps repeated updates from adding it twice.
        news.Inventories.Clear();
        if (const auto item = Lottery().getInventoryByIdentify(news.NewsType, news.Identify))
            news.Inventories.Add(item);
        FLines[i]->NewsData = &news;
        FLines[i]->Update();
        FLines[i]->Move(0, 0); // the list finds its place
        FList->AddItem(FLines[i]);
    }
}

// Pointing at the prize tells what it is; a click on the name shows the player's heroes.
Held<TUILotteryNews> TProcessorLottery::MakeLine() {
    // Lines come from the pool shared through SLogicsCore, so the handlers are set here for this
    // window.
    const Held<TUILotteryNews> line = SLogicsCore->PoolUILotteryNews()->AcquireUITaskItem(this);
    line->OnItemOver = [this](auto*, TInventory* item) { UIComponentsHintOnOver(*item); };
    line->OnItemOut = [this](auto*, auto*) { UIComponentsHintOnOut(); };
    line->OnNameUp = [this](quint32 identifier0, quint32 identifier1) {
        // The same lines serve the log page, whose entries are made without a player to show.
        if (FPages->TabIndex() == PAGE_News) RequestShowHero(identifier0, identifier1);
    };
    return line;
}

void TProcessorLottery::UpdateShop() {
    FShop->Show(Lottery().ExchangeItems, [this](const TUIList::Row& row, qsizetype, const Ref<TExchangeItem>& item) {
        // A LimitCount of 0 means no limit. With a limit of 5 and 5 bought the button is off,
        // however many points there are.
        const bool limited = item->LimitCount > 0;
        row.Items(u"MC_ShowItems"_s, item->Inventories);
        row.Show(u"TF_Name"_s, Described(*item->Inventories.At(0)));
        row.Show(u"TF_Price"_s, limited ? FORMAT_PriceLimited.Arg(item->CostPoint, item->BuyCount, item->LimitCount)
                                        : FORMAT_Price.Arg(item->CostPoint));
        row.Button(u"Btn_Exchange"_s,
                   Lottery().Point >= item->CostPoint && (!limited || item->BuyCount < item->LimitCount),
                   [=, this] { Exchange(item); });
    });
}

// --- Draws

void TProcessorLottery::ButtonOnDraw(const Event& event) {
    // Finds the clicked button among both rings; its place gives the ring and the batch to ask
    // for.
    for (const quint32 ring : RINGS)
        for (quint32 batch = 0; batch < CAPACITY_Batches; ++batch) {
            if (Ring(ring).Buttons[batch].Get() != event.CurrentTarget) continue;
            // A free draw answers with a single prize, a gold draw with a list; PlayDraw gets a
            // list either way.
            auto& asked =
                FTab->TabIndex() == TAB_TYPE_FREE_LOTTERY
                    ? FQuestions.Ask(LotteryFreeDraw, ring, [=, this](qint32 prize) { PlayDraw(ring, {prize}); })
                    : FQuestions.Once(LotteryGoldDraw, {ring, batch},
                                      [=, this](const TLotteryWon& won) { PlayDraw(ring, won.Prizes); });
            asked.Locks([this](bool draws) { Lock(draws); });
            return;
        }
}

// While a draw is out neither another one nor the other tab can be chosen.
void TProcessorLottery::Lock(bool draws) {
    for (TRing& ring : FRings)
        for (TUIButton& button : ring.Buttons) button.SetEnabled(!draws);
    // 1 minus the index names the other tab, which holds only while there are two tabs numbered 0
    // and 1.
    FTab->SetTabEnabledByIndex(1 - FTab->TabIndex(), !draws);
}

// The light goes round and stops at the last prize; then the player is told.
void TProcessorLottery::PlayDraw(quint32 ring, const QList<qint32>& prizes) {
    const qint32 ticks = ring == TLotteryDraw::RING_Outside ? TICKS_Outside : TICKS_Inside;
    // The report is timed to the length of the round, so the texts don't come before the light has
    // arrived.
    Clock::After(ticks, this, [this, prizes] { ReportPrizes(prizes); });
    // This lock covers the round of the light; LightOnStep lifts it at the last step.
    Lock(true);
    FDrawn = ring;
    const auto slots = Lottery().getItemsIndexByIdentifies(RingType(ring), prizes);
    // For a batch the light stops at the last prize alone, while ReportPrizes names them all. When
    // no slot matches, it stops at the first one.
    FTarget = slots.isEmpty() ? 0 : slots.last();
    FStepsLeft = ticks / TICKS_Step;
    // Stops a timer that may still run, so that two never move the light at once.
    Clock::Cancel(FMovie);
    FMovie = Clock::Every<&TProcessorLottery::LightOnStep>(TICKS_Step, this);
}

void TProcessorLottery::LightOnStep() {
    const auto& slots = Ring(FDrawn).Slots;
    const auto count = qint32(slots.size());
    --FStepsLeft;
    // Counts back from the target by the steps left, so the light moves forward and ends on it.
    // With 12 slots, target 3 and 44 steps left: 3 - 44 = -41, the remainder is -5, and adding 12
    // gives slot 7; the next step gives 8, and 0 steps left gives 3. Adding count is needed
    // because a remainder in C++ can be negative.
    const qint32 at = ((FTarget - FStepsLeft) % count + count) % count;
    const auto& slot = slots[size_t(at)]->Resource();
    FLight->SetX(slot->X());
    FLight->SetY(slot->Y());
    FLight->SetVisible(true);
    if (FStepsLeft > 0) return;
    // FMovie goes back to 0 so that ButtonOnClose works again and MountPerform knows that no light
    // runs.
    Clock::Cancel(std::exchange(FMovie, 0));
    Lock(false);
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadInfoReq); // points and progress have changed
}

void TProcessorLottery::ReportPrizes(const QList<qint32>& prizes) {
    // Only collects the texts; LogicsPerform shows them. A prize that TLottery can't resolve is
    // left out.
    for (const qint32 prize : prizes)
        if (const auto item = Lottery().getInventoryByIdentify(TLottery::TYPE_LOTTERY, prize))
            FEffectTexts.Add(Described(*item));
}

void TProcessorLottery::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    // Takes at most one text per pass, so the prizes of a batch are told one after another.
    if (const QString text = FEffectTexts.Take(); !text.isEmpty()) EffectGenerateText(text);
}

void TProcessorLottery::ButtonOnClose() {
    // The close button does nothing while the light runs.
    if (!FMovie) ProcessorClose();
}

void TProcessorLottery::Exchange(const Ref<TExchangeItem>& item) {
    // The callback holds its own reference to the item, so the item lives on even if a new
    // exchange list replaces the old one before the answer comes.
    FQuestions.Once(LotteryExchange, item->Identify, [this, item = Ref(item)] {
        // Count and points are adjusted here without asking the server for them again. UpdateUI
        // must follow, since both decide which exchange buttons are on.
        ++item->BuyCount;
        Lottery().Point -= item->CostPoint;
        EffectGenerateText(TUtilityString::Format(FORMAT_EXCHANGE_ITEM, Described(*item->Inventories.At(0))));
        UpdateUI();
    });
}

// --- What the server tells

void TProcessorLottery::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    TUnstreamizerLottery().Unstreamize(packet.Data(), Lottery());
    UpdateUI();
}

void TProcessorLottery::PerformPacket_SC_LoadLotteryItemRet(TPacket& packet) {
    TUnstreamizerLotteryItem().Unstreamize(packet.Data(), Lottery().LotteryItems);
    UpdateUI();
}

void TProcessorLottery::PerformPacket_SC_LoadExchangeItemRet(TPacket& packet) {
    TUnstreamizerExchangeItem().Unstreamize(packet.Data(), Lottery().ExchangeItems);
    UpdateUI();
}

// The news wait until the winner has seen his prize.
void TProcessorLottery::PerformPacket_SC_LotteryNewsRet(TPacket& packet) {
    Lottery().AddNews(packet.Read<TLotteryNewsPacket>());
    // The entry is stored at once and only the redraw is delayed, so a list update for another
    // reason can show it sooner.
    Clock::After<&TProcessorLottery::UpdateList>(TICKS_News, this);
}

void TProcessorLottery::PerformPacket_SC_LotteryLogRet(TPacket& packet) {
    const auto log = packet.Read<TLotteryLogPacket>();
    const auto news = Create<TLotteryNews>();
    news->NewsType = qint32(log.NewsType);
    news->Identify = qint32(log.Identify);
    news->GetTime = qint32(log.Time);
    // Appended without a redraw; the entry appears the next time UpdateList fills the log page,
    // which also finds its prize.
    Lottery().LotteryLog.append(news);
}
