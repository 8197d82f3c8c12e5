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
