#pragma once

#include "Platform/Fields.h"

// The inner layouts of what the content server serves: written by the content tool, read by the resource decoders.

// ---- Texture files, little-endian throughout. An image holds the pictures of one sequence. ----

struct TImageFile {
    QList<QByteArray> Pictures; // PNG

    template <class V> void Fields(V& v) { v("Pictures", Pictures); }
};

struct TFrameDigest {
    quint16 Picture = 0; // of the sequence's image
    qint16 PivotX = 0, PivotY = 0;
    qint32 Duration = 0; // milliseconds

    template <class V> void Fields(V& v) {
        v("Picture", Picture)("PivotX", PivotX)("PivotY", PivotY)("Duration", Duration);
    }
};

struct TSequenceDigest {
    quint32 Identifier = 0;
    qint32 Timing = 0;
    QList<TFrameDigest> Frames;

    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Timing", Timing)("Frames", Frames); }
};

// ---- Table files, big-endian. They begin with this directory; each table's index lies at its position. ----

struct TTablePlace {
    quint32 Identifier = 0;
    quint32 Position = 0;

    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Position", Position); }
};

struct TTableDirectory {
    QList<TTablePlace> Tables;

    template <class V> void Fields(V& v) { v("Tables", Tables); }
};

// The records lie one after another in this order. Each is a row's id with its columns.
struct TRowPlace {
    quint32 Identifier = 0;
    quint32 Length = 0;

    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Length", Length); }
};

struct TTableIndex {
    quint32 Base = 0; // the first record begins four bytes further on
    QList<TRowPlace> Rows;

    template <class V> void Fields(V& v) { v("Base", Base)("Rows", Rows); }
};
