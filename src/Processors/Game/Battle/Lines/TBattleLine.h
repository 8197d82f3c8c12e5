#pragma once

#include "Processors/TProcessor.h"

class TBattleStage;
struct TBattleInfo;

// One of the duels that a battle of many shows side by side. Only the leaders of both sides are seen: each has the
// health of his whole side, and they trade one blow a turn, which stands for all that happened in it.
class TBattleLine : public TProcessor {
public:
    std::function<void(TBattleLine*)> EndFight;

    void Construct(TUIComponent* parent);

    // A whole report, of which the leaders' own records are used up. In a battle against armies the enemy's leader is
    // the one with one of these role ids, elsewhere the main character of his side.
    void SetBattleInfo(TBattleInfo* report, quint32 battleType, const QList<quint32>& leaders = {});
    void StartBattle(); // a duel that has no leaders is over at once
    void SkipBattle();
    void SetVisible(bool visible) override;

    bool InFight() const { return FInFight; }
    const TBattleInfo& FightReport() const { return *FFightReport; }
    QString LeaderName(qint32 camp) const; // or of the first one there

private:
    void OnEndBattle();

    Ref<TBattleInfo> FBattleInfo, FFightReport; // of all, and of the leaders
    TBattleStage* FBattleStage = nullptr;
    bool FInFight = false;
};
