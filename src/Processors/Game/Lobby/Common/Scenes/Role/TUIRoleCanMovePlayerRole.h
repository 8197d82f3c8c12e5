#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Logics/MoveRole/TRole.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePet.h"

// A player, with what he wears over his head, and his pet.
//
//     const auto role = SLogicsCore->PoolUIRoleCanMove()->AcquireUIRoleCanMovePlayerRole(layer);
//     role->SetModuleId(module);
//     role->SetRoleData(record);
//     role->SetPet(pet);
//     role->Init();
class TUIRoleCanMovePlayerRole : public TUIRoleCanMove {
public:
    static constexpr quint32 MILITARY_COLOR = 16435253;
    static constexpr qint32 OFFSET_Title = 20, OFFSET_BADGE = 10;
    static constexpr qint32 BADGE_COUNT = 9, TOTAL_BADGE = 9, BADGE_WEIGHT = 22, BADGE_HEIGHT = 22;

    void Construct(TUIComponent* parent);
    void Init(); // the whole look, out of the record

    TRoleCanControl* RoleData() const { return FRoleData; }
    void SetRoleData(TRoleCanControl* record) { FRoleData = record; }
    TUIRoleCanMovePet* Pet() const { return FPet; }
    void SetPet(TUIRoleCanMovePet* pet) { FPet = pet; }
    bool ChangeShape() const { return FChangeShape; }
    void SetChangeShape(bool changed) { FChangeShape = changed; }
    quint32 NewShapeBaseHeroID() const { return FNewShapeBaseHeroID; }
    void SetNewShapeBaseHeroID(quint32 hero) { FNewShapeBaseHeroID = hero; }

    void ChangeHeroShape(bool changed, quint32 hero); // the looks of another hero, or his own again
    void ChangePet(qint32 updateType, quint32 texture);
    void Assign(const TRoleCanControl& record); // place and shape

    void UpdateData() override;
    void UpdateView() override;
    void ChangeDirection(qint32 direction) override;
    DisplayNode* PointerTarget(QPointF parent, bool& surface) override;
    void Release() override;
    void Reset();

    std::function<void(TUIRoleCanMovePlayerRole*)> OnClicked;

protected:
    void RoleOnMouseOver() override;
    void RoleOnMouseOut() override { SetFilters({}); }
    void RoleOnMouseClick(Event& event) override;
    void DoArriveTargetPosition() override;
    void UpdateMilitary();
    void UpdateNameColor();

private:
    void StackLabels(double nameY);
    void UpdateDisplayObjectPosition();
    void UpdateOtherAnimation();
    void UpdateTitle();
    void UpdateBadges();

    Held<TRoleCanControl> FRoleData;
    Held<TUIRoleCanMovePet> FPet;
    bool FChangeShape = false;
    quint32 FNewShapeBaseHeroID = 0, FTitleID = 0, FLittlePetID = 0;
    QList<qint32> FBadgeID;
    Ref<TextField> FTextFieldMilitary;
    Ref<DisplayContainer> FTitleSprite, FLittlePetSprite, FBadgeSprite;
    Ref<BitmapNode> FTitleBitmap, FLittlePetBitmap, FBadgeBitmaps[BADGE_COUNT];
};

// The player himself.
class TUIRoleCanMovePlayerRoleMainRole : public TUIRoleCanMovePlayerRole {
public:
    void UpdateMilitaryRank() { UpdateMilitary(); }       // his record's rank was changed
    void UpdateMainRoleNameColor() { UpdateNameColor(); } // and its quality
    void UpdateQuality();                                 // that of his main hero
    void UpdatePet();                                     // his pet is another one, or rests
};
