/*
 * Keeps the mails of both boxes in one list and draws mail objects from a pool. TMailText is the
 * part that also travels in packets, while TMail adds the attached items as inventories. Since the
 * boxes share a list, a mail is looked up by box and key together.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Inventories/TInventories.h"

struct TMailText {
    quint32 Type = 0;     // TYPE_*: the box
    UInt64 SortIndex;     // identifies it within its box
    QString Name = u""_s; // the other party
    QString Subject = u""_s, Detail = u""_s;
    quint32 CreatTime = 0;
    quint32 HasRead = 0;                            // 1: read
    QList<quint32> AccessoryList, AccessoryNumList; // attachments that are no items: numbers, and how much of each
    template <class V> void Fields(V& v) {          // the attached items follow
        v("Type", Type)("SortIndex", SortIndex)("Name", Name)("Subject", Subject)("Detail", Detail);
        v("CreatTime", CreatTime)("HasRead", HasRead)("AccessoryList", AccessoryList);
        v("AccessoryNumList", AccessoryNumList);
    }
};
class TMail : public TPooled<Object>, public TMailText {
public:
    static constexpr quint32 TYPE_Inbox = 1;
    static constexpr quint32 TYPE_Sentbox = 2;

    TInventories AccessoryInventories; // attached items

    // Both lists go together, because an entry in one belongs to the entry at the same place in
    // the other.
    void ClearNoIconAccessory() {
        AccessoryList.clear();
        AccessoryNumList.clear();
    }
    void Reset() {
        // The cast limits the assignment to the text part, so that the pooled object's own state
        // stays as it is.
        static_cast<TMailText&>(*this) = {};
        // The inventories are no part of TMailText, so the assignment above doesn't reach them.
        AccessoryInventories.Clear();
    }
};

class TPoolMail : public TPoolAutomatic {
public:
    Ref<TMail> AcquireMail() { return InstanceAcquire<TMail>(); }

protected:
    // Reset is given to the pool with the class, so that a recycled mail doesn't show old text or
    // attachments.
    void RegisterClasses() override { RegisterClass<TMail, &TMail::Reset>(); }
};

// The mails of both boxes.
class TMails : public TReferencedList<TMail> {
public:
    Ptr<TMail> GetMailByIndex(qint32 index) const { return At(index); }
    // Key 7 may be in both boxes; the type tells the two mails apart.
    Ptr<TMail> GetMailByTypeBySortIndex(quint32 type, const UInt64& key) const {
        return First([&](const TMail& mail) { return mail.Type == type && mail.SortIndex == key; });
    }
    // Compares addresses, not contents: a copy of a mail, or null, matches nothing.
    void Delete(const TMail* mail) {
        DeleteFirst([&](const TMail& each) { return &each == mail; });
    }
    void Sort() { // the newest first
        TReferencedList::Sort([](const TMail& a, const TMail& b) { return a.CreatTime > b.CreatTime; });
    }
    void SortByIsRead() { // the unread first
        TReferencedList::Sort([](const TMail& a, const TMail& b) { return a.HasRead < b.HasRead; });
    }
};
