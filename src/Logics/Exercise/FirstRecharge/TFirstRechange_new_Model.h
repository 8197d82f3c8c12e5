#pragma once

#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/Exercise/TBaseActivity.h"

// What the server says of the rewards for recharging: STATUS_GETED, or else.
struct TFirstRechargeResInfo {
    qint32 firstRechareStatus = 0;     // of the first one
    QList<qint32> assupRechargeStatus; // of the sums, in the order of the table
    template <class V> void Fields(V& v) {
        v("firstRechareStatus", firstRechareStatus)("assupRechargeStatus", assupRechargeStatus);
    }
};

class TFirstRechange_new_Model : public TBaseActivity {
public:
    TFirstRechargeResInfo firstRechangeResInfo;

    bool haveAddupReward() const { // is any of them not claimed yet?
        const auto& [first, sums] = firstRechangeResInfo;
        return first != STATUS_GETED || sums.count(STATUS_GETED) != sums.size();
    }
    static Ptr<TheFirstRecharge> getStaticVOByID(qint32 id) { return FindRow<TheFirstRecharge>(quint32(id)); }

    void Parts(TEventParts& parts) override { parts.Gifts(ConsumeGift).For(UNIT_Recharged, TotalRechargeGold); }
};
