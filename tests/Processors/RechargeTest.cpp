/*
 * Checks the windows for the first recharge, the recharge activities and the fund by telling them
 * how far each gift is and watching the lobby's marks, the requests and the closing. Tell builds
 * the activity in the shared logic the first time, updates its statuses after that and posts the
 * signal the windows listen to. A status of 0 means not reached yet, 1 ready to take and -1
 * already taken. Opening the window comes before the first Tell in each test.
 */
#include "Lobby.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorFirstRecharge.h"
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorRecharge.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_SHORTCUTS;
using namespace CONST_SIGNAL;

namespace {
struct RechargeTest : Lobby {
    RechargeTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TActiveList>(u"ActiveList"_s);
        AddTable<TActivity>(u"Activity"_s);
        AddTable<TAward>(u"Award"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        // Set before a window is opened, so that no report about a mark is lost.
        Parameters->CheckIconEffect = [this](quint32, quint32 type, bool on) { Marks[type] = on; };
    }
    // The server says how far each gift is.
    void Tell(quint32 activity, quint32 signal, const QList<qint32>& statuses) {
        // The group is made once with as many gifts as there are statuses; later calls reuse it. A
        // later list must therefore be at least as long, for the loop below goes by the group's
        // count and reads a status for each.
        Ptr<TActivityAtoms> group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(activity);
        if (!group) {
            SLogicsCore->ActivityModes()->Add(Create<TActivityAtoms>(activity));
            group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(activity);
            for (quint32 i = 1; i <= quint32(statuses.size()); ++i) {
                // Gifts are numbered from 1 within their activity: activity 5 gets 5001, 5002 and
                // so on. These numbers come back in the requests to receive.
                group->Add(Create<TActivityAtom>(activity * 1000 + i));
                group->GetActivityAtomByIndex(qint32(i) - 1)->IsOn = true;
            }
        }
        for (qint32 i = 0; i < group->Count(); ++i) group->GetActivityAtomByIndex(i)->ActiveStatus = statuses[i];
        SLogicsCore->SignalPost(signal, activity, 0, Ref<TActivityAtoms>(group.Get()));
        Run();
        Run();
    }
    void TellFirst(const QList<qint32>& statuses) {
        Tell(Activity_FirstRecharge, SIGNALDESTINATION_ACTIVE_FirstRecharge_Ret, statuses);
    }
    // Reading with brackets adds a missing type as false, so a test that no report came must use
    // contains before it reads that type.
    std::map<quint32, bool> Marks; // by the types of the buttons
};

TEST_F(RechargeTest, OneGiftComesAfterTheOther) {
    const auto window = Open<TProcessorFirstRecharge>(u"-FirstRecharge"_s);
    // Opening the window posts the request as a signal inside the program; it is picked up here,
    // and its list must name just the one counter.
    EXPECT_EQ(SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_RechargeDetail_Req)->UserData<QList<quint32>>(),
              QList<quint32>{CONST_COUNTER::KEY_FirstRecharge});
    SLogicsCore->Character()->VipData.VipExp = 90;
    TellFirst({0, 0, 0, 0});
    EXPECT_FALSE(Marks.contains(TYPE_ActiveList_FirstRecharge)) << "his eye is drawn to it in another way";
    EXPECT_TRUE(Part("MC_FirstRechargeGift").Visible() && Part("MC_Effect").Visible());
    Click("BTN_GetReward");
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(TakeTold(), u"~Para este presente ainda falta recarregar."_s);

    // One more point than the 90 above, and the first gift is now taken: the window turns to the
    // second, whose needed sum is shown.
    SLogicsCore->Character()->VipData.VipExp = 91;
    TellFirst({-1, 1, 0, 0});
    EXPECT_TRUE(Marks[TYPE_ActiveList_FirstRecharge]);
    EXPECT_TRUE(Part("MC_Recharge").Visible());
    EXPECT_FALSE(Part("MC_Effect").Visible());
    // Both counters are reported, but the window must show 2100 and pass over the 7 that belongs
    // to the other.
    for (const auto& [key, value] :
         {std::pair(CONST_COUNTER::KEY_Recharge, 7), {CONST_COUNTER::KEY_FirstRecharge, 2100}})
        SLogicsCore->SignalPost(SIGNALDESTINATION_ACTIVE_RechargeDetail_Ret, key, value, {});
    Run();
    Run();
    EXPECT_EQ(Text("MC_Recharge/TF_CurRecharge") + u'/' + Text("MC_Recharge/TF_NeedRecharge"), u"2100/2000"_s);
    Click("BTN_GetReward");
    // The second gift of activity 5, the first one with status 1.
    EXPECT_EQ(TheServer.Take<quint32>(ActivityReceive.Asks), 5002u);

    // With nothing left the window closes itself and the icon in the lobby goes out.
    TellFirst({-1, -1, -1, -1});
    EXPECT_EQ(Closed, 1);
    EXPECT_FALSE(SLogicsCore->ActivityModes()->GetActivityIconIsOn(TActivityModes::ICONTYPE_FirstRecharge));
    // Once unmounted it still hears the signal but must not close again, hence Closed stays 1.
    window->Unmount();
    TellFirst({-1, -1, -1, -1}); // another window may be open
    EXPECT_EQ(Closed, 1);
}

TEST_F(RechargeTest, EachActivityHasItsTabAndItsWays) {
    const auto window = Open<TProcessorRecharge>(u"-Recharge"_s);
    const auto tell = [&](quint32 activity, const QList<qint32>& statuses) {
        Tell(activity, SIGNALDESTINATION_ACTIVE_Recharge_Ret, statuses);
    };
    tell(Activity_AddConsume, {0, 0, 0});
    EXPECT_FALSE(Marks[TYPE_ActiveList_Recharge]);
    // One ready gift in any of the activities is enough for the mark, though the first has none.
    tell(Activity_RechageRanking, {1, 0});
    EXPECT_TRUE(Marks[TYPE_ActiveList_Recharge]);
    EXPECT_FALSE(Part("Btn_Recharge").Visible());
    // The way of the activity in view: the window closes and asks for the one that sells goods.
    Click("Btn_BuyActionTimes");
    EXPECT_EQ(Closed, 1);
    EXPECT_TRUE(Missed.contains(u"TProcessorGoodsPurchase"_s));

    window->Mount();
    Run();
    TheServer.Forget();
    Click("MC_Tab_1");
    TheServer.Take(RechageRanking.Asks);
    const Ref<TPacket> reply = SNetworkCore->PacketAcquire(RechageRanking.Answers);
    Wire<QList<TActivityRank>>::Write(reply->Data(), QList<TActivityRank>{{u"Ana"_s, 900}, {u"Rui"_s, 20}});
    // Writing leaves the position at the end; without going back the window would read past the
    // two ranks.
    reply->Data().SetPosition(0);
    window->SendRankData(*reply);
    EXPECT_EQ(Text("TF_Ranking"), u"1.  Ana   900\n2.  Rui   20\n"_s);
    EXPECT_TRUE(Part("Btn_Recharge").Visible());
    tell(Activity_AddConsume, {-1, -1, -1}); // nothing is left: its tab goes
    EXPECT_FALSE(Part("MC_Tab_1").Visible());
}

TEST_F(RechargeTest, TheFundIsPaidFor) {
    const auto window = Open<TProcessorRecharge>(u"-Recharge"_s);
    Tell(Activity_InvestmentFunds, SIGNALDESTINATION_ACTIVE_Recharge_Ret, {1, 1});
    // Enough for the first investment of 500; the second ends in the offer to recharge instead of
    // a request.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 600);
    // Drops what opening the window sent, so that the silence below speaks of the click alone.
    TheServer.Forget();
    Click("mc_list/0/Btn_Get");
    EXPECT_TRUE(TheServer.Silent());
    // The request leaves only after he agrees, which is why the server was still silent after the
    // click.
    EXPECT_EQ(Agree(), u"Investir 500 de ouro?"_s);
    EXPECT_EQ(TheServer.Take<quint32>(ActivityReceive.Asks), 29001u);
    Click("mc_list/1/Btn_Get");
    Agree();
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(CloseRecharge());
}
} // namespace
