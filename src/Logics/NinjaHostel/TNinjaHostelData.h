#pragma once

#include "Logics/Characters/THeros.h"

// What is known at first of a hero in the hostel.
struct THeroBaseData {
    quint32 Identifier = 0, HeroLevel = 0;
    qint32 Quality = 0, OrigionId = 0;
    quint32 StandPositionWithProfession = 0; // THero::INDEX_Station_*

    THeroBaseData(quint32 identifier, quint32 level);
};

// The hostel, in which heroes rest for whom there is no room in the team.
class TNinjaHostelData {
public:
    quint32 MaxTabCount = 0;  // places that the server gives on top
    quint32 FilterStatus = 0; // by station; 0: all
    qint32 CommonItem = 0;    // with each he calls a hero back for nothing

    const QList<THeroBaseData>& HerosBase() const { return FHerosBase; }
    THeros& HostelHeros() { return FHostelHeros; } // those of whom all is known
    bool HasHero(quint32 hero) const;              // here or in the team, maybe reborn
    void SortHeroBase();                           // the best first
    void AddHeroBase(quint32 identifier, quint32 level);
    void DeleteHeroBase(quint32 identifier);
    QList<THeroBaseData> FilterHeros() const;

private:
    QList<THeroBaseData> FHerosBase;
    THeros FHostelHeros;
};
