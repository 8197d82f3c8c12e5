#pragma once

#include "Foundation/Common/THint.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Tween.h"
#include "Utilities/Skin.h"

class TDice;

// The table of the game with the dice: two throws under their cups, and what the player can do now.
class TUITable : public TUIComponent {
public:
    std::function<void()> OnStart;   // a new round, which may cost something
    std::function<void()> OnContiue; // the next one after a won round
    std::function<void()> OnChoice;  // the model has his ChoiceType
    std::function<void()> OnLose;    // he wants to go on, but has lost: does he buy the round back?
    std::function<void()> OnResultMovieEnd;
    std::function<void(const THint&)> TipOnOver;
    std::function<void()> TipOnOut;

    void Perform_UIDispatch(TimelineClip* clip);
    void SetWaits(bool waits); // for the server: nothing can be done meanwhile

    void UpdateUI();
    void UpdateTxt();
    void UpdateBtn();

    // The first throw, and the second one, with which the round is decided.
    void PlayCupMovie() { Shake(0); }
    void StopCupMovie();
    void PlayResultMovie();
    void StopResultMovie();

private:
    static constexpr int THROWS = 2, DICE = 3;
    struct TThrow {
        Ptr<TimelineClip> Cup, Dice[DICE];
        Ptr<TextField> Sum;
    };
    static TDice& Dice();
    bool Moves() const { return FMovie && FMovie->Running(); }
    void Shake(int thrown);
    void ShowThrow(int thrown, const QList<qint32>& numbers);
    void ResultOnEnd();
    void ButtonOnStart();
    void ButtonOnSmall() { Choose(0); }
    void ButtonOnBig() { Choose(1); }
    void Choose(qint32 side);
    void SecondOnOver();
    void SecondOnOut() { TipOnOut(); }

    TThrow FThrows[THROWS];
    int FCovered = -1; // the throw whose cup moves
    Ref<Motion> FMovie;
    bool FWaits = false;
    TUIButton FStart, FSmall, FBig;
    Ptr<TextField> FLife, FDialog;
    Ptr<TimelineClip> FResult;
};
