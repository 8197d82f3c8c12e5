#pragma once

#include <QCoreApplication>
#include <QTimer>

// Runs the event loop until the condition holds. False when that takes too long.
template <class F> bool WaitUntil(F&& condition, int milliseconds = 60'000) {
    bool late = false;
    QTimer deadline;
    deadline.setSingleShot(true);
    deadline.callOnTimeout([&] { late = true; });
    deadline.start(milliseconds);
    while (!condition() && !late) QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    return condition();
}
