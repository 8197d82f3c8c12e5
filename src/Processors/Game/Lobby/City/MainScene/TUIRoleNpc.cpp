#include "Processors/Game/Lobby/City/MainScene/TUIRoleNpc.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Platform/Display/TimelineClip.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NPC.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr QRgb COLOR_Name = 0xFFFFE9A8, COLOR_Title = 0xFFA4F7C2;
constexpr int HEIGHT_PlayerLabels = 36; // whoever talks to him stands before him, with rank and name
} // namespace

void TUIRoleNpc::Construct(TUIComponent* parent, const TNPC* npc) {
    TUIRole::Construct(parent);
    FRoleData = npc;
    SetButtonMode(true);
    SetModuleId(CONST_MODULES::MODULE_MainScene);
    SetMapX(npc->X);
    SetMapY(npc->Y);
    FTextFieldTitle = Create<TextField>();
    SetupLabel(FTextFieldTitle);
    AddChild(FTextFieldTitle);
}

bool TUIRoleNpc::IfCityDoor(const TUIRoleNpc* npc) {
    return npc && npc->RoleData().UserType == CONST_NPC::NPC_FUNCTION_CityDoor;
}

void TUIRoleNpc::Init() {
    const auto model = FindRow<TRoleModel>(quint32(FRoleData->Identifier()));
    ChangeTextureID(model ? model->Model : quint32(FRoleData->Identifier()));
    ShowName(FRoleData->Name, QColor::fromRgb(COLOR_Name));
    FTextFieldName->SetY(FTextFieldName->Y() - HEIGHT_PlayerLabels);
    FTextFieldTitle->SetText(FRoleData->NpcTitle);
    FTextFieldTitle->SetFormat({.Color = QColor::fromRgb(COLOR_Title), .Bold = true});
    FTextFieldTitle->SetY(FTextFieldName->Y() - FTextFieldTitle->Height() + 2);
}

void TUIRoleNpc::UpdateView() {
    TUIRole::UpdateView();
    CentreOnPivot(FTextFieldName);
    CentreOnPivot(FTextFieldTitle);
    if (FQuestBadge && FCurrentFrame) FQuestBadge->SetX(FCurrentFrame->Pivot().X());
}

void TUIRoleNpc::UpdateQuestBadge(qint32 state) {
    if (!FQuestBadge) {
        const auto badge =
            TUtilityReflection::CreateDisplayObjectInstance(CONST_QUEST::RESOURCE_ClassName_MC_QuestBadge);
        FQuestBadge = dynamic_cast<TimelineClip*>(badge.Get());
        if (!FQuestBadge) return;
        FQuestBadge->SetTakesPointer(false);
        FQuestBadge->SetChildrenTakePointer(false);
        FQuestBadge->SetY(FTextFieldTitle->Y() - 4);
        AddChild(FQuestBadge);
    }
    FQuestBadge->SetVisible(state != 0);
    if (state != 0) FQuestBadge->GoToAndStop(state);
}

void TUIRoleNpc::RoleOnMouseOver() { SetFilters({TGameUtil::GetFilter(TGameUtil::highLightFilters)}); }

void TUIRoleNpc::RoleOnMouseClick(Event&) {
    if (SUIRoleNpc->FOnNpcClicked) SUIRoleNpc->FOnNpcClicked(this);
}
