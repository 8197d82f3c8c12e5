#pragma once

#include "Logics/DatebaseVO/VO/TaskRows.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"
#include "Processors/Game/Plot/TPrinterEffect.h"
#include "Utilities/Skin.h"

class BitmapNode;

// A conversation of the story: one line after the other is typed out, with the two who talk above it. A click completes
// the line, the next one goes on.
class TProcessorTalkWindow : public TProcessorLobbyWindow {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;
    void Dispose() override; // the portraits

    std::function<void()> OnEndTalk;
    void SetTalkInfo(const QList<TDialogueLine>& lines);

    static quint32 PortraitOf(qint32 icon); // 0: none

private:
    struct TSide {
        Ptr<TextField> Name;
        BitmapNode* Portrait = nullptr;
    };
    void ConstructSide(TSide& side, const Skin& skin, const QString& name);
    static void ShowSide(const TSide& side, qint32 icon, bool speaks);
    void NextTalk();
    void Advance();
    void ButtonSkipOnClick() { EndTalk(); }
    void EndTalk();

    Ref<DisplayContainer> FScene;
    TSide FLeft, FRight;
    Ptr<TimelineClip> FBackground;
    TUIButton FSkip;
    TPrinterEffect FPrinterEffect;
    QList<TDialogueLine> FTalkVect;
    qint32 FTalkIndex = 0; // the next line
};
