/*
 * Turns the counts and scores of the December parts into boxes, gifts and a hero to collect.
 * ChangeStatus can run at any time, as it only compares totals; CheckStatus adds to a score and so
 * must run once for each throw.
 */
#include "Logics/Exercise/DecActive/TDecActiveDatas.h"

#include "Logics/Exercise/Boxes.h"

void TDecActive1::ChangeStatus() { Boxes::Unlock(BoxList, Count); }

bool TDecActive2::CanCollect() { return Boxes::Any(TreeItems) || (LuckyBox && LuckyBox->Count > 0); }

void TDecActive3::CheckStatus() {
    const auto ball = NeedScore.value(BallIndex);
    // A boss beyond the ball's list adds 0.
    if (ball) ConsumeScore += ball->ExchangeVect.value(BossIndex);
    // Stops at a Price of 0 too, by which the lines below would divide.
    if (!Gift || Gift->Price <= 0 || ConsumeScore < Gift->Price) return;
    // A score of 250 at a Price of 100 earns two gifts and leaves 50 towards the next. The gifts
    // must be counted before the remainder overwrites the score.
    Gift->Count += ConsumeScore / Gift->Price;
    ConsumeScore %= Gift->Price;
}

void TDecActive3::ChangeStatus() { Boxes::Unlock(ShopRewardItems, ShopExchangePoint); }

void TDecActive4::ChangeStatus() { Boxes::UnlockAgain(Hero, ScoreB); }
