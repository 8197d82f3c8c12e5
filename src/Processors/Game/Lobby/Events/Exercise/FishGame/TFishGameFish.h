#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Exercise/FishGame/TFish.h"
#include "Platform/Display/BitmapNode.h"

// Shows a fish as it swims.
class TFishGameFish : public TPooled<TUIComponent> {
public:
    void Construct(TUIComponent* parent, TFish* fish);
    void Coerce(TUIComponent* parent, TFish* fish); // as new, for another fish

    void LogicsPerform(); // to be called once a frame; the fish takes itself off when it has left the stage
    void Release();       // takes it off, and lets go of the textures of the game

private:
    void UpdateFishEffect();

    Ref<TFish> FFishInfo;
    Ref<BitmapNode> FFishBitmap;
};

class TPoolUIFish : public TPoolAutomatic {
public:
    // Hold it before the next frame, and as long as the fish swims.
    Ref<TFishGameFish> AcquireUITaskItem(TUIComponent* parent, TFish* fish) {
        return InstanceAcquire<TFishGameFish>(parent, fish);
    }

protected:
    void RegisterClasses() override { RegisterClass<TFishGameFish, &TFishGameFish::Release>(); }
};
