/*
 * Gives the carnival types of its own for four parts of Christmas. They add nothing, so fields,
 * tabs and CanCollect are inherited, and a change to a Christmas part changes the carnival too.
 */
#pragma once

#include "Logics/Exercise/Christmas/TChristmasDatas.h"

// Carnival is Christmas without the collection.
class TBrazilCarnivalSign : public TChristmasSign {};
// Still has the Status and BoxList of TChristmasCollect, from which the Christmas eggs derive.
class TBrazilCarnivalColorEgg : public TChristmasColorEgg {};
class TBrazilCarnivalRank : public TChristmasRank {};
class TBrazilCarnivalSock : public TChristmasSock {};

class TBrazilCarnivalDatas
    : public TActiveDatas<TBrazilCarnivalSign, TBrazilCarnivalColorEgg, TBrazilCarnivalRank, TBrazilCarnivalSock> {};
