/*
 * Fills the rooms of battles fought together with players of this server and with invented
 * companions. Companion and MemberOf bring both into the same TRoomPlayer record, so that lists,
 * calls and marks treat them alike; the invented ones get an Identifier0 of 0. Calls reach the
 * chat through SendCall, TeamOf turns a member into a team, and Fight plays the teams against each
 * other. WhenGone and TPace look after what comes later, when a connection ends or a delay is
 * over.
 */
#include "devserver/Rooms.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Friends.h"
#include "devserver/Guilds.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/site/FightPages.h"

namespace {
// A companion's index here is his number in a room. InventedNumber must find each of these names,
// or it gives 0 and the companion has nobody behind him.
constexpr Text Companions[Rooms::COMPANIONS] = {u"Sayuri", u"Jiro",  u"Kenta", u"Ayame",
                                                u"Ryota",  u"Tomoe", u"Kaito", u"Hanako"};
quint32 HeadOf(quint32 hero) { return TableCells(u"RoleModel"_s)[hero][u"RoleHead"_s].toUInt(); }

// Nothing is sent to somebody without heroes or to one who has blocked the caller. For room 12 and
// event 7 the link reads [Sala 12] and carries 70 and 12.
void SendCall(Player& player, quint32 post, const TRoomPlayer& caller, const QString& text, quint32 event,
              quint32 room) {
    constexpr quint32 COLOR_Link = 0x9CF07A;
    if (player.Heros.isEmpty() || HasBlocked(player, caller.Identifier1())) return;
    player.Send(CONST_NETWORK::PACKETID_SC_Post_NotifyInfo, post,
                Value(Value::Entries{
                    {u"player_0"_s, Value::Items{0, caller.PlayerName, caller.Identifier0(), caller.Identifier1()}},
                    {u"text_0"_s, Value::Items{0, text}},
                    {u"event_0"_s, Value::Items{COLOR_Link, u"[Sala %1]"_s.arg(room), event * 10, room}},
                }));
}

TInviteShadow Listed(const TRoomPlayer& one) {
    TInviteShadow other;
    static_cast<TFriendKey&>(other) = Rooms::KeyOf(one);
    other.Name = one.PlayerName;
    other.Level = one.PlayerLevel;
    other.HeadID = one.PlayerHeadID;
    other.FightPower = quint32(one.FightPower.Whole());
    return other;
}
// Places in a room may be empty, so each pointer is tested before its number is read.
bool IsAmong(const QList<Ref<TRoomPlayer>>& present, quint32 number) {
    return std::ranges::any_of(present, [=](const auto& member) { return member && member->Identifier1() == number; });
}
} // namespace

// The number must not be negative; from 8 on it starts over, so 9 is Jiro again. Level and power
// come from Acquaintance and thus depend on the player who looks.
Ref<TRoomPlayer> Rooms::Companion(const Player& player, int number) {
    const TRivalPlayer one = Acquaintance(player, InventedNumber(Companions[number % COMPANIONS]));
    const auto companion = Create<TRoomPlayer>(0u, one.Identifier);
    companion->PlayerName = one.Name;
    companion->PlayerModelID = one.Hero;
    companion->PlayerHeadID = HeadOf(one.Hero);
    companion->PlayerLevel = one.Level;
    companion->FightPower = UInt64(one.Power);
    for (const auto& hero : Somebody(player, one.Identifier).Heros) companion->HeroIdentifiers += hero.Hero.Identifier;
    return companion;
}

// Somebody without heroes keeps the model that a new record has, and counts as level 1. The list
// of heroes holds those on the field, while the model is the main one's.
Ref<TRoomPlayer> Rooms::MemberOf(const Player& player) {
    const auto member = Create<TRoomPlayer>(player.Character.Identifier0, player.Character.Identifier1);
    member->PlayerName = player.Character.NickName;
    if (!player.Heros.isEmpty()) member->PlayerModelID = player.Heros[0].Hero.Identifier;
    member->PlayerHeadID = HeadOf(member->PlayerModelID);
    member->PlayerLevel = player.Level();
    member->FightPower = UInt64(player.FightingPower());
    for (const THeroRecordPacket& hero : player.Heros)
        if (hero.Hero.FightPosition > 0) member->HeroIdentifiers += hero.Hero.Identifier;
    return member;
}

// Two passes are needed: first the friends and guild fellows of all real players present are
// gathered, then everybody is marked. In a single pass a member would miss the bonus from a player
// who stands after him. Guild 0 means that a player is in none.
void Rooms::MarkFriends(const QList<Ref<TRoomPlayer>>& members) {
    QSet<quint32> friends, fellows;
    for (Player* player : PlayersIn(members)) {
        for (const quint32 number : FriendsOf(*player)) friends += number;
        if (const quint32 guild = TGuildMember::Of(*player).Guild)
            for (const TRivalPlayer& one : MembersOf(*player, guild)) fellows += one.Identifier;
    }
    for (const auto& member : members) {
        if (!member) continue;
        member->FriendBuff = friends.contains(member->Identifier1());
        member->OrganizationBuff = fellows.contains(member->Identifier1());
    }
}

TFriendKey Rooms::KeyOf(const TRoomPlayer& member) { return member; }

// The number is written even when the answer is no, and is 8 for an unknown name; use it after a
// yes. A real player may bear a companion's name, which is why Identifier0 must be 0 as well.
bool Rooms::IsCompanion(const TFriendKey& key, int& number) {
    number = int(std::ranges::find(Companions, FriendName(key)) - Companions);
    return key.Identifier0 == 0 && number < COMPANIONS;
}

// Both halves of the identifier must match for the player's own team. Anybody else, real or
// invented, fights with a team made from what Acquaintance knows of him.
TTeam Rooms::TeamOf(const TRoomPlayer& member, Player& player) {
    const bool own =
        member.Identifier0() == player.Character.Identifier0 && member.Identifier1() == player.Character.Identifier1;
    return own ? ::TeamOf(player) : ::TeamOf(Acquaintance(player, member.Identifier1()));
}

void Rooms::Call(Player& player, quint32 post, int companion, const QString& text, quint32 event, quint32 room) {
    SendCall(player, post, *Companion(player, companion), text, event, room);
}

void Rooms::CallOthers(const Player& player, quint32 post, const QString& text, quint32 event, quint32 room) {
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection) SendCall(other, post, *MemberOf(player), text, event, room);
}

void Rooms::CallOne(const Player& player, Player& other, quint32 post, const QString& text, quint32 event,
                    quint32 room) {
    SendCall(other, post, *MemberOf(player), text, event, room);
}

// Empty places and invented members drop out. Whether a player is connected isn't looked at here.
QList<Player*> Rooms::PlayersIn(const QList<Ref<TRoomPlayer>>& members) {
    QList<Player*> players;
    for (const auto& member : members)
        if (Player* real = member ? World::Here().Numbered(member->Identifier1()) : nullptr) players += real;
    return players;
}

bool Rooms::IsAlone(const Player& player) {
    return std::ranges::none_of(World::Here().Players(),
                                [&](const auto& each) { return each.second.Connection && &each.second != &player; });
}

int Rooms::TimeToCome(const Player& player) { return IsAlone(player) ? 2'500 : 20'000; }

void Rooms::WhenGone(GameAnswers& answers, void (*leave)(Player&)) {
    answers.Enter([leave](GamePlayer& connection) {
        // The account name is kept instead of a reference, and the player is looked up when the
        // connection ends. By then his Connection tells whether another one has taken its place.
        connection.WhenGone([leave, account = connection.Login.OperatorUserID] {
            Player& player = World::Here().Named(account);
            if (!player.Connection) leave(player); // else he plays on elsewhere
        });
    });
}

QList<TInviteShadow> Rooms::Invitable(const Player& player, const QList<Ref<TRoomPlayer>>& present) {
    QList<TInviteShadow> players;
    for (int number = 0; number < COMPANIONS; ++number) {
        const auto one = Companion(player, number);
        if (!IsAmong(present, one->Identifier1())) players += Listed(*one);
    }
    return players;
}

QList<TInviteShadow> Rooms::Online(const Player& player, const QList<Ref<TRoomPlayer>>& present) {
    QList<TInviteShadow> players;
    for (const auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection && !other.Heros.isEmpty() &&
            !IsAmong(present, other.Character.Identifier1))
            players += Listed(*MemberOf(other));
    return players;
}

// Each wave pairs the first of those standing with the first of those waiting, and each duel
// removes exactly one of its two, so the battle ends. With own teams 0 and 1 against 0, 1 and 2,
// let 0 win and 1 lose: own 0 then meets enemy 1, and after another victory enemy 2. Without
// enemies it is won with no wave at all.
Rooms::TBattle Rooms::Fight(const QList<TTeam>& own, const QList<TTeam>& enemies) {
    // Counts on through all battles, so that the same teams meet with another seed next time.
    static quint32 seed = 0;
    TBattle battle;
    battle.Kills.resize(own.size());
    QList<qsizetype> standing, waiting;
    for (qsizetype i = 0; i < own.size(); ++i) standing += i;
    for (qsizetype i = 0; i < enemies.size(); ++i) waiting += i;
    while (!standing.isEmpty() && !waiting.isEmpty()) {
        QList<TDuel> wave;
        const qsizetype duels = std::min({qsizetype(TRoomPlayers::CAPACITY), standing.size(), waiting.size()});
        for (qsizetype i = 0; i < duels; ++i) {
            const auto report = FightBattle(own[standing[i]], enemies[waiting[i]], ++seed);
            wave += TDuel{standing[i], waiting[i], BattleWon(*report), BattleReport(*report), FightPages::Keep(report)};
        }
        // The losers leave after the whole wave has been paired; removing them earlier would shift
        // the places that standing[i] and waiting[i] refer to.
        for (const TDuel& duel : wave) {
            if (duel.Won) waiting.removeOne(duel.Enemy);
            else standing.removeOne(duel.Own);
            battle.Kills[duel.Own] += duel.Won;
        }
        battle.Waves += wave;
    }
    battle.Won = waiting.isEmpty();
    return battle;
}

void Rooms::TPace::Next(Player& player, int milliseconds, std::function<void()> step) {
    // A new ticket makes every earlier step void, even if the player is offline and nothing new is
    // planned. When ticket 5 is drawn, the step waiting with 4 finds another number and does
    // nothing. The pace must outlive the delay, since the step reads its Ticket.
    const int ticket = ++Ticket;
    if (!player.Connection) return;
    player.Connection->After(milliseconds, [this, ticket, step = std::move(step)] {
        if (ticket == Ticket) step();
    });
}
