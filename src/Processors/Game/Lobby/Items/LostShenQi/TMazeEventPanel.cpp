/*
 * Shows one event at a time with a title, a text, a picture and a button for each answer. Open
 * fills the panel and may be called again while it is up, which replaces what it showed.
 */
#include "Processors/Game/Lobby/Items/LostShenQi/TMazeEventPanel.h"

void TMazeEventPanel::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    for (size_t i = 0; i < std::size(FButtons); ++i)
        In().Button<&TMazeEventPanel::ButtonOnAnswer>(u"Btn_%1"_s.arg(i), FButtons[i]);
    In().Button<&TMazeEventPanel::ButtonOnClose>(u"Btn_Close"_s);
    SetVisible(false);
}

void TMazeEventPanel::Open(const QString& title, const QString& text, const QList<TAnswer>& answers, int picture) {
    FAnswers = answers;
    Show(u"TF_Title"_s, title);
    Show(u"TF_Text"_s, text);
    In().Clip(u"MC_Picture"_s)->GoToAndStop(picture);
    for (qsizetype i = 0; i < qsizetype(std::size(FButtons)); ++i) {
        // With two answers the buttons 0 and 1 show and 2 and 3 hide; value() gives the hidden
        // ones an empty caption instead of reading past the end.
        FButtons[i]->SetVisible(i < answers.size());
        FButtons[i].SetCaption(answers.value(i).Caption);
    }
    SetVisible(true);
}

void TMazeEventPanel::ButtonOnAnswer(const Event& event) {
    const auto button =
        std::ranges::find(FButtons, event.CurrentTarget, [](const TUIButton& each) { return each.Get(); });
    // This has to be a copy, and the panel has to hide before it runs: the answer may call Open
    // again, which replaces FAnswers and shows the panel anew.
    const auto answer = FAnswers.value(button - FButtons).Do;
    SetVisible(false);
    if (answer) answer();
}
