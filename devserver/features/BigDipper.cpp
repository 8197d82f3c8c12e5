/*
 * Trains seven stars whose levels strengthen the player's heroes. Train works on a copy of the
 * stars, spreads gains at random over those that can still grow, charges for what was really used,
 * and then stores the copy. CanGrow and Grow share one rule, that the star map sets the highest
 * level, and have to agree on it. The day's free and paid single trainings are counted in the same
 * stored state as the stars.
 */
#include "Processors/Game/Lobby/Growth/BigDipper/BigDipperPackets.h"

#include "Platform/Random.h"
#include "Platform/Value.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/GiftGold.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint8 COUNT_One = 1, COUNT_Many = 50;
constexpr quint32 STARS_EachTime = 2;
constexpr qint32 GAIN = 20;

struct TStars : TStarsInfor {
    TStars() {
        for (quint32 i = 1; i <= 7; ++i) Stars += {i, 0, 0};
    }
    void NewDay() { UsedTimes = 0, FplayTimes = 0; }
    static TStars& Of(Player& player) { return player.State<TStars>(u"BigDipper"_s); }
};

// No star grows further than the star map has come.
bool CanGrow(const TStarEntry& star, qint32 ceiling) {
    const qint32 need = TableCells(u"SevenStarExp"_s).value(quint32(star.StarLevel) + 1)[u"NeedExp"_s].toInt();
    return need > 0 && (star.StarLevel < ceiling || star.CurrentExp < need);
}
void Grow(TStarEntry& star, qint32 ceiling) {
    star.CurrentExp += GAIN;
    const qint32 need = TableCells(u"SevenStarExp"_s)[quint32(star.StarLevel) + 1][u"NeedExp"_s].toInt();
    if (star.CurrentExp < need) return;
    const bool rises = star.StarLevel < ceiling;
    star.StarLevel += rises;
    // What is left over counts for the next level: 40 + 20 against a need of 50 gives a new level
    // with 10. At the ceiling it is cut to 50, and the star rises with its next gain once the
    // ceiling is higher.
    star.CurrentExp = rises ? star.CurrentExp - need : need;
}

// Each time helps two stars of those that can grow. When there are none left, the rest costs nothing.
TStarUpgradeInfor Train(Player& player, quint8 count) {
    TStars& stars = TStars::Of(player);
    const bool many = count != COUNT_One;
    if (many && count != COUNT_Many) throw Refusal{Refusal::Failed};
    if (many && player.Character.VipLevel < Config(SERVENSTAR_50TIMES_VIP).ToUInt()) throw Refusal{Refusal::Failed};
    const qint32 ceiling =
        std::max(1, TableCells(u"StarPoint"_s)[player.Character.StarMapIndex][u"ServenStarLevelLimit"_s].toInt());
    const quint32 each = Config(SERVENSTAR_BATCH_COST).ToUInt() / COUNT_Many;
    const quint32 most = many ? TimesFor(player, BASEINFOINDEX_Gold, each, COUNT_Many) : 1;
    // A copy, so that an exception from the payment below leaves the stored stars unchanged.
    QList<TStarEntry> grown = stars.Stars;
    std::map<quint32, qint32> gains;
    quint32 helped = 0;
    for (; helped < most * STARS_EachTime; ++helped) {
        // Chosen anew for each help, as the last gain may have filled a star. The same star can be
        // drawn more than once.
        QList<TStarEntry*> growing;
        for (TStarEntry& star : grown)
            if (CanGrow(star, ceiling)) growing += &star;
        if (growing.isEmpty()) break;
        TStarEntry& star = *growing[Random::Below(growing.size())];
        Grow(star, ceiling);
        gains[star.StarNameID] += GAIN;
    }
    if (helped == 0) throw Refusal{Refusal::Highest};

    TStarUpgradeInfor infor;
    infor.CostFreeTime = !many && stars.UsedTimes < Config(SERVENSTAR_FREE_COUNT).ToInt();
    // Rounds up, so a time that helped just one star is paid in full: 7 helped stars are 4 times,
    // and 100 are 50.
    const quint32 times = (helped + STARS_EachTime - 1) / STARS_EachTime;
    if (many) {
        player.Pay(BASEINFOINDEX_Gold, times * each);
    } else if (infor.CostFreeTime) {
        ++stars.UsedTimes;
    } else {
        // The price depends on how many single trainings were paid today, so the counter goes up
        // after it is read.
        player.Pay(BASEINFOINDEX_Gold, ConfigAt(SERVENSTAR_Prices, stars.FplayTimes));
        ++stars.FplayTimes;
    }
    stars.Stars = grown;
    // Stars without a gain are left out. The gain is 20 per help, even where Grow cut the star's
    // experience at the ceiling.
    for (const TStarEntry& star : grown)
        if (const qint32 gain = gains[star.StarNameID]) infor.Stars += TStarUpgradeInfor::TEntry{star, gain};
    player.WorkOut();
    return infor;
}
} // namespace

void AnswersBigDipper(GameAnswers& answers) {
    Player::Strengthen(u"BigDipper"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        // The hero's number isn't used: the stars give the same bonuses to whichever hero is
        // worked out.
        for (const TStarEntry& star : TStars::Of(player).Stars) {
            const auto level = TableCells(u"SevenStarExp"_s)[quint32(star.StarLevel)];
            Player::AddBonus(values, level[u"Type"_s].toUInt(), level[u"Value"_s].toDouble());
        }
    });
    On(answers, BigDipperStars, [](Player& player) { return TStarsInfor(TStars::Of(player)); });
    On(answers, BigDipperUpgrade, Train);
}
