#pragma once

#include "Platform/Fields.h"
#include "Platform/Object.h"

#include <array>

// A summoned beast of the player.
struct TTongLingRecord {
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint32 Id = 0;       // its kind, TBB_Status
    qint32 Position = 0; // in the formation, 1 to 5; 0: not there
    qint32 Status = 0;
    qint32 Level = 0, CurExp = 0;
    // Training: the cell, 1 to 4, or 0 while it doesn't train; how; with which extra experience; and until when.
    qint32 PosPeiYang = 0, ModPeiYang = 0, TypePeiYang = 0, TimeOver = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Id", Id)("Position", Position)("Status", Status);
        v("Level", Level)("CurExp", CurExp)("PosPeiYang", PosPeiYang)("ModPeiYang", ModPeiYang);
        v("TypePeiYang", TypePeiYang)("TimeOver", TimeOver);
    }

    bool isTongLingZhen() const { return Position != 0; }
    bool isPeiYang() const { return PosPeiYang != 0; }

    // Written by the window.
    qint32 index = 0; // its rank among those shown
    bool isSelect = false, isCanEvolve = false;
    qint32 num = 20, bai = 100, lock = 0; // of the cell that shows it
};

struct TTongLingAttribute {
    quint32 type = 0, value = 0;
    template <class V> void Fields(V& v) { v("type", type)("value", value); }
};

// The attributes that a beast was washed to, and those that wait for the player's choice.
class TTongLingData {
public:
    quint32 Id0 = 0, Id1 = 0;
    QList<TTongLingAttribute> WashAttribute, WashingAttribute;

    void AddWashAttribute(quint32 type, quint32 value) { WashAttribute.append({type, value}); }
    void ClearWashAttribute() { WashAttribute.clear(); }
    void AddWashingAttribute(quint32 type, quint32 value) { WashingAttribute.append({type, value}); }
    void ClearWashingAttribute() { WashingAttribute.clear(); }
    void UpdateWashingDateToWashData() { WashAttribute = std::exchange(WashingAttribute, {}); }

    template <class V> void Fields(V& v) { // as they follow the beast's record
        v("WashAttribute", As<Counted<quint16>>(WashAttribute));
        v("WashingAttribute", As<Counted<quint16>>(WashingAttribute));
    }
};

// What is known of the beasts besides their records. One that was let go stays here until the server lists them anew.
class TTongLingDatas {
public:
    QList<TTongLingData> TongLingData;
    std::array<qint32, 24> TongLingAtt{}; // attributes that all beasts give together
    qint32 ContractID = 0, CurExp = 0, ContractCount = 0;

    void AddTongLingData(const ::TTongLingData& data) { TongLingData.append(data); }
    Ptr<::TTongLingData> GetTongLingDataById64(quint32 id0, quint32 id1) { // good until the next is added
        for (auto& data : TongLingData)
            if (data.Id0 == id0 && data.Id1 == id1) return &data;
        return nullptr;
    }
};
