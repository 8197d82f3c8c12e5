/*
 * Checks the window that sells one special set for gold. How often it was bought comes as a signal
 * through the logic core and not as an answer of the server; Bought plays that signal. The
 * purchase itself runs from the click over a question to the server. Until the count is known, and
 * once it isn't 0, a click leads nowhere.
 */
#include "Processors/Game/Lobby/Shops/GodEquip/TProcessorGodEquip.h"

#include "Equipment.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorGodEquipTest : EquipmentWindow {
    TProcessorGodEquipTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        Hero->Profession = CONST_CHARACTER::PROFESSION_Strength;
        Window = Open<TProcessorGodEquip>(u"-GodEquip"_s);
    }
    void Bought(qint32 times) {
        SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COMMON_GodEquip_Ret,
                                CONST_COUNTER::KEY_GodEquipBuyStatus, times);
        // The window takes the count in on a frame, so a click right after Bought already sees it.
        Run();
    }
    Ref<TProcessorGodEquip> Window;
};

TEST_F(TProcessorGodEquipTest, SoldOnceForTheExactPrice) {
    EXPECT_TRUE(SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_COMMON_GodEquip_Req));
    EXPECT_TRUE(Part("MC_Slot_5").Visible());
    Click("MC_SpecialPrice/BTN_BecomeVIP"); // it isn't known yet how many times he has bought it
    Bought(1);
    Click("MC_SpecialPrice/BTN_BecomeVIP");
    Bought(0);
    // Exactly the price: 1000 is enough, while 999 in the other test doesn't even bring up the
    // question.
    Player().SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    Click("MC_SpecialPrice/BTN_BecomeVIP");
    // Covers all three clicks: the first two are ignored, and the third waits for the question.
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Common_BuyGodEquip_Req), 0u);
    TheServer.Answer(*Window, PACKETID_SC_Common_BuyGodEquip_Ret, 0);
    // Bought now, so the button is no longer clickable, without a new count being signalled.
    EXPECT_FALSE(Part("MC_SpecialPrice/BTN_BecomeVIP").ButtonMode());
    EXPECT_EQ(TakeTold(), u"~Compra feita! Confira a mochila."_s);
}

TEST_F(TProcessorGodEquipTest, WithoutTheGoldNothingIsAsked) {
    Bought(0);
    Player().SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 999);
    Click("MC_SpecialPrice/BTN_BecomeVIP");
    EXPECT_EQ(Question(), nullptr);
}
} // namespace
