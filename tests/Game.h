#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Platform/Session.h"

#include <gmock/gmock.h>

#include <ranges>

// A fresh session, a clock that stands still until it is advanced, and an empty stage.
// An error reported that the test doesn't expect fails it.
//
// SNAPSHOT=FOLDER keeps what the tests look like: before each click, and at the end.
class Game : public testing::Test, public Owner {
protected:
    Game();
    ~Game() override;
    void TearDown() override { Snapshot(); }

    Stage& TheStage() { return Stage::Main(); }
    // The clock goes on by a frame's time, timers fire, and the stage runs its frame; that many times.
    void Frames(int count = 1);
    // A part by its path, "mc_list/2/Btn_Buy": what has no name doesn't count. None when there is none.
    static DisplayNode* FindPart(DisplayNode* in, QStringView path);
    // The topmost node of this kind that shows. None when none does.
    template <class T> Ptr<T> Shown() { return Topmost<T>(TheStage(), true); }
    void Click(const DisplayNode& node);      // in the middle
    void ClickAgain(const DisplayNode& node); // the second half of a double click
    void Snapshot();                          // another picture
    static bool KeepsSnapshots() { return qEnvironmentVariableIsSet("SNAPSHOT"); }
    // Runs the process's event loop until it is so: for tests with a real socket. False after the deadline.
    static bool WaitUntil(const std::function<bool()>& so, int deadlineMilliseconds = 60'000);
    // The next error that holds this text is wanted. A test fails when it does not come.
    void ExpectError(const QString& part) { FExpected += part; }
    const QStringList& Errors() const { return FErrors; } // all that were reported
    void EndSession() { FSession.reset(); }               // for a test whose own code makes one

    template <class T> static T* Topmost(const DisplayContainer& box, bool shown) {
        for (const auto& child : box.Children() | std::views::reverse) {
            if (shown && !child->Shows()) continue;
            if (const auto* inner = dynamic_cast<DisplayContainer*>(child.Get()))
                if (T* const found = Topmost<T>(*inner, shown)) return found;
            if (auto* const found = dynamic_cast<T*>(child.Get())) return found;
        }
        return nullptr;
    }

private:
    TReporter FReporterBefore;
    QStringList FErrors, FExpected;
    int FSnapshots = 0;
    std::unique_ptr<Session> FSession;
};
