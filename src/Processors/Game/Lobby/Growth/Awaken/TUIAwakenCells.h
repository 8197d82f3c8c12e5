#pragma once

#include "Components/Standard/TUIPage.h"
#include "Logics/DatebaseVO/VO/AwakenRows.h"
#include "Platform/Display/TimelineClip.h"

class BitmapNode;
class TOverlayers;

// Awakening items, with their pictures, counts and hints: the parts "MC_Cell0", "MC_Cell1" and so on of a clip. With
// the buttons "Left" and "Right" it has pages.
class TUIAwakenCells : public TUIComponent {
public:
    struct TItem {
        quint32 Identifier = 0;
        QString Count;
        bool Marked = false, Spent = false; // shines, is grey
    };
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(quint32 item)> OnClick;

    void Show(const QList<TItem>& items); // stays on its page
    void Reset() { FPage->Reset(); }      // to the first page

    static QString ColorOf(qint32 quality);

private:
    struct TCell {
        Ptr<TimelineClip> Clip, Slot;
        Ptr<TextField> Count;
        BitmapNode* Icon = nullptr;
        Ptr<TAwakenConfig> Item;
    };
    const TCell& CellOf(const Event& event) const;
    static QString Hint(const TAwakenConfig& item);
    void Update();
    void CellOnClick(const Event& event);
    void CellOnOver(const Event& event);

    TOverlayers* FTooltips = nullptr;
    Ref<TUIPage> FPage;
    std::vector<TCell> FCells;
    QList<TItem> FItems;
};
