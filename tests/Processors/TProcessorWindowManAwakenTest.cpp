#include "Processors/Game/Lobby/Awaken/TProcessorWindowManAwaken.h"

#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_AWAKEN.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SKILL = 11000101, CRYSTAL = 11000002;

struct TProcessorWindowManAwakenTest : Lobby {
    TProcessorWindowManAwakenTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TAwakenConfig>(u"AwakenConfig"_s);
        AddTable<TAwakenSkillConfig>(u"AwakenSkillConfig"_s);
        AddTable<TAwakenExploration>(u"AwakenExploration"_s);
        Hero = SLogicsCore->PoolCharacter()->AcquireHero(7);
        SLogicsCore->Character()->Heros.Add(Hero);
        Plate = Open<TProcessorWindowManAwaken>(u"-Awaken"_s);
        TheServer.Forget();
    }
    Ptr<TUIWindowConfirmation> Question() {
        for (const auto& child : Plate->Children())
            if (auto* dialog = dynamic_cast<TUIWindowConfirmation*>(child.Get()); dialog && dialog->Visible())
                return dialog;
        return nullptr;
    }
    void Bag(const QList<TAwakenItemsPacket::TItem>& items) {
        TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Get_Bag_Info, TAwakenItemsPacket{items});
    }
    Ref<THero> Hero;
    Ref<TProcessorWindowManAwaken> Plate;
};

TEST_F(TProcessorWindowManAwakenTest, SearchesForGoldAreConfirmed) {
    const QString silver = u"MC_Panel0/Btn_Search0"_s, gold = u"MC_Panel0/Btn_Search2"_s;
    Click(silver);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Awaken_Search_Idolum_Info), 1);
    TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Search_Idolum_Info, quint32(0), TAwakenItemsPacket{{{CRYSTAL, 3}}});
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_AWAKEN::Str6);
    TheServer.Take(PACKETID_C2S_Awaken_Get_Idolum_Info);
    EXPECT_EQ(Text(u"MC_Panel0/TF_Log"_s), u"Cristal Desperto x3"_s);
    Run();
    TheStage().Snapshot().save(qEnvironmentVariable("SNAPSHOT", u"/dev/null"_s), "PNG");

    // Whoever wants no more questions of this kind is asked about the others.
    Click(gold);
    ASSERT_TRUE(Question());
    EXPECT_TRUE(TheServer.Silent());
    Question()->OnCheckBoxSelected(Question().Get(), true);
    TheStage().ClickAt(Question()->ButtonOK()->BoundsIn(&TheStage()).center());
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Awaken_Search_Idolum_Info), 3);
    Click(gold);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Awaken_Search_Idolum_Info), 3);
    Click(u"MC_Panel0/Btn_Search1"_s);
    EXPECT_TRUE(Question());
}

TEST_F(TProcessorWindowManAwakenTest, ExchangesCountForTheirKind) {
    Click(u"Btn_Tab_1"_s);
    for (const QString& kind : {u"2"_s, u"0"_s}) Click(u"MC_Panel1/Btn_Exchange"_s + kind);
    TheServer.Answer(*Plate, PACKETID_S2C_Awaken_Exchange_Idolum_Info, quint32(0));
    EXPECT_EQ(SLogicsCore->AwakenDate()->DangRiYiDuiHuanCount, (AwakenLogicDate::TThree{0, 0, 1}));
}

TEST_F(TProcessorWindowManAwakenTest, HerosUseSkills) {
    Bag({{CRYSTAL, 2}, {SKILL, 1}});
    Click(u"Btn_Tab_3"_s);
    EXPECT_TRUE(Part(u"MC_Cells/MC_Cell0"_s).Visible());
    EXPECT_FALSE(Part(u"MC_Cells/MC_Cell1"_s).Visible()) << "fragments are no skills";
    Run();
    TheStage().Snapshot().save(qEnvironmentVariable("SNAPSHOT1", u"/dev/null"_s), "PNG");
    for (const quint32 on : {1, 0}) {
        Click(u"MC_Cells/MC_Cell0"_s);
        const auto request = TheServer.Take<TAwakenSkillRequest>(PACKETID_C2S_Awaken_OnOff_Skill_Info);
        EXPECT_EQ(request.Skill, SKILL);
        EXPECT_EQ(request.On, on);
        TheServer.Answer(*Plate, PACKETID_S2C_Awaken_OnOff_Skill_Info, quint32(0));
        EXPECT_EQ(Hero->AwakenCommonSkillId, on ? SKILL : 0);
    }
    Bag({}); // all of it
    EXPECT_FALSE(Part(u"MC_Cells/MC_Cell0"_s).Visible());
}
} // namespace
