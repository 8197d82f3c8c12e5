/*
 * Checks making and advancing equipment, from the button to the server's answer. Both windows send
 * a request and act on the result code, where 0 means success: a made piece flies into the bag, an
 * advanced one closes its window.
 */
#include "Processors/Game/Lobby/Items/MakeEquip/TProcessorMakeEquip.h"

#include "Equipment.h"
#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"

using namespace CONST_NETWORK;

namespace {
// Gives fifty of each material and replaces two hooks. The first reports that a place in the bag
// is found; the second notes the flying item in Flown, where 0 means that nothing has flown.
struct TProcessorMakeEquipTest : EquipmentWindow {
    TProcessorMakeEquipTest() {
        AddTable<TEquipGenerate>(u"EquipGenerate"_s);
        AddTable<TEquipUpgrade>(u"EquipUpgrade"_s);
        for (const quint32 material : {14100101, 14100102, 14100103, 14100105}) Give(material, material, 50);
        Parameters->OnQueryShortcutCoordinate = [](auto, auto, TCoordinate&) { return true; };
        Parameters->OnEffectAcquireInventory = [this](auto*, TInventory* item, auto*) { Flown = item->IDTemplate; };
    }
    quint32 Flown = 0;
};

TEST_F(TProcessorMakeEquipTest, WhatIsMadeFliesIntoTheBag) {
    const auto window = Open<TProcessorMakeEquip>(u"-MakeEquip"_s);
    Do(u"Criar"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Equip_Make), 14200011u);
    TheServer.Answer(*window, PACKETID_SC_Equip_Make, quint32(0));
    EXPECT_EQ(std::exchange(Flown, 0), 14200011u);
    // The same answer without a request before it. The window has to remember that it asked, or it
    // would show another window's work as its own.
    TheServer.Answer(*window, PACKETID_SC_Equip_Make, quint32(0));
    EXPECT_EQ(Flown, 0u) << "this one the smithy has made";
}

TEST_F(TProcessorMakeEquipTest, APieceAdvancesOnceHeAgrees) {
    const auto window = Open<TProcessorEquipAdvanced>(u"-MakeEquipAdv"_s);
    EXPECT_FALSE(Part("BTN_Work_0").Visible());
    window->ShortcutOpens(Give(14200002, 8));
    // The later piece replaces the first, so the request has to name 7 and not 8.
    window->ShortcutOpens(Give(14200001, 7));
    Run();
    EXPECT_EQ(Text("TF_Name"), u"Espada de Aprendiz"_s);
    Do(u"Avançar"_s);
    // Nothing is sent until he agrees to the question.
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    EXPECT_EQ(TheServer.Take<TInventoryKey>(PACKETID_CS_Equip_Advanced).Identifier1, 7u);
    TheServer.Answer(*window, PACKETID_SC_Equip_Advanced, quint32(3));
    EXPECT_EQ(TakeTold(), u"!Error Code: 3"_s);
    EXPECT_EQ(Closed, 0);
    // A failed attempt leaves the window open and usable, so the whole way can be gone again.
    Do(u"Avançar"_s);
    Agree();
    TheServer.Take<TInventoryKey>(PACKETID_CS_Equip_Advanced);
    TheServer.Answer(*window, PACKETID_SC_Equip_Advanced, quint32(0));
    EXPECT_EQ(Closed, 1);
}
} // namespace
