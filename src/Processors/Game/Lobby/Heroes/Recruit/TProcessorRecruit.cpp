/*
 * Draws heroes and shows what came of it on five pages, all fed from three records of the server's
 * last word: the heroes, the totals and the gifts taken. Clicks on draws, cards, gifts and goods
 * send requests without touching these records; the replies change them, and the Update methods
 * then redraw the pages. Those methods return early until SkinDispatch has made their lists, so a
 * reply may come before the skin. The score decides about gifts and the points about goods, so new
 * totals call for both pages to be redrawn.
 */
#include "Processors/Game/Lobby/Heroes/Recruit/TProcessorRecruit.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ShopRows.h"
#include "Logics/DatebaseVO/VO/TavernRows.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_RECRUIT.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace STRING_RECRUIT;

namespace {
constexpr quint32 RESOURCESID_Swf_Recruit = 0xF3000003;
constexpr quint32 COUNT_Bought = 1;
constexpr qsizetype CAPACITY_Goods = 8; // on a page of the mall
// Indexed by a bool in ButtonOnDraw: false gives 1 draw, true gives 10.
constexpr qint32 COUNT_Draws[] = {1, 10};

// The first number is the row's own identifier, not Ninjaid; UpdateArchive looks up the server's
// heroes by that same identifier.
THeroCard CardOf(const TDrawNinja& hero) {
    return {quint32(hero.Identifier()), quint32(hero.Ninjaid), hero.Name, {}, hero.Assess};
}
// A list of {type, code, amount}.
QList<TFixedAward> Awards(const QList<Value>& list) {
    QList<TFixedAward> awards;
    // emplace_back returns a reference to the new award, which is then filled in place.
    for (const Value& each : list) FieldsFromValue(each, awards.emplace_back());
    return awards;
}
// Two pairs with the values 10 and 5 become one line such as "A +10, B +5"; an empty list gives an
// empty text.
QString Bonuses(const QList<Value>& list) { // of [attribute, value]
    QStringList bonuses;
    for (const Value& each : list)
        bonuses += u"%1 +%2"_s.arg(STRING_COMMON::GetBaseAttributeNameByType(each[0].ToInt()),
                                   Numbers::ToText(each[1].ToReal()));
    return bonuses.join(u", "_s);
}
// Heroes and their entries in the archive have numbers of their own.
template <class Row> Ptr<Row> Named(const QString& name) {
    // So the name is the key between the two tables. The first row with exactly this name counts,
    // and nullptr means that there is none; a hero named differently in one table loses his
    // archive line and his card among the drawn ones.
    const auto& rows = AllRows<Row>();
    const auto row = std::ranges::find(rows, name, [](const Row* each) { return each->Name; });
    return row == rows.end() ? nullptr : *row;
}
// Up to three lines: what the archive entry gives, what the present star gives and what the next
// one would give. With 2 stars, stars[1] is the present one and stars[2] is announced as star 3;
// with 0 the present line is left out, with 5 the next one.
QString WhatStarsBring(const TDrawNinja& hero, qint32 has) {
    const QList<Value>* stars[] = {&hero.StarVec1, &hero.StarVec2, &hero.StarVec3, &hero.StarVec4, &hero.StarVec5};
    // The number comes from the server; clamped to 0 to 5, it keeps both indexes below inside the
    // five lists.
    const qint32 star = std::clamp(has, 0, TRecruitHero::STAR_Max);
    QStringList lines;
    if (const auto entry = Named<TDrawNinjaArchive>(hero.Name))
        lines += FORMAT_Archive.Arg(Bonuses(entry->AddAttributeVector));
    if (star > 0) lines += FORMAT_Present.Arg(Bonuses(*stars[star - 1]));
    if (star < TRecruitHero::STAR_Max) lines += FORMAT_StarGives.Arg(star + 1, Bonuses(*stars[star]));
    return lines.join(u'\n');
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
    // Activating a hero and raising his star are both answered with the whole archive, so one
    // routine serves both.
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
        // The draw page is where the window starts and has no button, so its entry in FPageButtons
        // stays empty. The buttons to the other pages all lie on page 0.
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
    for (auto* list : {&FGifts, &FGoods}) {
        // These names hold the values of PAGE_LevelGifts and PAGE_Mall written out, as do the
        // other paths here; a new order in TPage has to be followed in them.
        const QString page = list == &FGifts ? u"MC_Page_3"_s : u"MC_Page_4"_s;
        *list = Create<TUIList>(this, skin.In(page), u"MC_Row_"_s, u"MC_Page"_s);
        (*list)->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
        (*list)->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    }
    skin.Part(u"MC_Page_0/MC_Glow"_s, FGlow);
    skin.Part(u"MC_Page_1/MC_Empty"_s, FNobody);
    Overlayers().Tools_Help(skin.Button(u"MC_Page_0/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_DrawNinja);
    Overlayers().Tools_Help(skin.Button(u"MC_Page_3/Btn_Help"_s).Get(),
                            CONST_SYSTEMLANGUAGE::HELPTIPS_DrawNinjaWarOrder);
    skin.Text(u"TF_Score"_s, FScore);
    skin.Text(u"TF_Points"_s, FPoints);
    skin.Button<&T::ButtonOnClose>(u"Btn_Close"_s);

    // The preview shows the whole table, which no reply changes, so it is filled once here and not
    // at each opening.
    QList<THeroCard> all;
    for (const TDrawNinja* hero : AllRows<TDrawNinja>()) all += CardOf(*hero);
    FPreview->SetCards(all);
}

// The pages are drawn from whatever the records hold at this moment; the replies to AskServer draw
// them again.
void TProcessorRecruit::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    ShowPage(PAGE_Draw);
    UpdateArchive();
    UpdateGifts();
    UpdateGoods();
}

// UpdateGifts needs the score from one reply and the gifts taken from the other. Both routines
// call it, so it doesn't matter which reply comes first.
void TProcessorRecruit::AskServer() {
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_Info_Req);
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_WarOrder_Info_Req);
}

void TProcessorRecruit::ShowPage(TPage page) {
    for (int i = 0; i < PAGE_Count; ++i) FPages[i]->SetVisible(i == page);
    // Set at each turn of a page, because SC_Open_Ret may have come before the button existed and
    // could then only note its answer in FMallOpen.
    FPageButtons[PAGE_Mall]->SetVisible(FMallOpen);
}
void TProcessorRecruit::ButtonOnPage(const Event& event) {
    // Starts behind PAGE_Draw, which has no button to compare with.
    for (int i = PAGE_Archive; i < PAGE_Count; ++i)
        if (FPageButtons[i].Get() == event.CurrentTarget) ShowPage(TPage(i));
}
// Works as a way back first: from another page it returns to the draw page, and only from there
// does it close the window.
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
        // A hero without a row in the table has no name or picture to show and is left out.
        if (!row) continue;
        THeroCard card = CardOf(*row);
        card.Note = FORMAT_Pieces.Arg(hero.Pieces);
        if (hero.Star > 0) card.Note += u" · "_s + FORMAT_Star.Arg(hero.Star);
        card.Words = WhatStarsBring(*row, hero.Star);
        card.Button = hero.Star == 0 ? STRING_Activate : STRING_UpStar;
        // One unused piece is enough to enable the button; what a star costs isn't checked here.
        // With 3 pieces and star 0 it activates, with 3 pieces and star 5 it is disabled.
        card.Enabled = hero.Pieces > 0 && hero.Star < TRecruitHero::STAR_Max;
        cards += card;
    }
    FArchive->SetCards(cards);
    // Judged by the cards made, not by the heroes sent, so it also shows when none of them has a
    // row.
    FNobody->SetVisible(cards.isEmpty());
    // The totals are drawn here as well, so FTotals must be read before this method is called. The
    // check of FArchive covers both fields, as SkinDispatch sets them too.
    FScore->SetText(FORMAT_Score.Arg(FTotals.Score));
    FPoints->SetText(FORMAT_Points.Arg(FTotals.Point));
}

// True when the draws suffice and the gift wasn't taken: with an ActivationNum of 50, a score of
// 49 fails and 50 passes. It doesn't look at ToppedUp, which the callers must weigh themselves. A
// gift without a row can't be taken.
bool TProcessorRecruit::CanTake(const TGiftClaim& gift) const {
    const auto row = FindRow<TDrawNinjaConfig>(quint32(gift.Identifier));
    return row && FTotals.Score >= row->ActivationNum && !FWarOrder.Has(gift);
}

// Two gifts for so many draws: for everybody, and for those who have topped up.
void TProcessorRecruit::UpdateGifts() {
    if (!FGifts) return;
    bool waits = false;
    for (const TDrawNinjaConfig* row : AllRows<TDrawNinjaConfig>())
        for (const qint32 kind : {TGiftClaim::GIFTS_NORMAL, TGiftClaim::GIFTS_TOPUP})
            waits |=
                (kind == TGiftClaim::GIFTS_NORMAL || FWarOrder.ToppedUp) && CanTake({qint32(row->Identifier()), kind});
    FGlow->SetVisible(waits);
    FGifts->Show(AllRows<TDrawNinjaConfig>(), [this](const TUIList::Row& row, qsizetype, TDrawNinjaConfig* gift) {
        row.Show(u"TF_Caption"_s, FORMAT_Gift.Arg(gift->ActivationNum));
        row.Show(u"TF_Bonus"_s, Bonuses(gift->AddAttributeVector));
        row.Items(u"MC_Gifts"_s, RowItems::Make(Awards(gift->GiftArr)));
        row.Items(u"MC_Topupgifts"_s, RowItems::Make(Awards(gift->TopupgiftArr)));
        const TGiftClaim first{qint32(gift->Identifier()), TGiftClaim::GIFTS_NORMAL};
        const TGiftClaim second{first.Identifier, TGiftClaim::GIFTS_TOPUP};
        // The claims are copied into the closures, since first and second are gone by the time the
        // button is clicked.
        row.Button(u"Btn_Take"_s, CanTake(first), [=, this] { Take(first); });
        row.Button(u"Btn_TakeTop"_s, CanTake(second), [=, this] { Take(second); });
    });
}

// The buttons have already checked the score, so only the top-up is left to ask about. The gift
// isn't marked as taken until the server's reply says so.
void TProcessorRecruit::Take(const TGiftClaim& gift) {
    if (gift.Kind == TGiftClaim::GIFTS_TOPUP && !FWarOrder.ToppedUp) return EffectGenerateText(STRING_TopUpFirst);
    SNetworkCore->PacketSend(PACKETID_CS_Recruit_WarOrder_Reward_Req, gift);
}

// Each of the mall's pages begins on one of its own.
void TProcessorRecruit::UpdateGoods() {
    if (!FGoods) return;
    QList<TDrawNinjaMall*> goods = AllRows<TDrawNinjaMall>(), shown;
    // Stable, so goods of the same page keep the order that they have in the table.
    std::ranges::stable_sort(goods, {}, &TDrawNinjaMall::Page);
    for (TDrawNinjaMall* each : goods) {
        // Fills up the page before a new one begins: 3 goods on the first are followed by 5 empty
        // entries, so the next starts at index 8. A full page of 8 needs none. This holds only as
        // long as the list shows CAPACITY_Goods rows at a time.
        if (!shown.isEmpty() && shown.last()->Page != each->Page)
            while (shown.size() % CAPACITY_Goods != 0) shown += nullptr;
        shown += each;
    }
    FGoods->Show(shown, [this](const TUIList::Row& row, qsizetype, TDrawNinjaMall* goods) {
        // The entries that only fill up a page are null; their cell is hidden, and the return
        // keeps the lines below from reading them.
        row.SetVisible(u"MC_Goods"_s, goods);
        if (!goods) return;
        row.Show(u"MC_Goods/TF_Price"_s, FORMAT_CostsPoints.Arg(goods->Integration));
        row.Items(u"MC_Goods/MC_ShowItems"_s, RowItems::Make({goods->Itemid}, {goods->Amount}));
        row.Button(u"MC_Goods/Btn_Take"_s, FTotals.Point >= qint32(goods->Integration), [goods] {
            SNetworkCore->PacketSendOnce(PACKETID_CS_Recruit_Buy_Req, COUNT_Bought, quint32(goods->Identifier()));
        });
    });
}

void TProcessorRecruit::ButtonOnDraw(const Event& event) {
    // Both draw buttons share this handler, so the name of the clicked one tells how many draws
    // are wanted.
    const bool ten = dynamic_cast<const DisplayNode*>(event.CurrentTarget)->Name() == u"Btn_Draw_1"_s;
    SNetworkCore->PacketSendOnce(PACKETID_CS_Recruit_Draw_Req, TRecruitDrawRequest{0, COUNT_Draws[ten]});
}
// The star decides between activating and raising, just as it chose the button's label in
// UpdateArchive. A hero who isn't in the archive data sends nothing.
void TProcessorRecruit::CardOnChoose(quint32 identifier) {
    for (const TRecruitHero& hero : FRecruitData.Heros)
        if (quint32(hero.Identifier) == identifier)
            SNetworkCore->PacketSendOnce(
                hero.Star == 0 ? PACKETID_CS_Recruit_Activate_Req : PACKETID_CS_Recruit_UpStar_Req, hero.Identifier);
}
void TProcessorRecruit::PerformPacket_SC_Info_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FRecruitData = packet.Read<TRecruitPacket>();
    FTotals = packet.Read<TRecruitTotals>();
    UpdateArchive();
    UpdateGifts();
    UpdateGoods();
}

// The totals stand before the heroes here, the other way round than in SC_Info_Ret; the reads have
// to keep each packet's order.
void TProcessorRecruit::PerformPacket_SC_Draw_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FTotals = packet.Read<TRecruitTotals>();
    FRecruitData = packet.Read<TRecruitPacket>();
    UpdateArchive();
    UpdateGifts();
    UpdateGoods();
    if (!FDrawn) return;
    QList<THeroCard> drawn;
    // Drawn holds numbers of archive rows, not of heroes, so the way to a card goes over the name.
    // A hero drawn twice gets two cards; a number or name without a row is passed over.
    for (const qint32 identifier : FRecruitData.Drawn)
        if (const auto entry = FindRow<TDrawNinjaArchive>(quint32(identifier)))
            if (const auto hero = Named<TDrawNinja>(entry->Name)) drawn += CardOf(*hero);
    // Back to the first page, as the player may have turned the pages of an earlier draw.
    FDrawn->SetPage(0);
    FDrawn->SetCards(drawn);
}

// This packet brings no totals, so gifts and goods needn't be redrawn. The cards of the last draw
// stay as well, because FDrawn isn't touched.
void TProcessorRecruit::PerformPacket_SC_Archive_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FRecruitData = packet.Read<TRecruitPacket>();
    UpdateArchive();
}

void TProcessorRecruit::PerformPacket_SC_WarOrder_Info_Ret(TPacket& packet) {
    FWarOrder = packet.Read<TRecruitWarOrder>();
    UpdateGifts();
}
void TProcessorRecruit::PerformPacket_SC_WarOrder_Reward_Ret(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto taken = packet.Read<TGiftClaim>();
    // The server repeats the claim, and adding it here is enough: UpdateGifts then disables its
    // button and puts out the glow if nothing else waits. This comes before the row is looked up,
    // so a gift without a row is noted, too.
    FWarOrder.Taken += taken;
    UpdateGifts();
    const auto gift = FindRow<TDrawNinjaConfig>(quint32(taken.Identifier));
    if (!gift) return EffectGenerateText(STRING_Reward);
    const bool top = taken.Kind == TGiftClaim::GIFTS_TOPUP;
    EffectGenerateText(Rewards::Received(STRING_Reward, Awards(top ? gift->TopupgiftArr : gift->GiftArr)));
}
void TProcessorRecruit::PerformPacket_SC_Buy_Ret(TPacket& packet) {
    if (Succeeded(packet)) EffectGenerateText(STRING_WasBought);
}
void TProcessorRecruit::PerformPacket_SC_Open_Ret(TPacket& packet) {
    // The mall starts as open and stays so until this packet says 0. The button is there only once
    // the skin is; until then the flag alone is kept for ShowPage.
    FMallOpen = packet.Read<quint32>() != 0;
    if (FPageButtons[PAGE_Mall]) FPageButtons[PAGE_Mall]->SetVisible(FMallOpen);
}
