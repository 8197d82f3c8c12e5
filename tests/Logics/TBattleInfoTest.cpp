/*
 * Sends battle reports through their binary form and reads the text form as well. MakeReport
 * builds one small battle, StreamizeBattleRepot writes it and Read parses it back. A parsed report
 * keeps the reported values beside the working ones, because a replay changes the latter;
 * ResetTotalHp and FillData bring them back. Tests must rewind the stream between writing and
 * reading.
 */
#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "tests/Game.h"

using namespace CONST_BATTLE;

class TBattleInfoTest : public Game {
protected:
    // One role on each side and one turn with one blow, enough to reach every level of nesting.
    // The camp number makes the sides differ: role 11100001 with skill 7 on the first, 11100002
    // with skill 8 on the second.
    static Ref<TBattleInfo> MakeReport() {
        const auto report = Create<TBattleInfo>();
        for (TGroupRoleInfo* side : {&report->PlayerInfo_1, &report->PlayerInfo_2}) {
            TRoleBattleInfo& role = side->AddRole();
            role.Pos = 1;
            role.RoleId = 11100001 + side->Camp;
            role.SetCurHealth(3000);
            role.TotleHealth = 4000;
            role.SkillId = 7 + side->Camp;
            role.RoleName = u"Aço"_s;
        }
        TActiveInfo& active = report->AddTurn().AddActive();
        active.ActiveType = Active_NormalAttack;
        active.ActivePos = 1;
        TTargetInfo& target = active.AddTarget();
        target.CMD = TTargetInfo::CMD_ATTACK;
        target.TargetCamp = target.TargetPos = 1;
        // The flags are spread over several status words, so bits for TargetStatus must not be
        // mixed with those for TargetStatus1.
        target.TargetStatus = ActiveType_Hit | ActiveType_Crit;
        target.TargetStatus1 = ActiveType_ImmIce;
        // The half shows that damage keeps its fraction in the stream.
        target.ResultInfo.HurtHp = 12.5;
        return report;
    }
    // Takes the stream by reference and leaves the position behind the report, so that a second
    // call reads the next one.
    static Ref<TBattleInfo> Read(ByteBuffer& stream) {
        const auto report = Create<TBattleInfo>();
        TUnstreamizerBattleRepot().Unstreamize(stream, *report);
        return report;
    }
};

TEST_F(TBattleInfoTest, ReportsFollowEachOtherInOneStream) {
    ByteBuffer stream;
    StreamizeBattleRepot(stream, *MakeReport());
    StreamizeBattleRepot(stream, *Create<TBattleInfo>());
    stream.SetPosition(0);

    const auto report = Read(stream);
    const TRoleBattleInfo& enemy = *report->PlayerInfo_2.RoleBattleInfos.at(0);
    EXPECT_EQ(enemy.Camp, 1);
    EXPECT_EQ(enemy.RoleName, u"Aço");
    // The health at the start and the reported total are kept apart from the current values,
    // filled from the 3000 and 4000 that were written.
    EXPECT_EQ(enemy.StartHealth, 3000);
    EXPECT_EQ(enemy.ReportTotalHealth, 4000);
    EXPECT_EQ(report->GetRole2SkillById(11100002), 8);
    // The role belongs to the second side, so a search of the first finds nothing and gives 0.
    EXPECT_EQ(report->GetRole1SkillById(11100002), 0);
    const TActiveInfo& active = report->TurnInfos.at(0).ActiveInfos.at(0);
    // The counts were never set in MakeReport by hand; after reading they match the lists.
    EXPECT_EQ(report->TurnInfos[0].ActiveCount, 1);
    EXPECT_EQ(active.TargetCount, 1);
    EXPECT_EQ(active.TargetInfos[0]->ReportTargetStatus, ActiveType_Hit | ActiveType_Crit);
    EXPECT_EQ(active.TargetInfos[0]->ResultInfo.HurtHp, 12.5);

    EXPECT_EQ(Read(stream)->TotleTurn, 0);
    // Nothing is left over: each report consumed exactly its own bytes, without which the second
    // would have started at the wrong place.
    EXPECT_EQ(stream.BytesAvailable(), 0);
}

TEST_F(TBattleInfoTest, ABrokenReportThrows) {
    ByteBuffer stream;
    StreamizeBattleRepot(stream, *MakeReport());
    // Cuts near the start, in the middle and one byte before the end all have to be noticed.
    for (const qsizetype length : {qsizetype(3), stream.Length() / 2, stream.Length() - 1}) {
        ByteBuffer cut(stream.Bytes().left(length));
        EXPECT_THROW(Read(cut), EndOfData) << length;
    }
    ByteBuffer negative;
    StreamizeBattleRepot(negative, *Create<TBattleInfo>());
    // An empty report ends with a 16-bit number that must not be negative. Here the data is long
    // enough and the value itself is refused.
    negative.SetPosition(negative.Length() - 2);
    negative.Write<qint16>(-1);
    negative.SetPosition(0);
    EXPECT_THROW(Read(negative), Failure);
}

TEST_F(TBattleInfoTest, AReplayBeginsAsTheReportSays) {
    ByteBuffer stream;
    StreamizeBattleRepot(stream, *MakeReport());
    stream.SetPosition(0);
    const auto report = Read(stream);
    TTargetInfo& target = *report->TurnInfos[0].ActiveInfos[0].TargetInfos[0];
    // Stands for what a replay leaves behind: flags cleared, gains added up and a changed total
    // health.
    target.TargetStatus = target.TargetStatus1 = 0;
    target.TargetStatus2 = 5;
    target.HealthGaining = target.AngerGaining = 100;
    report->PlayerInfo_1.RoleBattleInfos[0]->TotleHealth = 5000;

    report->ResetTotalHp();
    report->FillData();
    EXPECT_EQ(target.TargetStatus, ActiveType_Hit | ActiveType_Crit);
    EXPECT_EQ(target.TargetStatus1, ActiveType_ImmIce);
    // FillData restores the first two status words from the report but leaves the third as it is,
    // while the gains return to 0.
    EXPECT_EQ(target.TargetStatus2, 5u);
    EXPECT_EQ(target.HealthGaining + target.AngerGaining, 0u);
    EXPECT_EQ(report->PlayerInfo_1.RoleBattleInfos[0]->TotleHealth, 4000);
}

TEST_F(TBattleInfoTest, ACloneLeavesOutWhatBelongsToItsOriginal) {
    const auto role = Create<TRoleBattleInfo>(0);
    role->SetCurHealth(2.0 / 3);
    role->SoulFormationID = 5;
    role->ElementBit = 3;
    role->ReportTotalHealth = 9;
    const auto copy = role->Clone(1);
    // SetCurHealth rounds to two decimals, so 2/3 becomes 0.67.
    EXPECT_EQ(copy->CurHealth(), 0.67);
    EXPECT_EQ(copy->Camp, 1);
    // The formation and the element bit are not copied, and both are 0 in the clone.
    EXPECT_EQ(copy->SoulFormationID + copy->ElementBit, 0);
    // NaN marks a total that no report has told, so it cannot be mistaken for a health of 0.
    // Compare it with isnan, as NaN equals nothing.
    EXPECT_TRUE(std::isnan(copy->ReportTotalHealth));
}

TEST_F(TBattleInfoTest, ReadsTheTextForm) {
    // Children are named by a running number from 0, and the count beside them says how many to
    // expect. Fields may be absent.
    const QString json = uR"({"play1":{"MountsId":5,"RoleCount":1,"RoleBattleInfo":{"Role0":{"Pos":2,"CurHealth":10}}},
        "play2":{"Camp":1,"RoleCount":0,"RoleBattleInfo":{}},"TotleTurn":1,
        "TurnInfo":{"Turn0":{"ActiveCount":1,"Active":{"Active0":{"SkillId":0,"TargetCount":1,
        "Target":{"Target0":{"TargetStatus":4,"Result":{"HurtAnger":3.7}}}}}}}})"_s;
    const auto report = Create<TBattleInfo>();
    report->SetDataByStr(json);
    const TRoleBattleInfo& role = *report->PlayerInfo_1.RoleBattleInfos.at(0);
    EXPECT_EQ(role.Pos, 2);
    EXPECT_EQ(role.Quality, 0);
    // A missing number usually becomes 0, as Quality does, but a missing total health is NaN.
    EXPECT_TRUE(std::isnan(role.TotleHealth));
    const TTargetInfo& target = *report->TurnInfos.at(0).ActiveInfos.at(0).TargetInfos.at(0);
    EXPECT_EQ(target.TargetStatus, 4u);
    // The text form fills only the working status, not the reported one.
    EXPECT_EQ(target.ReportTargetStatus, 0u);
    // HurtAnger is a whole number: 3.7 is cut to 3.
    EXPECT_EQ(target.ResultInfo.HurtAnger, 3);

    // TotleTurn still promises one turn, so Turn0 is looked for and missed. The second text is not
    // complete JSON.
    EXPECT_THROW(Create<TBattleInfo>()->SetDataByStr(QString(json).replace(u"Turn0"_s, u"Turn1"_s)), Failure);
    EXPECT_THROW(Create<TBattleInfo>()->SetDataByStr(u"{"_s), Failure);
}

TEST_F(TBattleInfoTest, TheDumpTellsHowItWasReported) {
    ByteBuffer stream;
    StreamizeBattleRepot(stream, *MakeReport());
    stream.SetPosition(0);
    const auto report = Read(stream);
    // The working values are changed on purpose; the dump must still show 3000 and the original
    // flags.
    report->PlayerInfo_1.RoleBattleInfos[0]->SetCurHealth(1200);
    report->TurnInfos[0].ActiveInfos[0].TargetInfos[0]->TargetStatus = 0;
    const QString text = report->toString();
    EXPECT_TRUE(text.contains(u"\"CurHealth\":3000"));
    // Hit and crit together give 0x6000000. Their names, with that of the third flag, follow the
    // closing brace.
    EXPECT_TRUE(text.contains(u"\"TargetStatus\":0x6000000, \"TargetStatus1\":0x40000"));
    EXPECT_TRUE(text.contains(u"}命中 暴击 免疫冰封 "));
}
