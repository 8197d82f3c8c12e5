#include "Logics/Characters/CharacterPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/game/GameAnswers.h"

namespace {
// A hero of content/tables/BaseHero.txt.
THeroRecordPacket Hero(quint32 identifier, quint32 level, qint32 position, const QList<quint32>& skills) {
    THeroRecordPacket record;
    record.Hero.Identifier = record.Hero.OrigionId = identifier;
    record.Hero.Level = level;
    record.Hero.FightPosition = position;
    record.Hero.Mounted = position > 0;
    record.Hero.Skills = skills;
    record.Hero.SkillMounted = skills.value(0);
    for (quint32 i = 0; i < THeroAttributesPacket::STARTINDEX_BaseAttribute; ++i)
        record.Attributes.Values[i] = 10 * level;
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_Hit] = 95;
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_Crit] = 12.5;
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower] = 150 * level;
    return record;
}

TCharInfoPacket Newcomer() {
    TCharInfoPacket packet;
    TCharacterPacket& character = packet.Character;
    character.Identifier1 = 1;
    character.ServerId = 1;
    character.NickName = u"Visitante"_s;
    character.TownID = 1;
    character.MilitaryRank = 1;
    character.SilverCoin = UInt64(250'000);
    character.Gold = 5'000;
    character.GeneralsSoul = 300;
    packet.Heros = {Hero(CONST_CHARACTER::PROFESSIONS[0], 30, 1, {13100103, 13100115}),
                    Hero(11100101, 12, 2, {13100102}), Hero(12100002, 20, 0, {13100103})};
    return packet;
}
} // namespace

void AnswersAccount(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) { player.Send(CONST_NETWORK::PACKETID_SC_Account_CharInfoNtf, Newcomer()); });
}
