/*
 * Keeps the short records of the heroes in the hostel, one per Identifier. A record draws quality,
 * origin and station from the hero's table row when it is made, and sorting and filtering then
 * work on these stored values.
 */
#include "Logics/NinjaHostel/TNinjaHostelData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"

THeroBaseData::THeroBaseData(quint32 identifier, quint32 level) : Identifier(identifier), HeroLevel(level) {
    const auto row = FindRow<TBaseHero>(identifier);
    // Without a row the station stays 0, so such a hero appears only while no filter is set.
    if (!row) return;
    Quality = row->Quality;
    OrigionId = row->OrigionId;
    // This hero is only made to turn the profession into a station.
    const auto hero = Create<THero>(identifier);
    hero->Profession = quint32(row->Profession);
    StandPositionWithProfession = hero->StandPositionWithProfession();
}

bool TNinjaHostelData::HasHero(quint32 hero) const {
    // The hostel is searched by OrigionId, not by Identifier, so that another form of the same
    // hero counts too.
    return SLogicsCore->Character()->Heros.GetHeroByInitilzationIdentifier(hero) ||
           std::ranges::find(FHerosBase, qint32(hero), &THeroBaseData::OrigionId) != FHerosBase.end();
}

void TNinjaHostelData::SortHeroBase() {
    // Quality decides before level: quality 5 at level 10 comes before quality 4 at level 90.
    std::ranges::stable_sort(FHerosBase, std::ranges::greater(), [](const THeroBaseData& hero) {
        return std::tuple(hero.Quality, hero.HeroLevel, hero.Identifier);
    });
}

void TNinjaHostelData::AddHeroBase(quint32 identifier, quint32 level) {
    // A hero who is already listed keeps his old record, level included.
    if (std::ranges::find(FHerosBase, identifier, &THeroBaseData::Identifier) == FHerosBase.end())
        FHerosBase.emplaceBack(identifier, level);
}

void TNinjaHostelData::DeleteHeroBase(quint32 identifier) {
    const auto hero = std::ranges::find(FHerosBase, identifier, &THeroBaseData::Identifier);
    if (hero != FHerosBase.end()) FHerosBase.erase(hero);
}

QList<THeroBaseData> TNinjaHostelData::FilterHeros() const {
    if (FilterStatus == 0) return FHerosBase;
    QList<THeroBaseData> heros;
    std::ranges::copy_if(FHerosBase, std::back_inserter(heros), [this](const THeroBaseData& hero) {
        return hero.StandPositionWithProfession == FilterStatus;
    });
    return heros;
}
