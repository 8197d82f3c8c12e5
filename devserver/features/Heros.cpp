#include "Processors/Game/Lobby/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Inspector/InspectorPackets.h"
#include "Processors/Game/Lobby/Protagonist/MilitaryPackets.h"
#include "Processors/Game/Lobby/ShinobidoPractise/TFightingCapacityRank.h"
#include "Processors/Game/Lobby/Title/TitlePackets.h"
#include "devserver/Bag.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

#include <map>

using namespace CONST_NETWORK;

namespace {
constexpr quint16 RESULT_Gone = 1;
// By account, hero and slot.
using TWorn = std::map<std::tuple<QString, quint32, quint8>, TInventoryRecords>;
} // namespace

// What the heroes wear, their titles, the player's rank, and the ranking of all players. Every wish is granted.
void AnswersHeros(GameAnswers& answers) {
    const auto worn = std::make_shared<TWorn>();
    answers.Answer<THeroMountPacket>(
        PACKETID_CS_Heros_Mount, [worn](GamePlayer& player, const THeroMountPacket& mount) {
            TInventoryRecords& bag = Bag::Of(player).Items;
            TInventoryRecords piece;
            if (!Bag::Move({mount.Identifier0, mount.Identifier1}, bag, piece))
                return player.Send(PACKETID_SC_Heros_Mount, RESULT_Gone);
            const quint32 article = piece.Items[0].Item().IDTemplate;
            const auto slot = quint8(TableCells(u"Article"_s)[article][u"MinorType"_s].toUInt());
            TInventoryRecords& place = (*worn)[{player.Login.OperatorUserID, mount.Hero, slot}];
            bag.Items += std::exchange(place, piece).Items;
            player.Send(PACKETID_SC_Heros_Mount, quint16(0), mount);
        });
    answers.Answer<THeroDismountRequest>(
        PACKETID_CS_Heros_Dismount, [worn](GamePlayer& player, const THeroDismountRequest& request) {
            for (const quint8 slot : request.Slots)
                Bag::Of(player).Items.Items +=
                    std::exchange((*worn)[{player.Login.OperatorUserID, request.Hero, slot}], {}).Items;
            player.Send(PACKETID_SC_Heros_Dismount, quint32(0), THeroDismountPacket{request.Hero, request.Slots});
        });
    answers.Answer<quint64>(PACKETID_CS_Heros_OneKeySwap,
                            [](GamePlayer& player, quint64) { player.Send(PACKETID_SC_Heros_OneKeySwap, quint32(0)); });
    answers.Answer<quint32>(PACKETID_CS_Heros_Pvp, [](GamePlayer& player, quint32 hero) {
        TInspectedAttributesPacket attributes{hero, QList<double>(CONST_COMMON::BASEATTRIBUTEINDEX_Hurt, 240)};
        player.Send(PACKETID_SC_Heros_Pvp, attributes);
    });
    answers.Answer<THeroInheritRequest>(
        PACKETID_CS_Heros_Inherit, [](GamePlayer& player, const THeroInheritRequest& request) {
            player.Send(PACKETID_SC_Heros_Inherit, quint32(0),
                        THeroInheritPacket{request.Kind, {request.From, request.To}, {{1, {}}, {30, UInt64(500)}}});
        });

    const auto title = std::make_shared<quint32>(2);
    answers.Answer(PACKETID_CS_Title_LoadTitleList_Req, [title](GamePlayer& player) {
        player.Send(PACKETID_SC_Title_LoadTitleList_Ret, quint32(0), TTitleListPacket{*title, {{1, 0}, {2, 0}}});
    });
    answers.Answer<quint32>(PACKETID_CS_Title_EquipTitle_Req, [title](GamePlayer& player, quint32 identifier) {
        *title = identifier;
        player.Send(PACKETID_SC_Title_EquipTitle_Ret, quint32(0), identifier);
    });

    const auto rank = std::make_shared<TMilitaryRankPacket>(TMilitaryRankPacket{1, 150, 0});
    answers.Answer(PACKETID_CS_MilitaryRank_MilitaryRankInfoReq,
                   [rank](GamePlayer& player) { player.Send(PACKETID_SC_MilitaryRank_MilitaryRankInfoRet, *rank); });
    answers.Answer(PACKETID_CS_MilitaryRank_Upgrade, [rank](GamePlayer& player) {
        ++rank->MilitaryRank;
        rank->CurrentCredit = 50;
        player.Send(PACKETID_SC_MilitaryRank_UpgradeRet, qint8(0), *rank);
    });
    answers.Answer(PACKETID_CS_MilitaryRank_ReceiveSalary, [rank](GamePlayer& player) {
        rank->SalaryTaken = 1;
        player.Send(PACKETID_SC_MilitaryRank_ReceiveSalaryRet, qint8(0), TMilitarySalaryPacket{UInt64(251'000), 320});
    });

    answers.Answer<quint32>(PACKETID_CS_FightingShow_ALLFightRankReq, [](GamePlayer& player, quint32) {
        TFightingCapacityRanks ranks;
        for (const QString& name : {u"Akemi"_s, u"Bento"_s, u"Chiyo"_s, u"Davi"_s, u"Emi"_s, u"Fujio"_s, u"Gina"_s,
                                    u"Hiro"_s, u"Ines"_s, u"Jun"_s}) {
            const auto place = quint32(ranks.Entries.size()) + 1;
            ranks.Entries += {place, place % 3 + 1, name, 60 - place, UInt64(90'000 / place)};
        }
        player.Send(PACKETID_SC_FightingShow_ALLFightRankRet, ranks);
    });
    answers.Answer<quint32>(PACKETID_CS_FightingShow_SingleFightRankReq, [](GamePlayer& player, quint32) {
        player.Send(PACKETID_SC_FightingShow_SingleFightRankRet, quint32(23));
    });
}
