#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Battle/Battle.h"

class TextField;

// A moving figure: a hero, a monster, an NPC, a soul formation or a door. Its feet stand on its origin. The model's
// texture has one sequence for each action, by its number.
class TActive : public TUIComponent {
public:
    static constexpr qint32 Role_BaseSpeed = 500; // pixels a second
    enum : qint32 {
        TYPE_ACTIVE_IDLE = 0,
        TYPE_ACTIVE_FIGHT_IDLE = 1,
        TYPE_ACTIVE_ATTACK = 2,
        TYPE_ACTIVE_SKILL = 3,
        TYPE_ACTIVE_ATTACKED = 4,
        TYPE_ACTIVE_RUN = 5,
        TYPE_ACTIVE_DODGE = 7,
        TYPE_ACTIVE_GRIDFILE = 8,
        TYPE_ACTIVE_DIE = 9,
        TYPE_ACTIVE_DEADSKILL = 10,
        TYPE_ACTIVE_RELIVE = 11,
        TYPE_ACTIVE_HURTHP = 12,
        TYPE_ACTIVE_VICTORY = 13,
    };
    enum : qint32 { TYPE_NONE = 0, TYPE_HERO = 1, TYPE_ENEMY = 2, TYPE_NPC = 3, TYPE_SOULFORMATION = 4 };

    void Construct(TUIComponent* parent, quint32 id, quint32 module = 0, bool inFight = false, bool showName = true,
                   bool hasTip = false, qint32 soulFormation = 0);

    // One frame; the owner calls it.
    virtual void UpdateActive();
    // Starts an action. What a battle adds to it is up to the battle's own figures.
    virtual void ActivePlay(qint32 action, qint32 skill = 0, const Battle::TRoles& targets = {},
                            const TTargetInfos& results = {}, std::function<void()> onEnd = {}, quint32 time = 0,
                            bool attacked = false);
    // Runs there, and looks where it goes.
    virtual void MoveTo(std::function<void()> onEnd, qint32 x, qint32 y, double speed = Role_BaseSpeed);
    virtual bool CheckMouseInColor(); // the pointer is on a visible pixel of a living figure
    virtual void ReloadRole();

    // For another character. The owner has called Releasing and taken it off the screen before.
    virtual void ResetActive(TUIComponent* parent, quint32 id, quint32 module = 0, bool inFight = false,
                             bool showName = true, bool hasTip = false);
    virtual void Releasing();

    bool Direction() const { return FIsLeft; }
    virtual void SetDirection(bool right); // a figure of the left side looks to the right
    void SetScaleX(double scale);          // the name never reads mirrored
    qint32 PosX() const { return qint32(X()); }
    qint32 PosY() const { return qint32(Y()); }
    void SetPosX(qint32 x); // it looks the way it goes
    void SetPosY(qint32 y) { SetY(y); }

    virtual void SetShowHighLight(bool show);
    virtual void SetAntiColorBlackWhite(bool on); // the negative in black and white
    virtual void SetRedAntiColor(bool on);
    virtual void ResetColor();
    void SetRoleName(const QString& name);
    virtual void SetRoleBattleInfo(TRoleBattleInfo* info) { FRoleBattleInfo = info; }

    virtual bool IsSkill(qint32 skill) const; // and no normal attack
    virtual qint32 ActiveType(qint32 skill) const;
    bool IsBaseHero() const { return FResourcesType == TYPE_HERO; }

    quint32 Cursor() const override;
    TUIComponent* CursorDisplayObject() const override;
    bool CursorHovering() const { return FCursorHovering; }
    void SetCursorHovering(bool hovering) { FCursorHovering = hovering; }

    quint32 Id() const { return FId; }
    quint32 ModelId() const { return FModelId; }
    void SetModelId(quint32 module) { FModelId = module; }
    quint32 ResourcesId() const { return FResourcesId; }
    quint32 BigHeadId() const { return FBigHeadId; }
    quint32 SoundID() const;
    quint32 SkillSound() const;
    double RoleWidth() const;
    double RoleHeight() const;
    DisplayNode* Display() const; // the body, or what stands in its place; or none
    DisplayContainer* EffectSprite() const { return FEffectSprite; }
    DisplayContainer* BgSprite() const { return FBgSprite; }
    bool HasTip() const { return FHasTip; }
    qint32 SkillId() const { return FSkillId; }
    bool Skilling() const { return FSkilling; }
    Ptr<TBaseHero> HeroData() const { return FHero; }
    Ptr<TEnemy> EnemyData() const { return FEnemy; }
    Ptr<TNPC> NpcData() const { return FNpc; }

    qint32 SoulFormationID = 0;

protected:
    virtual qint32 CheckType() const;
    virtual void InitActive();
    virtual void CheckName();
    virtual bool IsMouseInBitmapRect() const;
    virtual quint32 GetResourceID(quint32 id) const;
    virtual quint32 GetBigHeadID(quint32 id) const;
    virtual void GetAttackEffect();
    virtual void CheckDirection() {} // after it came to rest, or its texture came
    void PlayRun() { FIndex = TYPE_ACTIVE_RUN; }
    void PlayAction(qint32 action); // from its beginning
    qint32 RestAction() const { return FIsInFight ? TYPE_ACTIVE_FIGHT_IDLE : TYPE_ACTIVE_IDLE; }
    virtual void SetBodyFilters(const FilterList& filters); // of all that the colour modes reach

    quint32 FId = 0, FModelId = 0;
    qint32 FResourcesType = TYPE_NONE;
    bool FIsInFight = false, FShowName = true, FHasTip = false, FIsDie = false;
    qint32 FIndex = 0, FTickReference = 0; // the action, and the milliseconds since it began
    quint32 FResourcesId = 0, FBigHeadId = 0;
    Ref<TTexture> FTexture;
    Ptr<TBaseHero> FHero;
    Ptr<TEnemy> FEnemy;
    Ptr<TNPC> FNpc;
    Ptr<TSoulArray> FSoulArray;
    Value FAttackEffect = Value::NewRecord(); // effect scripts by skill
    qint32 FSkillId = 0;
    bool FSkilling = false;
    Battle::TRoles FTargets;
    std::optional<QPoint> FIdlePosition;                // where it rests after each action
    QHash<qint32, std::function<void()>> FCallBackDict; // at the end of an action
    Ref<TRoleBattleInfo> FRoleBattleInfo;
    bool FIsLeft = true, FIsShowHighLight = false, FIsAntiColorBlackWhite = false, FIsRedAntiColor = false;
    bool FCursorHovering = false;

    // From below to above.
    DisplayContainer* FBgSprite = nullptr;
    BitmapNode* FShaderBmp = nullptr;
    BitmapNode* FBitmap = nullptr;
    DisplayContainer* FNameSprite = nullptr;
    TextField* FNameTextFiled = nullptr;
    DisplayContainer* FEffectSprite = nullptr;
    BitmapNode* FEffectBitmap = nullptr;
    Ref<DisplayNode> FDemoPeople; // until the texture has come
    DisplayContainer* FBuffSprite = nullptr;

private:
    void LoadTexture();
    void ShowDemoPeople();
    void UpdateAura();
    void UpdateAction();
    void SetColorMode(bool& mode, bool on, const FilterList& filters);
};
