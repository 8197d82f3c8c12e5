/*
 * Checks creating objects by the class names that loaded modules export. The fixture packs a small
 * module and adds it to the shared module list, after which the tests ask for clips, pictures and
 * buttons by name and expect an empty result for names that are unknown or of the wrong kind.
 */
#include "Foundation/Utilities/TUtilityReflection.h"

#include "Game.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/TimelineClip.h"

namespace {
using Reflection = TUtilityReflection;

ModulePart Part(const QString& name, quint8 kind, qint32 look, const QList<ModulePart>& children = {}) {
    ModulePart part;
    part.Name = name;
    part.Kind = kind;
    part.Look = look;
    part.Children = children;
    return part;
}

struct TUtilityReflectionTest : Game {
    TUtilityReflectionTest() {
        ModuleFile file;
        // Only the right half is painted, so pixels at x = 2 and x = 6 tell transparent from red.
        file.Drawings = {{0, 0, 8, 4,
                          u"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 8 4\">"
                          "<rect x=\"4\" width=\"4\" height=\"4\" fill=\"#ff0000\"/></svg>"_s}};
        const ModulePart square = Part({}, ModulePart::Drawing, 0);
        const ModulePart button = Part(u"BTN_Icon"_s, ModulePart::Button, -1, {square});
        ModulePart inner = Part(u"MC_Inner"_s, ModulePart::Clip, -1, {square});
        // With a single frame, the check that the clip is not playing would prove nothing.
        inner.Frames = 2;
        file.Classes = {Part(u"MC_Feature"_s, ModulePart::Clip, -1, {inner, button}),
                        Part(u"Icon"_s, ModulePart::Picture, 0)};
        // Packing and reading back sends the test data through the module format, not around it.
        SModules->Add(Create<Module>(Module::Pack(file)));
    }
};

TEST_F(TUtilityReflectionTest, MakesWhatModulesExport) {
    EXPECT_TRUE(Reflection::GetClass(u"MC_Feature"_s));
    const auto clip = Reflection::CreateDisplayObjectInstance(u"MC_Feature"_s);
    const auto inner = dynamic_cast<TimelineClip&>(*clip).PartAs<TimelineClip>(u"MC_Inner");
    EXPECT_FALSE(inner->IsPlaying() || inner->TakesFocus());
    EXPECT_EQ(Reflection::CreatePictureInstance(u"Icon"_s)->Pixel(6, 2), 0xFFFF0000);
    // The class exists but is a clip, and that is not turned into a picture here.
    EXPECT_FALSE(Reflection::CreatePictureInstance(u"MC_Feature"_s));

    // Unlike the call above, this one draws the whole object into a new picture, keeping unpainted
    // parts transparent.
    const auto picture = Reflection::CreateBitmapDataByDisplayObject(u"MC_Feature"_s);
    EXPECT_EQ(picture->Rect(), QRect(0, 0, 8, 4));
    EXPECT_EQ(picture->Pixel(2, 2) >> 24, 0u);
    EXPECT_EQ(picture->Pixel(6, 2), 0xFFFF0000);

    // The button is found among the clip's children, and must remain usable after the call that
    // made the clip has ended.
    const auto button = Reflection::CreateSimpleButtonByDisplayObject(u"MC_Feature"_s);
    EXPECT_EQ(button->Name(), u"BTN_Icon"_s);
    EXPECT_FALSE(button->Discarded());
    EXPECT_FALSE(Reflection::CreateSimpleButtonByDisplayObject(u"Icon"_s));
}

TEST_F(TUtilityReflectionTest, AnUnknownNameGivesNone) {
    EXPECT_FALSE(Reflection::GetClass(u"MC_None"_s));
    EXPECT_FALSE(Reflection::CreateInstance(u"MC_None"_s));
    EXPECT_FALSE(Reflection::CreateDisplayObjectInstance(u"MC_None"_s));
    EXPECT_FALSE(Reflection::CreateBitmapDataByDisplayObject(u"MC_None"_s));
    EXPECT_FALSE(Reflection::CreateSimpleButtonByDisplayObject(u"MC_None"_s));
}
} // namespace
