/*
 * Answers the recharge event window in the server's place and then reads back its texts, tabs and
 * icons. The fixture keeps one shared event, which the tests change and send again, so each
 * sending carries whatever was set before it. The last test goes round that object and writes the
 * answer out field by field.
 */
#include "Processors/Game/Lobby/Events/CommonRecharge/TProcessorCommonRecharge.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Exercise/CommonRecharge/TCommonRecharge.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"
#include "devserver/GoldEvents.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
struct TProcessorCommonRechargeTest : Lobby {
    TProcessorCommonRechargeTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TActivityDesc>(u"ActivityDesc"_s);
        Event->Identify = 2;
        Event->Title = u"Barcos"_s;
        // An hour from the server's present time, in seconds, which is why the first test reads
        // 01:00:00.
        Event->EndTime = qint32(STimingCore->GetServerTick()) + 3600;
    }
    static Ref<TBaseBox> Reward(qint32 price) {
        const auto reward = Create<TBaseBox>();
        reward->Price = price;
        reward->Inventories = Goods({{14100061, 5}});
        return reward;
    }
    // Hands over the event as it stands at this moment, so a test has to change Event first and
    // send afterwards.
    void Send(TProcessorCommonRecharge& window, quint8 open = 1) {
        TheServer.Answer(window, PACKETID_SC_DragonBoat_OpenActivityRet, open, Event);
    }
    static bool Shows(quint32 icon) { return SLogicsCore->NewActivityModes()->getActivityStatus(icon); }
    Ref<TCommonRecharge> Event = Create<TCommonRecharge>();
};

TEST_F(TProcessorCommonRechargeTest, ShowsWhatThereIsToGet) {
    const auto window = Open<TProcessorCommonRecharge>(u"-CommonRecharge"_s);
    Event->AccumulateInventories = {Reward(100), Reward(500)};
    Event->Gold = 90;
    Event->Rate = u"3"_s; // a text of the table, with tags
    Send(*window);
    window->Mount();
    Run();
    EXPECT_EQ(Text("MC_Tittle/TF_Title"), u"Barcos"_s);
    EXPECT_EQ(Text("MC_Time/TF_Time"), u"01:00:00"_s);
    EXPECT_EQ(Text("TF_Rate"), u"Só hoje!"_s);
    // Only AccumulateInventories was filled, so the tab for single recharges is hidden and the two
    // others stand 104 apart, at 427 and 531.
    EXPECT_FALSE(Part("Btn_TabSingle").Visible());
    EXPECT_EQ(Part("Btn_TabIntroduce").X(), 427);
    EXPECT_EQ(Part("Btn_TabAccumulate").X(), 531);
    Click("Btn_TabAccumulate");
    EXPECT_FALSE(Part("TF_Rate").Visible());
    // This smaller answer alone moves the gold from 90 to 120; the event isn't sent again.
    TheServer.Answer(*window, PACKETID_SC_DragonBoat_ChangeStatusRet, 120);
    EXPECT_TRUE(Text("MC_SingleRecharge/TF_Gold").endsWith(u"120"_s));
}

TEST_F(TProcessorCommonRechargeTest, HasAnIconForEachEvent) {
    const auto window = Open<TProcessorCommonRecharge>(u"-CommonRecharge"_s);
    Send(*window);
    EXPECT_TRUE(Shows(TYPE_NewActiveList_DragonBoat2));
    Event->Identify = 1; // an event of the third bar has its number, too
    Send(*window);
    EXPECT_TRUE(Shows(TYPE_NewActiveList_DragonBoat));
    EXPECT_FALSE(SLogicsCore->ActivityThirdModes()->getActivityStatus(TYPE_ActiveListThird_NinjiaVillage));
    Event->Identify = 8; // none of them
    Send(*window);
    EXPECT_FALSE(Shows(TYPE_NewActiveList_Lottery)); // the first of its bar
    Event->Identify = 7;
    Event->EndTime += 3600;
    Send(*window);
    EXPECT_TRUE(Shows(TYPE_NewActiveList_DragonBoat7));
    // The event now ends 7200 seconds after the start, and the clock goes 7210 seconds on. The
    // icon of event 2 stays although its own end, at 3600, has passed as well.
    Clock::Advance(10'000 + 2 * 3'600'000); // only the last one ends by itself
    EXPECT_FALSE(Shows(TYPE_NewActiveList_DragonBoat7));
    EXPECT_TRUE(Shows(TYPE_NewActiveList_DragonBoat2));
    EXPECT_FALSE(window->Visible());
}

TEST_F(TProcessorCommonRechargeTest, ATitleMayNameARow) {
    const auto window = Open<TProcessorCommonRecharge>(u"-CommonRecharge"_s);
    const QString rate, address, welcome = u"Festa de boas-vindas"_s;
    const quint16 none = 0;
    // A numeric title is looked up as a row: 1 and 99 both come out as the welcome text, while 0
    // is shown just as it was sent.
    for (const auto& [sent, shown] : {std::pair(u"1"_s, welcome), {u"99"_s, welcome}, {u"0"_s, u"0"_s}}) {
        TheServer.Answer(*window, PACKETID_SC_DragonBoat_OpenActivityRet, quint8(1), 0, Event->EndTime, rate, address,
                         sent, 1, 1, 0, none, none, none);
        window->Mount();
        EXPECT_EQ(Text("MC_Tittle/TF_Title"), shown);
    }
}
} // namespace
