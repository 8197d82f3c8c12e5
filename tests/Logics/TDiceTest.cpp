/*
 * Drives the dice game through its wins, losses, boxes and prices by setting the fields of one
 * TDice directly, without playing a round. A test picks box states and a win count, calls one step
 * of the logic and compares the statuses left behind. A box status of 0 stands for a reward still
 * to be collected.
 */
#include "Logics/Exercise/Dice/TDice.h"

#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
struct TDiceTest : Game {
    // Boxes for 1, 50 and 100 wins.
    void Boxes(qint8 first, qint8 second, qint8 third) {
        Dice->BoxList = {{1, 1, 1, first, 0}, {2, 50, 1, second, 0}, {3, 100, 1, third, 0}};
    }
    QList<int> Statuses() const {
        QList<int> statuses;
        for (const TDiceBox& box : Dice->BoxList) statuses += box.Status;
        return statuses;
    }
    Ref<TDice> Dice = Create<TDice>();
};

TEST_F(TDiceTest, AWinBeyondTheLastBoxBeginsACycle) {
    Boxes(1, 1, 1);
    Dice->WinCount = 100;
    Dice->CurResult = TDice::RESULT_WIN;
    Dice->ProcessorOnResult();
    // The win after the 100th starts the count at 1 instead of 101, and the loss that follows
    // leaves that 1 alone.
    EXPECT_EQ(Dice->WinCount, 1);
    EXPECT_EQ(Statuses(), QList<int>({1, -1, -1})) << "those above can be won again";
    Dice->CurResult = TDice::RESULT_LOSE;
    Dice->ProcessorOnResult();
    EXPECT_EQ(Dice->WinCount, 1);
}

TEST_F(TDiceTest, AReachedBoxOutlivesTheStreak) {
    Boxes(0, 0, -1);
    Dice->WinCount = 1;
    Dice->ChangeBoxStatus();
    EXPECT_EQ(Statuses(), QList<int>({0, 0, -1}));
    // One win reaches the first box only, yet the second keeps its 0. GetBox settles both: the
    // first becomes 1 and the second returns to -1.
    Dice->GetBox();
    EXPECT_EQ(Statuses(), QList<int>({1, -1, -1}));
}

TEST_F(TDiceTest, BoxesComeFirstAtTheEndOfACycle) {
    Dice->ResetData();
    for (const auto& [wins, box, status] : std::initializer_list<std::tuple<int, qint8, int>>{
             {0, 0, TDice::NEED_GET_REWARD},
             {50, 0, TDice::NOT_BEGIN},
             {100, 0, TDice::NEED_GET_REWARD},
             {100, 1, TDice::NOT_BEGIN},
         }) {
        // An uncollected first box stops the game at 0 and at 100 wins, but at 50 the streak may
        // go on.
        Boxes(box, 1, 1);
        Dice->WinCount = wins;
        Dice->CheckStatus();
        EXPECT_EQ(Dice->Status, status) << wins;
    }
    Boxes(1, 1, 0);
    Dice->WinCount = 100;
    Dice->CurResult = TDice::RESULT_LOSE;
    EXPECT_FALSE(Dice->CheckCanStart());
    EXPECT_EQ(Dice->Status, TDice::NEED_GET_REWARD);
    // Collecting the last box isn't enough after a loss at 100 wins: the status moves to
    // WAIT_FOR_WRONG, and BeginAgain has to follow.
    Dice->GetBox();
    EXPECT_FALSE(Dice->CheckCanStart());
    EXPECT_EQ(Dice->Status, TDice::WAIT_FOR_WRONG);
    Dice->BeginAgain();
    EXPECT_TRUE(Dice->CheckCanStart());
}

TEST_F(TDiceTest, CertificatesCountAsGold) {
    const auto own = [](qint32 gold, qint32 certificates) {
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, gold);
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, certificates);
    };
    Dice->DiceGold = Dice->WrongGold = 50;
    // The sum is compared with the price of 50, so 30 + 20 suffices and 30 + 19 doesn't.
    own(30, 20);
    EXPECT_TRUE(Dice->CheckMoney(TDice::GOLD_FOR_LIFE));
    own(30, 19);
    EXPECT_FALSE(Dice->CheckMoney(TDice::GOLD_FOR_LIFE));
    EXPECT_FALSE(Dice->CheckMoney(TDice::GOLD_FOR_WRONG));
    // One Life and one CanBeWrong pass the checks although the sum is still 49.
    Dice->Life = Dice->CanBeWrong = 1;
    EXPECT_TRUE(Dice->CheckMoney(TDice::GOLD_FOR_LIFE));
    EXPECT_TRUE(Dice->CheckMoney(TDice::GOLD_FOR_WRONG));
}
} // namespace
