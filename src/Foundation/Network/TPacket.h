#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TEntity.h"
#include "Platform/Fields.h"

// One message between the client and the game server: its number, and its fields in order, big-endian. Packets come
// from the pool (`SNetworkCore->PacketAcquire`) and go back to it once nobody holds them; whoever keeps one past its
// handler keeps it in a Held<TPacket>.
class TPacket : public TPooled<TEntity> {
public:
    ByteBuffer& Data() { return FData; }
    // The next field or record: `const auto mail = packet.Read<TMailDigest>();`
    template <class T> T Read() {
        T made{};
        Wire<T>::Read(FData, made);
        return made;
    }

private:
    friend class TPoolAutomatic;
    void Coerce(quint32 identifier) {
        TEntity::Coerce(identifier);
        if (FData.Bytes().capacity() > SIZE_Kept) return FData.Clear();
        FData.SetLength(0); // its room is used again
        FData.SetPosition(0);
    }
    static constexpr qsizetype SIZE_Kept = 1 << 16;

    ByteBuffer FData;
};
