#pragma once

#include "Logics/Inventories/TInventories.h"
#include "Platform/Fields.h"

// How items travel in the packets of events, and stand in the tables of whoever fills them: the number of each article
// with its quantity. One that is unknown here is reported and left out.
template <> struct Wire<TInventories> {
    static void Read(ByteBuffer& from, TInventories& items);
    static void Write(ByteBuffer& to, const TInventories& items);
    static Value ToValue(const TInventories& items);                // {"14100061": 5}
    static void FromValue(const Value& value, TInventories& items); // numbers and quantities alone
};
