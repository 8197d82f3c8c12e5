/*
 * Spreads a numbered list over the rows that a clip has. Perform_UIDispatch collects the rows,
 * wires their buttons and makes the pager; after that, new quantities and turned pages end in
 * Show. An entry's number is the page's first one plus the row's place, both for filling and for
 * clicks.
 */
#include "Components/Standard/TUIRows.h"

void TUIRows::Perform_UIDispatch(DisplayContainer* clip) {
    const Skin skin(clip, this);
    // The first gap ends the search: without MC_Row_2, a MC_Row_3 is not found.
    for (QString name = u"MC_Row_0"_s; skin.Has(name); name = u"MC_Row_%1"_s.arg(FRows.size())) {
        auto* row = skin.Clip(name);
        FRows.push_back(row);
        for (const auto& part : row->Children())
            if (part->Name().startsWith(u"Btn_"))
                skin.In(name).Button(part->Name())->OnPress<&TUIRows::ButtonOnClick>(this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(qint32(FRows.size()));
    FPage->OnChangePage = [this](qint32) { Show(); };
    Show();
}

void TUIRows::UpdateUI(qint32 quantity) {
    FPage->SetTotalQuantity(quantity);
    Show();
}

void TUIRows::Show() {
    qint32 index = FPage->First();
    for (DisplayContainer* row : FRows) {
        row->SetVisible(index < FPage->Last());
        if (row->Visible() && OnShow) OnShow({row, this}, index);
        ++index;
    }
}

void TUIRows::ButtonOnClick(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto row = std::ranges::find_if(FRows, [&](const auto* each) { return each->Contains(button); });
    const qint32 index = FPage->First() + qint32(row - FRows.begin());
    // If no row holds the button, the index lies a whole page past First and fails this check.
    if (index < FPage->Last() && OnButton) OnButton(button->Name(), index);
}
