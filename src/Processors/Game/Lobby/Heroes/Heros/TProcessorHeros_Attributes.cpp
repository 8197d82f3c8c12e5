/*
 * Asks the server for fresh hero attributes and, once they have come, shows what the last change
 * has gained or cost the hero. ProcessorBaseAttributesCache has to run while the hero still has
 * the old values; UpdateCharacterBaseAttribute then compares them with the new ones and passes the
 * differences on as coloured text. FSnapshot and FHeroID are the shared state, and differences are
 * told when both mean the same hero.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/HeroSuits.h"
#include "Logics/Characters/TCharacter.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowHeros.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_HEROS.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;

namespace {
// By their names: speed, life, physical attack, magic attack, physical defence, magic defence.
constexpr int BASEATTRIBUTEINDEX[] = {4, 3, 9, 13, 10, 14};
constexpr QRgb COLOR_ADDITIONBASEATTRIBUTE = 0xFF00FF00, COLOR_REDUCINGBASEATTRIBUTE = 0xFFFF0000;
} // namespace

// Two packets for each hero: the plain attributes and those that count between players. The second
// answer ends in PerformPacket_SC_Heros_Pvp.
void TProcessorHeros::UpdateHeroBaseAttributeReq(quint32 hero) {
    SNetworkCore->PacketSend(PACKETID_CS_Account_CharBaseAttributeReq, hero);
    SNetworkCore->PacketSend(PACKETID_CS_Heros_Pvp, hero);
}
void TProcessorHeros::UpdateHerosBaseAttributeReq() {
    for (const THero* hero : FCharacter->Heros) UpdateHeroBaseAttributeReq(hero->Identifier());
}

TProcessorHeros::TAttributes TProcessorHeros::AttributesOf(const THero& hero) {
    // The order has to match BASEATTRIBUTEINDEX, since the effect finds each name by the same
    // position.
    const double values[] = {hero.BaseAttributeSpeed(),           hero.BaseAttributeLife(),
                             hero.BaseAttributePhysicalAttack(),  hero.BaseAttributeMagicAttack(),
                             hero.BaseAttributePhysicalDefends(), hero.BaseAttributeMagicDefends()};
    TAttributes attributes;
    std::ranges::transform(values, attributes.begin(), [](double value) { return Numbers::ToInt(value); });
    return attributes;
}

void TProcessorHeros::ProcessorBaseAttributesCache(quint32 identifier) {
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(identifier);
    // A snapshot already held isn't overwritten, so of several changes before a comparison the
    // values from before the first one count.
    if (hero && !FSnapshot) FSnapshot = {identifier, AttributesOf(*hero)};
}

void TProcessorHeros::UpdateCharacterBaseAttribute() {
    if (!Visible()) return;
    if (!FIsOneKeySwap) ProcessorBaseAttributesCompare();
    if (FWindowHeros) FWindowHeros->UpdateCharacterBaseAttributes();
}

void TProcessorHeros::ProcessorBaseAttributesCompare() {
    const auto hero = FCharacter->Heros.GetHeroByIdentifier(FHeroID);
    if (!hero) return;
    if (FSnapshot && FSnapshot->Hero == FHeroID) {
        TAttributes differences = AttributesOf(*hero);
        // New minus old: 120 now and 100 before give 20, a gain; the reverse gives -20.
        std::ranges::transform(differences, FSnapshot->Attributes, differences.begin(), std::minus());
        ProcessorBaseAttributesEffect(differences);
    }
    // Dropped even when it was of another hero, or else the cache would refuse the next snapshot.
    FSnapshot.reset();
    FHeroID = 0;
}

void TProcessorHeros::ProcessorBaseAttributesEffect(const TAttributes& differences) {
    TEffectTextParameters parameters;
    parameters.Font().SetColor(CONST_EFFECT::COLOR_EffectText);
    QString text;
    for (int i = 0; i < CAPACITY_BaseAttributes; ++i) {
        const qint32 difference = differences[i];
        if (difference == 0) continue;
        const bool gained = difference > 0;
        // Widened first, because the absolute value of the lowest qint32 doesn't fit in 32 bits.
        const QString amount = QString::number(std::abs(qint64(difference)));
        text += TUtilityString::Format(
            gained ? STRING_HEROS::FORMAT_ADDITIONBASEATTRIBUTE : STRING_HEROS::FORMAT_REDUCINGBASEATTRIBUTE,
            QString(STRING_COMMON::STRINGS_BASEATTRIBUTENAMES[BASEATTRIBUTEINDEX[i]]), amount);
        // Searched from the end, so that an equal amount in an earlier line isn't coloured
        // instead. An amount "20" found at 7 gives the range 7 to 9, the end not included.
        const qsizetype begin = text.lastIndexOf(amount);
        TextFormat format;
        format.Color = QColor::fromRgb(gained ? COLOR_ADDITIONBASEATTRIBUTE : COLOR_REDUCINGBASEATTRIBUTE);
        parameters.EffectTextFormats() += format;
        parameters.FormatsBeginIndex() += quint32(begin);
        parameters.FormatsEndIndex() += quint32(begin + amount.size());
        if (i < CAPACITY_BaseAttributes - 1) text += u'\n';
    }
    if (!text.isEmpty()) EffectGenerateText(text, &parameters, nullptr, 0);
}

void TProcessorHeros::UpdateAllHeroEquipmentMountedSuitCount() {
    for (THero* hero : FCharacter->Heros) HeroSuits::Count(*hero);
}
