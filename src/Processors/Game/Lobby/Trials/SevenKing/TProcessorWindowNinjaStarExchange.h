#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Trials/SevenKing/SevenKingPackets.h"

// Souls of one king for those of another, by the rules of the configuration.
class TProcessorWindowNinjaStarExchange : public TProcessorSubWindow {
public:
    std::function<void(quint32 rule)> OnExchange;

    static QList<TSevenKingRule> Rules();
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void UpdateUI();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    Ref<TUIList> FRules;
};
