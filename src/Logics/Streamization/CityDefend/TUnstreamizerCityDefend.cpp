/*
 * Reads the state of the city defence in one pass: its own fields, the heroes, then the ranking of
 * organizations and that of heroes. Heroes at the gate whose type differs from the data's own get
 * a second, smaller entry in DoorHeroList. A report is read by itself, through
 * UnstreamizeCityDefendReport, and joins the reports that are there.
 */
#include "Logics/Streamization/CityDefend/TUnstreamizerCityDefend.h"

#include "Logics/TLogicsCore.h"

void TUnstreamizerCityDefend::UnstreamizationPerform(ByteBuffer& stream, TCityDefendData& data, void*) {
    // Stays first, since UnstreamizeCityDefendHero compares the UserType of heroes with
    // data.CityDefendType.
    Wire<TCityDefendData>::Read(stream, data);
    UnstreamizeCityDefendHero(stream, data);
    UnstreamizeCityDefendRank(stream, data.OrganizationRank);
    UnstreamizeCityDefendRank(stream, data.HeroRank);
}

void TUnstreamizerCityDefend::UnstreamizeCityDefendHero(ByteBuffer& stream, TCityDefendData& data) {
    data.HeroList.Clear();
    data.DoorHeroList.Clear();
    for (quint16 left = stream.Read<quint16>(); left > 0; --left) {
        // Declarators are evaluated from left to right, so identifier0 takes the first four bytes;
        // two reads inside the call would have no fixed order.
        const auto identifier0 = stream.Read<quint32>(), identifier1 = stream.Read<quint32>();
        const auto hero = SLogicsCore->PoolCityDefend()->AcquireCityDefendHero(identifier0, identifier1);
        hero->Status = stream.Read<qint8>();
        Wire<TCityDefendPlayer>::Read(stream, *hero);
        data.HeroList.Add(hero);
        if (hero->Status == TCityDefendHero::STATUS_Door && hero->UserType != data.CityDefendType)
            data.DoorHeroList.Add(DoorHero(*hero));
    }
}

Ref<TCityDefendHero> TUnstreamizerCityDefend::DoorHero(const TCityDefendHero& hero) {
    // An entry of its own with the numbers, name and level; other fields, Status among them,
    // aren't copied.
    const auto entry = SLogicsCore->PoolCityDefend()->AcquireCityDefendHero(hero.Identifier0(), hero.Identifier1());
    entry->UserName = hero.UserName;
    entry->UserLevel = hero.UserLevel;
    return entry;
}

void TUnstreamizerCityDefend::UnstreamizeCityDefendRank(ByteBuffer& stream, TCityDefendRanks& ranks) {
    const auto count = stream.Read<quint16>();
    if (count > 0) ranks.Clear();
    for (quint16 i = 0; i < count; ++i) {
        const auto rank = SLogicsCore->PoolCityDefend()->AcquireCityDefendRank();
        Wire<TCityDefendRank>::Read(stream, *rank);
        ranks.Add(rank);
    }
}

void TUnstreamizerCityDefend::UnstreamizeCityDefendReport(ByteBuffer& stream, TCityDefendReports& reports) {
    const auto report = SLogicsCore->PoolCityDefend()->AcquireCityDefendReport();
    Wire<TCityDefendReport>::Read(stream, *report);
    reports.Add(report);
}
