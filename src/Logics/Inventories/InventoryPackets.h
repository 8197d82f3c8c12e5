#pragma once

#include "Platform/Fields.h"

// An item as the server sends it: a u8 category, then one of these. What its template says stands in the tables.
struct TInventoryPacket {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint32 IDTemplate = 0;
    quint32 Quantity = 1;
    quint8 TimingCategory = 0, TimingState = 0;
    quint32 TimingTime = 0; // seconds left
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("IDTemplate", IDTemplate)("Quantity", Quantity);
        v("TimingCategory", TimingCategory)("TimingState", TimingState)("TimingTime", TimingTime);
    }
};

// Goods, and whatever else isn't worn.
struct TAppliancePacket : TInventoryPacket {
    template <class V> void Fields(V& v) {
        TInventoryPacket::Fields(v);
        quint8 unused8 = 0;
        quint16 unused16 = 0;
        quint32 unused32 = 0;
        v("", unused16)("", unused32)("", unused16)("", unused32)("", unused8)("", unused32);
    }
};

// An additional attribute: its row, and what the piece has of it.
struct TAppendAttributePacket {
    quint32 Identifier = 0, Value = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Value", Value); }
};

struct TEquipmentPacket : TInventoryPacket {
    quint32 UpgradingLevel = 0, UpgradingBasisProperty = 0;
    float MainAdditionalValue = 0;
    quint32 SellingValue = 0;
    qint32 EnchantLevel = 0, EnchantValue = 0;
    qint32 ExpandHoleCount = 0;
    quint32 DigHoleNum = 0;
    QList<quint32> GiftedStoneItems; // the templates of the gems, by hole
    QList<TAppendAttributePacket> AppendAttributes;
    template <class V> void Fields(V& v) {
        TInventoryPacket::Fields(v);
        v("UpgradingLevel", UpgradingLevel)("UpgradingBasisProperty", UpgradingBasisProperty);
        v("MainAdditionalValue", MainAdditionalValue)("SellingValue", SellingValue);
        v("EnchantLevel", EnchantLevel)("EnchantValue", EnchantValue);
        v("ExpandHoleCount", ExpandHoleCount)("DigHoleNum", DigHoleNum);
        v("GiftedStoneItems", As<Counted<qint16>>(GiftedStoneItems));
        v("AppendAttributes", As<Counted<qint16>>(AppendAttributes));
    }
};
