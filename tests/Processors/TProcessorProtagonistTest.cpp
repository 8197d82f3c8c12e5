/*
 * Checks the rank page of the hero window: when its icon glows, when a tip is given, and how
 * rising and being paid change the character. The fixture defines two ranks, opens the window and
 * takes its first request. Info then sends the server's view of the rank, and the hooks write the
 * outcome to Glows and Tips.
 */
#include "Processors/Game/Lobby/Heroes/Protagonist/TProcessorProtagonist.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Rows.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
struct TProcessorProtagonistTest : Lobby {
    TProcessorProtagonistTest() {
        for (const quint32 rank : {1, 2}) {
            const auto row = AddRow<TMilitary>(rank);
            row->Name = u"Patente %1"_s.arg(rank);
            // Rank 1 needs 100 and rank 2 needs 200; there is no row for a third.
            row->NeedCredit = qint32(rank) * 100;
            row->RewardSiliverCoin = 7;
        }
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorProtagonist>(u"-Protagonist"_s, MountArguments(quint8(1)));
        SLobbyNews->Tip.Hear([this](quint32) { ++Tips; });
        TheServer.Take(PACKETID_CS_MilitaryRank_MilitaryRankInfoReq);
    }
    // Sets the tips back first, so that they count for this answer alone. Glows keeps its last
    // value until the hook is called.
    void Info(const TMilitaryRankPacket& info) {
        Tips = 0;
        TheServer.Answer(*Window, PACKETID_SC_MilitaryRank_MilitaryRankInfoRet, info);
    }
    TCharacter& Character = *SLogicsCore->Character();
    Ref<TProcessorProtagonist> Window;
    bool Glows = false;
    int Tips = 0;
};

TEST_F(TProcessorProtagonistTest, SaysWhenThereIsSomethingToGet) {
    // The icon glows for a salary not yet taken or for enough prestige for the next rank. At rank
    // 1 that is 200: 199 is too little. Rank 2 has no next rank, so 900 changes nothing.
    const struct {
        quint32 Rank, Prestige;
        qint8 SalaryTaken;
        bool Glows;
        int Tips;
        qint32 Place = SCENEPOSITION_MAINCITY;
    } cases[] = {{0, 900, 0, true, 0},  {0, 900, 1, false, 0},
                 {1, 199, 1, false, 0}, {1, 200, 1, true, 0, SCENEPOSITION_ARENA}, // where no tips show
                 {1, 200, 1, true, 1},  {1, 300, 1, true, 0},                      // once for each rank
                 {2, 900, 1, false, 0}};
    // The glow and the tips have to work while the window is closed, as that is when the player
    // needs them.
    Window->Unmount();
    for (const auto& [rank, prestige, taken, glows, tips, place] : cases) {
        // Has to be set before the answer, which decides on the tip at once. A tip held back in
        // the arena isn't used up: the same answer in the main city gives it.
        Character.RoleSencePosition = place;
        Info({rank, prestige, taken});
        EXPECT_EQ(Glows, glows) << rank << ' ' << prestige;
        EXPECT_EQ(Tips, tips) << rank << ' ' << prestige;
    }
}

TEST_F(TProcessorProtagonistTest, RisesAndIsPaid) {
    Info({1, 250, 0});
    Click(u"MC_Page_1/Btn_Upgrade"_s);
    TheServer.Take(PACKETID_CS_MilitaryRank_Upgrade);
    // The server sends the whole new state: of the 250 prestige, 200 are spent and 50 stay.
    TheServer.Answer(*Window, PACKETID_SC_MilitaryRank_UpgradeRet, qint8(0), TMilitaryRankPacket{2, 50, 0});
    EXPECT_EQ(Character.MilitaryRank, 2);
    EXPECT_EQ(TakeTold(), u"~Sua patente agora é Patente 2!"_s);
    EXPECT_EQ(Text(u"TF_Rank"_s), u"Patente 2"_s);
    Click(u"MC_Page_1/Btn_Salary"_s);
    TheServer.Take(PACKETID_CS_MilitaryRank_ReceiveSalary);
    // The packet holds the new balance, which replaces the old one. The message below tells of the
    // 7 from the row of the rank, not of this number.
    TheServer.Answer(*Window, PACKETID_SC_MilitaryRank_ReceiveSalaryRet, qint8(0),
                     TMilitarySalaryPacket{UInt64(5, 1), 9});
    EXPECT_EQ(Character.CreditSilverCoin.ToString(), UInt64(5, 1).ToString());
    EXPECT_EQ(TakeTold(), u"~Prata*7\nHab. S*0"_s);
    // The salary is taken now, so another click must send nothing.
    Click(u"MC_Page_1/Btn_Salary"_s);
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
