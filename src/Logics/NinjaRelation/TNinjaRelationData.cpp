/*
 * Works out how far bonds and teams have come, from the player's present heroes and the experience
 * given. Nothing is cached, so each call sees the current state.
 */
#include "Logics/NinjaRelation/TNinjaRelationData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/TLogicsCore.h"

TNinjaCombination::TState TNinjaCombination::State() const {
    TState state = STATE_Active;
    for (const quint32 identifier : Heros) {
        const auto hero = SLogicsCore->Character()->Heros.GetHeroByInitilzationIdentifier(identifier);
        if (!hero) return STATE_Missing;
        // The loop goes on after this, because a later hero may be missing, which outweighs it. An
        // empty list counts as active.
        if (IsFormation && !hero->Mounted) state = STATE_NotTogether;
    }
    return state;
}

const TFetters& TNinjaGroupBuff::Level() const {
    const TFetters* level = Levels[0];
    // The last match wins, so Levels must ascend by ExpAll: with 0, 100 and 300, an Exp of 150
    // gives the second.
    for (const TFetters* each : Levels)
        if (each->ExpAll <= Exp) level = each;
    return *level;
}

// At the highest level the index lies past the end, and value gives null.
Ptr<const TFetters> TNinjaGroupBuff::Next() const { return Levels.value(Levels.indexOf(&Level()) + 1); }

TNinjaCombination TNinjaGroupBuff::Combination() const {
    return {Cells::ListOrEmpty<quint32>(Levels[0]->Combination), Levels[0]->Formation != 0};
}

qsizetype TNinjaTeamBuff::Reached() const {
    // Counts active steps wherever they stand, even after one that isn't active.
    return std::ranges::count_if(
        Steps, [](const TStep& step) { return step.Combination.State() == TNinjaCombination::STATE_Active; });
}
