#pragma once

#include "Platform/Errors.h"

#include <QByteArray>
#include <QString>

#include <bit>
#include <concepts>
#include <cstring>

// Bytes with a cursor. Big-endian at first; the order can change midway. A read past the end throws EndOfData and
// leaves the cursor where it was; writing past the end grows the buffer, a gap is filled with zeros.
class ByteBuffer {
public:
    ByteBuffer() = default;
    explicit ByteBuffer(QByteArray bytes) : FBytes(std::move(bytes)) {}

    const QByteArray& Bytes() const { return FBytes; }
    qsizetype Length() const { return FBytes.size(); }
    void SetLength(qsizetype length);
    qsizetype Position() const { return FPosition; }
    void SetPosition(qsizetype position) { FPosition = std::max<qsizetype>(position, 0); }
    qsizetype BytesAvailable() const { return std::max<qsizetype>(FBytes.size() - FPosition, 0); }
    void SetLittleEndian(bool little) { FLittleEndian = little; }
    void Clear();

    // Whole numbers of 8 to 64 bits, float, double, and bool as one byte.
    template <class T>
    requires std::is_arithmetic_v<T> T Read() {
        if constexpr (std::same_as<T, bool>) {
            return Read<quint8>() != 0;
        } else {
            T value;
            std::memcpy(&value, Take(sizeof(T)), sizeof(T));
            return InOrder(value);
        }
    }
    template <class T>
    requires std::is_arithmetic_v<T>
    void Write(std::type_identity_t<T> value) {
        if constexpr (std::same_as<T, bool>) {
            Write<quint8>(value ? 1 : 0);
        } else {
            value = InOrder(value);
            std::memcpy(Room(sizeof(T)), &value, sizeof(T));
        }
    }

    QByteArray ReadBytes(qsizetype count) { return QByteArray(Take(count), count); }
    QByteArray ReadRest() { return ReadBytes(BytesAvailable()); }
    void WriteBytes(QByteArrayView bytes);
    QString ReadText(qsizetype byteCount) { return QString::fromUtf8(Take(byteCount), byteCount); } // UTF-8
    void WriteText(QStringView text) { WriteBytes(text.toUtf8()); }

    // One byte by its index: 0 outside when read, growing when written.
    quint8 At(qsizetype index) const { return index >= 0 && index < FBytes.size() ? quint8(FBytes.at(index)) : 0; }
    void SetAt(qsizetype index, quint8 value);

private:
    const char* Take(qsizetype count) {
        if (count < 0 || count > BytesAvailable()) throw EndOfData();
        const char* from = FBytes.constData() + FPosition;
        FPosition += count;
        return from;
    }
    char* Room(qsizetype count) {
        if (FPosition + count > FBytes.size()) SetLength(FPosition + count);
        char* to = FBytes.data() + FPosition;
        FPosition += count;
        return to;
    }
    template <class T> T InOrder(T value) const {
        if (FLittleEndian == (std::endian::native == std::endian::little)) return value;
        char bytes[sizeof(T)];
        std::memcpy(bytes, &value, sizeof(T));
        std::reverse(bytes, bytes + sizeof(T));
        std::memcpy(&value, bytes, sizeof(T));
        return value;
    }

    QByteArray FBytes;
    qsizetype FPosition = 0;
    bool FLittleEndian = false;
};
