/*
 * Works out what the scores and the gold of Christmas 2016 have brought: titles, an untouched
 * board and the level of the pet.
 */
#include "Logics/Exercise/Christmas2016/TChristmasDatas_2016.h"

#include "Logics/Exercise/Boxes.h"

void TChristmas2_2016::ChangeStatus() {
    for (const auto& title : TitleList) Boxes::UnlockAgain(title, TotalScore);
}

bool TChristmas2_2016::CanOpenAll() const {
    // Without the first test an empty list would pass too, as 0 == 0.
    return !RewardsIndex.isEmpty() && RewardsIndex.count(0) == RewardsIndex.size();
}

// With PetGold {100, 500}, 300 recharged gives 0, 500 gives 1, and less than 100 gives -1.
qint32 TChristmas3_2016::GetCurPetLevel() const { return Boxes::Reached(PetGold, TotalRechargeGold); }
