/*
 * Checks how the loading screen counts downloads, when it reports completion and how it fades out.
 * Pending sets the number of downloads left and then gives the screen a turn, so each call is one
 * observed step. The order of the calls matters, as the screen remembers the largest number seen.
 */
#include "Processors/Loading/TProcessorLoading.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Game.h"
#include "Modules.h"

namespace {
struct TProcessorLoadingTest : Game {
    TProcessorLoadingTest() {
        Screen->OnLoadingCompleted = [this](TProcessorLoading*) { ++Completed; };
        TheStage().AddChild(Screen);
    }
    ~TProcessorLoadingTest() override { Screen->Discard(); }

    // So many downloads are left, and a frame has passed. There is no server: each fails in its turn.
    void Pending(qint32 count) {
        auto& modules = *SResourcesCore->TexturesSwfLobby();
        // Downloads leave the count by failing, which takes time, so the clock moves on until few
        // enough remain.
        EXPECT_TRUE(WaitUntil([&] {
            if (modules.PrimaryCount() <= count) return true;
            Clock::Advance(100);
            modules.Process();
            return false;
        }));
        while (modules.PrimaryCount() < count) modules.LoadPrimary(++Asked);
        Screen->ResourcesProcess();
        Screen->LogicsProcess();
    }
    QString Line() const {
        const auto* artwork = dynamic_cast<DisplayContainer*>(Screen->ChildAt(1));
        return artwork->PartAs<TextField>(u"MC_LoadingSmallPanel/TF_ProgressSmall")->Text();
    }

    Ref<TProcessorLoading> Screen = Create<TProcessorLoading>(nullptr);
    int Completed = 0;
    quint32 Asked = 0;
};

TEST_F(TProcessorLoadingTest, CountsTheDownloadsAndFadesOut) {
    LoadModules(u"-Loading"_s);
    Pending(1);
    EXPECT_EQ(Screen->Count(), 1); // waits for its own
    Pending(0);
    // Having its own artwork is not yet completion.
    EXPECT_EQ(Completed, 0);
    Pending(4);
    EXPECT_EQ(Line(), u"Carregando recursos do jogo (1/4)"_s);
    Pending(6);
    EXPECT_EQ(Line(), u"Carregando recursos do jogo (1/6)"_s);
    Pending(2);
    // The line names the download in progress: of 6 at most 2 are left, so 4 are done and the
    // fifth is running.
    EXPECT_EQ(Line(), u"Carregando recursos do jogo (5/6)"_s);
    Pending(0);
    // A further turn with nothing left must not report completion twice.
    Pending(0);
    EXPECT_EQ(Completed, 1);
    Frames(30);
    EXPECT_NEAR(Screen->Alpha(), 0.5, 0.1);
    // New downloads during the fade start another round, with a completion of its own.
    Pending(3); // more to come
    Pending(0);
    EXPECT_EQ(Completed, 2);
    Screen->Dispose();
    EXPECT_EQ(Screen->Count(), 0);
}

TEST_F(TProcessorLoadingTest, TheGameStartsWithoutTheArtwork) {
    Pending(0);
    Pending(1);
    Pending(0);
    EXPECT_EQ(Completed, 1);
}
} // namespace
