/*
 * Draws the daily trial as a set of stage cards, joining the TRaidersDailyConfig rows with the
 * state in a TKillHero that it holds only by pointer. Show stores that trial and turns to a stage;
 * Updata rebuilds the cards through CardOf together with the reset count and the two buttons, and
 * does nothing until a trial is set. Clicks leave through the On callbacks, so after the trial has
 * changed Updata must run again.
 */
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorWindowKillHeros.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_KILLHEROS.h"

using namespace STRING_KILLHEROS;

void TProcessorWindowKillHeros::Construct(TUIComponent* owner, DisplayContainer* clip) {
    using T = TProcessorWindowKillHeros;
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    FCards = Create<TStageCards>(this, skin.In(u"MC_Stages"_s));
    skin.Text(u"TF_Resets"_s, FResets);
    skin.Button<&T::ButtonOnSweep>(u"Btn_Sweep"_s, FSweep);
    skin.Button<&T::ButtonOnResetAll>(u"Btn_Reset"_s, FResetAll);
    skin.Button<&T::ButtonOnClose>(u"Btn_Close"_s);
}

void TProcessorWindowKillHeros::Show(TKillHero& trial, quint32 stage) {
    // Kept as a pointer, not a copy, so the trial must outlive every later Updata.
    FTrial = &trial;
    Updata();
    const auto stages = AllRows<TRaidersDailyConfig>();
    const quint32 shown = stage ? stage : trial.CurHeroId;
    // TurnTo takes a position, not an id. The cards were added in table order, so the row's index
    // is the card's; an id found in no row turns nothing.
    for (qsizetype i = 0; i < stages.size(); ++i)
        if (quint32(stages[i]->Identifier()) == shown) FCards->TurnTo(i);
}

void TProcessorWindowKillHeros::SetSweeping(bool sweeping) {
    FSweeping = sweeping;
    Updata();
}

void TProcessorWindowKillHeros::Updata() {
    if (!FTrial) return;
    QList<TStageCard> cards;
    for (const auto* row : AllRows<TRaidersDailyConfig>()) cards += CardOf(*row);
    FCards->Show(cards);
    // Asks for a passed stage by whether it was entered: a passed one with EnterCount 0 allows
    // sweeping, one with EnterCount 2 allows the reset of all.
    const auto any = [this](bool fought) {
        return std::ranges::any_of(FTrial->Stages, [fought](const TSingleKillHero& stage) {
            return stage.IsPassed && (stage.EnterCount > 0) == fought;
        });
    };
    FResets->SetText(FORMAT_Resets.Arg(FTrial->ResetsLeft));
    FSweep.SetEnabled(!FSweeping && any(false));
    FResetAll.SetEnabled(!FSweeping && FTrial->ResetsLeft > 0 && any(true));
}

TStageCard TProcessorWindowKillHeros::CardOf(const TRaidersDailyConfig& row) {
    const quint32 id = quint32(row.Identifier());
    const TSingleKillHero* stage = FTrial->GetSingleKillHeroById(id);
    const bool passed = stage && stage->IsPassed, current = id == FTrial->CurHeroId;
    const bool fought = stage && stage->EnterCount > 0;
    TStageCard card;
    card.Name = row.Name;
    // value(0) gives 0 for an empty HeroVect instead of failing.
    card.Figure = quint32(row.HeroVect.value(0));
    card.Rewards = RowItems::Make(row.RaiderAwards, QList<quint32>(row.RaiderAwards.size(), 1));
    card.Reached = passed || current;
    card.Lit = current && !fought;
    const bool grown = SLogicsCore->Character()->GetMainLevel() >= quint32(row.Level);
    // The level comes first: a player below row.Level reads when the stage opens, even if First
    // already holds a name.
    card.Text = !grown                             ? FORMAT_OpensAt.Arg(row.Level)
                : stage && !stage->First.isEmpty() ? FORMAT_First.Arg(stage->First)
                                                   : QString(STRING_NoFirst);
    // A stage neither passed nor current keeps its actions empty.
    if (!card.Reached) return card;
    // The id is captured by value, since the click comes long after this call has returned.
    card.Actions[0] = {fought ? STRING_Done : STRING_Fight, [this, id] { OnFight(id); }, !fought && !FSweeping};
    if (fought) card.Actions[1] = {STRING_Reset, [this, id] { OnReset(id); }, FTrial->ResetsLeft > 0 && !FSweeping};
    return card;
}
