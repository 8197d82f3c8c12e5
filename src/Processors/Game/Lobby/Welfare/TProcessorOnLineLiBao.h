#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Gifts for the time online, one after the other. The server counts, and names the next one.
class TProcessorOnLineLiBao : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void InfoReq();

    std::function<void(bool shown)> IconIsShow;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void UpdateView();
    void ButtonOnGet();
    void PacketPerform_InforMation(TPacket& packet);
    void PacketPerform_Get_Award(TPacket& packet);
    void PacketPerform_IsOpen() { Show(true); }
    void Show(bool icon) {
        if (IconIsShow) IconIsShow(icon);
    }

    quint32 FGift = 0;      // a row of the gifts; without one none is left
    quint32 FLimitTime = 0; // when it can be taken, as the server counts time
    Ref<TUIShowItem> FItems;
    Ptr<TextField> FTime;
    Ptr<DisplayNode> FOver;
    TUIButton FGet;
};
