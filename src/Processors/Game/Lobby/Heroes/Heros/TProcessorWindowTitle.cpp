/*
 * Shows the player's titles page by page and passes a click on a row's button to OnEquipTitle,
 * which has to be set before then. Construct takes as many rows as the skin has, and that number
 * is the page size. UpdateAllTitles and ButtonOnEquip both find the title of row i at
 * FPage->First() + i, so the two must keep the same mapping. Nothing here changes a title;
 * UpdateAllTitles has to run again to show a change.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTitle.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

namespace {
QString AddValues(const TTitle& title) {
    QStringList values;
    for (const TAddValue& value : title.AddValues)
        values +=
            u"%1 +%2"_s.arg(STRING_COMMON::GetBaseAttributeNameByType(value.AddType), Numbers::ToText(value.AddValue));
    return values.join(u", "_s);
}
} // namespace

void TProcessorWindowTitle::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    // Rows are numbered from 0 without a gap, as the first missing MC_Title_ ends the search.
    for (int i = 0; skin.Has(u"MC_Title_%1"_s.arg(i)); ++i) {
        TRow& row = FRows.emplace_back();
        const Skin part = skin.In(u"MC_Title_"_s, i);
        skin.Part(u"MC_Title_%1"_s.arg(i), row.Clip);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Source"_s, row.Source);
        part.Text(u"TF_Values"_s, row.Values);
        part.Button<&TProcessorWindowTitle::ButtonOnEquip>(u"Btn_Equip"_s, row.Equip);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"Left"_s), skin.Button(u"Right"_s));
    FPage->SetLabelPage(skin.Text(u"Page"_s));
    FPage->SetPageSize(qint32(FRows.size()));
    FPage->OnChangePage = Bind<&TProcessorWindowTitle::UpdateAllTitles>(this);
    skin.Button<&TProcessorWindowTitle::Close>(u"Btn_Close"_s);
    SetVisible(false);
}

void TProcessorWindowTitle::UpdateAllTitles() {
    TTitles& titles = *SLogicsCore->Titles();
    FPage->SetTotalQuantity(titles.Count());
    for (size_t i = 0; i < FRows.size(); ++i) {
        TRow& row = FRows[i];
        const auto title = titles.GetTitleByIndex(FPage->First() + qint32(i));
        // A last page that isn't full hides its spare rows, which also keeps their buttons from
        // being clicked without a title.
        row.Clip->SetVisible(bool(title));
        if (!title) continue;
        row.Name->SetText(title->TitleName);
        row.Source->SetText(title->TitleSource);
        // The signed difference can go below zero for a title that has run out. An EndTime of 0
        // means no limit, and the time is left off.
        const qint64 left = qint64(title->EndTime) - STimingCore->GetServerTick();
        row.Values->SetText(title->EndTime ? u"%1  %2"_s.arg(AddValues(*title), TGameUtil::FomatDayAndTime(left))
                                           : AddValues(*title));
        row.Equip.SetCaption(title->IsEquiped ? u"Tirar"_s : u"Usar"_s);
    }
}

QString TProcessorWindowTitle::Describe(const TTitle& title) {
    return u"<font color='#FFE500'>%1</font><br>%2<br>%3"_s.arg(
        title.TitleName.toHtmlEscaped(), title.TitleSource.toHtmlEscaped(), AddValues(title).toHtmlEscaped());
}

void TProcessorWindowTitle::ButtonOnEquip(const Event& event) {
    for (size_t i = 0; i < FRows.size(); ++i) {
        if (FRows[i].Equip.Get() != event.CurrentTarget) continue;
        const auto title = SLogicsCore->Titles()->GetTitleByIndex(FPage->First() + qint32(i));
        // The same button does both: a worn title sends 0, another one its own Identifier.
        OnEquipTitle(title->IsEquiped ? 0 : title->Identifier);
    }
}
