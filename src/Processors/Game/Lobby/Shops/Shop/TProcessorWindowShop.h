#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUISlot.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Shop/ShopData.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include <QSet>

// The equipment shop, where materials are what one pays with. The server says what is for sale, and whether a purchase
// is in order.
class TProcessorWindowShop : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TEntry { // of the list
        Ref<DisplayContainer> Row;
        Ref<TUISlot> Slot;
        Ptr<TimelineClip> Back;
        Ptr<TextField> Name;
        Ref<ShopCellData> Offer;
    };
    struct TMaterial {
        Ref<TUISlot> Slot;
        Ptr<TextField> Count;
    };

    void PacketPerform_SC_NewShop_Info(TPacket& packet);
    void PacketPerform_SC_NewShop_Buy(TPacket& packet);

    void OnTabSwitch(qint32) { ShowList(true); }
    void ShowList(bool choose); // the first of them, or none
    void MakeEquipList();
    TEntry MakeEntry();
    Ref<TUISlot> MakeSlot(TimelineClip* clip);
    void RowOnClick(Event& event);
    void Choose(const EventTarget* row);
    void ShowSelected();
    void ShowFilter();
    void MaterialFilterOnClick();
    void onClickPurchase();
    void OnShowRecruit();

    QSet<quint32> FListados; // for sale
    bool FBHide = false;     // only what the player has the materials for
    Ref<ShopCellData> FCurShopCellData;
    std::vector<TEntry> FEntries; // the first of them are shown
    Ref<TUITab> FTab;
    Ref<TScrollBar> FList;
    Ref<TUISlot> FSlot;
    std::vector<TMaterial> FMaterials;
    Ptr<TextField> FName, FToday, FTotal;
    Ptr<TimelineClip> FFilterOn, FFilterOff;
    TUIButton FPurchase, FShowRecruit;
    TPreviews FPreviews;
};
