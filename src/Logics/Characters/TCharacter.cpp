/*
 * Sets up, reads and clears a character. Construct creates its models, and currencies and souls
 * are reached by index or type. What is asked of the main hero is taken from Heros at each call
 * and is 0, null or empty without one. Reset clears state, timers, bags and the open quests.
 */
#include "Logics/Characters/TCharacter.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"

using namespace CONST_COMMON;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 KingSoulTypeFirst = 8;

} // namespace

void TCharacter::Construct(quint32 identifier0, quint32 identifier1) {
    TEntity64::Construct(identifier0, identifier1);
    EsotericPoints.Set(Create<TEsotericPoints>());
    // Each registered content sets its own model, so a feature has to be registered before the
    // character is constructed.
    for (const auto& content : SFeatures->All<TCharacterContent>()) content.Fill(*this);
}

quint64 TCharacter::GetCreditByIndex(qint32 index) const {
    // Silver coins live outside the array; another index must lie within it, as at() throws
    // otherwise.
    return index == CREDITINDEX_SilverCoin ? CreditSilverCoin.Whole() : FCredits.at(index);
}

void TCharacter::SetCreditByIndex(qint32 index, quint64 amount) {
    if (index == CREDITINDEX_SilverCoin) CreditSilverCoin = UInt64::Of(amount);
    else FCredits.at(index) = quint32(amount);
}

quint32 TCharacter::GetKingSoulByType(quint32 type) const {
    // Type 8 gives 0 and 15 gives 7. A type below 8 wraps around, 7 to 4294967295, so the single
    // comparison with the size refuses it too.
    const quint32 index = type - KingSoulTypeFirst;
    return index < FKingSouls.size() ? FKingSouls[index] : 0;
}

void TCharacter::SetKingSoulByType(quint32 type, quint32 count) {
    const quint32 index = type - KingSoulTypeFirst;
    if (index < FKingSouls.size()) FKingSouls[index] = count;
}

UInt64 TCharacter::GetMainExperience() const {
    const Ptr<THero> hero = MainHero();
    return hero ? hero->Experience : UInt64();
}

quint32 TCharacter::GetMainLevel() const {
    const Ptr<THero> hero = MainHero();
    return hero ? hero->Level : 0;
}

Ptr<TSkill> TCharacter::MainHeroSelectedSkill() {
    const Ptr<THero> hero = MainHero();
    if (!hero) return nullptr;
    // Changes the order in the hero's own list, so indexes taken earlier may point to other
    // skills.
    hero->Skills.Sort();
    return hero->Skills.GetSkillByIndex(0);
}

quint32 TCharacter::GetMainRoleModleID() const {
    const Ptr<THero> hero = MainHero();
    const Ptr<TRoleModel> row = hero ? FindRow<TRoleModel>(hero->Identifier()) : nullptr;
    return row ? row->Model : 0;
}

const Value& TCharacter::ConfigArrInformation() const { return ConfigValue(Character_ArrInformation); }
QString TCharacter::ConfigArrInformationName() const { return ConfigValue(Character_ArrInformationName)[0].ToText(); }

QList<quint32> TCharacter::ConfigNpc() const {
    QList<quint32> values;
    Wire<QList<quint32>>::FromValue(ConfigValue(Character_Npc), values);
    return values;
}

UInt64 TCharacter::ConfigAllExp() const { return UInt64::ParseUInt64(ConfigValue(Character_AllExp).ToText()); }
qint32 TCharacter::GetConfigValueById(quint32 key) { return ConfigValue(key).ToIntOrZero(); }

void TCharacter::TimingUpdate() {
    TimeCoolDowns.TimingUpdate();
    TemporaryInventories().TimingUpdate();
}

void TCharacter::Reset() {
    // Replaces just the TCharacterState part; members of TCharacter itself aren't touched by it.
    static_cast<TCharacterState&>(*this) = {};
    CreditSilverCoin = UInt64();
    FCredits = {};
    FHeroSouls = {};
    // The timers stay in the list, only their time goes to 0.
    for (qint32 i = 0; i < TimeCoolDowns.Count(); ++i) TimeCoolDowns.GetDigestByIndex(i)->SetTimingTime(0);
    VipData.Reset();
    for (TQuests* quests :
         {&MainQuestsAlreadyAccept, &SubQuestsAlreadyAccept, &MainQuestsCanAccept, &SubQuestsCanAccept})
        quests->Clear();
    static_cast<TBackpacks&>(*this) = {};
    InventorySamples.Clear();
}
