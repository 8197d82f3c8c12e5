/*
 * Runs the table of the dice game: it shows two throws, the texts and the buttons, all derived
 * from the dice model and from whether a cup is moving. Shake() covers a throw and waits; at the
 * end StopCupMovie() uncovers the first throw, or ResultOnEnd() the second, and the table is drawn
 * again. Clicks are checked against the model and handed to the owner through callbacks, which
 * also hears when the result has been shown.
 */
#include "Processors/Game/Lobby/Events/Dice/TUITable.h"

#include "Logics/Exercise/Dice/TDice.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_DICE.h"

#include <numeric>

using namespace STRING_DICE;

namespace {
constexpr double DURATION_Cup = 1200; // ms
enum { DIALOG_Begin, DIALOG_Choose, DIALOG_Won, DIALOG_Lost, DIALOG_Boxes };
} // namespace

TDice& TUITable::Dice() { return *SLogicsCore->Dice(); }

void TUITable::Perform_UIDispatch(TimelineClip* clip) {
    const Skin skin(clip, this);
    for (int i = 0; i < THROWS; ++i) {
        const Skin part = skin.In(u"MC_Throw"_s, i);
        for (int k = 0; k < DICE; ++k) part.Clip(u"MC_Die%1"_s.arg(k), FThrows[i].Dice[k]);
        part.Clip(u"MC_Cup"_s, FThrows[i].Cup);
        part.Text(u"TF_Sum"_s, FThrows[i].Sum);
    }
    skin.Button<&TUITable::ButtonOnStart>(u"BTN_Start"_s, FStart);
    skin.Button<&TUITable::ButtonOnSmall>(u"BTN_Small"_s, FSmall);
    skin.Button<&TUITable::ButtonOnBig>(u"BTN_Big"_s, FBig);
    TimelineClip* second = skin.Clip(u"MC_Throw1"_s);
    second->On<&TUITable::SecondOnOver>(Pointer::RollOver, this);
    second->On<&TUITable::SecondOnOut>(Pointer::RollOut, this);
    skin.Text(u"TF_Life"_s, FLife);
    skin.Text(u"TF_Dialog"_s, FDialog);
    skin.Clip(u"MC_Result"_s, FResult);
    UpdateUI();
}

void TUITable::SetWaits(bool waits) {
    // The texts do not depend on waiting, so only the buttons are updated.
    FWaits = waits;
    UpdateBtn();
}

// --- What it shows

void TUITable::UpdateUI() {
    ShowThrow(0, Dice().FirstNumber);
    ShowThrow(1, Dice().SecondNumber);
    UpdateTxt();
    UpdateBtn();
}

void TUITable::ShowThrow(int thrown, const QList<qint32>& numbers) {
    const TThrow& place = FThrows[thrown];
    // The numbers may be in the model while the cup still shakes; the dice and the sum stay hidden
    // until it stops. At -1 neither throw is covered.
    const bool covered = FCovered == thrown;
    place.Cup->SetVisible(covered || numbers.isEmpty());
    for (int i = 0; i < DICE; ++i) {
        place.Dice[i]->SetVisible(!covered && i < numbers.size());
        // The number is also the frame of the die. A missing number falls back to frame 1, on a
        // die that has just been hidden.
        place.Dice[i]->GoToAndStop(numbers.value(i, 1));
    }
    place.Sum->SetText(
        covered || numbers.isEmpty() ? QString() : FORMAT_Sum.Arg(std::accumulate(numbers.begin(), numbers.end(), 0)));
}

void TUITable::UpdateTxt() {
    const TDice& dice = Dice();
    FLife->SetText(dice.Life > 0 ? FORMAT_Free.Arg(dice.Life) : FORMAT_Price.Arg(dice.DiceGold));
    // The status alone is not enough: while a cup moves, the verdict is held back so that it does
    // not give the throw away.
    const bool decided = dice.Status == TDice::GET_RESULT && !Moves(), won = dice.CurResult == TDice::RESULT_WIN;
    FResult->SetVisible(decided);
    FResult->GoToAndStop(won ? 1 : 2);
    // The first match counts: waiting boxes come before everything else, even a moving cup, and
    // the lines for won and lost are reached only once the round is decided.
    FDialog->SetText(dice.DialogList.value(dice.Status == TDice::NEED_GET_REWARD              ? DIALOG_Boxes
                                           : dice.Status == TDice::WAIT_FOR_SELECT || Moves() ? DIALOG_Choose
                                           : !decided                                         ? DIALOG_Begin
                                           : won                                              ? DIALOG_Won
                                                                                              : DIALOG_Lost));
}

void TUITable::UpdateBtn() {
    const TDice& dice = Dice();
    // A moving cup blocks the buttons just as waiting for the server does.
    const bool rests = FWaits || Moves(), chooses = dice.Status == TDice::WAIT_FOR_SELECT;
    FStart->SetVisible(!chooses);
    FStart.SetEnabled(!rests && dice.Status != TDice::NEED_GET_REWARD);
    FStart.SetCaption(dice.Status == TDice::BEGIN_GAME_AGAIN || dice.CurResult == TDice::RESULT_WIN ? STRING_Continue
                      : dice.CurResult == TDice::RESULT_LOSE                                        ? STRING_Next
                                                                                                    : STRING_Start);
    // These two take turns with the start button: they are seen only while a side is to be chosen.
    for (TUIButton* button : {&FSmall, &FBig}) {
        (*button)->SetVisible(chooses);
        button->SetEnabled(!rests);
    }
}

// --- The throws

void TUITable::Shake(int thrown) {
    FCovered = thrown;
    FThrows[thrown].Cup->GoToAndPlay(1);
    // The wait, not the cup's own animation, decides when the throw is over. FMovie is cleared
    // first in the callback, so that Moves() is false for the updates that follow.
    FMovie = Tweens::Wait(this, DURATION_Cup, [this, thrown] {
        FMovie = nullptr;
        if (thrown == 0) StopCupMovie();
        else ResultOnEnd();
    });
    // Comes after FMovie is set, so that UpdateBtn() sees the movement and disables the buttons.
    UpdateUI();
}

void TUITable::StopCupMovie() {
    FThrows[0].Cup->GoToAndStop(1);
    FCovered = -1;
    // The model checks its status before the table is drawn, because the texts and buttons are
    // chosen by it.
    Dice().CheckStatus();
    UpdateUI();
}

// The result counts at once, also if he closes the window before he has seen it.
void TUITable::PlayResultMovie() {
    Dice().ProcessorOnResult();
    Shake(1);
}
void TUITable::StopResultMovie() {
    // Takes the same step in the model as PlayResultMovie() but skips the shaking; the owner is
    // still told of the end.
    Dice().ProcessorOnResult();
    ResultOnEnd();
}

void TUITable::ResultOnEnd() {
    FThrows[1].Cup->GoToAndStop(1);
    FCovered = -1;
    UpdateUI();
    // Called last, so the owner finds the second throw uncovered and the table up to date.
    OnResultMovieEnd();
}

// --- What the player does

void TUITable::ButtonOnStart() {
    TDice& dice = Dice();
    // Read before CheckCanStart() and BeginAgain(), so that the callback is chosen by the status
    // at the click. After a win BeginAgain() runs and OnContiue follows; a start that is tried
    // again goes to OnContiue without it; other starts go to OnStart.
    const bool again = dice.Status == TDice::BEGIN_GAME_AGAIN; // it was refused before
    if (dice.CheckCanStart()) {
        const bool won = dice.CurResult == TDice::RESULT_WIN;
        if (won) dice.BeginAgain();
        return won || again ? OnContiue() : OnStart();
    }
    if (dice.Status == TDice::WAIT_FOR_WRONG) return OnLose();
    // No start and nothing to buy back: the texts and buttons are set again to match the model
    // after the check.
    UpdateTxt();
    UpdateBtn();
}

void TUITable::Choose(qint32 side) {
    // The side is 0 for small and 1 for big, and is stored before the callback, which takes no
    // argument.
    Dice().ChoiceType = side;
    OnChoice();
}

void TUITable::SecondOnOver() {
    THint hint;
    hint.SetCaption(HINT_Second);
    TipOnOver(hint);
}
