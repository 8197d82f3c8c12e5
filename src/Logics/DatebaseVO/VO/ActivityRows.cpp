/*
 * Lists the columns of the activity tables and forms lists from their JSON cells. Reading a row
 * fills the columns first and then calls Derive, which leaves the raw texts alone, so writing a
 * row needs only the columns. Parsing is lenient here: a cell that is no list gives an empty one
 * instead of breaking the row.
 */
#include "Logics/DatebaseVO/VO/ActivityRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TActiveList::Fields(FieldVisitor& v) {
    v("ClientAward", ClientAward)("Tip", Tip)("Price", Price)("Condition", Condition)("LvLimit", LvLimit);
    // IsOn takes 32 bits in the file. As a plain bool it would be read as one byte, and every
    // column after it would be misread.
    v("IsOn", Flag(IsOn))("Type", Type)("AddAwardNum", AddAwardNum)("GetType", GetType)("Sort", Sort);
    v("DayTime", DayTime);
}

void TActiveList::Derive() {
    ClientAwardVect = Cells::ListOrEmpty<quint32>(ClientAward);
    Tips = Cells::ListOrEmpty<QString>(Tip);
    // Without a type the entries stay Values, so one list may mix numbers, texts and records.
    ConditionVect = Cells::ListOrEmpty(Condition);
    DayTimeVect = Cells::ListOrEmpty(DayTime);
}

void TActivity::Fields(FieldVisitor& v) {
    v("Name", Name)("TName", TName)("Desc", Desc)("IconType", IconType)("SecondIconType", SecondIconType);
    v("StartIndex", StartIndex)("EndIndex", EndIndex)("Sort", Sort);
}

void TActivity::Derive() {
    StartIndexVect = Cells::ListOrEmpty<quint32>(StartIndex);
    EndIndexVect = Cells::ListOrEmpty<quint32>(EndIndex);
}

void TActivityDesc::Fields(FieldVisitor& v) { v("Desc", Desc); }

QString TActivityDesc::FromXml(const QString& text) const {
    // `a%s%b%n%c` becomes `a b`, a line break and `c`. Reading from a stream doesn't come through
    // here.
    return WithBrackets(text).replace(u"%s%"_s, u" "_s).replace(u"%n%"_s, u"\n"_s);
}

void TActivityTask::Fields(FieldVisitor& v) {
    v("Tasktype", Tasktype)("TaskName", TaskName)("TaskDesc", TaskDesc)("TaskReq", TaskReq)("TaskPoint", TaskPoint);
    v("TaskAward", TaskAward)("Reset", Reset)("Consume", Consume)("Go", Go)("Switch", Switch);
    v("ClientTaskReq", ClientTaskReq);
}

void TActivityTask::Derive() {
    Requirements = Cells::ListOrEmpty<qint32>(TaskReq);
    Points = Cells::ListOrEmpty<qint32>(TaskPoint);
    ClientReq = Cells::ListOrEmpty<qint32>(ClientTaskReq);
    // A list of lists: `[[{..},{..}],[{..}]]` gives two entries, with two rewards and one.
    Rewards = Cells::ListOrEmpty<QList<TTaskReward>>(TaskAward);
}

void TActivityPetConfig::Fields(FieldVisitor& v) {
    v("Title", Title)("TitleDesc", TitleDesc)("VipLv", VipLv)("UsrLv", UsrLv)("Time", Time)("Type", Type);
    v("ImageId", ImageId)("AddValue", AddValue)("Title2Desc", Title2Desc)("Title3Desc", Title3Desc);
}

void TActivityPetConfig::Derive() {
    LastTime = Cells::ListOrEmpty<quint32>(Time);
    AddValues = Cells::ListOrEmpty<TAddValue>(AddValue);
}

void TAutoActivityGain::Fields(FieldVisitor& v) {
    v("MonsterCoin", MonsterCoin)("MonsterExp", MonsterExp)("TraitorCoin", TraitorCoin)("TraitorExp", TraitorExp);
}

void FeatureActivityRows(TFeatures& features) {
    AddRows<TActiveList, TActivity, TActivityDesc, TActivityTask, TActivityPetConfig, TAutoActivityGain>(features);
    // A second table of the same form. TActivityTask::Table still names the first, so FindRow and
    // AllRows need this identifier passed to them to reach these rows.
    AddRowsOf<TActivityTask>(CONST_DATEBASEVO::RESOURCEID_ActivityTaskConfig, features);
}
