/*
 * Takes quests from the pool of SLogicsCore, puts them into TQuests lists, and then searches,
 * sorts and empties these lists. A quest returns to the pool once no list holds it any more, which
 * the first test sees after SLogicsCore->Update().
 */
#include "Logics/Quests/TQuests.h"

#include "Game.h"
#include "Logics/Quests/TPoolQuest.h"
#include "Logics/TLogicsCore.h"

namespace {
class TQuestsTest : public Game {
protected:
    Ref<TQuest> Acquired(quint32 identifier, qint32 state = 0) {
        const auto quest = SLogicsCore->PoolQuest()->AcquireQuest(identifier);
        quest->TaskState = state;
        return quest;
    }
    static QList<quint32> Identifiers(const TQuests& quests) {
        QList<quint32> identifiers;
        for (const TQuest* quest : quests) identifiers += quest->Identifier();
        return identifiers;
    }
};

TEST_F(TQuestsTest, AQuestLivesAsLongAsAListHoldsIt) {
    TQuests offered, accepted;
    // A raw pointer adds no reference, so from here on only the lists can keep the quest.
    TQuest* quest = Acquired(5);
    quest->Name = u"Um"_s;
    quest->RewardsInventory.Add(Create<TInventory>());
    offered.Add(quest);
    accepted.Add(quest);
    offered.DeleteQuestByIdentifier(5);
    SLogicsCore->Update();
    EXPECT_EQ(accepted.GetQuestByIdentifier(5)->Name, u"Um"_s);

    accepted.Clear();
    SLogicsCore->Update();
    // The pool hands out the same object for another identifier. Equal addresses show the reuse,
    // and the next two lines that name and rewards were reset.
    EXPECT_EQ(Acquired(6), quest);
    EXPECT_EQ(quest->Name, u""_s);
    EXPECT_EQ(quest->RewardsInventory.Count(), 0);
}

TEST_F(TQuestsTest, AReincarnatedHeroNeedsAnotherLevel) {
    const auto quest = Acquired(5);
    quest->SetRequirementLevelMin(30);
    quest->RequirementLevelMinCopy = 10;
    EXPECT_EQ(quest->RequirementLevelMin(false), 30);
    EXPECT_EQ(quest->RequirementLevelMin(true), 10);
}

TEST_F(TQuestsTest, SortsAndFinds) {
    TQuests quests;
    EXPECT_EQ(quests.MaxQuestID(), 0u);
    for (const auto& [identifier, state] : {std::pair(3u, 1), {9u, 2}, {4u, 0}})
        quests.Add(Acquired(identifier, state));
    // The states run 2, 1, 0 for the quests 9, 3, 4, whereas Sort() goes by ascending identifier.
    quests.SortByQuestState();
    EXPECT_EQ(Identifiers(quests), QList<quint32>({9, 3, 4}));
    quests.Sort();
    EXPECT_EQ(Identifiers(quests), QList<quint32>({3, 4, 9}));
    EXPECT_EQ(quests.MaxQuestID(), 9u);
    EXPECT_TRUE(quests.IfContainQuest(*Acquired(4)));
    EXPECT_FALSE(quests.IfContainQuest(*Acquired(5)));
}
} // namespace
