/*
 * Declares the panel with the commands for another player: after Construct and Perform_UIDispatch
 * it is shown for a role, and OnClick tells what was chosen.
 */
#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Characters/TDigest.h"
#include "Platform/Display/TextField.h"

class TUIRoleCanMovePlayerRole;

// What can be done with another player whom one meets in the city.
class TWindowHeroInfor : public TUIComponent {
public:
    std::function<void(const QString& command, const TFriendDigest& player)> OnClick; // STRING_SHORTCUTS::Command_*

    void Construct(TUIComponent* parent);
    void Perform_UIDispatch();
    void ShowHeroInforPanle(const TUIRoleCanMovePlayerRole& role);
    void HideHeroInforPanle();

private:
    // Must match the list of commands and the numbered buttons of the looks.
    static constexpr int COMMANDS = 4;
    void ButtonOnClick(const Event& event);

    Ref<DisplayContainer> FClip;
    Ptr<TextField> FName, FLevel;
    TUIButton FButtons[COMMANDS];
    Ref<TFriendDigest> FPlayer;
};
