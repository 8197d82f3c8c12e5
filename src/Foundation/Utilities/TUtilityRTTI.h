/*
 * Wraps the type that typeid reports for an instance in a TClass.
 */
#pragma once

#include "Foundation/Registries/TClass.h"

// What an object is.
class TUtilityRTTI {
public:
    TUtilityRTTI() = delete;
    static TClass GetClassByInstance(const Object& instance) { return TClass(typeid(instance)); }
};
