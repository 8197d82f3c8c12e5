/*
 * Declares a tooltip that shows and hides by visibility alone, and stays hidden while its cell has
 * no config.
 */
#pragma once

#include "Logics/Taboo/TabooDataCell.h"
#include "Rendering/Overlayers/TOverlayer.h"

// A forbidden skill.
class TTabooTip : public TOverlayer {
public:
    void Construct(TUIComponent* parent);
    void SetContext(TabooDataCell* cell);
    // At once.
    void Show() override { SetVisible(HasContext()); }
    void Hide() override { SetVisible(false); }

protected:
    // The cell is tested first, since asking a null one would fail.
    bool HasContext() const override { return FConFig && FConFig->ConfigureConfig(); }
    void EvaluationPerform_Context() override;

private:
    Ref<TabooDataCell> FConFig;
};
