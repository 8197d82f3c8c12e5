/*
 * Sets up and takes down the world that a test plays in: a clock moved by hand, a reporter that
 * compares errors with the expected ones, and a session. The helpers then drive the main stage:
 * frames advance the clock before the stage runs, and clicks go through the stage at a node's
 * middle, so that whatever lies on top there gets them.
 */
#include "Game.h"

#include "Platform/Tween.h"

#include <QCoreApplication>
#include <QDir>
#include <QElapsedTimer>

Game::Game() {
    Clock::DriveByHand();
    Tweens::SetSpeed(1); // the test before may have played a battle
    // One report uses up one expected text, the first that it contains. The same error twice needs
    // two expectations.
    FReporterBefore = SetReporter([this](const QString& text) {
        FErrors += text;
        for (qsizetype i = 0; i < FExpected.size(); ++i) {
            if (!text.contains(FExpected[i])) continue;
            FExpected.removeAt(i);
            return;
        }
        ADD_FAILURE() << "Reported: " << text.toStdString();
    });
    // Made after the reporter is in place, so that errors from the session's own start count too.
    FSession = std::make_unique<Session>();
}

// What a test's own fields hold has ended before the session does.
Game::~Game() {
    // The session ends while the clock still stands and errors still come here. What is left in
    // FExpected is judged last.
    FSession.reset();
    Stage::EndMain();
    Clock::FollowRealTime();
    SetReporter(FReporterBefore);
    for (const QString& text : FExpected) ADD_FAILURE() << "Not reported: " << text.toStdString();
}

void Game::Frames(int count) {
    for (int i = 0; i < count; ++i) {
        Clock::Advance(qRound64(1000 / TheStage().FrameRate()));
        TheStage().RunFrame();
    }
}

DisplayNode* Game::FindPart(DisplayNode* in, QStringView path) {
    auto* box = dynamic_cast<DisplayContainer*>(in);
    if (!box) return nullptr;
    if (DisplayNode* part = box->Part(path).Get()) return part;
    const qsizetype slash = path.indexOf(u'/');
    for (const auto& child : box->Children()) {
        const bool named = !child->Name().isEmpty();
        // An unnamed child is searched with the whole path, a named one only if it is the path's
        // first step. A path without a slash is looked for at any depth.
        if (named && (slash < 0 || child->Name() != path.left(slash))) continue;
        if (DisplayNode* part = FindPart(child.Get(), named ? path.mid(slash + 1) : path)) return part;
    }
    return nullptr;
}

void Game::Click(const DisplayNode& node) {
    Snapshot();
    TheStage().ClickAt(node.BoundsIn(&TheStage()).center());
}

void Game::ClickAgain(const DisplayNode& node) {
    const QPointF point = node.BoundsIn(&TheStage()).center();
    TheStage().PointerDown(point, Stage::NoModifiers, true);
    // The press itself may have ended the hold on the pointer.
    if (TheStage().PointerIsDown()) TheStage().PointerUp(point);
}

void Game::Snapshot() {
    if (!KeepsSnapshots()) return;
    const QString folder = qEnvironmentVariable("SNAPSHOT");
    const auto* const test = testing::UnitTest::GetInstance()->current_test_info();
    QString name = u"%1.%2"_s.arg(QLatin1String(test->test_suite_name()), QLatin1String(test->name()));
    name.replace(u'/', u'-'); // one of several with other values
    const QString file = u"%1/%2.%3.png"_s.arg(folder, name).arg(++FSnapshots, 3, 10, QChar(u'0'));
    EXPECT_TRUE(QDir().mkpath(folder) && TheStage().Snapshot().save(file)) << file.toStdString();
}

bool Game::WaitUntil(const std::function<bool()>& so, int deadlineMilliseconds) {
    // Real time, since the test's clock stands still here.
    QElapsedTimer timer;
    timer.start();
    while (!so()) {
        if (timer.elapsed() > deadlineMilliseconds) return false;
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents | QEventLoop::AllEvents, 10);
    }
    return true;
}
