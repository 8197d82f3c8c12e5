/*
 * Runs the recruit window, whose pages cover drawing heroes, the archive of owned ones, a preview
 * of all, gifts for score and goods for points. Server replies are stored in FRecruitData, FTotals
 * and FWarOrder, and UpdateArchive and UpdateOffers then redraw from these. Replies may come
 * before the skin exists, so both return early without it, and MountPerform calls them again when
 * the window opens. Gift and goods slots match table rows by position, both when drawn and when
 * clicked.
 */
#include "Processors/Game/Lobby/Recruit/TProcessorRecruit.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/DatebaseVO/VO/TavernRows.h"
#include "Resources/Strings/STRING_RECRUIT.h"

using namespace CONST_NETWORK;
using namespace STRING_RECRUIT;

namespace {
constexpr quint32 RESOURCESID_Swf_Recruit = 0xF3000003;
constexpr quint32 COUNT_Bought = 1;
// Indexed by whether the ten-draw button was pressed: false gives 1, true gives 10.
constexpr qint32 COUNT_Draws[] = {1, 10};

// Fills only what the table knows. The archive adds the note, stars and button on top, while drawn
// and preview cards stay as they are here.
THeroCard CardOf(const TDrawNinja& hero) {
    return {quint32(hero.Identifier()), quint32(hero.Ninjaid), hero.Name, {}, hero.Assess};
}
// A list of {type, code, amount}.
QList<TFixedAward> Awards(const QList<Value>& list) {
    QList<TFixedAward> awards;
    // emplace_back returns the new element, so the fields are read straight into the list.
    for (const Value& each : list) FieldsFromValue(each, awards.emplace_back());
    return awards;
}
// Gives the position of the offer whose button was clicked, or N if none matches. The callers use
// it directly as a row index, so the event must come from one of these buttons.
template <class Offer, size_t N> size_t OfferOf(const Offer (&offers)[N], const Event& event) {
    return size_t(
        std::ranges::find_if(offers, [&](const Offer& each) { return each.Button.Get() == event.CurrentTarget; }) -
        offers);
}
} // namespace

void TProcessorRecruit::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_Recruit, u"MC_Recruits"_s);
}

void TProcessorRecruit::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorRecruit;
    FPacketRoutines.Register<&T::PerformPacket_SC_Info_Ret>(PACKETID_SC_Recruit_Info_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Draw_Ret>(PACKETID_SC_Recruit_Draw_Ret, this);
    // Activating and adding a star are both answered with the whole hero data, so one routine
    // serves both.
    FPacketRoutines.Register<&T::PerformPacket_SC_Archive_Ret>(PACKETID_SC_Recruit_Activate_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Archive_Ret>(PACKETID_SC_Recruit_UpStar_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_WarOrder_Info_Ret>(PACKETID_SC_Recruit_WarOrder_Info_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_WarOrder_Reward_Ret>(PACKETID_SC_Recruit_WarOrder_Reward_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Buy_Ret>(PACKETID_SC_Recruit_Buy_Ret, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Open_Ret>(PACKETID_SC_Recruit_Open_Ret, this);
}

void TProcessorRecruit::SkinDispatch(const Skin& skin) {
    using T = TProcessorRecruit;
    for (int i = 0; i < PAGE_Count; ++i) {
        skin.Part(u"MC_Page_%1"_s.arg(i), FPages[i]);
        // The buttons to the other pages sit on the draw page, which has none for itself; its
        // entry in FPageButtons stays empty.
        if (i != PAGE_Draw) skin.Button<&T::ButtonOnPage>(u"MC_Page_0/Btn_Page_%1"_s.arg(i), FPageButtons[i]);
    }
    const auto cards = [&](TPage page) {
        const auto made = Create<THeroCards>(this, skin.Clip(u"MC_Page_%1/MC_Cards"_s.arg(int(page))), ModuleID());
        made->OnChoose = Bind<&T::CardOnChoose>(this);
        return made;
    };
    FDrawn = cards(PAGE_Draw);
    FArchive = cards(PAGE_Archive);
    FPreview = cards(PAGE_Preview);
    for (int i = 0; i < 2; ++i) skin.Button<&T::ButtonOnDraw>(u"MC_Page_0/Btn_Draw_%1"_s.arg(i));
    // One loop sets up both kinds of offer, gifts first. At i equal to CAPACITY_Gifts it moves on
    // to FGoods[0] and the path MC_Page_4/MC_Goods_0.
    for (int i = 0; i < CAPACITY_Gifts + CAPACITY_Goods; ++i) {
        const bool gift = i < CAPACITY_Gifts;
        TOffer& offer = gift ? FGifts[i] : FGoods[i - CAPACITY_Gifts];
        const QString path =
            gift ? u"MC_Page_3/MC_Gift_%1"_s.arg(i) : u"MC_Page_4/MC_Goods_%1"_s.arg(i - CAPACITY_Gifts);
        const Skin part = skin.In(path);
        skin.Part(path, offer.Clip);
        part.Text(u"TF_Price"_s, offer.Price);
        offer.Items = MakeShowItems(part.Clip(u"MC_ShowItems"_s), 1);
        if (gift) part.Button<&T::ButtonOnGift>(u"Btn_Take"_s, offer.Button);
        else part.Button<&T::ButtonOnBuy>(u"Btn_Take"_s, offer.Button);
    }
    skin.Text(u"TF_Score"_s, FScore);
    skin.Text(u"TF_Points"_s, FPoints);
    skin.Button<&T::ButtonOnClose>(u"Btn_Close"_s);

    // The preview depends on the table alone, so it is filled once here and not touched by
    // packets.
    QList<THeroCard> all;
    for (const TDrawNinja* hero : AllRows<TDrawNinja>()) all += CardOf(*hero);
    FPreview->SetCards(all);
}

void TProcessorRecruit::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // What is already known is drawn first; the two requests then bring newer data, whose replies
    // redraw it.
    ShowPage(PAGE_Draw);
    UpdateArchive();
    UpdateOffers();
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_Info_Req);
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_WarOrder_Info_Req);
}

// Exactly one page is visible at a time. The mall button is set here too, because FMallOpen may
// have changed before the buttons existed.
void TProcessorRecruit::ShowPage(TPage page) {
    for (int i = 0; i < PAGE_Count; ++i) FPages[i]->SetVisible(i == page);
    FPageButtons[PAGE_Mall]->SetVisible(FMallOpen);
}
void TProcessorRecruit::ButtonOnPage(const Event& event) {
    // Starts at PAGE_Archive, since the draw page has no button to compare with.
    for (int i = PAGE_Archive; i < PAGE_Count; ++i)
        if (FPageButtons[i].Get() == event.CurrentTarget) ShowPage(TPage(i));
}
// Closes the window only from the draw page; from any other page it leads back there.
void TProcessorRecruit::ButtonOnClose() {
    if (FPages[PAGE_Draw]->Visible()) ProcessorClose();
    else ShowPage(PAGE_Draw);
}

// A hero of whom a card was drawn can be activated; more cards bring stars.
void TProcessorRecruit::UpdateArchive() {
    if (!FArchive) return;
    QList<THeroCard> cards;
    for (const TRecruitHero& hero : FRecruitData.Heros) {
        const auto row = FindRow<TDrawNinja>(quint32(hero.Identifier));
        // A hero without a table row has no name or picture data to show and is skipped.
        if (!row) continue;
        THeroCard card = CardOf(*row);
        card.Note = FORMAT_Pieces.Arg(hero.Pieces);
        if (hero.Star > 0) card.Words = FORMAT_Star.Arg(hero.Star);
        // A hero with star 0 and 3 pieces gets an enabled STRING_Activate and no star text. At
        // STAR_Max the button reads STRING_UpStar but is disabled, however many pieces there are.
        card.Button = hero.Star == 0 ? STRING_Activate : STRING_UpStar;
        card.Enabled = hero.Pieces > 0 && hero.Star < TRecruitHero::STAR_Max;
        cards += card;
    }
    FArchive->SetCards(cards);
    FScore->SetText(FORMAT_Score.Arg(FTotals.Score));
    FPoints->SetText(FORMAT_Points.Arg(FTotals.Point));
}

void TProcessorRecruit::UpdateOffers() {
    if (!FArchive) return;
    for (int i = 0; i < CAPACITY_Gifts; ++i) {
        TOffer& gift = FGifts[i];
        // value(i) gives an empty row past the end of the table, so spare slots are hidden instead
        // of being read out of range.
        const Ptr<TDrawNinjaConfig> row = AllRows<TDrawNinjaConfig>().value(i);
        gift.Clip->SetVisible(bool(row));
        if (!row) continue;
        gift.Price->SetText(FORMAT_Gift.Arg(row->ActivationNum));
        gift.Items->UpdateUI(RowItems::Make(Awards(row->GiftArr)));
        // With an ActivationNum of 50, a score of 49 leaves the button disabled and 50 enables it,
        // until the row's identifier is in Taken.
        gift.Button.SetEnabled(FTotals.Score >= row->ActivationNum &&
                               !FWarOrder.Taken.contains(quint32(row->Identifier())));
    }
    for (int i = 0; i < CAPACITY_Goods; ++i) {
        TOffer& goods = FGoods[i];
        const Ptr<TDrawNinjaMall> row = AllRows<TDrawNinjaMall>().value(i);
        goods.Clip->SetVisible(bool(row));
        if (!row) continue;
        goods.Price->SetText(FORMAT_Price.Arg(row->Integration));
        goods.Items->UpdateUI(RowItems::Make({row->Itemid}, {row->Amount}));
        // Goods have no limit of their own here: having enough points is the whole condition.
        goods.Button.SetEnabled(FTotals.Point >= qint32(row->Integration));
    }
}

void TProcessorRecruit::ButtonOnDraw(const Event& event) {
    // Both draw buttons share this handler, so the clip's name tells them apart.
    const bool ten = dynamic_cast<const DisplayNode*>(event.CurrentTarget)->Name() == u"Btn_Draw_1"_s;
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_Draw_Req, TRecruitDrawRequest{0, COUNT_Draws[ten]});
}
// The star decides the request: 0 activates the hero, anything higher asks for another star. An
// identifier that isn't among the player's heroes sends nothing.
void TProcessorRecruit::CardOnChoose(quint32 identifier) {
    for (const TRecruitHero& hero : FRecruitData.Heros)
        if (quint32(hero.Identifier) == identifier)
            SNetworkCore->PacketSend(hero.Star == 0 ? PACKETID_CS_Recruit_Activate_Req : PACKETID_CS_Recruit_UpStar_Req,
                                     hero.Identifier);
}
// The slot number picks the table row, so UpdateOffers must keep filling slots in table order.
void TProcessorRecruit::ButtonOnGift(const Event& event) {
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_WarOrder_Reward_Req,
                             quint32(AllRows<TDrawNinjaConfig>()[OfferOf(FGifts, event)]->Identifier()));
}
void TProcessorRecruit::ButtonOnBuy(const Event& event) {
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_Buy_Req, COUNT_Bought,
                             quint32(AllRows<TDrawNinjaMall>()[OfferOf(FGoods, event)]->Identifier()));
}

void TProcessorRecruit::PerformPacket_SC_Info_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Here the hero data comes before the totals; in the draw reply it is the other way round.
    // Reads consume the packet in order, so neither pair may be swapped.
    FRecruitData = packet.Read<TRecruitPacket>();
    FTotals = packet.Read<TRecruitTotals>();
    UpdateArchive();
    UpdateOffers();
}

void TProcessorRecruit::PerformPacket_SC_Draw_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FTotals = packet.Read<TRecruitTotals>();
    FRecruitData = packet.Read<TRecruitPacket>();
    UpdateArchive();
    UpdateOffers();
    // Scores and heroes are stored by now; only the drawn cards need the skin.
    if (!FDrawn) return;
    QList<THeroCard> drawn;
    for (const qint32 identifier : FRecruitData.Drawn)
        if (const auto row = FindRow<TDrawNinja>(quint32(identifier))) drawn += CardOf(*row);
    // Starts the new cards at the first page, whichever page of an earlier draw was open.
    FDrawn->SetPage(0);
    FDrawn->SetCards(drawn);
}

void TProcessorRecruit::PerformPacket_SC_Archive_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // This reply replaces the hero data only; score and points keep their last values.
    FRecruitData = packet.Read<TRecruitPacket>();
    UpdateArchive();
}

void TProcessorRecruit::PerformPacket_SC_WarOrder_Info_Ret(TPacket& packet) {
    // No result is checked in front of this data, unlike in the neighbouring replies.
    FWarOrder = packet.Read<TRecruitWarOrder>();
    UpdateOffers();
}
void TProcessorRecruit::PerformPacket_SC_WarOrder_Reward_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reply names the gift that was taken. Adding it to Taken lets UpdateOffers disable its
    // button without another request.
    FWarOrder.Taken += packet.Read<quint32>();
    UpdateOffers();
    EffectGenerateText(STRING_Reward);
}
void TProcessorRecruit::PerformPacket_SC_Buy_Ret(TPacket& packet) {
    if (Succeeded(packet)) EffectGenerateText(STRING_Bought);
}
void TProcessorRecruit::PerformPacket_SC_Open_Ret(TPacket& packet) {
    // May arrive before the skin, when there is no button yet. The flag is kept, and ShowPage
    // applies it later.
    FMallOpen = packet.Read<quint32>() != 0;
    if (FPageButtons[PAGE_Mall]) FPageButtons[PAGE_Mall]->SetVisible(FMallOpen);
}
