/*
 * Opens the gift bag and activity windows against a scripted server and checks the marks, requests
 * and texts that follow. Group builds an activity, files it with the ActivityModes and posts the
 * signal for it; Run then lets the window react. What is reported through CheckIconEffect gathers
 * in Marks, and what the windows ask of the server is taken out and compared.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorGiftBag.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorWonderfulActivity.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace CONST_SIGNAL;

namespace {
struct ActivityWindowsTest : Lobby {
    ActivityWindowsTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TActiveList>(u"ActiveList"_s);
        AddTable<TActivity>(u"Activity"_s);
        AddTable<TAward>(u"Award"_s);
        // Keeps the last state told for a mark. One that was never told reads false, as operator[]
        // makes a new entry for it.
        Parameters->CheckIconEffect = [this](quint32 position, quint32 type, bool on) { Marks[{position, type}] = on; };
    }
    // An activity with steps of these statuses, as the server has just told them.
    Ref<TActivityAtoms> Group(quint32 activity, const QList<qint32>& statuses, quint32 destination) {
        const auto group = Create<TActivityAtoms>(activity);
        for (qsizetype i = 0; i < statuses.size(); ++i) {
            // Steps are numbered from 1 within their activity: the second step of activity 11 is
            // 11002.
            const auto atom = Create<TActivityAtom>(activity * 1000 + quint32(i) + 1);
            atom->IsOn = true;
            atom->ActiveStatus = statuses[i];
            atom->Sort = quint32(i);
            atom->ConditionValue = {Value(1)};
            group->Add(atom);
        }
        // The group is filed before the signal goes out, so whoever handles the signal can look it
        // up.
        SLogicsCore->ActivityModes()->Add(group);
        SLogicsCore->SignalPost(destination, activity, 0, Ref<TActivityAtoms>(group));
        return group;
    }
    std::map<std::pair<quint32, quint32>, bool> Marks;
};

TEST_F(ActivityWindowsTest, TheNextGiftForTheTimeOnlineIsClaimedByItsButton) {
    const auto window = Open<TProcessorGiftBag>(u"-GiftBags"_s);
    constexpr quint32 online = TYPE_ActiveListSecondary_OnLineGiftBag;
    // The first step is already claimed (-1), so the second is next, though its status is still 0.
    Group(Activity_OnLineGiftBag, {-1, 0, 0}, SIGNALDESTINATION_ACTIVE_GiftBag_Ret);
    Run();
    EXPECT_FALSE((Marks[{POSITION_ActiveListSecondary, online}]));
    EXPECT_TRUE(window->OnGiftBagClick(online)); // too early
    EXPECT_TRUE(TheServer.Silent());
    // No word comes from the server in these sixty rounds; the mark turns on because time passes
    // for the client.
    for (int i = 0; i < 60; ++i) {
        STimingCore->Update();
        SLogicsCore->Update();
        Run();
    }
    EXPECT_TRUE((Marks[{POSITION_ActiveListSecondary, online}]));
    // The entry in the main list lights up along with the bag inside it.
    EXPECT_TRUE((Marks[{POSITION_ActiveList, TYPE_ActiveList_ReceivePacks}]));
    window->OnGiftBagClick(online);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Activity_ReceiveAwardsReq), Activity_OnLineGiftBag * 1000 + 2);
    EXPECT_EQ(Closed, 1);
}

TEST_F(ActivityWindowsTest, ABagWithNothingLeftGoes) {
    const auto window = Open<TProcessorGiftBag>(u"-GiftBags"_s, MountArguments(TYPE_ActiveListSecondary_7DayGiftBag));
    // One step is claimed, one can be claimed and one isn't ready yet. Row 1, counted from 0, is
    // therefore the step whose number ends in 2.
    const auto days = Group(Activity_7DayGiftBag, {-1, 1, 0}, SIGNALDESTINATION_ACTIVE_GiftBag_Ret);
    Run();
    Run();
    EXPECT_TRUE((Marks[{POSITION_ActiveListSecondary, TYPE_ActiveListSecondary_7DayGiftBag}]));
    Click("mc_list/1/Btn_Get");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Activity_ReceiveAwardsReq), Activity_7DayGiftBag * 1000 + 2);
    // With all steps at -1 nothing is left to claim; the signal makes the window look again.
    for (qint32 i = 0; i < 3; ++i) days->GetActivityAtomByIndex(i)->ActiveStatus = -1;
    SLogicsCore->SignalPost(SIGNALDESTINATION_ACTIVE_GiftBag_Ret, Activity_7DayGiftBag, 0, days);
    Run();
    EXPECT_FALSE(days->IsOn());
    EXPECT_FALSE((Marks[{POSITION_ActiveListSecondary, TYPE_ActiveListSecondary_7DayGiftBag}]));
}

TEST_F(ActivityWindowsTest, TabsTurnInTens) {
    // Twelve activities fill ten tabs and leave two for a second page. The comparison gives status
    // 1 to activity 11 and 0 to the others, so a single claimable step is enough to light the main
    // list.
    for (const quint32 activity : {10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21})
        Group(activity, {activity == 11}, SIGNALDESTINATION_ACTIVE_Inner_Ret)->LeftCaption = QString::number(activity);
    const auto window = Open<TProcessorWonderfulActivity>(u"-ActivityInner"_s);
    EXPECT_TRUE((Marks[{POSITION_ActiveList, TYPE_ActiveList_Wonderful}]));
    TheServer.Forget();
    TheServer.Answer(*window, ActivityRanking.Answers, TActivityRanking{TActivityRanking::TYPE_Level, {}});
    Click("MC_Tab_1");
    EXPECT_EQ(TheServer.Take<qint8>(ActivityRanking.Asks), TActivityRanking::TYPE_Power);
    // This tab asks twice, for the ranking and for the player's own power, and its text is put
    // together from both answers.
    TheServer.Take(ActivityPower.Asks);
    TheServer.Answer(*window, ActivityRanking.Answers,
                     TActivityRanking{TActivityRanking::TYPE_Power, {{u"Ana"_s, 900}}});
    TheServer.Answer(*window, ActivityPower.Answers, 70u);
    EXPECT_EQ(Text("TF_Ranking"), u"O seu poder: 70\n1.  Ana   900\n"_s);
    Click("Btn_Right");
    // Tabs 0 and 1 now stand for activities 20 and 21, so there is no third tab and no further
    // page.
    EXPECT_TRUE(Part("MC_Tab_1").Visible());
    EXPECT_FALSE(Part("MC_Tab_2").Visible());
    EXPECT_FALSE(Part("Btn_Right").Visible());
    // The ranking of the earlier page mustn't stay.
    EXPECT_EQ(Text("TF_Ranking"), u""_s);
    Click("Btn_Left");
    EXPECT_TRUE(Part("MC_Tab_9").Visible());
}
} // namespace
