/*
 * Reads a battle result from the body: its plain fields first, then two reward lists into
 * NormalRewards.
 */
#include "Logics/GroupBattle/TGroupBattleRewards.h"

#include "Logics/Streamization/Items/TUnstreamizerRewards.h"

void TGroupBattleRewards::SetData(ByteBuffer& body) {
    ReadFields(body, static_cast<TGroupBattleResult&>(*this));
    TUnstreamizerRewards rewards;
    rewards.Unstreamize(body, NormalRewards);
    rewards.Unstreamize(body, NormalRewards);
}
