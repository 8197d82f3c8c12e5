#include "Utilities/UI/TUtilityUIOverlayer.h"

#include "Foundation/Common/THint.h"
#include "Game.h"
#include "Modules.h"
#include "Rendering/Overlayers/TOverlayer.h"

namespace {
struct TUtilityUIOverlayerTest : Game {};

TEST_F(TUtilityUIOverlayerTest, ATooltipLiesOnTheCommonPanel) {
    LoadModules(u"-Common"_s);
    const auto tooltip = Create<TOverlayer>(nullptr);
    TheStage().AddChild(tooltip);
    TUtilityUIOverlayer::ResourcesDispatch(tooltip);
    tooltip->SetMarkedUpText(u"Shuriken"_s);
    tooltip->Render({100, 100});
    const QRgb before = TheStage().Snapshot().pixel(120, 116);
    tooltip->Show();
    EXPECT_NE(TheStage().Snapshot().pixel(120, 116), before);
}
} // namespace
