/*
 * Fills a tabbed workbench for jades. The base class asks for the tabs, the items of the open tab
 * and a description of the picked item with its choices and buttons; a pressed button comes back
 * to Perform(), which sends the request. Results arrive later as packets and are shown as texts.
 * The experience and unlock state of master stones travel apart from that: GetInfo() asks for them
 * on opening and after the answers that may change them, and the reply is written into the
 * character's own jade objects.
 */
#include "Processors/Game/Lobby/Jade/TProcessorJade.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_JADE.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace STRING_JADE;

namespace {
constexpr quint32 RESOURCESID_JADE = 0x07000046;
constexpr quint32 JADES_Combined = 3; // become one
constexpr quint32 RESULT_Full = 1360; // the stone has taken what it can: the rest of the answer holds
constexpr quint32 TEXT_ConfirmDevour = 70107008, TEXT_ConfirmForge = 70107009;
enum { QUESTION_Devour, QUESTION_Forge };
// The values are the positions of the buttons in DescribeMasterStone(), so both must keep the same
// order. The value is also sent as Kind when a stone devours.
enum { ACTION_Devour, ACTION_DevourGold, ACTION_Unlock, ACTION_Forge };

// Tells the server where an inlaid jade sits, by comparing pointers along the stones of its
// equipment. The jade must really be set in a piece and be listed there: the holder is
// dereferenced at once, and the search ends only at a match.
TJadeUnmountRequest PlaceOf(const TInventory& jade, quint32 hero) {
    const TEquipment& holder = *jade.EquipmentDeJade.Get();
    TJadeUnmountRequest place{{hero, holder}};
    while (holder.GiftedStoneItems.GetGiftedStoneByIndex(place.Place).Get() != &jade) ++place.Place;
    return place;
}

// The way back from PlaceOf(): turns hero, equipment and place into the local jade. HeroID 0 means
// that no hero wears the piece, so it is sought among the character's own equipment. Gives null if
// the hero or the piece is no longer there.
Ptr<TInventory> Find(const TMasterStones::TInlaid& stone) {
    TCharacter& character = *SLogicsCore->Character();
    const auto& [high, low] = stone.Equipment;
    Ptr<TInventory> holder;
    if (!stone.HeroID) holder = character.Equipments().GetInventoryByIdentifier(high, low);
    else if (const auto hero = character.Heros.GetHeroByIdentifier(stone.HeroID))
        holder = hero->EquipmentsMounted().GetInventoryByIdentifier(high, low);
    if (!holder) return nullptr;
    return dynamic_cast<TEquipment&>(*holder).GiftedStoneItems.GetGiftedStoneByIndex(stone.Place).Get();
}
} // namespace

void TProcessorJade::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_JADE, u"MC_Jade"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Jade);
}

void TProcessorJade::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    using T = TProcessorJade;
    // Mounting and unmounting share a handler, as do levelling up and unlocking, since their
    // answers are read alike.
    FPacketRoutines.Register<&T::PerformPacket_SC_JadeCombine>(PACKETID_SC_JadeCombine, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_JadeMounted>(PACKETID_SC_JadeEquipMount, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_JadeMounted>(PACKETID_SC_JadeEquipUnMount, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_OneKeyJadeHeCheng>(PACKETID_SC_OneKeyJadeHeCheng, this);
    FPacketRoutines.Register<&T::PerformPacket_S2C_GetInfo>(PACKETID_S2C_MASTER_STONE_Get_Info, this);
    FPacketRoutines.Register<&T::PerformPacket_S2C_ForgeStone>(PACKETID_S2C_MASTER_STONE_Forge_Stone, this);
    FPacketRoutines.Register<&T::PerformPacket_S2C_LevelUp>(PACKETID_S2C_MASTER_STONE_Level_Up, this);
    FPacketRoutines.Register<&T::PerformPacket_S2C_LevelUp>(PACKETID_S2C_MASTER_STONE_Unlock, this);
}

void TProcessorJade::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    // The stones' state may be old by now; the answer updates it in PerformPacket_S2C_GetInfo().
    GetInfo();
}

void TProcessorJade::GetInfo() { SNetworkCore->PacketSend(PACKETID_C2S_MASTER_STONE_Get_Info); }

// ---- the tabs

QStringList TProcessorJade::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

QList<TInventory*> TProcessorJade::Items() {
    if (Tab() == TAB_Combine) return ItemsOf(CATEGORY_Gem);
    if (Tab() == TAB_MasterStone) return MasterStones();
    // Both remaining tabs list equipment. Mounting keeps full pieces too, and Describe() then
    // offers them no button; unmounting drops those without a stone, so that there is something to
    // choose.
    QList<TInventory*> pieces = ItemsOf(CATEGORY_Equipment);
    if (Tab() == TAB_Unmount)
        pieces.removeIf([](TInventory* item) { return !dynamic_cast<TEquipment&>(*item).GiftedStoneItems.Count(); });
    return pieces;
}

// Gathers inlaid stones first, then loose ones. The inlaid ones have to be reached through their
// equipment, as they are not taken from the gem category.
QList<TInventory*> TProcessorJade::MasterStones() const {
    QList<TInventory*> stones;
    for (TInventory* item : ItemsOf(CATEGORY_Equipment))
        for (TAppliance* jade : dynamic_cast<TEquipment&>(*item).GiftedStoneItems) stones += jade;
    stones += ItemsOf(CATEGORY_Gem);
    // Filtering comes last so that one test covers both sources.
    stones.removeIf([](const TInventory* jade) { return !TLostShenQiLogicData::GetBooJade(jade->IDTemplate); });
    return stones;
}

TProcessorWorkbench::TWork TProcessorJade::Describe(TInventory& item) {
    if (Tab() == TAB_Combine) return DescribeCombine(item);
    if (Tab() == TAB_MasterStone) return DescribeMasterStone(item);
    const auto& piece = dynamic_cast<TEquipment&>(item);
    // Holes come from two counts: with 2 of its own and 1 from expansion, a piece holding one jade
    // shows 1/3.
    const auto holes = qint32(piece.HoleCount) + piece.ExpandHoleCount;
    TWork work{.Details = Line(STRING_Holes, u"%1/%2"_s.arg(piece.GiftedStoneItems.Count()).arg(holes))};
    for (const TAppliance* jade : piece.GiftedStoneItems) work.Details += Line(jade->Name, jade->Description);
    if (Tab() == TAB_Mount) {
        // A full piece shows its details only, without choices or buttons.
        if (piece.GiftedStoneItems.Count() >= holes) return work;
        work.ChoicesCaption = STRING_WhichToMount;
        for (TInventory* jade : SLogicsCore->Character()->Gems()) work.Choices += TPart{jade};
        // No jade, no button: Perform() dereferences the choice and relies on there being one.
        if (!work.Choices.isEmpty()) work.Actions = {{STRING_Mount}};
    } else {
        work.ChoicesCaption = STRING_WhichToUnmount;
        for (TAppliance* jade : piece.GiftedStoneItems) work.Choices += TPart{jade};
        // Perform() tells the two apart by position: 0 takes out the chosen jade, the other
        // empties the piece.
        work.Actions = {{STRING_Unmount}, {STRING_UnmountAll}};
    }
    return work;
}

TProcessorWorkbench::TWork TProcessorJade::DescribeCombine(const TInventory& jade) {
    TWork work{.Details = jade.Description};
    const auto row = FindRow<TBaseStone>(jade.IDTemplate);
    // A jade without a row, or with NextId 0, is the end of its line and gets its description
    // only.
    if (!row || !row->NextId) return work;
    work.ChoicesCaption = STRING_Becomes;
    // The choice names a template and has no item behind it, because the better jade does not
    // exist yet. Perform() therefore handles this tab before it looks at the chosen item.
    work.Choices = {{nullptr, row->NextId, 1}};
    work.Needs = {{nullptr, jade.IDTemplate, JADES_Combined}};
    work.Actions = {{STRING_Combine}, {.Caption = STRING_CombineAll, .Free = true}};
    return work;
}

// The jade must have a TMasterStone row, which is read unchecked. The experience shown is what the
// last GetInfo() answer left in the jade, so 40 of a needed 100 reads 40/100.
TProcessorWorkbench::TWork TProcessorJade::DescribeMasterStone(const TInventory& jade) {
    const auto row = FindRow<TMasterStone>(jade.IDTemplate);
    TWork work{.Details = Line(STRING_Level, QString::number(row->Level)) +
                          Line(STRING_Experience, u"%1/%2"_s.arg(jade.CurJadeExp).arg(row->NeedExp))};
    work.ChoicesCaption = STRING_Materials;
    // Materials are loose gems that are worth some experience when devoured; the stone itself is
    // left out, since it may be a loose gem too.
    for (TInventory* material : SLogicsCore->Character()->Gems())
        if (material != &jade && TLostShenQiLogicData::GetTunShiExpById(material->IDTemplate))
            work.Choices += TPart{material};
    // Even unlocking and forging need a material on the list, because PerformMasterStone() reads
    // it whatever the action.
    if (!work.Choices.isEmpty()) work.Actions = {{STRING_Devour}, {STRING_DevourGold}, {STRING_Unlock}, {STRING_Forge}};
    return work;
}

// Sends the request for the pressed button. The action is the button's position in the list that
// Describe() gave for this tab, so a change of order there must be followed here.
void TProcessorJade::Perform(TInventory& item, qint32 action) {
    if (Tab() == TAB_Combine) {
        if (action == 0)
            return SNetworkCore->PacketSend(PACKETID_CS_JadeCombine, TJadeCombineRequest{0, item, JADES_Combined});
        // Combining everything goes by attribute and not by this one jade. The row is certain to
        // exist, as DescribeCombine() offers no button without it.
        const auto attribute = quint8(FindRow<TBaseStone>(item.IDTemplate)->AddType);
        return SNetworkCore->PacketSend(PACKETID_CS_OneKeyJadeHeCheng, TJadeCombineAllRequest{attribute});
    }
    const TInventory* chosen = Choice()->Item;
    if (Tab() == TAB_MasterStone) return PerformMasterStone(item, chosen, action);
    // A piece that nobody wears is sent with hero 0, which Find() reads in the same way.
    const auto wearer = Wearer(item);
    const TJadeHolder holder{wearer ? wearer->Identifier() : 0, item};
    if (Tab() == TAB_Mount)
        return SNetworkCore->PacketSend(PACKETID_CS_JadeEquipMount, TJadeMountRequest{holder, *chosen});
    if (action == 0) return SNetworkCore->PacketSend(PACKETID_CS_JadeEquipUnMount, PlaceOf(*chosen, holder.HeroID));
    SNetworkCore->PacketSend(PACKETID_CS_OneKeyJadeEquipUnMount, holder);
}

// Addresses the stone in one of two ways, then sends at once or after a confirmation, depending on
// the action.
void TProcessorJade::PerformMasterStone(const TInventory& jade, const TInventory* material, qint32 action) {
    const auto wearer = Wearer(jade);
    TMasterStoneLevelUp request;
    // An inlaid stone is named by hero, equipment and place, a loose one by its own identifier.
    // The half that does not apply keeps its initial value.
    if (jade.EquipmentDeJade.Get()) request.Inlaid = PlaceOf(jade, wearer ? wearer->Identifier() : 0);
    else request.Jade = jade;
    request.Material = *material;
    request.Kind = quint8(action);
    // Captures by value: after a confirmation it may run when this method has long returned, and
    // the local request is gone.
    const auto devour = [=] { SNetworkCore->PacketSend(PACKETID_C2S_MASTER_STONE_Level_Up, request); };
    switch (action) {
    case ACTION_Devour:
        return devour();
    case ACTION_DevourGold:
        // Both questions share FConfirm and want the box differently, so it is set before each of
        // them.
        FConfirm->SetCheckBox(true);
        return FConfirm->Ask(QUESTION_Devour,
                             TUtilityString::Format(TUtilityString::GetText(TEXT_ConfirmDevour),
                                                    TLostShenQiLogicData::GetTunShiCostById(material->IDTemplate)),
                             devour);
    case ACTION_Unlock:
        // Unlocking sends only the key part of the request, without the rest of the level-up
        // fields.
        return SNetworkCore->PacketSend(PACKETID_C2S_MASTER_STONE_Unlock, static_cast<TMasterStoneKey&>(request));
    case ACTION_Forge:
        FConfirm->SetCheckBox(false); // always asks
        // Copied out before the question, so that the answer forges the stone that was picked when
        // he was asked.
        const TMasterStoneForge forge{request.Jade, 0, request.Inlaid.Equipment, request.Inlaid.Place};
        return FConfirm->Ask(QUESTION_Forge,
                             TUtilityString::Format(TUtilityString::GetText(TEXT_ConfirmForge),
                                                    TLostShenQiLogicData::GetJinJieCostById(jade.IDTemplate),
                                                    material->Name),
                             [=] { SNetworkCore->PacketSend(PACKETID_C2S_MASTER_STONE_Forge_Stone, forge); });
    }
}

// ---- the answers

void TProcessorJade::PerformPacket_SC_JadeCombine(TPacket& packet) {
    // The result is a single byte here, while the level-up answer brings four; reading the wrong
    // width would spoil the code.
    const auto result = packet.Read<quint8>();
    if (result) return EffectGenerateTextByErrorCode(result);
    EffectGenerateText(STRING_Done);
}

void TProcessorJade::PerformPacket_SC_JadeMounted(TPacket& packet) {
    // The answer has the layout of a combining one. The state is asked for again whatever the
    // result.
    PerformPacket_SC_JadeCombine(packet);
    GetInfo();
}

void TProcessorJade::PerformPacket_SC_OneKeyJadeHeCheng(TPacket& packet) { PerformPacket_SC_JadeCombine(packet); }

void TProcessorJade::PerformPacket_S2C_GetInfo(TPacket& packet) {
    const auto stones = packet.Read<TMasterStones>();
    // Only experience and unlock are overwritten; the rest of the jade stays as it is.
    const auto apply = [](Ptr<TInventory> jade, const TMasterStoneState& state) {
        if (!jade) return; // it went away meanwhile
        jade->CurJadeExp = state.Experience;
        jade->CurUnlock = state.Unlock;
    };
    // Loose stones are found by their own identifiers, inlaid ones through the piece that holds
    // them.
    for (const auto& stone : stones.Loose)
        apply(SLogicsCore->Character()->Gems().GetInventoryByIdentifier(stone.Identifier0, stone.Identifier1), stone);
    for (const auto& stone : stones.Inlaid) apply(Find(stone), stone);
}

void TProcessorJade::PerformPacket_S2C_ForgeStone(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_Forged);
    GetInfo();
}

// Also of an unlocking, which brings no experience. After an error, too, the window goes back to what the server knows.
void TProcessorJade::PerformPacket_S2C_LevelUp(TPacket& packet) {
    const auto result = packet.Read<quint32>();
    if (result) EffectGenerateTextByErrorCode(result);
    // The gain is read only if bytes are left. An answer that holds nothing but result 0 ends here
    // without a text, while RESULT_Full shows its error text and then the gain.
    if ((result == 0 || result == RESULT_Full) && packet.Data().BytesAvailable())
        EffectGenerateText(FORMAT_Gained.Arg(packet.Read<quint32>()));
    GetInfo();
}
