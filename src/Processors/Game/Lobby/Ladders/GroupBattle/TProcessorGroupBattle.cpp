/*
 * Runs the league: it lets the player in, shows the hall, and keeps the data of the room and of
 * the way to the battle. Construct sets a reader for each exchange, and the requests use the same
 * readers, so an answer and an unasked message have the same effect. A reader first changes the
 * shared TGroupBattleData and then tells the hall directly, or the room and the lobby through
 * events. The hall stays hidden until EnterPVE is answered. The packets of the battle itself go
 * around FQuestions and are handed on unread.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Items/Accessory/TProcessorWindowAccessoryMain.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowNijiaBattle.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"

using namespace CONST_GROUPBATTLE;
using namespace CONST_SHORTCUTS;
using namespace STRING_GROUPBATTLE;

TProcessorGroupBattle::TProcessorGroupBattle() = default;
TProcessorGroupBattle::~TProcessorGroupBattle() = default;

TGroupBattleData& TProcessorGroupBattle::Data() { return *SLogicsCore->GroupBattleData(); }

void TProcessorGroupBattle::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_GroupBattle);
    SetLooks(RESOURCESID_Swf_GroupBattle, RESOURCE_ClassName_MC_NjiaStar);
    // The room and the lobby are separate features and may be absent; the events then simply have
    // no such listener.
    if (const auto room = Feature<TProcessorGroupBattleRoomUI>()) room->Follow(*this);
    if (const auto lobby = Feature<TProcessorLobby>()) {
        OnEnterPlayerRoom.Hear<&TProcessorLobby::ProcessorOnEnterPlayerRoom>(lobby.Get());
        OnReturnHall.Hear<&TProcessorLobby::ProcessorReturnHall>(lobby.Get());
    }
    // What others do is told in the same way as what the player has asked for.
    FQuestions.Hear(League::Enter, [] {});
    // An unasked entry has no room to go on to, so 0 is passed and only the hall appears. The
    // number of a wanted room is known just to the question that RequestEntry asks.
    FQuestions.Hear(League::EnterPVE, [this] { Entered(0); });
    FQuestions.Hear(League::Rooms, Reader<&T::RoomsChanged>());
    FQuestions.Hear(League::CreateRoom, [this] { OnEnterPlayerRoom.Tell(); });
    FQuestions.Hear(League::JoinRoom, [this] { OnEnterPlayerRoom.Tell(); });
    FQuestions.Hear(League::Room, Reader<&T::RoomCame>());
    FQuestions.Hear(League::MemberCame, Reader<&T::MembersCame>());
    FQuestions.Hear(League::MemberChanged, Reader<&T::MembersCame>());
    FQuestions.Hear(League::Operate, Reader<&T::Operated>());
    FQuestions.Hear(League::ChangeMission, Reader<&T::MissionChanged>());
    FQuestions.Hear(League::ChangePassword, Reader<&T::PasswordChanged>());
    FQuestions.Hear(League::ReadyTime, Reader<&T::ReadyTimeChanged>());
    FQuestions.Hear(League::StartGame, [this] { GameStarted(); });
    // Only stored: nothing is told, so whoever counts down has to read it from the data.
    FQuestions.Hear(League::StartPosition, [](quint32 time) { Data().BattleStartCountDownTime = time; });
    FQuestions.Hear(League::StartFight, [] {});
    FQuestions.Hear(League::Information, Reader<&T::InformationCame>());
    FQuestions.Hear(League::Friends, Reader<&T::FriendsCame>());
    FQuestions.Hear(League::Shadows, Reader<&T::ShadowsCame>());
    FQuestions.Hear(League::AuthorizeUser, Reader<&T::UserAuthorized>());
    FQuestions.Hear(League::AuthorizeGuild, Reader<&T::GuildAuthorized>());
    FQuestions.Hear(League::InviteShadow, Reader<&T::Invited>());
}

void TProcessorGroupBattle::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using namespace CONST_NETWORK;
    FPacketRoutines.Register<&T::PacketPerform_BattleUsers>(PACKETID_SC_GroupBattlt_BattleUsers_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_BattleProcess>(PACKETID_SC_GroupBattlt_BattleProcess_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_BattleResult>(PACKETID_SC_GroupBattlt_BatttleResult_Ret, this);
}

// --- The hall

void TProcessorGroupBattle::SkinDispatch(const Skin& skin) {
    // The prices are read anew with each skin. The list is cleared first, or a second skin would
    // append them again and shift the price of every purchase beyond the first round.
    const Value prices = ConfigValueOrNone(CONST_CONFIGVALUE::QuandrisSevrin_NiJiBuyCounGold);
    auto& known = SLogicsCore->SevrinData()->NiJiBuyCounGold;
    known.clear();
    for (const Value& price : prices.AsList()) known += price.ToUInt();

    // The hall is built on the processor's own clip and has no access to the server; whatever it
    // wants done comes back through these callbacks.
    FProcessorWindowNijiaBattle = Create<TProcessorWindowNijiaBattle>(this, FClip.Get());
    TProcessorWindowNijiaBattle& hall = *FProcessorWindowNijiaBattle;
    hall.OnClose = [this] { ButtonOnClose(); };
    hall.GoAccessory = [this] { Open<TProcessorWindowAccessoryMain>(); };
    hall.OnBuyCount = [this] { ButtonOnBuy(); };
    hall.OnQueryFriends = [this] { FQuestions.Ask(League::Friends, {}, Reader<&T::FriendsCame>()); };
    hall.CreateRoomOnClick = [this](quint32 mission) {
        FQuestions.Ask(League::CreateRoom, {.Mission = mission}, [this] { OnEnterPlayerRoom.Tell(); });
    };
    hall.EnterRoomOnClick = [this](quint32 room, const QString& password) { Join(room, password); };
    hall.OnAuthorizeUser = [this](const TShadowPlayer& player, bool allowed) {
        FQuestions.Ask(League::AuthorizeUser, {player, allowed}, Reader<&T::UserAuthorized>());
    };
    hall.OnAuthorizeGuild = [this](bool allowed) {
        FQuestions.Ask(League::AuthorizeGuild, allowed, Reader<&T::GuildAuthorized>());
    };
    hall.SlotOnOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    hall.SlotOnOut = [this] { UIComponentsHintOnOut(); };
    // It must start hidden: LogicsPerform takes a visible hall as the sign that the server has let
    // the player in.
    hall.SetVisible(false);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::GroupBattle);
}

// The league lets the player in first; only then the hall shows.
void TProcessorGroupBattle::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Rooms arrive as changes to the list, so the old one is dropped before the player enters
    // again; a room that has gone in the meantime could otherwise stay in it.
    Data().GroupBattleRooms.Clear();
}

// Needs the hall from SkinDispatch, since the friends are asked for through its callback. The
// entry is requested first.
void TProcessorGroupBattle::AskServer() {
    RequestEntry();
    FProcessorWindowNijiaBattle->OnQueryFriends();
    SLogicsCore->SevrinData()->C_S_Privilege(QuandrisSevrinData::TYPE_GroupBattle);
}

// More than a query: it also ends the battle in the data, and RequestStartFight sends nothing
// until that has happened. The league goes on if a fight is left and the player still has a room.
// Uncounted fights, stored as a huge number, pass the test as well.
bool TProcessorGroupBattle::GoesOn() {
    Data().IsInBattle = false;
    return Data().PVETimes != 0 && Data().RoomDetailInfo.RoomID != 0;
}

// The hall is hidden again so that the next visit waits for its own answer. It may not exist yet
// if no skin has come.
void TProcessorGroupBattle::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (FProcessorWindowNijiaBattle) FProcessorWindowNijiaBattle->SetVisible(false);
}

// Without an answer there is nothing to see, and nothing to close it by.
void TProcessorGroupBattle::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    const bool shown = FProcessorWindowNijiaBattle && FProcessorWindowNijiaBattle->Visible();
    // Closes only when nothing more can come: the clip is there, the mount is finished, the
    // question for entry no longer waits, and still the hall isn't shown. While any of these is
    // pending, the empty window has to stay.
    if (FClip && Visible() && !shown && !MountWaits() && !FQuestions.Waits(League::EnterPVE)) ProcessorClose();
}

// With room 0 the league itself opens. With a number, only the entry is requested, and Entered
// joins the room once the server has agreed. Someone already in a room is turned away before
// anything is sent.
void TProcessorGroupBattle::EnterBattleRoomUIReq(quint32 room) {
    if (SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_GroupBattle)
        return EffectGenerateText(STRING_HasInRoom);
    if (room == 0) Open<TProcessorGroupBattle>();
    else RequestEntry(room);
}

// Two entries are asked for, the league's and then PVE's, but only the second answer leads on. The
// room travels in the closure, so that several requests don't mix up their numbers.
void TProcessorGroupBattle::RequestEntry(quint32 room) {
    FQuestions.Ask(League::Enter, {}, [] {});
    FQuestions.Ask(League::EnterPVE, {}, [=, this] { Entered(room); });
}

// Shows the hall if it is open, then joins the room that was wanted. A room known to have a
// password is refused here with a message, as none has been entered. A room that isn't in the list
// is tried without one, and the server decides.
void TProcessorGroupBattle::Entered(quint32 room) {
    if (FProcessorWindowNijiaBattle && Visible()) { // also when a room is joined at once: that may be refused
        FProcessorWindowNijiaBattle->Update();
        FProcessorWindowNijiaBattle->SetVisible(true);
    }
    if (room == 0 || FQuestions.Late()) return; // he has given it up
    const auto known = Data().GroupBattleRooms.GetGroupBattleRoomByRoomID(room);
    if (known && known->HasPassword) return EffectGenerateText(String_HasPassword);
    Join(room, {});
}

void TProcessorGroupBattle::Join(quint32 room, const QString& password) {
    FQuestions.Ask(League::JoinRoom, {.RoomID = room, .Password = password}, [this] { OnEnterPlayerRoom.Tell(); });
}

// Leaving is only announced; no answer is awaited before the window closes.
void TProcessorGroupBattle::ButtonOnClose() {
    FProcessorWindowNijiaBattle->Reset();
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_GroupBattlt_LeaveLeagueBattle_Req);
    ProcessorClose();
}

// The price depends on how many were bought before. With prices 10, 20 and 50 and one purchase
// made, the next costs 20; after the last price is reached, it stays at 50. If the count hasn't
// come yet, value() gives 0 and thus the first price. Without prices there is nothing to sell.
void TProcessorGroupBattle::ButtonOnBuy() {
    const auto privilege = SLogicsCore->SevrinData();
    const auto& prices = privilege->NiJiBuyCounGold;
    if (prices.isEmpty()) return;
    const qsizetype bought = privilege->Type_Count_Vector.value(QuandrisSevrinData::TYPE_GroupBattle);
    TPurchase purchase;
    purchase.Cost = qint32(AtOrLast(prices, bought));
    purchase.Text = FORMAT_BuyCount.Arg(purchase.Cost);
    Pay(purchase, [] { SLogicsCore->SevrinData()->C_S_RenJie(); });
}

void TProcessorGroupBattle::UpdateFreeCount() {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_GroupBattle, Data().PVETimes > 0);
    if (FProcessorWindowNijiaBattle) FProcessorWindowNijiaBattle->UpdateFreeCount();
}

// The changes are applied in the order they came, so a room may be added and deleted in the same
// packet. The room is looked up anew for each one, since adding or removing can move the others in
// memory. An addition for a known number replaces that room and makes no duplicate.
void TProcessorGroupBattle::RoomsChanged(const League::TRoomChanges& changes) {
    auto& rooms = Data().GroupBattleRooms;
    for (const auto& [type, room] : changes.Changes) {
        const auto known = rooms.GetGroupBattleRoomByRoomID(room.RoomID);
        if (type == RoomType_Delete) rooms.Rooms.removeIf([&](const auto& each) { return each.RoomID == room.RoomID; });
        else if (known) *known = room;
        else rooms.Rooms += room;
    }
    if (FProcessorWindowNijiaBattle) FProcessorWindowNijiaBattle->UpdateRoomsInfo();
}

void TProcessorGroupBattle::InformationCame(const League::TInformation& information) {
    TGroupBattleData& data = Data();
    data.PVPTimes = quint32(qint32(information.PVPTimes));
    // A count of -1 becomes 4294967295, which passes both tests used on it, above 0 and not 0, so
    // the icon and GoesOn treat it as fights left.
    data.PVETimes = quint32(qint32(information.PVETimes)); // below 0 they are not counted
    data.HonorPoint = information.HonorPoint;
    data.GroupBattleLevels.Fill(information.Missions);
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_GroupBattle, data.PVETimes > 0);
    if (FProcessorWindowNijiaBattle) FProcessorWindowNijiaBattle->Update();
    if (const auto room = Feature<TProcessorGroupBattleRoomUI>()) room->UpdatePlayCount();
}

// The data is stored even if the hall isn't open, as the answer may come after it was closed; only
// the drawing is left out.
void TProcessorGroupBattle::FriendsCame(const League::TFriends& friends) {
    Data().FriendList = friends.Friends;
    Data().RestShadowCount = friends.RestShadowCount;
    Data().OrgAuthorizeStatus = friends.OrgAuthorizeStatus;
    if (FProcessorWindowNijiaBattle && Visible()) FProcessorWindowNijiaBattle->UpdateFriendList();
}

// The friend is found by both parts of his key. One who isn't in the list is passed over, and the
// list is drawn again all the same.
void TProcessorGroupBattle::UserAuthorized(const League::TAuthorization& authorization) {
    const auto player =
        Data().FriendList.GetShadowPlayerByIdentifier(authorization.Identifier0, authorization.Identifier1);
    if (player) player->AuthorizeStatus = authorization.Status;
    if (FProcessorWindowNijiaBattle && Visible()) FProcessorWindowNijiaBattle->UpdateFriendList();
}

void TProcessorGroupBattle::GuildAuthorized(quint8 status) {
    Data().OrgAuthorizeStatus = status;
    if (FProcessorWindowNijiaBattle) FProcessorWindowNijiaBattle->UpdateOrgAuthorizeStatus();
}

// --- The room

void TProcessorGroupBattle::RoomCame(const League::TRoomDetail& room) {
    TRoomDetailInfo& info = Room();
    info.RoomID = room.RoomID;
    info.Password = room.Password;
    info.HostIndex = room.HostIndex;
    info.SelfIndex = room.SelfIndex;
    info.GroupBattleLevel = TGroupBattleLevel::Make(room.MissionID);
    info.RoomPlayers.Clear();
    MembersCame(room);
    OnEnterPlayerRoom.Tell();
}

// Serves a whole room, a newcomer and a changed member alike: each player takes the seat he names,
// and the seats not mentioned stay as they are. Complete runs before he is seated.
void TProcessorGroupBattle::MembersCame(const League::TMembers& members) {
    for (const Ref<TRoomPlayer>& player : members.Members) {
        player->Complete();
        Room().RoomPlayers.Seat(player->PositionIndex, player);
    }
    OnUpdataRoom.Tell();
}

// The seats are cut down to a byte each for the packet. Nothing changes in the room until Operated
// gets the answer.
void TProcessorGroupBattle::RequestOperation(qint32 operation, quint32 seat, quint32 target) {
    FQuestions.Ask(League::Operate, {qint8(operation), qint8(seat), qint8(target)}, Reader<&T::Operated>());
}

// Applies an operation by anyone in the room, in steps that depend on their order. The member is
// looked up first, because leaving deletes him further down. Own removal is told apart from that
// of others by SelfIndex, so that must still be valid then.
void TProcessorGroupBattle::Operated(const League::TOperation& done) {
    TRoomDetailInfo& room = Room();
    // The signed bytes are widened to compare with HostIndex and SelfIndex, which are unsigned.
    const auto seat = quint32(qint32(done.Operator)), target = quint32(qint32(done.Target));
    const auto is = [&](std::initializer_list<qint32> operations) {
        return std::ranges::find(operations, done.Operation) != operations.end();
    };
    const auto member = room.RoomPlayers.GetRoomPlayerByIndex(done.Operator);
    if (member && is({RoomOperateReq_Ready, RoomOperateReq_CancelReady}))
        member->IsReady = done.Operation == RoomOperateReq_Ready;
    // Whatever undoes the agreement to start also stops the countdown: a member who is no longer
    // ready, is put out or leaves, or a new host. A mere change of seats doesn't.
    if (is({RoomOperateReq_CancelReady, RoomOperateReq_Kick, RoomOperateReq_Transfer, RoomOperateReq_Leave}))
        Data().ReadyTimeStatus = Data().ReadyTimeTick = 0;
    if (done.Operation == RoomOperateReq_Leave) room.RoomPlayers.Delete(done.Operator);
    if (is({RoomOperateReq_CancelReady, RoomOperateReq_Leave})) OnResetRoomAutoOnMatching.Tell(false);
    if (done.Operation == RoomOperateReq_Transfer) room.HostIndex = target;
    // The player himself was put out. The lobby is told to return to the hall while the room's
    // data still stands, and only then is it reset. For anyone else, just his seat is emptied.
    if (done.Operation == RoomOperateReq_Kick && target == room.SelfIndex) {
        Data().IsAutoStartSign = false; // it was for this room
        EffectGenerateText(STRING_PutOut);
        OnReturnHall.Tell();
        room.Reset();
    } else if (done.Operation == RoomOperateReq_Kick) {
        room.RoomPlayers.Delete(done.Target);
    } else if (done.Operation == RoomOperateReq_ChangePosition) {
        // The two indexes swap along with the players, or host and self would point at the wrong
        // ones. If the host sits on 0 and the player moves from 2 to 0, HostIndex becomes 2 and
        // SelfIndex 0. An index that is neither seat stays. This also covers a swap between two
        // others.
        for (quint32* index : {&room.HostIndex, &room.SelfIndex})
            *index = *index == seat ? target : *index == target ? seat : *index;
        room.RoomPlayers.ExchangeSequence(done.Operator, done.Target);
    }
    OnUpdataRoom.Tell();
}

void TProcessorGroupBattle::RequestMission(quint32 mission) {
    FQuestions.Ask(League::ChangeMission, mission, Reader<&T::MissionChanged>());
}

// There are three outcomes: a refusal without seats shows the text of its code, one with seats
// names the members who can't go there, and only a success changes the room. Both refusals return
// before anything is touched.
void TProcessorGroupBattle::MissionChanged(const League::TMissionChange& change) {
    TRoomDetailInfo& room = Room();
    if (change.Result != 0 && change.Count <= 0) return EffectGenerateTextByErrorCode(change.Result);
    if (change.Result != 0) {
        QStringList names;
        // A seat that has become empty since then adds an empty name, so the list may hold a gap
        // but nothing is dereferenced.
        for (const qint8 seat : change.Seats) {
            const auto player = room.RoomPlayers.GetRoomPlayerByIndex(seat);
            names += player ? player->PlayerName : QString();
        }
        // Without a row for the mission its name stays empty and the first difficulty is used.
        // With one, the second is chosen if the mission has a predecessor.
        const auto mission = FindRow<TLeagueMapPve>(change.MissionID);
        return EffectGenerateText(STRING_CantChangeMap.Arg(names.join(u','), mission ? mission->Name : QString(),
                                                           STRING_Difficulty[mission && mission->Prev != 0]));
    }
    room.GroupBattleLevel = TGroupBattleLevel::Make(change.MissionID);
    // The others agreed to the old mission, so they have to get ready again. The host and the
    // shadows keep their state.
    for (TRoomPlayer* player : room.RoomPlayers.Occupants())
        if (quint32(player->PositionIndex) != room.HostIndex && !player->IsShadow) player->IsReady = 0;
    OnResetRoomAutoOnMatching.Tell(true);
    OnUpdataRoom.Tell();
    OnCloseBattleSelect.Tell();
}

void TProcessorGroupBattle::RequestPassword(const QString& password) {
    FQuestions.Ask(League::ChangePassword, password, Reader<&T::PasswordChanged>());
}

void TProcessorGroupBattle::PasswordChanged(const QString& password) {
    Room().Password = password;
    OnUpdataRoom.Tell();
}

void TProcessorGroupBattle::RequestShadows() { FQuestions.Ask(League::Shadows, {}, Reader<&T::ShadowsCame>()); }

// The list is replaced as a whole, with the waiting times of those who had been invited; the
// server's are the ones that count.
void TProcessorGroupBattle::ShadowsCame(const TInviteShadows& players) {
    Data().InviteShadows = players;
    OnUpdateInviteShadows.Tell();
}

void TProcessorGroupBattle::RequestInvite(const TFriendKey& player) {
    FQuestions.Ask(League::InviteShadow, player, Reader<&T::Invited>());
}

// Only the waiting time of the invited player changes. If the list was replaced and no longer
// holds him, nothing is stored, but the listeners are told anyway.
void TProcessorGroupBattle::Invited(const League::TInvited& player) {
    const auto known = Data().InviteShadows.GetInviteShadowByIdentifier(player.Identifier0, player.Identifier1);
    if (known) known->CDTime = player.CDTime;
    OnUpdateInviteShadows.Tell();
}

// Sent without waiting for an answer, so the message says that the invitations went out, not that
// anyone has accepted.
void TProcessorGroupBattle::RequestInviteAll() {
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_GroupBattlt_InviteAllPlayer_Req, quint8(1));
    EffectGenerateText(STRING_Invited);
}

// --- The way to the battle

void TProcessorGroupBattle::RequestReadyTime(bool on) {
    Data().SendReadyTimeStatusReq = true;
    FQuestions.Ask(League::ReadyTime, on, Reader<&T::ReadyTimeChanged>()).Over([] {
        Data().SendReadyTimeStatusReq = false;
    });
}

// The server's tick at arrival is kept as the start of the countdown; a status of 0 clears it.
void TProcessorGroupBattle::ReadyTimeChanged(quint32 status) {
    Data().ReadyTimeStatus = status;
    Data().ReadyTimeTick = status != 0 ? STimingCore->GetServerTick() : 0;
    OnUpdataRoom.Tell();
}

void TProcessorGroupBattle::RequestStartGame() {
    FQuestions.Ask(League::StartGame, {}, [this] { GameStarted(); });
}

// The monsters of the room's level are filled in before the event, so that whoever hears it finds
// them ready. Without a level the previous ones stay.
void TProcessorGroupBattle::GameStarted() {
    if (Room().GroupBattleLevel) Data().MonsterInfo.Fill(Room().GroupBattleLevel->LevelID);
    OnEnterReady.Tell();
}

// IsInBattle is set when the users of the battle come and cleared by GoesOn; between the two no
// further start is sent.
void TProcessorGroupBattle::RequestStartFight() {
    if (!Data().IsInBattle) FQuestions.Once(League::StartFight, {}, [] {}); // each takes one of the day's fights
}

// The content is passed on unread, and only if someone has set the callback. The battle counts as
// begun even when nobody has.
void TProcessorGroupBattle::PacketPerform_BattleUsers(TPacket& packet) {
    if (OnSetGroupBattleType) OnSetGroupBattleType(packet.Data());
    Data().IsInBattle = true;
}

void TProcessorGroupBattle::PacketPerform_BattleProcess(TPacket& packet) {
    if (OnSetGroupBattleInfor) OnSetGroupBattleInfor(packet.Data());
}

// The result doesn't end the battle in the data: IsInBattle stays set until GoesOn is called.
void TProcessorGroupBattle::PacketPerform_BattleResult(TPacket& packet) {
    if (OnSetGroupBattleReward) OnSetGroupBattleReward(packet.Data());
}
