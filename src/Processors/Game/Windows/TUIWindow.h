#pragma once

#include "Platform/Clock.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

#include <any>

// The base of the standard dialogs. A screen keeps one for each question that it asks:
//
//     FConfirmation = Create<TUIWindowConfirmation>(this);
//     FConfirmation->OnOK = Bind<&TProcessorMail::ConfirmationOnOK>(this);
//     FConfirmation->Centre();
//
// gives it its looks in its own dispatch step, once and after the captions,
//
//     TUtilityUIWindow::SetupWindowConfirmation(FConfirmation);
//
// and shows it whenever it has something to ask. The dialog hides itself when it is answered.
//
//     FConfirmation->SetText(…);
//     FConfirmation->SetVisible(true);
class TUIWindow : public TProcessorLobbyWindow {
public:
    void Construct(TUIComponent* parent, qint32 width, qint32 height);

    qint32 WindowWidth() const { return FWindowWidth; }
    qint32 WindowHeight() const { return FWindowHeight; }
    void Centre(qint32 raised = 0); // on the stage

    // What has only just begun to show takes no answer: the player can't have read it, and may have clicked twice.
    static constexpr qint64 TIME_Read = 333;
    bool TakesAnswers() const { return Visible() && !HasJustChanged(); }
    // It has only just come or gone: a click may be the second half of one that was meant for something else.
    bool HasJustChanged() const { return Clock::Now() < FChanged + TIME_Read; }
    void SetVisible(bool visible) override;

    const Ref<DisplayContainer>& Scene() const { return FScene; }
    void SetScene(Ref<DisplayContainer> scene) { FScene = std::move(scene); }
    void Init(); // shows the scene, and finds its parts

    // The message, where the kind has one.
    QString Text() const { return FTextField->Text(); }
    void SetText(const QString& text);
    void SetHtml(const QString& text);
    void SetTextFormat(const TextFormat& format, int begin = -1, int end = -1) {
        FTextField->SetFormat(format, begin, end);
    }

    TimelineClip* ButtonOK() const { return FButtonOK.Get(); }
    TimelineClip* ButtonCancel() const { return FButtonCancel.Get(); }
    // In place of the looks' own. They count at the set-up, for the kinds whose looks have room for them.
    const QString& ButtonOkCaption() const { return FButtonOkCaption; }
    void SetButtonOkCaption(const QString& caption) { FButtonOkCaption = caption; }
    const QString& ButtonCancelCaption() const { return FButtonCancelCaption; }
    void SetButtonCancelCaption(const QString& caption) { FButtonCancelCaption = caption; }

    // Beneath the scene. It is empty, unless the kind or the owner draws there.
    DisplayContainer* MaskUi() const { return FModalLayer; }
    bool Modal() const { return FModalLayer->Visible(); }
    void SetModal(bool modal) { FModalLayer->SetVisible(modal); }

    // What the question is about: the owner's own, to be read when the answer comes.
    template <class T> T Context(T otherwise = {}) const {
        const T* context = std::any_cast<T>(&FContext);
        return context ? *context : otherwise;
    }
    void SetContext(std::any context) { FContext = std::move(context); }

protected:
    // Find the scene's parts, in this order.
    virtual void ConstructComponents();
    virtual void ConstruceComponentTextfield() {}
    virtual void ConstructComponentButtons(); // OK, and Cancel where the looks have one
    virtual void ConstructComponentMovieClip() {}
    void ConstructMessage(); // the text that the owner sets
    void ConstructCaption(TimelineClip* button, const QString& part, const QString& caption);

    // What the buttons do.
    virtual void Accepted() = 0;
    virtual void Refused() {}

    // A dark sheet that keeps the pointer from what lies below.
    enum TCover { COVER_Stage, COVER_TwiceTheStage };
    void DrawCover(double alpha, TCover size) { DrawCover(alpha, size, this); }
    void DrawCover(double alpha, TCover size, DisplayContainer* on);
    void FocusOn(TextField* field);

    DisplayContainer* FModalLayer = nullptr;
    Ref<DisplayContainer> FScene;
    Ptr<TextField> FTextField;
    Ptr<TimelineClip> FButtonOK, FButtonCancel;
    std::any FContext;

private:
    void ButtonOkOnClick() {
        if (TakesAnswers()) Accepted();
    }
    void ButtonCancelOnClick() {
        if (TakesAnswers()) Refused();
    }
    void CentreMessage();

    qint64 FChanged = 0;                      // when it began to show, or went
    double FMessageY = 0, FMessageHeight = 0; // the room for it; 0: it stays where it is
    QString FButtonOkCaption, FButtonCancelCaption;
    qint32 FWindowWidth = 0, FWindowHeight = 0;
};

// A dialog that tells its owner which button was pressed, and then hides. `Answer` is what OK brings along beside the
// dialog itself.
template <class Kind, class... Answer> class TUIWindowOf : public TUIWindow {
public:
    std::function<void(Kind*, Answer...)> OnOK;
    std::function<void(Kind*)> OnCancel;

protected:
    void Accepted() override {
        if constexpr (sizeof...(Answer) == 0) Accept();
    }
    void Refused() override {
        if (OnCancel) OnCancel(static_cast<Kind*>(this));
        SetVisible(false);
    }
    void Accept(Answer... answer) {
        if (OnOK) OnOK(static_cast<Kind*>(this), answer...);
        SetVisible(false);
    }
};
