#pragma once

#include "Logics/GeneralStar/TEsotericPoints.h"

// Makes the points of the star maps out of the tables.
class TUnstreamizerGeneralStar {
public:
    // Those that a player of this profession can light, in the place of the points that are there.
    void Unstreamize(TEsotericPoints& points, quint32 profession);
};
