/*
 * Runs the daily climb through the armies of the seven kings and the reverence paid to them, both
 * of which bring king souls. TKings holds the state of the day, while the souls belong to the
 * character and last. Challenge fights the next army, either with the whole team or with one hero
 * whose fight weakens it for the team. Revere adds souls for free or for gold, and the exchange
 * turns one kind of soul into another. HasMoreToday decides whether the player is notified on
 * entering.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Trials/SevenKing/SevenKingPackets.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"
#include "devserver/site/FightPages.h"

namespace {
constexpr quint32 SentAlready = 67; // of content/tables/ErrorCode.txt
// The souls are kept from index 0, while their types begin at 8: type 10 is found at index 2.
constexpr quint32 KINGS = 7, SOULTYPE_First = 8, RESPECTS_Most = 50, CHANCE_Critical = 6; // one in so many
constexpr quint32 ARMIES_Kings = 13700100; // and the row of SevenHeroArmy.txt
constexpr qint16 REWARD_Article = 1, REWARD_KingSoul = 13;

struct TKings {
    // Progress is the SortNumber of the last army beaten, 0 if there is none. Weakened, when it
    // isn't 0, also tells that a hero has already gone ahead.
    quint32 Fights = 0, Progress = 0, Weakened = 0; // the last in percent: a single hero has fought the next army
    QList<quint8> Respects = QList<quint8>(KINGS);
    void NewDay() { *this = {}; }
    void Fields(FieldVisitor& v) {
        v("Fights", Fights)("Progress", Progress)("Weakened", Weakened)("Respects", Respects);
    }
    static TKings& Of(Player& player) { return player.State<TKings>(u"SevenKing"_s); }
};

TTeam EnemiesOf(quint32 army, quint32 weakened = 0) {
    const auto row = TableCells(u"SevenHeroArmy"_s)[army];
    TTeam team = TeamOfChief(ARMIES_Kings + army, row[u"OpenLevel"_s].toUInt());
    // With 15 percent a fighter of 2000 health starts with 300 wounds; the division rounds down.
    for (TFighter& fighter : team.Fighters) fighter.Wounds = fighter.Health * weakened / 100;
    return team;
}

// Those of the other players who have beaten it.
QList<TSevenKingReport> Reports(Player& player, quint32 army) {
    // Kept by army alone, so whoever asks first settles with his rivals what everybody sees.
    static QHash<quint32, QList<TSevenKingReport>> reports; // for as long as the world stands
    if (const auto known = reports.find(army); known != reports.end()) return *known;
    // The entry is made before the fights, so an army that nobody has beaten keeps an empty list
    // and isn't fought again.
    QList<TSevenKingReport>& made = reports[army];
    // The army shifts the choice: army 9 starts at index 2 and takes up to five rivals from there.
    for (const TRivalPlayer& rival : RivalPlayers(player).mid(army % 7, 5)) {
        const auto fight = FightBattle(TeamOf(rival), EnemiesOf(army), rival.Identifier);
        if (BattleWon(*fight)) made.append({rival.Name, FightPages::Keep(fight)});
    }
    return made;
}

TSevenKingFought Challenge(Player& player, const TSevenKingFight& wish) {
    TKings& state = TKings::Of(player);
    const auto row = TableCells(u"SevenHeroArmy"_s)[wish.Army];
    // Only the next army may be fought: with Progress 3 it must have SortNumber 4. A beaten one is
    // thereby closed until the next day.
    if (row.isEmpty() || row[u"SortNumber"_s].toUInt() != state.Progress + 1) throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"OpenLevel"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    TTeam own = TeamOf(player);
    if (wish.Hero != 0) {
        if (state.Weakened != 0) throw Refusal{SentAlready};
        own.Fighters.removeIf([&](const TFighter& fighter) { return quint32(fighter.RoleId) != wish.Hero; });
        if (own.Fighters.isEmpty()) throw Refusal{Refusal::Failed}; // he isn't on the field
    }
    // Counted after the last refusal, so a refused wish doesn't count as a fight.
    ++state.Fights;
    if (wish.Hero == 0) {
        const auto reward = EntriesOf(row[u"ManyWinReward"_s]).value(0);
        const quint32 soul = reward[u"code"].ToUInt(), amount = reward[u"amount"].ToUInt();
        const quint32 picture = CONST_COMMON::GetFixedItemID(REWARD_KingSoul, qint32(soul));
        const auto fight = FightBattle(own, EnemiesOf(wish.Army, state.Weakened), Random::Source().generate());
        SendBattle(*player.Connection, *fight, {{REWARD_Article, picture, amount}}); // it only shows them
        // Progress and Weakened stay after a defeat, so the team can try the same weakened army
        // again.
        if (!BattleWon(*fight)) return {false, false};
        player.Character.KingSouls.at(soul - SOULTYPE_First) += amount;
        ++state.Progress;
        // The weakness belonged to the army just beaten. Clearing it also lets a hero go ahead
        // against the next one.
        state.Weakened = 0;
        return {true, false};
    }
    TTeam enemies = EnemiesOf(wish.Army);
    // The single hero meets just the first of them, and at full health.
    enemies.Fighters.resize(1);
    const auto fight = FightBattle(own, enemies, state.Fights);
    SendBattle(*player.Connection, *fight);
    const bool won = BattleWon(*fight);
    // Win or lose, the table says by how many percent the whole army is weakened for the team.
    // Progress doesn't move: only the team can beat an army.
    state.Weakened = EntriesOf(row[won ? u"OneWinBuff"_s : u"OneFailBuff"_s]).value(0).ToUInt();
    return {won, true};
}

TSevenKingRespected Revere(Player& player, const TSevenKingRespect& wish) {
    const auto row = TableCells(u"SevenHeroDailyAward"_s)[wish.King];
    if (row.isEmpty() || wish.King > KINGS || wish.Count < 1 || wish.Count > RESPECTS_Most)
        throw Refusal{Refusal::Failed};
    quint8& done = TKings::Of(player).Respects[wish.King - 1];
    // The count of the day is kept in a quint8. After 210, another 45 still fit, and 46 are
    // refused.
    if (done + wish.Count > 255) throw Refusal{Refusal::NoMoreToday};
    const quint32 free = row[u"FreeCount"_s].toUInt();
    const QStringList prices = row[u"Cost"_s].split(u',');
    quint32 price = 0;
    // Goes on from what was done today. If two are free, the prices are "10,20" and one is done,
    // then three more cost 0 + 10 + 20 = 30.
    for (quint32 i = done; i < done + wish.Count; ++i)
        if (i >= free) price += AtOrLast(prices, i - free).toUInt();
    // Paid before the counter and the souls change, so a refusal here would leave both untouched.
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, price);
    const auto reward = EntriesOf(row[u"Rewards"_s]).value(0);
    TSevenKingRespected respected{.SoulCode = reward[u"code"].ToUInt(), .IsOneKey = wish.Count > 1};
    for (quint32 i = 0; i < wish.Count; ++i) {
        // No chance at all: it follows from the count of the day and the king. For king 2 the 4th,
        // 10th and 16th are critical. The increment also records the reverence.
        const bool critical = (++done + wish.King) % CHANCE_Critical == 0;
        respected.Critical += critical;
        respected.Gained += reward[u"amount"].ToUInt() * (critical ? row[u"Crit"_s].toUInt() : 1);
    }
    // The codes of this table carry the index in their last two digits, unlike the soul types in
    // Challenge, which count from 8.
    player.Character.KingSouls.at(respected.SoulCode % 100) += respected.Gained;
    return respected;
}

bool HasMoreToday(Player& player) { // a reverence that costs nothing, or an army that he can fight
    const TKings& state = TKings::Of(player);
    for (quint32 king = 1; king <= KINGS; ++king)
        if (state.Respects[king - 1] < TableCells(u"SevenHeroDailyAward"_s)[king][u"FreeCount"_s].toUInt()) return true;
    return std::ranges::any_of(TableRows(u"SevenHeroArmy"_s), [&](const auto& army) {
        // The same two conditions as in Challenge, so the notice never promises an army that is
        // refused for its order or its level.
        return army[u"SortNumber"_s].toUInt() == state.Progress + 1 && army[u"OpenLevel"_s].toUInt() <= player.Level();
    });
}
} // namespace

// One army after the other, each once a day. A hero who goes ahead alone wears the next one down.
void AnswersSevenKing(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) { // their button glows, as it does when a day begins
        if (HasMoreToday(Player::Of(connection))) connection.Send(SevenKingReset.Answers);
    });
    On(answers, SevenKingEnter, [](Player& player) {
        Village::Leave(player);
        const TKings& state = TKings::Of(player);
        const auto& souls = player.Character.KingSouls;
        return TSevenKingInfo{quint16(state.Fights), state.Progress, state.Respects, {souls.begin(), souls.end()}};
    });
    On(answers, SevenKingReport, [](Player& player, quint32 army) { return TSevenKingReports{Reports(player, army)}; });
    On(answers, SevenKingFight, Challenge);
    On(answers, SevenKingRespect, Revere);
    On(answers, SevenKingExchange, [](Player& player, quint32 number) {
        const auto rules = Config(CONST_CONFIGVALUE::SERVEN_HERO_EXCHANGE_RULE);
        // The number is the index of a rule, counted from 0.
        if (number >= quint32(rules.Count())) throw Refusal{Refusal::Failed};
        TSevenKingRule rule;
        Wire<TSevenKingRule>::FromValue(rules[qint32(number)], rule);
        auto& souls = player.Character.KingSouls;
        // A reference into the souls themselves: the subtraction below takes them from the
        // character.
        quint32& from = souls.at(rule.FromType - SOULTYPE_First);
        if (from < rule.FromCount) throw Refusal{Refusal::NoSouls};
        from -= rule.FromCount;
        souls.at(rule.ToType - SOULTYPE_First) += rule.ToCount;
        return number;
    });
}
