#pragma once

#include "launcher/ClienteDoJogo.h"

// The performance overlay: a line at the top of the stage, the drawing modes, the bench and their reports.
class Desempenho : public Object {
public:
    void Construct(Stage& palco);

    DisplayContainer* Painel() const { return FPainel; }            // the launcher keeps it on top of the stage
    void SetCliente(ClienteDoJogo* cliente) { FCliente = cliente; } // none once it is unloaded
    std::function<void(const QString& texto)> Relatar;

private:
    Ref<DisplayContainer> FPainel;
    ClienteDoJogo* FCliente = nullptr;
};
