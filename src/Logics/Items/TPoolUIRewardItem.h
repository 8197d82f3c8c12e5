#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Items/TItem.h"

// A cell of a reward screen: one reward, and what the screen draws of it.
class TUIRewardItem : public TPooled<TUIComponent> {
public:
    Ptr<TItem> Item() const { return FItem.Get(); }
    void SetItem(TItem* item) { FItem = item; }

    void Release() {
        FItem = nullptr;
        RemoveChildren();
    }

private:
    Held<TItem> FItem;
};

class TPoolUIRewardItem : public TPoolAutomatic {
public:
    // One that was used before keeps the parent that it was made for.
    Ref<TUIRewardItem> AcquireUIRewardItem(TUIComponent* parent) { return InstanceAcquire<TUIRewardItem>(parent); }

protected:
    void RegisterClasses() override { RegisterClass<TUIRewardItem, &TUIRewardItem::Release>(); }
};
