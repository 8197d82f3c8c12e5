/*
 * Runs searches that yield materials and skills, exchanges and synthesis of what was found, and
 * the skills that heroes use. Counters, bag, log and used skills share one player state, fetched
 * through TFound::Of, which first brings the skills of reborn heroes over to their new number.
 * What the requests add to or take from the bag goes through Change, which also tells the client
 * the new count. Refusals are thrown, so the checks stand before the day's counters go up.
 * AnswersAwaken binds the requests and adds the used skills to the strength of a hero.
 */
#include "Logics/Awaken/AwakenPackets.h"
#include "Logics/DatebaseVO/VO/AwakenRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using enum TAwakenExploration::TSubType;

namespace {
constexpr quint32 ITEM_Dust = 11000001, ITEM_Crystal = 11000002, COSTTYPE_Silver = 1, COSTTYPE_Gold = 2;
constexpr quint32 TYPE_SpecialSkill = 4;
constexpr quint32 SKILLS[] = {11000101, 11000111}; // that the abyss hides
constexpr quint32 TIME_Free = 2 * HOUR; // until the next free search of the first tier; the others take longer
constexpr qint32 COUNT_Found = 3, COUNT_Many = 8;
constexpr qsizetype LOG_Most = 20;
constexpr int TIME_Searches = 5'000; // after which it is looked again whether one is free

struct TFound {
    TAwakenStatePacket State;
    QHash<quint32, qint32> Bag;
    TAwakenItemsPacket Log;
    QHash<quint32, TAwakenSkillsPacket::THeroSkills> Skills; // that the heroes use
    explicit TFound(const Player& player) {
        if (IsVeteran(player)) Bag = {{ITEM_Dust, 20}, {ITEM_Crystal, 5}, {11000101, 1}};
    }
    // NextTimes is left alone, so the wait for a free search runs on over the change of day.
    void NewDay() { State.Singles = State.Batches = State.Exchanged = State.ExchangesUsed = {}; }
    void Fields(FieldVisitor& v) { v("State", State)("Bag", Bag)("Log", Log)("Skills", Skills); }
    // Callers should take the state through this method: a rebirth changes a hero's number, and
    // without the move his skills would stay under the old one, where UseSkill and the bonus don't
    // look.
    static TFound& Of(Player& player) {
        using TSkills = TAwakenSkillsPacket::THeroSkills;
        TFound& found = player.State<TFound>(u"Awaken"_s);
        // keys() gives a list of its own, so entries can be taken out and added while the loop
        // runs.
        for (const quint32 number : found.Skills.keys()) {
            const quint32 hero = player.PresentNumber(number);
            if (hero == number) continue;
            const TSkills before = found.Skills.take(number); // he was reborn
            // The new number may already have skills, and these win. An empty place takes over the
            // old skill, otherwise the old skill goes back to the bag: with 11000101 before and
            // 11000111 now, the bag gains one 11000101.
            TSkills& own = found.Skills[hero];
            own.Hero = hero;
            for (const auto place : {&TSkills::Common, &TSkills::Special})
                if (own.*place == 0) own.*place = before.*place;
                else if (before.*place != 0) ++found.Bag[before.*place];
        }
        return found;
    }
};

// Where the day's searches are used up there is no free one before tomorrow either.
TAwakenStatePacket StateOf(Player& player) {
    // A copy, so the later times set below reach the client and HasFreeSearch but aren't stored.
    // Tiers count from 0 here, while Search counts them from 1.
    TAwakenStatePacket state = TFound::Of(player).State;
    const auto tomorrow = quint32(Today().addDays(1).startOfDay().toSecsSinceEpoch());
    for (quint32 tier = 0; tier < state.Singles.size(); ++tier)
        if (state.Singles[tier] >= Config(AWAKEN_ChangeCount5 + tier).ToUInt())
            state.NextTimes[tier] = std::max(state.NextTimes[tier], tomorrow);
    return state;
}
bool HasFreeSearch(Player& player) {
    return std::ranges::any_of(StateOf(player).NextTimes, [](quint32 time) { return time <= Now(); });
}

// The count is checked before it changes, so a refusal leaves it as it was. An item not yet in the
// bag starts at 0. The client gets the new total, not the difference.
void Change(Player& player, quint32 item, qint32 count) { // less, too
    qint32& has = TFound::Of(player).Bag[item];
    if (has + count < 0) throw Refusal{Refusal::NoItems};
    has += count;
    player.Send(PACKETID_S2C_Awaken_Change_Bag, TAwakenItemsPacket{{{item, has}}});
}

// Tiers 1 to 3, each with one search and many at once.
TAwakenItemsPacket Search(Player& player, quint32 search) {
    const auto row = TableCells(u"AwakenExploration"_s)[search];
    const auto number = [&](const QString& column) { return row[column].toUInt(); };
    const quint32 tier = number(u"Type"_s), kind = number(u"SubType"_s), round = number(u"Round"_s);
    TFound& found = TFound::Of(player);
    // This has to come before the first tier - 1, which would wrap around for tier 0 and index
    // outside the lists.
    if (tier < 1 || tier > found.State.Singles.size()) throw Refusal{Refusal::Failed};
    // Kinds beyond SUBTYPE_Batch don't tell by themselves how many searches they mean, so their
    // round decides: above 1 it is a batch.
    const bool batch = kind == SUBTYPE_Batch || (kind > SUBTYPE_Batch && round > 1);
    // A reference to the stored counter, so ++done below changes the state. Singles and batches
    // have separate counters and separate limits.
    quint32& done = (batch ? found.State.Batches : found.State.Singles)[tier - 1];
    if (done >= Config((batch ? AWAKEN_ChangeCount6 : AWAKEN_ChangeCount5) + tier - 1).ToUInt())
        throw Refusal{Refusal::NoMoreToday};

    quint32& next = found.State.NextTimes[tier - 1];
    const quint32 now = Now();
    if (kind == SUBTYPE_Free && next > now) throw Refusal{Refusal::TooEarly};
    // The wait grows with the tier: once, twice and three times TIME_Free for tiers 1, 2 and 3.
    if (kind == SUBTYPE_Free) next = now + TIME_Free * tier;
    if (kind == SUBTYPE_Ticket) player.Spend(Config(AWAKEN_Tickets + tier - 1)[0].ToUInt(), round);
    if (const quint32 cost = number(u"CostType"_s); cost == COSTTYPE_Silver || cost == COSTTYPE_Gold)
        player.Pay(cost == COSTTYPE_Gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin, number(u"Cost"_s));
    // Counted after the payment, so an exception from there uses up none of the day's searches.
    // The skill below depends on the count that includes this search.
    ++done;

    const qint32 times = batch ? COUNT_Many : 1;
    TAwakenItemsPacket items;
    // Tier 1 gives 3 dust, or 24 dust and 8 crystals as a batch. Tier 2 gives 3 dust and 2
    // crystals, or 24 and 16. Tier 3 gives 3 crystals, or 24, and no dust.
    if (tier < 3) items.Items += {ITEM_Dust, COUNT_Found * times};
    if (tier > 1 || batch) items.Items += {ITEM_Crystal, qint32(tier) * times};
    // Single searches of tier 3 bring a skill at every third of the day, batches each time. The
    // count also picks which one: the third single gives SKILLS[1], since 3 % 2 is 1, and the
    // sixth gives SKILLS[0].
    if (tier == 3 && (batch || done % 3 == 0)) items.Items += {SKILLS[done % std::size(SKILLS)], 1};
    for (const auto& item : items.Items) Change(player, item.Identifier, item.Count);
    found.Log.Items += items.Items;
    // Drops the oldest entries from the front. The limit counts items and not searches, and one
    // search can add two.
    found.Log.Items.remove(0, std::max<qsizetype>(0, found.Log.Items.size() - LOG_Most));
    return items;
}

// Kinds count from 1 and select their counter, limit and terms by offset, so the config keys of
// each group must stay consecutive.
void ExchangeDust(Player& player, quint32 kind) {
    TFound& found = TFound::Of(player);
    if (kind < 1 || kind > found.State.Exchanged.size()) throw Refusal{Refusal::Failed};
    quint32& done = found.State.Exchanged[kind - 1];
    if (done >= Config(AWAKEN_ChangeCount1 + kind - 1).ToUInt()) throw Refusal{Refusal::NoMoreToday};
    const Value terms = Config(AWAKEN_ChangeCount8 + kind - 1);
    // The first term is the price in the item that the config names, the other two are the article
    // and amount given. Change throws when too little is there, before the exchange is counted.
    Change(player, Config(AWAKEN_ChangeCount4).ToUInt(), -terms[0].ToInt());
    ++done;
    player.Give(terms[1].ToUInt(), terms[2].ToUInt());
}

quint32 Synthesize(Player& player, const TAwakenSynthesisRequest& wanted) {
    const auto row = TableCells(u"AwakenSkillConfig"_s)[wanted.Skill];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    // All parts are compared with the bag before silver is paid, so a missing second part doesn't
    // cost the first one.
    const auto parts = EntriesOf(row[u"Synthesis"_s]);
    for (const Value& part : parts)
        if (TFound::Of(player).Bag.value(part[0].ToUInt()) < part[1].ToInt()) throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_SilverCoin, row[u"SilverSynthesis"_s].toUInt());
    for (const Value& part : parts) Change(player, part[0].ToUInt(), -part[1].ToInt());
    Change(player, wanted.Skill, 1);
    return 1;
}

// What a hero uses is out of the bag, until he lays it down or takes another one.
void UseSkill(Player& player, const TAwakenSkillRequest& wanted) {
    THeroRecordPacket* hero = player.Hero(wanted.Hero);
    const auto row = TableCells(u"AwakenConfig"_s)[wanted.Skill];
    if (!hero || row.isEmpty()) throw Refusal{Refusal::Failed};
    auto& skills = TFound::Of(player).Skills[wanted.Hero];
    // The client gets the entries without their keys, so each has to carry its hero's number
    // itself.
    skills.Hero = wanted.Hero;
    quint32& place = row[u"Type"_s].toUInt() == TYPE_SpecialSkill ? skills.Special : skills.Common;
    // Putting on takes the new skill out first, so a refusal for lack of it leaves the old one in
    // place. Taking off requires that this very skill is there, otherwise any number could be
    // turned into a bag item.
    if (wanted.On) Change(player, wanted.Skill, -1);
    else if (place != wanted.Skill) throw Refusal{Refusal::Failed};
    // Serves both ways: the skill laid down or replaced returns to the bag, and 0 means the place
    // was empty.
    if (place) Change(player, place, 1);
    place = wanted.On ? wanted.Skill : 0;
    // Comes after the place is written, so that the bonus registered in AnswersAwaken finds the
    // new skill.
    player.WorkOut(*hero);
}
} // namespace

void AnswersAwaken(GameAnswers& answers) {
    Player::Strengthen(u"Awaken"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        // value() gives an empty entry for a hero without skills and adds nothing to the hash, as
        // [] would.
        const auto skills = TFound::Of(player).Skills.value(hero.Hero.Identifier);
        for (const quint32 skill : {skills.Common, skills.Special})
            Player::AddBonuses(values, TableCells(u"AwakenSkillConfig"_s)[skill][u"AddValue"_s]);
    });
    const auto tellState = [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_Awaken_Get_Idolum_Info, StateOf(Player::Of(connection)));
    };
    answers.Enter([=](GamePlayer& connection) { // its button glows as long as a search is free, opened or not
        tellState(connection);
        connection.Every(TIME_Searches, u"Awaken"_s, [=, &connection, had = true]() mutable {
            // exchange() stores the new result and returns the old one, so the state is sent just
            // when a search turns from not free to free. Starting with true avoids a second
            // message right after the one sent on entering.
            if (!std::exchange(had, HasFreeSearch(Player::Of(connection))) && had) tellState(connection);
        });
    });
    answers.Answer(PACKETID_C2S_Awaken_Get_Idolum_Info, tellState);
    answers.Answer(PACKETID_C2S_Awaken_Get_Bag_Info, [](GamePlayer& connection) {
        TAwakenItemsPacket items;
        for (const auto& [identifier, count] : TFound::Of(Player::Of(connection)).Bag.asKeyValueRange())
            items.Items.append({identifier, count});
        connection.Send(PACKETID_S2C_Awaken_Get_Bag_Info, items);
    });
    answers.Answer(PACKETID_C2S_Awaken_Get_OnOff_Skill_Info, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_Awaken_Get_OnOff_Skill_Info,
                        TAwakenSkillsPacket{TFound::Of(Player::Of(connection)).Skills.values()});
    });
    answers.Answer(PACKETID_C2S_Awaken_Get_Log_Info, [](GamePlayer& connection) {
        connection.Send(PACKETID_S2C_Awaken_Get_Log_Info, TFound::Of(Player::Of(connection)).Log);
    });
    On(answers, AwakenSearch, Search);
    On(answers, AwakenExchange, ExchangeDust);
    On(answers, AwakenSynthesis, Synthesize);
    On(answers, AwakenUseSkill, UseSkill);
}
