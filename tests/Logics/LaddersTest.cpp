/*
 * Writes packets of the arena, the cross-server war and the palace field by field, lets the
 * unstreamizers read them and checks the models they fill. A packet has to be rewound to position
 * 0 between writing and reading. Several tests read more than once into the same model, to show
 * what a new packet replaces, what it keeps and what falls out of a full list. Fields that are out
 * of range or name nothing must still be consumed, or everything behind them would be read from
 * the wrong place.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Arena/TUnstreamizerArena.h"
#include "Logics/Streamization/CrossServerWar/TUnstreamizerCrossServerWar.h"
#include "Logics/Streamization/Palace/TUnstreamizerPalace.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Rows.h"

using testing::ElementsAre;

namespace {
using LaddersTest = Game;

// Numbers and texts as they follow each other in a packet.
template <class... T> ByteBuffer Packet(const T&... fields) {
    // The C++ type of each argument decides how many bytes it takes, so the casts and the u
    // suffixes at the callers are part of the packet's layout.
    ByteBuffer packet;
    (Wire<T>::Write(packet, fields), ...);
    // Writing leaves the position at the end, where a reader would find nothing.
    packet.SetPosition(0);
    return packet;
}
template <class T> T Count(int count) { return T(count); }

TEST_F(LaddersTest, TheArena) {
    TArenaData arena;
    const auto read = [&](qint16 change) {
        auto packet = Packet(quint8(1), quint16(50), 7u, quint8(3), quint8(4), 900u, quint16(5), quint16(6), quint16(7),
                             quint16(1), 1u, 2u, quint8(3), quint16(44), 5u, 6u, u"Ana"_s, 80u, //
                             quint16(1), u"Rui"_s, quint8(0), change, 100u, u"r1"_s);
        TUnstreamizerArena().Unstreamize(packet, arena);
        // Nothing left over shows that the reader took each field at its right width.
        EXPECT_EQ(packet.BytesAvailable(), 0);
        return arena.ReportList.GetReportByIndex(0);
    };
    // The sign tells who won, and a change of 10000 or more in either direction is kept as 0. The
    // sign is judged on the number sent, so 10000 is still a win. The negation of -32768 doesn't
    // fit a qint16, which makes it the edge case for taking the absolute value.
    const struct {
        qint16 Sent, Kept;
        bool Won;
    } changes[] = {{9999, 9999, true}, {10000, 0, true}, {-10000, 0, false}, {0, 0, false}, {-32768, 0, false}};
    for (const auto& [sent, kept, won] : changes) {
        const auto report = read(sent);
        EXPECT_EQ(report->ChgRanking, kept);
        EXPECT_EQ(report->IsWin, won);
        EXPECT_TRUE(report->IsFight);
    }
    EXPECT_EQ(arena.StreakWin, 7);
    // Five packets with one hero each went into this arena, so the list doesn't grow from one
    // packet to the next.
    EXPECT_EQ(arena.FightHeroList.Count(), 1);
    EXPECT_EQ(arena.FightHeroList.GetHeroByRanking(44)->PlayerLevel, 80u);
    EXPECT_FALSE(arena.FightHeroList.GetHeroByRanking(45));
}

TEST_F(LaddersTest, TheArenasRewardComesOnceADay) {
    AddRow<TConfigValue>(CONST_CONFIGVALUE::ARENA_RANK_REWARD_BOX_GET_HOUR)->Value = 21;
    AddRow<TConfigValue>(CONST_CONFIGVALUE::ARENA_RANK_REWARD_BOX_GET_SECOND)->Value = 0;
    // On the last day of December the next reward falls into another year.
    const quint32 nine = quint32(Calendar::Of(2024, 12, 31, 21).Seconds());
    const qint32 day = 24 * 60 * 60;
    // Now counts seconds from 21:00, and Box is what is added to that moment. Before it and up to
    // 30 seconds after it the time stays today's; from 60 seconds on it is tomorrow's.
    const struct { qint32 Now, Box; } cases[] = {{-1, 0}, {30, 0}, {60, day}, {3 * 60 * 60, day}};
    for (const auto& [now, box] : cases) {
        STimingCore->SetServerTime(nine + now);
        STimingCore->SetServerTimezoneOffset(0);
        // Both lists are empty and the numbers are zero, since only the clock matters here.
        auto packet = Packet(quint8(0), quint16(0), 0u, quint8(0), quint8(0), 0u, quint16(0), quint16(0), quint16(0),
                             quint16(0), quint16(0));
        TArenaData arena;
        TUnstreamizerArena().Unstreamize(packet, arena);
        // The expected time goes through the same conversion to client time, so that only the
        // added day is under test.
        EXPECT_EQ(arena.ColdDownBox, qint32(STimingCore->GetClientShowTime(nine)) + box) << now;
    }
}

// Writes a list of reports with the given times; those of the palace carry a second name before
// the time. The position stays at the end, so a caller can append more and has to rewind the
// packet itself.
ByteBuffer Reports(const QList<quint32>& times, bool ofPalace) {
    ByteBuffer packet;
    packet.Write<qint16>(qint16(times.size()));
    for (const quint32 time : times) {
        Wire<QString>::Write(packet, u"Rui"_s);
        if (!ofPalace) packet.Write<quint32>(time);
        else Wire<QString>::Write(packet, u"Ana"_s), packet.Write<quint32>(time);
        Wire<QString>::Write(packet, u"r"_s);
        packet.Write<quint32>(2);
    }
    return packet;
}
template <class T> QList<quint32> Times(const TReports<T>& reports) {
    QList<quint32> times;
    for (const auto& report : reports) times += report->Time;
    return times;
}

TEST_F(LaddersTest, TheWarKeepsTheReportsThatCameLast) {
    // Marked and handed back to the pool, so that the check of IsFight below shows that a report
    // is cleared when it is used again.
    const auto recycled = SLogicsCore->PoolCrossServerReport()->AcquireCrossServerReport();
    recycled->IsFight = true;
    SLogicsCore->Update();

    TCrossServerReports reports;
    auto packet = Reports({90, 10, 50, 30, 20, 60, 40}, false);
    packet.SetPosition(0);
    TUnstreamizerCrossServerReport().Unstreamize(packet, reports);
    // Of seven reports the last five in the packet stay and are then sorted by time. 90 is the
    // newest but came first, so it is dropped together with 10.
    EXPECT_THAT(Times(reports), ElementsAre(20, 30, 40, 50, 60));
    EXPECT_TRUE(reports.GetCrossServerReportByIndex(0)->IsWin);
    EXPECT_FALSE(recycled->IsFight);
    EXPECT_FALSE(reports.GetCrossServerReportByIndex(5));
}

TEST_F(LaddersTest, ThePalaceKeepsTheNewestReports) {
    auto packet = Reports({90, 10, 50, 30, 20, 60, 40}, true);
    // The packet goes on with a second list, which is empty here.
    packet.Write<qint16>(0);
    packet.SetPosition(0);
    auto& reports = SLogicsCore->PalaceData()->FightReports;
    TUnstreamizerPalace().UnstreamizeReportList(packet, reports);
    // Here the time decides and not the order of arrival: 10 and 20 are dropped, and 90 stays
    // although it came first.
    EXPECT_THAT(Times(reports.PalaceTop3Reports), ElementsAre(30, 40, 50, 60, 90));

    // Reports that arrive one at a time keep to the same limit: the sixth pushes out 10, the
    // oldest.
    for (const quint32 time : {70, 10, 20, 50, 40, 30}) {
        auto one = Packet(u"Rui"_s, time, u"r"_s, 1u, 1u);
        TUnstreamizerPalace().UnstreamizeReport(one, reports.PalaceCommonReports);
    }
    EXPECT_THAT(Times(reports.PalaceCommonReports), ElementsAre(20, 30, 40, 50, 70));
}

TEST_F(LaddersTest, ThePalacesPlacesStayUntilTheyAreSentAnew) {
    auto& fighters = SLogicsCore->PalaceData()->TargetFighters;
    const auto read = [&](quint32 rank, const QString& name) {
        auto packet = Packet(qint16(2), 9u, u"sem herói"_s, u"S1"_s, 0u, rank, name, u"S1"_s, 0u, 12u);
        TUnstreamizerPalace().UnstreamizeTargetList(packet, fighters);
    };
    read(1, u"Ana"_s);
    // Both fighters have 0 after their server and get no place. They still have to be read to
    // their end, because the player's own rank, 12, follows them.
    EXPECT_TRUE(fighters.Players().isEmpty());
    EXPECT_EQ(fighters.RoleCurrentRank, 12u);

    auto& ranking = SLogicsCore->PalaceData()->RankingPlayers;
    const auto rank = [&](const QString& name, quint32 rank) {
        auto packet = Packet(qint16(1), name, u"S1"_s, 80u, rank, 0u, 0u);
        TUnstreamizerPalace().UnstreamizeRankingList(packet, ranking);
    };
    rank(u"Ana"_s, 5);
    rank(u"Rui"_s, 1);
    rank(u"Eva"_s, 5);
    // Places count from 1. Neither 0 nor a number that turns into -1 as a signed one may reach the
    // list.
    for (const quint32 wrong : {0u, 0xFFFFFFFFu}) rank(u"Zé"_s, wrong);
    // Each packet brought one player and the others stayed. Eva took the fifth place from Ana,
    // which leaves two.
    ASSERT_EQ(ranking.Players().size(), 2);
    EXPECT_EQ(ranking.GetByIndex(0)->PlayerName, u"Rui"_s);
    EXPECT_EQ(ranking.GetByIndex(4)->PlayerName, u"Eva"_s);
    // Nobody was sent for the third place, so it is null although later places are taken.
    EXPECT_FALSE(ranking.GetByIndex(2));
}

TEST_F(LaddersTest, ARivalsPetIsToldInWords) {
    // Four pets that differ only in NeedTransLv, from 0 for pet 10 to 3 for pet 13.
    for (const quint32 transmigrations : {0, 1, 2, 3}) {
        auto* pet = AddRow<TBasePet>(10 + transmigrations);
        pet->NeedTransLv = transmigrations;
        pet->ReviceCount = 1;
        pet->Star = 4;
    }
    // One player is filled again and again, so a text left over from the look before would show.
    TInquirePlayerInfo player;
    const auto look = [&](quint32 pet) {
        auto packet = Packet(3u, u"Ana"_s, u"S1"_s, 80u, 5000u, pet, qint16(0));
        TUnstreamizerPalace().UnstreamizeInquirePlayerInfo(packet, player);
        return player.TargetPetLevel;
    };
    EXPECT_EQ(look(12), u"Renascido, Nv. 2, estrela 4"_s);
    // 1 and 2 transmigrations read the same, 3 read as twice reborn, and 0 leaves the word out.
    EXPECT_EQ(look(11), look(12));
    EXPECT_EQ(look(13), u"Renascido 2x, Nv. 2, estrela 4"_s);
    EXPECT_EQ(look(10), u"Nv. 2, estrela 4"_s);
    EXPECT_EQ(look(99), u""_s); // not the one of the player before
    // Pet 0 means that the rival has none, which has its own word, unlike pet 99, whose row isn't
    // found.
    EXPECT_EQ(look(0), u"Nenhum"_s);
}

TEST_F(LaddersTest, OpponentsOfBothWarLadders) {
    TChallengePlayer sent;
    sent.TargetIndex = 7;
    sent.TargetName = u"Ana"_s;
    // The two halves differ, so swapping them would be noticed.
    sent.TargetFightingPower = UInt64(1, 2);
    ByteBuffer packet;
    // Both ladders lie in one packet, one behind the other. The first read has to stop exactly at
    // the end of its list for the second to start right.
    for (int ladder = 0; ladder < 2; ++ladder) {
        packet.Write<qint16>(1);
        WriteFields(packet, sent);
    }
    packet.SetPosition(0);
    const auto step = SLogicsCore->StepChallengePlayers(), skip = SLogicsCore->SkipChallengePlayers();
    TUnstreamizerCrossServerPlayer reader;
    reader.Unstreamize(packet, *step);
    reader.Unstreamize(packet, *skip);
    EXPECT_EQ(skip->GetChallengePlayerByIndex(0)->TargetFightingPower, UInt64(1, 2));
    EXPECT_FALSE(skip->GetChallengePlayerByIndex(1));
    skip->Delete(0);
    // Deleting from the empty list does nothing.
    skip->Delete(0);
    EXPECT_EQ(skip->Count(), 0);
    EXPECT_EQ(step->Count(), 1);
}
} // namespace
