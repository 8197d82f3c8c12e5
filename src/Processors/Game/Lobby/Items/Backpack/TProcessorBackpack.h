/*
 * Declares the feature that ties the bag and sale windows, three dialogs and the server's item
 * packets together. The packet routines update the character's lists, and ItemsRemoved then brings
 * both windows into line after a removal. A use runs from ProcessorUseInventory through RequestUse
 * to Used, which picks the message or the follow-up; both ways of selling meet in Sell.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Items/Backpack/BackpackPackets.h"
#include "Processors/Game/Lobby/Items/Backpack/TProcessorWindowSell.h"
#include "Processors/Game/Lobby/Items/Backpack/TProcessorWindowUserAssets.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"
#include "Utilities/TTextQueue.h"

struct TArticle;

// The bag. It follows what the server says of the player's items, also for all other screens, and whether or not it was
// ever opened; as a window it lets him use and sell them.
class TProcessorBackpack : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void Unmount() override;

    // AmountLine takes this in place of its own reckoning while it is above 0.
    void SetExperience(quint32 amount) { FExperience = amount; } // that an experience scroll brought

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIDispatch() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void PerformPacket_SC_LoadBagResult(TPacket& packet);
    void PerformPacket_SC_SendThings(TPacket& packet);
    void PerformPacket_SC_ReduceThings(TPacket& packet);
    void PerformPacket_SC_InventoryExpire(TPacket& packet);
    void PerformPacket_SC_InventoryNtf(TPacket& packet);

    // Static, since it works on the character in SLogicsCore and touches neither window.
    static void Delete(const TInventoryKey& item, bool onlyTemporary = false);
    void ItemsRemoved();
    void UpdatePlaces();

    void ProcessorUseInventory(TInventory& item);
    void RequestUse(const TUseApplianceRequest& request);
    // The answer is taken by value because an empty list of gains is filled in on the copy.
    void Used(TUseAppliancePacket use, const TUseApplianceRequest& request);
    void Reloads(); // the player has another name or family
    QString AmountLine(const TArticle& article, const QString& name, quint32 quantity) const;
    void QueueGained(const TUseAppliancePacket& use, quint32 quantity);

    void ProcessorButtonSellOnClick();
    void ShowSellWindow(bool shown);
    // Returns whether the item was passed to the sale window.
    bool ProcessorAddInventoryToSellList(TInventory& item);
    void ProcessorSellOnClick(TInventory& item);
    void ProcessorAllSellOnClick(const TInventories& items);
    void Sell(const TInventories& items, qint32 quantity = 0);

    Ref<TProcessorWindowUserAssets> FProcessorUserAssets;
    Ref<TProcessorWindowSell> FProcessorWindowSell;
    Ref<TUIConfirmOnce> FUIWindowConfirmationSell;
    Ref<TUIWindowPromptFrame> FUIWindowQuantity;
    Ref<TUIWindowEditorString> FUIWindowText;
    // Filled by Used and QueueGained, and emptied text by text in LogicsPerform.
    TTextQueue FEffectTexts{8};
    quint32 FExperience = 0;
};
