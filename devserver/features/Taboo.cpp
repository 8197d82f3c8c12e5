/*
 * Keeps a player's seals, lets his heroes learn them and runs the tower that pays them out. Bag,
 * learned seals and tower progress lie in one state per player, which the functions here reach
 * through TSeals::Of. Seals leave the bag by learning or synthesis, and return to it when a hero
 * can't hold them. What a hero has learned counts through the Strengthen function registered at
 * the end, so whoever changes it must have the hero worked out again afterwards.
 */
#include "devserver/Taboo.h"

#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"
#include "Processors/Game/Lobby/Trials/Taboo/TabooPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_TABOO.h"
#include "devserver/Privilege.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using CONST_TABOO::MostTimes;

namespace {
constexpr quint32 ATTEMPTS_Day = 2, BOUGHT_Most = 2, PRIVILEGE_Attempts = 10, MODE_Hard = 2;

struct TSeals {
    QList<TTabooHeld> Bag;
    QList<TTabooLearned> Learned;
    TTabooTower Tower{0, ATTEMPTS_Day, {}};
    quint32 Bought = 0;
    // The attempts are set and not added to, so neither unused nor bought ones reach the next day.
    // The stage he stands at and the list of won stages stay as they are.
    void NewDay() {
        Tower.Attempts = ATTEMPTS_Day;
        Bought = 0;
    }
    void Fields(FieldVisitor& v) { v("Bag", Bag)("Learned", Learned)("Tower", Tower)("Bought", Bought); }

    // Asking for an unknown seal adds an entry with count 0, so callers can add to the result
    // without a check. The reference points into the list: don't keep it across another call that
    // may add an entry.
    quint32& Held(quint32 seal) {
        const auto held = std::ranges::find(Bag, seal, &TTabooHeld::Identifier);
        return held != Bag.end() ? held->Count : Bag.emplaceBack(TTabooHeld{seal, 0}).Count;
    }
    // Like Held, this adds an entry of 0 for a new pair of hero and seal. Entries with 0 times can
    // therefore stand in the list although nothing was learned.
    quint32& Times(quint32 hero, quint32 seal) {
        for (TTabooLearned& learned : Learned)
            if (learned.Hero == hero && learned.Identifier == seal) return learned.Times;
        return Learned.emplaceBack(TTabooLearned{hero, seal, 0}).Times;
    }
    // Gives what is more than he can learn.
    quint32 Teach(quint32 hero, quint32 seal, quint32 times) {
        quint32& own = Times(hero, seal);
        // With a limit of 5, a hero who has 4 and is taught 3 more comes to 7: he keeps 5, and 2
        // are given back to the caller.
        const quint32 sum = own + times;
        own = std::min(sum, quint32(MostTimes(seal)));
        return sum - own;
    }
    // Brings the state up to date at each access: what a hero learned under an earlier number
    // passes to his present one, and the surplus goes into the bag. Without this his seals would
    // hang on a number that no longer stands for him.
    static TSeals& Of(Player& player) {
        TSeals& seals = player.State<TSeals>(u"Taboo"_s);
        QList<TTabooLearned> before; // a hero was reborn
        // The old entries are set aside first, because Teach may append to the same list and must
        // not do so while it is being thinned out.
        seals.Learned.removeIf([&](const TTabooLearned& learned) {
            const bool old = player.PresentNumber(learned.Hero) != learned.Hero;
            if (old) before += learned;
            return old;
        });
        for (const auto& [hero, seal, times] : before)
            seals.Held(seal) += seals.Teach(player.PresentNumber(hero), seal, times);
        return seals;
    }
};

TCells Addition(quint32 seal) { return TableCells(u"TabooAddition"_s)[seal]; }
TCells StageOfTower(quint32 stage) { return TableCells(u"TabooBattle"_s)[stage]; }

// Refuses before anything is deducted. The message carries the count that is left, not the number
// taken.
void Take(Player& player, quint32 seal, quint32 count) {
    quint32& held = TSeals::Of(player).Held(seal);
    if (held < count) throw Refusal{Refusal::NoItems};
    held -= count;
    player.Send(Taboo::PACKETID_S2C_Taboo_Tower_Get_Item_Info, QList<TTabooHeld>{{seal, held}});
}

// --- Seals

void Strengthen(Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
    for (const TTabooLearned& learned : TSeals::Of(player).Learned) {
        if (learned.Hero != hero.Hero.Identifier) continue;
        const auto row = Addition(learned.Identifier);
        Player::AddBonuses(values, row[u"AddAttribute"_s], learned.Times);
        // The additive effect comes on top, once, when the seal has been learned as often as it
        // can be. Below that limit just the attributes count, multiplied by the times learned.
        if (qint32(learned.Times) >= MostTimes(learned.Identifier))
            Player::AddBonuses(values, row[u"AdditiveEffect"_s]);
    }
}

TTabooLearned Learn(Player& player, const TTabooLearn& wish) {
    THeroRecordPacket& hero = player.Known(wish.Hero);
    // NeedLevel is not compared with the player's level directly. It names a row of
    // TabooBattleConfig, and that row's OpenLevel is the level he needs.
    const quint32 chapter = Addition(wish.Identifier)[u"NeedLevel"_s].toUInt();
    if (player.Level() < TableCells(u"TabooBattleConfig"_s)[chapter][u"OpenLevel"_s].toUInt())
        throw Refusal{Refusal::LevelTooLow};
    if (qint32(TSeals::Of(player).Times(wish.Hero, wish.Identifier)) >= MostTimes(wish.Identifier))
        throw Refusal{Refusal::Failed};
    // Take throws if the bag holds none, so it has to come before the count is raised. The hero is
    // worked out after that, since Strengthen reads the new count.
    Take(player, wish.Identifier, 1);
    const quint32 times = ++TSeals::Of(player).Times(wish.Hero, wish.Identifier);
    player.WorkOut(hero);
    return {wish.Hero, wish.Identifier, times};
}

void MakeSeal(Player& player, quint32 seal) {
    const auto needs = EntriesOf(Addition(seal)[u"Synthesis"_s]);
    // Without this check a seal that has no recipe would cost nothing.
    if (needs.empty()) throw Refusal{Refusal::Failed};
    // The needs are pairs of seal and count. They are looked through before the first is taken, so
    // a lack of the second doesn't cost him the first.
    for (const Value& need : needs)
        if (TSeals::Of(player).Held(need[0].ToUInt()) < need[1].ToUInt()) throw Refusal{Refusal::Failed};
    for (const Value& need : needs) Take(player, need[0].ToUInt(), need[1].ToUInt());
    GiveTaboo(player, seal, 1);
}

// What the other hero can't learn any more goes back into the bag.
void Inherit(Player& player, const TTabooInherit& wish) {
    THeroRecordPacket &from = player.Known(wish.From), &to = player.Known(wish.To);
    if (wish.From == wish.To) throw Refusal{Refusal::Failed};
    // A copy is needed, since the list itself loses these entries below and gains new ones while
    // they are taught to the other hero.
    QList<TTabooLearned> passed;
    quint32 times = 0;
    for (const TTabooLearned& learned : TSeals::Of(player).Learned)
        if (learned.Hero == wish.From && learned.Times > 0) passed += learned, times += learned.Times;
    if (times == 0) throw Refusal{Refusal::Failed};
    // The price follows the times learned, not the number of different seals: 3 times one and 2
    // times another cost 5 times the configured gold. It is paid before the lists change, so a
    // refusal at this point leaves both heroes as they were.
    player.Pay(BASEINFOINDEX_Gold, times * Config(CONST_CONFIGVALUE::TABOO_COSTGOLDE).ToUInt());
    TSeals::Of(player).Learned.removeIf([&](const TTabooLearned& learned) { return learned.Hero == wish.From; });
    for (const TTabooLearned& learned : passed)
        if (const quint32 more = TSeals::Of(player).Teach(wish.To, learned.Identifier, learned.Times))
            GiveTaboo(player, learned.Identifier, more);
    player.WorkOut(from);
    player.WorkOut(to);
    player.Send(Taboo::Learned.Answers, TSeals::Of(player).Learned);
}

// --- The tower

QList<TRewardPacket> FirstOfEach(const QString& cell) {
    QList<TRewardPacket> rewards;
    for (const Value& each : EntriesOf(cell)) {
        // Each entry can list several values, of which the first is the one that counts here.
        const Value first = each[u"value"][0];
        rewards += {qint16(first[u"type"].ToInt()), first[u"code"].ToUInt(), first[u"amount"].ToUInt()};
    }
    return rewards;
}
QList<TRewardPacket> RewardsFor(quint32 stage) {
    const auto row = StageOfTower(stage);
    const bool hard = row[u"Mode"_s].toUInt() == MODE_Hard;
    return RewardsOf(row[u"BaseAward"_s], {}) + FirstOfEach(row[hard ? u"SeniorAward"_s : u"GeneralAward"_s]) +
           FirstOfEach(row[u"PieceAward"_s]);
}
// Stages count as one place when both Location and SStage agree, whatever their numbers. Progress
// and victories are judged by this, so switching to another guardian neither costs an attempt nor
// adds a second victory.
bool SamePlace(quint32 a, quint32 b) { // the same stage, maybe with another guardian
    const auto first = StageOfTower(a), second = StageOfTower(b);
    return first[u"Location"_s] == second[u"Location"_s] && first[u"SStage"_s] == second[u"SStage"_s];
}

void TellBought(Player& player) {
    player.Send(SevrinUsed.Answers, 0, TSevrinUsed{PRIVILEGE_Attempts, qint32(TSeals::Of(player).Bought)});
}
// More attempts for today. A privilege grants some beyond those that everybody can have.
void AddTimes(Player& player) {
    TSeals& seals = TSeals::Of(player);
    // With a privilege that grants 1, the limit is 2 + 1 = 3: the third purchase of the day still
    // goes through, and the fourth is refused.
    if (seals.Bought >= BOUGHT_Most + PrivilegeGrants(player, PRIVILEGE_Attempts)) throw Refusal{Refusal::NoMoreToday};
    player.Pay(BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::TABOO_REST)[0].ToUInt());
    ++seals.Bought;
    ++seals.Tower.Attempts;
    TellBought(player);
}

// An attempt leads through a chapter: whoever loses can try the same stage again.
quint32 FightStage(Player& player, quint32 stage) {
    TTabooTower& tower = TSeals::Of(player).Tower;
    const auto row = StageOfTower(stage);
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"LevelLimit"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    // An attempt is spent on entering a chapter, which must begin at its first SStage. After a
    // victory the tower already stands at the next stage, so going on is free. After the last one
    // NextMode is 0, and the next fight costs an attempt again.
    if (tower.Stage == 0 || !SamePlace(tower.Stage, stage)) {
        if (row[u"SStage"_s].toUInt() != 1) throw Refusal{Refusal::Failed};
        if (tower.Attempts == 0) throw Refusal{Refusal::NoMoreToday};
        --tower.Attempts;
    }
    // Noted before the fight, so that after a defeat the same stage counts as the current one and
    // can be repeated without a new attempt.
    tower.Stage = stage;
    const double more = row[u"Mode"_s].toUInt() == MODE_Hard ? 1.25 : 1; // than is usual at its level
    // If the usual power at the level were 1000, a hard stage would be fought against 1250.
    const double power = more * UsualPower(row[u"LevelLimit"_s].toUInt());
    if (Fight(player, ArmyOfPower(row[u"Armyid"_s].toUInt(), power), RewardsFor(stage))) {
        tower.Stage = row[u"NextMode"_s].toUInt();
        // A place enters the list once. A second entry would begin with its reward untaken and
        // could be claimed again.
        if (std::ranges::none_of(tower.Won, [&](const auto& won) { return SamePlace(won.Identifier, stage); }))
            tower.Won += TTabooStage{stage, 0};
    }
    return 1;
}

// Clears a whole chapter without fighting, provided that each of its stages was won before. The
// rewards are gathered first, and the attempt is spent after the walk has reached the end, so one
// missing victory refuses the request at no cost. The walk follows NextMode until it is 0.
QList<TTabooCleared> AutoFight(Player& player, quint32 chapter) {
    TTabooTower& tower = TSeals::Of(player).Tower;
    if (tower.Attempts == 0) throw Refusal{Refusal::NoMoreToday};
    QList<TTabooCleared> cleared;
    for (quint32 stage = TableCells(u"TabooBattleConfig"_s)[chapter][u"StageStartId"_s].toUInt(); stage != 0;
         stage = StageOfTower(stage)[u"NextMode"_s].toUInt()) {
        if (std::ranges::none_of(tower.Won, [&](const auto& won) { return SamePlace(won.Identifier, stage); }))
            throw Refusal{Refusal::Failed};
        cleared += TTabooCleared{stage, RewardsFor(stage)};
    }
    // A chapter without a first stage skips the loop and would otherwise cost an attempt for
    // nothing.
    if (cleared.isEmpty()) throw Refusal{Refusal::Failed};
    --tower.Attempts;
    for (const TTabooCleared& each : cleared) player.Reward(each.Rewards);
    return cleared;
}
} // namespace

// The counterpart of Take. It sends the new total for this seal, not the number gained, so the
// client can replace what it shows.
void GiveTaboo(Player& player, quint32 seal, quint32 count) {
    quint32& held = TSeals::Of(player).Held(seal);
    held += count;
    player.Send(Taboo::PACKETID_S2C_Taboo_Tower_Get_Item_Info, QList<TTabooHeld>{{seal, held}});
}

void AnswersTaboo(GameAnswers& answers) {
    Player::Strengthen(u"Taboo"_s, Strengthen);
    On(answers, Taboo::Bag, [](Player& player) {
        // Works on a copy: entries of 0 are hidden from the client but stay in the state.
        QList<TTabooHeld> bag = TSeals::Of(player).Bag;
        bag.removeIf([](const TTabooHeld& held) { return held.Count == 0; });
        return bag;
    });
    On(answers, Taboo::Learned, [](Player& player) { return TSeals::Of(player).Learned; });
    On(answers, Taboo::Learn, Learn);
    On(answers, Taboo::Synthesis, MakeSeal);
    On(answers, Taboo::Inherit, Inherit);
    On(answers, Taboo::Tower, [](Player& player) {
        // The bought attempts go out in a message of their own before the tower itself is returned
        // as the answer.
        TellBought(player);
        return TSeals::Of(player).Tower;
    });
    On(answers, Taboo::AddTimes, AddTimes);
    On(answers, Taboo::Fight, FightStage);
    On(answers, Taboo::AutoFight, AutoFight);
    On(answers, Taboo::Award, [](Player& player, quint32 stage) {
        auto& won = TSeals::Of(player).Tower.Won;
        const auto cell = std::ranges::find(won, stage, &TTabooStage::Identifier);
        if (cell == won.end() || cell->RewardTaken != 0) throw Refusal{Refusal::Failed};
        // Marked as taken before the reward is handed out, so a repeated request ends at the check
        // above.
        cell->RewardTaken = 1;
        player.Reward(RewardsOf(StageOfTower(stage)[u"ClearanceAward"_s], {}));
    });
}
