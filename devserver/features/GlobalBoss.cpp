/*
 * Leads players through chapters of boss stages, where each condition met in a won fight is a
 * star. TBosses keeps the met conditions by stage, and everything else is derived from them and
 * the tables: which stages and chapters are open, which boxes can be taken, and the place among
 * the hunters. Fight adds stars, TakeBox spends none but needs enough of them, and Hunters turns
 * the total into a daily reward. The shop handler at the end serves two malls with one kind of
 * medal.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/GlobalBossPackets.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/WorldMatchPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 StageLocked = 561, NotEnoughStars = 562; // of content/tables/ErrorCode.txt
constexpr qint32 CHAPTER_New = 101, TURNS_Quick = 10;      // the first of the new track
enum : quint32 { CONDITION_Won = 1, CONDITION_Quick, CONDITION_NobodyFell, CONDITION_Healthy };

constexpr quint32 ARTICLE_Silver = CONST_COMMON::REWARDID_DATA[0]; // after a boss only articles are shown

quint32 MedalOfBosses() { return Config(CONST_CONFIGVALUE::WorldMatchMall).ToUInt(); }

struct TBosses {
    // The length of a list is the number of stars of that stage.
    QMap<qint32, QList<quint32>> Passed;   // the conditions that were met, by stage
    QSet<std::pair<qint32, qint32>> Taken; // chapter and box
    bool Rewarded = false;                 // today
    qint32 LastRank = 0;
    void NewDay() { Rewarded = false; }
    void Fields(FieldVisitor& v) { v("Passed", Passed)("Taken", Taken)("Rewarded", Rewarded)("LastRank", LastRank); }
    static TBosses& Of(Player& player) { return player.State<TBosses>(u"GlobalBoss"_s); }
};

QList<TCells> StagesOf(qint32 chapter) {
    QList<TCells> stages = TableRows(u"Dafuben"_s);
    // The order of the table is kept, and Stages depends on it to decide which stage opens which.
    stages.removeIf([chapter](const TCells& row) { return row[u"Chapterid"_s].toInt() != chapter; });
    return stages;
}
qint32 Stars(const TBosses& bosses, qint32 chapter) {
    qint32 stars = 0;
    // A stage that was not fought has no entry, and value() then gives an empty list, which adds
    // nothing.
    for (const TCells& stage : StagesOf(chapter)) stars += qint32(bosses.Passed.value(stage[u"Id"_s].toInt()).size());
    return stars;
}

// Each stage opens the next one.
TGlobalbossStages Stages(Player& player, qint32 chapter) {
    const TBosses& bosses = TBosses::Of(player);
    TGlobalbossStages stages;
    // The first stage is open from the start; after that, one star on a stage opens the following
    // one. Current is overwritten at each open stage and so ends at the furthest.
    bool open = true;
    for (const TCells& row : StagesOf(chapter)) {
        const auto stage = Create<TGlobalboss>();
        stage->stageId = row[u"Id"_s].toInt();
        stage->PassIds = bosses.Passed.value(stage->stageId);
        stage->starNum = qint32(stage->PassIds.size());
        stage->SetStatus(open);
        if (open) stages.Current = stage->stageId;
        open = stage->starNum > 0;
        stages.Stages += stage;
    }
    return stages;
}

// The table has one row for each box, and a chapter is created at the first of its rows; the later
// ones only add boxes. This needs the rows of a chapter to stand together, because only the last
// chapter of the track is compared.
TGlobalbossChapters Chapters(Player& player) {
    const TBosses& bosses = TBosses::Of(player);
    TGlobalbossChapters chapters;
    bool open = true;
    for (const TCells& row : TableRows(u"DafubenAward"_s)) {
        const qint32 identity = row[u"Id"_s].toInt(), box = row[u"Awardid"_s].toInt();
        // Chapters below 101 and those from 101 on form two tracks, each with its own current
        // chapter.
        auto& track = identity < CHAPTER_New ? chapters.Chapters : chapters.NewChapters;
        const qint32 stars = Stars(bosses, identity);
        if (track.isEmpty() || track.last()->Identity != identity) {
            const auto chapter = Create<TGlobalbossChapter>();
            chapter->Identity = identity;
            chapter->starNum = stars;
            // open still speaks of the chapter before at this point, so it must be read here and
            // renewed only afterwards. The first chapter of a track needs the level alone.
            chapter->unlock = (track.isEmpty() || open) && player.Level() >= row[u"Level"_s].toUInt();
            if (chapter->unlock) (identity < CHAPTER_New ? chapters.CurChapterId : chapters.CurNewChapterId) = identity;
            // One star on the last stage of this chapter is enough to open the next. last()
            // requires that the chapter has at least one stage.
            open = !bosses.Passed.value(StagesOf(identity).last()[u"Id"_s].toInt()).isEmpty();
            track += chapter;
        }
        using TReward = TGlobalbossChapter::TReward;
        track.last()->rewardInfo += TReward{box, bosses.Taken.contains({identity, box}) ? TReward::REWARD_Taken
                                                 : stars >= row[u"Need"_s].toInt()      ? TReward::REWARD_Waits
                                                                                        : TReward::REWARD_Locked};
    }
    return chapters;
}
bool Unlocked(Player& player, qint32 chapter) {
    const TGlobalbossChapters chapters = Chapters(player);
    return std::ranges::any_of(chapters.Chapters + chapters.NewChapters,
                               [chapter](const auto& each) { return each->Identity == chapter && each->unlock; });
}

Ref<TGlobalboss> Fight(Player& player, qint32 identifier) {
    const TCells row = TableCells(u"Dafuben"_s)[quint32(identifier)];
    const auto stages = Stages(player, row[u"Chapterid"_s].toInt()).Stages;
    const auto place = std::ranges::find(stages, identifier, [](const auto& each) { return each->stageId; });
    // The end is tested first, since place may only be read if the stage was found. An open stage
    // is not enough: its chapter has to be unlocked, too.
    if (place == stages.end() || (*place)->Status() == TGlobalboss::STATUS_Locked ||
        !Unlocked(player, row[u"Chapterid"_s].toInt()))
        throw Refusal{StageLocked};
    const Ref<TGlobalboss> stage = *place;
    // With three stars there is nothing left to win, so the stage can't be fought again.
    if (stage->starNum >= 3) throw Refusal{Refusal::Failed};

    // The remainder picks one of four bosses in turn: stage 102 leaves 2 and gets 13200003. The
    // strength comes from the table.
    const TTeam bosses = ArmyOfPower(13200001 + quint32(identifier) % 4, row[u"Bp"_s].toDouble());
    const TTrial trial =
        FightTrial(player, TeamOf(player), bosses, {{1, ARTICLE_Silver, 500}, {1, MedalOfBosses(), 10}});
    // A condition of the table that is not listed here reads as false, because a const QHash gives
    // the default value for a missing key.
    const QHash<quint32, bool> met{{CONDITION_Won, true},
                                   {CONDITION_Quick, trial.Turns <= TURNS_Quick},
                                   {CONDITION_NobodyFell, trial.Fallen == 0},
                                   {CONDITION_Healthy, trial.Health > 0.5}};
    // Stars add up over several fights: conditions met earlier stay, and each counts once. A lost
    // fight adds none, even if it was quick.
    for (const Value& condition : EntriesOf(row[u"Condition"_s]))
        if (trial.Won && met[condition.ToUInt()] && !stage->PassIds.contains(condition.ToUInt()))
            stage->PassIds += condition.ToUInt();
    stage->starNum = qint32(stage->PassIds.size());
    // After a first defeat this stores an empty list, which counts as no star and opens nothing.
    TBosses::Of(player).Passed[identifier] = stage->PassIds;
    return stage;
}

// Looks for the row of this chapter and box and refuses if there is none. A box can be taken once,
// and the stars are compared with its need without being used up, so the same stars serve for
// several boxes.
void TakeBox(Player& player, const TGlobalbossBox& box) {
    TBosses& bosses = TBosses::Of(player);
    for (const TCells& row : TableRows(u"DafubenAward"_s)) {
        if (row[u"Id"_s].toInt() != box.Chapter || row[u"Awardid"_s].toInt() != box.Award) continue;
        if (bosses.Taken.contains({box.Chapter, box.Award})) throw Refusal{Refusal::Failed};
        if (Stars(bosses, box.Chapter) < row[u"Need"_s].toInt()) throw Refusal{NotEnoughStars};
        player.Reward(RewardsOf(row[u"Award"_s], {}));
        bosses.Taken.insert({box.Chapter, box.Award});
        return;
    }
    throw Refusal{Refusal::Failed};
}

TGlobalbossRanking Hunters(Player& player) {
    const TBosses& bosses = TBosses::Of(player);
    qint32 stars = 0;
    for (const auto& conditions : bosses.Passed) stars += qint32(conditions.size());
    TGlobalbossRanking ranking{.LastRank = bosses.LastRank};
    for (const TRivalPlayer& rival : RivalPlayers(player))
        ranking.GlobalbossRanks.append({0, rival.Name, rival.Server, 122 - 3 * qint32(rival.Identifier)});
    // Without a star the player is not listed, has no place and no reward waits for him.
    if (stars > 0) ranking.GlobalbossRanks.append({0, player.Character.NickName, u"Servidor 1"_s, stars});
    // Rivals were added first and stay ahead at equal stars: the one with Identifier 24 has 122 -
    // 72 = 50 and stands before a player with 50.
    std::ranges::stable_sort(ranking.GlobalbossRanks, std::greater(), &TGlobalbossRanking::TPlace::StarNum);
    for (qint32 i = 0; i < ranking.GlobalbossRanks.size(); ++i) {
        ranking.GlobalbossRanks[i].Rank = i + 1;
        if (stars > 0 && ranking.GlobalbossRanks[i].UserName == player.Character.NickName) ranking.SingleRank = i + 1;
    }
    // Rewarded is cleared by NewDay, so the reward waits again on the next day even if no star was
    // added.
    if (stars > 0 && !bosses.Rewarded) ranking.RewardStatus = TGlobalbossRanking::REWARD_Waits;
    return ranking;
}
} // namespace

void AnswersGlobalBoss(GameAnswers& answers) {
    // The button of the bosses glows as long as the reward waits, also before he opens them.
    const auto tellOfReward = [](Player& player) { player.Send(GlobalBossRank.Answers, 0, Hunters(player)); };
    answers.Enter([=](GamePlayer& connection) { tellOfReward(Player::Of(connection)); });
    Player::EachDay(u"GlobalBoss"_s, [=](Player& player, qint32) { tellOfReward(player); });
    On(answers, GlobalBossChapter, [](Player& player) { return Chapters(player); });
    On(answers, GlobalBossInfo, [](Player& player, qint32 chapter) {
        // Stages doesn't look at the lock of the chapter, so it has to be checked before.
        if (!Unlocked(player, chapter)) throw Refusal{StageLocked};
        return Stages(player, chapter);
    });
    On(answers, GlobalBossFight,
       [](Player& player, const TGlobalbossFight& wish) { return Fight(player, wish.Stage); });
    On(answers, GlobalBossReward, [](Player& player, const TGlobalbossBox& box) {
        TakeBox(player, box);
        return box;
    });
    On(answers, GlobalBossRank, [](Player& player) { return Hunters(player); });
    // Once a day, for the place of that moment.
    On(answers, GlobalBossRankReward, [](Player& player) {
        // Place and status are taken from one ranking, before Rewarded changes.
        const TGlobalbossRanking ranking = Hunters(player);
        if (ranking.RewardStatus != TGlobalbossRanking::REWARD_Waits) throw Refusal{Refusal::NoMoreToday};
        TBosses::Of(player).Rewarded = true;
        // The place is kept as LastRank, which later rankings show beside the current one.
        TBosses::Of(player).LastRank = ranking.SingleRank;
        // The medals fall by two with each place, down to 10: place 1 gets 108, place 20 gets 70,
        // and from place 50 on it is 10.
        const TGlobalbossRankReward reward{
            {{0, 0, 5000}, {1, MedalOfBosses(), quint32(std::max(10, 110 - 2 * ranking.SingleRank))}}};
        for (const TFixedAward& each : reward.Rewards) player.Reward({{qint16(each.Type), each.Code, each.Amount}});
        return reward;
    });
    // Also for the world match, which has the same medals.
    On(answers, WorldMatchBuy, [](Player& player, const TPointMallBuy& purchase) {
        // The offer's number alone decides the mall: if DafubenMall has it, that one is used,
        // otherwise GlobalArenaMall. A number present in both would therefore be bought from
        // DafubenMall.
        const bool bosses = TableCells(u"DafubenMall"_s).contains(purchase.Offer);
        BuyForItems(player, bosses ? u"DafubenMall"_s : u"GlobalArenaMall"_s, purchase, MedalOfBosses());
    });
}
