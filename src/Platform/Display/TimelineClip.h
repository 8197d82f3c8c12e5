#pragma once

#include "Platform/Display/Container.h"

// What a module says of a clip's frames. Shared by all instances of the class.
struct Timeline : Object {
    struct Placement { // of one child, from a frame on until the next placement
        int Frame = 1;
        bool Shown = true;
        double X = 0, Y = 0, ScaleX = 1, ScaleY = 1, Rotation = 0, Alpha = 1;
    };
    int Frames = 1;
    QList<std::pair<QString, int>> Labels;     // in the order of their frames
    QList<int> Stops;                          // playing stops here
    QList<std::pair<int, QString>> Events;     // raised when the frame is reached
    std::vector<std::vector<Placement>> Parts; // of each child, in the order in which they were made
};

// A container with numbered frames, counted from 1. All its named children exist from the beginning on; a frame
// switches only whether and where they show. So a part looked up once stays the same, with its text and listeners.
// A child that the game moved stays where it was put, and one that it took out has left the timeline's control.
class TimelineClip : public DisplayContainer {
public:
    void GoToAndStop(int frame); // clamped
    void GoToAndPlay(int frame);
    void GoToAndStop(const QString& label); // an unknown one changes nothing
    void GoToAndPlay(const QString& label);
    void Play();
    void Stop();
    void NextFrame() { GoToAndStop(FFrame + 1); }
    int CurrentFrame() const { return FFrame; }
    int TotalFrames() const { return FTimeline ? FTimeline->Frames : 1; }
    bool IsPlaying() const { return FPlaying; }
    QString CurrentLabel() const; // the last one at or before this frame
    QStringList Labels() const;
    bool HasLabel(const QString& label) const { return FrameOf(label) > 0; }

    // For the module that makes the clip, after all children were added.
    void SetTimeline(Ref<const Timeline> timeline);
    // Every playing clip on the stage goes one frame further; the stage calls it at the start of each frame.
    static void AdvanceAll();

protected:
    void OnDiscard() override;

private:
    int FrameOf(const QString& label) const;
    void Show(int frame);
    void Advance();

    Ref<const Timeline> FTimeline;
    std::vector<Weak<DisplayNode>> FParts;
    int FFrame = 1;
    bool FPlaying = false;
};

// Stops the clip and every clip in it, and takes them out of the focus order.
void StopAll(DisplayNode* root);
