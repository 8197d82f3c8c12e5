/*
 * Keeps the marker's target in FSelectStatus, FTargetCity and FTargetMission, which a click or
 * SetGotoTarget fills and RoleOnArrive empties as it carries the choice out. PlaceOnClick and Goto
 * put the marker on its place and start its timeline, whose end calls RoleOnArrive. What is open
 * follows from the progress in Nodal(): Advance moves that on, then UpdateProgress and
 * CheckCampAndHome show places, labels and clouds to match. The clips and windows are there only
 * after SkinDispatch, so code that can run earlier has to test for them.
 */
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FONTLIBRARY.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Utilities/TGameUtil.h"

#include <QSet>

using namespace CONST_CAMPAIGN;
using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace STRING_WORLDMAP;

namespace {
constexpr qint64 WAIT_Goto = 500;
constexpr quint32 GUIDE_City = 307;
constexpr char City[] = "city", Camp[] = "camp", Home[] = "home", Cloud[] = "cloud"; // over what is locked
constexpr double HEIGHT_Level = 20;

TCharacter& Character() { return *SLogicsCore->Character(); }
TNodal& Nodal() { return *SLogicsCore->Nodal(); }

// Null if CurMissionID has no row, so callers test it before they read the campaign or the next
// mission.
Ptr<TBlockPoint> CurrentMission() { return FindRow<TBlockPoint>(quint32(Nodal().CurMissionID)); }

// The easier stage of a camp, which opens it.
Ptr<TSingle> CampStage(quint32 camp) {
    // Start of a camp's row is a key of TSingle, while CityLevels reads the same field of a city
    // as a key of TBlockPoint.
    const auto city = FindRow<TCity>(camp);
    return city ? FindRow<TSingle>(quint32(city->Start)) : nullptr;
}
bool IsOpen(quint32 camp) {
    const auto stage = CampStage(camp);
    // A camp without a row or a stage counts as closed, which also stops the camp loop in Advance
    // after the last camp.
    return stage && quint32(stage->Level) <= Character().GetMainLevel();
}

QString CityLevels(quint32 city) {
    const auto row = FindRow<TCity>(city);
    const auto first = row ? FindRow<TBlockPoint>(quint32(row->Start)) : nullptr;
    const auto last = row ? FindRow<TBlockPoint>(quint32(row->Last)) : nullptr;
    // First and last missions of levels 10 and 19 give STRINGS_LV with 10~19 in brackets; a
    // missing row gives an empty label.
    return first && last ? u"(%1%2~%3)"_s.arg(STRINGS_LV).arg(first->Level).arg(last->Level) : QString();
}
QString CampLevel(quint32 camp) {
    const auto stage = CampStage(camp);
    return stage ? QString(STRING_Camp).replace(u"%count%"_s, QString::number(stage->Level)) : QString();
}
} // namespace

void TProcessorWorldMap::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_WorldMap);
    SetLooks(RESOURCESID_WorldMap, RESOURCE_ClassName_Nodal);
    EntersEachDay = true;
}

void TProcessorWorldMap::PacketRegisterRoutines() {
    using T = TProcessorWorldMap;
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FPacketRoutines.Register<&T::PacketPerform_SC_Assessment>(PACKETID_SC_LOBBY_WorldMap_Assessment, this);
    // Both chest answers share one routine, which hands the whole packet to the result window.
    FPacketRoutines.Register<&T::PacketPerform_SC_ChestRet>(PACKETID_SC_LOBBY_WorldMap_QueryChestRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ChestRet>(PACKETID_SC_LOBBY_WorldMap_ReceiveChestRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ResetFB>(PACKETID_SC_LOBBY_WorldMap_ResetFB, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_ContinueAutoInfo>(PACKETID_SC_LOBBY_WorldMap_ContinueAutoInfo, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_AutoBattleInfo>(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_AutoBattleFBInfo>(PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Notify>(PACKETID_SC_LOBBY_WorldMap_Notify, this);
}

// The places, as far as the map has them.

void TProcessorWorldMap::SkinDispatch(const Skin& skin) {
    for (quint32 id = Start_NodalId; id <= End_NodalId; ++id) PlaceDispatch(City, id, CityLevels(id));
    for (quint32 id = Start_CAMPId; id <= End_CAMPId; ++id) PlaceDispatch(Camp, id, CampLevel(id));
    for (quint32 id = Start_HomelId; id <= End_HomeId; id += Stamp_HomeId) PlaceDispatch(Home, id, {});
    skin.Button<&TProcessorWorldMap::ButtonOnClose>(u"btn_close"_s);
    skin.Clip(u"mc_citySign"_s, FCitySign);
    skin.Clip(u"mc_role"_s, FRole);
    // The marker stands on the place itself, so it must let the pointer through, or it would catch
    // the clicks meant for the place.
    FRole->SetTakesPointer(false);
    FRole->SetChildrenTakePointer(false);
    // Added after the places have got their labels, so that the marker comes after them among the
    // clip's children.
    FClip->AddChild(FRole);
    FRole->On<&TProcessorWorldMap::RoleOnArrive>(Clip::Complete, this);
    // The Complete of this first run leads nowhere: FFirstArrival makes RoleOnArrive ignore it,
    // unless Goto has cleared the flag by then.
    FRole->GoToAndPlay(1);
    SweepDispatch(skin);

    FNodalChoose = Create<TNodalChoose>(this);
    FNodalChoose->OpenAutoInfo = Bind<&TProcessorWorldMap::OpenAutoInfo>(this);
    FCampChoose = Create<TCampChoose>(this);
    FCampChoose->OnPay = Bind<&TProcessorWorldMap::Pay>(this);
}

Ptr<TimelineClip> TProcessorWorldMap::Place(const char* kind, quint32 identifier) const {
    // City and 12 look up the part city_12. The result is null before the clip exists or when the
    // map has no such part.
    return FClip ? FClip->PartAs<TimelineClip>(u"%1_%2"_s.arg(QLatin1String(kind)).arg(identifier)) : nullptr;
}

void TProcessorWorldMap::PlaceDispatch(const char* kind, quint32 identifier, const QString& level) {
    const auto place = Place(kind, identifier);
    if (!place) return;
    TGameUtil::setSpriteButton(place, true);
    place->On<&TProcessorWorldMap::PlaceOnClick>(Pointer::Click, this);
    // This compares addresses, not text, so callers must pass the array Home itself. Towns start
    // visible; cities and camps stay hidden until ShowPlace opens them.
    place->SetVisible(kind == Home);
    if (kind == Home) return;
    const auto label = Create<TextField>();
    label->SetTakesPointer(false);
    label->SetDefaultFormat({.Font = QString(CONST_FONTLIBRARY::NormalFounts),
                             .Size = LevelTextFormat_Size,
                             .Color = QColor(Qt::white),
                             .Bold = true,
                             .Align = TextFormat::Centre});
    label->SetEffects({.Outline = Qt::black});
    label->SetWidth(LevelTextFiled_Width);
    label->SetHeight(HEIGHT_Level);
    label->Move(place->X() + LevelTextFiled_X, place->Y() + LevelTextFiled_Y);
    label->SetText(level);
    label->SetVisible(false);
    FClip->AddChild(label);
    // The key is the id alone, so cities and camps must not share ids. Towns have returned above
    // and have no label.
    FLevels[identifier] = label;
}

// The cloud shows exactly when the place does not. A place, label or cloud that is missing is
// skipped, so towns can pass through here as well.
void TProcessorWorldMap::ShowPlace(const char* kind, quint32 identifier, bool show) {
    if (const auto place = Place(kind, identifier)) place->SetVisible(show);
    if (TextField* label = FLevels.value(identifier)) label->SetVisible(show);
    if (const auto cloud = Place(Cloud, identifier)) cloud->SetVisible(!show);
}

void TProcessorWorldMap::UpdateProgress() {
    // This has to come first, since the cities shown below depend on the mission it leaves in
    // CurMissionID.
    Advance();
    if (const auto mission = CurrentMission()) {
        // A campaign of Start_NodalId + 2 shows three cities. The cap keeps a campaign beyond
        // End_NodalId from running past the cities of the map. The loop hides nothing.
        for (quint32 id = Start_NodalId; id <= std::min(mission->Campaign, End_NodalId); ++id)
            ShowPlace(City, id, true);
        const auto city = Place(City, mission->Campaign);
        FCitySign->SetVisible(bool(city));
        if (city) {
            FCitySign->Move(city->X(), city->Y());
            FCitySign->GoToAndPlay(1);
        }
    }
    CheckCampAndHome();
    PlayMovies(true);
}

// Missions and camps open as long as the player qualifies for the next one.
bool TProcessorWorldMap::Advance() {
    bool advanced = false;
    // Missions are measured against this logic level, camps in IsOpen against the main level
    // itself.
    const qint32 level = qint32(TCharacter::GetMainHeroLogicLevel(qint32(Character().GetMainLevel())));
    // A mission with stars is passed, so its successor becomes the current one, and so on. The
    // loop's last expression runs only after a step was made: if the first successor needs level
    // 12 and the player has 10, the break leaves advanced false.
    for (QSet<qint32> passed; Nodal().GetMissionStarByID(quint32(Nodal().CurMissionID)) > 0; advanced = true) {
        passed += Nodal().CurMissionID;
        const auto mission = CurrentMission();
        const auto next = mission ? FindRow<TBlockPoint>(quint32(mission->NextPoint)) : nullptr;
        // The set of passed ids ends the loop if NextPoint leads back to a mission already seen,
        // which would otherwise go round forever.
        if (!next || next->Level > level || passed.contains(mission->NextPoint)) break;
        Nodal().CurMissionID = mission->NextPoint;
    }
    // Camps open in the order of their ids. The loop relies on MakeCampData raising
    // GetCampaignMaxId, as the same camp would be tested again otherwise.
    for (quint32 camp; IsOpen(camp = Nodal().GetCampaignMaxId() + 1); advanced = true) Nodal().MakeCampData(camp);
    return advanced;
}

void TProcessorWorldMap::CheckOpenNodalCamp() {
    // UpdateProgress calls Advance again, which then finds nothing more to open; the first call
    // only decides whether the map needs redrawing.
    if (FIsInit && Advance()) UpdateProgress();
}

void TProcessorWorldMap::CheckCampAndHome() {
    const auto quest = quint32(TCharacter::GetConfigValueById(CONST_CONFIGVALUE::CONST_SHOWMAINCITY_QUEST_ID));
    // Only the town End_HomeId depends on a quest; the others stay as PlaceDispatch left them.
    ShowPlace(Home, End_HomeId, bool(Character().MainQuestComplete.GetQuestByIdentifier(quest)));
    for (quint32 id = Start_CAMPId; id <= End_CAMPId; ++id) {
        if (!Place(Camp, id)) continue;
        const bool open = IsOpen(id);
        if (open) Nodal().MakeCampData(id);
        ShowPlace(Camp, id, open);
    }
}

void TProcessorWorldMap::PlayMovies(bool play) {
    // The parts are movie_0 to movie_5. Without a clip the loop doesn't start, so Unmount may call
    // this before the map is set up.
    for (int i = 0; FClip && i < COUNT_Movie; ++i) {
        const auto movie = FClip->PartAs<TimelineClip>(u"mc_movie/movie_%1"_s.arg(i));
        if (movie && play) movie->Play();
        else if (movie) movie->Stop();
    }
}

// Coming in. A first opening has nothing to show yet and asks the server; its answer opens the map once more.

void TProcessorWorldMap::Enter(ByteBuffer& reply) {
    if (FIsInit) return;
    TUnstreamizerNodal().Unstreamize(reply, Nodal());
    // Tells the next MountPerform to do the work of a first opening: the marker's head and a sweep
    // that still runs.
    FFirstTime = true;
}

void TProcessorWorldMap::Unmount() {
    TProcessorLobbyPlate::Unmount();
    PlayMovies(false);
    if (!FIsInit || FFirstTime) return; // the answer of a day that begins while it is open opens it anew, as it is
    FNodalChoose->HideScene();
    FCampChoose->SetVisible(false);
}

void TProcessorWorldMap::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    if (const auto guide = Feature<TProcessorFreshGuide>()) guide->EnterOtherScene();
    Character().RoleSencePosition = SCENEPOSITION_WORLDMAP;
    CheckCampAndHome();
    // Everything below uses the marker and the windows, so an opening before the set-up ends here
    // with the request.
    if (!FIsInit) return SNetworkCore->PacketSend(PACKETID_CS_Enter_WorldMap);
    // The flag is read and cleared in one step, so again is false for just one opening after
    // Enter.
    const bool again = !std::exchange(FFirstTime, false);
    // A target set before the opening is kept, and the marker waits where it is until Goto sends
    // it there.
    if (FTargetCity == 0) StandAtHome();
    WaitGoto();
    if (const auto head = FRole->PartAs<TimelineClip>(u"mc_head"); head && !again) {
        const auto hero = Character().MainHero();
        // Without a main hero the frame is icon0.
        head->GoToAndStop(u"icon%1"_s.arg(hero ? hero->Identifier() : 0));
    }
    FCampChoose->Updata(); // it may be open while a day begins
    UpdateProgress();
    if (!again) ResumeSweep();
    // Must follow ResumeSweep, which can start the sweep it asks for, and the assignment of
    // RoleSencePosition above, which it replaces while a sweep runs.
    RestoreSweep(); // also on the first opening of a day
}

void TProcessorWorldMap::ProcessorResize() {
    TProcessorLobbyPlate::ProcessorResize();
    const auto close = FClip ? FClip->Child(u"btn_close") : nullptr;
    // Keeps the button at the right edge: a stage 1000 wide and a button of 60 put it at 940.
    if (close && UICore()) close->SetX(UICore()->StageWidth() - close->Width());
}

// The bars have two buttons for it, of which one leads to the first camp.

void TProcessorWorldMap::ShortcutPressed(quint32 position, quint32 /*type*/) {
    // This only stores the target; the marker leaves when the map opens and the wait of WaitGoto
    // is over.
    if (position == CONST_SHORTCUTS::POSITION_Activity) SetGotoTarget(SELECT_CAMPAIGN, Start_CAMPId);
}

bool TProcessorWorldMap::ShortcutOpens(Object*) {
    Open<TProcessorWorldMap>();
    return false;
}

// The way to a place.

void TProcessorWorldMap::PlaceOnClick(Event& event) {
    auto* place = dynamic_cast<DisplayNode*>(event.CurrentTarget);
    // The name made by Place is taken apart again: city_12 gives the kind city here and the id 12
    // below.
    const QString kind = place->Name().section(u'_', 0, 0);
    FSelectStatus = kind == QLatin1String(City)   ? SELECT_CITY
                    : kind == QLatin1String(Camp) ? SELECT_CAMPAIGN
                                                  : SELECT_HOME;
    if (FSelectStatus == SELECT_CITY) TutorialNextStep(GUIDE_City);
    FTargetCity = place->Name().section(u'_', 1).toUInt();
    // 0 asks for no particular mission, and RoleOnArrive then takes the current one.
    FTargetMission = 0;
    SLogicsCore->SetAutoSearching(false); // the player has taken over
    MoveRole(place);
}

void TProcessorWorldMap::MoveRole(DisplayNode* place) {
    if (!place) return;
    // The marker is at the place at once. What takes time is its timeline, and only the end of
    // that calls RoleOnArrive.
    FRole->Move(place->X(), place->Y());
    FRole->GoToAndPlay(1);
}

void TProcessorWorldMap::StandAtHome() {
    // FSelectStatus is left alone: while it is SELECT_NONE, the Goto that follows does nothing and
    // the marker just stands here.
    FTargetCity = Character().TownID;
    if (const auto home = Place(Home, FTargetCity)) FRole->Move(home->X(), home->Y());
}

void TProcessorWorldMap::SetGotoTarget(qint32 kind, quint32 city, quint32 mission, bool now) {
    const bool camp = city >= Start_CAMPId && city <= End_CAMPId; // a quest's stage can lie in one
    FSelectStatus = kind == SELECT_CITY && camp ? SELECT_CAMPAIGN : kind;
    FTargetCity = city;
    FTargetMission = mission;
    // Before the skin has supplied the marker, the target simply waits for the next opening.
    if (now && FRole) Goto();
}

void TProcessorWorldMap::WaitGoto() {
    // Cancelling first leaves one timer at most, however often the map is opened.
    Clock::Cancel(FGotoTimer);
    FGotoTimer = Clock::After<&TProcessorWorldMap::Goto>(WAIT_Goto, this);
}

void TProcessorWorldMap::Goto() {
    // From now on an arrival counts, even if the marker's first run has not ended yet.
    FFirstArrival = false;
    switch (FSelectStatus) {
    case SELECT_HOME:
        return MoveRole(Place(Home, FTargetCity));
    case SELECT_CAMPAIGN:
        return MoveRole(Place(Camp, FTargetCity));
    case SELECT_CITY: {
        // Ids are compared as an order of progress. With mission 40 wanted and 37 current, the
        // target becomes 37 and the city that of 37, and a text tells the player.
        if (FTargetMission > quint32(Nodal().CurMissionID)) {
            const auto mission = CurrentMission();
            FTargetMission = quint32(Nodal().CurMissionID);
            if (mission) FTargetCity = mission->Campaign;
            EffectGenerateText(STRING_NeedCompleteBeforMission);
        }
        const auto city = Place(City, FTargetCity);
        if (city) TutorialNextStep(GUIDE_City);
        return MoveRole(city);
    }
    default:
        return;
    }
}

void TProcessorWorldMap::RoleOnArrive() {
    if (std::exchange(FFirstArrival, false)) return;
    // A Goto still waiting from the opening could send the marker off again if the player chose
    // another place before it ran.
    Clock::Cancel(FGotoTimer);
    const quint32 city = std::exchange(FTargetCity, 0), mission = std::exchange(FTargetMission, 0);
    // The target is emptied before it is acted on, so a further Complete without a new choice
    // falls to the default.
    switch (std::exchange(FSelectStatus, SELECT_NONE)) {
    case SELECT_CITY: {
        const auto current = quint32(Nodal().CurMissionID);
        // Progress is checked here again, as a click doesn't pass through Goto: a wanted 40 with
        // 37 current chooses 37, a wanted 35 stays 35.
        FNodalChoose->SetCityID(city, current, mission == 0 ? current : std::min(mission, current));
        return;
    }
    case SELECT_CAMPAIGN:
        // The window opens only if there is data for the camp; otherwise the marker has arrived
        // and nothing follows.
        if (Nodal().MakeCampData(city)) FCampChoose->SetCityID(city, mission);
        return;
    case SELECT_HOME:
        Character().TownID = city;
        return BackTownDialog();
    default:
        return;
    }
}

// The city opens once the server lets the player in.
void TProcessorWorldMap::ButtonOnClose() {
    FTargetMission = 0;
    SLogicsCore->SetAutoSearching(false);
    BackTownDialog();
}

// Camps.

void TProcessorWorldMap::PacketPerform_SC_ResetFB(TPacket& packet) {
    if (Succeeded(packet)) Nodal().ResetCampaign(quint32(packet.Data().Read<qint32>()));
    // Refreshed after a refusal, too; the window is missing only before SkinDispatch has run.
    if (FCampChoose) FCampChoose->Updata();
}

void TProcessorWorldMap::PacketPerform_SC_Notify(TPacket& packet) {
    // Read even while the window is hidden, so that Nodal() stays current; MountPerform refreshes
    // the window later.
    TUnstreamizerNodal().UnstreamizationCampaign(packet.Data(), Nodal());
    if (FCampChoose && FCampChoose->Visible()) FCampChoose->Updata();
}

void TProcessorWorldMap::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    LogicsPerform_Sweep();
}
