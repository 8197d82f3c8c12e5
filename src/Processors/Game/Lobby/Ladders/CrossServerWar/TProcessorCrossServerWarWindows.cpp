/*
 * Shows the windows that go with the war: explanation, ranking, cheers, token exchange and soul
 * exchange. FWindow names the current one; ShowWindow sets it, arranges the clips and sub-windows,
 * and ends in UpdateExplanationUI, which the plate also calls when the record changes. Requests go
 * out through the plate, found by War(), and the windows redraw once it has taken the answer. The
 * windows work with the plate open or closed, and Explains() makes the difference between the two
 * cases.
 */
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWarWindows.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWar.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_CROSSSERVERWAR.h"

using namespace CONST_CROSSSERVERWAR;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_CROSSSERVERWAR;

namespace {
// With cost types 0 and 1 a toast is free; from 2 on it has a price.
constexpr quint32 COSTTYPE_Free = 1; // up to there

// The same object that the plate fills. Here it is const, as changes are left to the plate.
const TEliteRecord& Record() { return *SLogicsCore->EliteRecord(); }
QString DateOf(quint32 time) {
    const Calendar date = STimingCore->ClientDate(STimingCore->GetClientShowTime(time));
    return FORMAT_Date.Arg(date.Day(), date.Month(), date.Year());
}
// Qualities beyond the table take its last colour: with five colours, a quality of 9 uses index 4.
QRgb ColorOf(quint32 quality) {
    const auto& colors = CONST_COMMON::QUALITYCOLOR_INDEX;
    return QRgb(colors[std::min<qint64>(quality, colors.Count() - 1)]);
}

// Turns the item rows of an exchange table into goods for a mall. It fits both tables, since they
// share the columns used here. Rows of another type are left out; UpdateSouls lists the heroes
// itself.
template <class Row> QList<TPointMallGoods::TOffer> Offers() {
    QList<TPointMallGoods::TOffer> offers;
    for (const Row* row : AllRows<Row>())
        if (row->Type == OFFER_Item)
            offers += {quint32(row->Identifier()), row->ItemId, row->GetCount, row->ExchangeCount};
    return offers;
}
} // namespace

void TProcessorCrossServerWarWindows::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_CrossServerWar);
    SetLooks(RESOURCESID_Swf_CrossServerWar, u"MC_CrossServerWarWindows"_s);
    FRankings = Create<TProcessorLadderRank>(this, parameters);
    FTokens = Create<TProcessorPointMall>(this, parameters);
    FItems = Create<TProcessorPointMall>(this, parameters);
    // These two are windows of their own for FWindow, so closing them must go through CloseWindow.
    // FItems is opened from the soul exchange, which stays the current window meanwhile.
    FRankings->OnClose = FTokens->OnClose = [this](auto*) { CloseWindow(); };
}

void TProcessorCrossServerWarWindows::SkinDispatch(const Skin& skin) {
    using T = TProcessorCrossServerWarWindows;
    skin.Clip(u"MC_Explanation"_s, FExplanation);
    // Each window looks up its parts within its own clip, because names such as BTN_Close and
    // MC_Page are used in several.
    const Skin explanation = skin.In(u"MC_Explanation"_s);
    explanation.Text(u"TF_Season"_s, FSeason);
    explanation.Text(u"TF_Zone"_s, FZone);
    explanation.Text(u"TF_Status"_s, FStatus);
    explanation.Button<&T::ButtonOnApply>(u"BTN_Apply"_s, FApply);
    explanation.Button<&T::ButtonOnRank>(u"BTN_Rank"_s);
    explanation.Button<&T::ButtonOnCheers>(u"BTN_Cheers"_s);
    explanation.Button<&T::ButtonOnSouls>(u"BTN_Souls"_s);
    explanation.Button<&T::ButtonOnTokens>(u"BTN_Tokens"_s);
    explanation.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(explanation.Button(u"BTN_Help"_s).Get(), HELPTIPS_CrossServer);

    skin.Clip(u"MC_Cheers"_s, FCheers);
    const Skin cheers = skin.In(u"MC_Cheers"_s);
    FAwards = Create<TUIList>(this, cheers, u"MC_Award_"_s, u"MC_Page"_s);
    FRecords = Create<TUIList>(this, cheers, u"MC_Record_"_s, u"MC_RecordPage"_s);
    cheers.Button<&T::CloseWindow>(u"BTN_Close"_s);

    skin.Clip(u"MC_SoulExchange"_s, FSouls);
    const Skin souls = skin.In(u"MC_SoulExchange"_s);
    FHeros = Create<TUIList>(this, souls, u"MC_Hero_"_s, u"MC_Page"_s);
    souls.Text(u"TF_Souls"_s, FSoulCount);
    souls.Button<&T::OpenItems>(u"BTN_Items"_s);
    souls.Button<&T::CloseWindow>(u"BTN_Close"_s);
    Overlayers().Tools_Help(souls.Button(u"BTN_Help"_s).Get(), HELPTIPS_OrangeStone);

    // Only these two lists get hints for items; the records show text alone.
    for (const auto& list : {FAwards, FHeros}) {
        list->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
        list->OnItemOut = [this] { UIComponentsHintOnOut(); };
    }
}

// Can be null, so each caller tests it before use.
Ptr<TProcessorCrossServerWar> TProcessorCrossServerWarWindows::War() const {
    return Feature<TProcessorCrossServerWar>();
}

// --- One above the other

void TProcessorCrossServerWarWindows::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Without an argument, as when opened from elsewhere than ShowWindow of the plate, the
    // explanation is shown.
    ShowWindow(arguments.BytesAvailable() ? arguments.Read<quint32>() : TYPE_Explanation);
}

void TProcessorCrossServerWarWindows::AskServer() {
    const auto war = War();
    if (!war) return;
    war->EliteRecordReq();
    // The toast records are needed in one window only, so they aren't asked for with the others.
    if (FWindow == TYPE_Cheers) war->ToastReq();
}

void TProcessorCrossServerWarWindows::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The sub-windows have different types; the casts give the list one common type to loop over.
    for (TProcessorSubWindow* window :
         {static_cast<TProcessorSubWindow*>(FRankings.Get()), static_cast<TProcessorSubWindow*>(FTokens.Get()),
          static_cast<TProcessorSubWindow*>(FItems.Get())})
        window->Unmount();
    // Made on first use and as a child of Parent(), so it may be null here and has to be hidden
    // separately.
    if (FRecruit) FRecruit->SetVisible(false);
}

// Tells whether the explanation lies beneath the current window. It does when the windows were
// opened without the plate, since the player then came by way of it. With the plate visible,
// cheers or an exchange stand alone.
bool TProcessorCrossServerWarWindows::Explains() const {
    const auto war = War(); // the plate opens each by itself
    return FWindow == TYPE_Explanation || !war || !war->Visible();
}

void TProcessorCrossServerWarWindows::ShowWindow(quint32 window) {
    // Set first, because Explains() and UpdateExplanationUI read it.
    FWindow = window;
    FExplanation->SetVisible(Explains());
    FCheers->SetVisible(window == TYPE_Cheers);
    FSouls->SetVisible(window == TYPE_SoulExchange);
    // Both are closed whatever comes next; the one that is wanted is then opened again with fresh
    // data.
    FRankings->Unmount();
    FTokens->Unmount();
    if (window == TYPE_Rankings) OpenRankings();
    if (window == TYPE_TokenExchange) OpenTokens();
    if (window == TYPE_Cheers) UpdateToastRecord();
    UpdateExplanationUI();
}

// Goes back one step or closes everything. Without the plate, closing the cheers leads to the
// explanation, and closing that ends it; over the plate, closing the cheers ends it at once.
void TProcessorCrossServerWarWindows::CloseWindow() {
    if (FWindow != TYPE_Explanation && Explains()) ShowWindow(TYPE_Explanation);
    else ProcessorClose();
}

// --- The explanation

void TProcessorCrossServerWarWindows::UpdateExplanationUI() {
    // The plate calls this from its packet routines, which can run before these windows were ever
    // built.
    if (!FClip) return;
    const TEliteRecord& record = Record();
    const auto zone = FindRow<TGSPVP_BattleZone>(record.BattleID);
    const quint32 last = record.SeasonEndTime - 1; // a season that ends at midnight doesn't last into the new day
    FSeason->SetText(FORMAT_Season.Arg(DateOf(record.SeasonStartTime), DateOf(last)));
    FZone->SetText(zone ? zone->BzName : QString(STRING_None));
    const bool joins = record.TodayIsJoin == 1;
    // Having joined counts before having applied, so a player with both marks is told that he
    // joins.
    FStatus->SetText(joins ? STRING_Joins : record.ApplyStatus ? STRING_AppliedLong : STRING_NotApplied);
    FApply.SetCaption(joins ? STRING_Enter : record.ApplyStatus ? STRING_Applied : STRING_Apply);
    // For a player who has joined the button is the way in, so it stays enabled although he has
    // applied.
    FApply.SetEnabled(joins || !record.ApplyStatus);
    // Lists are redrawn only for the window that shows; ShowWindow comes by here again when
    // another is chosen.
    if (FWindow == TYPE_Cheers) UpdateCheers();
    if (FWindow == TYPE_SoulExchange) UpdateSouls();
    FTokens->UpdateNinjaPointUI();
    FItems->UpdateNinjaPointUI();
}

void TProcessorCrossServerWarWindows::ButtonOnApply() {
    // The button has two uses. With a status of 1 it closes these windows and opens the plate;
    // otherwise it sends the application.
    if (Record().TodayIsJoin == 1) {
        ProcessorClose();
        return Open<TProcessorCrossServerWar>();
    }
    if (const auto war = War()) war->Apply();
}

void TProcessorCrossServerWarWindows::ButtonOnRank() {
    // The ranking window opens when the plate has received the places, not on the click.
    if (const auto war = War()) war->RankingsReq();
}

void TProcessorCrossServerWarWindows::ButtonOnCheers() {
    ShowWindow(TYPE_Cheers);
    // ShowWindow sends no request by itself, so the records are asked for here. UpdateToastRecord
    // first shows those at hand and runs again with the answer.
    if (const auto war = War()) war->ToastReq();
}

// --- The ranking

void TProcessorCrossServerWarWindows::OpenRankings() {
    TLadderRanking ranking{.Title = TITLE_WarRanking, .Value = STRING_Score, .OwnRank = 0};
    if (const auto war = War()) {
        const TIntegralRankings& places = war->IntegralRankings();
        // With an empty list, as after ClearRankings, the own rank stays 0 even if the record
        // still holds one from before.
        if (places.Count() > 0) ranking.OwnRank = qint32(Record().RankToday);
        for (qint32 i = 0; i < places.Count(); ++i) {
            const auto place = places.GetIntegralRankingByIndex(i);
            ranking.Places +=
                {qint32(place->CurRanking), place->PlayerName, place->ServerName, QString::number(place->Score)};
        }
    }
    FRankings->Open(ranking);
}

// --- Cheers

void TProcessorCrossServerWarWindows::UpdateCheers() {
    // One toast uses up the choice: as soon as ToastTimes isn't 0, the buttons of all the awards
    // are disabled.
    const bool waits = Record().ToastTimes == 0;
    FAwards->Show(AllRows<TGSPVP_DailyAward>(), [this, waits](const TUIList::Row& row, qsizetype, auto* award) {
        const bool free = award->CostType <= COSTTYPE_Free;
        row.Items(u"MC_ShowItems"_s, RowItems::Make(award->CrossServerWarRewards));
        row.Show(u"TF_Cost"_s, free ? QString(STRING_Free) : FORMAT_Cost.Arg(award->Cost));
        row.Button(u"BTN_Toast"_s, waits, [this, award, free] {
            const auto toast = [this, award] {
                if (const auto war = War()) war->Toast(*award);
            };
            // A free toast is sent straight away. One with a price asks first, and Pay gets the
            // same callback to run.
            if (free) return toast();
            const QString question = TUtilityString::GetText(ConsumerConfirm_CrossServerWar_Challenge);
            Pay({.Cost = qint32(award->Cost), .Text = TUtilityString::Format(question, award->Cost)}, toast);
        });
    });
}

// The records belong to the plate, so there is nothing to draw without it. Only pointers are
// collected, and they are used within this call.
void TProcessorCrossServerWarWindows::UpdateToastRecord() {
    const auto war = War();
    if (!FClip || !war) return;
    QList<const TToastRecord*> records;
    for (qint32 i = 0; i < war->ToastRecords().Count(); ++i) records += war->ToastRecords().At(i).Get();
    FRecords->Show(records, [](const TUIList::Row& row, qsizetype, const TToastRecord* record) {
        row.Show(u"TF_Name"_s, record->Name);
        row.Text(u"TF_Name"_s)->SetColor(ColorOf(record->Quality));
        const auto award = FindRow<TGSPVP_DailyAward>(record->ToastID);
        row.Show(u"TF_Toast"_s,
                 award && award->CostType > COSTTYPE_Free ? FORMAT_Cost.Arg(award->Cost) : QString(STRING_Free));
    });
}

// --- Exchanges

void TProcessorCrossServerWarWindows::OpenTokens() {
    // The points are given as a function and not as a number, so the mall can ask for the current
    // count after each purchase.
    FTokens->Open({.Title = TITLE_Tokens,
                   .Points = STRING_Tokens,
                   .Offers = Offers<TGSPVP_CreditExchange>(),
                   .OnQueryPoints = [] { return Record().TokenCount; },
                   .OnMallBuy =
                       [this](quint32 offer, quint32 count) {
                           // Nothing is deducted here. The plate asks for a new record after the
                           // exchange, and that brings the new count.
                           if (const auto war = War()) war->TokenExchange(offer, count);
                       }});
}

void TProcessorCrossServerWarWindows::OpenItems() {
    // Paid with the same souls as the heroes and taken from the same table, but from its item
    // rows.
    FItems->Open({.Title = TITLE_Souls,
                  .Points = STRING_Souls,
                  .Offers = Offers<TGSPVP_GemExchange>(),
                  .OnQueryPoints = [] { return Record().OrangeSoulCount; },
                  .OnMallBuy =
                      [this](quint32 offer, quint32 count) {
                          if (const auto war = War()) war->ItemExchange(offer, count);
                      }});
}

// Lists the hero rows of the table. The price of each is its ExchangeCount in souls.
void TProcessorCrossServerWarWindows::UpdateSouls() {
    FSoulCount->SetText(QString::number(Record().OrangeSoulCount));
    QList<const TGSPVP_GemExchange*> offers;
    for (const auto* row : AllRows<TGSPVP_GemExchange>())
        if (row->Type == OFFER_Hero) offers += row;
    FHeros->Show(offers, [this](const TUIList::Row& row, qsizetype, const TGSPVP_GemExchange* offer) {
        const auto hero = FindRow<TBaseHero>(offer->ItemId);
        row.Hero(u"MC_Figure"_s, offer->ItemId);
        // The name is left blank if the hero isn't in the table; the figure still gets the
        // identifier.
        row.Show(u"TF_Name"_s, hero ? hero->Name : QString());
        row.Show(u"TF_Price"_s, FORMAT_Souls.Arg(offer->ExchangeCount));
        row.Button(u"BTN_Recruit"_s, true, [this, offer] { Recruit(*offer); });
    });
}

void TProcessorCrossServerWarWindows::Recruit(const TGSPVP_GemExchange& offer) {
    // One window serves all recruits, so whatever depends on the offer is set anew on each call.
    if (!FRecruit) FRecruit = Create<TProcessorWindowRecruit>(Parent());
    // Replaces the callback of the last offer; otherwise the click would still buy that one. The
    // identifier is copied, and one hero is bought at a time.
    FRecruit->OnRecruitClick = [this, id = quint32(offer.Identifier())](quint32) {
        if (const auto war = War()) war->ItemExchange(id, 1);
    };
    const auto hero = FindRow<TBaseHero>(offer.ItemId);
    // Needs a known hero, enough souls and the level. At a price of 30, 30 souls are enough and 29
    // are not.
    const bool allowed = hero && Record().OrangeSoulCount >= offer.ExchangeCount &&
                         qint64(SLogicsCore->Character()->GetMainLevel()) >= hero->NeedLevel;
    FRecruit->SetRecruitData(offer.ItemId, FORMAT_Souls.Arg(offer.ExchangeCount), allowed);
}
