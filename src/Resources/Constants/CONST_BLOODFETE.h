#pragma once

#include <QtGlobal>

// Blood-fete items.
namespace CONST_BLOODFETE {
inline constexpr quint32 PackageNum = 20; // cells of the depot
} // namespace CONST_BLOODFETE
