#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "devserver/Friends.h"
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

TInspectedHerosPacket Somebody(const TFriendKey& player) {
    TInspectedHerosPacket packet;
    packet.Name = FriendName(player);
    if (packet.Name.isEmpty()) packet.Name = u"Akemi"_s;
    for (const quint32 hero : {11100101, 12100002}) {
        THeroRecordPacket record;
        record.Hero.Identifier = record.Hero.OrigionId = hero;
        record.Hero.Level = 35;
        for (quint32 i = 1; i <= 6; ++i) record.Worn << Worn(CATEGORY_Equipment, 14200010 + i);
        for (quint32 i = 1; i <= 4; ++i) record.Worn << Worn(CATEGORY_Treasure, 14200100 + i);
        for (quint32 i = 1; i <= 8; ++i) record.Worn << Worn(CATEGORY_Accessories, 14200200 + i);
        for (quint32 i = 1; i <= 3; ++i) record.Worn << Worn(CATEGORY_Medals, 14200300 + i);
        packet.Heros << record;
    }
    packet.Player = {.Quality = 5, .TitleID = 3, .LittlePetID = 2, .SoulFormationID = 2, .TalentID = 3, .WingID = 4};
    return packet;
}

struct TAttributesPacket {
    QList<TInspectedAttributesPacket> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<qint16>>(Heros)); }
};
} // namespace

void AnswersInspector(GameAnswers& answers) {
    answers.Answer<TFriendKey>(PACKETID_CS_Inspector_CharInfoReq, [](GamePlayer& player, const TFriendKey& who) {
        const TInspectedHerosPacket somebody = Somebody(who);
        player.Send(PACKETID_SC_Inspector_CharInfoRet, quint32(0), somebody);
        TAttributesPacket attributes;
        for (const THeroRecordPacket& record : somebody.Heros) {
            TInspectedAttributesPacket& hero = attributes.Heros.emplaceBack();
            hero.Hero = record.Hero.Identifier;
            for (quint32 i = 0; i < CONST_COMMON::BASEATTRIBUTEINDEX_Hurt; ++i)
                hero.Values << (i < CONST_COMMON::BASEATTRIBUTEINDEX_BeginAnger ? 350 : 12.5);
        }
        player.Send(PACKETID_SC_Inspector_CharInfoPVPRet, attributes);
    });
    answers.Answer<TInspectInventoryRequest>(PACKETID_CS_Inspector_InventoryReq,
                                             [](GamePlayer& player, const TInspectInventoryRequest& request) {
                                                 player.Send(PACKETID_SC_Inspector_InventoryRet, quint32(0), qint16(1),
                                                             Worn(CATEGORY_Equipment, request.IDTemplate));
                                             });
    answers.Answer(PACKETID_CS_Inspector_QuertServerTimeReq,
                   [](GamePlayer& player) { World::Here().TellTime(Player::Of(player)); });
}
