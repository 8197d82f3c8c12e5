// Frames of the running game. Start: the longest one between the launcher and the city, where none should be above
// 33 ms, those after it, and when the city is whole, counted from the connection. Frame: what one costs in a town with
// 100 players who walk, in windows of three sizes; above 16 ms a window of 4K would stutter. Times are those of a
// median frame; `processor` is what its thread worked, which a busy machine changes little. It needs the content:
// ./play builds it.
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Platform/Display/Painter.h"
#include "Platform/Session.h"
#include "Platform/Store.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Settings.h"
#include "devserver/DevServer.h"
#include "devserver/World.h"
#include "launcher/Main.h"
#include "walk/StepPlayer.h"

#include <QElapsedTimer>
#include <QGuiApplication>
#include <QRandomGenerator>
#include <QSocketNotifier>
#include <QTemporaryDir>

#include <benchmark/benchmark.h>
#include <ctime>
#include <unistd.h>

using namespace CONST_NETWORK;

namespace {
constexpr Text Visitor = u"jogador";
constexpr int Crowd = 100, FirstOfCrowd = 5000, MillisecondsPerFrame = 33, Frames = 300;

// The clock of the thread stands still while it waits or another process runs. 2 seconds and
// 500,000,000 nanoseconds give 2500.
double Worked() { // by this thread, in milliseconds
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return double(time.tv_sec) * 1e3 + double(time.tv_nsec) / 1e6;
}

// Takes a copy, as nth_element reorders what it searches. Of 300 values it gives the 151st in
// ascending order; the list must not be empty.
double Median(std::vector<double> values) {
    std::ranges::nth_element(values, values.begin() + values.size() / 2);
    return values[values.size() / 2];
}

// The local world, in a process of its own as in ./play: what it does takes no time from a frame.
class Town {
public:
    // Forks before this process has an application, so that each side makes its own. Orders go to
    // the child through one pipe, its address comes back through the other.
    explicit Town(int& count, char** arguments) {
        int answers[2], orders[2];
        if (pipe(answers) != 0 || pipe(orders) != 0) std::abort();
        if (fork() == 0) {
            dup2(orders[0], STDIN_FILENO);
            // The child must not keep the writing end of the orders: while any copy of it is open,
            // reading never reports the end, and the child would outlive its parent. Orders are
            // now read from the standard input, so the first copy can go as well.
            for (const int end : {orders[0], orders[1], answers[0]}) close(end);
            Serve(count, arguments, answers[1]);
        }
        // With its own writing end closed, the parent reads 0 bytes if the child dies before it
        // has answered, and stops instead of waiting forever.
        for (const int end : {orders[0], answers[1]}) close(end);
        FOrders = orders[1];
        char address[200];
        // Waits until the world is up: the child writes its address, in one piece, only after the
        // server exists.
        const ssize_t length = read(answers[0], address, sizeof address);
        if (length <= 0) std::abort();
        Address = QString::fromUtf8(address, length);
    }
    // The child sees the end of its orders and exits.
    ~Town() { close(FOrders); }
    void Fill() const { Order('f'); }
    void Walk() const { Order('w'); }

    QString Address;

private:
    void Order(char what) const {
        if (write(FOrders, &what, 1) != 1) std::abort();
    }
    // Never returns, so the child can't run on into the code of the parent. It leaves by _Exit,
    // which skips the destructors of static objects and the exit handlers that it has inherited.
    [[noreturn]] static void Serve(int& count, char** arguments, int answers) {
        QCoreApplication application(count, arguments);
        const Session session;
        DevServer world(QCoreApplication::applicationDirPath() + u"/../content"_s);
        world.Players.Add(Visitor, Visitor);
        const QByteArray address = world.Address().toUtf8();
        if (write(answers, address.data(), size_t(address.size())) != address.size()) std::abort();
        // A fixed seed, so that the crowd stands and walks in the same places in every run. The
        // upper bounds are excluded: x is 150 to 1249, y is 440 to 589.
        QRandomGenerator random(1);
        const auto place = [&] { return std::pair(random.bounded(150, 1250), random.bounded(440, 590)); };
        QSocketNotifier orders(STDIN_FILENO, QSocketNotifier::Read);
        QObject::connect(&orders, &QSocketNotifier::activated, [&] {
            char order = 0;
            // No byte means that the parent has closed its end or is gone.
            if (read(STDIN_FILENO, &order, 1) != 1) std::_Exit(0);
            TNewRolesPacket crowd;
            for (quint32 i = 0; i < Crowd; ++i) {
                const auto [x, y] = place();
                // Walking sends one packet for each of the 100 players, arriving sends them all in
                // a single one after the loop. Both number them from 5000 on, so the moves reach
                // the players who were added.
                if (order == 'w')
                    Send(PACKETID_SC_LOBBY_Town_RoleMove, TRoleMovePacket{0, FirstOfCrowd + i, quint16(x), quint16(y)});
                else
                    crowd.Roles.append({0, FirstOfCrowd + i, 42, 4, u"Viajante %1"_s.arg(i), 11100001 + i % 6,
                                        quint8(i % 6), 0, qint16(x), qint16(y), 0, 0});
            }
            if (order == 'f') Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, crowd);
        });
        std::_Exit(application.exec());
    }
    template <class T> static void Send(quint32 identifier, const T& packet) {
        World::Here().Named(Visitor).Send(identifier, packet);
    }
    int FOrders;
};

// The order of the members matters: World forks before Application exists, and being first it is
// also destroyed last, so the world ends after the game.
struct Game {
    Town World;
    QGuiApplication Application;
    Stage& TheStage = Stage::Main();
    Ref<Main> Launcher;
    std::vector<double> Start; // milliseconds of each frame
    double Whole = 0;          // after the connection
    QTemporaryDir Stores;

    Game(int& count, char** arguments) : World(count, arguments), Application(count, arguments) {
        Store::UseFolder(Stores.path()); // not the player's own
        Settings& settings = Settings::Current();
        settings.Site = World.Address;
        settings.User = settings.Password = Visitor;
        StepPlayer enter(TheStage, {});
        Launcher = Create<Main>(AbrirCliente);
        TheStage.AddChild(Launcher);
        Painter painter(TheStage);
        QElapsedTimer connected;
        // One round is one frame. Events, logic and painting are timed; the player of the steps,
        // who enters the game, acts after the time was taken.
        while (!enter.Done()) {
            const double before = Worked();
            QCoreApplication::processEvents();
            TheStage.RunFrame();
            painter.Update({Stage::NominalWidth, Stage::NominalHeight}, {});
            Start.push_back(Worked() - before);
            enter.Frame();
            // The network and the resources are asked only once a session runs; while the launcher
            // is alone, the rest is skipped.
            if (!Session::Running()) continue;
            const auto state = SNetworkCore->Transceiver().ConnectionState();
            if (!connected.isValid() && state == TTransceiver::CONNECTIONSTATE_Connected) connected.start();
            // Overwritten in each frame that still loads, so it ends as the time of the last one
            // that did.
            if (connected.isValid() && SResourcesCore->Loading()) Whole = double(connected.elapsed());
        }
        Start.erase(Start.begin()); // nothing shows before it
        // Sorting from the back puts the longest first: 5, 31, 12 become 31, 12, 5. The benchmark
        // Start relies on this, and on at least six frames.
        std::sort(Start.rbegin(), Start.rend());
        World.Fill();
        // Gives the crowd three seconds to arrive and settle before frames are measured.
        Rest(3000);
    }
    ~Game() {
        Launcher->Discard();
        Stage::EndMain();
    }

    void Rest(int milliseconds) {
        QElapsedTimer time;
        for (time.start(); time.elapsed() < milliseconds;) {
            QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
            TheStage.RunFrame();
        }
    }
};

// The benchmarks are plain functions without access to main, which sets this before it runs them.
Game* TheGame = nullptr;

// Measures nothing itself, since the game can be entered only once: it reports what the
// constructor of Game has collected, the longest frame as the time and the next five as counters 2
// to 6.
void Start(benchmark::State& state) {
    for (auto _ : state) state.SetIterationTime(TheGame->Start.front() / 1e3);
    for (size_t i = 1; i < 6; ++i) state.counters[std::to_string(i + 1)] = TheGame->Start[i];
    state.counters["whole"] = TheGame->Whole;
}
BENCHMARK(Start)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

void Frame(benchmark::State& state) {
    const QSize size(int(state.range(0)), int(state.range(1)));
    // The smaller of the two ratios, so that the whole stage fits: with 1.5 across and 1.6 down it
    // is 1.5.
    const double scale =
        std::min(size.width() / double(Stage::NominalWidth), size.height() / double(Stage::NominalHeight));
    Painter painter(TheGame->TheStage);
    std::vector<double> all, logic, processor; // milliseconds
    const auto frame = [&](int count) {
        // A new goal for everyone every 60 frames, about 2 seconds, so that the crowd keeps
        // walking.
        if (count % 60 == 0) TheGame->World.Walk();
        QElapsedTimer time;
        // Events are handled while waiting, before the clocks start, so what the packets cost on
        // arrival is not in the figures.
        for (time.start(); time.elapsed() < MillisecondsPerFrame;)
            QCoreApplication::processEvents(QEventLoop::AllEvents, 5);
        const double before = Worked();
        time.start();
        TheGame->TheStage.RunFrame();
        logic.push_back(Worked() - before);
        painter.Update(size, QTransform::fromScale(scale, scale));
        // Both are counted from the same start, so `processor` contains `logic`, and the
        // difference between them is the painting. `all` is time on the wall.
        processor.push_back(Worked() - before);
        all.push_back(double(time.nsecsElapsed()) / 1e6);
    };
    for (int i = 0; i < 120; ++i) frame(i); // each picture is scaled once
    // The 120 frames before have filled the lists, too; without this they would count in the
    // medians.
    for (auto* times : {&all, &logic, &processor}) times->clear();
    for (auto _ : state) {
        for (int i = 0; i < Frames; ++i) frame(i);
        state.SetIterationTime(Median(all) / 1e3);
    }
    state.counters["logic"] = Median(logic);
    state.counters["processor"] = Median(processor);
    state.counters["longest"] = std::ranges::max(processor);
}
BENCHMARK(Frame)
    ->Args({Stage::NominalWidth, Stage::NominalHeight})
    ->Args({1920, 1080})
    ->Args({3840, 2160})
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);
} // namespace

// The variables are set before Game exists, because its applications read them and the forked
// world inherits them. The benchmark library first takes its own options out of the arguments. The
// game lives until all benchmarks have run.
int main(int count, char** arguments) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("SDL_AUDIODRIVER", "dummy");
    benchmark::Initialize(&count, arguments);
    Game game(count, arguments);
    TheGame = &game;
    benchmark::RunSpecifiedBenchmarks();
}
