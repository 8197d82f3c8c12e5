/*
 * Shows a window with a button that opens the address the server has sent. The packet brings the
 * open flag, the end time and the address; the window closes when the flag is off, or later from
 * LogicsPerform() when the time is up. Both ways tell the lobby's buttons.
 */
#include "Processors/Game/Lobby/Events/DragonBoat/TProcessorDragonBoat.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

namespace {
constexpr quint32 ACTIVE_Test = 10000;
constexpr quint32 RESOURCESID_SWF_DragonBoat = 0x07003301;
} // namespace

void TProcessorDragonBoat::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(ACTIVE_Test);
    SetLooks(RESOURCESID_SWF_DragonBoat, u"MC_DragonBoat"_s);
}

void TProcessorDragonBoat::SkinDispatch(const Skin& skin) {
    skin.Button<&TProcessorDragonBoat::ProcessorClose>(u"BTN_Close"_s);
    skin.Button<&TProcessorDragonBoat::ButtonOnGoto>(u"BTN_Goto"_s);
}

void TProcessorDragonBoat::ButtonOnGoto() { SExternalCore->NavigateToUrl(FGotoURL); }

void TProcessorDragonBoat::PerformPacket_SC_OpenActiveRet(TPacket& packet) {
    // The fields are read in the order of the packet, and kept even when the event is closed.
    const bool open = packet.Read<quint8>() != 0;
    FEndTime = packet.Read<qint32>();
    FGotoURL = packet.Read<QString>();
    if (!open) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}

void TProcessorDragonBoat::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // The end itself is already too late: with an end time of 1000 the window closes at tick 1000.
    if (!FClip || !Visible() || qint64(FEndTime) > STimingCore->GetServerTick()) return;
    ProcessorClose();
    SLobbyNews->Buttons.Tell();
}
