/*
 * Lists the offers of a tab and lets the player exchange materials for the chosen one. The server
 * says which offers are listed and how many may still be bought; the logics core holds their rows.
 * MakeEquipList turns these into visible rows, Choose marks one and keeps it, and ShowSelected
 * draws its details and materials. A purchase that succeeds asks for the info again, and the
 * answer brings the display up to date.
 */
#include "Processors/Game/Lobby/Shops/Shop/TProcessorWindowShop.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/OwnedItems.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Shops/Shop/ShopPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHOP.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_SHOP;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr double HEIGHT_List = 323, GAP_List = 5;
constexpr int FRAME_Row = 1, FRAME_RowChosen = 4;

// Each material has to be there in full: needing 5 and 2 while owning 5 and 1 gives false. An
// offer without materials is complete, and a missing quantity counts as 0.
bool IsComplete(const TItemMall& offer) {
    for (qsizetype i = 0; i < offer.Materials.size(); ++i)
        if (OwnedItems(offer.Materials[i]) < offer.Quantitys.value(i)) return false;
    return true;
}

QString Limit(quint32 label, qint32 limit, qint32 left) {
    // The limit only says whether there is one; the number shown is what is left. A limit of 10
    // with 3 left shows 3, and a limit of 0 shows the text for no limit.
    return TUtilityString::GetText(label) + u' ' +
           (limit > 0 ? QString::number(left) : TUtilityString::GetText(STRING_NoLimit));
}
} // namespace

void TProcessorWindowShop::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCES_Swf_ID, RESOURCESID_ClassName_Shop);
    FTab = Create<TUITab>(this);
    FTab->OnSwitch = [this](qint32 tab) {
        // Another tab has other offers, so the list starts from the top again.
        FList->SetPosition(0);
        OnTabSwitch(tab);
    };
}

void TProcessorWindowShop::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWindowShop::PacketPerform_SC_NewShop_Info>(PACKETID_SC_NewShop_InfoRet, this);
    FPacketRoutines.Register<&TProcessorWindowShop::PacketPerform_SC_NewShop_Buy>(PACKETID_SC_NewShop_BuyRet, this);
}

// The chosen item, the materials and the rows of the list get their slots here, so the hint works
// the same in all of them.
Ref<TUISlot> TProcessorWindowShop::MakeSlot(TimelineClip* clip) {
    const auto slot = Create<TUISlot>(this, ModuleID());
    slot->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
    slot->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
    slot->SetResource(clip);
    return slot;
}

void TProcessorWindowShop::SkinDispatch(const Skin& skin) {
    const Skin main = skin.In(u"MC_MainUI"_s);
    for (qint32 i = 0; i < CAPACITY_MC_Tabs; ++i) FTab->SetTabByIndex(main.Clip(u"MC_Tabs/MC_Tab_%1"_s.arg(i)), i);
    FList = Create<TScrollBar>(main.Clip(u"MC_List"_s), HEIGHT_List, GAP_List);
    const Skin box = main.In(u"MC_SlotBox"_s);
    FSlot = MakeSlot(box.Clip(u"MC_Slot"_s));
    box.Text(u"TF_Name"_s, FName);
    box.Text(u"TF_Todaybuy"_s, FToday);
    box.Text(u"TF_Maxbuy"_s, FTotal);
    box.Button<&TProcessorWindowShop::OnShowRecruit>(u"BTN_ShowRecruit"_s, FShowRecruit);
    for (int i = 0; i < CAPACITY_MaterialSlot; ++i) {
        const QString name = u"MC_MaterialBox/MC_Material_Slot%1"_s.arg(i);
        TMaterial& material = FMaterials.emplace_back();
        material.Slot = MakeSlot(main.Clip(name + u"/MC_Slot"_s));
        main.In(name).Text(u"TF_NeedNum"_s, material.Count);
    }
    const QString filter = u"BTN_MaterialFilter"_s;
    main.Clip(filter)->On<&TProcessorWindowShop::MaterialFilterOnClick>(Pointer::Click, this);
    main.In(filter).Clip(u"BTN_MaterialFilterSelected"_s, FFilterOn);
    main.In(filter).Clip(u"BTN_MaterialFilterUnSelected"_s, FFilterOff);
    main.Button<&TProcessorWindowShop::onClickPurchase>(u"BTN_Purchase"_s, FPurchase);
    skin.Button<&TProcessorWindowShop::ProcessorClose>(u"BTN_CLOSE"_s);
    ShowFilter();
    SLogicsCore->ShopLogicData()->InitShopData();
}

void TProcessorWindowShop::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The tab control keeps its tab between openings, so the list is built for that one and not
    // for the first.
    OnTabSwitch(FTab->TabIndex());
}

void TProcessorWindowShop::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_NewShop_InfoReq); }

void TProcessorWindowShop::PacketPerform_SC_NewShop_Info(TPacket& packet) {
    const auto info = ReadRecord<TShopInfoPacket>(packet.Data());
    // The model takes the counts even while the window has no skin yet; the identifiers are
    // collected to see whether the list itself has changed.
    QSet<quint32> listed;
    for (const TShopCountPacket& offer : info.Offers) {
        listed += offer.Identifier;
        SLogicsCore->ShopLogicData()->SetValue(offer);
    }
    // Compares and stores in one step. Sets have no order, so the same offers in another sequence
    // count as unchanged.
    const bool changed = listed != std::exchange(FListados, listed);
    if (!FIsResourcesLoadCompleted) return;
    // From {1, 2} to {2, 3} the rows are built anew. With the same identifiers just the counts can
    // have moved, so drawing the chosen offer again is enough and the choice stays.
    if (changed) ShowList(!FCurShopCellData); // what he is about to take isn't exchanged for another thing
    else ShowSelected();
}

// ---- The list

void TProcessorWindowShop::ShowList(bool choose) {
    // The choice is dropped before the rows are built, so an offer that is gone can't stay chosen.
    FCurShopCellData = nullptr;
    MakeEquipList();
    // The first entry may exist and yet be unused, when the new list is empty; its Offer is null
    // then, and ShowSelected empties the details instead.
    if (choose && !FEntries.empty() && FEntries[0].Offer) Choose(FEntries[0].Row.Get());
    else ShowSelected();
}

TProcessorWindowShop::TEntry TProcessorWindowShop::MakeEntry() {
    TEntry entry;
    const auto row = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_EquipSlot);
    // Children are looked up in the row, so it has to be a container; the cast to a reference
    // throws if the class is something else.
    entry.Row = &dynamic_cast<DisplayContainer&>(*row);
    const Skin skin(entry.Row, this);
    skin.Clip(u"MC_Back"_s, entry.Back);
    skin.Text(u"TF_Name"_s, entry.Name);
    entry.Slot = MakeSlot(skin.Clip(u"MC_Slot"_s));
    entry.Row->On<&TProcessorWindowShop::RowOnClick>(Pointer::Click, this);
    return entry;
}

// Rows are kept and used again, since making them is the costly part. With five entries and three
// offers, the first three are filled and listed, and the other two stay in store without an offer.
void TProcessorWindowShop::MakeEquipList() {
    FList->Clear();
    size_t used = 0;
    for (const auto& offer : SLogicsCore->ShopLogicData()->getArrByType(FTab->TabIndex())) {
        const TItemMall& row = *offer->ItemMall;
        // Left out are offers that the server hasn't listed and, with the filter on, those whose
        // materials aren't all there.
        if (!FListados.contains(quint32(row.Identifier())) || (FBHide && !IsComplete(row))) continue;
        if (used == FEntries.size()) FEntries.push_back(MakeEntry());
        // The reference is taken after push_back, which may move the entries.
        TEntry& entry = FEntries[used++];
        const TInventories items = RowItems::Make({row.Itemid}, {quint32(row.Quantity)});
        entry.Offer = offer;
        entry.Slot->SetContext(items.At(0));
        entry.Name->SetText(items.At(0)->Name);
        // A row used again may still look chosen or stand at its former place, so both are reset.
        entry.Back->GoToAndStop(FRAME_Row);
        entry.Row->Move(0, 0);
        FList->AddItem(entry.Row);
    }
    // Unused entries let go of their offers; ShowList relies on this to see that a list is empty.
    for (size_t i = used; i < FEntries.size(); ++i) FEntries[i].Offer = nullptr;
}

void TProcessorWindowShop::RowOnClick(Event& event) { Choose(event.CurrentTarget); }

void TProcessorWindowShop::Choose(const EventTarget* row) {
    // All entries are gone through, not just up to the match, so that the row chosen before loses
    // its mark.
    for (TEntry& entry : FEntries) {
        const bool chosen = entry.Row.Get() == row;
        entry.Back->GoToAndStop(chosen ? FRAME_RowChosen : FRAME_Row);
        if (chosen) FCurShopCellData = entry.Offer;
    }
    ShowSelected();
}

// The chosen offer stays, whether or not the list still has it.
void TProcessorWindowShop::MaterialFilterOnClick() {
    FBHide = !FBHide;
    Stage::Main().ClickCounts();
    ShowFilter();
    MakeEquipList();
}

void TProcessorWindowShop::ShowFilter() {
    FFilterOn->SetVisible(FBHide);
    FFilterOff->SetVisible(!FBHide);
}

// ---- The chosen offer

void TProcessorWindowShop::ShowSelected() {
    const TItemMall* offer = FCurShopCellData ? FCurShopCellData->ItemMall.Get() : nullptr;
    // Without an offer both lists are empty, so the slots, texts and counts below are cleared by
    // the same code that fills them.
    const TInventories item = offer ? RowItems::Make({offer->Itemid}, {quint32(offer->Quantity)}) : TInventories();
    const TInventories materials = offer ? RowItems::Make(offer->Materials, offer->Quantitys) : TInventories();
    FSlot->SetContext(item.At(0));
    FName->SetText(offer ? item.At(0)->Name : QString());
    FToday->SetText(offer ? Limit(STRING_LimitToday, offer->Daybuy, FCurShopCellData->TodayCanBuyCount) : QString());
    FTotal->SetText(offer ? Limit(STRING_LimitTotal, offer->Maxbuy, FCurShopCellData->CanBuyCount) : QString());
    FPurchase.SetEnabled(offer);
    // OnShowRecruit counts on this: it uses the chosen offer without a test and takes whatever
    // isn't a hero for a pet.
    FShowRecruit->SetVisible(offer && offer->Heroid > 0 && (offer->Tpye == TYPE_IS_HERO || offer->Tpye == TYPE_IS_PET));
    for (qint32 i = 0; i < qint32(FMaterials.size()); ++i) {
        const auto material = materials.At(i);
        FMaterials[i].Slot->SetContext(material);
        FMaterials[i].Count->SetVisible(bool(material));
        if (!material) continue;
        const quint32 owned = OwnedItems(material->IDTemplate);
        // Having just enough is green: 5/5 is green, 4/5 is white.
        FMaterials[i].Count->SetColor(QRgb(owned >= material->Quantity ? TEXT_Green_Color : TEXT_White_Color));
        FMaterials[i].Count->SetText(u"%1/%2"_s.arg(owned).arg(material->Quantity));
    }
}

void TProcessorWindowShop::OnShowRecruit() {
    const TItemMall& offer = *FCurShopCellData->ItemMall;
    if (offer.Tpye == TYPE_IS_HERO) FPreviews.ShowHero(Parent(), quint32(offer.Heroid));
    else FPreviews.ShowPet(Parent(), quint32(offer.Heroid));
}

void TProcessorWindowShop::onClickPurchase() {
    if (!FCurShopCellData) return;
    // The request names the offer alone; its count keeps the default of 1, so a click buys one.
    SNetworkCore->PacketSendOnce(PACKETID_CS_NewShop_BuyReq,
                                 TShopBuyRequest{quint32(FCurShopCellData->ItemMall->Identifier())});
}

void TProcessorWindowShop::PacketPerform_SC_NewShop_Buy(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(TUtilityString::GetText(STRING_Bought));
    // What is left to buy has changed, so the info is asked for again; its handler then refreshes
    // the display.
    SNetworkCore->PacketSend(PACKETID_CS_NewShop_InfoReq);
}
