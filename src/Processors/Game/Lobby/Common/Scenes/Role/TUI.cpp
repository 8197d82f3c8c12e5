/*
 * Plays the animation of a model texture and dresses it with a wing and a jade. ChangeTextureID
 * starts the loading; until the texture is there each Update asks again and a shadow stands in,
 * and from then on Update advances FTick and picks the frame by it. A change of role state swaps
 * the sequence but does not reset the tick. Wing and jade are refreshed along with the model's
 * frames, since they depend on its state and direction. Construct must run first, because the
 * other methods use its bitmaps unchecked.
 */
#include "Processors/Game/Lobby/Common/Scenes/Role/TUI.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Logics/Wing/TWing.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_SPECIALJADE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_MainScene;

namespace {
constexpr quint32 TEXTUREID_LastWithWing = 11100012;

// Where the jade is on a figure that looks to the right.
QPoint JadePlace(quint32 texture) {
    switch (texture) {
    case 11100007:
    case 11100012:
    case 11100013:
    case 11100018:
        return {-7, -32};
    case 11100008:
    case 11100014:
        return {-15, -32};
    case 11100011:
    case 11100017:
        return {-17, -32};
    case 11100009:
    case 11100010:
    case 11100015:
    case 11100016:
        return {12, 25};
    default:
        return {-50, -50};
    }
}
} // namespace

void TUI::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    const auto sprite = [this](Ref<DisplayContainer>& container, Ref<BitmapNode>& bitmap) {
        container = Create<DisplayContainer>();
        container->SetTakesPointer(false);
        container->SetChildrenTakePointer(false);
        bitmap = Create<BitmapNode>();
        container->AddChild(bitmap);
        AddChild(container);
    };
    // Children are drawn in the order they are added, so the wing lies behind the body and the
    // jade before it.
    sprite(WingSprite, WingBitMap);
    FBitmap = Create<BitmapNode>();
    AddChild(FBitmap);
    sprite(JadeSprite, JadeBitmap);
}

void TUI::Update() {
    if (FCurrentState == STATE_LOADING) UpdateModelTexture();
    else if (FCurrentState == STATE_RUNING) UpdateModelFrame();
}

bool TUI::ChangeTextureID(quint32 texture) {
    FTextrueID = texture;
    // Set before the attempt, because UpdateModelTexture moves the state on to STATE_RUNING when
    // the texture is there; set afterwards, it would undo that.
    FCurrentState = STATE_LOADING;
    if (UpdateModelTexture()) return true;
    InitBlackMan();
    return false;
}

// Asked for each time: that costs a look-up, and fetches anew what failed or was released.
bool TUI::UpdateModelTexture() {
    const auto repository = SResourcesCore->TexturesModel();
    const auto texture = repository->GetTextureByIdentifier(FTextrueID);
    repository->LoadSecondary(FTextrueID, FModuleId);
    if (!texture) return false;
    FTexture = texture.Get();
    // With no current frame, ChangeModelSequenceByRoleState draws the new texture at once instead
    // of leaving the old picture until the next Update.
    FCurrentFrame = nullptr;
    FCurrentState = STATE_RUNING;
    ChangeModelSequenceByRoleState();
    if (OnLoadResourceOver) OnLoadResourceOver();
    return true;
}

// In STATE_LOADING this picture stands still, because Update does not advance frames then.
void TUI::InitBlackMan() {
    const auto sequence = SResourcesCore->TexturesLobby()->GetAnimationSequenceByIdentifiers(
        CONST_LOBBY::RESOURCEID_Textures_DefaultRole, 0);
    if (!sequence) return;
    FCurrentSequence = sequence.Get();
    FCurrentFrame = sequence->GetAnimationFrameByIndex(0).Get();
    if (FCurrentFrame) FBitmap->SetPicture(FCurrentFrame->Surface());
}

// At 25 frames a second one step is 40 milliseconds.
qint32 TUI::FrameTime() const { return Numbers::ToInt(1000 / Stage::Main().FrameRate()); }
bool TUI::Moves() const { return FRoleState == INDEX_RUN || FRoleState == INDEX_FLY; }

void TUI::UpdateModelFrame() {
    FTick += FrameTime();
    if (!FCurrentSequence) return;
    FCurrentFrame = FCurrentSequence->GetAnimationFrameByTick(FTick).Get();
    if (!FCurrentFrame) return;
    FBitmap->SetPicture(FCurrentFrame->Surface());
    UpdateWingEffect();
    UpdateSpecialJadeEffect();
}

void TUI::ChangeRoleState(qint32 state) {
    if (FRoleState == state) return;
    FRoleState = state;
    ChangeModelSequenceByRoleState();
}

// A texture that lacks this one shows the shadow, until it is set anew.
void TUI::ChangeModelSequenceByRoleState() {
    if (!FTexture) return;
    const auto sequence = FTexture->GetAnimationSequenceByIndex(FRoleState);
    if (!sequence) {
        InitBlackMan();
        // Without FTexture a later change of role state returns at the top, so the shadow stays;
        // under STATE_RUNING its own sequence then plays on.
        FTexture = nullptr;
        return;
    }
    FCurrentSequence = sequence.Get();
    if (!FCurrentFrame) UpdateModelFrame();
    UpdateWingEffect();
    UpdateSpecialJadeEffect();
}

// Mirroring turns the bitmap about its own origin, so its place is mirrored as well: {-7, -32}
// facing right becomes {7, -32} facing left.
void TUI::Decorate(BitmapNode* bitmap, qint32 type, quint32 module, quint32 texture, qint32 sequence, QPoint place) {
    TGameUtil::ShowAnimationByID(type, bitmap, module, texture, sequence);
    bitmap->SetScaleX(FDirection);
    bitmap->Move(FDirection * place.x(), place.y());
}

void TUI::UpdateWingEffect() {
    // Within this method only these conditions take the wing off; a missing row or offset further
    // down leaves it as it was.
    if (TransformID == 0 || !FCurrentFrame || FTextrueID > TEXTUREID_LastWithWing || HideWing != TWing::HIDEWING_Shown)
        return WingBitMap->SetPicture(nullptr);
    if (FCurrentFrame->Pivot().X() == FPivotXStore) return;
    const auto wing = FindRow<TWingAdvanced>(TransformID);
    if (!wing) return;
    // The offsets are parsed once per wing and kept, as this runs with the frames. They are looked
    // up by the figure's texture: Fx and Fy while it runs or flies, Sx and Sy otherwise.
    if (FWingOffsets.Key != TransformID) FWingOffsets = {TransformID, Value::FromJsonOrNone(wing->offset)};
    const Value& offset = FWingOffsets.Offsets[QString::number(FTextrueID)];
    if (offset.IsNone()) return;
    if (Moves())
        Decorate(WingBitMap, TGameUtil::Type_Wing, FModuleId, TransformID, WING_OF_RUN,
                 {offset[u"Fx"].ToInt(), offset[u"Fy"].ToInt()});
    else
        Decorate(WingBitMap, TGameUtil::Type_Wing, FModuleId, TransformID, 0,
                 {offset[u"Sx"].ToInt(), offset[u"Sy"].ToInt()});
}

// Its stage, or the one below while the jade can still grow.
void TUI::UpdateSpecialJadeEffect() {
    if (JadeID == 0 || !FCurrentFrame) return JadeBitmap->SetPicture(nullptr);
    const auto jade = FindRow<TSpecialStone>(JadeID);
    if (!jade) return;
    // The sixth digit from the right is the stage: 12300045 gives 3 when NextId has no row, and 2
    // when it has one.
    const quint32 grade = JadeID / 100'000 % 10 - (FindRow<TSpecialStone>(jade->NextId) ? 1 : 0);
    const qint32 sequence = RoleState() == INDEX_RUN   ? SPECIALJADE_OF_RUN
                            : RoleState() == INDEX_FLY ? SPECIALJADE_OF_FLY
                                                       : SPECIALJADE_OF_IDLE;
    Decorate(JadeBitmap, TGameUtil::Type_SpecialJade, CONST_MODULES::MODULE_SpeicalJade,
             CONST_SPECIALJADE::RESOURCE_SpecialJade_textureIDS[grade], sequence, JadePlace(FTextrueID));
}

void TUI::Release() {
    FTexture = nullptr;
    FCurrentSequence = nullptr;
    FCurrentFrame = nullptr;
    FTextrueID = TransformID = 0;
    // STATE_READY stops Update, which acts only on the other two states.
    FCurrentState = STATE_READY;
    FTick = 0;
    for (BitmapNode* bitmap : {FBitmap.Get(), WingBitMap.Get(), JadeBitmap.Get()}) bitmap->SetPicture(nullptr);
}
