#pragma once

#include "Foundation/TFeatures.h"
#include "Logics/Characters/THeros.h"
#include "Logics/GeneralStar/TEsotericPoints.h"
#include "Logics/Inventories/TBackpacks.h"
#include "Logics/Inventories/TInventorySamples.h"
#include "Logics/Model.h"
#include "Logics/Quests/TQuests.h"
#include "Logics/TimeCoolDown/TTimeCoolDowns.h"
#include "Logics/Vip/TVip.h"

// What the pool clears when it takes a character back.
struct TCharacterState {
    quint32 AgentOperatorId = 0; // the account's platform
    QString AgentUserId = u""_s; // and its user there
    quint32 ServerId = 0;
    QString NickName = u""_s;
    quint32 Country = 0; // the player's family
    quint32 TownID = 0, StarMapIndex = 0;
    quint32 GeneralsSoul = 0, AwakenGeneralsSoul = 0;
    quint32 Prestige = 0, MilitaryRank = 0;
    quint32 BackpackCapacity = CONST_CHARACTER::CAPACITY_Backpack, BackpackExpandCount = 0;
    quint32 BackpackTemporaryCapacity = CONST_CHARACTER::CAPACITY_BackpackTemporary;
    bool ChatForbidden = false;
    quint32 ChatForbiddanceExpiration = 0;
};

// The player's own character: `SLogicsCore->Character()`. Readers fill it, everybody reads it. There may be others, of
// the pool.
class TCharacter : public TPooled<TEntity64>, public TCharacterState, public TBackpacks {
public:
    static constexpr qint32 INDEX_MainHero = 0;

    void Construct(quint32 identifier0 = 0, quint32 identifier1 = 0);

    quint32 BuyHeroSlot = 0;       // heroes above what the rank allows
    quint32 TitleId = 0;           // worn; 0: none
    quint32 LittlePetId = 0;       // shown with the character
    qint32 RoleSencePosition = -1; // SCENEPOSITION_*
    quint32 CurModuleID = 0;       // of the plate that the lobby shows
    QString FreshGuideProgress = u""_s;
    quint32 PageIndex = 0, HeroIndex = 0; // chosen in the practice window
    quint32 MaxTempValue = 0;             // 1: a practice request is under way
    bool IsSkillShowTime = false;
    QList<qint32> BadgeList;

    // Currencies by CREDITINDEX_*; only silver coins need 64 bits.
    UInt64 CreditSilverCoin;
    quint64 GetCreditByIndex(qint32 index) const;
    void SetCreditByIndex(qint32 index, quint64 amount);
    quint32 CreditGold() const { return Credit(CONST_COMMON::CREDITINDEX_Gold); }
    quint32 CreditGiftCertificate() const { return Credit(CONST_COMMON::CREDITINDEX_GiftCertificate); }
    quint32 CreditMilitaryOrders() const { return Credit(CONST_COMMON::CREDITINDEX_MilitaryOrders); }
    quint32 CreditIntegral() const { return Credit(CONST_COMMON::CREDITINDEX_Integral); }
    quint32 CreditMilitaryOrdersBuff() const { return Credit(CONST_COMMON::CREDITINDEX_MilitaryOrdersBuff); }
    bool CheckCreditSilverCoinEnough(quint32 low, quint32 high = 0) const {
        return CreditSilverCoin.EqualMax(UInt64(low, high));
    }

    // Souls of heroes by HEROSOULINDEX_*, of kings by KINGSOULINDEX_* or by their types 8 to 15.
    quint32 GetHeroSoulByIndex(qint32 index) const { return FHeroSouls.at(index); }
    void SetHeroSoulByIndex(qint32 index, quint32 count) { FHeroSouls.at(index) = count; }
    quint32 HeroSoulBlueSoul() const { return FHeroSouls[CONST_COMMON::HEROSOULINDEX_BlueSoul]; }
    quint32 HeroSoulPurpleSoul() const { return FHeroSouls[CONST_COMMON::HEROSOULINDEX_PurpleSoul]; }
    quint32 HeroSoulGoldSoul() const { return FHeroSouls[CONST_COMMON::HEROSOULINDEX_GoldSoul]; }
    quint32 HeroSoulOrangeSoul() const { return FHeroSouls[CONST_COMMON::HEROSOULINDEX_OrangeSoul]; }
    quint32 GetKingSoulByIndex(qint32 index) const { return FKingSouls.at(index); }
    void SetKingSoulByIndex(qint32 index, quint32 count) { FKingSouls.at(index) = count; }
    quint32 GetKingSoulByType(quint32 type) const; // 0 for any other type
    void SetKingSoulByType(quint32 type, quint32 count);
    quint32 KingSoulCommon() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Common]; }
    quint32 KingSoulWind() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Wind]; }
    quint32 KingSoulWater() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Water]; }
    quint32 KingSoulDust() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Dust]; }
    quint32 KingSoulThunder() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Thunder]; }
    quint32 KingSoulFire() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Fire]; }
    quint32 KingSoulForth() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_Forth]; }
    quint32 KingSoulFirst() const { return FKingSouls[CONST_COMMON::KINGSOULINDEX_First]; }

    // Against monsters, and against players.
    const UInt64& GetFightingPowerPVE() const { return FFightingPowerPVE; }
    const UInt64& GetFightingPowerPVP() const { return FFightingPowerPVP; }
    void SetFightingPower(const UInt64& pve, const UInt64& pvp) {
        FFightingPowerPVE = pve;
        FFightingPowerPVP = pvp;
    }

    TInventorySamples InventorySamples;
    TQuests MainQuestComplete, SubQuestComplete;
    TQuests MainQuestsAlreadyAccept, SubQuestsAlreadyAccept;
    TQuests MainQuestsCanAccept, SubQuestsCanAccept;
    TVip VipData;
    quint32 VipLevel() const { return VipData.VipLevel; }
    TTimeCoolDowns TimeCoolDowns;
    Replaceable<TEsotericPoints> EsotericPoints;

    // Models of single features, which bring them: `features.Add(Fills(&TCharacter::Pet));`
    Replaceable<class TPet> Pet;
    Replaceable<class TDailytask> DailyTask;
    Replaceable<class TWing> Wing;
    Replaceable<class TIllustrated> Illustrated;

    // The heroes, and the first of them, who is the character itself. Before the server has sent them there is none,
    // and what is asked of it is 0 or empty.
    THeros Heros;
    Ptr<THero> MainHero() const { return Heros.GetHeroByIndex(INDEX_MainHero); }
    Ptr<THero> GetMainHero() const { return MainHero(); }
    UInt64 GetMainExperience() const;
    quint32 GetMainLevel() const;
    quint32 GetMainLevelCopy() const { return GetMainLevel(); }
    Ptr<TSkill> MainHeroSelectedSkill(); // sorts its skills
    quint32 GetMainRoleModleID() const;
    static quint32 GetMainHeroLogicLevel(qint32 level) { return CONST_COMMON::GetMainHeroLogicLevel(level); }

    // Values by which the game is tuned.
    const Value& ConfigArrInformation() const;
    QString ConfigArrInformationName() const;
    QList<quint32> ConfigNpc() const;
    UInt64 ConfigAllExp() const; // needed for a level after all reincarnations
    static qint32 GetConfigValueById(quint32 key);

    void TimingUpdate();
    void Reset();

private:
    quint32 Credit(qint32 index) const { return FCredits[index]; }

    std::array<quint32, CONST_COMMON::CAPACITY_Credits> FCredits{};
    std::array<quint32, CONST_COMMON::CAPACITY_HeroSouls> FHeroSouls{};
    std::array<quint32, CONST_COMMON::CAPACITY_KingSouls> FKingSouls{};
    UInt64 FFightingPowerPVE, FFightingPowerPVP;
};

struct TCharacterContent {
    std::function<void(TCharacter&)> Fill;
};
template <class T> TCharacterContent Fills(Replaceable<T> TCharacter::*place) {
    return {[place](TCharacter& character) { (character.*place).Set(Create<T>()); }};
}
