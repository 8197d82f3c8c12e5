/*
 * Lets the player choose a map, find its treasure in a small game, wait until it arrives and rob
 * other players. FTreasureMapData holds the state: server packets and battle results change it,
 * and UpdateUI draws it. A run goes from ButtonOnMaps through ButtonOnGame and the game's OnFound
 * to Start; the start answer then sets TreasureStatus and the fast answer clears it. LogicsPerform
 * keeps the icon and the remaining times current. Actions that cost something pass through Spend,
 * which takes the request as a callback.
 */
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorTreasureMap.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/City/TreasureMap/TreasureMapPackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_TREASUREMAP.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_TREASUREMAP;

namespace {
constexpr quint32 RESOURCE_TREASUREMAP = 0x07000000 + CONST_MODULES::MODULE_TreasureMap;
// Put into CurQuality once a map is done. It isn't 0, so UpdateIcon still takes the player's state
// as known.
constexpr quint32 QUALITY_Finished = 101;
constexpr quint32 STEP_Shown = 1900, STEP_Left = 1904; // of the guide
constexpr qsizetype CAPACITY_Reports = 8;

QString MapName(quint32 quality) {
    // A quality without a row gives an empty name, so callers need no check of their own.
    const auto row = FindRow<TDigging>(quality);
    return row ? row->Name : QString();
}
} // namespace

void TProcessorTreasureMap::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TreasureMap);
    SetLooks(RESOURCE_TREASUREMAP, u"MC_TreasureMap"_s);
    EntersEachDay = true;
}

void TProcessorTreasureMap::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorTreasureMap;
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_StartRet>(PACKETID_SC_TreasureMap_StartRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_OpenMapRet>(PACKETID_SC_TreasureMap_OpenMapRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_FastRet>(PACKETID_SC_TreasureMap_FastRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_FightRet>(PACKETID_SC_TreasureMap_FightRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_UpdataMapHero>(PACKETID_SC_TreasureMap_UpdataMapHero,
                                                                             this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_AddReportData>(PACKETID_SC_TreasureMap_AddReportData,
                                                                             this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_FightOk>(PACKETID_SC_TreasureMap_FightOk, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_UpdataUserBaseInfo>(
        PACKETID_SC_TreasureMap_UpdataUserBaseInfo, this);
    // Both kinds of exchange share one handler, because either can change the amounts that both
    // panels show.
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_Proof>(PACKETID_SC_TreasureMap_NewProof, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TreasureMap_Proof>(PACKETID_SC_TreasureMap_OldProof, this);
}

void TProcessorTreasureMap::SkinDispatch(const Skin& skin) {
    using T = TProcessorTreasureMap;
    // Gives an award display its hint handlers. They run long after SkinDispatch has returned, so
    // they capture this and nothing local.
    const auto items = [this](DisplayContainer* clip, qint32 count) {
        const auto made = Create<TUIShowItem>(this, count, ModuleID());
        made->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
        made->OnOut = [this](TInventory&, auto*) { UIComponentsHintOnOut(); };
        made->Perform_UIDispatch(clip);
        return made;
    };
    for (int i = 0; i < CAPACITY_Heros; ++i) {
        THeroCard& card = FHeroCards[i];
        skin.Part(u"MC_Hero%1"_s.arg(i), card.Clip);
        const Skin part = skin.In(u"MC_Hero"_s, i);
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Guild"_s, card.Guild);
        part.Text(u"TF_Map"_s, card.Map);
        part.Text(u"TF_Time"_s, card.Time);
        part.Button<&T::ButtonOnRob>(u"Btn_Rob"_s, card.Rob);
        card.Figure = Create<TUIHero>(this);
        part.Clip(u"MC_Figure"_s)->AddChild(card.Figure);
        // All cards share the same handlers, which find the card again from the event.
        card.Clip->On<&T::HeroOnOver>(Pointer::RollOver, this);
        card.Clip->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
    }
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/BTN_Left"_s), skin.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Heros);
    // A page change redraws the cards; their times follow with the next LogicsPerform.
    FPage->OnChangePage = [this](qint32) { UpdateHeros(); };
    skin.Clip(u"mc_StartMovie"_s, FStartMovie);
    FStartMovie->SetVisible(false);

    const Skin own = skin.In(u"mc_treasureBaseData"_s);
    own.Text(u"TF_Map"_s, FMapName);
    own.Text(u"TF_Times"_s, FTimes);
    own.Button<&T::ButtonOnMaps>(u"Btn_Maps"_s, FStart);
    own.Button<&T::ButtonOnFast>(u"Btn_Fast"_s, FFast);
    skin.Text(u"mc_report/TF_Reports"_s, FReports);
    skin.Button<&T::ButtonOnClose>(u"mc_autoPoint/btn_close"_s);
    Overlayers().Tools_Help(skin.Button(u"mc_autoPoint/btn_help"_s).Get(), HELPTIPS_TTREASURESEARCH);
    skin.Button<&T::ButtonOnProofs>(u"MC_Proof/S_Btn_ProofChange"_s);
    skin.Button<&T::ButtonOnRecruit>(u"MC_Proof/S_Recruit"_s);

    skin.Part(u"mc_mapSelect"_s, FMaps);
    const Skin maps = skin.In(u"mc_mapSelect"_s);
    for (int i = 0; i < CAPACITY_Maps; ++i) {
        TMapCard& card = FMapCards[i];
        maps.Part(u"MC_Map%1"_s.arg(i), card.Clip);
        const Skin part = maps.In(u"MC_Map"_s, i);
        part.Text(u"TF_Name"_s, card.Name);
        part.Text(u"TF_Text"_s, card.Text);
        part.Part(u"MC_Chosen"_s, card.Chosen);
        card.Awards = items(part.Clip(u"MC_ShowItems"_s), 2);
    }
    maps.Button<&T::ButtonOnRefresh>(u"Btn_Refresh"_s, FRefresh);
    maps.Button<&T::ButtonOnOpenMap>(u"Btn_Open"_s, FOpenMap);
    maps.Button<&T::ButtonOnGame>(u"Btn_Start"_s);
    maps.Button<&T::ButtonOnCloseMaps>(u"Btn_Close"_s);

    FGame = Create<TProcessorWindowTreasureMapGame>(this, skin.Clip(u"mc_game"_s));
    // Finding the treasure is what sends the start request; ButtonOnGame only opens the game.
    FGame->OnFound = Bind<&T::Start>(this);
    skin.Button<&T::ButtonOnCloseGame>(u"mc_game/Btn_Close"_s);
    // Each panel pairs its configuration with its own request, since an index has meaning only
    // within the list that it was taken from.
    FNewProofs = MakeProofs(skin, u"mc_newProofs"_s, TreasureMap_Proof_NewToNew, PACKETID_CS_TreasureMap_NewProof);
    FOldProofs = MakeProofs(skin, u"mc_oldProofs"_s, TreasureMap_Proof_OldToNew, PACKETID_CS_TreasureMap_OldProof);
    skin.Button<&T::ButtonOnOldProofs>(u"mc_newProofs/Btn_Old"_s);
    skin.Button<&T::ButtonOnCloseProofs>(u"mc_newProofs/Btn_Close"_s);
    skin.Button<&T::ButtonOnCloseOldProofs>(u"mc_oldProofs/Btn_Close"_s);
}

void TProcessorTreasureMap::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // The sub-panels are closed on each mount, so that none stays open from the last time.
    FMaps->SetVisible(false);
    FGame->SetVisible(false);
    FNewProofs->SetVisible(false);
    FOldProofs->SetVisible(false);
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_TreasureMap;
    // Remembers whether this mount counts as shown, so that Unmount reports STEP_Left only for one
    // that began with FIsInit set.
    FIsShown = FIsInit;
    for (const QString& part : {u"mc_treasureBaseData"_s, u"mc_report"_s}) FClip->Part(part)->SetVisible(FIsInit);
    // Until FIsInit holds, the player's own data and the reports stay hidden and the entry request
    // goes out.
    if (!FIsInit) SNetworkCore->PacketSend(PACKETID_CS_Enter_TreasureMap);
    TutorialNextStep(STEP_Shown);
    UpdateUI();
}

void TProcessorTreasureMap::Unmount() {
    TProcessorLobbyPlate::Unmount();
    // The exchange clears the flag as it is read, so a second Unmount doesn't report the step
    // again.
    if (std::exchange(FIsShown, false)) TutorialNextStep(STEP_Left);
}

void TProcessorTreasureMap::Enter(ByteBuffer& reply) {
    TTreasureMapAll all;
    // The entry reply carries the same full state as
    // PacketPerform_SC_TreasureMap_UpdataUserBaseInfo, and both hand it to Take.
    Wire<TTreasureMapAll>::Read(reply, all);
    FTreasureMapData.Take(all);
}

bool TProcessorTreasureMap::CanStart() const {
    // One map at a time, and fewer starts than the configured limit: with a limit of 3, a third
    // start is possible after 2 and a fourth is not.
    return !FTreasureMapData.TreasureStatus && FTreasureMapData.CurEnterTimes < Configured(TreasureMap_Mast_FreeQuency);
}

bool TProcessorTreasureMap::HasArrived() const {
    // The list can still hold the player's entry after the map is done, so TreasureStatus is
    // checked first. LastTime is the moment of arrival, not a duration: with 500 the map has
    // arrived at tick 500, but not at 499.
    const TTreasureMapHero* own = FTreasureMapData.TreasureStatus ? Own() : nullptr;
    return own && own->LastTime <= qint64(STimingCore->GetServerTick());
}

void TProcessorTreasureMap::UpdateIcon() {
    const bool told = FTreasureMapData.CurQuality != 0; // by the server, how he stands
    // Without the server's state the counters would look like free starts and the icon would glow
    // too early. The exchange lets the icon be told only when the glow changes.
    if (const bool glows = told && (CanStart() || HasArrived()); std::exchange(FGlows, glows) != glows)
        ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_TreasureMap,
                                   glows);
}

// Both identifiers must match. The result points into FightHeroList, or is null when the player
// isn't in it, so it mustn't be kept while that list changes.
const TTreasureMapHero* TProcessorTreasureMap::Own() const {
    const auto& player = *SLogicsCore->Character();
    const auto own = std::ranges::find_if(FTreasureMapData.FightHeroList, [&](const TTreasureMapHero& each) {
        return each.Identifier0 == player.Identifier0() && each.Identifier1 == player.Identifier1();
    });
    return own == FTreasureMapData.FightHeroList.end() ? nullptr : &*own;
}

// --- What shows

void TProcessorTreasureMap::UpdateUI() {
    if (!FClip) return;
    const TTreasureMapData& data = FTreasureMapData;
    // Comes before UpdateTimes, which replaces this text with the name and remaining time while a
    // map is under way.
    FMapName->SetText(MapName(data.CurQuality));
    FTimes->SetText(FORMAT_Times.Arg(data.CurEnterTimes, Configured(TreasureMap_Mast_FreeQuency), data.RobberyTimes,
                                     Configured(TreasureMap_Mast_Plunder)));
    FStart->SetVisible(!data.TreasureStatus);
    FFast->SetVisible(data.TreasureStatus);
    UpdateHeros();
    UpdateTimes();
    UpdateMaps();
    UpdateReports();
}

void TProcessorTreasureMap::UpdateHeros() {
    const auto& heros = FTreasureMapData.FightHeroList;
    // The page needs the new total first, as First() and Last() below depend on it.
    FPage->SetTotalQuantity(qint32(heros.size()));
    for (qint32 i = 0; i < CAPACITY_Heros; ++i) {
        const qint32 index = FPage->First() + i;
        THeroCard& card = FHeroCards[i];
        // Last() is exclusive. With First() 8 and Last() 10, cards 0 and 1 show the entries 8 and
        // 9 and the other cards are hidden; the skip below keeps the index inside the list.
        card.Clip->SetVisible(index < FPage->Last());
        if (index >= FPage->Last()) continue;
        const TTreasureMapHero& hero = heros[index];
        card.Name->SetText(FORMAT_Name.Arg(hero.PlayerNick, THero::GetLevelStrByLevel(hero.PlayerLevel)));
        card.Guild->SetText(hero.HeroUnionName);
        const QString map = MapName(hero.CurQuality);
        // The number of robberies is added only when there was one.
        card.Map->SetText(hero.BeRobberyTimes ? FORMAT_Map.Arg(map, hero.BeRobberyTimes) : map);
        // Comparing addresses works because hero and Own() refer to the same list. Nobody gets a
        // button to rob himself.
        card.Rob->SetVisible(&hero != Own());
        // The figure is set only when the hero differs, so redrawing the same page leaves it
        // alone.
        if (card.Figure->Context() != hero.HeroId) card.Figure->SetContext(hero.HeroId);
    }
}

void TProcessorTreasureMap::UpdateMaps() {
    for (quint32 i = 0; i < CAPACITY_Maps; ++i) {
        const TMapCard& card = FMapCards[i];
        // Cards count from 0 and map rows from 1, so card 0 shows row 1. The same shift applies to
        // CurQuality below, where 0 marks no card.
        const auto row = FindRow<TDigging>(i + 1);
        card.Clip->SetVisible(bool(row));
        if (!row) continue;
        card.Name->SetText(row->Name);
        card.Text->SetText(row->Description);
        card.Chosen->SetVisible(FTreasureMapData.CurQuality == i + 1);
        card.Awards->UpdateUI(RowItems::Make(row->Award1Vect + row->Award2Vect));
    }
}

void TProcessorTreasureMap::UpdateReports() {
    QString text;
    const auto& reports = FTreasureMapData.ReportList;
    // Goes backwards from the last report and stops after eight. With 10 reports it takes the
    // indices 9 to 2; with 3 the lower bound is -5 and i >= 0 ends the loop.
    for (qsizetype i = reports.size() - 1; i >= 0 && i >= reports.size() - CAPACITY_Reports; --i)
        text += FORMAT_Report.Arg(reports[i].RobberyPlayerNick, reports[i].PlayerNick, MapName(reports[i].MapQuality));
    FReports->SetText(text.isEmpty() ? QString(STRING_NoReport) : text);
}

void TProcessorTreasureMap::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    // Done before the visibility check, so the icon can start to glow on arrival while the window
    // is closed.
    UpdateIcon();
    if (FClip && Visible()) UpdateTimes();
}

void TProcessorTreasureMap::UpdateTimes() {
    // The clock is read once, so all times in this pass refer to the same moment.
    const auto left = [now = qint64(STimingCore->GetServerTick())](const TTreasureMapHero& hero) {
        return hero.LastTime > now ? TGameUtil::fomatTime_NoDay(double(hero.LastTime - now)) : QString(STRING_Arrived);
    };
    // The same bounds as in UpdateHeros, so only cards with an entry get a time.
    for (qint32 i = 0; i < CAPACITY_Heros && FPage->First() + i < FPage->Last(); ++i)
        FHeroCards[i].Time->SetText(left(FTreasureMapData.FightHeroList[FPage->First() + i]));
    // Looked up in the whole list, because the player's own entry may be on another page than the
    // one shown.
    const TTreasureMapHero* own = FTreasureMapData.TreasureStatus ? Own() : nullptr; // stands on the last page
    if (own) FMapName->SetText(FORMAT_OnTheWay.Arg(MapName(FTreasureMapData.CurQuality), left(*own)));
}

// --- His own map

void TProcessorTreasureMap::ButtonOnMaps() {
    // The start button is hidden while a map is under way, so a refusal here comes from the limit.
    if (!CanStart()) return EffectGenerateText(STRING_NoMoreToday);
    UpdateMaps();
    FMaps->SetVisible(true);
}

// Puts the cost into the question and leaves the rest to Pay. The request belongs in paid, not
// after the call to Spend, or it would go out without waiting for the payment.
void TProcessorTreasureMap::Spend(quint32 question, quint32 cost, std::function<void()> paid) {
    const QString text = TUtilityString::Format(question, cost);
    Pay({.Cost = qint32(cost), .Text = text}, std::move(paid));
}

void TProcessorTreasureMap::ButtonOnRefresh() {
    Spend(CONST_SYSTEMLANGUAGE::ConsumerConfirm_TreasureMap_Refresh, Configured(TreasureMap_RefreshCost), [this] {
        FQuestions
            .Once(TreasureMapRefresh, {},
                  [this](quint32 quality) {
                      TakeQuality(quality);
                      ++FTreasureMapData.CurRefreshTimes;
                      UpdateUI();
                  })
            .Rests(FRefresh);
    });
}

// The best one that there is.
void TProcessorTreasureMap::ButtonOnOpenMap() {
    // Map rows count from 1, so CAPACITY_Maps is the number of the last card's map. The price is
    // the first entry of its OpenCost, or 0 when the row or the list is missing.
    const auto best = FindRow<TDigging>(CAPACITY_Maps);
    Spend(CONST_SYSTEMLANGUAGE::ConsumerConfirm_TreasureMap_Open,
          best && !best->OpenCost.isEmpty() ? best->OpenCost.first().Amount : 0,
          [] { SNetworkCore->PacketSendOnce(PACKETID_CS_TreasureMap_OpenMapReq, quint32(CAPACITY_Maps)); });
}

// First he has to find the treasure.
void TProcessorTreasureMap::ButtonOnGame() {
    // Nothing is sent yet: closing the game without finding the treasure leaves the number of
    // starts as it was.
    FMaps->SetVisible(false);
    FGame->OpenGame();
}

void TProcessorTreasureMap::Start() {
    FGame->SetVisible(false);
    SNetworkCore->PacketSendOnce(PACKETID_CS_TreasureMap_StartReq);
}

// Before he has arrived that costs gold.
void TProcessorTreasureMap::ButtonOnFast() {
    const auto finish = [] { SNetworkCore->PacketSendOnce(PACKETID_CS_TreasureMap_FastReq); };
    // Finishing is free when the map has arrived, and also when the player has no entry in the
    // list. Otherwise the same request goes through Spend.
    if (!Own() || HasArrived()) return finish();
    Spend(CONST_SYSTEMLANGUAGE::ConsumerConfirm_TreasureMap_ClearCD, Configured(TreasureMap_CD_Gold), finish);
}

void TProcessorTreasureMap::ButtonOnRob(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // The button lies inside its card's clip, so the card that contains it is the one that was
    // clicked.
    const auto card = std::ranges::find_if(FHeroCards, [&](const auto& each) { return each.Clip->Contains(button); });
    if (FTreasureMapData.RobberyTimes >= Configured(TreasureMap_Mast_Plunder))
        return EffectGenerateText(STRING_NoMoreToday);
    // The card's place in the array plus the start of the page gives the entry: card 1 on a page
    // that begins at 8 means entry 9.
    const TTreasureMapHero& hero = FTreasureMapData.FightHeroList[FPage->First() + (card - FHeroCards)];
    // The wait for the fight's go-ahead is registered first, and the request goes out only if
    // Expect allows it. PacketPerform_SC_TreasureMap_FightRet ends this wait when the fight is
    // refused.
    if (SNetworkCore->Expect(PACKETID_SC_TreasureMap_FightOk))
        SNetworkCore->PacketSend(PACKETID_CS_TreasureMap_FightReq, hero.Identifier0, hero.Identifier1, hero.UserIndex);
}

// What the card leaves out.
void TProcessorTreasureMap::HeroOnOver(const Event& event) {
    // RollOver is registered on the card's clip itself, so CurrentTarget can be compared directly,
    // unlike for the rob button.
    const auto card =
        std::ranges::find_if(FHeroCards, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    const TTreasureMapHero& hero = FTreasureMapData.FightHeroList[FPage->First() + (card - FHeroCards)];
    const auto rank = FindRow<TMilitary>(hero.Military);
    THint hint;
    // A rank without a row leaves its place in the hint empty.
    hint.SetCaption(FORMAT_Tip.Arg(FORMAT_Name.Arg(hero.PlayerNick, THero::GetLevelStrByLevel(hero.PlayerLevel)),
                                   rank ? rank->Name : QString(), hero.IsGameWin ? STRING_Won : STRING_NotWon));
    ProcessorTipOnOver(hint);
}

void TProcessorTreasureMap::ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }
void TProcessorTreasureMap::ButtonOnRecruit() { GotoPanel(CONST_POPTIPS::POPTIP_Goto_DizozNijia); }

// --- Proofs, which are exchanged for others

Ref<TProcessorProofChange> TProcessorTreasureMap::MakeProofs(const Skin& skin, const QString& clip,
                                                             quint32 configuration, quint32 request) {
    const auto proofs = Create<TProcessorProofChange>(this, skin.Clip(clip), configuration);
    // The request number is captured by value, because the callback outlives this call. The index
    // sent is the entry's position in the configuration list.
    proofs->OnChange = [request](quint32 index) { SNetworkCore->PacketSendOnce(request, index); };
    proofs->OnItemOver = Bind<&TProcessorTreasureMap::UIComponentsHintOnOver>(this);
    proofs->OnItemOut = Bind<&TProcessorTreasureMap::UIComponentsHintOnOut>(this);
    return proofs;
}

void TProcessorTreasureMap::OpenProofs(const Ref<TProcessorProofChange>& proofs) {
    // Updated before it shows, so that the amounts and buttons match what the player owns now.
    proofs->Update();
    proofs->SetVisible(true);
}

// --- What the server says

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_StartRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Status and number of starts are changed here, while the packet supplies the list of heroes.
    // UpdateUI comes last so that it sees all three.
    FTreasureMapData.TreasureStatus = true;
    ++FTreasureMapData.CurEnterTimes;
    FTreasureMapData.Take(packet.Read<TTreasureMapHeros>());
    // The data changes even without a clip; only the start movie needs one, and it plays from its
    // first frame each time.
    if (FClip) {
        FStartMovie->SetVisible(true);
        FStartMovie->GoToAndPlay(1);
    }
    UpdateUI();
}

void TProcessorTreasureMap::TakeQuality(quint32 quality) {
    // Compares with the old quality, so the assignment must stay below: afterwards every refresh
    // would look like one that brought nothing new. Both the refresh answer and the opening of the
    // best map come through here.
    EffectGenerateText(quality == FTreasureMapData.CurQuality
                           ? QString(STRING_RefreshLost)
                           : TUtilityString::Replace(STRING_RefreshWin, u"%name%"_s, MapName(quality)));
    FTreasureMapData.CurQuality = quality;
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_OpenMapRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TakeQuality(packet.Read<quint32>());
    UpdateUI();
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_FastRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The awards must be looked up before CurQuality becomes QUALITY_Finished, or the row of the
    // delivered map could no longer be found.
    const auto map = FindRow<TDigging>(FTreasureMapData.CurQuality);
    EffectGenerateText(
        Rewards::Received(STRING_Delivered, map ? map->Award1Vect + map->Award2Vect : QList<TFixedAward>()));
    FTreasureMapData.CurQuality = QUALITY_Finished;
    // With this cleared, HasArrived and UpdateTimes ignore the player's entry in the old list, and
    // the start button shows again.
    FTreasureMapData.TreasureStatus = false;
    FTreasureMapData.CurRefreshTimes = 0;
    // The entry request is sent again to get the state after the delivery; until it comes, the
    // values set here are shown.
    SNetworkCore->PacketSend(PACKETID_CS_Enter_TreasureMap);
    UpdateUI();
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_FightRet(TPacket& packet) {
    // A fight takes two answers: this one hands over the battle data, and
    // PacketPerform_SC_TreasureMap_FightOk starts the battle. On a refusal the wait that
    // ButtonOnRob registered is ended here, so that it doesn't stay open.
    if (Succeeded(packet)) Call(&TLobbyParameters::SetBattlePacket, &packet);
    else SNetworkCore->Answered(PACKETID_SC_TreasureMap_FightOk); // no fight begins
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_FightOk(TPacket& packet) {
    if (Succeeded(packet)) BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_TreasureMap)});
}

void TProcessorTreasureMap::BattleBack(const TBattleResult& result) {
    // Only a won fight counts towards the limit that ButtonOnRob checks; a lost one leaves
    // RobberyTimes as it is.
    if (result.Won) ++FTreasureMapData.RobberyTimes;
    else EffectGenerateText(STRING_FightLost);
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_UpdataMapHero(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The number of heroes may have changed, so the whole window is redrawn, which also gives the
    // page its new total.
    FTreasureMapData.Take(packet.Read<TTreasureMapHeros>());
    UpdateUI();
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_AddReportData(TPacket& packet) {
    FTreasureMapData.Take(packet.Read<TTreasureMapReports>());
    // Reports touch no other part of the window, so only their text is rebuilt.
    if (FClip) UpdateReports();
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_UpdataUserBaseInfo(TPacket& packet) {
    if (!Succeeded(packet)) return;
    FTreasureMapData.Take(packet.Read<TTreasureMapAll>());
    UpdateUI();
}

void TProcessorTreasureMap::PacketPerform_SC_TreasureMap_Proof(TPacket& packet) {
    if (!Succeeded(packet)) return;
    EffectGenerateText(STRING_Exchanged);
    // Both panels are redrawn, whichever exchange was made: a proof gained in one may be the cost
    // in the other, and the buttons depend on the amounts owned.
    FNewProofs->Update();
    FOldProofs->Update();
}
