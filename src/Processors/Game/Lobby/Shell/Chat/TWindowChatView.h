#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Rendering/HyperStrings/TPoolSketcherHyperString.h"
#include "Resources/Constants/CONST_CHAT.h"

// The messages of the chat, one tab at a time. The first tab has those of all channels. It follows the newest one,
// unless the player has scrolled back.
class TWindowChatView : public TUIComponent {
public:
    static constexpr qint32 HEIGHT_Line = 14; // at least

    void Construct(TUIComponent* parent, DisplayContainer* substrate, DisplayContainer* scrollBar);

    std::function<void(THyperStringElement*)> OnHyperStringClick;
    bool IsOver() const { return FIsOver; } // the pointer

    void SetMaxRows(qint32 rows) { FMaxRows = rows; }
    void SetTextureExpression(TTexture* texture); // what was shown without it is shown anew
    THyperStringFontSheet* FontSheet() const { return FFontSheet; }
    THyperStringFormatSheet* FormatSheet() const { return FFormatSheet; }

    void AddMessage(THyperString* message, quint32 channel);
    void SetChannelSketcherByIndex(qint32 tab);
    const QList<Held<THyperString>>& Messages(qint32 tab) const { return FMessages[tab]; }
    void RenderingPerform(); // once a frame, so that expressions move

    void SketcherOnQuerySequence(TSketcherHyperString* sender, THyperStringElementGraphical* element,
                                 TQueryAnimationSequence& answer);

private:
    void ShowNew();
    void ShowRow(const THyperString& message);
    void Arrange(bool toTheEnd);
    void ListOnClick(PointerEvent& event);
    void ListOnOver() { FIsOver = true; }
    void ListOnOut() { FIsOver = false; }

    Ref<TScrollBar> FList;
    Ref<TPoolSketcherHyperString> FPool;
    Ref<THyperStringFontSheet> FFontSheet;
    Ref<THyperStringFormatSheet> FFormatSheet;
    Ref<TTexture> FTextureExpression;
    QList<Held<THyperString>> FMessages[CONST_CHAT::CAPACITY_ChannelsFilter]; // oldest first
    QList<Ref<TSketcherHyperString>> FRows;                                   // of the tab that shows
    qint32 FTab = 0, FMaxRows = 50;
    qsizetype FNew = 0; // messages that have no row yet
    bool FIsOver = false;
};
