#pragma once

#include "Foundation/Common/Integer/UInt64.h"

// An item that is attached to a mail.
struct TMailItem {
    quint32 Template = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Template", Template)("Quantity", Quantity); }
};

struct TMailSend {
    QString Name, Subject, Detail;
    template <class V> void Fields(V& v) { v("Name", Name)("Subject", Subject)("Detail", Detail); }
};
// Mails by their keys, those that are to be deleted with their box.
struct TMailKeys {
    QList<UInt64> Keys;
    template <class V> void Fields(V& v) { v("Keys", As<Counted<quint16>>(Keys)); }
};
struct TMailDelete : TMailKeys {
    quint8 Type = 0;
    template <class V> void Fields(V& v) {
        v("Type", Type);
        TMailKeys::Fields(v);
    }
};
struct TMailRead {
    quint8 Type = 0;
    UInt64 Key;
    template <class V> void Fields(V& v) { v("Type", Type)("Key", Key); }
};
