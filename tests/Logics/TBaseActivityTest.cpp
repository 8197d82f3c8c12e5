/*
 * Covers the base activity and the event that bundles several of them. Descriptions are resolved
 * against table rows when they are assigned or initialised, end times are compared with the server
 * time, and purchases with the character's credits. An event numbers its parts by their place in
 * the template list and stores the collectable state of each, so a part has to be refreshed before
 * the event as a whole reports it.
 */
#include "Logics/Exercise/TBaseActiveDatas.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/TLogicsCore.h"
#include "Rows.h"

using testing::ElementsAre;

namespace {
// Provides two description rows and a bare activity.
class TBaseActivityTest : public Game {
protected:
    // The body runs after FActivity has been created, so the rows are not there at its
    // construction; they are looked up when a test assigns a text.
    TBaseActivityTest() {
        AddRow<TActivityDesc>(1)->Desc = u"&lt;b&gt;Festa&lt;/b&gt;"_s;
        AddRow<TActivityDesc>(12)->Desc = u"Doze"_s;
    }

    Ref<TBaseActivity> FActivity = Create<TBaseActivity>();
};

TEST_F(TBaseActivityTest, ANumberStandsForADescription) {
    // The part before the first dot is the row number, so 12.5 finds row 12 and 1.2.3 finds row 1.
    // 0, -1 and 1a are no row numbers and stay as text. 99 is one, but has no row, and leaves the
    // previous text alone.
    const struct {
        QString Given, Shown;
    } cases[] = {{u"1"_s, u"<b>Festa</b>"_s}, {u"12.5"_s, u"Doze"_s}, {u"1.2.3"_s, u"<b>Festa</b>"_s}, {u"0"_s, u"0"_s},
                 {u"-1"_s, u"-1"_s},          {u"1a"_s, u"1a"_s},     {u"99"_s, u"antes"_s},           {u""_s, u""_s}};
    for (const auto& [given, shown] : cases) {
        // Set anew for each case so that a kept text can be told from a replaced one.
        FActivity->ActivityDesc = u"antes"_s;
        FActivity->ActivityDesc = given;
        EXPECT_EQ(FActivity->ActivityDesc.Text(), shown) << given.toStdString();
    }
    EXPECT_EQ(TDescription::GetStrByID(u"12"_s), u"Doze"_s);
    EXPECT_EQ(TDescription::GetStrByID(u"99"_s), QString());
    // Text that is no number counts as 0 and comes back as a message, unlike the missing row 99,
    // which gives an empty string.
    EXPECT_EQ(TDescription::GetStrByID(u"abc"_s), u"ID = 0"_s);
}

TEST_F(TBaseActivityTest, DescriptionsAreRenewedAndThoseOfRewardsAreNot) {
    FActivity->DescList = FActivity->RewardDescsNew = {u"12"_s, u"livre"_s, u"99"_s};
    FActivity->InitDescListNew();
    FActivity->InitRewardDescsNew();
    // In a list, a number without a row stays as it was given.
    EXPECT_THAT(FActivity->DescListNew, ElementsAre(u"Doze"_s, u"livre"_s, u"99"_s));
    EXPECT_EQ(FActivity->RewardDescs, FActivity->DescListNew);

    FActivity->DescList = FActivity->RewardDescsNew = {u"outro"_s};
    FActivity->InitDescListNew();
    FActivity->InitRewardDescsNew();
    // Entries are overwritten by index and the list never shrinks: one new entry replaces the
    // first, the two older ones remain. RewardDescs keeps its first content instead.
    EXPECT_THAT(FActivity->DescListNew, ElementsAre(u"outro"_s, u"livre"_s, u"99"_s));
    EXPECT_EQ(FActivity->RewardDescs[0], u"Doze"_s);
}

TEST_F(TBaseActivityTest, EndsAfterItsLastSecond) {
    STimingCore->SetServerTime(1000);
    FActivity->PayEndTime = 1000;
    FActivity->EndTime = 999;
    // An end equal to the current time still counts as running; 999 is over at 1000. PAY_END looks
    // at PayEndTime, GET_END at EndTime.
    EXPECT_FALSE(FActivity->IsActivityEnd(TBaseActivity::PAY_END));
    EXPECT_TRUE(FActivity->IsActivityEnd(TBaseActivity::GET_END));
}

TEST_F(TBaseActivityTest, GiftCertificatesCountAsGoldInSomePurchases) {
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 60);
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, 40);
    // 60 gold and 40 certificates make exactly 100. IsCreditGoldEnough sees the 60 alone.
    EXPECT_TRUE(TBaseActivity::IsGoldEnough(100));
    EXPECT_FALSE(TBaseActivity::IsGoldEnough(101));
    EXPECT_FALSE(TBaseActivity::IsCreditGoldEnough(100));
}

class TSign : public TBaseActivity {};
// Collectable as soon as it has a RankPoint, which lets a test switch the state of a single part.
class TDraw : public TBaseActivity {
public:
    bool CanCollect() override { return RankPoint > 0; }
};

TEST_F(TBaseActivityTest, APartKeepsItsNumberWhenAnotherGoes) {
    const auto event = Create<TActiveDatas<TSign, TDraw, TDraw>>();
    event->RemoveActivityByIdentify(1);
    // Removing a part that is gone does nothing. Indexes close up, so index 0 is now number 2,
    // while the numbers stay.
    event->RemoveActivityByIdentify(1);
    EXPECT_EQ(event->ActivitiesCount(), 2);
    EXPECT_EQ(event->GetActivityByIndex(0)->Identify, 2);
    EXPECT_FALSE(event->GetActivityByIndex(-1));
    EXPECT_FALSE(event->GetActivityByIdentify(4));
    // Part 2 exists but is a TDraw; asking for the wrong type gives null.
    EXPECT_FALSE(event->GetActivityByIdentify<TSign>(2));

    event->GetActivityByIdentify<TDraw>(3)->RankPoint = 1;
    EXPECT_FALSE(event->ChangeSingleActivityStatus(1));
    EXPECT_FALSE(event->ChangeSingleActivityStatus(2));
    // Part 3 could be collected by now, but CheckStatus goes by the stored states, and that of
    // part 3 is refreshed only by the next call.
    EXPECT_FALSE(event->CheckStatus());
    EXPECT_TRUE(event->ChangeSingleActivityStatus(3));
    EXPECT_EQ(event->GetActivityByIndex(1)->NeedShine, TBaseActivity::STATUS_CANGET);
    EXPECT_TRUE(event->CheckStatus());
}
} // namespace
