#pragma once

#include "Platform/Object.h"

// The player's pet.
class TPet : public Object {
public:
    quint32 PetModelID = 0; // its look: a row of TPetImage
    bool RelexBoo = true;   // it rests, and doesn't follow him
};
