/*
 * Checks the path of a fish and the life of the sprite that draws it. A fish has no position of
 * its own making: Move() works it out from the clock and the birth time, so the tests shift
 * BirthTime instead of waiting. The sprite comes from a pool, loads its picture while it is
 * updated, leaves the stage with its fish and is then handed to another one.
 */
#include "Processors/Game/Lobby/Events/Exercise/FishGame/TFishGameFish.h"

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/TLogicsCore.h"
#include "Pictures.h"

namespace {
struct TFishGameFishTest : Game {
    TFishGameFishTest() { TheStage().AddChild(Root); }
    ~TFishGameFishTest() override { TheStage().RemoveChild(Root); }

    static Ref<TFish> Fish(quint32 identify, double speed, double a, double b) {
        const auto fish = Create<TFish>();
        fish->Identify = identify;
        fish->BirthTime = Clock::Now();
        fish->Speed = speed;
        fish->A = a;
        fish->B = b;
        return fish;
    }
    static BitmapNode* Shown(TFishGameFish& sprite) { return dynamic_cast<BitmapNode*>(sprite.ChildAt(0)); }

    Pictures Textures;
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
};

TEST_F(TFishGameFishTest, AFishSwimsByTheClockUntilItIsGone) {
    // X is speed times age and Y is A * X + B. At age 2000 that gives 0.1 * 2000 = 200 and 0.5 *
    // 200 + 100 = 200.
    const auto fish = Fish(0, 0.1, 0.5, 100);
    struct {
        int After;
        double X, Y;
        bool Out;
    } const cases[] = {
        {0, 0, 100, false}, {2000, 200, 200, false}, {12'000, 1200, 700, false}, {17'000, 1700, 950, true}};
    const qint64 birth = fish->BirthTime;
    for (const auto& [after, x, y, out] : cases) {
        fish->BirthTime = birth - after;
        fish->Move();
        EXPECT_DOUBLE_EQ(fish->CurX, x);
        EXPECT_DOUBLE_EQ(fish->CurY, y);
        EXPECT_EQ(fish->IsOutOfScree(), out) << after;
    }
    // A birth still to come gives a negative X, 0.1 * -100, and doesn't count as having left.
    fish->BirthTime = birth + 100;
    fish->Move();
    EXPECT_DOUBLE_EQ(fish->CurX, -10);
    EXPECT_FALSE(fish->IsOutOfScree());
    // Without a path the fish counts as gone, wherever it is.
    fish->A = TFish::Unset;
    fish->Move();
    EXPECT_TRUE(fish->IsOutOfScree());
}

TEST_F(TFishGameFishTest, ItsSpriteLeavesOnceAndServesTheNextFish) {
    const auto first = Fish(1, 0.1, 0, 50);
    Held<TFishGameFish> sprite = SLogicsCore->PoolUIFish()->AcquireUITaskItem(Root, first);
    // The picture arrives some updates later, so the sprite is updated until it shows.
    ASSERT_TRUE(WaitUntil([&] {
        sprite->LogicsPerform();
        return Textures.Loaded() && Shown(*sprite)->GetPicture();
    }));
    EXPECT_EQ(Shown(*sprite)->X(), first->CurX);
    EXPECT_EQ(Shown(*sprite)->Y(), 50);

    int released = 0;
    SResourcesCore->OnGarbageCollector = [&] { ++released; };
    // An age beyond 20'000 puts X past 2000. Three updates follow, but the resources may be
    // released only once.
    first->BirthTime -= 20'000;
    for (int frame = 0; frame < 3; ++frame) sprite->LogicsPerform();
    EXPECT_FALSE(sprite->DisplayParent());
    EXPECT_EQ(released, 1);

    const TFishGameFish* before = sprite;
    // Leaves traces of use that the pool must wipe before the next fish.
    sprite->SetX(1000);
    sprite->SetScaleX(-1);
    sprite = nullptr;
    // The sprite can be acquired again after this update, once the holder has let it go.
    SLogicsCore->Update();
    const auto second = Fish(2, -0.1, 0, 80);
    sprite = SLogicsCore->PoolUIFish()->AcquireUITaskItem(Root, second);
    EXPECT_EQ(sprite, before);
    EXPECT_EQ(sprite->DisplayParent(), Root.Get());
    EXPECT_FALSE(Shown(*sprite)->GetPicture());
    EXPECT_EQ(sprite->X(), 0);
    sprite->LogicsPerform();
    EXPECT_EQ(Shown(*sprite)->Y(), 80);
}
} // namespace
