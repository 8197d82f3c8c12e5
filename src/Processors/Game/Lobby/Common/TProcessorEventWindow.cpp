/*
 * Runs two separate chains of timers for an event's window. From its opening to its closing,
 * LoadLater repeats LoadAgain at the interval that NextLoad gives. Apart from that, the server's
 * packet goes through SetOpenUntil, which sets the state at once and later has WatchEnd time the
 * closing. Both go through SetOpen, so that the flag, the button and the window agree.
 */
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_EVENTBARS.h"

using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 ACTIVE_Test = 10000;
constexpr qint64 DELAY_End = 10'000; // ms
} // namespace

void TProcessorEventWindow::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 icon) {
    FIcon = icon;
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(ACTIVE_Test);
}

void TProcessorEventWindow::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    LoadLater();
}

bool TProcessorEventWindow::AsksEachDay() const {
    return (FIsOpen && IsResourcesLoadCompleted()) || TProcessorLobbyWindows::AsksEachDay();
}

void TProcessorEventWindow::LoadLater() {
    // Opening it again replaces the pending round, so there is one chain however often it is
    // mounted. NextLoad is asked anew each round, and an override can end the chain by returning
    // 0.
    Clock::Cancel(std::exchange(FRefresh, 0));
    if (const qint64 wait = NextLoad(); wait > 0)
        FRefresh = Clock::After(wait, this, [this] {
            LoadAgain();
            LoadLater();
        });
}

void TProcessorEventWindow::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // Otherwise the chain would go on asking the server for a closed window.
    Clock::Cancel(std::exchange(FRefresh, 0));
}

quint32 TProcessorEventWindow::BarOf(quint32 icon) {
    return ACTIVELIST_THIRD_TYPE.Contains(icon) ? POSITION_ActiveListThird : POSITION_NewActiveList;
}

void TProcessorEventWindow::ShowButton(quint32 bar, quint32 icon, bool open) {
    if (bar == POSITION_ActiveListThird) SLogicsCore->ActivityThirdModes()->SetActivityStatus(icon, open);
    else SLogicsCore->NewActivityModes()->SetActivityStatus(icon, open);
}

void TProcessorEventWindow::ProcessorCheckEffect(bool on) {
    // This one event glows on the avatar's icon, though ShowButton still uses its bar.
    const bool byAvatar = FIcon == TYPE_NewActiveList_AccountLock;
    ProcessorOnCheckIconStatus(byAvatar ? POSITION_AvatarIcons : Bar(), byAvatar ? TYPE_AvatarIcon_AccountLock : FIcon,
                               on);
}

void TProcessorEventWindow::SetOpen(bool open) {
    FIsOpen = open;
    ShowButton(Bar(), FIcon, open);
    if (!open) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}

void TProcessorEventWindow::PacketPerform_OpenActivity(TPacket& packet) {
    const bool open = packet.Read<quint8>() != 0;
    SetOpenUntil(open, packet.Read<qint32>());
}

void TProcessorEventWindow::SetOpenUntil(bool open, qint32 end) {
    FEventEnd = end;
    ProcessorCheckEffect(false); // what waited was the former one's
    SetOpen(open);
    Clock::Cancel(FEnd); // the former end no longer counts
    Clock::Cancel(FDelay);
    FDelay = Clock::After<&TProcessorEventWindow::WatchEnd>(DELAY_End, this);
}

void TProcessorEventWindow::WatchEnd() {
    // An end at 1000 with the server at 940 leaves 60, so the timer gets 60000 ms. An end that has
    // passed gives 0, not a negative wait.
    const qint64 left = std::max<qint64>(0, qint64(FEventEnd) - STimingCore->GetServerTick());
    FEnd = Clock::After(left * 1000, this, [this] { SetOpen(false); });
}
