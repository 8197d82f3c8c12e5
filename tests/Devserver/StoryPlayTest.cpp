/*
 * Plays the whole story by requests alone, as a check that it can be finished with ordinary care
 * and not without. Play goes through the main quests in the order of the table; Complete accepts
 * each one and calls Pass for its stage, and Pass calls Win for each group of enemies. Losing
 * leads to Improve and another try. The tests then look whether the last quest is among the
 * finished ones.
 */
#include "Online.h"
#include "Stages.h"

#include "Logics/Quests/QuestPackets.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"
#include "Resources/Constants/CONST_QUEST.h"

using namespace CONST_NETWORK;

namespace {
// Ana plays the story from its beginning to its end, and asks the server for whatever a player would.
struct StoryPlayTest : Online {
    // When false, Improve does nothing: no friends, stars, clothes or forging, only the levels
    // gained by fighting.
    bool FollowsTheGuide = true;

    static quint64 Silver() { return Ana().Amount(CONST_CHARACTER::BASEINFOINDEX_SilverCoin); }

    // Begin makes a new world, so the connection is saved before it and put back after. Seeding
    // comes after Begin too, so each story starts from its own seed. A main quest that fails ends
    // the story, while a side quest may fail without consequence.
    void Play(quint32 look, quint32 seed) {
        GamePlayer* const connection = Ana().Connection;
        World::Here().Begin();
        Random::Seed(seed);
        Ana().Connection = connection;
        Ana().Beginner = true;
        Ana().Join(look, 1, 1);
        for (const TCells& quest : TableRows(u"Task"_s)) {
            if (quest[u"Type"_s] != u"1") continue;
            if (!Complete(quest)) return;
            for (const TCells& side : TableRows(u"Task"_s))
                if (side[u"Type"_s] == u"2" && side[u"PreTaskId"_s] == quest[u"Id"_s]) Complete(side);
        }
    }

    // False if the quest wasn't accepted or a fight was lost for good. A quest without a goal has
    // 0 as its value, so it is handed in without fighting.
    bool Complete(const TCells& quest) {
        const auto id = qint32(Number(quest, u"Id"_s));
        Ask(PACKETID_CS_Task_QuestActionReq, TQuestActionRequest{id, CONST_QUEST::ACTIONID_ACCEPT});
        if (!Ana().Progress.Accepted.contains(quint32(id))) return false;
        const Value goal = EntriesOf(quest[u"Complete"_s], u"task").value(0);
        for (quint32 times = 0; times < goal[u"value"].ToUInt(); ++times)
            if (!Pass(goal[u"campId"].ToUInt())) return false;
        Ask(PACKETID_CS_Task_QuestActionReq, TQuestActionRequest{id, CONST_QUEST::ACTIONID_COMPLETE});
        LevelUp();
        Improve();
        return true;
    }

    // Wins each group of each layer in turn; the next layer has to be asked for, the first is
    // there on entering.
    bool Pass(quint32 stage) {
        const auto layers = LayersOf(stage);
        Ask(PACKETID_CS_Enter_Hurdle, TEnterHurdleRequest{0, stage});
        for (qsizetype layer = 0; layer < layers.size(); ++layer) {
            if (layer) Ask(PACKETID_CS_LOBBY_Hurdle_EnterNextLayer);
            for (qsizetype group = 1; group <= layers[layer]; ++group)
                if (!Win()) return false;
        }
        // With the last group beaten, one more battle is asked for, and it mustn't bring silver.
        const quint64 before = Silver();
        Ask(PACKETID_CS_BattleStart, qint16(0));
        EXPECT_EQ(Silver(), before) << "paid for nobody";
        return true;
    }

    // Whoever loses does what he can, and tries again.
    bool Win() {
        // Twenty lost tries on the same group end the story.
        constexpr int PATIENCE = 20;
        for (int tries = 0; tries < PATIENCE; ++tries) {
            // Silver that has grown is the sign of a victory, so it is read before each battle and
            // compared before Improve can spend any.
            const quint64 before = Silver();
            Ask(PACKETID_CS_BattleStart, qint16(0));
            LevelUp();
            if (Silver() > before) return true;
            Improve();
        }
        return false;
    }
    static void LevelUp() {
        for (THeroRecordPacket& hero : Ana().Heros) Ana().LevelUp(hero);
    }

    // Friends, stars, clothes and the forge, each as far as it goes. He is too lazy to forge all he could.
    void Improve() {
        if (!FollowsTheGuide) return;
        quint8 place = 1;
        for (const quint32 hero : {12100001, 11100101, 12100002}) {
            // The three friends get the places 2, 6 and 7: place counts 2, 3, 4, and 3 is added
            // except for the first.
            const quint8 free = ++place == 2 ? 2 : place + 3;
            if (Ana().Hero(hero)) continue;
            Ask(PACKETID_CS_TavernRecruitReq, hero);
            if (Ana().Hero(hero)) Ask(PACKETID_CS_TacticalDeployment_ChangePositionReq, TChangePosition{hero, free});
        }
        for (quint32 star = ~0u; std::exchange(star, Ana().Character.StarMapIndex) != star;)
            Ask(PACKETID_CS_GeneralStar_PointReq);
        Dress();
        for (quint64 silver = 0; std::exchange(silver, Silver()) != silver;) {
            // Pieces are forged up to half his level, at most 10: at level 7 that is 3. The bound
            // falls with each lower piece found, so the request ends with the lowest, the first
            // among equals.
            quint32 lowest = std::min(10u, Ana().Level() / 2);
            TStrengthenRequest request;
            for (const THeroRecordPacket& hero : Ana().Heros)
                for (const auto& [category, piece] : hero.Worn)
                    if (piece.UpgradingLevel < lowest) {
                        lowest = piece.UpgradingLevel;
                        static_cast<TInventoryKey&>(request) = {piece.Identifier0, piece.Identifier1};
                    }
            World::Here().Skip(MINUTE); // the smith rests
            Ask(Smithy::Strengthen.Asks, request);
        }
    }
    void Dress() {
        // A hero lacks an article if nothing he wears is of the same kind with the same or a
        // higher number.
        const auto lacks = [](const THeroRecordPacket& hero, quint32 article) {
            const auto kind = [](quint32 each) { return Number(TableCells(u"Article"_s)[each], u"MinorType"_s); };
            return std::ranges::none_of(hero.Worn, [&](const TWornPacket& worn) {
                return kind(worn.Piece.IDTemplate) == kind(article) && worn.Piece.IDTemplate >= article;
            });
        };
        for (quint32 article = 14200011; article <= 14200016; ++article)
            if (std::ranges::any_of(Ana().Heros, [&](const auto& hero) { return lacks(hero, article); }))
                Ask(Smithy::Make.Asks, article);
        // Goes through a copy of the bag, since putting a piece on may change the bag itself.
        for (const THeroRecordPacket& hero : Ana().Heros)
            for (TInventoryRecord record : QList(Ana().Items.Items.Items))
                if (const TInventoryPacket& item = record.Item(); record.IsEquipment() && lacks(hero, item.IDTemplate))
                    Ask(HeroMount.Asks, THeroMountPacket{hero.Hero.Identifier, item.Identifier0, item.Identifier1});
    }
};

// Fifteen stories, five seeds for each look, so that success doesn't hang on one lucky run.
TEST_F(StoryPlayTest, WhoFollowsTheGuideComesThrough) {
    for (const quint32 look : {11100001, 11100002, 11100003})
        for (quint32 seed = 1; seed <= 5; ++seed) {
            Play(look, seed);
            EXPECT_TRUE(Ana().Progress.Finished.contains(16100034)) << look << ' ' << seed;
        }
}

// The counterpart: if this story were finished too, the guide's advice would make no difference.
TEST_F(StoryPlayTest, WhoGoesAloneAndWithNothingIsStopped) {
    FollowsTheGuide = false;
    for (const quint32 look : {11100001, 11100002, 11100003}) {
        Play(look, 1);
        EXPECT_FALSE(Ana().Progress.Finished.contains(16100034)) << look;
    }
}

// She gains just what level 1 needs and leaves before anything raises her; coming in again has to
// do it.
TEST_F(StoryPlayTest, WhoLeavesAsHeRisesComesInWithHisLevel) {
    Ana().Join(11100001, 1, 1);
    Ana().GainExperience(ExperienceOf(1));
    Answers.Greet(*std::exchange(Ana().Connection, nullptr));
    EXPECT_EQ(Ana().Level(), 2);
}
} // namespace
