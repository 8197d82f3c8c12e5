#pragma once

#include "devserver/Player.h"

// Why several shops of strength take no money, beside what Refusal knows.
constexpr quint32 REFUSAL_Highest = 98; // it can't grow any more
