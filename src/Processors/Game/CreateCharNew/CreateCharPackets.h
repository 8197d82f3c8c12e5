/*
 * Carries name, profession and gender of the character to create, in this order.
 */
#pragma once

#include "Platform/Fields.h"

struct TCreateCharRequest {
    QString Name;
    quint8 Profession = 0, Gender = 0;
    void Fields(FieldVisitor& v) { v("Name", Name)("Profession", Profession)("Gender", Gender); }
};
