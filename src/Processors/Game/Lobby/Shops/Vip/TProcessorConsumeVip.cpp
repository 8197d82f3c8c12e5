/*
 * Shows the levels gained by spending gold, one page per row of TConsumeVip, and lets the player
 * take awards or buy the page's item. AskServer requests the standing; the answer lands in
 * PerformPacket_SC_ConsumeVip_Info, which stores it in the shared TConsumeVipData and redraws
 * through UpdateInterface and then UpdatePage. Taking an award or buying changes no stored state
 * here: a success asks for the info again, and that answer brings the new state to the screen. The
 * upper part follows the player's own level, the page part the level he has turned to.
 */
#include "Processors/Game/Lobby/Shops/Vip/TProcessorConsumeVip.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Vip/TConsumeVipData.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_CONSUMEVIP.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_CONSUMEVIP;

namespace {
constexpr quint32 RESOURCESID_Swf_ConsumeVip = 0x07007C52;
constexpr qint32 CAPACITY_ItemSlot = 6;
constexpr quint32 AWARD_Daily = 1, AWARD_Level = 2;
// The body of an award request. Level stays 0 for the daily award, which belongs to the player's
// own level and not to a page.
struct TConsumeVipAward {
    quint32 Kind = 0, Level = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Level", Level); }
};
constexpr Exchange<TConsumeVipAward> ConsumeVipAward{PACKETID_CS_ConsumeVip_AwardReq, PACKETID_SC_ConsumeVip_AwardRet};
constexpr qint32 TYPE_IS_HERO = 1, TYPE_IS_PET = 2; // what a level lets one look at

TInventories Items(const QString& pairs) {
    const auto [templates, quantities] = Cells::Pairs(pairs);
    return RowItems::Make(templates, quantities);
}
QString Names(const QString& pairs) { // each on a line
    QString names;
    // Three pieces of an item named Ore give "Ore*3" and a line break; the last line ends in a
    // break too.
    for (const TInventory* item : Items(pairs)) names += u"%1*%2\n"_s.arg(item->Name).arg(item->Quantity);
    return names;
}
} // namespace

void TProcessorConsumeVip::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_ConsumeVip, u"MC_ConsumeVip"_s);
}

TConsumeVipData& TProcessorConsumeVip::Data() { return *SLogicsCore->ConsumeVipData(); }

void TProcessorConsumeVip::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorConsumeVip;
    FPacketRoutines.Register<&T::PerformPacket_SC_ConsumeVip_Info>(PACKETID_SC_ConsumeVip_InfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ConsumeVip_Buy>(PACKETID_SC_ConsumeVip_BuyRet, this);
}

void TProcessorConsumeVip::SkinDispatch(const Skin& skin) {
    using T = TProcessorConsumeVip;
    skin.Text(u"TF_CurrentLevel"_s, FLevel);
    skin.Text(u"TF_NextLevel"_s, FNextLevel);
    skin.Text(u"TF_CostMoney"_s, FCostMoney);
    skin.Text(u"TF_EXP"_s, FExp);
    skin.Text(u"TF_VipLevel"_s, FPageLevel);
    skin.Text(u"TF_ItemName"_s, FItemName);
    skin.Text(u"TF_Price"_s, FPrice);
    skin.Text(u"TF_Todaybuy"_s, FToday);
    FExpBar.SetResource(&skin.Part<DisplayNode>(u"MC_EXP/MC_ProgressBar"_s));
    skin.Button<&T::OnClickDailyAward>(u"BTN_DailyAward"_s, FDaily);
    skin.Button<&T::OnClickReward>(u"BTN_Reward"_s, FReward);
    skin.Button<&T::OnClickBuy>(u"BTN_Buy"_s, FBuy);
    skin.Button<&T::OnShowRecruit>(u"BTN_ShowRecruit"_s, FShowRecruit);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::ConsumeVip_STRING_001);
    FPack = MakeShowItems(skin.Clip(u"MC_Pack"_s), CAPACITY_ItemSlot);
    FDailyItem = MakeShowItems(skin.Clip(u"MC_DailyItem"_s), 1);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"BTN_Left"_s), skin.Button(u"BTN_Right"_s));
    // One row to a page, so a page index is the level less one. PageConsumeVip finds a row for
    // each page only while the identifiers run from 1 without gaps.
    FPage->SetPageSize(1);
    FPage->SetTotalQuantity(qint32(AllRows<TConsumeVip>().size()));
    FPage->OnChangePage = Bind<&T::OnPageChangeHandlder>(this);
}

void TProcessorConsumeVip::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_ConsumeVip_InfoReq); }

// The first one also while it isn't reached yet.
Ptr<TConsumeVip> TProcessorConsumeVip::CurConsumeVip() {
    return FindRow<TConsumeVip>(quint32(std::max(1, Data().VipLevel())));
}

Ptr<TConsumeVip> TProcessorConsumeVip::PageConsumeVip() const {
    return FindRow<TConsumeVip>(quint32(FPage->PageIndex()) + 1);
}

void TProcessorConsumeVip::UpdateInterface() {
    const auto current = CurConsumeVip();
    // An answer can come before the skin is bound. Nothing has been touched at this point, so a
    // later call still does the whole job, the first choice of page included.
    if (!FClip || !current) return;
    const qint32 money = Data().ConsumeMoney;
    // Level 3 opens page index 2. The flag turns only once a row and a clip are there, and later
    // answers, such as the one after a purchase, leave the page where the player put it.
    if (!std::exchange(FirstInitial, true)) FPage->SetPageIndex(qint32(current->Identifier()) - 1);
    // The target is the current row itself while its sum isn't spent yet, which happens below
    // level 1. With 40 spent and 100 needed for level 1, the target is level 1 with 60 missing;
    // with 150 spent it is the level after it.
    const auto next = money < current->ConsumeCount ? current : current->NextConsumeVip();
    FLevel->SetText(FORMAT_Level.Arg(Data().VipLevel()));
    FNextLevel->SetText(FORMAT_Level.Arg(next->Identifier()));
    FCostMoney->SetText(FORMAT_Cost.Arg(std::max(0, next->ConsumeCount - money)));
    FExp->SetText(FORMAT_Exp.Arg(money, next->ConsumeCount));
    FExpBar.Show(money, next->ConsumeCount);
    Overlayers().HintOn(FDaily.Get(), Names(current->DailyAward));
    UpdatePage();
}

void TProcessorConsumeVip::UpdatePage() {
    const auto row = PageConsumeVip(), current = CurConsumeVip();
    if (!row || !current) return;
    const auto level = qint32(row->Identifier());
    const TInventories item = Items(row->DailyItem);
    FPageLevel->SetText(FORMAT_Page.Arg(level));
    // OnShowRecruit relies on this condition: it treats whatever isn't a hero as a pet, so the
    // button must stay hidden for other types and for rows without a Heroid.
    FShowRecruit->SetVisible(row->Heroid > 0 && (row->Tpye == TYPE_IS_HERO || row->Tpye == TYPE_IS_PET));
    FPack->UpdateUI(Items(row->VipPack));
    FDailyItem->UpdateUI(item);
    // A row without a daily item gives an empty list, and At(0) must not be asked of it.
    FItemName->SetText(item.Count() > 0 ? item.At(0)->Name : QString());
    FPrice->SetText(FORMAT_Price.Arg(row->Price));
    const qint32 left = Data().Daybuy.value(level);
    FToday->SetText(
        FORMAT_Today.Arg(row->Daybuy > 0 ? QString::number(left) : TUtilityString::GetText(STRING_NoLimit)));

    // CurConsumeVip gives level 1 even to a player at level 0, so this is true for the first page
    // before it is earned. That is why the buy button also compares the money spent with the row's
    // ConsumeCount.
    const bool reached = level <= qint32(current->Identifier());
    FBuy.SetEnabled(reached && Data().ConsumeMoney >= current->ConsumeCount && (current->Daybuy == 0 || left > 0));
    FReward.SetEnabled(reached && Data().VipAward.value(level) == TConsumeVipData::AWARD_Waits);
    FDaily.SetEnabled(Data().DailyAward == TConsumeVipData::AWARD_Waits);
}

void TProcessorConsumeVip::OnClickDailyAward() { Take(AWARD_Daily, 0, CurConsumeVip()->DailyAward); }

void TProcessorConsumeVip::OnClickReward() {
    Take(AWARD_Level, quint32(PageConsumeVip()->Identifier()), PageConsumeVip()->VipPack);
}

void TProcessorConsumeVip::Take(quint32 kind, quint32 level, const QString& goods) {
    // The goods are captured by value, because the reference belongs to the caller and the answer
    // comes after the click has returned. AskServer then fetches the new award states, which
    // disable the button.
    FQuestions.Once(ConsumeVipAward, {kind, level}, [=, this] {
        EffectGenerateText(STRING_BASEACTIVITY::FORMAT_GET_SUCCESSED + Names(goods));
        AskServer();
    });
}

void TProcessorConsumeVip::OnClickBuy() {
    const auto row = PageConsumeVip();
    // The balance is widened to a signed 64-bit number before it is compared with the price. Too
    // little gold is told at once, without a request.
    if (qint64(SLogicsCore->Character()->CreditGold()) < row->Price) EffectGenerateText(STRING_COMMON::NOTENOUGH_Gold);
    else SNetworkCore->PacketSendOnce(PACKETID_CS_ConsumeVip_BuyReq, 1u, quint32(row->Identifier()));
}

void TProcessorConsumeVip::OnShowRecruit() {
    const auto row = PageConsumeVip();
    if (row->Tpye == TYPE_IS_HERO) FPreviews.ShowHero(Parent(), quint32(row->Heroid));
    else FPreviews.ShowPet(Parent(), quint32(row->Heroid));
}

void TProcessorConsumeVip::PerformPacket_SC_ConsumeVip_Info(TPacket& packet) {
    // The data must be stored first, since both the shortcut bars and this window draw from it.
    // The bars may be absent, and the window may not be built yet.
    Data().Set(packet.Read<TConsumeVipPacket>());
    if (const auto bars = Feature<TProcessorShortcuts>()) bars->UserUpdateConsumeVip();
    UpdateInterface();
}

void TProcessorConsumeVip::PerformPacket_SC_ConsumeVip_Buy(TPacket& packet) {
    // After a failure neither the message nor the request below is due, as the stored standing
    // still holds.
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_BASEACTIVITY::FORMAT_BUY_SUCCESSED);
    SNetworkCore->PacketSend(PACKETID_CS_ConsumeVip_InfoReq);
}
