/*
 * Shows the kings with their armies, and handles reverences, fights and the exchange of souls.
 * FSevenKingData holds the day's state and the character holds the souls; the server's answers
 * change both, then UpdataUI redraws the kings and UpdataPublicUI the souls. A fight goes from
 * SelectHeroFight, which sets FSevenHeroArmy, over Fight to Fought, which prepares the text in
 * FResult for BattleEnd to show. CurProgressFlag decides which army a king shows, so a victory of
 * the whole team moves it on before the redraw.
 */
#include "Processors/Game/Lobby/Trials/SevenKing/TProcessorSevenKing.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Trials/SevenKing/KingSouls.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_SEVENHEROS.h"

using namespace CONST_COMMON;
using namespace CONST_CONFIGVALUE;
using namespace CONST_SHORTCUTS;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_SEVENHEROS;

namespace {

// The caption, the question and the request all take the number from here, so the player gets as
// many reverences as he was shown.
quint32 BatchCount() { return Configured(CONST_CONFIGVALUE::SERVEN_HERO_BATCH_WORSHIP_COUTN); }

// A lone hero's fight is told apart first, because its texts don't depend on the army. Only a
// victory of the whole team has a text of its own for armies marked IsServenHero.
quint32 TextOf(const TSevenHeroArmy& army, const TSevenKingFought& fought) {
    if (fought.IsSingle) return fought.IsWin ? SEVENHERO_SINGLE_WIN : SEVENHERO_SINGLE_LOSE;
    if (!fought.IsWin) return SEVENHERO_TEAM_LOSE;
    return army.IsServenHero ? SEVENHERO_TEAM_WIN_BOSS : SEVENHERO_TEAM_WIN;
}
} // namespace

void TProcessorSevenKing::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_SevenKing);
    SetLooks(KingSouls::RESOURCESID_SEVENKING, u"MC_SevenKing"_s);
    FSelect = Create<TProcessorWindowHeroSelect>(this, parameters, FSevenKingData);
    FSelect->OnFight = Bind<&TProcessorSevenKing::Fight>(this);
    FExchange = Create<TProcessorWindowNinjaStarExchange>(this, parameters);
    FExchange->OnExchange = [this](quint32 rule) {
        FQuestions.Once(SevenKingExchange, rule, [this](quint32 done) { Exchanged(done); });
    };
    FQuestions.Hear(SevenKingReset, [this] {
        // The state is reset even while the window is closed, because the icon depends on it as
        // well; the redraw is needed only when it is seen.
        FSevenKingData.Reset();
        if (Visible()) UpdataUI();
        CheckStatus();
    });
    FQuestions.Hear(SevenKingNewReport, [this](const TSevenKingReportNotify& notify) { ReportNotify(notify); });
}

void TProcessorSevenKing::SkinDispatch(const Skin& skin) {
    using T = TProcessorSevenKing;
    const auto kings = AllRows<TSevenHeroDailyAward>();
    // Room for all rows at once, so that adding a king doesn't move those already bound.
    FKings.reserve(size_t(kings.size()));
    // The skin decides how many cards there are. Cards without a row are hidden, and rows without
    // a card are left out.
    for (int i = 0; skin.Has(u"MC_King_%1"_s.arg(i)); ++i) {
        skin.Clip(u"MC_King_%1"_s.arg(i))->SetVisible(i < kings.size());
        if (i < kings.size()) BindKing(skin.In(u"MC_King_"_s, i), kings[i]);
    }

    const Skin box = skin.In(u"mc_publicBox"_s);
    for (int i = 0; i < CAPACITY_KingSouls; ++i) {
        box.Text(u"TF_Soul_%1"_s.arg(i), FSouls[i]);
        for (const auto* soul : AllRows<TSevenHeroSoul>())
            if (soul->Heroid == quint32(i)) Overlayers().HintOn(box.Clip(u"MC_Soul_%1"_s.arg(i)), soul->Soultips);
    }
    box.Text(u"TF_Times"_s, FTimes);
    box.Button<&T::ButtonOnEnterCity>(u"Btn_EnterCity"_s);
    Overlayers().Tools_Help(box.Button(u"Btn_Help"_s).Get(), HELPTIPS_SevenKing);

    // Not every skin has these two buttons, so each is looked for before it is bound.
    if (skin.Has(u"Btn_NijiaStar"_s)) skin.Button<&T::ButtonOnNijiaStar>(u"Btn_NijiaStar"_s);
    if (skin.Has(u"BTN_ExchangeNijiaStar"_s)) {
        TUIButton exchange;
        skin.Button<&T::ButtonOnExchange>(u"BTN_ExchangeNijiaStar"_s, exchange);
        exchange->SetVisible(ConfigValueOrNone(SERVEN_HERO_EXCHANGE_SHOWS).ToInt() != 0);
    }
}

void TProcessorSevenKing::BindKing(const Skin& card, TSevenHeroDailyAward* row) {
    using T = TProcessorSevenKing;
    // The texts and buttons of the card are kept in this entry: UpdataUI fills them, and KingOf
    // finds the king again by his buttons.
    TKing& king = FKings.emplace_back();
    king.Row = row;
    king.Figure = Create<TUIHero>(this);
    card.Clip(u"MC_Figure"_s)->AddChild(king.Figure);
    card.Text(u"TF_Name"_s, king.Name);
    card.Text(u"TF_Army"_s, king.Army);
    card.Text(u"TF_Respects"_s, king.Respects);
    card.Button<&T::ButtonOnFight>(u"Btn_Fight"_s, king.Fight);
    card.Button<&T::ButtonOnRespect>(u"Btn_Respect"_s, king.Respect);
    card.Button<&T::ButtonOnBatch>(u"Btn_Batch"_s, king.Batch);
    king.Name->SetText(row->Name);
    Overlayers().HintOn(king.Respect.Get(), row->Tips);
}

void TProcessorSevenKing::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Draws what is known already; SetInitInfo draws again when the server has answered.
    UpdataPublicUI();
    UpdataUI();
    SLogicsCore->Character()->RoleSencePosition = SCENEPOSITION_SevenKing;
}

void TProcessorSevenKing::AskServer() {
    FQuestions.Ask(SevenKingEnter, {}, [this](const TSevenKingInfo& info) { SetInitInfo(info); });
}

void TProcessorSevenKing::Unmount() {
    TProcessorLobbyPlate::Unmount();
    // The two windows are opened from this one and would otherwise stay behind when it closes.
    FSelect->Unmount();
    FExchange->Unmount();
}

void TProcessorSevenKing::SetInitInfo(const TSevenKingInfo& info) {
    FSevenKingData.CurBattleTimes = info.CurBattleTimes;
    FSevenKingData.CurProgressFlag = info.CurProgressFlag;
    // The list comes in the kings' order without their identifiers, so its first entry is stored
    // under 1. Respected adds to the same map under the row's identifier, so the identifiers must
    // run from 1 in that order.
    for (qsizetype i = 0; i < info.Respects.size(); ++i) FSevenKingData.RespectInfo[quint32(i + 1)] = info.Respects[i];
    // Takes no more than the character has places for; if the list is shorter, the remaining souls
    // keep their amounts.
    for (qint32 i = 0; i < std::min<qsizetype>(info.KingSouls.size(), CAPACITY_KingSouls); ++i)
        SLogicsCore->Character()->SetKingSoulByIndex(i, info.KingSouls[i]);
    UpdataPublicUI();
    UpdataUI();
    // He may have been quicker than this answer.
    if (FSevenHeroArmy && !FSevenKingData.IsOpen(*FSevenHeroArmy)) FSelect->Unmount();
}

// --- What it shows

void TProcessorSevenKing::UpdataPublicUI() {
    // Answers and notices can come before the skin has been set up, when there are no texts to
    // fill yet.
    if (!FClip) return;
    for (int i = 0; i < CAPACITY_KingSouls; ++i)
        FSouls[i]->SetText(QString::number(SLogicsCore->Character()->GetKingSoulByIndex(i)));
}

void TProcessorSevenKing::UpdataUI() {
    if (!FClip) return;
    FTimes->SetText(FORMAT_FightsToday.Arg(FSevenKingData.CurBattleTimes));
    for (TKing& king : FKings) {
        // The price of the next single reverence; it depends on those already made, so it is
        // worked out at each redraw.
        const quint32 cost = FSevenKingData.RespectCost(*king.Row, 1);
        king.Respects->SetText(cost == 0 ? QString(STRING_Free) : FORMAT_Cost.Arg(cost));
        king.Batch.SetCaption(FORMAT_Batch.Arg(BatchCount()));
        // A batch of one would do the same as the other button.
        king.Batch->SetVisible(BatchCount() > 1);

        const auto army = ArmyOf(king);
        king.Fight->SetVisible(bool(army));
        if (!army) continue;
        // ArmyOf returns a beaten army only when the king has none left, so this means that he is
        // done with.
        const bool beaten = army->SortNumber <= qint64(FSevenKingData.CurProgressFlag);
        const bool low = qint64(SLogicsCore->Character()->GetMainLevel()) < army->OpenLevel;
        king.Figure->SetModel(quint32(army->Model));
        king.Army->SetText(army->Name);
        // Must come before the caption, which reads the button's state again.
        king.Fight.SetEnabled(FSevenKingData.IsOpen(*army));
        // The first reason that fits is shown: beaten, then too low a level, then open to a fight,
        // and otherwise an army whose turn comes later.
        king.Fight.SetCaption(beaten                 ? QString(STRING_Beaten)
                              : low                  ? FORMAT_AtLevel.Arg(army->OpenLevel)
                              : king.Fight.Enabled() ? QString(STRING_Challenge)
                                                     : QString(STRING_Later));
    }
}

void TProcessorSevenKing::CheckStatus() {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_SevenKing, FSevenKingData.CheckStatus());
}

Ptr<TSevenHeroArmy> TProcessorSevenKing::ArmyOf(const TKing& king) const {
    Ptr<TSevenHeroArmy> found;
    // Finds the king's first army beyond the progress. With armies 3, 9 and 15 and a progress of 5
    // it passes 3 and stops at 9; with a progress of 20 it ends with 15, the last one. The rows
    // must be in the order of SortNumber. Null means that the king has no army at all, and
    // UpdataUI then hides his fight button.
    for (TSevenHeroArmy* army : AllRows<TSevenHeroArmy>()) {
        if (army->ServenHero != king.Row->Identifier()) continue;
        found = army;
        if (army->SortNumber > qint64(FSevenKingData.CurProgressFlag)) break;
    }
    return found;
}

const TProcessorSevenKing::TKing& TProcessorSevenKing::KingOf(const Event& event) const {
    // The result is used without a test, so the event must come from one of the three buttons that
    // BindKing has bound.
    return *std::ranges::find_if(FKings, [&](const TKing& king) {
        return king.Fight.Get() == event.CurrentTarget || king.Respect.Get() == event.CurrentTarget ||
               king.Batch.Get() == event.CurrentTarget;
    });
}

void TProcessorSevenKing::AddSouls(quint32 index, quint32 amount) {
    // Also catches a soul type below 8: Fought subtracts 8 from it, and the unsigned result wraps
    // far beyond the capacity.
    if (index >= quint32(CAPACITY_KingSouls)) return;
    const auto character = SLogicsCore->Character();
    character->SetKingSoulByIndex(qint32(index), character->GetKingSoulByIndex(qint32(index)) + amount);
    UpdataPublicUI();
}

// --- Reverences

void TProcessorSevenKing::ButtonOnBatch(const Event& event) { Respect(KingOf(event), BatchCount()); }

void TProcessorSevenKing::Respect(const TKing& king, quint32 count) {
    if (FQuestions.Waits(SevenKingRespect)) return; // the next ones cost more
    const quint32 identifier = quint32(king.Row->Identifier());
    // Captures the identifier and the count by value, because it may run long after this call,
    // when the player has agreed to pay.
    const auto ask = [=, this] {
        FQuestions.Once(SevenKingRespect, {identifier, count},
                        [=, this](const TSevenKingRespected& respected) { Respected(identifier, count, respected); });
    };
    const quint32 cost = FSevenKingData.RespectCost(*king.Row, count);
    // A free reverence is made without a question; otherwise the player sees the price and has to
    // agree first.
    if (cost == 0) return ask();
    const QString& name = king.Row->Name;
    const QString question = count > 1 ? FORMAT_AskRespects.Arg(name, count, cost) : FORMAT_AskRespect.Arg(name, cost);
    Pay({.Cost = qint32(cost), .Text = question}, ask);
}

void TProcessorSevenKing::Respected(quint32 king, quint32 count, const TSevenKingRespected& respected) {
    // A code of 1203 gives soul 3. An index beyond the character's souls is booked as the common
    // soul below.
    const quint32 soul = respected.SoulCode % 100;
    // Raised before UpdataUI, so that the price shown is already that of the next reverence.
    FSevenKingData.RespectInfo[king] += count;
    AddSouls(soul < quint32(CAPACITY_KingSouls) ? soul : quint32(KINGSOULINDEX_Common), respected.Gained);
    UpdataUI();
    Overlayers().HideHint();
    const QString name = KingSouls::NameOf(soul);
    const quint32 critical = respected.Critical, gained = respected.Gained;
    using U = TUtilityString;
    // Four texts, by whether many were made at once and whether one was critical. Only the text
    // for many tells how often that happened.
    EffectGenerateText(respected.IsOneKey && critical != 0
                           ? U::Format(FORMAT_OneKeyPractiseCritical, critical, name, gained)
                       : respected.IsOneKey ? U::Format(FORMAT_OneKeyPractise, name, gained)
                       : critical != 0      ? U::Format(FORMAT_RespectCritical, name, gained)
                                            : U::Format(FORMAT_Respect, name, gained));
    CheckStatus();
}

// --- Fights

void TProcessorSevenKing::ButtonOnFight(const Event& event) { SelectHeroFight(*ArmyOf(KingOf(event))); }

void TProcessorSevenKing::SelectHeroFight(const TSevenHeroArmy& army) {
    // The reports belong to the army chosen before and would be shown for the new one until the
    // answer comes. Choosing the same army again keeps them.
    if (FSevenHeroArmy.Get() != &army) FSevenKingData.Reports.clear();
    FSevenHeroArmy = &army;
    FSelect->SetHeroFight(army);
    FQuestions.Ask(SevenKingReport, quint32(army.Identifier()), [this, &army](const TSevenKingReports& reports) {
        // Compares the rows' addresses, which works because an army is always handed on as its
        // table row and not as a copy.
        if (FSevenHeroArmy.Get() != &army) return; // he has chosen another one meanwhile
        FSevenKingData.Reports = reports.Reports;
        FSelect->UpdateReport();
    });
}

void TProcessorSevenKing::ReportNotify(const TSevenKingReportNotify& notify) {
    auto& reports = FSevenKingData.Reports;
    // With three reports, place 2 replaces the second, place 4 adds one, and 0 or 5 is dropped, as
    // it would leave a gap or lie outside the list.
    if (notify.Place < 1 || notify.Place > reports.size() + 1) return;
    if (notify.Place > reports.size()) reports += notify.Report;
    else reports[notify.Place - 1] = notify.Report;
    if (Visible()) FSelect->UpdateReport();
}

void TProcessorSevenKing::Fight(quint32 hero) {
    // Needs an army set by SelectHeroFight. It is copied, so that the result is booked on this
    // army even if another is chosen before the answer comes. A hero of 0 sends the whole team.
    const auto army = FSevenHeroArmy;
    FQuestions.Once(SevenKingFight, {quint32(army->Identifier()), hero},
                    [this, army](const TSevenKingFought& fought) { Fought(*army, fought); });
}

void TProcessorSevenKing::Fought(const TSevenHeroArmy& army, const TSevenKingFought& fought) {
    BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_SevenKing)});
    ++FSevenKingData.CurBattleTimes;
    // The result is known before the battle is shown, so its text is kept back until BattleEnd.
    FResult = TUtilityString::Format(TextOf(army, fought), army.Name);
    // A lone hero's victory brings neither souls nor progress here; the army stays chosen and can
    // be fought again.
    if (fought.IsWin && !fought.IsSingle) {
        const auto reward = KingSouls::RewardOf(army);
        const quint32 soul = reward.Type - KingSouls::TYPE_First;
        AddSouls(soul, reward.Amount);
        ++FSevenKingData.CurProgressFlag;
        // The army is beaten, so BattleEnd must not offer it again; without one it just shows the
        // text.
        FSevenHeroArmy = nullptr;
        UpdataUI();
        FResult += u'\n' + TUtilityString::Format(FORMAT_DefeatEnemy, KingSouls::NameOf(soul), reward.Amount);
    }
    CheckStatus();
}

void TProcessorSevenKing::BattleEnd(const TBattleResult& /*result*/) {
    // Takes the text out, so that it is shown once. After a battle that wasn't started here it is
    // empty, and nothing is shown.
    const QString result = std::exchange(FResult, {});
    if (result.isEmpty()) return;
    if (FSevenHeroArmy) return Ask(result, [this] { SelectHeroFight(*FSevenHeroArmy); }); // again?
    EffectGenerateText(result);
}

// --- Souls

void TProcessorSevenKing::Exchanged(quint32 rule) {
    const auto rules = TProcessorWindowNinjaStarExchange::Rules();
    // The answer names the rule by its place in the configured list, from 0; a place beyond the
    // list changes nothing.
    if (rule >= rules.size()) return;
    const TSevenKingRule& done = rules[rule];
    const auto character = SLogicsCore->Character();
    const quint32 have = character->GetKingSoulByType(done.FromType);
    // The amounts are unsigned, so no more is taken than there is: 3 souls less a cost of 5 leave
    // 0 instead of wrapping to a huge number.
    character->SetKingSoulByType(done.FromType, have - std::min(have, done.FromCount));
    // Reads the amount after the cost has been written, so the sum would hold even for a rule with
    // the same type on both sides.
    character->SetKingSoulByType(done.ToType, character->GetKingSoulByType(done.ToType) + done.ToCount);
    EffectGenerateText(STRING_BASEACTIVITY::FORMAT_EXCHANGE);
    FExchange->UpdateUI();
    // Redraws the souls here because the rule's types are booked directly on the character and not
    // through AddSouls.
    UpdataPublicUI();
}

void TProcessorSevenKing::ButtonOnNijiaStar() { GotoShortcut(POSITION_Activity, TYPE_Activity_NijiaStar); }
