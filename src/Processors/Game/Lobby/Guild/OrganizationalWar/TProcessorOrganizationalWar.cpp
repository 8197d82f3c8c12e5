/*
 * Runs the scene of the guild war, in which figures go from two camps into a queue, meet in the
 * ring and walk back. EnterScene clears what an earlier war left and switches the map, Entered
 * places the player's own figure, and from then on the server's packets add, move and remove the
 * others. Fights wait in FFights until ScenePerform finds their time over and sends both players
 * off. FRoles keeps the other players with their guilds, from which sides and names are worked
 * out, and UpdateUI draws the panel from the stored state.
 */
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Resources/Strings/STRING_ORGANIZATIONALWAR.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_ORGANIZATIONALWAR;
using namespace STRING_ORGANIZATIONALWAR;

namespace {
constexpr quint32 MODULE_War = 0xC1;
// TIME_Fight is in the unit of TickCount(), to which RoleFight adds it.
constexpr qint32 COUNT_Players = 6, COUNT_Guilds = 4, COUNT_Reports = 5, TIME_Fight = 4000;
constexpr QPointF RING_Left{575, 490}, RING_Right{675, 490};

// The player's own guild stands on the left.
QPointF Camp(bool ally) { return {(ally ? 330 : 940) + 120 * Random::Next(), 430 + 130 * Random::Next()}; }
// The queues begin at x 470 and 740, between the camps at 330 and 940, and the ring's places at
// 575 and 675 lie between the queues.
QPointF Queue(bool ally) { return {(ally ? 470 : 740) + 50 * Random::Next(), 450 + 90 * Random::Next()}; }
} // namespace

void TProcessorOrganizationalWar::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TWalkableScene::Construct(
        parent, parameters,
        {.Module = MODULE_War, .Looks = u"MC_OrganizationalWar", .Position = SCENEPOSITION_OrganizationWar});
    FCanMove->SetNeedInitPos(false);
    FSystemCoolDown = Create<TTimeCoolDown>(quint32(TIME_COOLDOWN_OrganizationalWar_SystemColdTime));
    // The character's list and this scene hold the same cooldown: EnterScene sets its time and
    // Entered reads it for the countdown.
    SLogicsCore->Character()->TimeCoolDowns.Add(FSystemCoolDown);
}

void TProcessorOrganizationalWar::PacketRegisterRoutines() {
    using T = TProcessorOrganizationalWar;
    TWalkableScene::PacketRegisterRoutines();
    FPacketRoutines.Register<&T::AddNewRole>(PACKETID_SC_OrganizationWar_AddNewRoleRet, this);
    FPacketRoutines.Register<&T::RoleQuit>(PACKETID_SC_OrganizationWar_RoleQuit, this);
    FPacketRoutines.Register<&T::RoleEnterQueue>(PACKETID_SC_OrganizationWar_RoleEnterQueue, this);
    FPacketRoutines.Register<&T::RoleFight>(PACKETID_SC_OrganizationWar_FightDataRet, this);
    FPacketRoutines.Register<&T::RankInfor>(PACKETID_SC_OrganizationWar_RankInforRet, this);
    FPacketRoutines.Register(PACKETID_SC_OrganizationWar_BattleReportRet, [this](TPacket& packet) {
        // The newest report comes first, and with COUNT_Reports at 5 a sixth pushes out the
        // oldest.
        FReports.prepend(packet.Read<QString>());
        FReports = FReports.mid(0, COUNT_Reports);
        UpdateUI();
    });
}

void TProcessorOrganizationalWar::SkinDispatch(const Skin& skin) {
    TWalkableScene::SkinDispatch(skin);
    // Rows are collected in the order of their numbers, because UpdateUI puts the rank i + 1 into
    // the row at i.
    for (int i = 0; i < COUNT_Players; ++i) FPlayers += skin.In(u"mc_Ranking/MC_Row_"_s, i);
    for (int i = 0; i < COUNT_Guilds; ++i) FGuilds += skin.In(u"mc_Ranking/MC_Org_"_s, i);
    for (int i = 0; i < COUNT_Reports; ++i) FReportTexts += skin.Text(u"mc_Reports/TF_Report_%1"_s.arg(i));
    skin.Text(u"mc_State/TF_Own"_s, FOwn);
    skin.Text(u"mc_State/TF_Added"_s, FAdded);
    skin.Text(u"mc_State/TF_State"_s, FState);
    skin.Button<&TProcessorOrganizationalWar::ButtonQueueOnClick>(u"mc_State/Btn_Queue"_s, FQueue);
    skin.Button<&TProcessorOrganizationalWar::ButtonBackOnClick>(u"mc_State/Btn_Back"_s);
}

// Sends one command and hands the value of its answer to the callback, if there is one. The answer
// to a sign-up also goes to the guild's feature, so that its state of this activity follows.
void TProcessorOrganizationalWar::CommandRequest(quint32 command, quint32 argument,
                                                 std::function<void(quint32 value)> answered) {
    FQuestions.Ask(WarCommand, {command, argument}, [=, this](const TWarCommand& answer) {
        // An answer to another command is dropped, and the callback does not run for it.
        if (answer.Command != command) return;
        if (command == CommandID_SignUp)
            if (const auto guild = Feature<TProcessorOrganization>())
                guild->OnSetOrgActivity(TYPE_ORGACTIVITY_BRINDELBATTLE, answer.Argument);
        if (answered) answered(answer.Argument);
    });
}

// Coming in.

void TProcessorOrganizationalWar::EnterScene(ByteBuffer& data) {
    // Roles, fights and reports of an earlier war must be gone before the new scene fills up.
    LeaveScene();
    FSystemCoolDown->SetTimingTime(data.Read<quint32>());
    // The guild's level in this activity selects the row whose addition UpdateUI shows on the
    // panel.
    const quint32 level = SLogicsCore->Organization()->GetOrgActivityLevelByType(TYPE_ORGACTIVITY_BRINDELBATTLE);
    for (const TOrganizationBase* row : AllRows<TOrganizationBase>()) {
        if (row->OrgLevel != level) continue;
        FOrganizationAdded = quint32(row->BrindelbattleUpgradeAddition);
        break;
    }
    SwitchScene(MAPID_War);
}

void TProcessorOrganizationalWar::Entered() {
    FLittleScript->SetMainRole(nullptr); // here the war moves him
    // FreePlace is given a function and not a point, so that it can draw another random place if
    // one does not suit.
    const QPointF camp = FCanMove->FreePlace([] { return Camp(true); });
    FMainRole->SetMapX(camp.x());
    FMainRole->SetMapY(camp.y());
    FCanMove->InitNewRole(FMainRole);
    // No countdown is started when no time is left.
    if (FSystemCoolDown->TimingTime() > 0) FCountdown->StartCountdown(FSystemCoolDown->TimingTime(), STRING_UntilWar);
    SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadGulidListReq); // the names for the ranking
    CommandRequest(CommandID_RequestInfor, 0);
    UpdateUI();
}

void TProcessorOrganizationalWar::LeaveScene() {
    FRoles.clear();
    FFights.clear();
    FReports.clear(); // they were of that war
    FInQueue = false;
}

// Those on the map.

bool TProcessorOrganizationalWar::IsOwn(const TScenePlayer& player) {
    const TCharacter& character = *SLogicsCore->Character();
    return player == TScenePlayer{character.Identifier0(), character.Identifier1()};
}

// The player's own figure is FMainRole and is not looked up by identifiers. The result can be null
// for someone who has no figure, so callers test it.
Ptr<TUIRoleCanMovePlayerRole> TProcessorOrganizationalWar::RoleOf(const TScenePlayer& player) const {
    if (IsOwn(player)) return FMainRole.Get();
    return FCanMove->RolesUI().GetRoleByIdentifier(player.Identifier0, player.Identifier1);
}

// Whoever is not in FRoles counts as an opponent, so a role has to be entered there before its
// side is asked for.
bool TProcessorOrganizationalWar::IsAlly(const TScenePlayer& player) const {
    if (IsOwn(player)) return true;
    const auto role = std::ranges::find_if(FRoles, [&](const TWarRole& each) { return each == player; });
    return role != FRoles.end() && role->GuildId == SLogicsCore->Organization()->OrgId;
}

// Does nothing for a player without a figure, so packets about someone who has left do no harm
// here.
void TProcessorOrganizationalWar::Send(const TScenePlayer& player, QPointF place) {
    if (const auto role = RoleOf(player))
        role->SetupTargetPosition(place.x(), place.y(), CONST_MainScene::RoleMoveSpeed, IsOwn(player));
}

// The player's own way back to the camp also ends his time in the queue, whether he lost a fight
// or left by the button.
void TProcessorOrganizationalWar::ToCamp(const TScenePlayer& player) {
    Send(player, FCanMove->FreePlace([&] { return Camp(IsAlly(player)); }));
    if (IsOwn(player)) FInQueue = false;
}

void TProcessorOrganizationalWar::AddNewRole(TPacket& packet) {
    if (!IsHere()) return;
    for (const TWarRole& role : packet.Read<QList<TWarRole>>()) {
        // The player's own figure has been placed by Entered and must not appear a second time.
        if (IsOwn(role)) continue;
        // A player who is announced again replaces his old entry. The cast makes the comparison go
        // by the identifiers alone.
        FRoles.removeIf([&](const TWarRole& each) { return static_cast<const TScenePlayer&>(each) == role; });
        FRoles += role;
        const auto record = SLogicsCore->PoolUIRoleCanMove()->AcquireRoleCanControl(role.Identifier0, role.Identifier1);
        // IsAlly finds the guild through FRoles, so the role had to be added above; otherwise an
        // ally would be sent to the other camp.
        const QPointF camp = FCanMove->FreePlace([&] { return Camp(IsAlly(role)); });
        record->RoleName = role.Name;
        record->Level = role.Level;
        record->RoleTemplateID = role.RoleTemplateId;
        record->Quality = role.Quality;
        record->MapX = camp.x();
        record->MapY = camp.y();
        record->RelexBoo = true;
        record->ChangeShape = false;
        // The packet says nothing about these looks, so they are set to 0 and not left as the
        // acquired record has them.
        record->MilitaryRank = record->TextureID = record->NewShapeBaseHeroID = record->TitleID = record->LittlePetID =
            0;
        record->BadgeList.clear();
        record->JadeID = 0;
        record->SetWing(Create<TWing>());
        FCanMove->PlayerAdd(record);
    }
}

void TProcessorOrganizationalWar::RoleQuit(TPacket& packet) {
    const auto player = packet.Read<TScenePlayer>();
    // A fight of this player may still be in FFights. It runs to its end there, and the steps for
    // a player without a figure are passed over.
    FRoles.removeIf([&](const TWarRole& each) { return static_cast<const TScenePlayer&>(each) == player; });
    FCanMove->PlayerRemove(player.Identifier0, player.Identifier1);
}

void TProcessorOrganizationalWar::RoleEnterQueue(TPacket& packet) {
    const auto player = packet.Read<TScenePlayer>();
    // Moves the figure only; FInQueue follows the answer to the queue command.
    Send(player, Queue(IsAlly(player)));
}

// Both go into the ring; the loser goes back to his camp, the other one stays in the queue.
void TProcessorOrganizationalWar::RoleFight(TPacket& packet) {
    const auto fight = packet.Read<TWarFight>();
    if (!IsHere()) return;
    // Only the first player's side is tested and the second takes the other place, so the two
    // never stand on the same spot. If the first is no ally, he goes right and the second left.
    const bool first = IsAlly(fight.First);
    Send(fight.First, first ? RING_Left : RING_Right);
    Send(fight.Second, first ? RING_Right : RING_Left);
    // A fight that begins at tick 10000 ends at 14000.
    FFights += TFightShown{fight, STimingCore->TickCount() + TIME_Fight};
}

void TProcessorOrganizationalWar::ScenePerform() {
    UpdateReturnHomePanel(STRING_ORGANIZATIONALWAR::STRING_Activity_Name, FORMAT_Place.Arg(FRanking.OrganizationRank));
    // Walks over a copy, because fights are removed from FFights inside the loop.
    for (const TFightShown& fight : QList(FFights)) {
        // Checked on each pass, since the fighters reach the ring at some time after the fight was
        // stored; one who stands idle takes up the battle pose.
        for (const TScenePlayer& player : {fight.First, fight.Second})
            if (const auto role = RoleOf(player); role && role->RoleState() == CONST_MainScene::INDEX_IDLE)
                role->StopToBattleIdle();
        if (fight.End - STimingCore->TickCount() > 0) continue;
        const TScenePlayer &winner = fight.FirstWins ? fight.First : fight.Second,
                           &loser = fight.FirstWins ? fight.Second : fight.First;
        // The winner's FInQueue is left alone, so he stays queued, while ToCamp clears it if the
        // player himself lost.
        Send(winner, Queue(IsAlly(winner)));
        ToCamp(loser);
        if (IsOwn(winner)) EffectGenerateText(STRING_Won);
        if (IsOwn(loser)) EffectGenerateText(STRING_Lost);
        // Fights are appended as they begin and all last equally long, so they end in the same
        // order and the one that is over is the first.
        FFights.removeFirst();
        UpdateUI();
    }
}

void TProcessorOrganizationalWar::ButtonQueueOnClick() {
    // Asks for the opposite of the present state, but the state changes only with the answer. When
    // that is 0 the player's figure walks back to the camp.
    CommandRequest(CommandID_Queue, !FInQueue, [this](quint32 queued) {
        FInQueue = queued != 0;
        // The answer can come when there is no figure to move.
        if (FMainRole && !FInQueue)
            ToCamp({SLogicsCore->Character()->Identifier0(), SLogicsCore->Character()->Identifier1()});
        UpdateUI();
    });
}

void TProcessorOrganizationalWar::WarEnd() {
    EndEvent();
    UpdateUI();
}

// What the panel says.

void TProcessorOrganizationalWar::RankInfor(TPacket& packet) {
    FRanking = packet.Read<TWarRanking>();
    // The names are worked out once for each ranking and run parallel to Players and Guilds. Each
    // rank adds exactly one name, an empty one if it is unknown, or the later names would slip to
    // the wrong rows.
    FPlayerNames.clear();
    FGuildNames.clear();
    for (const TWarPlayerRank& rank : FRanking.Players) {
        const auto role = std::ranges::find_if(FRoles, [&](const TWarRole& each) { return each == rank.Player; });
        // AddNewRole leaves the player himself out of FRoles, so his name comes from his main
        // hero.
        FPlayerNames += IsOwn(rank.Player) && SLogicsCore->Character()->MainHero()
                            ? SLogicsCore->Character()->MainHero()->Name
                        : role != FRoles.end() ? role->Name
                                               : QString();
    }
    const auto guild = Feature<TProcessorOrganization>();
    const TBaseOrganization& own = *SLogicsCore->Organization();
    // The own guild's name is at hand; the others are looked up in the guild's feature, for which
    // Entered has asked for the list.
    for (const TWarGuildRank& rank : FRanking.Guilds)
        FGuildNames += rank.GuildId == own.OrgId ? own.OrgName()
                       : guild                   ? guild->GetOrgNameFromOrgID(rank.GuildId)
                                                 : QString();
    UpdateUI();
}

void TProcessorOrganizationalWar::UpdateUI() {
    // Packets can call this before the skin is loaded, when there are no fields to write to.
    if (!IsResourcesLoadCompleted()) return;
    // Rows beyond the ranking are blanked, so nothing of a longer one remains: with four players
    // ranked, the fifth and sixth rows are emptied.
    const auto show = [](const QList<Skin>& rows, const QStringList& names, const auto& ranks) {
        for (qsizetype i = 0; i < rows.size(); ++i) {
            const bool there = i < ranks.size();
            rows[i].Text(u"TF_Rank"_s)->SetText(there ? QString::number(i + 1) : QString());
            rows[i].Text(u"TF_Name"_s)->SetText(there ? names.value(i) : QString());
            rows[i].Text(u"TF_Damage"_s)->SetText(there ? QString::number(ranks[i].Value) : QString());
        }
    };
    show(FPlayers, FPlayerNames, FRanking.Players);
    show(FGuilds, FGuildNames, FRanking.Guilds);
    // value() gives an empty string past the last report, which clears the unused lines.
    for (qsizetype i = 0; i < FReportTexts.size(); ++i) FReportTexts[i]->SetText(FReports.value(i));
    if (FReports.isEmpty() && !FReportTexts.isEmpty()) FReportTexts[0]->SetText(STRING_Begins);
    // A record of 0 stands for no victory, and then the rank is not shown either.
    FOwn->SetText(FRanking.PlayerRecord == 0 ? QString(STRING_NoVictory)
                                             : FORMAT_Own.Arg(FRanking.PlayerRecord, FRanking.PlayerRank));
    FAdded->SetText(FORMAT_Added.Arg(FOrganizationAdded));
    FState->SetText(FIsOver ? STRING_IsOver : FInQueue ? STRING_InQueue : STRING_InCamp);
    // The caption names what a click would do, not the present state. Once the war is over it is
    // the one for entering, on a disabled button.
    FQueue.SetCaption(FInQueue && !FIsOver ? STRING_LeaveQueue : STRING_EnterQueue);
    FQueue.SetEnabled(!FIsOver);
}
