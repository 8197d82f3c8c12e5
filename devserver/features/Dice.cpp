/*
 * Runs a weekly dice game in which the player guesses whether a second throw will add up to less
 * or more than the first. Start makes the first throw, Choose makes the second and settles the
 * round, and after a loss BuyWrong either saves the series or gives it up. The series opens boxes,
 * which GetReward empties. The two throws in TDice tell the stage of the round: both empty before
 * it, only the first filled while a guess is awaited, both filled once it is decided. Each step
 * checks this stage and refuses if called out of turn.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Events/Dice/DicePackets.h"
#include "devserver/EventWeeks.h"
#include "devserver/GiftGold.h"
#include "devserver/GoldEvents.h"
#include "devserver/Ladders.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

#include <numeric>

using namespace CONST_NETWORK;

namespace {
constexpr qint32 FREE_Rounds = 5, FREE_Wrong = 1, DICE = 3, LINES_Log = 50;

// The game as the player has it, by the same rules.
struct TGame {
    // Holds the rules and the state of the round together; the constructor sets prices and boxes,
    // and Fields passes on the saved part.
    Ref<TDice> Dice = Create<TDice>();
    qint32 Best = 0; // the longest series of the week

    TGame() {
        TDice& dice = *Dice;
        dice.ResetData();
        dice.DiceGold = 20;
        dice.WrongGold = 30;
        dice.WinPrice = 50;
        dice.BoxList = {{1, 1, 1, -1, 14100001},   {2, 2, 1, -1, 14100002},  {3, 3, 1, -1, 14110004},
                        {4, 5, 1, -1, 14100006},   {5, 8, 1, -1, 14110002},  {6, 12, 1, -1, 14110003},
                        {7, 20, 1, -1, 14110005},  {8, 35, 1, -1, 14100004}, {9, 60, 1, -1, 14110011},
                        {10, 100, 1, -1, 14111311}};
        NewDay();
    }
    // Only the free rounds and the free mistake are renewed. The series, the boxes and a round
    // under way go on into the next day.
    void NewDay() {
        Dice->Life = FREE_Rounds;
        Dice->CanBeWrong = FREE_Wrong;
    }
    void Fields(FieldVisitor& v) {
        Dice->Fields(v);
        v("Best", Best);
    }
    static TGame& Of(Player& player) { return player.State<TGame>(u"Dice"_s); }
};
TDice& DiceOf(Player& player) { return *TGame::Of(player).Dice; }

// One line comes in at a time, so dropping a single old one is enough to stay within the limit.
template <class T> void Note(QList<T>& log, const T& entry) {
    log += entry;
    if (log.size() > LINES_Log) log.removeFirst();
}

qint32 SumOf(const QList<qint32>& thrown) { return std::accumulate(thrown.begin(), thrown.end(), 0); }
// One whose sum suits.
template <class F> QList<qint32> Throw(F suits) {
    // The upper bound is excluded, so each die shows 1 to 6. It throws until the sum suits, so the
    // condition must be possible for three dice, that is for some sum from 3 to 18, or the loop
    // never ends.
    QList<qint32> thrown(DICE);
    do
        for (qint32& number : thrown) number = Random::Source().bounded(1, 7);
    while (!suits(SumOf(thrown)));
    return thrown;
}

QList<TDiceRank> Ranking(Player& player) {
    const TGame& game = TGame::Of(player);
    // The running series counts too if it is longer than the best one recorded.
    QList<TDiceRank> ranking{{0, 0, player.Character.NickName, quint32(std::max(game.Best, game.Dice->WinCount))}};
    quint32 wins = 40;
    // The nine rivals get 36, 32 and so on down to 4 wins. There must be at least nine of them, as
    // first requires it.
    for (const auto& rival : RivalPlayers(player).first(9)) ranking += {0, rival.Identifier, rival.Name, wins -= 4};
    // The player was put in first and the sort is stable, so he stands above a rival with the same
    // number of wins.
    std::ranges::stable_sort(ranking, std::greater(), &TDiceRank::WinCount);
    return ranking;
}

void SendGame(GamePlayer& connection, bool withLogs) {
    Player& player = Player::Of(connection);
    TDice& dice = DiceOf(player);
    dice.BeginTime = qint32(EventWeek().Begin);
    dice.EndTime = qint32(EventWeek().End);
    dice.RankList = Ranking(player);
    dice.DescList = {u"Com a vitória certa você não erra: cada palpite custa %1 de ouro. Ligar?"_s.arg(dice.WinPrice),
                     u"Rodada %0: "_s, u"derrota"_s, u"vitória"_s};
    dice.DialogList = {u"Os dados esperam. Vamos jogar?"_s, u"O segundo lance vai somar menos ou mais?"_s,
                       u"Acertou! Continue a série, e as caixas são suas."_s,
                       u"Errou! Mas a rodada pode ser comprada de volta."_s, u"Abra primeiro as suas caixas."_s};
    // The player's own state is what is sent, so the logs are set aside, emptied for the message
    // and put back afterwards. Without that they would be lost.
    const auto won = dice.DiceLogList;
    const auto rounds = dice.AutoDiceLog;
    if (!withLogs) {
        dice.DiceLogList.clear();
        dice.AutoDiceLog.clear();
    }
    connection.Send(PACKETID_SC_Dice_LoadInfoRet, 0, dice);
    dice.DiceLogList = won;
    dice.AutoDiceLog = rounds;
}

void Require(bool allowed) {
    if (!allowed) throw Refusal{Refusal::Failed};
}

// After a won round the next one is free.
TDiceThrow Start(Player& player) {
    TDice& dice = DiceOf(player);
    // A new throw is refused while the first one still waits for a guess.
    Require(dice.FirstNumber.isEmpty() || !dice.SecondNumber.isEmpty());
    Require(dice.CheckCanStart());
    // The order decides who pays: a won round leads on without touching Life, then the free rounds
    // are used up, and only then does it cost DiceGold.
    if (dice.CurResult == TDice::RESULT_WIN) dice.BeginAgain();
    else if (dice.Life > 0) --dice.Life;
    else PayWithGifts(player, quint32(dice.DiceGold));
    // Allows sums from 5 to 16, so a lower and a higher second throw are both possible. At 3 or 18
    // one side couldn't be reached, and a sure win on it would throw forever.
    dice.FirstNumber = Throw([](qint32 sum) { return sum > DICE + 1 && sum < 6 * DICE - 1; });
    return {dice.FirstNumber, dice.Life};
}

TDiceOutcome Choose(Player& player, const TDiceChoice& choice) {
    TDice& dice = DiceOf(player);
    Require(!dice.FirstNumber.isEmpty() && dice.SecondNumber.isEmpty());
    Require(choice.ChoiceType == TDice::CHOICE_SMALL || choice.ChoiceType == TDice::CHOICE_BIG);
    const bool sure = choice.StartType == TDiceChoice::TYPE_WIN_START;
    // Paid before the throw: if the payment is refused, the round still waits for a guess.
    if (sure) player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, quint64(dice.WinPrice));
    const qint32 first = SumOf(dice.FirstNumber);
    const auto right = [&](qint32 sum) { return choice.ChoiceType == TDice::CHOICE_BIG ? sum > first : sum < first; };
    // An equal sum is thrown again, so there is no draw. For a sure win the throw is repeated
    // until the guess is right: after a first sum of 10 and a guess of more, only 11 to 18 pass.
    dice.SecondNumber = Throw([&](qint32 sum) { return sum != first && (!sure || right(sum)); });
    dice.CurResult = right(SumOf(dice.SecondNumber)) ? TDice::RESULT_WIN : TDice::RESULT_LOSE;
    // TDice works on CurResult, so it must be set by now; the longest series is compared only
    // afterwards.
    dice.ProcessorOnResult();
    qint32& best = TGame::Of(player).Best;
    best = std::max(best, dice.WinCount);
    // Counted on from the last entry and not from the size, which stops at LINES_Log: after turn
    // 60 comes 61, though only 50 lines are kept.
    const qint32 turn = dice.AutoDiceLog.isEmpty() ? 1 : dice.AutoDiceLog.last().Turn + 1;
    Note(dice.AutoDiceLog, {.Turn = turn, .Result = dice.CurResult});
    return {dice.SecondNumber, dice.CurResult};
}

void BuyWrong(Player& player, qint32 type) {
    TDice& dice = DiceOf(player);
    Require(!dice.SecondNumber.isEmpty() && dice.CurResult == TDice::RESULT_LOSE);
    // Giving up ends the series. Otherwise the free mistake goes first, then WrongGold is due; if
    // that payment is refused, the lost round stays as it is and he can choose again.
    if (type == TDice::TYPE_NO_BUY) dice.WinCount = 0;
    else if (dice.CanBeWrong > 0) --dice.CanBeWrong;
    else PayWithGifts(player, quint32(dice.WrongGold));
    dice.BeginAgain();
    // Comes after the change of WinCount, so that the boxes are judged by the series as it now
    // stands.
    dice.ChangeBoxStatus();
}

TDiceRewards GetReward(Player& player) {
    TDice& dice = DiceOf(player);
    Require(dice.CheckAwardStatus());
    TDiceRewards rewards;
    for (const TDiceBox& box : dice.BoxList) {
        // Boxes not yet reached and those already emptied are passed over.
        if (box.Status != TDiceBox::STATUS_Reached) continue;
        player.Give(box.Item, box.Quantity);
        rewards.Logs += {Now(), Goods({{box.Item, 1}})};
        Note(dice.DiceLogList, rewards.Logs.last());
    }
    // Must follow the loop, which still needs the status of each box.
    dice.GetBox();
    return rewards;
}
} // namespace

void AnswersDice(GameAnswers& answers) {
    EachWeek(
        answers, u"Dice"_s,
        [](Player& player, quint32 end) { player.Send(PACKETID_SC_Dice_OpenActivityRet, quint8(1), end); },
        [](Player& player) { TGame::Of(player).Best = 0; });
    answers.Answer<quint32>(PACKETID_CS_Dice_LoadInfoReq, SendGame);
    On(answers, DiceStart, Start);
    On(answers, DiceChoose, Choose);
    On(answers, DiceBuyWrong, BuyWrong);
    On(answers, DiceGetReward, GetReward);
}
