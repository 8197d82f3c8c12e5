/*
 * Finds the figure under the pointer, highlights it and shows a tip with its values beside the
 * pointer. CheckMouseIn does the search and leads to ShowTips or HideTips. FTipRole is the state
 * they share: it holds the figure whose tip is up, so the texts are filled in when the figure
 * changes and later calls just move the tip.
 */
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_COMMON;
using namespace STRING_COMMON;

namespace {
constexpr double DISTANCE_Right = 15, DISTANCE_Edge = 5;
constexpr quint32 LEVEL_Npc = 70;
constexpr double HEALTH_Unknown = 1000;

QString TalentName(qint32 talent) {
    const auto row = FindRow<THeroTalent>(quint32(talent));
    return row ? row->TalentName : QString(COMMON_NONE);
}
QString ProfessionName(qint32 profession) {
    return profession >= 0 && profession < TYPE_PROFESSIONS.Count() ? TYPE_PROFESSIONS[profession]
                                                                    : TYPE_PROFESSION_NONE;
}
} // namespace

void TProcessorBattleScene::CheckMouseIn() {
    if (FPassNodalWindow && FPassNodalWindow->Visible()) return;
    Ptr<TActive> found;
    const auto look = [&](TGroupMonster& group) {
        // After a hit the other groups are left alone. The player's own group is asked first and
        // so wins over the monsters.
        if (found || !group.Visible()) return;
        found = group.CheckMouseIn();
        if (!found) group.SetShowHighLight(false);
    };
    look(*FControlGroupRole);
    for (const auto& group : FGroupMonsterVect) look(*group);
    if (!found) return HideTips();
    found->SetShowHighLight(true);
    if (found->HasTip()) ShowTips(*found);
}

void TProcessorBattleScene::ShowTips(TActive& role) {
    if (IsOpenWindows && IsOpenWindows()) return;
    if (FTipRole.Get() != &role) {
        // Must come before FTipRole is set, as it takes highlight, cursor and pointer capture from
        // the old figure.
        HideTips();
        FTipRole = &role;
        if (role.Parent() != FControlGroupRole) {
            if (UICore()) UICore()->MouseCaptureSet(&role);
            role.SetCursorHovering(true);
        }
        if (!FTipsScene) {
            const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_GroupMonstonTip);
            FTipsScene = &dynamic_cast<DisplayContainer&>(*clip);
            // The tip lies near the pointer and must not take it from the figure below.
            FTipsScene->SetTakesPointer(false);
            FTipsScene->SetChildrenTakePointer(false);
            AddChild(FTipsScene);
        }
        FillTips(role);
    }
    const QPointF pointer = PointerPosition();
    const double width = FTipsScene->Width(), height = FTipsScene->Height();
    const double x = pointer.x() + DISTANCE_Right, y = pointer.y();
    // Right of the pointer, or left of it where the tip would leave the stage. With a stage 1000
    // wide, a tip 200 wide and the pointer at 790, x is 805, above 800, so the tip moves to 585.
    FTipsScene->Move(x > STAGE_Width - width ? pointer.x() - width - DISTANCE_Edge : x,
                     y > STAGE_Height - height ? pointer.y() - height - DISTANCE_Edge : y);
    FTipsScene->SetVisible(true);
}

void TProcessorBattleScene::FillTips(const TActive& role) {
    // These defaults stand for what a figure lacks: an NPC keeps this type, no talent and a health
    // of 1000.
    QString name, level, type = TYPE_PROFESSION_STRENGTH, talent = COMMON_NONE;
    double health = HEALTH_Unknown;
    quint32 skill = 0;
    if (const auto row = role.HeroData()) {
        // Name and level come from the player's hero just when the figure stands in his own group;
        // otherwise the row gives them.
        const auto hero = SLogicsCore->Character()->Heros.ByIdentifier(role.Id());
        const bool own = hero && role.Parent() == FControlGroupRole;
        name = own ? hero->Name : row->Name;
        level = THero::GetLevelStrByLevel(own ? hero->Level : quint32(row->Level));
        type = ProfessionName(qint32(row->Profession));
        talent = TalentName(qint32(row->Talent));
        if (hero) {
            health = hero->BaseAttributeHealth();
            skill = quint32(hero->Skills.GetMountSkillId());
        }
    } else if (const auto enemy = role.EnemyData()) {
        name = enemy->Name;
        level = THero::GetLevelStrByLevel(quint32(enemy->Level));
        type = ProfessionName(qint32(enemy->Profession));
        health = double(enemy->Hp);
        talent = TalentName(qint32(enemy->TalentId));
        skill = quint32(enemy->Skill);
    } else if (const auto npc = role.NpcData()) {
        name = npc->Name;
        level = u"LV.%1"_s.arg(LEVEL_Npc);
    }
    const auto skillRow = FindRow<TSkillConfig>(skill);
    const std::pair<Text, QString> texts[] = {
        {u"tf_name", name},
        {u"tf_level", level},
        {u"tf_type", type},
        {u"tf_health", QString::number(qint64(health))},
        {u"tf_talent", talent},
        {u"tf_skill", skillRow ? skillRow->Name : QString(COMMON_NONE)},
        {u"tf_skilldesc", skillRow ? skillRow->Desc : QString(COMMON_NONE)},
    };
    const Skin skin(FTipsScene, this);
    for (const auto& [part, text] : texts) skin.Text(part)->SetText(text);
}

// Can be called with no tip up, as CheckMouseIn does when nothing is hit.
void TProcessorBattleScene::HideTips() {
    if (FTipRole) {
        FTipRole->SetShowHighLight(false);
        FTipRole->SetCursorHovering(false);
        if (UICore()) UICore()->MouseCaptureRelease(FTipRole.Get());
    }
    FTipRole = nullptr;
    if (FTipsScene) FTipsScene->SetVisible(false);
}
