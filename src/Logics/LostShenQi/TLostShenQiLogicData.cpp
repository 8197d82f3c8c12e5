/*
 * Answers from three sources what the player can do in the maze: the state inherited from the
 * packet, the configured values and the tables. What is left of skips, changes and runs is worked
 * out on each call from counters of what was bought and used, so a new state needs no further
 * update. Counts of carried items come from the character's backpack, and the static lookups
 * depend on tables alone.
 */
#include "Logics/LostShenQi/TLostShenQiLogicData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/ArtifactRows.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"

using namespace CONST_CONFIGVALUE;

namespace {
// The list can be empty, so check its size before taking a price or a coordinate by index.
QList<quint32> ConfiguredList(quint32 key) { return Cells::ListOrEmpty<quint32>(ConfigValueOrNone(key)); }

// 2 free and 3 bought with 4 used leave 1. With 7 used the result is 0, because the cap keeps the
// unsigned difference from wrapping.
quint32 Left(quint32 free, quint32 bought, quint32 used) {
    const quint32 all = free + bought;
    return all - std::min(used, all);
}

// Reads one column of the row with this identifier. A missing row gives 0, which callers can't
// tell from a 0 in the table.
template <class T> quint32 Column(quint32 identifier, quint32 T::*column) {
    const auto row = FindRow<T>(identifier);
    return row ? (*row).*column : 0;
}
} // namespace

// A comparison turned into a number, not a count: with 1 run by default and 2 resets, 2 runs
// started give 1 and 3 give 0.
quint32 TLostShenQiLogicData::MiGongShenYuCiShu() const {
    return BeginMiGongCishu < YiJingChongZhiCishu + MoRenMiGongCishu();
}

quint32 TLostShenQiLogicData::VipCanRestCount() const {
    return Column(SLogicsCore->Character()->VipLevel(), &TVipConfig::LostsacredRefresh);
}

quint32 TLostShenQiLogicData::ShengYuTiaoGuoCiShu() const {
    return Left(MianFeiTiaoGuoShiJianCiShu(), BuyTiaoGuoShiJianCiShu, ShiYongTiaoGuoShiJianCiShu);
}

quint32 TLostShenQiLogicData::ShengYuBianGengCiShu() const {
    return Left(MianFeiBianGengShiJianCiShu(), GouMaiBianGengShiJianCiShu, ShiYongBianGengShiJianCiShu);
}

// Takes the last step that is reached, which is the highest only if the rows come with rising
// EventPoint. With steps of 100 points for 1 piece and 200 for 3, 150 points give 1 and 99 give 0.
quint32 TLostShenQiLogicData::DangQianMiGongKeHuoDeiJadeNum() const {
    quint32 pieces = 0;
    for (const TMazeaward* step : AllRows<TMazeaward>())
        if (step->EventPoint <= MiGongJiFen) pieces = step->AwardLostpiece;
    return pieces;
}

// Relies on the same order of rows. A step whose points are just reached counts as done: at 100
// points the step of 200 is next. Null only when the table is empty.
Ptr<TMazeaward> TLostShenQiLogicData::GetXiaDangJiFen() const {
    const auto steps = AllRows<TMazeaward>();
    for (TMazeaward* step : steps)
        if (step->EventPoint > MiGongJiFen) return step;
    return steps.isEmpty() ? nullptr : steps.last();
}

quint32 TLostShenQiLogicData::LostJadeNum() const {
    return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(LostJadeId());
}
quint32 TLostShenQiLogicData::ShenJiFuNum() const {
    return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(ShenJiFuId());
}

// Experience and gold for devouring come from TMasterStoneUpgrade, the cost of advancing from
// TMasterStoneConfig, so an item may have one and not the other.
quint32 TLostShenQiLogicData::GetTunShiExpById(quint32 item) {
    return Column(item, &TMasterStoneUpgrade::NormalDevour);
}
quint32 TLostShenQiLogicData::GetTunShiCostById(quint32 item) { return Column(item, &TMasterStoneUpgrade::GoldExpend); }
quint32 TLostShenQiLogicData::GetJinJieCostById(quint32 item) { return Column(item, &TMasterStoneConfig::Expend); }
bool TLostShenQiLogicData::GetBooJade(quint32 item) { return bool(FindRow<TMasterStone>(item)); }
// Searches the rows for a match in the ArtifactId column, up to the whole table when there is
// none.
bool TLostShenQiLogicData::GetIsDizozFaQiById(quint32 item) {
    const auto artifacts = AllRows<TLostsacredGenerate>();
    return std::ranges::any_of(artifacts, [&](const auto* artifact) { return artifact->ArtifactId == item; });
}

// From here on each value is read from the configuration at every call and none is kept in this
// object.
quint32 TLostShenQiLogicData::ShenQiOpenLevel() const { return Configured(LostShenQi_OpenLevel); }
quint32 TLostShenQiLogicData::MoRenMiGongCishu() const { return Configured(LostShenQi_Runs); }
quint32 TLostShenQiLogicData::RestCost() const { return Configured(LostShenQi_ResetPrice); }
quint32 TLostShenQiLogicData::MianFeiTiaoGuoShiJianCiShu() const { return Configured(LostShenQi_FreeSkips); }
quint32 TLostShenQiLogicData::MianFeiBianGengShiJianCiShu() const { return Configured(LostShenQi_FreeChanges); }
QList<quint32> TLostShenQiLogicData::TiaoGuoCostVector() const { return ConfiguredList(LostShenQi_SkipPrices); }
QList<quint32> TLostShenQiLogicData::BianGengCostVector() const { return ConfiguredList(LostShenQi_ChangePrices); }
QList<quint32> TLostShenQiLogicData::XingDongLiBuyCostVector() const { return ConfiguredList(LostShenQi_ActionPrices); }
QList<quint32> TLostShenQiLogicData::BeginPosition() const { return ConfiguredList(LostShenQi_Start); }
QList<quint32> TLostShenQiLogicData::OverPosition() const { return ConfiguredList(LostShenQi_Exit); }
quint32 TLostShenQiLogicData::LostJadeId() const { return Configured(LostShenQi_Jade); }
quint32 TLostShenQiLogicData::ShenJiFuId() const { return Configured(LostShenQi_Charm); }
quint32 TLostShenQiLogicData::BuyXingDongOneTimeNum() const { return Configured(LostShenQi_ActionsBought); }
quint32 TLostShenQiLogicData::DizozJadeShowLevel() const { return Configured(DizozJade_ShowLevel); }
quint32 TLostShenQiLogicData::DizozJadeOpenLevel() const { return Configured(DizozJade_OpenLevel); }
