#pragma once

#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Processors/Game/Lobby/Trials/Alien/AlienPackets.h"

// An alien of a level.
struct TAlien : TAlienState {
    Ptr<TPlaneInvasionConfig> Row;

    // The hero that its level offers, and what he costs.
    bool HasHero() const { return Row->HerosArr[u"hero"].Count() > 2; }
    quint32 Hero() const { return Row->HerosArr[u"hero"][0].ToUInt(); }
    quint32 Needed() const { return Row->HerosArr[u"hero"][1].ToUInt(); }
    quint32 Item() const { return Row->HerosArr[u"hero"][2].ToUInt(); }
};

// The levels of the invasion, and how the player stands with their aliens.
class TAlienData {
public:
    void UnstreamizeByDatabase(); // all levels, locked
    void Unstreamize(const QList<TAlienState>& states);

    QList<const TAlien*> GetTAliensByLevel(qint32 level) const;
    Ptr<const TAlien> GetAlienHerosByLevel(qint32 level) const; // the one whose level it names; none: no hero there

    Ptr<const TAlien> GuardOf(quint32 alien) const; // who has to be beaten first; none: this one isn't locked

    bool IsPassed(qint32 level) const; // all are beaten
    bool CanSweep(qint32 level) const;
    bool CanSweep() const; // any level
    void Sweep(qint32 level);

private:
    QList<TAlien> FAliens;
};
