/*
 * Lays out the messages about the bag as they travel, and pairs requests with their answers as
 * exchanges. A record names its members to a visitor in Fields, in wire order, so moving those
 * calls or changing a member's width changes the format. Lists go through Counted, whose type sets
 * the width of the count and differs between messages. Selling, storing and removal name an item
 * by its two-part identifier, while a use request names it by IDTemplate.
 */
#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Network/Exchange.h"
#include "Logics/Inventories/InventoryPackets.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "Resources/Constants/CONST_NETWORK.h"

// One item.
struct TInventoryKey {
    quint32 Identifier0 = 0, Identifier1 = 0;
    TInventoryKey() = default;
    TInventoryKey(quint32 identifier0, quint32 identifier1) : Identifier0(identifier0), Identifier1(identifier1) {}
    // Not explicit, so that an item can be handed straight to an exchange that takes a key, as the
    // backpack does with BagStore.
    TInventoryKey(const TEntity64& item) : TInventoryKey(item.Identifier0(), item.Identifier1()) {}
    bool operator==(const TInventoryKey&) const = default;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};

// An item with its category, as lists of them are sent.
struct TInventoryRecord {
    quint8 Category = CONST_INVENTORY::CATEGORY_Normal;
    TAppliancePacket Appliance;
    TEquipmentPacket Equipment;
    bool IsEquipment() const { return CONST_INVENTORY::CATEGORY_Equipments.Contains(Category); }
    // Follows the present category, so set Category before filling the packet through this; a
    // later change would lead to the other packet.
    TInventoryPacket& Item() { return IsEquipment() ? static_cast<TInventoryPacket&>(Equipment) : Appliance; }
    template <class V> void Fields(V& v) {
        // The category goes first because it decides which of the two packets follows.
        v("Category", Category);
        if (IsEquipment()) v("Equipment", Equipment);
        else v("Appliance", Appliance);
    }
};
struct TInventoryRecords {
    QList<TInventoryRecord> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<qint16>>(Items)); }
};

// The answer to PACKETID_CS_Backpack_LoadBag, after its result, which is a byte.
struct TBagPacket {
    TInventoryRecords Inventories, Temporary;
    template <class V> void Fields(V& v) { v("Inventories", Inventories)("Temporary", Temporary); }
};

constexpr quint8 TYPE_BACKPACK = 0, TYPE_TEMP_BACKPACK = 1; // where items come to, or go from

// Unless Type is TYPE_BACKPACK, the backpack removes these items from the temporary list alone.
struct TReduceThingsPacket {
    quint8 Type = TYPE_BACKPACK;
    QList<TInventoryKey> Items;
    template <class V> void Fields(V& v) { v("Type", Type)("Items", As<Counted<quint16>>(Items)); }
};

struct TExpiredThingsPacket {
    struct TItem : TInventoryKey {
        // Takes up two bytes after each key; without it the next item would be read from the wrong
        // place.
        quint16 Unused = 0;
        template <class V> void Fields(V& v) {
            TInventoryKey::Fields(v);
            v("", Unused);
        }
    };
    QList<TItem> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};

struct TUseApplianceRequest {
    qint16 Count = 1;
    quint32 IDTemplate = 0;
    // Signed and 16 bits wide, so the quantity window is capped at 32767 before its count lands
    // here.
    qint16 Quantity = 1;
    quint32 Zero = 0;
    QString Text; // a new name, or the number of a family
    template <class V> void Fields(V& v) {
        v("Count", Count)("IDTemplate", IDTemplate)("Quantity", Quantity)("Zero", Zero)("Text", As<OptionalText>(Text));
    }

private:
    struct OptionalText { // the battle leaves it out
        // With no bytes left the text stays as it was, which works only while Text is the last
        // field. Write puts the text out even when it is empty.
        static void Read(ByteBuffer& from, QString& text) {
            if (from.BytesAvailable()) Wire<QString>::Read(from, text);
        }
        static void Write(ByteBuffer& to, const QString& text) { Wire<QString>::Write(to, text); }
    };
};

// After its result.
struct TUseAppliancePacket {
    // Gained may be empty; the backpack then takes the used item itself as the gain.
    quint32 IDTemplate = 0;
    QList<TRewardPacket> Gained;
    template <class V> void Fields(V& v) { v("IDTemplate", IDTemplate)("Gained", As<Counted<qint16>>(Gained)); }
};

struct TSellItemRequest {
    struct TItem : TInventoryKey {
        // Sell caps this at 32767, so of a stack of 40000 only that many go in one request.
        qint16 Quantity = 1;
        template <class V> void Fields(V& v) {
            TInventoryKey::Fields(v);
            v("Quantity", Quantity);
        }
    };
    QList<TItem> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<qint16>>(Items)); }
};

// The bag grows by one place for each while that the player is online.
struct TOnlineExtendPacket {
    quint32 Seconds = 0; // until the next one
    quint32 Capacity = 0;
    template <class V> void Fields(V& v) { v("Seconds", Seconds)("Capacity", Capacity); }
};

inline constexpr Exchange<TUseApplianceRequest, TUseAppliancePacket> BagUse{
    CONST_NETWORK::PACKETID_CS_Backpack_UseAppliance, CONST_NETWORK::PACKETID_SC_Backpack_UseAppliance};
inline constexpr Exchange<TSellItemRequest> BagSell{CONST_NETWORK::PACKETID_CS_Backpack_SellItem,
                                                    CONST_NETWORK::PACKETID_SC_Backpack_SellItem};
inline constexpr Exchange<TNothing> BagMerge{CONST_NETWORK::PACKETID_CS_Backpack_MergeBagItem_Req,
                                             CONST_NETWORK::PACKETID_SC_Backpack_MergeBagItem_Ret};
inline constexpr Exchange<TInventoryKey, TNothing, void> BagStore{// out of the temporary bag
                                                                  CONST_NETWORK::PACKETID_CS_Backpack_DepotToBag,
                                                                  CONST_NETWORK::PACKETID_SC_Backpack_DepotToBag};
// The backpack gets no new numbers from this answer, and asks BagPlaces for them afterwards.
inline constexpr Exchange<TNothing> BagExtend{CONST_NETWORK::PACKETID_CS_Backpack_OnlineExtend_Req,
                                              CONST_NETWORK::PACKETID_SC_Backpack_OnlineExtend_Ret};
// The backpack both asks this and listens for it with Hear, and treats the answer alike in both
// cases.
inline constexpr Exchange<TNothing, TOnlineExtendPacket, void> BagPlaces{
    CONST_NETWORK::PACKETID_CS_Backpack_OnlineExtendInforMation_Req,
    CONST_NETWORK::PACKETID_SC_Backpack_OnlineExtendInforMation_Ret};
