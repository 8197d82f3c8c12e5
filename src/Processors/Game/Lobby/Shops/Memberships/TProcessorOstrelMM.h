#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// What the members of a partner portal are given: one thing, once.
class TProcessorOstrelMM : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void setGetRewardBtn(bool enabled);
    static void Tell(bool on); // is there something for this player?
    void GetRewardClick();
    void GoMoneyClick();
    void RecordClick();
    void PacketPerform_Member(TPacket& packet);
    void PacketPerform_Reward(TPacket& packet);

    bool FApplies = false; // his account can have the membership
    bool FIsMM_Pendra = false, FIsCanClick = false;
    Ptr<DisplayNode> FMember;
    TUIButton FGet;
};
