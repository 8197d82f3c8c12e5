#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TTransmigrationPanels.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

// The trial for epic equipment, and the forge for what it brings.
class TProcessorTransmigrationTrial : public TProcessorLobbyWindows {
public:
    static constexpr quint32 CONST_TAB_MAX = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    bool ShortcutOpens(Object* context) override {
        FSelectContext = context;
        return true;
    }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    template <class Panel> void Add(Panel& panel);
    void SwitchTab(quint32 tab);
    void Refresh(); // the tab that shows
    void ShowChangeView();
    void CheckIcon();
    static void SetStage(quint32 stage); // its chapter has come as far as this

    void InfoCame(const TTrialInfo& info);
    void Fought(const TTrialFought& fought);
    void Swept(const TTrialSwept& swept);
    void WasReset(quint32 campaign);
    void Changed(const TTrialChanged& changed);

    quint32 FCurTab = 0;
    quint32 FFoughtIn = 0; // the chapter that shows after the fight
    Object* FSelectContext = nullptr;
    Ref<TUITab> FTab;
    Ref<TProcessorWindowTransmigrationTrial> FTrial;
    Ref<TProcessorWindowTransmigrationMakeEquip> FMakeEquip;
    Ref<TProcessorWindowTransmigrationMakeEquipAdvanced> FMakeEquipAdvanced;
    Ref<TUIChange> FChange;
    Ref<TUIWindowInformation> FInformation;
};
