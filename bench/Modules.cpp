/*
 * Packs a window into the bytes of a module and times two ways of getting it back. One benchmark
 * unpacks the bytes, makes the window and draws it in every round; the other keeps the module open
 * and only makes further windows. The bytes are built before the timed loops, so packing never
 * counts. Both benchmarks call MakeApplication first, because Qt needs its application before it
 * handles fonts and pictures.
 */
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"

#include <QGuiApplication>

#include <benchmark/benchmark.h>

// A window of a hundred parts with looks of their own: open its module and show it; then once more.

namespace {
// Later calls find the application already made. Qt keeps references to the count and the
// arguments for as long as the application lives, so they are static too. The platform has to be
// chosen before the constructor runs, as that is where it is read.
void MakeApplication() {
    static int count = 1;
    static char name[] = "bench", *arguments[] = {name};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    static const QGuiApplication application(count, arguments);
}

QByteArray Window() {
    ModuleFile file;
    file.Texts = {{}};
    ModulePart window;
    window.Name = u"MC_Window"_s;
    window.Width = 1000;
    window.Height = 600;
    for (int i = 0; i < 100; ++i) {
        // The drawings are appended in the order of i, which is what lets the part below name its
        // own by Look = i. The light stripe moves with i % 20, so drawings 0 and 20 have the same
        // text.
        file.Drawings +=
            {0, 0, 100, 30,
             u"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 100 30\"><defs><linearGradient "
             "id=\"a\" x1=\"0\" y1=\"0\" x2=\"0\" y2=\"1\"><stop offset=\"0\" stop-color=\"#c93a2f\"/>"
             "<stop offset=\"1\" stop-color=\"#560b0c\"/></linearGradient></defs><rect width=\"100\" "
             "height=\"30\" rx=\"7\" fill=\"#0c0504\"/><rect x=\"1\" y=\"1\" width=\"98\" height=\"28\" "
             "rx=\"6\" fill=\"url(#a)\"/><rect x=\"3\" y=\"%1\" width=\"94\" height=\"2\" fill=\"#ffffff\"/>"
             "</svg>"_s.arg(i % 20)};
        ModulePart button, look, caption;
        button.Name = u"Btn_%1"_s.arg(i);
        button.Frames = 4;
        // Ten parts to a row, 100 apart, and rows 60 apart: part 37 lies at 700, 180. The last
        // one, at 900, 540, still fits into 1000 by 600.
        button.Placements[0].X = float(i % 10 * 100);
        button.Placements[0].Y = float(i / 10 * 60);
        look.Kind = ModulePart::Drawing;
        look.Look = i;
        caption.Kind = ModulePart::Text;
        caption.Look = 0;
        caption.Words = u"OK"_s;
        button.Children = {look, caption};
        window.Children += button;
    }
    file.Classes = {window};
    return Module::Pack(file);
}

void Open(benchmark::State& state) {
    MakeApplication();
    const QByteArray packed = Window();
    for (auto _ : state) {
        const Ref<Module> module = Create<Module>(packed);
        benchmark::DoNotOptimize(DrawToImage(module->Make(u"MC_Window"_s), {1000, 600}));
    }
}
BENCHMARK(Open)->Unit(benchmark::kMillisecond);

void SecondInstance(benchmark::State& state) {
    MakeApplication();
    const Ref<Module> module = Create<Module>(Window());
    // Made before the clock starts and held to the end, so whatever the first window alone has to
    // prepare is not counted.
    const Ref<DisplayNode> first = module->Make(u"MC_Window"_s);
    for (auto _ : state) benchmark::DoNotOptimize(module->Make(u"MC_Window"_s));
}
BENCHMARK(SecondInstance)->Unit(benchmark::kMillisecond);
} // namespace
