#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/QuandrisSevrinPackets.h"

class QuandrisSevrinData;

// The privilege: it is activated for some days, gives something every day, and helps in other features. It shows the
// offer, or how the privilege stands. The model is kept up to date whether it is open or not.
class TProcessorQuandrisSevrin : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Options = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    static QuandrisSevrinData& Sevrin();
    void ShowPanel();
    void ShowOffer(const QString& text);
    void HideOffer() { FOffer->SetVisible(false); }
    void UpdateRunning();
    void ButtonOnFree();
    void ButtonOnReward();
    void ButtonOnExtend();
    void ButtonOnOption(const Event& event);
    void ButtonOnMall();

    void InfoCame(const TSevrinInfo& info);
    void Used(const TSevrinUsed& used);
    void TellUse(quint32 type); // so many uses of it are spent
    static void CheckIcon();

    bool FRewardWaits = false; // its button glows
    Ptr<DisplayNode> FOffer, FRunning;
    Ptr<TextField> FOfferText, FLevel, FExp, FTime, FPrivileges, FDay;
    TUIButton FFree, FReward, FHideOffer, FOptions[CAPACITY_Options];
};
