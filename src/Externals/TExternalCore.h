#pragma once

#include "Platform/Session.h"

// The client's one road to whatever hosts it: the launcher, or a web page. What needs a page does nothing without one.
class TExternalCore {
public:
    std::function<void()> RecarregarNoApp; // the launcher's reload of the game

    void ReloadGame() {
        if (RecarregarNoApp) RecarregarNoApp();
    }
    void GameStatistical(quint32 /*step*/) {}
    void GameURLNavigate(const QString& /*address*/) {}
};
inline constexpr Single<TExternalCore> SExternalCore;
