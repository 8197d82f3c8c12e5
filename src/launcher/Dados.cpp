/*
 * Reads a whole file out of the launcher's built-in resources, registering them first, and throws
 * a Failure with the name and reason if it won't open.
 */
#include "launcher/Dados.h"

#include "Platform/Errors.h"

#include <QFile>

static void AbrirDados() { Q_INIT_RESOURCE(Dados); } // stands outside of every namespace

QByteArray LerDado(const QString& nome) {
    AbrirDados();
    QFile arquivo(u":/launcher/"_s + nome);
    if (!arquivo.open(QFile::ReadOnly)) throw Failure(u"%1: %2"_s.arg(nome, arquivo.errorString()));
    return arquivo.readAll();
}
