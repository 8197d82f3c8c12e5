/*
 * Plays through the taboo window against a server that the test answers for: learning, passing on
 * and making seals, and climbing the tower. A click either sends a packet, which the test takes
 * and answers, or is refused in the window, and then the server must stay silent. What the window
 * shows next comes from those answers, so their order matters.
 */
#include "Processors/Game/Lobby/Trials/Taboo/TPressorWindowTaboo.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_TABOO.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace STRING_TABOO;

namespace {
struct TPressorWindowTabooTest : Lobby {
    enum : quint32 { Flame = 16001001, Splinter = 16009001, Main = 11000001, Friend = 11000002 };
    // The tables and both heroes have to be there before the window opens in the last line.
    TPressorWindowTabooTest() {
        AddTable<TTabooConfig>(u"TabooConfig"_s);
        AddTable<TTabooAddition>(u"TabooAddition"_s);
        AddTable<TTabooBattleConfig>(u"TabooBattleConfig"_s);
        AddTable<TTabooBattle>(u"TabooBattle"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        for (const quint32 id : {Main, Friend}) {
            const auto hero = Create<THero>(id);
            hero->Level = 50;
            SLogicsCore->Character()->Heros.Add(hero);
        }
        // Keeps only the latest state of the icon's glow, whichever icon it is for.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TPressorWindowTaboo>(u"Taboo"_s);
    }
    void Tower(quint32 stage, quint32 attempts, const QList<TTabooStage>& won = {}) {
        TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Get_Info, TTabooTower{stage, attempts, won});
    }
    bool Shows(const QString& part) { return Part(part).Visible(); }
    bool Glows = false;
    Ref<TPressorWindowTaboo> Window;
};

TEST_F(TPressorWindowTabooTest, HeroesLearnSealsAndPassThemOn) {
    // Rows 0 and 4 have seals in the bag and row 1 has none, so the three clicks below meet three
    // different outcomes.
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Skill_Get_Bag, QList<TTabooHeld>{{Flame, 2}, {Flame + 4, 1}});
    const QString seals = u"MC_Tabs/MC_Practice_Panel/MC_Row_%1/Btn_Learn"_s;
    Click(seals.arg(1)); // none of those in the bag
    Click(seals.arg(4)); // its chapter opens at level 60
    EXPECT_EQ(TakeTold(), u"~Este selo só se aprende depois que abrir: Cripta dos Selos."_s);
    EXPECT_TRUE(TheServer.Silent());
    Click(seals.arg(0));
    EXPECT_EQ(TheServer.Take<TTabooLearn>(PACKETID_C2S_Taboo_Skill_Use_Learn).Hero, quint32(Main));
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Skill_Use_Learn, 0, TTabooLearned{Main, Flame, 4});
    // One seal is still in the bag, so the refusal below comes from the count of 4/4 and not from
    // a lack of seals.
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Get_Item_Info, QList<TTabooHeld>{{Flame, 1}});
    EXPECT_EQ(Text(u"MC_Tabs/MC_Practice_Panel/MC_Row_0/TF_Times"_s), u"4/4"_s);
    Click(seals.arg(0)); // he can't learn it any more
    EXPECT_TRUE(TheServer.Silent());

    Click(u"MC_Tabs/MC_Practice_Panel/Btn_Inherit"_s);
    Click(u"MC_Inherit/MC_From/MC_Hero_0"_s);
    Click(u"MC_Inherit/MC_To/MC_Hero_1"_s);
    EXPECT_EQ(Text(u"MC_Inherit/TF_Cost"_s), u"20 de ouro"_s);
    Click(u"MC_Inherit/Btn_Inherit"_s);
    Agree();
    EXPECT_EQ(TheServer.Take<TTabooInherit>(PACKETID_C2S_Taboo_Skill_Use_Succe).To, quint32(Friend));
    // The list names only the friend, so it has to replace what was known: the seal must vanish
    // from the main hero too.
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Skill_Get_Learn, QList<TTabooLearned>{{Friend, Flame, 4}});
    EXPECT_TRUE(SLogicsCore->Character()->Heros.GetHeroByIdentifier(Main)->TabooMounted().isEmpty());
}

TEST_F(TPressorWindowTabooTest, MakesSealsOfOthers) {
    // Four splinters are one short for row 0, while three flames are enough for row 1, which asks
    // for the next seal, Flame + 1.
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Skill_Get_Bag, QList<TTabooHeld>{{Splinter, 4}, {Flame, 3}});
    Click(u"MC_Tabs/MC_Tab_Synthesis"_s);
    Click(u"MC_Tabs/MC_Synthesis_Panel/MC_Row_0/Btn_Make"_s); // takes five splinters
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Tabs/MC_Synthesis_Panel/MC_Row_1/Btn_Make"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Taboo_Skill_Use_Synth), Flame + 1);
}

TEST_F(TPressorWindowTabooTest, LeadsThroughTheTower) {
    // No attempts and no progress: both floors refuse, each with its own message.
    Tower(0, 0);
    EXPECT_FALSE(Glows);
    Click(u"MC_Tabs/MC_GoTo_Btn"_s);
    Click(u"MC_Tower/MC_Row_0/Btn_Enter"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + Str9);
    Click(u"MC_Tower/MC_Row_1/Btn_Enter"_s);
    EXPECT_EQ(TakeTold(), u"~"_s + Str10);
    Click(u"MC_Tower/Btn_Add"_s);
    Agree();
    TheServer.Take(PACKETID_C2S_Taboo_Tower_Add_Tms);
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Add_Tms, 0);
    // The answer to buying an attempt carries no numbers, so the window asks for the tower again.
    TheServer.Take(PACKETID_C2S_Taboo_Tower_Get_Info);
    // Now at stage 1002 with one attempt; 1001 is won and its reward, the 0, not yet taken.
    Tower(1002, 1, {{1001, 0}});
    EXPECT_TRUE(Glows);

    Click(u"MC_Tower/MC_Row_0/Btn_Enter"_s);
    Click(u"MC_Customs/MC_Row_0/Btn_Fight"_s); // that one is behind him
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Customs/MC_Row_1/Btn_Change"_s);
    // Choosing the second variant changes what the fight asks for, from 1002 to 1102.
    Click(u"MC_Change/MC_Row_1/Btn_Choose"_s);
    Click(u"MC_Customs/MC_Row_1/Btn_Fight"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Taboo_Tower_Tower_Fight), 1102u);
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Tower_Fight, 0, 0u);
    EXPECT_TRUE(TheServer.Silent()) << "nothing has changed";
    Window->Mount(MountArguments(2u)); // back from the battle
    Click(u"MC_Customs/MC_Row_0/Btn_Reward"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Taboo_Tower_Get_Award), 1001u);
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Get_Award, 0);
    // The reward was granted by the answer just before, so a second click sends nothing.
    Click(u"MC_Customs/MC_Row_0/Btn_Reward"_s);
    Click(u"MC_Customs/Btn_Auto"_s); // not won to its end
    EXPECT_TRUE(TheServer.Silent());

    // With four stages won, one of them as its variant 1102, the automatic fight is open and asks
    // for floor 1.
    Tower(0, 1, {{1001, 1}, {1102, 0}, {1003, 0}, {1004, 0}});
    Click(u"MC_Customs/Btn_Auto"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Taboo_Tower_Auto_Fight), 1u);
    TheServer.Answer(*Window, PACKETID_S2C_Taboo_Tower_Auto_Fight, 0,
                     QList<TTabooCleared>{{1001, {{18, Flame, 1}, {0, 0, 500}}}});
    EXPECT_TRUE(Shows(u"MC_Log"_s));
    EXPECT_EQ(Text(u"MC_Log/MC_Row_0/TF_Name"_s), u"Primeira Porta"_s);
    EXPECT_FALSE(Glows);
}
} // namespace
