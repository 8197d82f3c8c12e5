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
    bool Heard() const { return !FHearers.empty(); }

private:
    std::vector<std::function<void(const What&...)>> FHearers;
};

// The battles of a scene are left to themselves: the player walks to the next enemy, pays for his life, and doesn't watch.
struct TAutoBattle {
    bool On = false, GoldResurrection = false, SkipResurrection = false;
    bool operator==(const TAutoBattle&) const = default;
};

// What features tell each other. Tell it where it happens; hear it in Construct.
struct TLobbyNews {
    News<> MilitaryRank;     // the player has another one
    News<> Pet;              // his pet has another look or form, or goes to rest
    News<quint32> HeroShape; // he looks like this hero in the city; 0: like himself
    News<TAutoBattle> AutoBattle;
};
inline constexpr Single<TLobbyNews> SLobbyNews;
