/*
 * Clicks, ticks and releases one equipment cell taken from the pool of SLogicsCore. The fixture
 * builds a UI core and root on the stage for it, and Fill gives it an item. The tests then read
 * the result from the clip's frame, the cell's flags and its context.
 */
#include "Components/Equipment/TSingleEquip.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Modules.h"
#include "Resources/Constants/CONST_TALISMAN.h"

using namespace CONST_TALISMAN;

namespace {
struct TSingleEquipTest : Game {
    TSingleEquipTest() {
        LoadModules(u"-Common"_s);
        // Acquired in the body because member initialisers run before the modules are loaded.
        Cell = Acquire();
    }
    ~TSingleEquipTest() override { Root->Discard(); }
    Ref<TSingleEquip> Acquire() { return SLogicsCore->PoolUISingleEquipment()->AcquireUISingleEquipment(Root.Get()); }
    TimelineClip& Clip() { return dynamic_cast<TimelineClip&>(*Cell->ChildAt(0)); }
    void Fill() { Cell->SetEquip(Item, u"Espada"_s, u"Nv.1"_s, 3); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Held<TAppliance> Item = SLogicsCore->PoolInventory()->AcquireAppliance(0, 7);
    Ref<TSingleEquip> Cell;
};

TEST_F(TSingleEquipTest, AClickSelectsItOnceThereIsAnItem) {
    int clicks = 0;
    // Counts a click just when the handler is given the very item that was set.
    Cell->OnClick = [&](TSingleEquip&, TInventory& item) { clicks += &item == Item; };
    Click(*Cell->TF_TalismanName());
    EXPECT_EQ(Clip().CurrentFrame(), MC_Frame_disabled);
    EXPECT_EQ(clicks, 0);
    Fill();
    Click(*Cell->TF_TalismanName());
    EXPECT_TRUE(Cell->BClick());
    // Setting the item again brings the clip back to its normal frame, so the next click starts
    // from there.
    Fill();
    EXPECT_EQ(Clip().CurrentFrame(), MC_Frame_Normal);
    Cell->SetBSelect(false);
    Click(*Cell->TF_TalismanName());
    EXPECT_EQ(Clip().CurrentFrame(), MC_Frame_Normal);
    EXPECT_EQ(clicks, 2) << "it is told also when it can't be selected";
}

TEST_F(TSingleEquipTest, TheBoxIsTickedAndUnticked) {
    Fill();
    Cell->SetBClick(true);
    Cell->SetIsSelected(true);
    EXPECT_FALSE(Cell->BClick());
    // The box starts ticked, so the first click unticks it and the second ticks it again.
    for (const bool ticked : {false, true}) {
        Click(*Clip().Part(RESOURCE_Link_MC_Option.View()));
        EXPECT_EQ(Cell->IsSelected(), ticked);
    }
}

TEST_F(TSingleEquipTest, ThePoolTakesBackWhatNobodyHolds) {
    // The fixture's Ref doesn't keep the cell out of the pool; this Held does. Once it is dropped,
    // the next Update takes the cell back and empties it, though Cell still points to it.
    Held<TSingleEquip> held(Cell);
    Fill();
    SLogicsCore->Update();
    EXPECT_TRUE(Cell->Context());
    EXPECT_NE(Acquire(), Cell);
    held = nullptr;
    SLogicsCore->Update();
    EXPECT_FALSE(Cell->Context());
    EXPECT_TRUE(Cell->TF_TalismanName()->Text().isEmpty());
}
} // namespace
