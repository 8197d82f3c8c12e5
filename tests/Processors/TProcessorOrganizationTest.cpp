/*
 * Walks the guild window through its whole life: joining or founding a guild, ruling its members,
 * leaving it, upgrading and donating, entering activities, tending the tree and giving out the
 * depot. The guild record lives in SLogicsCore, and server packets sent through Answer() change
 * it, while the window redraws and asks for what it lacks. Listeners in the fixture note what the
 * lobby is told. Requests must be taken or forgotten before a test can expect silence, so most
 * steps end by clearing them.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorOrganization.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/OrganizationalWarPackets.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Rows.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
// Makes a member from what the tests look at. Duty 2 is the leader, 1 the deputy, 0 a plain
// member.
TBaseOrganizationMember Member(quint32 identifier, const QString& name, quint32 duty = 0) {
    TBaseOrganizationMember member;
    member.Identifier1 = identifier;
    member.PlayerName = name;
    member.OrgDuties = duty;
    return member;
}

struct TProcessorOrganizationTest : Lobby {
    TProcessorOrganizationTest() {
        // Experience totals at which the tree rises a level; the pushes in the tree test are
        // measured against them.
        AddRow<TConfigValue>(CONST_CONFIGVALUE::KAMITREE_EXP)->Value = Value::FromJson(u"[100,300,600,1000]"_s);
        Window = Open<TProcessorOrganization>(u"-Organization"_s);
        // These three listeners stand where the rest of the lobby would, and keep the last thing
        // told so that a test can compare it.
        SLobbyNews->Guild.Hear([this](const QString& name) { Name = name; });
        SLobbyNews->Activity.Hear([this](quint32 type, quint32 status) { Activities[type] = status; });
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        // Opening the window sends these by itself. They are taken here so that a test starts with
        // none waiting.
        for (const quint32 packet : {PACKETID_CS_Organization_GetGulidInfoReq, PACKETID_CS_Organization_GetCampReq,
                                     PACKETID_CS_Organization_IsNewReq})
            TheServer.Take(packet);
    }
    // The live record that the packets change, not a copy, so a test sees each answer at once.
    static TBaseOrganization& Guild() { return *SLogicsCore->Organization(); }
    template <class... Fields> void Answer(quint32 packet, const Fields&... fields) {
        TheServer.Answer(*Window, packet, fields...);
    }
    // Brings the player into guild 7 the way the server would: the guild's data with his own duty,
    // then the list of members. Ana, number 1, is the player unless a test changes his number. The
    // 90,000 in the till lie between the prices of the two buildings, so one upgrade can be paid
    // and the other can't.
    void Join(quint32 duty, quint32 level = 3) {
        TBaseOrganization guild;
        guild.OrgId = 7;
        guild.SetOrgName(u"Lua Nova"_s);
        guild.OrgLevel = level;
        guild.OrgPower = duty;
        guild.OrgMoney = 90'000;
        guild.OrgAddition = {{1, 1}, {2, 0}};
        Answer(PACKETID_SC_Organization_GetGulidInfoRet, guild);
        Answer(PACKETID_SC_Organization_LoadMemberListRet, 0,
               QList{Member(1, u"Ana"_s, 2), Member(2, u"Rui"_s), Member(3, u"Eva"_s)});
        // The new guild makes the window ask for more; none of that matters to the tests that
        // join.
        TheServer.Forget();
    }

    Ref<TProcessorOrganization> Window;
    // Not empty at first, so that being told an empty name can be told apart from not being told
    // at all.
    QString Name = u"?"_s;
    bool Glows = false;
    QHash<quint32, quint32> Activities;
};

TEST_F(TProcessorOrganizationTest, WhoHasNoGuildJoinsOneOrFoundsHisOwn) {
    // A record with no OrgId means that he is in no guild.
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, TBaseOrganization());
    EXPECT_EQ(Name, QString());
    TheServer.Take(PACKETID_CS_Organization_ActivityStatusReq);
    TheServer.Take(PACKETID_CS_Organization_LoadGulidListReq);
    TBaseOrganiztionList other;
    other.OrgID = 9;
    other.OrgName = u"Folhas"_s;
    Answer(PACKETID_SC_Organization_LoadGulidListRet, QList{other});
    EXPECT_EQ(Window->GetOrgNameFromOrgID(9), u"Folhas"_s);
    // An unknown number gives an empty name and no failure.
    EXPECT_EQ(Window->GetOrgNameFromOrgID(8), QString());
    Click("MC_Guilds/MC_Row_0/Btn_Join");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_ApplyJoinGulidReq), 9);
    Answer(PACKETID_SC_Organization_ApplyJoinGulidRet, 0, 0);
    EXPECT_EQ(Text("MC_Guilds/MC_Row_0/Btn_Join/Caption"), u"Pedido feito"_s);
    TBaseOrganization none; // he was refused
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, none);
    // The application is read from the guild data each time, so a record without one frees the
    // button again.
    EXPECT_EQ(Text("MC_Guilds/MC_Row_0/Btn_Join/Caption"), u"Pedir entrada"_s);
    none.OrgApplied = 9; // as it waits at a new login
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, none);
    EXPECT_EQ(Text("MC_Guilds/MC_Row_0/Btn_Join/Caption"), u"Pedido feito"_s);
    TheServer.Forget();
    TakeTold();

    Click("MC_Guilds/Btn_Create");
    Click("Btn_Found");
    EXPECT_FALSE(TakeTold().isEmpty()); // a name first
    Click("TF_OrgName");
    TheStage().Type(u" Lua Nova "_s);
    TheStage().KeyDown(13); // Enter
    // The name was typed with a space at both ends and is sent without them.
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_Organization_CreateGulidReq), u"Lua Nova"_s);
    Answer(PACKETID_SC_Organization_CreateGulidRet, 0);
    // The reply to the founding holds no guild, so the window has to ask for it.
    TheServer.Take(PACKETID_CS_Organization_GetGulidInfoReq);
    Join(2);
    EXPECT_EQ(Name, u"Lua Nova"_s);
    EXPECT_EQ(Text("MC_Own/TF_Name"), u"Lua Nova"_s);

    // Back from the other guilds, then out.
    Click("MC_Own/Btn_OrgList");
    TheServer.Take(PACKETID_CS_Organization_LoadGulidListReq);
    Answer(PACKETID_SC_Organization_LoadGulidListRet, QList{other});
    EXPECT_FALSE(Part("MC_Own").Visible());
    // With the list open the first click leads back to his own guild, and the second closes the
    // window.
    Click("Btn_Close");
    EXPECT_TRUE(Part("MC_Own").Visible());
    EXPECT_EQ(Closed, 0);
    Click("Btn_Close");
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorOrganizationTest, ALeaderRulesOverItsMembers) {
    Join(2);
    Click("MC_Own/MC_Tab1");
    TheServer.Take(PACKETID_CS_Organization_LoadMemberListReq);
    EXPECT_FALSE(Part("MC_Own/MC_Page1/MC_Row_0/Btn_Kick").Visible()); // himself
    Click("MC_Own/MC_Page1/MC_Row_1/Btn_Kick");
    // Nobody is put out before the question is agreed to.
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    EXPECT_EQ(TheServer.Take<TFriendKey>(PACKETID_CS_Organization_KickMemberReq).Identifier1, 2);

    Click("MC_Own/Btn_Apply");
    TheServer.Take(PACKETID_CS_Organization_LoadApplyListReq);
    Answer(PACKETID_SC_Organization_LoadApplyListRet, 0, QList{Member(11, u"Leo"_s), Member(12, u"Mia"_s)});
    Click("MC_Row_0/Btn_Accept");
    const auto confirm = TheServer.Take<TOrgConfirm>(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq);
    EXPECT_TRUE(confirm.Accept);
    // The reply names those who were dealt with. The empty key added to it matches nobody and must
    // do no harm: Leo goes and Mia moves up to the first row.
    TFriendKeys handled = confirm;
    handled.Keys += TFriendKey(); // of nobody
    Answer(PACKETID_SC_Organization_ConfirmApplyJoinGuildRet, 0, handled);
    EXPECT_EQ(Text("MC_Row_0/TF_Name"), u"Mia"_s);
    TheServer.Forget();
    // The list changes between press and release. Mia is in the first row when the pointer goes
    // down and Rui when it comes up, yet the request must name Mia, number 12.
    const QPointF accept = Part("MC_Row_0/Btn_Accept").BoundsIn(&TheStage()).center();
    TheStage().PointerDown(accept);
    Answer(PACKETID_SC_Organization_LoadApplyListRet, 0, QList{Member(13, u"Rui"_s), Member(12, u"Mia"_s)});
    TheStage().PointerUp(accept);
    const auto meant = TheServer.Take<TOrgConfirm>(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq);
    EXPECT_EQ(meant.Keys.value(0).Identifier1, 12) << "he has pressed what was there";
    TheServer.Forget();
    // With the list of applicants open, news of more of them makes the window load it again.
    Answer(PACKETID_SC_Organization_NewApplyListRet, 3);
    TheServer.Take(PACKETID_CS_Organization_LoadApplyListReq); // he sees who has come

    // Mounting sends the opening requests once more; they are dropped before the next step.
    Window->Mount();
    TheServer.Forget();
    Click("MC_Own/Btn_Switch");
    Click("MC_Row_1/Btn_Raise");
    EXPECT_EQ(TheServer.Take<TOrgSwitchPower>(PACKETID_CS_Organization_SwitchPowerReq).Identifier1, 2);
    Answer(PACKETID_SC_Organization_SwitchPowerRet, 0);
    EXPECT_EQ(TakeTold(), u"~Nomeado vice-presidente!"_s);
}

TEST_F(TProcessorOrganizationTest, AMemberWhoIsPromotedSeesItInTheList) {
    // Makes the player number 2, so that he is Rui in the second row and not the leader.
    SLogicsCore->Character()->Coerce(0, 2);
    Join(0);
    Click("MC_Own/MC_Tab1");
    TheServer.Forget();
    // A copy of the same guild with one change, so that whatever happens next comes from the new
    // duty.
    TBaseOrganization promoted = Guild();
    promoted.OrgPower = 1;
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, promoted);
    // The members are asked for again because their tab is open and the buttons in it depend on
    // his duty.
    for (const quint32 packet : {PACKETID_CS_Organization_GetCampReq, PACKETID_CS_Organization_ActivityStatusReq,
                                 PACKETID_CS_Organization_LoadMemberListReq})
        TheServer.Take(packet);
    EXPECT_FALSE(Part("MC_Own/MC_Page1/MC_Row_1/Btn_Kick").Visible()); // himself
    // As deputy he may now put out Eva, who has no duty.
    EXPECT_TRUE(Part("MC_Own/MC_Page1/MC_Row_2/Btn_Kick").Visible());
}

TEST_F(TProcessorOrganizationTest, LeavingOrLosingItForgetsTheGuild) {
    // A leader dissolves it; others leave.
    for (const auto& [duty, request, reply] :
         {std::tuple(2u, PACKETID_CS_Organization_DismissGuildReq, PACKETID_SC_Organization_DismissGuildRet),
          std::tuple(1u, PACKETID_CS_Organization_QuitGuildReq, PACKETID_SC_Organization_QuitGuildRet)}) {
        // The round before ended with the window closed and unmounted, so each one has to set it
        // up anew.
        Window->Mount();
        Window->SetVisible(true);
        Join(duty);
        Click("MC_Own/Btn_Quit");
        Agree();
        TheServer.Take(request);
        // A refusal must leave the guild as it is; only the 0 further down ends the membership.
        Answer(reply, 3);
        EXPECT_EQ(Guild().OrgId, 7);
        // Compared with the count so far, because both rounds close the same window.
        const int closed = Closed;
        Answer(reply, 0);
        EXPECT_EQ(Closed, closed + 1);
        EXPECT_EQ(Guild().OrgId, 0);
        EXPECT_EQ(Name, QString());
        Window->Unmount();
    }
    // Put out of it: the next of his guilds has other members.
    Join(0);
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, TBaseOrganization());
    TheServer.Forget();
    Window->Mount();
    TBaseOrganization next;
    next.OrgId = 8;
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, next);
    // The first three come from mounting, the others from the answer that brings guild 8, which is
    // why the camp is asked for twice. The member list is among them since the one at hand belongs
    // to guild 7.
    for (const quint32 packet :
         {PACKETID_CS_Organization_GetGulidInfoReq, PACKETID_CS_Organization_GetCampReq,
          PACKETID_CS_Organization_IsNewReq, PACKETID_CS_Organization_GetCampReq,
          PACKETID_CS_Organization_ActivityStatusReq, PACKETID_CS_Organization_LoadMemberListReq})
        TheServer.Take(packet);
    // Taken in by another one while he has the tree open.
    Click("MC_Own/MC_Tab3");
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, TBaseOrganization());
    TheServer.Forget();
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, next);
    for (const quint32 packet : {PACKETID_CS_Organization_GetCampReq, PACKETID_CS_Organization_ActivityStatusReq,
                                 PACKETID_CS_Organization_LoadMemberListReq})
        TheServer.Take(packet);
    // The tree's tab stayed open through the loss of the guild, so its page has to be loaded for
    // the new one as well.
    TheServer.Take<quint32>(PACKETID_CS_Organization_ShowReq);
}

TEST_F(TProcessorOrganizationTest, BuildingsTechnologyAndDonations) {
    // With 90,000 in the till the camp at 50,000 can be paid, the other building at 100,000 can't.
    AddRow<TOrganizationBase>(3, R"({"OrgLevel":3,"CampUpgradeMoney":50000,"BrindelguardUpgradeMoney":100000})");
    AddRow<TOrganizationBase>(4, R"({"OrgLevel":4,"CampUpgradeMoney":1})"); // the last one
    AddRow<TOrganizationAddition>(1, R"({"OrgLevel":1,"AtkAddition":10})");
    AddRow<TOrganizationAddition>(2, R"({"OrgLevel":2,"AtkAddition":20,"AtkConsume":100})");
    // The leader comes last, so the loop also leaves the player with the duty that the steps below
    // need.
    for (const quint32 duty : {DUTY_Vice, DUTY_Leader}) {
        Join(duty);
        Answer(PACKETID_SC_Organization_GetCampRet, 0, TOrgCamp{{{1, 3}, {2, 3}}});
        EXPECT_EQ(Part("MC_Own/MC_Page0/MC_Activity0/Btn_Upgrade").Visible(), duty == DUTY_Leader);
    }
    Click("MC_Own/MC_Page0/MC_Activity1/Btn_Upgrade"); // too dear
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Own/MC_Page0/MC_Activity0/Btn_Upgrade");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_UpGradeReq), TYPE_ORGACTIVITY_CAMP);
    // The level of the guild follows the camp. A rise of the other building must leave it at 3 and
    // ask for nothing, while that of the camp lifts it to 4 and has the guild loaded again.
    Answer(PACKETID_SC_Organization_UpGradeRet, 0, TOrgUpgrade{4, TYPE_ORGACTIVITY_BRINDELGUARD, 1000});
    EXPECT_EQ(Guild().OrgLevel, 3);
    EXPECT_TRUE(TheServer.Silent());
    Answer(PACKETID_SC_Organization_UpGradeRet, 0, TOrgUpgrade{4, TYPE_ORGACTIVITY_CAMP, 1000});
    EXPECT_EQ(Guild().OrgLevel, 4);
    EXPECT_EQ(Window->GetActivityLevelByType(TYPE_ORGACTIVITY_BRINDELGUARD), 4);
    // There is no row for level 5, so nothing is left to upgrade to.
    EXPECT_FALSE(Part("MC_Own/MC_Page0/MC_Activity0/Btn_Upgrade").Visible());
    TheServer.Take(PACKETID_CS_Organization_GetGulidInfoReq);

    AddRow<TOrganizationDevotion>(1, R"({"PlayerLevel":0,"DevotionSivMax":500})");
    Click("MC_Own/Btn_Donate");
    // The limit itself is allowed: 501 sends nothing, 500 goes through.
    Type("TF_Silver", u"501"_s); // more than a day allows
    Click("Btn_Give");
    EXPECT_TRUE(TheServer.Silent());
    Type("TF_Silver", u"500"_s);
    Click("Btn_Give");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_DonateReq), 500);
    Answer(PACKETID_SC_Organization_DonateRet, 0, TOrgDonation{1, UInt64(250), 1500});
    EXPECT_EQ(Text("TF_Money"), u"1500"_s);

    Window->Mount();
    TheServer.Forget();
    Click("MC_Own/MC_Page0/MC_Activity0/Btn_Ok");
    // Technology 1 stands at level 1 from Join(), so it shows 10 now and 20 for the next level.
    EXPECT_EQ(Text("MC_Page0/MC_Technology0/TF_Effect"), u"+10 (próximo: +20)"_s);
    for (int click = 0; click < 2; ++click) Click("MC_Page0/MC_Technology0/Btn_Upgrade");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_UpGradeGuildTechReq), 1);
    EXPECT_TRUE(TheServer.Silent()) << "a double click pays once";
    // The donation left him 250 and level 2 costs 100, hence 150. With no third row the effect has
    // no next value to show.
    Answer(PACKETID_SC_Organization_UpGradeGuildTechRet, 0, TOrgTechnology{1, 2, UInt64(150)});
    EXPECT_EQ(Text("MC_Page0/MC_Technology0/TF_Effect"), u"+20"_s);
    EXPECT_EQ(Text("TF_Exploit"), u"150"_s);
}

TEST_F(TProcessorOrganizationTest, ActivitiesAreToldAndEntered) {
    // The war window lives beside this one and takes the answers about signing up; the guild
    // window has to follow them.
    const auto war = Neighbour<TProcessorOrganizationalWar>();
    Join(1);
    // A single change can't be placed while the full set is missing, so nobody is told of it.
    Answer(PACKETID_SC_Organization_ChangeActivityRet, qint8(2), qint8(2)); // before all of them are known
    EXPECT_TRUE(Activities.isEmpty());
    // The packet names no types: the position of a number says which activity it belongs to.
    const qint8 states[] = {0, STATUS_ORGACTIVITY_SignUp, 1, 2, 3, 0, 0};
    Answer(PACKETID_SC_Organization_ActivityStatusRet, states[0], states[1], states[2], states[3], states[4], states[5],
           states[6]);
    EXPECT_EQ(Activities[TYPE_ORGACTIVITY_TESSAL], 2);
    using namespace CONST_ORGANIZATIONALWAR;
    // Learning that sign-up is open makes the window ask whether the guild is already in.
    EXPECT_EQ(TheServer.Take<TWarCommand>(WarCommand.Asks).Command, CommandID_SignUpInfor);
    const QString battle = u"MC_Own/MC_Page0/MC_Activity2/"_s;
    EXPECT_EQ(Text(battle + u"TF_State"_s), u"Inscrever"_s);
    Click(battle + u"Btn_Ok"_s);
    EXPECT_EQ(TheServer.Take<TWarCommand>(WarCommand.Asks).Command, CommandID_SignUp);
    // Having asked to sign up changes nothing yet. The status turns to added with the answer, even
    // though that goes to the other window.
    EXPECT_EQ(Activities[TYPE_ORGACTIVITY_BRINDELBATTLE], STATUS_ORGACTIVITY_SignUp);
    TheServer.Answer(*war, WarCommand.Answers, 0, TWarCommand{CommandID_SignUpInfor, 1});
    EXPECT_EQ(Activities[TYPE_ORGACTIVITY_BRINDELBATTLE], STATUS_ORGACTIVITY_Added);

    // Once it is on, the window makes room for it.
    Answer(PACKETID_SC_Organization_ChangeActivityRet, qint8(TYPE_ORGACTIVITY_BRINDELBATTLE),
           qint8(STATUS_ORGACTIVITY_Battle));
    // The same button now enters the battle: it closes this window and sends the request to go in.
    Click(battle + u"Btn_Ok"_s);
    EXPECT_EQ(Closed, 1);
    TheServer.Take(PACKETID_CS_Enter_OrganizationWar);
}

TEST_F(TProcessorOrganizationTest, TheSealedBeastShowsWhenAskedFor) {
    Join(1);
    const TSealPanel seal{5, 2, 3, 0, 0};
    Click("MC_Own/MC_Page0/MC_Activity3/Btn_Ok");
    // The click only asks; the page comes up when the answer arrives.
    TheServer.Take(PACKETID_CS_AnimalSeall_SealPanel_Req);
    Answer(PACKETID_SC_AnimalSeall_SealPanel_Ret, seal);
    EXPECT_EQ(Text("MC_Page2/TF_Level"), u"Nv. 5"_s);
    Click("MC_Page2/Btn_Call");
    Click("Btn_Sure");
    TheServer.Take(PACKETID_CS_AnimalSeall_Open_Req);
    Window->Mount();
    // The same packet again, this time with no click before it. It must not cover the guild's
    // page, which the button below proves by still working.
    Answer(PACKETID_SC_AnimalSeall_SealPanel_Ret, seal); // by itself: the guild stays
    TheServer.Forget();
    Click("MC_Own/Btn_OrgList");
    TheServer.Take(PACKETID_CS_Organization_LoadGulidListReq);
}

TEST_F(TProcessorOrganizationTest, TheTreeGrowsAndTells) {
    AddRow<TKamiTree>(1)->Name = u"Fruto do Vento"_s;
    AddRow<TKamiTree>(2)->Name = u"Fruto Dourado"_s;
    Join(0, 5);
    // Ripening is counted in server time, so the fruits are set relative to it.
    const quint32 now = STimingCore->GetServerTick();
    TBasicTreasureTree tree;
    // Fruit 0 is ripe at once, 1 and 4 need another 500, and 2 and 3 are empty. The one at 4
    // belongs to the guild.
    tree.UserFruitInfos = {{1, {}, 0, 0, 0}, {1, {}, 0, now + 500, 0}, {}, {}, {1, {}, 0, now + 500, 0}};
    tree.UserWaterInfos = {{0, 2, 0}, {0, 3, 0}};
    // One pick and two waterings are left for today, few enough for the steps below to use them
    // up.
    tree.UserFruitPickCount = 1;
    tree.UserWaterCount = 2;
    tree.PushChakaraCount = 9;
    tree.OrgFruitMatureTimes = now + 500;
    tree.TreeLevel = 1;
    Click("MC_Own/MC_Tab3");
    TheServer.Take<quint32>(PACKETID_CS_Organization_ShowReq);
    Answer(PACKETID_SC_Organization_ShowRet, 0, tree);
    EXPECT_TRUE(Glows);
    const QString page = u"MC_Own/MC_Page3/"_s;

    Click(page + u"MC_Fruit0/Btn_Pick"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_PickUserFruitReq), 0);
    // Place 0 gets fruit 2, ripe at once, and his exploits become 77. The pick has brought the
    // count from 1 to 0, so the ripe fruit no longer makes the icon glow.
    Answer(PACKETID_SC_Organization_PickUserFruitRet, 0, TOrgFruit{0, 2, now}, UInt64(77));
    EXPECT_EQ(Text(page + u"MC_Fruit0/TF_Name"_s), u"Fruto Dourado"_s);
    EXPECT_EQ(Guild().OrgExploit, UInt64(77));
    EXPECT_FALSE(Glows) << "it is ripe, but he can't pick any more today";

    Click(page + u"MC_Fruit1/Btn_Fast"_s); // costs gold
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_RipeningUserFruitReq), 1);

    // The guild's fruit: watered until it is ripe.
    Click(page + u"MC_Fruit4/Btn_Pick"_s);
    // Pressing the guild's fruit before it is ripe waters it where a ripe one would be picked.
    TheServer.Take(PACKETID_CS_Organization_WateringGuildFruitReq);
    Answer(PACKETID_SC_Organization_NotifyGuildFruit_Ret, 0, 0, 0);
    // His own picks are used up, so this glow comes from the guild's fruit alone.
    EXPECT_TRUE(Glows);

    // More are named than can be watered.
    Click(page + u"Btn_KeyWaters"_s);
    TheServer.Take(PACKETID_CS_AutoWatering_User_Fruit_Req);
    TFriendKeys watered;
    // Three keys against two waterings: the count must stop at 0 and not go below it. Just the
    // first key names somebody, number 2, who then moves to the end of the list.
    watered.Keys.resize(3);
    watered.Keys[0].Identifier1 = 2;
    Answer(PACKETID_SC_Organization_AutoWatering_User_Fruit_Ret, 0, watered, UInt64(80));
    EXPECT_EQ(Guild().BasicTreasureTree.UserWaterCount, 0);
    EXPECT_EQ(Guild().BasicTreasureTree.UserWaterInfos.last().Identifier1, 2); // has to wait now

    Told.clear();
    // Each push carries the total, and level and next step follow from it. 50 is below 100, so
    // level 1; 150 has passed it, so level 2 with 300 next, and he is told. 200 stays on that
    // level and is silent. A total that meets a step exactly has reached it: 599 is still level 3,
    // 600 is level 4, where 0 stands for no next step.
    const struct {
        quint32 Experience, Level, Next;
        bool Told;
    } pushes[] = {
        {50, 1, 100, false}, {150, 2, 300, true}, {200, 2, 300, false}, {599, 3, 600, true}, {600, 4, 0, false}};
    for (const auto& push : pushes) {
        Answer(PACKETID_SC_Organization_AddExpRet, 0, TOrgPush{push.Experience, 0, UInt64(80)});
        EXPECT_EQ(Guild().BasicTreasureTree.TreeLevel, push.Level);
        EXPECT_EQ(Guild().BasicTreasureTree.TreeLevelupExp, push.Next);
        EXPECT_EQ(!TakeTold().isEmpty(), push.Told) << push.Experience;
    }

    // A new day makes the window ask for its opening data again, and the tree's page for its own.
    SLobbyNews->Day.Tell(); // the page that is open counts by the day, too
    for (const quint32 packet : {PACKETID_CS_Organization_GetGulidInfoReq, PACKETID_CS_Organization_GetCampReq,
                                 PACKETID_CS_Organization_IsNewReq})
        TheServer.Take(packet);
    TheServer.Take<quint32>(PACKETID_CS_Organization_ShowReq);
}

TEST_F(TProcessorOrganizationTest, TheDepotIsGivenOut) {
    AddRow<TArticle>(14100001, "{}");
    Join(2);
    Click("MC_Own/MC_Tab2");
    TheServer.Take(PACKETID_CS_Organization_LoadGulidDepotReq);
    Answer(PACKETID_SC_Organization_LoadGulidDepotRet, 0, TOrgDepot{{{UInt64(5, 1), 14100001, 3}}});
    Click("MC_Own/MC_Page2/MC_Slot_0");
    // Moves the choice of who receives it from Ana to Rui.
    Click("MC_Own/MC_Page2/Btn_Next");
    // Ana is gone from the new list and Rui moves from second to first. The choice has to stay
    // with the person and not with the position, which would now mean Eva.
    Answer(PACKETID_SC_Organization_LoadMemberListRet, 0, QList{Member(2, u"Rui"_s), Member(3, u"Eva"_s)});
    Click("MC_Own/MC_Page2/Btn_Assign"); // it is still for him
    const auto assign = TheServer.Take<TOrgAssign>(PACKETID_CS_Organization_AssignGulidDepotReq);
    // The request names the entry in the depot, not the article, and goes with the number of the
    // member chosen before the list changed.
    EXPECT_EQ(assign.Entry, UInt64(5, 1));
    EXPECT_EQ(assign.Identifier1, 2);
}
} // namespace
