#pragma once

#include "Foundation/Timing/TTimingCore.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorBaseActivity.h"

// Shows the parts of one kind in the window of an event: one at a time. It does what the player wants of the part
// through the window, which shows it again when that has changed it.
class TEventPanel : public TLobbyView {
public:
    static Ref<TEventPanel> Make(quint8 kind, TProcessorBaseActivity& window, DisplayContainer& place);

    void Construct(TProcessorBaseActivity* window, DisplayContainer* place, const QString& looks);
    void Show(const TEventPart& part) {
        FPart = &part;
        Update();
    }
    virtual void ShowTimes() {} // each second
    virtual void Perform() {}   // each frame

protected:
    virtual void SkinDispatch(const Skin& skin) = 0;
    virtual void Update() = 0;

    Ref<TUIList> MakeList(const Skin& skin, const QString& row); // in pages, with tooltips
    void Do(qint32 box, qint32 gold = 0, qint32 count = 1, std::function<void(const TEventGain&)> then = {}) {
        FWindow->Do(*FPart, {.Box = box, .Count = count}, gold, std::move(then));
    }
    static qint32 Of(const qint32* value) { return value ? *value : 0; } // that the part may have
    qint32 Free() const { return FPart->FreeGoes(STimingCore->GetServerTick()); }
    qint32 GoPrice() const { return Free() > 0 ? 0 : Of(FPart->Price); } // in gold
    QString PriceText() const;                                           // of one go
    QString GainsText() const;
    QString TotalText() const; // what the part goes by, and how much of it there is

    TProcessorBaseActivity* FWindow = nullptr;
    Ptr<const TEventPart> FPart;
};
