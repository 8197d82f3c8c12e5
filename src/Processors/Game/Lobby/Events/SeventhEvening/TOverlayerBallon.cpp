/*
 * Fills the balloon tooltip from top to bottom: the price, or the free text when the price is not
 * above zero, then the ranges of hearts and magpies, then a line for each item that may be inside.
 */
#include "Processors/Game/Lobby/Events/SeventhEvening/TOverlayerBallon.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_SEVENTHEVENING.h"

using namespace STRING_SEVENTHEVENING;

void TOverlayerBallon::EvaluationPerform_Context() {
    const TSeventhEveningBallon& ballon = *FBallon;
    AddText({}, {.Text = ballon.Price > 0 ? FORMAT_BalloonPrice.Arg(ballon.Price) : QString(STRING_FreeBalloon),
                 .Size = 14});
    AddText(BoundsAlignDown(4),
            {.Text = FORMAT_Gives.Arg(ballon.MinHeart, ballon.MaxHeart, ballon.MinMagpie, ballon.MaxMagpie),
             .Color = 0xFFFFFFFF});
    // The OR fills the top byte, so a table colour of 0x00FF00 is drawn as 0xFF00FF00.
    for (const auto& item : ballon.Inventories)
        AddText(BoundsAlignDown(2), {.Text = FORMAT_InBalloon.Arg(item->Name, item->Quantity),
                                     .Color = 0xFF000000 | CONST_COMMON::QUALITYCOLOR_INDEX[item->Quality]});
}
