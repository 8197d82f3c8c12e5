/*
 * Shows two search buttons for each tier, single and batch, with the countdown to the free search,
 * the latest finds and the log. SearchOf is the centre of it: it picks the row that a button would
 * use now, and the enabled state, the hint and the click all ask it, so they agree. The counts,
 * times and tickets it needs come from the shared AwakenLogicDate, which the owning window fills
 * before it calls UpdateView. A click only reports the row through OnSearch.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManAwakenPanel.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Strings/STRING_AWAKEN.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_AWAKEN;
using enum TAwakenExploration::TSubType;

namespace {
constexpr qint32 COSTTYPE_Silver = 1;

const AwakenLogicDate& Data() { return *SLogicsCore->AwakenDate(); }
qint32 Done(qint32 tier, bool batch) {
    return qint32((batch ? Data().PiLiangCountVec : Data().DanCiCountVec)[size_t(tier)]);
}
qint32 Limit(qint32 tier, bool batch) {
    return batch ? Data().GetPiLiangMastCountByType(tier) : Data().GetDanCiMastCountByType(tier);
}
// The result is signed, so a time already past gives a negative number: next at 1000 and a tick of
// 1010 make -10.
qint32 UntilFree(qint32 tier) { // seconds; 0 or less: now
    return qint32(Data().NextTimesVec[size_t(tier)] - STimingCore->GetServerTick());
}
// Whether many are searched at once. Of those that cost no money, the number of the attempt tells it.
bool IsBatch(const TAwakenExploration& row) {
    // Relies on the order of the enum, in which the paid kinds do not lie beyond SUBTYPE_Batch.
    // For the kinds after it, Round 1 means a single search and Round 10 a batch.
    return row.SubType <= SUBTYPE_Batch ? row.SubType == SUBTYPE_Batch : row.Round > 1;
}
} // namespace

void TProcessorWindowManAwakenPanel::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    using T = TProcessorWindowManAwakenPanel;
    FTooltips = &tooltips;
    const Skin skin = Parts();
    // Each tier has two neighbouring buttons: the index halved is the tier, and the remainder
    // tells batch from single. Button 3 is the batch search of tier 1.
    for (int i = 0; i < THREE * 2; ++i) {
        FSearches[size_t(i)] = skin.Button(u"Btn_Search%1"_s.arg(i));
        FSearches[size_t(i)]->On<&T::SearchOnClick>(Pointer::Click, this);
        FSearches[size_t(i)]->On<&T::SearchOnOver>(Pointer::RollOver, this);
        FSearches[size_t(i)]->On<&T::SearchOnOut>(Pointer::RollOut, this);
    }
    for (int i = 0; i < THREE; ++i) {
        skin.Text(u"TF_Free%1"_s.arg(i), FFree[size_t(i)]);
        skin.Clip(u"MC_Effect%1"_s.arg(i), FEffects[size_t(i)]);
        tooltips.HintOn(skin.Clip(u"MC_Place%1"_s.arg(i)), STRING_Si0[i]);
    }
    skin.Clip(u"MC_Tip"_s, FTip);
    FFound = Create<TUIAwakenCells>(this, FTip.Get(), tooltips);
    FLog = Create<TUIAwakenCells>(this, skin.Clip(u"MC_Log"_s), tooltips);
    On<&T::FrameOnEnter>(Frame::Enter, this);
    HideTip();
}

void TProcessorWindowManAwakenPanel::UpdateView() {
    // A button works only when no search is running and SearchOf finds a row for it. The flag is
    // true during a search, hence the negation.
    for (int i = 0; i < THREE * 2; ++i)
        FSearches[size_t(i)].SetEnabled(!Data().TanSuoBtnIsCanClick && SearchOf(i / 2, i % 2));
    if (FHovered >= 0 && BacktrackedVisible()) ShowSearchHint(); // it has another price now
    UpdategetRewardNone();
}

void TProcessorWindowManAwakenPanel::UpdategetRewardNone() {
    QList<TUIAwakenCells::TItem> items;
    // Prepending turns the order round, so what was noted last stands first.
    for (const auto& cell : Data().GetRewardTakeNotes())
        items.prepend({cell->Identifier(), QString::number(cell->Count)});
    FLog->Show(items);
}

void TProcessorWindowManAwakenPanel::StartPlayer(qint32 tier) {
    // A tier outside the range plays nothing instead of reaching past the array.
    if (tier >= 0 && tier < THREE) FEffects[size_t(tier)]->GoToAndPlay(2);
}

void TProcessorWindowManAwakenPanel::UpdateTip() {
    QList<TUIAwakenCells::TItem> items;
    // The window has filled both lists; a find without a count shows 0. With no finds the tip
    // stays hidden.
    for (qsizetype i = 0; i < Data().TanSuoIdVec.size(); ++i)
        items.append({Data().TanSuoIdVec[i], QString::number(Data().TanSuoCountVec.value(i))});
    FFound->Show(items);
    FTip->SetVisible(!items.isEmpty());
}

void TProcessorWindowManAwakenPanel::HideTip() { FTip->SetVisible(false); }

void TProcessorWindowManAwakenPanel::FrameOnEnter() {
    if (!BacktrackedVisible()) return;
    for (qint32 tier = 0; tier < THREE; ++tier) {
        const qint32 wait = UntilFree(tier);
        const QString text = wait > 0 ? STRING_FreeIn.Arg(TGameUtil::fomatTime_NoDay(wait)) : QString(STRING_FreeNow);
        TextField& field = *FFree[size_t(tier)];
        // The text changes at most once a second, though this runs every frame. When the wait
        // falls from 1 to 0, the text changes to the free one just once, and so the costlier
        // UpdateView below also runs once and not in every frame after it.
        if (field.Text() == text) continue;
        field.SetText(text);
        if (wait <= 0) UpdateView(); // from now on it costs nothing
    }
}

// The free search comes first, then one that a ticket pays for, and then the next one that costs something.
Ptr<TAwakenExploration> TProcessorWindowManAwakenPanel::SearchOf(qint32 tier, bool batch) {
    // The daily limit comes before everything else: once it is reached, neither a free search nor
    // a ticket helps.
    if (Done(tier, batch) >= Limit(tier, batch)) return nullptr;
    Ptr<TAwakenExploration> found;
    qint32 rank = -1;
    for (TAwakenExploration* row : AllRows<TAwakenExploration>()) {
        if (row->Type != tier + 1 || IsBatch(*row) != batch) continue;
        // For a ticket row Round is the number of tickets it takes, so a row with 10 is passed
        // over while the bag holds 9.
        if (row->SubType == SUBTYPE_Ticket && qint32(Data().GetDaoJuCountAtBeiBaoByType(tier)) < row->Round) continue;
        if (row->SubType == SUBTYPE_Free && UntilFree(tier) > 0) continue;
        // Paid rows begin at an attempt and hold until a later row takes over. With 4 searches
        // done the next is the fifth: of rows for rounds 1, 3 and 6 the last is skipped, and 3
        // wins by its higher rank.
        if (row->SubType <= SUBTYPE_Batch && row->Round > Done(tier, batch) + 1) continue;
        const qint32 its = row->SubType == SUBTYPE_Free ? 20000 : row->SubType == SUBTYPE_Ticket ? 10000 : row->Round;
        // Of rows with equal rank the first one stays. Free and ticket rows outrank paid ones as
        // long as Round stays below 10000.
        if (its <= rank) continue;
        rank = its;
        found = row;
    }
    return found;
}

QString TProcessorWindowManAwakenPanel::SearchHint(qint32 tier, bool batch) {
    const auto row = SearchOf(tier, batch);
    if (!row) return STRING_Tip[3];
    // At least 1 here, because SearchOf finds no row once the limit is reached.
    const qint32 left = Limit(tier, batch) - Done(tier, batch);
    switch (row->SubType) {
    case SUBTYPE_Single:
        return STRING_Tip[row->CostType == COSTTYPE_Silver ? 1 : 2].Arg(row->Cost, left);
    case SUBTYPE_Batch:
        return STRING_TipHtml[tier].Arg(row->Cost, left);
    case SUBTYPE_Ticket:
        // If the ticket's article is not found, the hint falls through to the general text, which
        // needs only the number left.
        if (const auto ticket = FindRow<TArticle>(Data().GetArrByType(tier).value(0)))
            return STRING_Tip[4].Arg(TUIAwakenCells::ColorOf(ticket->Quality), ticket->Name, left);
        [[fallthrough]];
    default:
        return STRING_Tip[0].Arg(left);
    }
}

int TProcessorWindowManAwakenPanel::IndexOf(const Event& event) const {
    // Compares the objects behind the buttons with the one whose handler is running. Without a
    // match the result would be the array's size, but the handlers are attached to these buttons
    // only.
    const auto same = [&](const TUIButton& button) { return button.Get() == event.CurrentTarget; };
    return int(std::ranges::find_if(FSearches, same) - FSearches.begin());
}

void TProcessorWindowManAwakenPanel::SearchOnClick(const Event& event) {
    const int index = IndexOf(event);
    if (!FSearches[size_t(index)].Enabled()) return;
    // The row is picked anew at the click, as a free search may have become due since the buttons
    // were drawn.
    if (const auto row = SearchOf(index / 2, index % 2)) OnSearch(*row);
}

void TProcessorWindowManAwakenPanel::SearchOnOver(const Event& event) {
    // Kept so that UpdateView can renew an open hint when its price changes. A disabled button
    // shows its hint as well.
    FHovered = IndexOf(event);
    ShowSearchHint();
}

void TProcessorWindowManAwakenPanel::SearchOnOut() {
    FHovered = -1;
    FTooltips->HideHint();
}

void TProcessorWindowManAwakenPanel::ShowSearchHint() {
    THint hint;
    hint.SetContent(SearchHint(FHovered / 2, FHovered % 2));
    FTooltips->ShowHelp(hint);
}
