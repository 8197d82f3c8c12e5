/*
 * Declares one place on the board, which passes itself to OnClickOccupy so that the listener can
 * read the field through SummonBattleData().
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/SummonBattlePackets.h"
#include "Utilities/Skin.h"

// A field on the board, and whoever holds it.
class TSummonBattleItem : public TUIComponent {
public:
    std::function<void(TSummonBattleItem&)> OnClickOccupy;

    void Construct(TUIComponent* owner, const Skin& board, const QString& name);
    void UpData(const TSummonBattleData& data);
    // The reference follows the next UpData; whoever needs the field for longer has to copy it.
    const TSummonBattleData& SummonBattleData() const { return FSummonBattleData; }

private:
    void ClipOnClick();

    TSummonBattleData FSummonBattleData;
    Ref<TUIHero> FHolder;
    Ptr<TextField> FName, FNote;
    Ptr<TimelineClip> FFree, FMine;
};
