#pragma once

#include "Platform/Session.h"

// The client's one road to whatever hosts it: the launcher, or a web page. What needs a page does nothing without one.
class TExternalCore {
public:
    std::function<void()> RecarregarNoApp;   // the launcher's reload of the game
    std::function<void()> AbrirRecargaNoApp; // the launcher's top-up

    void ReloadGame() {
        if (RecarregarNoApp) RecarregarNoApp();
    }
    void NavigateToRecharge() {
        if (AbrirRecargaNoApp) AbrirRecargaNoApp();
    }
    void GameStatistical(quint32 /*step*/) {}
    void GameURLNavigate(const QString& /*address*/) {}
};
inline constexpr Single<TExternalCore> SExternalCore;
