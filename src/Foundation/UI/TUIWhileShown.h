#pragma once

#include "Foundation/UI/TUIComponent.h"

// The base of a component that has something to do on each frame while it shows, with all that it lies in. While it
// doesn't, frames pass it by.
template <class Base = TUIComponent> class TUIWhileShown : public Base {
protected:
    virtual void FrameOnShown() = 0;

    void BacktrackVisible() override {
        Base::BacktrackVisible();
        if (Base::BacktrackedVisible()) this->template On<&TUIWhileShown::FrameOnEnter>(Frame::Enter, this);
        else this->template Off<&TUIWhileShown::FrameOnEnter>(Frame::Enter, this);
    }

private:
    void FrameOnEnter() { FrameOnShown(); }
};
