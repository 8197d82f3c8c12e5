#pragma once

#include "Utilities/TGameUtil.h"

// What is locked or used up. A grey button still answers, and tells what is missing.
inline void SetGrey(DisplayNode* node, bool grey) {
    node->SetFilters(grey ? FilterList{TGameUtil::GetFilter(TGameUtil::GaryColorFilters)} : FilterList());
}
