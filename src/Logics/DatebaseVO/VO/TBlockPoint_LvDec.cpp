/*
 * Gives a block point's level as text or number: TransLevel once the main hero's
 * ReincarnationOneOrTwo is above 0, else Level, also when there is no main hero.
 */
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"

namespace {
bool IsReincarnated() {
    const auto hero = SLogicsCore->Character()->MainHero();
    return hero && hero->ReincarnationOneOrTwo > 0;
}
} // namespace

QString TBlockPoint::LvDec() const {
    return IsReincarnated() ? THero::GetOnlyLevelStrByLevelCopy(quint32(TransLevel)) : QString::number(Level);
}

qint32 TBlockPoint::LevelCopy() const { return IsReincarnated() ? TransLevel : Level; }
