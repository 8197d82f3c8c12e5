#pragma once

#include "Logics/Exercise/EventLists.h"

// Boxes of which each travels as the record `As`, which is made of a reference to it.
template <class Record> struct BoxesAs {
    template <class L> static void Read(ByteBuffer& from, L& boxes) {
        ReadList(from, from.Read<qint16>(), boxes, [&](auto& box) {
            box = Create<std::remove_reference_t<decltype(*box)>>();
            ReadFields(from, Record{*box});
        });
    }
    template <class L> static void Write(ByteBuffer& to, const L& boxes) {
        to.Write<qint16>(qint16(boxes.size()));
        for (const auto& box : boxes) WriteFields(to, Record{*box});
    }
};

// A status takes one byte.
struct Byte {
    static void Read(ByteBuffer& from, qint32& field) { field = from.Read<qint8>(); }
    static void Write(ByteBuffer& to, const qint32& field) { to.Write<qint8>(qint8(field)); }
};
