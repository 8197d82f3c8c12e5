/*
 * Drives a Stage by hand with pointer, key and frame calls, then compares the events that
 * listeners noted and the state that nodes and clips were left in. The fixture nests a 50 by 50
 * box at (50, 50) in one of 200 by 200, so the point (60, 60) lies in both. Handlers write to one
 * shared list, and Take empties it, so a check sees what came since the last Take. Names tell the
 * boxes apart in that list, while the stage is told by its identity.
 */
#include "Platform/Display/Stage.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

#include <gmock/gmock.h>

namespace {
using testing::ElementsAre;

// The rectangle is drawn from the node's own origin and its corner becomes the position, so local
// points count from the box's corner. The alpha is that of the fill, not of the node.
Ref<DisplayContainer> Box(DisplayContainer* parent, const QString& name, QRectF rect, double alpha = 1) {
    auto box = Create<DisplayContainer>();
    box->SetName(name);
    box->Graphics().BeginFill(Qt::red, alpha);
    box->Graphics().DrawRect(0, 0, rect.width(), rect.height());
    box->Move(rect.x(), rect.y());
    parent->AddChild(box);
    return box;
}

// The fixture is itself the Owner its listeners are registered with. The fields depend on their
// order, as each box needs the one before it as its parent.
struct Scene : testing::Test, Owner {
    Ref<Stage> TheStage = Create<Stage>();
    Ref<DisplayContainer> Outer = Box(TheStage, u"outer"_s, {0, 0, 200, 200});
    Ref<DisplayContainer> Inner = Box(Outer, u"inner"_s, {50, 50, 50, 50});
    QStringList Heard;

    // The phase picks the ending: 0 gives " capture", 1, at the target, gives nothing and 2 gives
    // " bubble". The event's current target must be a DisplayNode, as its name is read without a
    // check.
    void Note(Event& event) {
        const auto* node = dynamic_cast<DisplayNode*>(event.CurrentTarget);
        Heard += QString::fromLatin1(event.Type.Name) + u" "_s + (node == TheStage ? u"stage"_s : node->Name()) +
                 QStringList{u" capture"_s, u""_s, u" bubble"_s}[event.Phase];
    }
    void NoteAgain(Event& event) { Note(event); }
    void NoteAndStop(Event& event) {
        Note(event);
        event.Stop();
    }
    // Takes the target out of the tree while its event is still on the way.
    void NoteAndRemove(Event& event) {
        Note(event);
        Inner->RemoveFromParent();
    }
    void NoteAndCount(Event& event) {
        Note(event);
        TheStage->ClickCounts();
    }
    QStringList Take() { return std::exchange(Heard, {}); }
    // Runs before the fields are destroyed, so the boxes and the list still exist while the stage
    // is discarded.
    ~Scene() override { TheStage->Discard(); }
};
using StageTest = Scene;

TEST_F(StageTest, AClickGoesDownToItsTargetAndUpAgain) {
    // The same method listens twice on the stage, and both count, since one is for the way down
    // and the other for the way up.
    TheStage->On<&Scene::Note>(Pointer::Click, this, {.Capture = true});
    TheStage->On<&Scene::Note>(Pointer::Click, this);
    Outer->On<&Scene::Note>(Pointer::Click, this);
    Inner->On<&Scene::Note>(Pointer::Click, this);
    Inner->On<&Scene::Note>(Pointer::Click, this); // counts once
    Inner->On<&Scene::NoteAgain>(Pointer::Up, this);
    TheStage->ClickAt({60, 60});
    EXPECT_THAT(Take(), ElementsAre(u"pointerUp inner"_s, u"click stage capture"_s, u"click inner"_s,
                                    u"click outer bubble"_s, u"click stage bubble"_s));

    // The higher priority puts this ahead of Note, though it was added later. Stopping keeps the
    // click from going up to outer, but the other listener on inner still runs, hence "click
    // inner" twice.
    Inner->On<&Scene::NoteAndStop>(Pointer::Click, this, {.Priority = 1});
    TheStage->ClickAt({60, 60});
    EXPECT_THAT(Take(),
                ElementsAre(u"pointerUp inner"_s, u"click stage capture"_s, u"click inner"_s, u"click inner"_s));

    Inner->Off<&Scene::NoteAndStop>(Pointer::Click, this);
    Inner->On<&Scene::NoteAndRemove>(Pointer::Click, this, {.Priority = 1});
    TheStage->ClickAt({60, 60});
    // The six are the pointerUp, the stage's capture, two at inner, then outer and the stage on
    // the way up, although inner has left the tree by then.
    EXPECT_EQ(Take().size(), 6); // who was on the way still hears of it
    EXPECT_EQ(Outer->Count(), 0);
}

TEST_F(StageTest, ADoubleClickDoesOnceWhatCounts) {
    // Presses and releases once, with the flag marking the press as the second half of a double
    // click, and tells whether a click was heard.
    const auto hears = [&](bool again) {
        TheStage->PointerDown({60, 60}, Stage::NoModifiers, again);
        TheStage->PointerUp({60, 60});
        return !Take().isEmpty();
    };
    Inner->On<&Scene::Note>(Pointer::Click, this);
    EXPECT_TRUE(hears(false));
    TheStage->ClickCounts(); // something else, between the halves
    EXPECT_TRUE(hears(true));
    // Now ClickCounts is called from within the click, so the second half brings none. The next
    // plain press is heard again.
    Inner->On<&Scene::NoteAndCount>(Pointer::Click, this);
    EXPECT_TRUE(hears(false));
    EXPECT_FALSE(hears(true));
    EXPECT_TRUE(hears(false)) << "who clicks three times wants it twice";
}

TEST_F(StageTest, ListenersEndWithTheirOwner) {
    struct Guest : Owner {
        int Heard = 0;
        void Hear() { ++Heard; }
    };
    auto guest = std::make_unique<Guest>();
    Inner->On<&Guest::Hear>(Pointer::Click, guest.get());
    TheStage->ClickAt({60, 60});
    EXPECT_EQ(guest->Heard, 1);
    EXPECT_TRUE(Inner->HasListener(Pointer::Click));
    guest.reset();
    EXPECT_FALSE(Inner->HasListener(Pointer::Click));
    // Hear would run on a destroyed Guest here if its listener had outlived it.
    TheStage->ClickAt({60, 60});
}

TEST_F(StageTest, WhoCatchesThePointer) {
    // Neither a fill nor a node that can't be seen lets the pointer through. That takes
    // SetTakesPointer(false) or hiding the node.
    const auto cover = Box(Outer, u"cover"_s, {0, 0, 200, 200}, 0);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), cover);
    cover->SetAlpha(0);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), cover);
    cover->SetTakesPointer(false);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), Inner);
    cover->SetTakesPointer(true);
    cover->SetVisible(false);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), Inner);

    // The picture reaches from (50, 50) to (130, 130) on the stage, so (120, 120) is outside
    // inner's own drawing. The node found is still inner, not the bitmap.
    Inner->AddChild(Create<BitmapNode>(Create<Picture>(80, 80)));
    EXPECT_EQ(TheStage->NodeUnder({120, 120}), Inner); // a bitmap catches over all its rectangle
    // With its children left out, outer still catches with its own square. Once that is off too
    // the answer is null, not the stage.
    Outer->SetChildrenTakePointer(false);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), Outer);
    Outer->SetTakesPointer(false);
    EXPECT_EQ(TheStage->NodeUnder({60, 60}), nullptr);
}

TEST_F(StageTest, ANodeHiddenUnderThePointerGetsItsOutEvent) {
    Inner->On<&Scene::Note>(Pointer::Over, this);
    Inner->On<&Scene::Note>(Pointer::Out, this);
    Outer->On<&Scene::Note>(Pointer::RollOver, this);
    Outer->On<&Scene::Note>(Pointer::RollOut, this);
    TheStage->PointerMove({60, 60});
    EXPECT_THAT(Take(), ElementsAre(u"rollOver outer"_s, u"pointerOver inner"_s));
    Inner->SetVisible(false);
    // The pointer hasn't moved, so it is the frame that finds inner gone from under it. Outer is
    // still there, and its rollOut waits until the pointer leaves.
    TheStage->RunFrame();
    EXPECT_THAT(Take(), ElementsAre(u"pointerOut inner"_s));
    TheStage->PointerLeave();
    EXPECT_THAT(Take(), ElementsAre(u"rollOut outer"_s));
}

TEST_F(StageTest, SizesAreReadAndWrittenInTheParentsSpace) {
    // Width is a size without sign, 200 * 2 = 400, and inner's own stays 50, as outer's scale is
    // no part of it. On the stage inner's edges 50 and 100 become -100 and -200.
    Outer->SetScaleX(-2);
    EXPECT_EQ(Outer->Width(), 400);
    EXPECT_EQ(Inner->Width(), 50);
    EXPECT_EQ(Inner->BoundsIn(nullptr), QRectF(-200, 50, 100, 50));
    Inner->SetWidth(25);
    EXPECT_EQ(Inner->ScaleX(), 0.5);
    // The mirroring survives a new width, so the scale becomes -1 and not 1. The stage's x of -60
    // is then 60 in outer, 10 from inner's corner, and 20 at inner's scale of 0.5.
    Outer->SetWidth(200);
    EXPECT_EQ(Outer->ScaleX(), -1);
    EXPECT_EQ(Inner->FromStage({-60, 60}), QPointF(20, 10));
    Inner->SetRotation(270);
    EXPECT_EQ(Inner->Rotation(), -90);
}

TEST_F(StageTest, ADisabledButtonStillTellsOfItsListeners) {
    const auto button = Create<SimpleButton>();
    // Box needs a parent, so the look is put on the stage first and taken off again before the
    // button gets it.
    const auto up = Box(TheStage, u"up"_s, {0, 0, 20, 20});
    up->RemoveFromParent();
    button->SetLook(SimpleButton::Up, up.Get());
    Outer->AddChild(button);
    button->On<&Scene::Note>(Pointer::Click, this);
    button->SetEnabled(false);
    EXPECT_TRUE(button->HasListener(Pointer::Click));
    EXPECT_FALSE(button->ButtonMode());
    EXPECT_EQ(TheStage->NodeUnder({5, 5}), button);
}

TEST_F(StageTest, AClipsPartsStayTheSameOverItsFrames) {
    const auto clip = Create<TimelineClip>();
    const auto field = Create<TextField>();
    field->SetName(u"TF_Name"_s);
    clip->AddChild(field);
    const auto glow = Box(clip, u"MC_Glow"_s, {0, 0, 5, 5});
    const auto timeline = Create<Timeline>();
    timeline->Frames = 4;
    timeline->Labels = {{u"idle"_s, 1}, {u"end"_s, 3}};
    timeline->Events = {{2, u"flash"_s}};
    timeline->Stops = {3};
    // The parts follow the order in which the children were added: the field has keys at frames 1
    // and 3, the glow comes in at frame 2. Until then the glow can be found by name but doesn't
    // show.
    timeline->Parts = {{{.Frame = 1, .X = 10}, {.Frame = 3, .X = 30}}, {{.Frame = 2}}};
    clip->SetTimeline(timeline.Get());
    Outer->AddChild(clip);
    clip->SetName(u"clip"_s);
    clip->On<&Scene::Note>(NamedEvent(u"flash"_s), this);
    clip->On<&Scene::Note>(Clip::Complete, this);

    EXPECT_EQ(clip->Child(u"MC_Glow"), glow);
    EXPECT_FALSE(glow->Shows());
    field->SetText(u"Ana"_s);
    field->On<&Scene::Note>(Pointer::Click, this);
    clip->Play();
    // Five frames are more than the clip needs, and the stop at 3 holds it there. Frame 4 isn't
    // reached, so no complete event is heard.
    for (int frame = 0; frame < 5; ++frame) TheStage->RunFrame();
    EXPECT_EQ(clip->CurrentFrame(), 3);
    EXPECT_FALSE(clip->IsPlaying());
    EXPECT_EQ(field->X(), 30);
    EXPECT_EQ(field->Text(), u"Ana"_s);
    EXPECT_TRUE(field->HasListener(Pointer::Click));
    EXPECT_TRUE(glow->Shows());
    EXPECT_THAT(Take(), ElementsAre(u"flash clip"_s));

    field->SetX(99);
    clip->GoToAndStop(u"idle"_s);
    EXPECT_EQ(field->X(), 99); // the game moved it: it stays
    // A frame past the end becomes the last, 4, which still bears the label set at 3. The jump
    // tells of the end but not of the flash at frame 2.
    clip->GoToAndStop(77);
    EXPECT_EQ(clip->CurrentFrame(), 4);
    EXPECT_THAT(Take(), ElementsAre(u"complete clip"_s));
    EXPECT_EQ(clip->CurrentLabel(), u"end"_s);
}

TEST_F(StageTest, AKeyCanBePrevented) {
    struct Guard : Owner {
        void Hear(KeyEvent& event) {
            if (event.KeyCode == 13) event.PreventDefault();
        }
    } guard;
    TheStage->On<&Guard::Hear>(Key::Down, &guard);
    // KeyDown returns false when a listener prevented the key and true when it was let through.
    EXPECT_FALSE(TheStage->KeyDown(13));
    EXPECT_TRUE(TheStage->KeyDown(65, u'a'));
}
} // namespace
