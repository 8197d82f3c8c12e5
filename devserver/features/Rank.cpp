/*
 * Builds ranking lists in which this server's accounts stand among rival players, and runs the
 * sparring fights that cost gold. Ranks collects a value of the requested kind for everyone, sorts
 * by it and numbers the result. Spar keeps a daily count in TSparring, which Ranks sends along
 * with the list.
 */
#include "Processors/Game/Lobby/Social/Rank/RankPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Counts.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;

namespace {
enum : qint32 { KIND_Level = 1, KIND_Power, KIND_Hero, KIND_Arena, KIND_Riches };

struct TSparring {
    qint32 Today = 0;
    void NewDay() { Today = 0; }
    void Fields(FieldVisitor& v) { v("Today", Today); }
    static TSparring& Of(Player& player) { return player.State<TSparring>(u"Rank"_s); }
};

// By the ranking's kind.
quint32 ValueOf(qint32 type, const TRivalPlayer& rival) {
    // Runs from 80 to 120 and depends only on the rival and the kind, so a list doesn't change
    // between two requests. Identifier 3 in kind 3 gives 63 % 41 = 22, so 102; with a power of
    // 2200 the hero's value is 2200 * 102 / 220 = 1020.
    const quint32 luck = 80 + rival.Identifier * quint32(type) * 7 % 41; // nobody leads everywhere
    const quint32 grown = CONST_COMMON::GetMainHeroLogicLevel(qint32(rival.Level));
    switch (type) {
    case KIND_Level:
        return rival.Level;
    case KIND_Power:
        return rival.Power;
    case KIND_Hero:
        return rival.Power * luck / 220;
    // Serves riches. Ranks doesn't come here for the arena, where a rival's value follows from the
    // place.
    default:
        return grown * grown * luck * 25;
    }
}
quint32 ValueOf(qint32 type, Player& player) {
    quint32 best = 0;
    switch (type) {
    case KIND_Level:
        return player.Level();
    case KIND_Power:
        return player.FightingPower();
    case KIND_Hero:
        for (const THeroRecordPacket& hero : player.Heros)
            best = std::max(best, quint32(hero.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower]));
        return best;
    case KIND_Arena:
        return ArenaPrestige(ArenaPlace(player));
    default:
        // Silver is wider than the ranking's value, so it is capped rather than cut off.
        return quint32(std::min<quint64>(player.Character.SilverCoin.Whole(), UINT32_MAX));
    }
}

TCrossRanks Ranks(Player& player, qint32 type) {
    TCrossRanks ranks;
    ranks.Type = type;
    const auto add = [&](double uid, const QString& name, quint32 server, quint32 agent, quint32 hero, quint32 value) {
        ranks.Players += {uid, name, qint32(server), qint32(agent), qint32(hero), 0, 0, value};
    };
    QHash<double, quint32> powers; // of two who have as much the stronger one stands first
    QSet<quint32> taken;           // places in the arena
    for (auto& [account, each] : World::Here().Players()) {
        // Heros[0] is read below, so accounts without heroes are left out.
        if (each.Heros.isEmpty()) continue;
        const TCharacterPacket& one = each.Character;
        add(one.Identifier1, one.NickName, one.ServerId, one.AgentOperatorId, each.Heros[0].Hero.Identifier,
            ValueOf(type, each));
        powers[one.Identifier1] = each.FightingPower();
        taken += ArenaPlace(each);
    }
    const bool arena = type == KIND_Arena;
    quint32 place = 0; // there
    for (const TRivalPlayer& rival : arena ? Villagers(player) : RivalPlayers(player)) {
        // Rivals fill the places that no account holds, in order: with 2 and 3 taken, the first
        // rival gets 1 and the second 4.
        do ++place;
        while (taken.contains(place));
        add(rival.Identifier, rival.Name, rival.ServerID, rival.Agent, rival.Hero,
            arena ? ArenaPrestige(place) : ValueOf(type, rival));
        powers[rival.Identifier] = rival.Power;
    }
    // Highest value first, then highest power. Ranks are given only after this, from the position
    // in the list.
    std::ranges::stable_sort(ranks.Players, std::greater(),
                             [&](const UserRankInfo& each) { return std::pair(each.Low, powers[each.uid]); });
    for (UserRankInfo& each : ranks.Players) {
        each.rank = qint32(&each - ranks.Players.data()) + 1;
        if (each.name == player.Character.NickName) ranks.OwnRank = each.rank;
    }
    ranks.QiecuoTms = TSparring::Of(player).Today;
    return ranks;
}

TCrossFight Spar(Player& player, const TCrossPlayer& opponent) {
    qint32& today = TSparring::Of(player).Today;
    // The length of the list is the number of fights in a day, and each entry is the price of one.
    const auto costs = Config(RANK_SparringCosts).AsList();
    if (today >= costs.size()) throw Refusal{Refusal::NoMoreToday};
    const TRivalPlayer rival = Acquaintance(player, Numbers::ToUInt(opponent.uid));
    if (!rival.Identifier) throw Refusal{Refusal::Failed};
    // Has to come before the count goes up: after two fights costs[2] is the price of the third.
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, costs[today].ToUInt());
    ++today;
    FightRival(player, rival);
    return {opponent, today};
}
} // namespace

void AnswersRank(GameAnswers& answers) {
    On(answers, CrossRanks, Ranks);
    On(answers, CrossFight, Spar);
}
