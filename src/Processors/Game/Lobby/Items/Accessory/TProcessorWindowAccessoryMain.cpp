/*
 * Turns the chosen accessory and tab into a description of the work, then sends that work to the
 * server and stores the answer. Describe and Perform both branch on Tab(), so the price shown on a
 * tab and the request it sends have to be kept in step. The prices come from local constants and
 * tables; the requests carry just the item and, on two of the tabs, whether gold is used. Answers
 * arrive later, so the accessory is held until then.
 */
#include "Processors/Game/Lobby/Items/Accessory/TProcessorWindowAccessoryMain.h"

#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_ACCESSORY.h"

using namespace STRING_ACCESSORY;

namespace {
constexpr quint32 INTENSITY_ResourceId = 0x07000042;
}

void TProcessorWindowAccessoryMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, INTENSITY_ResourceId, u"MC_Accessory"_s);
    SetUIModuleID(CONST_MODULES::MODULE_AccessoryLing);
}

QStringList TProcessorWindowAccessoryMain::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

// The cast throws on an item that is no TEquipment; Items() offers the accessories category alone.
// The offered attributes are passed on just when this item is the one last changed, otherwise an
// empty list goes in.
TProcessorWorkbench::TWork TProcessorWindowAccessoryMain::Describe(TInventory& item) {
    const auto& accessory = dynamic_cast<TEquipment&>(item);
    if (Tab() == TAB_Intensity) return DescribeIntensity(accessory);
    if (Tab() == TAB_LingZhu) return DescribeBead(accessory);
    TWork work =
        DescribeAttributes(accessory, FChanged.Get() == &item ? FOffered.Attributes : QList<TAppendAttributePacket>());
    work.Options.clear();
    // Without actions there is nothing to change, so the work goes back with no price on it.
    if (work.Actions.isEmpty()) return work;
    work.Actions = {{STRING_Change}};
    work.Silver = CONST_ACCESSORY::SILVER_Change;
    return work;
}

TProcessorWorkbench::TWork TProcessorWindowAccessoryMain::DescribeBead(const TEquipment& accessory) const {
    TWork work{.Details = STRING_BeadHint};
    if (accessory.EnchantValue) work.Details += u'\n' + Line(STRING_Bead, u"+%1"_s.arg(accessory.EnchantValue));
    work.Options = {FORMAT_BetterBead.Arg(CONST_ACCESSORY::GOLD_Bead)};
    work.Actions = {{STRING_SetBead}};
    // Gold is set on the action and silver on the work, and one of them stays unset: 20 gold with
    // the option ticked, 2000 silver without.
    if (Option(0)) work.Actions[0].Gold = CONST_ACCESSORY::GOLD_Bead;
    else work.Silver = CONST_ACCESSORY::SILVER_Bead;
    return work;
}

// AddValue is the whole gain at a level, not a step: with a basis of 100 and rows of 20 for level
// 2 and 35 for level 3, an accessory at level 2 shows 120 and 135. The row of the current level
// has to come before that of the next, because the next one ends the search.
TProcessorWorkbench::TWork TProcessorWindowAccessoryMain::DescribeIntensity(const TEquipment& accessory) const {
    const quint32 level = accessory.UpgradingLevel;
    quint32 value = accessory.BasisProperty;
    for (const TOrnamentBuildConsume* row : AllRows<TOrnamentBuildConsume>()) {
        if (row->AccessoryId != accessory.IDTemplate) continue;
        if (row->AccessoryLevel == level) value += quint32(row->AddValue);
        if (row->AccessoryLevel != level + 1) continue;
        TWork work{.Details = Line(STRING_Level, QString::number(level), QString::number(level + 1)) +
                              Line(STRING_MainAttribute, QString::number(value),
                                   QString::number(accessory.BasisProperty + quint32(row->AddValue)))};
        work.LevelMost = Highest(&TOrnamentBuildConsume::AccessoryLevel,
                                 [&](const auto& each) { return each.AccessoryId == accessory.IDTemplate; });
        // Needs of 3 and 2 pieces make 25 gold at 5 per material. Entries missing from a cost
        // count as 0.
        quint32 gold = 0;
        for (const QStringList& cost : row->ItemsArr) {
            work.Needs += TPart{nullptr, cost.value(0).toUInt(), cost.value(1).toUInt()};
            gold += work.Needs.last().Quantity * CONST_ACCESSORY::GOLD_PerMaterial;
        }
        work.Options = {FORMAT_NoMaterials.Arg(gold)};
        work.Actions = {{STRING_Intensify}};
        if (!Option(0)) return work;
        // The gold was summed from these needs, so they can be dropped only now.
        work.Needs.clear();
        work.Actions[0].Gold = gold;
        return work;
    }
    // No row for the next level means that the top is reached; the work has no actions then.
    return {.Details = Line(STRING_Level, QString::number(level)) + STRING_Max};
}

void TProcessorWindowAccessoryMain::Perform(TInventory& item, qint32) {
    const TAccessoryRequest request{item, quint8(Option(0))};
    const Held<TInventory> accessory = &item;
    if (Tab() == TAB_Intensity) {
        Request(Accessory::Intensify, request, [=, this](quint32 level) {
            accessory->UpgradingLevel = level;
            Worked(*accessory);
        });
    } else if (Tab() == TAB_LingZhu) {
        Request(Accessory::SetBead, request, [=, this](quint32 strength) {
            dynamic_cast<TEquipment&>(*accessory).EnchantValue = qint32(strength);
            Worked(*accessory);
            EffectGenerateText(STRING_MoutedLingZhusucceed);
        });
    } else {
        Request(Accessory::Change, item, [=, this](const TRefinedAttributes& offered) {
            // The accessory's own attributes stay as they are. The offer is kept beside it for
            // Describe, and replaces that of an earlier accessory.
            FChanged = accessory;
            FOffered = offered;
            Worked(*accessory);
            EffectGenerateText(STRING_MoutedChangeSucceed);
        });
    }
}
