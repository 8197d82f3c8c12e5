#pragma once

#include "Platform/Device.h"

// The phone system's service that keeps the game connected while it is minimised. A library outside this program runs
// it. What fails gives false, and leaves its text in `Erro`.
class Servico {
public:
    explicit Servico(const QString& id) : ID(id) {}

    bool Disponivel() { return Contexto(); }
    bool Iniciar(const QString& titulo, const QString& texto) { return Chamar(u"iniciar"_s, {titulo, texto}); }
    bool Parar() { return Chamar(u"parar"_s); }
    bool PedirNotificacoes() { return Chamar(u"pedirNotificacoes"_s); }
    const QString& Erro() const { return FErro; }

private:
    bool Contexto(); // made when it is needed, and tried again as long as there is none
    bool Chamar(const QString& funcao, const Value::Items& argumentos = {});

    QString ID, FErro;
    std::shared_ptr<Device::Extension> FContexto;
};
