/*
 * Describes the packets that send mails, delete them and take their attachments. Fields visits the
 * members in the order in which they lie in the packet, so moving one there changes the format.
 * The constants at the end tie the numbers of a request and its reply to these records.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Mails/TMails.h"
#include "Resources/Constants/CONST_NETWORK.h"

// An item that is attached to a mail.
struct TMailItem {
    quint32 Template = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Template", Template)("Quantity", Quantity); }
};

struct TMailLetter : TMailText {
    QList<TMailItem> Items;
    template <class V> void Fields(V& v) {
        // The text goes first and the items come after it, as TMailText::Fields expects of its
        // callers.
        TMailText::Fields(v);
        v("Items", Items);
    }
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
// The box is needed beside the keys, since a key identifies a mail only within its box. Type goes
// before the list.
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

inline constexpr Exchange<TMailSend, TMailLetter> MailSend{CONST_NETWORK::PACKETID_CS_Mail_SendMailReq,
                                                           CONST_NETWORK::PACKETID_SC_Mail_SendMailRep};
// Request and reply have the same form, so the reply too names a box and keys.
inline constexpr Exchange<TMailDelete, TMailDelete> MailDelete{CONST_NETWORK::PACKETID_CS_Mail_DelMailReq,
                                                               CONST_NETWORK::PACKETID_SC_Mail_DelMailRep};
// Keys alone are sent here, without the box that a deletion names.
inline constexpr Exchange<TMailKeys> MailTake{// what is attached
                                              CONST_NETWORK::PACKETID_CS_Mail_GetAttachmentReq,
                                              CONST_NETWORK::PACKETID_SC_Mail_GetAttachmentRep};
