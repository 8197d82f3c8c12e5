/*
 * Shows the goods of the old mall by tab and page, and carries out purchases for itself and for
 * other windows. Mounting reads the table into FInventorySamples; a tab switch filters that into
 * FShown, and ShowPage() lays one page of FShown over the cells. A click only hands the sample to
 * the purchase dialog. The purchase itself starts in ProcessorMallOnBuy() and ends in
 * PacketPerform_SC_Buy(), with FOnMallBuy remembering between the two who waits for which result.
 */
#include "Processors/Game/Lobby/Shops/Mall/TProcessorMall.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Daily/SignIn/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Processors/Game/Lobby/Shops/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shops/Mall/MallSamples.h"
#include "Resources/Constants/CONST_MALL.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_TAVERN.h"

using namespace CONST_MALL;
using namespace CONST_NETWORK;

namespace {
// Frames of the mark on a cell, as GoToAndStop() takes them in ShowPage().
constexpr int FRAME_New = 1, FRAME_Hot = 2;
} // namespace

void TProcessorMall::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_OldMall);
    SetLooks(RESOURCESID_SWF_MALL, RESOURCE_ClassName_MC_Mall);
    FTab = Create<TUITab>(this);
    FTab->OnSwitch = Bind<&TProcessorMall::TabOnSwitch>(this);
    FPage = Create<TUIPage>(this);
    FPage->OnChangePage = Bind<&TProcessorMall::PageOnChange>(this);
}

void TProcessorMall::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorMall::PacketPerform_SC_Buy>(PACKETID_SC_Mall_Buy, this);
}

// The skin decides how many tabs and cells there are: names are tried from 0 until one is missing.
// MC_Item_0 to MC_Item_7 give eight cells, but a gap at 3 would end the count at three.
void TProcessorMall::SkinDispatch(const Skin& skin) {
    for (qint32 i = 0; skin.Has(u"MC_Tab_%1"_s.arg(i)); ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    for (int i = 0; skin.Has(u"MC_Item_%1"_s.arg(i)); ++i) {
        const Skin cell = skin.In(u"MC_Item_"_s, i);
        TCell& made = FCells.emplace_back();
        skin.Clip(u"MC_Item_%1"_s.arg(i), made.Clip);
        cell.Clip(RESOURCE_Link_MC_HotOrNew, made.HotOrNew);
        cell.Text(RESOURCE_Link_TF_GoodsName, made.Name);
        cell.Text(u"TF_Price"_s, made.Price);
        made.Slot = Create<TUISlot>(this, ModuleID());
        made.Slot->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
        made.Slot->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
        made.Slot->SetResource(cell.Clip(CONST_MALL::RESOURCE_Link_MC_Slot));
        // The handler sits on the cell's own clip, so that CurrentTarget in CellOnClick() is this
        // clip, whatever child was hit.
        made.Clip->On<&TProcessorMall::CellOnClick>(Pointer::Click, this);
    }
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    // A page holds as many goods as there are cells, so this has to come after the loop that makes
    // them.
    FPage->SetPageSize(qint32(FCells.size()));
    skin.Text(u"TF_Gold"_s, FGold);
    skin.Text(u"TF_Coupon"_s, FGiftCertificate);
    skin.Button<&TProcessorMall::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorMall::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The table is read at the first mount, and later mounts reuse the samples. Only an empty
    // result is read again.
    if (FInventorySamples.Count() == 0) FInventorySamples = UnstreamizeInventorySamplesByDatabase();
    // The opener may name a tab, counted from 0; without an argument the first one opens.
    const qint32 tab = arguments.BytesAvailable() ? arguments.Read<qint32>() : 0;
    FTab->SetTabIndex(tab);
    // Called directly, so the goods are listed whether or not SetTabIndex() reports a switch.
    TabOnSwitch(tab);
    UpdateMoney();
}

// Keeps the goods sold for gold that are meant to be displayed and belong to this tab. The table
// counts its pages from 1 and the tabs count from 0, so tab 0 takes the rows with Page 1.
void TProcessorMall::TabOnSwitch(qint32 index) {
    FShown.Clear();
    for (TInventorySample* sample : FInventorySamples)
        if (sample->Model == MODEL_Gold && sample->IsDisplay == 1 && sample->Page == index + 1) FShown.Add(sample);
    FPage->SetTotalQuantity(FShown.Count());
    FPage->Reset();
    ShowPage();
}

// Walks the cells and the goods side by side, starting at the first one of the page. Past the end
// there is no sample and the cell is hidden: with 8 cells and 10 goods, a page that starts at 8
// fills two cells and hides six.
void TProcessorMall::ShowPage() {
    qint32 i = FPage->First();
    for (const TCell& cell : FCells) {
        const auto sample = FShown.GetInventorySampleByIndex(i++);
        cell.Clip->SetVisible(bool(sample));
        // Done before the empty cells are skipped, so that a hidden slot doesn't keep the item of
        // the page before.
        cell.Slot->SetContext(sample ? sample->Inventory().Get() : nullptr);
        if (!sample) continue;
        const bool reduced = sample->IsNew == 1 || sample->IsHot == 1;
        cell.Name->SetText(sample->Name);
        cell.Price->SetText(QString::number(reduced ? sample->HotPrice : sample->CostGold));
        // The mark appears only if exactly one of the two flags is set. IsNew 1 with IsHot 0 stops
        // at the frame for new, the reverse at the one for hot.
        cell.HotOrNew->SetVisible(sample->IsNew != sample->IsHot);
        cell.HotOrNew->GoToAndStop(sample->IsNew > sample->IsHot ? FRAME_New : FRAME_Hot);
    }
}

// The place of the clip among the cells, added to the start of the page, gives the index in
// FShown: the third cell of a page that starts at 8 is number 10. Nothing opens if there is no
// such sample or no purchase dialog.
void TProcessorMall::CellOnClick(Event& event) {
    const auto cell = std::ranges::find(FCells, event.CurrentTarget, [](const TCell& each) { return each.Clip.Get(); });
    const auto sample = FShown.GetInventorySampleByIndex(FPage->First() + qint32(cell - FCells.begin()));
    const auto purchase = Feature<TProcessorGoodsPurchase>();
    if (sample && purchase) purchase->UpdateData(*sample);
}

void TProcessorMall::UpdateMoney() {
    const TCharacter& character = *SLogicsCore->Character();
    FGold->SetText(QString::number(character.CreditGold()));
    FGiftCertificate->SetText(QString::number(character.CreditGiftCertificate()));
}

// Asks with the packet of the new mall, yet the result comes as PACKETID_SC_Mall_Buy. The callback
// is queued before the question goes out; without a callback nothing is queued, and the reply is
// still handled.
void TProcessorMall::ProcessorMallOnBuy(quint32 count, const TInventorySample& sample, TResult callback) {
    SNetworkCore->Expect(PACKETID_SC_Mall_Buy); // each purchase had a dialog of its own
    if (callback) FOnMallBuy.append({sample.Indentifier, std::move(callback)});
    SNetworkCore->PacketSend(PACKETID_CS_NewMall_BuyGoods, TBuyGoodsRequest{sample.Indentifier, count});
}

void TProcessorMall::PacketPerform_SC_Buy(TPacket& packet) {
    TMallBuyPacket reply{.Result = packet.Read<quint32>()};
    if (packet.Data().BytesAvailable()) reply.Identifier = packet.Read<quint32>();
    else if (!FOnMallBuy.isEmpty()) reply.Identifier = FOnMallBuy.first().Identifier; // a refusal may leave it out
    // Finds the oldest purchase of this row, so two purchases of the same goods get their results
    // in the order they were made.
    const auto waits = std::ranges::find(FOnMallBuy, reply.Identifier, &TPending::Identifier);
    if (waits != FOnMallBuy.end()) {
        // Copied and taken off the list before the call: the callback may buy again, which appends
        // to FOnMallBuy and could leave the iterator dangling.
        const TPending pending = *waits;
        FOnMallBuy.erase(waits);
        pending.Callback(qint32(reply.Result));
    }
    if (reply.Result == 0) {
        EffectGenerateText(STRING_TAVERN::BuySuccessful);
        SLobbyNews->Money.Tell();
    } else EffectGenerateTextByErrorCode(reply.Result);
    // What follows needs the row of the goods; for an identifier that the table doesn't have, the
    // work ends here.
    const auto row = FindRow<TMall>(reply.Identifier);
    if (!row) return;
    const auto sign = Feature<TProcessorDailySign>();
    if (row->Model == MODEL_Points && sign) sign->UpdateIntegralInfo();
    // Other windows buy through this one while it may never have been opened, and the text fields
    // exist only once its skin is there.
    if (FIsResourcesLoadCompleted) UpdateMoney();
}
