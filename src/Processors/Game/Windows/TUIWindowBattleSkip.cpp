/*
 * A confirmation that sets its fixed question whenever it shows, beside a skip answer for each
 * battle type and one click flag. These lie in a store outside the dialog, so its instances share
 * them. Showing or hiding the dialog doesn't change them; that takes the setters.
 */
#include "Processors/Game/Windows/TUIWindowBattleSkip.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"

using namespace CONST_SYSTEMLANGUAGE;

namespace {

struct TBattleSkips {
    std::map<qint32, bool> BattleSkipStatus;
    bool IsClickSkip = false;
};
constexpr Single<TBattleSkips> SBattleSkips;
} // namespace

void TUIWindowBattleSkip::Perform_UIDispatch() {
    Centre();
    TUtilityUIWindow::SetupWindowConfirmation(this);
    SetCheckBox(true);
}

void TUIWindowBattleSkip::SetVisible(bool visible) {
    // Without a scene there is no text field yet to write to.
    if (visible && FScene) SetText(TUtilityString::GetText(STRING_BattleSkip));
    TUIWindowConfirmation::SetVisible(visible);
}

bool TUIWindowBattleSkip::GetBattleSkipStatus(qint32 battleType) {
    const auto& answers = SBattleSkips->BattleSkipStatus;
    // Looked up with find, so that asking adds no entry; an unknown type counts as not skipped.
    const auto found = answers.find(battleType);
    return found != answers.end() && found->second;
}

void TUIWindowBattleSkip::SetBattleSkipStatus(bool skip, qint32 battleType) {
    SBattleSkips->BattleSkipStatus[battleType] = skip;
}

bool TUIWindowBattleSkip::IsClickSkip() { return SBattleSkips->IsClickSkip; }

void TUIWindowBattleSkip::SetIsClickSkip(bool skip) { SBattleSkips->IsClickSkip = skip; }
