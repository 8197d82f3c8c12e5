/*
 * Takes a talisman through its window tab by tab: worn, taken off, upgraded, transformed and
 * dissolved, with the requests checked at the fake server. Turn has to come before Do, because it
 * opens the tab that holds the button and runs it once. Steps that cost gold or destroy the
 * talisman send nothing until Agree confirms them.
 */
#include "Processors/Game/Lobby/Items/Talisman/TProcessorTalisman.h"

#include "Equipment.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Items/Talisman/TalismanPackets.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorTalismanTest : EquipmentWindow {
    TProcessorTalismanTest() {
        // The tables are filled before a test opens the window.
        AddTable<TTreasureUpgrade>(u"TreasureUpgrade"_s);
        AddTable<TTreasureLevelup>(u"TreasureLevelup"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
    }
    void Turn(int tab) {
        Click(u"MC_Tab_%1"_s.arg(tab));
        Run();
    }
};

TEST_F(TProcessorTalismanTest, WornAndTakenOff) {
    Wear(14200104, 7);
    // The worn talisman has the identifier 7 and this one 8, so the request to mount shows which
    // was picked.
    const TInventory* spare = Give(14200101, 8);
    const auto window = Open<TProcessorTalisman>(u"-Talisman"_s, MountArguments(0x0305u));
    Neighbour<TProcessorHeros>();
    TheServer.Forget();
    Turn(TProcessorTalisman::TAB_Transition);
    Do(u"Transformar"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it would lie in the place of another kind, and couldn't be taken off";
    Turn(TProcessorTalisman::TAB_Equip);
    Do(u"Retirar"_s);
    const auto off = TheServer.Take<THeroDismountRequest>(PACKETID_CS_Heros_Dismount);
    EXPECT_EQ(off.Hero, Hero->Identifier());
    // Taking off names the slot, while putting on names the item by its identifier.
    EXPECT_EQ(off.Slots, QList<quint8>{quint8(CONST_INVENTORY::CATEGORYSECOND_TreasureLife)});
    Pick(*spare);
    Do(u"Equipar"_s);
    const auto on = TheServer.Take<THeroMountPacket>(PACKETID_CS_Heros_Mount);
    EXPECT_EQ(on.Hero, Hero->Identifier());
    EXPECT_EQ(on.Identifier1, 8u);
}

TEST_F(TProcessorTalismanTest, ItGrowsIsRebornAndDissolves) {
    TInventory* talisman = Give(14200101, 8);
    Give(14100121, 1, 20);
    Give(14100122, 2, 1);
    const auto window = Open<TProcessorTalisman>(u"-Talisman"_s);
    // Forgets what opening the window has left here, so that the list below holds the upgrade's
    // entry alone.
    Missed.clear();
    Turn(TProcessorTalisman::TAB_Upgrade);
    Do(u"Melhorar"_s);
    EXPECT_TRUE(TheServer.Silent()) << "gold is asked for first";
    Agree();
    EXPECT_EQ(TheServer.Take<TTalismanUpgradeRequest>(PACKETID_CS_TalismanUpgradeRequest).Times, 1u);
    // TProcessorHeros is turned to even after this code, which the player sees as an error.
    TheServer.Answer(*window, PACKETID_SC_TalismanUpgradeResponse, quint8(200));
    EXPECT_EQ(TakeTold(), u"!Error Code: 200"_s);
    EXPECT_EQ(Missed, QStringList{u"TProcessorHeros"_s}) << "whose attributes may have changed";

    Turn(TProcessorTalisman::TAB_Transition);
    // The second choice, counted from 0, leads from 14200101 to 14200103.
    Click("MC_Choice_1");
    Run();
    Do(u"Transformar"_s);
    EXPECT_EQ(TheServer.Take<TTalismanTransitionRequest>(PACKETID_CS_TalismanTransitionRequest).IDTemplate, 14200103u);
    TheServer.Answer(*window, PACKETID_SC_TalismanTransitionResponse, quint8(0));

    Turn(TProcessorTalisman::TAB_LevelUp);
    EXPECT_FALSE(Part("BTN_Work_0").Visible());
    talisman->UpgradingLevel = 3;
    // The button follows the item itself: the level is changed directly, and the next run shows
    // it.
    Run();
    EXPECT_TRUE(Part("BTN_Work_0").Visible());

    Turn(TProcessorTalisman::TAB_Resolve);
    Do(u"Decompor"_s);
    EXPECT_TRUE(TheServer.Silent()) << "he may have worked on it for long";
    Agree();
    EXPECT_EQ(TheServer.Take<TInventoryKey>(PACKETID_CS_TalismanResolveRequest).Identifier1, 8u);
    TheServer.Answer(*window, PACKETID_SC_TalismanResolveResponse, quint32(0), quint32(2));
    Do(u"Combinar"_s);
    // Combining sends a template number, whereas dissolving named the single item by identifier 8.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TalismanCombinRequest), 14200101u);
}
} // namespace
