/*
 * Checks that the loading curtain counts resources, reports completion only while it is visible,
 * and stops when its owner ends it. The fixture steps frames, resources and logic by hand, so
 * progress moves only when a test asks for it.
 */
#include "Processors/Game/Battle/TProcessorBattleLoading.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "tests/Game.h"
#include "tests/Modules.h"
#include "tests/Pictures.h"

class TProcessorBattleLoadingTest : public Game {
protected:
    TProcessorBattleLoadingTest() {
        LoadModules(u"-Loading"_s);
        TheStage().AddChild(Curtain);
        Curtain->OnLoadingCompleted = [this](auto*) { ++Completed; };
        // Loads the curtain's own pictures first, so that they don't mix with the counts of the
        // test.
        Ready();
    }
    ~TProcessorBattleLoadingTest() override { Curtain->Discard(); }

    void Step() {
        Frames();
        Curtain->ResourcesProcess();
        Curtain->LogicsProcess();
    }
    void Ready() { // all that it has asked for is there
        EXPECT_TRUE(WaitUntil([&] {
            Step();
            return Web.Loaded() && Curtain->ResourcesReady();
        }));
    }
    QString Line() {
        return dynamic_cast<DisplayContainer&>(*Curtain->ChildAt(1))
            .PartAs<TextField>(u"MC_LoadingSmallPanel/TF_ProgressSmall")
            ->Text();
    }

    Pictures Web;
    Ref<TProcessorBattleLoading> Curtain = Create<TProcessorBattleLoading>(nullptr);
    int Completed = 0;
};

TEST_F(TProcessorBattleLoadingTest, CountsUntilItsOwnerEndsIt) {
    EXPECT_FALSE(Curtain->Visible());
    EXPECT_EQ(Completed, 0);
    Curtain->StartLoading();
    const qint32 own = SResourcesCore->PrimaryCount(); // the next background
    for (const quint32 texture : {1u, 2u, 3u}) SResourcesCore->TexturesInventory()->LoadPrimary(texture);
    Step();
    // The total is the curtain's own resources plus the three textures requested here.
    EXPECT_EQ(Line(), u"Carregando recursos do jogo (1/%1)"_s.arg(own + 3));
    EXPECT_TRUE(Curtain->ResourcesLoading());
    Snapshot();

    Curtain->SetVisible(false);
    Ready();
    EXPECT_EQ(Completed, 0);
    Curtain->SetVisible(true);
    Step();
    Step();
    // Completion is reported again at each step, here twice, until EndLoading hides the curtain.
    EXPECT_EQ(Completed, 2);
    Curtain->EndLoading();
    Step();
    EXPECT_EQ(Completed, 2);
    EXPECT_FALSE(Curtain->Visible());
}
