/*
 * Implements two workbenches for equipment: one makes a piece from a recipe, the other advances a
 * single given piece. Each sends its request as a result of Perform and handles the answer in a
 * packet routine that PacketRegisterRoutines has registered. The first remembers the recipe
 * between request and answer; the second asks the player to confirm before anything is sent, and
 * works on FContext throughout.
 */
#include "Processors/Game/Lobby/MakeEquip/TProcessorMakeEquip.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_SMITHY.h"

using namespace CONST_NETWORK;
using namespace STRING_SMITHY;

namespace {
constexpr quint32 RESOURCESID_EQUIP = 0x07000037, RESOURCESID_EQUIPADVANCED = 0x07000036;
enum { QUESTION_Advance };
} // namespace

void TProcessorMakeEquip::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_EQUIP, u"MC_MakeEquip"_s);
    SetUIModuleID(CONST_MODULES::MODULE_MakeEquip);
}

void TProcessorMakeEquip::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorMakeEquip::PerformPacket_SC_Equip_Make>(PACKETID_SC_Equip_Make, this);
}

void TProcessorMakeEquip::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_MakeEquip);
}

void TProcessorMakeEquip::Perform(TInventory& item, qint32) {
    // Only a status is read from the answer, so the recipe has to be remembered here. Another
    // request before the answer replaces it.
    FMade = &item;
    SNetworkCore->PacketSend(PACKETID_CS_Equip_Make, item.IDTemplate);
}

// The smithy gets the same answer, and tells the player.
void TProcessorMakeEquip::PerformPacket_SC_Equip_Make(TPacket& packet) {
    // Taken out before the status is read, so a failure also clears it and a later answer cannot
    // show an old recipe. Status 0 means success.
    const Held<TInventory> made = std::exchange(FMade, nullptr);
    if (packet.Read<quint32>() == 0 && made) ShowAcquired(*made);
}

void TProcessorEquipAdvanced::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_EQUIPADVANCED, u"MC_MakeEquipAdv"_s);
    SetUIModuleID(CONST_MODULES::MODULE_MakeEquipAdv);
}

void TProcessorEquipAdvanced::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorEquipAdvanced::PerformPacket_SC_Equip_Advanced>(PACKETID_SC_Equip_Advanced,
                                                                                        this);
}

QList<TInventory*> TProcessorEquipAdvanced::Items() {
    // One item at most; without a context the list is empty.
    return FContext ? QList<TInventory*>{FContext.Get()} : QList<TInventory*>();
}

// The smithy casts the epic ones.
TProcessorWorkbench::TWork TProcessorEquipAdvanced::Describe(TInventory& item) {
    const auto row = FindRow<TEquipUpgrade>(item.IDTemplate);
    // A missing row and an epic one end alike: a work with nothing but the STRING_Max text filled
    // in.
    return row && row->IsEpic == 0 ? DescribeUpgrade(item, STRING_Advance) : TWork{.Details = STRING_Max};
}

void TProcessorEquipAdvanced::Perform(TInventory& item, qint32) {
    // Cleared before each question, so that an earlier tick does not carry over.
    FConfirm->SetCheckBox(false);
    // The lambda holds a key made now instead of a reference to the item, so the answer to the
    // question does not depend on the item still being there.
    FConfirm->Ask(QUESTION_Advance, FORMAT_ConfirmAdvance.Arg(item.Name),
                  [key = TInventoryKey(item)] { SNetworkCore->PacketSend(PACKETID_CS_Equip_Advanced, key); });
}

void TProcessorEquipAdvanced::PerformPacket_SC_Equip_Advanced(TPacket& packet) {
    // A failure leaves the window open with its piece. The answer may also arrive after the player
    // has closed it, hence the look at Visible further down.
    if (!Succeeded(packet)) return;
    if (FContext) ShowAcquired(*FContext);
    if (Visible()) ProcessorClose(); // the piece is another one now
}
