#include "Platform/Random.h"

#include <QGuiApplication>
#include <QTemporaryDir>

#include <gmock/gmock.h>

// Freed memory is held back to catch those who still use it: 256 MB of it by default, in each of the programs at work.
extern "C" const char* __asan_default_options() { return "quarantine_size_mb=16"; }

// Chance runs alike in each run, so that what fails fails again; --gtest_random_seed=N takes another course.
struct SeedEachTest : testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override { Random::Seed(quint32(GTEST_FLAG_GET(random_seed))); }
};

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("SDL_AUDIODRIVER", "dummy");
    // Nothing of whoever runs the tests is touched: neither files and settings nor the session with its keychain.
    const QTemporaryDir home;
    qputenv("XDG_DATA_HOME", home.path().toUtf8());
    qputenv("XDG_CONFIG_HOME", home.path().toUtf8());
    qputenv("XDG_RUNTIME_DIR", home.path().toUtf8());
    qputenv("DBUS_SESSION_BUS_ADDRESS", "disabled:");
    testing::InitGoogleMock(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new SeedEachTest);
    const QGuiApplication application(argc, argv);
    const int result = RUN_ALL_TESTS();
    if (testing::UnitTest::GetInstance()->test_to_run_count() == 0) {
        fputs("No test has this name: a file's suites are named like the file.\n", stderr);
        return 1;
    }
    return result;
}
