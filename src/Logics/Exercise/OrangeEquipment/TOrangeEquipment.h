#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TOrangeEquipmentChipBox {
    TInventories Inventories;
};
struct TOrangeEquipmentSuit {
    TBoxes SuitVect;            // for each piece how many chips it needs
    quint32 ExchangeItemID = 0; // the chip
};

// Equipment that is made of chips. An unknown item is 0.
class TOrangeEquipment : public TBaseActivity {
public:
    TDescription ActiveDesc2;
    qint32 FreeTimes = 0;
    Held<TInventory> FreeInventory;
    // For each kind of chip its number, how many the player has, and what one costs.
    QList<quint32> ChipID;
    QList<qint32> ChipVect, ChipPrice;
    QList<TOrangeEquipmentChipBox> ChipBoxes;
    QList<TOrangeEquipmentSuit> SuitBoxes;

    quint32 GetBoxIDByIndex(qint32 box, qint32 item) const; // -1, -1: the free one
    quint32 GetEquipmentIDByIndex(qint32 suit, qint32 piece) const;
    qint32 GetChipCountByID(quint32 chip) const { return ChipVect.value(ChipID.indexOf(chip)); }
    qint32 GetNeedGold(qint32 suit, qint32 piece) const; // for the missing chips; below 0: there are more than enough

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(FreeTimes).Costs(PlayPrice, PlayTenPrice);
        parts.Shop(ShopExchangeItems).Called(TAB_Equipment);
        parts.News(LogList).Loads(CONST_NETWORK::PACKETID_CS_OrangeEquipment_LoadLogReq);
    }
};
