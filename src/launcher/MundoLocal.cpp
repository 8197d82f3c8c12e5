/*
 * Brings the player into a local world and starts its server process when none answers. The
 * constructor settles the player's name, then keeps asking through Entrar; the length of the
 * answer decides whether it waits, starts the servers or goes on. Entrar leaves the key in the
 * settings and the open socket in FLugar, and the line that it returns tells the constructor where
 * the site is.
 */
#include "launcher/MundoLocal.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QFile>
#include <QHostAddress>
#include <QProcess>
#include <QThread>
#include <QUrl>

#include <sysexits.h>
#include <unistd.h>

namespace {
constexpr int PRAZO_Servidores = 30'000, PRAZO_Fim = 3'000, PRAZO_Resposta = 5'000, PRAZO_Passo = 50;
constexpr Text Jogador = u"jogador";
constexpr qsizetype LETRAS_Arquivo = 220; // the name of a player's file is made of his own

// They outlive this game as long as others play there, so nobody deletes the process.
QProcess* IniciarServidores(const QString& pasta) {
    const QString programas = QCoreApplication::applicationDirPath();
    auto* const servidores = new QProcess;
    servidores->setProcessChannelMode(QProcess::ForwardedChannels);
    // In a session of its own the child is out of the terminal's reach: Ctrl+C there ends this
    // game, but not the servers that others may be using.
    servidores->setChildProcessModifier([] { setsid(); });
    servidores->start(programas + u"/devserver_tool"_s,
                      {u"--port"_s, u"0"_s, u"--content"_s, programas + u"/../content"_s, u"--keep"_s, pasta});
    return servidores;
}

// They have ended because others run, which may be ending, too.
bool Cederam(QProcess& servidores, const QString& pasta) {
    // While the process runs, this waits up to 50 ms, which also sets the pace of the
    // constructor's loop. An exit with EX_TEMPFAIL leads to a new start; every other end throws.
    if (servidores.state() != QProcess::NotRunning && !servidores.waitForFinished(PRAZO_Passo)) return false;
    if (servidores.exitStatus() == QProcess::NormalExit && servidores.exitCode() == EX_TEMPFAIL) return true;
    switch (servidores.exitCode()) {
    case EX_OSFILE:
        throw Failure(u"O jogo está incompleto: faltam arquivos ao lado do programa."_s);
    case EX_CANTCREAT:
        throw Failure(u"O seu progresso não pode ser salvo. Falta espaço no disco, ou a permissão de escrever em "_s +
                      pasta);
    default:
        throw Failure(u"Os servidores locais não iniciaram. O terminal diz por quê."_s);
    }
}
} // namespace

// What the world answers: nothing when none runs, an empty line when the player is there already.
QByteArray MundoLocal::Entrar(Settings& ajustes, const QString& pasta, bool novato) {
    QFile emUso(pasta + u"/em-uso"_s);
    if (!emUso.open(QFile::ReadOnly)) return {};
    const Value porta = Value::FromJsonOrNone(QString::fromUtf8(emUso.readAll()));
    if (porta.IsNone()) return {};
    ajustes.Password = porta[u"key"].ToText();
    const Value visita = Value::Entries{{u"key"_s, ajustes.Password}, {u"player"_s, ajustes.User}, {u"new"_s, novato}};
    // Each try begins with a fresh socket. Qt keeps what is written before the connection stands
    // and sends it afterwards, so there is no separate wait for the connection.
    FLugar.abort();
    FLugar.connectToHost(QHostAddress::LocalHost, quint16(porta[u"port"].ToUInt()));
    FLugar.write(visita.ToJson() + '\n');
    while (!FLugar.canReadLine())
        if (!FLugar.waitForReadyRead(PRAZO_Resposta)) return {};
    return FLugar.readLine();
}

MundoLocal::MundoLocal(Settings& ajustes, const QString& pasta) {
    const bool novato = !ajustes.User.isEmpty() && ajustes.User != QString(Jogador);
    if (!novato) ajustes.User = Jogador;
    // The encoded length counts, not the typed one: an é becomes %C3%A9, six characters, so 36 of
    // them make 216 and pass, while 37 make 222 and are refused.
    if (QUrl::toPercentEncoding(ajustes.User).size() > LETRAS_Arquivo)
        throw Failure(u"O nome do jogador é longo demais. Escolha um mais curto com --set user=NOME"_s);
    const QDeadlineTimer prazo(PRAZO_Servidores), fim(PRAZO_Fim); // a game that is just ending is waited for
    QProcess* servidores = nullptr;
    QByteArray linha;
    while ((linha = Entrar(ajustes, pasta, novato)).size() <= 1) {
        if (!linha.isEmpty()) {
            if (fim.hasExpired())
                throw Failure(u"Você já está jogando em outra janela. Para jogar com mais alguém:\n"
                              "./play --set user=NOME"_s);
            QThread::msleep(PRAZO_Passo);
            continue;
        }
        if (prazo.hasExpired()) throw Failure(u"Os servidores locais não responderam."_s);
        if (!servidores || Cederam(*servidores, pasta)) servidores = IniciarServidores(pasta);
    }
    fputs(linha.constData(), stdout);
    fflush(stdout);
    // From a line such as "a/b/c d" the first word is "a/b/c", and the site becomes "a/b/".
    const QByteArray pagina = linha.left(linha.indexOf(' '));
    ajustes.Site = QString::fromUtf8(pagina.left(pagina.lastIndexOf('/') + 1));
}
