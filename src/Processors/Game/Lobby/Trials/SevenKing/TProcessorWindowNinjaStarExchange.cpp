/*
 * Lists the soul exchange rules with what the player holds, and reports the pressed rule through
 * OnExchange. Rules parses the configuration value anew on every call, and UpdateUI reads the
 * balances from the character as it draws. UpdateUI therefore has to run again after the souls
 * change, or the amounts and buttons stay as they were.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorWindowNinjaStarExchange.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Trials/SevenKing/KingSouls.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_SEVENHEROS.h"

// The order of this list matters: OnExchange gets a position in it, not an identifier of the rule.
QList<TSevenKingRule> TProcessorWindowNinjaStarExchange::Rules() {
    return Cells::ListOrEmpty<TSevenKingRule>(ConfigValueOrNone(CONST_CONFIGVALUE::SERVEN_HERO_EXCHANGE_RULE));
}

void TProcessorWindowNinjaStarExchange::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(KingSouls::RESOURCESID_SEVENKING, u"MC_SevenKingExchange"_s);
}

void TProcessorWindowNinjaStarExchange::SkinDispatch(const Skin& skin) {
    FRules = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    FRules->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FRules->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Button<&TProcessorWindowNinjaStarExchange::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWindowNinjaStarExchange::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    UpdateUI();
}

void TProcessorWindowNinjaStarExchange::UpdateUI() {
    if (!FClip) return;
    FRules->Show(Rules(), [this](const TUIList::Row& row, qsizetype index, const TSevenKingRule& rule) {
        const quint32 have = SLogicsCore->Character()->GetKingSoulByType(rule.FromType);
        row.Items(u"MC_From"_s, KingSouls::TAmount{rule.FromType, rule.FromCount}.Items());
        row.Items(u"MC_To"_s, KingSouls::TAmount{rule.ToType, rule.ToCount}.Items());
        // Names are counted from 0 but types from TYPE_First, so type TYPE_First + 2 asks for name
        // 2.
        row.Show(u"TF_From"_s, KingSouls::NameOf(rule.FromType - KingSouls::TYPE_First));
        row.Show(u"TF_To"_s, KingSouls::NameOf(rule.ToType - KingSouls::TYPE_First));
        row.Show(u"TF_Have"_s, STRING_SEVENHEROS::FORMAT_Have.Arg(have));
        // Holding exactly the price is enough: at a FromCount of 10, 9 souls fail the test and 10
        // pass. The index is captured by value because the press comes after this call has
        // returned.
        row.Button(u"BTN_Exchange"_s, have >= rule.FromCount, [this, index] {
            if (OnExchange) OnExchange(quint32(index));
        });
    });
}
