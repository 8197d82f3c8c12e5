/*
 * Maps the tables of the undertown, the taboo tower and the maze to row types, and turns their
 * reward cells into lists. Fields names the raw text and numbers; Derive then reads the text, with
 * flat cells parsed whole and nested ones passed through FirstOfEach. A nested entry without
 * rewards throws, which ends the Derive of that row at that point.
 */
#include "Logics/DatebaseVO/VO/DungeonRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

namespace {
// Each entry has several rewards, of which the first is shown.
QList<TDailyTaskReward> FirstOfEach(const QString& cell) {
    QList<TDailyTaskReward> rewards;
    // Entries with rewards a, b and then c give a and c. As no entry is skipped, a reward's index
    // is also the index of its entry in the cell.
    for (const auto& each : Cells::Wrapped<TDailyTaskReward>(cell)) {
        // Taking the first needs a list with something in it, so an empty entry has to be stopped
        // here.
        if (each.isEmpty()) throw Failure(u"A reward without content"_s);
        rewards += each.first();
    }
    return rewards;
}
} // namespace

void TDungeonsBattleConfig::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("StageStartId", StageStartId)("OpenLevel", OpenLevel);
    v("CampaignCount", CampaignCount);
}

void TDungeonsBattle::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("Description", Description)("Location", Location)("SStage", SStage);
    v("LevelLimit", LevelLimit)("Armyid", Armyid)("Image", Image)("BaseAward", BaseAward);
    v("RandomAward", RandomAward)("RandomAward2", RandomAward2)("Display", Display);
    v("FirstOccupationAward", FirstOccupationAward);
}

void TDungeonsBattle::Derive() {
    BaseAwardVect = Cells::List<TDailyTaskReward>(BaseAward);
    // Only the first reward of an entry gets into this list and the next; the others stay in the
    // raw cells. If this line throws, BaseAwardVect is set already and the lists after it are not.
    RandomAwardVect = FirstOfEach(RandomAward);
    RandomAward2Vect = FirstOfEach(RandomAward2);
    FirstOccupationAwardVect = Cells::List<TDailyTaskReward>(FirstOccupationAward);
}

void TDungeonsPractise::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("NeedStageId", NeedStageId)("LevelRange", LevelRange);
    v("RandomAward", RandomAward)("PractiseMaxTime", PractiseMaxTime)("DropDesc", DropDesc);
}

void TDungeonsPractise::Derive() {
    // Left as plain Values, so whoever reads the range has to convert them.
    LevelRangeArr = Cells::ListOrEmpty(LevelRange);
    RandomAwardVect = FirstOfEach(RandomAward);
}

void TTabooConfig::Fields(FieldVisitor& v) {
    v("Name", Name)("Type", Type)("Quality", Quality)("Description", Description)("Icon", Icon);
    v("StackNum", StackNum);
}

void TTabooAddition::Fields(FieldVisitor& v) {
    v("Name", Name)("AdditiveEffect", AdditiveEffect)("Synthesis", Synthesis)("AddAttribute", AddAttribute);
    v("SubType", SubType)("NeedLevel", NeedLevel);
}

void TTabooAddition::Derive() {
    // The lists are named differently from their cells: Synthesis becomes SMaterialArr and
    // AddAttribute becomes AddProperty.
    AddEffectArr = Cells::List(AdditiveEffect);
    SMaterialArr = Cells::List(Synthesis);
    AddProperty = Cells::List(AddAttribute);
}

void TTabooBattleConfig::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("StageStartId", StageStartId)("PicID", PicID)("OpenLevel", OpenLevel);
    v("CampaignCount", CampaignCount)("MissionTips", MissionTips);
}

void TTabooBattle::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("Location", Location)("SStage", SStage)("LevelLimit", LevelLimit);
    v("Mode", Mode)("Armyid", Armyid)("Image", Image)("BaseAward", BaseAward)("SeniorAward", SeniorAward);
    v("ClearanceAward", ClearanceAward)("NextMode", NextMode)("GeneralAward", GeneralAward);
    v("PieceAward", PieceAward);
}

// SeniorAward becomes GaoJiRewardsVect. CurNanDu is left alone, as it comes from no column, so a
// choice made by a screen outlasts another call.
void TTabooBattle::Derive() {
    BaseRewardsVect = Cells::List<TDailyTaskReward>(BaseAward);
    GaoJiRewardsVect = FirstOfEach(SeniorAward);
    ClearanceRewardsVect = Cells::List<TDailyTaskReward>(ClearanceAward);
    GeneralRewardsVect = FirstOfEach(GeneralAward);
    PieceRewardsVect = FirstOfEach(PieceAward);
}

void TMazeaward::Fields(FieldVisitor& v) { v("EventPoint", EventPoint)("AwardLostpiece", AwardLostpiece); }

void TMazeconfig::Fields(FieldVisitor& v) {
    v("EventName", EventName)("EventType", EventType)("IsChange", IsChange)("IsSkip", IsSkip)("FightNpc", FightNpc);
    v("AddAction", AddAction)("EventDescribe", EventDescribe)("Icon", Icon)("WinRate", WinRate);
}

void TMazeItem::Fields(FieldVisitor& v) { v("ItemId", ItemId)("ItemNumber", ItemNumber); }

void FeatureDungeonRows(TFeatures& features) {
    AddRows<TDungeonsBattleConfig, TDungeonsBattle, TDungeonsPractise, TTabooConfig, TTabooAddition, TTabooBattleConfig,
            TTabooBattle, TMazeaward, TMazeconfig, TMazeItem>(features);
}
