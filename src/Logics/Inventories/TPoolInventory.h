#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Inventories/TEquipment.h"
#include "Logics/Inventories/TInventorySamples.h"

// What a reader acquires and nobody holds is taken back in the next frame.
class TPoolInventory : public TPoolAutomatic {
public:
    Ref<TEquipment> AcquireEquipment(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TEquipment>(identifier0, identifier1);
    }
    Ref<TAppliance> AcquireAppliance(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TAppliance>(identifier0, identifier1);
    }
    // These keep what they held before: set every field that counts.
    Ref<TEquipmentAppendAttribute> AcquireEquipmentAppendAttribute() {
        return InstanceAcquire<TEquipmentAppendAttribute>();
    }
    Ref<Inventories::TSuitEffect> AcquireSuitEffect() { return InstanceAcquire<Inventories::TSuitEffect>(); }
    Ref<TInventorySample> AcquireInventorySample() { return InstanceAcquire<TInventorySample>(); }

protected:
    void RegisterClasses() override {
        RegisterClass<TEquipment, &TEquipment::Reset>();
        RegisterClass<TAppliance, &TAppliance::Reset>();
        RegisterClass<TEquipmentAppendAttribute>();
        RegisterClass<Inventories::TSuitEffect>();
        RegisterClass<TInventorySample>();
    }
};
