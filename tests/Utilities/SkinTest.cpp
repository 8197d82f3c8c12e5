/*
 * Checks how Skin binds the named parts of a clip to the controls of a screen. The fixture builds
 * a row with a text field and two kinds of button: a clip with a drawing, and a SimpleButton with
 * a look. The tests bind them by name or by path, click on the stage, and read the messages of
 * bindings that fail.
 */
#include "Utilities/Skin.h"

#include "Game.h"

namespace {
template <class T> T* Add(DisplayContainer* to, const QString& name) {
    const auto node = Create<T>();
    node->SetName(name);
    to->AddChild(node);
    return node;
}

// The drawn area of 40 by 20 gives a click on the stage something to hit.
void Fill(DisplayContainer* with) {
    with->Graphics().BeginFill(Qt::red);
    with->Graphics().DrawRect(0, 0, 40, 20);
}

struct SkinTest : Game {
    SkinTest() {
        TheStage().AddChild(Clip);
        TimelineClip* row = Add<TimelineClip>(Clip, u"MC_Row_1"_s);
        Add<TextField>(row, u"TF_Name"_s);
        Fill(Add<TimelineClip>(row, u"BTN_Frames"_s));
        const auto look = Create<DisplayContainer>();
        Fill(look);
        Add<TextField>(look, u"Caption"_s);
        auto* simple = Add<SimpleButton>(row, u"BTN_Simple"_s);
        simple->SetLook(SimpleButton::Up, look);
        // Both buttons would otherwise lie on the same spot; moved by 100, this one is hit at 110
        // and the other at 10.
        simple->SetX(100);
    }
    void OnClick() { ++Clicks; }

    Ref<TimelineClip> Clip = Create<TimelineClip>();
    int Clicks = 0;
};

TEST_F(SkinTest, BothKindsOfButtonAreOne) {
    // The prefix and the number make MC_Row_1, and the names that follow are looked up inside that
    // row.
    const Skin skin = Skin(Clip, this).In(u"MC_Row_"_s, 1);
    struct {
        QString Name;
        QPointF Place;
    } cases[] = {{u"BTN_Frames"_s, {10, 10}}, {u"BTN_Simple"_s, {110, 10}}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Name.toStdString());
        TUIButton button;
        skin.Button<&SkinTest::OnClick>(each.Name, button);
        button.SetCaption(u"Ok"_s);
        // The count goes to 1, stays there while the button is disabled, and reaches 2 once it is
        // enabled again.
        Clicks = 0;
        TheStage().ClickAt(each.Place);
        EXPECT_EQ(Clicks, 1);
        button.SetEnabled(false);
        TheStage().ClickAt(each.Place);
        EXPECT_EQ(Clicks, 1) << "disabled";
        EXPECT_FALSE(button.Enabled());
        button.SetEnabled(true);
        TheStage().ClickAt(each.Place);
        EXPECT_EQ(Clicks, 2);
    }
    // The caption has to arrive in the text field inside the button's Up look.
    auto& look = dynamic_cast<DisplayContainer&>(*skin.Part<SimpleButton>(u"BTN_Simple"_s).LookNode(SimpleButton::Up));
    EXPECT_EQ(look.PartAs<TextField>(u"Caption")->Text(), u"Ok"_s);
}

TEST_F(SkinTest, APartThatDoesNotFitSaysWhich) {
    const Skin skin(Clip, this);
    Ptr<TextField> text;
    skin.Text(u"MC_Row_1/TF_Name"_s, text);
    EXPECT_TRUE(text);
    EXPECT_FALSE(skin.Has(u"MC_Row_1/TF_Other"_s));
    // Without a Failure the result is an empty string, so a binding that wrongly succeeds fails
    // the comparison.
    const auto error = [](auto&& bind) {
        try {
            bind();
        } catch (const Failure& failure) {
            return failure.What();
        }
        return QString();
    };
    // section drops what stands before the first ": " and leaves the message itself.
    EXPECT_EQ(error([&] { skin.Text(u"MC_Row_1/TF_Other"_s, text); }).section(u": "_s, 1),
              u"no part MC_Row_1/TF_Other in its clip for a TextField"_s);
    // Within a row the message names the row, and from the top it says "its clip".
    EXPECT_EQ(error([&] { skin.In(u"MC_Row_"_s, 1).Clip(u"TF_Name"_s); }).section(u": "_s, 1),
              u"TF_Name in MC_Row_1 is no TimelineClip"_s);
    EXPECT_EQ(error([&] { skin.Button(u"MC_Row_1/TF_Name"_s); }).section(u": "_s, 1),
              u"MC_Row_1/TF_Name in its clip is no button"_s);
}
} // namespace
