/*
 * Opens a device extension when it is first needed and passes calls to it by name; exceptions end
 * here as false, with their text kept in FErro.
 */
#include "launcher/Servico.h"

#include "Platform/Errors.h"

bool Servico::Contexto() {
    if (FContexto) return true;
    try {
        FContexto = Device::Current().OpenExtension(ID);
        if (!FContexto) FErro = u"sem contexto"_s;
    } catch (...) {
        FErro = CurrentError();
    }
    return FContexto != nullptr;
}

bool Servico::Chamar(const QString& funcao, const Value::Items& argumentos) {
    if (!Contexto()) return false;
    // Emptied first, so that a plain false from the call leaves no older text behind.
    FErro.clear();
    try {
        return FContexto->Call(funcao, argumentos).Truth();
    } catch (...) {
        FErro = CurrentError();
        return false;
    }
}
