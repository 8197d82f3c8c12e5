/*
 * Runs the lottery window, where prizes are drawn from two rings, free or for gold, and points are
 * spent in a small shop. The data lives in the shared TLottery: packets fill it, and UpdateUI and
 * UpdateList redraw from it. A draw goes from ButtonOnDraw, which locks the buttons, through the
 * server's answer to PlayDraw; LightOnStep then moves the light and unlocks at the end. Prizes are
 * told through a queue that LogicsPerform empties bit by bit. FDrawn, FMovie and FLocked carry a
 * draw from one step to the next.
 */
#include "Processors/Game/Lobby/Lottery/TProcessorLottery.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Lottery/TLottery.h"
#include "Logics/Streamization/Lottery/TUnstreamizerLottery.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_LOTTERY.h"

using namespace CONST_NETWORK;
using namespace STRING_LOTTERY;

namespace {
constexpr quint32 RESOURCESID_Swf_Lottery = 0x07003100;
constexpr double HEIGHT_List = 390;
// Up to ten prize texts are told at a time, 2000 ticks apart: 50 prizes take five messages, with
// at least 8000 ticks from the first to the last.
constexpr qint32 EffectMulti_DelayTicks = 2000, CAPACITY_EffectTexts = 10;
// The light makes 4500 / 100 = 45 steps outside and 3500 / 100 = 35 inside. Keep these times whole
// multiples of TICKS_Step: the division drops a remainder, and the light would then stop before
// the prize is told.
constexpr qint32 TICKS_Outside = 4500, TICKS_Inside = 3500, TICKS_Step = 100, TICKS_News = 4500;

// A quantity of 0 counts as one piece.
QString Described(const TInventory& item) { return FORMAT_Item.Arg(item.Name, item.Quantity == 0 ? 1 : item.Quantity); }
QString Prize(const TLottery& lottery, const TLotteryNews& news) {
    const auto item = lottery.getInventoryByIdentify(news.NewsType, news.Identify);
    return item ? Described(*item) : QString();
}
} // namespace

void TProcessorLottery::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_Lottery);
    SetLooks(RESOURCESID_Swf_Lottery, u"MC_Lottery"_s);
}

// The data belongs to the logics core and not to the window, so packets can be stored while no
// window is shown. It must exist before these methods run.
TLottery& TProcessorLottery::Lottery() { return *SLogicsCore->Lottery(); }

void TProcessorLottery::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorLottery;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_Lottery_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_FreeLotteryRet>(PACKETID_SC_Lottery_FreeLotteryRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_GoldLotteryRet>(PACKETID_SC_Lottery_GoldLotteryRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LotteryNewsRet>(PACKETID_SC_Lottery_LotteryNewsRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadExchangeItemRet>(PACKETID_SC_Lottery_LoadExchangeItemRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ExchangeRet>(PACKETID_SC_Lottery_ExchangeRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LotteryLogRet>(PACKETID_SC_Lottery_LotteryLogRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadLotteryItemRet>(PACKETID_SC_Lottery_LoadLotteryItemRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_Lottery_OpenActiveRet, this);
}

void TProcessorLottery::SkinDispatch(const Skin& skin) {
    using T = TProcessorLottery;
    const Skin view = skin.In(u"MC_LotteryView"_s);
    for (const quint32 ring : {TYPE_OUTSIDE, TYPE_INSIDE}) {
        const QString side = ring == TYPE_OUTSIDE ? u"Outside_"_s : u"Inside_"_s;
        // The skin decides how many slots a ring has: MC_Outside_0, MC_Outside_1 and so on are
        // taken until a number is missing, so a gap would cut off the rest.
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
    FTab = Create<TUITab>(this);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabFreeLottery"_s), TAB_TYPE_FREE_LOTTERY);
    FTab->SetTabByIndex(skin.Clip(u"Btn_TabGoldLottery"_s), TAB_TYPE_GOLD_LOTTERY);
    FTab->Reset();
    // Set after Reset, so that a switch during the set-up can't call the handler before the pages
    // and the list exist.
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    FPages = Create<TUITab>(this);
    for (qint32 i = 0; i < PAGE_Count; ++i) FPages->SetTabByIndex(skin.Clip(u"Btn_Page_%1"_s.arg(i)), i);
    FPages->Reset();
    FPages->OnSwitch = Bind<&T::PageOnSwitch>(this);
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), HEIGHT_List);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
}

void TProcessorLottery::MountPerform(ByteBuffer& arguments) {
    TProcessorEventWindow::MountPerform(arguments);
    FPages->SetTabIndex(PAGE_News);
    // A draw whose answer came while there was no skin leaves the lock on, as PlayDraw and the
    // failed answers touch the buttons only with one. With no light running it is lifted here.
    if (!FMovie) Lock(false);
    UpdateUI();
}

void TProcessorLottery::Load() {
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadInfoReq);
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadLotteryItemReq);
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_LoadExchangeItemReq);
}

// --- What it shows

qint32 TProcessorLottery::RingType(quint32 ring) const {
    // Each tab has its own prizes for the same ring, so the result changes with the open tab. Lock
    // blocks the other tab during a draw, which keeps it the same until PlayDraw looks up the
    // slots.
    const bool gold = FTab->TabIndex() == TAB_TYPE_GOLD_LOTTERY;
    if (ring == TYPE_OUTSIDE) return gold ? TLottery::TYPE_GOLD_OUTSIDE : TLottery::TYPE_FREE_OUTSIDE;
    return gold ? TLottery::TYPE_GOLD_INSIDE : TLottery::TYPE_FREE_INSIDE;
}

void TProcessorLottery::UpdateUI() {
    if (!FClip) return;
    const TLottery& lottery = Lottery();
    const bool gold = FTab->TabIndex() == TAB_TYPE_GOLD_LOTTERY;
    const qint32 prices[CAPACITY_Batches] = {lottery.OnePrice, lottery.TenPrice, lottery.FiftyPrice};
    constexpr qint32 DRAWS[CAPACITY_Batches] = {1, 10, 50};
    for (const quint32 ring : {TYPE_OUTSIDE, TYPE_INSIDE}) {
        auto& slots = Ring(ring).Slots;
        // Emptied first, or a slot with no item in the new tab would keep showing the old one.
        for (const auto& slot : slots) slot->SetContext(nullptr);
        // SlotId counts from 1: in a ring of 12 slots item 1 goes into slots[0] and item 12 into
        // slots[11]. A 0, a negative number or a 13 is passed over.
        for (const auto& item : lottery.RingItems(RingType(ring)))
            if (item->SlotId >= 1 && size_t(item->SlotId) <= slots.size())
                slots[size_t(item->SlotId) - 1]->SetContext(item->Inventories.At(0).Get());
        for (quint32 i = 0; i < CAPACITY_Batches; ++i) {
            TUIButton& button = Ring(ring).Buttons[i];
            button->SetVisible(gold || i == 0);
            button.SetCaption(gold ? FORMAT_Draws.Arg(DRAWS[i], prices[i]) : QString(STRING_Free));
        }
    }
    FPoint->SetText(FORMAT_Point.Arg(lottery.Point));
    FExp->SetText(FORMAT_Exp.Arg(gold ? lottery.GoldExp : lottery.FreeExp));
    UpdateList();
}

void TProcessorLottery::AddLine(const QString& text) {
    const auto line = TUtilityReflection::CreateDisplayObjectInstance(u"MC_LotteryNews"_s);
    Skin(&dynamic_cast<DisplayContainer&>(*line), this).Text(u"TF_Text"_s)->SetText(text);
    line->On<&TProcessorLottery::LineOnClick>(Pointer::Click, this);
    FList->AddItem(line);
    FLines.push_back(line);
}

void TProcessorLottery::UpdateList() {
    const TLottery& lottery = Lottery();
    // The rows are built anew on each redraw, so the position is kept and put back at the end; the
    // list then stays where the player had scrolled it.
    const double position = FList->Position();
    FList->Clear();
    FLines.clear();
    // FLines and FExchanges are filled in the order of the rows, as a click finds its entry by the
    // position in them.
    FExchanges.clear();
    if (FPages->TabIndex() == PAGE_News)
        for (const auto& news : lottery.LotteryNews) AddLine(FORMAT_News.Arg(news->PlayerNick, Prize(lottery, *news)));
    if (FPages->TabIndex() == PAGE_Log)
        for (const auto& news : lottery.LotteryLog) AddLine(Prize(lottery, *news));
    if (FPages->TabIndex() == PAGE_Exchange)
        for (const auto& item : lottery.ExchangeItems) {
            const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_LotteryExchange"_s);
            FList->AddItem(made);
            const Skin row(&dynamic_cast<DisplayContainer&>(*made), this);
            MakeShowItems(row.Clip(u"MC_ShowItems"_s), 1)->UpdateUI(item->Inventories);
            row.Text(u"TF_Name"_s)->SetText(Described(*item->Inventories.At(0)));
            row.Text(u"TF_Price"_s)
                ->SetText(item->LimitCount > 0
                              ? FORMAT_PriceLimited.Arg(item->CostPoint, item->BuyCount, item->LimitCount)
                              : FORMAT_Price.Arg(item->CostPoint));
            TUIButton exchange;
            row.Button<&TProcessorLottery::ButtonOnExchange>(u"Btn_Exchange"_s, exchange);
            // With 300 points an item for 200 can be had, unless it has a limit, say 5, and 5 are
            // bought already. A limit of 0 or less means none.
            exchange.SetEnabled(lottery.Point >= item->CostPoint &&
                                (item->LimitCount <= 0 || item->BuyCount < item->LimitCount));
            FExchanges.push_back(exchange);
        }
    FList->SetPosition(position);
}

void TProcessorLottery::UpdateNews() {
    // This also runs some time after news came, and by then the window may be closed or another
    // page open.
    if (FClip && FPages->TabIndex() == PAGE_News) UpdateList();
}

// Shows the heroes of the player who has won.
void TProcessorLottery::LineOnClick(const Event& event) {
    if (FPages->TabIndex() != PAGE_News) return;
    const auto line = std::ranges::find_if(FLines, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    const auto news = Lottery().LotteryNews.value(line - FLines.begin());
    if (news) RequestShowHero(news->Identifier0, news->Identifier1);
}

// --- Draws

void TProcessorLottery::ButtonOnDraw(const Event& event) {
    if (FLocked) return;
    for (const quint32 ring : {TYPE_OUTSIDE, TYPE_INSIDE})
        for (quint32 batch = 0; batch < CAPACITY_Batches; ++batch) {
            if (Ring(ring).Buttons[batch].Get() != event.CurrentTarget) continue;
            // The answer is read for the prizes only, so the ring has to be remembered for
            // PlayDraw.
            FDrawn = ring;
            if (FTab->TabIndex() == TAB_TYPE_FREE_LOTTERY)
                SNetworkCore->PacketSend(PACKETID_CS_Lottery_FreeLotteryReq, ring);
            else SNetworkCore->PacketSend(PACKETID_CS_Lottery_GoldLotteryReq, ring, batch);
        }
    Lock(true);
}

// While a draw is out neither another one nor the other tab can be chosen.
void TProcessorLottery::Lock(bool draws) {
    FLocked = draws;
    for (TRing& ring : FRings)
        for (TUIButton& button : ring.Buttons) button.SetEnabled(!draws);
    // Of two tabs numbered 0 and 1, 1 minus the open one is the other; this wouldn't do for a
    // third tab.
    FTab->SetTabEnabledByIndex(1 - FTab->TabIndex(), !draws);
}

void TProcessorLottery::PerformPacket_SC_FreeLotteryRet(TPacket& packet) {
    if (Succeeded(packet)) PlayDraw({packet.Read<qint32>()});
    else if (FClip) Lock(false);
}

void TProcessorLottery::PerformPacket_SC_GoldLotteryRet(TPacket& packet) {
    if (!Succeeded(packet)) {
        if (FClip) Lock(false);
        return;
    }
    QList<qint32> prizes;
    Counted<quint16>::Read(packet.Data(), prizes);
    PlayDraw(prizes);
}

// The light goes round and stops at the last prize; then the player is told.
void TProcessorLottery::PlayDraw(const QList<qint32>& prizes) {
    const qint32 ticks = FDrawn == TYPE_OUTSIDE ? TICKS_Outside : TICKS_Inside;
    // Started before the look at the skin, so the prizes are told even if the window was closed in
    // the meantime. The delay equals the light's way, so the text doesn't give the result away
    // early.
    Clock::After(ticks, this, [this, prizes] { ReportPrizes(prizes); });
    if (!FClip) return;
    const auto slots = Lottery().getItemsIndexByIdentifies(RingType(FDrawn), prizes);
    // If none of the prizes is found in the ring, the light stops at the first slot.
    FTarget = slots.isEmpty() ? 0 : slots.last();
    FStepsLeft = ticks / TICKS_Step;
    Clock::Cancel(FMovie);
    FMovie = Clock::Every<&TProcessorLottery::LightOnStep>(TICKS_Step, this);
}

void TProcessorLottery::LightOnStep() {
    const auto& slots = Ring(FDrawn).Slots;
    const auto count = qint32(slots.size());
    --FStepsLeft;
    // Counts back from the target, so the light reaches it just when no steps are left. With 12
    // slots, target 3 and 44 steps left, (3 - 44) % 12 is -5 in C++, and adding 12 puts the light
    // at slot 7; with 0 left it is at 3. The second modulo brings a sum of 12 or more back into
    // the ring.
    const qint32 at = ((FTarget - FStepsLeft) % count + count) % count;
    const auto& slot = slots[size_t(at)]->Resource();
    FLight->SetX(slot->X());
    FLight->SetY(slot->Y());
    FLight->SetVisible(true);
    if (FStepsLeft > 0) return;
    // FMovie must become 0, for MountPerform and ButtonOnClose take it as the sign that no light
    // is running.
    Clock::Cancel(std::exchange(FMovie, 0));
    Lock(false);
}

void TProcessorLottery::ReportPrizes(const QList<qint32>& prizes) {
    for (const qint32 prize : prizes)
        if (const auto item = Lottery().getInventoryByIdentify(TLottery::TYPE_LOTTERY, prize))
            FEffectTexts += Described(*item);
}

// Many prizes are told a few at a time.
void TProcessorLottery::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    const qint32 tick = STimingCore->TickCount();
    if (FEffectTexts.isEmpty() || tick - FEffDelayReferenceTick < EffectMulti_DelayTicks) return;
    FEffDelayReferenceTick = tick;
    // The heading is the stored text up to its first backslash and n, written there as two
    // characters and not as a line break.
    QString text = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::BACKPACK_FORMAT_02).section(u"\\n"_s, 0, 0) + u"\n"_s;
    for (qint32 i = 0; i < CAPACITY_EffectTexts && !FEffectTexts.isEmpty(); ++i)
        text += FEffectTexts.takeFirst() + u"\n"_s;
    EffectGenerateText(text);
}

void TProcessorLottery::ButtonOnClose() {
    if (!FMovie) ProcessorClose();
}

// --- The shop

void TProcessorLottery::ButtonOnExchange(const Event& event) {
    const auto button =
        std::ranges::find_if(FExchanges, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    FExchangeIdentify = Lottery().ExchangeItems.at(button - FExchanges.begin())->Identify;
    SNetworkCore->PacketSend(PACKETID_CS_Lottery_ExchangeReq, FExchangeIdentify);
}

void TProcessorLottery::PerformPacket_SC_ExchangeRet(TPacket& packet) {
    if (Succeeded(packet))
        for (const auto& item : Lottery().ExchangeItems) {
            if (item->Identify != FExchangeIdentify) continue;
            // No reload follows a purchase: the count and the points are kept up here, and
            // UpdateUI below then turns off what can't be bought any longer.
            ++item->BuyCount;
            Lottery().Point -= item->CostPoint;
            EffectGenerateText(TUtilityString::Format(FORMAT_EXCHANGE_ITEM, Described(*item->Inventories.At(0))));
        }
    UpdateUI();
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
    Clock::After<&TProcessorLottery::UpdateNews>(TICKS_News, this);
}

void TProcessorLottery::PerformPacket_SC_LotteryLogRet(TPacket& packet) {
    // A log line shows the prize alone, so no player is filled in. The three numbers must be read
    // in this order. Nothing is redrawn here; the entry appears when UpdateList next builds the
    // log page.
    const auto news = Create<TLotteryNews>();
    news->NewsType = packet.Read<qint32>();
    news->Identify = packet.Read<qint32>();
    news->GetTime = packet.Read<qint32>();
    Lottery().LotteryLog.append(news);
}
