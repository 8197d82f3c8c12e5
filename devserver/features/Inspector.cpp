#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"
#include "Processors/Game/Lobby/Rank/RankPackets.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "devserver/Friends.h"
#include "devserver/Ladders.h"
#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;
using namespace CONST_INVENTORY;

namespace {
// A piece of content/tables/BaseEquip.txt.
TWornPacket Worn(quint32 category, quint32 identifierTemplate) {
    TWornPacket worn;
    worn.Category = quint8(category);
    worn.Piece.IDTemplate = worn.Piece.Identifier1 = identifierTemplate;
    worn.Piece.UpgradingLevel = 3;
    worn.Piece.SellingValue = 40;
    return worn;
}

// One of the others, by his number: a rival, a friend, or whoever else was seen.
struct TSomebody {
    QString Name = u"Akemi"_s;
    quint32 Hero = 11100101, Level = 35;
};
TSomebody Somebody(const Player& player, quint32 number) {
    TFriendKey key;
    key.Identifier1 = number;
    if (const QString name = FriendName(key); !name.isEmpty()) return {.Name = name, .Level = player.Level()};
    for (const TRivalPlayer& rival : RivalPlayers(player))
        if (rival.Identifier == number) return {rival.Name, rival.Hero, rival.Level};
    return {};
}

TInspectedHerosPacket HerosOf(const TSomebody& somebody) {
    TInspectedHerosPacket packet;
    packet.Name = somebody.Name;
    for (const quint32 hero : {somebody.Hero, 12100002u}) {
        THeroRecordPacket record;
        record.Hero.Identifier = record.Hero.OrigionId = hero;
        record.Hero.Level = somebody.Level;
        for (quint32 i = 1; i <= 6; ++i) record.Worn << Worn(CATEGORY_Equipment, 14200010 + i);
        for (quint32 i = 1; i <= 4; ++i) record.Worn << Worn(CATEGORY_Treasure, 14200100 + i);
        for (quint32 i = 1; i <= 8; ++i) record.Worn << Worn(CATEGORY_Accessories, 14200200 + i);
        for (quint32 i = 1; i <= 3; ++i) record.Worn << Worn(CATEGORY_Medals, 14200300 + i);
        packet.Heros << record;
    }
    packet.Player = {.Quality = 5, .TitleID = 3, .LittlePetID = 402, .SoulFormationID = 2, .TalentID = 3, .WingID = 4};
    return packet;
}

struct TAttributesPacket {
    QList<TInspectedAttributesPacket> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<qint16>>(Heros)); }
};

TAttributesPacket AttributesOf(const TInspectedHerosPacket& somebody) {
    TAttributesPacket attributes;
    for (const THeroRecordPacket& record : somebody.Heros) {
        TInspectedAttributesPacket& hero = attributes.Heros.emplaceBack();
        hero.Hero = record.Hero.Identifier;
        for (quint32 i = 0; i < CONST_COMMON::BASEATTRIBUTEINDEX_Hurt; ++i)
            hero.Values << (i < CONST_COMMON::BASEATTRIBUTEINDEX_BeginAnger ? 10.0 * record.Hero.Level : 12.5);
    }
    return attributes;
}
} // namespace

void AnswersInspector(GameAnswers& answers) {
    answers.Answer<TFriendKey>(PACKETID_CS_Inspector_CharInfoReq, [](GamePlayer& player, const TFriendKey& key) {
        const TInspectedHerosPacket heros = HerosOf(Somebody(Player::Of(player), key.Identifier1));
        player.Send(PACKETID_SC_Inspector_CharInfoRet, quint32(0), heros);
        player.Send(PACKETID_SC_Inspector_CharInfoPVPRet, AttributesOf(heros));
    });
    answers.Answer<TCrossPlayer>(PACKETID_CS_CrossUser_Req, [](GamePlayer& player, const TCrossPlayer& who) {
        const TInspectedHerosPacket heros = HerosOf(Somebody(Player::Of(player), Numbers::ToUInt(who.uid)));
        player.Send(PACKETID_SC_CrossUser_Ret, who, heros, AttributesOf(heros));
    });
    answers.Answer<TInspectInventoryRequest>(PACKETID_CS_Inspector_InventoryReq,
                                             [](GamePlayer& player, const TInspectInventoryRequest& request) {
                                                 player.Send(PACKETID_SC_Inspector_InventoryRet, quint32(0), qint16(1),
                                                             Worn(CATEGORY_Equipment, request.IDTemplate));
                                             });
    answers.Answer(PACKETID_CS_Inspector_QuertServerTimeReq,
                   [](GamePlayer& player) { World::Here().TellTime(Player::Of(player)); });
}
