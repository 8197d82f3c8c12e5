#pragma once

#include "Components/HyperStrings/TUIHyperStringMarquee.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Processors/Game/Common/TProcessorOverView.h"

// Announcements: they pass one after the other, two at a time below each other.
class TProcessorMarquee : public TProcessorOverView {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    void StartMarquee(THyperString* message); // none only shows again what runs
    void SetBelow(bool below);                // at the stage's lower edge, so that a window keeps its head free
    void HideMarquee() { SetVisible(false); } // until the next one; they go on meanwhile

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    static constexpr qint32 CAPACITY_BARS = 2;

    QList<Held<THyperString>> FHyperStrings; // waiting, oldest first
    std::array<Ref<TUIHyperStringMarquee>, CAPACITY_BARS> FUIHyperStringMarquees;
};
