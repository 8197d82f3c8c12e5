#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIList.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Social/Homeland/TUILandInfo.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"

// The couple's home with its roses. The player can also visit those of his friends.
class TProcessorHomeland : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void HomeIsNew();
    void UpdateUI();
    void UpdateHome();
    void UpdateFriends();
    void ShowClasses();
    void RequestFriends(); // their homes, once the own one is known
    void RequestHome();    // his own, and that which shows
    void Leave();
    void Pick(const TPickRoses& roses);
    void Rename(const QString& name);

    void ButtonOnPick();
    void ButtonOnRename();
    void ButtonOnExtend();
    void ButtonOnBack();
    void ButtonOnMarried();
    void ButtonOnClasses() { Stage::Main().Toggle(*FClasses); }

    Ref<TUILandInfo> FLand;
    Ref<TUIList> FFriends, FClassList;
    Ref<TUIWindowEditorString> FEditor;
    Ptr<TimelineClip> FClasses, FNoFriends;
    Ptr<TextField> FLandName, FCouple, FClass, FCharm, FLands;
    TUIExperienceBar FCharmBar;
    TUIButton FRename, FExtend, FBack;
    bool FFriendsWait = false; // until the own home is known
};
