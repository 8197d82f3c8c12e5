/*
 * Fills the lists of friends, stamina gifts, titles and skills by hand and checks how they are
 * searched, sorted and cleared, then how a pool blanks a digest and how star bonuses add up. A
 * lookup that finds nothing gives null, and an identifier of two parts matches only if both do.
 * Where one entry is special, such as the worn title or the mounted skill, choosing another takes
 * the mark from the one before, and sorting puts it first.
 */
#include "Game.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/GeneralStar/TEsotericPoints.h"
#include "Logics/Skills/TSkills.h"
#include "Logics/Title/TTitles.h"

namespace {
using testing::ElementsAre;
using PlayerListsTest = Game;

TEST_F(PlayerListsTest, RecommendedPlayersGoTogether) {
    TFriendDigests friends;
    QList<Ref<TFriendDigest>> digests;
    // The two recommended players are neighbours, so a removal that skips the entry after a
    // deleted one would leave the second behind.
    for (const quint32 type : {CONST_FRIEND::TYPE_Recommend, CONST_FRIEND::TYPE_Recommend, CONST_FRIEND::TYPE_White}) {
        const auto digest = Create<TFriendDigest>(1u, quint32(digests.size()));
        digest->Type = type;
        digest->Name = u"NINJA%1"_s.arg(digests.size());
        friends.Add(digest);
        digests += digest;
    }
    friends.ClearRecommendList();
    // The test still holds the removed digest and can see that the list left no reference of its
    // own on it.
    EXPECT_EQ(digests[1]->StubReferences().Count(), 0);
    EXPECT_EQ(friends.Count(), 1);
    // Names are compared without regard to case.
    EXPECT_EQ(friends.GetDigestByName(u"ninja2"_s).Get(), digests[2]);
    // The second part matches the player who is left, but the first is 1.
    EXPECT_FALSE(friends.GetDigestByIdentifier(2, 2));
}

TEST_F(PlayerListsTest, GiftsOfStaminaAreGivenAndReceived) {
    TFriendDigests friends;
    const auto add = [&](qint32 type, bool collected) {
        const auto gift = Create<TFriendDigestTiLi>(0u, 5u);
        gift->Type = type;
        gift->IsGet = collected;
        friends.FriendDigestTiLis.Add(gift);
        return gift;
    };
    add(TFriendDigestTiLi::TYPE_Received, true);
    const auto given = add(TFriendDigestTiLi::TYPE_Given, false);
    // A received gift that was collected and a given one that wasn't both leave nothing to
    // collect, so there is no effect.
    EXPECT_FALSE(friends.GetBooleanForEffect());
    add(TFriendDigestTiLi::TYPE_Received, false);
    EXPECT_TRUE(friends.GetBooleanForEffect());
    EXPECT_EQ(friends.GetLingQuCount(), 1);
    EXPECT_EQ(friends.GetCountByType(TFriendDigestTiLi::TYPE_Received), 2);
    // All three gifts share this identifier. The lookup gives the given one, although a received
    // one was added before it.
    EXPECT_EQ(friends.GetTiLiFriendById(0, 5).Get(), given);
}

TEST_F(PlayerListsTest, ARecycledDigestIsBlank) {
    const auto pool = Create<TPoolCharacter>();
    const auto character = Create<TCharacter>(3u, 4u);
    character->NickName = u"Ana"_s;
    character->Country = 2;
    Ref<TFriendDigest> digest = pool->AcquireFriendDigest();
    digest->Setup(*character);
    digest->IsOnline = true;
    EXPECT_EQ(digest->Name, u"Ana");
    EXPECT_EQ(digest->Country, 2u);
    EXPECT_EQ(digest->Identifier1(), 4u);
    // The digest has to be let go before the pool's Update, which takes back what nobody holds.
    digest = nullptr;
    pool->Update();
    digest = pool->AcquireFriendDigest(7, 8);
    // Nothing of Ana may show through in the digest that is handed out next.
    EXPECT_EQ(digest->Name, u"");
    EXPECT_EQ(digest->Country, 0u);
    EXPECT_FALSE(digest->IsOnline);
    EXPECT_EQ(digest->Identifier0(), 7u);
}

TEST_F(PlayerListsTest, OneTitleIsWorn) {
    TTitles titles;
    // Added in falling order, so that sorting has something to do.
    for (const quint32 identifier : {3, 2, 1}) {
        const auto title = Create<TTitle>();
        title->Identifier = identifier;
        titles.Add(title);
    }
    const auto order = [&] {
        titles.Sort();
        QList<quint32> identifiers;
        for (qint32 i = 0; i < titles.Count(); ++i) identifiers += titles.GetTitleByIndex(i)->Identifier;
        return identifiers;
    };
    // The worn title comes first and the others follow by identifier; 0 takes the title off.
    titles.SetEquipTitle(2);
    EXPECT_THAT(order(), ElementsAre(2, 1, 3));
    titles.SetEquipTitle(0);
    EXPECT_THAT(order(), ElementsAre(1, 2, 3));
    titles.DeleteTitleByIdentifier(2);
    EXPECT_FALSE(titles.GetTitleByIdentifier(2));
    EXPECT_FALSE(titles.GetTitleByIndex(2));
}

TEST_F(PlayerListsTest, OneSkillIsMounted) {
    TSkills skills;
    for (const quint32 identifier : {1, 2, 3}) {
        const auto skill = Create<TSkill>(identifier);
        // Sort falls as the identifier rises: 9, 8 and 7. Skill 3 therefore comes before skill 2
        // once skill 1, the mounted one, has gone to the front.
        skill->Sort = 10 - identifier;
        skills.Add(skill);
    }
    EXPECT_EQ(skills.GetMountSkillId(), 0u);
    skills.ChangeMountSkill(2);
    skills.ChangeMountSkill(1);
    skills.Sort();
    EXPECT_EQ(skills.GetSkillByIndex(0)->Identifier(), 1u);
    EXPECT_EQ(skills.GetSkillByIndex(1)->Identifier(), 3u);
    // Mounting a skill that isn't in the list leaves none mounted.
    skills.ChangeMountSkill(9);
    EXPECT_EQ(skills.GetMountSkillId(), 0u);
}

TEST_F(PlayerListsTest, StarsStrengthenThePlacesOfTheFormation) {
    const auto points = Create<TEsotericPoints>();
    points->SetFormationBonus(1, 0.29, 28);
    points->SetFormationBonus(1, 0.075, 28);
    points->SetFormationBonus(3, 0.1, 28);
    const auto& first = points->GetRatesByIndex(0);
    ASSERT_EQ(first.size(), 2);
    EXPECT_EQ(first[0].Value, 40);
    // The rates become whole percents one by one. 0.29 * 100 is slightly below 29 as a double and
    // must not be cut to 28, while 7.5 does become 7.
    EXPECT_EQ(first[1].Value, 29 + 7);
    EXPECT_EQ(points->GetRatesByIndex(1).value(0).Value, 10);
}
} // namespace
