/*
 * Keeps a player's timed privilege: a free trial or a purchase prolongs it, experience raises its
 * level, and the level decides which rows of the privilege table count. Other code asks through
 * PrivilegeLevel, PrivilegeGrants and UsePrivilege. The level stays stored after the time has run
 * out, but PrivilegeLevel then gives 0, so checks should go through it and not through the field.
 */
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"

#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Platform/Value.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_QuandrisSevrin.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr int TIME_Look = 60'000; // milliseconds

quint32 Option(quint32 list, quint32 option) { // its second number
    return Config(list)[qsizetype(option)][1].ToUInt();
}
TCells Row(quint32 level) { return TableCells(u"NightPowerConfig"_s)[CONST_QuandrisSevrin::ConfigTimeValue + level]; }

struct TSevrin : TSevrinInfo {
    QHash<quint32, qint32> Used; // today, by type
    void NewDay() {
        Taken = 0;
        Used.clear();
    }
    template <class V> void Fields(V& v) {
        TSevrinInfo::Fields(v);
        v("Used", Used);
    }
    // Time is added to what is left: with 2 days to go, 30 more make 32, while a privilege that
    // has run out starts from now.
    void Prolong(quint32 days, quint32 how, quint32 exp) {
        EndTime = std::max(EndTime, Now()) + days * DAY;
        State = how;
        Exp += exp;
        Level = std::max(Level, 1u);
        // Exp counts within the level: with 250 and a need of 100 at level 1 and 200 at level 2,
        // the player ends at level 2 with 150. Without a next row the level stays and Exp goes on
        // growing.
        while (!Row(Level + 1).isEmpty() && Exp >= Row(Level)[u"Exp"_s].toUInt())
            Exp -= Row(Level++)[u"Exp"_s].toUInt();
        LevelAllExp = Row(Level)[u"AllExp"_s].toUInt();
    }
    static TSevrin& Of(Player& player) { return player.State<TSevrin>(u"QuandrisSevrin"_s); }
};
} // namespace

quint32 PrivilegeLevel(Player& player) { return TSevrin::Of(player).EndTime > Now() ? TSevrin::Of(player).Level : 0; }

quint32 PrivilegeGrants(Player& player, quint32 type) {
    // Several rows may grant the same type; the highest counts, not their sum.
    quint32 most = 0;
    for (const auto& row : TableCells(u"NightPowerPrivilege"_s)) {
        const auto grants = EntriesOf(row[u"Type"_s]);
        if (grants.value(0).ToUInt() == type && row[u"Needlevel"_s].toUInt() <= PrivilegeLevel(player))
            most = std::max(most, grants.value(1).ToUInt());
    }
    return most;
}
bool UsePrivilege(Player& player, quint32 type) {
    // Checks and counts in one call, so call it only when the privilege is really used. The
    // reference stays valid, as PrivilegeGrants doesn't touch Used.
    qint32& used = TSevrin::Of(player).Used[type];
    if (used >= qint32(PrivilegeGrants(player, type))) return false;
    ++used;
    return true;
}
quint32 PrivilegeUsed(Player& player, quint32 type) { return quint32(TSevrin::Of(player).Used.value(type)); }

void AnswersQuandrisSevrin(GameAnswers& answers) {
    // Unlike the grants, the bonuses of all rows up to the level add up.
    Player::Strengthen(u"QuandrisSevrin"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        for (const auto& row : TableCells(u"NightPowerPrivilege"_s))
            if (row[u"Needlevel"_s].toUInt() <= PrivilegeLevel(player)) Player::AddBonuses(values, row[u"AddAttr"_s]);
    });
    answers.Enter([](GamePlayer& connection) { // it may run out while he plays
        Player& player = Player::Of(connection);
        // The lambda remembers the level from its last look. Only a fall needs WorkOut here, as
        // the trial and the purchase call it themselves.
        connection.Every(TIME_Look, u"Privilege"_s, [&player, last = PrivilegeLevel(player)]() mutable {
            const quint32 before = std::exchange(last, PrivilegeLevel(player));
            if (last < before) player.WorkOut();
        });
    });
    On(answers, SevrinInfo, [](Player& player) { return TSevrinInfo(TSevrin::Of(player)); });
    On(answers, SevrinTry, [](Player& player) {
        // Prolong changes the state, so the trial can be had once, and not after a purchase.
        if (TSevrin::Of(player).State != TSevrinInfo::STATE_Never) throw Refusal{Refusal::Failed};
        TSevrin::Of(player).Prolong(1, TSevrinInfo::STATE_Free, 0);
        player.WorkOut();
    });
    On(answers, SevrinBuy, [](Player& player, quint32 option) {
        // Paid first, so that a refused payment doesn't prolong anything.
        player.Pay(BASEINFOINDEX_Gold, Option(QuandrisSevrin_Expend, option));
        TSevrin::Of(player).Prolong(Option(QuandrisSevrin_Duration, option), TSevrinInfo::STATE_Bought,
                                    Option(QuandrisSevrin_Buy_GiveExp, option));
        player.WorkOut();
    });
    On(answers, SevrinReward, [](Player& player) {
        TSevrin& sevrin = TSevrin::Of(player);
        if (sevrin.EndTime <= Now() || sevrin.Taken) throw Refusal{Refusal::Failed};
        sevrin.Taken = 1;
        player.Earn(BASEINFOINDEX_SilverCoin, Row(sevrin.Level)[u"DailyReward"_s].toUInt());
    });
    On(answers, SevrinUsed, [](Player& player, quint32 type) {
        if (type == QuandrisSevrinData::TYPE_Arena) Village::Leave(player); // each time that the arena opens
        return TSevrinUsed{type, qint32(PrivilegeUsed(player, type))};
    });
}
