/*
 * Creates the looks of a dialog from a class name, hands them over as its scene and starts it. The
 * public methods differ only in the type of dialog and the name they pass to Setup. The dialog's
 * Construct must have run before, since the editor and the material cost dialog give a clip of the
 * looks to a slot created there.
 */
#include "Processors/Game/Windows/TUtilityUIWindow.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Processors/Game/Windows/TUIWindowConfirmation.h"
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"
#include "Processors/Game/Windows/TUIWindowEditor.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Processors/Game/Windows/TUIWindowInputPassword.h"
#include "Processors/Game/Windows/TUIWindowInputString.h"
#include "Processors/Game/Windows/TUIWindowMaterialCost.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"
#include "Processors/Game/Windows/TUIWindowRecharge.h"
#include "Processors/Game/Windows/TUIWindowSeekRoom.h"
#include "Resources/Constants/CONST_COMMON.h"

using namespace CONST_COMMON;

namespace {
// Works on the base class, so one function serves every kind of dialog. Texts meant for the
// set-up, such as the editor's caption, must be in place by now.
void Setup(TUIWindow* window, const QString& looks) {
    const Ref<DisplayNode> scene = TUtilityReflection::CreateDisplayObjectInstance(looks);
    // Fails here with the name of the class, rather than later on a null scene.
    if (!scene) throw Failure(u"No module has the class "_s + looks);
    // The cast is to a reference: looks that are no container throw std::bad_cast. The scene is
    // set before Init because the dialogs search it for their fields and buttons.
    window->SetScene(&dynamic_cast<DisplayContainer&>(*scene));
    window->Init();
}
} // namespace

void TUtilityUIWindow::SetupWindowInformation(TUIWindowInformation* window) {
    Setup(window, RESOURCE_ClassName_MC_Information);
}
// Has the same looks as the plain one; the cover comes from its Construct.
void TUtilityUIWindow::SetupWindowInformationNew(TUIWindowInformationNew* window) {
    Setup(window, RESOURCE_ClassName_MC_Information);
}
void TUtilityUIWindow::SetupWindowConfirmation(TUIWindowConfirmation* window) {
    Setup(window, RESOURCE_ClassName_MC_Confirmation);
}
void TUtilityUIWindow::SetupWindowRecharge(TUIWindowRecharge* window) {
    Setup(window, RESOURCE_ClassName_MC_GotoRecharge);
}
void TUtilityUIWindow::SetupWindowActivityNotify(TUIWindowDailyActivityNotify* window) {
    Setup(window, RESOURCE_ClassName_MC_ActivityNotify);
}
void TUtilityUIWindow::SetupWindowPromptFrame(TUIWindowPromptFrame* window) {
    Setup(window, RESOURCE_ClassName_MC_PromptFrame);
}
void TUtilityUIWindow::SetupWindowEditor(TUIWindowEditor* window) { Setup(window, RESOURCE_ClassName_MC_Editor); }
void TUtilityUIWindow::SetupWindowMaterialCost(TUIWindowMaterialCost* window) {
    Setup(window, RESOURCE_ClassName_MC_MaterialCost);
}
void TUtilityUIWindow::SetupWindowEditorString(TUIWindowEditorString* window) {
    Setup(window, RESOURCE_ClassName_MC_EditorString);
}
void TUtilityUIWindow::SetupWindowInputString(TUIWindowInputString* window) {
    Setup(window, RESOURCE_ClassName_MC_InputString);
}
void TUtilityUIWindow::SetupWindowPassword(TUIWindowInputPassword* window) {
    Setup(window, RESOURCE_ClassName_MC_InputPassword);
}
void TUtilityUIWindow::SetupWindowSeekRoom(TUIWindowSeekRoom* window) { Setup(window, RESOURCE_ClassName_MC_SeekRoom); }
