/*
 * Checks that a tooltip gets its panel from the Common module and appears on the stage when shown.
 */
#include "Utilities/UI/TUtilityUIOverlayer.h"

#include "Foundation/Common/THint.h"
#include "Game.h"
#include "Modules.h"
#include "Rendering/Overlayers/TOverlayerHint.h"

namespace {
struct TUtilityUIOverlayerTest : Game {};

TEST_F(TUtilityUIOverlayerTest, ATooltipLiesOnTheCommonPanel) {
    LoadModules(u"-Common"_s);
    const auto tooltip = Create<TOverlayerHint>(nullptr);
    TheStage().AddChild(tooltip);
    TUtilityUIOverlayer::ResourcesDispatch(tooltip);
    THint hint;
    hint.SetCaption(u"Shuriken"_s);
    tooltip->SetContext(hint);
    tooltip->Render({100, 100});
    // This point lies 40 to the right of and 16 below the place given to Render, so a changed
    // colour means that the tooltip covers it.
    const QRgb before = TheStage().Snapshot().pixel(140, 116);
    tooltip->Show();
    EXPECT_NE(TheStage().Snapshot().pixel(140, 116), before);
}
} // namespace
