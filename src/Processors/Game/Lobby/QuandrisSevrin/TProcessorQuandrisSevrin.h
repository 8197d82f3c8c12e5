#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class QuandrisSevrinData;

// The privilege: it is activated for some days, gives something every day, and helps in other features. It shows the
// offer, or how the privilege stands. The model is kept up to date whether it is open or not.
class TProcessorQuandrisSevrin : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Options = 3;

    std::function<void(qint32 type)> UpdateOthersPanel; // so many uses of a type are spent
    std::function<void()> JumpTerm;                     // to the mall

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void ProcessorOnGetBoxClick(const TPurchase& purchase) override;

private:
    static QuandrisSevrinData& Sevrin();
    void AskToOpen();
    void ShowPanel();
    void UpdateRunning();
    void ButtonOnFree();
    void ButtonOnReward();
    void ButtonOnExtend() { FOffer->SetVisible(true); }
    void ButtonOnOption(const Event& event);
    void ButtonOnMall();

    void PacketPerform_Get_Info(TPacket& packet);
    void PacketPerform_Get_Free(TPacket& packet);
    void PacketPerform_Set_RMB(TPacket& packet);
    void PacketPerform_Get_Reward(TPacket& packet);
    void PacketPerform_Privilege(TPacket& packet);
    void PacketPerform_addTems(TPacket& packet);

    Ptr<DisplayNode> FOffer, FRunning;
    Ptr<TextField> FOfferText, FLevel, FExp, FTime, FPrivileges, FDay;
    TUIButton FFree, FReward, FOptions[CAPACITY_Options];
};
