/*
 * Runs a game of two numbers in which a streak of wins reaches boxes. CheckCanStart decides
 * whether a round may go on, ProcessorOnResult books the result, and BeginAgain clears the round.
 * CurResult must therefore be set before ProcessorOnResult and kept until BeginAgain has read it.
 * WinCount and BoxList outlive the round; Status is derived from them and from the round's
 * numbers.
 */
#include "Logics/Exercise/Dice/TDice.h"

bool TDice::IsBoxCanOpen() const {
    return std::ranges::any_of(BoxList, [](const TDiceBox& box) { return box.Status == TDiceBox::STATUS_Reached; });
}
bool TDice::MustOpenBoxes() const {
    // Boxes can wait at any count, but the player is made to open them only at the counts in
    // WIN_COUNT_VEC.
    return std::ranges::find(WIN_COUNT_VEC, WinCount) != std::end(WIN_COUNT_VEC) && IsBoxCanOpen();
}

// A box that was reached stays so when the streak ends. One that was opened can be won again.
void TDice::ChangeBoxStatus() {
    for (TDiceBox& box : BoxList) {
        const bool opened = box.Status == TDiceBox::STATUS_Opened;
        // STATUS_Opened is kept while the streak lasts, or the same box would be reached again at
        // each win.
        if (WinCount >= box.NeedWinCount) box.Status = opened ? TDiceBox::STATUS_Opened : TDiceBox::STATUS_Reached;
        else if (opened) box.Status = TDiceBox::STATUS_Far;
    }
}

void TDice::GetBox() {
    for (TDiceBox& box : BoxList)
        if (box.Status == TDiceBox::STATUS_Reached)
            box.Status = WinCount >= box.NeedWinCount ? TDiceBox::STATUS_Opened : TDiceBox::STATUS_Far;
}

void TDice::CheckStatus() {
    // Follows the course of a round: no number, one number, then a result. With both numbers but
    // no result, Status stays as it was.
    if (FirstNumber.isEmpty()) Status = MustOpenBoxes() ? NEED_GET_REWARD : NOT_BEGIN;
    else if (SecondNumber.isEmpty()) Status = WAIT_FOR_SELECT;
    else if (CurResult != RESULT_NONE) Status = GET_RESULT;
    ChangeBoxStatus();
}

bool TDice::CheckCanStart() {
    // Comes first, so that even after a win no round starts while boxes have to be opened.
    if (MustOpenBoxes()) {
        Status = NEED_GET_REWARD;
        return false;
    }
    if (CurResult == RESULT_WIN || CurResult == RESULT_NONE) return true;
    // Wins and rounds without a result have returned above; a loss waits for its own answer, and
    // any other result for the reward.
    Status = CurResult == RESULT_LOSE ? WAIT_FOR_WRONG : NEED_GET_REWARD;
    return false;
}

void TDice::ProcessorOnResult() {
    if (CurResult == RESULT_WIN) ProcessorOnWin();
    else ProcessorOnLose();
}

// A win beyond the last box begins a new cycle.
void TDice::ProcessorOnWin() {
    const bool over = !BoxList.isEmpty() && WinCount == BoxList.last().NeedWinCount;
    // With the last box at 10 wins, a win at 9 gives 10 and the next gives 1, as it counts for the
    // new cycle. Opened boxes that need more than 1 then become far again.
    WinCount = over ? 1 : WinCount + 1;
    // Must come before CheckStatus, which may ask MustOpenBoxes and would miss a box reached by
    // this very win.
    ChangeBoxStatus();
    CheckStatus();
}
// Leaves WinCount as it is and only brings Status and the boxes up to date.
void TDice::ProcessorOnLose() { CheckStatus(); }

void TDice::BeginAgain() {
    // Must come before ResetData, which clears CurResult; otherwise a win would end in NOT_BEGIN
    // too.
    Status = CurResult == RESULT_WIN ? BEGIN_GAME_AGAIN : NOT_BEGIN;
    ResetData();
}

void TDice::ResetData() {
    FirstNumber.clear();
    SecondNumber.clear();
    CurResult = RESULT_NONE;
    ChoiceType = CHOICE_NONE;
}

bool TDice::CheckMoney(qint32 kind) const {
    // A wrong guess costs nothing while CanBeWrong is above 0. Any other kind is taken as a throw,
    // which is free while Life lasts.
    if (kind == GOLD_FOR_WRONG) return IsGoldEnough(CanBeWrong > 0 ? 0 : WrongGold);
    return IsGoldEnough(Life > 0 ? 0 : DiceGold);
}

qint32 TDice::GetBarIndex() const {
    const qint32 hundreds = WinCount / 100;
    // The first two hundreds share bar 0: 0 to 199 wins give 0, 250 give 1 and 300 give 2.
    return hundreds >= 1 ? hundreds - 1 : hundreds;
}
