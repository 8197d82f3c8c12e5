/*
 * Holds what the tournament's first screen knows besides the model: a phase for each round and
 * whether signing up is possible. The setters all go through Set, which redraws on a change, so
 * they can be called again with the same value at no cost. The buttons keep no state; they pass a
 * constant for the round or war to the callbacks. Those must be assigned before a click, as
 * calling an empty std::function throws.
 */
#pragma once

#include "Processors/Game/Lobby/Guild/TopOrganization/TTournamentScreen.h"

// The tournament's first screen: how the player's guild stands in each of the three rounds, and the ways into them.
class TProcessorWindowTopOrganization : public TTournamentScreen {
public:
    std::function<void(quint32 war)> OnOpenWarUI;
    // ApplyOnClick also gets TYPE_GVG3_LastRanking, from the button for last week, so its receiver
    // has to tell that apart from submitting a line-up.
    std::function<void(quint32 round)> JoinOnClick, ApplyOnClick;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

    // Where the week stands in each round.
    void OpenButtonStatus(quint32 phase) { Set(FPhase, phase); }
    void OpenGVG2ButtonStatus(quint32 phase) { Set(FGVG2Phase, phase); }
    void UpdateGVG3UI(quint32 phase) { Set(FGVG3Phase, phase); }
    void SetButtonStatues(bool enabled) { Set(FCanSignUp, enabled); } // they rest while a sign-up is on its way

private:
    struct TRound {
        Ptr<TextField> Status, LineUp, Note;
        TUIButton Join, Apply, Report;
    };
    // The exchange stores the new value before the comparison, so UpdateUI already reads it. Going
    // from 0 to 2 draws; setting 2 again doesn't.
    template <class T> void Set(T& field, T value) {
        if (std::exchange(field, value) != value) UpdateUI();
    }
    void ShowLocal();
    void ShowGVG2();
    void ShowGVG3();
    void ShowSignUp(TRound& round, bool isOpen, bool hasJoined, bool hasSubmitted) const;

    void AskLineUp(quint32 round) {
        // The round is captured by value, since the answer may come after this function has
        // returned.
        OnAsk(STRING_TOPORGANIZATION::STRING_ApplyConfirm, [this, round] { ApplyOnClick(round); });
    }
    void ButtonOnJoin() { JoinOnClick(CONST_TOPORGANIZATION::TYPE_GVG1_Join); }
    void ButtonOnApply() { AskLineUp(CONST_TOPORGANIZATION::TYPE_GVG1_Join); }
    void ButtonOnReport() { OnOpenWarUI(CONST_TOPORGANIZATION::TYPE_LocalServer); }
    void ButtonOnGVG2Join() { JoinOnClick(CONST_TOPORGANIZATION::TYPE_GVG2_Join); }
    void ButtonOnGVG2Apply() { AskLineUp(CONST_TOPORGANIZATION::TYPE_GVG2_Join); }
    void ButtonOnGVG2Report() { OnOpenWarUI(CONST_TOPORGANIZATION::TYPE_CrossServerFirst); }
    void ButtonOnGVG3() { OnOpenWarUI(CONST_TOPORGANIZATION::TYPE_CrossServerFinal); }
    void ButtonOnLastWeek() { ApplyOnClick(CONST_TOPORGANIZATION::TYPE_GVG3_LastRanking); }

    Ptr<TextField> FOrganization, FRank;
    TRound FLocal, FGVG2, FGVG3;
    quint32 FPhase = 0, FGVG2Phase = 0, FGVG3Phase = 0;
    bool FCanSignUp = true;
};
