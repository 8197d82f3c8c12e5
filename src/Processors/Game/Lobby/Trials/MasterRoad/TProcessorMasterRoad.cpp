/*
 * Runs the master road plate: a main panel with a gate for each venue, and the palace, temple,
 * shop and achievement panels over it. AskServer loads the state, InfoCame writes it onto the
 * table rows and lists them in the shared TMasterRoad, and UpdateUI draws the open panel from
 * there. Row buttons, the badge and the manifesto go through CommonRequest, and Granted applies
 * the answer to the same data and redraws. The data outlives the skin, so replies are stored first
 * and drawn only if there is something to draw on.
 */
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoad.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_MASTERROAD.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_MASTERROAD;

namespace {
constexpr quint32 RESOURCE_MasterRoad = 0x5A000000;
constexpr double HEIGHT_List = 330;

// What awaits the player there, marked up.
QString About(const TMasterRoadBattle& battle) {
    QString text = FORMAT_Battle.Arg(battle.name, battle.title, battle.needLevel);
    const auto conditions = Cells::List<QString>(battle.battleCondition);
    // The heading goes in only if conditions follow it.
    if (!conditions.isEmpty()) text += STRING_Conditions;
    for (const QString& condition : conditions) text += FORMAT_Line.Arg(condition);
    text += STRING_BASEACTIVITY::FORMAT_BOX_CONTEXT;
    for (const TInventory* item : battle.AwardItems()) text += FORMAT_Award.Arg(item->Name, item->Quantity);
    return text;
}
QString About(const TMasterRoadVenue& venue) {
    QString text = FORMAT_Medal.Arg(venue.medal, venue.allAchievePoint);
    // Each entry is a pair: cell 0 is the attribute's type, from which its name is found, and cell
    // 1 the amount.
    for (const Value& added : venue.MedalAttribute)
        text += FORMAT_Award.Arg(STRING_COMMON::GetBaseAttributeNameByType(added[0].ToInt()), added[1].ToInt());
    return text;
}
} // namespace

void TProcessorMasterRoad::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_MasterRoad);
    SetLooks(RESOURCE_MasterRoad, u"MC_MasterRoadMain"_s);
    FQuestions.Hear(MasterRoadCommon, Bind<&TProcessorMasterRoad::Granted>(this)); // medals that he has, as he comes in
}

TMasterRoad& TProcessorMasterRoad::Road() { return *SLogicsCore->MasterRoad(); }
// Null while no info has come or when the index lies past the list, since value() doesn't fail
// there. Callers have to check it.
TMasterRoadVenue* TProcessorMasterRoad::Venue() const { return Road().VenuesData.value(FPalaceIndex); }

void TProcessorMasterRoad::SkinDispatch(const Skin& skin) {
    using T = TProcessorMasterRoad;
    // The names stand in the order of TPanel, because i serves as panel, list index and offset of
    // the help tip. The shop, 3, takes the tip HELPTIPS_MasterRoad + 3, so a new panel belongs at
    // the same place in both.
    constexpr Text panels[] = {u"MC_Main", u"MC_Palace", u"MC_Temple", u"MC_Shop", u"MC_Achievement"};
    for (int i = 0; i < PANEL_Count; ++i) {
        skin.Part(panels[i], FPanels[i]);
        const Skin panel = skin.In(panels[i]);
        Overlayers().Tools_Help(panel.Button(u"Btn_Help"_s).Get(), HELPTIPS_MasterRoad + quint32(i));
        // The main panel has neither a way back nor a list, so its entry in FLists stays null.
        if (i == UI_TYPE_MAIN) continue;
        panel.Button<&T::ButtonOnBack>(u"Btn_Close"_s);
        const bool sells = i == UI_TYPE_PALACE || i == UI_TYPE_SHOP;
        FLists[i] = Create<TUIList>(this, panel.Clip(u"mc_list"_s),
                                    sells ? u"MC_MasterRoadRow"_s : u"MC_MasterRoadHonor"_s, HEIGHT_List);
        FLists[i]->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
        FLists[i]->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    }
    const Skin main = skin.In(panels[UI_TYPE_MAIN]);
    // A gate's number is also the index of its venue in VenuesData; GateOnClick relies on that.
    for (int i = 0; i < CAPACITY_Venues; ++i) {
        TVenueGate& gate = FGates[i];
        main.Part(u"MC_Venue%1"_s.arg(i), gate.Clip);
        main.In(u"MC_Venue"_s, i).Text(u"TF_Name"_s, gate.Name);
        main.In(u"MC_Venue"_s, i).Text(u"TF_Points"_s, gate.Points);
        gate.Clip->SetButtonMode(true);
        gate.Clip->On<&T::GateOnClick>(Pointer::Click, this);
    }
    main.Text(u"TF_Score"_s, FScore);
    main.Button<&T::ButtonOnTemple>(u"Btn_Temple"_s);
    main.Button<&T::ButtonOnShop>(u"Btn_Shop"_s);
    main.Button<&T::ButtonOnAchievement>(u"Btn_Achievement"_s);
    main.Button<&T::ButtonOnClose>(u"Btn_Close"_s);
    skin.Text(u"MC_Palace/MC_Medal/TF_Medal"_s, FMedal);
    const Ptr<DisplayContainer> medal = skin.Clip(u"MC_Palace/MC_Medal"_s);
    medal->On<&T::MedalOnOver>(Pointer::RollOver, this);
    medal->On<&T::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
    skin.Button<&T::ButtonOnBadge>(u"MC_Palace/Btn_Badge"_s, FBadge);
    skin.Input(u"MC_Temple/TF_Manifesto"_s, FManifesto);
    skin.Button<&T::ButtonOnManifesto>(u"MC_Temple/Btn_Edit"_s);
    // Comes last, as it draws at once and needs the panels, gates and fields found above.
    OpenPanel(UI_TYPE_MAIN);
}

void TProcessorMasterRoad::OpenPanel(TPanel panel) {
    FPanel = panel;
    // Starts behind the main panel, which is never hidden here; the others are laid over it, at
    // most one at a time.
    for (int i = UI_TYPE_PALACE; i < PANEL_Count; ++i) FPanels[i]->SetVisible(i == panel);
    UpdateUI();
}

// --- What shows

void TProcessorMasterRoad::UpdateUI() {
    // Replies can change the data before there is a skin; the drawing then waits.
    if (!FClip) return;
    const TMasterRoad& road = Road();
    FScore->SetText(QString::number(road.MyScore));
    // Gates without a venue are hidden: with three venues, 0 to 2 show and 3 and 4 don't.
    for (qsizetype i = 0; i < CAPACITY_Venues; ++i) {
        const TMasterRoadVenue* venue = road.VenuesData.value(i);
        FGates[i].Clip->SetVisible(venue);
        if (!venue) continue;
        FGates[i].Name->SetText(venue->name);
        FGates[i].Points->SetText(FORMAT_Points.Arg(venue->CurPoint, venue->allAchievePoint));
    }
    // The score and the gates above are all that the main panel shows, and it has no list to fill.
    if (FPanel == UI_TYPE_MAIN) return;
    if (FPanel == UI_TYPE_PALACE) UpdatePalace();
    else if (FPanel == UI_TYPE_TEMPLE) UpdateTemple();
    else if (FPanel == UI_TYPE_SHOP) UpdateShop();
    else UpdateAchievement();
}

void TProcessorMasterRoad::ShowButton(const TUIList::Row& row, const Text& caption, bool enabled, quint32 type,
                                      quint32 value, qint32 cost) {
    // Captures by value, since the click comes after this call has returned. A cost above 0 goes
    // to Pay first, which is handed the request to carry on with; otherwise the request is sent
    // directly.
    const auto click = [=, this] {
        if (cost > 0) Pay({.ActivityType = qint32(type), .Cost = cost}, [=, this] { CommonRequest(type, value); });
        else CommonRequest(type, value);
    };
    row.Button(u"Btn_Go"_s, enabled, click, caption);
}

void TProcessorMasterRoad::UpdatePalace() {
    const TMasterRoadVenue* venue = Venue();
    if (!venue) return;
    FMedal->SetText(venue->medal);
    // The badge can be asked for only while the venue's reward waits; Granted sets the status to
    // taken, which turns the button off at the next drawing.
    FBadge.SetEnabled(venue->Status == MASTERROAD_Open);
    FLists[UI_TYPE_PALACE]->Show(venue->BattleList,
                                 [this](const TUIList::Row& row, qsizetype, const TMasterRoadBattle* battle) {
                                     const Ptr<DisplayContainer> about = row.Clip(u"MC_About"_s);
                                     about->On<&TProcessorMasterRoad::BattleOnOver>(Pointer::RollOver, this);
                                     about->On<&TProcessorMasterRoad::UIHelpTipsHintOnOut>(Pointer::RollOut, this);
                                     // The handler gets only the part under the pointer, so
                                     // BattleOnOver looks up the battle by that part's address.
                                     FBattles[about.Get()] = battle;
                                     row.Show(u"MC_About/TF_Name"_s, battle->name);
                                     row.Show(u"MC_About/TF_Text"_s, battle->description);
                                     row.Show(u"TF_State"_s, FORMAT_Left.Arg(battle->LimitCount));
                                     row.Items(u"MC_ShowItems"_s, battle->AwardItems());
                                     const auto id = quint32(battle->Identifier());
                                     // A waiting award goes before everything else, then the
                                     // fights left, then buying. Open with LimitCount 0 still
                                     // offers the award; once it is taken, the same row offers to
                                     // buy fights, and a Price of 20 is passed on as the cost.
                                     if (battle->Status == MASTERROAD_Open)
                                         ShowButton(row, STRING_Get, true, REQ_TYPE_GET_FIGHT_AWARD, id);
                                     else if (battle->LimitCount > 0)
                                         ShowButton(row, STRING_Fight, true, REQ_TYPE_FIGHT, id);
                                     else
                                         ShowButton(row, STRING_Buy, true, REQ_TYPE_BUY_FIGHT_COUNT, id, battle->Price);
                                 });
}

void TProcessorMasterRoad::UpdateTemple() {
    FLists[UI_TYPE_TEMPLE]->Show(Road().HonorPlayers, [](const auto& row, qsizetype, const THonorPlayer& player) {
        row.Show(u"TF_Name"_s, FORMAT_Player.Arg(player.Name, THero::GetLevelStrByLevel(player.Level), player.Server));
        row.Show(u"TF_Text"_s, player.Desc1);
    });
}

void TProcessorMasterRoad::UpdateShop() {
    FLists[UI_TYPE_SHOP]->Show(Road().MallData, [this](const auto& row, qsizetype, const TMasterRoadMall* offer) {
        // The limit of an offer is kept on its first item, where InfoCame puts it. An offer
        // without items has no such place: it shows 0 left and can't be exchanged.
        const auto item = offer->Inventories().Count() ? offer->Inventories().GetInventoryByIndex(0) : nullptr;
        row.Show(u"MC_About/TF_Name"_s, FORMAT_Price.Arg(offer->consume));
        row.Show(u"MC_About/TF_Text"_s, offer->Desc());
        row.Show(u"TF_State"_s, FORMAT_Left.Arg(item ? item->LimitCount : 0));
        row.Items(u"MC_ShowItems"_s, offer->Inventories());
        // Needs status 1, something left and enough score: with a price of 50, a score of 49
        // leaves the button off. No cost is passed, as the offer is paid with score and not
        // through Pay.
        ShowButton(row, STRING_Exchange,
                   offer->Status() == 1 && item && item->LimitCount > 0 && Road().MyScore >= offer->consume,
                   REQ_TYPE_EXCHANGE_ITEM, quint32(offer->Identifier()));
    });
}

void TProcessorMasterRoad::UpdateAchievement() {
    // The tasks of all venues in one list, in the order of the venues.
    QList<TMasterRoadEvent*> events;
    for (const TMasterRoadVenue* venue : Road().VenuesData) events += venue->EventList;
    FLists[UI_TYPE_ACHIEVEMENT]->Show(events, [](const auto& row, qsizetype, const TMasterRoadEvent* event) {
        row.Show(u"TF_Name"_s, FORMAT_Event.Arg(event->name, event->achievementReward));
        row.Show(u"TF_Text"_s, FORMAT_Progress.Arg(event->description, event->Progress, event->Needed()));
    });
}

// --- What the player does

void TProcessorMasterRoad::GateOnClick(const Event& event) {
    // The handler is set on gate clips only, so the search finds one and the difference below is
    // an index from 0 to 4.
    const auto gate =
        std::ranges::find_if(FGates, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    FPalaceIndex = gate - FGates;
    // The venues share one list, so it is put back to its top before another venue's battles fill
    // it.
    FLists[UI_TYPE_PALACE]->ToTop();
    OpenPanel(UI_TYPE_PALACE);
}

void TProcessorMasterRoad::BattleOnOver(const Event& event) {
    if (const auto* battle = FBattles.value(event.CurrentTarget)) ProcessorOnShowHtmlText(About(*battle));
}

void TProcessorMasterRoad::MedalOnOver() {
    if (const TMasterRoadVenue* venue = Venue()) ProcessorOnShowHtmlText(About(*venue));
}

void TProcessorMasterRoad::ButtonOnBadge() {
    if (const TMasterRoadVenue* venue = Venue()) CommonRequest(REQ_TYPE_ACTIVE_BADGE, quint32(venue->Identifier()));
}

void TProcessorMasterRoad::ButtonOnTemple() {
    // The panel isn't opened here but in TempleCame, once there is something to show. A refusal
    // leaves the whole plate, not just this panel.
    FQuestions.Ask(MasterRoadTemple, {}, Bind<&TProcessorMasterRoad::TempleCame>(this)).Refused([this](quint32) {
        ButtonOnClose();
    });
}

void TProcessorMasterRoad::ButtonOnClose() {
    // A refusal may come when the plate is no longer shown, and must not send the player back to
    // the main scene then.
    if (Visible()) Call(&TLobbyParameters::OnReturnMainScene);
}

void TProcessorMasterRoad::ButtonOnManifesto() {
    // Stored before asking, because the reply brings no words: Granted copies them from here into
    // the list of the honoured.
    Road().Manifesto = FManifesto->Text();
    CommonRequest(REQ_TYPE_EDIT_INFO, 0, Road().Manifesto);
}

// The battle screen has to know what kind of battle it is before the report comes.
void TProcessorMasterRoad::CommonRequest(quint32 type, quint32 value, const QString& words) {
    // While an answer is awaited, further requests are dropped, not queued, so a double click
    // doesn't buy or exchange twice.
    if (FQuestions.Waits(MasterRoadCommon)) return;
    TMasterRoadRequest request{type, {}, words};
    // Zero means no id, and Values then stays empty.
    if (value) request.Values += value;
    FQuestions.Once(MasterRoadCommon, request, Bind<&TProcessorMasterRoad::Granted>(this));
    if (type == REQ_TYPE_FIGHT)
        Call(&TLobbyParameters::SetStatusType,
             TLobbyParameters::TBattleStatus{.BattleType = quint32(CONST_BATTLE::BattleType_MasterRoad)});
}

// --- What the server says

void TProcessorMasterRoad::AskServer() {
    FQuestions.Ask(MasterRoadInfo, {}, Bind<&TProcessorMasterRoad::InfoCame>(this)).Refused([this](quint32) {
        ButtonOnClose();
    });
}

void TProcessorMasterRoad::InfoCame(const TMasterRoadInfo& info) {
    TMasterRoad& road = Road();
    road.MyScore = info.MyScore;
    // The lists are filled anew, so loading again, as after a fight, adds nothing twice. The road
    // holds plain pointers to table rows, and the server's numbers are written onto those rows.
    road.VenuesData.clear();
    for (const auto& entry : info.Venues) {
        const auto venue = FindRow<TMasterRoadVenue>(entry.Id);
        // Ids that the tables don't know are left out, here as with events, battles and offers. A
        // venue's index therefore counts the known ones and needn't match its place in the packet.
        if (!venue) continue;
        venue->CurPoint = entry.CurPoint;
        venue->Status = entry.Status;
        venue->ActiveTime = entry.ActiveTime;
        venue->EventList.clear();
        for (const auto& each : entry.Events)
            if (const auto event = FindRow<TMasterRoadEvent>(each.Id)) {
                event->Progress = each.Progress;
                event->Status = each.Status;
                venue->EventList += event.Get();
            }
        venue->BattleList.clear();
        for (const auto& each : entry.Battles)
            if (const auto battle = FindRow<TMasterRoadBattle>(each.Id)) {
                battle->Status = each.Status;
                battle->LimitCount = each.LimitCount;
                battle->Price = each.Price;
                venue->BattleList += battle.Get();
            }
        // Sorting has to wait until the events and battles with their new states are in.
        venue->Sort();
        road.VenuesData += venue.Get();
    }
    road.MallData.clear();
    for (const auto& each : info.Mall)
        if (const auto offer = FindRow<TMasterRoadMall>(each.Id)) {
            // UpdateShop reads the limit from the first item, so it is stored there; an offer
            // without items is still listed.
            if (offer->Inventories().Count()) offer->Inventories().GetInventoryByIndex(0)->LimitCount = each.LimitCount;
            road.MallData += offer.Get();
        }
    // The data is taken in either way; only the drawing needs the plate to be visible.
    if (Visible()) UpdateUI();
}

void TProcessorMasterRoad::TempleCame(const TMasterRoadTemple& temple) {
    Road().HonorPlayers = temple.Players;
    Road().TempleIndex = temple.TempleIndex;
    Road().TempleStatus = temple.TempleStatus;
    Road().Manifesto = temple.Manifesto;
    // The temple's data is kept even if the player has left; only the panel isn't opened on him.
    if (!FClip || !Visible()) return;
    FManifesto->SetText(Road().Manifesto);
    OpenPanel(UI_TYPE_TEMPLE);
}

void TProcessorMasterRoad::Granted(const TMasterRoadReply& reply) {
    TMasterRoad& road = Road();
    const TMasterRoadVenue* shown = Venue();
    // Looks only among the battles of the venue whose palace was opened last. It is null if the
    // reply names something else, such as a venue or an offer, so the cases below check it.
    const Ptr<TMasterRoadBattle> battle = shown ? shown->GetBattleByID(qint32(reply.Identify)).Get() : nullptr;
    switch (reply.Type) {
    case REQ_TYPE_FIGHT:
        BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_MasterRoad)});
        if (battle) battle->Status = reply.Status;
        // Returns without drawing, as InfoCame draws when the fresh state arrives.
        return AskServer();
    case REQ_TYPE_BUY_FIGHT_COUNT:
        if (!battle) break;
        battle->LimitCount = reply.LimitCount;
        battle->Price = reply.Price;
        break;
    case REQ_TYPE_GET_FIGHT_AWARD:
        // Marked as taken at once, so that the redraw below already drops the award button instead
        // of waiting for the answer to AskServer.
        if (battle) battle->Status = MASTERROAD_Geted;
        EffectGenerateText(Rewards::Received(battle ? Cells::List<TFixedAward>(battle->award) : QList<TFixedAward>()));
        AskServer();
        break;
    case REQ_TYPE_ACTIVE_BADGE:
        // Identify is a venue here, not a battle. Its id also serves as the badge's id, which
        // joins the character's list before the listeners are told.
        if (const auto venue = road.GetVenueByIdentify(qint32(reply.Identify))) venue->Status = MASTERROAD_Geted;
        SLogicsCore->Character()->BadgeList += qint32(reply.Identify);
        SLobbyNews->Badges.Tell(SLogicsCore->Character()->BadgeList);
        break;
    case REQ_TYPE_EXCHANGE_ITEM: {
        const auto offer = road.GetMallByIdentify(qint32(reply.Identify));
        // The score is set whether or not the offer is found, so that the buttons compare prices
        // with the new one.
        road.MyScore = reply.MyScore;
        if (offer && offer->Inventories().Count())
            offer->Inventories().GetInventoryByIndex(0)->LimitCount = reply.LimitCount;
        if (const auto main = SLogicsCore->Character()->MainHero()) main->Experience = reply.Experience;
        EffectGenerateText(STRING_BASEACTIVITY::FORMAT_EXCHANGE);
        SLobbyNews->Money.Tell();
        break;
    }
    case REQ_TYPE_EDIT_INFO:
        EffectGenerateText(ConsumeFrameCopy(STRING_006).DescribeString());
        // The index comes from the server and may point at nobody. Before the temple was loaded it
        // is tested against an empty list, where even 0 fails.
        if (road.TempleIndex >= 0 && road.TempleIndex < road.HonorPlayers.size())
            road.HonorPlayers[road.TempleIndex].Desc1 = road.Manifesto;
        road.TempleStatus = 1;
        break;
    // An unknown type changes nothing, so nothing is redrawn.
    default:
        return;
    }
    UpdateUI();
}
