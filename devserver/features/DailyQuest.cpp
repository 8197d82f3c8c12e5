/*
 * Deals each player four daily tasks, counts his deeds towards the one he has accepted, and pays
 * for tasks and for the points they bring. The state lives in TTasks, whose base part is what the
 * client gets to see, while the fields added to it stay on the server. A task is accepted, filled
 * by the deeds reported through WhenDone, then finished, which adds points and deals another in
 * its place. Points open the presents of the award table; those not taken by the end of the day
 * are set aside in NewDay and handed over by the daily callback.
 */
#include "Logics/DailyTask/TDailytask.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Deeds.h"
#include "devserver/Letters.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 CAPACITY_Tasks = 4;
constexpr quint16 COUNT_Refresh = 3;
constexpr quint32 COUNT_AtOnce = 2; // a day

// Reads a cell of the task's row as a number; text that isn't one gives 0.
quint32 Number(quint32 task, const QString& column) { return TableCells(u"DailyTask"_s)[task][column].toUInt(); }

// Heroes train from a level on; all else can be done by whoever has tasks.
bool CanDo(const Player& player, quint32 task) {
    // The level is the element at index 3 of this configuration value.
    const quint32 level = Config(CONST_CONFIGVALUE::UNLOCK_InheritPractice)[3].ToUInt();
    return Number(task, u"EventType"_s) != DEED_Train || player.Level() >= level;
}

// Four tasks at a time, of those in content/tables/DailyTask.txt. He works on one of them.
struct TTasks : TDailytaskState {
    // Runs on through the table from day to day, so new tasks follow on the ones dealt before
    // instead of starting from the first row.
    quint32 Next = 1;    // to be dealt out
    quint32 AtOnce = 0;  // finished so today
    QList<quint32> Left; // presents of the days before that he hadn't taken, by their places in the table
    const Player* Owner;
    // Owner must be set before NewDay, because dealing asks CanDo about his level. This way a new
    // player has his tasks from the start.
    explicit TTasks(Player& player) : Owner(&player) { NewDay(); }
    // The order matters: the presents are gathered first, while Points, IsAward and IsDouble are
    // still those of the old day. A present of a double day is put in twice.
    void NewDay() {
        for (quint32 i = 0; i < quint32(TableRows(u"DailyAward"_s).size()); ++i)
            if (Waits(i)) Left += QList<quint32>(IsDouble ? 2 : 1, i);
        TDailytaskState today;
        // A finished task survives the night with its progress: with Complete at 5, a progress of
        // 5 is kept and one of 4 is lost along with its task.
        if (CurrentID != 0 && CurrentProgress >= Number(CurrentID, u"Complete"_s)) { // waits to be handed in
            today.CurrentID = CurrentID;
            today.CurrentProgress = CurrentProgress;
            today.Tasks = Tasks;
        }
        // Replaces the base part only; Next, Left and Owner stay. What is set below must come
        // after it, or it would be overwritten.
        static_cast<TDailytaskState&>(*this) = today;
        FreshCount = COUNT_Refresh;
        // Qt counts the days from Monday as 1, so this holds for 6 and 7, Saturday and Sunday.
        IsDouble = Today().dayOfWeek() >= Qt::Saturday;
        AtOnce = 0;
        Deal();
    }
    void Fields(FieldVisitor& v) {
        TDailytaskState::Fields(v);
        v("Next", Next)("AtOnce", AtOnce)("Left", Left);
    }
    // An index past the table gives an empty row and so false. Bit number award of IsAward tells
    // that the present was taken: 5 >> 2 & 1 is 1, so present 2 is gone.
    bool Waits(quint32 award) const {
        const auto row = TableRows(u"DailyAward"_s).value(award);
        return !row.isEmpty() && Points >= row[u"Mark"_s].toUInt() && !(IsAward >> award & 1);
    }
    // Goes round the table, whose keys must run from 1 without a gap. With 10 rows and Next at 11
    // it tries (11 - 1) % 10 + 1 = 1. It tries each row at most once; if none suits, the last one
    // tried is returned.
    quint32 Another() { // that he doesn't have
        const quint32 count = quint32(TableCells(u"DailyTask"_s).size());
        quint32 task = 0;
        for (quint32 i = 0; i < count; ++i) {
            task = (Next++ - 1) % count + 1;
            if (CanDo(*Owner, task) && !std::ranges::count(Tasks, task, &TQuestDaily::Identifier)) break;
        }
        return task;
    }
    void Deal() { // the one he works on stays
        // Without a current task CurrentID is 0, and all of them go.
        Tasks.removeIf([this](const TQuestDaily& task) { return task.Identifier != CurrentID; });
        while (Tasks.size() < CAPACITY_Tasks) Tasks += TQuestDaily{Another()};
        // The kept task stands at the front and new ones are added behind it, so the target is
        // taken from the newly dealt.
        Target = Tasks.last().Identifier;
        TargetPoint = 5;
    }
    static TTasks& Of(Player& player) { return player.State<TTasks>(u"DailyTasks"_s); }
};

// What the day pays beside is for the tasks that lead to its last gift: the next one is dealt at once.
void Finish(Player& player, TTasks& tasks, quint32 task, const QString& rewards) {
    // The column is Rewards for a task done in the usual way and Instant for one finished at once.
    player.Reward(RewardsOf(TableCells(u"DailyTask"_s)[task][rewards], {}));
    // Compared before the points are added, so the task that reaches the last mark is still paid
    // for. With a last mark of 100, one finished at 95 points pays and the next doesn't.
    if (tasks.Points < TableRows(u"DailyAward"_s).last()[u"Mark"_s].toUInt())
        PayForDay(player, u"Tarefa do dia concluída"_s);
    tasks.Points += Number(task, u"Point"_s);
    if (task == tasks.Target) tasks.Points += tasks.TargetPoint;
    tasks.CurrentID = 0;
    tasks.CurrentProgress = 0;
    // The finished task is still in the list while Another looks for a new one, so the same task
    // doesn't come straight back. The new one takes its position.
    for (TQuestDaily& each : tasks.Tasks)
        if (each.Identifier == task) each.Identifier = tasks.Another();
}

void Act(Player& player, const TDailyTaskRequest& request) {
    TTasks& tasks = TTasks::Of(player);
    // Task 0 is excluded because CurrentID is 0 when he works on nothing, and the two would match.
    const bool current = request.Task == tasks.CurrentID && request.Task != 0;
    const bool dealt = std::ranges::count(tasks.Tasks, request.Task, &TQuestDaily::Identifier) > 0;
    // To accept, he must have no current task and the wanted one must be among those dealt. Every
    // other action is allowed only for the current task.
    if (request.Action == TDailytask::ACTION_Accept ? tasks.CurrentID != 0 || !dealt : !current)
        throw Refusal{Refusal::Failed};
    if (request.Action == TDailytask::ACTION_Accept) tasks.CurrentID = request.Task;
    if (request.Action == TDailytask::ACTION_Cancel) tasks.CurrentID = 0;
    // Relies on the order of the constants: accepting and cancelling end here with the progress at
    // 0, and what lies above ACTION_Cancel goes on to finish the task.
    if (request.Action <= TDailytask::ACTION_Cancel) {
        tasks.CurrentProgress = 0;
        return;
    }
    const bool atOnce = request.Action == TDailytask::ACTION_Instant;
    // Finishing at once needs no progress but is limited by the day's count; the usual way needs
    // the full number.
    if (atOnce && tasks.AtOnce >= COUNT_AtOnce) throw Refusal{Refusal::NoMoreToday};
    if (!atOnce && tasks.CurrentProgress < Number(request.Task, u"Complete"_s)) throw Refusal{Refusal::Failed};
    tasks.AtOnce += atOnce;
    Finish(player, tasks, request.Task, atOnce ? u"Instant"_s : u"Rewards"_s);
}

// The conversion cuts TTasks down to its base, so the server's own fields aren't sent.
void TellAll(Player& player) { player.Send(PACKETID_SC_DailyTask_InfoRet, 0, TDailytaskState(TTasks::Of(player))); }

QList<TRewardPacket> AwardOf(quint32 index) {
    return RewardsOf(TableRows(u"DailyAward"_s).value(index)[u"Rewards"_s], {});
}
void TakeAward(Player& player, quint8 index) {
    TTasks& tasks = TTasks::Of(player);
    const auto row = TableRows(u"DailyAward"_s).value(index);
    if (row.isEmpty() || tasks.Points < row[u"Mark"_s].toUInt()) throw Refusal{Refusal::Failed};
    // Tested after the row, so index is known to lie in the table before it is used for the shift.
    if (tasks.IsAward >> index & 1) throw Refusal{Refusal::NoMoreToday};
    tasks.IsAward |= quint16(1 << index);
    for (int i = 0; i < (tasks.IsDouble ? 2 : 1); ++i) player.Reward(AwardOf(index));
}
} // namespace

void AnswersDailyQuest(GameAnswers& answers) {
    Player::EachDay(u"DailyTasks"_s, [](Player& player, qint32) {
        // The list is emptied as it is taken, so the same presents can't be paid a second time.
        // One letter goes out however many there were.
        const auto left = std::exchange(TTasks::Of(player).Left, {});
        for (const quint32 award : left) player.Reward(AwardOf(award));
        if (!left.isEmpty())
            SendLetter(player, u"Mestre da vila"_s, u"Tarefas diárias"_s,
                       u"Você esqueceu presentes das suas tarefas. Eles já são seus!"_s);
    });
    WhenDone(u"DailyTasks"_s, [](Player& player, TDeed deed, quint32 times) {
        TTasks& tasks = TTasks::Of(player);
        if (tasks.CurrentID == 0 || Number(tasks.CurrentID, u"EventType"_s) != deed) return;
        // Capped at what the task asks before it is narrowed to quint8: with Complete at 5, a
        // progress of 4 and 3 more deeds give 5.
        tasks.CurrentProgress = quint8(std::min(Number(tasks.CurrentID, u"Complete"_s), tasks.CurrentProgress + times));
        player.Send(PACKETID_SC_DailyTask_FinishCountRet, tasks.CurrentProgress);
    });
    answers.Answer(PACKETID_CS_DailyTask_InfoReq, [](GamePlayer& connection) { TellAll(Player::Of(connection)); });
    answers.Answer<TDailyTaskRequest>(
        PACKETID_CS_DailyTask_TaskReq, [](GamePlayer& connection, const TDailyTaskRequest& request) {
            Player& player = Player::Of(connection);
            const quint32 target = TTasks::Of(player).Target;
            // Granted turns a thrown Refusal into its code; 0 means that the action was done.
            const quint32 result = Granted([&] { Act(player, request); });
            const bool finished = request.Action >= TDailytask::ACTION_Finish;
            // After a finished task CurrentID is already 0, so the client is told the task it
            // asked about. Otherwise it gets what is current now, which is 0 after a cancel.
            connection.Send(PACKETID_SC_DailyTask_TaskRet, result,
                            finished ? request.Task : TTasks::Of(player).CurrentID, request.Action);
            if (result != 0 || !finished) return;
            // The additional points of the target are reported in a message of their own; Finish
            // has already added them.
            if (request.Task == target)
                connection.Send(PACKETID_SC_DailyTask_TaskRet, 0, 0u, quint8(TDailytask::ACTION_Extra),
                                TTasks::Of(player).TargetPoint);
            TellAll(player); // another one in its place
        });
    answers.Answer(PACKETID_CS_DailyTaskp_FreshReq, [](GamePlayer& connection) {
        TTasks& tasks = TTasks::Of(Player::Of(connection));
        if (tasks.FreshCount == 0) return connection.Send(PACKETID_SC_DailyTask_FreshRet, Refusal::Failed);
        --tasks.FreshCount;
        // The current task stays, but a new target is chosen, which is why the target is sent as
        // well.
        tasks.Deal();
        connection.Send(PACKETID_SC_DailyTask_FreshRet, 0, tasks.FreshCount, tasks.Tasks);
        connection.Send(PACKETID_SC_DailyTask_TargetTaskFreshRet, tasks.Target, tasks.TargetPoint);
    });
    answers.Answer<quint8>(PACKETID_CS_DailyTask_RewardReq, [](GamePlayer& connection, quint8 index) {
        Player& player = Player::Of(connection);
        const quint32 result = Granted([&] { TakeAward(player, index); });
        // The mask of taken presents goes out with a refusal too, so the client can set its view
        // right.
        connection.Send(PACKETID_SC_DailyTask_RewardRet, result, TTasks::Of(player).IsAward);
    });
}
