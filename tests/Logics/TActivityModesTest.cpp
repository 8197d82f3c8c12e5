/*
 * Checks how groups of activities decide whether an icon is lit, how they are sorted, and how they
 * fill themselves from table rows. A group holds atoms, and its state follows from theirs. Table
 * rows have to exist before a group or atom is created, because the values are there right after
 * construction. The last test turns to two bars of the logic core, which keep separate on/off
 * states by activity type.
 */
#include "Logics/ActivityMode/TActivityModes.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Rows.h"

namespace {
// Gives the tests an empty set of modes and a short way to put groups with one atom into it.
class TActivityModesTest : public Game {
protected:
    // The group goes into FModes and is also returned, so a test can change it afterwards. Its
    // only atom gets ten times the type as identifier, for instance 20 for type 2.
    Ref<TActivityAtoms> Add(quint32 type, quint32 icon, quint32 secondIcon, quint32 sort) {
        const auto atoms = Create<TActivityAtoms>(type);
        atoms->IconType = icon;
        atoms->SecondIconType = secondIcon;
        atoms->Sort = sort;
        atoms->Add(Create<TActivityAtom>(type * 10));
        FModes.Add(atoms);
        return atoms;
    }

    TActivityModes FModes;
};

TEST_F(TActivityModesTest, AnIconIsOnWhileAnActivityOfItIs) {
    // Two groups share icon 4 but differ in the second icon; the third shares second icon 2 under
    // another icon.
    const auto off = Add(1, 4, 1, 3), on = Add(2, 4, 2, 1), other = Add(3, 3, 2, 2);
    EXPECT_FALSE(FModes.GetActivityIconIsOn(4));
    on->GetActivityAtomByIndex(0)->IsOn = other->GetActivityAtomByIndex(0)->IsOn = true;
    EXPECT_TRUE(FModes.GetActivityIconIsOn(4));
    // The argument is matched against IconType, not the type given at creation. The first group
    // with icon 4 is returned even though its atom is off.
    EXPECT_EQ(FModes.GetActivityAtomsByType(4), off.Get());
    EXPECT_TRUE(FModes.GetActivitySecondIconIsOn(4, 2));
    // Icon and second icon must both match a group that is on: the group at (4, 1) is off, and no
    // group has (3, 1).
    EXPECT_FALSE(FModes.GetActivitySecondIconIsOn(4, 1));
    EXPECT_FALSE(FModes.GetActivitySecondIconIsOn(3, 1));

    FModes.Sort();
    // Sort values ascend: 1, 2, 3.
    EXPECT_EQ(FModes.GetActivityAtomsByIndex(0), on.Get());
    EXPECT_EQ(FModes.GetActivityAtomsByIndex(2), off.Get());
}

TEST_F(TActivityModesTest, AnActivityPutOutComesBackWithTheNextNews) {
    const auto gold = Add(2, 4, 3, 1);
    const auto atom = gold->GetActivityAtomByIndex(0);
    int notices = 0;
    gold->ChgIconStatus = [&] { ++notices; };
    atom->IsOn = true;
    gold->SetIsOn(false);
    // The group is already off, so the second call does not notify again.
    gold->SetIsOn(false);
    EXPECT_FALSE(gold->IsOn());
    EXPECT_EQ(notices, 1);
    // A new ActiveStatus on one atom suffices to bring the group back; nobody calls SetIsOn(true).
    atom->ActiveStatus = 1;
    EXPECT_TRUE(gold->IsOn());
}

TEST_F(TActivityModesTest, TheTablesSayWhatAnActivityIs) {
    // The server time is set first because CheckTime is compared with it below and must lie within
    // the next 24 hours.
    STimingCore->SetServerTime(1'700'000'000);
    AddRow<TActivity>(5, R"({"TName":"Recarga","IconType":1,"Sort":9})");
    // The award cell names rows 7 and 8 but only 7 is added; the missing one is skipped, leaving a
    // single entry in InventoriesVect.
    AddRow<TActiveList>(50, R"({"ClientAward":"[7,8]","Tip":"[\"Dica\"]","Price":30,"Condition":"[100]","Sort":2})");
    AddRow<TAward>(7, R"({"Fixed":"{\"fixed\":[{\"type\":0,\"code\":1,\"amount\":25}]}"})");
    AddRow<TArticle>(CONST_COMMON::GetFixedItemID(0, 1), R"({"Name":"Ouro"})");

    const auto recharge = Create<TActivityAtoms>(5);
    EXPECT_EQ(recharge->LeftCaption, u"Recarga"_s);
    EXPECT_EQ(recharge->IconType, TActivityModes::ICONTYPE_FirstRecharge);
    const qint64 left = qint64(recharge->CheckTime) - STimingCore->GetServerTime();
    EXPECT_TRUE(left > 0 && left <= 24 * 60 * 60) << left;

    const auto atom = Create<TActivityAtom>(50);
    EXPECT_EQ(atom->ConditionValue.value(0).ToInt(), 100);
    EXPECT_EQ(atom->Tips, QStringList(u"Dica"_s));
    ASSERT_EQ(atom->InventoriesVect.size(), 1);
    EXPECT_EQ(atom->InventoriesVect[0].GetInventoryByIndex(0)->Quantity, 25u);
}

TEST_F(TActivityModesTest, EachBarRemembersItsOwnActivities) {
    const auto bar = SLogicsCore->NewActivityModes();
    const auto third = SLogicsCore->ActivityThirdModes();
    // With nothing set yet, the first bar already reports 999 as on, the third does not.
    EXPECT_TRUE(bar->getActivityStatus(999));
    EXPECT_FALSE(third->getActivityStatus(999));
    const struct {
        quint32 Type;
        bool OfBar, OfThird;
    } cases[] = {{14, true, false}, {0, true, false}, {998, false, false}, {6, false, false}, {2005, false, true}};
    for (const auto& [type, ofBar, ofThird] : cases) {
        // Both bars are told about every type, yet each keeps only those it knows: 14 and 0 stay
        // with the first, 2005 with the third, 998 and 6 with neither.
        bar->SetActivityStatus(type, true);
        third->SetActivityStatus(type, true);
        EXPECT_EQ(bar->getActivityStatus(type), ofBar) << type;
        EXPECT_EQ(third->getActivityStatus(type), ofThird) << type;
    }
    bar->SetActivityStatus(14, false);
    EXPECT_FALSE(bar->getActivityStatus(14));
}
} // namespace
