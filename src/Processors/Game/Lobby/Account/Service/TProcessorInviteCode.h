/*
 * Declares the invite window, whose three panels draw on one stored server answer.
 */
#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Friends who were invited: who they are, what they have spent, and the code of whoever invited the player.
class TProcessorInviteCode : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    // The order is that of the tabs and of the skin's panels. PANEL_Count sizes FPanels and bounds
    // the loops, so it has to stay last.
    enum { PANEL_List, PANEL_Bind, PANEL_User, PANEL_Count };

    void OnTabChange(qint32 index);
    void ButtonOnUse();
    void PerformPacket_SC_InviteCode_ListRet(TPacket& packet);
    void PerformPacket_SC_InviteCode_UseRet(TPacket& packet);
    // Rebuilds a list from FInviteCodes, with line turning an entry into its text; the answer must
    // be stored before the call.
    void UpdateInviteCodeList(TScrollBar& list, const std::function<QString(const InviteCodeVO&)>& line);

    // Null until SkinDispatch has run, which the list answer uses as its test.
    Ref<TUITab> FTab;
    Ptr<TimelineClip> FPanels[PANEL_Count];
    Ref<TScrollBar> FCodes, FUsers;
    Ptr<TimelineClip> FNobody;
    Ptr<TextField> FCode, FTotalGold;
    Ref<TUIShowItem> FRewards;
    // The latest successful list answer, replaced as a whole.
    TInviteCodes FInviteCodes;
};
