#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"
#include "Processors/Game/Lobby/Rank/RankPackets.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "devserver/Friends.h"
#include "devserver/Ladders.h"
#include "devserver/Strangers.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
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

TInspectedHerosPacket HerosOf(const Player& somebody) {
    TInspectedHerosPacket packet;
    packet.Name = somebody.Character.NickName;
    for (THeroRecordPacket record : somebody.Heros) {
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

// As strong as the same heroes would be here.
TAttributesPacket AttributesOf(const TInspectedHerosPacket& somebody) {
    Player player(somebody.Name);
    player.Heros = somebody.Heros;
    player.WorkOut();
    TAttributesPacket attributes;
    std::ranges::transform(player.Heros, std::back_inserter(attributes.Heros), AgainstPlayers);
    return attributes;
}
} // namespace

Player Somebody(const Player& player, quint32 number) {
    TFriendKey key;
    key.Identifier1 = number;
    if (const QString name = FriendName(key); !name.isEmpty()) return Stranger(name, player.Level());
    for (const TRivalPlayer& rival : RivalPlayers(player))
        if (rival.Identifier == number) return Stranger(rival.Name, rival.Level);
    return Stranger(u"Akemi"_s, 35);
}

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
