/*
 * Counts the heap memory that text fields hold, and times their painting. Three benchmarks share
 * Measure, which makes the fields, does something with each one and reads the growth of the heap
 * while all of them are alive. They differ in that use: nothing, asking for the width, or
 * painting. The last benchmark measures time instead, painting the same few fields over and over.
 */
#include "Platform/Display/TextField.h"

#include <QGuiApplication>
#include <QImage>
#include <QPainter>

#include <benchmark/benchmark.h>
#include <malloc.h>

// Plain fields of an ordinary screen: 20,000 of them must stay below 40 MB, laid out and painted ones too.
namespace {
constexpr int Fields = 20'000;

void MakeApplication() {
    static int count = 1;
    static char name[] = "bench", *arguments[] = {name};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    static const QGuiApplication application(count, arguments);
}

// What malloc has handed out and not got back, in millions of bytes. Free memory that the heap
// keeps for later isn't part of it.
double Megabytes() { return double(mallinfo2().uordblks) / 1e6; }

std::vector<Ref<TextField>> MakeFields() {
    std::vector<Ref<TextField>> fields(Fields);
    for (int i = 0; i < Fields; ++i) {
        fields[i] = Create<TextField>();
        fields[i]->SetDefaultFormat({.Size = 12, .Color = QColor(Qt::white)});
        fields[i]->SetMaxLength(0);
        fields[i]->SetAllowedCharacters({});
        // Each field gets words of its own, such as "Recompensa 7", so they can't all share one
        // string.
        fields[i]->SetText(u"Recompensa %1"_s.arg(i));
    }
    return fields;
}

// The use is first tried on a field that is thrown away. What it loads once for all fields, such
// as a font, is then in memory before the first reading and isn't charged to them.
void Measure(benchmark::State& state, const std::function<void(TextField&)>& use) {
    MakeApplication();
    use(*Create<TextField>());
    for (auto _ : state) {
        const double before = Megabytes();
        const auto fields = MakeFields();
        for (const auto& field : fields) use(*field);
        // Read while the fields still live; they are freed at the end of the round, so the next
        // one starts anew. The counter is overwritten each time and shows the last round.
        state.counters["MB"] = Megabytes() - before;
    }
}

// The baseline: what the other two show above it is what a field keeps after it was measured or
// painted.
void Kept(benchmark::State& state) {
    Measure(state, [](TextField&) {});
}
void Measured(benchmark::State& state) {
    Measure(state, [](TextField& field) { benchmark::DoNotOptimize(field.TextWidth()); });
}
void Painted(benchmark::State& state) {
    QImage image(200, 40, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::black);
    // A painter is opened for every field, so its cost is part of the time but, as it is closed
    // again, not of the memory.
    Measure(state, [&](TextField& field) {
        QPainter painter(&image);
        field.PaintContent(painter);
    });
}

void PaintedAgain(benchmark::State& state) { // 300 at a time, as a busy screen has
    MakeApplication();
    const auto fields = MakeFields();
    QImage image(200, 40, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::black);
    // One painter serves all rounds, and the fields are made before the loop: what remains is the
    // painting of fields 0 to 299.
    QPainter painter(&image);
    for (auto _ : state)
        for (int i = 0; i < 300; ++i) fields[i]->PaintContent(painter);
}

BENCHMARK(Kept)->Unit(benchmark::kMillisecond);
BENCHMARK(Measured)->Unit(benchmark::kMillisecond);
BENCHMARK(Painted)->Unit(benchmark::kMillisecond);
BENCHMARK(PaintedAgain)->Unit(benchmark::kMillisecond);
} // namespace
