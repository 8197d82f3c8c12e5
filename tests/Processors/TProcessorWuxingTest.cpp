/*
 * Follows one hero through the Wuxing window, from adding a point to an element, through
 * activating it, to raising it on the practice page. What is shown changes with the server's
 * answers, so each click is checked by the packet it sends and each answer by the texts that
 * follow.
 */
#include "Processors/Game/Lobby/Growth/Wuxing/TProcessorWuxing.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
using TProcessorWuxingTest = Lobby;

TEST_F(TProcessorWuxingTest, PointsActivateAndPracticeRaises) {
    AddTable<TWuxingConfig>(u"WuxingConfig"_s);
    AddTable<TWuxingUpgrade>(u"WuxingUpgrade"_s);
    const auto window = Open<TProcessorWuxing>(u"-Wuxing"_s);
    TheServer.Take(PACKETID_CS_Elements_Info_Req);
    // Hero 7 has 2 points to spend and five elements without any.
    TWuXingHero hero{7, 2, QList<TElement>(5)};
    TheServer.Answer(*window, PACKETID_SC_Elements_Info_Ret, QList<TWuXingHero>{hero});
    Click("MC_WuxingActivation/MC_Element1/BTN_Activate"); // has no point
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_WuxingActivation/MC_Element1/BTN_Add");
    const auto request = TheServer.Take<TWuXingRequest>(PACKETID_CS_Elements_AddPoint_Req);
    EXPECT_EQ(request.HeroId, 7u);
    // Parts count from 0 but the request counts from 1: MC_Element1 is sent as element 2 and is
    // Elements[1] below.
    EXPECT_EQ(request.Element, 2u);
    // A result other than 0 carries no hero, and the points must stay at 2.
    TheServer.Answer(*window, PACKETID_SC_Elements_AddPoint_Ret, 5u); // refused
    EXPECT_EQ(Text("TF_Points"), u"2"_s);
    hero.Points = 1;
    hero.Elements[1] = {1, 150, false};
    TheServer.Answer(*window, PACKETID_SC_Elements_AddPoint_Ret, 0u, hero);
    EXPECT_EQ(Text("TF_Points"), u"1"_s);
    Click("MC_WuxingActivation/MC_Element1/BTN_Activate");
    TheServer.Take<TWuXingRequest>(PACKETID_CS_Elements_Active_Req);
    Click("MC_Tab_1");
    EXPECT_EQ(Text("MC_WuxingPractice/MC_Element1/TF_Level"), u"Nv. 2"_s);
    EXPECT_EQ(Text("MC_WuxingPractice/MC_Element1/TF_Exp"), u"150/300"_s);
    TheStage().PointerMove(Part("MC_WuxingPractice/MC_Element1").BoundsIn(&TheStage()).center());
    QList<TBounds> tips; // this level, and right of it the next one
    // The hints hang on the root rather than in the window, so they are found by type among its
    // components.
    for (const auto& each : Root->Components())
        if (auto* tip = dynamic_cast<TOverlayerHint*>(each.Get()); tip && tip->Visible())
            tips += tip->BoundsSubstrate();
    EXPECT_EQ(tips.size(), 2);
    Click("MC_WuxingPractice/MC_Element1/BTN_LevelUp");
    TheServer.Take<TWuXingRequest>(PACKETID_CS_Elements_LevelUp_Req);
    // The practice tab was open; mounting again must begin at the activation page.
    window->Unmount();
    window->Mount();
    EXPECT_TRUE(Part("MC_WuxingActivation").Visible());
}
} // namespace
