/*
 * Makes new equipment from recipes and turns one given piece into a better one. Both windows sit
 * on TProcessorWorkbench: Construct picks the skin and the module, Items and Describe supply what
 * can be worked on, and Perform sends the request. The advancement window needs its context set
 * first, and asks the player to confirm before it sends.
 */
#include "Processors/Game/Lobby/Items/MakeEquip/TProcessorMakeEquip.h"

#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Processors/Game/Lobby/Items/Smithy/SmithyPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_SMITHY.h"

using namespace STRING_SMITHY;

namespace {
constexpr quint32 RESOURCESID_EQUIP = 0x07000037, RESOURCESID_EQUIPADVANCED = 0x07000036;
enum { QUESTION_Advance };
} // namespace

void TProcessorMakeEquip::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_EQUIP, u"MC_MakeEquip"_s);
    SetUIModuleID(CONST_MODULES::MODULE_MakeEquip);
}

void TProcessorMakeEquip::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_MakeEquip);
}

// The smithy gets the same answer, and tells the player.
void TProcessorMakeEquip::Perform(TInventory& item, qint32) {
    // Make hands over its result even when the attempt failed, so the piece is shown as acquired
    // only on 0; a 1, for example, is bad luck.
    Request(Smithy::Make, item.IDTemplate, [this, made = Held<TInventory>(&item)](quint32 result) {
        if (result == 0) ShowAcquired(*made);
    });
}

void TProcessorEquipAdvanced::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_EQUIPADVANCED, u"MC_MakeEquipAdv"_s);
    SetUIModuleID(CONST_MODULES::MODULE_MakeEquipAdv);
}

QList<TInventory*> TProcessorEquipAdvanced::Items() {
    return FContext ? QList<TInventory*>{FContext.Get()} : QList<TInventory*>();
}

QString TProcessorEquipAdvanced::Nothing() const { return STRING_NoPiece; }

// The smithy casts the epic ones.
TProcessorWorkbench::TWork TProcessorEquipAdvanced::Describe(TInventory& item) {
    // A piece without an upgrade row, or with an epic one, gets just the text for the maximum.
    const auto row = FindRow<TEquipUpgrade>(item.IDTemplate);
    return row && row->IsEpic == 0 ? DescribeUpgrade(item, STRING_Advance) : TWork{.Details = STRING_Max};
}

void TProcessorEquipAdvanced::Perform(TInventory& item, qint32) {
    FConfirm->SetCheckBox(false);
    // The piece is captured before the question, so the request is for the one he was asked about.
    FConfirm->Ask(QUESTION_Advance, FORMAT_ConfirmAdvance.Arg(item.Name), [this, piece = Held<TInventory>(&item)] {
        Request(Smithy::Advance, *piece, [=, this] {
            Worked(*piece);
            ShowAcquired(*piece);
            // The player may have closed the window while the answer was on its way.
            if (Visible()) ProcessorClose(); // the piece is another one now
        });
    });
}
