#pragma once

#include "Components/Standard/TUISlot.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Platform/Display/TextField.h"

// A row of an equipment list: an item with its name and a line below it, and a box to tick where the list needs one.
// Lists take them from `SLogicsCore->PoolUISingleEquipment()`, hold them as long as they show them, and unselect the
// others when one is clicked.
class TSingleEquip : public TPooled<TUIComponent> {
public:
    void Construct(TUIComponent* owner, const QString& className = {});

    std::function<void(TSingleEquip&, TInventory&)> OnClick;
    TUISlot& Slot() const { return *FSlot; } // for its tooltip and its level
    TextField* TF_TalismanName() const { return FName.Get(); }

    void SetEquip(TInventory* item, const QString& name, const QString& level, quint32 quality, bool keepFrame = false);
    Ptr<TInventory> Context() const { return FSlot->Context(); }
    void RefeshLevelText(); // after an upgrade
    void UpdateSingleEquip() { FSlot->Update(); }
    void OnSelect(); // as if it were clicked

    bool BClick() const { return FClicked; } // looks selected, and doesn't heed the pointer
    void SetBClick(bool clicked);
    bool BSelect() const { return FSelectable; } // by a click
    void SetBSelect(bool selectable);
    bool IsSelected() const { return FTicked; }
    void SetIsSelected(bool ticked);

    void Release(); // for the pool. It keeps whether it is selected, and can be

private:
    void Reset();
    void Tick(bool ticked);
    void Show(int frame);
    void CellOnOver();
    void CellOnOut();
    void ButtonOnUntick() { Tick(false); }
    void ButtonOnTick() { Tick(true); }

    Ptr<TimelineClip> FClip;
    Ptr<TextField> FName, FLevel;
    Ptr<DisplayContainer> FTickedMark, FUntickedMark;
    TUISlot* FSlot = nullptr;
    bool FClicked = false, FSelectable = true, FTicked = false;
};

class TPoolUISingleEquipment : public TPoolAutomatic {
public:
    // One that was used before keeps the owner and the looks that it was made with.
    Ref<TSingleEquip> AcquireUISingleEquipment(TUIComponent* owner, const QString& className = {}) {
        return InstanceAcquire<TSingleEquip>(owner, className);
    }

protected:
    void RegisterClasses() override { RegisterClass<TSingleEquip, &TSingleEquip::Release>(); }
};
