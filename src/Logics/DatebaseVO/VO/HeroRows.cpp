#include "Logics/DatebaseVO/VO/HeroRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

void TRoleModel::Fields(FieldVisitor& v) { v("Model", Model)("RoleStyle", RoleStyle)("RoleHead", RoleHead); }

void TMilitary::Fields(FieldVisitor& v) {
    v("Name", Name)("PrefixBefor", PrefixBefor)("PrefixEnd", PrefixEnd)("NeedCredit", NeedCredit);
    v("CostCredit", CostCredit)("Salary", Salary)("MaxHeroNum", MaxHeroNum)("FightHeroNum", FightHeroNum);
    v("AddOther", AddOther);
}

void TMilitary::Derive() {
    const auto salary = Cells::List<TFixedAward>(Salary, u"award");
    if (salary.size() < 2) throw Failure(u"A salary is silver and soul"_s);
    RewardSiliverCoin = qint32(salary[0].Amount);
    RewardSpirit = qint32(salary[1].Amount);
    AddOtherArray = Cells::List<TAddOther>(AddOther, u"addOther");
}

void FeatureHeroRows(TFeatures& features) { AddRows<TRoleModel, TMilitary>(features); }
