#include "Logics/Arena/TArenaData.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Counts.h"
#include "devserver/Deeds.h"
#include "devserver/Ladders.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

#include <QDateTime>

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
struct TPlayer { // on the wire
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint8 Country = 1;
    quint16 Ranking = 0;
    quint32 Military = 1, HeroId = 11100001;
    QString PlayerNick;
    quint32 PlayerLevel = 12;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Country", Country)("Ranking", Ranking);
        v("Military", Military)("HeroId", HeroId)("PlayerNick", PlayerNick)("PlayerLevel", PlayerLevel);
    }
};
struct TReport {
    QString PlayerNick;
    quint8 Attacked = 0;
    qint16 ChgRanking = 0;
    quint32 When = 0;
    QString ReportId;
    template <class V> void Fields(V& v) {
        v("PlayerNick", PlayerNick)("Attacked", Attacked)("ChgRanking", ChgRanking)("When", When);
        v("ReportId", ReportId);
    }
};
struct TPlayers {
    QList<TPlayer> Players;
    template <class V> void Fields(V& v) { v("Players", As<Counted<quint16>>(Players)); }
};
struct TReports {
    QList<TReport> Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<quint16>>(Reports)); }
};
struct TChallenge {
    quint32 Identifier0 = 0, Identifier1 = 0, Ranking = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Ranking", Ranking);
    }
};

constexpr quint16 RANKING_First = 57;
constexpr qint32 RANKS_Activity = 10;
constexpr quint8 BOX_None = 0, BOX_Waits = 1;
constexpr qsizetype REPORTS = 5;
constexpr int TIME_Box = 10'000;
constexpr quint32 FIGHTS_Privilege = 5;
constexpr quint16 PLACE_Morning = 21, PLACES_Night = 3;

struct TArena {
    TArenaData Data;
    TReports Reports;
    qint32 LastBox = 0; // the day of it
    bool Slept = false; // since he was here
    quint32 Match = 0;  // the power of a team that is as strong as his was after the last night
    TArena() { Data.CurRanking = Data.HighRanking = RANKING_First; }
    void NewDay() {
        Data.FightTimes = Data.AddTimes = 0;
        Slept = true;
    }
    void Fields(FieldVisitor& v) {
        v("Data", Data)("Reports", Reports)("LastBox", LastBox)("Slept", Slept)("Match", Match);
    }

    void Tell(const TReport& report) {
        Reports.Reports.prepend(report);
        Reports.Reports.resize(std::min(REPORTS, Reports.Reports.size()));
    }

    // Each evening there is a box for the place that he has then.
    bool Refill() {
        const QTime evening(Config(ARENA_RANK_REWARD_BOX_GET_HOUR).ToInt(),
                            Config(ARENA_RANK_REWARD_BOX_GET_SECOND).ToInt());
        const QDateTime now = QDateTime::fromSecsSinceEpoch(Now());
        const qint32 day = qint32(now.date().toJulianDay()) - (now.time() < evening);
        if (std::exchange(LastBox, day) == day) return false;
        Data.BoxType = BOX_Waits;
        Data.BoxRanking = Data.CurRanking;
        return true;
    }
    static TArena& Of(Player& player);
};

// Another one who plays here and has come to this place. All begin at the last one, where nobody is attacked.
Player* HolderOf(const Player& player, quint32 ranking) {
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && !other.Heros.isEmpty() && ranking < RANKING_First &&
            TArena::Of(other).Data.CurRanking == ranking)
            return &other;
    return nullptr;
}

// Everybody is overtaken in the night, the best ones by many, but only once, however long he stays away: so nobody runs
// out of rivals. Nobody falls behind the last place. The box of the evening before is for the place that he had.
TArena& TArena::Of(Player& player) {
    auto& arena = player.State<TArena>(u"Arena"_s);
    if (!std::exchange(arena.Slept, false)) return arena;
    arena.Refill();
    arena.Match = quint32(PowerOf(TeamOf(player)));
    const auto villagers = Villagers(player);
    const bool isAhead = arena.Data.CurRanking < PLACE_Morning;
    const int overtaken = isAhead ? PLACE_Morning : arena.Data.CurRanking + PLACES_Night;
    auto place = quint16(std::min<int>(overtaken, RANKING_First));
    while (HolderOf(player, place)) ++place;
    if (place <= arena.Data.CurRanking) return arena;
    const auto lost = qint16(arena.Data.CurRanking - place);
    arena.Data.CurRanking = place;
    arena.Data.StreakWin = 0;
    arena.Tell({villagers[place - 2].Name, 1, lost, quint32(Today().startOfDay().toSecsSinceEpoch()), {}});
    return arena;
}

// The people of the village in the order of their strength, and those who play here at their places between them.
// Overnight the best train, too, until they are a match for him: the first place is never his for good.
TRivalPlayer Rival(Player& player, quint32 ranking) {
    if (const Player* holder = HolderOf(player, ranking)) return Acquaintance(player, holder->Character.Identifier1);
    constexpr double FIRST = 1.1, EACH = 0.02;
    QSet<quint32> ahead; // places that no villager has
    for (auto& [account, each] : World::Here().Players())
        if (!each.Heros.isEmpty() && ArenaPlace(each) < ranking) ahead += ArenaPlace(each);
    TRivalPlayer rival = Villagers(player).value(ranking - 1 - ahead.size());
    const double trained = TArena::Of(player).Match * std::max(0.0, FIRST - EACH * (ranking - 1.0));
    rival.Power = std::max(rival.Power, quint32(trained));
    return rival;
}

TPlayers Ranked(Player& player, qint32 first, qint32 last) {
    TPlayers players;
    for (qint32 ranking = std::max(1, first); ranking <= last; ++ranking) {
        const TRivalPlayer rival = Rival(player, quint32(ranking));
        TPlayer each{.Identifier1 = rival.Identifier, .Ranking = quint16(ranking)};
        each.HeroId = rival.Hero;
        each.PlayerNick = rival.Name;
        each.PlayerLevel = rival.Level;
        if (ranking == TArena::Of(player).Data.CurRanking) {
            each.Identifier0 = player.Character.Identifier0;
            each.Identifier1 = player.Character.Identifier1;
            each.HeroId = player.Heros[0].Hero.Identifier;
            each.PlayerNick = player.Character.NickName;
            each.PlayerLevel = player.Level();
        }
        players.Players += each;
    }
    return players;
}

void Tell(Player& player, quint32 packet) {
    const TArena& arena = TArena::Of(player);
    const qint32 own = arena.Data.CurRanking, others = Config(ARENA_CAN_FIGHT_USER_NUM).ToInt();
    player.Send(packet, 0, arena.Data, Ranked(player, own - others, own - 1), arena.Reports);
}

// Whoever is beaten has the place of who has beaten him.
void TellHolder(Player& holder, const Player& attacker, const TFought& fought, quint16 before) {
    constexpr qint16 HELD = 10'000; // he has won, and stays where he is
    TArena& arena = TArena::Of(holder);
    arena.Refill(); // this evening's box is for the place that he had
    const qint16 change = fought.Won ? qint16(arena.Data.CurRanking - before) : HELD;
    if (fought.Won) {
        arena.Data.CurRanking = before;
        arena.Data.StreakWin = 0;
    }
    arena.Tell({attacker.Character.NickName, 1, change, Now(), fought.ReportID});
}
void TellOthers(const Player& player) { // who is in front of them now
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection && !other.Heros.isEmpty()) Tell(other, PACKETID_SC_Arena_Update);
}

void Challenge(Player& player, const TChallenge& challenge) {
    TArena& arena = TArena::Of(player);
    const quint32 now = Now();
    const quint32 fights = Config(ARENA_EVERYDAY_DEFAULT_FIGHT_NUM).ToUInt() + arena.Data.AddTimes +
                           (PrivilegeLevel(player) > 0 ? FIGHTS_Privilege : 0);
    if (arena.Data.FightTimes >= fights) throw Refusal{Refusal::NoMoreToday};
    if (arena.Data.ColdDown > now) throw Refusal{Refusal::TooEarly};
    const quint32 others = Config(ARENA_CAN_FIGHT_USER_NUM).ToUInt(), own = arena.Data.CurRanking;
    if (challenge.Ranking < 1 || challenge.Ranking >= own || challenge.Ranking + others < own)
        throw Refusal{Refusal::Failed};
    Player* const holder = HolderOf(player, challenge.Ranking);
    const TRivalPlayer rival = Rival(player, challenge.Ranking);
    const TFought fought = FightRival(player, rival, {{.Type = 5, .Count = 30}}, PACKETID_SC_Arena_Fight_Ret);
    Did(player, DEED_Arena);
    ++arena.Data.FightTimes;
    arena.Data.StreakWin = fought.Won ? arena.Data.StreakWin + 1 : 0;
    arena.Data.ColdDown = now + Config(ARENA_FIGHT_INTERVAL_TIME).ToUInt();
    const quint16 before = arena.Data.CurRanking;
    if (fought.Won) arena.Data.CurRanking = quint16(challenge.Ranking); // the others move down
    arena.Data.HighRanking = std::min(arena.Data.HighRanking, arena.Data.CurRanking);
    arena.Tell({rival.Name, 0, qint16(before - arena.Data.CurRanking), now, fought.ReportID});
    if (holder) TellHolder(*holder, player, fought, before);
    TellOthers(player);
}

quint32 PlacesBehind(quint32 place) { return 100 - std::min(100u, place); }

// The better the place and the higher the level, the more is in the box.
void OpenBox(Player& player) {
    TArenaData& data = TArena::Of(player).Data;
    if (data.BoxType != BOX_Waits) throw Refusal{Refusal::NoMoreToday};
    data.BoxType = BOX_None;
    player.Earn(BASEINFOINDEX_SilverCoin, SilverOfFight(player.Level()) * (4 + PlacesBehind(data.BoxRanking) / 10));
    player.Earn(BASEINFOINDEX_Prestige, ArenaPrestige(data.BoxRanking));
}
} // namespace

quint32 ArenaPlace(Player& player) { return TArena::Of(player).Data.CurRanking; }
quint32 ArenaPrestige(quint32 place) { return 50 + 5 * PlacesBehind(place); }

void AnswersArena(GameAnswers& answers) {
    World::TakeLeave(u"Arena"_s, [](Player& player) {
        TArena::Of(player).Data.CurRanking = RANKING_First;
        TellOthers(player);
    });
    answers.Enter([](GamePlayer& connection) { // once each had a ranking of his own: two may have the same place
        Player& player = Player::Of(connection);
        quint16& place = TArena::Of(player).Data.CurRanking;
        place = std::min(place, RANKING_First); // and some fell further
        while (HolderOf(player, place)) ++place;
    });
    On(answers, ActivityArena, [](Player& player) {
        QList<TActivityRank> ranking;
        for (const TPlayer& each : Ranked(player, 1, RANKS_Activity).Players)
            ranking += {each.PlayerNick, each.PlayerLevel};
        return ranking;
    });
    answers.Answer(PACKETID_CS_Enter_Arena, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        Village::Leave(player);
        TArena::Of(player).Refill();
        Tell(player, PACKETID_SC_Enter_Arena);
        connection.Every(TIME_Box, u"Arena"_s, [&player] {
            if (TArena::Of(player).Refill()) Tell(player, PACKETID_SC_Arena_Update);
        });
    });
    answers.Answer(PACKETID_CS_Arena_BigFish_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Arena_BigFish_Ret, 0,
                    Ranked(Player::Of(player), 1, Config(ARENA_BIG_FISH_NUM).ToInt()));
    });
    answers.Answer(PACKETID_CS_Arena_ColdTime_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Arena_ColdTime_Ret, TArena::Of(Player::Of(player)).Data.ColdDown);
    });
    On(answers, Exchange<TNothing>{PACKETID_CS_Arena_GetReward_Req, PACKETID_SC_Arena_GetReward_Ret}, OpenBox);
    On(answers, Exchange<TNothing>{PACKETID_CS_Arena_AddOrder_Req, PACKETID_SC_Arena_AddOrder_Ret}, [](Player& player) {
        TArenaData& data = TArena::Of(player).Data;
        if (data.AddTimes >= Config(ARENA_EVERYDAY_EXPEND_FIGHT_NUM).ToUInt()) throw Refusal{Refusal::NoMoreToday};
        player.Pay(BASEINFOINDEX_Gold, Config(ARENA_FIGHT_CD_CLEAR_COST).ToUInt() * (data.AddTimes + 1u));
        ++data.AddTimes;
    });
    On(answers, Exchange<TNothing>{PACKETID_CS_Arena_Faster_Req, PACKETID_SC_Arena_Faster_Ret}, [](Player& player) {
        TArenaData& data = TArena::Of(player).Data;
        if (data.ColdDown <= Now()) throw Refusal{Refusal::Failed}; // he has rested by now
        player.Pay(BASEINFOINDEX_Gold, Config(ARENA_FIGHT_CD_CLEAR_COST).ToUInt());
        data.ColdDown = 0;
    });
    answers.Answer<TChallenge>(PACKETID_CS_Arena_Fight_Req, [](GamePlayer& connection, const TChallenge& challenge) {
        Player& player = Player::Of(connection);
        const quint32 result = Granted([&] { Challenge(player, challenge); });
        player.Send(PACKETID_SC_Arena_FightOk, result);
        if (result == 0) Tell(player, PACKETID_SC_Arena_Update);
    });
}
