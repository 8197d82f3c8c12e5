#include "Logics/Characters/CharacterPackets.h"
#include "Processors/Game/CreateCharNew/CreateCharPackets.h"
#include "Processors/Game/Lobby/Account/AccountPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_FRESHGUIDE;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 ERRORCODE_NameTaken = 9, POWER_PerLevel = 150, LEVEL_Main = 30, LEVEL_Second = 12;

struct TFightingPowerRequest {
    quint32 Kind = 0, RequestType = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("RequestType", RequestType); }
};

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
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower] = POWER_PerLevel * level;
    return record;
}

// The player's own heroes in their order: three men, and three women of the same professions.
quint32 MainHero(const TCreateCharRequest& choice) {
    constexpr quint8 professions[] = {CONST_CHARACTER::PROFESSION_Intellect, CONST_CHARACTER::PROFESSION_Strength,
                                      CONST_CHARACTER::PROFESSION_Agility};
    const auto at = std::ranges::find(professions, choice.Profession) - professions;
    return CONST_CHARACTER::PROFESSIONS[at % 3 + (choice.Gender == CONST_CHARACTER::GENDER_Male ? 0 : 3)];
}

void Create(Player& player, const TCreateCharRequest& choice) {
    TCharacterPacket& character = player.Character;
    character.Identifier1 = 1;
    character.ServerId = 1;
    character.NickName = choice.Name;
    character.TownID = CONST_MainScene::TOWNID_First;
    player.Heros = {Hero(MainHero(choice), LEVEL_Main, 1, {13100103, 13100115}),
                    Hero(11100101, LEVEL_Second, 2, {13100102}), Hero(12100002, 20, 0, {13100103})};
}
} // namespace

void AnswersAccount(GameAnswers& answers) {
    const TCreateCharRequest usual{u"Visitante"_s, CONST_CHARACTER::PROFESSION_Intellect, CONST_CHARACTER::GENDER_Male};
    const auto chosen = std::make_shared<QHash<QString, TCreateCharRequest>>(); // by account
    answers.Enter([=](GamePlayer& player) {
        Player& state = Player::Of(player);
        const bool isNew = chosen->contains(state.Account);
        if (!isNew && state.Progress.Guide == u"0"_s) // has been greeted before
            state.Progress.Guide = FormatString_FreshGuide.Arg(FRESHGUIDE_BASEID + 1, QString(FunctionGuideInitString));
        if (state.Heros.isEmpty()) Create(state, chosen->value(state.Account, usual));
        state.Connection = &player;
        player.MainHero = state.Heros[0].Hero.Identifier;
        player.Send(PACKETID_SC_Account_CharInfoNtf,
                    TCharInfoPacket{state.Character, state.Heros, state.Pet, state.Progress.Guide});
    });
    answers.Answer<TCreateCharRequest>(
        PACKETID_CS_CREATECHAR_CreateChar, [=, &answers](GamePlayer& player, const TCreateCharRequest& choice) {
            if (choice.Name == usual.Name)
                return player.Send(PACKETID_SC_CREATECHAR_CreateCharRet, ERRORCODE_NameTaken);
            chosen->insert(player.Login.OperatorUserID, choice);
            answers.Newcomers.remove(player.Login.OperatorUserID);
            player.Send(PACKETID_SC_CREATECHAR_CreateCharRet, quint32(0));
            answers.Greet(player);
        });
    answers.Answer<TFightingPowerRequest>(
        PACKETID_CS_Account_UserFightVauleReq, [](GamePlayer& player, const TFightingPowerRequest& request) {
            const UInt64 power(POWER_PerLevel * (LEVEL_Main + LEVEL_Second)); // of the heroes on the field
            player.Send(PACKETID_SC_Account_UserFightVauleRet, TFightingPowerPacket{power, power, request.RequestType});
        });
}
