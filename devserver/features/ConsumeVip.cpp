/*
 * Ranks a player by the gold he has spent, and gives him a pack once per level, an award once a
 * day and goods to buy within a daily limit. Levels and goods come from the ConsumeVip table,
 * while TConsumed keeps what he has taken and bought. LevelOf works the level out anew at each
 * call, and Describe, Award and Buy all test against it. When gold is spent, the client is sent a
 * fresh description.
 */
#include "Logics/Vip/TConsumeVipData.h"
#include "devserver/GoldEvents.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 AWARD_Daily = 1;

struct TChoice {
    quint32 Kind = 0, Level = 0;
    void Fields(FieldVisitor& v) { v("Kind", Kind)("Level", Level); }
};

struct TConsumed {
    QSet<quint32> Packs;            // taken, by levels
    QHash<quint32, quint32> Bought; // today
    bool DailyTaken = false;
    // Packs is left alone, because a level's pack is given once, whatever the day.
    void NewDay() {
        Bought.clear();
        DailyTaken = false;
    }
    void Fields(FieldVisitor& v) { v("Packs", Packs)("Bought", Bought)("DailyTaken", DailyTaken); }
    static TConsumed& Of(Player& player) { return player.State<TConsumed>(u"ConsumeVip"_s); }
};

const TCells& Row(quint32 level) {
    static const TCells none;
    const auto& rows = TableCells(u"ConsumeVip"_s);
    const auto row = rows.find(level);
    return row == rows.end() ? none : *row;
}

// The highest level whose ConsumeCount is within the gold spent, or 0 when there is none. If
// levels 1 and 2 need 100 and 500, then 300 gives level 1. Taking the maximum makes the order of
// the rows unimportant.
quint32 LevelOf(const Player& player) { // by the gold that he has spent
    quint32 reached = 0;
    for (const auto& [level, row] : TableCells(u"ConsumeVip"_s).asKeyValueRange())
        if (row[u"ConsumeCount"_s].toUInt() <= player.Spent) reached = std::max(reached, level);
    return reached;
}

void Give(Player& player, const QString& goods) { // `14100002_1|14100111_1`
    for (const QString& each : goods.split(u'|', Qt::SkipEmptyParts))
        player.Give(each.section(u'_', 0, 0).toUInt(), each.section(u'_', 1).toUInt());
}

TConsumeVipPacket Describe(Player& player) {
    const TConsumed& state = TConsumed::Of(player);
    TConsumeVipPacket packet;
    packet.ConsumeMoney = qint32(player.Spent);
    packet.DailyAward = !state.DailyTaken && LevelOf(player) > 0;
    // Counts up to the first level without a row, so a gap in the table would hide the levels
    // above it.
    for (quint32 level = 1; !Row(level).isEmpty(); ++level) {
        const quint32 most = Row(level)[u"Daybuy"_s].toUInt(), bought = state.Bought.value(level);
        packet.Levels += {qint32(level), level <= LevelOf(player) && !state.Packs.contains(level),
                          qint32(most - std::min(most, bought))};
    }
    return packet;
}

void TellConsumed(Player& player) { player.Send(PACKETID_SC_ConsumeVip_InfoRet, Describe(player)); }

void Award(Player& player, const TChoice& award) {
    TConsumed& state = TConsumed::Of(player);
    const quint32 level = award.Kind == AWARD_Daily ? LevelOf(player) : award.Level;
    // Tested before anything is marked, so a player who has no level yet doesn't use up his daily
    // award.
    if (level == 0 || level > LevelOf(player)) throw Refusal{Refusal::Failed};
    // The daily award is tested and marked in one step; a pack is marked below, once the test has
    // passed.
    if (award.Kind == AWARD_Daily ? std::exchange(state.DailyTaken, true) : state.Packs.contains(level))
        throw Refusal{Refusal::NoMoreToday};
    if (award.Kind != AWARD_Daily) state.Packs += level;
    Give(player, Row(level)[award.Kind == AWARD_Daily ? u"DailyAward"_s : u"VipPack"_s]);
}

void Buy(Player& player, const TChoice& wanted) {
    const auto& row = Row(wanted.Level);
    if (row.isEmpty() || wanted.Level > LevelOf(player)) throw Refusal{Refusal::Failed};
    quint32& bought = TConsumed::Of(player).Bought[wanted.Level];
    if (const quint32 most = row[u"Daybuy"_s].toUInt(); most && bought >= most) throw Refusal{Refusal::NoMoreToday};
    // Paid first: if Pay throws, neither the count nor his goods have changed.
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, row[u"Price"_s].toUInt());
    ++bought;
    Give(player, row[u"DailyItem"_s]);
}
} // namespace

void AnswersConsumeVip(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_ConsumeVip_InfoReq,
                   [](GamePlayer& connection) { TellConsumed(Player::Of(connection)); });
    // He may have reached a level.
    WhenGoldIsSpent(u"ConsumeVip"_s, [](Player& player, quint32) { TellConsumed(player); });
    On(answers, Exchange<TChoice>{PACKETID_CS_ConsumeVip_AwardReq, PACKETID_SC_ConsumeVip_AwardRet}, Award);
    On(answers, Exchange<TChoice>{PACKETID_CS_ConsumeVip_BuyReq, PACKETID_SC_ConsumeVip_BuyRet}, Buy);
}
