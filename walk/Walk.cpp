/*
 * Takes the player through the places in LobbyRoster() by rewriting FSteps while it is being
 * played. Walk() appends one visit for each place and a closing step. Visit(), Come() and
 * Arrived() put their follow-up steps in front, so one place is finished before the next visit
 * begins. FAt names the current place for what Fail() tells and for Left(). FAtHome is the picture
 * of the home screen that Left() measures leftovers against, so SetOut() must take it before a
 * place is opened.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/TFeatures.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/Pet/TPet.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Events/DragonBoat/TProcessorDragonBoat.h"
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorWindowAddSoul.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TRoomHall.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TUIArrow.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "devserver/World.h"
#include "walk/PacketNames.h"
#include "walk/StepPlayer.h"

using namespace CONST_NETWORK;

// What the walk checks beside the errors that the game reports itself: what the parts of the lobby promise each other.

namespace {
const QString Home = u"TProcessorMainScene"_s;

// Plates that nobody opens by himself: the server lets the player in.
const QHash<QString, std::function<void()>>& Entries() {
    // The packet is captured by value because the functions stay in the static table after this
    // call has returned.
    const auto ask = [](quint32 packet) { return [packet] { SNetworkCore->PacketSend(packet); }; };
    static const QHash<QString, std::function<void()>> entries{
        {u"TProcessorBattleScene"_s,
         [] {
             SNetworkCore->PacketSend(PACKETID_CS_Enter_Hurdle,
                                      TEnterHurdleRequest{CONST_BATTLE::BattleType_Nodal, 15120001});
         }},
        {u"TProcessorCityDefend"_s, ask(PACKETID_CS_Enter_CityDefend)},
        {u"TProcessorFightPet"_s, [] { SNetworkCore->PacketSend(PACKETID_CS_Enter_FightPet, quint8(1)); }},
        {u"TProcessorFightPetCopy"_s, ask(PACKETID_CS_Enter_OrganizeBossStage)},
        {u"TProcessorOrganizationalWar"_s, ask(PACKETID_CS_Enter_OrganizationWar)},
        {u"TProcessorTraitorAttack"_s, ask(PACKETID_CS_Enter_TraitorAttack)},
        {u"TProcessorKillHeros"_s, ask(PACKETID_CS_Enter_KillHeros)},
    };
    return entries;
}

// What comes before some can be opened: they wait for an event, for those who take part, or for one of their days.
QStringList StepsBefore(const QString& name) {
    static const QHash<QString, QString> settings{
        {u"TProcessorCrossServerWar"_s, u"In the cross-server war:yes"_s},
        {u"TProcessorFightPetCopy"_s, u"Begin an event:Sealed beast"_s},
        {u"TProcessorOrganizationalWar"_s, u"Begin an event:Guild war"_s},
    };
    // The setting becomes one step, such as "set=Begin an event:Guild war", which has to be played
    // before the place is opened.
    if (const auto setting = settings.find(name); setting != settings.end()) return {u"set="_s + *setting};
    if (name != u"TProcessorWorldMatch"_s) return {};
    // Two steps for each day until a match day: if the next one is two days off, the result is
    // day, wait=500, day, wait=500. On a match day it is empty. The loop needs some day of the
    // month for which IsWorldMatchDay() is true.
    QStringList steps;
    for (QDate day = World::Here().Today(); !IsWorldMatchDay(day.day()); day = day.addDays(1))
        steps += {u"day"_s, u"wait=500"_s};
    return steps;
}

// What the player has chosen or heard of before, where the walk comes by no other way.
void Prepare(const QString& name, TProcessorLobby& lobby) {
    // Needs a character with a pet, and at least one TSoulArray row, as the first is taken without
    // a check.
    if (name == ClassName<TProcessorWindowAddSoul>()) // one of the pet's formations, in its window
        SLogicsCore->Character()->Pet()->AddSoulFormation = quint32(AllRows<TSoulArray>().first()->Identifier());
    const auto boats = lobby.Feature<TProcessorDragonBoat>();
    if (!boats || name != ClassName<TProcessorDragonBoat>()) return;
    constexpr qint32 WEEK = 7 * 24 * 3600; // a day may begin meanwhile
    // The event's opening is made up here and given straight to its handler, without the server.
    // The fields must be written in the order in which the handler reads them, and the position
    // set back to 0, or it would read on from the end.
    const Ref<TPacket> event = SNetworkCore->PacketAcquire(PACKETID_SC_DragonBoat_OpenActivityRet);
    Wire<quint8>::Write(event->Data(), 1);
    Wire<qint32>::Write(event->Data(), STimingCore->GetServerTick() + WEEK);
    Wire<QString>::Write(event->Data(), {});
    event->Data().SetPosition(0);
    boats->PerformPacket_SC_OpenActiveRet(*event);
}

// The first button of the bars that leads to a feature.
std::optional<std::pair<quint32, quint32>> ButtonOf(const QString& name) {
    // Tries the positions in order and each type within them, so the lowest position wins, then
    // the lowest type. Nothing is returned if none of the 64 * 256 = 16384 pairs leads to the
    // feature.
    constexpr quint32 POSITIONS = 64, TYPES = 256;
    for (quint32 position = 0; position < POSITIONS; ++position)
        for (quint32 type = 0; type < TYPES; ++type)
            if (QString(LobbyTarget(position, type)) == name) return std::pair(position, type);
    return {};
}

// From a packet's number to its name, for messages and for the check of routes. Constants ending
// in _Base and _End are left out, as they mark the bounds of ranges. If two names share a number,
// the later one replaces the earlier.
QHash<quint32, QString> PacketNames() {
    QHash<quint32, QString> names;
    for (const auto& [name, constant] : ReadPacketConstants().asKeyValueRange())
        if (name.startsWith(u"PACKETID_SC_") && !name.endsWith(u"_Base") && !name.endsWith(u"_End"))
            names[constant.Value] = name;
    return names;
}

// Looks into what a feature handles, which is nobody's business in the game.
struct TWatched : TProcessorGame {
    // A derived class may name a protected member of its base through itself, and the resulting
    // pointer to member belongs to the base. It can thus be applied to any feature without a cast,
    // and no TWatched needs to be created.
    static bool Handles(const TProcessorGame& feature, quint32 packet) {
        return bool((feature.*&TWatched::FPacketRoutines).GetRoutineByIndentifier(packet));
    }
};

// The same way in as TWatched, here to the questions of a module whose answers are still out.
// Left() waits for these.
struct TAsking : TProcessorLobbyModule {
    static QList<quint32> AwaitedBy(const TProcessorLobbyModule& feature) {
        return (feature.*&TAsking::FQuestions).Out();
    }
};

// Whether the lobby hands a packet to a feature.
bool Comes(quint32 packet, const QString& name) {
    if (packet >= PACKETID_SC_LOBBY_TOWN_Base && packet <= PACKETID_SC_LOBBY_TOWN_End) return true; // to the open scene
    if (packet == PACKETID_SC_CrossUser_Ret || packet == PACKETID_SC_Enter_SevenKing) return true;
    // Only the first route whose range holds the packet is asked, both bounds included. With a
    // route from 100 to 199, packet 199 belongs to it and 200 doesn't. Where ranges overlap, the
    // order of LobbyRoutes() decides.
    const auto route = std::ranges::find_if(
        LobbyRoutes(), [&](const TLobbyRoute& each) { return each.Lower <= packet && packet <= each.Upper; });
    return route != LobbyRoutes().end() &&
           std::ranges::any_of(route->Targets, [&](const Text& each) { return QString(each) == name; });
}
} // namespace

// Before the first stop: what is known, and what shows at home.
void StepPlayer::SetOut() {
    // Both Walk() and Visit() call this, so that a single visit works without a walk. Once
    // something has been seen at home, later calls must not replace it with what shows in the
    // middle of the walk.
    if (!FAtHome.isEmpty()) return;
    FAtHome = Showing();
    // The file may be missing: then no fault counts as known. Its lines are taken whole, without
    // trimming, so a stray space makes another fault of it.
    QFile known(u"walk/known.txt"_s);
    if (known.open(QFile::ReadOnly))
        for (const QString& line : QString::fromUtf8(known.readAll()).split(u'\n', Qt::SkipEmptyParts))
            if (!line.startsWith(u'#')) FKnown.insert(line);
}

// The routes are checked before anything is opened. With the places A and B, visit=A, visit=B and
// walked go to the end of the list, and Visit() later puts come=A before what remains.
void StepPlayer::Walk() {
    SetOut();
    CheckRoutes();
    for (const auto& place : LobbyRoster()) FSteps += u"visit="_s + QString(place.Class);
    FSteps += u"walked"_s;
}

void StepPlayer::Walked() {
    FAt.clear();
    // intersect() narrows FMet itself. With a and b known, and b and c met, FMet becomes just b:
    // one is counted as found again, and a is told as mended below.
    printf("The walk took %lld s. Known and found again: %lld\n", FTime.elapsed() / 1000,
           FMet.intersect(FKnown).size());
    if (FBuys) printf("Bought: %d\n", FBought);
    for (const QString& fault : FKnown - FMet)
        printf("Mended, strike it out of walk/known.txt: %s\n", qUtf8Printable(fault));
}

// Each feature has a place, and each packet that it handles a way to it.
void StepPlayer::CheckRoutes() {
    // FAt is set before each check so that Fail() can tell the place. The set has no fixed order,
    // so the faults of the last loop may come in another order on the next run.
    QSet<QString> placed;
    for (const auto& place : LobbyRoster()) placed.insert(place.Class);
    for (const TLobbyFeature& feature : SFeatures->All<TLobbyFeature>()) {
        FAt = feature.Class;
        if (!placed.contains(feature.Class)) Fail(u"has no place in the lobby"_s);
    }
    FAt = u"LobbyNews"_s;
    SLobbyNews->Each([this](const Text& name, const auto& news) {
        if (!news.Heard()) Fail(QString(name) + u" is heard by nobody"_s);
    });
    const auto packets = PacketNames();
    for (const QString& name : placed) {
        const auto feature = FLobby->FeatureByName(name);
        // A missing feature is passed over here, as Come() tells of it.
        if (!feature) continue;
        FAt = name;
        for (const auto& [packet, constant] : packets.asKeyValueRange())
            if (TWatched::Handles(*feature, packet) && !Comes(packet, name)) Fail(constant + u" has no way to it"_s);
    }
    FAt.clear();
}

// Takes the full class name or the one without its prefix: "WorldMap" finds TProcessorWorldMap. An
// unknown name throws rather than being counted as a fault.
void StepPlayer::Open(const QString& name) {
    const auto named = [&](const TLobbyPlace& place) {
        return QString(place.Class) == name || QString(place.Class) == u"TProcessor"_s + name;
    };
    const auto place = std::ranges::find_if(LobbyRoster(), named);
    if (place == LobbyRoster().end()) throw Failure(u"No feature is called %1: LobbyTables.cpp lists them"_s.arg(name));
    const QString full = place->Class;
    // value() gives an empty function for a place that isn't in the table, which tests as false
    // and lets the usual ways below go on.
    if (const auto enter = Entries().value(full)) return enter();
    Prepare(full, *FLobby);
    if (auto* hall = dynamic_cast<TRoomHall*>(FLobby->FeatureByName(full).Get())) return hall->EnterBattleRoomUIReq(0);
    if (dynamic_cast<TProcessorLobbyPlate*>(FLobby->FeatureByName(full).Get())) FLobby->ProcessorWindowsSwitch(nullptr);
    // Neither call is guarded by the kind of the feature, so both must put up with a name that is
    // meant for the other.
    FLobby->OpenPlate(full);
    FLobby->OpenWindow(full);
}

// The preparations come first, then the opening, then whatever was still to be played. For a place
// without preparations only the "come" step is added.
void StepPlayer::Visit(const QString& name) {
    SetOut();
    FSteps = StepsBefore(name) + QStringList{u"come="_s + name} + FSteps;
}

// As the player would: by its button, if it has one.
void StepPlayer::Come(const QString& name) {
    FAt = name;
    printf("%s\n", qUtf8Printable(name)); // for whom it ends
    fflush(stdout);
    auto* feature = FLobby->FeatureByName(name).Get();
    if (!feature) return Fail(u"is missing"_s);
    // What is neither a plate nor a window has nothing to open, so no arrival or leaving is queued
    // for it.
    if (!dynamic_cast<TProcessorLobbyPlate*>(feature) && !dynamic_cast<TProcessorLobbyWindows*>(feature)) return;
    const auto button = ButtonOf(name);
    // An entry through the server goes before a button. OpenShortcut() passes by Open(), so
    // Prepare() has to be called here as well.
    if (button && !Entries().contains(name)) {
        Prepare(name, *FLobby);
        FLobby->OpenShortcut(button->first, button->second);
    } else Open(name);
    FSteps = QStringList{u"arrived="_s + name, u"left"_s} + FSteps;
}

// Come() queues this only for a feature that exists, so the pointer is used without a check. While
// Later() grants more time it returns without a verdict; after that it tells one fault, either not
// open or not loaded.
void StepPlayer::Arrived(const QString& name) {
    TProcessorGame* feature = FLobby->FeatureByName(name).Get();
    const bool open = feature == FLobby->ActivePlate() || feature == FLobby->ActiveWindow();
    if ((!open || !feature->IsResourcesLoadCompleted()) && Later()) return;
    if (!open) Fail(u"doesn't open"_s);
    else if (!feature->IsResourcesLoadCompleted()) Fail(u"doesn't load"_s);
    FStage.Snapshot(); // it can be painted
    if (!open) return GoHome();
    const bool walks = Entries().contains(name) && feature == FLobby->ActivePlate(); // others do, too: all changes
    const bool counts = FMidnight && !walks;
    const int tick = name == u"TProcessorTopOrganization"_s ? 1000 : 0; // it looks which round it is once a second
    const QStringList anew{u"home"_s, u"open="_s + name, u"wait=%1"_s.arg(300 + tick)};
    // The place is opened afresh, midnight passes while it is open, and what it then shows is
    // read. It is opened once more and compared, so a difference means that it didn't follow the
    // change of day by itself.
    if (counts)
        FSteps = QStringList{u"wait="_s + (name == u"TProcessorWorldMap"_s ? u"2000"_s : u"0"_s), // he walks to a camp
                             u"peace"_s} +
                 anew + QStringList{u"day"_s, u"wait=%1"_s.arg(500 + tick), u"read"_s} + anew +
                 QStringList{u"compare=it is opened anew after midnight"_s, u"home"_s} + FSteps;
    const bool remembers = FRelogin && !walks;
    // Here the place is read after a new login and compared after the servers have begun anew,
    // which brings out what they didn't keep. Being put in front, this runs before the midnight
    // steps if both are wanted.
    if (remembers)
        FSteps = QStringList{u"wait="_s + (name == u"TProcessorMarried"_s ? u"8000"_s : u"0"_s), // for her answer
                             u"login"_s} +
                 anew + QStringList{u"read"_s, u"login=servers"_s} + anew +
                 QStringList{u"compare=the servers have begun anew"_s, u"home"_s} + FSteps;
    // Both sequences need the place still open for their first steps and end with "home"
    // themselves, so going home at once is only for a plain visit.
    if (FBuys) BeginToBuy();
    else if (!counts && !remembers) GoHome();
}

void StepPlayer::GoHome() {
    FStage.PointerMove({}); // tooltips go
    FLobby->ProcessorWindowsSwitch(nullptr);
    if (FLobby->ActivePlate() != FLobby->FeatureByName(Home)) FLobby->ProcessorOnReturnMainScene();
}

void StepPlayer::Left() {
    for (const auto& each : FLobby->Components()) // an event that has begun would take the player along
        if (auto* invitation = dynamic_cast<TUIWindowDailyActivityNotify*>(each.Get());
            invitation && invitation->Visible())
            FStage.ClickAt(invitation->ButtonCancel()->BoundsIn(&FStage).center());
    // Class names are taken off one for one, so duplicates count: with one A at home and two now,
    // one A is left over.
    QStringList left = Showing();
    for (const QString& each : FAtHome) left.removeOne(each);
    if (!left.isEmpty() && Later()) return; // some fade out
    for (const QString& each : left)
        if (!FBuys) Fail(each + u" stays when it is left"_s); // he may leave a preview open
    FAtHome += left;                                          // told once

    const auto* feature = dynamic_cast<TProcessorLobbyModule*>(FLobby->FeatureByName(FAt).Get());
    const QList<quint32> awaited = feature ? TAsking::AwaitedBy(*feature) : QList<quint32>();
    // FAtHome has already grown by now, so if this step is repeated while answers are out, the
    // same leftovers aren't told again.
    if (!awaited.isEmpty() && Later()) return;
    for (const quint32 packet : awaited) Fail(PacketNames().value(packet) + u" never comes, or not to it"_s);
}

// Only the direct children of the layers are listed, by class name and not by object: a window
// that was built anew counts as the same, and two of one class appear twice.
QStringList StepPlayer::Showing() const {
    QStringList showing;
    for (int layer = 0; layer < LAYER_Count; ++layer) {
        if (layer == LAYER_LogicModule) continue;
        for (const auto& child : FLobby->MountPoint(layer)->Children())
            if (child->Shows() && !child->BoundsIn(&FStage).isEmpty() && !dynamic_cast<TUIArrow*>(child.Get()))
                showing += ClassName(*child); // the guide's arrows lead a new player on from where he was
    }
    return showing;
}
