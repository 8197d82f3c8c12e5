/*
 * Supplies the invented people of the world and looks up real players by the same numbers and
 * names. One fixed list holds everybody's name, look, strength and guild; Grown adds level and
 * power for the player who asks, so that they keep pace with him. Wherever a number or name is
 * looked up, a real player comes before an invented one. Somebody goes furthest and gives a whole
 * Player, to be used as a copy.
 */
#include "devserver/Strangers.h"

#include "Resources/Constants/CONST_COMMON.h"
#include "devserver/Friends.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"

#include <cmath>

namespace {
constexpr quint32 RIVALS = 40, AGENTS = 3, GUILD_First = 8;
constexpr double STRENGTH_Usual = 99; // of who has the usual power
// Known to everybody; their numbers begin with FRIEND_First.
constexpr struct {
    Text Name;
    quint32 Hero, Strength, Guild = 0;
} Known[]{
    {u"Ayame", 11100005, 96},
    {u"Ryota", 11100002, 101},
    {u"Tomoe", 11100006, 88},
    {u"Daichi", 11100003, 108},
    {u"Hanako", 11100004, 84},
    {u"Kenta", 11100001, 92},
    {u"Sayuri", 11100004, 94},
    {u"Jiro", 11100002, 98},
    {u"Akemi", 11100005, 104},
    {u"Ren da Névoa", 11100003, 90},
    {u"Mestra Kiyo", 11100004, 112},
    {u"Sora", 11100006, 106, GUILD_First + 2},
    {u"Takeo", 11100001, 110, GUILD_First + 1},
    {u"Mizuki", 11100006, 114, GUILD_First},
    {u"Kaito", 11100002, 93},
    {u"Suzu", 11100005, 86},
    {u"Hiroto", 11100003, 82},
    {u"Mei", 11100004, 80},
    {u"Natsumi", 11100006, 78},
};

// Companions and townspeople have these names; whoever was called so before is still found by them.
constexpr struct { Text Before, Name; } Renamed[]{{u"Renji", u"Ryota"}, {u"Goro", u"Jiro"}, {u"Hana", u"Natsumi"}};

// Everybody's place in the list is his number less one.
const QList<TRivalPlayer>& Everybody() {
    // Made once and in a fixed order, because a number is a place in it: somebody put in the
    // middle would renumber all who follow. The people with made-up names take the numbers below
    // FRIEND_First, and Known continues from there.
    static const QList<TRivalPlayer> all = [] {
        QList<TRivalPlayer> people;
        for (quint32 i = 0; i + 1 < FRIEND_First; ++i) {
            // The forty rivals thus go from 115 down to 76.
            TRivalPlayer one{.Identifier = i + 1, .Name = RivalName(i), .Strength = 115 - i};
            one.Hero = LookOf(one.Name);
            if (i < RIVALS) {
                one.Agent = 1 + (i + 1) % AGENTS;
                one.ServerID = 1 + i % 7;
            } else {
                constexpr quint32 guilds[]{0, 0, 0, 0, 1, 1, 1, 2, 2}; // the first one is the largest
                // Falls by three in four steps: 112 for the first after the rivals, 109 for the
                // fifth.
                one.Strength = 112 - (i - RIVALS) * 3 / 4;
                one.Guild = GUILD_First + guilds[i % std::size(guilds)];
            }
            people += one;
        }
        for (const auto& known : Known)
            people += {.Identifier = quint32(people.size()) + 1,
                       .Name = known.Name,
                       .Hero = known.Hero,
                       .Strength = known.Strength,
                       .Guild = known.Guild};
        for (TRivalPlayer& one : people) one.Server = u"Servidor %1"_s.arg(one.ServerID);
        return people;
    }();
    return all;
}

// Works on its own copy of the list, so the shared one keeps its plain strengths. Power grows with
// the cube of strength: 99 gives the usual power, 110 about 1.37 times as much, and nobody has
// less than 1.
QList<TRivalPlayer> Grown(const Player& player, QList<TRivalPlayer> people) {
    for (TRivalPlayer& one : people) {
        const Player& peer = GrowsWith(player, one.Identifier);
        one.Level = LevelBeside(peer, one.Strength);
        one.Power = std::max(1u, quint32(UsualPower(peer.Level()) * std::pow(one.Strength / STRENGTH_Usual, 3)));
    }
    return people;
}
} // namespace

QString RivalName(quint32 number) {
    const auto names = TableCells(u"RandomName"_s)[1];
    quint32 chosen = 0; // neighbours differ in each part
    const auto part = [&](const QString& column) {
        const QStringList parts = names[column].split(u',');
        const auto count = quint32(parts.size());
        // Each part uses up the remainder, leaves the quotient to the next one and adds the choice
        // before it. With ten names in each column, number 12 chooses 2, 3 and 3, and number 13
        // chooses 3, 4 and 4. The parts must be drawn in this order, or everybody gets another
        // name.
        chosen = (std::exchange(number, number / count) + chosen) % count;
        return parts[chosen];
    };
    const QString last = part(u"Urname"_s), first = part(u"MenName"_s);
    return last + u' ' + first + part(u"MenName2"_s);
}

quint32 LevelBeside(const Player& player, quint32 strength) {
    constexpr quint32 last = CONST_COMMON::Ninja_Reincarnation_Logic_; // from here on nobody is ahead of him
    constexpr quint32 halls = 40;                                      // open at this level, and everybody is in them
    const quint32 own = CONST_COMMON::GetMainHeroLogicLevel(qint32(player.Level()));
    // Strength is a percentage of his own level. At 20, a strength of 110 gives 22; at 50, a
    // strength of 76 would give 38 and is raised to 40. The result counts through rebirths, and
    // its row in HeroExp turns it back into a level as heroes have it.
    const quint32 level = std::clamp(own * strength / 100, own < halls ? 1 : halls, std::max(own, last));
    return TableRows(u"HeroExp"_s)[level - 1][u"Id"_s].toUInt();
}

QList<TRivalPlayer> RivalPlayers(const Player& player) { return Grown(player, Everybody().first(RIVALS)); }

QList<TRivalPlayer> Villagers(const Player& player) {
    static const QList<TRivalPlayer> villagers = [] {
        QList<TRivalPlayer> people = Everybody();
        people.removeIf([](const TRivalPlayer& one) { return one.Agent != 1 || one.ServerID != 1; });
        // The order rests on the fixed strengths and is made once; levels and power are worked out
        // anew at each call.
        std::ranges::stable_sort(people, std::greater(), &TRivalPlayer::Strength);
        return people;
    }();
    return Grown(player, villagers);
}

// A real player must have a hero, as the first one gives his look. Number 0 wraps round to the
// highest value when 1 is taken off, so it gets an empty record like any number beyond the list.
TRivalPlayer Acquaintance(const Player& player, quint32 number) {
    if (const Player* real = World::Here().Numbered(number))
        return {.Identifier = number,
                .Name = real->Character.NickName,
                .Server = u"Servidor 1"_s,
                .Hero = real->Heros[0].Hero.Identifier,
                .Level = real->Level(),
                .Power = real->FightingPower()};
    return number - 1 < Everybody().size() ? Grown(player, {Everybody()[number - 1]})[0] : TRivalPlayer();
}

Player Somebody(const Player& player, quint32 number) {
    if (const Player* real = World::Here().Numbered(number)) {
        // What is done to the copy doesn't touch the real player's heroes or money.
        Player copy = *real;
        copy.Connection = nullptr; // he isn't told of what is worked out with it
        return copy;
    }
    const TRivalPlayer one = Acquaintance(player, number);
    Player stranger = Stranger(one.Name, one.Level, one.Hero);
    // From level 15 on he has a little pet: 401 at even levels, 402 at odd ones.
    if (one.Level >= 15) stranger.Character.LittlePetId = 401 + one.Level % 2;
    return stranger;
}

quint32 QualityOf(const Player& player) {
    const THeroPacket& hero = player.Heros[0].Hero;
    return TableCells(u"BaseHero"_s)[hero.Identifier][hero.AwakeLevel ? u"Awakequality"_s : u"Quality"_s].toUInt();
}

QString FriendName(quint32 number) {
    if (const Player* real = World::Here().Numbered(number)) return real->Character.NickName;
    return number - 1 < Everybody().size() ? Everybody()[number - 1].Name : QString();
}

bool IsFriendOnline(quint32 number) {
    const Player* real = World::Here().Numbered(number);
    // The invented are online, except the fourth of Known, Daichi.
    return real ? real->Connection != nullptr : number != FRIEND_First + 3;
}

quint32 NumberOf(const QString& name) {
    const Player* const real = World::Here().Called(name);
    return real ? real->Character.Identifier1 : InventedNumber(name);
}

// Capitals don't matter: goro becomes Jiro and is found under his number. A name that nobody has
// gives 0, which is no one's number.
quint32 InventedNumber(QString name) {
    for (const auto& [before, now] : Renamed)
        if (name.compare(before, Qt::CaseInsensitive) == 0) name = now;
    const auto is = [&](const TRivalPlayer& one) { return one.Name.compare(name, Qt::CaseInsensitive) == 0; };
    const auto found = std::ranges::find_if(Everybody(), is);
    return found == Everybody().end() ? 0 : found->Identifier;
}
