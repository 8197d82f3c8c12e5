#pragma once

#include "Platform/Display/Node.h"

// Draws the eye to a node: a glow that swells and shrinks. Its screen takes it one step further on each frame.
//
//     FGlow.SetParameters(FBanner, 0xF8F4B4, 1);
//     FGlow.Run();
//     …
//     if (FGlow.IsRunOver()) FGlow.Run();
class TEffectBaseGlow {
public:
    static constexpr double SPEED = 0.3;       // of the pulse, in radians for each step
    static constexpr double GLOWMAXWIDTH = 32; // of its blur

    std::function<void()> CallBack; // it was stopped

    void SetParameters(DisplayNode* source, quint32 color, double alpha, std::function<void()> callBack = {});
    DisplayNode* Source() const { return FSource.Get(); }
    bool IsRunOver() const { return FIsRunOver; } // it is running

    void Run();          // in place of all filters that the source had
    void Stop();         // the source is left without any
    void Show(bool on) { // a step further, or stopped if it runs
        if (on) Run();
        else if (FIsRunOver) Stop();
    }
    void Reset();

private:
    Weak<DisplayNode> FSource;
    QColor FColor = Qt::black;
    double FAngle = 0;
    bool FIsRunOver = false;
};
