/*
 * Checks that the root draws the cursor of the component holding the mouse capture. A query
 * callback supplies the animation, the root adds it to the container which that component names,
 * and each frame updates the core before rendering.
 */
#include "Foundation/UI/TUIRoot.h"

#include "Foundation/Resources/TTexture.h"
#include "Foundation/UI/TUICore.h"
#include "Game.h"

namespace {
struct TRole : TUIComponent {
    quint32 Cursor() const override { return 1; }
    // Names the parent, so the cursor becomes a sibling of the role in the scene.
    TUIComponent* CursorDisplayObject() const override { return Parent(); }
};

struct TUIRootTest : Game {
    ~TUIRootTest() override { Root->Discard(); }
    void Frame() {
        Core->Update();
        Root->Render();
    }
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
};

TEST_F(TUIRootTest, DrawsTheCursorOfWhoeverHoldsTheCapture) {
    const auto sword = Create<TAnimationSequence>(0);
    const auto frame = Create<TAnimationFrame>(Create<Picture>(20, 20));
    frame->Pivot() = {5, 8};
    sword->FrameAppend(frame);
    Root->OnQuerySequenceCursor = [&](auto*, quint32, quint32 cursor, TQueryAnimationSequence& answer) {
        if (cursor == 1) answer.SetValue(sword.Get());
    };
    const auto scene = Create<TUIComponent>(Root.Get());
    const auto role = Create<TRole>(scene.Get());

    TheStage().PointerMove({100, 50});
    Core->MouseCaptureSet(role);
    Frame();
    ASSERT_EQ(scene->Count(), 2);
    const DisplayNode* cursor = scene->ChildAt(1);
    // The pivot lies on the pointer: (100, 50) less (5, 8) is (95, 42).
    EXPECT_EQ(cursor->BoundsIn(&TheStage()).topLeft(), QPointF(95, 42));

    // A role that is gone takes its cursor with it.
    role->Discard();
    // The stage's own cursor is back at once, while the drawn one is checked after the next frame.
    EXPECT_TRUE(TheStage().CursorShown());
    Frame();
    EXPECT_EQ(scene->Count(), 0);
}
} // namespace
