/*
 * Gives the village's events their invented company, their fights and their prizes. RoleOf turns a
 * number into a figure, and Crowd gathers six of these for Anybody and WalkAbout to choose from.
 * DamageTo and HasFallen read a finished battle report, and ShowFight sends one and credits its
 * rewards. What an event has paid is remembered with the player, by the event's name, and EndEvent
 * brings place and prize together in a letter.
 */
#include "devserver/scenes/Crowd.h"

#include "Platform/Random.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"

using namespace CONST_NETWORK;

namespace {
// PaidPrize fills Paid. NewDay moves it to Before and leaves Paid empty, which opens the prizes
// again; what was in Before until then is forgotten.
struct TPrizes {
    QSet<QString> Paid, Before; // today and on the last day, by event
    void NewDay() { Before = std::exchange(Paid, {}); }
    void Fields(FieldVisitor& v) { v("Paid", Paid)("Before", Before); }
    static TPrizes& Of(Player& player) { return player.State<TPrizes>(u"Prizes"_s); }
};
} // namespace

// A real player's number gives his own role. Otherwise place and pet follow from the number alone,
// so the same figure stays the same between calls. Number 100 stands at x 240 + 6100 % 360 = 580
// and y 450 + 3700 % 130 = 510, and has no pet since 100 isn't divisible by 3.
TRolePacket RoleOf(const Player& player, quint32 number) {
    if (Player* const real = World::Here().Numbered(number)) return Village::RoleOf(*real);
    const TRivalPlayer one = Acquaintance(player, number);
    TRolePacket role{0, number, qint16(one.Level), 2 + number % 6, one.Name, one.Hero, quint8(2 + number % 4)};
    if (number % 3 == 0) role.PetTextureID = 18100001 + number % 2;
    role.PetRests = role.PetTextureID == 0;
    role.MapX = qint16(240 + number * 61 % 360);
    role.MapY = qint16(450 + number * 37 % 130);
    return role;
}

QList<TRolePacket> Crowd(const Player& player) {
    constexpr Text names[]{u"Akemi", u"Ren da Névoa", u"Mestra Kiyo", u"Sayuri", u"Sora", u"Takeo"};
    QList<TRolePacket> crowd;
    for (const Text name : names) {
        TRolePacket role = RoleOf(player, InventedNumber(name));
        // Replaces the place from RoleOf. The size is still that before adding, so the first
        // stands at 330, 440, the second at 405, 500, and the fourth is back in the top row at
        // 555, 440.
        role.MapX = qint16(330 + 75 * crowd.size()); // beside the panels
        role.MapY = qint16(440 + 60 * (crowd.size() % 3));
        crowd += role;
    }
    return crowd;
}

// Picks opponents around the player's own strength. Members are sorted from the most powerful
// down, and a member counts as stronger if the player loses at least three of five trial fights
// against him.
QList<TRivalPlayer> MatchesIn(Player& player, quint32 guild, qsizetype count) {
    QList<TRivalPlayer> members = InventedOf(player, guild);
    std::ranges::sort(members, std::greater(), &TRivalPlayer::Power);
    const auto isStronger = [team = TeamOf(player)](const TRivalPlayer& one) { // the power alone doesn't tell
        constexpr quint32 fights = 5;
        const TTeam theirs = TeamOf(one);
        quint32 lost = 0;
        for (quint32 seed = 1; seed <= fights; ++seed) lost += !BattleWon(*FightBattle(team, theirs, seed));
        return lost > fights / 2;
    };
    // A binary search, so the trial fights are run for a few members instead of the whole guild.
    // It relies on the stronger ones standing first.
    const qsizetype stronger = std::ranges::partition_point(members, isStronger) - members.begin();
    // Puts the border in the middle. With 20 members, 8 of them stronger, and a count of 6, it
    // starts at 5 and takes three from either side. Near the end the window moves back to stay
    // full, and a guild smaller than the count is returned whole.
    return members.mid(std::max<qsizetype>(0, std::min(stronger - count / 2, members.size() - count)), count);
}

TRolePacket Anybody(const Player& player) {
    const auto crowd = Crowd(player);
    return crowd[Random::Source().bounded(crowd.size())];
}

// Each keeps to a strip of his own, so that they don't stand on each other.
void WalkAbout(const void* event, const Player& player, const QRect& area) {
    QRandomGenerator& random = Random::Source();
    const auto crowd = Crowd(player);
    const int who = random.bounded(int(crowd.size())), strip = area.width() / int(crowd.size());
    // The random part covers half a strip, and the other half stays free as a gap. In an area 600
    // wide the third figure keeps between 200 and 249 from the left edge.
    Village::Tell(event, PACKETID_SC_LOBBY_Town_RoleMove,
                  TRoleMovePacket{crowd[who].Identifier0, crowd[who].Identifier1,
                                  quint16(area.left() + who * strip + random.bounded(strip / 2)),
                                  quint16(random.bounded(area.top(), area.bottom()))});
}

void RunAtEnemies(Player& player) {
    constexpr QRect area{950, 430, 200, 150};
    QRandomGenerator& random = Random::Source();
    Village::Walk(player, qint16(random.bounded(area.left(), area.right())),
                  qint16(random.bounded(area.top(), area.bottom())));
}

// Numbers up to NUMBER_First don't count as having left, even if nobody in the village bears them.
bool HasLeft(const void* event, quint32 number) {
    const auto is = [=](const Player* player) { return player->Character.Identifier1 == number; };
    return number > World::NUMBER_First && std::ranges::none_of(Village::At(event), is);
}

// Negative HurtHp counts as nothing instead of lowering the sum: 120, -50 and 80 give 200.
quint32 DamageTo(const TBattleInfo& report, qint32 side) {
    double damage = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->TargetCamp == side) damage += std::max(0.0, double(target->ResultInfo.HurtHp));
    return quint32(damage);
}

// Counts the hits that left a target of this side marked as dead and compares them with the side's
// number of roles. With five roles, four such marks aren't enough.
bool HasFallen(const TBattleInfo& report, qint32 side) {
    int fallen = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                fallen += target->TargetCamp == side && target->TargetStatus & CONST_BATTLE::ActiveType_Died;
    return fallen == (side == 0 ? report.PlayerInfo_1 : report.PlayerInfo_2).RoleCount();
}

// Here any damage to side 1 is a win, whether or not that side fell. The result packet merely
// shows the rewards; the last line credits them.
void ShowFight(Player& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards) {
    const bool won = DamageTo(report, 1) > 0;
    player.Send(PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(report)});
    player.Send(PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, qint8(won), won ? rewards : QList<TRewardPacket>()});
    if (won) player.Reward(rewards);
}

QString FallOf(quint32 beast) { return u"%1 caiu!"_s.arg(TableCells(u"Enemy"_s)[beast][u"Name"_s]); }

bool PaysToday(Player& player, const QString& event) { return !TPrizes::Of(player).Paid.contains(event); }
bool PaidBefore(Player& player, const QString& event) { return TPrizes::Of(player).Before.contains(event); }
// Pays once a day for each event and returns the sentence that tells the player so. A second call
// pays nothing and says that today's prize was already received.
QString PaidPrize(Player& player, const QString& event, const QList<TRewardPacket>& prize) {
    if (!PaysToday(player, event)) return u"O prêmio de hoje você já recebeu."_s;
    TPrizes::Of(player).Paid += event;
    player.Reward(prize);
    QStringList gains;
    for (const TRewardPacket& gain : prize)
        gains += u"%1 de %2"_s.arg(gain.Count)
                     .arg(gain.Type == 0   ? u"prata"_s
                          : gain.Type == 2 ? u"EXP"_s
                                           : u"prestígio"_s);
    return u"Prêmio: %1."_s.arg(gains.join(u", "_s));
}
// Asking this doesn't use the prize up; PaidPrize is what marks it.
QList<TRewardPacket> PayOfToday(Player& player, const QString& event, const QList<TRewardPacket>& pay) {
    return PaysToday(player, event) ? pay : QList<TRewardPacket>();
}

void EndEvent(Player& player, const QString& event, const QString& winner, const QHash<QString, quint32>& done,
              const QList<TRewardPacket>& prize, const QString& more) {
    QString detail = u"Vencedor: %1.\n"_s.arg(winner);
    if (const auto own = done.constFind(player.Character.NickName); own != done.cend()) {
        // The place is one more than the number of players with a higher score, so equals share
        // it: with 5, 3, 3 and 1, both threes are second and the last is fourth. Whoever took part
        // with a score of 0 gets no place but still the prize.
        const auto better = std::ranges::count_if(done, [=](quint32 each) { return each > *own; });
        detail += *own > 0 ? u"O seu lugar: %1º.\n"_s.arg(better + 1) : u"Você lutou, mas não ganhou nenhuma luta.\n"_s;
        detail += PaidPrize(player, event, prize);
    } else {
        detail += u"Você não lutou desta vez."_s;
    }
    SendLetter(player, u"Mestre da vila"_s, event, detail + more);
}
