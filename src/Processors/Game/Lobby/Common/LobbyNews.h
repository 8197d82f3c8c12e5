#pragma once

#include "Platform/Session.h"

#include <functional>
#include <vector>

// Something that happens. Whoever wants to know hears of it, in the order in which they asked, until they end.
template <class... What> class News {
public:
    void Tell(const What&... what) const {
        for (const auto& hear : std::vector(FHearers)) hear(what...);
    }
    template <auto Method, class T> void Hear(T* hearer) { FHearers.emplace_back(Bind<Method>(hearer)); }
    void Hear(std::function<void(const What&...)> hear) { FHearers.push_back(std::move(hear)); } // for good
    bool Heard() const { return !FHearers.empty(); }

private:
    std::vector<std::function<void(const What&...)>> FHearers;
};

// The battles of a scene are left to themselves: the player walks to the next enemy, pays for his life, and doesn't
// watch.
struct TAutoBattle {
    bool On = false, GoldResurrection = false, SkipResurrection = false;
    bool operator==(const TAutoBattle&) const = default;
};

// What features tell each other. Tell it where it happens; hear it in Construct.
struct TLobbyNews {
    // The player's account.
    News<> Level;            // his own hero has another one
    News<> Money;            // or anything else that he has or is: who shows it, shows it anew
    News<> Family;           // the clan that he has chosen
    News<> Vip;              // another level, or more on the way to the next
    News<> Power;            // of his team
    News<quint32> Hero;      // this one is stronger: his values are to be asked for
    News<> HeroValues;       // they have come
    News<> MainHeroQuality;  // he looks better
    News<> MilitaryRank;     // the player has another one
    News<> Pet;              // his pet has another look or form, or goes to rest
    News<quint32> HeroShape; // he looks like this hero in the city; 0: like himself

    News<TAutoBattle> AutoBattle;

    template <class V> void Each(V visit) const {
        visit(u"Level", Level), visit(u"Money", Money), visit(u"Family", Family), visit(u"Vip", Vip),
            visit(u"Power", Power), visit(u"Hero", Hero);
        visit(u"HeroValues", HeroValues), visit(u"MainHeroQuality", MainHeroQuality);
        visit(u"MilitaryRank", MilitaryRank), visit(u"Pet", Pet), visit(u"HeroShape", HeroShape);
        visit(u"AutoBattle", AutoBattle);
    }
};
inline constexpr Single<TLobbyNews> SLobbyNews;
