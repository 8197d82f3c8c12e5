#include <QGuiApplication>

#include <gmock/gmock.h>

int main(int argc, char** argv) {
    qputenv("QT_QPA_PLATFORM", "offscreen");
    qputenv("SDL_AUDIODRIVER", "dummy");
    testing::InitGoogleMock(&argc, argv);
    const QGuiApplication application(argc, argv);
    const int result = RUN_ALL_TESTS();
    if (testing::UnitTest::GetInstance()->test_to_run_count() == 0) {
        fputs("No test has this name: a file's suites are named like the file.\n", stderr);
        return 1;
    }
    return result;
}
