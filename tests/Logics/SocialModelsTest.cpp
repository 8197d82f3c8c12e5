/*
 * Exercises the mail boxes, the disciple list, the guild top three and the tavern data, each as a
 * small collection with its own rules for order, duplicates and failed lookups. Mails come from a
 * pool of the logic core and return to it through Delete and Update. The tavern data is filled by
 * parsing hand-written packets, where a new reply replaces what the previous one left.
 */
#include "Game.h"
#include "Logics/Mails/TMails.h"
#include "Logics/Mentorship/TMentorship.h"
#include "Logics/Streamization/Tavern/TUnstreamizerTavern.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopOrganization/TTopOrganizationData.h"

using testing::ElementsAre;

namespace {
using SocialModelsTest = Game;

TEST_F(SocialModelsTest, MailsOfBothBoxes) {
    TMails& mails = *SLogicsCore->Mails();
    TMail* first = nullptr;
    struct {
        quint32 Type, Time, Read;
    } const cases[] = {{TMail::TYPE_Inbox, 10, 1}, {TMail::TYPE_Sentbox, 30, 0}, {TMail::TYPE_Inbox, 20, 0}};
    for (const auto& [type, time, read] : cases) {
        const auto mail = SLogicsCore->PoolMail()->AcquireMail();
        mail->Type = type;
        // Both inbox mails get the same index, so the lookup below also shows that the one added
        // first wins.
        mail->SortIndex = UInt64(5, type); // the boxes count by themselves
        mail->CreatTime = time;
        mail->HasRead = read;
        mail->AccessoryInventories.Add(Create<TInventory>());
        mails.Add(mail);
        if (!first) first = mail;
    }
    const auto times = [&] {
        QList<quint32> times;
        for (const TMail* mail : mails) times.append(mail->CreatTime);
        return times;
    };
    EXPECT_EQ(mails.GetMailByTypeBySortIndex(TMail::TYPE_Inbox, UInt64(5, 1)), first);
    EXPECT_FALSE(mails.GetMailByTypeBySortIndex(TMail::TYPE_Sentbox, UInt64(5, 1)));
    mails.Sort();
    // Sort puts the newest mail in front: 30, 20, 10.
    EXPECT_THAT(times(), ElementsAre(30, 20, 10));
    mails.SortByIsRead();
    // The only mail already read goes to the end, behind the unread ones.
    EXPECT_EQ(times().last(), 10u);

    mails.Delete(first);
    // Deleting a mail that is already out of the list changes nothing, so two of three remain.
    mails.Delete(first);
    EXPECT_EQ(mails.Count(), 2);
    SLogicsCore->Update();
    // After the Update the pool hands out the very object that was deleted, cleared of its type
    // and its accessories. A pointer kept beyond Delete may therefore soon denote another mail.
    EXPECT_EQ(SLogicsCore->PoolMail()->AcquireMail(), first);
    EXPECT_EQ(first->Type, 0u);
    EXPECT_EQ(first->AccessoryInventories.Count(), 0);
}

TEST_F(SocialModelsTest, Disciples) {
    TMentorship mentorship;
    // Deleting from an empty list is harmless.
    mentorship.DeleteDiscipleByID(1, 2);
    mentorship.DiscipleList = {{.DiscipleID0 = 1, .DiscipleID1 = 2, .DiscipleLevel = 7},
                               {.DiscipleID0 = 1, .DiscipleID1 = 2, .DiscipleLevel = 8}};
    EXPECT_EQ(mentorship.GetDiscipleByID(1, 2)->DiscipleLevel, 7u);
    // Two entries share the same pair of IDs; one call removes just the first, so level 8 is found
    // next.
    mentorship.DeleteDiscipleByID(1, 2);
    EXPECT_EQ(mentorship.GetDiscipleByID(1, 2)->DiscipleLevel, 8u);
    // The order of the two IDs counts: (2, 1) is not (1, 2).
    EXPECT_FALSE(mentorship.GetDiscipleByID(2, 1));
}

// The server tells them again whenever the window opens.
TEST_F(SocialModelsTest, TheThreeBestGuilds) {
    TOrganizationTop3Rankings best;
    // Ranks arrive unordered and 3 comes twice. The list stays sorted by rank, and D takes the
    // place of C instead of becoming a fourth entry.
    for (const auto& [rank, name] : {std::pair(3u, u"C"_s), {1u, u"A"_s}, {2u, u"B"_s}, {3u, u"D"_s}})
        best.Add({rank, name});
    QStringList names;
    for (const auto& guild : best) names.append(guild.OrganizaitonName);
    EXPECT_EQ(names, QStringList({u"A"_s, u"B"_s, u"D"_s}));
}

TEST_F(SocialModelsTest, GamesInTheTavern) {
    TMoras moras;
    const auto read = [&](const char* hex) {
        ByteBuffer packet(QByteArray::fromHex(hex));
        TUnstreamizerTavern().Unstreamize(packet, moras);
    };
    // fromHex skips the blanks, which only group the fields: one byte of type, a 16-bit count,
    // then per hero a 32-bit ID, one byte of result and 32 bits of money. 0xC8 is the 200 expected
    // below.
    read("02 0002  00000007 02 00000064  00000009 00 000000C8");
    EXPECT_EQ(moras.MoraType, 2);
    EXPECT_TRUE(moras.GetMoraByHeroId(7)->IsMoraWin);
    EXPECT_EQ(moras.GetMoraByIndex(1)->ReturnMoney, 200u);
    // An unknown hero gets the count as index, here 2, so check it before using it to access an
    // entry.
    EXPECT_EQ(moras.GetIndexWithHeroId(8), 2);
    EXPECT_FALSE(moras.GetMoraByHeroId(8));
    read("01 0000");
    EXPECT_EQ(moras.Count(), 0);

    const auto readLog = [&](const char* hex) {
        ByteBuffer packet(QByteArray::fromHex(hex));
        TUnstreamizerTavern().UnstreamizeReportList(packet, moras.ReportLists);
    };
    // Each report has a time, another 32-bit number and a 16-bit count of soul pairs. The first
    // report carries (3, 1) and (4, 2); the second has none and keeps a count of 0.
    readLog("0002  00000005 00000001 0002 00000003 00000001 00000004 00000002  00000006 00000000 0000");
    EXPECT_EQ(moras.ReportLists[0].SoulType, 4u); // the last that is told
    EXPECT_EQ(moras.ReportLists[0].SoulCount, 2u);
    EXPECT_EQ(moras.ReportLists[1].SoulCount, 0u);
    readLog("0001  00000008 00000001 0000"); // nothing of an earlier reply stays behind
    ASSERT_EQ(moras.ReportLists.size(), 1);
    EXPECT_EQ(moras.ReportLists[0].Time, 8u);
}
} // namespace
