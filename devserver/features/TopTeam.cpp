/*
 * Runs the team battles: the hall and its rooms, the gathering of a team, the fight, and the
 * points and goods that come of it. Requests go to the player's TTeams, whose FOwn is shared by
 * all players in one room, so a change made by one holds for the others and only has to be told to
 * them. Companions are moved by a chain of delayed steps, which only the room's leading player
 * carries out. A search leads to Fight, which pays each player through Earn into his TPlays. A
 * step uses the room unchecked, so leaving a room must also drop the pending one.
 */
#include "Logics/GroupBattle/BattlePackets.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TopTeamPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_TOPTEAM.h"
#include "devserver/Announce.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/TeamPoints.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Village.h"

using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Step = 2'500, TIME_Search = 5'000;
constexpr quint32 LEVEL_Open = 40, PLAYS_Day = 5, SCORE_Won = 30, SCORE_Lost = 10, POINT_Won = 40, POINT_Lost = 10;
constexpr quint32 EVENT_Teams = 228; // as CONST_POST has it
constexpr quint32 ROOM_First = 600;  // those of the players have higher numbers
constexpr int PATIENCE = 5;          // steps for which a captain waits for the player
constexpr quint32 TIME_Invite = 30;
const QString LockedPassword = u"1357"_s, Server = u"Aldeia"_s;

// A room must have a captain whenever it is listed, since Listed reads his name unchecked.
struct TTeamRoom {
    quint32 RoomID = 0;
    QString Password;
    QList<Ref<TRoomPlayer>> Members; // they know their places and who is captain
    bool Strict = false;             // its captain puts out who doesn't get ready
    QSet<quint32> Invited = {};      // players who need no password

    TRoomPlayer* Captain() const {
        for (const auto& member : Members)
            if (member->IsCaptaian) return member.Get();
        return nullptr;
    }
    // Step acts for this player alone, so two players in one room don't both move the companions.
    // If a companion is captain, the first player among the members leads; without players the
    // result is null.
    Player* Leader() const { // of the players: what the invented ones do goes by him
        const QList<Player*> players = Rooms::PlayersIn(Members);
        for (Player* player : players)
            if (Captain() && Captain()->Identifier1() == player->Character.Identifier1) return player;
        return players.value(0);
    }
    // Null if the key belongs to nobody here; callers use that as the test for membership.
    TRoomPlayer* Member(const TFriendKey& key) const {
        for (const auto& member : Members)
            if (member->Identifier0() == key.Identifier0 && member->Identifier1() == key.Identifier1)
                return member.Get();
        return nullptr;
    }
    // Gives the newcomer the lowest free place: with places 0 and 2 taken he gets 1. It doesn't
    // look at the capacity, so callers check that first.
    void Add(const Ref<TRoomPlayer>& player) {
        const auto taken = [this](qint32 place) {
            return std::ranges::any_of(Members, [=](const auto& each) { return each->PositionIndex == place; });
        };
        player->PositionIndex = 0;
        while (taken(player->PositionIndex)) ++player->PositionIndex;
        Members += player;
        Rooms::MarkFriends(Members);
    }
    // The new captain counts as ready and everybody else loses his readiness. The key must be that
    // of a member: with a strange one nobody would be captain, and Listed would fail. Naming the
    // present captain again is a way to reset the others, as Fight does.
    void MakeCaptain(const TFriendKey& key) {
        for (const auto& member : Members) member->IsCaptaian = member->IsReady = member.Get() == Member(key);
    }
    TTopTeamRoom Listed() const {
        quint32 power = 0;
        for (const auto& member : Members) power += quint32(member->FightPower.Whole());
        return {RoomID, !Password.isEmpty(), Captain()->PlayerName, Server, quint32(Members.size()), power};
    }
};

// What the player has won, and what is left for today.
struct TPlays {
    Teams::TRoomDetail Scores;
    quint32 Left = PLAYS_Day;
    QHash<quint32, quint32> Bought; // by the goods' rows
    // The row of wins, its extra score and the total of points go on over the days; only what
    // counts by the day starts again.
    void NewDay() {
        Scores.TodayScores = Scores.TodayNinjaPoint = 0;
        Left = PLAYS_Day;
        Bought.clear();
    }
    void Fields(FieldVisitor& v) {
        v("Wins", Scores.CurrentSequentWins)("Today", Scores.TodayScores)("TodayPoints", Scores.TodayNinjaPoint);
        v("Points", Scores.TotalNinjaPoint)("Extra", Scores.SequentScores)("Left", Left)("Bought", Bought);
    }
    static TPlays& Of(Player& player) { return player.State<TPlays>(u"TopTeamPlays"_s); }
};

// One for each player, made by Of when first asked for. FOwn is null outside a room; FMatching is
// set only for the player whose search is running, not for his whole team.
class TTeams {
public:
    explicit TTeams(Player& player) : FPlayer(&player) {}

    TPlays& Plays() const { return TPlays::Of(*FPlayer); }

    Teams::TRooms Listed() {
        // Both calls go out once in the life of this object, when the list is first asked for. The
        // callers, 6 and 3, are the first members of rooms 502 and 501, and so their captains in
        // Open.
        if (!std::exchange(FHasCalled, true)) {
            Rooms::Call(*FPlayer, CONST_TOPTEAM::POST_Invite, 6, u"Só com senha: %1."_s.arg(LockedPassword),
                        EVENT_Teams, 502);
            Rooms::Call(*FPlayer, CONST_TOPTEAM::POST_WorldInvite, 3, u"Falta um para a nossa equipe!"_s, EVENT_Teams,
                        501);
        }
        Teams::TRooms rooms;
        for (const TTeamRoom& room : Open()) rooms.Rooms += room.Listed();
        for (const auto& room : Others()) rooms.Rooms += room->Listed();
        return rooms;
    }
    // Players count if they have entered the hall; the companions who sit in the two made rooms
    // are passed as busy and so left out.
    THallPlayers InHall() const { // who is in none of the rooms
        QList<Ref<TRoomPlayer>> busy;
        for (const TTeamRoom& room : Open()) busy += room.Members;
        THallPlayers players;
        for (auto& [account, other] : World::Here().Players())
            if (&other != FPlayer && Of(other).FInHall) players.Add(Of(other).Visitor());
        for (const TInviteShadow& each : Rooms::Invitable(*FPlayer, busy))
            players.Add(Visitor(each, each.Name, each.Level));
        return players;
    }
    // A player with a room can't enter the hall. Nothing is sent if the state stays the same;
    // otherwise the others in the hall get 0 for coming or 1 for going.
    void EnterHall(bool in) {
        in = in && !FOwn;
        if (std::exchange(FInHall, in) == in) return;
        const Teams::THallChange change{in ? 0u : 1u, Visitor()};
        for (auto& [account, other] : World::Here().Players())
            if (&other != FPlayer && Of(other).FInHall) other.Send(Teams::HallChange.Answers, change);
    }
    // Mixes companions with the players who have scored today. A companion's score comes from his
    // strength: 10'000 gives 40, as much as a player gets for his second win in a row.
    Teams::TRanking Ranking() const {
        Teams::TRanking ranking;
        for (int i = 0; i < Rooms::COMPANIONS; ++i) {
            const auto one = Rooms::Companion(*FPlayer, i);
            ranking.Ranks.Ranks +=
                {0, one->PlayerName, Server, one->PlayerLevel, quint32(one->FightPower.Whole() / 250)};
        }
        for (auto& [account, player] : World::Here().Players())
            if (const quint32 score = player.Heros.isEmpty() ? 0 : TPlays::Of(player).Scores.TodayScores)
                ranking.Ranks.Ranks += {0, player.Character.NickName, Server, player.Level(), score};
        // Equal scores keep the order in which they were added, so companions stand before
        // players.
        std::ranges::stable_sort(ranking.Ranks.Ranks, std::greater(), &TTopTeamRank::Score);
        for (TTopTeamRank& rank : ranking.Ranks.Ranks) {
            // The rank is the distance from the start of the sorted list, plus one. MyRank stays
            // at its default if the player has no score today.
            rank.Rank = quint32(&rank - ranking.Ranks.Ranks.data()) + 1;
            if (rank.Name == FPlayer->Character.NickName) ranking.MyRank = rank.Rank;
        }
        return ranking;
    }

    // Refuses before leaving, so that a player without plays left keeps the room he is in. Enter
    // has to come before MakeCaptain, which looks for the key among the members.
    quint32 Create() {
        if (Plays().Left == 0) throw Refusal{Refusal::NoMoreToday};
        Leave();
        // Shared by all players and raised before use, so the first room is 601 and a number isn't
        // given twice while the server runs.
        static quint32 last = ROOM_First;
        FOwn = std::make_shared<TTeamRoom>(TTeamRoom{++last});
        Enter();
        FOwn->MakeCaptain(Self());
        TellHall();
        return FOwn->RoomID;
    }
    // Every refusal comes before Leave, so a failed attempt doesn't cost the player his present
    // room.
    quint32 Join(const Teams::TJoinRequest& request) {
        QList<std::shared_ptr<TTeamRoom>> rooms = Others();
        // The made rooms are built anew at each call, so whoever joins one gets a copy of his own,
        // while the rooms of players are shared by pointer.
        for (const TTeamRoom& each : Open()) rooms += std::make_shared<TTeamRoom>(each);
        const auto found = std::ranges::find(rooms, request.RoomID, [](const auto& each) { return each->RoomID; });
        const auto room = found == rooms.end() ? nullptr : *found;
        if (!room) throw Refusal{Rooms::REFUSAL_Gone};
        if (room->Members.size() >= TRoomPlayers::CAPACITY) throw Refusal{Rooms::REFUSAL_Full};
        // An invitation stands in for the password. In a room without one, an empty password in
        // the request matches.
        if (room->Password != request.Password && !room->Invited.contains(Self().Identifier1))
            throw Refusal{Rooms::REFUSAL_Password};
        if (Plays().Left == 0) throw Refusal{Refusal::NoMoreToday};
        Leave();
        FOwn = room;
        // A search under way was begun without the newcomer, so it is called off before he is
        // added and everybody has to be ready again.
        EndSearch();
        Enter();
        for (Player* other : OtherPlayers()) Of(*other).TellRoom();
        TellHall();
        return FOwn->RoomID;
    }
    // The other players are told, and one of them leads the team.
    void Leave() {
        // The local pointer keeps the room alive until the end of this block. Somebody who is no
        // longer a member skips the messages and only forgets the room.
        if (const auto room = FOwn; room && room->Member(Self())) {
            // Must be asked before Remove, after which the captain couldn't be found any more.
            const bool led = room->Captain() == room->Member(Self());
            EndSearch();
            TellOthers(Teams::MemberGone.Answers, Self());
            Remove(Self());
            // The new captain is named before TellHall, because listing the room needs one. If
            // only companions remain nobody follows, and TellHall reports the room as gone.
            if (Player* const next = led ? Rooms::PlayersIn(room->Members).value(0) : nullptr)
                Of(*next).HandOver(Of(*next).Self());
            TellHall();
        }
        Forget();
    }
    // Clears the player's side only and leaves the member list alone. The ticket moves on so that
    // a pending Step, Come or Fight doesn't run for a room he has left.
    void Forget() {
        FOwn.reset();
        FMatching = FCallsAll = false;
        ++FPace.Ticket;
    }
    TTeamRoom& Room() {
        if (!FOwn) throw Refusal{Refusal::Failed};
        return *FOwn;
    }
    bool IsHere() const { return FInHall || FOwn; }
    // Compares pointers, not numbers: two players in room 501 sit in separate copies. Two players
    // without a room aren't together either.
    bool IsWith(Player& other) const { return FOwn && FOwn == Of(other).FOwn; }
    TTeamRoom& LedRoom() { // what only its captain may do
        if (Room().Captain() != Room().Member(Self())) throw Refusal{Refusal::Failed};
        return *FOwn;
    }
    TFriendKey Self() const {
        TFriendKey key;
        key.Identifier0 = FPlayer->Character.Identifier0;
        key.Identifier1 = FPlayer->Character.Identifier1;
        return key;
    }
    // Starts from the player's own scores and adds the room, so members of one room get different
    // answers. Asking for it also sets the companions going.
    Teams::TRoomDetail Detail() {
        Teams::TRoomDetail detail = Plays().Scores;
        detail.RoomID = Room().RoomID;
        detail.ServerName = Server;
        detail.Password = FOwn->Password;
        detail.Members = FOwn->Members;
        Continue();
        return detail;
    }

    void PutOut(const TFriendKey& key) {
        if (!LedRoom().Member(key) || key == Self()) throw Refusal{Refusal::Failed};
        // Told before he is removed, so that the message still reaches him.
        Gone(key);
        // Without this he could come straight back into a locked room without the password.
        FOwn->Invited -= key.Identifier1;
        if (Player* const player = World::Here().Numbered(key.Identifier1)) Of(*player).Forget();
        TellHall();
    }
    // An empty password opens the room again; companions come by themselves only into an open one.
    QString SetPassword(const QString& password) {
        LedRoom().Password = password;
        TellOthers(Teams::SetPassword.Answers, 0u, password);
        TellHall();
        return password;
    }
    void MakeCaptain(const TFriendKey& key) { // but not while they search: only who began that can end it
        if (!LedRoom().Member(key) || FMatching) throw Refusal{Refusal::Failed};
        FOwn->MakeCaptain(key);
        TellOthers(Teams::SetCaptain.Answers, 0u, key);
        Continue();
    }
    // A captain who is a player gets the question and answers through Decide. Only a companion
    // gives way without one.
    void AskForCaptaincy() { // a companion agrees, after a while
        if (!Room().Captain()) throw Refusal{Refusal::Failed};
        if (Player* const captain = World::Here().Numbered(Room().Captain()->Identifier1()))
            return captain->Send(Teams::ApplyCaptain.Answers, 0u, Self());
        FPace.Next(*FPlayer, TIME_Step, [this] { HandOver(Self()); });
    }
    // A refusal is sent to a player who asked; for a companion there is nobody to tell, so the
    // steps simply go on. Approval is barred during a search for the same reason as in
    // MakeCaptain.
    void Decide(const Teams::TMemberNote& decision) {
        const bool approved = decision.Value == Teams::TMemberNote::DECISION_Approve;
        if (!LedRoom().Member(decision) || (approved && FMatching)) throw Refusal{Refusal::Failed};
        if (approved) HandOver(decision);
        else if (Player* const player = World::Here().Numbered(decision.Identifier1))
            player->Send(Teams::ApplyCaptain.Answers, Rooms::REFUSAL_Captaincy);
        else Continue();
    }
    void Ready(quint32 ready) {
        Room().Member(Self())->IsReady = ready;
        if (!ready) EndSearch();
        FPace.Next(*FPlayer, 0, [this, ready] { TellReady(Self(), ready); });
    }
    // Packets count places from 1, PositionIndex from 0. Exchanging 1 and 3 turns index 0 into 2
    // and 2 into 0, with a note for each. If one of the places is empty, a single member moves and
    // there is one note.
    Teams::TPlaces Exchange(const Teams::TExchange& places) {
        Teams::TPlaces changed;
        for (const auto& member : LedRoom().Members) {
            const quint32 place = quint32(member->PositionIndex) + 1;
            if (place != places.First && place != places.Second) continue;
            Teams::TMemberNote note{Rooms::KeyOf(*member), place == places.First ? places.Second : places.First};
            member->PositionIndex = qint32(note.Value) - 1;
            changed.Places += note;
        }
        TellOthers(Teams::Embattle.Answers, 0u, changed);
        return changed;
    }
    // Readiness matters only for the start; a search can be cancelled in any state. The captain
    // isn't told here, since he is the one who asked.
    void Match(bool on) {
        for (const auto& member : LedRoom().Members)
            if (on && !member->IsReady) throw Refusal{Refusal::Failed};
        TellOthers(on ? Teams::Match.Answers : Teams::CancelMatch.Answers, 0u);
        Search(on);
    }
    // Room() throws for a player without a room, which is why FOwn can be used directly further
    // down. The level counts for players only, not for the companions.
    QList<TInviteShadow> Invitable() { // first those who play here
        QList<TInviteShadow> players = Rooms::Online(*FPlayer, Room().Members);
        players.removeIf([](const TInviteShadow& each) { return each.Level < LEVEL_Open; });
        return players + Rooms::Invitable(*FPlayer, FOwn->Members);
    }
    Teams::TInvitations Invitations() {
        Teams::TInvitations invitations = FInvitations;
        invitations.Players.Entries = Invitable();
        return invitations;
    }
    // Takes the field to set, so both kinds of invitation share it. The time is absolute, in
    // seconds: asked at 1'000, the player waits until 1'030.
    quint32 WaitFor(quint32 Teams::TInvitations::*time) { return FInvitations.*time = Now() + TIME_Invite; }
    void Invite(const TFriendKey& key) {
        if (LedRoom().Member(key)) throw Refusal{Refusal::Failed};
        if (Player* const other = World::Here().Numbered(key.Identifier1)) {
            if (!other->Connection) throw Refusal{Refusal::Failed};
            // Noted before the call goes out, so that the invited player can join at once without
            // a password.
            FOwn->Invited += key.Identifier1;
            return Rooms::CallOne(*FPlayer, *other, CONST_TOPTEAM::POST_Invite, u"Venha para a minha equipe!"_s,
                                  EVENT_Teams, FOwn->RoomID);
        }
        int number = 0;
        if (!Rooms::IsCompanion(key, number)) throw Refusal{Refusal::Failed};
        // A companion needs no invitation to accept; he comes after one step. Come looks at the
        // room again, which may be gone or full by then.
        FPace.Next(*FPlayer, TIME_Step, [this, number] { Come(number); });
    }
    void InviteAll() {
        Rooms::CallOthers(*FPlayer, CONST_TOPTEAM::POST_WorldInvite, u"Venha para a minha equipe!"_s, EVENT_Teams,
                          LedRoom().RoomID);
        // Opens a locked room to everybody the world knows at this moment; players who appear
        // later need the password.
        for (const auto& [account, other] : World::Here().Players()) FOwn->Invited += other.Character.Identifier1;
        FCallsAll = true;
        Continue();
    }

    static TTeams& Of(Player& player);

private:
    static THallPlayer Visitor(const TFriendKey& key, const QString& name, quint32 level) {
        THallPlayer visitor;
        static_cast<TFriendKey&>(visitor) = key;
        visitor.Name = name;
        visitor.Level = level;
        return visitor;
    }
    THallPlayer Visitor() const { return Visitor(Self(), FPlayer->Character.NickName, FPlayer->Level()); }
    // What happens in the room, to the players who are in it.
    QList<Player*> OtherPlayers() const {
        QList<Player*> players = Rooms::PlayersIn(FOwn->Members);
        players.removeAll(FPlayer);
        return players;
    }
    // For changes the player asked for himself, where he gets his own answer. Tell is for what
    // happens without his request, or what he has to see as well.
    template <class... Fields> void TellOthers(quint32 packet, const Fields&... fields) const {
        for (Player* other : OtherPlayers()) other->Send(packet, fields...);
    }
    template <class... Fields> void Tell(quint32 packet, const Fields&... fields) const {
        FPlayer->Send(packet, fields...);
        TellOthers(packet, fields...);
    }
    // Needs FOwn, so it must run before Forget. A room with only companions left counts as gone;
    // otherwise the changed room is sent alone, not the whole list.
    void TellHall() const {
        if (FOwn->RoomID <= ROOM_First) return; // the others have such a room of their own
        const bool gone = Rooms::PlayersIn(FOwn->Members).isEmpty();
        for (auto& [account, other] : World::Here().Players()) {
            if (&other == FPlayer) continue;
            if (gone) other.Send(Teams::RoomGone.Answers, FOwn->RoomID);
            else other.Send(Teams::RoomsChanged.Answers, Teams::TRooms{{FOwn->Listed()}});
        }
    }
    QList<std::shared_ptr<TTeamRoom>> Others() const { // that players have opened
        return Rooms::Opened<TTeamRoom>(ROOM_First, [](Player& other) { return Of(other).FOwn; });
    }
    // Those of the others, who grow with him.
    QList<TTeamRoom> Open() const { return {Made(501, {}, {3, 5}, false), Made(502, LockedPassword, {6}, true)}; }
    // The first in the list becomes captain, so the list must not be empty. MakeCaptain also
    // leaves the rest unready, and they get ready step by step once the player has joined.
    TTeamRoom Made(quint32 number, const QString& password, const QList<int>& members, bool strict) const {
        TTeamRoom room{number, password, {}, strict};
        for (const int member : members) room.Add(Rooms::Companion(*FPlayer, member));
        room.MakeCaptain(Rooms::KeyOf(*room.Members[0]));
        return room;
    }
    // Patience and the question for the captaincy start afresh with each room.
    void Enter() {
        Village::Leave(*FPlayer);
        FPatience = 0;
        FHasAsked = false;
        FOwn->Add(Rooms::MemberOf(*FPlayer));
    }
    void TellRoom() { FPlayer->Send(Teams::Room.Answers, Detail()); }
    void TellReady(const TFriendKey& key, quint32 ready) {
        Tell(Teams::ReadyChanged.Answers, Teams::TMemberNote{key, ready});
        Continue();
    }
    void Remove(const TFriendKey& key) const {
        // The member is looked up once, before the list begins to change; a key that isn't in the
        // room removes nobody.
        FOwn->Members.removeIf([member = FOwn->Member(key)](const auto& each) { return each.Get() == member; });
        Rooms::MarkFriends(FOwn->Members);
    }
    void Gone(const TFriendKey& key) {
        Tell(Teams::MemberGone.Answers, key); // also him
        Remove(key);
    }
    void HandOver(const TFriendKey& key) {
        FOwn->MakeCaptain(key);
        Tell(Teams::SetCaptain.Answers, 0u, key);
        Continue();
    }
    // Runs after a delay, so it checks the room again. Each player gets his own Detail, since it
    // carries his own scores, and that also keeps the steps going.
    void Come(int companion) {
        FCallsAll = false;
        if (!FOwn || FOwn->Members.size() >= TRoomPlayers::CAPACITY) return;
        FOwn->Add(Rooms::Companion(*FPlayer, companion));
        TellRoom();
        for (Player* other : OtherPlayers()) Of(*other).TellRoom();
        TellHall();
    }
    // Called on any member, it finds the one who began the search, stops his pending fight and
    // lets his steps go on. Nothing happens if nobody searches.
    void EndSearch() { // whoever searches, when somebody comes, goes or thinks again
        for (Player* each : Rooms::PlayersIn(FOwn->Members))
            if (Of(*each).FMatching) {
                Of(*each).Search(false);
                Tell(Teams::CancelMatch.Answers, 0u);
                Of(*each).Continue();
            }
    }
    // The fight waits in the same pace as the steps, and moving the ticket on is what calls it
    // off. Continue does nothing while FMatching is set, so no step gets in its way.
    void Search(bool on) {
        FMatching = on;
        if (on) FPace.Next(*FPlayer, TIME_Search, [this] { Fight(); });
        else ++FPace.Ticket;
    }

    // The others go on by themselves.
    void Continue() {
        if (FOwn && !FMatching) FPace.Next(*FPlayer, TIME_Step, [this] { Step(); });
    }
    // One action at a time: each branch that changes something returns, and what it calls plans
    // the next step. First companions get ready, then a captain's team fills up, or a companion as
    // captain starts the search.
    void Step() {
        if (FOwn->Leader() != FPlayer) return;
        const TRoomPlayer* self = FOwn->Member(Self());
        for (const auto& member : FOwn->Members) // one after the other
            if (!member->IsReady && Rooms::PlayersIn({member}).isEmpty()) {
                member->IsReady = 1;
                return TellReady(Rooms::KeyOf(*member), 1);
            }
        if (FOwn->Captain() == self) {
            const QList<TInviteShadow> others = Rooms::Invitable(*FPlayer, FOwn->Members);
            int number = 0;
            // With an open room and a player who is alone, companions fill the free places
            // unasked, one per step.
            if (FOwn->Password.isEmpty() && FOwn->Members.size() < TRoomPlayers::CAPACITY && Rooms::IsAlone(*FPlayer) &&
                Rooms::IsCompanion(others.value(0), number))
                return Come(number);
            // After a call to everybody a companion comes even into a locked room, but only after
            // a longer wait planned separately.
            if (FCallsAll && FOwn->Members.size() < TRoomPlayers::CAPACITY &&
                Rooms::IsCompanion(others.value(0), number))
                return FPace.Next(*FPlayer, Rooms::TimeToCome(*FPlayer), [this, number] { Come(number); });
            // The last to come, if a companion, asks for the captaincy once per stay. The flag is
            // set only when the other conditions hold, so an early step doesn't use up the
            // question.
            if (FOwn->Members.size() == TRoomPlayers::CAPACITY && Rooms::PlayersIn({FOwn->Members.last()}).isEmpty() &&
                !std::exchange(FHasAsked, true))
                FPlayer->Send(Teams::ApplyCaptain.Answers, 0u, Rooms::KeyOf(*FOwn->Members.last()));
            // The chain rests here without a new step: a player who is captain decides himself,
            // and his next change starts it again.
            return;
        }
        // From here on a companion is captain, and so the search begins without a request; the
        // player who leads keeps the timer for it.
        if (std::ranges::all_of(FOwn->Members, [](const auto& member) { return member->IsReady; })) {
            Tell(Teams::Match.Answers, 0u);
            return Search(true);
        }
        // Steps 1 to 4 only wait and the fifth acts, after 5 × 2'500 = 12'500. Then a strict
        // captain puts the player out, and another gives him the captaincy.
        if (++FPatience < PATIENCE) return Continue();
        FPatience = 0;
        if (!FOwn->Strict) return HandOver(Self());
        Gone(Self());
        Forget();
    }
    void Fight();
    void Earn(bool won);

    Player* FPlayer;
    std::shared_ptr<TTeamRoom> FOwn; // the one that the player is in, perhaps with others
    bool FMatching = false, FHasAsked = false, FHasCalled = false, FInHall = false;
    bool FCallsAll = false; // until somebody has come, also if a player comes first
    int FPatience = 0;
    Teams::TInvitations FInvitations; // until when he has to wait for the next ones
    Rooms::TPace FPace;
};

TTeamSide SideOf(const QList<Ref<TRoomPlayer>>& members) {
    TTeamSide side{u"Mundo local"_s, Server};
    for (const auto& member : members)
        side.Fighters +=
            TTeamFighter{Rooms::KeyOf(*member), member->PlayerLevel, member->PlayerModelID, member->PlayerName};
    return side;
}

// Settles the whole battle at once and then sends it in order: both sides, the duels, the reward.
void TTeams::Fight() {
    QList<Ref<TRoomPlayer>> enemies;
    const auto others = Rooms::Invitable(*FPlayer, FOwn->Members);
    // Enemies come from the end of the list, while new members are taken from its start, so the
    // two seldom meet. With 8 companions free, a team of three faces numbers 7, 6 and 5. A list
    // that is too short gives fewer enemies.
    for (qsizetype i = 0; i < FOwn->Members.size(); ++i)
        if (int number; Rooms::IsCompanion(others.value(others.size() - 1 - i), number))
            enemies += Rooms::Companion(*FPlayer, number);
    QList<TTeam> own, against;
    // Sorted before the teams are built, because the duels refer to members by index: own[i] and
    // Members[i] must stay the same fighter until the reports are sent.
    std::ranges::sort(FOwn->Members, {}, [](const auto& member) { return member->PositionIndex; });
    for (const auto& member : FOwn->Members) own += Rooms::TeamOf(*member, *FPlayer);
    for (const auto& member : enemies) against += Rooms::TeamOf(*member, *FPlayer);
    const Rooms::TBattle battle = Rooms::Fight(own, against);

    Tell(PACKETID_SC_TopTeam_BattleInit_Ret, SideOf(FOwn->Members), SideOf(enemies));
    // Further waves still count for the result; they are just not sent.
    constexpr qsizetype WAVES_Shown = 3;
    for (qsizetype wave = 0; wave < std::min(WAVES_Shown, battle.Waves.size()); ++wave)
        for (const Rooms::TDuel& duel : battle.Waves[wave]) {
            TTeamDuel head;
            head.Winner = Rooms::KeyOf(duel.Won ? *FOwn->Members[duel.Own] : *enemies[duel.Enemy]);
            head.Wave = quint32(wave) + 1;
            head.ReportId1 = duel.ReportID.toUInt();
            Tell(PACKETID_SC_TopTeam_BattleInfo_Ret, head, TBattleReportPacket{duel.Report});
        }

    // Must come before the rows below, which show the extra score that Earn has just set.
    for (Player* player : Rooms::PlayersIn(FOwn->Members)) Of(*player).Earn(battle.Won);
    TTeamResult result{battle.Won, {}};
    for (const auto& member : FOwn->Members) {
        Player* const player = Rooms::PlayersIn({member}).value(0);
        // A companion has no scores of his own and is shown with the extra of the player who ran
        // the search.
        const quint32 extra = Of(player ? *player : *FPlayer).Plays().Scores.SequentScores;
        result.Rows += {0,
                        0,
                        member->PlayerModelID,
                        member->PlayerName,
                        battle.Won ? SCORE_Won : SCORE_Lost,
                        extra,
                        battle.Won ? POINT_Won : POINT_Lost,
                        member->PlayerLevel};
    }
    Tell(PACKETID_SC_TopTeam_BattleReward_Ret, result);
    FMatching = false;
    // The captain stays the same; the call is made for its other effect.
    FOwn->MakeCaptain(Rooms::KeyOf(*FOwn->Captain())); // the others say again when they are ready
}

// The row of wins is counted first, since the extra depends on it. A third win in a row gives 5 ×
// 3 = 15 extra, so 45 score and 40 points; a loss sets the row to 0 and leaves 10 of each.
void TTeams::Earn(bool won) {
    TPlays& plays = Plays();
    Teams::TRoomDetail& scores = plays.Scores;
    scores.CurrentSequentWins = won ? scores.CurrentSequentWins + 1 : 0;
    const quint32 extra = 5 * scores.CurrentSequentWins, score = won ? SCORE_Won : SCORE_Lost;
    const quint32 points = won ? POINT_Won : POINT_Lost;
    scores.SequentScores = extra;
    scores.TodayScores += score + extra;
    scores.TodayNinjaPoint += points;
    scores.TotalNinjaPoint += points;
    if (plays.Left > 0) --plays.Left; // a companion of another player's team may have none
    PaidPrize(*FPlayer, TEAM_Fought, {});
}

// Delayed steps hold a bare pointer to this object, so it is kept behind a shared pointer and not
// in the state itself, which might be moved.
TTeams& TTeams::Of(Player& player) {
    auto& teams = player.State<std::shared_ptr<TTeams>>(u"TopTeam"_s); // it stays where it is
    if (!teams) teams = std::make_shared<TTeams>(player);
    return *teams;
}

// By the hours of the tables: beginning and end, twice a day.
bool IsOpenNow() {
    // Each entry is an hour and a minute, and all are laid out in one flat list. 12:00, 14:00,
    // 20:00 and 22:00 become 720, 840, 1'200 and 1'320.
    const Value times = Config(CONST_CONFIGVALUE::TEAMBATTLE_ACTIVITYTIMES);
    QList<int> minutes;
    for (const Value& time : times.AsList()) minutes += time[0].ToInt() * 60 + time[1].ToInt();
    const int now = QDateTime::fromSecsSinceEpoch(Now()).time().msecsSinceStartOfDay() / 60'000;
    // Taken in pairs, with the beginning included and the end not: at 840 the hall is closed. A
    // last time without a partner is ignored.
    for (qsizetype i = 0; i + 1 < minutes.size(); i += 2)
        if (now >= minutes[i] && now < minutes[i + 1]) return true;
    return false;
}
} // namespace

bool AreInOneTeam(Player& one, Player& other) { return TTeams::Of(one).IsWith(other); }

// Adds to the points that can be spent, not to today's, so the daily figures don't change.
void GiveTeamPoints(Player& player, quint32 points) { TPlays::Of(player).Scores.TotalNinjaPoint += points; }

// Three against three. Others have teams there, and come into the player's own.
void AnswersTopTeam(GameAnswers& answers) {
    Rooms::WhenGone(answers, [](Player& player) {
        TTeams::Of(player).Leave();
        TTeams::Of(player).EnterHall(false);
    });
    Village::WhenBack([](Player& player) { // after the last fight of the day
        TTeams::Of(player).Leave();
        return true;
    });
    using D = TTopTeamData;
    answers.Enter([](GamePlayer& connection) { // who is in the hall or in a room then goes home
        const auto isOpen = [&connection] { return IsOpenNow() && Player::Of(connection).Level() >= LEVEL_Open; };
        // The first state is taken when the player enters, and only a change is sent after that.
        // Reaching level 40 during the hours counts as such a change too.
        connection.Every(TIME_Step, u"TopTeam"_s, [=, &connection, open = isOpen()]() mutable {
            const bool now = isOpen();
            if (std::exchange(open, now) == now) return;
            if (!now && TTeams::Of(Player::Of(connection)).IsHere())
                Announce(connection, u"O salão das equipes de elite fechou. Até a próxima!"_s);
            connection.Send(Teams::Open.Answers, now ? D::STATE_Open : D::STATE_Closed);
        });
    });
    On(answers, Teams::Open, [](Player& player) {
        return player.Level() < LEVEL_Open ? D::STATE_NotForPlayer
               : IsOpenNow()               ? D::STATE_OpenHall
                                           : D::STATE_ClosedOverview;
    });
    On(answers, Teams::Icon,
       [](Player& player) { return player.Level() >= LEVEL_Open && IsOpenNow() ? D::STATE_Open : D::STATE_Closed; });
    On(answers, Teams::PlayCount, [](Player& player) { return TPlays::Of(player).Left; });
    On(answers, Teams::InHall, [](Player& player, quint32 in) { TTeams::Of(player).EnterHall(in != 0); });
    On(answers, Teams::HallRooms, [](Player& player) { return TTeams::Of(player).Listed(); });
    On(answers, Teams::HallPlayers, [](Player& player) { return TTeams::Of(player).InHall(); });
    On(answers, Teams::CreateRoom, [](Player& player) { return TTeams::Of(player).Create(); });
    On(answers, Teams::JoinRoom,
       [](Player& player, const Teams::TJoinRequest& request) { return TTeams::Of(player).Join(request); });
    // The number in the request isn't used: a player sees only the room he is in, and without one
    // he is refused.
    On(answers, Teams::Room, [](Player& player, quint32) { return TTeams::Of(player).Detail(); });
    On(answers, Teams::LeaveRoom, [](Player& player) { TTeams::Of(player).Leave(); });
    On(answers, Teams::Ranking, [](Player& player) { return TTeams::Of(player).Ranking(); });

    On(answers, Teams::SetPassword,
       [](Player& player, const QString& password) { return TTeams::Of(player).SetPassword(password); });
    On(answers, Teams::SetCaptain, [](Player& player, const TFriendKey& key) {
        TTeams::Of(player).MakeCaptain(key);
        return key;
    });
    On(answers, Teams::ApplyCaptain, [](Player& player) {
        TTeams::Of(player).AskForCaptaincy();
        return TTeams::Of(player).Self();
    });
    On(answers, Teams::Approve, [](Player& player, const Teams::TMemberNote& decision) {
        TTeams::Of(player).Decide(decision);
        return decision;
    });
    On(answers, Teams::PutOut, [](Player& player, const TFriendKey& key) { TTeams::Of(player).PutOut(key); });
    On(answers, Teams::ChangeReady, [](Player& player, quint32 ready) { TTeams::Of(player).Ready(ready); });
    On(answers, Teams::Match, [](Player& player) { TTeams::Of(player).Match(true); });
    On(answers, Teams::CancelMatch, [](Player& player) { TTeams::Of(player).Match(false); });
    On(answers, Teams::Embattle,
       [](Player& player, const Teams::TExchange& places) { return TTeams::Of(player).Exchange(places); });

    On(answers, Teams::InviteList, [](Player& player) { return TTeams::Of(player).Invitations(); });
    On(answers, Teams::Invite, [](Player& player, const TFriendKey& key) { TTeams::Of(player).Invite(key); });
    // If Invite refuses, it throws before the waiting time is set, so a failed invitation doesn't
    // make the player wait.
    On(answers, Teams::RapidInvite, [](Player& player, const TFriendKey& key) {
        TTeams::Of(player).Invite(key);
        return TTeams::Of(player).WaitFor(&Teams::TInvitations::RapidInviteTime);
    });
    On(answers, Teams::WorldInvite, [](Player& player) {
        TTeams::Of(player).InviteAll();
        return TTeams::Of(player).WaitFor(&Teams::TInvitations::WorldInviteTime);
    });

    On(answers, Teams::Points, [](Player& player) { return TPlays::Of(player).Scores.TotalNinjaPoint; });
    On(answers, Teams::Charge, [](Player& player, const Teams::TCharge& charge) {
        const auto row = TableCells(u"PvpMall"_s)[charge.Offer];
        // Multiplied in 64 bits: 3'000'000 × 2'000 is 6'000'000'000, which would wrap in 32 bits
        // and look cheap. Once it is known not to exceed the total, it fits into 32 bits again
        // below.
        const quint64 price = quint64(row[u"Integration"_s].toUInt()) * charge.Count;
        const quint32 limit = row[u"Times"_s].toUInt(); // a day; 0: none
        Teams::TRoomDetail& scores = TPlays::Of(player).Scores;
        // Makes an entry of 0 for goods not bought before. It is a reference into the hash, so
        // nothing may be added to Bought until the last use below.
        quint32& bought = TPlays::Of(player).Bought[charge.Offer];
        if (row.isEmpty() || charge.Count == 0 || price > scores.TotalNinjaPoint) throw Refusal{Refusal::Failed};
        if (player.Level() < row[u"Level"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
        // With a limit of 3 and 2 already bought, one more passes and two are refused.
        if (limit != 0 && bought + charge.Count > limit) throw Refusal{Refusal::NoMoreToday};
        // Goods, count and price change only after all the refusals, so a refused purchase costs
        // nothing.
        player.Give(row[u"Itemid"_s].toUInt(), row[u"Amount"_s].toUInt() * charge.Count);
        bought += charge.Count;
        scores.TotalNinjaPoint -= quint32(price);
        return Teams::TCharged{0, scores.TotalNinjaPoint};
    });
}
