/*
 * Derives the window between servers from the mentorship window by overriding its model, packet
 * numbers and kind. The model is a member of its own, which keeps these disciples apart from those
 * within a server. Ranking and rewards are separate windows that this one owns and opens.
 */
#pragma once

#include "Logics/Mentorship/TMentorship.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Social/Mentorship/TProcessorMentorship.h"
#include "Processors/Game/Lobby/Social/Slave/TProcessorWindowSlaveReward.h"

// Masters and disciples of all servers. It has a ranking, and one can pay to catch more of them.
class TProcessorSlave : public TProcessorMentorship {
public:
    // Public because TProcessorWindowSlaveReward takes its looks from the same resource.
    static constexpr quint32 RESOURCESID_Swf_Slave = 0x07000067;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;
    TKind Kind() const override;
    TMentorship& Model() override { return FSlave; }
    quint32 Packet(quint32 mentorship) const override;

private:
    void ButtonOnRank();
    void ButtonOnReward(const Event& event) { FReward->Update(*DiscipleOf(event)); }
    void ButtonOnBuy();

    TMentorship FSlave;
    Ref<TProcessorLadderRank> FRank;
    Ref<TProcessorWindowSlaveReward> FReward;
};
