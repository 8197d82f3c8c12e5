#pragma once

#include "Logics/Exercise/EventLists.h"
#include "Logics/Exercise/TBaseActivity.h"

// A box for a streak of won rounds.
struct TDiceBox {
    static constexpr qint8 STATUS_Far = -1, STATUS_Reached = 0, STATUS_Opened = 1; // not those of TBaseActivity
    qint32 Identify = 0, NeedWinCount = 0;
    quint32 Quantity = 0; // of the item
    qint8 Status = STATUS_Far;
    quint32 Item = 0;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("NeedWinCount", NeedWinCount)("Quantity", Quantity)("Status", Status)("Item", Item);
    }
};
struct TDiceRank {
    quint32 Identify0 = 0, Identify1 = 0;
    QString Name;
    quint32 WinCount = 0;
    template <class V> void Fields(V& v) {
        v("Identify0", Identify0)("Identify1", Identify1)("Name", Name)("WinCount", WinCount);
    }
};
// What he got out of a box.
struct TDiceLog {
    struct OneArticle { // one of it, by its number alone
        static void Read(ByteBuffer& from, TInventories& items) { items = RowItems::Make({from.Read<quint32>()}, {1}); }
        static void Write(ByteBuffer& to, const TInventories& items) { to.Write<quint32>(items.At(0)->IDTemplate); }
    };
    quint32 GetTime = 0; // server time
    TInventories Inventories;
    template <class V> void Fields(V& v) { v("GetTime", GetTime)("Inventories", As<OneArticle>(Inventories)); }
};
// A round that he has played.
struct TDiceResult {
    qint32 Turn = 0, Result = 0;         // RESULT_* of TDice
    qint32 BeginGold = 0, WrongGold = 0; // that it cost
    template <class V> void Fields(V& v) {
        v("Turn", Turn)("Result", Result)("BeginGold", BeginGold)("WrongGold", WrongGold);
    }
};

// The event with the dice. Each round has two throws, and the player guesses whether the second one is smaller or
// bigger. Rounds won in a row bring boxes. A lost one can be bought back, or the streak is over.
class TDice : public TBaseActivity {
public:
    static constexpr qint32 WIN_COUNT_VEC[] = {0, 100}; // there the reached boxes are opened before he goes on
    static constexpr qint32 BOX_COUNT = 10;             // on a page of the bar
    enum TStatus : qint32 { NOT_BEGIN, NEED_GET_REWARD, WAIT_FOR_SELECT, GET_RESULT, WAIT_FOR_WRONG, BEGIN_GAME_AGAIN };
    enum : qint32 { CHOICE_NONE = -1, CHOICE_SMALL, CHOICE_BIG };
    enum : qint32 { RESULT_NONE = -1, RESULT_WIN, RESULT_LOSE };
    enum : qint32 { TYPE_NO_BUY, TYPE_BUY };
    enum : qint32 { GOLD_FOR_WRONG, GOLD_FOR_LIFE }; // what is to be paid

    qint32 WinCount = 0; // in a row
    QList<qint32> FirstNumber, SecondNumber;
    qint32 CurResult = 0;
    qint32 Life = 0, CanBeWrong = 0;    // rounds and bought back ones that are free
    qint32 DiceGold = 0, WrongGold = 0; // the prices of further ones
    qint32 Status = NOT_BEGIN;
    bool IsSelected = false; // he wants to buy each lost round back, unasked
    qint32 ChoiceType = 0, IsBuy = 0;
    bool LoadLog = false;   // the logs have come
    QStringList DialogList; // what the keeper of the game says: first, before the choice, after a won and a lost round
    QList<TDiceRank> RankList;
    QList<TDiceBox> BoxList; // the last one ends a cycle
    QList<TDiceLog> DiceLogList;
    qint32 WinPrice = 0; // of a round that is won for sure
    QList<TDiceResult> AutoDiceLog;

    void CheckStatus();
    void ChangeBoxStatus();
    bool CheckAwardStatus() const { return IsBoxCanOpen(); }
    qint32 GetBarIndex() const; // the page of the bar

    void ProcessorOnResult();
    bool CheckMoney(qint32 kind = GOLD_FOR_WRONG) const; // gift certificates count
    bool CheckCanStart();
    void BeginAgain();
    void ResetData();
    void GetBox(); // all that he has reached

    template <class V> void Fields(V& v) {
        using Throw = Counted<quint16>;
        v("WinPrice", WinPrice)("BeginTime", BeginTime)("EndTime", EndTime)("CurResult", CurResult);
        v("WinCount", WinCount)("FirstNumber", As<Throw>(FirstNumber))("SecondNumber", As<Throw>(SecondNumber));
        v("Life", Life)("DiceGold", DiceGold)("CanBeWrong", CanBeWrong)("WrongGold", WrongGold);
        v("BoxList", As<Counted<quint16>>(BoxList))("RankList", As<Counted<quint16>>(RankList));
        v("DiceLogList", As<ToldOnce<Counted<quint16>>>(DiceLogList));
        v("DescList", As<Counted<quint16>>(DescList))("DialogList", As<Counted<quint16>>(DialogList));
        v("AutoDiceLog", As<ToldOnce<Counted<quint16>>>(AutoDiceLog));
    }

protected:
    bool IsBoxCanOpen() const;
    void ProcessorOnWin();
    void ProcessorOnLose();

private:
    bool MustOpenBoxes() const;
};
