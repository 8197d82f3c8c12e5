/*
 * Shows what the player can claim today on one page and the missed activities he can have back on
 * another. Two server packets fill FTaken and FFound, and the rows, the buttons and the icon's
 * glow are all worked out from these two. A click only sends a request. When the answer comes, the
 * handler first marks the thing as taken, then gives the rewards to Got, which redraws and
 * announces them. The amounts are not in the answers: they are looked up here by the main hero's
 * level and, for some kinds, his VIP level.
 */
#include "Processors/Game/Lobby/Daily/DailyWelfare/TProcessorDailyWelfare.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_DAILYWELFARE.h"
#include "Utilities/Rewards.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_DAILYWELFARE;

namespace {
constexpr quint32 RESOURCESID_Swf_DailyWelfare = 0x070000A8;
constexpr qint32 OFFDAYS_Reward = 3;
constexpr quint32 GAIN_Silver = 0, GAIN_Experience = 2, GAIN_TeamPoints = 15; // types of rewards

// The activities as the server numbers them, from 1. The configuration sorts them.
constexpr Text ModuleIndex[] = {u"", u"Monster", u"OrgBattle", u"OrgDefence", u"Traitor", u"Teambattle"};

// Turns the server's module number into a row of FFound, by way of the configured order. Module 1
// is looked up as "Monster", and if the configuration puts that at 2, the result is row 2. Module
// 0, numbers from 6 up, names without an entry and places from 5 up give -1, so the caller has to
// test the sign before it indexes.
int ResourceOf(quint32 module) { // -1: unknown
    if (module == 0 || module >= std::size(ModuleIndex)) return -1;
    const Value sort = ConfigValueOrNone(Welfare_GetBack_Sort)[ModuleIndex[module]];
    const int place = sort.IsNone() ? -1 : sort.ToInt();
    return place < TProcessorDailyWelfare::CAPACITY_Activities ? place : -1;
}
quint32 MainLevel() { return SLogicsCore->Character()->GetMainLevel(); }
} // namespace

void TProcessorDailyWelfare::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    // Both levels decide the amounts and which kinds are open to him, so a change in either has to
    // redraw the rows and recheck the glow.
    SLobbyNews->Vip.Hear<&TProcessorDailyWelfare::LevelUpCheckRewardType>(this);
    SLobbyNews->Level.Hear<&TProcessorDailyWelfare::LevelUpCheckRewardType>(this);
    SetLooks(RESOURCESID_Swf_DailyWelfare, u"MC_DailyWelfare"_s);
    FUIWindowInformation = Create<TUIWindowInformationNew>(parent);
    // OK on the offline window sends the same request as the buy button, told apart only by its
    // mode. The answer changes just the count of days: no row is marked as taken and no reward is
    // announced here.
    FUIWindowInformation->OnOK = [this](auto*) {
        FQuestions.Ask(DailyGetBackBuy, GETBACK_Offline,
                       [this](const TDailyGetBackBought& bought) { FOffdays = bought.Offdays; });
    };
}

void TProcessorDailyWelfare::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorDailyWelfare;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(PACKETID_SC_DailyWelfare_LoadInfo_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_GetBackRecord>(PACKETID_SC_DailyGetBackRecordRet, this);
}

void TProcessorDailyWelfare::SkinDispatch(const Skin& skin) {
    using T = TProcessorDailyWelfare;
    // Binds one row of either page; the click handler is a template argument, which is why the
    // calls below have to spell out operator(). Only rows whose skin has a TF_Exp get Exp bound,
    // so code that fills the daily rows must leave that field alone.
    const auto bind = [this]<auto OnGet>(const Skin& page, int i, TRow& row) {
        page.Part(u"MC_Row%1"_s.arg(i), row.Clip);
        const Skin part = page.In(u"MC_Row"_s, i);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Amount"_s, row.Amount);
        if (part.Has(u"TF_Exp"_s)) part.Text(u"TF_Exp"_s, row.Exp);
        part.Text(u"TF_State"_s, row.State);
        part.Button<OnGet>(u"Btn_Get"_s, row.Get);
    };
    // The order must follow the TAB_INDEX values, because FPages and the tabs are both indexed by
    // them.
    constexpr Text pages[] = {u"MC_ResourceFound", u"MC_DailyWelfare", u"MC_SupremeFound"};
    FTab = Create<TUITab>(this);
    for (int i = 0; i < TAB_NUM; ++i) {
        skin.Part(pages[i], FPages[i]);
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    }
    FTab->OnSwitch = Bind<&T::TabClick>(this);

    const Skin found = skin.In(pages[TAB_INDEX_ResourceFound]), daily = skin.In(pages[TAB_INDEX_DailyWelfare]);
    for (int i = 0; i < CAPACITY_Activities; ++i) bind.template operator()<&T::ButtonOnFound>(found, i, FFoundRows[i]);
    for (int i = 0; i < CAPACITY_Rewards; ++i) bind.template operator()<&T::ButtonOnReward>(daily, i, FRewardRows[i]);
    found.Button<&T::ButtonOnFoundAll>(u"Btn_All"_s, FFoundAll);
    found.Button<&T::ButtonOnBuy>(u"Btn_Buy"_s, FBuy);
    skin.Button<&T::ProcessorClose>(u"btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::DailyWelfare_Tips);
    // Needs FPages filled by the loop above. It hides all pages but the current one, and as FPage
    // outlives the skin, that is the page he last saw.
    TabClick(FPage);
}

void TProcessorDailyWelfare::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    LevelUpCheckRewardType();
    const bool found = CanFind(), daily = CanGetAny();
    // Switches only when exactly one of the two pages has something to take. With both or neither,
    // the page he had last stays.
    if (found != daily) FTab->SwithTagManual(found ? TAB_INDEX_ResourceFound : TAB_INDEX_DailyWelfare); // what glowed
}

void TProcessorDailyWelfare::LevelUpCheckRewardType() {
    UpdateUI();
    CheckEffectSign();
}

void TProcessorDailyWelfare::TabClick(qint32 index) {
    // The tab has already moved by now, so it is set back to FPage. Returning before FPage is
    // assigned keeps the third page from ever becoming the current one.
    if (index == TAB_INDEX_SupremeFound) { // isn't open yet
        EffectGenerateText(SupremaIndisponivel);
        FTab->SetTabIndex(FPage);
        return;
    }
    FPage = index;
    for (int i = 0; i < TAB_NUM; ++i) FPages[i]->SetVisible(i == index);
}

// --- What he can have

Ptr<TDailyWelfare_GetBack> TProcessorDailyWelfare::Amounts() { return FindRow<TDailyWelfare_GetBack>(MainLevel()); }

// Adds up one day's amounts over the activities at the hero's present level: five for experience,
// four for silver. Without a row for that level the sum is 0.
quint32 TProcessorDailyWelfare::GetOfflineResourceback(const QString& type) {
    // The last one, the team battle, has points in place of silver.
    const quint32 count = CAPACITY_Activities - (type == TDailyWelfare_GetBack::TYPE_SILVER ? 1 : 0);
    quint32 sum = 0;
    if (const auto amounts = Amounts())
        for (quint32 i = 0; i < count; ++i) sum += amounts->GetDateBySortKey(i, type);
    return sum;
}

// Works out a reward from the table row of the hero's level, and cuts off the fraction. With a
// DailySilver of 1000 and a coefficient of 1.5, plain silver is 1500; a VIP factor of 2 makes it
// 3000. The result is 0 when the level has no row or his VIP level is below the one the kind asks
// for, and CanGet relies on that 0.
quint32 TProcessorDailyWelfare::RewardOf(quint32 kind) const {
    const auto rows = AllRows<TDailyWelfareVO>();
    const auto row = std::ranges::find_if(rows, [](const auto& each) { return each->PlayLevel == MainLevel(); });
    if (row == rows.end()) return 0;
    const quint32 vip = SLogicsCore->Character()->VipLevel();
    const double worth = (*row)->LevelCoefficient;
    if (kind == WELFARE_Exp) return quint32((*row)->ActiveExp * worth);
    if (kind == WELFARE_Silver) return quint32((*row)->DailySilver * worth);
    const bool high = kind == WELFARE_SilverVipHigh;
    return vip < Configured(high ? Welfare_Sec_Vip : Welfare_Fst_Vip)
               ? 0
               : quint32((*row)->DailySilver * worth *
                         Configured(high ? Welfare_Vip_Silver_Sec : Welfare_Vip_Silver_Fst));
}

// RewardOf knows nothing of what was taken, so both tests are needed.
bool TProcessorDailyWelfare::CanGet(quint32 kind) const { return !FTaken.contains(kind) && RewardOf(kind) > 0; }
bool TProcessorDailyWelfare::CanGetAny() const {
    for (quint32 kind = WELFARE_Exp; kind <= WELFARE_SilverVipHigh; ++kind)
        if (CanGet(kind)) return true;
    return false;
}
bool TProcessorDailyWelfare::CanFind() const { return std::ranges::any_of(FFound, &TFound::Waits); }

void TProcessorDailyWelfare::CheckEffectSign() {
    if (FClip && MainLevel() < Configured(Welfare_OpenLevel)) return;
    // Both checks read the stored state and not the rows, so the glow can be right while the
    // window has not been built.
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_DailyWelfare,
                               CanFind() || CanGetAny());
}

void TProcessorDailyWelfare::UpdateUI() {
    // News and packets can arrive before the skin is there, when no row is bound yet. MountPerform
    // draws the rows later from the state kept meanwhile.
    if (!FClip) return;
    const auto amounts = Amounts();
    for (quint32 i = 0; i < CAPACITY_Activities; ++i) {
        TRow& row = FFoundRows[i];
        const TFound& found = FFound[i];
        row.Name->SetText(STRING_Activities[i]);
        const auto amount = [&](const QString& type) { // the last one, the team battle, has points in place of silver
            return QString::number(amounts ? amounts->GetDateBySortKey(i, type) : 0);
        };
        row.Amount->SetText(amount(TDailyWelfare_GetBack::TYPE_SILVER));
        row.Exp->SetText(amount(TDailyWelfare_GetBack::TYPE_EXP));
        // Missed 3 and Taken 1 shows 2 left, 3 and 3 shows that it is taken, and 0 missed shows
        // that there was nothing. The subtraction is unsigned, and Waits keeps it from wrapping.
        row.State->SetText(found.Waits()  ? FORMAT_Missed.Arg(found.Missed - found.Taken)
                           : found.Missed ? QString(STRING_Taken)
                                          : QString(STRING_Nothing));
        row.Get.SetEnabled(found.Waits());
    }
    FFoundAll.SetEnabled(CanFind());
    FBuy.SetEnabled(CanFind());
    for (quint32 i = 0; i < CAPACITY_Rewards; ++i) {
        TRow& row = FRewardRows[i];
        // The rows follow the numbering of the kinds, so row 0 is kind 1 and row 3 is kind 4. Only
        // rows 2 and 3 have a VIP level to name when there is no reward.
        const quint32 kind = WELFARE_Exp + i;
        const quint32 vip = i < 2 ? 0 : Configured(i == 2 ? Welfare_Fst_Vip : Welfare_Sec_Vip);
        row.Name->SetText(STRING_Rewards[i]);
        row.Amount->SetText(RewardOf(kind) ? QString::number(RewardOf(kind)) : FORMAT_NeedsVip.Arg(vip));
        row.State->SetText(FTaken.contains(kind) ? QString(STRING_Taken) : QString());
        row.Get.SetEnabled(CanGet(kind));
    }
}

// --- What he takes

int TProcessorDailyWelfare::IndexOf(std::span<const TRow> rows, const Event& event) {
    // The button is found through the row clip that holds it. The event must come from one of
    // these rows: with no match the result is the number of rows, which is past the end, and the
    // callers index with it unchecked.
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    return int(std::ranges::find_if(rows, [&](const auto& each) { return each.Clip->Contains(button); }) -
               rows.begin());
}

// He is paid by the level that he has when the answer comes: what the experience brings, he asks for only after that.

void TProcessorDailyWelfare::ButtonOnFound(const Event& event) {
    const auto activity = quint32(IndexOf(FFoundRows, event));
    // The row's number is captured by value, since the event will not outlive the wait. TakeBack
    // runs before Got does, so the redraw already shows the row as taken.
    FQuestions.Ask(DailyGetBack, activity, [=, this] { Got(TakeBack(activity)); })
        .Rests(FFoundRows[activity].Get)
        .Over([this] { UpdateUI(); }); // he may have taken all meanwhile
}

void TProcessorDailyWelfare::ButtonOnFoundAll() {
    FQuestions.Ask(DailyGetBackAll, {}, [this] { Got(TakeAllBack()); }).Rests(FFoundAll);
}

void TProcessorDailyWelfare::ButtonOnBuy() {
    TPurchase purchase;
    purchase.Cost = qint32(Configured(Welfare_GetBack_Price));
    purchase.Text =
        TUtilityString::Format(CONST_SYSTEMLANGUAGE::ConsumerConfirm_DailyWelfare_ResourceFound, purchase.Cost);
    // The request goes out only from the callback of the payment. Its answer takes back all that
    // still waits and reports the list twice over, so an entry of 500 silver appears as two of
    // 500.
    Pay(purchase, [this] {
        FQuestions.Once(DailyGetBackBuy, GETBACK_Buy, [this](const TDailyGetBackBought& bought) {
            FOffdays = bought.Offdays;
            const QList<TFixedAward> rewards = TakeAllBack();
            Got(rewards + rewards);
        });
    });
}

void TProcessorDailyWelfare::ButtonOnReward(const Event& event) {
    const int row = IndexOf(FRewardRows, event);
    const quint32 kind = WELFARE_Exp + quint32(row);
    FQuestions
        .Ask(DailyWelfareGet, kind,
             [=, this] {
                 // Marked first, so that the redraw in Got disables the button. RewardOf does not
                 // look at FTaken and still gives the full amount.
                 FTaken += kind;
                 Got({{kind == WELFARE_Exp ? GAIN_Experience : GAIN_Silver, 0, RewardOf(kind)}});
             })
        .Rests(FRewardRows[row].Get);
}

// What of it still waited is his now.
QList<TFixedAward> TProcessorDailyWelfare::TakeBack(quint32 activity) {
    // Settles one activity and returns its two rewards. Missed 3 with Taken 1 becomes 3 and 3, so
    // a second call returns nothing. Without amounts for the level it returns before the mark, and
    // the activity goes on waiting. For the last activity the silver column is paid out as team
    // points.
    TFound& found = FFound[activity];
    const auto amounts = Amounts();
    if (!found.Waits() || !amounts) return {};
    found.Taken = found.Missed;
    return {{activity + 1 == CAPACITY_Activities ? GAIN_TeamPoints : GAIN_Silver, 0,
             amounts->GetDateBySortKey(activity, TDailyWelfare_GetBack::TYPE_SILVER)},
            {GAIN_Experience, 0, amounts->GetDateBySortKey(activity, TDailyWelfare_GetBack::TYPE_EXP)}};
}
QList<TFixedAward> TProcessorDailyWelfare::TakeAllBack() {
    QList<TFixedAward> rewards;
    // Activities with nothing waiting add an empty list, so the result may be empty as well.
    for (quint32 i = 0; i < CAPACITY_Activities; ++i) rewards += TakeBack(i);
    return rewards;
}

void TProcessorDailyWelfare::Got(const QList<TFixedAward>& rewards) {
    // The redraw happens even without rewards, because the state may have changed all the same;
    // only the message is left out.
    LevelUpCheckRewardType();
    if (!rewards.isEmpty()) EffectGenerateText(Rewards::Received(rewards));
}

void TProcessorDailyWelfare::PacketPerform_LoadInfo(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The list is replaced, not added to, so kinds that the server no longer names can be taken
    // again.
    FTaken = packet.Read<TDailyWelfareTaken>().Kinds;
    LevelUpCheckRewardType();
}

void TProcessorDailyWelfare::PacketPerform_GetBackRecord(TPacket& packet) {
    const auto record = packet.Read<TDailyGetBackRecord>();
    // The record is complete in itself: an activity it does not mention must not keep its old
    // counts. Entries with an unknown module are passed over, and if two lead to the same row, the
    // later one stands.
    std::ranges::fill(FFound, TFound());
    for (const TDailyGetBackEntry& entry : record.Entries)
        if (const int resource = ResourceOf(entry.Module); resource >= 0)
            FFound[resource] = {entry.Missed, entry.Taken};
    FOffdays = record.Offdays;
    LevelUpCheckRewardType();
    if (FOffdays >= OFFDAYS_Reward) ShowOfflineReward();
}

// The text's own line breaks are "%n".
void TProcessorDailyWelfare::ShowOfflineReward() {
    TUtilityUIWindow::SetupWindowInformationNew(FUIWindowInformation);
    FUIWindowInformation->Centre();
    const QString text =
        TUtilityString::Replace(TUtilityString::GetText(DailyWelfare_Offline), u"%n"_s, u"\n"_s) + u'\n';
    const auto amounts = Amounts();
    const auto days = quint32(FOffdays);
    // The silver sum leaves out the last activity, so its points are fetched apart and get a place
    // of their own in the text. All three numbers are one day's amount times the days away: 100
    // points over 4 days show as 400.
    const quint32 points =
        amounts ? amounts->GetDateBySortKey(CAPACITY_Activities - 1, TDailyWelfare_GetBack::TYPE_SILVER) : 0;
    FUIWindowInformation->SetHtml(
        TUtilityString::Format(text, GetOfflineResourceback(TDailyWelfare_GetBack::TYPE_EXP) * days,
                               GetOfflineResourceback(TDailyWelfare_GetBack::TYPE_SILVER) * days, points * days));
    FUIWindowInformation->SetVisible(true);
}
