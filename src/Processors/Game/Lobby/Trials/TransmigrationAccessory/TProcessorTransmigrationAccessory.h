/*
 * Declares the window that joins the four pages of the accessory trial with the server and the
 * shared trial data. The pages report clicks through callbacks, the private methods ask the
 * server, and the answers lead to a redraw.
 */
#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TTransmigrationAccessoryPages.h"
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TransmigrationAccessoryPackets.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

// The accessory trial: campaigns whose stages give materials, and the workshop that makes accessories of them.
class TProcessorTransmigrationAccessory : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // The values index FPages, number the tab clips and may come as the mount argument, so a
    // change of order touches all three.
    enum TTab : qint32 { TAB_Campaigns, TAB_Make, TAB_Upgrade, TAB_MakeAdvanced, CONST_TAB_MAX };

    static TTransmigrationAccessoryData& Data();
    void SetTabVisble(qint32 tab);
    void UpdatePage(); // of the tab that shows
    void CheckIcon();
    void Reached(quint32 stage);

    void Challenge(quint32 stage);
    void AutoFight(quint32 stage);
    void Swept(const TAccessorySwept& swept);
    void Reset(quint32 campaign, qint32 gold);
    // A template because the two kinds of making use separate exchanges.
    template <class E> void Make(const E& exchange, TProcessorWindowTransmigrationAccessoryMake* page, quint32 article,
                                 const QString& success);
    void Upgrade(TInventory& item);

    Ref<TUITab> FTab;
    qint32 FTabIndex = TAB_Campaigns;
    // Null until SkinDispatch has run; these pointers do not own the pages.
    TTransmigrationAccessoryPage* FPages[CONST_TAB_MAX] = {};
    Ref<TUIWindowInformation> FInformation;
};
