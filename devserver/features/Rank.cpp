#include "Processors/Game/Lobby/Rank/RankPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;

namespace {
constexpr qint32 KIND_Level = 1, KIND_Power = 2;

struct TSparring {
    qint32 Today = 0;
    void NewDay() { Today = 0; }
    void Fields(FieldVisitor& v) { v("Today", Today); }
    static TSparring& Of(Player& player) { return player.State<TSparring>(u"Rank"_s); }
};

// The same players lead in each kind, but not in the same order.
TCrossRanks Ranks(Player& player, qint32 type) {
    TCrossRanks ranks;
    ranks.Type = type;
    const auto rivals = RivalPlayers(player);
    for (qsizetype i = 0; i < rivals.size(); ++i) {
        const bool byStrength = type <= KIND_Power;
        const TRivalPlayer& rival = rivals[byStrength ? i : (i + type) % rivals.size()];
        UserRankInfo& info = ranks.Players.emplaceBack();
        info.uid = rival.Identifier;
        info.name = rival.Name;
        info.serverid = qint32(rival.ServerID);
        info.agent = qint32(rival.Agent);
        info.heroId = qint32(rival.Hero);
        info.rank = qint32(i) + 1;
        info.Low = type == KIND_Level ? rival.Level
                   : byStrength       ? rival.Power
                                      : quint32((rivals.size() + 10 - i) * type * 37);
    }
    const quint32 own = type == KIND_Level ? player.Level() : player.FightingPower();
    ranks.OwnRank = 1 + qint32(std::ranges::count_if(rivals, [&](const TRivalPlayer& rival) {
                        return (type == KIND_Level ? rival.Level : rival.Power) > own;
                    }));
    ranks.QiecuoTms = TSparring::Of(player).Today;
    return ranks;
}

TCrossFight Spar(Player& player, const TCrossPlayer& opponent) {
    qint32& today = TSparring::Of(player).Today;
    const auto costs = Config(RANK_SparringCosts).AsList();
    if (today >= costs.size()) throw Refusal{Refusal::NoMoreToday};
    for (const TRivalPlayer& rival : RivalPlayers(player)) {
        if (rival.Identifier != opponent.uid) continue;
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, costs[today].ToUInt());
        ++today;
        FightRival(player, rival);
        return {opponent, today};
    }
    throw Refusal{Refusal::Failed};
}
} // namespace

void AnswersRank(GameAnswers& answers) {
    On(answers, CrossRanks, Ranks);
    On(answers, CrossFight, Spar);
}
