/*
 * Lets the player choose a count by typing or with the buttons for less, more and the most. All of
 * these go through SetCount, which limits the number, updates the buttons and writes it back into
 * the field. Either answer hides the dialog and sets the count back to 1.
 */
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"

#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"
#include "Utilities/TypedNumber.h"

using namespace CONST_COMMON;

void TUIWindowPromptFrame::Construct(TUIComponent* parent) {
    TUIWindow::Construct(parent, 310, 190);
    DrawCover(0.3, COVER_TwiceTheStage, FModalLayer);
}

void TUIWindowPromptFrame::ConstruceComponentTextfield() {
    const Skin skin(FScene, this);
    skin.Text(u"TF_Desc"_s, FTextField);
    FTextField->SetText({});
    skin.Input<&TUIWindowPromptFrame::CountOnChange>(u"TF_Count"_s, FTextCount);
    FTextCount->SetAllowedCharacters(u"0-9"_s);
    FTextCount->SetText(QString::number(FCount));
}

void TUIWindowPromptFrame::ConstructComponentButtons() {
    TUIWindow::ConstructComponentButtons();
    Skin skin(FScene, this);
    skin.Button<&TUIWindowPromptFrame::ButtonReduceOnClick>(u"BTN_Reduce"_s, FButtonReduce);
    skin.Button<&TUIWindowPromptFrame::ButtonAddOnClick>(u"BTN_Add"_s, FButtonAdd);
    skin.Button<&TUIWindowPromptFrame::ButtonMaxOnClick>(u"BTN_Max"_s);
    // With the first values, a count of 1 and a maximum of 0, both buttons start disabled;
    // SetMaxCount enables the one for more.
    ShowWhatIsLeft();
}

void TUIWindowPromptFrame::SetCount(qint32 count) {
    // The maximum has the last word: with a maximum of 5, 0 becomes 1 and 9 becomes 5, but with a
    // maximum of 0 the count is 0.
    FCount = std::min(FMaxCount, std::max(1, count));
    ShowWhatIsLeft();
    ShowTypedNumber(*FTextCount, FCount);
}

void TUIWindowPromptFrame::SetMaxCount(qint32 count) {
    FMaxCount = count;
    ShowWhatIsLeft();
}

void TUIWindowPromptFrame::ShowWhatIsLeft() {
    FButtonReduce.SetEnabled(FCount > 1);
    FButtonAdd.SetEnabled(FCount < FMaxCount);
}

void TUIWindowPromptFrame::CountOnChange() {
    // Limited before the cast, since a long row of digits would not fit a qint32.
    SetCount(qint32(std::min(Numbers::LeadingNumber(FTextCount->Text()), double(FMaxCount))));
}

void TUIWindowPromptFrame::Accepted() {
    if (Callback) Callback(FCount);
    Refused();
}

void TUIWindowPromptFrame::Refused() {
    SetVisible(false);
    SetCount(1);
}
