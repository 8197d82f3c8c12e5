/*
 * Plays the accessory trial window against a pretended server: clicks go in, and the requests
 * sent, the texts shown and the campaign data left behind are checked. The fixture loads the
 * tables and adds a hero of level 60 before it opens the window, then answers the base info, so
 * each test starts with three campaigns known. Campaign data lives in SLogicsCore, where the tests
 * also read and change it past the window.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TProcessorTransmigrationAccessory.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONACCESSORY.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace STRING_TRANSMIGRATIONACCESSORY;

namespace {
struct TProcessorTransmigrationAccessoryTest : Lobby {
    TProcessorTransmigrationAccessoryTest() {
        AddTable<TNewornament_config>(u"Newornament_config"_s);
        AddTable<TNewornament_battle>(u"Newornament_battle"_s);
        AddTable<TNewornamentGenerate>(u"NewornamentGenerate"_s);
        AddTable<TOrnamentBuildConsume>(u"OrnamentBuildConsume"_s);
        AddTable<TArticle>(u"Article"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        const auto hero = Create<THero>();
        hero->Level = 60;
        SLogicsCore->Character()->Heros.Add(hero);
        Window = Open<TProcessorTransmigrationAccessory>(u"-TransmigrationAccessory"_s);
        TheServer.Answer(*Window, PACKETID_SC_TransmigrationAccessory_BaseInfo_Ret, 0,
                         QList<TAccessoryCampaign>{{1, 0, 1002, 0}, {2, 0, 0, 0}, {3, 0, 0, 0}});
    }
    // Refers to the live campaign and not to a copy, so a test can write a state into it. The base
    // info must have been answered before, as the pointer is dereferenced unchecked.
    TAccessoryCampaign& Campaign() {
        return *SLogicsCore->TransmigrationAccessoryData()->GetAccessoryCampaignByCampaignId(1);
    }
    bool Glows = false;
    Ref<TProcessorTransmigrationAccessory> Window;
};

TEST_F(TProcessorTransmigrationAccessoryTest, StagesAreWonOneAfterTheOther) {
    EXPECT_TRUE(Glows);
    Click(u"mc_Campaigns/mc_Campaign/MC_Row_2/btn_Enter"_s); // from level 70 on
    EXPECT_FALSE(Part(u"mc_Campaigns/mc_Stage"_s).Visible());
    Click(u"mc_Campaigns/mc_Campaign/MC_Row_0/btn_Enter"_s);
    Click(u"mc_Campaigns/mc_Stage/MC_Row_1/btn_Fight"_s); // not yet
    EXPECT_TRUE(TheServer.Silent());
    Click(u"mc_Campaigns/mc_Stage/MC_Row_0/btn_Auto"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TransmigrationAccessory_AutoFight_Req), 1001u);
    // The id 14100105 comes twice, so its 2 and 3 are told as one entry of 5 beside the other 5:
    // two entries for three rewards.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationAccessory_AutoFight_Ret, 0,
                     TAccessorySwept{1, 1001, {{1, 14100105, 2}, {1, 14100106, 5}, {1, 14100105, 3}}});
    const auto told = Shown<TUIWindowInformation>();
    EXPECT_EQ(told->Text(), u"Prova 1 vencida!\nPresa de Raposa *5,Pena de Garça *5"_s);
    told->SetVisible(false);
    EXPECT_EQ(Campaign().CurStageId, 1001u);
    EXPECT_FALSE(Glows);
    Click(u"mc_Campaigns/mc_Stage/MC_Row_1/btn_Fight"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TransmigrationAccessory_Challenge_Req), 1002u);
    // The result says success, yet a stage that the tables don't know must not become the current
    // one.
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationAccessory_Challenge_Ret, 0, 9999u); // no such stage
    EXPECT_EQ(Campaign().CurStageId, 1001u);
    // With 1004 won, the fifth stage is next and stands in row 0 of its page. Mounting again makes
    // the window choose the page from the changed data.
    Campaign().CurStageId = 1004;
    Window->Mount();
    EXPECT_TRUE(Part(u"mc_Campaigns/mc_Stage/MC_Row_0/btn_Fight"_s).ButtonMode()) << "the fifth stage, on its page";
}

TEST_F(TProcessorTransmigrationAccessoryTest, MakesWhatThereIsMaterialFor) {
    TheServer.Forget();
    Click(u"tab_1"_s);
    Click(u"mc_MakeEquip/MC_Row_0/btn_Make"_s);
    EXPECT_TRUE(TheServer.Silent());
    const auto items = RowItems::Make({14100105, 14100106}, {5, 5});
    for (qint32 i = 0; i < 2; ++i) SLogicsCore->Character()->GetBackpackByIndex(2).Add(items.GetInventoryByIndex(i));
    // The items went into the backpack without any server answer, so the tab is left and entered
    // anew before its buttons are pressed.
    Click(u"tab_0"_s);
    Click(u"tab_1"_s);
    Click(u"mc_MakeEquip/MC_Row_1/btn_Make"_s);
    Click(u"mc_MakeEquip/MC_Row_0/btn_Make"_s); // one at a time
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TransmigrationAccessory_MakeAccessory_Req), 14200202u);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_TransmigrationAccessory_MakeAccessory_Ret, 0);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_MakeSuccess);
    // The argument picks the panel to open with. It holds for this one visit: a later Mount
    // without arguments starts at the campaigns again.
    Window->Mount(MountArguments(2u));
    EXPECT_TRUE(Part(u"mc_Upgrade"_s).Visible());
    Window->Unmount();
    Window->Mount();
    EXPECT_TRUE(Part(u"mc_Campaigns"_s).Visible());
}
} // namespace
