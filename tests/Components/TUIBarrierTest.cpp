/*
 * Lays a half-transparent black barrier over a green window and checks that, once visible, it
 * takes the pointer and darkens the picture.
 */
#include "Components/Standard/TUIBarrier.h"

#include "Game.h"

namespace {
struct TUIBarrierTest : Game {};

TEST_F(TUIBarrierTest, KeepsThePointerFromWhatLiesUnderIt) {
    const auto window = Create<TUIComponent>(nullptr);
    window->Graphics().BeginFill(Qt::green);
    window->Graphics().DrawRect(0, 0, 100, 100);
    const auto barrier = Create<TUIBarrier>(nullptr);
    barrier->SetWidth(1250);
    barrier->SetHeight(650);
    barrier->SetColor(0x80000000);
    barrier->Init();
    TheStage().AddChild(window);
    TheStage().AddChild(barrier);
    EXPECT_EQ(TheStage().NodeUnder({50, 50}), window);
    barrier->SetVisible(true);
    EXPECT_EQ(TheStage().NodeUnder({50, 50}), barrier);
    // Black with an alpha of 128 out of 255 leaves 127 of the green's 255.
    EXPECT_EQ(qGreen(TheStage().Snapshot().pixel(50, 50)), 127);
}
} // namespace
