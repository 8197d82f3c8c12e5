/*
 * Binds the columns of the skill, effect, buff and soul formation tables to members and derives
 * what battles and screens read from them. Derive works on the text that Fields has filled, such
 * as JSON objects and frame durations. FrameAt then finds the frame of an animation from those
 * durations, and a soul formation finds its skill's description through the skill table.
 * FeatureSkillRows hands the row types to the feature set.
 */
#include "Logics/DatebaseVO/VO/SkillRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

#include <numeric>

void TSkillConfig::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("Icon", Icon)("SortId", SortId)("DescReincarnation", DescReincarnation);
    v("Effects", Effects)("Screening", Screening)("Type", Type)("SkillId", SkillId)("Awakecost", Awakecost);
    v("Awakedesc", Awakedesc)("AwakedescRe", AwakedescRe);
}

void TSkillConfig::Derive() {
    // The cell carries its markup escaped, so `&lt;b&gt;` becomes `<b>`. The member is changed in
    // place, and other entities stay as they are.
    DescReincarnation.replace(u"&lt;"_s, u"<"_s).replace(u"&gt;"_s, u">"_s);
    EffectsObject = Cells::Json(Effects);
    ScreeningVector = Cells::List<qint32>(Screening);
    AwakecostObject = Cells::Json(Awakecost);
}

void TSkillEffectConfig::Fields(FieldVisitor& v) {
    v("Timing", Timing)("PivotX", PivotX)("PivotY", PivotY)("Durations", Durations);
}

void TSkillEffectConfig::Derive() {
    DurationVect = Cells::List<quint32>(Durations);
    // The start value 0u makes the sum unsigned, like the durations. An empty list gives 0.
    TotleDuration = std::accumulate(DurationVect.begin(), DurationVect.end(), 0u);
}

// Walks through the frames and adds up their ends until one lies beyond the given time. With
// durations 100, 50 and 100, the times 0 to 99 give frame 0, 100 to 149 frame 1, 150 to 249 frame
// 2, and 250 gives FRAME_End. A frame of duration 0 is never returned, and an effect without
// frames is over at once. Timing isn't consulted, so a looping effect needs its time wrapped by
// TotleDuration before the call.
qint32 TSkillEffectConfig::FrameAt(quint32 milliseconds) const {
    quint32 end = 0;
    for (qint32 frame = 0; frame < Frame(); ++frame) {
        end += DurationVect[frame];
        if (milliseconds < end) return frame;
    }
    return FRAME_End;
}

void TSkillAura::Fields(FieldVisitor& v) { v("ResourceId", ResourceId); }

void TSkillReform::Fields(FieldVisitor& v) {
    v("Name", Name)("Conditions", Conditions)("Consume", Consume)("Description", Description)("Icon", Icon);
    v("GetSkillId", GetSkillId)("ReplaceSkillID", ReplaceSkillID)("FrameEffect", FrameEffect)("Professor", Professor);
    v("Subtype", Subtype)("TalentType", TalentType)("Level", Level)("NextLevelId", NextLevelId);
    v("NeedLevel", NeedLevel)("Position", Position);
}

void TSkillReform::Derive() { ConsumeVector = Cells::List(Consume); }

void TWeaponSkillConfig::Fields(FieldVisitor& v) { v("Name", Name)("Desc", Desc)("Icon", Icon); }

void TBuffEffect::Fields(FieldVisitor& v) {
    v("BuffType", BuffType)("Alter", Alter)("Buffkey", Buffkey)("Weight", Weight)("Continued", Continued);
    v("Name", Name)("Description", Description)("IconUrl", IconUrl);
}

void TBuffEffect::Derive() { AlterVect = Cells::List<quint32>(Alter, u"alter"); }

void TSoulArray::Fields(FieldVisitor& v) {
    v("name", name)("level", level)("levelDescription", levelDescription)("needExp", needExp)("type", type);
    v("resource", resource)("active", active)("attackEffect", attackEffect)("attackEffect1", attackEffect1);
    v("condition", condition)("forwardAddition", forwardAddition)("middleAddition", middleAddition);
    v("backAddition", backAddition)("skillName", skillName);
}

// The index counts the entries of the cell from 0, and the second number of an entry is the skill.
// With `[[1,205],[2,310]]`, index 1 gives the description of skill 310. The cell is parsed anew on
// each call, as this row has no Derive.
QString TSoulArray::SkillDescByIndex(qint32 index) const {
    return FindRow<TSkillConfig>(Cells::Json(active)[index][1].ToUInt())->Desc;
}

void FeatureSkillRows(TFeatures& features) {
    AddRows<TSkillConfig, TSkillEffectConfig, TSkillAura, TSkillReform, TWeaponSkillConfig>(features);
    AddRows<TBuffEffect, TSoulArray>(features);
}
