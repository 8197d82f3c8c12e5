#pragma once

#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorNewExchangeFream.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorWindowRelationship.h"

// The bonds between the player's heroes. A link can name the tab that it opens with:
//     GotoShortcut(POSITION_Activity, TYPE_Activity_NinjaRelation, TProcessorWindowRelationship::TAB_Mystical);
class TProcessorNinjaRelationship : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void AddExp(const TNinjaGroupBuff& bond, quint32 kind, quint32 count, quint32 experience);

    Ref<TProcessorWindowRelationship> FRelationship;
    Ref<TProcessorNewExchangeFream> FExchange;
};
