/*
 * Runs the main window of the king war: signing up, the player's own standing, his fight reports,
 * the medal mall and the way to the result window. All state comes from the server as one
 * TPVPKingTop32, which TakeTop32 stores, hands to FResult and draws. Apply and Bet therefore
 * change nothing here; once the server has agreed they call AskServer, and the new state arrives
 * by the same path. What the player may do also depends on the day of the war, which WarTime
 * counts.
 */
#include "Processors/Game/Lobby/Ladders/KingWar/TProcessorKingWar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_KINGWAR.h"
#include "Resources/Strings/STRING_TOPTEAM.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_KINGWAR;

namespace {
constexpr int FRAME_King = 1, FRAME_Fights = 2, FRAME_Out = 3, FRAME_None = 4; // where the player stands

quint32 Points() { return TProcessorPointMall::PointsInBag(Configured(CONST_CONFIGVALUE::KingBattleMall)); }

// The second war of a month goes as the first one does, 15 days later.
struct TWarTime {
    int Day;      // from 1
    bool Evening; // after five o'clock
};
TWarTime WarTime() {
    constexpr int second = 16, fiveOClock = 17 * 60;
    const Calendar now = STimingCore->ClientDate(STimingCore->GetServerTime());
    // The 16th becomes day 1 and the 19th day 4, while the 4th stays day 4. Evening begins after
    // 17:00: at 17:00 it is still false, at 17:01 it is true.
    return {now.Day() < second ? now.Day() : now.Day() - second + 1, now.Hour() * 60 + now.Minute() > fiveOClock};
}

TFightReport ReportOf(const TPVPKingPlayer& player, const TPVPKingReport& report) {
    QString attacker, defender; // by their latest names
    // There is no break on purpose: the list runs from the first report to the last, so a later
    // name replaces an earlier one. Names are escaped because they become part of a marked-up
    // text.
    for (const TPVPKingReport& each : player.PVPKingReports) {
        if (each.Ack.Is(report.Ack)) attacker = Markup::Escaped(each.Ack.Name);
        if (each.Def.Is(report.Def)) defender = Markup::Escaped(each.Def.Name);
    }
    const bool defended = report.IsWin == 1;
    // IsWin is told from the defender's side. If the player attacked and IsWin is 1, he has lost;
    // if he isn't the attacker, he counts as the defender.
    const bool won = player.Who.Is(report.Ack) ? !defended : defended;
    // The winner's name goes first in the sentence. A round beyond the table takes the last entry
    // of ROUNDS.
    return {.Text = (won ? STRING_YouWon : STRING_YouLost) +
                    (defended ? FORMAT_Won.Arg(defender, attacker) : FORMAT_Won.Arg(attacker, defender)),
            .Time = ROUNDS[std::min<size_t>(report.Round, std::size(ROUNDS) - 1)],
            .ReportID = report.ReportID};
}
} // namespace

void TProcessorKingWar::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(MODULE_Swf_KingWar, u"MC_KingWar"_s);
    // Made here and not with the skin, because TakeTop32 and AsksEachDay use it even while this
    // window has no clip.
    FResult = Create<TProcessorWindowKingWarResult>(this, parameters);
    FResult->onSubmitDeployment = Bind<&TProcessorKingWar::Apply>(this);
    FResult->OnBet = Bind<&TProcessorKingWar::Bet>(this);
    FMall = Create<TProcessorPointMall>(this, parameters);
    SLobbyNews->Time.Hear<&TProcessorKingWar::ProcessorCheckEffect>(this);
    FQuestions.Hear(KingWarTop32, [this](const TPVPKingTop32& war) { TakeTop32(war); });
}

void TProcessorKingWar::SkinDispatch(const Skin& skin) {
    using T = TProcessorKingWar;
    skin.Clip(u"MC_Result"_s, FStanding);
    // Stands at "none" until a state from the server is shown.
    FStanding->GoToAndStop(FRAME_None);
    skin.Button<&T::ButtonOnSignUp>(u"BTN_SignUp"_s, FSignUp);
    skin.Button<&T::ButtonOnEnter>(u"BTN_Enter"_s, FEnter);
    skin.Button<&T::ButtonOnReport>(u"Btn_Report"_s);
    skin.Button<&T::ButtonOnMall>(u"BTN_Mall"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    skin.Clip(u"fightReport"_s, FReport);
    FReports = Create<TUIFightReports>(this, skin.In(u"fightReport"_s));
    skin.Button<&T::ButtonOnCloseReport>(u"fightReport/BTN_Close"_s);
}

void TProcessorKingWar::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FReport->SetVisible(false);
    FEnter.SetEnabled(CanEnter());
}

void TProcessorKingWar::Unmount() { // the last 32 stay open: they have been opened from here
    TProcessorLobbyWindows::Unmount();
    FMall->Unmount();
}

// --- Its calendar

bool TProcessorKingWar::CanSignUp() const {
    const TWarTime now = WarTime();
    // Number 0 means that he hasn't signed up yet. The doors are open all of day 1 and on day 2 up
    // to 17:00, which is the 1st and 2nd or the 16th and 17th of the month.
    return FWar.Self.Uid() == 0 && (now.Day == 1 || (now.Day == 2 && !now.Evening));
}

bool TProcessorKingWar::CanEnter() {
    const TWarTime now = WarTime();
    // From 17:01 on the 4th until the 15th ends, and from 17:01 on the 19th until the month does.
    return now.Day > 4 || (now.Day == 4 && now.Evening);
}

void TProcessorKingWar::ProcessorCheckEffect() {
    // Depends on both the clock and the player's state, so it runs on each news of the time and
    // after each new state.
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_KingWar, CanSignUp());
}

// --- Where everybody stands

void TProcessorKingWar::AskServer() {
    FQuestions.Ask(KingWarTop32, {}, [this](const TPVPKingTop32& war) { TakeTop32(war); });
}

void TProcessorKingWar::TakeTop32(const TPVPKingTop32& war) {
    // Stored first, since ShowOwn and CanSignUp read FWar. The result window and the icon get the
    // news even if this window has no clip.
    FWar = war;
    FResult->UpdateUI(war);
    if (FClip) ShowOwn();
    ProcessorCheckEffect();
}

void TProcessorKingWar::ShowOwn() {
    const TPVPKingPlayer& own = FWar.Self;
    // The king has to be tested before Fights(): his group is 10, and an even group would put him
    // among those who are out. Group 5 still fights, group 4 is out.
    FStanding->GoToAndStop(own.Group == TPVPKingPlayer::GROUP_None   ? FRAME_None
                           : own.Group == TPVPKingPlayer::GROUP_King ? FRAME_King
                           : own.Fights()                            ? FRAME_Fights
                                                                     : FRAME_Out);
    FSignUp.SetEnabled(CanSignUp());
}

void TProcessorKingWar::ButtonOnEnter() {
    FResult->Mount();
    // Unmount leaves the result window open, and as long as that is visible AsksEachDay stays
    // true.
    ProcessorClose();
}

// --- Taking part

void TProcessorKingWar::ButtonOnSignUp() {
    Ask(TUtilityString::GetText(STRING_Kingwar_01), [this] { Apply(); });
}

void TProcessorKingWar::Apply() {
    // Serves both the first sign-up and a later deployment from the result window; each caller has
    // asked the player beforehand. The new question to the server brings the fresh UseCount.
    FQuestions.Ask(KingWarApply, {}, [this] {
        EffectGenerateText(TUtilityString::GetText(STRING_Kingwar_04));
        AskServer();
    });
}

void TProcessorKingWar::Bet(const TPVPKingName& player) {
    FQuestions.Once(KingWarBet, player, [this] {
        EffectGenerateText(TUtilityString::GetText(STRING_Kingwar_03));
        // Brings back the list of bets, which makes the chosen player's places look taken.
        AskServer();
    });
}

// --- The player's fights

void TProcessorKingWar::ButtonOnReport() {
    QList<TFightReport> reports;
    // Each report is worded with the whole list at hand, as ReportOf looks for the latest names
    // there.
    for (const TPVPKingReport& report : FWar.Self.PVPKingReports) reports += ReportOf(FWar.Self, report);
    FReports->UpdateReportInfo(reports);
    FReport->SetVisible(true);
}

void TProcessorKingWar::ButtonOnMall() {
    FMall->Open({.Title = TITLE_MedalMall,
                 .Points = STRING_Medals,
                 .Offers = TPointMallGoods::Rows<TKingBattleMall>(),
                 .OnQueryPoints = Points,
                 .OnMallBuy = [this](quint32 offer, quint32 count) {
                     // The packet takes the count before the offer, the other way round than the
                     // callback's parameters.
                     FQuestions.Once(KingWarBuy, {count, offer}, [this] {
                         FMall->UpdateNinjaPointUI();
                         EffectGenerateText(STRING_TOPTEAM::STRING_ChargeSuccess);
                     });
                 }});
}
