#pragma once

class TUIWindow;
class TUIWindowConfirmation;
class TUIWindowDailyActivityNotify;
class TUIWindowEditor;
class TUIWindowEditorString;
class TUIWindowInformation;
class TUIWindowInformationNew;
class TUIWindowInputPassword;
class TUIWindowInputString;
class TUIWindowMaterialCost;
class TUIWindowPromptFrame;
class TUIWindowRecharge;
class TUIWindowSeekRoom;

// Gives each kind of dialog its looks, out of the module of common skins. Once for each dialog, when the module is
// there: in the dispatch step of its owner.
class TUtilityUIWindow {
public:
    TUtilityUIWindow() = delete;
    static void SetupWindowInformation(TUIWindowInformation* window);
    static void SetupWindowInformationNew(TUIWindowInformationNew* window);
    static void SetupWindowConfirmation(TUIWindowConfirmation* window);
    static void SetupWindowRecharge(TUIWindowRecharge* window);
    static void SetupWindowActivityNotify(TUIWindowDailyActivityNotify* window);
    static void SetupWindowPromptFrame(TUIWindowPromptFrame* window);
    static void SetupWindowEditor(TUIWindowEditor* window);
    static void SetupWindowEditorString(TUIWindowEditorString* window);
    static void SetupWindowInputString(TUIWindowInputString* window);
    static void SetupWindowPassword(TUIWindowInputPassword* window);
    static void SetupWindowSeekRoom(TUIWindowSeekRoom* window);
    static void SetupWindowMaterialCost(TUIWindowMaterialCost* window);
};
