/*
 * Keeps the latest messages of each tab and draws those of the one that shows. AddMessage only
 * stores and counts; RenderingPerform turns what is new into rows through ShowNew, then draws the
 * rows in sight. FRows holds pooled sketchers for the current tab alone, and changing the tab or
 * the expressions' texture builds them all anew from FMessages.
 */
#include "Processors/Game/Lobby/Shell/Chat/TWindowChatView.h"

#include "Processors/Game/Lobby/Shell/Chat/THyperStringFontSheetChatView.h"
#include "Utilities/Skin.h"

using namespace CONST_CHAT;

namespace {
constexpr qint32 SIZE_RowGap = 2;
}

void TWindowChatView::Construct(TUIComponent* parent, DisplayContainer* substrate, DisplayContainer* scrollBar) {
    TUIComponent::Construct(parent);
    SetTakesPointer(false);
    AddChild(substrate);
    FPool = Create<TPoolSketcherHyperString>();
    FFontSheet = Create<THyperStringFontSheetChatView>();
    FFormatSheet = Create<THyperStringFormatSheet>();
    TimelineClip* list = Skin(substrate, this).Clip(u"MC_List"_s);
    FList = Create<TScrollBar>(list, list->OwnBounds().height(), SIZE_RowGap, HEIGHT_Line * 2.0, scrollBar);
    list->On<&TWindowChatView::ListOnClick>(Pointer::Click, this);
    list->On<&TWindowChatView::ListOnOver>(Pointer::RollOver, this);
    list->On<&TWindowChatView::ListOnOut>(Pointer::RollOut, this);
}

void TWindowChatView::SetTextureExpression(TTexture* texture) {
    FTextureExpression = texture;
    SetChannelSketcherByIndex(FTab);
}

void TWindowChatView::AddMessage(THyperString* message, quint32 channel) {
    const auto file = [&](qint32 tab) {
        FMessages[tab].emplaceBack(message);
        if (FMessages[tab].size() > FMaxRows) FMessages[tab].removeFirst();
        if (tab == FTab) ++FNew;
    };
    // The first tab gets every message, and the channel's own tab the same object again. Index 0
    // is left out below because it has been served here, and a channel without a tab gives an
    // index past the end.
    file(CHANNEL_FILTER_TYPE_Composite);
    const auto tab = std::ranges::find(CHANNELS_FILTER, channel) - CHANNELS_FILTER.begin();
    if (tab > 0 && tab < CAPACITY_ChannelsFilter) file(qint32(tab));
}

// Only once for all that a frame brings.
void TWindowChatView::ShowNew() {
    const auto& messages = FMessages[FTab];
    // More can arrive in a frame than is kept: of 60 new messages with 50 stored, only 50 need
    // rows.
    const qsizetype fresh = std::min(std::exchange(FNew, 0), messages.size());
    if (fresh == 0) return;
    // Asked before the rows change, since new ones move the end. Then the oldest rows make room:
    // 48 rows and 5 new ones for 50 messages release 3.
    const bool atTheEnd = FList->Position() >= FList->PositionMax();
    while (FRows.size() + fresh > messages.size()) FPool->Release(FRows.takeFirst());
    for (const auto& message : messages.last(fresh)) ShowRow(*message);
    Arrange(atTheEnd);
}

void TWindowChatView::SetChannelSketcherByIndex(qint32 tab) {
    FTab = tab;
    // All stored messages get rows below, so none may still count as new, or ShowNew would add
    // them twice.
    FNew = 0;
    // The list lets go of the rows before they return to the pool for reuse.
    FList->Clear();
    for (const auto& row : FRows) FPool->Release(row);
    FRows.clear();
    for (const auto& message : FMessages[tab]) ShowRow(*message);
    Arrange(true);
}

void TWindowChatView::ShowRow(const THyperString& message) {
    const auto sketcher = FPool->Acquire(this);
    // A pooled sketcher may have served before, so it is set up in full before Sketch lays out the
    // message.
    sketcher->SetFontSheet(FFontSheet);
    sketcher->SetFormatSheet(FFormatSheet);
    sketcher->SetAlignmentLineVertical(TAlignment::VERTICAL_Center);
    sketcher->SetLineMinimumHeight(HEIGHT_Line);
    sketcher->OnQuerySequence = Bind<&TWindowChatView::SketcherOnQuerySequence>(this);
    sketcher->Sketch(message, qint32(FList->ViewWidth()));
    FRows.append(sketcher);
}

void TWindowChatView::Arrange(bool toTheEnd) {
    // Read before Clear, to put a player who has scrolled back where he was.
    const double position = FList->Position();
    FList->Clear();
    for (const auto& row : FRows) FList->AddItem(row);
    FList->SetPosition(toTheEnd ? FList->PositionMax() : position);
}

void TWindowChatView::RenderingPerform() {
    ShowNew();
    // With the view from 100 to 250, a row at 90 that is 14 high ends at 104 and is drawn; one at
    // 86 ends at 100 and is not.
    const double top = FList->Position(), bottom = top + FList->ViewHeight();
    for (const auto& row : FRows)
        if (row->Y() < bottom && row->Y() + row->Height() > top) row->RenderCopy();
}

void TWindowChatView::ListOnClick(PointerEvent& event) {
    for (const auto& row : FRows) {
        const QPointF point = row->FromStage(event.StagePoint);
        const auto element = row->GetElementByCoordinate({qint32(point.x()), qint32(point.y())});
        if (element && OnHyperStringClick) return OnHyperStringClick(element);
    }
}

void TWindowChatView::SketcherOnQuerySequence(TSketcherHyperString*, THyperStringElementGraphical* element,
                                              TQueryAnimationSequence& answer) {
    const auto* icon = dynamic_cast<THyperStringElementIcon*>(element);
    // Without a texture, or for another kind of element, the answer is left as it came.
    if (icon && FTextureExpression)
        answer.SetValue(FTextureExpression->GetAnimationSequenceByIdentifier(icon->IDIcon()));
}
