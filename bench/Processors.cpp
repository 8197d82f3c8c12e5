// What a frame costs while nothing happens: the resources and the logic pass over the 160 processors of the lobby, all
// of them idle. At most 5 microseconds.
#include "Processors/TProcessorGame.h"

#include <QCoreApplication>

#include <benchmark/benchmark.h>

namespace {
struct TWindow : TProcessorGame {};

// It looks every frame whether there is something to do.
struct TWatching : TProcessorGame {
    void LogicsPerform() override {
        TProcessorGame::LogicsPerform();
        if (Visible()) ++Looked;
    }
    int Looked = 0;
};

template <class T> void IdleFrame(benchmark::State& state) {
    int argc = 0;
    const QCoreApplication application(argc, nullptr);
    const Session session;
    const Ref<TProcessorGame> root = Create<TProcessorGame>(nullptr);
    for (int plate = 0; plate < 16; ++plate) {
        const auto parent = Create<T>(root.Get());
        for (int window = 1; window < 10; ++window) Create<T>(parent.Get());
    }
    for (auto _ : state) {
        root->ResourcesProcess();
        root->LogicsProcess();
    }
    root->Discard();
}
BENCHMARK(IdleFrame<TWindow>);
BENCHMARK(IdleFrame<TWatching>);
} // namespace
