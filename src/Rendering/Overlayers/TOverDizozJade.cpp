/*
 * Adds the growth of a master stone below the general text for goods: its level and, as long as a
 * next level exists, the experience gathered and whether the seal is open.
 */
#include "Rendering/Overlayers/TOverDizozJade.h"

#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Resources/Strings/STRING_OVERLAYER.h"

using namespace STRING_OVERLAYERJADE;

QList<quint32> TOverDizozJade::ContextSnapshot() const {
    return TOverlayerAppliance::ContextSnapshot() << FContext->CurJadeExp << FContext->CurUnlock;
}

void TOverDizozJade::EvaluationPerform_Context() {
    TOverlayerAppliance::EvaluationPerform_Context();
    const auto row = FindRow<TMasterStone>(FContext->IDTemplate);
    if (!row) return;
    AddDividingLine(GAP_Medium);
    AddText(BoundsAlignDown(GAP_Medium), Labelled(FORMAT_Level, row->Level));
    // NextId 0 marks the last level: nothing is left to gather experience for, so the text ends
    // here.
    if (row->NextId == 0) return;
    AddText(BoundsAlignDown(), Labelled(FORMAT_Experience, FContext->CurJadeExp, row->NeedExp));
    AddText(BoundsAlignDown(), {.Text = FContext->CurUnlock ? STRING_SealOpen : STRING_SealShut,
                                .Color = FContext->CurUnlock ? COLOR_Context_03 : COLOR_Context_Invalid});
}
