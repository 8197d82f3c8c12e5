#pragma once

#include "Logics/Exercise/Pool/TPoolUINews.h"

// A line of the lottery's ticker.
class TUILotteryNews : public TUIBaseNews {};

class TPoolUILotteryNews : public TPoolAutomatic {
public:
    // One that was used before has left its parent: add it again. Hold it before the next frame.
    Ref<TUILotteryNews> AcquireUITaskItem(TUIComponent* parent) { return InstanceAcquire<TUILotteryNews>(parent); }

protected:
    void RegisterClasses() override { RegisterClass<TUILotteryNews, &TUILotteryNews::Release>(); }
};
