/*
 * Holds the wings' window together: a tab bar, a list of panels behind it, and the handling of
 * server replies. An operation with two numbers enters through GetBox, and its reply type enters
 * through Answered, with separate handlers for strengthening, looks, sweeps and resets.
 */
#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Items/Wing/WingPackets.h"
#include "Processors/Game/Lobby/Items/Wing/WingPanels.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

// The player's wings: their level, their look, and the trial that brings what they need.
class TProcessorWing : public TProcessorLobbyWindows {
public:
    // The panels' code passes 3 and 2 to OnGoto as bare numbers, equal to TAB_STAGE and
    // TAB_CAMPAIGN here, so a new order has to change those calls too.
    enum { TAB_STRENGTHEN, TAB_TRANSFORM, TAB_CAMPAIGN, TAB_STAGE, TAB_COUNT };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    template <class Panel> Panel* AddPanel(const Skin& skin);
    void GetBox(qint32 operation, qint32 first, qint32 second);
    void Goto(qint32 tab, qint32 chapter);
    void UpdateUI();
    bool Shows() const { return FClip && Visible(); }

    void ProcessorOnLoadInfoRet(TPacket& packet);
    void Answered(const TWingReply& reply);
    void Strengthened(quint32 operation, const TWingStrengthened& answer);
    void Transformed(const TWingTransformed& answer);
    void Swept(const TWingSwept& answer);
    void Reset(quint32 chapter);

    Ref<TUITab> FTab;
    std::vector<TUIBaseWindow*> FPanels;
    TUIWingBattleStage* FStages = nullptr;
    qint32 FChangeTabIndex = TAB_STRENGTHEN;
    Ref<TUIWindowInformation> FInformation;
};
