#include "Processors/Game/Lobby/Guild/TProcessorOrganization.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "Rows.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
TBaseOrganizationMember Member(quint32 identifier, const QString& name, quint32 duty = 0) {
    TBaseOrganizationMember member;
    member.Identifier1 = identifier;
    member.PlayerName = name;
    member.OrgDuties = duty;
    return member;
}

struct TProcessorOrganizationTest : Lobby {
    TProcessorOrganizationTest() {
        AddRow<TConfigValue>(CONST_CONFIGVALUE::KAMITREE_EXP, R"({"Type":"String","Value":"[100,300,600,1000]"})");
        Window = Open<TProcessorOrganization>(u"-Organization"_s);
        Window->OnSetOrganizationName = [this](const QString& name) { Name = name; };
        Window->OnSetOrganizationChannel = [this](quint32, bool open) { ChannelOpen = open; };
        Window->SetDailyActivityStatus = [this](quint32 type, quint32 status) { Activities[type] = status; };
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        for (const quint32 packet : {PACKETID_CS_Organization_GetGulidInfoReq, PACKETID_CS_Organization_GetCampReq,
                                     PACKETID_CS_Organization_IsNewReq})
            TheServer.Take(packet);
    }
    static TBaseOrganization& Guild() { return *SLogicsCore->Organization(); }
    template <class... Fields> void Answer(quint32 packet, const Fields&... fields) {
        TheServer.Answer(*Window, packet, fields...);
    }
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
        TheServer.Forget();
    }
    void Confirm() { // what the guild asks before it does something for good
        for (const auto& child : Root->Components())
            if (auto* question = dynamic_cast<TUIWindowConfirmation*>(child.Get()); question && question->Visible())
                question->OnOK(question);
    }

    Ref<TProcessorOrganization> Window;
    QString Name;
    bool ChannelOpen = false, Glows = false;
    QHash<quint32, quint32> Activities;
};

TEST_F(TProcessorOrganizationTest, WhoHasNoGuildJoinsOneOrFoundsHisOwn) {
    Answer(PACKETID_SC_Organization_GetGulidInfoRet, TBaseOrganization());
    EXPECT_EQ(Name, u"Sem guilda"_s);
    TheServer.Take(PACKETID_CS_Organization_ActivityStatusReq);
    TheServer.Take(PACKETID_CS_Organization_LoadGulidListReq);
    TBaseOrganiztionList other;
    other.OrgID = 9;
    other.OrgName = u"Folhas"_s;
    Answer(PACKETID_SC_Organization_LoadGulidListRet, QList{other});
    EXPECT_EQ(Window->GetOrgNameFromOrgID(9), u"Folhas"_s);
    EXPECT_EQ(Window->GetOrgNameFromOrgID(8), QString());
    Click("MC_Guilds/MC_Row_0/Btn_Join");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Organization_ApplyJoinGulidReq), 9);

    Click("MC_Guilds/Btn_Create");
    Click("Btn_Found");
    EXPECT_FALSE(TakeTold().isEmpty()); // a name first
    Type("TF_OrgName", u" Lua Nova "_s);
    Click("Btn_Found");
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_Organization_CreateGulidReq), u"Lua Nova"_s);
    Answer(PACKETID_SC_Organization_CreateGulidRet, 0);
    TheServer.Take(PACKETID_CS_Organization_GetGulidInfoReq);
    Join(2);
    EXPECT_EQ(Name, u"Lua Nova"_s);
    EXPECT_TRUE(ChannelOpen);
    EXPECT_EQ(Text("MC_Own/TF_Name"), u"Lua Nova"_s);

    // Back from the other guilds, then out.
    Click("MC_Own/Btn_OrgList");
    TheServer.Take(PACKETID_CS_Organization_LoadGulidListReq);
    Answer(PACKETID_SC_Organization_LoadGulidListRet, QList{other});
    EXPECT_FALSE(Part("MC_Own").Visible());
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
    EXPECT_TRUE(TheServer.Silent());
    Confirm();
    EXPECT_EQ(TheServer.Take<TFriendKey>(PACKETID_CS_Organization_KickMemberReq).Identifier1, 2);

    Click("MC_Own/Btn_Apply");
    TheServer.Take(PACKETID_CS_Organization_LoadApplyListReq);
    Answer(PACKETID_SC_Organization_LoadApplyListRet, 0, QList{Member(11, u"Leo"_s), Member(12, u"Mia"_s)});
    Click("MC_Row_0/Btn_Accept");
    const auto confirm = TheServer.Take<TOrgConfirm>(PACKETID_CS_Organization_ConfirmApplyJoinGuildReq);
    EXPECT_TRUE(confirm.Accept);
    TFriendKeys handled = confirm;
    handled.Keys += TFriendKey(); // of nobody
    Answer(PACKETID_SC_Organization_ConfirmApplyJoinGuildRet, 0, handled);
    EXPECT_EQ(Text("MC_Row_0/TF_Name"), u"Mia"_s);
    TheServer.Forget();

    // The reply may leave out the duty that was asked for.
    for (const auto& [button, told] : {std::pair(u"Btn_Raise"_s, u"~Nomeado vice-presidente!"_s)}) {
        Click("Btn_Close");
        Window->Mount();
        TheServer.Forget();
        Click("MC_Own/Btn_Switch");
        Click(u"MC_Row_1/"_s + button);
        EXPECT_EQ(TheServer.Take<TOrgSwitchPower>(PACKETID_CS_Organization_SwitchPowerReq).Identifier1, 2);
        Answer(PACKETID_SC_Organization_SwitchPowerRet, 0);
        EXPECT_EQ(TakeTold(), told);
    }
}
} // namespace
