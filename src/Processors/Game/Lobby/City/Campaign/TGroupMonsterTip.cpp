/*
 * Shows a panel about the figure under the pointer and keeps it beside the pointer. Show may be
 * called in each frame: a new figure is highlighted and its data filled in, while for the same one
 * the panel is just moved. Hide undoes what Show did to the figure, and Show calls it itself
 * before turning to another. Scene and figure are held weakly, as either may go while the panel is
 * up.
 */
#include "Processors/Game/Lobby/City/Campaign/TGroupMonsterTip.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;
using namespace STRING_COMMON;

namespace {
constexpr double DISTANCE_Right = 15, DISTANCE_Edge = 5;
constexpr double HEIGHT_Bars = 100; // they lie above it
constexpr quint32 LEVEL_Npc = 70;
constexpr double HEALTH_Unknown = 1000;

QString TalentName(qint32 talent) {
    const auto row = FindRow<THeroTalent>(quint32(talent));
    return row ? row->TalentName : QString(COMMON_NONE);
}
QString ProfessionName(qint32 profession) {
    // Anything outside the table, negative numbers included, gets the name for no profession.
    return profession >= 0 && profession < TYPE_PROFESSIONS.Count() ? TYPE_PROFESSIONS[profession]
                                                                    : TYPE_PROFESSION_NONE;
}
} // namespace

void TGroupMonsterTip::Show(TUIComponent* scene, TActive& role, bool own) {
    // The texts are written when the figure changes, so changes to its data show after the next
    // Hide.
    if (FRole.Get() != &role) {
        Hide();
        FScene = scene;
        FRole = &role;
        // For one of the player's own heroes neither the mouse capture nor the cursor is touched.
        if (!own) {
            if (scene->UICore()) scene->UICore()->MouseCaptureSet(&role);
            role.SetCursorHovering(true);
        }
        role.SetShowHighLight(true);
        // Made at the first use and kept; later calls fill the same clip again.
        if (!FClip) {
            const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_GroupMonstonTip);
            FClip = &dynamic_cast<DisplayContainer&>(*clip);
            FClip->SetTakesPointer(false);
            FClip->SetChildrenTakePointer(false);
        }
        scene->AddChild(FClip);
        Fill(role, own);
    }
    const QPointF pointer = scene->PointerPosition();
    const double width = FClip->Width(), height = FClip->Height();
    // Right of the pointer, or left of it where the panel would leave the stage. On a stage 1000
    // wide with a panel of 200, a pointer at 790 gives 805, which is beyond 800, so the panel goes
    // to 790 - 200 - 5 = 585.
    const double x = pointer.x() + DISTANCE_Right, y = pointer.y();
    FClip->Move(x > STAGE_Width - width ? pointer.x() - width - DISTANCE_Edge : x,
                y > STAGE_Height - HEIGHT_Bars - height ? pointer.y() - height - DISTANCE_Edge : y);
    FClip->SetVisible(true);
}

void TGroupMonsterTip::Fill(const TActive& role, bool own) {
    QString name, level, type = TYPE_PROFESSION_STRENGTH, talent = COMMON_NONE;
    double health = HEALTH_Unknown;
    quint32 skill = 0;
    if (const auto row = role.HeroData()) {
        // The player's hero of this id, if he has one. Name and level are taken from him just for
        // an own figure, else from the row; without a hero, health stays at 1000 and the skill at
        // none.
        const auto hero = SLogicsCore->Character()->Heros.ByIdentifier(role.Id());
        name = own && hero ? hero->Name : row->Name;
        level = THero::GetLevelStrByLevel(own && hero ? hero->Level : quint32(row->Level));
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
    const Skin skin(FClip, FScene.Get());
    for (const auto& [part, text] : texts) skin.Text(part)->SetText(text);
}

void TGroupMonsterTip::Hide() {
    // If the figure or the scene is gone, there is nothing left to undo.
    if (FRole && FScene) {
        FRole->SetShowHighLight(false);
        FRole->SetCursorHovering(false);
        if (FScene->UICore()) FScene->UICore()->MouseCaptureRelease(FRole.Get());
    }
    // Makes the next Show fill the panel again, even for the same figure.
    FRole = nullptr;
    if (FClip) FClip->SetVisible(false);
}
