#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Items/TItem.h"

class TPoolItem : public TPoolAutomatic {
public:
    Ref<TItem> AcquireItem() { return InstanceAcquire<TItem>(); } // set all its fields: they keep what was there before

protected:
    void RegisterClasses() override { RegisterClass<TItem>(); }
};
