// What painting a town-like scene through the display tree costs. All of it: at most 1.5 of the same pictures drawn
// straight. When nothing has changed: 0.01 of that, and when the glow of one icon pulses, 0.1.
#include "Platform/Display/Painter.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"

#include <QGuiApplication>
#include <QPainter>

#include <benchmark/benchmark.h>

#include <cmath>
#include <ctime>

namespace {
constexpr QSize Size(Stage::NominalWidth, Stage::NominalHeight);

// Has to run before a Scene is made, since its texts need fonts. What is handed to Qt is static
// because the application refers to it as long as it lives.
void MakeApplication() {
    static int count = 1;
    static char name[] = "bench", *arguments[] = {name};
    qputenv("QT_QPA_PLATFORM", "offscreen");
    static const QGuiApplication application(count, arguments);
}

// A round figure with soft edges.
Ref<Picture> Figure(int width, int height) {
    const Ref<Picture> picture = Create<Picture>(width, height);
    // Change() gives the pixels to paint on. PaintAll and All below call it without painting, just
    // to have the picture count as changed.
    QPainter painter(&picture->Change());
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setBrush(QColor(200, 120, 40));
    painter.drawEllipse(picture->Rect().adjusted(4, 4, -4, -4));
    return picture;
}

// Holds the same scene twice: as nodes on a stage, painted by Painting, and as flat pictures in
// Straight, drawn one after another. The stage is declared before the painter, which is
// initialized from it.
struct Scene {
    Ref<Stage> TheStage = Create<Stage>();
    Painter Painting{*TheStage};
    Ref<Picture> Background = Create<Picture>(Size.width(), Size.height(), false, 0xFF204060);
    Ref<BitmapNode> Icon;
    std::vector<std::pair<QPoint, QImage>> Straight;
    QImage Target{Size, QImage::Format_RGB32};

    Scene() {
        // Puts a node on the stage and its picture into Straight, so that both versions show the
        // same things in the same order.
        const auto show = [this](Ref<DisplayNode> node, QPoint place) {
            node->Move(place.x(), place.y());
            TheStage->AddChild(node);
            // The bounds are rounded outwards and widened by what the filters need, so that a glow
            // isn't cut off. A box that begins at -3, -3 is drawn moved by 3, 3 into its picture,
            // and the picture is then placed 3 to the left and above, which cancels the move.
            const QRect box = node->OwnBounds().toAlignedRect() + FilterMargins(node->Filters());
            Straight.emplace_back(place + box.topLeft(),
                                  DrawToImage(node, box.size(), QTransform::fromTranslate(-box.x(), -box.y())));
        };
        const auto text = [](const QString& words) {
            const Ref<TextField> field = Create<TextField>();
            field->SetDefaultFormat({.Size = 12, .Color = QColor(Qt::white)});
            field->SetAutoSize(TextField::FromLeft);
            field->SetText(words);
            return field;
        };
        const Ref<Picture> figure = Figure(90, 120), icon = Figure(48, 48);
        show(Create<BitmapNode>(Background), {});
        for (int i = 0; i < 80; ++i) {
            if (i < 60) {
                show(Create<BitmapNode>(figure), {i * 19, i * 37 % 500});
                const Ref<TextField> label = text(u"Guerreiro %1"_s.arg(i));
                label->SetFilters({Create<GlowFilter>(QColor(Qt::black), 2, 2, 12)});
                show(label, {i * 19, i * 37 % 500 - 10});
            }
            // Icon ends as the last one, i = 79, at 1106, 587. The texts stop at i = 39, so
            // nothing is shown after it, and it is the one that PulsingGlow and OneMoves change.
            show(Icon = Create<BitmapNode>(icon), {i * 14, i * 53 % 600});
            if (i < 40) show(text(u"Recompensa %1"_s.arg(i)), {i * 28, i * 71 % 600});
        }
        // The first update has everything to paint. Done here, it stays out of the measurements,
        // which are about what changes later.
        Painting.Update(Size, {});
    }
    ~Scene() { TheStage->Discard(); }

    void PaintAll() {
        // The background covers the whole stage, so its change calls for all of it to be painted
        // again, although its pixels stay as they are.
        Background->Change();
        Painting.Update(Size, {});
    }
    // Back to front, in the order of show. The background comes first and covers the last
    // painting.
    void PaintStraight() {
        QPainter painter(&Target);
        for (const auto& [place, image] : Straight) painter.drawImage(place, image);
    }
};

// std::clock counts processor time, not time on the wall, so waiting for other processes doesn't
// add to it.
double Seconds(std::clock_t since) { return double(std::clock() - since) / CLOCKS_PER_SEC; }

template <class F> double SecondsOf(F&& run) {
    constexpr int times = 300;
    // One run before the clock starts, so that what is prepared only once doesn't weigh on the
    // mean of the 300.
    run();
    const std::clock_t begin = std::clock();
    for (int i = 0; i < times; ++i) run();
    return Seconds(begin) / times;
}

// Paints what each change brings, and tells what share it takes: of the pictures drawn straight, or of the whole scene
// painted through the tree.
template <class F> void Measure(benchmark::State& state, bool ofStraight, F&& change) {
    MakeApplication();
    Scene scene;
    // The yardstick is taken on the same scene right before the loop. A share of 0.1 means that
    // ten updates cost as much as one whole painting.
    const double whole = SecondsOf([&] { ofStraight ? scene.PaintStraight() : scene.PaintAll(); });
    const std::clock_t begin = std::clock();
    for (auto _ : state) {
        change(scene);
        benchmark::DoNotOptimize(scene.Painting.Update(Size, {}));
    }
    state.counters["share"] = Seconds(begin) / double(state.iterations()) / whole;
}

void All(benchmark::State& state) {
    Measure(state, true, [](Scene& scene) { scene.Background->Change(); });
}
void Nothing(benchmark::State& state) {
    Measure(state, false, [](Scene&) {});
}
void PulsingGlow(benchmark::State& state) {
    // The phase lives in the lambda, which is mutable and is called by reference, so it goes on
    // from frame to frame. The blur swings between 0 and 32; the first one is about 20.7.
    Measure(state, false, [phase = 0.0](Scene& scene) mutable {
        const double blur = (std::sin(phase += 0.3) + 1) / 2 * 32;
        scene.Icon->SetFilters({Create<GlowFilter>(QColor(242, 201, 77), blur, blur)});
    });
}
void OneMoves(benchmark::State& state) {
    // Three pixels to the right in each frame; after 1197 comes 1200 % 1200 = 0, so the way
    // repeats after 400 frames.
    Measure(state, false, [x = 0](Scene& scene) mutable { scene.Icon->SetX(x = (x + 3) % 1200); });
}
BENCHMARK(All);
BENCHMARK(Nothing);
BENCHMARK(PulsingGlow);
BENCHMARK(OneMoves);
} // namespace
