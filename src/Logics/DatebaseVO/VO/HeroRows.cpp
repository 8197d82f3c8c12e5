/*
 * Binds the tables of heroes, their levels, looks and ranks to row types and registers them. Most
 * rows are finished once Fields has filled them. TChangeHero and TMilitary also parse text cells
 * into lists in Derive, which therefore depends on Fields having run first.
 */
#include "Logics/DatebaseVO/VO/HeroRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TBaseHero::Fields(FieldVisitor& v) {
    v("TransId", TransId)("TransState", TransState)("IsMain", IsMain)("OrigionId", OrigionId)("SkPreview", SkPreview);
    v("Desc", Desc)("Name", Name)("Assess", Assess)("Sex", Sex)("Level", Level)("NeedLevel", NeedLevel);
    v("Profession", Profession)("Source", Source)("Quality", Quality)("Awakequality", Awakequality)("Power", Power);
    // The growth and rate columns, which are the doubles of this row, go through Rounded, and the
    // integers are bound directly. Wrap a new double column in the same way.
    v("Agile", Agile)("Intelligence", Intelligence)("Life", Life)("Speed", Speed)("PowerGrow", Rounded(PowerGrow));
    v("AgileGrow", Rounded(AgileGrow))("IntelligenceGrow", Rounded(IntelligenceGrow))("LifeGrow", Rounded(LifeGrow));
    v("SpeedGrow", Rounded(SpeedGrow))("NearAttack", NearAttack)("NearDefense", NearDefense)("FarAttack", FarAttack);
    v("FarDefense", FarDefense)("StrategyAttack", StrategyAttack)("StrategyDefense", StrategyDefense);
    v("HitRate", Rounded(HitRate))("DodgeRate", Rounded(DodgeRate))("CritRate", Rounded(CritRate));
    v("BlockRate", Rounded(BlockRate))("PunchRate", Rounded(PunchRate))("HelpRate", Rounded(HelpRate));
    v("HurtRate", Rounded(HurtRate))("AvoidHurtRate", Rounded(AvoidHurtRate))("WreckRate", Rounded(WreckRate));
    v("AntiknockRate", Rounded(AntiknockRate))("AttachRate", Rounded(AttachRate))("DeFenceRate", Rounded(DeFenceRate));
    v("RecoverRate", Rounded(RecoverRate))("Active", Active)("AttackEffect", AttackEffect);
    v("NormalAttack", NormalAttack)("Talent", Talent)("Weakness", Weakness)("HeadStyle", HeadStyle);
    v("Country", Country)("HeroSoul", HeroSoul)("Soundid", Soundid)("Skillsound", Skillsound);
    v("IsReversion", IsReversion)("OffsetY", OffsetY)("Maxpoint", Maxpoint)("Initialpoint", Initialpoint);
}

void THeroExp::Fields(FieldVisitor& v) {
    // Level ids have gaps: 120 is followed by 1001, and there is no 121. Adding 1 to a level
    // therefore doesn't always lead to a row.
    v("NeedExp", NeedExp)("AllExp", AllExp)("Frontlv", Frontlv)("Nextlv", Nextlv);
}

void TChangeHero::Fields(FieldVisitor& v) {
    v("Desc", Desc)("AskNeed", AskNeed)("AskOriginalNeed", AskOriginalNeed)("UpHeroID", UpHeroID)("Stype", Stype);
    v("VipLimit", VipLimit);
}

void TChangeHero::Derive() {
    // Without a second argument, List takes the cell itself as the list. TMilitary passes a key
    // because its lists lie inside an object.
    EnlistCondition = Cells::List<TTaskReward>(AskNeed);
    OriginalEnlistCondition = Cells::List<TTaskReward>(AskOriginalNeed);
}

// The table behind this row is RESOURCEID_HeroReplacement, which the type's name doesn't tell.
void TBaseCopyHero::Fields(FieldVisitor& v) {
    v("Desc", Desc)("Name", Name)("IsOpen", IsOpen)("HeroID", HeroID)("ModelLv", ModelLv)("TimeLimit", TimeLimit);
    v("NewModelHeroId", NewModelHeroId)("IsDisplay", IsDisplay);
}

void TGuideHero::Fields(FieldVisitor& v) { v("BaseheroID", BaseheroID)("OpenLV", OpenLV); }

void TTeamMemberExpand::Fields(FieldVisitor& v) { v("Cost", Cost); }

void TRoleModel::Fields(FieldVisitor& v) { v("Model", Model)("RoleStyle", RoleStyle)("RoleHead", RoleHead); }

void TMilitary::Fields(FieldVisitor& v) {
    v("Name", Name)("PrefixBefor", PrefixBefor)("PrefixEnd", PrefixEnd)("NeedCredit", NeedCredit);
    v("CostCredit", CostCredit)("Salary", Salary)("MaxHeroNum", MaxHeroNum)("FightHeroNum", FightHeroNum);
    v("AddOther", AddOther);
}

void TMilitary::Derive() {
    const auto salary = Cells::List<TFixedAward>(Salary, u"award");
    // The check must stay ahead of the indexing below, since reading past the end of a QList is
    // undefined. One award fails here, and a third one would be ignored.
    if (salary.size() < 2) throw Failure(u"A salary is silver and soul"_s);
    // Position alone decides what an award means; its type isn't looked at. Amounts of 500 and 20
    // give 500 silver and 20 soul, so swapped entries would swap the salary.
    RewardSiliverCoin = qint32(salary[0].Amount);
    RewardSpirit = qint32(salary[1].Amount);
    AddOtherArray = Cells::List<TAddOther>(AddOther, u"addOther");
}

// Both ends count: From 3 and To 5 cover the ranks 3, 4 and 5.
void TRankComposeQuality::Fields(FieldVisitor& v) { v("From", From)("To", To)("Quality", Quality)("Desc", Desc); }

void TRankExpendCost::Fields(FieldVisitor& v) { v("Cost", Cost); }

void TRankMoney::Fields(FieldVisitor& v) { v("Prestige", Prestige); }

void TRankReward::Fields(FieldVisitor& v) { v("Tips", Tips); }

void FeatureHeroRows(TFeatures& features) {
    // Both calls add to the same features, and together they register twelve types. A new row type
    // belongs in one of them, not in both.
    AddRows<TBaseHero, THeroExp, TChangeHero, TBaseCopyHero, TGuideHero, TTeamMemberExpand>(features);
    AddRows<TRoleModel, TMilitary, TRankComposeQuality, TRankExpendCost, TRankMoney, TRankReward>(features);
}
