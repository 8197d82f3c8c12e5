/*
 * Draws a room from what Room() returns, and turns presses into the virtual requests that a
 * derived class carries out. Mounting sets the scene, the team channel and the automatic start,
 * then calls UpdateUI; nothing in this class watches the model, so UpdateUI must run again after
 * each change. A password being typed is known only here, and FTyping protects it from such
 * updates.
 */
#include "Processors/Game/Lobby/Ladders/Rooms/TProcessorRoomPlate.h"

#include "Logics/Characters/TFriendDigests.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Resources/Strings/STRING_ROOM.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_ROOM;

namespace {
constexpr int LENGTH_Password = 4;
}

void TProcessorRoomPlate::Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind) {
    // Set before the rest, because SkinDispatch takes the module, the commands and the help row
    // from it.
    FKind = kind;
    TProcessorLobbyPlate::Construct(parent, parameters);
    PlaysTransition = true;
    SetLooks(kind.Swf, kind.Looks);
    FProcessorWindowInviteList = Create<TProcessorWindowInviteList>(this, parameters);
}

void TProcessorRoomPlate::SkinDispatch(const Skin& skin) {
    using T = TProcessorRoomPlate;
    // The skin decides how many portraits there are, up to the first missing number. The heroes
    // below are different: the skin must have a clip for each of the CAPACITY seats.
    for (int i = 0; skin.Has(u"MC_HeroHeadInfo_%1"_s.arg(i)); ++i) {
        const auto head =
            Create<TUIRoomPlayerInfo>(this, skin.Clip(u"MC_HeroHeadInfo_%1"_s.arg(i)), FKind.Module, FKind.Commands);
        head->HeroInforOnClick = Bind<&T::ProcessorHeroInforOnClick>(this);
        FUIRoomPlayerInfos.push_back(head);
    }
    for (int i = 0; i < TRoomPlayers::CAPACITY; ++i)
        FUIHeroStatusInfos.push_back(Create<TUIHeroStatusInfo>(this, skin.Clip(u"MC_Hero_%1"_s.arg(i))));
    skin.Text(u"MC_RoomID/TF_RoomID"_s, FTF_RoomID);

    const Skin info = skin.In(u"MC_BasicInfo"_s);
    info.Text(u"TF_Population"_s, FTF_Population);
    info.Text(u"TF_RestPlayCount"_s, FTF_RestPlayCount);
    info.Button<&T::MCInviteOnClick>(u"MC_Invite"_s, FInvite);
    info.Button<&T::MCStartOnClick>(u"MC_Start"_s, FStart);
    info.Button<&T::MCExitOnClick>(u"MC_Exit"_s);
    info.Button<&T::MCExitOnClick>(u"BTN_Close"_s);
    Overlayers().Tools_Help(info.Button(u"BTN_Help"_s).Get(), FKind.Help);

    info.Input<&T::OnTextInput>(u"TF_Password"_s, FTF_Password);
    FTF_Password->SetAllowedCharacters(u"0-9"_s);
    FTF_Password->SetMaxLength(LENGTH_Password);
    info.Clip(u"MC_Option"_s, FMC_Option);
    FMC_Option->SetButtonMode(true);
    FMC_Option->OnPress<&T::MCOptionOnClick>(this);
    info.Clip(u"MC_AutoStartOption"_s, FMC_AutoStartOption);
    FMC_AutoStartOption->SetButtonMode(true);
    FMC_AutoStartOption->OnPress<&T::MCAutoStartOptionOnClick>(this);
    FMC_AutoStartOption->GoToAndStop(FRAME_Off);
}

void TProcessorRoomPlate::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    SLogicsCore->Character()->RoleSencePosition = FKind.Scene;
    SetTeamChannel(true);
    // Writes the sign back unchanged, but brings the clip into line with it, and the clip's frame
    // is what AutoStart reads.
    SetAutoStart(IsAutoStartSign());
    UpdateUI();
}

void TProcessorRoomPlate::Unmount() {
    TProcessorLobbyPlate::Unmount();
    FProcessorWindowInviteList->Unmount();
    SetTeamChannel(false);
}

void TProcessorRoomPlate::SetTeamChannel(bool on) {
    if (const auto chat = Feature<TProcessorChat>())
        chat->ProcessorActivatingChannel(CONST_CHAT::CHANNEL_TYPE_Team, on);
}

// --- What shows

void TProcessorRoomPlate::UpdateUI() {
    // The struct is new at each call, but its password and players are references into the model,
    // so it is for use within this call only.
    const TRoom room = Room();
    FTF_RoomID->SetText(FORMAT_RoomID.Arg(room.RoomID));
    FTF_Population->SetText(FORMAT_Population.Arg(room.Players.Occupants().size()));
    // The count arrives unsigned: 4294967295 becomes -1 here and is shown as a dash.
    const qint32 plays = qint32(room.RestPlayCount); // below 0: not counted
    FTF_RestPlayCount->SetText(FORMAT_RestPlayCount.Arg(plays < 0 ? u"–"_s : QString::number(plays)));
    UpdatePassword(room.Password);
    for (const TRoomPlayer* player : room.Players.Occupants()) FProcessorWindowInviteList->LeaveOut(*player);
    for (size_t i = 0; i < FUIHeroStatusInfos.size(); ++i) {
        const auto player = PlayerAt(qint32(i));
        // The first test matters: an empty seat gives null, which would equal a missing captain.
        FUIHeroStatusInfos[i]->SetContext(player.Get(), player && player == room.Captain);
    }
    for (size_t i = 0; i < FUIRoomPlayerInfos.size(); ++i) {
        const auto player = HeadAt(qint32(i));
        // Members who aren't captain pass the list of captain's commands, and the captain passes
        // an empty one.
        FUIRoomPlayerInfos[i]->SetContext(player.Get(), player && player == room.Self,
                                          IsCaptain() ? QList<Text>() : FKind.ForCaptain);
    }
}

Ptr<TRoomPlayer> TProcessorRoomPlate::PlayerAt(qint32 position) const {
    for (TRoomPlayer* player : Room().Players.Occupants())
        if (player->PositionIndex == position) return player;
    return nullptr;
}

bool TProcessorRoomPlate::IsCaptain() const {
    const TRoom room = Room();
    // Without the first test two null pointers would be equal, and nobody would count as captain.
    return room.Self && room.Self == room.Captain;
}

bool TProcessorRoomPlate::CheckIsAllReady() const {
    // The player himself is counted too, unlike in OthersAreReady. A room without players counts
    // as ready, since all_of is true for an empty range.
    return std::ranges::all_of(Room().Players.Occupants(), [](const TRoomPlayer* player) { return player->IsReady; });
}

bool TProcessorRoomPlate::OthersAreReady(const Text& complaint) {
    const TRoom room = Room();
    // Stops at the first one who isn't ready, so that only one complaint appears however many are
    // missing.
    for (const TRoomPlayer* player : room.Players.Occupants())
        if (player != room.Self.Get() && !player->IsReady)
            return EffectGenerateText(complaint.Arg(player->PlayerName)), false;
    return true;
}

// --- The lock. Its clip shows what the server says, and the field what is being typed.

void TProcessorRoomPlate::UpdatePassword(const QString& password) {
    const bool locked = !password.isEmpty();
    // A lock reported by the server ends the typing, and its password replaces the text. While the
    // room is open, typed digits stay: if the captain has entered 12 and somebody joins, the
    // update brings an empty password, but 12 remains.
    if (locked) FTyping = false;
    if (!FTyping) FTF_Password->SetText(password);
    FTF_Password->SetEditable(IsCaptain() && !locked);
    FMC_Option->GoToAndStop(locked ? FRAME_On : FRAME_Off);
}

// Once the field is emptied, the next update may write to it again.
void TProcessorRoomPlate::OnTextInput() { FTyping = FTF_Password->Length() > 0; }

void TProcessorRoomPlate::MCOptionOnClick() {
    if (Blocked()) return;
    // In a locked room the field holds the server's password, so the test for an empty field only
    // stops a captain who wants to lock without having typed one.
    const QString typed = FTF_Password->Text();
    if (typed.isEmpty()) return EffectGenerateText(STRING_InputPassword);
    const bool locked = FMC_Option->CurrentFrame() == FRAME_On;
    // The text is copied, because the answer to the question comes later. Unlocking sends an empty
    // password. The clip doesn't turn here, but when UpdatePassword hears of the change.
    Ask(STRING_LockRoom[locked], [=, this] { RequestPassword(locked ? QString() : typed); });
}

// --- The other controls

void TProcessorRoomPlate::MCInviteOnClick() {
    if (!Blocked()) RequestInviteList();
}

void TProcessorRoomPlate::SetAutoStart(bool on) {
    FMC_AutoStartOption->GoToAndStop(on ? FRAME_On : FRAME_Off);
    IsAutoStartSign() = on;
    // Switching off also drops a start that was still waiting for everybody to be ready.
    if (!on) FCheckIsAllReady = false;
}

void TProcessorRoomPlate::MCAutoStartOptionOnClick() {
    if (Blocked()) return;
    SetAutoStart(!AutoStart());
    Stage::Main().ClickCounts();
    // Only switching on tries to start at once.
    if (AutoStart()) AutoStartMatch();
}

void TProcessorRoomPlate::ProcessorHeroInforOnClick(const Text& command, TRoomPlayer& player) {
    // Copied now, as the question about the kick is answered later, when the reference may no
    // longer be valid.
    const quint32 identifier0 = player.Identifier0(), identifier1 = player.Identifier1();
    if (command == Command_LookUp) RequestShowHero(identifier0, identifier1);
    if (command == Command_KickOut)
        Ask(FORMAT_AskKick.Arg(player.PlayerName), [=, this] { // he may have left, or sit elsewhere by now
            if (const auto member = Room().Players.GetRoomPlayerByIdentifier(identifier0, identifier1))
                RequestKick(*member);
        });
    if (command == Command_Transfer) Transfer(player);
    if (const auto chat = Feature<TProcessorChat>(); chat && command == Command_Whisper)
        chat->RequestWhisper(identifier0, identifier1, player.PlayerName);
}
