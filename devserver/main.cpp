#include "Platform/Errors.h"
#include "devserver/DevServer.h"

#include <QCommandLineParser>
#include <QCoreApplication>

#include <cstdio>

int main(int argc, char** argv) {
    const QCoreApplication application(argc, argv);
    QCommandLineParser arguments;
    arguments.addHelpOption();
    arguments.addOptions({{u"port"_s, u"Port on the loopback address."_s, u"port"_s, u"8123"_s},
                          {u"content"_s, u"What content/build has written."_s, u"folder"_s, u"build/content"_s},
                          {u"new"_s, u"An account without a character."_s, u"name:password"_s},
                          {u"player"_s, u"An account that exists."_s, u"name:password"_s, u"jogador:jogador"_s}});
    arguments.process(application);
    try {
        DevServer server(arguments.value(u"content"_s), arguments.value(u"port"_s).toUShort());
        for (const QString& player : arguments.values(u"player"_s))
            server.Players.Add(player.section(u':', 0, 0), player.section(u':', 1));
        for (const QString& player : arguments.values(u"new"_s)) {
            server.Players.Add(player.section(u':', 0, 0), player.section(u':', 1));
            server.Login.Newcomers->insert(player.section(u':', 0, 0));
        }
        server.Diagnostics.OnLine = [](const Reports::Line& line) {
            printf("%d %s %s\n", line.Number, qUtf8Printable(line.Text), qUtf8Printable(line.Detail));
            fflush(stdout);
        };
        printf("%s (make it fail: %sdev)\n", qUtf8Printable(server.Address()), qUtf8Printable(server.Address()));
        fflush(stdout);
        return application.exec();
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
        return 1;
    }
}
