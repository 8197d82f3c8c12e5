/*
 * Lets a player train five kinds of magic and fight a chain of stages that open their higher
 * levels. Practise trades silver, gold or essence for experience; Grown works out the gain on a
 * copy, and Rise turns it into levels as far as Next allows. Next asks for a won stage and a
 * player level, so experience can pile up until Fight moves the stage on and calls Rise again. The
 * magics, the day's silver practices and the stage are shared through TEnergies, and the levels
 * reached add to the heroes' values.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Growth/Magic/MagicPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MAGIC.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_COMMON;
using namespace CONST_CONFIGVALUE;
using namespace CONST_MAGIC;

namespace {
constexpr quint32 KINDS = 5, STAGE_First = 100001;
// Of the numbers 0 to 99, 0 to 4 bring five times the experience, 5 to 19 twice, the rest once. On
// average a practice is worth 0.25 + 0.30 + 0.80 = 1.35 times its plain value.
constexpr quint32 PERCENT_Little = 15, FACTOR_Little = 2, PERCENT_Big = 5, FACTOR_Big = 5;

TCells Level(quint32 magic) { return TableCells(u"MewMagic"_s).value(magic); }
TCells Stage(quint32 id) { return TableCells(u"MewBattle"_s).value(id); }

// Stage is the one to fight next, so those before it have been won.
struct TEnergies {
    QList<TMagic> Magics;
    quint32 SilverTimes = 0, Stage = STAGE_First;
    TEnergies() {
        // The first levels are 101, 201 and so on to 501; later ones are found through Nextid, not
        // by counting.
        for (quint32 kind = 1; kind <= KINDS; ++kind) Magics += TMagic{kind * 100 + 1};
    }
    void NewDay() { SilverTimes = 0; }
    void Fields(FieldVisitor& v) { v("Magics", Magics)("SilverTimes", SilverTimes)("Stage", Stage); }
    static TEnergies& Of(Player& player) { return player.State<TEnergies>(u"Magic"_s); }
};

TMagicEnergies Tell(Player& player) {
    if (player.Level() < Config(Mew_OpenLv).ToUInt()) throw Refusal{Refusal::LevelTooLow};
    TMagicEnergies told{{}, TEnergies::Of(player).SilverTimes};
    for (const TMagic& magic : TEnergies::Of(player).Magics) told.Magics.Add(magic);
    return told;
}

// The next level, if he may reach it.
quint32 Next(Player& player, quint32 magic) {
    // The result is 0 at the end of the chain, before the needed stage is won, or while the
    // player's level is too low. Stage must be past NeedBlock: a block of 100003 opens when Stage
    // is 100004.
    const quint32 next = Level(magic)[u"Nextid"_s].toUInt(), block = Level(next)[u"NeedBlock"_s].toUInt();
    const bool open =
        next != 0 && TEnergies::Of(player).Stage > block && player.Level() >= Level(next)[u"NeedTransLv"_s].toUInt();
    return open ? next : 0;
}

// As far as its experience carries it.
void Rise(Player& player, TMagic& magic) {
    // NeedExp of the present level is the price of leaving it, and the rest is carried over. With
    // 250 experience and needs of 100 and then 120, two levels are gained and 30 stays. While Next
    // gives 0, nothing is deducted.
    for (quint32 next; (next = Next(player, magic.MagicID)) != 0;) {
        const quint32 needed = Level(magic.MagicID)[u"NeedExp"_s].toUInt();
        if (magic.CurExp < needed) break;
        magic.CurExp -= needed;
        magic.MagicID = next;
    }
}

// Each practice may be a critical one. At the very top it ends: what is left over costs nothing.
TMagic Grown(Player& player, TMagic magic, TMagicPractised& practised, quint32 times, quint32 experience) {
    // A level that is merely closed doesn't stop the loop; the experience gathers for later. Count
    // tells the caller how many practices were really done.
    while (practised.Count < times && Level(magic.MagicID)[u"Nextid"_s].toUInt() != 0) {
        const quint32 luck = Random::Source().bounded(100u);
        const bool big = luck < PERCENT_Big, little = !big && luck < PERCENT_Big + PERCENT_Little;
        const quint32 gained = experience * (big ? FACTOR_Big : little ? FACTOR_Little : 1);
        ++practised.Count;
        practised.BigCriticals += big;
        practised.LittleCriticals += little;
        practised.Gained += gained;
        magic.CurExp += gained;
        Rise(player, magic);
    }
    return magic;
}

TMagicPractised Practise(Player& player, const TMagicPractice& practice) {
    TEnergies& mine = TEnergies::Of(player);
    if (practice.Index >= mine.Magics.size() || (practice.Count != 1 && practice.Count != COUNT_Batch))
        throw Refusal{Refusal::Failed};
    TMagic& magic = mine.Magics[practice.Index];
    // Once this is passed there is a next level, so at least one practice will take place.
    if (!Next(player, magic.MagicID)) throw Refusal{Refusal::Failed};
    // Read once, so a batch keeps the experience and the price of the level it began at, even if
    // the magic rises midway.
    const auto row = Level(magic.MagicID);
    TMagicPractised practised{.Kind = practice.Kind, .Index = practice.Index};
    // Holds the result apart, so that the stored magic changes only after the payment below.
    TMagic grown;
    const auto practise = [&](quint32 times, const QString& experience) {
        grown = Grown(player, magic, practised, times, row[experience].toUInt());
    };
    if (practice.Kind == TYPE_SilverPractice) {
        if (mine.SilverTimes >= Config(Mew_Silver_number).ToUInt()) throw Refusal{Refusal::NoMoreToday};
        // Silver buys a single practice, even when a batch was asked for.
        practise(1, u"SilverExp"_s);
        player.Pay(BASEINFOINDEX_SilverCoin, row[u"NeedSilver"_s].toUInt());
        ++mine.SilverTimes;
    } else if (practice.Kind == TYPE_GoldPractice) {
        practise(practice.Count, u"GoldExp"_s);
        // The price is known only after the growth: if the top is reached after 4 practices, 4 are
        // paid for.
        player.Pay(BASEINFOINDEX_Gold, row[u"NeedGold"_s].toUInt() * practised.Count);
    } else if (practice.Kind == TYPE_AdvancedPractice) {
        practise(practice.Count, u"ItemExp"_s);
        player.Spend(ARTICLE_Essence, row[u"NeedItem"_s].toUInt() * practised.Count);
    } else {
        throw Refusal{Refusal::Failed};
    }
    magic = grown;
    if (practice.Kind != TYPE_SilverPractice) magic.GoldPracticeCount += practised.Count;
    // Comes after the new level is stored, since the function given to Strengthen reads the stored
    // magics.
    player.WorkOut();
    practised.MagicID = magic.MagicID;
    practised.CurExp = magic.CurExp;
    return practised;
}

// Whoever loses stands where he stood.
TMagicFought Fight(Player& player) {
    // A reference into the state, so raising it is all that is needed to move on. Past the last
    // stage there is no row, and the fight is refused.
    quint32& stage = TEnergies::Of(player).Stage;
    const auto row = Stage(stage);
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    const quint32 level = row[u"NeedLevel"_s].toUInt();
    if (player.Level() < level) throw Refusal{Refusal::LevelTooLow};
    const bool won = Fight(player, ArmyAtLevel(row[u"Armyid"_s].toUInt(), level),
                           RewardsOf(row[u"Award"_s], {}) + RewardsOf(row[u"Awardex"_s], {}));
    if (won) {
        // Has to come before Rise, because Next compares this number with the block of the next
        // level.
        ++stage;
        for (TMagic& magic : TEnergies::Of(player).Magics) Rise(player, magic); // those that had to wait for it
        player.WorkOut();
        player.Send(Magic::InitEnergy.Answers, Tell(player));
    }
    return {stage, won};
}
} // namespace

void AnswersMagic(GameAnswers& answers) {
    // The hero's record is not looked at, so the same sum goes to whichever hero is worked out.
    // The level check matters because the state holds five first levels from the start, even
    // before the feature opens.
    Player::Strengthen(u"Magic"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        if (player.Level() < Config(Mew_OpenLv).ToUInt()) return;
        for (const TMagic& magic : TEnergies::Of(player).Magics) {
            const auto row = Level(magic.MagicID);
            values[BASEATTRIBUTEINDEX_Power] += row[u"Power"_s].toDouble();
            values[BASEATTRIBUTEINDEX_Agile] += row[u"Agile"_s].toDouble();
            values[BASEATTRIBUTEINDEX_Intelligence] += row[u"Intelligence"_s].toDouble();
            values[BASEATTRIBUTEINDEX_Life] += row[u"Life"_s].toDouble();
        }
    });
    // The mountain's button glows as long as he can practise for silver, also before he has begun.
    const auto tellOfPractice = [](Player& player) {
        if (player.Level() >= Config(Mew_OpenLv).ToUInt() &&
            TEnergies::Of(player).SilverTimes < Config(Mew_Silver_number).ToUInt())
            player.Send(CONST_NETWORK::PACKETID_SC_Magic_EnergyResetNotify);
    };
    // Captured by copy, because the registered functions are called after this one has returned.
    answers.Enter([=](GamePlayer& connection) { tellOfPractice(Player::Of(connection)); });
    Player::EachDay(u"Magic"_s, [=](Player& player, qint32) { tellOfPractice(player); });
    On(answers, Magic::InitEnergy, Tell);
    On(answers, Magic::Levelup, Practise);
    On(answers, Magic::InitStage, [](Player& player) { return TEnergies::Of(player).Stage; });
    On(answers, Magic::StageFight, [](Player& player) { return Fight(player); });
}
