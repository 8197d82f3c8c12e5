/*
 * Moves clips through numbered frames by switching and placing children that exist throughout.
 * Each change of frame ends in Show, which applies the placements and, if the frame is a new one,
 * its stops and events. Play and Stop keep a shared list of playing clips, which AdvanceAll walks
 * once for each frame of the stage. Listeners run in the middle of this and may play, stop or move
 * clips, so lists are copied and states checked again.
 */
#include "Platform/Display/TimelineClip.h"

#include "Platform/Display/SimpleButton.h"

#include <algorithm>

namespace {
// Clips that play, in the order in which they began to.
std::vector<Weak<TimelineClip>>& Playing() {
    static std::vector<Weak<TimelineClip>> playing;
    return playing;
}

const Timeline::Placement* PlacementAt(const std::vector<Timeline::Placement>& placements, int frame) {
    const Timeline::Placement* found = nullptr;
    // The last match wins, so placements must be in ascending order: with 1, 5 and 9, frame 7 gets
    // the one at 5. Before the first there is none, and the child is hidden.
    for (const auto& each : placements)
        if (each.Frame <= frame) found = &each;
    return found;
}
} // namespace

void TimelineClip::OnDiscard() {
    Stop();
    DisplayContainer::OnDiscard();
}

void TimelineClip::SetTimeline(Ref<const Timeline> timeline) {
    FTimeline = std::move(timeline);
    FParts.clear();
    // Children are matched to the timeline's Parts by their position, so they must all be there in
    // the order they were made.
    for (const auto& child : Children()) {
        FParts.emplace_back(child.Get());
        child->FMovedByCode = false;
    }
    // Set before Show, which then sees no move and raises no events for the first frame.
    FFrame = 1;
    Show(1);
}

int TimelineClip::FrameOf(const QString& label) const {
    if (FTimeline)
        for (const auto& [name, frame] : FTimeline->Labels)
            if (name == label) return frame;
    // Frames count from 1, so 0 can stand for an unknown label.
    return 0;
}

QString TimelineClip::CurrentLabel() const {
    QString current;
    if (FTimeline)
        for (const auto& [name, frame] : FTimeline->Labels)
            if (frame <= FFrame) current = name;
    return current;
}

QStringList TimelineClip::Labels() const {
    QStringList names;
    if (FTimeline)
        for (const auto& label : FTimeline->Labels) names += label.first;
    return names;
}

void TimelineClip::GoToAndStop(int frame) {
    Stop();
    Show(frame);
}

void TimelineClip::GoToAndPlay(int frame) {
    // Plays first, so that a stop on the frame it moves to still holds.
    Play();
    Show(frame);
}

void TimelineClip::GoToAndStop(const QString& label) {
    if (const int frame = FrameOf(label)) GoToAndStop(frame);
}

void TimelineClip::GoToAndPlay(const QString& label) {
    if (const int frame = FrameOf(label)) GoToAndPlay(frame);
}

void TimelineClip::Play() {
    // A clip is never listed twice, and one with a single frame never plays.
    if (FPlaying || TotalFrames() < 2) return;
    FPlaying = true;
    Playing().emplace_back(this);
}

void TimelineClip::Stop() {
    if (!std::exchange(FPlaying, false)) return;
    for (auto& each : Playing())
        if (each.Get() == this) each = nullptr; // swept by AdvanceAll
}

void TimelineClip::Show(int frame) {
    frame = std::clamp(frame, 1, TotalFrames());
    const bool moved = frame != FFrame;
    FFrame = frame;
    if (!FTimeline) return;
    for (size_t i = 0; i < std::min(FParts.size(), FTimeline->Parts.size()); ++i) {
        DisplayNode* child = FParts[i].Get();
        // A child that is gone or was moved to another parent is left alone.
        if (!child || child->Parent() != this) continue;
        const Timeline::Placement* place = PlacementAt(FTimeline->Parts[i], frame);
        const bool shown = place && place->Shown;
        if (child->FOnFrame != shown) {
            child->FOnFrame = shown;
            ContentChanged();
        }
        if (!shown || child->FMovedByCode) continue;
        child->SetX(place->X);
        child->SetY(place->Y);
        child->SetScaleX(place->ScaleX);
        child->SetScaleY(place->ScaleY);
        child->SetRotation(place->Rotation);
        child->SetAlpha(place->Alpha);
        // The timeline's own placing must not count as a move by the game, or the child would stay
        // put from then on.
        child->FMovedByCode = false;
    }
    if (!moved) return;
    if (FTimeline->Stops.contains(frame)) Stop();
    // A listener may let go of the last reference to the clip; this keeps it until the end.
    const Ref<TimelineClip> alive(this);
    for (const auto& [at, name] : FTimeline->Events)
        if (at == frame) Raise(NamedEvent(name));
    // Checks the frame again, as a listener may have moved the clip on.
    if (frame == FTimeline->Frames && FFrame == frame) Raise(Clip::Complete);
}

void TimelineClip::Advance() { Show(FFrame == TotalFrames() ? 1 : FFrame + 1); }

void TimelineClip::AdvanceAll() {
    std::erase_if(Playing(), [](const auto& each) { return !each; });
    // Walks a copy, as listeners may change the list. A clip started meanwhile waits for the next
    // call, one stopped meanwhile is skipped, and one off the stage keeps its frame and its entry.
    const auto playing = Playing();
    for (const auto& each : playing)
        if (const Ref<TimelineClip> clip = each.Get(); clip && clip->FPlaying && clip->GetStage()) clip->Advance();
}

void StopAll(DisplayNode* root) {
    if (auto* clip = dynamic_cast<TimelineClip*>(root)) clip->Stop();
    if (const auto* container = dynamic_cast<DisplayContainer*>(root)) {
        for (const auto& child : container->Children()) StopAll(child);
    } else if (const auto* button = dynamic_cast<SimpleButton*>(root)) {
        // A button's looks are reached through LookNode rather than as children, and some may be
        // unset.
        for (const auto look : {SimpleButton::Up, SimpleButton::Over, SimpleButton::Down})
            if (button->LookNode(look)) StopAll(button->LookNode(look));
    }
    root->SetTakesFocus(false);
}
