/*
 * Works out which points of a hero's stars are lit and words the tooltips about them. A hero keeps
 * one number per star, the identifier of the last lit point; Of compares the table's rows with it.
 * Counts, sums and tips are built on that list afresh at each call, so nothing here has to be
 * renewed when a star changes.
 */
#include "Processors/Game/Lobby/Growth/NijiaStar/TNijiaStarAtom.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Trials/SevenKing/KingSouls.h"
#include "Resources/Constants/CONST_NIJIASTAR.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NIJIASTAR.h"

using namespace STRING_NIJIASTAR;

namespace {
// In the order of STRING_AttributesNijiaStar.
constexpr quint32 Attributes[] = {
    CONST_COMMON::BASEATTRIBUTENAME_NearAttack,  CONST_COMMON::BASEATTRIBUTENAME_StrategyAttack,
    CONST_COMMON::BASEATTRIBUTENAME_NearDefense, CONST_COMMON::BASEATTRIBUTENAME_StrategyDefense,
    CONST_COMMON::BASEATTRIBUTENAME_MAXHP,       CONST_COMMON::BASEATTRIBUTENAME_Speed};
// The place in Attributes is also the index of the star's own name for the attribute, so both
// lists must change together. Attributes outside the list take their general name.
QString AttributeName(quint32 attribute) {
    const auto at = std::ranges::find(Attributes, attribute) - std::begin(Attributes);
    return at < std::ssize(Attributes) ? QString(STRING_COMMON::STRING_AttributesNijiaStar[at])
                                       : STRING_COMMON::GetBaseAttributeNameByType(qint32(attribute));
}
// Stars count from 0, their rows from 1: star 0 has row 1.
Ptr<TSevenHeroStar> StarRow(qint32 star) { return FindRow<TSevenHeroStar>(quint32(star) + 1); }

// Merges by attribute, so that a tooltip has one line for each: a sum of A 10 with A 5 and B 3
// added becomes A 15 and B 3.
void Add(QList<TSevenHeroStarAddValue>& sum, const QList<TSevenHeroStarAddValue>& more) {
    for (const auto& value : more) {
        const auto known = std::ranges::find(sum, value.AddType, &TSevenHeroStarAddValue::AddType);
        if (known == sum.end()) sum += value;
        else known->AddValue += value.AddValue;
    }
}
// What a star gives by now.
void AddStar(QList<TSevenHeroStarAddValue>& sum, const THero& hero, qint32 star) {
    for (const TNijiaStarAtom& point : TNijiaStarAtom::Of(hero, star)) {
        // The first dark point ends the sum, which relies on the rows coming in the order of
        // lighting.
        if (!point.IsActivate) break;
        Add(sum, point.Row->AddValues);
        // The star's own bonus comes on top once its last point is lit.
        if (const auto row = StarRow(star); row && point.Row->IsLast) Add(sum, row->AddValues);
    }
}
} // namespace

// A star that was never set counts like one without a lit point.
quint32 TNijiaStarAtom::Reached(const THero& hero, qint32 star) {
    const auto reached = hero.NijiaStars.GetNijiaStarByIndex(star);
    return reached ? reached->Identifier() : 0;
}

QList<TNijiaStarAtom> TNijiaStarAtom::Of(const THero& hero, qint32 star) {
    const quint32 reached = Reached(hero, star);
    QList<TNijiaStarAtom> points;
    // Walks the whole table for the star's rows. With 12 reached, points 11 and 12 are lit and 13
    // is dark; with 0 reached, points numbered from 1 are dark.
    for (const TSevenHeroLittleStar* row : AllRows<TSevenHeroLittleStar>())
        if (row->BigStar == quint32(star) + 1) points += TNijiaStarAtom{row, quint32(row->Identifier()) <= reached};
    return points;
}

qsizetype TNijiaStarAtom::CountActive(const THero& hero, qint32 star) {
    return std::ranges::count(Of(hero, star), true, &TNijiaStarAtom::IsActivate);
}

qsizetype TNijiaStarAtom::CountActive(const THero& hero) {
    qsizetype count = 0;
    for (qint32 star = 0; star < CONST_NIJIASTAR::CAPACITY_NijiaStar; ++star) count += CountActive(hero, star);
    return count;
}

// Breaks stand between the lines only, so an empty list gives an empty text.
QString NijiaStarTips::Gains(const QList<TSevenHeroStarAddValue>& values) {
    QStringList lines;
    for (const auto& value : values) lines += FORMAT_Gain.Arg(AttributeName(value.AddType), value.AddValue);
    return lines.join(u"<br>"_s);
}

// Puts together the title, the description, what the star gives by now, and what its completion
// adds. The gains are left out while no point gives any; the parts from the star's row are left
// out if there is no such row.
QString NijiaStarTips::MainPoint(const THero& hero, qint32 star) {
    QList<TSevenHeroStarAddValue> sum;
    AddStar(sum, hero, star);
    QString text = TIP_Title.Arg(STRING_COMMON::STRING_NijiaStars[star]);
    const auto row = StarRow(star);
    if (row) text += row->Desc + u"<br>"_s;
    if (!sum.isEmpty()) text += TIP_Gain.Arg(Gains(sum));
    if (row) text += FORMAT_Final.Arg(row->FinalStarName, Gains(row->AddValues));
    return text;
}

// The point must have a row. A dark point shows its price beside the souls that the player owns, a
// lit one just says that it is lit.
QString NijiaStarTips::SubPoint(const TNijiaStarAtom& point) {
    const auto& row = *point.Row;
    const quint32 soul = row.CostSoulId;
    return TIP_Title.Arg(row.LittleStarName) + TIP_Gain.Arg(Gains(row.AddValues)) +
           (point.IsActivate ? QString(STRING_Activated)
                             : FORMAT_CostOwned.Arg(KingSouls::NameOf(soul), row.CostSoul,
                                                    SLogicsCore->Character()->GetKingSoulByIndex(qint32(soul))));
}

QString NijiaStarTips::Attribute(const THero& hero) {
    QList<TSevenHeroStarAddValue> sum;
    for (qint32 star = 0; star < CONST_NIJIASTAR::CAPACITY_NijiaStar; ++star) AddStar(sum, hero, star);
    // The name is escaped because the text around it is markup, in which its characters could be
    // taken for tags.
    return TIP_Title.Arg(Markup::Escaped(hero.Name)) + FORMAT_HeroPoints.Arg(TNijiaStarAtom::CountActive(hero)) +
           (sum.isEmpty() ? QString() : u"<br>"_s + TIP_Gain.Arg(Gains(sum)));
}
