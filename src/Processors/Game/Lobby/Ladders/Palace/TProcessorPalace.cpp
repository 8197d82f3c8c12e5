/*
 * Runs the palace screen by requests and stored answers: the packet handlers write into the shared
 * TPalaceData, and the Update methods draw from there. The server decides on entry, so
 * PalaceEnterReq only asks, and PacketPerform_EnterRet opens either this screen or the
 * explanation. Answers may come while there is no clip; they are stored all the same, and
 * MountPerform later draws what is there. Between answers, LogicsPerform keeps the waiting time
 * running.
 */
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorPalace.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Palace/TUnstreamizerPalace.h"
#include "Platform/Display/Markup.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Ladders/Palace/TProcessorExplanation.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Resources/Strings/STRING_PALACE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_PALACE;
using namespace STRING_PALACE;

namespace {
// Opponents shows those ranked 1 to 3 who are ahead of the player, and at most five of the others.
constexpr qsizetype COUNT_Best = 3, COUNT_Before = 5;
constexpr double HEIGHT_Free = 550; // of the stage, above the bars

// The latest first.
template <class T, class F> QList<TFightReport> Lines(const TReports<T>& reports, F text) {
    QList<TFightReport> lines;
    // The index is signed, so an empty list starts at -1 and the loop doesn't run.
    for (qint32 i = reports.Count() - 1; i >= 0; --i) {
        const T& report = *reports.At(i);
        lines += {.Text = FORMAT_Report.Arg(FightAge(report.Time), text(report)), .ReportID = report.ReportID};
    }
    return lines;
}

QString TextOf(const TPalaceTop3Report& report) {
    // The line is shown as markup, so the names are escaped; a "<" in one would otherwise be read
    // as the start of a tag.
    return (report.IsWin ? FORMAT_Won : FORMAT_Lost)
        .Arg(Markup::Escaped(report.ChallengeName), Markup::Escaped(report.TargetName));
}
QString TextOf(const TCrossServerReport& report) {
    using namespace STRING_ARENA;
    // IsWin is the player's own result in both cases: when it is true, FORMAT_YouWon is used if
    // IsFight is set, and FORMAT_HeLost if it isn't.
    const Text format = report.IsFight ? (report.IsWin ? FORMAT_YouWon : FORMAT_YouLost)
                                       : (report.IsWin ? FORMAT_HeLost : FORMAT_HeWon);
    return format.Arg(Markup::Escaped(report.Name));
}
} // namespace

TPalaceData& TProcessorPalace::Palace() { return *SLogicsCore->PalaceData(); }

void TProcessorPalace::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_Palace, u"MC_Palace"_s);
}

void TProcessorPalace::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorPalace;
    FPacketRoutines.Register<&T::PacketPerform_EnterRet>(PACKETID_SC_DragonHall_EnterRet, this);
    FPacketRoutines.Register<&T::PacketPerform_UserRecordRet>(PACKETID_SC_DragonHall_UserRecordRet, this);
    FPacketRoutines.Register<&T::PacketPerform_AllFightersRet>(PACKETID_SC_DragonHall_AllFightersRet, this);
    FPacketRoutines.Register<&T::PacketPerform_FightRet>(PACKETID_SC_DragonHall_FightRet, this);
    FPacketRoutines.Register<&T::PacketPerform_ReportListRet>(PACKETID_SC_DragonHall_ReportListRet, this);
    FPacketRoutines.Register<&T::PacketPerform_AddFightTimesRet>(PACKETID_SC_DragonHall_AddFightTimesRet, this);
    FPacketRoutines.Register<&T::PacketPerform_ClearCDRet>(PACKETID_SC_DragonHall_ClearCDRet, this);
    FPacketRoutines.Register<&T::PacketPerform_RankChartRet>(PACKETID_SC_DragonHall_RankChartRet, this);
    FPacketRoutines.Register(PACKETID_SC_DragonHall_RankSwap, [](TPacket&) {}); // the lists say it, too
    FPacketRoutines.Register<&T::PacketPerform_ObserveRet>(PACKETID_SC_DragonHall_ObserveRet, this);
    FPacketRoutines.Register<&T::PacketPerform_FightReportUpdate>(PACKETID_SC_DragonHall_FightReportUpdate, this);
    FPacketRoutines.Register<&T::PacketPerform_StatusNotify>(PACKETID_SC_DragonHall_StatusNotify, this);
    FPacketRoutines.Register<&T::PacketPerform_SelfRankRet>(PACKETID_SC_DragonHall_SelfRankRet, this);
}

void TProcessorPalace::SkinDispatch(const Skin& skin) {
    using T = TProcessorPalace;
    FFighters = Create<TUIList>(this, skin, u"MC_Fighter_"_s, u"MC_Page"_s);
    FTop3Reports = Create<TUIFightReports>(this, skin.In(u"MC_Top3Report"_s));
    FCommonReports = Create<TUIFightReports>(this, skin.In(u"MC_Report"_s));
    skin.Text(u"TF_YestodayRank"_s, FYestodayRank);
    skin.Text(u"TF_CurrentRank"_s, FCurrentRank);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_Times"_s, FTimes);
    skin.Text(u"TF_Wait"_s, FWait);
    skin.Button<&T::ButtonOnAddTimes>(u"BTN_AddTimes"_s);
    skin.Button<&T::ButtonOnClearCD>(u"BTN_ClearCD"_s, FClearCD);
    skin.Button<&T::PalaceRankingsReq>(u"BTN_Rank"_s);
    skin.Button<&T::Leave>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Palace);

    skin.Clip(u"MC_HeroInfo"_s, FInfo);
    const Skin info = skin.In(u"MC_HeroInfo"_s);
    info.Button<&T::ButtonOnCloseInfo>(u"BTN_Close"_s);
    // The figures are put into their clips once. Later UpdateHeroInfo only changes which hero each
    // of them shows.
    for (int i = 0; i < CAPACITY_Figures; ++i) {
        FFigures[i] = Create<TUIHero>(this);
        info.Clip(u"MC_Figure_%1"_s.arg(i))->AddChild(FFigures[i]);
    }
    // The panel stays hidden until PacketPerform_ObserveRet has filled it.
    FInfo->SetVisible(false);
}

// --- Coming and going

void TProcessorPalace::PalaceEnterReq() { SNetworkCore->PacketSend(PACKETID_CS_DragonHall_EnterReq); }
void TProcessorPalace::PalaceRankingsReq() { SNetworkCore->PacketSend(PACKETID_CS_DragonHall_RankChartReq); }

void TProcessorPalace::PacketPerform_EnterRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Palace().EnterStatus = packet.Read<quint32>();
    // A status that is neither of the two is stored, but opens nothing.
    if (Palace().EnterStatus == TYPE_EnterPalace) Open<TProcessorPalace>();
    if (Palace().EnterStatus == TYPE_UnEnterPalace) {
        // Leave does nothing for a player who isn't in the palace, so one refused at the door
        // merely gets the explanation.
        Leave();
        // The explanation shows the own rank, which is asked for here. PacketPerform_SelfRankRet
        // refreshes the window when the answer comes.
        SNetworkCore->PacketSend(PACKETID_CS_DragonHall_SelfRankReq);
        Open<TProcessorExplanation>(TProcessorExplanation::MODE_Explanation);
    }
}

void TProcessorPalace::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Leave tests this position, so without it the close button would do nothing.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_Palace;
    FInfo->SetVisible(false);
    // Draws what the model already has, perhaps from an earlier visit; each answer then replaces
    // its own part.
    Update();
}

void TProcessorPalace::AskServer() {
    // The three answers don't depend on each other's order, as each handler fills and redraws a
    // separate part.
    for (const quint32 request : {PACKETID_CS_DragonHall_UserRecordReq, PACKETID_CS_DragonHall_AllFightersReq,
                                  PACKETID_CS_DragonHall_ReportListReq})
        SNetworkCore->PacketSend(request);
}

void TProcessorPalace::Leave() {
    // A closing palace or a refused entry can be reported while the player is elsewhere. The test
    // keeps him from being sent to the main scene from there.
    if (SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_Palace)
        Call(&TLobbyParameters::OnReturnMainScene);
}

void TProcessorPalace::PacketPerform_StatusNotify(TPacket& packet) {
    Palace().StatusValue = packet.Read<quint32>();
    if (Palace().StatusValue == STATUS_Close) Leave();
}

// --- What it shows

void TProcessorPalace::Update() {
    UpdateBaseInfo();
    UpdateRoleRanking();
    UpdatePalaceReport();
}

void TProcessorPalace::UpdateBaseInfo() {
    if (!FClip) return;
    const TPalaceRoleBaseInfo& own = Palace().PalaceRoleBaseInfo;
    // Rank 0 means that he has none.
    const auto rank = [](quint32 rank) { return rank != 0 ? FORMAT_Rank.Arg(rank) : QString(STRING_None); };
    FYestodayRank->SetText(rank(own.YestodayRank));
    FCurrentRank->SetText(rank(own.CurrentRank));
    FPower->SetText(QString::number(own.FightPower));
    FTimes->SetText(QString::number(own.CurrentTimes));
    UpdateCDTime();
}

void TProcessorPalace::UpdateCDTime() {
    const quint32 last = Palace().PalaceRoleBaseInfo.LastChallengeTime, wait = Configured(PALACE_Wait);
    const quint32 now = STimingCore->GetServerTick();
    // The values are unsigned, so a server tick slightly behind the last challenge would wrap
    // round to a huge number. With now 998 and last 1000 the minimum makes it 0, and the whole
    // wait is still to come.
    const quint32 passed = now - std::min(now, last);
    // A last time of 0 means that nothing is to be waited for; PacketPerform_ClearCDRet sets it
    // so. With a wait of 600, last 1000 and now 1200, 200 have passed and 400 are shown.
    const bool waits = last != 0 && passed < wait;
    FWait->SetText(waits ? TGameUtil::fomatSmallTime(wait - passed) : QString(STRING_ARENA::STRING_Ready));
    FClearCD->SetVisible(waits);
}

void TProcessorPalace::LogicsPerform() {
    // Only the waiting time changes by itself, so the rest isn't redrawn here.
    if (FClip && Visible()) UpdateCDTime();
    TProcessorLobbyPlate::LogicsPerform();
}

// The pointers are borrowed from the model's list and must not be kept once that list changes.
QList<TTargetFighter*> TProcessorPalace::Opponents() const {
    const TTargetFighters& fighters = Palace().TargetFighters;
    QList<TTargetFighter*> best, before;
    for (const auto& fighter : fighters.Players()) {
        // Without a rank of his own nobody is skipped. For a player at 20 and a list that runs
        // upwards through 1, 2, 3 and 12 to 21, those at 20 and 21 are dropped, and 12 to 19 go
        // into the second list.
        if (fighters.RoleCurrentRank != 0 && fighter->RankIndex >= fighters.RoleCurrentRank) continue; // behind him
        (fighter->RankIndex <= quint32(COUNT_Best) ? best : before) += fighter.Get();
    }
    // The last five of 12 to 19 are 15 to 19, so the player sees 1, 2, 3 and 15 to 19. The minimum
    // is needed because QList::last must not be asked for more than there are. Both lists keep the
    // model's order.
    return best + before.last(std::min(before.size(), COUNT_Before));
}

void TProcessorPalace::UpdateRoleRanking() {
    if (!FClip) return;
    FFighters->Show(Opponents(), [this](const TUIList::Row& row, qsizetype, TTargetFighter* fighter) {
        // The buttons keep this copy of the rank and not the fighter, whose object may be gone by
        // the time they are pressed. The server is therefore asked for a rank, not for a certain
        // player.
        const quint32 rank = fighter->RankIndex;
        // A fighter may have no first hero; the figure then gets 0.
        const auto hero = fighter->Heros.GetHeroByIndex(0);
        row.Hero(u"MC_Figure"_s, hero ? hero->Identifier() : 0);
        row.Show(u"TF_Rank"_s, FORMAT_Rank.Arg(rank));
        row.Show(u"TF_Name"_s, fighter->PlayerName);
        row.Show(u"TF_Server"_s, fighter->ServerName);
        row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(fighter->Level));
        row.Button(u"BTN_Fight"_s, true, [=] { SNetworkCore->PacketSendOnce(PACKETID_CS_DragonHall_FightReq, rank); });
        row.Button(u"BTN_Look"_s, true, [this, rank] {
            SNetworkCore->PacketSend(PACKETID_CS_DragonHall_ObserveReq, rank);
            // The panel is placed at the press, but shown only when the answer is there. Its right
            // and lower edges are kept within the stage and above the bars: a panel 200 high
            // stands at 350 at the lowest, since 550 - 200 = 350.
            const QPointF at = Stage::Main().PointerPoint();
            FInfo->SetX(std::min(at.x(), CONST_COMMON::STAGE_Width - FInfo->Width()));
            FInfo->SetY(std::min(at.y(), HEIGHT_Free - FInfo->Height()));
        });
    });
}

void TProcessorPalace::UpdatePalaceReport() {
    if (!FClip) return;
    // TextOf is overloaded and can't be passed by its bare name to a template. The generic lambda
    // lets each call of Lines pick the one for its own report type.
    const auto text = [](const auto& report) { return TextOf(report); };
    FTop3Reports->UpdateReportInfo(Lines(Palace().FightReports.PalaceTop3Reports, text));
    FCommonReports->UpdateReportInfo(Lines(Palace().FightReports.PalaceCommonReports, text));
}

void TProcessorPalace::UpdateHeroInfo() {
    if (!FClip) return;
    const TInquirePlayerInfo& player = Palace().InquirePlayerInfo;
    const Skin info(FInfo.Get(), this);
    info.Text(u"TF_Name"_s)->SetText(player.PlayerName);
    info.Text(u"TF_Server"_s)->SetText(player.ServerName);
    info.Text(u"TF_Rank"_s)->SetText(FORMAT_Rank.Arg(player.TargetRank));
    info.Text(u"TF_Level"_s)->SetText(THero::GetLevelStrByLevel(player.PlayerLevel));
    info.Text(u"TF_Power"_s)->SetText(QString::number(player.FightPower));
    info.Text(u"TF_Pet"_s)->SetText(player.TargetPetLevel);
    // All the figures are set each time. One without a hero gets 0, so that none of the player
    // looked at before remains.
    for (int i = 0; i < CAPACITY_Figures; ++i) {
        const auto hero = player.TargetHeros.GetHeroByIndex(i);
        FFigures[i]->SetContext(hero ? hero->Identifier() : 0);
    }
}

// --- What the server says

void TProcessorPalace::PacketPerform_UserRecordRet(TPacket& packet) {
    // The data is stored before the redraw, which returns at once if there is no clip. The other
    // list handlers keep the same order.
    TUnstreamizerPalace().UnstreamizeUserRecord(packet.Data(), Palace().PalaceRoleBaseInfo);
    UpdateBaseInfo();
}

void TProcessorPalace::PacketPerform_AllFightersRet(TPacket& packet) {
    TUnstreamizerPalace().UnstreamizeTargetList(packet.Data(), Palace().TargetFighters);
    UpdateRoleRanking();
}

void TProcessorPalace::PacketPerform_FightRet(TPacket& packet) {
    // Only the battle is started here. When it is over, BattleEnd asks to enter again, and that
    // brings the player back.
    if (Succeeded(packet)) BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_Palace)});
}

void TProcessorPalace::PacketPerform_ReportListRet(TPacket& packet) {
    TUnstreamizerPalace().UnstreamizeReportList(packet.Data(), Palace().FightReports);
    UpdatePalaceReport();
}

void TProcessorPalace::PacketPerform_FightReportUpdate(TPacket& packet) {
    // A single report goes to the common list; the top three list changes only with the whole
    // report list.
    TUnstreamizerPalace().UnstreamizeReport(packet.Data(), Palace().FightReports.PalaceCommonReports);
    UpdatePalaceReport();
}

void TProcessorPalace::PacketPerform_AddFightTimesRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Overlayers().HideHint();
    // No new counts are read from the packet, so both are raised here, one for each successful
    // answer.
    ++Palace().PalaceRoleBaseInfo.CurrentTimes;
    ++Palace().PalaceRoleBaseInfo.BuyTimes;
    UpdateBaseInfo();
}

void TProcessorPalace::PacketPerform_ClearCDRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // With 0 UpdateCDTime shows the player as ready and hides the button.
    Palace().PalaceRoleBaseInfo.LastChallengeTime = 0;
    UpdateBaseInfo();
}

void TProcessorPalace::PacketPerform_RankChartRet(TPacket& packet) {
    TUnstreamizerPalace().UnstreamizeRankingList(packet.Data(), Palace().RankingPlayers);
    const auto explanation = Feature<TProcessorExplanation>();
    // Both this screen and the explanation have a button that asks for the ranking, so either
    // being visible is enough. The list is stored in any case.
    if (Visible() || (explanation && explanation->Visible())) // else he has left meanwhile
        Open<TProcessorExplanation>(TProcessorExplanation::MODE_Rankings);
}

void TProcessorPalace::PacketPerform_ObserveRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TUnstreamizerPalace().UnstreamizeInquirePlayerInfo(packet.Data(), Palace().InquirePlayerInfo);
    // The panel is filled before it is shown, so that it doesn't appear with the player looked at
    // before.
    UpdateHeroInfo();
    if (FInfo) FInfo->SetVisible(true);
}

void TProcessorPalace::PacketPerform_SelfRankRet(TPacket& packet) {
    // Opponents uses the same field to tell who is ahead, so this answer affects the next drawing
    // of the fighters as well.
    Palace().TargetFighters.RoleCurrentRank = packet.Read<quint32>();
    if (const auto explanation = Feature<TProcessorExplanation>()) explanation->Update();
}

// --- Purchases

void TProcessorPalace::ButtonOnAddTimes() {
    const quint32 cost = Configured(PALACE_ChallengeCost);
    // The request is sent from the function handed to Pay, not by the button itself. The count on
    // the screen waits for PacketPerform_AddFightTimesRet.
    Pay({.Cost = qint32(cost), .Text = FORMAT_AskTimes.Arg(cost)},
        [] { SNetworkCore->PacketSendOnce(PACKETID_CS_DragonHall_AddFightTimesReq); });
}

void TProcessorPalace::ButtonOnClearCD() {
    const quint32 cost = Configured(PALACE_ClearCost);
    // Paid for in the same way; the waiting time stays as it is until PacketPerform_ClearCDRet
    // resets it.
    Pay({.Cost = qint32(cost), .Text = FORMAT_AskClear.Arg(cost)},
        [] { SNetworkCore->PacketSendOnce(PACKETID_CS_DragonHall_ClearCDReq); });
}
