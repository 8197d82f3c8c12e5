/*
 * Runs the rooms in which players and invented companions fight the missions of LeagueMapPve. Each
 * player has one TLeague in his state, and those who are in a room together share one TLeagueRoom
 * through FOwn. A request comes in through AnswersGroupBattle, goes to the TLeague of the asker,
 * changes the shared room and is passed on to the other members and to the list of rooms. The
 * companions act through FPace: Step makes them ready, fills the room or lets an invented captain
 * lose patience, and Continue queues the next Step. Fight reckons the whole battle at once, sends
 * it, and books rewards, honor and the used battle for the players in the room.
 */
#include "Logics/GroupBattle/BattlePackets.h"
#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/GroupBattlePackets.h"
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_TOPTEAM.h"
#include "devserver/Privilege.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_GROUPBATTLE;
using namespace CONST_NETWORK;

namespace {
// TIME_Step is the pause before Step runs again, TIME_Fight the one between StartGame and the
// battle when an invented captain leads.
constexpr int TIME_Step = 2'500, TIME_Fight = 4'000; // between what the others do
constexpr qint16 PLAYS_Day = 5;
constexpr quint32 HONOR_Won = 20, HONOR_Lost = 5, TIME_Invite = 60;
constexpr quint32 EVENT_League = 223; // as CONST_POST has it
// Create counts up from here, so the first room of a player is 301, while Open uses 201 to 203.
// TellHall goes by the same border, so an invented room must never get a higher number.
constexpr quint32 ROOM_First = 300;   // those of the players have higher numbers
// Step counts up to it in FPatience: four steps with an unready player only queue the next one,
// the fifth makes the captain act.
constexpr int PATIENCE = 5;           // steps for which a captain waits for the player
const QString LockedPassword = u"2468"_s;
constexpr quint32 REFUSAL_NotReady = 11012; // see Refusal

auto MissionRow(quint32 mission) { return TableCells(u"LeagueMapPve"_s)[mission]; }

// What the captain of a room does with a player who doesn't get ready.
enum TTemper { TEMPER_Generous, TEMPER_Strict };

// A null seat is a free one, and Seats keeps its length: members are put in and taken out, never
// appended. Host is an index into Seats, not a number of a player, so it has to follow whenever
// seats are swapped or the captain goes.
struct TLeagueRoom {
    quint32 RoomID = 0, MissionID = 1;
    QString Password;
    qint32 Host = 0;
    QList<Ref<TRoomPlayer>> Seats = QList<Ref<TRoomPlayer>>(TRoomPlayers::CAPACITY);
    TTemper Temper = TEMPER_Generous;

    // The captain if he is a player, otherwise the first player by seat, and null when only
    // invented members are left. Each player in the room has a pace of his own, so without this
    // choice the companions would act once for each of them.
    Player* Leader() const { // of the players: what the invented ones do goes by him
        const QList<Player*> players = Rooms::PlayersIn(Seats);
        Player* const host = Rooms::PlayersIn({Seats[Host]}).value(0);
        return host ? host : players.value(0);
    }
    // Gives -1 when no seat is null, which is what the callers test for.
    qint32 FreeSeat() const { return qint32(Seats.indexOf(nullptr)); }
    // PositionIndex has to equal the index in Seats, since Step and TooWeakFor take the seat from
    // the member himself.
    void Seat(qint32 seat, const Ref<TRoomPlayer>& player) {
        Seats[seat] = player;
        player->PositionIndex = seat;
        Rooms::MarkFriends(Seats);
    }
    // Needs somebody in the captain's seat, for name and level are his. The last value counts the
    // seats that aren't null.
    TGroupBattleRoom Listed() const {
        const TRoomPlayer& host = *Seats[Host];
        return {RoomID,          !Password.isEmpty(), MissionID,
                host.PlayerName, host.PlayerLevel,    quint8(Seats.size() - Seats.count(nullptr))};
    }
};

// What a player has of it.
struct TPlays {
    // Battles left today. NewDay sets the number instead of adding to it, so somebody with seven
    // left through bought ones starts the next day with five.
    qint16 Left = PLAYS_Day;
    quint32 Honor = 0;
    QHash<quint32, quint8> Authorized; // to take his shadow along, by the lower half of the number
    quint8 GuildAuthorized = 0;
    void NewDay() { Left = PLAYS_Day; }
    void Fields(FieldVisitor& v) {
        v("Left", Left)("Honor", Honor)("Authorized", Authorized)("GuildAuthorized", GuildAuthorized);
    }
    static TPlays& Of(Player& player) { return player.State<TPlays>(u"GroupBattlePlays"_s); }
};

// One for each player, made by Of on first use. The queued callbacks hold its address, so it must
// not be moved or copied to another place while any of them wait.
class TLeague {
public:
    explicit TLeague(Player& player) : FPlayer(&player) {}

    League::TInformation Information;
    QHash<quint32, quint32> InvitedUntil; // by the lower half of the number

    // Builds the list anew from those who can be invited and adds what the player has allowed each
    // of them. A friend whose status was never set gets 0 from value(), without an entry being
    // made.
    League::TFriends Friends() const {
        const TPlays& plays = TPlays::Of(*FPlayer);
        League::TFriends friends{{}, 3, plays.GuildAuthorized};
        for (const TInviteShadow& each : Rooms::Invitable(*FPlayer, {})) {
            TShadowPlayer shadow;
            static_cast<TFriendKey&>(shadow) = each;
            shadow.Name = each.Name;
            shadow.Level = each.Level;
            shadow.FightPower = each.FightPower;
            shadow.AuthorizeStatus = plays.Authorized.value(each.Identifier1);
            friends.Friends.Add(shadow);
        }
        return friends;
    }
    // Sends battles left, honor and the missions that his level opens. The missions are collected
    // from scratch, since he may have grown, and sorted so that the answer doesn't depend on the
    // order of the table.
    void Tell() {
        Information.PVETimes = TPlays::Of(*FPlayer).Left;
        Information.HonorPoint = TPlays::Of(*FPlayer).Honor;
        Information.Missions.clear();
        for (const auto& [mission, row] : TableCells(u"LeagueMapPve"_s).asKeyValueRange())
            if (FPlayer->Level() >= row[u"Level"_s].toUInt()) Information.Missions += mission;
        std::ranges::sort(Information.Missions);
        FPlayer->Send(League::Information.Answers, Information);
    }
    void TellRooms() {
        League::TRoomChanges changes;
        for (const TLeagueRoom& room : Open()) changes.Changes += League::TRoomChange{RoomType_Add, room.Listed()};
        for (const auto& room : Others()) changes.Changes += League::TRoomChange{RoomType_Add, room->Listed()};
        FPlayer->Send(League::Rooms.Answers, changes);
        // The two calls for help go out only the first time this player looks at the rooms; the
        // exchange returns the old value and sets the mark in one go.
        if (std::exchange(FHasCalled, true)) return;
        Rooms::Call(*FPlayer, CONST_TOPTEAM::POST_Invite, 1, u"Quem me ajuda? A senha é %1."_s.arg(LockedPassword),
                    EVENT_League, 202);
        Rooms::Call(*FPlayer, CONST_TOPTEAM::POST_WorldInvite, 0, u"Falta só um para a estrada!"_s, EVENT_League, 201);
    }

    // Into a room and out of it.
    void Create(quint32 mission) {
        CheckPlay(mission);
        Leave();
        static quint32 last = ROOM_First;
        FOwn = std::make_shared<TLeagueRoom>(TLeagueRoom{++last, mission});
        Enter(0);
    }
    // Searches the rooms of players and then fresh copies of the invented ones. Because Open makes
    // new rooms at each call, two players who both join 201 get a room each. All refusals come
    // before Leave, so that a wrong password doesn't cost him his present room.
    void Join(const League::TJoinRequest& request) {
        QList<std::shared_ptr<TLeagueRoom>> rooms = Others();
        for (const TLeagueRoom& each : Open()) rooms += std::make_shared<TLeagueRoom>(each);
        const auto found = std::ranges::find(rooms, request.RoomID, [](const auto& each) { return each->RoomID; });
        const auto room = found == rooms.end() ? nullptr : *found;
        if (!room) throw Refusal{Rooms::REFUSAL_Gone};
        if (room->FreeSeat() < 0) throw Refusal{Rooms::REFUSAL_Full};
        if (room->Password != request.Password) throw Refusal{Rooms::REFUSAL_Password};
        CheckPlay(room->MissionID);
        Leave();
        // The local pointer has kept the room alive through Leave, which lets go of FOwn.
        FOwn = room;
        Enter(FOwn->FreeSeat());
    }
    // The other players are told, and one of them leads the room.
    void Leave() {
        // Does nothing to a room he has no seat in: Self then gives the length of Seats, and
        // value() answers null for that index. The copy of the pointer keeps the room until the
        // end of the block.
        if (const auto room = FOwn; room && room->Seats.value(Self())) {
            const qint32 seat = Self();
            TellOthers(League::Operate.Answers, 0u, League::TOperation{RoomOperateReq_Leave, qint8(seat), qint8(seat)});
            room->Seats[seat] = nullptr;
            Rooms::MarkFriends(room->Seats);
            TellOthers(League::MemberCame.Answers, Present());
            // A captain who goes is followed by the first player left, not by a companion. The
            // host must be settled before TellHall, because Listed reads the member in the
            // captain's seat, which is empty now.
            if (Player* const next = room->Host == seat ? Rooms::PlayersIn(room->Seats).value(0) : nullptr)
                Of(*next).Do(RoomOperateReq_Transfer, seat, Of(*next).Self());
            // Companions don't keep a room open: without a player in it, it is taken off the list.
            TellHall(Rooms::PlayersIn(room->Seats).isEmpty() ? RoomType_Delete : RoomType_Update);
        }
        PutOut();
    }
    // The ticket of the pace changes together with the room. What Enter queues uses FOwn without a
    // test and must not run for a room that he has left.
    void PutOut() {
        FOwn.reset();
        ++FPace.Ticket;
    }
    TLeagueRoom& Room() {
        if (!FOwn) throw Refusal{Refusal::Failed};
        return *FOwn;
    }
    bool IsInRoom() const { return FOwn != nullptr; }
    // Compares the rooms themselves and not their numbers, since copies of an invented room share
    // a number. Two players who are both in no room aren't together.
    bool IsWith(Player& other) const { return FOwn && FOwn == Of(other).FOwn; }
    TLeagueRoom& HostedRoom() { // what only its captain may do
        if (Room().Host != Self()) throw Refusal{Refusal::Failed};
        return *FOwn;
    }
    // Free seats are passed over. The captain doesn't hold it up, for Enter and a transfer set him
    // ready, and ChangeMission and Fight leave him so.
    void CheckReady() { // nobody is taken along who has just come, or thinks again
        for (const auto& member : HostedRoom().Seats)
            if (member && !member->IsReady) throw Refusal{REFUSAL_NotReady};
    }
    QString ChangePassword(const QString& password) {
        HostedRoom().Password = password;
        TellOthers(League::ChangePassword.Answers, 0u, password);
        TellHall(RoomType_Update);
        return password;
    }

    // Kicking, transferring and swapping seats are for the captain; anything else a member does
    // only for his own seat. Both seats are checked against the capacity before either is used as
    // an index. The room changes in Apply, and what follows from it is queued behind the answer.
    League::TOperation Operate(const League::TOperation& request) {
        const bool forCaptain = request.Operation == RoomOperateReq_Kick ||
                                request.Operation == RoomOperateReq_Transfer ||
                                request.Operation == RoomOperateReq_ChangePosition;
        TLeagueRoom& room = forCaptain ? HostedRoom() : Room();
        if (!forCaptain && request.Operator != Self()) throw Refusal{Refusal::Failed};
        if (request.Target < 0 || request.Target >= TRoomPlayers::CAPACITY) throw Refusal{Refusal::Failed};
        if (request.Operator < 0 || request.Operator >= TRoomPlayers::CAPACITY) throw Refusal{Refusal::Failed};
        // Kick and Transfer need somebody in the target seat; a change of position may also go to
        // a free one.
        if (forCaptain && request.Operation != RoomOperateReq_ChangePosition && !room.Seats[request.Target])
            throw Refusal{Refusal::Failed};
        if (request.Operation == RoomOperateReq_Kick && request.Target == Self()) throw Refusal{Refusal::Failed};
        // Told before Apply, since somebody who is put out is no longer among the seats
        // afterwards. Leave tells the others itself, so it is left out here.
        if (request.Operation != RoomOperateReq_Leave) TellOthers(League::Operate.Answers, 0u, request);
        Apply(request);
        // After a Leave there is no room any more, and Leave has already told the hall.
        if (FOwn) TellHall(RoomType_Update);
        FPace.Next(*FPlayer, 0, [this, request] { // behind the answer
            TellCaptain(request);
            Continue();
        });
        return request;
    }
    // Gives the seats of those below the level of the mission; an empty list means that the
    // captain may choose it. The handler of ChangeMission asks this before it changes anything.
    QList<qint8> TooWeakFor(quint32 mission) {
        QList<qint8> seats;
        for (const auto& member : HostedRoom().Seats)
            if (member && member->PlayerLevel < MissionRow(mission)[u"Level"_s].toUInt())
                seats += qint8(member->PositionIndex);
        return seats;
    }
    // Players and companions who came themselves have to agree to the new mission; the captain and
    // the shadows stay ready. Continue then lets Step make the companions ready again.
    void ChangeMission(quint32 mission) {
        HostedRoom().MissionID = mission;
        for (const auto& member : FOwn->Seats)
            if (member && member->PositionIndex != FOwn->Host && !member->IsShadow) member->IsReady = 0;
        TellOthers(League::ChangeMission.Answers, League::TMissionChange{.MissionID = mission});
        Continue();
    }
    // Somebody who is connected gets a call, with the password added if the room has one, and
    // takes no seat until he joins. Anybody else must be a companion, whose shadow sits down at
    // once.
    void Invite(const TFriendKey& key) { // who plays here comes himself, of the others the shadow
        if (Room().FreeSeat() < 0) throw Refusal{Refusal::Failed};
        if (Player* const other = World::Here().Numbered(key.Identifier1); other && other->Connection) {
            const QString password = FOwn->Password.isEmpty() ? QString() : u" A senha é %1."_s.arg(FOwn->Password);
            return Rooms::CallOne(*FPlayer, *other, CONST_TOPTEAM::POST_Invite, u"Venha lutar comigo!"_s + password,
                                  EVENT_League, FOwn->RoomID);
        }
        int number = 0;
        if (!Rooms::IsCompanion(key, number)) throw Refusal{Refusal::Failed};
        Invite(number, true);
    }
    // The seat is looked for again, because a companion comes some time after he was chosen and
    // the room may have filled meanwhile. A shadow is ready at once; one who comes himself is made
    // ready by a later Step.
    void Invite(int companion, bool shadow) {
        const qint32 seat = Room().FreeSeat();
        if (seat < 0) return;
        const auto member = Rooms::Companion(*FPlayer, companion);
        member->IsShadow = shadow;
        member->IsReady = shadow;
        FOwn->Seat(seat, member);
        Tell(League::MemberCame.Answers, League::TMembers{{member}});
        Continue();
    }
    // Brings one companion for each call. When he has sat down, Continue leads to Step, which
    // readies him and, if the player is alone and the room is still open, calls this again; so the
    // room fills one by one.
    void InviteAll() {
        if (Room().FreeSeat() < 0) return;
        Rooms::CallOthers(*FPlayer, CONST_TOPTEAM::POST_WorldInvite, u"Venha lutar comigo!"_s, EVENT_League,
                          FOwn->RoomID);
        for (const TInviteShadow& player : Rooms::Invitable(*FPlayer, Room().Seats))
            if (int number; Rooms::IsCompanion(player, number))
                return FPace.Next(*FPlayer, Rooms::TimeToCome(*FPlayer), [this, number] { Invite(number, false); });
    }

    // The others go on by themselves.
    void Continue() {
        if (FOwn) FPace.Next(*FPlayer, TIME_Step, [this] { Step(); });
    }
    // Acts only under an invented captain: if the captain were another player, Leader would give
    // him and not this one. A player who is captain starts the battle with StartFight instead.
    void BeginFight() {
        if (FOwn && FOwn->Host != Self() && FOwn->Leader() == FPlayer)
            FPace.Next(*FPlayer, TIME_Fight, [this] { Fight(); });
    }
    void Fight();

    static TLeague& Of(Player& player);

    // What happens in the room, to the players who are in it.
    template <class... Fields> void TellOthers(quint32 packet, const Fields&... fields) const {
        for (Player* other : Rooms::PlayersIn(FOwn->Seats))
            if (other != FPlayer) other->Send(packet, fields...);
    }
    template <class... Fields> void Tell(quint32 packet, const Fields&... fields) const {
        FPlayer->Send(packet, fields...);
        TellOthers(packet, fields...);
    }

private:
    League::TMembers Present() const { // all of them are told: who comes or goes may be a friend of the others
        League::TMembers present;
        for (const auto& member : FOwn->Seats)
            if (member) present.Members += member;
        return present;
    }
    // A deleted room is sent with its number alone, since Listed would need a member in the
    // captain's seat.
    void TellHall(quint8 change) const {
        if (FOwn->RoomID <= ROOM_First) return; // the others have such a room of their own
        TGroupBattleRoom listed{.RoomID = FOwn->RoomID};
        if (change != RoomType_Delete) listed = FOwn->Listed();
        for (auto& [account, other] : World::Here().Players())
            if (&other != FPlayer)
                other.Send(League::Rooms.Answers, League::TRoomChanges{{League::TRoomChange{change, listed}}});
    }
    QList<std::shared_ptr<TLeagueRoom>> Others() const { // that players have opened
        return Rooms::Opened<TLeagueRoom>(ROOM_First, [](Player& other) { return Of(other).FOwn; });
    }
    // Found by the identifier of his character. If he has no seat, the result is the length of
    // Seats, one past the last index, so it is usable with value() but not with [].
    qint32 Self() const { // his seat
        return qint32(std::ranges::find_if(FOwn->Seats,
                                           [this](const auto& member) {
                                               return member && member->Identifier1() == FPlayer->Character.Identifier1;
                                           }) -
                      FOwn->Seats.begin());
    }
    void CheckPlay(quint32 mission) const {
        if (FPlayer->Level() < MissionRow(mission)[u"Level"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
        if (TPlays::Of(*FPlayer).Left <= 0) throw Refusal{Refusal::NoMoreToday};
    }
    // Those of the others, who grow with him. Nobody calls him to a mission that isn't open to him.
    QList<TLeagueRoom> Open() const {
        // Room 202 plays mission 1 until he has the level for mission 2, and mission 2 from then
        // on.
        const quint32 hard = FPlayer->Level() < MissionRow(2)[u"Level"_s].toUInt() ? 1 : 2;
        return {Made(201, 1, {}, {0, 3}, TEMPER_Generous), Made(202, hard, LockedPassword, {1}, TEMPER_Strict),
                Made(203, 1, {}, {2, 4, 5}, TEMPER_Generous)};
    }
    // The companions are seated from 0 on in the order given, so the first of them is captain: in
    // room 203 companion 2 leads, with 4 and 5 in seats 1 and 2. All are ready from the start.
    TLeagueRoom Made(quint32 number, quint32 mission, const QString& password, const QList<int>& members,
                     TTemper temper) const {
        TLeagueRoom room{number, mission, password};
        room.Temper = temper;
        for (qsizetype i = 0; i < members.size(); ++i) {
            room.Seat(qint32(i), Rooms::Companion(*FPlayer, members[i]));
            room.Seats[i]->IsReady = 1;
        }
        return room;
    }
    // Expects FOwn to be set and the seat to be free. Whoever takes the captain's seat has just
    // made the room, so he is ready and the hall hears of a new room; for others it is only an
    // update. The player himself gets the whole room later, behind the answer to his request.
    void Enter(qint32 seat) {
        Village::Leave(*FPlayer);
        FPatience = 0;
        FOwn->Seat(seat, Rooms::MemberOf(*FPlayer));
        FOwn->Seats[seat]->IsReady = FOwn->Host == seat;
        TellOthers(League::MemberCame.Answers, Present());
        TellHall(FOwn->Host == seat ? RoomType_Add : RoomType_Update);
        FPace.Next(*FPlayer, 0, [this] { // behind the answer
            League::TRoomDetail detail;
            detail.RoomID = FOwn->RoomID;
            detail.Password = FOwn->Password;
            detail.HostIndex = quint32(FOwn->Host);
            detail.SelfIndex = quint32(Self());
            detail.MissionID = FOwn->MissionID;
            detail.Members = Present().Members;
            FPlayer->Send(League::Room.Answers, detail);
            Continue();
        });
    }
    // Changes the room for Operate and for Do, which have to tell the members of the operation
    // themselves. The seat of the operator may be empty, as after a captain has left, so only the
    // two cases about readiness touch him.
    void Apply(const League::TOperation& done) {
        auto& seats = FOwn->Seats;
        const auto& member = seats[done.Operator];
        switch (done.Operation) {
        case RoomOperateReq_Ready:
        case RoomOperateReq_CancelReady:
            member->IsReady = done.Operation == RoomOperateReq_Ready;
            break;
        case RoomOperateReq_Kick:
            // The exchange empties the seat and hands over who sat there; for a companion no
            // player comes out of it and nothing more is to do.
            if (Player* const player = Rooms::PlayersIn({std::exchange(seats[done.Target], nullptr)}).value(0))
                Of(*player).PutOut(); // whereupon the room may be gone
            // When a strict captain puts out the player whose Step this is, his own FOwn has just
            // been reset, and the reference to the seats must not be used again.
            if (!FOwn) break;
            Rooms::MarkFriends(seats);
            Tell(League::MemberCame.Answers, Present());
            break;
        case RoomOperateReq_Transfer: // a captain is always ready
            FOwn->Host = done.Target;
            seats[done.Target]->IsReady = 1;
            break;
        case RoomOperateReq_Leave:
            Leave();
            break;
        case RoomOperateReq_ChangePosition:
            seats.swapItemsAt(done.Operator, done.Target);
            // The captaincy goes with the person: with Host 0 and a swap of 0 and 2, Host becomes
            // 2. Then all seats are numbered anew, to keep PositionIndex right.
            if (FOwn->Host == done.Operator) FOwn->Host = done.Target;
            else if (FOwn->Host == done.Target) FOwn->Host = done.Operator;
            for (qint32 seat = 0; seat < seats.size(); ++seat)
                if (seats[seat]) seats[seat]->PositionIndex = seat;
        }
    }
    // For what a companion does, or what happens without a request. The players are gathered
    // before Apply, and this one is told as well, because no answer goes to him.
    void Do(qint32 operation, qint32 seat, qint32 target) { // as another member
        const League::TOperation done{qint8(operation), qint8(seat), qint8(target)};
        const QList<Player*> players = Rooms::PlayersIn(FOwn->Seats); // also who is put out
        Apply(done);
        for (Player* each : players) each->Send(League::Operate.Answers, 0u, done);
        TellCaptain(done);
    }
    void TellCaptain(const League::TOperation& done) { // that he is ready
        if (FOwn && done.Operation == RoomOperateReq_Transfer && FOwn->Seats[done.Target])
            Tell(League::MemberChanged.Answers, League::TMembers{{FOwn->Seats[done.Target]}});
    }

    // One move of the companions, made only by the leader. The first who isn't ready becomes so,
    // and the next one has to wait for another step. Once all are ready it depends on the captain:
    // a player may get more companions, an invented one waits for the player.
    void Step() {
        if (!FOwn || FOwn->Leader() != FPlayer) return;
        for (const auto& member : FOwn->Seats) // one after the other
            if (member && !member->IsReady && Rooms::PlayersIn({member}).isEmpty()) {
                Do(RoomOperateReq_Ready, member->PositionIndex, member->PositionIndex);
                return Continue();
            }
        if (FOwn->Host == Self()) {
            if (FOwn->Password.isEmpty() && FOwn->FreeSeat() >= 0 && Rooms::IsAlone(*FPlayer)) InviteAll();
            return;
        }
        // The countdown under an invented captain. No further step is queued here; it goes on when
        // StartGame arrives and BeginFight sets the battle.
        if (FOwn->Seats[Self()]->IsReady) return FPlayer->Send(League::ReadyTime.Answers, 0u, 1u);
        if (++FPatience < PATIENCE) return Continue();
        FPatience = 0;
        // The generous captain hands the room over to the player, the strict one puts him out. In
        // both cases the captain's seat is the operator and the player's the target.
        Do(FOwn->Temper == TEMPER_Generous ? RoomOperateReq_Transfer : RoomOperateReq_Kick, FOwn->Host, Self());
    }

    Player* FPlayer;
    std::shared_ptr<TLeagueRoom> FOwn; // the one that the player is in, perhaps with others
    int FPatience = 0;
    bool FHasCalled = false;
    Rooms::TPace FPace;
};

// One round of the battle as it is sent: the duels with a count before them, and each duel
// followed by its report.
struct TWave {
    struct TDuel : TLeagueDuel {
        QByteArray Report;
        template <class V> void Fields(V& v) {
            TLeagueDuel::Fields(v);
            v("Report", As<Rooms::TReport>(Report));
        }
    };
    QList<TDuel> Duels;
    template <class V> void Fields(V& v) { v("Duels", As<Counted<qint16>>(Duels)); }
};

// The battle is reckoned completely before anything is sent. The order of the packets is fixed:
// who fights, then each wave, then the results, and only after that the changes to the players.
void TLeague::Fight() {
    const auto row = MissionRow(Room().MissionID);
    QList<TTeam> members, armies;
    // Filled in step with members, as battle.Kills is read with the same index further down. Free
    // seats must be left out of both.
    QList<Ref<TRoomPlayer>> fighters;
    for (const auto& member : FOwn->Seats)
        if (member) {
            fighters += member;
            members += Rooms::TeamOf(*member, *FPlayer);
        }
    const Value path = Value::FromJsonOrNone(TableCells(u"LeaguePointPath"_s)[FOwn->MissionID][u"Army"_s]);
    for (const Value& army : path[u"army"].AsList())
        armies += ArmyAtLevel(army.ToUInt(), row[u"Recommendlevel"_s].toUInt());
    const Rooms::TBattle battle = Rooms::Fight(members, armies);

    Tell(PACKETID_SC_GroupBattlt_BattleUsers_Ret, TLeagueBattle{BattleType_PVE, FOwn->MissionID});
    for (const auto& duels : battle.Waves) {
        TWave wave;
        for (const Rooms::TDuel& duel : duels) {
            TWave::TDuel sent;
            // The sign is turned round for the packets: 0 stands for a win, here and in the
            // overall result.
            sent.FightResult = !duel.Won;
            sent.FightReportId = duel.ReportID;
            sent.Report = duel.Report;
            wave.Duels += sent;
        }
        Tell(PACKETID_SC_GroupBattlt_BattleProcess_Ret, wave);
    }

    // Stays empty after a defeat. After a win the entries are money, experience and then one piece
    // of each article, where the first value tells the kind: 0, 2 and 1.
    QList<TRewardPacket> rewards;
    if (battle.Won) {
        rewards = {{0, 0, row[u"MoneyAward"_s].toUInt()}, {2, 0, row[u"ExpAward"_s].toUInt()}};
        const Value items = Value::FromJsonOrNone(row[u"Award"_s]);
        for (const Value& item : items.AsList()) rewards += TRewardPacket{1, item.ToUInt(), 1};
    }
    QList<TGroupBattleResultPacket> results;
    for (qsizetype i = 0; i < fighters.size(); ++i) {
        TGroupBattleResultPacket result;
        result.UserName = fighters[i]->PlayerName;
        result.UserLevel = fighters[i]->PlayerLevel;
        result.ModelId = fighters[i]->PlayerModelID;
        result.KillNum = battle.Kills[i];
        result.FriendBuff = fighters[i]->FriendBuff;
        result.GuildBuff = fighters[i]->OrganizationBuff;
        result.Rewards = rewards;
        results += result;
    }
    struct TResults {
        qint8 Result;
        QList<TGroupBattleResultPacket> Records;
        void Fields(FieldVisitor& v) { v("Result", Result)("Records", As<Counted<qint16>>(Records)); }
    };
    Tell(PACKETID_SC_GroupBattlt_BatttleResult_Ret, TResults{qint8(!battle.Won), results});
    // Won or lost, each player uses up one battle: from 5 left he goes to 4, with 20 more honor
    // for a win or 5 for a defeat. Companions aren't among these players and keep their readiness.
    for (Player* player : Rooms::PlayersIn(FOwn->Seats)) {
        player->Reward(rewards);
        TPlays::Of(*player).Honor += battle.Won ? HONOR_Won : HONOR_Lost;
        --TPlays::Of(*player).Left;
        Of(*player).Tell();
        const auto& member = FOwn->Seats[Of(*player).Self()];
        if (FOwn->Host == qint32(member->PositionIndex)) continue;
        member->IsReady = 0; // he says so again before the next one
        Tell(League::MemberChanged.Answers, League::TMembers{{member}});
    }
}

TLeague& TLeague::Of(Player& player) {
    auto& league = player.State<std::shared_ptr<TLeague>>(u"GroupBattle"_s); // it stays where it is
    if (!league) league = std::make_shared<TLeague>(player);
    return *league;
}
} // namespace

bool AreInOneLeagueRoom(Player& one, Player& other) { return TLeague::Of(one).IsWith(other); }

// The league against the computer. Others have rooms there, and come into the player's own.
void AnswersGroupBattle(GameAnswers& answers) {
    Rooms::WhenGone(answers, [](Player& player) { TLeague::Of(player).Leave(); });
    // After the last battle of the day he is taken out of the room first, so the answer is then
    // true; as long as he is still in a room it is false.
    Village::WhenBack([](Player& player) { // from a fight; he goes on in the room while he has more of them today
        if (TPlays::Of(player).Left <= 0) TLeague::Of(player).Leave();
        return !TLeague::Of(player).IsInRoom();
    });
    answers.Answer(League::Information.Asks, [](GamePlayer& player) { TLeague::Of(Player::Of(player)).Tell(); });
    On(answers, League::Enter, [](Player& player) {
        TLeague::Of(player).Tell(); // he may have grown since
        TLeague::Of(player).TellRooms();
    });
    On(answers, League::EnterPVE, [](Player&) {});
    On(answers, League::CreateRoom,
       [](Player& player, const League::TRoomRequest& request) { TLeague::Of(player).Create(request.Mission); });
    On(answers, League::JoinRoom,
       [](Player& player, const League::TJoinRequest& request) { TLeague::Of(player).Join(request); });
    On(answers, League::Operate,
       [](Player& player, const League::TOperation& request) { return TLeague::Of(player).Operate(request); });
    On(answers, League::ChangeMission, [](Player& player, quint32 mission) {
        const QList<qint8> weak = TLeague::Of(player).TooWeakFor(mission);
        // Here the refusal is returned and not thrown, since the answer has to name the seats that
        // are too weak.
        if (!weak.isEmpty()) return League::TMissionChange{Refusal::LevelTooLow, qint16(weak.size()), weak, mission};
        TLeague::Of(player).ChangeMission(mission);
        return League::TMissionChange{.MissionID = mission};
    });
    On(answers, League::ChangePassword,
       [](Player& player, const QString& password) { return TLeague::Of(player).ChangePassword(password); });
    // Starting the countdown needs everybody ready; stopping it with 0 needs only that the captain
    // asks.
    On(answers, League::ReadyTime, [](Player& player, quint32 on) {
        TLeague::Of(player).HostedRoom();
        if (on) TLeague::Of(player).CheckReady();
        TLeague::Of(player).TellOthers(League::ReadyTime.Answers, 0u, on);
        return on;
    });
    On(answers, League::StartGame, [](Player& player) {
        // Called for its refusal alone, when he is in no room; BeginFight would pass over that
        // silently.
        TLeague::Of(player).Room();
        TLeague::Of(player).BeginFight();
    });
    // Answers by hand, because the approval has to reach the captain before the packets that Fight
    // sends. A refusal of CheckReady goes back as its code.
    answers.Answer(League::StartFight.Asks, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        try {
            TLeague::Of(player).CheckReady();
            connection.Send(League::StartFight.Answers, 0u);
            TLeague::Of(player).Fight();
        } catch (const Refusal& refusal) {
            connection.Send(League::StartFight.Answers, refusal.Code);
        }
    });

    On(answers, League::Friends, [](Player& player) { return TLeague::Of(player).Friends(); });
    On(answers, League::AuthorizeUser, [](Player& player, const League::TAuthorization& request) {
        int number = 0;
        if (!Rooms::IsCompanion(request, number)) throw Refusal{Refusal::Failed};
        TPlays::Of(player).Authorized[request.Identifier1] = request.Status;
        return request;
    });
    On(answers, League::AuthorizeGuild,
       [](Player& player, quint8 status) { return TPlays::Of(player).GuildAuthorized = status; });
    On(answers, League::Shadows, [](Player& player) {
        TInviteShadows players;
        const auto& seats = TLeague::Of(player).Room().Seats;
        players.Entries = Rooms::Online(player, seats) + Rooms::Invitable(player, seats);
        for (TInviteShadow& each : players.Entries)
            each.CDTime = TLeague::Of(player).InvitedUntil.value(each.Identifier1);
        return players;
    });
    On(answers, League::InviteShadow, [](Player& player, const TFriendKey& key) {
        TLeague::Of(player).Invite(key);
        League::TInvited invited;
        static_cast<TFriendKey&>(invited) = key;
        // Set after Invite, so that a refused invitation starts no waiting time. Invited at 1000,
        // he is shown as waiting until 1060, and Shadows reads the same entry.
        invited.CDTime = TLeague::Of(player).InvitedUntil[key.Identifier1] = Now() + TIME_Invite;
        return invited;
    });
    answers.Answer<quint8>(PACKETID_CS_GroupBattlt_InviteAllPlayer_Req, [](GamePlayer& connection, quint8) {
        try {
            TLeague::Of(Player::Of(connection)).InviteAll();
        } catch (const Refusal&) { // he is in no room any more
        }
    });

    // More battles for today. The privilege offers them, and counts them.
    On(answers, SevrinGroupBattles, [](Player& player, quint32 count) {
        constexpr quint32 type = QuandrisSevrinData::TYPE_GroupBattle;
        const qsizetype bought = PrivilegeUsed(player, type);
        if (count != 1 || bought >= PrivilegeGrants(player, type)) throw Refusal{Refusal::NoMoreToday};
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold,
                   ConfigAt(CONST_CONFIGVALUE::QuandrisSevrin_NiJiBuyCounGold, bought));
        UsePrivilege(player, type);
        ++TPlays::Of(player).Left;
    });
}
