/*
 * Follows the mystics through upgrading, installing and making points out of materials. The
 * fixture opens the window and answers with a starting state, and each test then alternates
 * clicks, requests and answers while it compares the shared data. Lists in the answers may be
 * shorter than those in the model, which keeps its own length.
 */
#include "Processors/Game/Lobby/Growth/NijiaMystic/TProcessorNijiaMystic.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
using TNumbers = TMysticNumbers;

struct TProcessorNijiaMysticTest : Lobby {
    TProcessorNijiaMysticTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TNijiaMystic>(u"OccultEffect"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Window = Open<TProcessorNijiaMystic>(u"-NijiaMystic"_s);
        // The mystic 1 is both owned and in use, and the first three material places are filled;
        // the rest of the eight stay empty.
        TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_InitRet, TNumbers{{30}}, TNumbers{{1}}, 1u,
                         TNumbers{{1, 2, 3}}, 0u, 0u);
    }
    TNijiaMysticData& Data() { return *SLogicsCore->NijiaMysticData(); }
    Ref<TProcessorNijiaMystic> Window;
    bool Glows = false;
};

TEST_F(TProcessorNijiaMysticTest, TheOneInUseGrowsAlong) {
    EXPECT_FALSE(Glows);
    Click("MC_Upgrade/MC_Mystic0/Btn_Upgrade");
    // An upgrade names the slot, counted from 0, whereas the installation below names the mystic
    // itself, 3.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NijiaMystic_UpgradeReq), 0u);
    TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_UpgradeRet, 0, 2u, TNumbers{{10}});
    // The upgrade turned 1 into 2, and as 1 was in use, the choice moves with it. The 3 that comes
    // next is from another slot and leaves the choice at 2.
    EXPECT_EQ(Data().CurSelectMystic, 2u);
    EXPECT_EQ(Text("MC_Upgrade/MC_Mystic0/TF_Cost"), u"Nível máximo"_s);
    Click("MC_Upgrade/MC_Mystic1/Btn_Upgrade");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NijiaMystic_UpgradeReq), 1u);
    TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_UpgradeRet, 0, 3u, TNumbers{{0}});
    EXPECT_EQ(Data().CurSelectMystic, 2u);
    Click("MC_Upgrade/MC_Mystic1/Btn_Install");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NijiaMystic_InstallReq), 3u);
}

TEST_F(TProcessorNijiaMysticTest, MaterialsBecomePoints) {
    Click("MC_Upgrade/Btn_Collect");
    Click("MC_Make/Btn_Make");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_NijiaMystic_MakeReq), 1u);
    Click("MC_Make/Btn_Make"); // waits
    EXPECT_TRUE(TheServer.Silent());
    // Lost answers must not block the button for good: after the longest wait the same click asks
    // again.
    Clock::Advance(TQuestions::TIME_Longest); // no answer comes
    Click("MC_Make/Btn_Make");
    TheServer.Take<quint32>(PACKETID_CS_NijiaMystic_MakeReq);
    TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_MakeRet, 0, 1u, TNumbers{{1, 2}}, TNumbers{{7}});
    EXPECT_EQ(Text("MC_Make/TF_Boom"), u"Explosão! Materiais a mais: 1."_s);

    Click("MC_Make/Btn_Reset"); // the first one is free
    TheServer.Take(PACKETID_CS_NijiaMystic_CollectResetReq);
    TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_CollectResetRet, 0, TNumbers{{4, 5}});
    // The two new numbers replace the first two places of 1, 2, 3, and the third stays as it was.
    EXPECT_EQ(Data().RefreshMaterialVect.mid(0, 3), (QList<quint32>{4, 5, 3}));
    EXPECT_FALSE(Glows);
    EXPECT_EQ(Data().BoomVect, QList<quint32>{7}) << "what has come on top stays";
    Click("MC_Make/Btn_Collect");
    TheServer.Take(PACKETID_CS_NijiaMystic_CollectReq);
    TheServer.Answer(*Window, PACKETID_SC_NijiaMystic_CollectRet, 0, TNumbers{{50}});
    // Collecting empties the eight places and also takes away the message about the extra
    // materials.
    EXPECT_EQ(Data().RefreshMaterialVect, QList<quint32>(8));
    EXPECT_EQ(Text("MC_Make/TF_Boom"), QString());
}
} // namespace
