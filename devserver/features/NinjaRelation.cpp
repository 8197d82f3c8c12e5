/*
 * Keeps the experience of the bonds between heroes and turns it into bonuses for them. Gifts raise
 * the experience of a bond, Levels finds the table row that this experience has reached, and the
 * function given to Player::Strengthen adds the bonuses of that row to each hero of the bond,
 * multiplied by Factor. Since these bonuses depend on experience and formation, the player is
 * worked out again after a gift and before the list of bonds is sent.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/NinjaRelationPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

namespace {
constexpr double PERCENT_Step = 10; // that the first step of a team adds to its bonds; the second adds twice as much
constexpr const char16_t* STEPS[] = {u"One", u"Double", u"Triple", u"Ultra", u"Penta"};

struct TBonds {
    QHash<quint32, quint32> Exp; // by bond
    void Fields(FieldVisitor& v) { v("Exp", Exp); }
    static TBonds& Of(Player& player) { return player.State<TBonds>(u"NinjaRelation"_s); }
};

// All wanted heroes must be among the player's, and mounted as well unless the formation is 0 or
// empty. An empty list of heroes counts as there, so Factor tests for that first.
bool AreThere(const Player& player, const QString& heros, const QString& formation) {
    return std::ranges::all_of(EntriesOf(heros), [&](const Value& wanted) {
        return std::ranges::any_of(player.Heros, [&](const THeroRecordPacket& hero) {
            return hero.Hero.OrigionId == wanted.ToUInt() && (hero.Hero.Mounted || formation.toUInt() == 0);
        });
    });
}

double Factor(const Player& player, const QString& bond) {
    double percent = 100;
    for (const TCells& team : TableRows(u"FettersTeam"_s)) {
        if (!team[u"TeamId"_s].split(u',').contains(bond)) continue;
        for (size_t i = 0; i < std::size(STEPS); ++i) { // a later one may be reached before the one below it
            // The percentage is set, not added up, so the highest step reached in a team counts:
            // with the first and third reached, 100 + 10 * 3 = 130 gives a factor of 1.3.
            const QString name = QString::fromUtf16(STEPS[i]), heros = team[u"Team"_s + name];
            if (!heros.isEmpty() && AreThere(player, heros, team[u"Formation"_s + name]))
                percent = 100 + PERCENT_Step * double(i + 1);
        }
    }
    return percent / 100;
}

// The present level of each bond.
QMap<quint32, TCells> Levels(Player& player) {
    QMap<quint32, TCells> levels;
    // A later row replaces an earlier one of the same bond, so the rows of a bond must stand in
    // rising order of ExpAll. A bond without gifts counts as 0 and still gets a row whose ExpAll
    // is 0.
    for (const TCells& level : TableRows(u"Fetters"_s)) {
        const quint32 team = level[u"TeamId"_s].toUInt();
        if (level[u"ExpAll"_s].toUInt() <= TBonds::Of(player).Exp.value(team)) levels[team] = level;
    }
    return levels;
}

TNinjaBonds All(Player& player) {
    player.WorkOut(); // the formation may be another one
    TNinjaBonds bonds;
    for (const auto& [team, exp] : TBonds::Of(player).Exp.asKeyValueRange()) bonds.Bonds += TNinjaBond{team, exp};
    return bonds;
}

TNinjaBond Give(Player& player, const TNinjaRelationGift& gift) {
    const TCells level = Levels(player).value(gift.TeamID);
    if (level.isEmpty() || gift.Kind >= std::size(NinjaRelationGifts)) throw Refusal{Refusal::Failed};
    if (player.Level() < level[u"LevelLimit"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    const TNinjaRelationGiftKind& kind = NinjaRelationGifts[gift.Kind];
    const auto value = [](quint32 key) { return Config(key).ToUInt(); };
    // Only the last gift may go over the limit. With 90 before, 4 for each gift and a limit of
    // 100, three are taken, as 90 + 2 * 4 = 98, and the result is cut to 100; a fourth is refused,
    // as 90 + 3 * 4 = 102.
    const quint32 most = level[u"ExpTotal"_s].toUInt(), gained = value(kind.GetExp);
    const quint32 before = TBonds::Of(player).Exp.value(gift.TeamID);
    // No more than it has room for: the rest would be lost.
    if (!value(kind.Open) || gift.Count == 0 || before + quint64(gift.Count - 1) * gained >= most)
        throw Refusal{Refusal::Failed};
    // Paid before the experience is stored, so a payment that throws changes no bond.
    player.Pay(kind.Money, quint64(gift.Count) * value(kind.Expend));
    const quint32 exp = std::min(most, before + gift.Count * gained);
    TBonds::Of(player).Exp[gift.TeamID] = exp;
    player.WorkOut();
    return {gift.TeamID, exp};
}
} // namespace

void AnswersNinjaRelation(GameAnswers& answers) {
    Player::Strengthen(u"NinjaRelation"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        for (const TCells& level : Levels(player)) {
            const QString heros = level[u"Combination"_s];
            if (std::ranges::any_of(EntriesOf(heros),
                                    [&](const Value& each) { return each.ToUInt() == hero.Hero.OrigionId; }) &&
                AreThere(player, heros, level[u"Formation"_s]))
                Player::AddBonuses(values, level[u"AddAttr"_s], Factor(player, level[u"TeamId"_s]));
        }
    });
    On(answers, NinjaRelationGetHero, All);
    On(answers, NinjaRelationAddExp, Give);
}
