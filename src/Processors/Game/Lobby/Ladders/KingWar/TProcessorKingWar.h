#pragma once

#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Ladders/KingWar/TProcessorWindowKingWarResult.h"

// The king war, a tournament that begins twice a month. The player signs up with his deployment, the servers fight it
// out, and from the fourth day on everybody can watch the last 32 and bet on them.
class TProcessorKingWar : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    bool AsksEachDay() const override { return FResult->Visible() || TProcessorLobbyWindows::AsksEachDay(); }

private:
    void ProcessorCheckEffect(); // the icon glows while the player can sign up
    bool CanSignUp() const;
    static bool CanEnter();

    void TakeTop32(const TPVPKingTop32& war);
    void ShowOwn();
    void Apply(); // signs up, or sends another deployment
    void Bet(const TPVPKingName& player);

    void ButtonOnSignUp();
    void ButtonOnEnter();
    void ButtonOnReport();
    void ButtonOnCloseReport() { FReport->SetVisible(false); }
    void ButtonOnMall();

    TPVPKingTop32 FWar;
    Ref<TProcessorWindowKingWarResult> FResult;
    Ref<TProcessorPointMall> FMall;
    Ref<TUIFightReports> FReports;
    Ptr<TimelineClip> FStanding, FReport;
    TUIButton FSignUp, FEnter;
};
