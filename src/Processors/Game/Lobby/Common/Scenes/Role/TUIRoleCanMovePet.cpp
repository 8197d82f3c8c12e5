/*
 * Lets a pet trail its player, or walk off and rest. While it follows, the player's place steers
 * it and sets its facing; while it leaves, it walks to the left edge of the map; once it has left,
 * UpdateView does nothing. Assign belongs before Init, which loads the texture number stored
 * there, and FFollowRole must be set by then for the name to appear.
 */
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRoleCanMovePlayerRole.h"
#include "Resources/Constants/CONST_FONTLIBRARY.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Strings/STRING_MAINSCENE.h"

using namespace CONST_MainScene;

namespace {
constexpr quint32 TEXTUREID_LastOfItsOwn = 18101900; // later looks share the figures of others
constexpr double SIZE_Name = 11, ALPHA_Name = 0.8;   // the players' own names come first
constexpr double SIZE_Pet = 0.65;                    // it hides nobody
} // namespace

void TUIRoleCanMovePet::Construct(TUIComponent* parent) {
    TUIRoleCanMove::Construct(parent);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    FTextFieldName->SetDefaultFormat(
        {.Font = QString(CONST_FONTLIBRARY::NormalFounts), .Size = SIZE_Name, .Align = TextFormat::Centre});
    FTextFieldName->SetAlpha(ALPHA_Name);
    SetSize(SIZE_Pet);
}

void TUIRoleCanMovePet::Init() {
    if (!RelexBoo()) {
        const auto image = FindRow<TPetImage>(TextrueID());
        // The name goes first: it is looked up by the pet's own number, which ChangeTextureID may
        // replace with HeadPic.
        UpdateName();
        const quint32 look = TextrueID();
        ChangeTextureID(look > TEXTUREID_LastOfItsOwn && image ? quint32(image->HeadPic) : look);
    }
    OnArriveTarget = Bind<&TUIRoleCanMove::StopToNormalIdle>(this);
}

void TUIRoleCanMovePet::UpdateName() {
    const auto image = FindRow<TPetImage>(TextrueID());
    const bool known = image && FFollowRole && FFollowRole->RoleData();
    ShowName(known ? TUtilityString::Format(STRING_MAINSCENE::FormatString_PetName, FFollowRole->RoleData()->RoleName,
                                            image->Name)
                   : QString(),
             Qt::white);
}

void TUIRoleCanMovePet::SetNamed(bool named) {
    if (FTextFieldName->Visible() != named) FTextFieldName->SetVisible(named);
}

void TUIRoleCanMovePet::Assign(const TRoleCanControl& record) {
    SetRelexBoo(record.RelexBoo);
    SetTextrueID(record.TextureID);
}

// It walks off to the edge of the map before it rests, unless it is told twice.
void TUIRoleCanMovePet::SetRelexBoo(bool rests) {
    if (!rests) {
        FCurrentPetState = State_Following;
    } else if (FCurrentPetState == State_Following) {
        FCurrentPetState = State_Leaveing;
        SetupTargetPosition(0, MapY(), RoleMoveSpeed, false);
        ChangeDirection(DIRECTION_Left);
    } else {
        // Release leaves a pet in State_Leaved, so a resting record given to a reused one brings
        // it here without the walk.
        FCurrentPetState = State_Leaved;
        StopMove();
    }
}

bool TUIRoleCanMovePet::CheckIfCollision(double limit) const {
    // The distance stays squared, so limit must be a square too: 3 and 4 apart make 25.
    // FFollowRole must be set.
    const double dx = FFollowRole->MapX() - MapX(), dy = FFollowRole->MapY() - MapY();
    return dx * dx + dy * dy <= limit;
}

void TUIRoleCanMovePet::UpdatePetPosition() {
    if (!FFollowRole) return;
    // Between the two limits nothing changes: a running pet runs on and a standing one stays, so
    // it does not flicker at a single border. Beyond the outer limit the target is set anew each
    // frame, as the player may have moved.
    if (CheckIfCollision(MinDistance)) StopMove();
    else if (!CheckIfCollision(DistanceStartRun))
        SetupTargetPosition(FFollowRole->MapX(), FFollowRole->MapY() + 2, RoleMoveSpeed);
}

void TUIRoleCanMovePet::UpdateData() {
    if (FCurrentPetState == State_Following) UpdatePetPosition();
    TUIRoleCanMove::UpdateData();
}

void TUIRoleCanMovePet::UpdateView() {
    if (FCurrentPetState == State_Leaved) return;
    if (FCurrentPetState == State_Following && FFollowRole)
        ChangeDirection(FFollowRole->MapX() > MapX() ? DIRECTION_RIGHT : DIRECTION_Left);
    TUIRoleCanMove::UpdateView();
    CentreOnPivot(FTextFieldName);
}

void TUIRoleCanMovePet::DoArriveTargetPosition() {
    TUIRoleCanMove::DoArriveTargetPosition();
    // Set on arrival and not on departure, because UpdateView skips a pet in State_Leaved and the
    // walk would not be seen.
    if (FCurrentPetState == State_Leaveing) FCurrentPetState = State_Leaved;
    StopMove();
}

void TUIRoleCanMovePet::Release() {
    const Ref<TUIRoleCanMovePet> kept(this); // its player may be the last to hold it
    TUIRoleCanMove::Release();
    RemoveFromParent();
    // The comparison spares a player who already has another pet. FFollowRole is cleared
    // afterwards, as this call still needs it.
    if (FFollowRole && FFollowRole->Pet() == this) FFollowRole->SetPet(nullptr);
    FFollowRole = nullptr;
    FCurrentPetState = State_Leaved;
}
