/*
 * Dresses a walking player with name, rank, title, badges and little pet, and passes updates on to
 * the pet that follows him. Init reads the record set by SetRoleData, so the record has to be
 * there first. After that the owner calls UpdateData and then UpdateView, and each serves the
 * player before his pet. Labels are stacked by height from the name and centred on the pivot,
 * again at each view update and change of direction. The main role's class refreshes the same look
 * from the logged-in character.
 */
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePlayerRole.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Pet/TPet.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_MainScene;

namespace {
// The highest index UpdateNameColor uses in the colour table.
constexpr quint32 QUALITY_Last = 6;
constexpr qint32 LITTLEPET_Y = -50, LITTLEPET_XRight = -55, LITTLEPET_XLeft = 110;
constexpr qint32 BADGE_OverRank = 30;
constexpr double WIDTH_Body = 60;
} // namespace

void TUIRoleCanMovePlayerRole::Construct(TUIComponent* parent) {
    TUIRoleCanMove::Construct(parent);
    SetButtonMode(true);
    FTextFieldMilitary = Create<TextField>();
    SetupLabel(FTextFieldMilitary);
    AddChild(FTextFieldMilitary);
    const auto sprite = [this](Ref<DisplayContainer>& container, std::initializer_list<Ref<BitmapNode>*> bitmaps) {
        container = Create<DisplayContainer>();
        // Neither the container nor its pictures take the pointer, so title, badges and little pet
        // don't catch clicks meant for the figure.
        container->SetTakesPointer(false);
        container->SetChildrenTakePointer(false);
        for (Ref<BitmapNode>* bitmap : bitmaps) {
            *bitmap = Create<BitmapNode>();
            container->AddChild(*bitmap);
        }
        AddChild(container);
    };
    sprite(FTitleSprite, {&FTitleBitmap});
    sprite(FLittlePetSprite, {&FLittlePetBitmap});
    // Passed no bitmaps, since its pictures sit in an array that the loop below fills.
    sprite(FBadgeSprite, {});
    for (Ref<BitmapNode>& bitmap : FBadgeBitmaps) {
        bitmap = Create<BitmapNode>();
        FBadgeSprite->AddChild(bitmap);
    }
    AddChild(FTextFieldName);
}

void TUIRoleCanMovePlayerRole::Init() {
    TRoleCanControl& record = *FRoleData;
    // Comes first because it also places the name, whose height above the feet is read again
    // further down.
    ChangeHeroShape(FChangeShape, FNewShapeBaseHeroID);
    ShowName(record.RoleName, Qt::white);
    UpdateNameColor();
    UpdateMilitary();
    FTitleID = record.TitleID;
    FLittlePetID = record.LittlePetID;
    TransformID = record.Wing().TransformID;
    HideWing = quint32(record.Wing().HideWing);
    FBadgeID = record.BadgeList;
    JadeID = quint32(record.JadeID);
    // Stacked a second time at the same height: the rank has its text only now, and its label is
    // placed by its own height.
    StackLabels(FTextFieldName->Y());
    FLittlePetSprite->SetY(LITTLEPET_Y);
    if (FCurrentFrame) FLittlePetSprite->SetX(FCurrentFrame->Pivot().X());
    UpdateDisplayObjectPosition();
}

void TUIRoleCanMovePlayerRole::UpdateNameColor() {
    // The limit is written back to the record, so a quality of 9 is 6 from here on, and the table
    // is not read past that index.
    FRoleData->Quality = std::min(FRoleData->Quality, QUALITY_Last);
    FTextFieldName->SetColor(QColor::fromRgb(CONST_COMMON::QUALITYCOLOR_INDEX[FRoleData->Quality]));
}

void TUIRoleCanMovePlayerRole::UpdateMilitary() {
    // A rank without a row gives an empty label.
    const auto rank = FindRow<TMilitary>(FRoleData->MilitaryRank);
    FTextFieldMilitary->SetText(rank ? rank->Name : QString());
    FTextFieldMilitary->SetFormat({.Color = QColor::fromRgb(MILITARY_COLOR), .Bold = true});
    CentreOnPivot(FTextFieldMilitary);
}

// From the name upwards.
void TUIRoleCanMovePlayerRole::StackLabels(double nameY) {
    // With nameY at -100 and a rank label 16 high, the rank goes to -116, the title to -120 and
    // the badges to -110. UpdateBadges moves the badges again with the next view update.
    FTextFieldName->SetY(nameY);
    FTextFieldMilitary->SetY(nameY - FTextFieldMilitary->Height());
    FTitleSprite->SetY(nameY - OFFSET_Title);
    FBadgeSprite->SetY(FTitleSprite->Y() + OFFSET_BADGE);
}

void TUIRoleCanMovePlayerRole::ChangeHeroShape(bool changed, quint32 hero) {
    FChangeShape = changed;
    // When changed is false the hero passed in is ignored and the record's own template is taken;
    // the last foreign hero stays remembered.
    if (changed) FNewShapeBaseHeroID = hero;
    else hero = FRoleData->RoleTemplateID;
    const auto model = FindRow<TRoleModel>(hero);
    // Without a model row the hero's number itself serves as texture number.
    ChangeTextureID(model ? model->Model : hero);
    const auto row = FindRow<TBaseHero>(hero);
    // An offset of 0 counts as not given, and the name then stands its own height above the
    // origin.
    if (row && row->OffsetY != 0) StackLabels(row->OffsetY);
    else StackLabels(-FTextFieldName->Height());
}

void TUIRoleCanMovePlayerRole::ChangePet(qint32 updateType, quint32 texture) {
    // Without a pet there is nothing to change, and update types other than the two below are
    // ignored.
    if (!FPet) return;
    if (updateType == UpdateType_UnmountPet) {
        FPet->SetRelexBoo(true);
    } else if (updateType == UpdateType_MountPet) {
        // The pet is woken and given its texture before Init, so that Init finds both in place.
        FPet->SetRelexBoo(false);
        FPet->SetTextrueID(texture);
        FPet->Init();
    }
}

void TUIRoleCanMovePlayerRole::Assign(const TRoleCanControl& record) {
    SetMapX(record.MapX);
    SetMapY(record.MapY);
    FNewShapeBaseHeroID = record.NewShapeBaseHeroID;
    FChangeShape = record.ChangeShape;
    // Changes the template of the record already held; PlayerAdd passes that very record, and then
    // the value stays the same.
    if (FRoleData) FRoleData->RoleTemplateID = record.RoleTemplateID;
}

void TUIRoleCanMovePlayerRole::UpdateData() {
    TUIRoleCanMove::UpdateData();
    // After the player's own step, so the pet follows where he is in this frame, not where he was
    // in the last.
    if (FPet) FPet->UpdateData();
}

void TUIRoleCanMovePlayerRole::UpdateView() {
    TUIRoleCanMove::UpdateView();
    if (FPet) FPet->UpdateView();
    UpdateTitle();
    TGameUtil::ShowAnimationByID(TGameUtil::Type_LittlePet, FLittlePetBitmap, FModuleId, FLittlePetID);
    UpdateBadges();
    UpdateDisplayObjectPosition();
}

void TUIRoleCanMovePlayerRole::UpdateTitle() {
    TGameUtil::ShowAnimationByID(TGameUtil::Type_UserTitle, FTitleBitmap, FModuleId, FTitleID);
    // Title and rank share the room above the name, so the rank shows only without a title.
    FTextFieldMilitary->SetVisible(FTitleID == 0);
}

void TUIRoleCanMovePlayerRole::UpdateBadges() {
    // With a title the badges sit level with it. Without one they clear the rank: a name at -100
    // puts them at -100 - 10 - 30 = -140.
    FBadgeSprite->SetY(FTitleID ? FTitleSprite->Y() : FTextFieldName->Y() - OFFSET_BADGE - BADGE_OverRank);
    for (qint32 i = 0; i < BADGE_COUNT; ++i) {
        // value(i) gives 0 past the end of the list, so a player with two badges gets number 0 in
        // the other seven slots, which clears what stood there before only through this call.
        TGameUtil::ShowAnimationByID(TGameUtil::Type_Badge, FBadgeBitmaps[i], FModuleId, quint32(FBadgeID.value(i)));
        FBadgeBitmaps[i]->Move(i * BADGE_WEIGHT, 0);
    }
}

void TUIRoleCanMovePlayerRole::ChangeDirection(qint32 direction) {
    TUIRoleCanMove::ChangeDirection(direction);
    UpdateDisplayObjectPosition();
}

void TUIRoleCanMovePlayerRole::UpdateDisplayObjectPosition() {
    for (DisplayNode* label :
         std::initializer_list<DisplayNode*>{FTextFieldName, FTextFieldMilitary, FTitleSprite, FBadgeSprite})
        CentreOnPivot(label);
    UpdateOtherAnimation();
}

void TUIRoleCanMovePlayerRole::UpdateOtherAnimation() {
    if (!FCurrentFrame || FCurrentFrame->Pivot().X() == FPivotXStore) return;
    // The direction serves as the horizontal scale, so a negative one mirrors the sprite; the x
    // position changes with it to keep it on the proper side.
    FLittlePetSprite->SetScaleX(FDirection);
    FLittlePetSprite->SetX(FDirection < 0 ? LITTLEPET_XLeft : LITTLEPET_XRight);
}

// Only his body can be clicked: beside him stands whom he talks to.
DisplayNode* TUIRoleCanMovePlayerRole::PointerTarget(QPointF parent, bool& surface) {
    // The point is mapped into the figure's own coordinates and compared with the pivot. With a
    // pivot of 80 and direction 1, x from 50 to 110 counts as body; with direction -1 it is -110
    // to -50.
    const double feet = FCurrentFrame ? FDirection * FCurrentFrame->Pivot().X() : 0;
    surface = false;
    if (std::abs(Matrix().inverted().map(parent).x() - feet) > WIDTH_Body / 2) return nullptr;
    return TUIRoleCanMove::PointerTarget(parent, surface);
}

void TUIRoleCanMovePlayerRole::RoleOnMouseOver() { SetFilters({TGameUtil::GetFilter(TGameUtil::highLightFilters)}); }

void TUIRoleCanMovePlayerRole::RoleOnMouseClick(Event& event) {
    // Without a listener the event isn't stopped and can go on to others.
    if (!OnClicked) return;
    event.Stop();
    OnClicked(this);
}

void TUIRoleCanMovePlayerRole::DoArriveTargetPosition() {
    TUIRoleCanMove::DoArriveTargetPosition();
    StopMove();
}

void TUIRoleCanMovePlayerRole::Release() {
    TUIRoleCanMove::Release();
    RemoveFromParent();
    // The pet goes with its player. Afterwards RoleData() is null, and TRolesUI reads it
    // unchecked, so a role has to leave that list before it is released.
    if (FPet) FPet->Release();
    FPet = nullptr;
    FRoleData = nullptr;
}

void TUIRoleCanMovePlayerRole::Reset() {
    TUI::Release();
    if (FPet) FPet->Reset();
}

void TUIRoleCanMovePlayerRoleMainRole::UpdateQuality() {
    const auto hero = SLogicsCore->Character()->MainHero();
    // Without a main hero, quality and colour stay as they are.
    if (!hero) return;
    RoleData()->Quality = quint32(hero->Quality);
    UpdateMainRoleNameColor();
}

void TUIRoleCanMovePlayerRoleMainRole::UpdatePet() {
    const auto pet = SLogicsCore->Character()->Pet();
    if (!Pet() || !pet) return;
    Pet()->SetRelexBoo(pet->RelexBoo);
    Pet()->SetVisible(!pet->RelexBoo);
    // A resting pet is only hidden; its texture is set once it follows again.
    if (pet->RelexBoo) return;
    Pet()->SetTextrueID(pet->PetModelID);
    Pet()->Init();
}
