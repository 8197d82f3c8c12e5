/*
 * Asks the device for the extension on the first call and remembers a miss too.
 */
#include "launcher/ServicoEmPrimeiroPlano.h"

#include "Resources/Settings.h"

Servico* ServicoEmPrimeiroPlano::Classe() {
    const QString id = Settings::Current().Service;
    if (!std::exchange(FProcurada, true) && Device::Current().HasExtension(id)) FClasse.emplace(id);
    return FClasse ? &*FClasse : nullptr;
}
