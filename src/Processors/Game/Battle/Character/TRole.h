#pragma once

#include "Processors/Game/Battle/Character/TActive.h"

namespace Battle {

// A fighter, or a mount.
//
// CommandPlay (but for the skills -3 and -4), PassiveSkillPlay, NewSkillPlay and NewTextBuffPlay raise OnEffectEnd
// once, when all is over; nothing else does.
class TRole : public TActive {
public:
    static constexpr quint32 EFFECT_Elements = 13610301, EFFECT_ElementPlates = 13610302,
                             EFFECT_Turn = 13610070; // below whoever acts
    enum : qint32 { SKILL_Counterattack = -1, SKILL_Dead = -2, SKILL_Relive = -3, SKILL_HurtHp = -4 };

    std::function<void()> OnEffectEnd;
    std::function<void(TRole* sender, const QString& name, const QString& turns, const QString& description)>
        OnBuffMouseMove;
    std::function<void(TRole* sender)> OnBuffMouseRollOut;

    void Construct();
    void ResetRole(TUIComponent* parent, TRoleBattleInfo* info, quint32 module, TBattleStage* stage, bool inFight,
                   TTextFunction text = {}, qint32 soulFormation = 0);
    void Releasing() override;
    void SetRoleBattleInfo(TRoleBattleInfo* info) override;

    // Who it is.
    TRoleBattleInfo* RoleInfo() const { return FRoleInfo; }
    qint32 Camp() const { return FRoleInfo->Camp; }
    qint32 Pos() const { return FRoleInfo->Pos; }
    qint32 Level() const { return FRoleInfo->RoleLevel; }
    QString CharacterName() const { return FRoleInfo->RoleName; }
    TBattleStage* BattleStage() const { return FBattleStage; }
    const TTextFunction& TextFunction() const { return FTextFunction; }
    bool IsDie() const { return FIsDie; }

    // How it is.
    double CurHealth() const { return FRoleInfo->CurHealth(); }
    void SetCurHealth(double health);
    double TotleHealth() const { return FRoleInfo->TotleHealth; }
    void SetTotleHealth(double health);
    qint32 CurAnger() const { return FRoleInfo->CurAnger; }
    void AddAnger(qint32 anger);
    qint32 TotleAnger() const { return FRoleInfo->TotleAnger; }
    void SetPosition(double x, double y); // where it rests, too

    // What the stage has it do.
    void CommandPlay(qint32 skill, const TRoles& targets, const TTargetInfos& results, qint32 time);
    void PassiveSkillPlay(const TRoles& targets, const TTargetInfos& results, qint32 time);
    void NewSkillPlay(const TRoles& targets, const TTargetInfos& results, qint32 time);
    void NewTextBuffPlay(const TRoles& targets, qint32 buff, qint32 time);
    void CheckBuffs(qint32 acted); // 1: it has acted, 0: its action is over
    void CheckBuffsHurt(const TTargetInfos& results);
    void AddBuffs(TRole* source, const TTargetInfos& results);
    void AddStatus(TTargetInfo& result);
    void ChgNewBuffs(); // a turn is over
    void ChgPosition(const TTargetInfos& results);
    void CheckDie(); // dies when its health is gone; whoever has a last skill stands until that is over
    void CheckBuffUI();
    void Enter(); // runs to its place
    void Celebrate();
    void BreakOff(); // its command can't be shown: it rests in its place, and raises nothing

    // What effects have it do.
    // Starts the script's "effectId" with its tables on this fighter. `flag` is false for an enemy of the source.
    void AddEffect(const Value& script, TRole* source, const TRoles& targets, const TTargetInfos& results, double x,
                   double y, bool flag = true);
    void LoseHealth(double amount); // by an action of its own side
    void FightMoveBack();
    void CheckTextEffect(TTargetInfo& result); // the words of its status, each once
    void AddTextEffect(quint32 status);
    void ActivePlay(qint32 action, qint32 skill = 0, const TRoles& targets = {}, const TTargetInfos& results = {},
                    std::function<void()> onEnd = {}, quint32 time = 0, bool attacked = false) override;

    void UpdateActive() override;

protected:
    void SetBodyFilters(const FilterList& filters) override;

private:
    struct TBuff {
        qint32 Id, Turns;
        BitmapNode* Icon;
    };
    enum TPhase { Resting, Going, Acting, Returning };

    void Stop();
    Value ScriptOf(qint32 skill) const; // none: it has none
    void Begin(const Value& script, const TRoles& targets, const TTargetInfos& results, qint32 time);
    void MarkTurn(bool acts);
    void Announce();
    void Strike();
    void Perform();         // the script
    bool PlaysOnce() const; // the figure does something that ends
    QPoint Place() const { return {PosX(), PosY()}; }
    void Run(QPoint place, std::function<void()> onEnd);
    void Returned();
    void Rest();
    void EndPlay();
    void PlayFigure(qint32 action, qint32 otherwise); // what its model has of it
    bool HasLastSkill() const;                        // that is still to come
    void Fall();
    qint32 Voice() const;
    void ShowWord(qint32 status); // CONST_BATTLE::TEXT_FIGHT_STATUS_*
    void ShowText(const QString& text);
    void RaiseWord(TEffectText text);
    void ShowHurt(double hurt, qint32 status);
    void UpdateBars();
    void ShowLoss();
    void UpdateElements();
    void SetupBuff(qint32 buff, qint32 turns);
    void RemoveBuff(qsizetype index);
    void BuffMouse(Event& event);

    Ref<TRoleBattleInfo> FRoleInfo; // its own
    TBattleStage* FBattleStage = nullptr;
    TTextFunction FTextFunction;
    DisplayContainer* FHpBar = nullptr;
    BitmapNode* FElementPlate = nullptr;
    BitmapNode* FElements[TRoleBattleInfo::ELEMENTS] = {}; // their marks, on the bar
    const DisplayNode* FMeasured = nullptr;                // what the bar stands over
    QPoint FPlace;                                         // on the field
    QList<TBuff> FBuffs;

    // The command that it plays.
    TPhase FPhase = Resting;
    Value FScript; // none once it has begun
    TTargetInfos FResults;
    qint32 FPlayTick = 0, FPlayTime = 0; // since the strike, and at least
    quint32 FPlay = 0;                   // counts them
};

class TPoolRole {
public:
    TRole* GetRole(TUIComponent* parent, TRoleBattleInfo* info, quint32 module, TBattleStage* stage, bool inFight,
                   TTextFunction text = {}, qint32 soulFormation = 0);
    void SaveRole(TRole* role);

private:
    std::vector<Ref<TRole>> FAll;
    std::vector<TRole*> FFree;
};
inline constexpr Single<TPoolRole> SPoolRole;
} // namespace Battle
