/*
 * Plays the alien window against a scripted server: a click makes the window send a request, Take
 * checks it, and Answer feeds the reply back in. The fixture loads the tables before it opens the
 * window and answers the load request with four aliens, so a test starts from a filled first tab.
 * What the player is told, and whether the server stays silent, shows where the window refuses by
 * itself.
 */
#include "Processors/Game/Lobby/Trials/Alien/TProcessorAlien.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorAlienTest : Lobby {
    enum : quint32 { Locked, Defeated, Waiting };
    TProcessorAlienTest() {
        AddTable<TPlaneInvasionConfig>(u"PlaneInvasionConfig"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        Window = Open<TProcessorAlien>(u"-Alien"_s);
        TheServer.Take(PACKETID_CS_Plane_LoadReq);
        // Ids count from one while the clips count from zero: MC_Alien_1 asks to fight alien 2,
        // and MC_Alien_2 is alien 3, the defeated one.
        TheServer.Answer(*Window, PACKETID_SC_Plane_LoadRet,
                         QList<TAlienState>{{1, Waiting, true}, {2, Waiting, true}, {3, Defeated, true}, {4, Waiting}});
    }
    bool Shows(const QString& part) { return Part(part).Visible(); }
    bool IsGrey(const QString& part) { return !Part(part).Filters().isEmpty(); }
    Ref<TProcessorAlien> Window;
};

TEST_F(TProcessorAlienTest, APassedJuniorLevelTradesItsHero) {
    EXPECT_TRUE(Shows(u"TF_Unlock"_s));
    EXPECT_FALSE(Shows(u"Btn_Jihuo"_s));
    EXPECT_FALSE(IsGrey(u"Btn_Saodang"_s) || IsGrey(u"BTN_Sweep"_s));
    Click(u"Btn_Saodang"_s);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Plane_CleanReq), 1);
    Click(u"Tab_Component/MC_Tab_1"_s); // the answer still belongs to the first level
    EXPECT_EQ(Text(u"TF_NeedNum"_s), u"10"_s);
    // The reply names level 1 while the second tab is shown, so the exchange button must stay
    // hidden until the first tab is back.
    TheServer.Answer(*Window, PACKETID_SC_Plane_CleanRet, 0, 1u);
    EXPECT_EQ(TakeTold(), u"~Varrido! Os prêmios estão na mochila."_s);
    EXPECT_FALSE(Shows(u"Btn_Jihuo"_s));
    Click(u"Tab_Component/MC_Tab_0"_s);
    EXPECT_TRUE(Shows(u"Btn_Jihuo"_s));
    EXPECT_TRUE(IsGrey(u"Btn_Saodang"_s) && IsGrey(u"BTN_Sweep"_s));
    Click(u"Btn_Jihuo"_s);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Plane_ExchangeReq), 1);

    Click(u"MC_Tab_Senior"_s);
    EXPECT_FALSE(Shows(u"Btn_Jihuo"_s) || Shows(u"TF_Unlock"_s));
    Click(u"Btn_Saodang"_s);
    // The junior levels take ids 1 to 4, so the first senior one is 5.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Plane_CleanReq), 5);
    TheServer.Answer(*Window, PACKETID_SC_Plane_CleanRet, 0, 5u);
    EXPECT_EQ(TakeTold(), u"~Neste plano não há nada para varrer."_s);
}

TEST_F(TProcessorAlienTest, ALockedAlienTellsWhoComesFirst) {
    Click(u"Tab_Component/MC_Tab_1"_s);
    Click(u"MC_Capture/MC_Alien_2"_s);
    EXPECT_EQ(TakeTold(), u"~Vença antes: Batedor (Fenda do Norte)"_s);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorAlienTest, FightsAnAlienThatWaits) {
    quint32 battle = 0;
    Parameters->SetStatusType = [&](auto*, const TLobbyParameters::TBattleStatus& status) {
        battle = status.BattleType;
    };
    Click(u"MC_Capture/MC_Alien_2"_s); // beaten
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Capture/MC_Alien_1"_s);
    EXPECT_TRUE(TheServer.Silent()) << "asks first whether he wants to watch";
    // Declining only skips the watching; the fight is still requested.
    Decline();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Plane_FightReq), 2);
    TheServer.Answer(*Window, PACKETID_SC_Plane_FightRet, 0, TAlienFought{2, 1});
    EXPECT_EQ(battle, 26u);
}
} // namespace
