/*
 * Defines a pooled record of a cheer, the list type for such records and the pool that hands them
 * out. The pool registers the class that AcquireToastRecord asks for.
 */
#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"

// Somebody has cheered a fighter of the cross-server war.
class TToastRecord : public TPooled<Object> {
public:
    QString Name;
    quint32 Quality = 0;
    quint32 ToastID = 0;
};
using TToastRecords = TReferencedList<TToastRecord>;

class TPoolToastRecord : public TPoolAutomatic {
public:
    Ref<TToastRecord> AcquireToastRecord() { return InstanceAcquire<TToastRecord>(); }

protected:
    void RegisterClasses() override { RegisterClass<TToastRecord>(); }
};
