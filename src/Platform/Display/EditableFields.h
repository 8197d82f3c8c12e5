#pragma once

#include "Platform/Display/Container.h"
#include "Platform/Display/TextField.h"

#include <vector>

// What can be typed into, in the order in which it is read.
inline void CollectEditable(const DisplayContainer& part, std::vector<TextField*>& fields) {
    for (const auto& child : part.Children()) {
        if (!child->Shows()) continue;
        if (auto* field = dynamic_cast<TextField*>(child.Get()); field && field->Editable()) fields.push_back(field);
        if (const auto* inner = dynamic_cast<const DisplayContainer*>(child.Get())) CollectEditable(*inner, fields);
    }
}
