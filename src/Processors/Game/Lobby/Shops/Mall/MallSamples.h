#pragma once

#include "Logics/Inventories/TInventorySamples.h"

// What the table of the old mall has, in its order.
TInventorySamples UnstreamizeInventorySamplesByDatabase();
