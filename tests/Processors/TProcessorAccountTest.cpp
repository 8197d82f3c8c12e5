#include "Processors/Game/Lobby/Account/TProcessorAccount.h"

#include "Lobby.h"
#include "Logics/Characters/CharacterPackets.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/TLogicsCore.h"
#include "Rows.h"

using namespace CONST_NETWORK;

namespace {
using TProcessorAccountTest = Lobby;

TEST_F(TProcessorAccountTest, TheCharacterComesInAndGoesToItsTown) {
    AddRow<TBaseHero>(11000001)->Name = u"Guerreiro"_s;
    AddRow<TStarPoint>(17000001);
    TCharInfoPacket sent;
    sent.Character.NickName = u"Ana"_s;
    sent.Character.TownID = 3;
    sent.Heros.resize(1);
    sent.Heros[0].Hero.Identifier = 11000001;
    sent.FreshGuide = u"12"_s;
    const auto account = Create<TProcessorAccount>(Root.Get(), Parameters.Get());
    TheServer.Answer(*account, PACKETID_SC_Account_CharInfoNtf, sent);
    const TCharacter& character = *SLogicsCore->Character();
    EXPECT_EQ(character.MainHero()->Name, u"Ana"_s) << "not what the table calls it";
    EXPECT_EQ(character.EsotericPoints()->FPointsCount(), 1);
    EXPECT_EQ(character.FreshGuideProgress, u"12"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), 3u);
}
} // namespace
