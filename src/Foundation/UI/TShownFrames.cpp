/*
 * Runs the registered methods on each frame event, after dropping entries whose component is gone.
 */
#include "Foundation/UI/TShownFrames.h"

#include "Platform/Display/Stage.h"
#include "Platform/Errors.h"

void TShownFrames::Add(TEntry entry) {
    if (FEntries.empty()) Stage::Main().On<&TShownFrames::FrameOnEnter>(Frame::Enter, this);
    FEntries.push_back(std::move(entry));
}

void TShownFrames::FrameOnEnter() {
    std::erase_if(FEntries, [](const TEntry& entry) { return !entry.Component; });
    for (size_t i = 0; i < FEntries.size(); ++i) { // one may add others
        // Held strongly so that the component outlives its own handler.
        const Ref<TUIComponent> component = FEntries[i].Component.Get();
        // Run is copied because a handler that adds an entry may reallocate FEntries.
        if (component && component->BacktrackedVisible())
            Guarded("Frame", [&, run = FEntries[i].Run] { run(*component); });
    }
}
