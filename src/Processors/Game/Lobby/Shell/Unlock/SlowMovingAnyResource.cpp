/*
 * Queues and shows announcements from the table of configuration values. A level or a completed
 * quest reaches Announce, at once or through a queue, and there it only waits. TakeTurn starts the
 * loading; then ShowPanel, FlyOff and End follow one another by the clock, and End looks for the
 * next. FRunning holds from Announce to End, FWaits from Announce to TakeTurn. The static methods
 * other than EnterTown do nothing while there is no instance.
 */
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Utilities/Skin.h"

using namespace CONST_CONFIGVALUE;

namespace {
enum { TRIGGER_Quest = 1, TRIGGER_Level = 2 };
constexpr quint32 SWF_Unlock = 0x02000000; // the panel and most icons
constexpr quint32 BG_SWF = 0x02000001;     // the icons of the second kind

constexpr qint64 START_TIMER = 1300; // the panel shows
constexpr double FLIGHT_TIMER = 900;
// The flight takes 900 of these, so the icon rests for 500 ms at its goal before End.
constexpr qint64 REMOVE_DISPOSE = 1400;     // from the take-off
constexpr double ICON_X = 134, ICON_Y = 14; // in the panel

// Held weakly: this doesn't keep the instance alive, and each use has to test whether it is there.
struct TAnnouncer {
    Weak<SlowMovingAnyResource> Instance;
};
constexpr Single<TAnnouncer> SAnnouncer;
} // namespace

void SlowMovingAnyResource::EnterTown(TUIComponent* lobby) {
    if (!SAnnouncer->Instance) SAnnouncer->Instance = Create<SlowMovingAnyResource>(lobby).Get();
    SAnnouncer->Instance->ReadRows();
    // What was reached before this entry counts as announced, so only later levels are queued.
    SAnnouncer->Instance->FLevel = qint32(SLogicsCore->Character()->GetMainLevel());
}

void SlowMovingAnyResource::LevelUp() {
    SlowMovingAnyResource* self = SAnnouncer->Instance.Get();
    if (!self) return;
    const qint32 before = std::exchange(self->FLevel, qint32(SLogicsCore->Character()->GetMainLevel()));
    // From 10 to 13 this queues 13, 12, 11, so the newest comes first. If the level hasn't risen,
    // nothing is added, but what waits may still get its chance below.
    for (qint32 level = self->FLevel; level > before; --level) self->FWaitingLevels.push_back(level);
    if (!self->FRunning) self->AnnounceNext();
}

void SlowMovingAnyResource::HandleQuest(qint32 quest) {
    SlowMovingAnyResource* self = SAnnouncer->Instance.Get();
    if (!self) return;
    const auto found = self->FQuests.find(quest);
    // A quest that opens nothing is dropped here and never queued, unlike a level, which is looked
    // up only when its turn comes.
    if (found == self->FQuests.end()) return;
    if (self->FRunning) self->FWaitingQuests.push_back(quest);
    else self->Announce(found->second);
}

void SlowMovingAnyResource::TakeTurn() {
    SlowMovingAnyResource* self = SAnnouncer->Instance.Get();
    // The exchange lets each announcement load once, however often the turn is given.
    if (self && std::exchange(self->FWaits, false)) self->Load();
}

bool SlowMovingAnyResource::Shows() {
    const SlowMovingAnyResource* self = SAnnouncer->Instance.Get();
    // One that merely waits must not count: TProcessorUnlock gives no turn while this is true, and
    // the two would wait for each other.
    return self && self->FRunning && !self->FWaits;
}

void SlowMovingAnyResource::ReadRows() {
    FLevels.clear();
    FQuests.clear();
    for (quint32 id = FunctionOpened_First; id <= FunctionOpened_Last; ++id) {
        const auto row = FindRow<TConfigValue>(id);
        if (!row) continue;
        // Cells: 0 the trigger, 1 the level or quest, 2 the text, 3 and 4 the panel's place, 5 and
        // 6 the icon's goal, 7 the kind, 8 the icon's class. Of two rows for the same level or
        // quest the later one holds.
        const Value& cells = row->Value;
        const TAnnouncement announcement{cells[2].ToText(), cells[3].ToReal(),     cells[4].ToReal(), cells[5].ToReal(),
                                         cells[6].ToReal(), cells[7].ToInt() == 1, cells[8].ToText()};
        const qint32 trigger = cells[0].ToInt();
        if (trigger == TRIGGER_Level) FLevels[cells[1].ToInt()] = announcement;
        if (trigger == TRIGGER_Quest) FQuests[cells[1].ToInt()] = announcement;
    }
}

// Levels first. One that opens nothing ends the pass: what waits behind it stays until the next level or quest.
void SlowMovingAnyResource::AnnounceNext() {
    const bool level = !FWaitingLevels.empty();
    auto& waiting = level ? FWaitingLevels : FWaitingQuests;
    if (waiting.empty()) return;
    const auto& announcements = level ? FLevels : FQuests;
    const auto found = announcements.find(waiting.front());
    // Taken out whether it opens something or not, so that a level without a row can't block the
    // queue.
    waiting.pop_front();
    if (found != announcements.end()) Announce(found->second);
}

void SlowMovingAnyResource::Announce(const TAnnouncement& announcement) {
    FRunning = FWaits = true;
    // A copy, since ReadRows empties the maps at every entry into the town, even while this one
    // runs.
    FAnnouncement = announcement;
}

void SlowMovingAnyResource::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfLobby()->LoadPrimary(SWF_Unlock);
    if (FAnnouncement.OfSecondKind) SResourcesCore->TexturesSwfLobby()->LoadPrimary(BG_SWF);
    TProcessorLobbyWindow::ResourcesPerform_UIRequest();
}

void SlowMovingAnyResource::ResourcesPerform_UILocations() {
    TProcessorLobbyWindow::ResourcesPerform_UILocations();
    // One that can't be shown makes room for the next.
    if (!Guarded("SlowMovingAnyResource", [&] { ShowPanel(); })) End();
}

void SlowMovingAnyResource::ShowPanel() {
    const Ref<DisplayNode> made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_Unlock"_s);
    const Ref<DisplayContainer> panel = dynamic_cast<DisplayContainer*>(made.Get());
    // Neither the panel nor its parts take the pointer, so it doesn't get in the way of clicks.
    panel->SetTakesPointer(false);
    panel->SetChildrenTakePointer(false);
    panel->Move(FAnnouncement.X, FAnnouncement.Y);
    const Skin skin(panel, this);
    skin.Part<TextField>(u"TF_Desc"_s).SetText(FAnnouncement.Desc);
    auto& place = skin.Part<DisplayContainer>(u"MC_SubstrateActivity"_s);

    // The first icon of the second kind is made and kept; later ones of that kind use it again,
    // whatever class their row names.
    if (!FAnnouncement.OfSecondKind || !FSecondIcon) {
        FIcon = TUtilityReflection::CreateSimpleButtonByDisplayObject(FAnnouncement.IconClass);
        // Caught by the guard in ResourcesPerform_UILocations, which goes on to End.
        if (!FIcon) throw Failure(u"No icon "_s + FAnnouncement.IconClass);
        if (FAnnouncement.OfSecondKind) FSecondIcon = FIcon;
    } else {
        FIcon = FSecondIcon;
    }
    FIcon->Move(0, 0);
    place.AddChild(FIcon);
    FPanel = panel;
    Parent()->AddChild(FPanel);
    Clock::After<&SlowMovingAnyResource::FlyOff>(START_TIMER, this);
}

void SlowMovingAnyResource::FlyOff() {
    FPanel->RemoveFromParent();
    FPanel = nullptr;
    if (FSecondIcon) FSecondIcon->RemoveFromParent();
    Parent()->AddChild(FIcon);
    // The icon leaves the panel for the lobby, so the panel's place is added: with X 300 it starts
    // at 434, where it was seen before.
    FIcon->Move(FAnnouncement.X + ICON_X, FAnnouncement.Y + ICON_Y);
    Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(FIcon.Get(), FAnnouncement.ToX, FLIGHT_TIMER, Curves::CubicIn);
    Tweens::To<&DisplayNode::Y, &DisplayNode::SetY>(FIcon.Get(), FAnnouncement.ToY, FLIGHT_TIMER, Curves::CubicIn);
    Clock::After<&SlowMovingAnyResource::End>(REMOVE_DISPOSE, this);
}

void SlowMovingAnyResource::End() {
    // The kept icon stays at its goal. FIcon is null if the panel failed before an icon was made.
    if (FIcon && FIcon != FSecondIcon) FIcon->RemoveFromParent();
    FIcon = nullptr;
    // Cleared before AnnounceNext, which may set it again for the next one.
    FRunning = false;
    AnnounceNext();
}
