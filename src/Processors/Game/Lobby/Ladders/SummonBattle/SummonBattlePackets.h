/*
 * Holds what the client and the server tell each other about the summon battle, and reckons what a
 * field brings. Each packet struct hands its members with their names to a visitor in Fields, and
 * the Exchange constants tie the type of a question and of its answer to their two packet numbers.
 * TSummonBattleGain is no packet: it works on configuration values that its owner has to fill in
 * first.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// A field, and who holds it.
struct TSummonBattleData {
    quint32 Holder = 0; // his number; 0: nobody
    bool IsMine = false;
    qint32 AgentId = 0;
    QString PlayerNick, ServerName;
    quint32 HeroId = 0, PlayerLevel = 0, FightPower = 0;
    quint32 Since = 0; // server time
    template <class V> void Fields(V& v) {
        v("Holder", Holder)("IsMine", IsMine)("AgentId", AgentId)("PlayerNick", PlayerNick)("ServerName", ServerName);
        v("HeroId", HeroId)("PlayerLevel", PlayerLevel)("FightPower", FightPower)("Since", Since);
    }
};
// Somebody has attacked the player's field.
struct TSummonBattleReport {
    bool IsWin = false; // he has it now
    quint32 When = 0;
    QString PlayerNick, ReportId;
    template <class V> void Fields(V& v) {
        v("IsWin", IsWin)("When", When)("PlayerNick", PlayerNick)("ReportId", ReportId);
    }
};
struct TSummonBattlePage {
    QList<TSummonBattleData> SummonBattleDatas;
    QList<TSummonBattleReport> SummonBattleReports; // the latest first
    qint32 Points = 0, MyField = 0;                 // the page of the player's own field; 0: he has none
    template <class V> void Fields(V& v) {
        v("SummonBattleDatas", SummonBattleDatas)("SummonBattleReports", SummonBattleReports);
        v("Points", Points)("MyField", MyField);
    }
};

struct TSummonBattleOccupy {
    qint32 Holder = 0, Page = 0, Field = 0; // whom the player has seen there; both from 1
    template <class V> void Fields(V& v) { v("Holder", Holder)("Page", Page)("Field", Field); }
};
struct TSummonBattleOccupied {
    static constexpr quint32 OUTCOME_Free = 1; // taken without a battle

    quint32 Page = 0, Field = 0, Outcome = 0;
    template <class V> void Fields(V& v) { v("Page", Page)("Field", Field)("Outcome", Outcome); }
};
struct TSummonBattleFinished {
    qint32 Duration = 0; // seconds
    quint32 Points = 0;
    template <class V> void Fields(V& v) { v("Duration", Duration)("Points", Points); }
};

inline constexpr Exchange<qint32, TSummonBattlePage> SummonBattleField{
    // a page, from 1
    CONST_NETWORK::PACKETID_CS_SummonBattle_Field_Req, CONST_NETWORK::PACKETID_SC_SummonBattle_Field_Ret};
inline constexpr Exchange<TSummonBattleOccupy, TSummonBattleOccupied> SummonBattleOccupy{
    CONST_NETWORK::PACKETID_CS_SummonBattle_Occupy_Req, CONST_NETWORK::PACKETID_SC_SummonBattle_Occupy_Ret};
// The answer brings no data, so whoever buys has to ask for the page again to see the points that
// are left.
inline constexpr Exchange<TPointMallBuy, TNothing, qint32> SummonBattleBuy{
    CONST_NETWORK::PACKETID_CS_SummonBattle_Buy_Req, CONST_NETWORK::PACKETID_SC_SummonBattle_Buy_Ret};
inline constexpr Exchange<TNothing, TSummonBattleFinished, void> SummonBattleFinish{
    CONST_NETWORK::PACKETID_CS_SummonBattle_Finish_Req, CONST_NETWORK::PACKETID_SC_SummonBattle_Finish_Ret};

// The first two values are lists of steps, each a pair of what must be reached and what it then
// gives. GroupValue is a list of groups, each a list of agent numbers.
struct TSummonBattleGain {
    Value BaseUnitValue, AddRateValue, GroupValue; // SummonBattle_… of the configuration

    qint32 Rate(qint32 allies) const { return Step(AddRateValue, allies); }
    // Rate is a percentage on top of the base. A base of 5 with a rate of 10 gives 5 * 110 / 100.0
    // = 5.5; dividing by a double keeps the fraction.
    double PerMinute(qint32 page, qint32 allies) const {
        return Step(BaseUnitValue, page) * (100 + Rate(allies)) / 100.0;
    }
    // Fields of a page that are held by an agent or its allies.
    qint32 Allies(const QList<TSummonBattleData>& page, qint32 agent) const {
        // Fields of the agent itself count as well, because Allied holds for equal numbers.
        return qint32(std::ranges::count_if(page, [&](const auto& field) { return Allied(field.AgentId, agent); }));
    }

private:
    // Goes through the whole list and keeps the last step that is reached, so the steps must stand
    // in rising order. With the steps (1, 10), (3, 15) and (6, 20), 4 gives 15, and 0 reaches none
    // and gives 0.
    static qint32 Step(const Value& steps, qint32 reached) {
        qint32 value = 0;
        for (const Value& step : steps.AsList())
            if (step[0].ToInt() <= reached) value = step[1].ToInt();
        return value;
    }
    // An agent is its own ally, but 0, which a field has by default, isn't even allied with
    // itself. Two different agents must stand in one and the same group: with the groups (1, 2)
    // and (2, 3), 1 and 3 are not allied.
    bool Allied(qint32 one, qint32 other) const {
        if (one == other) return other != 0;
        return std::ranges::any_of(GroupValue.AsList(), [&](const Value& group) {
            const auto& agents = group.AsList();
            const auto holds = [&](qint32 agent) {
                return std::ranges::any_of(agents, [&](const Value& each) { return each.ToInt() == agent; });
            };
            return holds(one) && holds(other);
        });
    }
};
