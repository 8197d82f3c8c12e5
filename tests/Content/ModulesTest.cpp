/*
 * Checks how SVG files become modules, mostly by opening the result as the client does. Make
 * writes one class into a temporary folder and builds it, Open packs that and makes the display
 * tree, and a test then looks at pixels, parts or frames. The constructor's skins are shared by
 * the tests, so their sizes and colours are part of many expected values. The last test does the
 * same with the real content folder.
 */
#include "content/Modules.h"

#include "Content/Folder.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

#include <gmock/gmock.h>

namespace {
// From SVG files to the display tree that the client makes of them.
class Modules : public testing::Test {
protected:
    Modules() {
        // Box has a different colour in its first corner, its last corner and its middle, so one
        // pixel tells which piece has moved or been stretched.
        Files.WriteSvg(u"skins.svg"_s, R"svg(
            <linearGradient id="Red"><stop offset="0" stop-color="#ff0000"/></linearGradient>
            <linearGradient id="Green"><stop offset="0" stop-color="#00ff00"/></linearGradient>
            <text id="Words" width="50" height="20" font-size="12" fill="#00ff00">sample</text>
            <g id="Box" data-size="30 30" data-grid="10 10 10 10">
                <rect width="30" height="30" fill="url(#Red)"/>
                <rect width="10" height="10" fill="#0000ff"/>
                <path d="M20 20 h10 v10 h-10 Z" fill="#00ff00"/>
                <circle transform="translate(15 15)" r="5" fill="#ffffff"/>
            </g>
            <g id="Button" data-size="40 20" data-grid="5 5 5 5">
                <rect data-frame="1" width="40" height="20" fill="#ff0000"/>
                <rect data-frame="2" width="40" height="20" fill="#00ff00"/>
                <use href="#Words" data-name="Caption" width="40" height="20"/>
            </g>)svg");
    }

    // Gives the module before it is packed, so a test can count its classes and drawings. The
    // skins are read anew on each call, after the file is written.
    ModuleFile Make(const char* content) {
        Files.WriteSvg(u"modules/Lobby/07000001-Mail/MC_Mail.svg"_s, content);
        ::Skins skins(Files.Path());
        return MakeModule(skins, u"modules/Lobby/07000001-Mail"_s, {u"MC_Mail"_s});
    }
    Ref<TimelineClip> Open(const char* content) {
        const Ref<DisplayNode> node = Create<Module>(Module::Pack(Make(content)))->Make(u"MC_Mail"_s);
        return dynamic_cast<TimelineClip*>(node.Get());
    }
    // Leaves out children without a name, such as plain drawings, though ChildAt does count them.
    static QStringList Names(const DisplayContainer& container) {
        QStringList names;
        for (const auto& child : container.Children())
            if (!child->Name().isEmpty()) names += child->Name();
        return names;
    }

    Folder Files;
};

TEST_F(Modules, ASkinIsStretchedBetweenItsEnds) {
    // The grid keeps 10 at each side, so the middle grows from 10 to 80 across and from 10 to 30
    // down. The last corner then starts at (90, 40). The circle's centre goes from 15 to 10 + 5 *
    // 8 = 50, but its radius stays 5, so it covers 45 to 55 and x = 42 is still red.
    const auto window = Open("<use href='skins.svg#Box' width='100' height='50'/>");
    const QImage image = DrawToImage(window, {100, 50});
    const auto colour = [&](int x, int y) { return image.pixelColor(x, y).name(); };
    EXPECT_EQ(colour(5, 5), u"#0000ff"_s); // the first corner keeps its size
    EXPECT_EQ(colour(12, 12), u"#ff0000"_s);
    EXPECT_EQ(colour(92, 42), u"#00ff00"_s); // so does the last
    EXPECT_EQ(colour(88, 38), u"#ff0000"_s);
    EXPECT_EQ(colour(46, 25), u"#ffffff"_s); // what has a transform only moves
    EXPECT_EQ(colour(42, 25), u"#ff0000"_s);
}

TEST_F(Modules, ASkinTakesOtherColoursAndSkins) {
    // A name without a file is looked for in skins.svg too, which is where #Box comes from. Its
    // rule puts Dot at x 20 in Pair, and the colour rule then paints Dot's white. The second Box
    // starts at x 30, so x = 45 hits its background, where the gradient has been exchanged.
    const auto window = Open(R"(
        <use href="#Pair" data-replace="#0000ff=#123456 #Box=#Dot #ffffff=#654321"/>
        <use href="skins.svg#Box" x="30" data-replace="#Red=#Green"/>
        <defs><g id="Pair"><rect width="9" height="9" fill="#0000ff"/><use href="#Box" x="20"/></g>
            <g id="Dot"><rect width="9" height="9" fill="#ffffff"/></g></defs>)");
    const QImage image = DrawToImage(window, {50, 30});
    EXPECT_EQ(image.pixelColor(5, 5).name(), u"#123456"_s);
    EXPECT_EQ(image.pixelColor(25, 5).name(), u"#654321"_s);
    EXPECT_EQ(image.pixelColor(45, 5).name(), u"#00ff00"_s);
}

// A rule reaches the skins inside a skin, and what stands in for one may be made of it.
TEST_F(Modules, ABodyHasItsOwnClothesAndMovements) {
    // At frame 1 the arm is moved by 10, so the coat covers x 10 to 19 and nothing is left at x =
    // 5. The last key is at 3, which gives the window three frames.
    const auto window = Open(R"(
        <use href="#Person" data-replace="#Coat=#Cape #0000ff=#123456" data-moves="Arm 1 x=10; 3 x=20"/>
        <defs><g id="Person"><use href="#Body"/></g>
            <g id="Body"><g data-joint="Arm"><use href="#Coat"/></g></g>
            <g id="Coat"><rect width="9" height="9" fill="#0000ff"/></g>
            <g id="Cape"><use href="#Coat"/><rect y="20" width="9" height="9" fill="#654321"/></g></defs>)");
    const QImage image = DrawToImage(window, {50, 30});
    EXPECT_EQ(image.pixelColor(15, 5).name(), u"#123456"_s);
    EXPECT_EQ(image.pixelColor(15, 25).name(), u"#654321"_s);
    EXPECT_EQ(image.pixelColor(5, 5).alpha(), 0);
    EXPECT_EQ(window->TotalFrames(), 3);
    // Box has no joint called Leg, and a movement for a missing joint is an error instead of being
    // passed over.
    EXPECT_THROW(Open("<use href='skins.svg#Box' data-moves='Leg 1 x=1'/>"), Failure);
}

TEST_F(Modules, PartsAreNamedRepeatedAndShownByFrames) {
    // The group around Btn_Ok has no name and adds no level, so the button is a direct child of
    // the window. The 2x2 tabs are numbered from data-first, and the fourth is one step right and
    // one down, at (50, 30).
    const auto window = Open(R"(
        <g><use href="skins.svg#Button" data-name="Btn_Ok" x="5" y="6" data-text="OK" data-parts="Caption=TF_Ok"
            fill="#654321"/></g>
        <use href="#Button" data-name="Btn_Tab" data-repeat="2x2" data-step="50 30" data-first="1"/>
        <use href="#Words" data-name="TF_Text" y="3" width="80" fill="#123456" data-text="Olá"/>
        <g opacity="0.5"><rect width="9" height="9"/><rect width="5" height="5"/></g>
        <rect data-name="MC_Bar" data-mask="Mask" width="9" height="9" visibility="hidden"/>
        <rect data-name="Mask" data-kind="area" width="5" height="5"/>
        <g data-name="MC_Effect" data-labels="3=end" data-events="5=done">
            <rect width="9" height="9" data-keys="1 x=0; 5 x=40 turn=90 alpha=0.5"/>
        </g>)");
    EXPECT_EQ(Names(*window).join(u' '), u"Btn_Ok Btn_Tab1 Btn_Tab2 Btn_Tab3 Btn_Tab4 TF_Text MC_Bar Mask MC_Effect"_s);
    // The skin calls its text Caption; data-parts gives it the name that the code asks for, and
    // data-text and fill go to that text.
    EXPECT_EQ(window->PartAs<TextField>(u"Btn_Ok/TF_Ok")->Text(), u"OK"_s);
    EXPECT_EQ(window->PartAs<TextField>(u"Btn_Ok/TF_Ok")->Color(), QColor(0x65, 0x43, 0x21));
    EXPECT_EQ(window->PartAs<TimelineClip>(u"Btn_Ok")->TotalFrames(), 2);
    EXPECT_EQ(window->Part(u"Btn_Tab4")->X(), 50);
    EXPECT_EQ(window->Part(u"Btn_Tab4")->Y(), 30);
    const auto text = window->PartAs<TextField>(u"TF_Text");
    EXPECT_EQ(text->Width(), 80);
    EXPECT_EQ(text->Color(), QColor(0x12, 0x34, 0x56));
    // Child 6 comes after Btn_Ok, the four tabs and TF_Text. Its opacity belongs to the group,
    // because half-clear rects of their own would show through each other where they overlap.
    EXPECT_EQ(window->ChildAt(6)->Alpha(), 0.5); // the group as a whole
    EXPECT_FALSE(window->Part(u"MC_Bar")->Visible());
    EXPECT_EQ(window->Part(u"MC_Bar")->Mask(), window->Part(u"Mask").Get());

    EXPECT_EQ(Open("<use href='skins.svg#Button'/>")->TotalFrames(), 2) << "without a name it is the class itself";

    const auto effect = window->PartAs<TimelineClip>(u"MC_Effect");
    EXPECT_EQ(effect->TotalFrames(), 5);
    // The label is on frame 3, halfway between the keys at 1 and 5: x is 40 / 2 = 20, the turn 90
    // / 2 = 45, and alpha has gone half the way from 1 to 0.5.
    effect->GoToAndStop(u"end"_s);
    EXPECT_EQ(effect->ChildAt(0)->X(), 20);
    EXPECT_EQ(effect->ChildAt(0)->Rotation(), 45);
    EXPECT_EQ(effect->ChildAt(0)->Alpha(), 0.75);
}

TEST_F(Modules, WhatIsOnlyDrawnIsOneDrawingAndEqualOnesAreShared) {
    const ModuleFile module = Make(R"(
        <rect width="5" height="5"/><circle r="5"/><g><path d="M0 0 H5 V5 Z"/></g>
        <g data-name="A"><rect x="1" width="5" height="5"/></g><g data-name="B"><rect x="1" width="5" height="5"/></g>)");
    // The rect, the circle and the path have no name and merge into one drawing. A and B hold
    // equal ones and share the second, though each stays a child: 1 + 2 = 3.
    EXPECT_EQ(module.Drawings.size(), 2);
    EXPECT_EQ(module.Classes[0].Children.size(), 3);
}

TEST_F(Modules, FaultsAreOneClearLineEach) {
    // The line is 2 in each case, because WriteSvg puts the svg tag on the first line and the
    // content on the next.
    const std::string file = "modules/Lobby/07000001-Mail/MC_Mail.svg:2: ";
    const std::pair<const char*, const char*> faults[] = {
        {"<rect clip-path='url(#a)'/>", "the renderer does not know clip-path"},
        {"<symbol/>", "the renderer does not know <symbol>"},
        {"<rect fill='#11223344'/>", "fill=\"#11223344\": write #rrggbb, and the opacity by itself"},
        {"<rect width='50%'/>", "width=\"50%\": the renderer knows no percentages"},
        {"<rect width='9,5'/>", "width=\"9,5\" is no number"},
        {"<defs><g id='Row'><use href='#Row'/></g></defs><use href='#Row'/>", "#Row uses itself"},
        {"<rect data-nam='A'/>", "there is no data-nam"},
        {"<rect fill='url(#Blue)'/>", "there is no gradient Blue"},
        {"<use href='skins.svg#Bax'/>", "there is no skin skins.svg#Bax"},
        {"<use href='_rows.svg#Row'/>", "modules/Lobby/07000001-Mail/_rows.svg: cannot be read"},
        {"<use href='#Button' data-replace='#00ff00=#0000ff #Hat=#Box'/>", "there is no #Hat in it to replace"},
        {"<use href='#Button' data-parts='Label=TF_A'/>", "this skin has no part Label, only: Caption"},
        {"<use href='#Box' data-text='A'/>", "this skin has no text for \"A\""},
        {"<g data-name='A' transform='matrix(1 1 0 1 0 0)'/>", "a part can be moved, scaled and turned, not slanted"},
        {"<g data-name='A' transform='rotate(x)'/>", "\"x\" is no list of numbers"},
        {"<text data-name='TF_A'/>", "a text field needs a width and a height"},
        {"<g data-name='A' data-stops='2'/>", "data-stops: there is no frame 2"},
    };
    for (const auto& [content, message] : faults) EXPECT_EQ(ErrorOf([&] { Make(content); }), file + message) << content;
}

TEST_F(Modules, TwoClassesOfOneNameAreAnError) {
    Files.WriteSvg(u"modules/Lobby/07000001-Mail/MC_Mail.svg"_s, "");
    // A file whose name starts with an underscore holds rows for its neighbours and is no class,
    // so two modules may each have a _rows.svg.
    Files.WriteSvg(u"modules/Lobby/07000001-Mail/_rows.svg"_s, "");
    Files.WriteSvg(u"modules/Chat/00000001-Chat/_rows.svg"_s, "");
    const QList<ModuleSource> modules = FindModules(Files.Path());
    ASSERT_EQ(modules.size(), 2);
    // The digits in the folder's name are read as hexadecimal.
    EXPECT_EQ(modules[1].Id, 0x07000001u);
    EXPECT_EQ(modules[1].Classes, QStringList{u"MC_Mail"_s});
    Files.WriteSvg(u"modules/Chat/00000001-Chat/MC_Mail.svg"_s, "");
    EXPECT_EQ(ErrorOf([&] { FindModules(Files.Path()); }),
              "MC_Mail is exported by modules/Chat/00000001-Chat and by modules/Lobby/07000001-Mail");
}

// Uses a suite name of its own, since googletest doesn't let TEST and TEST_F share one.
TEST(ModulesTest, EveryClassOfTheGameOpens) {
    ::Skins skins(u"content"_s);
    for (const ModuleSource& source : FindModules(u"content"_s)) {
        // One Skins serves the whole run. Each class is really made, as a fault may show up only
        // when the packed module is opened.
        const Ref<Module> module = Create<Module>(Module::Pack(MakeModule(skins, source.Folder, source.Classes)));
        for (const QString& name : source.Classes) EXPECT_TRUE(module->Make(name)) << name.toStdString();
    }
}
} // namespace
