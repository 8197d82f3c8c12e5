#include "launcher/Main.h"

#include "Processors/Reports/ReportLine.h"

namespace {
constexpr qsizetype MAXIMO = 290; // characters of a line
} // namespace

// A text that is too long goes out in several lines, each with the same tag. It is cut at "; " only.
void Main::Relatar(const QString& texto) {
    if (texto.size() <= MAXIMO) return RelatarPedaco(texto);
    const qsizetype fim = texto.indexOf(u"] "_s);
    const QString marca = fim >= 1 && fim <= 19 ? texto.left(fim + 2) : QString();
    QString linha;
    for (const QString& parte : texto.mid(marca.size()).split(u"; "_s)) {
        if (!linha.isEmpty() && marca.size() + linha.size() + 2 + parte.size() > MAXIMO) {
            RelatarPedaco(marca + linha);
            linha.clear();
        }
        linha += linha.isEmpty() ? parte : u"; "_s + parte;
    }
    if (!linha.isEmpty()) RelatarPedaco(marca + linha);
}

void Main::RelatarPedaco(const QString& texto) {
    try {
        SendReportLine(this, Endereco({}), ++FRelatoN, texto, u"app "_s + VERSAO);
    } catch (const Failure&) { // no address to send it to
    }
}
