#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Platform/Clock.h"
#include "Utilities/Skin.h"

#include <unordered_map>

// A list: it scrolls, with rows of one look, or it has pages of the rows "MC_Row_0", "MC_Row_1" and so on of a clip.
// The window says what a row shows and what its buttons do; slots and handlers end with what the row showed. A handler
// gets the entry or its number, not its place: the rows wait while one is pressed, and the data may be newer then.
//
//     FBoxes = Create<TUIList>(this, skin.Clip("mc_list"), "MC_VipBox", 370);
//     …
//     FBoxes->Show(Shop().BoxList, [this](const TUIList::Row& row, qsizetype, const TVipShopBox& box) {
//         row.Show("TF_Name", box.Name);
//         row.Items("MC_ShowItems", box.Items);
//         row.Button("Btn_Buy", box.Left > 0, [=, this] { Buy(box); });
//     });
class TUIList : public TUIComponent {
public:
    class Row : public Skin {
    public:
        void Show(const QString& part, const QString& text) const { Text(part)->SetText(text); }
        void Show(const QString& part, qint64 number) const { Show(part, QString::number(number)); }
        void Items(const QString& part, const TInventories& items) const; // as many as there are slots, at least one
        void Hero(const QString& part, quint32 role) const;               // his figure
        void Button(const QString& part, bool enabled, std::function<void()> click, const QString& caption = {}) const;
        void SetVisible(const QString& part, bool visible) const { Part<DisplayNode>(part).SetVisible(visible); }

    private:
        friend class TUIList;
        Row(DisplayContainer* clip, TUIList* list) : Skin(clip, list), FList(list) {}
        TUIList* FList;
    };

    void Construct(TUIComponent* owner, DisplayContainer* clip, const QString& looks, double height, double gap = 0);
    void Construct(TUIComponent* owner, const Skin& clip, const QString& row, const QString& pager);

    std::function<void(TInventory&)> OnItemOver; // the tooltips of the slots
    std::function<void()> OnItemOut;

    // The next list is another one, as when the player has changed the tab.
    void ToTop();
    void SetLooks(const QString& looks); // of the rows, if the next list needs others

    // It stays where it is. The rows are called by their index: a test clicks "mc_list/2/Btn_Buy".
    template <class L, class F> void Show(const L& entries, F fill) {
        FCount = entries.size();
        FFill = [entries, fill](const Row& row, qsizetype index) { fill(row, index, entries[index]); };
        Refresh();
    }
    void TurnTo(qsizetype entry); // it shows

private:
    void Refresh();
    void ButtonOnClick(const Event& event);

    Ref<TScrollBar> FList; // or
    Ref<TUIPage> FPage;
    QString FLooks;
    std::vector<DisplayContainer*> FRows;
    qsizetype FCount = 0, FShown = 0, FShownClicked = 0; // as the last click came
    Clock::Handle FWaits = 0;                            // for the end of a click
    std::function<void(const Row& row, qsizetype index)> FFill;
    std::vector<Ref<TUIComponent>> FMade; // for the rows: slots, figures
    std::unordered_map<const EventTarget*, std::function<void()>> FClicks;
};
