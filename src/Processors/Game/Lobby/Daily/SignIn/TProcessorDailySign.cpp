/*
 * Runs the monthly sign-in calendar, the rewards for days signed, seven boxes for continuous
 * sign-in and a list of goods for points. Packets fill FSign, FCircle and FNewRewards, and the
 * Update methods draw from these alone, returning at once while there is no clip; MountPerform
 * then draws what has arrived meanwhile. Clicks just send requests, and the state changes when the
 * reply comes. LogicsPerform watches for a new day by the server's clock. The icon outside the
 * window follows FSign, so it is kept up to date even when the window is closed.
 */
#include "Processors/Game/Lobby/Daily/SignIn/TProcessorDailySign.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_DAILYSIGN.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace STRING_DAILYSIGN;

namespace {
constexpr qint32 MODEL_Points = 1; // of the old mall's goods
// The resource number is derived from the module number, so the two change together.
constexpr quint32 RESOURCESID_Swf_DailySign = 0x07000000 + CONST_MODULES::MODULE_Sign;

Calendar ServerDate() { return STimingCore->ClientDate(STimingCore->GetServerTime()); }
} // namespace

void TProcessorDailySign::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Sign);
    SetLooks(RESOURCESID_Swf_DailySign, u"MC_DailySign"_s);
}

int TProcessorDailySign::Today() { return ServerDate().Day(); }
// One is taken off so that January is 0, as in FSign.Month, with which LogicsPerform compares the
// result.
int TProcessorDailySign::Month() { return ServerDate().Month() - 1; }

void TProcessorDailySign::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorDailySign;
    FPacketRoutines.Register<&T::PacketPerform_SC_Load>(PACKETID_SC_Sign_Load, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Commit>(PACKETID_SC_Sign_Commit, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Reward>(PACKETID_SC_Sign_Reward, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_LoadCircleRet>(PACKETID_SC_Load_CircleRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_RewardCircleRet>(PACKETID_SC_Reward_CircleRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_NewInfo>(PACKETID_SC_Reward_NewInfo, this);
}

void TProcessorDailySign::SkinDispatch(const Skin& skin) {
    using T = TProcessorDailySign;
    // Names and labels in the skin count days from 1, the array from 0: FDays[0] is MC_Day_1 and
    // FDays[30] is MC_Day_31. DayOnClick relies on this offset.
    for (int i = 0; i < CAPACITY_Days; ++i) {
        TDay& day = FDays[i];
        const Skin part = skin.In(u"MC_Day_"_s, i + 1);
        skin.Part(u"MC_Day_%1"_s.arg(i + 1), day.Clip);
        part.Text(u"TF_Day"_s, day.Number);
        part.Part(u"MC_Signed"_s, day.Signed);
        part.Part(u"MC_Missed"_s, day.Missed);
        part.Part(u"MC_Today"_s, day.Today);
        day.Number->SetText(QString::number(i + 1));
        day.Clip->SetButtonMode(true);
        day.Clip->On<&T::DayOnClick>(Pointer::Click, this);
    }
    // Unlike the days, these boxes are numbered from 0 in the skin as well, so box i shows entry i
    // of FNewRewards.
    for (int i = 0; i < CAPACITY_New; ++i) {
        TNew& box = FNew[i];
        const Skin part = skin.In(u"MC_New_"_s, i);
        skin.Part(u"MC_New_%1"_s.arg(i), box.Clip);
        part.Text(u"TF_Caption"_s, box.Caption);
        box.Items = MakeShowItems(part.Clip(u"MC_ShowItems"_s), 1);
        part.Button<&T::ButtonOnNewReward>(u"Btn_Get"_s, box.Get);
    }
    skin.Text(u"TF_Total"_s, FTotal);
    skin.Text(u"TF_Needed"_s, FNeeded);
    skin.Text(u"TF_Integral"_s, FIntegral);
    skin.Part(u"MC_Goods"_s, FGoodsPanel);
    FGoods = Create<TUIList>(this, skin.In(u"MC_Goods"_s), u"MC_Row_"_s, u"MC_Page"_s);
    FGoods->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FGoods->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ButtonOnGoods>(u"Btn_Goods"_s);
    FReward = MakeShowItems(skin.Clip(u"MC_ShowItems"_s), 3);
    skin.Button<&T::ButtonOnGetReward>(u"Btn_GetReward"_s, FGetReward);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Sign);
}

void TProcessorDailySign::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FGoodsPanel->SetVisible(false); // it covers the days
    // Replies that came before the window had its clip were stored but not drawn, so each section
    // is drawn here from the stored state.
    UpdateUI();
    UpdateReward();
    UpdateNewRewards();
    UpdateIntegralInfo();
}

// This asks for the continuous rewards alone. The state of the month arrives with
// PACKETID_SC_Sign_Load and brings the request for the rounds with it.
void TProcessorDailySign::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Reward_NewInfo); }

// A day begins, and with it perhaps a month.
void TProcessorDailySign::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // An empty list means that the state has not been loaded. FDay stays 0 until then, so the
    // first pass after loading counts as a new day and sets the icon.
    if (FSign.Days.isEmpty()) return;
    const int day = Today();
    // The exchange stores the new day and compares it with the old one in one step, so the rest
    // runs once for each change of day.
    if (std::exchange(FDay, day) == day) return;
    // A new month starts with a single unsigned day. The list must not become empty, as that would
    // stand for a state not loaded: the test above would stop the method, and the icon would stay
    // off.
    if (const int month = Month(); std::exchange(FSign.Month, month) != month) FSign.Days = {0};
    PlayEffectNewSign();
    UpdateUI();
}

void TProcessorDailySign::PlayEffectNewSign() {
    // The icon is on when the state is loaded and today is still unsigned. IsSigned yields false
    // for days past the end of the list, so a list that ends yesterday also turns it on.
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Sign,
                               !FSign.Days.isEmpty() && !IsSigned(Today()));
}

void TProcessorDailySign::UpdateUI() {
    if (!FClip) return;
    // At most one of the three marks is visible on a day. If today is the 10th, an unsigned 3rd
    // shows Missed, an unsigned 10th shows Today, and an unsigned 12th shows none. In a month of
    // 30 days the 31st clip is hidden.
    const int today = Today(), days = ServerDate().DaysInMonth();
    for (int day = 1; day <= CAPACITY_Days; ++day) {
        const TDay& part = FDays[day - 1];
        part.Clip->SetVisible(day <= days);
        part.Signed->SetVisible(IsSigned(day));
        part.Missed->SetVisible(day < today && !IsSigned(day));
        part.Today->SetVisible(day == today && !IsSigned(day));
    }
}

// Once the rewards for the days together are all taken, those of the rounds follow.
void TProcessorDailySign::UpdateReward() {
    if (!FClip) return;
    // A row for FSign.RewardID has precedence; the round is looked at when there is none.
    // ButtonOnGetReward makes the same choice and has to stay in step, or the button would claim
    // something other than what is shown.
    const auto cumulative = FindRow<TSignReward>(FSign.RewardID);
    const auto circle = FindRow<TSignReward_Circle>(FCircle.CircleRewardID);
    const TSignReward* reward = cumulative ? cumulative.Get() : circle.Get();
    const qint32 days = cumulative ? FSign.SignTotalDays : qint32(FCircle.CircleSignTotalDays);
    FTotal->SetText(QString::number(FSign.SignTotalDays));
    // The progress stops at the goal: with 9 days signed and 7 needed, the text gets 7 and 7. With
    // neither row, the text and the items are empty.
    FNeeded->SetText(reward ? FORMAT_Days.Arg(std::min(days, reward->Day), reward->Day) : QString());
    FReward->UpdateUI(reward ? RowItems::Make(reward->SignForReward) : TInventories());
    // For the first kind the client compares the days itself, so 9 of 7 enables the button. For a
    // round the server's flag IsCanGetReward decides, and without any row the button stays off.
    FGetReward.SetEnabled(cumulative ? days >= cumulative->Day : circle && FCircle.IsCanGetReward);
}

void TProcessorDailySign::UpdateNewRewards() {
    if (!FClip) return;
    for (int i = 0; i < CAPACITY_New; ++i) {
        TNew& box = FNew[i];
        // Past the end of the list, value() gives a default entry with Id 0 instead of failing. A
        // box whose Id has no row is hidden.
        const TSignNewReward state = FNewRewards.value(i);
        const auto row = FindRow<TSignContinuous>(state.Id);
        box.Clip->SetVisible(bool(row));
        if (!row) continue;
        box.Caption->SetText(row->Desc);
        box.Items->UpdateUI(RowItems::Make(row->QianDaoRewardsVect));
        box.Get.SetEnabled(state.State == TSignNewReward::STATE_CanGet);
        // A reward that still waits has the same caption as one that can be taken; what sets it
        // apart is the disabled button.
        box.Get.SetCaption(state.State == TSignNewReward::STATE_Taken ? STRING_Taken : STRING_Get);
    }
}

void TProcessorDailySign::UpdateIntegralInfo() {
    if (!FClip) return;
    FIntegral->SetText(QString::number(SLogicsCore->Character()->CreditIntegral()));
    // The goods are drawn again too, since the balance decides which Buy buttons are enabled.
    UpdateGoods();
}

void TProcessorDailySign::ButtonOnGoods() { Stage::Main().Toggle(*FGoodsPanel); }

void TProcessorDailySign::UpdateGoods() {
    QList<TMall*> goods;
    for (const auto& each : AllRows<TMall>())
        if (each->Model == MODEL_Points) goods += each;
    FGoods->Show(goods, [this](const TUIList::Row& row, qsizetype, const TMall* each) {
        // Items and amounts go in as parallel lists, here with one element each.
        row.Items(u"MC_ShowItems"_s, RowItems::Make({quint32(each->Itemid)}, {quint32(each->Amount)}));
        row.Show(u"TF_Name"_s, each->Name);
        row.Show(u"TF_Price"_s, FORMAT_Points.Arg(each->Integration));
        // A price equal to the balance is still affordable. The handler keeps its own copy of the
        // identifier, so it does not depend on the arguments of this row callback.
        row.Button(u"Btn_Buy"_s, SLogicsCore->Character()->CreditIntegral() >= quint32(each->Integration),
                   [identifier = quint32(each->Identifier())] {
                       SNetworkCore->PacketSendOnce(PACKETID_CS_Mall_Buy, identifier, quint16(0));
                   });
    });
}

// Today is free, a day that he missed costs gold.
void TProcessorDailySign::DayOnClick(const Event& event) {
    const auto found =
        std::ranges::find_if(FDays, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    // The position gives the day: a click on FDays[4] is for the 5th.
    const int day = int(found - FDays) + 1;
    // Days already signed and days to come ignore the click.
    if (IsSigned(day) || day > Today()) return;
    if (day == Today()) return SNetworkCore->PacketSendOnce(PACKETID_CS_Sign_Commit, quint32(day));
    const qint32 cost = ConfigValueOrNone(CONST_CONFIGVALUE::SIGN_Sign_gold).ToInt();
    // For a missed day the request is sent from the callback handed to Pay, not at once. The
    // callback holds the day by value, because it can run after this method has returned.
    Pay({.Cost = cost, .Text = FORMAT_Compensate.Arg(day, cost)},
        [day] { SNetworkCore->PacketSendOnce(PACKETID_CS_Sign_Commit, quint32(day)); });
}

void TProcessorDailySign::ButtonOnGetReward() {
    // Neither request names the reward. The test picks the same kind of reward that UpdateReward
    // has drawn.
    SNetworkCore->PacketSendOnce(FindRow<TSignReward>(FSign.RewardID) ? PACKETID_CS_Sign_Reward
                                                                      : PACKETID_CS_Reward_CircleReq);
}

void TProcessorDailySign::ButtonOnNewReward(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // The event comes from the Get button inside a box, so the box is found by containment rather
    // than by comparing clips as in DayOnClick.
    const auto box = std::ranges::find_if(FNew, [&](const auto& each) { return each.Clip->Contains(button); });
    // The Id is copied now, since FNewRewards can be replaced before the answer arrives.
    const quint32 day = FNewRewards[box - FNew].Id;
    FQuestions.Once(SignNewGet, day, [=, this] {
        // The row is used without a test because a box is visible only if its Id has one.
        const auto row = FindRow<TSignContinuous>(day);
        // The VIP rewards are added to the ordinary ones: with a condition of 2, level 3 gets both
        // lists and level 1 just the first.
        const bool vip = qint32(SLogicsCore->Character()->VipLevel()) >= row->VipCondition;
        EffectGenerateText(
            Rewards::Received(row->QianDaoRewardsVect + (vip ? row->VipRewardsVect : QList<TFixedAward>())));
        // The callback leaves FNewRewards as it is; the new states come with the reply to this
        // request.
        AskServer();
    });
}

void TProcessorDailySign::PacketPerform_SC_Load(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FSign = packet.Read<TDailySignState>();
    PlayEffectNewSign();
    // The state of the rounds is requested separately. The reward is drawn below with what is
    // known now, and again when PacketPerform_SC_LoadCircleRet has the reply.
    SNetworkCore->PacketSend(PACKETID_CS_Load_CircleReq);
    UpdateUI();
    UpdateReward();
}

void TProcessorDailySign::PacketPerform_SC_Commit(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto day = qsizetype(packet.Read<quint32>());
    // The day becomes an index below, so anything outside 1 to 31 is dropped first.
    if (day < 1 || day > CAPACITY_Days) return;
    // If the list ends at the 9th and the reply is for the 10th, it grows to ten entries, the new
    // ones 0, and then index 9 is set to 1.
    if (FSign.Days.size() < day) FSign.Days.resize(day); // it was open over midnight
    FSign.Days[day - 1] = 1;
    // The reply carries the day but no total, so the total is counted on here; UpdateReward needs
    // it to enable its button.
    ++FSign.SignTotalDays;
    PlayEffectNewSign();
    UpdateUI();
    UpdateReward();
    UpdateIntegralInfo(); // each day brings some
    // Signing in can change the continuous rewards as well, so their states are fetched again.
    SNetworkCore->PacketSend(PACKETID_CS_Reward_NewInfo);
}

// What he got is in the description, line by line after its heading. The first one has no heading.
void TProcessorDailySign::PacketPerform_SC_Reward(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // FSign.RewardID still names the reward just taken, so the message has to be built before the
    // packet's next id overwrites it.
    if (const auto taken = FindRow<TSignReward>(FSign.RewardID)) {
        QString text = STRING_Congratulation;
        // The description separates its lines with a backslash and the letter n, two characters,
        // not a real line break. For any id but 1 it is split there and the first piece dropped: a
        // heading, A and B become A and B, each followed by a real line break.
        if (FSign.RewardID == 1) text += taken->Desc;
        else
            for (const QString& line : taken->Desc.split(u"\\n"_s).mid(1)) text += line + u'\n';
        EffectGenerateText(text);
    }
    FSign.RewardID = packet.Read<quint32>();
    // An id without a row means that this series is over, so the state of the rounds is fetched,
    // which UpdateReward shows from now on.
    if (!FindRow<TSignReward>(FSign.RewardID)) SNetworkCore->PacketSend(PACKETID_CS_Load_CircleReq);
    UpdateReward();
}

void TProcessorDailySign::PacketPerform_SC_LoadCircleRet(TPacket& packet) {
    // This reply is read straight away, with no result test before it, unlike the replies to a
    // claim.
    FCircle = packet.Read<TCircleState>();
    UpdateReward();
}

void TProcessorDailySign::PacketPerform_SC_RewardCircleRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // As in PacketPerform_SC_Reward, the old id is used for the message before the next one
    // replaces it.
    if (const auto taken = FindRow<TSignReward_Circle>(FCircle.CircleRewardID))
        EffectGenerateText(Rewards::Received(taken->SignForReward));
    FCircle.CircleRewardID = packet.Read<quint32>();
    UpdateReward();
}

void TProcessorDailySign::PacketPerform_SC_NewInfo(TPacket& packet) {
    // The whole list is replaced. Its order decides which box shows which entry, and
    // ButtonOnNewReward goes back from box to entry by the same index.
    FNewRewards = packet.Read<QList<TSignNewReward>>();
    UpdateNewRewards();
}
