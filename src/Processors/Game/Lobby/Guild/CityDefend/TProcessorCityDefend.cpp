/*
 * Runs the scene in which two sides fight over a city's outer and then its inner gate. The
 * server's packets change FData, and UpdateUI draws the gauge, rankings, reports and list of
 * challengeable heroes from it. The player walks to the gate by click, by automatic play or by
 * being turned back at a boundary, and these ways meet in OnMainRoleArriveTarget, which opens the
 * list. EnterDoor has to run after FData is filled, since it takes the world level from there, and
 * before anything that reads the gate's full health or position.
 */
#include "Processors/Game/Lobby/Guild/CityDefend/TProcessorCityDefend.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TPoolUIRoleCanMove.h"
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Strings/STRING_CITYDEFEND.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace STRING_CITYDEFEND;

namespace {
// Indexed by CityDoorIndex, so EnterDoor must keep that at 0 or 1.
constexpr double Door_X[] = {1176, 1179}, Door_Y = 469;
// X_Yard is the least x for a defender. SLOPE_Wall gives the slanting line that an attacker's y
// may not go below.
constexpr double X_Yard = 1700, SLOPE_Wall = 0.62; // how far each side can go
constexpr quint32 TIME_NextDoor = 10;
constexpr qint32 TIME_Auto = 1000, COUNT_Lines = 3;

TCharacter& Character() { return *SLogicsCore->Character(); }
// Both halves of the identifier have to match.
bool IsOwn(const TScenePlayer& player) {
    return player == TScenePlayer{Character().Identifier0(), Character().Identifier1()};
}
} // namespace

void TProcessorCityDefend::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TWalkableScene::Construct(parent, parameters,
                              {.Module = CONST_MODULES::MODULE_CityDefend,
                               .Looks = u"MC_CityDefend",
                               .Position = CONST_COMMON::SCENEPOSITION_CityDefend,
                               .BattleType = CONST_BATTLE::BattleType_CityDefend,
                               .HoldsBattle = true});
    // PutMainRole chooses the starting place, by side.
    FCanMove->SetNeedInitPos(false);
    // Heard without a question of ours too, so a player who is challenged enters the fight like
    // the one who challenged him.
    FQuestions.Hear(CityDefendFight, [this] { StartFight(); });
}

void TProcessorCityDefend::PacketRegisterRoutines() {
    using T = TProcessorCityDefend;
    TWalkableScene::PacketRegisterRoutines();
    // The packet holds the guilds' ranks and then the heroes'. Both reads take from the same data,
    // so their order is fixed.
    FPacketRoutines.Register(PACKETID_SC_CityDefend_UpdataRank, [this](TPacket& packet) {
        FUnstreamizer.UnstreamizeCityDefendRank(packet.Data(), FData.OrganizationRank);
        FUnstreamizer.UnstreamizeCityDefendRank(packet.Data(), FData.HeroRank);
        UpdateUI();
    });
    FPacketRoutines.Register(PACKETID_SC_CityDefend_UpdataReport, [this](TPacket& packet) {
        FUnstreamizer.UnstreamizeCityDefendReport(packet.Data(), FData.ReportList);
        UpdateUI();
    });
    FPacketRoutines.Register<&T::PacketPerform_SC_UpdataDoorHp>(PACKETID_SC_CityDefend_UpdataDoorHp, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_UpdataHeros>(PACKETID_SC_CityDefend_UpdataHeros, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_UpdataHeroStatus>(PACKETID_SC_CityDefend_UpdataHeroStatus, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_BattleEnd>(PACKETID_SC_CityDefend_BattleEnd, this);
}

void TProcessorCityDefend::SkinDispatch(const Skin& skin) {
    TWalkableScene::SkinDispatch(skin);
    skin.Clip(u"mc_Door"_s, FDoor);
    FDoor->SetButtonMode(true);
    FDoor->On<&TProcessorCityDefend::OnDoorClick>(Pointer::Click, this);
    skin.Text(u"mc_DoorHp/TF_Name"_s, FDoorName);
    skin.Text(u"mc_DoorHp/MC_Health/TF_Value"_s, FDoorHpText);
    skin.Text(u"mc_DoorHp/TF_Side"_s, FSide);
    FDoorHp.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FDoorHp.SetResource(skin.Clip(u"mc_DoorHp/MC_Health"_s));
    // The gauge counts in thousandths, and UpdateUI scales the health to match.
    FDoorHp.SetMaximum(1000);
    for (int i = 0; i < COUNT_Lines; ++i) {
        FOrganizations += skin.In(u"mc_Ranking/MC_Org_"_s, i);
        FHeros += skin.In(u"mc_Ranking/MC_Row_"_s, i);
        FReports += skin.Text(u"mc_Reports/TF_Report_%1"_s.arg(i));
    }
    skin.Clip(u"mc_Ranking"_s, FRanking);
    skin.Clip(u"mc_Reports"_s, FReportsPanel);
    // The list keeps a pointer to FData.DoorHeroList, so that container may be changed in place
    // but has to outlive the window.
    FDoorHeroList = Create<TProcessorWindowDoorHeroList>(this, skin.Clip(u"mc_heroList"_s), FData.DoorHeroList);
    // A click on a row and FightFirst both come through here, so MayFight holds back challenges
    // made by hand and by automatic play alike.
    FDoorHeroList->OnFight = [this](const TCityDefendHero& hero) {
        if (MayFight()) AskFight(CityDefendFight, {hero.Identifier0(), hero.Identifier1()});
    };
    // The window has already hidden itself by then. Only the automatic state is left to reset,
    // after which AutoPerform would walk to the gate again.
    FDoorHeroList->OutDoor = [this] { FRoleAutoStatus = AUTOBATTLE_Status_Scene; };
}

// Places.

QPointF TProcessorCityDefend::Camp(quint8 side) const {
    // FreePlace gets a function, not a point, so each call of it draws another place. Attackers
    // get x from 100 to 300 and y from 400 to 600, defenders x from 2150 to 2200 and y from 450 to
    // 490.
    return FCanMove->FreePlace([side]() -> QPointF {
        if (side == TCityDefendData::TYPE_Attack) return {100 + 200 * Random::Next(), 400 + 200 * Random::Next()};
        return {2150 + 50 * Random::Next(), 450 + 40 * Random::Next()};
    });
}

// At the outer gate attackers stand at x 1086 to 1106 and defenders at 1776, which is inside the
// yard that KeepInBounds leaves them. An attacker's place can lie slightly beyond the wall: at x
// 1106 the wall is at y 456.6, while y may be drawn as low as 439. KeepInBounds then stops him at
// the wall and counts that as his arrival.
QPointF TProcessorCityDefend::DoorStand(quint8 side) const {
    return FCanMove->FreePlace([=, x = double(Door_X[FData.CityDoorIndex])]() -> QPointF {
        const double y = Door_Y - 30 + 50 * Random::Next();
        return {side == TCityDefendData::TYPE_Attack ? x - 90 + 20 * Random::Next() : x + 600, y};
    });
}

// Sends the player's role back to camp and drops a walk to the gate that is still under way, so
// that it can't open the list later. The position is set before InitNewRole gets the role.
void TProcessorCityDefend::PutMainRole() {
    if (!FMainRole) return;
    const QPointF camp = Camp(FData.CityDefendType);
    FMainRole->SetMapX(camp.x());
    FMainRole->SetMapY(camp.y());
    FCanMove->InitNewRole(FMainRole);
    FIsArriveTarget = false;
    LeaveDoor();
}

void TProcessorCityDefend::LeaveDoor() {
    FRoleAutoStatus = AUTOBATTLE_Status_Scene;
    FDoorHeroList->SetVisible(false);
}

// Coming in.

void TProcessorCityDefend::EnterScene(ByteBuffer& data) {
    // This has to come first, as the rest of the method reads the gate, the start and the world
    // level from FData.
    FUnstreamizer.Unstreamize(data, FData);
    const Value over = ConfigValueOrNone(CityDefend_Defend_Overtime); // the hour and the minute
    Calendar end = STimingCore->ClientDate(STimingCore->GetServerTime());
    // The end keeps today's date and takes the configured hour and minute. With fewer than two
    // values the current time stays as it is.
    if (over.Count() > 1) end.SetTime(over[0].ToIntOrZero(), over[1].ToIntOrZero());
    // Holds only if no countdown is configured, since EnterDoor otherwise replaces it.
    FData.ActivityColdDown = quint32(end.Seconds());
    FData.OrganizationBuffLevel = SLogicsCore->Organization()->GetOrgActivityLevelByType(TYPE_ORGACTIVITY_BRINDELGUARD);
    EnterDoor(FData.CityDoorIndex, FData.BeferStartColdDown);
}

// Sets up one gate: its end time, its full health and its map. EnterScene calls it for the gate
// that the server names, OnEnterNextCity for the inner one.
void TProcessorCityDefend::EnterDoor(quint8 door, quint32 begin) {
    if (const quint32 seconds = Configured(CityDefend_Defend_Countdown)) // each gate has its own time
        FData.ActivityColdDown = STimingCore->GetClientShowTime(begin + seconds);
    // Any number but 0 becomes 1, which keeps the index within Door_X and STRING_Doors.
    FData.CityDoorIndex = door == 0 ? 0 : 1;
    FData.DefendBuffLevel = FData.CityDoorIndex;
    const bool outer = FData.CityDoorIndex == 0;
    // The gate is an enemy row, found by adding the world level to the configured number: with 100
    // configured, world level 3 gives row 103.
    const auto enemy = FindRow<TEnemy>(
        Configured(outer ? CityDefend_Defend_OutMonsterId : CityDefend_Defend_InMonsterId) + FData.WorldLevel);
    // Without a row the full health is 0, and UpdateUI then leaves the gauge empty instead of
    // dividing by it.
    FData.CityDoorTotleHp = enemy ? enemy->Hp : 0;
    SwitchScene(Configured(outer ? CityDefend_Defend_Outcityid : CityDefend_Defend_Incityid));
}

void TProcessorCityDefend::Entered() {
    FMainRole->OnArriveTarget = Bind<&TProcessorCityDefend::OnMainRoleArriveTarget>(this);
    PutMainRole();
    // Taken as signed, so a start that has passed gives a negative wait: 100 - 130 becomes -30,
    // and no countdown begins.
    const auto wait = qint32(FData.BeferStartColdDown - STimingCore->GetServerTick());
    if (wait > 0) FCountdown->StartCountdown(quint32(wait), STRING_Start);
    // Who is not in camp is shown at the gate, whatever his other status.
    for (const auto& hero : FData.HeroList) AddRole(*hero, hero->Status != TCityDefendHero::STATUS_Camp);
    UpdateUI();
}

// An attacker sees only so many of the others.
void TProcessorCityDefend::AddRole(const TCityDefendHero& hero, bool atDoor) {
    // FMainRole already stands for the player himself, so a second role would double him.
    if (IsOwn({hero.Identifier0(), hero.Identifier1()})) return;
    // Whoever is left out here still stays in FData.HeroList, so he can appear in the list at the
    // gate and be challenged.
    if (Attacks() && FCanMove->RoleCount() >= qint32(Configured(CityDefend_Defend_Allman))) return;
    const auto record = SLogicsCore->PoolUIRoleCanMove()->AcquireRoleCanControl(hero.Identifier0(), hero.Identifier1());
    const QPointF place = atDoor ? DoorStand(hero.UserType) : Camp(hero.UserType);
    record->RoleName = hero.UserName;
    record->Level = hero.UserLevel;
    record->MilitaryRank = hero.MilitaryRank;
    // True if the pet's flag is set or if there is no pet model at all.
    record->RelexBoo = hero.PetStatus || hero.PetModelId == 0;
    record->TextureID = hero.PetModelId;
    record->RoleTemplateID = hero.RoleTemplateId;
    record->Quality = hero.Quality;
    record->MapX = place.x();
    record->MapY = place.y();
    // The record comes from a pool shared through SLogicsCore, so fields that a hero has no value
    // for are set here, not taken as found.
    record->ChangeShape = false;
    record->NewShapeBaseHeroID = record->TitleID = record->LittlePetID = 0;
    record->BadgeList.clear();
    record->JadeID = 0;
    record->SetWing(Create<TWing>());
    FCanMove->PlayerAdd(record);
}

void TProcessorCityDefend::UpdateUI() {
    // A packet can change FData before the skin has loaded. Nothing is lost by returning, since
    // Entered draws everything again.
    if (!IsResourcesLoadCompleted()) return;
    // The server's figure may fall below 0, but neither the gauge nor the text shows that.
    const double left = std::max(0.0f, FData.CityDoorCurHp);
    FDoorName->SetText(STRING_Doors[FData.CityDoorIndex]);
    // In thousandths: 3000 left of 12000 gives 250.
    FDoorHp.SetValue(FData.CityDoorTotleHp > 0 ? Numbers::ToInt(1000 * left / FData.CityDoorTotleHp) : 0);
    FDoorHp.Update();
    FDoorHpText->SetText(FORMAT_Door.Arg(Numbers::ToInt(left), FData.CityDoorTotleHp));
    FSide->SetText(Attacks() ? STRING_Attack : STRING_Defend);
    const auto rank = [](const QList<Skin>& rows, const TCityDefendRanks& ranks) {
        // Goes through the rows, not the entries, so rows without an entry are blanked.
        for (qint32 i = 0; i < qint32(rows.size()); ++i) {
            const auto entry = ranks.At(i);
            rows[i].Text(u"TF_Rank"_s)->SetText(entry ? QString::number(i + 1) : QString());
            rows[i].Text(u"TF_Name"_s)->SetText(entry ? entry->RankName : QString());
            rows[i].Text(u"TF_Damage"_s)->SetText(entry ? QString::number(entry->RankHarm) : QString());
        }
    };
    rank(FOrganizations, FData.OrganizationRank);
    rank(FHeros, FData.HeroRank);
    FRanking->SetVisible(FData.OrganizationRank.Count() > 0 || FData.HeroRank.Count() > 0);
    FReportsPanel->SetVisible(FData.ReportList.Count() > 0);
    for (qint32 i = 0; i < qint32(FReports.size()); ++i) {
        // Counts back from the end of the list: of five reports the rows show numbers 4, 3 and 2.
        // With only two, the last row asks for -1, which has to give none.
        const auto report = FData.ReportList.At(FData.ReportList.Count() - 1 - i);
        // The four formats are ordered by who began and then by who won: 0 and 1 for the player's
        // own challenge won or lost, 2 and 3 for another's.
        FReports[i]->SetText(
            !report ? QString()
                    : FORMAT_Reports[(report->IsInitiative ? 0 : 2) + (report->IsWin ? 0 : 1)].Arg(report->UserName));
    }
    FDoorHeroList->UpdataDoorHeroList();
}

// Each frame.

void TProcessorCityDefend::ScenePerform() {
    // Signed, so that a time past the end comes out negative and is shown as 0.
    const auto left = qint32(FData.ActivityColdDown - STimingCore->GetServerTime());
    UpdateReturnHomePanel(STRING_Activity_Name,
                          STRING_COMMON::STRING_EndTime + TGameUtil::fomatTime(std::max(0, left)));
    // The gate has a place on the map but is drawn on the screen, so the scroll is taken off: at a
    // scroll of 500 the outer gate is drawn at 676.
    FDoor->Move(Door_X[FData.CityDoorIndex] - SLogicsCore->ScreenMapX(), Door_Y);
    KeepInBounds();
    // Repeated each frame, because a click may start a new walk in the meantime.
    if (Visible() && (FCountdown->getBoo() || FResurrection->getBoo())) FMainRole->StopMove();
}

// Nobody goes through the wall: who comes to it goes to the gate.
void TProcessorCityDefend::KeepInBounds() {
    // The line passes y 469 at 50 left of the gate and falls to the right. At the outer gate x
    // 1226 gives 0.62 * 100 + 469 = 531, so an attacker there at y 500 is set to 531.
    const double wall = SLOPE_Wall * (FMainRole->MapX() - (Door_X[FData.CityDoorIndex] - 50)) + Door_Y;
    if (Attacks() ? wall <= FMainRole->MapY() : FMainRole->MapX() >= X_Yard) return;
    if (Attacks()) FMainRole->SetMapY(wall);
    else FMainRole->SetMapX(X_Yard);
    FMainRole->StopMove();
    // If he was on his way to the gate, this counts as arrival and opens the list. If he walked by
    // hand it does nothing, the list stays hidden and the next line sends him to the gate.
    OnMainRoleArriveTarget();
    if (!FDoorHeroList->Visible()) OnDoorClick();
}

void TProcessorCityDefend::OnDoorClick() {
    if (!FMainRole) return;
    const QPointF stand = DoorStand(FData.CityDefendType);
    // Marks this walk as one to the gate. WalksByHand takes the mark away, so arriving somewhere
    // else opens nothing.
    FIsArriveTarget = true;
    Walk(stand.x(), stand.y());
}

void TProcessorCityDefend::OnMainRoleArriveTarget() {
    // Reads and clears the mark in one step, so one walk tells the server once, even if both
    // KeepInBounds and the role report the arrival.
    if (!std::exchange(FIsArriveTarget, false)) return;
    SNetworkCore->PacketSend(PACKETID_CS_CityDefend_CityDoorReq, quint8(1));
    FDoorHeroList->SetVisible(true);
    FRoleAutoStatus = AUTOBATTLE_Status_OnDoor;
}

// Takes at most one step in TIME_Auto ticks: first the walk to the gate, then, once
// OnMainRoleArriveTarget has changed the status, a challenge to the first in the list. During the
// walk it waits.
void TProcessorCityDefend::AutoPerform() {
    if (STimingCore->TickCount() - FAutoTick < TIME_Auto) return;
    FAutoTick = STimingCore->TickCount();
    if (FRoleAutoStatus == AUTOBATTLE_Status_OnDoor) FDoorHeroList->FightFirst();
    else if (!FIsArriveTarget) OnDoorClick();
}

void TProcessorCityDefend::AskForLife() {
    // He comes back to life only when the server has answered.
    FQuestions.Once(CityDefendRevive, {}, [this] { FResurrection->ResurrectionOk(); });
}

// What the server tells.

void TProcessorCityDefend::PacketPerform_SC_UpdataDoorHp(TPacket& packet) {
    FData.CityDoorCurHp = packet.Read<float>();
    UpdateUI();
    // Only the fall of the outer gate leads on to another one, and only while the scene is up with
    // a role to move.
    if (FData.CityDoorCurHp > 0 || FData.CityDoorIndex != 0 || !IsHere() || !FMainRole) return;
    FCountdown->StartCountdown(TIME_NextDoor, STRING_NextDoor, [this] { OnEnterNextCity(); });
    // Whoever is still waiting to revive is released at once, so that he can go along to the inner
    // gate.
    FResurrection->ResurrectionOk();
}

void TProcessorCityDefend::OnEnterNextCity() {
    // The inner gate's time starts now. This also sets the full health that the next line copies.
    EnterDoor(1, STimingCore->GetServerTick());
    FData.CityDoorCurHp = float(FData.CityDoorTotleHp);
    // Everybody starts from camp again, so nobody is at the inner gate yet.
    FData.DoorHeroList.Clear();
    PutMainRole();
    for (const auto& hero : FData.HeroList) {
        hero->Status = TCityDefendHero::STATUS_Camp;
        const QPointF camp = Camp(hero->UserType);
        FCanMove->PlayerMove(hero->Identifier0(), hero->Identifier1(), camp.x(), camp.y());
    }
    UpdateUI();
}

void TProcessorCityDefend::PacketPerform_SC_UpdataHeros(TPacket& packet) {
    const auto player = packet.Read<TScenePlayer>();
    const auto status = packet.Read<qint8>();
    // Taken out first, so news of a hero already known replaces him and doesn't list him twice.
    FData.HeroList.Delete(player.Identifier0, player.Identifier1);
    // A negative status means that he has gone. The packet is read no further, and he disappears
    // from the list at the gate and from the scene too.
    if (status < 0) {
        FData.DoorHeroList.Delete(player.Identifier0, player.Identifier1);
        FCanMove->PlayerRemove(player.Identifier0, player.Identifier1);
        return UpdateUI();
    }
    const auto hero = SLogicsCore->PoolCityDefend()->AcquireCityDefendHero(player.Identifier0, player.Identifier1);
    hero->Status = status;
    Wire<TCityDefendPlayer>::Read(packet.Data(), *hero);
    // Turned round after the read, so a flag that arrives unset makes AddRole set RelexBoo.
    hero->PetStatus = !hero->PetStatus;
    FData.HeroList.Add(hero);
    if (IsHere()) AddRole(*hero, false);
    UpdateUI();
}

void TProcessorCityDefend::PacketPerform_SC_UpdataHeroStatus(TPacket& packet) {
    const auto player = packet.Read<TScenePlayer>();
    const auto status = packet.Read<qint8>();
    // Of the player's own changes only the return to camp counts: he is put there and has to wait
    // or pay to revive. He never reaches the code for the others below.
    if (IsOwn(player)) {
        if (status != TCityDefendHero::STATUS_Camp || !IsHere() || !FMainRole) return;
        PutMainRole();
        return Die(Configured(CityDefend_Defend_Deathtime), Configured(CityDefend_Defend_Cleargold));
    }
    const auto hero = FData.HeroList.ByIdentifier(player.Identifier0, player.Identifier1);
    if (!hero) return;
    const qint8 before = std::exchange(hero->Status, status);
    const bool camp = status == TCityDefendHero::STATUS_Camp;
    // The role moves only on entering or leaving camp. A change between two other statuses leaves
    // it standing at the gate.
    if (camp || before == TCityDefendHero::STATUS_Camp) {
        const QPointF place = camp ? Camp(hero->UserType) : DoorStand(hero->UserType);
        FCanMove->PlayerMove(player.Identifier0, player.Identifier1, place.x(), place.y());
    }
    // Keeps the list to heroes of the other side who are at the gate, each of them once.
    if (status != TCityDefendHero::STATUS_Door) FData.DoorHeroList.Delete(player.Identifier0, player.Identifier1);
    else if (hero->UserType != FData.CityDefendType &&
             !FData.DoorHeroList.ByIdentifier(player.Identifier0, player.Identifier1))
        FData.DoorHeroList.Add(TUnstreamizerCityDefend::DoorHero(*hero));
    UpdateUI();
}

void TProcessorCityDefend::PacketPerform_SC_BattleEnd(TPacket&) {
    // The packet may come before SkinDispatch has made the window.
    if (FDoorHeroList) FDoorHeroList->SetVisible(false);
    if (const auto guild = Feature<TProcessorOrganization>())
        guild->OnSetOrgActivity(TYPE_ORGACTIVITY_BRINDELGUARD, STATUS_ORGACTIVITY_End);
    EndEvent();
}
