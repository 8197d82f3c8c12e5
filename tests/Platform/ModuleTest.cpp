/*
 * Describes small modules by hand, packs them into bytes and checks the display nodes that come
 * out. Module::Pack serialises a description, the Module constructor reads it back, and SModules
 * makes nodes by class name once the module is added. The later tests hand damaged or oversized
 * bytes to the constructor and expect the Failure there, before any node is made.
 */
#include "Platform/Display/Module.h"

#include "Game.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

namespace {
using Kinds = ModulePart;

// The first arg fills all four places of the size, since it replaces every occurrence of the
// lowest marker; the colour then takes the one left.
PartDrawing Square(float size, const char* colour) {
    return {0, 0, size, size,
            u"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 %1 %1\"><rect width=\"%1\" height=\"%1\" "
            "fill=\"%2\"/></svg>"_s.arg(size)
                .arg(QString::fromLatin1(colour))};
}

// The look is an index into the file's drawings, or into its texts for a text part; -1 stands for
// none. Without placements given, the part gets a single default one.
ModulePart Part(const QString& name, quint8 kind, qint32 look = -1, QList<PartPlacement> placements = {{}}) {
    ModulePart part;
    part.Name = name;
    part.Kind = kind;
    part.Look = look;
    part.Placements = placements;
    return part;
}

// A window with a four-frame button that holds its caption, a simple button and a masked bar.
ModuleFile SmallWindow() {
    ModuleFile file;
    // Parts refer to these by position: 0 is red, 1 green, and 2 the small blue one that Bar and
    // Icon use.
    file.Drawings = {Square(40, "#ff0000"), Square(40, "#00ff00"), Square(10, "#0000ff")};
    file.Texts = {{.Size = 14, .Color = 0xFF102030, .Align = PartText::Centre, .MaxLength = 4, .Allowed = u"0-9"_s}};
    ModulePart button = Part(u"Btn_Ok"_s, Kinds::Clip, -1, {{.X = 20, .Y = 30}});
    button.Frames = 2;
    button.Marks = {{1, FrameMark::Label, u"rest"_s}, {2, FrameMark::Label, u"over"_s}};
    // A placement holds from its frame until the next one. The red square shows in frame 1 and
    // hides from frame 2, the green one does the reverse, and the caption with its single
    // placement stays through both.
    button.Children = {Part({}, Kinds::Drawing, 0, {{}, {.Frame = 2, .Shown = false}}),
                       Part({}, Kinds::Drawing, 1, {{.Shown = false}, {.Frame = 2}}),
                       Part(u"TF_BtnOkCaption"_s, Kinds::Text, 0, {{.X = 2, .Y = 3}})};
    button.Children[2].Words = u"OK"_s;
    button.Children[2].Width = 30;
    button.Children[2].Height = 20;
    ModulePart close = Part(u"Btn_Close"_s, Kinds::Button, -1, {{.X = 100}});
    close.Children = {Part({}, Kinds::Drawing, 0, {{}, {.Frame = 2, .Shown = false}}),
                      Part({}, Kinds::Drawing, 1, {{.Shown = false}, {.Frame = 2}})};
    ModulePart mask = Part(u"Mask"_s, Kinds::Area), bar = Part(u"Bar"_s, Kinds::Clip);
    mask.Width = mask.Height = 5;
    bar.Mask = u"Mask"_s;
    bar.Visible = false;
    bar.Children = {Part({}, Kinds::Drawing, 2)};
    ModulePart window = Part(u"MC_Mail"_s, Kinds::Clip);
    // The parts end at x = 140 (100 + 40), so the width of 200 that the test expects can only come
    // from here.
    window.Width = 200;
    window.Height = 100;
    window.Children = {button, close, mask, bar};
    file.Classes = {window, Part(u"Icon"_s, Kinds::Picture, 2)};
    return file;
}

class ModuleTest : public Game {};

TEST_F(ModuleTest, MakesTheExportedClassesWithAllTheirParts) {
    SModules->Add(Create<Module>(Module::Pack(SmallWindow())));
    EXPECT_TRUE(SModules->Exports(u"MC_Mail"_s));
    EXPECT_FALSE(SModules->Exports(u"MC_Post"_s));
    EXPECT_FALSE(SModules->Make(u"MC_Post"_s));

    const Ref<DisplayNode> made = SModules->Make(u"MC_Mail"_s);
    auto& window = dynamic_cast<TimelineClip&>(*made);
    EXPECT_EQ(window.Width(), 200);
    const auto ok = window.PartAs<TimelineClip>(u"Btn_Ok");
    EXPECT_EQ(QPointF(ok->X(), ok->Y()), QPointF(20, 30));
    EXPECT_EQ(ok->Labels(), (QStringList{u"rest"_s, u"over"_s}));
    EXPECT_FALSE(ok->IsPlaying());
    const auto caption = window.PartAs<TextField>(u"Btn_Ok/TF_BtnOkCaption");
    EXPECT_EQ(caption->Text(), u"OK"_s);
    EXPECT_EQ(caption->MaxLength(), 4);
    EXPECT_EQ(caption->DefaultFormat().Color, QColor(0x10, 0x20, 0x30));
    const auto bar = window.Child(u"Bar");
    EXPECT_EQ(bar->Mask(), window.Child(u"Mask").Get());
    EXPECT_FALSE(bar->Visible());

    // The button lies at (20, 30) and is 40 wide, so (58, 68) is near its far corner, clear of the
    // caption that ends at (52, 53). Drawing anew at each call shows the current frame.
    const auto colourAt = [&](int x, int y) { return DrawToImage(made, {200, 100}).pixelColor(x, y).name(); };
    EXPECT_EQ(colourAt(58, 68), u"#ff0000"_s);
    ok->GoToAndStop(2);
    EXPECT_EQ(colourAt(58, 68), u"#00ff00"_s);
    EXPECT_EQ(caption->Text(), u"OK"_s);

    // The window sits at the stage's origin, so (120, 20) hits the close button, whose second
    // frame serves as its look under the pointer.
    TheStage().AddChild(made);
    const auto close = window.PartAs<SimpleButton>(u"Btn_Close");
    EXPECT_EQ(colourAt(120, 20), u"#ff0000"_s);
    TheStage().PointerMove({120, 20});
    EXPECT_EQ(colourAt(120, 20), u"#00ff00"_s);
    EXPECT_EQ(TheStage().NodeUnder({120, 20}), close.Get());

    const Ref<DisplayNode> icon = SModules->Make(u"Icon"_s);
    EXPECT_EQ(dynamic_cast<BitmapNode&>(*icon).GetPicture()->Width(), 10);
}

TEST_F(ModuleTest, ADrawingIsSharpAtEverySizeAndTakesThePointerWhereItIsDrawn) {
    ModuleFile file;
    file.Drawings = {{0, 0, 20, 20,
                      u"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 20 20\"><path d=\"M0 0 H20 L0 20 Z\" "
                      "fill=\"#ff0000\"/></svg>"_s}};
    ModulePart shape = Part(u"Shape"_s, Kinds::Clip);
    shape.Children = {Part({}, Kinds::Drawing, 0)};
    file.Classes = {shape};
    SModules->Add(Create<Module>(Module::Pack(file)));
    const Ref<DisplayNode> node = SModules->Make(u"Shape"_s);
    TheStage().AddChild(node);
    node->Move(100, 100);
    // The triangle covers what has x + y below 20: (3, 3) is inside, while (18, 18) is in the
    // bounding box but not in the shape.
    EXPECT_EQ(TheStage().NodeUnder({103, 103}), node.Get());
    EXPECT_NE(TheStage().NodeUnder({118, 118}), node.Get());
    node->SetScaleX(-3);
    node->SetScaleY(3);
    // Mirrored and three times as large, it reaches left from x = 100. Pixel (45, 102) is about
    // (18.3, 0.7) in the drawing, just within the thin tip; (45, 158) is outside.
    const QImage shot = TheStage().Snapshot();
    EXPECT_EQ(shot.pixelColor(95, 105), QColor(Qt::red));
    EXPECT_EQ(shot.pixelColor(45, 102), QColor(Qt::red));
    EXPECT_EQ(shot.pixelColor(45, 158), QColor(Qt::black));
    EXPECT_EQ(node->Width(), 60);
}

TEST_F(ModuleTest, ABrokenFileIsAnError) {
    const QByteArray whole = Module::Pack(SmallWindow());
    EXPECT_THROW(Create<Module>(QByteArray("<html>404</html>")), Failure);
    EXPECT_THROW(Create<Module>(QByteArray()), Failure);
    EXPECT_THROW(Create<Module>(whole.left(whole.size() / 2)), Failure);
    ModuleFile lacking = SmallWindow();
    // Index 2 now points past the end, which must show on loading and not only when Bar or Icon is
    // made.
    lacking.Drawings.removeLast();
    EXPECT_THROW(Create<Module>(Module::Pack(lacking)), Failure);
}

TEST_F(ModuleTest, AFileThatAsksForTooMuchIsAnError) {
    ModuleFile deep = SmallWindow(), vast = SmallWindow();
    for (int i = 0; i < 200; ++i) {
        ModulePart outer = Part({}, Kinds::Clip);
        outer.Children = {std::exchange(deep.Classes[0], {})};
        deep.Classes[0] = outer;
    }
    EXPECT_THROW(Create<Module>(Module::Pack(deep)), Failure);
    vast.Drawings[0].Width = 30'000;
    EXPECT_THROW(Create<Module>(Module::Pack(vast)), Failure);
    // A valid four-byte head, then 80 MiB of zeros that pack into very little: the size of the
    // file doesn't tell how much it unpacks to.
    const QByteArray bomb = Module::Pack({}).left(4) + qCompress(QByteArray(80 << 20, '\0'));
    EXPECT_THROW(Create<Module>(bomb), Failure);
    // After the head comes the unpacked length as qCompress writes it, highest byte first, so byte
    // 7 is its lowest.
    QByteArray lying = Module::Pack(SmallWindow());
    lying[7] = char(lying[7] - 1); // it holds more than it says
    EXPECT_THROW(Create<Module>(lying), Failure);
}
} // namespace
