#pragma once

#include "Processors/Game/Battle/TBattleStage.h"

#include <QMap>

// Turns the turns of a report into commands. What names a fighter who isn't there ends the list: it is played as far
// as it came.
class TCommandListBuilder {
public:
    TCommandListBuilder(const TBattleStage& stage, std::deque<TBattleStage::TCommand>& list)
        : FStage(stage), FList(list) {}

    void MakeCommandList(qint32 turns, const QList<TTurnInfo>& infos);
    bool HadBoom() const { return FBoom; }

private:
    using TCommand = TBattleStage::TCommand;
    using TActives = QList<const TActiveInfo*>;
    struct TGroup { // targets of one command, with what it does to each
        Battle::TRoles Roles;
        TTargetInfos Results;
    };
    // An action with those that follow from it.
    struct TMain {
        const TActiveInfo& Active;
        Battle::TRole* Actor = nullptr;
        Battle::TRole* Current = nullptr; // for whom the closing commands are
        QMap<qint32, TGroup> Groups = {};
        bool Crit = false, Blocked = false, Confused = false;
        Battle::TRole* NewSkill = nullptr;
        Battle::TRole* NewBuff = nullptr;
        qint32 Buff = 0;
        TActives Counterattacks = {}, Passive = {}, Dead = {}, Status = {};
    };

    void MakeTurn(const TTurnInfo& turn);
    void Collect(TMain& main);
    bool Follow(TMain& main, const TActiveInfo& active); // false: it is an action of its own
    void Emit(TMain& main);
    void EmitBuffs(const TMain& main, qint32 group);
    void EmitPassive(TMain& main, const TActiveInfo& active);
    void EmitStatus(TMain& main, const TActiveInfo& active);
    void EmitBlocked(TMain& main);
    void EmitDead(const TActives& actives);
    void Add(TCommand command) { FList.push_back(std::move(command)); }

    Battle::TRole* Role(const TTargetInfo& target) const { return FStage.GetRole(target.TargetCamp, target.TargetPos); }
    Battle::TRole* Role(const TActiveInfo& active) const { return FStage.GetRole(active.ActiveCamp, active.ActivePos); }
    Battle::TRole* Needed(Battle::TRole* role) const;
    Battle::TRoles Roles(const TActiveInfo& active) const; // those that are missing are empty

    const TBattleStage& FStage;
    std::deque<TCommand>& FList;
    bool FBoom = false;            // from the first explosion on
    bool FCounterattacked = false; // the last look for a counterattack found one
};
