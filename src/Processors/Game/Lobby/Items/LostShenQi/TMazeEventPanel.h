#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPanel.h"

// An event of the maze: what it is about, and up to four things to do. The boss, the games, the quiz, the way out.
class TMazeEventPanel : public TUIPanel {
public:
    struct TAnswer {
        QString Caption;
        std::function<void()> Do; // none: it only closes
    };

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void Open(const QString& title, const QString& text, const QList<TAnswer>& answers, int picture);

private:
    void ButtonOnAnswer(const Event& event);
    void ButtonOnClose() { SetVisible(false); }

    QList<TAnswer> FAnswers;
    TUIButton FButtons[4];
};
