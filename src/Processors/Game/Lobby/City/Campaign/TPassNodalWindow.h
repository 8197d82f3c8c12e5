#pragma once

#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"

// A stage was passed: with how many stars, and what is in its chest. The stages and the world map each have one, which
// asks by the packets of its own screen.
class TPassNodalWindow : public TNodalWindow {
public:
    void Construct(TProcessorLobbyModule* plate);

    // Leaving it raises the last one, if any.
    void SetPassNodalWindow(qint32 cityType, quint32 mission, qint32 stars,
                            std::function<void(TPassNodalWindow*)> onReturn = {});
    void ShowWindows() { SetVisible(true); }

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    struct TPackets;
    const TPackets& Packets() const;
    void PacketPerform_SC_QueryChestRet(TPacket& packet);
    void PacketPerform_SC_ReceiveChestRet(TPacket& packet);
    void ButtonOnReceive();
    void ButtonOnReturn();
    void SetReceived(bool received);

    TChestRequest FStage;
    std::function<void(TPassNodalWindow*)> FOnReturn;
    Ptr<TextField> FName, FChest;
    TUIButton FReceive;
    Ref<TUIShowItem> FRewards;
};
