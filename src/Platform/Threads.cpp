#include "Platform/Threads.h"

#include <QThreadPool>

#include <algorithm>
#include <latch>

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
    for (qint64 i = 0; i < others; ++i)
        Pool().start([&] {
            work();
            done.count_down();
        });
    work();
    done.wait();
}
