/*
 * Keeps a player's platform membership and partner status, tells the client about them and pays
 * the rewards that go with them. Daily and one-time rewards share Describe and Pay and differ only
 * in the kind passed in. Taken remembers each kind and type already paid. The membership itself is
 * set through the controls, which then send the new state to the client.
 */
#include "Processors/Game/Lobby/Shops/Memberships/MembershipsPackets.h"
#include "devserver/Controls.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 KIND_Daily = 1, KIND_Once = 2, OSTREL_Row = 10000001, NOMEMBER = 80;
const QString NO = u"no"_s, YES = u"yes"_s;

struct TMembership {
    quint32 Level = 0, LastLogin = 0, Year = 0;
    QSet<std::pair<quint32, quint32>> Taken; // of a kind, TPrerogativeReward::TYPE_*
    bool Partner = false, PartnerTaken = false;
    // Only the daily pairs are forgotten. One-time rewards and PartnerTaken stay as they are, so
    // those can't be claimed again the next day.
    void NewDay() {
        Taken.removeIf([](const auto& reward) { return reward.first == KIND_Daily; });
    }
    void Fields(FieldVisitor& v) {
        v("Level", Level)("LastLogin", LastLogin)("Year", Year)("Taken", Taken);
        v("Partner", Partner)("PartnerTaken", PartnerTaken);
    }
    static TMembership& Of(Player& player) { return player.State<TMembership>(u"Membership"_s); }
};

// Serves two packet types with the same field names. The kind goes out as the key and also picks
// which entries of Taken are looked at.
template <class Data> Data Describe(Player& player, quint32 kind) {
    const TMembership& member = TMembership::Of(player);
    Data data;
    data.Key = qint32(kind);
    data.YearStatus = member.Year;
    data.MemberLevel = member.Level;
    data.LastLoginMemberLevel = member.LastLogin;
    data.YearPayIsGet = member.Taken.contains({kind, TPrerogativeReward::TYPE_Year});
    data.CommonPayIsGet = member.Taken.contains({kind, TPrerogativeReward::TYPE_Common});
    return data;
}

TPrerogativeReward Pay(Player& player, quint32 kind, quint32 type) {
    TMembership& member = TMembership::Of(player);
    const bool year = type == TPrerogativeReward::TYPE_Year;
    // The yearly reward asks for a year's membership, the common one for a level above 0; neither
    // stands in for the other.
    if (year ? member.Year == 0 : member.Level == 0) throw Refusal{NOMEMBER};
    if (member.Taken.contains({kind, type})) throw Refusal{Refusal::NoMoreToday};
    for (const auto& row : TableCells(u"PlatformReward"_s))
        if (row[u"PlatformID"_s].toUInt() == player.Character.AgentOperatorId && row[u"Type"_s].toUInt() == kind &&
            row[u"Member"_s].toUInt() == (year ? 0 : member.Level))
            player.Reward(RewardsOf(row[u"Reward"_s], {}));
    member.Taken.insert({kind, type});
    return {kind, type};
}

quint32 PartnerReward(Player& player) {
    const TMembership& member = TMembership::Of(player);
    // Taken is tested first, so switching the partner status off and on again doesn't bring the
    // reward back.
    return member.PartnerTaken ? OSTREL_Taken : member.Partner ? OSTREL_CanGet : OSTREL_Waits;
}

// Sends all four states without being asked, so that a change made through a control shows at
// once.
void TellPrerogatives(Player& player) {
    player.Send(PrerogativeData.Answers, 0u, Describe<TPrerogativeData>(player, KIND_Daily));
    player.Send(PrerogativeData2.Answers, 0u, Describe<TPrerogativeData2>(player, KIND_Once));
    player.Send(OstrelMember.Answers, 0u, quint32(TMembership::Of(player).Partner));
    player.Send(OstrelReward.Answers, 0u, PartnerReward(player));
}

void AddControls() {
    Controls::Add(u"Platform member"_s, {{u"0"_s, u"1"_s, u"2"_s, u"3"_s},
                                         [](Player& player) { return QString::number(TMembership::Of(player).Level); },
                                         [](Player& player, const QString& level) {
                                             // Levels above 3 become 3, and text that isn't a
                                             // number becomes 0, which is no membership.
                                             TMembership::Of(player).Level = std::min(3u, level.toUInt());
                                             TellPrerogatives(player);
                                         }});
    Controls::Add(u"Platform member for a year"_s,
                  {{NO, YES},
                   [](Player& player) { return TMembership::Of(player).Year ? YES : NO; },
                   [](Player& player, const QString& year) {
                       // The comparison is stored as a number, 1 or 0.
                       TMembership::Of(player).Year = year == YES;
                       TellPrerogatives(player);
                   }});
    Controls::Add(u"Partner's member"_s, {{NO, YES},
                                          [](Player& player) { return TMembership::Of(player).Partner ? YES : NO; },
                                          [](Player& player, const QString& member) {
                                              TMembership::Of(player).Partner = member == YES;
                                              TellPrerogatives(player);
                                          }});
}
} // namespace

void AnswersMemberships(GameAnswers& answers) {
    AddControls();
    answers.Enter([](GamePlayer& connection) {
        TMembership& member = TMembership::Of(Player::Of(connection));
        // Copied on entering, so it keeps the level of that moment. A level changed during play
        // shows in MemberLevel at once, but here only after the next entry.
        member.LastLogin = member.Level;
    });
    On(answers, PrerogativeData, [](Player& player) { return Describe<TPrerogativeData>(player, KIND_Daily); });
    On(answers, PrerogativeData2, [](Player& player) { return Describe<TPrerogativeData2>(player, KIND_Once); });
    On(answers, PrerogativeReward, [](Player& player, quint32 type) { return Pay(player, KIND_Daily, type); });
    On(answers, PrerogativeReward2, [](Player& player, quint32 type) { return Pay(player, KIND_Once, type); });

    On(answers, OstrelMember, [](Player& player) { return quint32(TMembership::Of(player).Partner); });
    On(answers, OstrelReward, PartnerReward);
    On(answers, OstrelGet, [](Player& player) {
        // Refuses both a player who isn't a partner's member and one who already has the reward.
        if (PartnerReward(player) != OSTREL_CanGet) throw Refusal{NOMEMBER};
        player.Give(TableCells(u"OstrelShowGirl"_s)[OSTREL_Row][u"RewardID"_s].toUInt());
        TMembership::Of(player).PartnerTaken = true;
    });
}
