/*
 * Drives two loading panels with one faked download and checks that their bars move alike until
 * one panel is released. Progress set on the file reaches the bars through
 * SLoaderProgress->Update(), so a bar is read after such a call.
 */
#include "Components/Standard/TLoadingPanel.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Game.h"
#include "Modules.h"
#include "tests/Foundation/FakeAdapter.h"

namespace {
struct TScreen {
    TScreen() {
        Panel.SetSkin({Clip, &Panel});
        Panel.Play(true);
    }
    double Bar() const { return Clip->PartAs<TimelineClip>(u"MC_ProgressBigBar01/MC_ProgressBar")->X(); }

    // Declared before Panel, so the clip is still held while the panel is destroyed.
    Ref<DisplayContainer> Clip =
        dynamic_cast<DisplayContainer*>(TUtilityReflection::CreateDisplayObjectInstance(u"MC_MainLoading"_s).Get());
    TLoadingPanel Panel;
};
using TLoadingPanelTest = Game;

TEST_F(TLoadingPanelTest, ScreensFollowTheDownloadsSideBySide) {
    LoadModules(u"-Loading"_s);
    TScreen first, second;
    const auto file = Create<FakeAdapter>(1, u"a"_s);
    SLoaderProgress->AddItem(file);
    SLoaderProgress->Start();
    SLoaderProgress->Update();
    const double empty = first.Bar();
    file->TransferProgress(2'000'000, 4'000'000);
    SLoaderProgress->Update();
    const double half = first.Bar();
    EXPECT_GT(half, empty);
    EXPECT_EQ(second.Bar(), half);
    first.Panel.Release();
    file->TransferCompleted(QByteArray(4'000'000, 'x'));
    file->SetIsAnalyticed(true);
    SLoaderProgress->Update();
    // The released panel leaves its bar at the half-way place, while the other goes on to the end.
    EXPECT_EQ(first.Bar(), half);
    EXPECT_GT(second.Bar(), half);
    EXPECT_EQ(SLoaderProgress->Count(), 0u); // it has come, and is let go of
}
} // namespace
