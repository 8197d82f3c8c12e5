#pragma once

#include "Processors/Game/Windows/TUIWindowBattleSkip.h"

// Before a fight: does the player want to skip it? Both answers begin it. He is asked until he ticks that he knows, and
// his last answer for that type of battle counts from then on.
//
//     FAskWatch.Ask(Parent(), BattleType_WorldMatch, [this] { Fight(); });
class TUIAskWatch {
public:
    void Ask(TUIComponent* parent, qint32 battleType, std::function<void()> fight) {
        if (!FDialog) {
            FDialog = Create<TUIWindowBattleSkip>(parent);
            FDialog->Perform_UIDispatch();
        }
        if (FDialog->IsSelected()) return fight();
        const auto answer = [battleType, fight = std::move(fight)](bool skip) {
            return [=](auto*) {
                TUIWindowBattleSkip::SetBattleSkipStatus(skip, battleType);
                TUIWindowBattleSkip::SetIsClickSkip(skip);
                fight();
            };
        };
        FDialog->OnOK = answer(true);
        FDialog->OnCancel = answer(false);
        FDialog->SetVisible(true);
    }
    void Hide() { // no fight
        if (FDialog) FDialog->SetVisible(false);
    }

private:
    Ref<TUIWindowBattleSkip> FDialog;
};
