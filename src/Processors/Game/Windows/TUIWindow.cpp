/*
 * Places a dialog on the stage, binds the parts of its scene and fits its message into its room.
 * Construct comes first, since the placing relies on its size; then SetScene and Init, which lays
 * the scene over the modal layer. A kind with a message calls ConstructMessage in its text step,
 * before SetText or SetHtml. SetVisible notes the time by which clicks that come too soon are
 * turned away.
 */
#include "Processors/Game/Windows/TUIWindow.h"

#include "Foundation/UI/TUICore.h"
#include "Platform/Display/EditableFields.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

void TUIWindow::Construct(TUIComponent* parent, qint32 width, qint32 height) {
    TProcessorLobbyWindow::Construct(parent);
    FWindowWidth = width;
    FWindowHeight = height;
    const Ref<DisplayContainer> modalLayer = Create<DisplayContainer>();
    FModalLayer = modalLayer;
    // Brings the layer's origin to the corner of the stage once the window is centred: a window
    // 400 wide on a stage of 1000 stands at 300, so the layer goes to -300.
    FModalLayer->Move(-(STAGE_Width - width) / 2.0, -(STAGE_Height - height) / 2.0);
    AddChild(FModalLayer);
}

void TUIWindow::Centre(qint32 raised) {
    Move((STAGE_Width - FWindowWidth) / 2, (STAGE_Height - FWindowHeight) / 2 - raised);
}

void TUIWindow::SetVisible(bool visible) {
    if (visible || Visible()) FChanged = Clock::Now(); // also one that asks something else from now on
    // Has to be worked out before the base call changes what Visible() returns.
    const bool opens = visible && !Visible();
    TProcessorLobbyWindow::SetVisible(visible);
    std::vector<TextField*> fields;
    if (opens && FScene) CollectEditable(*FScene, fields);
    // With no editable field or several, the focus stays where it is. So it does when the dialog
    // was already open, as nothing is collected then.
    if (fields.size() != 1) return;
    FocusOn(fields[0]); // what is typed before Enter is the answer
    fields[0]->Select(0, fields[0]->Length());
}

void TUIWindow::Init() {
    AddChild(FScene);
    ConstructComponents();
}

void TUIWindow::ConstructComponents() {
    ConstruceComponentTextfield();
    ConstructComponentButtons();
    ConstructComponentMovieClip();
}

void TUIWindow::ConstructMessage() {
    Skin(FScene, this).Text(RESOURCE_Link_TF_Text, FTextField);
    FTextField->SetSelectable(false);
    FTextField->SetText({});
    // Measured once, before any centring moves the field; CentreMessage starts from these each
    // time, so its shifts don't add up.
    FMessageY = FTextField->Y();
    FMessageHeight = FTextField->Height();
}

void TUIWindow::SetText(const QString& text) {
    FTextField->SetText(text);
    CentreMessage();
}

void TUIWindow::SetHtml(const QString& text) {
    FTextField->SetMarkedUpText(text);
    CentreMessage();
}

// A long one is written smaller, so that none of it lies behind the buttons.
void TUIWindow::CentreMessage() {
    constexpr double SIZE_Smallest = 9;
    if (FMessageHeight == 0) return;
    const auto room = [this] { return FMessageHeight - FTextField->TextHeight() - 2 * TextField::Gutter; };
    double left = room();
    // A default size of 12 tries 11, 10 and 9 until the text fits. Without a default size the loop
    // doesn't run.
    for (double size = FTextField->DefaultFormat().Size.value_or(0) - 1; left < 0 && size >= SIZE_Smallest; --size) {
        FTextField->SetFormat({.Size = size});
        left = room();
    }
    // Room of 60, text of 40 and a gutter of 2 leave 16, so the field moves down by 8. Text that
    // is still too tall starts at the top.
    FTextField->SetY(FMessageY + std::max(0.0, left / 2));
}

void TUIWindow::ConstructComponentButtons() {
    Skin skin(FScene, this);
    skin.Button<&TUIWindow::ButtonOkOnClick>(RESOURCE_Link_Btn_Ok, FButtonOK);
    ConstructCaption(FButtonOK, RESOURCE_Link_TF_BtnOkCaption, FButtonOkCaption);
    // FButtonCancel stays null then, so users of ButtonCancel() must check it.
    if (!skin.Has(RESOURCE_Link_Btn_Cancel)) return;
    skin.Button<&TUIWindow::ButtonCancelOnClick>(RESOURCE_Link_Btn_Cancel, FButtonCancel);
    ConstructCaption(FButtonCancel, RESOURCE_Link_TF_BtnCancelCaption, FButtonCancelCaption);
}

void TUIWindow::ConstructCaption(TimelineClip* button, const QString& part, const QString& caption) {
    if (const auto field = button->PartAs<TextField>(part); field && !caption.isEmpty()) field->SetText(caption);
}

void TUIWindow::FocusOn(TextField* field) { FUICore->UIStage()->SetFocus(field); }

void TUIWindow::DrawCover(double alpha, TCover size, DisplayContainer* on) {
    QRectF sheet((FWindowWidth - STAGE_Width) / 2.0, (FWindowHeight - STAGE_Height) / 2.0, STAGE_Width, STAGE_Height);
    // From a window at 200 on a stage 1000 wide this reaches from -800 to 1200, which covers the
    // stage.
    if (size == COVER_TwiceTheStage)
        sheet = {-STAGE_Width, -STAGE_Height, STAGE_Width * 2, STAGE_Height * 2}; // wherever the window stands
    // A child draws from its own origin: for a layer at -300, a sheet that begins at -300 begins
    // at 0.
    if (on != this) sheet.translate(-on->X(), -on->Y());
    on->Graphics().BeginFill(Qt::black, alpha);
    on->Graphics().DrawRect(sheet.x(), sheet.y(), sheet.width(), sheet.height());
    on->Graphics().EndFill();
}
