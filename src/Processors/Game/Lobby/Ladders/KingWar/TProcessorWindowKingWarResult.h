#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Ladders/KingWar/KingWarPackets.h"

// The module with the looks of the king war.
inline constexpr quint32 MODULE_Swf_KingWar = 0x07000060;

// The last 32 of the king war and the way to its king. Here the player bets, and sends another deployment.
class TProcessorWindowKingWarResult : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    std::function<void()> onSubmitDeployment; // both once he has agreed
    std::function<void(const TPVPKingName&)> OnBet;

    void UpdateUI(const TPVPKingTop32& war);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void Show();
    void ShowPlace(const TUIList::Row& row, const TPVPKingPlayer& player);
    void AskBet(const TPVPKingPlayer& player);
    void ButtonOnSubmit();
    void ButtonOnDeployment();

    TPVPKingTop32 FWar;
    Ref<TUIList> FPlaces, FBets;
    Ref<TUIHero> FKing;
    TUIButton FSubmit;
};
