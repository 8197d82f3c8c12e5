/*
 * Lets the player wear, upgrade and refine medals, with one tab for each. Describe builds the
 * details, costs and actions for the current tab, and Perform sends the matching request. The
 * answer to a refining is stored in FRefined and FOffered, and Describe passes its attributes on
 * when it comes to that medal again.
 */
#include "Processors/Game/Lobby/Items/Medal/TProcessorMedal.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_SMITHY.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_SMITHY;

namespace {
constexpr quint32 RESOURCES_ID_Swf = 0x0700005F;
}

void TProcessorMedal::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCES_ID_Swf, u"MC_Medal"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Medal);
}

void TProcessorMedal::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170100);
}

void TProcessorMedal::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    // Set after the base has mounted, so each mounting starts on the wearing tab, whatever was
    // open before.
    SetTab(TAB_Equip);
}

// The order must follow the TAB_ values, as Tab() is compared with them.
QStringList TProcessorMedal::Tabs() const { return {STRING_Mount, STRING_Upgrade, STRING_Refine}; }
QString TProcessorMedal::Nothing() const { return STRING_NoMedals; }

TProcessorWorkbench::TWork TProcessorMedal::Describe(TInventory& item) {
    if (Tab() == TAB_Equip) return DescribeWear(item);
    if (Tab() == TAB_Upgrade) return DescribeUpgrade(item);
    // The stored attributes belong to the medal refined last; for another one the list stays
    // empty.
    const bool refined = FRefined.Get() == &item;
    TWork work = DescribeAttributes(dynamic_cast<TEquipment&>(item),
                                    refined ? FOffered.Attributes : QList<TAppendAttributePacket>());
    // With no action to offer there is nothing to pay for, so the hint and the material are left
    // out.
    if (work.Actions.isEmpty()) return work;
    work.Details += STRING_RefineHint;
    work.Needs = {{nullptr, Configured(Rune_RefinedMaterial), Configured(Rune_RefinedMaterialCount)}};
    return work;
}

TProcessorWorkbench::TWork TProcessorMedal::DescribeUpgrade(const TInventory& medal) {
    const quint32 level = medal.UpgradingLevel;
    for (const TRuneEnchantValue* row : AllRows<TRuneEnchantValue>()) {
        // Rows are keyed by the level they lead to: a medal at 3 takes the row for 4, with its
        // bonuses and its stones. Without such a row the loop runs out and the medal is at its
        // maximum.
        if (quint32(row->Level) != level + 1) continue;
        TWork work{.Details = Line(STRING_Level, QString::number(level), QString::number(level + 1)) +
                              Line(STRING_MainAttribute, u"+%1"_s.arg(row->Mainattribute)) +
                              Line(STRING_OtherAttributes, u"+%1"_s.arg(row->Assattribute))};
        work.Needs = {{nullptr, quint32(row->EnchantStone), quint32(row->EnchantStoneNum)}};
        work.Actions = {{STRING_Upgrade}};
        work.LevelMost = Highest(&TRuneEnchantValue::Level, [](const auto&) { return true; });
        return work;
    }
    return {.Details = Line(STRING_Level, QString::number(level)) + STRING_Max};
}

void TProcessorMedal::Perform(TInventory& item, qint32) {
    if (Tab() == TAB_Equip) return PerformWear(item);
    // The callbacks hold the medal itself, as another may be selected when the answer comes.
    const Held<TInventory> medal = &item;
    if (Tab() == TAB_Upgrade)
        return Request(Medal::Upgrade, item, [=, this] {
            Worked(*medal);
            EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::TALISMAN_STRING_01));
        });
    // A negative place stands for all attributes and is sent as KIND_All with Place 0; place 2
    // goes out as KIND_One with Place 2.
    const qint32 place = OnlyOption();
    Request(Medal::Refine,
            {item, place < 0 ? TRefineRequest::KIND_All : TRefineRequest::KIND_One, quint32(std::max(place, 0))},
            [=, this](const TRefinedAttributes& offered) {
                FRefined = medal;
                FOffered = offered;
                Worked(*medal);
            });
}
