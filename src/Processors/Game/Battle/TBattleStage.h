#pragma once

#include "Foundation/Common/THint.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Battle/Battle.h"
#include "Processors/TProcessor.h"

#include <deque>

struct TSoulArray;

// The field of one battle: it places the fighters of a report, turns the report into a list of commands, and plays one
// after the other. All around it belongs to its owner.
//
//     stage->CriticalUI = …; stage->OnEndBattle = …;
//     stage->CreditCommandList(report);      // a new stage, or one that was Reset
class TBattleStage : public TProcessor {
public:
    enum : qint32 { BOOM_POS = 99, PET_POS = 100 }; // positions of actors and targets
    enum : qint32 {                                 // of words
        TYPETEXT_Float = 1,
        TYPETEXT_Up = 2,
        TYPETEXT_Down = 3,
        TYPETEXT_Stand = 4,
        TYPETEXT_Hold = 5,
        TYPETEXT_UpNumber = 6,
        TYPETEXT_FloatCopy = 7,
    };
    static constexpr qint32 Pet_1_Point_X = 250, Pet_1_Point_Y = 300, Pet_2_Point_X = 1000, Pet_2_Point_Y = 300;
    static constexpr quint32 BOOM_EFFECT_ID = 13620044;

    void Construct(TUIComponent* parent, bool isGroupBattle = false);

    // For the owner.
    std::function<void(TBattleStage*)> OnEndBattle;
    std::function<void()> CriticalUI;
    std::function<void(Battle::TRole* sender, qint32 background)> OnChangeBg; // 0: the battle's own
    std::function<void(TBattleStage*, bool on)> OnAntiColorBlackWhiteBg, OnRedAntiColorBg;
    std::function<void(TBattleStage*, THint*)> HintOnMove;
    std::function<void(TBattleStage*)> HintOnOut;
    std::function<void(TSoulArray*, const QString&)> SoulOnOver;
    std::function<void()> SoulOnOut;
    std::function<void(qint32 turn)> SetTrunNumber; // from 1
    std::function<void()> NegotiateBrforeBattle;    // before each step

    void CreditCommandList(TBattleInfo* report);
    void NextCommand();
    void ButtonSkipOnClick(); // ends the battle
    void Reset();
    void LogicsPerform() override;

    bool EndStatues() const { return FEndStatues; }
    bool IsCrit() const { return FIsCrit; }
    void SetIsCrit(bool crit) { FIsCrit = crit; }
    bool IsGroupBattle() const { return FIsGroupBattle; }
    DisplayContainer* EffectSprite() const { return FEffectSprite; }
    TUIComponent* BattleFiled() const { return FBattleFiled; }
    const Battle::TRoles& PlayerRoles() const { return FPlayerRoleMgr; }
    Battle::TRole* GetRole(qint32 camp, qint32 pos) const; // none: nobody stands there
    Battle::TRole* GetRoleOrMount(qint32 camp, qint32 pos) const;

    // For fighters and effects.
    void ZBufferSort();
    Ptr<TGoneWord> SetEffectText(const Battle::TEffectText& text);
    void ShowWhiteSprite();
    void ChangeBg(Battle::TRole* sender, qint32 background);
    void FullScreenGradient(Battle::TRole* sender, quint32 color, double milliseconds);
    void AntiColorBlackWhite(Battle::TRole* sender, bool on); // all but the sender
    void RedAntiColor(Battle::TRole* sender, bool on);
    void ShowBigEffect(qint32 direction = 0);

    // One command. Its kind says which of the fields count.
    struct TCommand {
        enum TKind {
            Action, // also an explosion, which has no fighter
            CheckTurn,
            CheckBuffHurt,
            AddStatus,
            HurtHp,
            SkillEffect,
            ConfusionPlay,
            ResetHp,
            AddBuff,
            CheckBuff,
            PassiveSkill,
            NewSkill,
            NewBuff,
            CheckDie,
            Relive,
            ChgPosition,
            ChgNewBuffs,
        };
        TKind Kind = Action;
        Battle::TRole* Play = nullptr; // who plays it
        qint32 SkillId = 0;
        Battle::TRoles Target = {};
        TTargetInfos Result = {};
        qint32 Time = 0;
        bool Crit = false, HasEnemy = false;
        Battle::TRole* Source = nullptr; // who casts the buff
        qint32 Value = 0;                // the buff, the turn from 1, or 1 and 2 of CheckBuff
    };
    const std::deque<TCommand>& CommandList() const { return FCommandList; }

protected:
    void OnDiscard() override;

private:
    void SetBattle(const TGroupRoleInfo& side1, const TGroupRoleInfo& side2);
    void PlaceMount(const TGroupRoleInfo& side);
    void PlaceRole(TRoleBattleInfo* info);
    void ShowAura(Battle::TRole* role);
    void MakeCommandList(qint32 turns, const QList<TTurnInfo>& infos);

    void Step();
    void CelebrateVictory();
    void GoOn();
    void NextAfter(double milliseconds);
    void Later(double milliseconds, std::function<void()> run); // falls silent with the battle
    bool Play(const TCommand& command);                         // true: the next one follows at once
    void PlayConfusion(const TCommand& command);
    void PlayRelive(const TCommand& command);
    void PlayHurtHp(const TCommand& command);
    void PlayBoom(const TCommand& command);
    void RoleUpdata();

    void SetFloatText(const Battle::TEffectText& text);
    Ptr<TGoneWord> SetPlateText(const Battle::TEffectText& text);
    TGoneWord* AddWord();

    void CheckMouseIn();
    void ShowTips(Battle::TRole* role);
    void HideTips();
    qint32 ZBuffer(const Battle::TRole* a, const Battle::TRole* b) const; // below 0: a is behind b
    void OnBuffMouseMove(Battle::TRole* sender, const QString& name, const QString& turns, const QString& description);
    void OnBuffMouseRollOut();
    void OnPetRoll(PointerEvent& event);
    void AddUIStageOnKeyDown();
    void RemoveUIStageOnKeyDown();
    void UIStageOnKeyDown(KeyEvent& event);
    DisplayContainer* ShowLayer(Ref<DisplayContainer>& layer, quint32 color);

    TUIComponent* FBattleFiled = nullptr;
    Battle::TRoles FPlayerRoleMgr, FPlayerPetMgr;
    QHash<qint32, Battle::TRole*> FPlayerRole[2];
    Battle::TRole* FMounts[2] = {};
    Battle::TRole* FConfusionRole = nullptr;
    std::deque<TCommand> FCommandList;
    DisplayContainer* FEffectSprite = nullptr;
    Ref<TimelineClip> FTipsScene, FBuffTips;
    Ref<DisplayContainer> FWhiteSprite, FColorSprite;
    THint FHintBtn;
    Ref<TBattleInfo> FBattleInfo;
    bool FEndStatues = false, FIsCrit = false, FIsHadBoom = false, FIsGroupBattle = false, IsStop = false;
    bool FStepping = false, FStepAgain = false;
    quint32 FBattle = 0; // counts the battles: a wait of an earlier one does nothing
};
