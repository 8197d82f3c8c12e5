/*
 * Declares the reader of the traitor attack, whose inherited entry point takes the general state
 * and whose public methods take the partial updates, all but the ranking writing into the same
 * data class.
 */
#pragma once

#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/TraitorAttack/TTraitorAttackData.h"

class TUnstreamizerTraitorAttack : public TUnstreamizer<TTraitorAttackData> {
public:
    void UnstreamizeTraitorAttackMonsterInfo(ByteBuffer& stream, TTraitorAttackData& data);
    void UnstreamizeTraitorAttackRankUpdate(ByteBuffer& stream, TTraitorAttackRankHeros& ranking);
    void UnstreamizeTraitorAttackScoreUpdate(ByteBuffer& stream, TTraitorAttackData& data);

protected:
    void UnstreamizationPerform(ByteBuffer& stream, TTraitorAttackData& data, void* context) override; // on entering
};
