/*
 * Lists players to invite, with a button for each that is disabled while that player's waiting
 * time runs, and two optional buttons for wider invitations. Open copies the list and mounts the
 * window. LogicsPerform redraws it when the server tick has changed, so the countdowns run without
 * new data.
 */
#include "Processors/Game/Lobby/Ladders/Rooms/TProcessorWindowInviteList.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/THero.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"
#include "Resources/Strings/STRING_ROOM.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_ROOM;

namespace {
constexpr double HEIGHT_List = 260;

QString Waiting(const Text& caption, quint32 until) {
    // Signed, since the time may have passed: 130 at tick 100 leaves 30, while 0 at tick 100 gives
    // -100 and so the bare caption. Unsigned values would wrap round.
    const qint64 left = qint64(until) - STimingCore->GetServerTick();
    return left > 0 ? FORMAT_Wait.Arg(caption, TGameUtil::fomatSmallTime(double(left))) : caption;
}
} // namespace

void TProcessorWindowInviteList::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(CONST_GROUPBATTLE::RESOURCESID_Swf_GroupBattle, CONST_GROUPBATTLE::RESOURCE_ClassName_MC_ShadowInviteList);
}

void TProcessorWindowInviteList::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowInviteList;
    FList = Create<TUIList>(this, skin.Clip(u"MC_List"_s), u"MC_ShadowInviteRow"_s, HEIGHT_List);
    skin.Button<&T::ButtonOnWorld>(u"BTN_World"_s, FWorld);
    skin.Button<&T::ButtonOnRapid>(u"BTN_Rapid"_s, FRapid);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    // The owner must set its callbacks before the skin is dispatched, as a button without one is
    // hidden here.
    FWorld->SetVisible(bool(WorldInviteOnClick));
    FRapid->SetVisible(bool(RapidInviteOnClick));
}

void TProcessorWindowInviteList::Open(const TInviteShadows& players) {
    FPlayers = players;
    Mount();
}

void TProcessorWindowInviteList::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    Update();
}

void TProcessorWindowInviteList::LogicsPerform() {
    TProcessorSubWindow::LogicsPerform();
    // Compares with the tick last drawn, so the rows aren't rebuilt at every call.
    if (FList && Visible() && FShown != STimingCore->GetServerTick()) Update();
}

void TProcessorWindowInviteList::Update() {
    // Taken before the rows are drawn, because they and ShowTime compare with it. A time of 130
    // enables its button at tick 130, just when the countdown disappears.
    FShown = STimingCore->GetServerTick();
    FList->Show(FPlayers.Entries, [this](const TUIList::Row& row, qsizetype, const TInviteShadow& player) {
        row.Show(u"TF_Name"_s, FORMAT_Member.Arg(player.Name, THero::GetLevelStrByLevel(player.Level)));
        row.Show(u"TF_Power"_s, FORMAT_Power.Arg(player.FightPower));
        row.Button(
            u"BTN_Invite"_s, player.CDTime <= FShown, [this, player] { InviteOnClick(player); },
            Waiting(STRING_Invite, player.CDTime));
    });
    ShowTime(FWorld, STRING_InviteWorld, OnQueryWorldTime);
    ShowTime(FRapid, STRING_InviteRapid, OnQueryRapidTime);
}

void TProcessorWindowInviteList::ShowTime(TUIButton& button, const Text& caption,
                                          const std::function<quint32()>& time) {
    // Without a function to ask, the time is 0, so the button is enabled and has no countdown.
    const quint32 until = time ? time() : 0;
    button.SetEnabled(until <= FShown);
    button.SetCaption(Waiting(caption, until));
}
