/*
 * Lets a player fight aliens one after another, sweep those he has beaten before and trade items
 * for a hero. An alien goes from locked to waiting to defeated, and a new day sets the defeated
 * ones waiting again. Beating one opens the next and leaves a mark, which later lets a sweep take
 * it without a fight. The states are kept for each player in one list, sorted by number.
 */
#include "Processors/Game/Lobby/Trials/Alien/AlienPackets.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 ARTICLE_Core = 14110011, ARMY_First = 13240001, ALIENS = 12; // the hard planes have the same again
constexpr quint32 LEVEL_Opens = 47, LEVELS_Plane = 10;                         // of heroes
constexpr quint32 AlreadyHis = 72;                                             // of content/tables/ErrorCode.txt

TCells Row(quint32 alien) { return TableCells(u"PlaneInvasionConfig"_s)[alien]; }
quint32 LevelOf(quint32 alien) { return Row(alien)[u"Level"_s].toUInt(); }
// Level 1 calls for heroes of 47, level 3 for 47 + 2 * 10 = 67. The table's levels must start at
// 1.
quint32 HeroLevelOf(quint32 alien) { return LEVEL_Opens + LEVELS_Plane * (LevelOf(alien) - 1); } // who is his match

// Beaten aliens are back on the next day. A veteran has beaten the first level, and the next one waits.
struct TInvasion {
    QList<TAlienState> Aliens;

    explicit TInvasion(const Player& player) {
        for (const quint32 id : TableCells(u"PlaneInvasionConfig"_s).keys()) Aliens += TAlienState{.Identifier = id};
        // Aliens[0] has to be the lowest number, as it is the one opened for who has beaten none.
        std::ranges::sort(Aliens, {}, &TAlienState::Identifier);
        // Beat changes entries but adds none, so it may run inside this loop. The last alien
        // beaten here opens the one after it.
        for (TAlienState& alien : Aliens)
            if (LevelOf(alien.Identifier) == 1 && IsVeteran(player)) Beat(alien);
        if (Aliens[0].Status == TAlienState::STATUS_Locked) Aliens[0].Status = TAlienState::STATUS_Waiting;
        // Turns a veteran's beaten aliens to waiting, so that he can sweep them right away.
        NewDay();
    }
    // IsBattled stays set, or nothing could be swept on the next day.
    void NewDay() {
        for (TAlienState& alien : Aliens)
            if (alien.Status == TAlienState::STATUS_Defeated) alien.Status = TAlienState::STATUS_Waiting;
    }
    void Fields(FieldVisitor& v) { v("Aliens", Aliens); }

    TAlienState& Find(quint32 identifier) {
        const auto alien = std::ranges::find(Aliens, identifier, &TAlienState::Identifier);
        if (alien == Aliens.end()) throw Refusal{Refusal::Failed};
        return *alien;
    }
    void Beat(TAlienState& alien) {
        alien.Status = TAlienState::STATUS_Defeated;
        alien.IsBattled = true;
        const auto next = std::ranges::find(Aliens, alien.Identifier + 1, &TAlienState::Identifier);
        if (next != Aliens.end() && next->Status == TAlienState::STATUS_Locked)
            next->Status = TAlienState::STATUS_Waiting;
    }
    static TInvasion& Of(Player& player) { return player.State<TInvasion>(u"Alien"_s); }
};

// Also the first ones are worth the while of who has outgrown them.
QList<TRewardPacket> RewardsFor(const Player& player, const TAlienState& alien) {
    const quint32 experience =
        std::max(ExperienceOf(HeroLevelOf(alien.Identifier)) / 20, ExperienceOf(player.Level()) / 50);
    return {{0, 0, 1000 * LevelOf(alien.Identifier)}, {2, 0, experience}, {1, ARTICLE_Core, 1}};
}

bool Sweep(Player& player, quint32 level) { // 0: all; false: there was nothing
    bool swept = false;
    for (TAlienState& alien : TInvasion::Of(player).Aliens) {
        // Waiting alone isn't enough: an alien that was just opened has to be fought first.
        if (alien.Status != TAlienState::STATUS_Waiting || !alien.IsBattled) continue;
        if (level != 0 && LevelOf(alien.Identifier) != level) continue;
        // Beat isn't needed, as the win that set IsBattled has opened the next one.
        alien.Status = TAlienState::STATUS_Defeated;
        player.Reward(RewardsFor(player, alien));
        swept = true;
    }
    return swept;
}
} // namespace

void AnswersAlien(GameAnswers& answers) {
    On(answers, Aliens::Load, [](Player& player) { return TInvasion::Of(player).Aliens; });
    On(answers, Aliens::Fight, [](Player& player, qint32 identifier) {
        TAlienState& alien = TInvasion::Of(player).Find(quint32(identifier));
        if (alien.Status != TAlienState::STATUS_Waiting) throw Refusal{Refusal::Failed};
        // The armies repeat after 12: alien 14 gives 13 % 12 = 1, the second army.
        const quint32 army = ARMY_First + (alien.Identifier - 1) % ALIENS;
        const TTeam enemies = ArmyAtLevel(army, HeroLevelOf(alien.Identifier));
        const bool won = Fight(player, enemies, RewardsFor(player, alien));
        if (won) TInvasion::Of(player).Beat(alien);
        return TAlienFought{alien.Identifier, won};
    });
    On(answers, Aliens::Clean, [](Player& player, qint32 level) {
        // 0 would mean all levels to Sweep, and a negative number would become a huge one in the
        // cast.
        if (level <= 0) throw Refusal{Refusal::Failed};
        Sweep(player, quint32(level));
        return quint32(level);
    });
    On(answers, Aliens::AllClean, [](Player& player) {
        if (!Sweep(player, 0)) throw Refusal{Refusal::NoMoreToday};
        return TInvasion::Of(player).Aliens;
    });
    On(answers, Aliens::Trade, [](Player& player, qint32 identifier) {
        const auto offer = Value::FromJsonOrNone(Row(quint32(identifier))[u"Heros"_s])[u"hero"];
        const quint32 level = LevelOf(quint32(identifier));
        // All aliens of the level must be defeated at this moment, so after NewDay they have to be
        // beaten or swept again.
        for (const TAlienState& alien : TInvasion::Of(player).Aliens)
            if (LevelOf(alien.Identifier) == level && alien.Status != TAlienState::STATUS_Defeated)
                throw Refusal{Refusal::Failed};
        const quint32 hero = offer[0].ToUInt(), count = offer[1].ToUInt(), item = offer[2].ToUInt();
        if (hero == 0) throw Refusal{Refusal::Failed};
        if (player.Items.Count(item) < count) throw Refusal{Refusal::NoItems};
        // Engaging comes before spending, so who has the hero already keeps his items.
        if (!Engage(player, hero)) throw Refusal{AlreadyHis};
        player.Spend(item, count);
    });
}
