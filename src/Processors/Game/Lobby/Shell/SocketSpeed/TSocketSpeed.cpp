/*
 * Tries the servers in the order in which they were added. A close or an error leads to Next, a
 * connection to SocketOnConnect, which ends the run. EndCallBack gets the result in either case.
 */
#include "Processors/Game/Lobby/Shell/SocketSpeed/TSocketSpeed.h"

#include "Platform/Clock.h"

TSocketSpeed::TSocketSpeed() {
    FSocket.SetConnectTimeout(CONST_TIMEOUT);
    FSocket.OnConnect = Bind<&TSocketSpeed::SocketOnConnect>(this);
    FSocket.OnClose = FSocket.OnIOError = FSocket.OnSecurityError = Bind<&TSocketSpeed::Next>(this);
}

void TSocketSpeed::AddServerInfo(const QString& host, quint32 port) {
    if (!host.isEmpty()) FServers.append({host, port});
}

void TSocketSpeed::Clear() {
    FSocket.Close();
    FServers.clear();
}

void TSocketSpeed::Start() {
    FCurrent = 0;
    StartConnect();
}

void TSocketSpeed::StartConnect() {
    if (FCurrent >= FServers.size()) {
        if (EndCallBack) EndCallBack({}, 0, TIME_None);
        return;
    }
    // Set for each attempt, so the time reported leaves out servers that failed before.
    FStartTick = Clock::Now();
    FSocket.Connect(FServers[FCurrent].Host, qint32(FServers[FCurrent].Port));
}

void TSocketSpeed::SocketOnConnect() {
    FSocket.Close();
    // A copy, since the callback may call Clear.
    const TServer server = FServers[FCurrent];
    if (EndCallBack) EndCallBack(server.Host, server.Port, quint32(Clock::Now() - FStartTick));
}

void TSocketSpeed::Next() {
    FSocket.Close();
    ++FCurrent;
    StartConnect();
}
