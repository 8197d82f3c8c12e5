#pragma once

#include "Platform/Display/Container.h"

// The launcher's own screen in which the player buys gold. The site credits it.
class Recarga : public DisplayContainer {
public:
    // The cookie is the site's session at the moment of the call; "" for none.
    void Construct(const QString& site, std::function<QString()> cookie);
    void Abrir(); // starts a visit; whoever calls has put the screen on the stage
    void Fechar();
    bool Aberta() const { return GetStage(); }
};
