/*
 * Runs the mall window on top of the shared offer data that Offers() returns. Packet handlers
 * write counts and side offers into that data and then redraw the cells from it. A purchase goes
 * from a cell through BuyOnClick to the popup, then through RequestBuy to the server, and the
 * answer updates the count. Packets may come before the skin is there: the handlers then update
 * the data and leave the cells alone.
 */
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowNewMall.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Growth/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/Shops/Mall/MallPackets.h"
#include "Processors/Game/Lobby/Shops/Shop/TProcessorWindowShop.h"
#include "Processors/Game/Lobby/Shops/Store/StorePackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_STORE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_NEWMALL.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
// The names do not give the values: THREE is 6, the number of cells at the side.
constexpr qint32 SIX = 6, NINE = 9, THREE = 6; // tabs, and offers in a tab and at the side
// Tabs count from 0 and offer types from 1, so a tab shows type index + 1. TAB_None lies past the
// last tab, 5, and so matches none.
constexpr qint32 TAB_Materials = 2, TAB_Privilege = 3, TAB_None = 10;
constexpr qint32 TYPE_Side = 6;

NewMallData& Offers() { return *SLogicsCore->NewMallLogicData(); }

qint32 FreeTime() { return ConfigValueOrNone(NewMall_FreeRefreshes).ToInt(); }
} // namespace

void TPressorWindowNewMall::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NewMall);
    SetLooks(CONST_STORE::This_Resource_Id, CONST_STORE::This_Panel_);
    FTab = Create<TUITab>(this);
    FTab->OnSwitch = Bind<&TPressorWindowNewMall::TabOnSwitch>(this);
    FPage = Create<TUIPage>(this);
    FPage->OnChangePage = Bind<&TPressorWindowNewMall::PageOnChange>(this);
}

void TPressorWindowNewMall::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TPressorWindowNewMall;
    FPacketRoutines.Register<&T::PacketPerform_SC_Get_Info>(PACKETID_SC_NewMall_Get_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_GoodsCount>(PACKETID_SC_NewMall_GoodsCount, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Get_Open>(PACKETID_SC_S2C_New_Mall_Get_Open, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Refrese>(PACKETID_SC_NewMallRefrese_Ret, this);
    // Nothing here tells which offer was bought, so counts are brought up to date in RequestBuy
    // instead.
    FQuestions.Hear(NewMallBuy, [this] { OnBought(); });
}

// The caller may set OnClickShowRecruit afterwards, since SetCurData looks at it again whenever an
// offer is put in.
Ref<TBaseUnit> TPressorWindowNewMall::MakeUnit(TimelineClip* clip) {
    const auto unit = Create<TBaseUnit>(this, ModuleID());
    unit->OnItemOver = Bind<&TPressorWindowNewMall::UIComponentsHintOnOver>(this);
    unit->OnItemOut = [this](TInventory&) { UIComponentsHintOnOut(); };
    unit->OnClick = Bind<&TPressorWindowNewMall::BuyOnClick>(this);
    unit->Perform_UIDispatch(clip);
    return unit;
}

void TPressorWindowNewMall::SkinDispatch(const Skin& skin) {
    for (qint32 i = 0; i < SIX; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    for (int i = 0; i < NINE; ++i) {
        FNineVect.push_back(MakeUnit(skin.Clip(u"MC_MallItem_%1"_s.arg(i))));
        FNineVect.back()->OnClickShowRecruit = [this](quint32 hero) { FPreviews.ShowHero(Parent(), hero); };
    }
    // These cells get no OnClickShowRecruit, so their show button stays hidden.
    for (int i = 0; i < THREE; ++i)
        FLiftThreeVect.push_back(MakeUnit(skin.Clip(u"MC_Special/MC_MallItem_0%1"_s.arg(i))));
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    // The page size has to match the number of cells in FNineVect, or offers would be skipped or
    // shown twice when paging.
    FPage->SetPageSize(NINE);
    skin.Text(u"TF_Gold"_s, FGold);
    skin.Text(u"TF_Coupon"_s, FGiftCertificate);
    skin.Text(u"TF_Refresh"_s, FRefresh);
    FRefresh->SetText(u"0"_s);
    skin.Text(u"TF_Panel_Dec"_s)->SetText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::HELPTIPS_Sevrin_Store));
    skin.Clip(u"MC_VIPDiscount"_s, FVipDiscount);
    TUIButton recharge, shop, refresh;
    skin.Button<&TPressorWindowNewMall::ButtonRechargeOnClick>(u"BTN_Recharge"_s, recharge);
    skin.Button<&TPressorWindowNewMall::ButtonShopOnClick>(u"BTN_Shop"_s, shop);
    skin.Button<&TPressorWindowNewMall::ButtonRefreshOnClick>(u"BTN_Refresh"_s, refresh);
    skin.Button<&TPressorWindowNewMall::ProcessorClose>(u"BTN_Close"_s);

    // The packet handlers take this pointer as the sign that the cells and texts exist. Whatever
    // they touch must be made before this line.
    FTPressorWindowPopBuyFream = Create<TPressorWindowPopBuyFream>(this, ModuleID());
    FTPressorWindowPopBuyFream->OnItemOver = Bind<&TPressorWindowNewMall::UIComponentsHintOnOver>(this);
    FTPressorWindowPopBuyFream->OnItemOut = [this](TInventory&) { UIComponentsHintOnOut(); };
    FTPressorWindowPopBuyFream->SureBtn = Bind<&TPressorWindowNewMall::RequestBuy>(this);
    FTPressorWindowPopBuyFream->Perform_UIDispatch(skin.Clip(u"MC_PopBuy"_s));
}

// The popup is hidden so that an offer from the last visit is not left open. The page is drawn
// from the data at hand, and the answers to AskServer redraw it when they come.
void TPressorWindowNewMall::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FTPressorWindowPopBuyFream->SetVisible(false);
    const bool privileged =
        SLogicsCore->Character()->GetMainLevel() >= ConfigValueOrNone(QuandrisSevrin_Openlevel).ToUInt();
    FTab->SetTabHideByIndexCopy(privileged ? TAB_None : TAB_Privilege);
    UpdatePage();
    UpdateMoney();
}

// The offers are made anew first: some may not be for sale any more, and others can be bought again.
void TPressorWindowNewMall::AskServer() {
    SNetworkCore->PacketSend(PACKETID_C2S_New_Mall_Get_Open);
    // The answer to the request above rebuilds the lists that these counts are written into, so it
    // goes out first. Types 4 and 5 are asked for whatever tab is open; the others wait until
    // TabOnSwitch needs them. With tab 0 open the types are 4, 5 and 1.
    for (const quint32 type : {4, 5, FTab->TabIndex() + 1})
        SNetworkCore->PacketSend(PACKETID_CS_NewMall_GoodsCount, type);
    SNetworkCore->PacketSend(PACKETID_CS_NewMall_Get_Info);
}

void TPressorWindowNewMall::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // The money is read again on each call, so no purchase or packet has to announce a change. The
    // text fields are there only once the resources are loaded.
    if (Visible() && FIsResourcesLoadCompleted) UpdateMoney();
}

void TPressorWindowNewMall::UpdateMoney() {
    const TCharacter& character = *SLogicsCore->Character();
    const auto show = [](TextField& field, quint32 money) {
        if (const QString text = QString::number(money); field.Text() != text) field.SetText(text);
    };
    show(*FGold, character.CreditGold());
    show(*FGiftCertificate, character.CreditGiftCertificate());
}

// ---- The offers

void TPressorWindowNewMall::TabOnSwitch(qint32 index) {
    // The tab is drawn at once with the counts known so far, and drawn again when the answer
    // arrives. Tab 2 asks for type 3.
    SNetworkCore->PacketSend(PACKETID_CS_NewMall_GoodsCount, quint32(index + 1));
    UpdatePage();
}

// Goes back to the first page, which suits a new tab or a fresh opening. To keep the page the
// player is on, call UpdateCellLift alone. The discount sign follows the type, not the player:
// tabs 3 and 4 go without it.
void TPressorWindowNewMall::UpdatePage() {
    FVipDiscount->SetVisible(TBaseUnit::HasVipPrice(FTab->TabIndex() + 1));
    FPage->Reset();
    UpdateCellLift();
}

void TPressorWindowNewMall::UpdateCellLift() {
    const auto& cells = *Offers().getArrByType(FTab->TabIndex() + 1);
    FPage->SetTotalQuantity(qint32(cells.size()));
    qint32 i = FPage->First();
    // Past the end of the list value() gives an empty Ref, which hides the cell. If the page
    // starts at offer 18 of 20, two cells are filled and seven hidden.
    for (const auto& unit : FNineVect) unit->SetCurData(cells.value(i++));
}

void TPressorWindowNewMall::UpdateCellRight() {
    qint32 i = 0;
    for (const auto& unit : FLiftThreeVect) unit->SetCurData(Offers().vc(TYPE_Side).value(i++));
}

void TPressorWindowNewMall::PacketPerform_SC_Get_Open(TPacket& packet) {
    // Unlike the other answers, this one is read without Succeeded: its data starts with this
    // number. It is stored before the lists are rebuilt, so that the rebuild can go by the new
    // value.
    Offers().OpenSeverTime = packet.Data().Read<quint32>();
    Offers().ClearVector();
    Offers().Initilization();
    if (!FTPressorWindowPopBuyFream) return;
    UpdateCellLift(); // on the page where he is
    UpdateCellRight();
}

void TPressorWindowNewMall::PacketPerform_SC_Get_Info(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto info = ReadRecord<TStoreInfoPacket>(packet.Data());
    // The packet brings the whole side list, so the old one goes first; otherwise exchanged offers
    // would stay among the new ones. Sorting has to wait until the loop has put them in.
    Offers().vc(TYPE_Side).clear();
    for (const TStoreCount& offer : info.Counts) Offers().SetValueById(offer.Identifier, qint32(offer.Count));
    Offers().UpdateSortSix();
    FhasRefrese_Num = qint32(info.Refreshes);
    if (!FTPressorWindowPopBuyFream) return;
    // With 3 free exchanges and 1 used it shows 2; with 5 used it shows 0, not -2.
    FRefresh->SetText(QString::number(std::max(0, FreeTime() - FhasRefrese_Num)));
    UpdateCellRight();
}

void TPressorWindowNewMall::PacketPerform_SC_GoodsCount(TPacket& packet) {
    if (!Succeeded(packet)) return;
    for (const TStoreCount& offer : ReadRecord<TStoreCountsPacket>(packet.Data()).Counts)
        Offers().SetCountById(offer.Identifier, qint32(offer.Count));
    if (!FTPressorWindowPopBuyFream) return;
    // This comes after the loop, which would otherwise overwrite the owned marks with the server's
    // counts, and before the redraw that shows them.
    if (FTab->TabIndex() == TAB_Materials) CheckOwned();
    UpdateCellLift();
}

// What the player has in his bag already counts as bought.
void TPressorWindowNewMall::CheckOwned() {
    // This is a copy of the list, so the loop does not depend on what SetCountById does to the
    // original. A count of 1 uses up a limit of 1, and the cell then shows 0 left.
    const auto cells = *Offers().getArrByType(TAB_Materials + 1);
    for (const auto& cell : cells)
        if (SLogicsCore->Character()->Appliances().GetInventoryByTempletID(quint32(cell->NewMall().Itemid)))
            Offers().SetCountById(quint32(cell->NewMall().Identifier()), 1);
}

// ---- Buying

void TPressorWindowNewMall::BuyOnClick(const Ref<NewMallCellData>& offer) {
    // For a privilege or VIP condition the level check takes the place of CurGoodsIsShow, so the
    // player reads what is missing. If VIP level 3 is needed, level 2 gets the message S4 and
    // level 3 gets the popup.
    const qint32 condition = offer->BuyCondition(), count = offer->ConditionCount();
    const bool privilege = condition == NewMallCellData::CONDITION_Privilege;
    const bool vip = condition == NewMallCellData::CONDITION_VipLevel;
    if (privilege && SLogicsCore->SevrinData()->CurLevel() < count) return EffectGenerateText(STRING_NEWMALL::S3);
    if (vip && qint32(SLogicsCore->Character()->VipData.VipLevel) < count)
        return EffectGenerateText(STRING_NEWMALL::S4);
    if (!privilege && !vip && !offer->CurGoodsIsShow()) return EffectGenerateText(STRING_NEWMALL::S5);
    FTPressorWindowPopBuyFream->SetCurData(offer);
}

// The answer carries the new total bought, not the number bought just now, so it replaces the
// count. The lambda holds its own Ref to the offer, which keeps it alive if the lists are rebuilt
// meanwhile. That is also why the count is set twice: on this offer and, by identifier, on the one
// now in the lists.
void TPressorWindowNewMall::RequestBuy(const Ref<NewMallCellData>& offer, quint32 count) {
    const auto row = quint32(offer->NewMall().Identifier());
    FQuestions
        .Once(NewMallBuy, {row, count},
              [=, this](quint32 bought) {
                  OnBought();
                  offer->CurGoodsBuyCount = qint32(bought);
                  Offers().SetCountById(row, offer->CurGoodsBuyCount);
                  UpdateCellRight();
                  UpdateCellLift();
              })
        .Over([this] { FTPressorWindowPopBuyFream->SetVisible(false); });
}

void TPressorWindowNewMall::OnBought() {
    EffectGenerateText(STRING_NEWMALL::S6);
    // The feature may be absent, hence the check.
    if (const auto legends = Feature<TProcessorDizozHero>()) legends->UpdateDizozHeroUI(); // he may need it there
}

// ---- Other offers at the side

void TPressorWindowNewMall::ButtonRefreshOnClick() {
    const Value costs = ConfigValueOrNone(NewMall_RefreshPrices);
    // With 3 free exchanges, 2 used gives -1, which is free; 3 used gives 0, the first price; 5
    // used gives 2, the third. Past the end of the price list the request goes out without a
    // question.
    const qint32 paid = FhasRefrese_Num - FreeTime(); // the next one is the paid-th, from 0
    if (paid < 0 || paid >= qint32(costs.Count())) return RequestRefresh();
    const auto cost = costs[paid].ToUInt();
    // The gold is compared when the player confirms, not when the question appears, so what he has
    // by then counts. The cost is captured by value because this function has returned by that
    // time.
    const auto refresh = [=, this] {
        SLogicsCore->Character()->CreditGold() < cost ? ShowRecharge() : RequestRefresh();
    };
    Ask(TUtilityString::Format(NewMall_Refresh, cost), refresh, true);
}

// FhasRefrese_Num is not raised here; the new number comes with the next info packet.
void TPressorWindowNewMall::RequestRefresh() { SNetworkCore->PacketSendOnce(PACKETID_CS_NewMallRefrese_Req); }
void TPressorWindowNewMall::ButtonRechargeOnClick() { SExternalCore->NavigateToRecharge(); }
void TPressorWindowNewMall::ButtonShopOnClick() { Open<TProcessorWindowShop>(); }
