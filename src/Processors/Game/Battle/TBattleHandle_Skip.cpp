/*
 * Decides whether a battle can be cut short, and at what price. A choice stored per battle type
 * counts before the fight; during it, ButtonSkipOnClick ends the battle at once for a sufficient
 * VIP level and otherwise asks for a card. The card is only requested through UseSkipCardReq;
 * nothing here lowers the count.
 */
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Battle/TBattleHandle.h"
#include "Processors/Game/Windows/TUIWindowBattleSkip.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_BATTLE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

namespace {
const TVip& Vip() { return SLogicsCore->Character()->VipData; }
} // namespace

bool TBattleHandle::CheckBattleSkip() const {
    return BattleType() != 0 && TUIWindowBattleSkip::GetBattleSkipStatus(BattleType());
}

// Behind a skipped battle's closing window: small, so that it is out of focus when it is stretched.
void TBattleHandle::ShowPlace() {
    constexpr double scale = 0.08;
    // At 0.08 a width of 1000 shrinks to 80, and the scale of 1 / 0.08 = 12.5 brings it back to
    // 1000. A battle that isn't skipped clears the picture.
    FPlace->SetPicture(CheckBattleSkip() ? Create<Picture>(GetStage()->Snapshot(scale)) : nullptr);
    FPlace->SetScaleX(1 / scale);
    FPlace->SetScaleY(1 / scale);
}

quint32 TBattleHandle::GetSkipCardNum() const {
    return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(CONST_BATTLE::BattleSkipCard);
}

void TBattleHandle::SetupSkip() {
    TGameUtil::setButtonMode(FButtonSkip, Rule().MaySkip(Vip()) || GetSkipCardNum() > 0);
}

// Free from a VIP level on; below it a card is used up, and the server says when the battle ends.
void TBattleHandle::ButtonSkipOnClick() {
    const qint32 level = Rule().OpenLevel(Vip());
    if (qint32(Vip().VipLevel) >= level) return EndBattle();
    const quint32 cards = GetSkipCardNum();
    if (cards == 0) return;
    if (FStatus.SkipResurgence) {
        // NegotiateBrforeBattleF comes here before each step, so the flag lets only the first call
        // send a request. LoadResourcesEnd clears it for the next play.
        if (!std::exchange(FIsCardAsked, true)) ConfirmationOnOk();
        return;
    }
    FUIWindowConfirmation->SetText(TUtilityString::Format(STRING_BATTLE::STRINGS_UseSkipCardReq, cards, level));
    FUIWindowConfirmation->SetVisible(true);
}

void TBattleHandle::ConfirmationOnOk() {
    // The answer may come after the battle has ended, when a card would be spent for nothing.
    if (FState != Playing) return;
    if (UseSkipCardReq) UseSkipCardReq(CONST_BATTLE::BattleSkipCard, 1);
}

// Before each step of a battle.
void TBattleHandle::NegotiateBrforeBattleF() {
    if (FStatus.SkipResurgence) ButtonSkipOnClick();
}

void TBattleHandle::ButtonSkipOnMove() {
    const qint32 level = Rule().OpenLevel(Vip());
    // These are the conditions under which a click achieves nothing; they must stay in step with
    // ButtonSkipOnClick.
    if (qint32(Vip().VipLevel) >= level || GetSkipCardNum() > 0) return;
    THint hint;
    hint.SetCaption(STRING_BATTLE::STRINGS_CanNotSkip +
                    STRING_COMMON::COMMON_OPENVIPTIP.Replaced(u"%count%", QString::number(level)));
    FOverlayers->ShowHint(hint);
}
