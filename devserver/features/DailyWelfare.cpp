/*
 * Pays the daily welfare rewards and gives back what a player missed in yesterday's activities or
 * while he was away. At the change of day the callback records in TMissed which activities he was
 * at and how many days he was absent. From this the rest follows: Record shows it to the client,
 * PayBack and PayAllBack pay single activities or all that wait, and the purchase for gold pays
 * them twice. Activities are held as indexes into ACTIVITIES, whose names are also the beginnings
 * of the columns in the pay table.
 */
#include "Processors/Game/Lobby/Daily/DailyWelfare/DailyWelfarePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/TableCells.h"
#include "devserver/TeamPoints.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;

namespace {
// The activities whose rewards can be had back. The last one brings points in place of silver.
const QString ACTIVITIES[] = {u"Monster"_s, u"OrgBattle"_s, u"OrgDefence"_s, u"Traitor"_s, u"Teambattle"_s};
constexpr quint32 CLANS = 3; // each hunts a beast of its own

// An activity counts as attended if its prize was paid. For the beasts any of the three clans'
// prizes will do, whichever clan he is in now.
bool WasThere(Player& player, quint32 activity) { // on the last day
    const QString& name = ACTIVITIES[activity];
    if (name == u"Monster"_s)
        for (quint32 clan = 0; clan < CLANS; ++clan)
            if (PaidBefore(player, FallOf(ENEMY_Pelmor + clan))) return true;
    return (name == u"OrgBattle"_s && PaidBefore(player, WAR_Over)) ||
           (name == u"OrgDefence"_s && PaidBefore(player, GATE_Fell)) ||
           (name == u"Traitor"_s && PaidBefore(player, TRAITORS_Fled)) ||
           (name == u"Teambattle"_s && PaidBefore(player, TEAM_Fought));
}

struct TMissed {
    QList<quint32> Taken; // daily rewards
    QSet<quint32> Back;   // activities of yesterday that he has been paid for
    QSet<quint32> There;  // those that he didn't miss
    qint32 Away = 0;      // days
    bool WasHere = false; // yesterday, so that he has missed something
    // A new state for a player who isn't a veteran starts with false, so on his first day nothing
    // counts as missed.
    explicit TMissed(const Player& player) : WasHere(IsVeteran(player)) {}
    // Away is left alone here: the days he was absent stay open until he collects them or a new
    // absence replaces them.
    void NewDay() {
        WasHere = true;
        Taken.clear();
        Back.clear();
        There.clear();
    }
    bool Missed(quint32 activity) const { return WasHere && !There.contains(activity); }
    // Gives a list of its own, so callers can go through it while PayBack changes Back.
    QList<quint32> Waiting() const {
        QList<quint32> waiting;
        for (quint32 i = 0; i < std::size(ACTIVITIES); ++i)
            if (Missed(i) && !Back.contains(i)) waiting += i;
        return waiting;
    }
    void Fields(FieldVisitor& v) { v("Taken", Taken)("Back", Back)("There", There)("Away", Away)("WasHere", WasHere); }
    static TMissed& Of(Player& player) { return player.State<TMissed>(u"DailyWelfare"_s); }
};

TDailyGetBackRecord Record(Player& player) {
    const TMissed& state = TMissed::Of(player);
    TDailyGetBackRecord record;
    // Numbers go out counted from 1, while the sets here hold them from 0.
    for (quint32 i = 0; i < std::size(ACTIVITIES); ++i)
        record.Entries += {state.Missed(i), i + 1, state.Back.contains(i)};
    record.Offdays = state.Away;
    return record;
}

// The amounts are those of his level now, multiplied by times. Monster, for example, reads
// Monster_Silver, Monster_Exp and Monster_Points.
void Pay(Player& player, quint32 activity, quint32 times = 1) {
    const auto row = TableCells(u"DailyWelfare_GetBack"_s)[player.Level()];
    player.Reward({{0, 0, times * row[ACTIVITIES[activity] + u"_Silver"_s].toUInt()},
                   {2, 0, times * row[ACTIVITIES[activity] + u"_Exp"_s].toUInt()}});
    GiveTeamPoints(player, times * row[ACTIVITIES[activity] + u"_Points"_s].toUInt());
}
void PayBack(Player& player, quint32 activity) {
    TMissed& state = TMissed::Of(player);
    // This also keeps the index in range: Waiting only holds places in ACTIVITIES, so a number
    // beyond them is refused before Pay uses it.
    if (!state.Waiting().contains(activity)) throw Refusal{Refusal::Failed};
    // Noted before the payment, so the activity is no longer waiting when the reward is given.
    state.Back += activity;
    Pay(player, activity);
}
void PayAllBack(Player& player) {
    // If nothing waits, this does nothing and doesn't refuse.
    for (const quint32 activity : TMissed::Of(player).Waiting()) PayBack(player, activity);
}

void PayDaily(Player& player, quint32 kind) {
    TMissed& state = TMissed::Of(player);
    // Depends on the order of the WELFARE_ constants: the VIP kinds must stay the last ones, with
    // the high one at the end.
    const bool vip = kind >= WELFARE_SilverVip, high = kind == WELFARE_SilverVipHigh;
    // Refuses unknown kinds, those already taken today, and VIP kinds above his VIP level. Each of
    // the two VIP kinds has its own required level.
    if (kind < WELFARE_Exp || kind > WELFARE_SilverVipHigh || state.Taken.contains(kind) ||
        (vip && player.Character.VipLevel < Config(high ? Welfare_Sec_Vip : Welfare_Fst_Vip).ToUInt()))
        throw Refusal{Refusal::Failed};
    const auto row = TableCells(u"DailyWelfare"_s)[player.Level()];
    // Multiplied as a fraction and cut to a whole number at the end: 1000 silver at 1.5 with a VIP
    // factor of 2 gives 3000. Experience gets no VIP factor.
    const double worth = row[u"LevelCoefficient"_s].toDouble();
    if (kind == WELFARE_Exp) player.GainExperience(quint32(row[u"ActiveExp"_s].toUInt() * worth));
    else
        player.Reward({{0, 0,
                        quint32(row[u"DailySilver"_s].toUInt() * worth *
                                (vip ? Config(high ? Welfare_Vip_Silver_Sec : Welfare_Vip_Silver_Fst).ToUInt() : 1))}});
    state.Taken += kind;
}
} // namespace

void AnswersDailyWelfare(GameAnswers& answers) {
    Player::EachDay(u"DailyWelfare"_s, [](Player& player, qint32 missed) {
        TMissed& state = TMissed::Of(player);
        // An ordinary change of day brings 0 and must not wipe out days he hasn't collected yet.
        if (missed > 0) state.Away = missed;
        // After missed days the last day he played wasn't yesterday, so its prizes don't count and
        // There stays empty. Entries are only added here, so NewDay must have emptied the set
        // before.
        for (quint32 i = 0; i < std::size(ACTIVITIES); ++i)
            if (WasThere(player, i) && missed == 0) state.There += i;
    });
    answers.Answer(PACKETID_CS_DailyWelfare_LoadInfo_Req, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DailyWelfare_LoadInfo_Ret, 0,
                        TDailyWelfareTaken{TMissed::Of(Player::Of(connection)).Taken});
    });
    answers.Answer<quint32>(PACKETID_CS_DailyWelfare_GetReward_Req, [](GamePlayer& connection, quint32 kind) {
        const quint32 result = Granted([&] { PayDaily(Player::Of(connection), kind); });
        connection.Send(PACKETID_SC_DailyWelfare_GetReward_Ret, result, kind);
    });
    answers.Answer(PACKETID_CS_DailyWelfare_DailyGetBackRecordReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DailyGetBackRecordRet, Record(Player::Of(connection)));
    });
    answers.Answer<quint32>(PACKETID_CS_DailyWelfare_DailyGetBackRewardReq,
                            [](GamePlayer& connection, quint32 activity) {
                                const quint32 result = Granted([&] { PayBack(Player::Of(connection), activity); });
                                connection.Send(PACKETID_SC_DailyGetBackRewardRet, result, activity, 0);
                            });
    On(answers, DailyGetBackAll, PayAllBack);
    // For gold it is twice as much.
    answers.Answer<qint32>(PACKETID_CS_DailyGetBackBuyRewardReq, [](GamePlayer& connection, qint32 mode) {
        Player& player = Player::Of(connection);
        TMissed& state = TMissed::Of(player);
        const quint32 result = Granted([&] {
            // Pays each activity once for every day away, so 3 days give three times the row of
            // his level. Setting Away to 0 keeps them from being paid again.
            if (mode == GETBACK_Offline) {
                for (quint32 i = 0; i < std::size(ACTIVITIES); ++i) Pay(player, i, quint32(state.Away));
                state.Away = 0;
                return;
            }
            const QList<quint32> waiting = state.Waiting();
            // Checked before the gold is taken, so he can't pay for nothing.
            if (waiting.isEmpty()) throw Refusal{Refusal::Failed};
            player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(Welfare_GetBack_Price).ToUInt());
            // This first round leaves Back untouched; PayAllBack then pays the same activities
            // again and marks them. With 100 silver in the row he gets 200. The other way round
            // would work only because waiting is a copy.
            for (const quint32 activity : waiting) Pay(player, activity);
            PayAllBack(player);
        });
        // Away is read after the payment, so the client sees 0 once the days are collected.
        connection.Send(PACKETID_SC_DailyGetBackBuyRewardRet, result, mode, 0, state.Away);
    });
}
