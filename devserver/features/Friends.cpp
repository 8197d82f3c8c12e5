/*
 * Keeps each player's friends and blocked players and lets friends duel, give vitality and see who
 * is online. A list can hold real players and invented friends, whose numbers start at
 * FRIEND_First; World's Numbered tells them apart, as it finds the real ones. TFriendLists is the
 * state behind it all, and several helpers look into the lists of other players, so that one
 * player's act can send packets to another. A gift is noted in the giver's Given and the
 * receiver's Waiting, and moves on to Taken when it is accepted.
 */
#include "devserver/Friends.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Announce.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_FRIEND;
using namespace CONST_NETWORK;

namespace {
struct TFriendLists {
    // A number has one type here, so nobody can be a friend and blocked at the same time.
    QMap<quint32, quint32> Types; // by their numbers
    QSet<quint32> Given, Taken;   // vitality, today
    QSet<quint32> Waiting;        // players whose vitality he hasn't taken, whenever they gave it
    // A veteran starts with two invented friends, anybody else with empty lists. That is why the
    // lists shouldn't be made before it is known which of the two he is.
    explicit TFriendLists(const Player& player) {
        if (IsVeteran(player)) Types = {{FRIEND_First, TYPE_White}, {FRIEND_First + 1, TYPE_White}};
    }
    void NewDay() {
        Given.clear();
        Taken.clear();
    }
    void Fields(FieldVisitor& v) { v("Types", Types)("Given", Given)("Taken", Taken)("Waiting", Waiting); }
    static TFriendLists& Of(Player& player) { return player.State<TFriendLists>(u"Friends"_s); }
};

// Whom he doesn't know yet is recommended: first those who play here, and of them those who are online.
TFriendEntries Listed(Player& player, bool withKnown) {
    const auto& types = TFriendLists::Of(player).Types;
    TFriendEntries entries;
    if (withKnown)
        for (const auto& [number, type] : types.asKeyValueRange()) entries.Entries += FriendEntry(player, number, type);
    QList<quint32> others;
    // Those online are put in front and the others at the end: with A offline, B online, C offline
    // and D online the order becomes D, B, A, C. Players without a hero are left out.
    for (const auto& [account, other] : World::Here().Players())
        if (&other != &player && !other.Heros.isEmpty())
            others.insert(other.Connection ? 0 : others.size(), other.Character.Identifier1);
    for (quint32 number = FRIEND_First; number < FRIEND_First + FRIEND_Count; ++number) others += number;
    // Blocked players are among the types, too, and so aren't recommended.
    for (const quint32 number : others)
        if (!types.contains(number)) entries.Entries += FriendEntry(player, number, TYPE_Recommend);
    return entries;
}

// Whoever has him on a list is told, and his friends get a letter.
void LeaveFriends(Player& player) {
    const quint32 number = player.Character.Identifier1;
    for (auto& [account, other] : World::Here().Players()) {
        if (other.Heros.isEmpty()) continue; // a newcomer's lists are made when it is known what he is
        // Done before the type is looked at, since a gift can wait from somebody who is on no
        // list.
        TFriendLists::Of(other).Waiting -= number;
        // take removes the entry and gives 0 if there was none, so 0 can't serve as a type.
        const quint32 type = TFriendLists::Of(other).Types.take(number);
        if (type == 0) continue;
        // Has the form of the answer to a deletion, though the receiver hasn't asked for one.
        other.Send(PACKETID_SC_Friend_ProcessFriendRet, 0,
                   quint8(type == TYPE_White ? TYPE_Whitelist_Delete : TYPE_Blacklist_Delete),
                   FriendEntry(other, number, type));
        if (type == TYPE_White)
            SendLetter(other, player.Character.NickName, u"Até um dia!"_s,
                       u"Vou começar uma vida nova, longe daqui. Foi bom treinar com você!"_s);
    }
}

// Friends fight for practice, with a pause between two fights.
void Duel(Player& player, const TFriendKey& opponent) {
    // FriendsOf leaves out the blocked, so they are refused just like strangers.
    if (!FriendsOf(player).contains(opponent.Identifier1)) throw Refusal{Refusal::Failed};
    qint32& last = player.Counters[CONST_COUNTER::KEY_FriendFightTimes];
    const qint32 now = qint32(Now());
    if (now - last < Config(FRIEND_CHALLENGECD).ToInt()) throw Refusal{Refusal::TooEarly};
    // Written through the reference before the fight begins, so a lost duel starts the pause as
    // well.
    last = now;
    const TRivalPlayer rival = Acquaintance(player, opponent.Identifier1);
    const bool won = Fight(player, TeamOf(rival),
                           {{.Type = 2, .Count = 10 * CONST_COMMON::GetMainHeroLogicLevel(qint32(rival.Level))}});
    // An invented friend has no Player here and somebody offline has no connection, so neither is
    // told.
    if (const Player* const other = World::Here().Numbered(opponent.Identifier1); other && other->Connection)
        Announce(*other->Connection, (won ? u"%1 duelou com você e venceu."_s : u"%1 duelou com você e perdeu."_s)
                                         .arg(player.Character.NickName));
}

// Who has him on no list yet can answer that.
void TellFriend(const Player& player, quint32 number) {
    Player* const other = World::Here().Numbered(number);
    // A blocked player counts as listed, so whoever has blocked the other hears nothing of this.
    if (other && other->Connection && !TFriendLists::Of(*other).Types.contains(player.Character.Identifier1))
        Announce(*other->Connection, u"%1 adicionou você à lista de amigos."_s.arg(player.Character.NickName));
}

// Whoever has him on a list sees that he has come or gone, and what he is called by now.
void TellState(Player& player) {
    // The whole list is sent again, not a single entry. Players without a hero are passed over
    // before Of is called, which would otherwise make their lists too early.
    for (auto& [account, other] : World::Here().Players())
        if (&other != &player && other.Connection && !other.Heros.isEmpty() &&
            TFriendLists::Of(other).Types.contains(player.Character.Identifier1))
            other.Send(PACKETID_SC_Friend_LoadFriendResult, 0, Listed(other, true));
}

// Who has vitality for him: the invented friends each day, a player if he gave it.
QList<quint32> Givers(Player& player) {
    // Friends who are real players are taken out first and come back if they are in Waiting or
    // Taken. The union holds each number once, and Taken keeps today's gifts in view after they
    // were accepted. With an invented friend A and a player B, A is there every day and B once he
    // has given.
    const TFriendLists& lists = TFriendLists::Of(player);
    QList<quint32> givers = FriendsOf(player);
    givers.removeIf([](quint32 number) { return World::Here().Numbered(number); });
    for (const quint32 number : lists.Waiting | lists.Taken)
        if (World::Here().Numbered(number)) givers += number;
    return givers;
}

TFriendGift GiftOf(Player& player, quint32 giver) {
    const TFriendEntry entry = FriendEntry(player, giver);
    TFriendGift gift;
    // Copies just the key part of the entry; the name and the level follow one by one.
    static_cast<TFriendKey&>(gift) = entry;
    gift.Name = entry.Name;
    gift.Level = entry.Level;
    gift.IsGet = TFriendLists::Of(player).Taken.contains(giver);
    return gift;
}

// As he comes in, and when a day begins: his button shows it.
void TellGifts(Player& player) {
    for (const quint32 giver : Givers(player))
        if (const TFriendGift gift = GiftOf(player, giver); !gift.IsGet)
            player.Send(PACKETID_SC_Friend_Share_Message_S2C, gift);
}

// MODE_One takes the named giver's gift, any other mode all of them. If a player gives again after
// his gift was taken today, the check of Taken skips him and he stays in Waiting, so the new gift
// can be taken on the next day.
void TakeGifts(Player& player, const TFriendShare& share) {
    TFriendLists& lists = TFriendLists::Of(player);
    quint32 taken = 0;
    // Givers returns a list of its own, so both sets may change inside the loop.
    for (const quint32 number : Givers(player)) {
        if ((share.Mode == TFriendShare::MODE_One && number != share.Identifier1) || lists.Taken.contains(number))
            continue;
        lists.Taken += number;
        lists.Waiting -= number;
        ++taken;
    }
    // A named giver who has nothing for him ends here, too.
    if (taken == 0) throw Refusal{Refusal::NoMoreToday};
    // Earned in one sum: three gifts at 5 each would make 15.
    player.Earn(CONST_CHARACTER::BASEINFOINDEX_MilitaryOrders, taken * Config(FRIEND_GiftVitality).ToUInt());
}
} // namespace

// Returns a copy in ascending order of the numbers, so callers may change the lists while they go
// through it.
QList<quint32> FriendsOf(Player& player) { return TFriendLists::Of(player).Types.keys(TYPE_White); }
// Somebody on no list gives 0 here, and looking him up adds no entry.
bool HasBlocked(Player& player, quint32 other) { return TFriendLists::Of(player).Types.value(other) == TYPE_Black; }

// Works for any number, on the player's lists or not. The type is taken as the caller gives it and
// isn't compared with the lists.
TFriendEntry FriendEntry(const Player& player, quint32 number, quint32 type) {
    const TRivalPlayer one = Acquaintance(player, number);
    TFriendEntry entry;
    entry.Identifier1 = number;
    entry.Name = one.Name;
    entry.Hero = one.Hero;
    entry.Level = one.Level;
    entry.Type = type;
    // Derived from the number alone, so it stays the same for each friend: from 1 to 3, with 10
    // giving 2.
    entry.Country = 1 + number % 3;
    entry.IsOnline = IsFriendOnline(number);
    return entry;
}

void AnswersFriends(GameAnswers& answers) {
    World::TakeLeave(u"Friends"_s, LeaveFriends);
    answers.Enter([](GamePlayer& connection) { // once those who began anew stayed on the lists of others
        auto& types = TFriendLists::Of(Player::Of(connection)).Types;
        // Numbers without a name are dropped first, before TellGifts makes gifts out of the lists.
        types.removeIf([](const auto& entry) { return FriendName(entry.key()).isEmpty(); });
        TellGifts(Player::Of(connection));
        TellState(Player::Of(connection));
    });
    // The same function serves for coming and going, because each entry asks anew who is online.
    Rooms::WhenGone(answers, TellState);
    Player::EachDay(u"Friends"_s, [](Player& player, qint32) { TellGifts(player); });
    On(answers, Exchange<TFriendFight>{PACKETID_CS_Friend_Fight, PACKETID_SC_Friend_Fight},
       [](Player& player, const TFriendFight& fight) { Duel(player, fight.Friend); });
    answers.Answer(PACKETID_CS_Friend_LoadFriend, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Friend_LoadFriendResult, 0, Listed(Player::Of(player), true));
    });
    answers.Answer(PACKETID_CS_Friend_LoadRecommendFriend, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Friend_LoadRecommendFriendResult, 0, Listed(Player::Of(player), false));
    });
    answers.Answer<TFriendOperation>(
        PACKETID_CS_Friend_ProcessFriendReq, [](GamePlayer& connection, const TFriendOperation& request) {
            Player& player = Player::Of(connection);
            // Relies on the order of the constants: the whitelist's operations must not lie above
            // TYPE_Whitelist_Delete, and the blacklist's must.
            const quint32 list = request.Operation <= TYPE_Whitelist_Delete ? TYPE_White : TYPE_Black;
            const bool adds = request.Operation == TYPE_Whitelist_Add || request.Operation == TYPE_Blacklist_Add;
            for (const TFriendKey& key : request.Keys) {
                auto& types = TFriendLists::Of(player).Types;
                // An unknown number or his own fails by itself; the other keys of the request
                // still go through.
                if (adds && (FriendName(key).isEmpty() || key.Identifier1 == player.Character.Identifier1)) {
                    player.Send(PACKETID_SC_Friend_ProcessFriendRet, Refusal::Failed);
                    continue;
                }
                // Has to come before the entry is written, as it looks at the old type. Adding a
                // friend again tells nobody, while moving somebody over from the blacklist can.
                if (adds && list == TYPE_White && types.value(key.Identifier1) != list)
                    TellFriend(player, key.Identifier1);
                // Overwrites the type from the other list, so adding somebody to one takes him off
                // the other.
                if (adds) types[key.Identifier1] = list;
                else types.remove(key.Identifier1);
                // Each key gets an answer of its own, even if there was nothing to remove.
                player.Send(PACKETID_SC_Friend_ProcessFriendRet, 0, request.Operation,
                            FriendEntry(player, key.Identifier1, list));
            }
        });
    // Asked whenever the window opens: they have grown since the list was loaded.
    answers.Answer<TFriendKeys>(PACKETID_CS_Friend_FriendState, [](GamePlayer& player, const TFriendKeys& request) {
        player.Send(PACKETID_SC_Friend_LoadFriendResult, 0, Listed(Player::Of(player), true));
        TFriendStates states;
        // Answers for the numbers that were asked, whether they are on a list or not.
        for (const TFriendKey& key : request.Keys) {
            TFriendState state;
            static_cast<TFriendKey&>(state) = key;
            state.IsOnline = IsFriendOnline(key.Identifier1);
            states.States += state;
        }
        player.Send(PACKETID_SC_Friend_FriendState, 0, states);
    });
    On(answers, FriendInquiry, [](Player&, const QString& name) {
        // Begins as a refusal and becomes a success if the name has a number; 0 stands for nobody.
        TFriendFound found{Refusal::NobodyCalledSo, {}};
        found.Player.Identifier1 = NumberOf(name);
        if (found.Player.Identifier1) found.Result = 0;
        return found;
    });
    answers.Answer(PACKETID_CS_Friend_Get_Share_Info_C2S, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const TFriendLists& lists = TFriendLists::Of(player);
        TFriendGifts gifts;
        for (const quint32 number : Givers(player)) gifts.Received += GiftOf(player, number);
        // Given can still hold somebody who has been taken off the list since, so the friends are
        // gone through instead.
        for (const quint32 number : FriendsOf(player))
            if (lists.Given.contains(number)) gifts.Given += GiftOf(player, number);
        connection.Send(PACKETID_SC_Friend_Get_Share_Info_S2C, gifts);
    });
    answers.Answer<TFriendShare>(PACKETID_CS_Friend_Share_C2S, [](GamePlayer& connection, const TFriendShare& share) {
        Player& player = Player::Of(connection);
        // Collects those who are given something by this request. The answer goes out even if it
        // stays empty, as when all have had theirs today.
        TFriendKeys given;
        for (const quint32 number : FriendsOf(player)) {
            if (share.Mode == TFriendShare::MODE_One && number != share.Identifier1) continue;
            if (TFriendLists::Of(player).Given.contains(number)) continue;
            // Invented friends are marked as well, though they have no Waiting to fill.
            TFriendLists::Of(player).Given += number;
            given.Keys.emplaceBack().Identifier1 = number;
            if (Player* other = World::Here().Numbered(number)) {
                // As Waiting is a set, gifts of two days that weren't taken in between count as
                // one.
                TFriendLists::Of(*other).Waiting += player.Character.Identifier1;
                other->Send(PACKETID_SC_Friend_Share_Message_S2C, GiftOf(*other, player.Character.Identifier1));
            }
        }
        connection.Send(PACKETID_SC_Friend_Share_S2C, 0, given);
    });
    On(answers, FriendTake, TakeGifts);
}
