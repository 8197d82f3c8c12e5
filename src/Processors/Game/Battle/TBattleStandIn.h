#pragma once

#include "Logics/ChatOptions/TChatOptions.h"
#include "Processors/Game/Lobby/Common/TLobbyParameters.h"
#include "Processors/TProcessorGame.h"

class TUIWindowConfirmation;

// Takes the place of the battle screens as long as there are none: the player decides how the battle ends.
class TBattleStandIn : public TProcessorGame {
public:
    // The player leaves the battle, and then returns to what it was about.
    std::function<void(qint32 battleType, bool won)> OnQuit;
    std::function<void(qint32 battleType, bool won, qint32 identifier)> TurnBack;

    void Construct(TUIComponent* parent);
    TBattleStandIn();
    ~TBattleStandIn() override;

    bool Active() const { return Visible(); }
    bool Loading() const { return Visible() && !ResourcesReady(); }
    void ChatOptionsSetup(TChatOptions& options) { options.ChatStatus = CONST_CHAT::MODE_None; }
    void SetStatusType(const TLobbyParameters::TBattleStatus& status) { FStatus = status; }
    void Quit(bool won);

protected:
    void NotificationPerform_Show() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    TLobbyParameters::TBattleStatus FStatus;
    Ref<TUIWindowConfirmation> FQuestion;
};
