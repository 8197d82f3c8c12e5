#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Bonuses.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A hero, by its role id. A reincarnated form has a row of its own.
struct TBaseHero : TRow<CONST_DATEBASEVO::RESOURCEID_BaseHero> {
    qint32 TransId = 0;
    qint32 TransState = 0; // 1 or more: reincarnated
    bool IsMain = false;   // a character of the player
    qint32 OrigionId = 0, SkPreview = 0;
    QString Desc, Name, Assess;
    qint32 Sex = 0;
    qint32 Level = 0, NeedLevel = 0; // at which it joins, and what the player's character needs to recruit it
    qint32 Profession = 0;           // PROFESSION_*
    qint32 Source = 0;
    qint32 Quality = 0, Awakequality = 0; // before and after its awakening
    qint32 Power = 0, Agile = 0, Intelligence = 0, Life = 0, Speed = 0;
    double PowerGrow = 0, AgileGrow = 0, IntelligenceGrow = 0, LifeGrow = 0, SpeedGrow = 0;
    qint32 NearAttack = 0, NearDefense = 0, FarAttack = 0, FarDefense = 0, StrategyAttack = 0, StrategyDefense = 0;
    double HitRate = 0, DodgeRate = 0, CritRate = 0, BlockRate = 0, PunchRate = 0, HelpRate = 0, HurtRate = 0;
    double AvoidHurtRate = 0, WreckRate = 0, AntiknockRate = 0, AttachRate = 0, DeFenceRate = 0, RecoverRate = 0;
    qint32 Active = 0, NormalAttack = 0; // skills
    QString AttackEffect;                // effect scripts, by the SkillId of the skill
    qint32 Talent = 0, Weakness = 0;
    QString HeadStyle;
    qint32 Country = 0;
    QString HeroSoul; // what dismissing it yields: `5_20` is 20 golden souls, `0` and `0.0` none
    quint32 Soundid = 0, Skillsound = 0;
    qint32 IsReversion = 0;
    qint32 OffsetY = 0; // of the name over the figure; 0: the usual place
    qint32 Maxpoint = 0, Initialpoint = 0;
    void Fields(FieldVisitor& v) override;
};

// A level of heroes: 1 to 120, then 1001, 2001 and 3001 to 1050, 2050 and 3050 for those who were reincarnated.
struct THeroExp : TRow<CONST_DATEBASEVO::RESOURCEID_HeroExp> {
    UInt64 NeedExp, AllExp; // to pass this level, and from the first level to the end of this one
    qint32 Frontlv = 0, Nextlv = 0;
    void Fields(FieldVisitor& v) override;
};

// What a hero needs to become another one.
struct TChangeHero : TRow<CONST_DATEBASEVO::RESOURCEID_ChangeHero> {
    QString Desc, AskNeed, AskOriginalNeed;
    qint32 UpHeroID = 0, Stype = 0, VipLimit = 0;
    void Fields(FieldVisitor& v) override;

    QList<TTaskReward> EnlistCondition, OriginalEnlistCondition;
    void Derive() override;
};

// A card that gives the player's character the shape of a hero.
struct TBaseCopyHero : TRow<CONST_DATEBASEVO::RESOURCEID_HeroReplacement> {
    QString Desc, Name;
    qint32 IsOpen = 0, HeroID = 0, ModelLv = 0, TimeLimit = 0, NewModelHeroId = 0, IsDisplay = 0;
    void Fields(FieldVisitor& v) override;
};

// A hero that the guide for new players recommends.
struct TGuideHero : TRow<CONST_DATEBASEVO::RESOURCEID_GuideHero> {
    quint32 BaseheroID = 0, OpenLV = 0;
    void Fields(FieldVisitor& v) override;
};

// A further place in the team.
struct TTeamMemberExpand : TRow<CONST_DATEBASEVO::RESOURCEID_TeamMemberExpand> {
    quint32 Cost = 0;
    void Fields(FieldVisitor& v) override;
};

// The looks of a hero, an enemy or an NPC, by its role id.
struct TRoleModel : TRow<CONST_DATEBASEVO::RESOURCEID_RoleModel> {
    quint32 Model = 0;     // the texture of the moving figure
    quint32 RoleStyle = 0; // the large portrait
    quint32 RoleHead = 0;  // the small picture
    void Fields(FieldVisitor& v) override;
};

// A military rank of the main character.
struct TMilitary : TRow<CONST_DATEBASEVO::RESOURCEID_Military> {
    QString Name, PrefixBefor, PrefixEnd;  // the rank, and what stands round a name of this rank
    qint32 NeedCredit = 0, CostCredit = 0; // prestige that it takes to rise to it, and that it costs a day
    QString Salary;
    qint32 MaxHeroNum = 0, FightHeroNum = 0; // heroes in the team and in the formation
    QString AddOther;
    void Fields(FieldVisitor& v) override;

    qint32 RewardSiliverCoin = 0, RewardSpirit = 0; // the salary
    QList<TAddOther> AddOtherArray;
    void Derive() override;
};

// What goes by a rank.
struct TRankComposeQuality : TRow<CONST_DATEBASEVO::RESOURCEID_RankComposeQuality> {
    qint32 From = 0, To = 0; // the first and the last of these ranks
    qint32 Quality = 0;
    QString Desc;
    void Fields(FieldVisitor& v) override;
};
struct TRankExpendCost : TRow<CONST_DATEBASEVO::RESOURCEID_RankExpendCost> {
    qint32 Cost = 0;
    void Fields(FieldVisitor& v) override;
};
struct TRankMoney : TRow<CONST_DATEBASEVO::RESOURCEID_RankMoney> {
    qint32 Prestige = 0;
    void Fields(FieldVisitor& v) override;
};
struct TRankReward : TRow<CONST_DATEBASEVO::RESOURCEID_RankReward> {
    QString Tips;
    void Fields(FieldVisitor& v) override;
};
