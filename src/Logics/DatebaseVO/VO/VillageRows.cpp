/*
 * Binds the columns of the village event, friend invitation and tutor tables to the members of
 * their rows, and turns cells that hold lists into typed lists. Fields ties a column name to a
 * member through the visitor. Derive works from those members, so it has to run after the cells
 * are in them, and it leaves the raw text as it was. FeatureVillageRows adds the five row classes
 * to the features.
 */
#include "Logics/DatebaseVO/VO/VillageRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TNinjaVillage::Fields(FieldVisitor& v) {
    v("Name", Name)("BigType", BigType)("SmallType", SmallType)("Cz", CzText)("Desc1", Desc1)("Desc2", Desc2);
    v("Desc3", Desc3)("Desc4", Desc4)("ActAward", ActAward)("ClientAward", ClientAward)("LvBag", LvBag);
    v("Price", Price)("DayTime", DayTime)("IsOn", IsOn)("ReturnRate", ReturnRate)("MaxTime", MaxTime);
    v("ReturnGold", ReturnGold)("GoldRate", GoldRate)("Region", Region)("ReturnType", ReturnType);
}

// The brackets are removed from a copy, so CzText keeps `[120]` while Cz becomes 120.
void TNinjaVillage::Derive() {
    Cz = Cells::To<qint32>(QString(CzText).remove(u'[').remove(u']'));
    AwardVect = Cells::ListOrEmpty<quint32>(ClientAward);
    LimitLevel = Cells::ListOrEmpty<quint32>(LvBag);
    GoldRegion = Cells::ListOrEmpty<quint32>(Region);
}

void TNinjafeed::Fields(FieldVisitor& v) {
    v("Name", Name)("BigType", BigType)("SmallType", SmallType)("Desc1", Desc1)("ActAward1", ActAward1);
    v("ClientAward1", ClientAward1)("DayTime", DayTime)("IsOn", IsOn)("InviteNum", InviteNum);
    v("NumAcun", NumAcun);
}

void TNinjafeed::Derive() { InviteAward = Cells::ListOrEmpty<TTaskReward>(ClientAward1); }

void TNinjiaRecommend::Fields(FieldVisitor& v) {
    v("Ninjia", Ninjia)("Avatar", Avatar)("Level", Level)("Desc", Desc)("Source", Source)("Jump", Jump);
    v("Page", Page);
}

void TNinjiaClassroom::Fields(FieldVisitor& v) { v("Name", Name)("Level", Level)("Desc", Desc); }

void TNinjiaQuestions::Fields(FieldVisitor& v) {
    v("Level", Level)("Questions", Questions)("RightAnswer", RightAnswer)("Answerone", Answerone);
    v("Feedbackone", Feedbackone)("Answertwo", Answertwo)("Feedbacktwo", Feedbacktwo);
    v("Answerthree", Answerthree)("Feedbackthree", Feedbackthree);
}

// Both lists keep the order one, two, three because RightAnswer counts from 1: with 2, the right
// answer is Answers[1] and its reply is Feedbacks[1].
void TNinjiaQuestions::Derive() {
    Answers = {Answerone, Answertwo, Answerthree};
    Feedbacks = {Feedbackone, Feedbacktwo, Feedbackthree};
}

void FeatureVillageRows(TFeatures& features) {
    AddRows<TNinjaVillage, TNinjafeed, TNinjiaRecommend, TNinjiaClassroom, TNinjiaQuestions>(features);
}
