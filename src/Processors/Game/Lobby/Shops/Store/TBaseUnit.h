#pragma once

#include "Components/Standard/TUIButton.h"
#include "Components/Standard/TUISlot.h"
#include "Logics/NewMall/NewMallCellData.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"

// An offer of the mall, in one of its cells.
class TBaseUnit : public TUIBaseWindow {
public:
    std::function<void(const Ref<NewMallCellData>&)> OnClick;
    std::function<void(quint32 hero)> OnClickShowRecruit; // a look at what it brings. Unset: there is none.

    static qint32 Price(const TNewMall& offer); // of one, for this player
    static bool HasVipPrice(qint32 type);       // offers of this type are cheaper for VIPs

    void Construct(TUIComponent* owner, quint32 module);
    void Perform_UIDispatch(TimelineClip* clip) override;
    const Ref<NewMallCellData>& CurData() const { return FCurData; }
    void SetCurData(Ref<NewMallCellData> offer); // none hides the cell

private:
    void ButtonBuyOnClick() { OnClick(FCurData); }
    void ButtonShowOnClick() { OnClickShowRecruit(quint32(FCurData->NewMall().Heroid)); }

    Ref<NewMallCellData> FCurData;
    Ref<TUISlot> FSlot;
    Ptr<TextField> FName, FPrice, FOriginalPrice, FLimit;
    Ptr<TimelineClip> FCurrency, FHot;
    TUIButton FBuy, FShow;
};
