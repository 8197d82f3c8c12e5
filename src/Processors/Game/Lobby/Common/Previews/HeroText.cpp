/*
 * Turns hero and skill data into marked-up text for previews and hints. Both ways meet in
 * Paragraph: Abilities looks up rows by the numbers in a TBaseHero, while Tip reads names and
 * skills from the hero object itself. What has no name or no row adds nothing, so the text from
 * Abilities may come out empty.
 */
#include "Processors/Game/Lobby/Common/Previews/HeroText.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_INSPECTOR.h"
#include "Resources/Strings/STRING_PREVIEWS.h"

using namespace CONST_COMMON;

namespace {
// Escaping keeps a < in a name from opening a tag. One arg call with both texts fills them in a
// single pass, so a %2 inside a name stays as written.
QString Paragraph(const QString& name, const QString& description) {
    if (name.isEmpty()) return {};
    return u"<font color='#FFD97A'><b>%1</b></font><br>%2<br>"_s.arg(name.toHtmlEscaped(), description.toHtmlEscaped());
}
QString Number(const QString& name, double value) {
    return u"%1 <font color='#FFFFFF'>%2</font><br>"_s.arg(name, Numbers::ToText(value));
}
} // namespace

QString HeroText::Abilities(const TBaseHero& row) {
    QString text;
    if (const auto talent = FindRow<THeroTalent>(quint32(row.Talent)))
        text += Paragraph(talent->TalentName, talent->TalentDesc);
    for (const qint32 skill : {row.Active, row.NormalAttack})
        if (const auto config = FindRow<TSkillConfig>(quint32(skill))) text += Paragraph(config->Name, config->Desc);
    return text;
}

QString HeroText::Ability(const TSkill& skill) { return Paragraph(skill.Name, skill.Description); }

THint HeroText::Tip(const THero& hero) {
    // Quality and Profession index their tables directly, so both must lie inside them.
    QString text = u"<font color='%1'><b>%2</b></font>  %3<br>%4<br>"_s.arg(
        QString(QUALITYCOLOR_INDEX_1[hero.Quality]), hero.Name.toHtmlEscaped(), THero::GetLevelStrByLevel(hero.Level),
        QString(STRING_COMMON::TYPE_PROFESSIONS[hero.Profession]));
    for (const quint32 attribute :
         {BASEATTRIBUTEINDEX_Power, BASEATTRIBUTEINDEX_Intelligence, BASEATTRIBUTEINDEX_Agile, BASEATTRIBUTEINDEX_Life})
        text += Number(STRING_INSPECTOR::STRINGS_Attributes[attribute], hero.GetBaseAttributeByIndex(attribute));
    text += Number(STRING_PREVIEWS::STRING_Power, hero.BaseAttributeFightingPower());
    text += Paragraph(hero.TalentName, hero.TalentDesc);
    for (const TSkill* skill : hero.Skills) text += Ability(*skill);
    THint hint;
    hint.SetContent(text);
    return hint;
}
