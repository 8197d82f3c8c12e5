/*
 * Shows a forbidden skill's name in blue and its description in yellow below, where each %t
 * becomes a line break.
 */
#include "Rendering/Overlayers/TTabooTip.h"

#include "Logics/DatebaseVO/VO/DungeonRows.h"

namespace {
constexpr quint32 COLOR_Context_BLUE = 0xFF0096FF, COLOR_Context_YELLOW = 0xFFFFFF00;
} // namespace

void TTabooTip::Construct(TUIComponent* parent) {
    TOverlayer::Construct(parent);
    FMargins = {15, 15, 15, 15};
}

void TTabooTip::SetContext(TabooDataCell* cell) {
    FConFig = cell;
    Modify(); // the same cell can have other rows by now
}

void TTabooTip::EvaluationPerform_Context() {
    // Dereferenced without a check, so this relies on HasContext having found both the cell and
    // its config.
    const TTabooConfig& config = *FConFig->ConfigureConfig();
    AddText({}, {.Text = config.Name, .Color = COLOR_Context_BLUE});
    AddText(BoundsAlignDown(),
            {.Text = QString(config.Description).replace(u"%t"_s, u"\n"_s), .Color = COLOR_Context_YELLOW});
}
