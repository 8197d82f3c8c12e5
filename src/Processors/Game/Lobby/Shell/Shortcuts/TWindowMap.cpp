/*
 * Builds three panels and stacks those that the scene's modes allow, aligned at the right.
 * Settings and texts may arrive before the looks: they are kept, and Perform_UIDispatch shows them
 * once the parts exist. Changes to the automatic battle, by click or from outside, go through
 * SetAutoStatus, which stores the status, redraws the checks and tells SLobbyNews. Display and
 * sound have their state elsewhere, and ShowSetup only reflects it in the buttons.
 */
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowMap.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Sound.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TLobbyShortcutModes.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"
#include "Processors/Game/Sound/TMusicPlayer.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Utilities/Skin.h"

using namespace CONST_SHORTCUTS;

namespace {
// Indexed by TYPE_Map, TYPE_ReturnHome and TYPE_AutoBattle, as FPanels and FShown are, so the
// order must agree with those numbers.
constexpr Text Looks[] = {u"Shortcuts_MC_EnterMap", u"Shortcuts_MC_ReturnHome", u"Shortcuts_MC_AutoBattle"};
constexpr std::pair<Text, Text> MapHints[] = {
    {u"Btn_EnterMap", STRING_SHORTCUTS::HINT_EnterMap},
    {u"Btn_Mail", STRING_SHORTCUTS::HINT_Mail},
    {u"Btn_Quest", STRING_SHORTCUTS::HINT_Quest},
    {u"Btn_Friend", STRING_SHORTCUTS::HINT_Friend},
    {u"Btn_SwitchDisplay", STRING_SHORTCUTS::HINT_SwitchDisplay},
    {u"Btn_SwitchSound", STRING_SHORTCUTS::HINT_SwitchSound},
};
constexpr double ALPHA_Off = 0.5, GAP_Panels = 4;

void Mark(TEffectBaseGlow& glow, const TUIButton& button, bool on) {
    if (!button) return;
    // The glow gets its parameters at the first mark and again only if the button is another one,
    // so that repeated marks merely switch it.
    if (glow.Source() != button.Get()) glow.SetParameters(button.Get(), TShortcutBar::COLOR_Mark, 1);
    glow.Show(on);
}
} // namespace

void TWindowMap::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetVisible(false);
}

void TWindowMap::Perform_UIDispatch(TOverlayers& overlayers) {
    for (int i = 0; i < 3; ++i) {
        const auto clip = TUtilityReflection::CreateDisplayObjectInstance(Looks[i]);
        FPanels[i] = &dynamic_cast<DisplayContainer&>(*clip);
    }
    const Skin map(FPanels[TYPE_Map], this), home(FPanels[TYPE_ReturnHome], this),
        battle(FPanels[TYPE_AutoBattle], this);
    map.Button<&TWindowMap::ButtonOnEnterMap>(u"Btn_EnterMap"_s);
    map.Button<&TWindowMap::ButtonOnMail>(u"Btn_Mail"_s, FMail);
    map.Button<&TWindowMap::ButtonOnQuest>(u"Btn_Quest"_s);
    map.Button<&TWindowMap::ButtonOnFriend>(u"Btn_Friend"_s, FFriend);
    map.Button<&TWindowMap::ButtonOnSwitchDisplay>(u"Btn_SwitchDisplay"_s, FDisplay);
    map.Button<&TWindowMap::ButtonOnSwitchSound>(u"Btn_SwitchSound"_s, FSound);
    home.Text(u"TF_Caption"_s, FCaption);
    home.Text(u"TF_Quantity"_s, FQuantity);
    home.Button<&TWindowMap::ButtonOnReturnHome>(u"Btn_ReturnHome"_s);
    // FChecks follows the order On, GoldResurrection, SkipResurrection, which ShowAutoStatus
    // relies on.
    battle.Button<&TWindowMap::ButtonOnAutoBattle>(u"MC_Active_AutoBattle"_s, FChecks[0]);
    battle.Button<&TWindowMap::ButtonOnGoldResurrection>(u"MC_Active_AutoGoldResurgence"_s, FChecks[1]);
    battle.Button<&TWindowMap::ButtonOnSkipResurrection>(u"MC_Active_AutoSkipResurgence"_s, FChecks[2]);
    overlayers.HintOn(FChecks[2].Get(), STRING_SHORTCUTS::HINT_SkipBattles);
    for (const auto& [part, hint] : MapHints) overlayers.HintOn(FPanels[TYPE_Map]->Part(part.View()), hint);
    // From here on the parts exist. What was set earlier returned at the missing parts and is now
    // made up for.
    ShowSetup();
    UpdateReturnHomePanel(FTitle, FDetail);
    ShowAutoStatus();
    Arrange();
}

void TWindowMap::ShowSetup() {
    // FSound stands for both buttons, since Perform_UIDispatch takes them together.
    if (!FSound) return;
    FSound->SetAlpha(SMusicPlayer->Mute() ? ALPHA_Off : 1);
    FDisplay->SetAlpha(SLogicsCore->IsShowAllUser() ? 1 : ALPHA_Off);
}

// Brings the stored choice into SLogicsCore and tells it even if it is unchanged, so that the
// listener starts with the right value. ShowSetup comes last because it reads what was set here.
void TWindowMap::InitSystemSetup() {
    Music::SetMuted(SMusicPlayer->Mute()); // it may be playing already
    SLogicsCore->SetIsShowAllUser(SLogicsCore->AntiAddiction()->SwitchDisplay());
    if (OnSwitchDisplay) OnSwitchDisplay(SLogicsCore->IsShowAllUser());
    ShowSetup();
}

void TWindowMap::ShortcutsSetup(const TLobbyShortcutModes& modes) {
    for (int i = 0; i < 3; ++i) FShown[i] = modes.GetShortcutModeByIndex(i) != TLobbyShortcutModes::SHORTCUTMODE_Hidden;
    ShowAutoStatus();
    Arrange();
}

void TWindowMap::Arrange() {
    // The panels themselves stay held by FPanels, so those left out now can come back with other
    // modes.
    RemoveChildren();
    double y = 0;
    for (int i = 0; i < 3; ++i) {
        if (!FShown[i] || !FPanels[i]) continue;
        // With shown panels 200 and 120 wide, the first stands at x 0 and the second at x 80. If
        // the first is 50 high, the second begins at y 54. Hidden ones take no room.
        FPanels[i]->Move(ShortcutWidth() - FPanels[i]->Width(), y);
        AddChild(FPanels[i]);
        y += FPanels[i]->Height() + GAP_Panels;
    }
}

// Counts only shown panels and gives 0 if there are none. Arrange aligns to this same width, so
// both must pass over the same panels.
double TWindowMap::ShortcutWidth() const {
    double width = 0;
    for (int i = 0; i < 3; ++i)
        if (FShown[i] && FPanels[i]) width = std::max(width, FPanels[i]->Width());
    return width;
}

void TWindowMap::UpdateReturnHomePanel(const QString& title, const QString& detail) {
    // Kept even without looks, since Perform_UIDispatch calls this again with the stored texts.
    FTitle = title;
    FDetail = detail;
    if (!FCaption) return;
    FCaption->SetText(title);
    FQuantity->SetText(detail);
}

void TWindowMap::ShowEffectNotification(quint32 type, bool on) {
    if (type == TYPE_Map_Mail) Mark(FMailGlow, FMail, on);
    else if (type == TYPE_Map_Friend) Mark(FFriendGlow, FFriend, on);
}

void TWindowMap::Update() {
    for (TEffectBaseGlow* glow : {&FMailGlow, &FFriendGlow})
        if (glow->IsRunOver()) glow->Run();
}

void TWindowMap::SetAutoStatus(const TAutoBattle& status) {
    // An unchanged status neither counts as a click nor is told again.
    if (status == FAutoBattle) return;
    Stage::Main().ClickCounts();
    // Stored before it is told: a listener that answers with the same status ends at the
    // comparison above.
    FAutoBattle = status;
    ShowAutoStatus();
    SLobbyNews->AutoBattle.Tell(status);
}

void TWindowMap::EndGoldResurrection() {
    // Changes a copy, so that the other two choices stay and SetAutoStatus still sees a
    // difference.
    TAutoBattle status = FAutoBattle;
    status.GoldResurrection = false;
    SetAutoStatus(status);
}

// A battle can be skipped with the VIP's privilege, or with a card each time.
void TWindowMap::ShowAutoStatus() {
    const bool on[] = {FAutoBattle.On, FAutoBattle.GoldResurrection, FAutoBattle.SkipResurrection};
    for (int i = 0; i < 3; ++i)
        if (FChecks[i]) dynamic_cast<DisplayContainer&>(*FChecks[i]).Child(u"MC_Selected")->SetVisible(on[i]);
    TCharacter& character = *SLogicsCore->Character();
    if (!FChecks[2]) return;
    // One card is enough. ShortcutsSetup calls this too, so the cards are counted anew when the
    // modes are set.
    const bool canSkip =
        character.VipData.ArenaSkip || character.Appliances().GetAllCountByTempletID(CONST_BATTLE::BattleSkipCard) > 0;
    FChecks[2].SetEnabled(canSkip);
    FChecks[2]->SetAlpha(canSkip ? 1 : ALPHA_Off);
}

void TWindowMap::Switch(bool TAutoBattle::*value) {
    // The copy matters: if FAutoBattle were flipped in place, SetAutoStatus would find it equal
    // and neither redraw nor tell anything.
    TAutoBattle status = FAutoBattle;
    status.*value = !(status.*value);
    SetAutoStatus(status);
}

void TWindowMap::ButtonOnEnterMap() { OnOpen(TYPE_Map_EnterWorldMap); }
void TWindowMap::ButtonOnMail() { OnOpen(TYPE_Map_Mail); }
void TWindowMap::ButtonOnQuest() { OnOpen(TYPE_Map_Quest); }
void TWindowMap::ButtonOnFriend() { OnOpen(TYPE_Map_Friend); }

void TWindowMap::ButtonOnSwitchDisplay() {
    const bool show = !SLogicsCore->IsShowAllUser();
    SLogicsCore->SetIsShowAllUser(show);
    // Also put where InitSystemSetup reads it from. Both must change together, or the next setup
    // would bring back the old choice.
    SLogicsCore->AntiAddiction()->SetSwitchDisplay(show);
    Stage::Main().ClickCounts();
    ShowSetup();
    if (OnSwitchDisplay) OnSwitchDisplay(show);
}

void TWindowMap::ButtonOnSwitchSound() {
    SMusicPlayer->SetMute(!SMusicPlayer->Mute());
    Stage::Main().ClickCounts();
    ShowSetup();
}

void TWindowMap::ButtonOnReturnHome() {
    if (OnReturnHome) OnReturnHome();
}
