#pragma once

#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/LostShenQi/LostShenQiPackets.h"

// The maze in which the pieces of artifacts are found, and what is known of artifacts and master stones.
class TLostShenQiLogicData : public TLostShenQiState {
public:
    static constexpr quint32 ShenQiHeXinId = 14111311; // the core of an artifact

    quint32 TempValue = 0; // came with the last event's result

    // 1: another run can be started.
    quint32 MiGongShenYuCiShu() const;
    quint32 VipCanRestCount() const; // resets that the VIP level allows
    // Skips and changes of events that are left, the free ones among them.
    quint32 ShengYuTiaoGuoCiShu() const;
    quint32 ShengYuBianGengCiShu() const;
    // The pieces that the points earn, and the next step on their ladder. The last step is its own next one.
    quint32 DangQianMiGongKeHuoDeiJadeNum() const;
    Ptr<TMazeaward> GetXiaDangJiFen() const;
    // Carried in the backpack.
    quint32 LostJadeNum() const;
    quint32 ShenJiFuNum() const;

    // What it gives and costs to devour a stone, and what to advance one. 0 for an item that is none.
    static quint32 GetTunShiExpById(quint32 item);
    static quint32 GetTunShiCostById(quint32 item);
    static quint32 GetJinJieCostById(quint32 item);
    static bool GetBooJade(quint32 item);         // a master stone
    static bool GetIsDizozFaQiById(quint32 item); // an artifact

    // Values by which it is tuned.
    quint32 ShenQiOpenLevel() const;
    quint32 MoRenMiGongCishu() const; // runs without a reset
    quint32 RestCost() const;
    quint32 MianFeiTiaoGuoShiJianCiShu() const, MianFeiBianGengShiJianCiShu() const; // free skips and changes
    QList<quint32> TiaoGuoCostVector() const, BianGengCostVector() const;            // of the first, second, ... bought
    QList<quint32> XingDongLiBuyCostVector() const;
    QList<quint32> BeginPosition() const, OverPosition() const; // x and y
    quint32 LostJadeId() const, ShenJiFuId() const;             // items
    quint32 BuyXingDongOneTimeNum() const;                      // action points in one purchase
    quint32 DizozJadeShowLevel() const, DizozJadeOpenLevel() const;
};
