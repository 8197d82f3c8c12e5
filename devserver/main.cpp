/*
 * Runs the development server as a process of its own. It reads the options, builds the server and
 * fills it with accounts: those named on the command line, or, with a folder to keep, those stored
 * there. Then the event loop runs until a signal arrives or, in a kept folder, the door reports
 * that it is empty. Both ways end in quit, so main returns normally and its objects are destroyed
 * in order. Exceptions become a message on stderr and an exit code.
 */
#include "Platform/Errors.h"
#include "Platform/Session.h"
#include "Platform/Store.h"
#include "Resources/Settings.h"
#include "devserver/DevServer.h"
#include "devserver/Door.h"
#include "devserver/World.h"

#include <QCommandLineParser>
#include <QCoreApplication>
#include <QSocketNotifier>
#include <QTimer>

#include <csignal>
#include <cstdio>
#include <sys/signalfd.h>
#include <sysexits.h>

constexpr int TIME_Bank = 15'000;
constexpr Text WELCOME = u"dev changes what players have, and lets them begin anew"; // begins with the site's address

// Whoever ends the server lets it write down its players first.
static int EndOf() {
    sigset_t ends;
    sigemptyset(&ends);
    for (const int end : {SIGTERM, SIGINT, SIGHUP}) sigaddset(&ends, end);
    // Blocked, these signals no longer kill the process. They make the descriptor readable
    // instead, and the notifier in main turns that into an ordinary quit. Threads inherit the mask
    // of the one that starts them, so a thread begun earlier could still take the signal in the
    // old way.
    sigprocmask(SIG_BLOCK, &ends, nullptr);
    return signalfd(-1, &ends, SFD_CLOEXEC);
}

int main(int argc, char** argv) {
    const int end = EndOf();  // before there are other threads
    signal(SIGPIPE, SIG_IGN); // whoever read the output may have gone
    const QCoreApplication application(argc, argv);
    const QSocketNotifier ending(end, QSocketNotifier::Read);
    QObject::connect(&ending, &QSocketNotifier::activated, [] { QCoreApplication::quit(); });
    QCommandLineParser arguments;
    arguments.addHelpOption();
    arguments.addOptions(
        {{u"port"_s, u"Port on the loopback address."_s, u"port"_s, u"8123"_s},
         {u"content"_s, u"What content/build has written."_s, u"folder"_s, u"build/content"_s},
         {u"keep"_s, u"Where the players are kept. Games come in there, and it ends with the last one."_s, u"folder"_s},
         {u"player"_s, u"An account that exists."_s, u"name:password"_s, u"jogador:jogador"_s}});
    arguments.process(application);
    const Session session; // some answers are made of the game's own records
    try {
        DevServer server(arguments.value(u"content"_s), arguments.value(u"port"_s).toUShort());
        QTimer bank; // it says soon that an order is paid
        bank.callOnTimeout([&] {
            // Orders count from 1, and each round goes through them all again, so a new order
            // waits about 15 seconds at most.
            for (qint32 order = 1; order <= server.TopUp.Orders().size(); ++order) server.TopUp.Pay(order);
        });
        bank.start(TIME_Bank);
        const QString kept = arguments.value(u"keep"_s), welcome = server.Address() + WELCOME;
        // Declared after the server, so it is destroyed before the server it was given.
        std::optional<Door> door;
        if (kept.isEmpty()) {
            // Splits at the first colon: "ana:a:b" gives the name ana and the password a:b, and
            // without a colon the password is empty. With a kept folder this option isn't read.
            for (const QString& player : arguments.values(u"player"_s))
                server.Players.Add(player.section(u':', 0, 0), player.section(u':', 1));
        } else {
            World::Here().KeepIn(kept);
            Store::UseFolder(kept + u"/site"_s);
            Store& accounts = Store::Named(u"contas"_s);
            server.Players.KeepMade(accounts);
            // An account whose player the world doesn't know counts as a newcomer.
            for (const auto& [name, secret] : accounts.All().AsRecord())
                if (!World::Here().Knows(name)) server.Login.Newcomers->insert(name);
            door.emplace(server, welcome);
            door->WhenEmpty = [] { QCoreApplication::quit(); };
        }
        server.Diagnostics.OnLine = [](const Reports::Line& line) {
            printf("%d %s %s\n", line.Number, qUtf8Printable(line.Text), qUtf8Printable(line.Detail));
            // Into a pipe the output would otherwise wait for a full buffer.
            fflush(stdout);
        };
        // With a door, the text went to it instead.
        if (!door) puts(qUtf8Printable(welcome));
        fflush(stdout);
        return application.exec();
    } catch (const World::Taken& taken) {
        fprintf(stderr, "%s\n", taken.what());
        // The codes let a caller tell the cases apart: 75 when taken, 73 when the folder can't be
        // written, 72 when the game's files are missing, 1 for the rest.
        return EX_TEMPFAIL;
    } catch (const World::Unwritable& folder) {
        fprintf(stderr, "%s\n", folder.what());
        return EX_CANTCREAT;
    } catch (const Settings::NotInstalled& missing) {
        fprintf(stderr, "%s\n", missing.what());
        return EX_OSFILE;
    } catch (...) {
        fprintf(stderr, "%s\n", qUtf8Printable(CurrentError()));
        return 1;
    }
}
