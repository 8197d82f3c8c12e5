/*
 * A list of role digests, read by position or by two-part identifier; both lookups go straight to
 * TReferencedList.
 */
#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Characters/TDigest.h"

class TRoleDigests : public TReferencedList<TRoleDigest> {
public:
    Ptr<TRoleDigest> GetDigestByIndex(qint32 index) const { return At(index); }
    Ptr<TRoleDigest> GetDigestByIdentifier(quint32 identifier0, quint32 identifier1) const {
        return ByIdentifier(identifier0, identifier1);
    }
};
