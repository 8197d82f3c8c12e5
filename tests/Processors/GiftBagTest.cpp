/*
 * Drives two gift code windows through typed text and clicks, with a fake server that hands over
 * what was sent and feeds back answers. The first test pins the code's form, the wait for an
 * answer and the reset after success. The second shows that a refused code can be sent again and
 * that success closes the window.
 */
#include "Lobby.h"
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorCDK.h"
#include "Processors/Game/Lobby/Account/GiftCodes/TProcessorDiscord.h"

using namespace CONST_NETWORK;

namespace {
using GiftBagTest = Lobby;

TEST_F(GiftBagTest, AGiftCodeIsSentInItsFormOnly) {
    const auto window = Open<TProcessorCDK>(u"-GiftBag"_s);
    Click("BTN_Reward"); // nothing has been typed
    // The right form is five groups of four joined by dashes, 24 characters. The first and third
    // of these are 24 long too, so a check of the length alone would let them pass.
    for (const QString& wrong :
         {u"ABCDE-FGHI-JKLM-NOPQ-RST"_s, u"ABCD-EFGH-IJKL-MNOP-QRS"_s, u"ABCDEFGHIJKLMNOPQRSTUVWX"_s}) {
        Type("TF_CDK", wrong);
        Click("BTN_Reward");
        EXPECT_TRUE(Part("MC_IsMatch").Visible()) << wrong.toStdString();
    }
    EXPECT_TRUE(TheServer.Silent());

    Type("TF_CDK", u"ABCD-efgh-1234-MNOP-QRST-"_s); // one too many doesn't go in
    Click("BTN_Reward");
    Click("BTN_Reward"); // waits for the answer
    EXPECT_FALSE(Part("MC_IsMatch").Visible());
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_CDK_CDKAwardReq), u"ABCD-efgh-1234-MNOP-QRST"_s);
    EXPECT_TRUE(TheServer.Silent());

    // A refusal keeps the typed code for another try; result 0 empties the field but leaves the
    // window open.
    TheServer.Answer(*window, PACKETID_SC_CDK_CDKAwardRet, 77);
    EXPECT_EQ(TakeTold(), u"!Error Code: 77"_s);
    EXPECT_EQ(Text("TF_CDK"), u"ABCD-efgh-1234-MNOP-QRST"_s);
    TheServer.Answer(*window, PACKETID_SC_CDK_CDKAwardRet, 0);
    EXPECT_TRUE(TakeTold().startsWith(u"~Recompensa"_s));
    EXPECT_EQ(Text("TF_CDK"), u""_s);
    EXPECT_TRUE(window->Visible());
}

TEST_F(GiftBagTest, TheCommunitysCodeClosesItsWindow) {
    const auto window = Open<TProcessorDiscord>(u"-GiftBag"_s);
    Type("TF_Discord", u"xyz"_s);
    Click("BTN_Reward");
    EXPECT_EQ(TheServer.Take<QString>(PACKETID_CS_Discord_CDKAwardReq), u"xyz"_s);
    TheServer.Answer(*window, PACKETID_SC_Discord_CDKAwardRet, 77);
    TakeTold();
    Click("BTN_Reward");
    EXPECT_FALSE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_Discord_CDKAwardRet, 0);
    EXPECT_FALSE(window->Visible());
    EXPECT_EQ(Closed, 1);
}
} // namespace
