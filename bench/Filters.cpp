// What filters cost, as a share of a town-like scene drawn straight: background, figures, labels, icons and texts.
#include "Platform/Display/Filters.h"

#include <QPainter>

#include <benchmark/benchmark.h>

#include <chrono>
#include <cmath>

namespace {
// A new QImage holds undefined pixels, so the fill is what makes the margins around a figure
// transparent.
QImage Blank(int width, int height) {
    QImage image(width, height, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    return image;
}

// A round figure with soft edges.
QImage Figure(int width, int height) {
    QImage image = Blank(width, height);
    QPainter painter(&image);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setBrush(QColor(200, 120, 40));
    // The ellipse stays 4 pixels inside the picture on each side, so its soft edge is never cut: a
    // picture of 80 by 18 holds an ellipse of 72 by 10.
    painter.drawEllipse(image.rect().adjusted(4, 4, -4, -4));
    return image;
}

// The yardstick for the filters. One Paint draws the background, 80 icons, 60 figures, 60 labels
// and 40 texts; the remainders scatter them over the stage, the same way each time.
class Scene {
public:
    void Paint() {
        QPainter painter(&FStage);
        painter.drawImage(0, 0, FBackground);
        for (int i = 0; i < 80; ++i) {
            if (i < 60) painter.drawImage(i * 19, i * 37 % 500, FFigure);
            // The label lies 20 pixels above its figure: for i = 20 the figure is at y = 740 % 500
            // = 240 and the label at 220. For i = 0 it falls wholly above the stage and is
            // clipped.
            if (i < 60) painter.drawImage(i * 19, i * 37 % 500 - 20, FLabel);
            painter.drawImage(i * 14, i * 53 % 600, FIcon);
            if (i < 40) painter.drawImage(i * 28, i * 71 % 600, FText);
        }
    }

private:
    // The background has the size of the stage and, as RGB32, no transparency. Drawing it first
    // covers the last painting, so the stage needs no clearing.
    QImage FStage = Blank(1250, 650), FBackground = Figure(1250, 650).convertToFormat(QImage::Format_RGB32);
    QImage FFigure = Figure(90, 120), FLabel = Figure(80, 18), FIcon = Figure(48, 48), FText = Figure(100, 16);
};

double Seconds(std::chrono::steady_clock::time_point since) {
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - since).count();
}

// Runs a benchmark and tells what share of one painting of the scene it takes.
template <class F> void Measure(benchmark::State& state, F&& run) {
    // Measured once for each type of callable, before the clock of the benchmark starts. The first
    // Paint is not timed; the figure is the mean of the next 1000.
    static const double scene = [] {
        Scene scene;
        scene.Paint();
        const auto begin = std::chrono::steady_clock::now();
        for (int i = 0; i < 1000; ++i) scene.Paint();
        return Seconds(begin) / 1000;
    }();
    const auto begin = std::chrono::steady_clock::now();
    for (auto _ : state) run();
    // Mean time of one run divided by that of one scene: 0.02 means that fifty runs take as long
    // as one painting. The iterations are read after the loop, when their number is final.
    state.counters["scenes"] = Seconds(begin) / double(state.iterations()) / scene;
}

// An icon whose glow changes on every frame: with the silhouette kept from frame to frame, and without.
void PulsingGlow(benchmark::State& state) {
    const int size = int(state.range(0));
    const PlacedImage icon{Figure(size, size), {}};
    FilterMemory memory;
    double phase = 0;
    Measure(state, [&] {
        // The sine is brought from -1..1 to a blur of 0..32: the first frame has phase 0.3 and a
        // blur of about 20.7. The filter is made anew each time, as its blur differs.
        const double blur = (std::sin(phase += 0.3) + 1) / 2 * 32;
        const FilterList filters{Create<GlowFilter>(QColor(242, 201, 77), blur, blur)};
        benchmark::DoNotOptimize(ApplyFilters(filters, icon, 1, state.range(1) ? &memory : nullptr));
    });
}
BENCHMARK(PulsingGlow)->ArgNames({"size", "kept"})->ArgsProduct({{48, 90, 400}, {1, 0}});

void Once(benchmark::State& state, const FilterList& filters, QSize size) {
    const PlacedImage source{Figure(size.width(), size.height()), {}};
    Measure(state, [&] { benchmark::DoNotOptimize(ApplyFilters(filters, source)); });
}
BENCHMARK_CAPTURE(Once, OutlineOfALabel, {Create<GlowFilter>(QColor(Qt::black), 2, 2, 12)}, QSize(80, 18));
// Four rows of five numbers: ones on the diagonal, and 80 at the end of the first three rows but
// not of the fourth.
BENCHMARK_CAPTURE(Once, HighlightOfAFigure,
                  {Create<ColorMatrixFilter>(ColorMatrixFilter::Rows{1, 0, 0, 0, 80, 0, 1, 0, 0, 80, //
                                                                     0, 0, 1, 0, 80, 0, 0, 0, 1, 0})},
                  QSize(90, 120));
BENCHMARK_CAPTURE(Once, BlurOfAFigure, {Create<BlurFilter>(3, 15)}, QSize(90, 120));
BENCHMARK_CAPTURE(Once, SmoothBlurOfAFigure, {Create<BlurFilter>(8, 8, 3)}, QSize(90, 120));
} // namespace
