/*
 * Missions are grouped in pages, with a plain and a VIP reward each, and pages also sell boxes for
 * gold; beside them runs a short list of daily courses. Progress isn't stored here: Describe works
 * it out from the deeds counted elsewhere, while TRoad keeps only what was taken and bought. Load,
 * Page and Take all judge a mission through Describe and Waits, so that the list and the rewards
 * agree. WhenDone reports missions and courses at the moment a deed completes them.
 */
#include "Logics/KestorRoad/TKestorRoadData.h"
#include "devserver/Deeds.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;
using M = TKestorRoadMission;

namespace {
constexpr quint32 REWARD_Vip = 1;
// By the rows of content/tables/KestorRoadDayTask.txt.
constexpr struct {
    // Course is the row in the table of daily tasks, Times how often the deed must be done in one
    // day.
    quint32 Course;
    TDeed Deed;
    quint32 Times;
} COURSES[] = {{1, DEED_Stage, 3}, {2, DEED_Train, 1}, {3, DEED_Arena, 1}, {4, DEED_Ramen, 1}, {5, DEED_Forge, 1}};

QList<quint32> Missions() {
    QList<quint32> missions = TableCells(u"KestorRoadTask"_s).keys();
    // In rising order, so that Load comes upon the lowest mission of a page first.
    std::ranges::sort(missions);
    return missions;
}
// From and to which level a page is for him.
std::pair<quint32, quint32> LevelsOf(quint32 page) {
    const auto levels = EntriesOf(TableCells(u"KestorRoadPackage"_s)[page][u"Accept"_s]);
    return {levels.value(0).ToUInt(), levels.value(1).ToUInt()};
}

struct TRoad {
    // The second number is 0 for the plain reward and REWARD_Vip for the other.
    QSet<std::pair<quint32, quint32>> Taken;          // rewards, by tasks and kinds
    // The key is the page and the index of the box in it.
    QHash<std::pair<quint32, quint32>, quint8> Boxes; // bought, by pages
    explicit TRoad(const Player& player) {
        if (!IsVeteran(player)) return;
        // A veteran counts as having taken both rewards of each page that he has outgrown. With a
        // page up to level 30 this holds from level 31 on; at 30 its rewards are still open.
        for (const quint32 id : Missions()) // long ago
            if (player.Level() > LevelsOf(TableCells(u"KestorRoadTask"_s)[id][u"Type"_s].toUInt()).second)
                Taken += {{id, 0}, {id, REWARD_Vip}};
    }
    void Fields(FieldVisitor& v) { v("Taken", Taken)("Boxes", Boxes); }
    static TRoad& Of(Player& player) { return player.State<TRoad>(u"Road"_s); }
};
struct TMarks {
    QList<std::pair<bool, bool>> Pages; // is there a reward, is it completed?
    template <class V> void Fields(V& v) { v("Pages", As<Counted<quint16>>(Pages)); }
};
struct TRequest {
    quint32 Mission = 0, Kind = 0;
    void Fields(FieldVisitor& v) { v("Mission", Mission)("Kind", Kind); }
};
struct TBuy {
    quint32 Page = 0;
    qint8 Box = 0;
    void Fields(FieldVisitor& v) { v("Page", Page)("Box", Box); }
};

M Describe(Player& player, quint32 id) {
    const auto asks = TableCells(u"RoadTask"_s)[id];
    const quint32 deed = asks[u"Deed"_s].toUInt(), need = asks[u"Count"_s].toUInt();
    // A mission without a deed asks for a number of heroes instead.
    const quint32 done = deed ? TimesDone(player, TDeed(deed)) : quint32(player.Heros.size());
    const bool open = player.Level() >= TableCells(u"KestorRoadTask"_s)[id][u"Accept"_s].toUInt();
    const bool taken = TRoad::Of(player).Taken.contains({id, 0});
    // The level comes first, so a mission above his level stays locked even if its deeds are done.
    // A taken one counts as finished whatever the deeds say, which a veteran needs, as his rewards
    // are marked without them.
    const auto status = !open ? M::TASK_Lock : taken || done >= need ? M::TASK_FINISH : M::TASK_Going;
    // Progress stops at what is needed: 8 of 5 is shown as 5.
    M mission{id, status, quint16(std::min(done, need))};
    mission.RewardType = taken;
    mission.VipRewardType = TRoad::Of(player).Taken.contains({id, REWARD_Vip});
    return mission;
}

// `[1,[{…}]]`: from this level on.
Value Rewards(quint32 mission, bool vip) {
    return Value::FromJsonOrNone(TableCells(u"KestorRoadTask"_s)[mission][vip ? u"RewardsVip"_s : u"Rewards"_s]);
}

bool Waits(const Player& player, const M& mission, bool vip) {
    if (mission.MissionStatus != M::TASK_FINISH || (vip ? mission.VipRewardType : mission.RewardType)) return false;
    // The first value of the VIP rewards is the VIP level from which they can be taken; the plain
    // reward has no such condition here.
    return !vip || player.Character.VipLevel >= Rewards(mission.Identifier, vip)[0].ToUInt();
}

void Take(Player& player, const TRequest& request) {
    const bool vip = request.Kind == REWARD_Vip;
    // The mission must be in the table: an unknown one has empty cells, needs level 0 and 0 deeds,
    // and would pass for finished.
    if (!Missions().contains(request.Mission) || !Waits(player, Describe(player, request.Mission), vip))
        throw Refusal{Refusal::Failed};
    TRoad::Of(player).Taken.insert({request.Mission, request.Kind});
    player.Reward(RewardsOf(Rewards(request.Mission, vip)[1].ToJson(), {}));
}

void Buy(Player& player, const TBuy& wanted) {
    const auto row = TableCells(u"KestorRoadPackage"_s)[wanted.Page];
    // The columns are lists side by side: the same index gives the number, price, VIP level and
    // content of one box.
    const auto entry = [&](const QString& column) { return EntriesOf(row[column]).value(wanted.Box); };
    quint8& bought = TRoad::Of(player).Boxes[{wanted.Page, quint32(wanted.Box)}];
    const auto [from, to] = LevelsOf(wanted.Page);
    // A box that isn't in the table has a RewardNumber of 0, so the comparison with what was
    // bought refuses it.
    if (wanted.Box < 0 || player.Level() < from || player.Level() > to || bought >= entry(u"RewardNumber"_s).ToUInt() ||
        player.Character.VipLevel < entry(u"VipLimit"_s).ToUInt())
        throw Refusal{Refusal::Failed};
    player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, entry(u"RewardPrice"_s).ToUInt());
    ++bought;
    player.Reward(RewardsOf(entry(u"Reward"_s).ToJson(), {}));
}

TKestorRoadGroup Page(Player& player, quint32 page) {
    TKestorRoadGroup group{quint16(page), {}, {}};
    for (const quint32 id : Missions())
        if (TableCells(u"KestorRoadTask"_s)[id][u"Type"_s].toUInt() == page) group.Missions += Describe(player, id);
    // The bought boxes are added up over the whole page, not sent one by one.
    for (quint32 i = 0; i < EntriesOf(TableCells(u"KestorRoadPackage"_s)[page][u"Reward"_s]).size(); ++i)
        group.BuyCount += TRoad::Of(player).Boxes.value({page, i});
    return group;
}

// The task that he should go on with, first of all one whose reward waits, and which pages have a reward.
void Load(Player& player) {
    // An Identifier of 0 means that none has been found yet, so the first fitting mission stays.
    M rewarded, going;
    TMarks marks;
    // The pages must follow each other without a gap; the first missing number ends the list.
    for (quint32 page = TKestorRoadData::STARTPAGE_ID; TableCells(u"KestorRoadPackage"_s).contains(page); ++page) {
        const auto missions = Page(player, page).Missions;
        bool waits = false, complete = true;
        // A page without missions ends up as complete and without a reward.
        for (const M& mission : missions) {
            const bool ready = Waits(player, mission, false) || Waits(player, mission, true);
            waits |= ready;
            complete &= mission.MissionStatus == M::TASK_FINISH;
            if (ready && rewarded.Identifier == 0) rewarded = mission;
            if (mission.MissionStatus == M::TASK_Going && going.Identifier == 0) going = mission;
        }
        marks.Pages += std::pair(waits, complete);
    }
    // If nothing waits and nothing is going on, the empty mission with Identifier 0 is sent.
    const M& next = rewarded.Identifier ? rewarded : going;
    player.Send(PACKETID_SC_KestorRoad_LoadTaskRet, next.Identifier, quint32(next.MissionCount), next.MissionStatus,
                marks);
}

bool IsOpen(const Player& player, quint32 course) {
    return player.Level() >= TableCells(u"KestorRoadDayTask"_s)[course][u"Accept"_s].toUInt();
}
// What is closed doesn't wait for him: the client shows how many are left.
QList<TObligatoryCourses> Courses(Player& player) {
    QList<TObligatoryCourses> courses;
    // The smaller number is subtracted, as the counts are unsigned: 5 deeds where 3 are asked
    // leave 0.
    for (const auto& [course, deed, times] : COURSES)
        courses += {course, IsOpen(player, course) ? times - std::min(times, TimesToday(player, deed)) : 0};
    return courses;
}
} // namespace

void AnswersKestorRoad(GameAnswers& answers) {
    WhenDone(u"Road"_s, [](Player& player, TDeed deed, quint32 times) {
        for (const quint32 id : Missions()) {
            const auto asks = TableCells(u"RoadTask"_s)[id];
            // The total already includes the new deeds. With 5 needed, 2 new ones and 6 in all he
            // had 4 before, so this is the moment of completion. One more gives 7 with 6 before,
            // and no second message is sent.
            const quint32 need = asks[u"Count"_s].toUInt(), done = TimesDone(player, deed);
            if (asks[u"Deed"_s].toUInt() == deed && done >= need && done - times < need &&
                Describe(player, id).MissionStatus == M::TASK_FINISH)
                player.Send(PACKETID_SC_KestorRoad_NotifyCompleteTask, id, need);
        }
        for (const auto& course : COURSES) {
            // The same crossing, but counted within the day, so each course pays once when its
            // number is reached. A course above his level pays nothing.
            const quint32 done = TimesToday(player, deed);
            if (course.Deed == deed && done >= course.Times && done - times < course.Times &&
                IsOpen(player, course.Course))
                PayForDay(player, u"Lição do dia concluída"_s);
        }
        // Sent after each deed, completed or not, so that the numbers left stay right on the
        // client.
        player.Send(PACKETID_SC_KestorRoad_ObligatoryCoursesRet, 0, Courses(player));
    });
    answers.Answer(PACKETID_CS_KestorRoad_LoadTaskReq, [](GamePlayer& connection) { Load(Player::Of(connection)); });
    answers.Answer<quint32>(PACKETID_CS_KestorRoad_TaskDataReq, [](GamePlayer& connection, quint32 page) {
        connection.Send(PACKETID_SC_KestorRoad_TaskDataRet, 0, Page(Player::Of(connection), page));
    });
    answers.Answer<TRequest>(PACKETID_CS_KestorRoad_GetRewardReq, [](GamePlayer& connection, const TRequest& request) {
        const quint32 result = Granted([&] { Take(Player::Of(connection), request); });
        // The request goes back with the result, so the client can tell which reward the answer is
        // about.
        connection.Send(PACKETID_SC_KestorRoad_GetRewardRet, result, request);
    });
    answers.Answer<TBuy>(PACKETID_CS_KestorRoad_BuyReq, [](GamePlayer& connection, const TBuy& wanted) {
        const quint32 result = Granted([&] { Buy(Player::Of(connection), wanted); });
        connection.Send(PACKETID_SC_KestorRoad_BuyRet, result, wanted);
    });
    answers.Answer(PACKETID_CS_KestorRoad_ObligatoryCoursesReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_KestorRoad_ObligatoryCoursesRet, 0, Courses(Player::Of(connection)));
    });
}
