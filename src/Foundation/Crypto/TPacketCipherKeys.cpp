/*
 * Reads the shared cipher numbers from JSON, checks them and derives the inverse map. Load takes
 * the settings file and hands its content to FromJson, which throws rather than return keys with
 * an unusable map.
 */
#include "Foundation/Crypto/TPacketCipherKeys.h"

#include "Resources/Settings.h"

namespace {
constexpr Text FileName = u"scrambler.json";

struct TStored {
    QList<qint32> EncryptMap;
    quint32 PacketKey = 0, Multiplier = 0, Addend = 0;
    template <class V> void Fields(V& v) {
        v("encrypt_map", EncryptMap)("packet_key", PacketKey)("multiplier", Multiplier)("addend", Addend);
    }
};
} // namespace

// Needs a permutation: if map[0] is 5, inverse[5] is 0. A duplicate would overwrite one entry and
// leave another at 0.
TPacketCipherKeys::TMap Inverse(const TPacketCipherKeys::TMap& map) {
    TPacketCipherKeys::TMap inverse{};
    for (size_t i = 0; i < map.size(); ++i) inverse[map[i]] = quint8(i);
    return inverse;
}

TPacketCipherKeys TPacketCipherKeys::Load() { return FromJson(Settings::ReadFile(FileName)); }

TPacketCipherKeys TPacketCipherKeys::FromJson(const QByteArray& json) {
    const Value value = Value::FromJson(json);
    TStored stored;
    for (const QString& name : FieldNames(stored))
        if (!value.Has(name)) throw Failure(u"%1 has no %2"_s.arg(FileName, name));
    FieldsFromValue(value, stored);

    QList<qint32> sorted = stored.EncryptMap;
    std::sort(sorted.begin(), sorted.end());
    // Sorted, a permutation equals its own indexes; 0, 0, 2 fails at 1. The size is tested before
    // the index, so a short or empty list is not read past its end.
    for (qint32 i = 0; i < 256; ++i)
        if (sorted.size() != 256 || sorted[i] != i)
            throw Failure(u"encrypt_map in %1 must hold each number from 0 to 255 once"_s.arg(FileName));

    TPacketCipherKeys keys;
    // The check above makes the narrowing to quint8 lossless.
    std::copy(stored.EncryptMap.begin(), stored.EncryptMap.end(), keys.EncryptMap.begin());
    keys.CrevasseMap = Inverse(keys.EncryptMap);
    keys.PacketKey = stored.PacketKey;
    keys.Multiplier = stored.Multiplier;
    keys.Addend = stored.Addend;
    return keys;
}
