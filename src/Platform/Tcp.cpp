/*
 * Runs one connection at a time over a QTcpSocket and turns its signals into the client's
 * callbacks. Connect drops the old link, makes a new one and starts a timer; Connected or End
 * stops that timer and tells the client. An ended link stays in FLink, so what has arrived can
 * still be read until Close lets go of it.
 */
#include "Platform/Tcp.h"

#include "Platform/Clock.h"

#include <QCoreApplication>
#include <QTcpSocket>

#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>

// The socket of one attempt. Its events are queued, and told only until it has ended or was left.
class TcpClient::Link : public QTcpSocket {
public:
    explicit Link(TcpClient* client) : QTcpSocket(qApp), FClient(client) {
        const auto queued = Qt::QueuedConnection;
        connect(this, &QTcpSocket::connected, this, &Link::Connected, queued);
        connect(this, &QTcpSocket::errorOccurred, this, &Link::End, queued);
    }

    void End(SocketError error) {
        // Cutting the tie first lets an attempt end only once: a later error or timeout finds no
        // client and returns.
        TcpClient* client = std::exchange(FClient, nullptr);
        if (!client) return;
        client->FTimers.EndTies();
        if (error == RemoteHostClosedError) Tell(client->OnClose);
        else if (error == SocketAccessError) Tell(client->OnSecurityError);
        else Tell(client->OnIOError);
    }

    void Leave() {
        // Without a client, whatever the closing raises goes unheard. Deletion is put off, as this
        // may run inside one of the link's own callbacks.
        FClient = nullptr;
        flush();
        abort();
        deleteLater();
    }

private:
    // What was sent and stays without any sign of the other side for so long: the line is dead.
    void EndWhenUnheard() {
#ifdef TCP_USER_TIMEOUT
        const unsigned milliseconds = 60'000;
        setsockopt(int(socketDescriptor()), IPPROTO_TCP, TCP_USER_TIMEOUT, &milliseconds, sizeof milliseconds);
#endif
    }

    void Connected() {
        if (!FClient) return;
        setSocketOption(LowDelayOption, 1);
        EndWhenUnheard();
        FClient->FTimers.EndTies();
        Tell(FClient->OnConnect);
    }

    static void Tell(std::function<void()> callback) { // by value: it may end the client
        if (callback) Guarded("Socket", callback);
    }

    TcpClient* FClient;
};

void TcpClient::Connect(const QString& host, qint32 port) {
    Close();
    FLink = new Link(this);
    // Checked here since the cast to quint16 would turn 65616 into port 80. The error is queued
    // like the others, so OnIOError comes after Connect has returned.
    if (port <= 0 || port > 0xFFFF) {
        Q_EMIT FLink->errorOccurred(QAbstractSocket::HostNotFoundError);
        return;
    }
    // Tied to FTimers, which Close ends, so it can't meet a link that was deleted.
    Clock::After(FConnectTimeout, &FTimers, [link = FLink] {
        link->abort();
        link->End(QAbstractSocket::SocketTimeoutError);
    });
    FLink->connectToHost(host, quint16(port));
}

void TcpClient::Close() {
    FTimers.EndTies();
    if (FLink) std::exchange(FLink, nullptr)->Leave();
}

qint64 TcpClient::BytesAvailable() const { return FLink ? FLink->bytesAvailable() : 0; }

QByteArray TcpClient::ReadBytes(qint64 count) {
    if (count < 0 || count > BytesAvailable()) throw EndOfData();
    return FLink ? FLink->read(count) : QByteArray();
}

void TcpClient::WriteBytes(const QByteArray& bytes) {
    if (FLink && FLink->state() == QAbstractSocket::ConnectedState) FLink->write(bytes);
}

void TcpClient::Flush() {
    if (FLink) FLink->flush();
}
