/*
 * Reads a battle report from JSON, writes it as text, and sets it back before it is shown again.
 * SetDataByStr walks down from the sides and turns to actions, targets and results; on each level
 * an Add method makes the entry and its SetDataByObj fills it. toString goes down the same way.
 * FillData and ResetTotalHp restore working values from the reported ones, which must have been
 * set by then. Loading appends to the lists, so it needs a fresh TBattleInfo.
 */
#include "Logics/Battle/model/TBattleInfo.h"

#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_BATTLE.h"

using namespace CONST_BATTLE;

// The JSON form. A number that is missing is 0, a real one not-a-number; an object that is missing is an error.
namespace {
// Not-a-number keeps a missing health apart from a health of 0. It equals nothing, not even
// itself, so it can't be found with ==.
double Real(const Value& data, const QString& key) { return data.Has(key) ? data[key].ToReal() : NotANumber; }

const Value& Part(const Value& data, const QString& key) {
    const Value& part = data[key];
    // Refuses an entry of the wrong kind, such as a number, as well as a missing one.
    if (part.Is() != Value::Record) throw Failure(u"The battle report has no \""_s + key + u'"');
    return part;
}

// Entries "Turn0", "Turn1", … as many as were announced.
template <class F> void Numbered(const Value& data, const QString& key, qint32 count, F&& read) {
    // With the key "Turn" and a count of 2 this reads Turn0 and Turn1. A gap among them throws
    // through Part, entries beyond the count are ignored, and a count of 0 or less reads nothing.
    for (qint32 i = 0; i < count; ++i) read(Part(data, key + QString::number(i)));
}

// One double parameter serves the integers too: it holds every 32-bit value exactly.
QString Pair(const char* key, double value) {
    return u'"' + QString::fromLatin1(key) + u"\":"_s + Numbers::ToText(value);
}
QString Braced(const QStringList& pairs) { return u'{' + pairs.join(u", "_s) + u'}'; }

template <class L> QString Numbered(const QString& key, const L& list, const QString& lead) {
    QStringList entries;
    for (const auto& entry : list) {
        QString text;
        // Targets and roles are held by Ref and need the arrow; actions and turns lie in their
        // lists by value.
        if constexpr (requires { entry.Get(); }) text = entry->toString();
        else text = entry.toString();
        // The size is taken before the entry is added, so the numbers start at 0, as the reading
        // side expects.
        entries += lead + u'"' + key + QString::number(entries.size()) + u"\":"_s + text;
    }
    return u'{' + entries.join(u',') + u'}';
}
} // namespace

void TResultInfo::SetDataByObj(const Value& data) {
    CMD = data[u"CMD"].ToUInt();
    HurtHp = Real(data, u"HurtHp"_s);
    HurtAnger = data[u"HurtAnger"].ToInt();
    BuffId = data[u"BuffId"].ToInt();
    BuffTurn = data[u"BuffTurn"].ToInt();
    CurHp = Real(data, u"CurHp"_s);
    CurAllHp = Real(data, u"CurAllHp"_s);
}

QString TResultInfo::toString() const {
    return Braced({Pair("CMD", CMD), Pair("HurtHp", HurtHp), Pair("HurtAnger", HurtAnger), Pair("BuffId", BuffId),
                   Pair("BuffTurn", BuffTurn), u"FCurHp:"_s + Numbers::ToText(CurHp),
                   u"FCurAllHp:"_s + Numbers::ToText(CurAllHp)});
}

// Takes back what showing the target has used up. The reported words replace the working ones
// whatever they hold, and ResultInfo is left alone.
void TTargetInfo::FillData() {
    TargetStatus = ReportTargetStatus;
    TargetStatus1 = ReportTargetStatus1;
    SaidStatus2 = HealthGaining = AngerGaining = 0;
}

void TTargetInfo::SetDataByObj(const Value& data) {
    CMD = data[u"CMD"].ToInt();
    TargetCamp = data[u"TargetCamp"].ToInt();
    TargetPos = data[u"TargetPos"].ToInt();
    TargetStatus = data[u"TargetStatus"].ToUInt();
    ResultInfo.SetDataByObj(Part(data, u"Result"_s));
}

QString TTargetInfo::GetStatus() const {
    struct TWord {
        quint32 TTargetInfo::*Status;
        quint32 Bit;
        Text Words;
    };
    // A bit has its meaning only together with its word, so each row of the table names both. The
    // reported words are tested, not the working ones, so the text stays the same while the battle
    // is shown.
    constexpr auto First = &TTargetInfo::ReportTargetStatus, Second = &TTargetInfo::ReportTargetStatus1;
    static constexpr TWord words[] = {
        {First, ActiveType_NoAttack, u"禁普攻 "},
        {First, ActiveType_Daze, u"晕眩 "},
        {First, ActiveType_ImmCtrl, u"免疫控制 "},
        {First, ActiveType_ImmCalm, u"免疫降怒 "},
        {First, ActiveType_NoAddAnger, u"禁怒 "},
        {First, ActiveType_NoSkill, u"禁技 "},
        {First, ActiveType_NoAddHp, u"禁回 "},
        {First, ActiveType_BeStone, u"虚无 "},
        {First, ActiveType_Nothingness, u"石化 "},
        {First, ActiveType_AllMiss, u"超闪 "},
        {First, ActiveType_Confusion, u"混乱 "},
        {First, ActiveType_Hit, u"命中 "},
        {First, ActiveType_Crit, u"暴击 "},
        {First, ActiveType_Block, u"格档 "},
        {First, ActiveType_Help, u"救援 "},
        {First, ActiveType_Punch, u"合击 "},
        {First, ActiveType_Died, u"死亡 "},
        {First, ActiveType_TargetEffect, u"连锁目标 "},
        {First, ActiveType_ImmNoAnger, u"免疫禁怒 "},
        {First, ActiveType_ImmNoSkill, u"免疫禁技 "},
        {First, ActiveType_ImmNoHeal, u"免疫禁回 "},
        {First, ActiveType_ImmStone, u"免疫虚无 "},
        {First, ActiveType_ImmFake, u"免疫石化 "},
        {First, ActiveType_ImmNoAttack, u"免疫禁普攻 "},
        {First, ActiveType_ImmConfusion, u"免疫混乱 "},
        {First, ActiveType_ImmAllMiss, u"免疫超闪 "},
        {Second, ActiveType_ImmCripple, u"免疫残废 "},
        {Second, ActiveType_ImmExpel, u"免疫驱逐 "},
        {Second, ActiveType_ImmParalysis, u"免疫麻痹 "},
        {Second, ActiveType_ImmBlind, u"免疫致盲 "},
        {Second, ActiveType_ImmMoon, u"免疫Ombrel "},
        {Second, ActiveType_ImmSeal, u"免疫咒缚 "},
        {Second, ActiveType_ImmHolding, u"免疫禁锢 "},
        {Second, ActiveType_ImmBengHuai, u"免疫崩坏 "},
        {Second, ActiveType_ImmIce, u"免疫冰封 "},
        {First, 0x00080000, u"瞬闪 "},
        {First, 0x00100000, u"免疫瞬闪 "},
        {Second, ActiveType_ImmFengFu, u"免疫风缚"},
    };
    QString status;
    // The words come in the order of the table, not of the bits: a target with both Hit and Crit
    // gives "命中 暴击 ".
    for (const TWord& word : words)
        if (this->*word.Status & word.Bit) status += word.Words;
    return status;
}

QString TTargetInfo::toString() const {
    // Status words are written in hexadecimal, where single bits are easier to make out:
    // 0x00100000 appears as 0x100000.
    const auto word = [](const char* key, quint32 status) {
        return u'"' + QString::fromLatin1(key) + u"\":0x"_s + QString::number(status, 16);
    };
    return Braced({Pair("CMD", CMD), Pair("TargetCamp", TargetCamp), Pair("TargetPos", TargetPos),
                   word("TargetStatus", ReportTargetStatus), word("TargetStatus1", ReportTargetStatus1),
                   u"\n\t\t\t\"Result\":"_s + ResultInfo.toString()}) +
           GetStatus();
}

void TActiveInfo::SetSkillEffectId(qint32 skillConfig) {
    const auto row = skillConfig ? FindRow<TSkillConfig>(quint32(skillConfig)) : nullptr;
    // A number without a row is taken as the effect's key itself; 0 stays 0 without a search.
    SkillEffectId = row ? row->SkillId : skillConfig;
}

TTargetInfo& TActiveInfo::AddTarget() {
    // Index is the size before the entry is added: the first target gets 0, and TargetCount then
    // becomes 1. As the list holds Refs, the returned target stays in place when the list grows.
    TargetInfos += Create<TTargetInfo>(qint32(TargetInfos.size()));
    TargetCount = qint32(TargetInfos.size());
    return *TargetInfos.last();
}

void TActiveInfo::FillData() {
    for (const auto& target : TargetInfos) target->FillData();
}

void TActiveInfo::SetDataByObj(const Value& data) {
    ActiveCamp = data[u"ActiveCamp"].ToInt();
    ActivePos = data[u"ActivePos"].ToInt();
    // The report names a row of TSkillConfig, which is turned into the key of the effect here.
    SetSkillEffectId(data[u"SkillId"].ToInt());
    ActiveType = data[u"ActiveType"].ToInt();
    const qint32 count = data[u"TargetCount"].ToInt();
    Numbered(Part(data, u"Target"_s), u"Target"_s, count, [this](const Value& it) { AddTarget().SetDataByObj(it); });
    // AddTarget has counted along with the list; the announced number has the last word.
    TargetCount = count;
}

QString TActiveInfo::toString() const {
    // SkillId is written as the resolved SkillEffectId, which can differ from the row number that
    // was read.
    return Braced({Pair("ActiveCamp", ActiveCamp), Pair("ActivePos", ActivePos), Pair("SkillId", SkillEffectId),
                   Pair("ActiveType", ActiveType), Pair("TargetCount", TargetCount),
                   u"\"Target\":"_s + Numbered(u"Target"_s, TargetInfos, u"\n\t\t"_s)});
}

TActiveInfo& TTurnInfo::AddActive() {
    ActiveInfos += TActiveInfo{.Index = qint32(ActiveInfos.size())};
    ActiveCount = qint32(ActiveInfos.size());
    return ActiveInfos.last();
}

void TTurnInfo::FillData() {
    for (TActiveInfo& active : ActiveInfos) active.FillData();
}

void TTurnInfo::SetDataByObj(const Value& data) {
    CurTurn = data[u"CurTurn"].ToInt();
    const qint32 count = data[u"ActiveCount"].ToInt();
    // Each action is filled before the next is added, because adding may move the entries and end
    // the reference.
    Numbered(Part(data, u"Active"_s), u"Active"_s, count, [this](const Value& it) { AddActive().SetDataByObj(it); });
    ActiveCount = count;
}

QString TTurnInfo::toString() const {
    return Braced({Pair("CurTurn", CurTurn), Pair("ActiveCount", ActiveCount),
                   u"\"Active\":"_s + Numbered(u"Active"_s, ActiveInfos, u"\n\t"_s)});
}

// Rounds on the way in: 1234.567 is kept as 1234.57. Fields reaches FCurHealth directly and so
// passes this by.
void TRoleBattleInfo::SetCurHealth(double health) { FCurHealth = Numbers::Rounded(health, 2); }

Ref<TRoleBattleInfo> TRoleBattleInfo::Clone(qint32 camp) const {
    // The camp is the caller's, not that of the original. Fields are copied one by one, so a new
    // one has to be added here as well; SoulFormationID, ReportTotalHealth and ElementBit start at
    // their defaults.
    const auto copy = Create<TRoleBattleInfo>(camp);
    copy->Pos = Pos;
    copy->RoleId = RoleId;
    copy->SetCurHealth(FCurHealth);
    copy->TotleHealth = TotleHealth;
    copy->CurAnger = CurAnger;
    copy->TotleAnger = TotleAnger;
    copy->SkillId = SkillId;
    copy->RoleLevel = RoleLevel;
    copy->RoleName = RoleName;
    copy->Quality = Quality;
    copy->StartHealth = StartHealth;
    copy->StartAnger = StartAnger;
    return copy;
}

void TRoleBattleInfo::SetDataByObj(const Value& data) {
    Camp = data[u"Camp"].ToInt();
    Pos = data[u"Pos"].ToInt();
    RoleId = data[u"RoleId"].ToInt();
    SetCurHealth(Real(data, u"CurHealth"_s));
    TotleHealth = Real(data, u"TotleHealth"_s);
    CurAnger = data[u"CurAnger"].ToInt();
    TotleAnger = data[u"TotleAnger"].ToInt();
    SkillId = data[u"SkillId"].ToInt();
    RoleLevel = data[u"RoleLevel"].ToInt();
    RoleName = data[u"RoleName"].ToText();
    Quality = data[u"Quality"].ToInt();
}

QString TRoleBattleInfo::toString() const {
    // CurHealth and CurAnger are written from the values at the start, so the text doesn't change
    // as the fight is shown.
    return Braced({Pair("Camp", Camp), Pair("Pos", Pos), Pair("RoleId", RoleId), Pair("CurHealth", StartHealth),
                   Pair("TotleHealth", TotleHealth), Pair("CurAnger", StartAnger), Pair("TotleAnger", TotleAnger),
                   Pair("SkillId", SkillId), Pair("RoleLevel", RoleLevel), u"\"RoleName\":\""_s + RoleName + u'"',
                   Pair("Quality", Quality)});
}

qint32 TGroupRoleInfo::GetSkillById(qint32 role) const {
    for (const auto& info : RoleBattleInfos)
        if (info->RoleId == role) return info->SkillId;
    // The same answer as for a role whose SkillId is 0, so callers can't tell the two apart.
    return 0;
}

TRoleBattleInfo& TGroupRoleInfo::AddRole() {
    // The role takes the side's Camp as it is now; a later change of the side doesn't reach it.
    RoleBattleInfos += Create<TRoleBattleInfo>(Camp);
    return *RoleBattleInfos.last();
}

void TGroupRoleInfo::SetDataByObj(const Value& data) {
    MountsId = data[u"MountsId"].ToInt();
    MountsLevel = data[u"MountsLevel"].ToInt();
    // Read before the roles, since AddRole passes it on. Each role's own "Camp" entry then
    // replaces it, with 0 if that is missing.
    Camp = data[u"Camp"].ToInt();
    Numbered(Part(data, u"RoleBattleInfo"_s), u"Role"_s, data[u"RoleCount"].ToInt(),
             [this](const Value& it) { AddRole().SetDataByObj(it); });
}

QString TGroupRoleInfo::toString() const {
    return u'{' + Pair("MountsId", MountsId) + u", "_s + Pair("MountsLevel", MountsLevel) + u", "_s +
           Pair("SoulMationID", SoulFormationID) + u',' + Pair("Camp", Camp) + u", "_s +
           Pair("RoleCount", RoleCount()) + u", \"RoleBattleInfo\":"_s +
           Numbered(u"Role"_s, RoleBattleInfos, u"\n\t"_s) + u'}';
}

TTurnInfo& TBattleInfo::AddTurn() {
    TurnInfos.emplaceBack();
    // Turns count from 1, though their keys count from 0: the first is Turn0 with CurTurn 1, until
    // SetDataByObj puts in the reported number.
    TotleTurn = TurnInfos.last().CurTurn = qint32(TurnInfos.size());
    return TurnInfos.last();
}

void TBattleInfo::ResetTotalHp() {
    // The sides are const, but the roles behind their Refs are not, so they can be written. A role
    // without a reported total ends up with not-a-number.
    for (const TGroupRoleInfo* side : {&PlayerInfo_1, &PlayerInfo_2})
        for (const auto& role : side->RoleBattleInfos) role->TotleHealth = role->ReportTotalHealth;
}

void TBattleInfo::FillData() {
    // Goes down through the actions to the targets. Roles aren't reached from here; their totals
    // are the work of ResetTotalHp.
    for (TTurnInfo& turn : TurnInfos) turn.FillData();
}

void TBattleInfo::SetDataByStr(const QString& json) {
    // A Failure further down leaves what was read before it in place, so the object is then half
    // filled and should be dropped.
    const Value data = Value::FromJson(json);
    PlayerInfo_1.SetDataByObj(Part(data, u"play1"_s));
    PlayerInfo_2.SetDataByObj(Part(data, u"play2"_s));
    const qint32 count = data[u"TotleTurn"].ToInt();
    Numbered(Part(data, u"TurnInfo"_s), u"Turn"_s, count, [this](const Value& it) { AddTurn().SetDataByObj(it); });
    TotleTurn = count;
}

QString TBattleInfo::toString() const {
    return u"{\"play1\":"_s + PlayerInfo_1.toString() + u",\n\"play2\":"_s + PlayerInfo_2.toString() + u",\n"_s +
           Pair("TotleTurn", TotleTurn) + u", \"TurnInfo\":\n"_s + Numbered(u"Turn"_s, TurnInfos, u"\n"_s) + u"\n}"_s;
}
