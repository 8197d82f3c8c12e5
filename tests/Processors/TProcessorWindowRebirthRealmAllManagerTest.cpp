/*
 * Drives the RebirthRealm window through its panels and checks what it sends, tells and keeps in
 * RebirthRealmBaseData. The fixture answers the history request that opening sends; a test then
 * calls Start to give the state of the day, since that decides which groups, fights and turns are
 * allowed. The tests cover the binding to one group a day, the turntable, and the automatic fight
 * with the samsara upgrade.
 */
#include "Processors/Game/Lobby/Trials/RebirthRealm/TProcessorWindowRebirthRealmAllManager.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_REBIRTHREALM.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace STRING_REBIRTHREALM;
using namespace STRING_TONGLING;

namespace {
struct TProcessorWindowRebirthRealmAllManagerTest : Lobby {
    enum : quint32 { Petal = 14111299 };
    TProcessorWindowRebirthRealmAllManagerTest() {
        AddTable<TRebirth_battle>(u"Rebirth_battle"_s);
        AddTable<TRebirth>(u"Rebirth"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorWindowRebirthRealmAllManager>(u"-RebirthRealm"_s);
        TheServer.Take(PACKETID_CS_RebirthMirror_HistoryInfo_Req);
        // One entry for each group from 1 to 4. Group 4 has reached 402, its second stage, while
        // group 5 lies past the end and so counts as not passed.
        TheServer.Answer(*Window, PACKETID_SC_RebirthMirror_HistoryInfo_Ret, TRebirthHistory{{0, 0, 0, 402}});
    }
    // Gives the state of a day. Group 0 means that none is chosen yet, and the first field follows
    // from it. A stage is its group times 100 plus its place, so 503 is the third of group 5. The
    // last list holds the {17, 0.125} that the turntable test wins.
    void Start(quint32 group, quint32 passed, quint32 turns) {
        TheServer.Answer(
            *Window, PACKETID_SC_RebirthRealm_AttributeInitili_Ret, 0,
            TRebirthState{group != 0, group, passed, turns, 1, {{16, 30}}, {{16, 30}, {17, 0.125}, {4, 5}}});
    }
    // Panel 0 has the tiers, 1 the samsara, 2 the stages, 3 the turntable and 4 the groups of a
    // tier.
    bool Shows(int panel) { return Part(u"MC_Panel_%1"_s.arg(panel)).Visible(); }
    bool Glows = false;
    Ref<TProcessorWindowRebirthRealmAllManager> Window;
};

TEST_F(TProcessorWindowRebirthRealmAllManagerTest, OneGroupADayUntilItsLastStage) {
    Start(0, 0, 0);
    EXPECT_TRUE(Glows);
    Click(u"MC_Panel_0/MC_Tier_1/Btn_Enter"_s);
    Click(u"MC_Panel_4/MC_Group_1/Btn_Enter"_s);
    EXPECT_TRUE(Shows(2));
    // The state comes while the stages are open and must not lead away from them, or the next
    // clicks would miss.
    Start(0, 0, 0); // a day begins
    Click(u"MC_Panel_2/Btn_Fight"_s);
    Click(u"MC_Panel_2/Btn_Fight"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_RebirthRealm_Combat_Req), 5u);
    EXPECT_TRUE(TheServer.Silent()) << "waits for the answer";
    TheServer.Answer(*Window, PACKETID_SC_RebirthRealm_Combat_Ret, 0, TRebirthFought{501, 501, 0});
    EXPECT_FALSE(Glows);
    // The argument names the panel to open, here the stages instead of the tiers.
    Window->Mount(MountArguments(2u)); // back from the battle
    EXPECT_TRUE(Shows(2));
    EXPECT_TRUE(Part(u"MC_Panel_2/MC_Stage_0/MC_Passed"_s).Visible());

    Click(u"Btn_Back"_s);
    Click(u"MC_Panel_0/MC_Tier_1/Btn_Enter"_s);
    // In tier 1, place 0 is group 4 and place 1 is group 5. The fight has bound the day to 5, so 4
    // is refused.
    Click(u"MC_Panel_4/MC_Group_0/Btn_Enter"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + NotComeIn);
    Start(5, 503, 2);
    Click(u"MC_Panel_4/MC_Group_1/Btn_Enter"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + Throuded);
}

TEST_F(TProcessorWindowRebirthRealmAllManagerTest, TheTurntableAddsWhatItStopsAt) {
    Start(5, 501, 2);
    Click(u"MC_Panel_0/Btn_DestinyCorona"_s);
    Click(u"MC_Panel_3/Btn_Begin"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + TONGLING_52) << "not through yet";
    Start(5, 503, 1);
    Click(u"MC_Panel_3/Btn_Begin"_s);
    TheServer.Forget();
    // The prize is held back while the turntable moves: the list still has one entry right after
    // the answer and gets its second when it stops. The 0 is the number of turns left, which is
    // why the next click is refused.
    TheServer.Answer(*Window, PACKETID_SC_RebirthRealm_turntable_Ret, 0, TRebirthTurned{{17, 0.125}, 0});
    const auto& won = SLogicsCore->RebirthRealmBaseData()->AddAttributeVec1_Obj;
    EXPECT_EQ(won.size(), 1);
    for (int i = 0; i < 100; ++i) Run();
    ASSERT_EQ(won.size(), 2);
    EXPECT_EQ(won[1].num, 0.125);
    EXPECT_TRUE(TakeTold().endsWith(u"12.5%"_s));
    Click(u"MC_Panel_3/Btn_Begin"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + TONGLING_51);
    // 12.9 is cut, not rounded, whereas the share 0.125 was told as 12.5%.
    EXPECT_EQ(TProcessorWindowRebirthRealmAllManager::AmountText(12.9), u"12"_s);
}

TEST_F(TProcessorWindowRebirthRealmAllManagerTest, FightsByItselfAndRaisesTheSamsara) {
    Start(0, 0, 0);
    Click(u"MC_Panel_0/MC_Tier_1/Btn_Enter"_s);
    Click(u"MC_Panel_4/MC_Group_1/Btn_Auto"_s); // never passed before
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Panel_4/MC_Group_0/Btn_Auto"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_RebirthMirror_AutoFightReq), 4u);
    TheServer.Answer(*Window, PACKETID_SC_RebirthMirror_AutoFightRet, 0, TRebirthAutoFought{0, 4, 402});
    EXPECT_TRUE(Part(u"MC_Countdown"_s).Visible());
    // The countdown needs both the timing core and the frames. The limit of 400 keeps a countdown
    // that doesn't end from hanging the test; the check of the message would then fail.
    for (int i = 0; i < 400 && Part(u"MC_Countdown"_s).Visible(); ++i) {
        STimingCore->Update();
        Run();
    }
    EXPECT_EQ(Shown<TUIWindowInformation>()->Text(),
              u"A luta automática chegou à prova 2 e trouxe 4 x Pergaminho do Samsara."_s);
    Click(*Shown<TUIWindowInformation>()->ButtonOK());
    TheServer.Take(PACKETID_CS_RebirthMirror_HistoryInfo_Req);

    Click(u"Btn_Back"_s);
    Click(u"MC_Panel_0/Btn_SixRebirth"_s);
    Click(u"MC_Panel_1/Btn_Upgrade"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + TONGLING_54);
    // Read from the data, so the test holds when the table asks for another number of petals.
    const auto need = quint32(SLogicsCore->RebirthRealmBaseData()->SixSamsaraStuffNum());
    SLogicsCore->Character()->Appliances().Add(RowItems::Make({Petal}, {need}).GetInventoryByIndex(0));
    Click(u"MC_Panel_1/Btn_Upgrade"_s);
    TheServer.Take(PACKETID_CS_RebirthRealm_Upgrade_Req);
    TheServer.Answer(*Window, PACKETID_SC_RebirthRealm_Upgrade_Ret, 0, 2u);
    EXPECT_EQ(TakeTold(), u"~"_s + TONGLING_53);
}
} // namespace
