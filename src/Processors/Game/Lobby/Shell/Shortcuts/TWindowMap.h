#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

class TLobbyShortcutModes;
class TOverlayers;

// The corner in the upper right. In the main city it leads to the world map and to what is always at hand, in other
// scenes back home. In some the battles can be left to themselves; that is told as SLobbyNews->AutoBattle.
class TWindowMap : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void Perform_UIDispatch(TOverlayers& overlayers);
    void ShortcutsSetup(const TLobbyShortcutModes& modes);
    void InitSystemSetup(); // what he wants to hear and see is known
    void Update();          // each frame

    bool IsMainScene() const { return FShown[0]; }
    double ShortcutWidth() const;
    void UpdateReturnHomePanel(const QString& title, const QString& detail);
    void ShowEffectNotification(quint32 type, bool on); // TYPE_Map_Mail, TYPE_Map_Friend
    void SetAutoStatus(const TAutoBattle& status);
    void EndAutoBattle() { SetAutoStatus({}); }
    void EndGoldResurrection(); // he hasn't the gold

    std::function<void(quint32 type)> OnOpen; // TYPE_Map_*
    std::function<void()> OnReturnHome;
    std::function<void(bool show)> OnSwitchDisplay; // the other players

private:
    void ButtonOnEnterMap();
    void ButtonOnMail();
    void ButtonOnQuest();
    void ButtonOnFriend();
    void ButtonOnSwitchDisplay();
    void ButtonOnSwitchSound();
    void ButtonOnReturnHome();
    void ButtonOnAutoBattle() { Switch(&TAutoBattle::On); }
    void ButtonOnGoldResurrection() { Switch(&TAutoBattle::GoldResurrection); }
    void ButtonOnSkipResurrection() { Switch(&TAutoBattle::SkipResurrection); }
    void Switch(bool TAutoBattle::*value);
    void ShowAutoStatus();
    void ShowSetup();
    void Arrange();

    bool FShown[3] = {}; // by TYPE_Map, TYPE_ReturnHome, TYPE_AutoBattle
    Ref<DisplayContainer> FPanels[3];
    Ptr<TextField> FCaption, FQuantity;
    QString FTitle, FDetail;
    TUIButton FMail, FFriend, FDisplay, FSound, FChecks[3];
    TEffectBaseGlow FMailGlow, FFriendGlow;
    TAutoBattle FAutoBattle;
};
