/*
 * Shows the room of a top team and turns clicks into requests. The room itself is kept in
 * SLogicsCore's TopTeamData: this plate reads it afresh for each redraw, sends wishes through
 * TProcessorTopTeam, and hears of the results by the events that Follow connects. MatchStatus is 0
 * while no search runs, and otherwise holds back exchanges and the commands on members. With the
 * auto start on, members get ready by themselves and the captain's search begins once all are
 * ready.
 */
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Constants/CONST_TOPTEAM.h"
#include "Resources/Strings/STRING_CHAT.h"
#include "Resources/Strings/STRING_TOPTEAM.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_TOPTEAM;
using namespace STRING_TOPTEAM;

namespace {
TFriendKey KeyOf(const TRoomPlayer& player) { return player; }
} // namespace

// Returns a reference, so SLogicsCore must have the top team's data before a method here asks for
// it.
TTopTeamData& TProcessorPlateTopTeamRoomUI::Data() { return *SLogicsCore->TopTeamData(); }
// The methods here use the result without a check and so rely on TProcessorTopTeam being there;
// FeatureTopTeam adds both together.
Ptr<TProcessorTopTeam> TProcessorPlateTopTeamRoomUI::Teams() const { return Feature<TProcessorTopTeam>(); }

void TProcessorPlateTopTeamRoomUI::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRoomPlate::Construct(
        parent, parameters,
        {CONST_MODULES::MODULE_TopTeam,
         RESOURCESID_Swf_TOPTEAM,
         RESOURCE_ClassName_MC_TopTeamRoomUI,
         CONST_COMMON::SCENEPOSITION_TopTeam,
         CONST_SYSTEMLANGUAGE::HELPTIPS_TopTeam,
         {Command_LookUp, Command_Whisper, Command_KickOut, Command_Transfer, Command_Friend},
         {Command_KickOut}});
    // The base's Construct has made the list by now, so its functions can't be set any earlier.
    TProcessorWindowInviteList& list = *FProcessorWindowInviteList;
    list.InviteOnClick = [this](const TInviteShadow& player) { Teams()->RequestInvite(player); };
    list.WorldInviteOnClick = [this] { Teams()->RequestWorldInvite(); };
    list.RapidInviteOnClick = [this] { RapidInvite(); };
    list.OnQueryWorldTime = [] { return Data().WorldInviteTime; };
    list.OnQueryRapidTime = [] { return Data().RapidInviteTime; };
}

// The events only say that something is new; what is new stands in Data(). That is why entering a
// room and a change in it can share one method.
void TProcessorPlateTopTeamRoomUI::Follow(TProcessorTopTeam& teams) {
    using T = TProcessorPlateTopTeamRoomUI;
    teams.OnEnterPlayerRoom.Hear<&T::UpdateRoomData>(this);
    teams.OnUpdateRoomData.Hear<&T::UpdateRoomData>(this);
    teams.OnUpdateTop.Hear<&T::UpdateTop>(this);
    teams.OnMatchSuccess.Hear<&T::UpdateMatchSuccess>(this);
    teams.OnUpdateInviteList.Hear<&T::UpdateInviteList>(this);
    teams.OnApplyCaptain.Hear<&T::ApplyCaptain>(this);
}

void TProcessorPlateTopTeamRoomUI::SkinDispatch(const Skin& skin) {
    using T = TProcessorPlateTopTeamRoomUI;
    TProcessorRoomPlate::SkinDispatch(skin);
    skin.Text(u"TF_ServerName"_s, FTF_ServerName);
    // Arrow i stands between the places i and i + 1, so the first one is MC_ChangePosition_0_1.
    for (size_t i = 0; i < FMCChangePostionArrows.size(); ++i)
        skin.Button<&T::MCArrowOnClick>(u"MC_ChangePosition_%1_%2"_s.arg(i).arg(i + 1), FMCChangePostionArrows[i]);
    const Skin info = skin.In(u"MC_BasicInfo"_s);
    info.Text(u"TF_ActivityEndTime"_s, FTF_ActivityEndTime);
    info.Text(u"TF_WinCount"_s, FTF_WinCount);
    info.Text(u"TF_TotalScore"_s, FTF_TotalScore);
    info.Text(u"TF_RewardScore"_s, FTF_RewardScore);
    info.Text(u"TF_TotayObtainNinjaPoint"_s, FTF_TotayObtainNinjaPoint);
    info.Text(u"TF_CurrentRank"_s, FTF_CurrentRank);
    info.Text(u"TF_CurrentNinjaPoint"_s, FTF_CurrentNinjaPoint);
    info.Text(u"TF_AutoBattle"_s, FTF_AutoBattle);
    info.Button<&T::MCNinjaPointMallOnClick>(u"MC_NinjaPointMall"_s);
    info.Part(u"MC_Mask"_s, FMC_Mask);
    const auto matching = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Matching);
    FMC_Mask->AddChild(matching);
    // Centres the clip on the stage and not on the mask, whose own position is therefore taken
    // off. On a stage 1000 wide, a clip of 200 in a mask at 50 gets 400 - 50 = 350.
    matching->SetX((CONST_COMMON::STAGE_Width - matching->Width()) / 2 - FMC_Mask->ToStage({}).x());
    FTF_Matching = Skin(&dynamic_cast<DisplayContainer&>(*matching), this).Text(u"TF_Matching"_s);
    FMC_Mask->SetVisible(false);

    FUIWindowCapatainConfirmation = Create<TUIWindowConfirmation>(this);
    FUIWindowCapatainConfirmation->OnOK = [this](auto*) { AnswerCaptaincy(true); };
    FUIWindowCapatainConfirmation->OnCancel = [this](auto*) { AnswerCaptaincy(false); };
    TUtilityUIWindow::SetupWindowConfirmation(FUIWindowCapatainConfirmation);
    FUIWindowCapatainConfirmation->Centre();
}

void TProcessorPlateTopTeamRoomUI::MountPerform(ByteBuffer& arguments) {
    // A status left from an earlier search would go on refusing commands through Matching() and
    // keep the auto start from searching.
    Data().MatchStatus = 0;
    FMC_Mask->SetVisible(false); // he may have been put out during the last fight
    TProcessorRoomPlate::MountPerform(arguments);
}

void TProcessorPlateTopTeamRoomUI::AskServer() {
    ConstructActivityTimes();
    Teams()->RequestScores();
}

// The hours at which the hall is open, by the server's clock: beginning and end, twice a day.
void TProcessorPlateTopTeamRoomUI::ConstructActivityTimes() {
    const Value times = ConfigValueOrNone(CONST_CONFIGVALUE::TEAMBATTLE_ACTIVITYTIMES);
    // Each entry is an hour and a minute, and becomes seconds since midnight: 12 and 30 give (12 *
    // 60 + 30) * 60 = 45000.
    const auto at = [&](int index) { return (times[index][0].ToInt() * 60 + times[index][1].ToInt()) * 60; };
    const Calendar now = STimingCore->ClientDate(STimingCore->GetServerTime());
    // Takes the seconds of the day so far off the server's tick; at 10:00:05 these are 36005.
    const quint32 midnight = STimingCore->GetServerTick() - ((now.Hour() * 60 + now.Minute()) * 60 + now.Second());
    // The length of the first span serves for both, so UpdateTimes counts on the second being as
    // long. From 12:00 to 14:00 it is 7200; an end before its beginning gives 0.
    FActivityTimes = quint32(std::max(0, at(1) - at(0)));
    FActivityEndTimes = {midnight + at(1), midnight + at(3)};
}

// --- What shows

TProcessorRoomPlate::TRoom TProcessorPlateTopTeamRoomUI::Room() const {
    const TTopTeamRoomDetailInfo& room = Data().TopTeamRoomDetailInfo;
    const auto self = SLogicsCore->Character();
    // Stays null if no occupant is marked as captain. Self can be null too, when the player isn't
    // among the occupants, so callers check it.
    Ptr<TRoomPlayer> captain;
    for (TRoomPlayer* player : room.RoomPlayers.Occupants())
        if (player->IsCaptaian) captain = player;
    return {room.RoomID,      room.Password,
            room.RoomPlayers, room.RoomPlayers.GetRoomPlayerByIdentifier(self->Identifier0(), self->Identifier1()),
            captain,          Data().RestPlayCount};
}

void TProcessorPlateTopTeamRoomUI::UpdateRoomData() {
    if (!IsShown()) return;
    UpdateUI();
    // With no fights left, the numbers are still redrawn, but nothing starts by itself.
    if (Data().RestPlayCount == 0) return;
    SetAutoStart(Data().IsAutoStartSign);
    // Runs with each change of the room, so AutoStartMatch has to bear being called again and
    // again.
    if (AutoStart()) AutoStartMatch();
    FMC_Mask->SetVisible(false);
}

void TProcessorPlateTopTeamRoomUI::UpdateTop() {
    if (IsShown()) UpdateUI();
}

void TProcessorPlateTopTeamRoomUI::UpdateUI() {
    TProcessorRoomPlate::UpdateUI();
    const TTopTeamRoomDetailInfo& room = Data().TopTeamRoomDetailInfo;
    const bool captain = IsCaptain();
    const auto self = Room().Self;
    FTF_ServerName->SetText(room.ServerName);
    // 0 is the captain's caption, 1 that of a member who isn't ready, 2 that of one who is. A
    // player not found in the room gets 1.
    FStart.SetCaption(STRING_StartOrCancel[captain ? 0 : self && self->IsReady ? 2 : 1]);
    // The flag is the index: 0 for a member, 1 for the captain.
    FTF_AutoBattle->SetText(STRING_AutoBattle[captain]);
    FInvite->SetVisible(captain);
    FMC_Option->SetVisible(captain);
    const std::pair<Ptr<TextField>, quint32> numbers[] = {
        {FTF_WinCount, room.CurrentSequentWins},       {FTF_TotalScore, room.TodayScores},
        {FTF_RewardScore, room.SequentScores},         {FTF_TotayObtainNinjaPoint, room.TodayNinjaPoint},
        {FTF_CurrentNinjaPoint, room.TotalNinjaPoint},
    };
    for (const auto& [field, number] : numbers) field->SetText(QString::number(number));
    // Rank 0 means that he has none, and shows as a text instead of a number.
    FTF_CurrentRank->SetText(Data().MyRank ? QString::number(Data().MyRank) : QString(STRING_NotInRankings));
    // An arrow needs somebody on both its sides. With only the places 0 and 1 taken, just the
    // first one shows, and only to the captain.
    for (size_t i = 0; i < FMCChangePostionArrows.size(); ++i)
        FMCChangePostionArrows[i]->SetVisible(captain && room.RoomPlayers.GetRoomPlayerByIndex(qint32(i)) &&
                                              room.RoomPlayers.GetRoomPlayerByIndex(qint32(i) + 1));
}

Ptr<TRoomPlayer> TProcessorPlateTopTeamRoomUI::HeadAt(qint32 panel) const { return PlayerAt(panel); }

void TProcessorPlateTopTeamRoomUI::LogicsPerform() {
    TProcessorRoomPlate::LogicsPerform();
    // The check below runs on each frame, but Start() disarms FCheckIsAllReady, so one arming
    // gives one search. While Blocked() holds, Start() returns before that, and the next frame
    // tries again. MatchStatus must be 0, because Start() would otherwise call off the running
    // search.
    if (!IsShown() || Data().IsInBattle) return;
    // By itself a search begins, but never ends.
    if (FCheckIsAllReady && Data().MatchStatus == 0 && CheckIsAllReady()) Start();
    UpdateTimes();
}

void TProcessorPlateTopTeamRoomUI::UpdateTimes() {
    // Signed and wide, so that an end already past gives a negative number and doesn't wrap round.
    const qint64 now = STimingCore->GetServerTick();
    qint64 left = 0; // of the hours that it is in, else to the last ones' end
    for (const quint32 end : FActivityEndTimes) {
        left = end - now;
        // Stops at the span that is running now. With spans from 12 to 14 and 20 to 22, at 13:00
        // the first leaves 3600 and fits within 7200. At 15:00 the first is past and the second
        // leaves 25200, too much to be running, so these seven hours to its end remain.
        if (left >= 0 && left <= FActivityTimes) break;
    }
    FTF_ActivityEndTime->SetText(TGameUtil::fomatTime(double(left)));
    if (FMC_Mask->Visible())
        FTF_Matching->SetText(FORMAT_Matching.Arg(TGameUtil::fomatSmallTime(double(now - FStartTime))));
}

// --- Readiness and the search

bool TProcessorPlateTopTeamRoomUI::Blocked() const { return Teams()->MatchWaits(); }

// Tells the player why as it refuses, so a caller just returns. Code that runs on each frame reads
// MatchStatus itself, or the message would come each time.
bool TProcessorPlateTopTeamRoomUI::Matching() {
    if (Data().MatchStatus != 0) EffectGenerateText(STRING_Matching);
    return Data().MatchStatus != 0;
}

void TProcessorPlateTopTeamRoomUI::MCStartOnClick() {
    if (Blocked()) return;
    // Calling off a search also turns the auto start off, or the next change of the room would
    // begin it anew. While the auto start is on and no search runs, the click is refused with a
    // hint to turn that off first.
    if (Data().MatchStatus != 0) SetAutoStart(false);
    else if (AutoStart()) return EffectGenerateText(FORMAT_CancelMatchFirst.Arg(STRING_AutoBattle[IsCaptain()]));
    Start();
}

// Works as a switch for both roles: the captain asks for a search if none runs and else for its
// end, a member for the opposite of his present readiness. Whoever calls this without a click must
// therefore check the state first.
void TProcessorPlateTopTeamRoomUI::Start() {
    if (Blocked()) return;
    FCheckIsAllReady = false;
    if (IsCaptain()) {
        if (OthersAreReady(FORMAT_PleaseReady)) Teams()->RequestMatch(Data().MatchStatus == 0);
    } else if (const auto self = Room().Self) {
        Teams()->RequestReady(self->IsReady == 0);
    }
}

void TProcessorPlateTopTeamRoomUI::AutoStartMatch() {
    // The captain only arms the check, and LogicsPerform starts the search when all are ready. A
    // member gets ready right here, but not if he already is, since Start() would take it back.
    if (IsCaptain()) FCheckIsAllReady = true;
    else if (const auto self = Room().Self; !self || !self->IsReady) Start();
}

void TProcessorPlateTopTeamRoomUI::UpdateMatchSuccess() {
    if (!FClip) return;
    // The time shown over the mask counts from here, so it begins anew with each change of the
    // match.
    FStartTime = STimingCore->GetServerTick();
    const bool matching = Data().MatchStatus != 0;
    // While a search runs, everybody gets caption 2, the captain too. Without one, he goes back to
    // 0 and the others keep that of a ready member.
    FStart.SetCaption(STRING_StartOrCancel[!matching && IsCaptain() ? 0 : 2]);
    FMC_Mask->SetVisible(matching);
}

void TProcessorPlateTopTeamRoomUI::MCExitOnClick() {
    if (Blocked()) return;
    // The auto start has to be turned off before he can leave, even while no search runs.
    if (Data().IsAutoStartSign) return EffectGenerateText(STRING_MustCancelReady);
    Teams()->RequestLeave();
    if (const auto lobby = Feature<TProcessorLobby>()) lobby->ProcessorOnExitRoom();
}

void TProcessorPlateTopTeamRoomUI::MCArrowOnClick(const Event& event) {
    if (Blocked() || Matching()) return;
    // Places count from 0 here but the request from 1: the arrow between the places 0 and 1 sends
    // 1.
    for (size_t i = 0; i < FMCChangePostionArrows.size(); ++i)
        if (FMCChangePostionArrows[i].Get() == event.CurrentTarget) Teams()->RequestExchange(quint32(i) + 1);
}

// --- The captain

bool& TProcessorPlateTopTeamRoomUI::IsAutoStartSign() const { return Data().IsAutoStartSign; }
void TProcessorPlateTopTeamRoomUI::RequestPassword(const QString& password) { Teams()->RequestPassword(password); }
void TProcessorPlateTopTeamRoomUI::RequestKick(const TRoomPlayer& player) { Teams()->RequestPutOut(KeyOf(player)); }

void TProcessorPlateTopTeamRoomUI::ProcessorHeroInforOnClick(const Text& command, TRoomPlayer& player) {
    // Stands before the call to the base, so that it holds back the base's commands as well as
    // Command_Friend.
    if (Blocked() || Matching()) return;
    TProcessorRoomPlate::ProcessorHeroInforOnClick(command, player);
    if (command == Command_Friend) AddFriend(player);
}

// One command with two meanings: the captain offers his place to the player, anybody else applies
// for it. For an application the player only gives the question its name, as RequestCaptaincy
// sends none.
void TProcessorPlateTopTeamRoomUI::Transfer(TRoomPlayer& player) {
    AskCaptaincy(IsCaptain() ? CAPTAINCY_Transfer : CAPTAINCY_Apply, player);
}

void TProcessorPlateTopTeamRoomUI::ApplyCaptain(const TFriendKey& player) {
    const auto member =
        Data().TopTeamRoomDetailInfo.RoomPlayers.GetRoomPlayerByIdentifier(player.Identifier0, player.Identifier1);
    // The applicant may have left the room by the time his wish arrives; then there is nothing to
    // ask.
    if (member && FClip) AskCaptaincy(CAPTAINCY_Approve, *member);
}

void TProcessorPlateTopTeamRoomUI::AskCaptaincy(TCaptaincy question, const TRoomPlayer& player) {
    // Question and player are kept because the answer comes later, through OnOK or OnCancel. One
    // window serves all three questions, so a new one takes the place of one still open.
    FCaptaincy = question;
    FCaptaincyPlayer = player;
    FUIWindowCapatainConfirmation->SetText(FORMAT_Transfer[question].Arg(player.PlayerName));
    FUIWindowCapatainConfirmation->SetVisible(true);
}

void TProcessorPlateTopTeamRoomUI::AnswerCaptaincy(bool agreed) {
    // Only here is a no sent as well, since it answers somebody else's application. Declining to
    // offer or to apply simply sends nothing.
    if (FCaptaincy == CAPTAINCY_Approve) Teams()->RequestApproval(FCaptaincyPlayer, agreed);
    else if (agreed && IsCaptain()) Teams()->RequestCaptain(FCaptaincyPlayer);
    else if (agreed) Teams()->RequestCaptaincy();
}

void TProcessorPlateTopTeamRoomUI::AddFriend(const TRoomPlayer& player) {
    using namespace CONST_FRIEND;
    const auto known = SLogicsCore->Friends()->GetListedByIdentifier(player.Identifier0(), player.Identifier1());
    // Somebody listed under another type than TYPE_White isn't added; the player gets a prompt
    // instead. One who isn't listed at all goes on to the request.
    if (known && known->Type != TYPE_White) return EffectGenerateText(STRING_CHAT::STRING_AddWhitelistPrompt);
    const auto digest = Create<TFriendDigest>(player.Identifier0(), player.Identifier1());
    digest->Tag = TYPE_Whitelist_Add;
    if (const auto friends = Feature<TProcessorFriend>())
        friends->ProcessorInterpersonalRelationshipsReq(TYPE_Whitelist_Add, *digest);
}

// --- Invitations and the shop

void TProcessorPlateTopTeamRoomUI::RequestInviteList() { Teams()->RequestInviteList(); }

void TProcessorPlateTopTeamRoomUI::UpdateInviteList() {
    // The answer can come when the room no longer shows, and must not open the list then.
    if (IsShown()) FProcessorWindowInviteList->Open(Data().InviteList);
}

void TProcessorPlateTopTeamRoomUI::RapidInvite() {
    // Draws from the list that arrived last and doesn't ask for a new one. If the draw finds
    // nobody, the player is told so and no request goes out.
    const auto player = Data().InviteList.GetInviteShadowByIndex(qint32(Random::Below(Data().InviteList.Count())));
    if (player) Teams()->RequestRapidInvite(*player);
    else EffectGenerateText(STRING_NoFriend);
}

void TProcessorPlateTopTeamRoomUI::MCNinjaPointMallOnClick() {
    if (!Blocked()) Teams()->ShowNinjaPointMall();
}
