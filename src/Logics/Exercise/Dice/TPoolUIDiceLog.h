#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Exercise/Dice/TDice.h"
#include "Platform/Display/TextField.h"

// A line of the log of rounds.
class TUIAutoLog : public TPooled<TUIComponent> {
public:
    void Construct(TUIComponent* parent);

    TDiceResult DiceResult;
    void Update(); // shows it
    void Release() { RemoveFromParent(); }

private:
    Ptr<TextField> FText;
};

class TPoolUIDiceLog : public TPoolAutomatic {
public:
    // One that was used before has left its parent: add it again. Hold it before the next frame.
    Ref<TUIAutoLog> AcquireUITaskItem(TUIComponent* parent) { return InstanceAcquire<TUIAutoLog>(parent); }

protected:
    void RegisterClasses() override { RegisterClass<TUIAutoLog, &TUIAutoLog::Release>(); }
};
