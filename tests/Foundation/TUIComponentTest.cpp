/*
 * Checks how a component tree passes on enabled and visible states, hide and remove notices, mouse
 * capture and removal. Each component has its own flags and also effective ones that depend on its
 * ancestors. The fixture builds a root tied to the core, a parent beneath it and two children,
 * which must be created in that order.
 */
#include "Foundation/UI/TUIComponent.h"

#include "Foundation/UI/TUICore.h"
#include "Game.h"

namespace {
class TRootComponent : public TUIComponent {
public:
    // The root has no parent to take a core from, so it is set directly; descendants such as First
    // then report the same one.
    void Construct(TUICore* core) {
        TUIComponent::Construct(nullptr);
        FUICore = core;
    }
};

class TCounting : public TUIComponent {
public:
    using TUIComponent::Construct;
    QStringList Heard;
    std::function<void()> OnHide;

protected:
    void NotificationPerform_Hide() override {
        TUIComponent::NotificationPerform_Hide();
        Heard += u"hide"_s;
        if (OnHide) OnHide();
    }
    void NotificationPerform_Remove() override {
        TUIComponent::NotificationPerform_Remove();
        Heard += u"remove"_s;
    }
};

struct Components : Game {
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TRootComponent> Root = Create<TRootComponent>(Core.Get());
    Ref<TCounting> Parent = Create<TCounting>(Root.Get());
    Ref<TCounting> First = Create<TCounting>(Parent.Get()), Second = Create<TCounting>(Parent.Get());
};
using TUIComponentTest = Components;

TEST_F(TUIComponentTest, EffectiveStatesCountEveryAncestor) {
    EXPECT_EQ(First->UICore(), Core);
    Parent->SetEnabled(false);
    // Added while an ancestor is disabled: its own flag stays true, yet the effective one is false
    // from the start.
    const auto late = Create<TUIComponent>(First.Get());
    EXPECT_TRUE(late->Enabled());
    EXPECT_FALSE(late->BacktrackedEnabled());
    Parent->SetEnabled(true);
    EXPECT_TRUE(late->BacktrackedEnabled());
    Parent->SetVisible(false);
    First->SetVisible(false);
    // Showing a child again does not make it effectively visible beneath a hidden parent.
    First->SetVisible(true);
    EXPECT_FALSE(First->BacktrackedVisible());
    EXPECT_TRUE(Root->IsParentOf(late));
    EXPECT_FALSE(late->IsParentOf(late));
}

TEST_F(TUIComponentTest, HidingAnAncestorGivesUpTheCapture) {
    Core->MouseCaptureSet(First);
    EXPECT_FALSE(TheStage().CursorShown());
    // Hiding a sibling leaves the capture alone; only hiding the holder's own ancestor releases
    // it.
    Second->SetVisible(false);
    EXPECT_EQ(Core->MouseCapturingComponent(), First);
    Parent->SetVisible(false);
    EXPECT_EQ(Core->MouseCapturingComponent(), nullptr);
    EXPECT_TRUE(TheStage().CursorShown());
}

TEST_F(TUIComponentTest, AChildRemovedDuringAWalkHearsNoMore) {
    // Second hears the hide before First does, so First is gone by the time its turn would come.
    Second->OnHide = [this] { Parent->ComponentRemove(First); };
    Parent->SetVisible(false);
    EXPECT_THAT(First->Heard, testing::ElementsAre(u"remove"_s));
    EXPECT_EQ(Parent->Components().size(), 1u);
}

TEST_F(TUIComponentTest, SettingThePlaceMovesTheNodeAndNotesIt) {
    // The fraction is cut off, not rounded, in both the noted place and the node's position.
    First->SetX(10.9);
    EXPECT_EQ(First->X(), 10);
    EXPECT_EQ(First->Position().X(), 10);
    // Moves the node only; the place noted by SetX stays at 10.
    First->BoundsClientSet(70, 0, 0, 0);
    EXPECT_EQ(First->X(), 10);
    EXPECT_EQ(First->Position().X(), 70);
}

TEST_F(TUIComponentTest, ADiscardedOneLeavesBothItsParents) {
    const Weak<TCounting> weak = First.Get();
    First->Discard();
    // The weak reference is empty after Discard even though the fixture still holds First.
    EXPECT_FALSE(weak);
    EXPECT_EQ(Parent->Components().size(), 1u);
    EXPECT_EQ(Parent->Count(), 1);
}
} // namespace
