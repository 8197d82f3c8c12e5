#pragma once

#include "Platform/Display/TextField.h"
#include "Processors/TProcessorGame.h"

// A small component on one clip of a window that shows one thing at a time: a member of a list, an entry of a ranking.
// It is bound to its clip once and filled as often as needed, so a pool can hand it out again.
//
//     cell->SetResource(row);
//     cell->Init();
//     cell->SetContext(member);
//     cell->Update();
class TProcessorUIResourceTemplate : public TProcessorGame {
public:
    DisplayContainer* Resource() const { return FResource; }
    void SetResource(DisplayContainer* resource) { FResource = resource; }
    Object* Context() const { return FContext; }
    void SetContext(Object* context) { FContext = context; } // none: nothing to show

    void Init() {
        UIDispatch();
        UILocations();
    }
    void Update() { UpdateUI(); }
    // Empties the texts that lie directly in the clip.
    virtual void Reset() {
        for (const auto& child : FResource->Children())
            if (auto* text = dynamic_cast<TextField*>(child.Get())) text->SetText({});
    }

protected:
    virtual void UIDispatch() {} // adds the clip and finds its parts
    virtual void UILocations() { Reset(); }
    virtual void UpdateUI() {}

private:
    Ref<DisplayContainer> FResource;
    Ref<Object> FContext;
};
