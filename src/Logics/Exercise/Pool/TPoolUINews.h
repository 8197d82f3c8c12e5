#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/Lottery/TLotteryNews.h"
#include "Platform/Display/TextField.h"

// A line of an event's news: when, who, how, and the item. The player and the item can be pointed at.
class TUIBaseNews : public TPooled<TUIComponent> {
public:
    void Construct(TUIComponent* parent);

    Ref<TLotteryNews> NewsData;
    qint32 Index = 0; // in its owner's list
    std::function<void(TUIBaseNews*, TInventory*)> OnItemOver, OnItemOut;
    std::function<void(quint32 identifier0, quint32 identifier1)> OnNameUp;

    void Update(); // shows the news; without an item the line is blank
    void Release() { RemoveFromParent(); }

private:
    void NameOnUp();
    void ItemOnMove();
    void ItemOnOut();
    Ptr<TInventory> Item() const;

    Ref<DisplayContainer> FName, FItem; // what can be pointed at
    Ref<TextField> FTime, FNick, FType, FGoods;
};

class TPoolUINews : public TPoolAutomatic {
public:
    // One that was used before has left its parent: add it again. Hold it before the next frame.
    Ref<TUIBaseNews> AcquireUITaskItem(TUIComponent* parent) { return InstanceAcquire<TUIBaseNews>(parent); }

protected:
    void RegisterClasses() override { RegisterClass<TUIBaseNews, &TUIBaseNews::Release>(); }
};
