/*
 * Tests each tab of the forge with equipment worn or carried and real game tables. A test opens a
 * tab, sets its ticks, presses the button by its caption, agrees where a price is asked, and
 * compares the request with what was chosen. The answers then change the items and the forge's
 * resting time, which are shared through SLogicsCore. TheServer.Silent() after a press shows that
 * a question or a refusal came and no request went out.
 */
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"

#include "Equipment.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorSmithyTest : EquipmentWindow {
    TProcessorSmithyTest() {
        AddTable<TBuildConsume>(u"BuildConsume"_s);
        AddTable<TBuildValue>(u"BuildValue"_s);
        AddTable<TEquipAdditional>(u"EquipAdditional"_s);
        AddTable<TEquipGenerate>(u"EquipGenerate"_s);
        AddTable<TEquipUpgrade>(u"EquipUpgrade"_s);
        AddTable<TDigHoleCost>(u"DigHoleCost"_s);
        AddTable<TEnchantValue>(u"EnchantValue"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        // Collects the heroes the window reports as changed, so a test can see that strengthening
        // names the wearer and nobody else.
        SLobbyNews->Hero.Hear([this](quint32 hero) { Stronger += hero; });
    }
    // Takes the two requests that opening sends, for the resting time and for the free uses. Left
    // waiting, they would get in the way of the later checks.
    Ref<TProcessorSmithy> OpenAt(quint32 tab) {
        const auto window = Open<TProcessorSmithy>(u"-Smithy"_s, MountArguments(tab));
        EXPECT_EQ(TheServer.Take<TColdTime>(PACKETID_CS_SmithyRequestColdTime).Index, 6);
        AskedForFreeUses();
        return window;
    }
    // Reads the request back field by field, so the order in Fields must be that of the packet:
    // Count first, then Index.
    struct TColdTime {
        quint16 Count = 0;
        quint8 Index = 0;
        template <class V> void Fields(V& v) { v("Count", Count)("Index", Index); }
    };
    void AskedForFreeUses() { EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Dark_Bright_Privilege), 1u); }
    // A reference into the character's own data: setting it changes what the window goes by, and
    // an answer from the server shows up in it.
    static TTimeCoolDown& Rest() {
        return *SLogicsCore->Character()->TimeCoolDowns.GetDigestByIdentifier(CONST_COMMON::TIME_COOLDOWN_Strengthen);
    }
    QList<quint32> Stronger; // heroes whose values are to be asked for
};

// Goes from the price without ticks to the request, its answer, and the rest that follows.
TEST_F(TProcessorSmithyTest, StrengtheningTellsItsPriceFirst) {
    TEquipment* sword = Wear(14200001, 7);
    TInventory* spare = Give(14200011, 8);
    const auto window = OpenAt(TProcessorSmithy::TAB_Strengthen);
    EXPECT_EQ(Text("TF_Name"), sword->Name) << "what the hero wears comes first";
    EXPECT_EQ(Text("MC_Silver/TF_Price"), u"100"_s);
    EXPECT_FALSE(Part("MC_Gold").Visible());
    Tick(0);
    Tick(1);
    // Both levels together cost 300, 100 for the first and 200 for the second, and 300 * 0.7 =
    // 210.
    EXPECT_EQ(Text("MC_Silver/TF_Price"), u"210"_s) << "two levels, three tenths off";
    EXPECT_EQ(Text("MC_Gold/TF_Price"), u"5"_s);
    Do(u"Fortalecer"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    Agree();
    const auto request = TheServer.Take<TStrengthenRequest>(PACKETID_CS_SmithyStrengthenRequest);
    EXPECT_EQ(request.Identifier1, 7u);
    EXPECT_EQ(request.Options, (QList<quint8>{TStrengthenRequest::OPTION_Double, TStrengthenRequest::OPTION_Discount}));
    // The other piece is picked between request and answer. The new level must go to the piece the
    // request was sent for, not to the one selected now.
    Pick(*spare); // what comes belongs to the other one all the same
    // Result 0, the new level 2, and 90 of rest for the forge.
    TheServer.Answer(*window, PACKETID_SC_SmithyStrengthenResponse, quint32(0), quint16(2), quint32(90));
    EXPECT_EQ(sword->UpgradingLevel, 2u);
    EXPECT_EQ(spare->UpgradingLevel, 0u);
    EXPECT_EQ(Stronger, QList<quint32>{Hero->Identifier()});
    EXPECT_EQ(Rest().TimingTime(), 90u);
    Run();
    // The rest of 90 blocks the button before any question comes up.
    Do(u"Fortalecer"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it rests with the forge";
}

TEST_F(TProcessorSmithyTest, GoldWakesATiredForge) {
    Wear(14200001, 7);
    const auto window = OpenAt(TProcessorSmithy::TAB_Strengthen);
    // Brings the forge back to a rest of 90 and presses the button, leaving the question open.
    // What comes next is up to the caller.
    const auto wake = [&] {
        Rest().SetTimingTime(90);
        Run();
        Do(u"Reacender"_s);
        EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    };
    wake();
    // The rest is checked again when he agrees, so he doesn't pay for a forge that is awake
    // already.
    Rest().SetTimingTime(0); // it is over while he thinks
    Agree();
    EXPECT_TRUE(TheServer.Silent());
    wake();
    Agree();
    TheServer.Take(PACKETID_CS_SmithyStrengthClearTime);
    // A refused request leaves the rest at 90. The message it causes is taken off so that it isn't
    // found later.
    TheServer.Answer(*window, PACKETID_SC_SmithyStrengthClearTime, quint32(5));
    EXPECT_EQ(Rest().TimingTime(), 90u);
    TakeTold();

    // His privilege does it for free, as often as it says.
    AddTable<TNightPowerPrivilege>(u"NightPowerPrivilege"_s);
    // With the privilege open, the press sends its request at once, with no question. After a good
    // answer the free uses are asked for again.
    SLogicsCore->SevrinData()->OpenState = 1;
    SLogicsCore->SevrinData()->SetCurLevel(1);
    Run();
    Do(u"Reacender"_s);
    TheServer.Take(PACKETID_CS_SmithyStrengthClearTime);
    TheServer.Answer(*window, PACKETID_SC_SmithyStrengthClearTime, quint32(0));
    EXPECT_EQ(Rest().TimingTime(), 0u);
    AskedForFreeUses();
    // With 3 uses counted the free ones are spent, so wake must meet the question again.
    SLogicsCore->SevrinData()->Type_Count_Vector[QuandrisSevrinData::TYPE_Smithy] = 3;
    wake();
}

// A refined attribute is only an offer until he accepts it; the request and the confirmation are
// two separate rounds.
TEST_F(TProcessorSmithyTest, RefinedAttributesWaitForHisWord) {
    TEquipment* sword = Wear(14200001, 7);
    AddAttribute(*sword, 1, 5);
    AddAttribute(*sword, 2, 5);
    const auto window = OpenAt(TProcessorSmithy::TAB_Refined);
    Tick(1);
    Do(u"Refinar"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it asks first";
    Agree();
    const auto request = TheServer.Take<TRefineRequest>(PACKETID_CS_SmithyRefinedRequest);
    EXPECT_EQ(request.Kind, TRefineRequest::KIND_One);
    EXPECT_EQ(request.Place, 1);
    EXPECT_FALSE(Part("BTN_Work_1").Visible());
    // Only the second attribute differs, from 2 with 5 to 3 with 19, which fits Place 1 counted
    // from 0. The new value has to show in the details before it is accepted.
    TheServer.Answer(*window, PACKETID_SC_SmithyRefinedResponse, quint32(0), TRefinedAttributes{{{1, 5}, {3, 19}}});
    Run();
    EXPECT_TRUE(Text("TF_Details").contains(u"Chakra 19"_s)) << Text("TF_Details").toStdString();
    Do(u"Aceitar"_s);
    EXPECT_EQ(TheServer.Take<TRefineConfirmRequest>(PACKETID_CS_SmithyRefinedConfirmRequest).Choice,
              TRefineConfirmRequest::CHOICE_Accept);
    TheServer.Answer(*window, PACKETID_SC_SmithyRefinedConfirmResponse, quint32(0), quint32(0), quint32(0));
    Run();
    // The second button is gone once the offer is settled, as it was before the answer came.
    EXPECT_FALSE(Part("BTN_Work_1").Visible());
}

TEST_F(TProcessorSmithyTest, WhatIsMadeTakesMaterials) {
    const auto window = OpenAt(TProcessorSmithy::TAB_MakeEquip);
    Do(u"Criar"_s);
    EXPECT_EQ(TakeTold(), u"~Materiais insuficientes"_s);
    // Ten of the one and one of the other are enough for piece 14200011; without them the press
    // was refused with a message and no request.
    Give(14100102, 1, 10);
    Give(14100105, 2, 1);
    Run();
    Do(u"Criar"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Equip_Make), 14200011u);
    // The second result is no error.
    for (const auto& [result, told] :
         {std::pair(0u, u"~Pronto!"_s), {1u, u"~Não foi desta vez."_s}, {2u, u"!Error Code: 2"_s}}) {
        TheServer.Answer(*window, PACKETID_SC_Equip_Make, result);
        EXPECT_EQ(TakeTold(), told);
    }
    // The second half of a double click makes no second piece, though the answer is there already.
    Do(u"Criar"_s);
    TheServer.Take<quint32>(PACKETID_CS_Equip_Make);
    TheServer.Answer(*window, PACKETID_SC_Equip_Make, 0u);
    // The answer has freed the button already, so only the double click itself can hold this press
    // back. The separate press after it must work again.
    ClickAgain(Part(u"BTN_Work_0"_s));
    EXPECT_TRUE(TheServer.Silent());
    Do(u"Criar"_s);
    TheServer.Take<quint32>(PACKETID_CS_Equip_Make);
}

// Every tab finds what it needs in the game's tables.
TEST_F(TProcessorSmithyTest, EachTabDoesItsWork) {
    TEquipment* const sword = Wear(14200001, 7);
    Give(14200011, 8);
    Give(14100111, 1, 99);
    Give(14100113, 2, 99);
    Give(14100105, 3, 99);
    Give(14100106, 4, 99);
    const auto window = OpenAt(TProcessorSmithy::TAB_Inherit);
    // Drops what opening the tab has sent, so that the silence checked next is about the button
    // alone.
    TheServer.Forget();
    Do(u"Herdar"_s);
    EXPECT_TRUE(TheServer.Silent()) << "it has no level to pass on";
    // Inheriting needs a level to hand over. With 3 on the sword the request goes out, and its
    // target is the spare piece, number 8.
    sword->UpgradingLevel = 3;
    Run();
    Do(u"Herdar"_s);
    EXPECT_EQ(TheServer.Take<TInheritRequest>(PACKETID_CS_SmithyInheritRequest).To.Identifier1, 8u);
    const std::tuple<int, QString, quint32> works[] = {
        {TProcessorSmithy::TAB_Punch, u"Perfurar"_s, PACKETID_CS_SmithyPunchHole},
        {TProcessorSmithy::TAB_Enchant, u"Encantar"_s, PACKETID_CS_SmithyEnchant},
        {TProcessorSmithy::TAB_Upgrade, u"Forjar"_s, PACKETID_CS_TransmigrationTrial_EquipGodCast_Req},
    };
    TheServer.Answer(*window, PACKETID_SC_SmithyInheritResponse, quint32(0));
    for (const auto& [tab, caption, packet] : works) {
        Click(u"MC_Tab_%1"_s.arg(tab));
        Run();
        Do(caption);
        // Forging up works on the carried piece, number 8, while punching and enchanting take the
        // worn sword, number 7.
        EXPECT_EQ(TheServer.Take<TInventoryKey>(packet).Identifier1, tab == TProcessorSmithy::TAB_Upgrade ? 8u : 7u);
        // The answer's number lies as far above its base as the request's above the other base, so
        // one line serves all three tabs.
        TheServer.Answer(*window, packet - PACKETID_CS_LOBBY_Base + PACKETID_SC_LOBBY_Base, quint32(0));
    }
}
} // namespace
