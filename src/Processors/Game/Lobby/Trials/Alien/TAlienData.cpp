/*
 * Joins the table of aliens with what the server says of each, and answers by level what is beaten
 * or can be swept. UnstreamizeByDatabase has to run first, as Unstreamize just updates entries
 * that exist.
 */
#include "Processors/Game/Lobby/Trials/Alien/TAlienData.h"

namespace {
bool Sweepable(const TAlienState& alien) { return alien.Status == TAlienState::STATUS_Waiting && alien.IsBattled; }
} // namespace

// Rebuilds the list with each alien locked, so the states must be applied again afterwards.
// Pointers handed out earlier no longer hold.
void TAlienData::UnstreamizeByDatabase() {
    FAliens.clear();
    for (TPlaneInvasionConfig* row : AllRows<TPlaneInvasionConfig>())
        FAliens += TAlien{{.Identifier = quint32(row->Identifier())}, row};
}

// A partial list will do: aliens it doesn't name keep their state, and unknown identifiers are
// passed over. The cast replaces the state alone and leaves Row as it was.
void TAlienData::Unstreamize(const QList<TAlienState>& states) {
    for (const TAlienState& state : states)
        for (TAlien& alien : FAliens)
            if (alien.Identifier == state.Identifier) static_cast<TAlienState&>(alien) = state;
}

QList<const TAlien*> TAlienData::GetTAliensByLevel(qint32 level) const {
    QList<const TAlien*> aliens;
    for (const TAlien& alien : FAliens)
        if (alien.Row->Level == quint32(level)) aliens += &alien;
    return aliens;
}

Ptr<const TAlien> TAlienData::GetAlienHerosByLevel(qint32 level) const {
    for (const TAlien* alien : GetTAliensByLevel(level))
        if (alien->HasHero()) return alien;
    return nullptr;
}

// For a locked alien, walks back through the list to the nearest one that isn't locked. If four
// stand as defeated, waiting, locked, locked, the fourth gets the second. An alien that is unknown
// or not locked gets null.
Ptr<const TAlien> TAlienData::GuardOf(quint32 alien) const {
    auto found = std::ranges::find(FAliens, alien, &TAlien::Identifier);
    if (found == FAliens.end() || found->Status != TAlienState::STATUS_Locked) return nullptr;
    while (found != FAliens.begin())
        if ((--found)->Status != TAlienState::STATUS_Locked) return &*found;
    return nullptr; // the server hasn't said yet how they stand
}

// A level without aliens counts as passed, since all_of holds for an empty list.
bool TAlienData::IsPassed(qint32 level) const {
    return std::ranges::all_of(GetTAliensByLevel(level),
                               [](const TAlien* alien) { return alien->Status == TAlienState::STATUS_Defeated; });
}

bool TAlienData::CanSweep(qint32 level) const {
    return std::ranges::any_of(GetTAliensByLevel(level), [](const TAlien* alien) { return Sweepable(*alien); });
}

bool TAlienData::CanSweep() const { return std::ranges::any_of(FAliens, Sweepable); }

// Marks here the very aliens that CanSweep(level) looks for, so it is false right afterwards.
// Those not beaten before keep waiting.
void TAlienData::Sweep(qint32 level) {
    for (TAlien& alien : FAliens)
        if (alien.Row->Level == quint32(level) && Sweepable(alien)) alien.Status = TAlienState::STATUS_Defeated;
}
