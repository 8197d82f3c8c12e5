#include "launcher/MundoLocal.h"

#include <QCoreApplication>

#include <csignal>
#include <sys/prctl.h>
#include <sysexits.h>

namespace {
constexpr int PRAZO_Servidores = 30'000;
constexpr Text Jogador = u"jogador";
} // namespace

MundoLocal::MundoLocal(Settings& ajustes, const QString& pasta) {
    const QString programas = QCoreApplication::applicationDirPath();
    const bool novato = !ajustes.User.isEmpty() && ajustes.User != QString(Jogador);
    if (!novato) ajustes.User = Jogador;
    ajustes.Password = ajustes.User;
    FServidores.setProcessChannelMode(QProcess::ForwardedErrorChannel);
    FServidores.setChildProcessModifier([] { prctl(PR_SET_PDEATHSIG, SIGTERM); });
    QStringList ordens{u"--port"_s, u"0"_s, u"--content"_s, programas + u"/../content"_s};
    ordens += {novato ? u"--new"_s : u"--player"_s, ajustes.User + u':' + ajustes.Password};
    if (!pasta.isEmpty()) ordens += {u"--keep"_s, pasta};
    FServidores.start(programas + u"/devserver_tool"_s, ordens);
    while (!FServidores.canReadLine()) {
        if (FServidores.waitForReadyRead(PRAZO_Servidores)) continue;
        const int fim = FServidores.state() == QProcess::NotRunning ? FServidores.exitCode() : 0;
        throw Failure(fim == EX_TEMPFAIL ? u"O jogo já está aberto em outra janela."_s
                      : fim == EX_OSFILE ? u"O jogo está incompleto: faltam arquivos ao lado do programa."_s
                                         : u"Os servidores locais não iniciaram. O terminal diz por quê."_s);
    }
    const QString linha = QString::fromUtf8(FServidores.readLine()); // begins with the address of a page
    fputs(qUtf8Printable(linha), stdout);
    QObject::connect(&FServidores, &QProcess::readyReadStandardOutput, [this] { Mostrar(); });
    ajustes.Site = linha.left(linha.lastIndexOf(u'/', linha.indexOf(u' ')) + 1);
}

void MundoLocal::Mostrar() {
    fputs(FServidores.readAllStandardOutput().constData(), stdout);
    fflush(stdout);
}

MundoLocal::~MundoLocal() {
    FServidores.terminate();
    FServidores.waitForFinished(PRAZO_Servidores);
}
