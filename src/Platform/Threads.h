#pragma once

#include <functional>

namespace Threads {
int Count(); // that work at the same time, this one included

// The same work on this thread and on up to so many others, which share it out among themselves. Comes back once all
// have ended.
void Together(qint64 others, const std::function<void()>& work);
} // namespace Threads
