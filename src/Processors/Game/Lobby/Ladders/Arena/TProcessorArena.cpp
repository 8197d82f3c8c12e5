/*
 * Shows the arena and leads the player into its fights. The entry reply and later updates fill
 * FArenaData, from which UpdateUI() draws the standing, the opponents and the reports, while
 * LogicsPerform() keeps the two countdowns running. A fight passes through Fight(), which first
 * sells a missing attempt or the end of the cooldown and then tries again. The battle starts when
 * the server's FightOk arrives. The list of the best is fetched apart, when its panel is opened.
 */
#include "Processors/Game/Lobby/Ladders/Arena/TProcessorArena.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Resources/Constants/CONST_ARENA.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ACTIVITYINNER.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace STRING_ARENA;

namespace {
constexpr quint32 RESOURCE_ARENA = 0x07000000 + CONST_MODULES::MODULE_Arena;
constexpr Text Movie_Show = u"come", Movie_Hide = u"out";
constexpr quint32 STEP_Shown = 1501, STEP_Left = 1502; // of the guide
constexpr quint8 BOX_None = 0, BOX_Waits = 1;

// Requests and answers without content of their own. They go through FQuestions, which is why
// PacketRegisterRoutines() has no line for them.
constexpr Exchange<TNothing> ArenaReward{PACKETID_CS_Arena_GetReward_Req, PACKETID_SC_Arena_GetReward_Ret};
constexpr Exchange<TNothing> ArenaAddOrder{PACKETID_CS_Arena_AddOrder_Req, PACKETID_SC_Arena_AddOrder_Ret};
constexpr Exchange<TNothing> ArenaFaster{PACKETID_CS_Arena_Faster_Req, PACKETID_SC_Arena_Faster_Ret};

// Puts the price both into the purchase and into the text of the question, so that he is asked
// about the sum he pays.
TPurchase Costing(quint32 cost, quint32 question) {
    TPurchase purchase;
    purchase.Cost = qint32(cost);
    purchase.Text = TUtilityString::Format(question, cost);
    return purchase;
}
} // namespace

void TProcessorArena::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Arena);
    SetLooks(RESOURCE_ARENA, u"MC_Arena"_s);
    EntersEachDay = true;
    // The countdown is made here and not on opening, because PacketPerform_ColdTime() may set it
    // before the arena has been shown.
    FTimeCoolDown = Create<TTimeCoolDown>(quint32(CONST_COMMON::TIME_COOLDOWN_Arean));
    SLogicsCore->Character()->TimeCoolDowns.Add(FTimeCoolDown);
}

void TProcessorArena::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorArena;
    FPacketRoutines.Register<&T::PacketPerform_BigFish>(PACKETID_SC_Arena_BigFish_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Fight>(PACKETID_SC_Arena_Fight_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Look>(PACKETID_SC_Arena_Look_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_Update>(PACKETID_SC_Arena_Update, this);
    FPacketRoutines.Register<&T::PacketPerform_FightOk>(PACKETID_SC_Arena_FightOk, this);
    FPacketRoutines.Register<&T::PacketPerform_ColdTime>(PACKETID_SC_Arena_ColdTime_Ret, this);
}

void TProcessorArena::SkinDispatch(const Skin& skin) {
    using T = TProcessorArena;
    skin.Clip(u"mc_title"_s, FTitle);
    skin.Clip(u"mc_heroPanel"_s, FHeroPanel);
    // Holds the panel on its first frame; ShowHeroList() plays it in and out.
    FHeroPanel->GoToAndStop(1);
    skin.Button<&T::ButtonOnClose>(u"btn_back"_s);
    skin.Button<&T::ButtonOnClose>(u"mc_autoPoint/btn_close"_s);
    Overlayers().Tools_Help(skin.Button(u"mc_autoPoint/btn_help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Arena);
    skin.Button<&T::ButtonOnShowPanel>(u"mc_highFish/btn_showPanel"_s, FShowPanel);
    skin.Button<&T::ButtonOnHidePanel>(u"mc_highFish/btn_hidePanel"_s, FHidePanel);
    // The two buttons take turns, and the panel starts closed.
    FHidePanel->SetVisible(false);

    const Skin own = skin.In(u"mc_own"_s);
    own.Text(u"TF_Ranking"_s, FRanking);
    own.Text(u"TF_HighRanking"_s, FHighRanking);
    own.Text(u"TF_Streak"_s, FStreak);
    own.Text(u"TF_Times"_s, FTimes);
    own.Text(u"TF_Cooldown"_s, FCooldown);
    own.Text(u"TF_Box"_s, FBox);
    own.Button<&T::ButtonOnAddOrder>(u"Btn_AddOrder"_s);
    own.Button<&T::ButtonOnFaster>(u"Btn_Faster"_s, FFaster);
    own.Button<&T::ButtonOnReward>(u"Btn_Reward"_s, FReward);

    const Skin ring = skin.In(u"fightHero_movie"_s);
    ring.Clip(u"mc_man_left"_s, FLeft);
    ring.Clip(u"mc_man_right"_s, FRight);
    // Entry i of the array, the skin part numbered i and entry i of FightHeroList belong together;
    // ButtonOnFight() relies on it.
    for (int i = 0; i < CONST_RING; ++i) {
        TOpponent& opponent = FOpponents[i];
        ring.Clip(u"mc_ring_%1"_s.arg(i), opponent.Ring);
        ring.Part(u"mc_fightHero%1"_s.arg(i), opponent.Clip);
        const Skin part = ring.In(u"mc_fightHero"_s, i);
        part.Text(u"TF_Name"_s, opponent.Name);
        part.Text(u"TF_Ranking"_s, opponent.Ranking);
        // The opponents share one handler, which finds out whose button it was from the clip
        // around it.
        part.Button<&T::ButtonOnFight>(u"Btn_Fight"_s, opponent.Fight);
        opponent.Figure = Create<TUIHero>(this);
        part.Clip(u"MC_Figure"_s)->AddChild(opponent.Figure);
    }
    ring.Text(u"TF_First"_s, FFirst);
    FOwnFigure = Create<TUIHero>(this);
    skin.Clip(u"fightHero_movie/MC_Own"_s)->AddChild(FOwnFigure);
    const Skin best = skin.In(u"mc_heroPanel/heroPanel_movie"_s);
    // The rows follow the same rule with HeroPanelList.
    for (int i = 0; i < CAPACITY_HighFish; ++i) {
        TLine& line = FHighFish[i];
        best.Part(u"MC_Row%1"_s.arg(i), line.Clip);
        const Skin part = best.In(u"MC_Row"_s, i);
        part.Text(u"TF_Ranking"_s, line.Ranking);
        part.Text(u"TF_Text"_s, line.Text);
        part.Button<&T::ButtonOnHighFish>(u"Btn_Look"_s);
    }
    FReports = Create<TUIFightReports>(this, skin.In(u"mc_report"_s));
}

void TProcessorArena::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Remembers whether the arena was really on show, for Unmount() to report to the guide.
    FIsShown = FIsInit;
    // Until the first reply has come there is nothing to draw, so the parts stay hidden and the
    // entry request goes out instead of the entrance.
    for (const QString& part : {u"fightHero_movie"_s, u"mc_own"_s, u"mc_report"_s, u"mc_highFish"_s})
        FClip->Part(part)->SetVisible(FIsInit);
    if (FIsInit) Entrance();
    else SNetworkCore->PacketSend(PACKETID_CS_Enter_Arena);
    TutorialNextStep(STEP_Shown);
}

void TProcessorArena::AskServer() {
    // What the privilege adds is counted by FightsLeft(); without the data nothing is asked.
    if (const auto privilege = SLogicsCore->SevrinData()) privilege->C_S_Privilege(QuandrisSevrinData::TYPE_Arena);
}

void TProcessorArena::Enter(ByteBuffer& reply) { TakeArena(reply); }

void TProcessorArena::Unmount() {
    // The window may close before its skin is there, and then there are no clips to stop.
    if (FClip) {
        ShowHeroList(false);
        FLeft->Stop();
        FRight->Stop();
    }
    // Reading and clearing in one step reports the leaving once, even if Unmount() runs again.
    if (std::exchange(FIsShown, false)) TutorialNextStep(STEP_Left);
    TProcessorLobbyPlate::Unmount();
}

// Starts the animations over, draws the data at hand and moves the character's scene position and
// the music to the arena. Needs the skin and the first reply.
void TProcessorArena::Entrance() {
    FTitle->GoToAndPlay(1);
    for (const TOpponent& opponent : FOpponents) opponent.Ring->GoToAndPlay(1);
    FLeft->Play();
    FRight->Play();
    UpdateUI();
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_ARENA;
    MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_Arena, CONST_MUSIC::ID_SCENE_Arena);
}

// --- What shows

void TProcessorArena::TakeArena(ByteBuffer& data) {
    FUnstreamizerArena.Unstreamize(data, FArenaData);
    // Must follow the reading, as it works from the new ColdDown.
    SetColdDown();
}

void TProcessorArena::SetColdDown() {
    const quint32 now = STimingCore->GetServerTick();
    // ColdDown is a point on the server's tick clock, and the countdown wants what is left. The
    // minimum keeps the unsigned subtraction from wrapping: for 5000 at tick 3000 it gives 2000,
    // at tick 7000 it takes 5000 from 5000 and gives 0.
    FTimeCoolDown->SetTimingTime(FArenaData.ColdDown - std::min(now, FArenaData.ColdDown));
}

// The privilege gives some on top.
qint32 TProcessorArena::FightsLeft() const {
    qint32 all = qint32(Configured(ARENA_EVERYDAY_DEFAULT_FIGHT_NUM)) + FArenaData.AddTimes;
    if (const auto privilege = SLogicsCore->SevrinData())
        all += privilege->GetMaxValueByType(QuandrisSevrinData::TYPE_Arena);
    // With 10 a day, 2 bought, 1 from the privilege and 9 fought, 4 are left. More fights than the
    // sum allows still count as 0.
    return std::max(0, all - FArenaData.FightTimes);
}

void TProcessorArena::UpdateUI() {
    // Also reached through UpdateFreeCount() from outside, possibly before the skin is loaded.
    if (!FClip) return;
    FRanking->SetText(QString::number(FArenaData.CurRanking));
    FHighRanking->SetText(QString::number(FArenaData.HighRanking));
    FStreak->SetText(QString::number(FArenaData.StreakWin));
    FTimes->SetText(QString::number(FightsLeft()));
    FReward.SetEnabled(FArenaData.BoxType == BOX_Waits);
    // An empty list of opponents brings up this text in place of the rings.
    FFirst->SetVisible(FArenaData.FightHeroList.Count() == 0);
    for (qint32 i = 0; i < CONST_RING; ++i) {
        const TOpponent& opponent = FOpponents[i];
        // Rings beyond the end of the list are hidden, which also keeps their fight buttons out of
        // reach.
        const bool shown = i < FArenaData.FightHeroList.Count();
        opponent.Ring->SetVisible(shown);
        opponent.Clip->SetVisible(shown);
        if (!shown) continue;
        const auto hero = FArenaData.FightHeroList.GetHeroByIndex(i);
        opponent.Name->SetText(FORMAT_Player.Arg(hero->PlayerNick, THero::GetLevelStrByLevel(hero->PlayerLevel)));
        opponent.Ranking->SetText(FORMAT_Ranking.Arg(hero->Ranking));
        // A figure that already shows this hero is left alone, so that a mere change of numbers
        // does not set it up anew.
        if (opponent.Figure->Context() != hero->HeroId) opponent.Figure->SetContext(hero->HeroId);
    }
    // The main hero may be missing; the figure then stays as it was.
    if (const auto own = SLogicsCore->Character()->MainHero(); own && FOwnFigure->Context() != own->Identifier())
        FOwnFigure->SetContext(own->Identifier());
    QList<TFightReport> reports;
    for (qint32 i = 0; i < FArenaData.ReportList.Count(); ++i) {
        const auto report = FArenaData.ReportList.GetReportByIndex(i);
        // IsFight says who attacked, and IsWin is seen from the player's side. An attack on him
        // that he beat off has IsFight false and IsWin true and reads FORMAT_HeLost.
        const Text& text = report->IsFight ? (report->IsWin ? FORMAT_YouWon : FORMAT_YouLost)
                                           : (report->IsWin ? FORMAT_HeLost : FORMAT_HeWon);
        // The nick is escaped because the report is shown as HTML, where an angle bracket in a
        // name would be taken for markup.
        reports += {text.Arg(report->PlayerNick.toHtmlEscaped()) + PlacesGained(report->ChgRanking),
                    FightAge(report->When), report->ReportId};
    }
    FReports->UpdateReportInfo(reports);
}

// Fills the rows of the best and hides those without a hero; a list longer than CAPACITY_HighFish
// is cut off. The skin must be loaded, which PacketPerform_BigFish() checks.
void TProcessorArena::UpdateHighFish() {
    for (qint32 i = 0; i < CAPACITY_HighFish; ++i) {
        const TLine& line = FHighFish[i];
        line.Clip->SetVisible(i < FArenaData.HeroPanelList.Count());
        if (i >= FArenaData.HeroPanelList.Count()) continue;
        const auto hero = FArenaData.HeroPanelList.GetHeroByIndex(i);
        line.Ranking->SetText(QString::number(hero->Ranking));
        line.Text->SetText(FORMAT_Player.Arg(hero->PlayerNick, THero::GetLevelStrByLevel(hero->PlayerLevel)));
    }
}

void TProcessorArena::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    // The countdowns go on without being drawn, so a hidden window can skip this.
    if (!FClip || !Visible()) return;
    const quint32 left = FTimeCoolDown->TimingTime();
    FCooldown->SetText(left > 0 ? TGameUtil::fomatSmallTime(left) : QString(STRING_Ready));
    FFaster->SetVisible(left > 0);
    // The box goes by the server's time, not by the tick of the fight cooldown. Signed arithmetic
    // lets a moment gone by come out negative, and it is then shown as 0: due at 1000, at 1300 it
    // gives -300.
    const qint32 box = FArenaData.ColdDownBox - qint32(STimingCore->GetServerTime());
    FBox->SetText(TGameUtil::fomatTime_NoDay(std::max(0, box)));
}

// --- Fights

void TProcessorArena::ButtonOnFight(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto opponent =
        std::ranges::find_if(FOpponents, [&](const auto& each) { return each.Clip->Contains(button); });
    // The distance from the start of the array is the index in the list: the third clip gives 2.
    // The ranking is passed on, not the index, since the list may change before the fight is sent.
    Fight(FArenaData.FightHeroList.GetHeroByIndex(qint32(opponent - FOpponents))->Ranking);
}

// Goes through the hurdles one at a time and comes back after each payment. With no fights left
// and the cooldown running he buys an attempt, returns here, buys off the cooldown, returns again,
// and only then is the request sent.
void TProcessorArena::Fight(quint32 ranking) {
    const auto fight = [=, this] {
        // If he has left the arena meanwhile, what he bought stays but no fight starts.
        if (Visible()) Fight(ranking);
    };
    if (FightsLeft() <= 0) return AddOrder(fight);
    if (FTimeCoolDown->TimingTime() > 0) return Faster(fight);
    // Looked up afresh, as an update may have replaced the opponents while he was paying; if
    // nobody holds this ranking any more, nothing is sent.
    const auto hero = FArenaData.FightHeroList.GetHeroByRanking(ranking);
    // The hero is tested first, so that no answer is awaited for a request that does not go out.
    // If Expect() refuses, the request is dropped.
    if (hero && SNetworkCore->Expect(PACKETID_SC_Arena_FightOk))
        SNetworkCore->PacketSend(PACKETID_CS_Arena_Fight_Req, hero->Identifier0(), hero->Identifier1(), ranking);
}

// Sells one more fight for today and then runs the given step, if there is one.
void TProcessorArena::AddOrder(std::function<void()> then) {
    if (FQuestions.Waits(ArenaAddOrder)) return; // the next one costs more
    if (FArenaData.AddTimes >= Configured(ARENA_EVERYDAY_EXPEND_FIGHT_NUM)) return EffectGenerateText(STRING_NoMore);
    // The price climbs with those already bought: at a configured 10 the first costs 10, the
    // second 20, the third 30.
    const quint32 cost = Configured(ARENA_FIGHT_CD_CLEAR_COST) * (FArenaData.AddTimes + 1u);
    Pay(Costing(cost, CONST_SYSTEMLANGUAGE::ConsumerConfirm_Area_AddTimes), [=, this] {
        FQuestions.Once(ArenaAddOrder, {}, [=, this] {
            // Counted here at once, so that FightsLeft() already knows of it when the fight is
            // tried again.
            ++FArenaData.AddTimes;
            UpdateUI();
            // After a late answer the purchase counts, but the fight is not begun by itself.
            if (then && !FQuestions.Late()) then();
        });
    });
}

// Ends the cooldown for a fixed price and then runs the given step under the same rule as
// AddOrder().
void TProcessorArena::Faster(std::function<void()> then) {
    if (FQuestions.Waits(ArenaFaster)) return;
    const quint32 cost = Configured(ARENA_FIGHT_CD_CLEAR_COST);
    Pay(Costing(cost, CONST_SYSTEMLANGUAGE::ConsumerConfirm_Area_ClearCD), [=, this] {
        FQuestions.Once(ArenaFaster, {}, [=, this] {
            // Must come before the next step: Fight() would still see time left and ask him to pay
            // again.
            FTimeCoolDown->SetTimingTime(0);
            if (then && !FQuestions.Late()) then();
        });
    });
}

void TProcessorArena::ButtonOnReward() {
    const auto silver = [] { return qint64(SLogicsCore->Character()->CreditSilverCoin.Whole()); };
    FQuestions
        .Ask(ArenaReward, {},
             [=, this, before = silver()] {
                 FArenaData.BoxType = BOX_None;
                 // Redraws with the box gone, which disables the reward button.
                 UpdateUI();
                 const qint64 gained = silver() - before; // is told before the answer
                 // Without a rise in silver he gets the general text and no sum.
                 EffectGenerateText(gained > 0 ? FORMAT_ArenaReward.Arg(gained)
                                               : QString(STRING_ACTIVITYINNER::STREING_REWARD_SUCCEED));
             })
        .Rests(FReward);
}

// PacketPerform_ColdTime() takes the answer.
void TProcessorArena::UpdateCDTime() { SNetworkCore->PacketSend(PACKETID_CS_Arena_ColdTime_Req); }
void TProcessorArena::ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }

// --- The best

void TProcessorArena::ButtonOnShowPanel() {
    // The panel does not slide in yet; that waits for the list. Until then the visible hide button
    // marks that he still wants it.
    SNetworkCore->PacketSend(PACKETID_CS_Arena_BigFish_Req);
    FShowPanel->SetVisible(false);
    FHidePanel->SetVisible(true);
}

void TProcessorArena::ButtonOnHidePanel() { ShowHeroList(false); }

void TProcessorArena::ShowHeroList(bool shown) {
    // Plays only on a real change. If he closes the panel before the list has come, just the
    // buttons change back, without a sliding out of what never slid in.
    if (FIsShowHeroList != shown) FHeroPanel->GoToAndPlay(shown ? Movie_Show : Movie_Hide);
    FIsShowHeroList = shown;
    FShowPanel->SetVisible(!shown);
    FHidePanel->SetVisible(shown);
}

void TProcessorArena::ButtonOnHighFish(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto line = std::ranges::find_if(FHighFish, [&](const auto& each) { return each.Clip->Contains(button); });
    // Row and list share their index, as with the opponents; only rows with a hero can be seen and
    // pressed.
    const auto hero = FArenaData.HeroPanelList.GetHeroByIndex(qint32(line - FHighFish));
    RequestShowHero(hero->Identifier0(), hero->Identifier1());
}

// --- What the server says

void TProcessorArena::PacketPerform_BigFish(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The list is kept even if the panel is not shown after all.
    FUnstreamizerArena.UnstreamizeArenaHeroPanel(packet.Data(), FArenaData.HeroPanelList);
    if (!FClip || !FHidePanel->Visible()) return; // he has closed it again
    UpdateHighFish();
    ShowHeroList(true);
}

void TProcessorArena::PacketPerform_Fight(TPacket& packet) {
    // A good answer is handed on as the battle's packet. A refusal also ends the wait for FightOk
    // that Fight() began, as that packet will not follow.
    if (Succeeded(packet)) Call(&TLobbyParameters::SetBattlePacket, &packet);
    else SNetworkCore->Answered(PACKETID_SC_Arena_FightOk); // no fight begins
}

void TProcessorArena::PacketPerform_FightOk(TPacket& packet) {
    if (Succeeded(packet)) BattleStart({quint32(CONST_BATTLE::BattleType_Arena), CONST_MUSIC::ID_SCENE_Arena});
}

void TProcessorArena::PacketPerform_Update(TPacket& packet) {
    // Before the first entry there is no arena to update; the entry reply brings the full data.
    if (!FIsInit || !Succeeded(packet)) return;
    // Noted before TakeArena() overwrites it, to tell a box that has just come from one that was
    // waiting already.
    const bool waited = FArenaData.BoxType == BOX_Waits;
    TakeArena(packet.Data());
    // One that has just come, by the server's clock, is not the next one.
    const bool came = !waited && FArenaData.BoxType == BOX_Waits;
    // The countdown is for the next box, so one about to run out is moved on by a full period. If
    // the period were 3600, 20 seconds left would become 3620, while 3500 left is already the next
    // box and stays.
    if (came && FArenaData.ColdDownBox - qint32(STimingCore->GetServerTime()) < CONST_ARENA::ColdDown_BoxMax / 2)
        FArenaData.ColdDownBox += CONST_ARENA::ColdDown_BoxMax;
    // Out of sight only the data changes; Entrance() draws it when he comes back.
    if (Visible()) UpdateUI();
}

void TProcessorArena::PacketPerform_ColdTime(TPacket& packet) {
    // Replaces the cooldown alone and leaves the rest of the data as it was, so it also works
    // before the first entry.
    FArenaData.ColdDown = packet.Read<quint32>();
    SetColdDown();
}
