/*
 * Lists what can be forged and what can be raised, and says whether the maze can be entered.
 * UpdateView builds the whole list anew from the character's talismans, the recipe rows and the
 * maze state, so it has to be called after any of them changes. The buttons and the makings do
 * nothing themselves but call the functions that the owner has set. Those must be set before the
 * first click, since an empty std::function throws when it is called.
 */
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQi.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ArtifactRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_LOSTSHENQI.h"

using namespace STRING_LOSTSHENQI;

namespace {
// Also what the heroes wear.
QList<TInventory*> Talismans() {
    TCharacter& player = *SLogicsCore->Character();
    QList<TInventory*> all(player.Treasures().begin(), player.Treasures().end());
    for (THero* hero : player.Heros) {
        // Mounted talismans are kept by slot, and a slot may be empty, so each one is tested.
        TCollectionInventory& worn = hero->TalismansMounted();
        for (qint32 i = 0; i < worn.Capacity(); ++i)
            if (const auto talisman = worn.GetInventoryByIndex(i)) all += talisman.Get();
    }
    return all;
}
} // namespace

void TProcessorLostShenQi::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorLostShenQi;
    TUIPanel::Construct(window, clip);
    FMakings = Create<TMakingList>(this, In().In(u"MC_Makings"_s));
    In().Button<&T::ButtonOnTalisman>(u"Btn_Talisman"_s);
    In().Button<&T::ButtonOnEnter>(u"Btn_Enter"_s, FEnter);
    In().Button<&T::ButtonOnReset>(u"Btn_Reset"_s, FReset);
    In().Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessorLostShenQi::UpdateView() {
    const TLostShenQiLogicData& maze = *SLogicsCore->LostShenQiLogicData();
    const bool runs = maze.CurGameState != 0;
    // Recipes come first, then the artifacts already owned.
    FMakings->Show(Forging() + Raising());
    Show(u"TF_Pieces"_s, FORMAT_Pieces.Arg(maze.LostJadeNum()));
    Show(u"TF_Run"_s, runs                       ? QString(STRING_Runs)
                      : maze.MiGongShenYuCiShu() ? QString(STRING_CanRun)
                                                 : QString(STRING_NoRun));
    // A run under way can be entered again even with no runs left.
    FEnter.SetEnabled(runs || maze.MiGongShenYuCiShu() > 0);
    // No reset can be bought while a run is under way.
    FReset.SetEnabled(!runs);
}

// For each artifact the weakest talisman that is good enough.
QList<TMaking> TProcessorLostShenQi::Forging() {
    QList<TMaking> makings;
    for (const TLostsacredGenerate* recipe : AllRows<TLostsacredGenerate>()) {
        TInventory* chosen = nullptr;
        // Artifacts are passed over, so none is used up to forge another. With a needed level of 6
        // and talismans of level 5, 9 and 7, the one of level 7 is chosen. Between equals the
        // first one found stays, as only a lower level replaces it.
        for (TInventory* talisman : Talismans())
            if (talisman->UpgradingLevel >= recipe->NeedTreasurelevel &&
                !TLostShenQiLogicData::GetIsDizozFaQiById(talisman->IDTemplate) &&
                (!chosen || talisman->UpgradingLevel < chosen->UpgradingLevel))
                chosen = talisman;
        // The talisman is not among the materials. It is named in the note, and its absence makes
        // the forging impossible.
        TMaking making{.Result = recipe->ArtifactId,
                       .Materials = {SLogicsCore->LostShenQiLogicData()->LostJadeId()},
                       .Quantities = {recipe->CostlostItemCount},
                       .Possible = chosen != nullptr,
                       .Button = STRING_Forge};
        making.Note = chosen ? FORMAT_From.Arg(chosen->Name, chosen->UpgradingLevel)
                             : FORMAT_NeedsTalisman.Arg(recipe->NeedTreasurelevel);
        // The button is pressed long after this list was built, so the item is held and tested
        // again at that time. Without a talisman there is nothing to call, and Make stays empty.
        if (chosen)
            making.Make = [this, item = Held<TInventory>(chosen), artifact = recipe->ArtifactId] {
                if (item) MakeBtnFunction(*item, artifact);
            };
        makings += making;
    }
    return makings;
}

QList<TMaking> TProcessorLostShenQi::Raising() {
    QList<TMaking> makings;
    for (TInventory* artifact : Talismans()) {
        if (!TLostShenQiLogicData::GetIsDizozFaQiById(artifact->IDTemplate)) continue;
        const auto levels = AllRows<TLostsacredUpgrade>();
        // The row for the level to be reached holds the costs: an artifact of level 3 looks for
        // its own row with Level 4.
        const auto next = std::ranges::find_if(levels, [&](const TLostsacredUpgrade* level) {
            return level->Itemid == artifact->IDTemplate && level->Level == artifact->UpgradingLevel + 1;
        });
        TMaking making{.Result = artifact->IDTemplate, .Button = STRING_Raise};
        // No row for the next level means that the artifact is at its highest. It stays in the
        // list, but without materials and without an action.
        if (next == levels.end()) {
            making.Note = FORMAT_Highest.Arg(artifact->UpgradingLevel);
            making.Possible = false;
        } else {
            making.Note = FORMAT_Raise.Arg(artifact->UpgradingLevel, (*next)->Level, (*next)->AddValue);
            making.Materials = {TLostShenQiLogicData::ShenQiHeXinId, SLogicsCore->LostShenQiLogicData()->LostJadeId()};
            // The quantities stand in the same order as the materials above.
            making.Quantities = {(*next)->CostItemCount, (*next)->CostlostItemCount};
            making.Make = [this, item = Held<TInventory>(artifact)] {
                if (item) ShengJiBackFunction(*item);
            };
        }
        makings += making;
    }
    return makings;
}
