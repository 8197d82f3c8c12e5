/*
 * Shows a list of exchanges, one row for each entry of a configuration value, with cost, gain and
 * the amount owned. The owner sets the callbacks and calls Update whenever the amounts may have
 * changed; the panel itself sends nothing.
 */
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorProofChange.h"

#include "Logics/Characters/OwnedItems.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_TREASUREMAP.h"

namespace {
constexpr double HEIGHT_List = 256;
} // namespace

void TProcessorProofChange::Construct(TUIComponent* window, DisplayContainer* clip, quint32 configuration) {
    TUIPanel::Construct(window, clip);
    FConfiguration = configuration;
    FList = Create<TUIList>(this, In().Clip(u"mc_list"_s), u"MC_TreasureProof"_s, HEIGHT_List);
    // Calls through the member at hover time, so the owner can set OnItemOver after Construct.
    FList->OnItemOver = [this](TInventory& item) { OnItemOver(item); };
    FList->OnItemOut = [this] { OnItemOut(); };
    SetVisible(false);
}

void TProcessorProofChange::Update() {
    FList->Show(ConfigValueOrNone(FConfiguration).AsList(),
                [this](const TUIList::Row& row, qsizetype index, const Value& entry) {
                    // An entry is item, cost, gained item. With a cost of 3, owning 2 disables the
                    // button and owning 3 enables it.
                    const quint32 cost = entry[1].ToUInt();
                    const quint32 owned = OwnedItems(entry[0].ToUInt());
                    row.Items(u"MC_Cost"_s, RowItems::Make({entry[0].ToUInt()}, {cost}));
                    row.Items(u"MC_Gain"_s, RowItems::Make({entry[2].ToUInt()}, {1}));
                    row.Show(u"TF_Owned"_s, STRING_TREASUREMAP::FORMAT_Owned.Arg(owned));
                    row.Button(u"Btn_Change"_s, owned >= cost, [=, this] { OnChange(quint32(index)); });
                });
}
