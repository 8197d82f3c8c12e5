/*
 * Runs the gift list windows, with one base for the common course and a small class for each kind
 * of gift. AskServer requests the list, PacketPerform_Info stores it in FLevelGifts, sets the icon
 * and, if the window is built, lets the subclass read the rest of the packet before the rows are
 * filled. A click sends a claim, and only the server's answer marks the gift as taken. The
 * subclasses supply packet numbers and looks through Kind, and the table rows through GiftOf.
 */
#include "Processors/Game/Lobby/Growth/Talent/TProcessorGifts.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/LevelGiftRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"
#include "Utilities/Rewards.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_BASEACTIVITY;

namespace {
constexpr double HEIGHT_List = 348;
constexpr qint32 CAPACITY_Items = 4;
} // namespace

// Kind is virtual, which works here because Construct is an ordinary method that runs on the
// finished object.
void TProcessorGifts::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(Kind().Module, Kind().Looks);
    // A kind without a button has no icon to keep up to date, so it doesn't listen to the news and
    // asks for no list because of it.
    if (Kind().Button == 0) return;
    SLobbyNews->Hero.Hear(this, [this](quint32) { AskServer(); }); // he may have risen
    SLobbyNews->Vip.Hear<&TProcessorGifts::AskServer>(this);       // who buys gold gets more
}

void TProcessorGifts::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorGifts::PacketPerform_Info>(Kind().SC_Info, this);
    FPacketRoutines.Register<&TProcessorGifts::PacketPerform_Reward>(Kind().SC_Reward, this);
}

// Makes the list that ConstructScroolBar fills. Overrides call this one first and then bind their
// own parts.
void TProcessorGifts::SkinDispatch(const Skin& skin) {
    FList = Create<TScrollBar>(skin.Clip(u"MC_List"_s), HEIGHT_List);
    skin.Button<&TProcessorGifts::ProcessorClose>(u"MC_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), Kind().Help);
}

void TProcessorGifts::AskServer() { SNetworkCore->PacketSend(Kind().CS_Info); }

// Adds one row to the pool. The reference holds only until the next emplace_back, which may move
// the rows, so it must not be kept.
void TProcessorGifts::MakeRow() {
    TRow& row = FRows.emplace_back();
    row.Clip = dynamic_cast<TimelineClip*>(TUtilityReflection::CreateDisplayObjectInstance(u"MC_GiftRow"_s).Get());
    const Skin skin(row.Clip.Get(), this);
    skin.Text(u"TF_Caption"_s, row.Caption);
    row.Gifts = MakeShowItems(skin.Clip(u"MC_Gifts"_s), CAPACITY_Items);
    row.Topupgifts = MakeShowItems(skin.Clip(u"MC_Topupgifts"_s), CAPACITY_Items);
    skin.Button<&TProcessorGifts::ButtonOnReward>(u"BTN_Reward"_s, row.Reward);
    skin.Button<&TProcessorGifts::ButtonOnTopReward>(u"BTN_TopReward"_s, row.TopReward);
}

// Rows are reused from one list to the next and only made when the pool runs out.
void TProcessorGifts::ConstructScroolBar() {
    FList->Clear();
    // Rows that stay unused must not keep an old identifier, or a reward's answer could find one
    // that is no longer in the list. With five rows and three gifts, the last two stay at 0.
    for (TRow& row : FRows) row.Identifier = 0;
    size_t count = 0;
    for (const TLevelGifts& gift : FLevelGifts) {
        if (!IsShown(gift)) continue;
        // With two rows in the pool, the third gift finds count at 2, so a row is made and then
        // used at index 2.
        if (count == FRows.size()) MakeRow();
        TRow& row = FRows[count++];
        const TGift what = GiftOf(quint32(gift.Identifier));
        row.Caption->SetText(what.Caption);
        row.Gifts->UpdateUI(RowItems::Make(what.Gifts));
        row.Topupgifts->UpdateUI(RowItems::Make(what.Topupgifts));
        SetDate(row, gift);
        FList->AddItem(row.Clip.Get());
    }
}

// Also called on its own after a claim, so that one row changes without building the list again.
void TProcessorGifts::SetDate(TRow& row, const TLevelGifts& gift) {
    row.Identifier = gift.Identifier;
    const auto show = [](TUIButton& button, bool earned, bool taken) {
        // A button works only while its gift is earned and not yet taken. The caption follows the
        // taking alone, so an unearned gift reads as one to take, but greyed out.
        button.SetEnabled(earned && !taken);
        button.SetCaption(taken ? STRING_EVENTPARTS::STRING_Taken : STRING_EVENTPARTS::STRING_Take);
    };
    show(row.Reward, gift.Earned, gift.Reward == 1);
    show(row.TopReward, gift.TopEarned, gift.TopReward == 1);
}

// The button that fired tells the row, and kind tells which of its two gifts is meant. The row
// stays as it is until the answer comes.
void TProcessorGifts::Claim(const Event& event, qint32 kind) {
    for (const TRow& row : FRows)
        if (event.CurrentTarget == row.Reward.Get() || event.CurrentTarget == row.TopReward.Get())
            SNetworkCore->PacketSendOnce(Kind().CS_Reward, TGiftClaim{row.Identifier, kind});
}

// An empty list turns the glow off. IsOffered is asked too, so that a gift in a stage that hasn't
// opened yet doesn't light the icon.
void TProcessorGifts::CheckIcon() {
    if (Kind().Button == 0) return;
    const auto waits = [this](const TLevelGifts& gift) { return gift.Waits() && IsOffered(gift); };
    ProcessorOnCheckIconStatus(Kind().Bar, Kind().Button, std::ranges::any_of(FLevelGifts, waits));
}

void TProcessorGifts::PacketPerform_Info(TPacket& packet) {
    // The list comes first in the packet, and InfoRead goes on from where this read ends.
    FLevelGifts = packet.Read<QList<TLevelGifts>>();
    CheckIcon();
    // The icon matters with the window unbuilt as well, but the labels and the list exist only
    // after SkinDispatch.
    if (!FClip) return;
    // Has to come before the rows, since the staged window sets its number of pages here and picks
    // its gifts by page.
    InfoRead(packet);
    ConstructScroolBar();
}

// A refused claim changes nothing. Otherwise the stored gift is marked first, then the row is
// redrawn from it.
void TProcessorGifts::PacketPerform_Reward(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto claim = packet.Read<TGiftClaim>();
    const auto gift = std::ranges::find(FLevelGifts, claim.Identifier, &TLevelGifts::Identifier);
    if (gift != FLevelGifts.end()) {
        if (claim.Kind == TGiftClaim::GIFTS_NORMAL) gift->Reward = 1;
        if (claim.Kind == TGiftClaim::GIFTS_TOPUP) gift->TopReward = 1;
        const auto row = std::ranges::find(FRows, claim.Identifier, &TRow::Identifier);
        // The gift may be on a page that isn't open, and then there is no row to redraw.
        if (row != FRows.end()) SetDate(*row, *gift);
        CheckIcon();
    }
    // The text is built from the table, not from the stored list, so it appears even if the gift
    // isn't in the list.
    const TGift what = GiftOf(quint32(claim.Identifier));
    EffectGenerateText(Rewards::Received(claim.Kind == TGiftClaim::GIFTS_TOPUP ? what.Topupgifts : what.Gifts));
    // The staged window counts its pages anew here, which needs the page control of a built
    // window.
    if (FClip) GiftTaken();
}

// ---- for drawing talents

const TProcessorGifts::TKind& TProcessorTalentGifts::Kind() const {
    // Static, so the reference that is returned stays valid. The last two fields are left out and
    // stay 0, which means no icon.
    static constexpr TKind kind{0xF0000008,
                                u"MC_TalentGifts",
                                HELPTIPS_TalentGifts,
                                PACKETID_CS_RefreshTalent_Info,
                                PACKETID_CS_RefreshTalent_Reward,
                                PACKETID_SC_RefreshTalent_Info,
                                PACKETID_SC_RefreshTalent_Reward};
    return kind;
}
TProcessorGifts::TGift TProcessorTalentGifts::GiftOf(quint32 identifier) const {
    // An identifier without a row gives an empty caption and no items, and the gift still gets its
    // line in the list.
    const auto row = FindRow<TRefreshTalentGifts>(identifier);
    return row ? TGift{row->Count, row->GiftArr, row->TopupgiftArr} : TGift();
}
void TProcessorTalentGifts::SkinDispatch(const Skin& skin) {
    TProcessorGifts::SkinDispatch(skin);
    skin.Text(u"label_num"_s, FCount);
}
// One number stands behind the list in this packet.
void TProcessorTalentGifts::InfoRead(TPacket& packet) { FCount->SetText(QString::number(packet.Read<quint32>())); }

// ---- for the talents' level

const TProcessorGifts::TKind& TProcessorTalentLevelGifts::Kind() const {
    static constexpr TKind kind{0xF0000005,
                                u"MC_TalentLevelGifts",
                                HELPTIPS_TalentLevelGifts,
                                PACKETID_CS_LevelGifts_TalentInfo,
                                PACKETID_CS_LevelGifts_Reward,
                                PACKETID_SC_LevelGifts_TalentInfo,
                                PACKETID_SC_LevelGifts_Reward};
    return kind;
}
TProcessorGifts::TGift TProcessorTalentLevelGifts::GiftOf(quint32 identifier) const {
    const auto row = FindRow<TTalentLevelGifts>(identifier);
    return row ? TGift{row->Level, row->GiftArr, row->TopupgiftArr} : TGift();
}

// ---- for the heroes' levels

const TProcessorGifts::TKind& TProcessorHeroLevelGifts::Kind() const {
    // The last two values name the bar and the button of the icon, so this kind listens to the
    // news and glows.
    static constexpr TKind kind{0xF0000006,
                                u"MC_HeroLevelGifts",
                                HELPTIPS_HeroLevelGifts,
                                PACKETID_CS_LevelGifts_HeroInfo,
                                PACKETID_CS_LevelGifts_HeroReward,
                                PACKETID_SC_LevelGifts_HeroInfo,
                                PACKETID_SC_LevelGifts_HeroReward,
                                POSITION_NewActiveList,
                                TYPE_NewActiveList_LevelGifts};
    return kind;
}
TProcessorGifts::TGift TProcessorHeroLevelGifts::GiftOf(quint32 identifier) const {
    const auto row = FindRow<THeroLevelGifts>(identifier);
    return row ? TGift{row->Level, row->GiftArr, row->TopupgiftArr} : TGift();
}
// The base registers the two packets that all kinds share, this adds the one that opens and closes
// the event.
void TProcessorHeroLevelGifts::PacketRegisterRoutines() {
    TProcessorGifts::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorHeroLevelGifts::PacketPerform_Open>(PACKETID_SC_LevelGifts_OpenActiveRet, this);
}
void TProcessorHeroLevelGifts::SkinDispatch(const Skin& skin) {
    TProcessorGifts::SkinDispatch(skin);
    skin.Text(u"TF_Date"_s, FDate);
}
void TProcessorHeroLevelGifts::InfoRead(TPacket& packet) {
    const auto date = [](quint32 seconds) { return TUtilityDate::ShortDate(STimingCore->ClientDate(seconds)); };
    // Separate declarators are initialised from left to right, so the begin is surely read before
    // the end.
    const auto begin = packet.Read<quint32>(), end = packet.Read<quint32>();
    FDate->SetText(TUtilityString::Format(FormatString_OnlyTime, date(STimingCore->GetClientShowTime(begin)),
                                          date(STimingCore->GetClientShowTime(end) - 1)));
}
// The status is set before the buttons are told, so that whoever reads it on the news finds the
// new one. Opening asks for the list, closing shuts the window if it is visible.
void TProcessorHeroLevelGifts::PacketPerform_Open(TPacket& packet) {
    const bool open = packet.Read<quint32>() != 0;
    SLogicsCore->NewActivityModes()->SetActivityStatus(TYPE_NewActiveList_LevelGifts, open);
    if (open) AskServer();
    else if (Visible()) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}

// ---- for the main hero's level

const TProcessorGifts::TKind& TProcessorLeadLevelGifts::Kind() const {
    static constexpr TKind kind{0xF0000009,
                                u"MC_LeadLevelGifts",
                                HELPTIPS_LeadLevelGifts,
                                PACKETID_CS_LeadLevelGifts_Info,
                                PACKETID_CS_LeadLevelGifts_Reward,
                                PACKETID_SC_LeadLevelGifts_Info,
                                PACKETID_SC_LeadLevelGifts_Reward,
                                POSITION_ActiveListThird,
                                TYPE_ActiveListThird_LeadLevelGifts};
    return kind;
}
TProcessorGifts::TGift TProcessorLeadLevelGifts::GiftOf(quint32 identifier) const {
    const auto row = FindRow<TLeadLevelGifts>(identifier);
    return row ? TGift{row->Level, row->GiftArr, row->TopupgiftArr} : TGift();
}
// Pages count from 0 and stages from 1, so page 0 shows stage 1. This needs FPage, so it may be
// asked only once the window is built.
bool TProcessorLeadLevelGifts::IsShown(const TLevelGifts& gift) const {
    const auto row = FindRow<TLeadLevelGifts>(quint32(gift.Identifier));
    return row && row->Stage == FPage->PageIndex() + 1;
}
// Goes by the stored list instead of the page control, because the icon is also checked before the
// window is built.
bool TProcessorLeadLevelGifts::IsOffered(const TLevelGifts& gift) const {
    const auto row = FindRow<TLeadLevelGifts>(quint32(gift.Identifier));
    return row && row->Stage <= TotalPage();
}
void TProcessorLeadLevelGifts::PacketRegisterRoutines() {
    TProcessorGifts::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorLeadLevelGifts::PacketPerform_Open>(PACKETID_SC_LeadLevelGifts_Open, this);
}
void TProcessorLeadLevelGifts::SkinDispatch(const Skin& skin) {
    TProcessorGifts::SkinDispatch(skin);
    const Skin page = skin.In(u"MC_Page"_s);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(page.Button(u"MC_PageLeft"_s), page.Button(u"MC_PageRight"_s));
    FPage->SetLabelPage(page.Text(u"TF_Page"_s));
    // One stage fills one page, so the total quantity given to the control is simply the number of
    // open stages.
    FPage->SetPageSize(1);
    FPage->OnChangePage = [this](qint32) { OnPageChange(); };
    skin.Text(u"TF_desc"_s, FDesc);
    FHero = Create<TUIHero>(this);
    skin.Clip(u"MC_Role"_s)->AddChild(FHero);
    if (const auto hero = SLogicsCore->Character()->MainHero()) FHero->SetContext(hero->Identifier());
}
// Nothing more is read from this packet: the stages follow from the list that was just stored.
void TProcessorLeadLevelGifts::InfoRead(TPacket& /*packet*/) {
    FPage->SetTotalQuantity(TotalPage());
    SetActtext();
}

// Up to the first stage that has something left.
qint32 TProcessorLeadLevelGifts::TotalPage() const {
    // Walks the gifts in the order sent, which must go by stage. With stages 1, 1, 2, 3 and both
    // rewards of the first two taken, it stops at the third and gives 2. If all are taken it gives
    // the last stage, and 0 for an empty list.
    qint32 stage = 0;
    for (const TLevelGifts& gift : FLevelGifts) {
        if (const auto row = FindRow<TLeadLevelGifts>(quint32(gift.Identifier))) stage = row->Stage;
        if (gift.Reward != 1 || gift.TopReward != 1) break;
    }
    return stage;
}
void TProcessorLeadLevelGifts::SetActtext() {
    // The last gift shown on the page sets the number, and a page without gifts keeps the former
    // one. The row can be used unchecked, because IsShown has just found it.
    for (const TLevelGifts& gift : FLevelGifts)
        if (IsShown(gift)) FTopupnum = FindRow<TLeadLevelGifts>(quint32(gift.Identifier))->Topupnum;
    FDesc->SetText(TUtilityString::Format(STRING_LeadLevelGifts, FTopupnum));
}
// IsShown answers differently on each page, so both the rows and the text have to be made again.
void TProcessorLeadLevelGifts::OnPageChange() {
    ConstructScroolBar();
    SetActtext();
}
// Same course as for the heroes' levels, but the status is kept with the third list of activities.
void TProcessorLeadLevelGifts::PacketPerform_Open(TPacket& packet) {
    const bool open = packet.Read<quint32>() != 0;
    SLogicsCore->ActivityThirdModes()->SetActivityStatus(TYPE_ActiveListThird_LeadLevelGifts, open);
    if (open) AskServer();
    else if (Visible()) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}
