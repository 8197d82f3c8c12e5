/*
 * Checks how a lobby transition treats what it is given: windows fade in, plates get a temporary
 * extra child that hides them at first, and other modules appear at once.
 */
#include "Processors/Game/Lobby/Common/TEffectTransition.h"

#include "Lobby.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

namespace {
struct TEffectTransitionTest : Lobby {
    template <class T> Ref<T> Make() { return Create<T>(Root.Get(), Parameters.Get()); }
    // Both process calls come before the clock moves, so an object set just before counts the
    // whole interval from its start; Frames() then runs with the new time.
    void Pass(int milliseconds) {
        Transition->ResourcesProcess();
        Transition->LogicsProcess();
        Clock::Advance(milliseconds);
        Frames();
    }
    Ref<TEffectTransition> Transition = Create<TEffectTransition>(Root.Get());
};

TEST_F(TEffectTransitionTest, WindowsFadeInAndPlatesComeOutOfBlack) {
    const auto first = Make<TProcessorLobbyWindows>(), second = Make<TProcessorLobbyWindows>();
    Transition->SetEffectByDisplayObject(first);
    Pass(50);
    EXPECT_LT(first->Alpha(), 1);
    // Interrupts the first fade halfway, which must still end at full alpha.
    Transition->SetEffectByDisplayObject(second);
    Pass(50);
    EXPECT_LT(second->Alpha(), 1);
    Pass(600);
    EXPECT_EQ(first->Alpha(), 1) << "another one in between doesn't leave it half transparent";
    EXPECT_EQ(second->Alpha(), 1);

    const auto plate = Make<TProcessorLobbyPlate>();
    const int parts = plate->Count();
    Transition->SetEffectByDisplayObject(plate);
    Pass(50);
    EXPECT_EQ(plate->Count(), parts + 1);
    Pass(1100);
    EXPECT_EQ(plate->Count(), parts);

    const auto other = Make<TProcessorLobbyModule>();
    Transition->SetEffectByDisplayObject(other);
    Pass(50);
    EXPECT_EQ(other->Alpha(), 1);
}
} // namespace
