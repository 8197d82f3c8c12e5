#pragma once

#include "Logics/Agent/TParametersCore.h"

// What the client is started with beside TParametersCore: the micro client, and the account that keeps the player's own
// one safe.
class TParametersNewCore {
public:
    // May run again. What the player has registered meanwhile stays, where the parameters have none.
    void CoerceProperties(const TParametersCore::TTexts& parameters);

    bool IsMicroLogin() const { return FIsMicroLogin; }
    bool IsCollect() const { return FIsCollect; } // the account may be made safe
    const QString& CollectEmail() const { return FCollectEmail; }
    void SetCollectEmail(const QString& email) { FCollectEmail = email; }
    const QString& CollectPswd() const { return FCollectPswd; } // empty: it isn't safe yet
    const QString& Discord() const { return FDiscord; }         // the invitation to the community
    void SetCollectPswd(const QString& password) { FCollectPswd = password; }

private:
    bool FIsMicroLogin = false, FIsCollect = false;
    QString FCollectEmail, FCollectPswd, FDiscord;
};

inline constexpr Single<TParametersNewCore> SParametersNewCore;
