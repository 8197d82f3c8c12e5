#include "Platform/Threads.h"

#include <QThreadPool>

#include <algorithm>
#include <latch>

// The thread checker doesn't see how the pool hands work over: it is told.
#ifdef __SANITIZE_THREAD__
#include <sanitizer/tsan_interface.h>
#else
#define __tsan_release(address)
#define __tsan_acquire(address)
#endif

namespace {
QThreadPool& Pool() {
    static QThreadPool pool;
    return pool;
}
} // namespace

int Threads::Count() { return Pool().maxThreadCount(); }

void Threads::Together(qint64 others, const std::function<void()>& work) {
    others = std::clamp<qint64>(others, 0, Count() - 1);
    std::latch done(others);
    __tsan_release(&done);
    for (qint64 i = 0; i < others; ++i)
        Pool().start([&] {
            __tsan_acquire(&done);
            work();
            done.count_down();
        });
    work();
    done.wait();
}
