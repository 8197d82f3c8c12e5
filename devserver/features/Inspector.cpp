/*
 * Answers a player who looks at somebody else, at a single piece or at the server's time. Somebody
 * yields a Player for the number asked for; HerosOf makes of him what is shown, and AttributesOf
 * works out the strength of those shown heroes, so it needs the result of HerosOf. If
 * Character.Identifier1 is 0, he doesn't play here, and his outfit, title and wings are derived
 * from levels alone.
 */
#include "Logics/Characters/FriendPackets.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "Processors/Game/Lobby/Social/Rank/RankPackets.h"
#include "Resources/Constants/CONST_INVENTORY.h"
#include "devserver/Pets.h"
#include "devserver/Strangers.h"
#include "devserver/TableCells.h"
#include "devserver/Talents.h"
#include "devserver/Wings.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;
using namespace CONST_INVENTORY;

namespace {
constexpr quint32 UPGRADING_Most = 10;

// A piece of content/tables/BaseEquip.txt.
TWornPacket Worn(quint32 category, quint32 identifierTemplate, quint32 level = 0) {
    TWornPacket worn;
    worn.Category = quint8(category);
    // The template's number also serves as the piece's own number, so two such pieces of one
    // template can't be told apart by it.
    worn.Piece.IDTemplate = worn.Piece.Identifier1 = identifierTemplate;
    worn.Piece.UpgradingLevel = level;
    worn.Piece.SellingValue = 40;
    return worn;
}

// In each place the best piece that this level allows.
QList<TWornPacket> OutfitOf(quint32 level) {
    std::map<quint32, std::pair<quint32, quint32>> best; // by the place: the piece's level, and the piece
    for (const quint32 piece : TableCells(u"BaseEquip"_s).keys()) {
        const auto row = TableCells(u"Article"_s)[piece];
        const quint32 needed = row[u"Level"_s].toUInt();
        // This makes an entry for the place even if no piece fits the level; it then stays at 0
        // and is passed over below.
        auto& chosen = best[row[u"MinorType"_s].toUInt()];
        // Pairs compare the level first and the number of the piece second: {10, 205} wins over
        // {10, 201} and over {9, 900}.
        if (needed <= level) chosen = std::max(chosen, {needed, piece});
    }
    QList<TWornPacket> outfit;
    // The map is ordered, so the outfit comes in the order of places. A tenth of the level is the
    // upgrading, 10 at most: level 37 gives 3.
    for (const auto& [place, chosen] : best)
        if (chosen.second)
            outfit += Worn(TableCells(u"Article"_s)[chosen.second][u"MajorType"_s].toUInt(), chosen.second,
                           std::min(level / 10, UPGRADING_Most));
    return outfit;
}

TInspectedHerosPacket HerosOf(Player& somebody) {
    TInspectedHerosPacket packet;
    packet.Name = somebody.Character.NickName;
    packet.Heros = somebody.Heros;
    packet.Player.LittlePetID = somebody.Character.LittlePetId;
    const quint32 level = somebody.Level();
    if (somebody.Character.Identifier1) { // he plays here, and shows what he has
        packet.Player.Quality = QualityOf(somebody);
        packet.Player.TitleID = somebody.Character.TitleId;
        packet.Player.SoulFormationID = SoulFormationInUse(somebody);
        packet.Player.TalentID = TalentInUse(somebody, somebody.Heros[0]);
        const TWornWings wings = WingsOf(somebody);
        packet.Player.WingID = wings.Wing;
        packet.Player.TransformID = wings.Look;
        return packet;
    }
    // Made up from here on, from the level and nothing random, so he looks the same whenever he is
    // inspected. The outfit goes by the level of the hero, the rest by that of the player.
    for (THeroRecordPacket& record : packet.Heros) record.Worn = OutfitOf(record.Hero.Level);
    // Rises by one every 12 levels up to 5: level 30 gives 3, and from 48 on it is 5.
    packet.Player.Quality = std::min(1 + level / 12, 5u);
    // Below 20 an even level gives title 1 and an odd one title 2; from 20 on it is 3.
    packet.Player.TitleID = level < 20 ? 1 + level % 2 : 3;
    if (level >= 20) packet.Player.SoulFormationID = 1 + level % 2;
    if (level >= 25) packet.Player.TalentID = 3;
    // Level 35 gives wing 2, and from 90 on it is 6. Below the levels asked for here, the fields
    // keep their defaults.
    if (level >= 35) packet.Player.WingID = std::min(level / 15, 6u);
    return packet;
}

struct TAttributesPacket {
    QList<TInspectedAttributesPacket> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<qint16>>(Heros)); }
};

// As strong as the same heroes would be here.
TAttributesPacket AttributesOf(Player somebody, const TInspectedHerosPacket& shown) {
    // The player came by value, so putting the shown heroes into him doesn't touch the caller's.
    // It has to happen before WorkOut, or a made-up outfit wouldn't count.
    somebody.Heros = shown.Heros;
    somebody.WorkOut();
    TAttributesPacket attributes;
    std::ranges::transform(somebody.Heros, std::back_inserter(attributes.Heros), AgainstPlayers);
    return attributes;
}
} // namespace

void AnswersInspector(GameAnswers& answers) {
    answers.Answer<TFriendKey>(PACKETID_CS_Inspector_CharInfoReq, [](GamePlayer& player, const TFriendKey& key) {
        Player somebody = Somebody(Player::Of(player), key.Identifier1);
        const TInspectedHerosPacket heros = HerosOf(somebody);
        // Two packets answer one request: first the heroes, then their strength against players.
        player.Send(PACKETID_SC_Inspector_CharInfoRet, quint32(0), heros);
        player.Send(PACKETID_SC_Inspector_CharInfoPVPRet, AttributesOf(somebody, heros));
    });
    answers.Answer<TCrossPlayer>(PACKETID_CS_CrossUser_Req, [](GamePlayer& player, const TCrossPlayer& who) {
        // This request names the player by a uid, which is turned into a number first; the answer
        // repeats the key and holds heroes and strength together.
        Player somebody = Somebody(Player::Of(player), Numbers::ToUInt(who.uid));
        const TInspectedHerosPacket heros = HerosOf(somebody);
        player.Send(PACKETID_SC_CrossUser_Ret, who, heros, AttributesOf(somebody, heros));
    });
    answers.Answer<TInspectInventoryRequest>(PACKETID_CS_Inspector_InventoryReq,
                                             [](GamePlayer& player, const TInspectInventoryRequest& request) {
                                                 // The piece is made from its template alone, so it
                                                 // is shown without upgrading, whatever the owner has
                                                 // done to it.
                                                 player.Send(PACKETID_SC_Inspector_InventoryRet, quint32(0), qint16(1),
                                                             Worn(CATEGORY_Equipment, request.IDTemplate));
                                             });
    answers.Answer(PACKETID_CS_Inspector_QuertServerTimeReq,
                   [](GamePlayer& player) { World::Here().TellTime(Player::Of(player)); });
}
