/*
 * Checks what the album window shows for the collection the server sends, and that it refuses
 * upgrades on its own when they can't succeed. Each test opens the window, answers its loading
 * request with an album built by the fixture and reads the texts or messages that follow. The
 * expected values rest on the loaded tables, so a change in those tables can fail a test without
 * any change in the window.
 */
#include "Processors/Game/Lobby/Heroes/Illustrated/TProcessorIllustrated.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/AlbumRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Illustrated/TIllustratedModel.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorIllustratedTest : Lobby {
    TProcessorIllustratedTest() {
        AddTable<TArchive>(u"Archive"_s);
        AddTable<TArchiveDizoz>(u"ArchiveDizoz"_s);
        AddTable<TArchiveUpgrade>(u"ArchiveUpgrade"_s);
        AddTable<TArchiveCofig>(u"ArchiveCofig"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TErrorCode>(u"ErrorCode"_s);
        AddTable<TArticle>(u"Article"_s);
    }
    static TIllustratedData Album(quint32 experience) {
        TIllustratedData album;
        album.ChapterCount = 10;
        album.IllustratedExp = experience;
        album.IllustratedInfo = {{1, {14200001, 14200002, 14200003}}, {2, {14200011}}, {9, {12100001, 12100002}}};
        return album;
    }
};

TEST_F(TProcessorIllustratedTest, CompletePagesCountMoreWithTheLevel) {
    const auto window = Open<TProcessorIllustrated>(u"-Illustrated"_s);
    TheServer.Take(PACKETID_CS_Illustrated_LoadInfoReq);
    TheServer.Answer(*window, PACKETID_SC_Illustrated_LoadInfoRet, 0, Album(50)); // level 2 of 5: 2.5 %
    // The 50 have been used up in reaching level 2, so the bar starts again at 0 towards the next
    // 100.
    EXPECT_EQ(Text("TF_EXP"), u"0/100");
    EXPECT_EQ(Text("TF_Activate"), TIllustratedModel::TextFormat(70470002, 1));
    EXPECT_EQ(Text("MC_Attribute_0/TF_BeforeValue"), u"61"); // 10 and 30, and 20 for one page of heroes
    EXPECT_EQ(Text("MC_Attribute_0/TF_AfterValue"), u"-> 62");
    EXPECT_EQ(Text("MC_Attribute_1/TF_BeforeValue"), u"0");
    // A value that the next level doesn't raise gets no arrow, just an empty text.
    EXPECT_EQ(Text("MC_Attribute_1/TF_AfterValue"), u"");
    Click("BTN_Tab4");
    EXPECT_EQ(Text("MC_Kestor/MC_Entry_0/TF_Parts"), u"Completa");

    window->Mount();
    TheServer.Forget();
    TheServer.Answer(*window, PACKETID_SC_Illustrated_LoadInfoRet, 0, Album(9999)); // the highest
    EXPECT_EQ(Text("MC_Attribute_0/TF_BeforeValue"), u"64");
    // There is no level after the highest, so no next value is shown even for an attribute that
    // has one below it.
    EXPECT_EQ(Text("MC_Attribute_0/TF_AfterValue"), u"");
}

TEST_F(TProcessorIllustratedTest, UpgradesAreRefusedBeforeTheyAreAskedFor) {
    const auto window = Open<TProcessorIllustrated>(u"-Illustrated"_s);
    TIllustratedData album = Album(0);
    album.ChapterCount = 9;
    TheServer.Answer(*window, PACKETID_SC_Illustrated_LoadInfoRet, 0, album);
    TheServer.Forget();
    const auto code = [](quint32 id) { return u"~"_s + FindRow<TErrorCode>(id)->Desc; };
    Click("BTN_ChapterUpgrade");
    EXPECT_EQ(TakeTold(), code(21));
    Click("BTN_GoldUpgrade");
    EXPECT_EQ(TakeTold(), code(56));
    // The count is all that changes between the two clicks on the gold button, yet the message
    // goes from 56 to 725. The limit is therefore checked before whatever leads to 56.
    SLogicsCore->Character()->Illustrated()->GoldUpgradeCount = 3; // of three prices
    Click("BTN_GoldUpgrade");
    EXPECT_EQ(TakeTold(), code(725));
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
