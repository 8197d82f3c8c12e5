#pragma once

#include "Logics/Exercise/Boxes.h"

// A way of boxes, one for each day, on which the player goes on.
class TSignTrack : public TBaseActivity {
public:
    static constexpr qint32 MAX_COUNT = 50;
    static constexpr qint32 GAME_STATUS_NORMAL = 0;
    static constexpr qint32 GAME_STATUS_END = 1;
    void Construct() { BoxList = Boxes::Make(MAX_COUNT); }

    qint32 GameStatus = GAME_STATUS_NORMAL;
    qint32 SignStatus = 0;
    qint32 CurIndex = 0; // where the player stands
    TBoxes BoxList;

    // The next box of type 2, or the last one when the player is there; -1: none.
    qint32 GetNextBoxIndex() const;

    void Parts(TEventParts& parts) override { parts.Signs(BoxList, CurIndex, SignStatus).Costs(PlayPrice); }
};

// One on which days that were missed can be made up for. A box is signed at status 1, missed or to come at 0.
class TDailySignTrack : public TSignTrack {
public:
    void Construct() {
        TSignTrack::Construct();
        RewardBoxList = Boxes::Make(MAX_COUNT);
    }

    TBoxes RewardBoxList;
    qint32 NeedMoney = 0, GetMoney = 0;
    qint32 ContinueDays = 0;
    qint32 SendMailHour = 0;
    qint32 CanReturn = 0;

    qint32 GetResidue() const; // days missed
    qint32 GetSignedNum() const;
    Ptr<TBaseBox> GetResidueBaseBox() const; // the first day missed
    void ChangeSignStatus();                 // to that of the box where the player stands
    void ChangeStatus() override { ChangeSignStatus(); }
    bool CanCollect() override { return SignStatus != 1; }

    void Parts(TEventParts& parts) override {
        parts.Signs(BoxList, CurIndex, SignStatus).SignedAt(1).Costs(NeedMoney).Gives(ContinueDays);
        parts.Gifts(RewardBoxList).For(UNIT_Days, ContinueDays);
    }

private:
    TBoxes Missed() const;
};
