/*
 * Draws one fish of the game and takes the display off once the fish has swum out. Each
 * LogicsPerform() moves the fish model and then copies its position to the bitmap. Displays are
 * used again: Release() takes one off its parent, and Coerce() prepares it for another fish.
 */
#include "Processors/Game/Lobby/Events/Exercise/FishGame/TFishGameFish.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr quint32 TEXTURE_FirstFish = 0xFFF1;
}

void TFishGameFish::Construct(TUIComponent* parent, TFish* fish) {
    TUIComponent::Construct(parent);
    FFishBitmap = Create<BitmapNode>();
    AddChild(FFishBitmap);
    FFishInfo = fish;
}

void TFishGameFish::Coerce(TUIComponent* parent, TFish* fish) {
    FFishInfo = fish;
    // Picture, position, scale and rotation may be left over from the last fish.
    FFishBitmap->SetPicture(nullptr);
    Move(0, 0);
    SetScaleX(1);
    SetRotation(0);
    parent->AddChild(this);
}

void TFishGameFish::LogicsPerform() {
    if (!DisplayParent()) return; // it has left before
    // Moves first, so that the test and the picture both use the new position.
    FFishInfo->Move();
    if (FFishInfo->IsOutOfScree()) Release();
    else UpdateFishEffect();
}

void TFishGameFish::UpdateFishEffect() {
    // Textures are numbered from the first fish: Identify 2 takes 0xFFF1 + 2 = 0xFFF3.
    TGameUtil::ShowAnimationByID(TGameUtil::Type_FollowBloodBound, FFishBitmap, CONST_MODULES::ACTIVE_FishGameFish,
                                 TEXTURE_FirstFish + FFishInfo->Identify);
    FFishBitmap->Move(FFishInfo->CurX, FFishInfo->CurY);
}

void TFishGameFish::Release() {
    RemoveFromParent();
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::ACTIVE_FishGameFish);
}
