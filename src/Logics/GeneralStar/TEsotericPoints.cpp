/*
 * Looks up esoteric points and gathers formation bonuses as whole hundredths, in one list of keyed
 * rates for each location.
 */
#include "Logics/GeneralStar/TEsotericPoints.h"

#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_GENERAL_STAR.h"

// Null when no point matches; FPoints itself must hold no null.
Ptr<TEsotericPoint> TEsotericPoints::GetEsotericPointByIdentifier(quint32 identifier) const {
    for (const auto& point : FPoints)
        if (point->Identifier() == identifier) return point;
    return nullptr;
}

void TEsotericPoints::Init() {
    FPoints.clear();
    FRates = {};
    // Key 0 starts at 40 hundredths in the first list, and later bonuses with that key there add
    // to it.
    FRates[0].append({0, 40});
}

void TEsotericPoints::SetFormationBonus(quint32 target, double rate, qint32 key) {
    // The target must be a valid index into Location, as nothing checks it here.
    QList<TAdditionRate>& rates = FRates[size_t(CONST_GENERAL_STAR::Location[target])];
    const qint32 hundredths = Numbers::ToInt(Numbers::Rounded(rate * 100, 2));
    bool known = false;
    for (TAdditionRate& each : rates) {
        if (each.Key != key) continue;
        // Bonuses with the same key add up: 0.25 given twice makes 50 in one entry.
        each.Value += hundredths;
        known = true;
    }
    if (!known) rates.append({key, hundredths});
}
