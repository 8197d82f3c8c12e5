/*
 * Covers the character's currencies, souls, countdowns and table values. Currencies can be reached
 * by index as well as by their own accessor, and large amounts take 64 bits split into a high and
 * a low half. Countdowns advance only when the timing core and then the logic core are updated.
 * Reset clears part of the character and keeps the rest, so the test lists both kinds.
 */
#include "Logics/Characters/TCharacter.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Rows.h"

namespace {
using TCharacterTest = Game;

// Every question about the main hero must have an answer before a hero is there: null, or zero for
// numbers.
TEST_F(TCharacterTest, WithoutHeroesTheMainHeroIsNothing) {
    const auto character = Create<TCharacter>();
    EXPECT_FALSE(character->MainHero());
    EXPECT_EQ(character->GetMainLevel(), 0u);
    EXPECT_EQ(character->GetMainExperience(), UInt64());
    EXPECT_EQ(character->GetMainRoleModleID(), 0u);
    EXPECT_FALSE(character->MainHeroSelectedSkill());
}

TEST_F(TCharacterTest, CurrenciesAndSouls) {
    const auto character = Create<TCharacter>();
    // The high half alone is worth 2^32 = 4294967296, one more than 0xFFFFFFFF.
    character->CreditSilverCoin.SetHigh(1);
    EXPECT_TRUE(character->CheckCreditSilverCoinEnough(0xFFFFFFFF));
    // Low 1 and high 1 ask for 2^32 + 1, one more than there is.
    EXPECT_FALSE(character->CheckCreditSilverCoinEnough(1, 1));
    EXPECT_EQ(character->GetCreditByIndex(CONST_COMMON::CREDITINDEX_SilverCoin), 1ull << 32);
    character->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 5);
    EXPECT_EQ(character->CreditGold(), 5u);

    // Of these types only 12 has a place, the one KingSoulThunder reads. 7 and 16 lie outside the
    // range and are dropped without an error, so reading them gives 0.
    for (const quint32 type : {7, 12, 16}) character->SetKingSoulByType(type, 5);
    EXPECT_EQ(character->KingSoulThunder(), 5u);
    for (const auto& [type, count] : {std::pair(7, 0), {8, 0}, {12, 5}, {15, 0}, {16, 0}})
        EXPECT_EQ(character->GetKingSoulByType(type), quint32(count)) << type;
}

TEST_F(TCharacterTest, ResetKeepsCountdownsAndWhatWasAchieved) {
    const auto character = Create<TCharacter>(1u, 2u);
    const auto coolDown = Create<TTimeCoolDown>(240u);
    const auto quest = Create<TQuest>(1u), accepted = Create<TQuest>(2u);
    character->TimeCoolDowns.Add(coolDown);
    coolDown->SetTimingTime(30);
    character->MainQuestComplete.Add(quest);
    character->MainQuestsAlreadyAccept.Add(accepted);
    character->SetKingSoulByType(8, 3);
    character->SetHeroSoulByIndex(0, 3);
    character->NickName = u"Ana"_s;
    character->VipData.VipLevel = 4;
    character->VipData.ArenaSkip = true;
    // Cleared are the running time, accepted quests, hero souls, nickname and ArenaSkip. Completed
    // quests, king souls, the VIP level and the identifiers survive.
    character->Reset();
    EXPECT_EQ(coolDown->TimingTime(), 0u);
    EXPECT_EQ(character->MainQuestComplete.Count(), 1);
    // No list refers to the quest any more, which shows that it was really taken out.
    EXPECT_EQ(accepted->StubReferences().Count(), 0);
    EXPECT_EQ(character->KingSoulCommon(), 3u);
    EXPECT_EQ(character->HeroSoulBlueSoul(), 0u);
    EXPECT_EQ(character->NickName, u"");
    EXPECT_EQ(character->VipLevel(), 4u);
    EXPECT_FALSE(character->VipData.ArenaSkip);
    EXPECT_EQ(character->Identifier1(), 2u);
}

TEST_F(TCharacterTest, CountdownsRunWithTheLogicCore) {
    // Both carry the same identifier; a search gives the one added first.
    const auto first = Create<TTimeCoolDown>(225u), second = Create<TTimeCoolDown>(225u);
    TTimeCoolDowns& coolDowns = SLogicsCore->Character()->TimeCoolDowns;
    coolDowns.Add(first);
    coolDowns.Add(second);
    EXPECT_EQ(coolDowns.GetDigestByIdentifier(225).Get(), first);
    first->SetTimingTime(3);
    // The order matters: the clock moves, the timing core takes over the new time, and only then
    // can the logic core count down with it.
    const auto pass = [](qint64 milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        SLogicsCore->Update();
    };
    // Only whole seconds count: after 1999 ms one has passed and 2 are left. The next 1001 ms
    // complete the 3000.
    pass(1999);
    EXPECT_EQ(first->TimingTime(), 2u);
    pass(1001);
    EXPECT_EQ(first->TimingTime(), 0u);
    // As an unsigned number this is 4294967291; it must end at 0 rather than run for a very long
    // time.
    first->SetTimingTime(quint32(-5)); // until a moment that has passed
    pass(1);
    EXPECT_EQ(first->TimingTime(), 0u);
    // Removes one entry per call, so the second with the same identifier now turns up.
    coolDowns.Delete(225);
    EXPECT_EQ(coolDowns.GetDigestByIdentifier(225).Get(), second);
}

TEST_F(TCharacterTest, ValuesFromTheTables) {
    // Stores a cell in the form it has after JSON parsing, be it a number or a list.
    const auto set = [](quint32 key, const QString& json) { AddRow<TConfigValue>(key)->Value = Value::FromJson(json); };
    set(91100004, u"12000000000"_s);
    set(91100005, u"[\"Vila\",\"Porto\"]"_s);
    set(91100006, u"[5,20]"_s);
    set(91000006, u"1"_s);
    set(91000008, u"4294967295"_s);
    const auto character = Create<TCharacter>();
    // Twelve billion does not fit in 32 bits, so the value has to be read whole.
    EXPECT_EQ(character->ConfigAllExp().Whole(), 12'000'000'000u);
    // Only the first name of the list is returned.
    EXPECT_EQ(character->ConfigArrInformationName(), u"Vila");
    EXPECT_EQ(character->ConfigNpc(), (QList<quint32>{5, 20}));
    EXPECT_EQ(TCharacter::GetConfigValueById(91000006), 1);
    // 4294967295 is more than a qint32 can hold and reads as 0, not as -1.
    EXPECT_EQ(TCharacter::GetConfigValueById(91000008), 0);
}
} // namespace
