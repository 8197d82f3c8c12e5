#pragma once

#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorBaseActivity.h"

// Stands for the windows of all events that the server opens and closes: the lobby knows only this one. It is opened
// with an event's type, and passes the packets of events on to their windows. A window is made when its event is first
// heard of.
class TProcessorActivityManager : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void ShortcutPressed(quint32 position, quint32 type) override;
    Ptr<TProcessorBaseActivity> GetWindowByIdentify(quint32 type); // none for an event that has none

protected:
    void MountPerform(ByteBuffer& arguments) override;
    void PacketRegisterRoutines() override;

private:
    void HideWindows();
    void ProcessorsWindowsClose();
    bool IsReady(quint32 type, TPacket& packet, qsizetype from);
    void PerformPacket_SC_OpenActiveRet(TPacket& packet);
    void PerformPacket_SC_ChangeStatusRet(TPacket& packet);

    std::map<quint32, Ref<TProcessorBaseActivity>> FProcessorBaseActivities; // by their types
    quint32 FActivityID = 0;                                                 // that was opened last
    bool FByAvatar = false;
};
