/*
 * Keeps what follows from the VIP level up to date and draws the VIP window: a table of privileges
 * by level, the progress to the next level and the daily reward. LogicsPerform drives it by
 * comparing the character's level and experience with the values last handled, so a change needs
 * no notice from elsewhere. A new level goes through VipLevels::Derive before anything is drawn.
 * The reward state arrives as a counter signal or with the answer to a claim, and both go through
 * SetReceiveState, which also works while the window isn't loaded.
 */
#include "Processors/Game/Lobby/Shops/Vip/TProcessorVIP.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Shops/Vip/TProcessorConsumeVip.h"
#include "Processors/Game/Lobby/Shops/Vip/VipLevels.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_VIP.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace CONST_SIGNAL;
using namespace STRING_VIP;

namespace {
constexpr quint32 RESOURCESID_VIP = 0x07002200;
constexpr double LIST_Height = 253, TICKS_Bar = 2000;
constexpr QRgb COLOR_Value = 0xFFBDA88A, COLOR_Active = 0xFFFFD97A;

enum TPrivilegeKind { AddsUp, Counts, IsThere }; // AddsUp: each level brings more to what those below it gave
// One line of the table for each entry. Key has to be the name of a TVipConfig field, because
// AddDataBars looks the value up by that name; Kind decides how the value is carried along and
// written.
constexpr struct {
    Text Caption, Key;
    TPrivilegeKind Kind;
} PRIVILEGES[] = {
    {u"Espaços na mochila", u"BagCount", AddsUp},
    {u"Limite de Vitalidade", u"ActionLimit", AddsUp},
    {u"Tentativas em Jorvane", u"AddJorvaneTimes", Counts},
    {u"Reinícios da cidade baixa", u"DungeonsRefresh", Counts},
    {u"Reinícios do labirinto", u"LostsacredRefresh", Counts},
    {u"Pular batalhas de campanha", u"SkipBlock", IsThere},
    {u"Pular batalhas de provação", u"SkipChargeFight", IsThere},
    {u"Pular batalhas da arena", u"ArenaSkip", IsThere},
    {u"Pular os sete reis", u"SkipSevenHeroFight", IsThere},
    {u"Entrada automática em eventos", u"AutoJoinActivity", IsThere},
};

// Zero is a dash for all kinds. Otherwise 20 becomes "+20" for AddsUp and "20" for Counts, while
// IsThere shows a tick whatever the number is.
QString ValueText(TPrivilegeKind kind, qint32 value) {
    if (value == 0) return u"–"_s;
    if (kind == IsThere) return u"✓"_s;
    return (kind == AddsUp ? u"+"_s : QString()) + QString::number(value);
}

QString RewardLines(const QList<TFixedAward>& rewards) {
    QString lines;
    for (const TFixedAward& reward : rewards)
        lines += u"%1* %2\n"_s.arg(STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Code)))
                     .arg(reward.Amount);
    return lines;
}
} // namespace

void TProcessorVIP::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_VIP, u"MC_VIP"_s);
}

TVip& TProcessorVIP::Vip() const { return SLogicsCore->Character()->VipData; }

void TProcessorVIP::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorVIP::PerformPacket_SC_Vip_ReceiveRet>(PACKETID_SC_Vip_ReceiveRet, this);
}

void TProcessorVIP::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_CurrentLevel"_s, FLevel);
    skin.Text(u"TF_CurrentLevelRight"_s, FLevelRight);
    skin.Text(u"TF_NextLevel"_s, FNextLevel);
    skin.Text(u"TF_PayMoney"_s, FPayMoney);
    skin.Text(u"MC_EXP/TF_EXP"_s, FExp);
    skin.Clip(u"MC_EXP/MC_EXPBar"_s, FExpBar);
    // The bar is moved, not scaled: at minus its own width it is empty, at 0 it is full.
    // UpdateProgressBarExp slides it between the two.
    FExpBar->SetX(-FExpBar->Width());
    skin.Button<&TProcessorVIP::ReceiveAwardsOnClick>(u"MC_ReceiveAwards"_s, FReceive);
    skin.Button<&TProcessorVIP::RechargeOnClick>(u"BT_Recharge"_s);
    skin.Button<&TProcessorVIP::ConsumeVipOnClick>(u"BT_ConsumeVip"_s);
    skin.Button<&TProcessorVIP::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_VIP);
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), LIST_Height);
    AddDataBars();
}

void TProcessorVIP::AddDataBars() {
    for (const auto& [caption, key, kind] : PRIVILEGES) {
        const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_VipDataBar"_s);
        auto& bar = dynamic_cast<DisplayContainer&>(*made);
        const Skin skin(&bar, this);
        skin.Text(u"TF_Caption"_s)->SetText(caption);
        qint32 value = 0;
        // The skin sets the number of columns: the loop ends at the first level without a text
        // field, so their numbers must have no gap.
        for (quint32 level = 1; skin.Has(u"TF_Level_%1"_s.arg(level)); ++level) {
            const auto row = FindRow<TVipConfig>(level);
            const qint32 here = row ? FieldByName(*row, QString(key)).ToInt() : 0;
            // AddsUp fields hold only the step of their level, so 5, 0 and 10 show as +5, +5 and
            // +15. The other kinds hold the full value of the level. A missing row counts as 0 and
            // leaves a running sum as it was.
            value = kind == AddsUp ? value + here : here;
            skin.Text(u"TF_Level_%1"_s.arg(level))->SetText(ValueText(kind, value));
        }
        FList->AddItem(&bar);
        // UpdateVipActivating goes through this list later to recolour the level fields.
        FUIDataBars.emplace_back(&bar);
    }
}

void TProcessorVIP::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // While the window is hidden LogicsPerform doesn't redraw it for new experience, so it has to
    // catch up when it is opened.
    UpdateVipActivating();
    UpdateTopPanel();
}

void TProcessorVIP::AskServer() { // whether he has taken the reward today
    // Level 0 has no reward to ask about, and -1 means that no level has been derived yet. The
    // answer is a signal that LogicsPerform picks up on a later pass.
    if (FVipLevel > 0)
        SLogicsCore->SignalPost(SIGNALDESTINATION_COUNTER_VIP_Req, 0, 0,
                                QList<quint32>{CONST_COUNTER::KEY_VIP_ReceiveState});
}

void TProcessorVIP::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // FVipLevel starts at -1, so the first pass always gets here, even for level 0. It stays
    // unchanged when the derivation fails, which makes the next pass try again.
    if (Vip().VipLevel != FVipLevel) ProcessorUpdateVipInfo();
    if (const auto state = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_VIP_Ret))
        SetReceiveState(state->Value());
    if (IsResourcesLoadCompleted() && Visible() && Vip().VipExp != FTF_CurrentExp) UpdateTopPanel();
}

void TProcessorVIP::ProcessorUpdateVipInfo() {
    TVip& vip = Vip();
    if (!VipLevels::Derive(vip)) return; // the table may still come
    // The opening levels depend on the table alone, so once is enough. The test has to stand
    // before the assignment below, which ends the first time.
    if (FVipLevel < 0) vip.CoercePropertieVipOpenLevel(VipLevels::OpenLevels());
    FVipLevel = vip.VipLevel;
    if (FVipLevel == 0) SetReceiveState(STATE_ForbidReceive);
    // AskServer tests FVipLevel, so it must come after the new level is stored. It is needed after
    // a level change because the state may have been forbidden at level 0.
    AskServer();
    if (!IsResourcesLoadCompleted()) return;
    FExpBar->SetX(-FExpBar->Width());
    // No real experience equals -1, so UpdateTopPanel sees a change and fills the emptied bar
    // anew, even if the experience is the same as before.
    FTF_CurrentExp = -1;
    UpdateVipActivating();
    UpdateTopPanel();
}

// Fields are found by name among the direct children of each bar. All level fields are coloured,
// not just the new one, so that the column of the former level loses its highlight. AddDataBars
// fills columns from 1 on, so at level 0 none of those is lit.
void TProcessorVIP::UpdateVipActivating() {
    const auto active = u"TF_Level_%1"_s.arg(Vip().VipLevel);
    for (const auto& bar : FUIDataBars)
        for (const auto& child : bar->Children())
            if (auto* text = dynamic_cast<TextField*>(child.Get()); text && text->Name().startsWith(u"TF_Level_"_s))
                text->SetColor(QColor::fromRgb(text->Name() == active ? COLOR_Active : COLOR_Value));
}

void TProcessorVIP::UpdateTopPanel() {
    const TVip& vip = Vip();
    const auto row = FindRow<TVipConfig>(vip.VipLevel);
    if (!row) return;
    const auto next = NextRow(*row);
    FLevel->SetText(FORMAT_Vip.Arg(vip.VipLevel));
    FLevelRight->SetText(FORMAT_Vip.Arg(vip.VipLevel));
    FNextLevel->SetVisible(bool(next));
    FPayMoney->SetVisible(bool(next));
    // At the top level there is no next row: both labels stay hidden, and the row's own
    // ChargeCount is passed below as value and total, which fills the bar if it is above 0.
    if (next) {
        FNextLevel->SetText(FORMAT_Vip.Arg(vip.VipLevel + 1));
        FPayMoney->SetText(FORMAT_PayAmount.Arg(std::max<qint64>(0, next->ChargeCount - qint64(vip.VipExp))));
    }
    // The slide starts only for a new value. Otherwise each redraw, such as opening the window
    // again, would start it over.
    if (FTF_CurrentExp != vip.VipExp)
        UpdateProgressBarExp(next ? vip.VipExp : row->ChargeCount, next ? next->ChargeCount : row->ChargeCount);
    FTF_CurrentExp = vip.VipExp;
    FReceive.SetEnabled(FReceiveState == STATE_UnReceive);
    Overlayers().HintOn(FReceive.Get(), RewardHint());
}

void TProcessorVIP::UpdateProgressBarExp(double value, double total) {
    FExp->SetText(FORMAT_Exp.Arg(value, total));
    // A total of 0 must not be divided by; the bar is then full for a positive value and empty for
    // 0. The upper limit keeps the bar from moving past its place.
    const double ratio = total > 0 ? std::min(1.0, value / total) : value > 0;
    const double width = FExpBar->Width();
    // With a width of 200 and 150 of 400 reached, the ratio is 0.375, 75 units show and X ends at
    // -125.
    Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(FExpBar.Get(), std::floor(width * ratio) - width, TICKS_Bar,
                                                    Curves::CubicOut);
}

QString TProcessorVIP::RewardHint() const {
    QString hint = RewardLines(Vip().DailyReward);
    // The next level's reward is added as an incentive line only if its row exists, so at the top
    // the hint ends with the present reward.
    if (const auto next = FindRow<TVipConfig>(Vip().VipLevel + 1))
        hint += u"\n"_s + FORMAT_Upgrade.Arg(Vip().VipLevel + 1) + u"\n"_s + RewardLines(next->DailyReward);
    return hint;
}

// The button of the avatar bar glows while there is a reward to take.
void TProcessorVIP::SetReceiveState(qint32 state) {
    FReceiveState = state;
    // The icon is told whether or not the window is loaded, but FReceive is bound only in
    // SkinDispatch, hence the check below. UpdateTopPanel sets the button from the stored state
    // once the window is there.
    ProcessorOnCheckIconStatus(POSITION_Avatar, TYPE_Avatar_VIP, state == STATE_UnReceive);
    if (IsResourcesLoadCompleted()) FReceive.SetEnabled(state == STATE_UnReceive);
}

void TProcessorVIP::ReceiveAwardsOnClick() {
    if (FVipLevel > 0 && FReceiveState == STATE_UnReceive) SNetworkCore->PacketSend(PACKETID_CS_Vip_ReceiveReq);
}

void TProcessorVIP::RechargeOnClick() { SExternalCore->NavigateToRecharge(); }

void TProcessorVIP::ConsumeVipOnClick() { Open<TProcessorConsumeVip>(); }

void TProcessorVIP::PerformPacket_SC_Vip_ReceiveRet(TPacket& packet) {
    // A refused claim leaves the state as it was, so the reward can still be asked for. The state
    // turns to received only with a successful answer, not with the click.
    if (!Succeeded(packet)) return;
    EffectGenerateText(Rewards::Received(STRING_ReceiveExccess, Vip().DailyReward));
    SetReceiveState(STATE_Received);
}
