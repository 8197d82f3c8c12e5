#pragma once

#include "launcher/Servico.h"

#include <optional>

// The launcher's way to the service, also where this device has none: then everything gives false.
class ServicoEmPrimeiroPlano {
public:
    bool Disponivel() { return Classe() && Classe()->Disponivel(); }
    bool Iniciar(const QString& titulo, const QString& texto) {
        return Disponivel() && Classe()->Iniciar(titulo, texto);
    }
    bool Parar() { return Disponivel() && Classe()->Parar(); }
    bool PedirNotificacoes() { return Disponivel() && Classe()->PedirNotificacoes(); }
    QString Erro() { return Classe() ? Classe()->Erro() : u"sem a biblioteca da extensão"_s; }

private:
    Servico* Classe(); // looked for once

    std::optional<Servico> FClasse;
    bool FProcurada = false;
};
