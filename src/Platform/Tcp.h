#pragma once

#include "Platform/ByteBuffer.h"
#include "Platform/Owner.h"

#include <functional>

// One TCP connection at a time; numbers cross it big-endian. Its callbacks come between frames, never inside a call.
// Closing it from here raises nothing, and what was still to be told of that connection is dropped.
class TcpClient {
public:
    TcpClient() = default;
    TcpClient(const TcpClient&) = delete;
    TcpClient& operator=(const TcpClient&) = delete;
    ~TcpClient() { Close(); }

    std::function<void()> OnConnect;
    // One of these ends a connection or an attempt.
    std::function<void()> OnClose; // by the peer
    std::function<void()> OnIOError;
    std::function<void()> OnSecurityError;

    void SetConnectTimeout(qint64 milliseconds) { FConnectTimeout = milliseconds; }

    void Connect(const QString& host, qint32 port); // closes what was open
    void Close();

    // What has arrived stays readable until the next Connect or Close.
    qint64 BytesAvailable() const;
    QByteArray ReadBytes(qint64 count); // throws EndOfData when fewer have arrived, and takes none
    template <class T> T Read() { return ByteBuffer(ReadBytes(sizeof(T))).Read<T>(); }

    // Without a connection, what is written is dropped.
    void WriteBytes(const QByteArray& bytes);
    template <class T> void Write(std::type_identity_t<T> value) {
        ByteBuffer buffer;
        buffer.Write<T>(value);
        WriteBytes(buffer.Bytes());
    }
    void Flush();

private:
    class Link;

    Link* FLink = nullptr;
    Owner FTimers;
    qint64 FConnectTimeout = 20'000;
};
