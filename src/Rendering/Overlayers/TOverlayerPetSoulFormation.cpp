/*
 * Shows a formation as centred blocks, one below the other: the pet's name if there is one, the
 * formation with its level, then the skills. SetContext calls Modify unless both formation and
 * name are the same as before.
 */
#include "Rendering/Overlayers/TOverlayerPetSoulFormation.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_ACTIVITYINNER.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"

namespace {
constexpr quint32 QUALITY_Green = 2, QUALITY_Red = 6;

QString SkillsText(const TSoulArray& formation) {
    const QString unlocks = STRING_SOULFORMATION::GetMarkedText(STRING_SOULFORMATION::STRING_0015);
    const Value skills = Value::FromJsonOrNone(formation.active);
    QString text;
    // Each pair holds an unlock value and a skill's number: [10, 501] gives the unlock text filled
    // with 10, then the name and description of skill 501. A pair whose skill has no row is left
    // out. The three texts go in by one arg call, so a %1 inside a description is not filled in.
    for (const Value& pair : skills.AsList())
        if (const auto skill = FindRow<TSkillConfig>(pair[1].ToUInt()))
            text += u"\n%1 %2\n%3\n"_s.arg(TUtilityString::Format(unlocks, pair[0]), skill->Name, skill->Desc);
    return text.remove(u"%n"_s);
}
} // namespace

void TOverlayerPetSoulFormation::SetContext(TSoulArray* formation, const QString& petName) {
    if (formation == FSoulArray && petName == FPetName) return;
    FSoulArray = formation;
    FPetName = petName;
    Modify();
}

void TOverlayerPetSoulFormation::EvaluationPerform_Context() {
    const auto add = [this](const QString& text, quint32 color) {
        AddText(BoundsAlignDown(), {.Text = text, .Color = color, .Centered = true});
    };
    if (!FPetName.isEmpty()) add(FPetName, CONST_COMMON::QUALITYCOLOR_INDEX[QUALITY_Red]);
    add(FSoulArray->name + u"\n"_s + STRING_ACTIVITYINNER::FormatString_MyPetLevel.Arg(FSoulArray->levelDescription) +
            u"\n"_s,
        COLOR_ContextDefault);
    add(SkillsText(*FSoulArray), CONST_COMMON::QUALITYCOLOR_INDEX[QUALITY_Green]);
}
