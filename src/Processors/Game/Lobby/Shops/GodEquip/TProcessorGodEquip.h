#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Sells a set of equipment for the main hero's profession at a special price, so many times.
class TProcessorGodEquip : public TProcessorLobbyWindows {
public:
    static constexpr qint32 MAX_COUNT = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void ButtonOnBuy();
    void PerformPacket_SC_BuyGodEquip(TPacket& packet);

    Ref<TUIShowItem> FItems;
    TUIButton FBuy;
    qint32 FPrice = 0;
};
