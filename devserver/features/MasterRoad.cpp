#include "Processors/Game/Lobby/MasterRoad/MasterRoadPackets.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
TMasterRoadInfo Start() {
    TMasterRoadInfo info;
    info.MyScore = 60;
    info.Venues = {{1, 25, 1, 0, {{1, 3, 0}, {2, 1, 1}}, {{1, 0, 3, 10}, {2, 0, 0, 10}}}, {2, 0, 0, 0, {}, {}}};
    info.Mall = {{1, 5}, {2, 1}};
    return info;
}
} // namespace

void AnswersMasterRoad(GameAnswers& answers) {
    answers.Answer(PACKETID_C2S_DaShiDianShu,
                   [](GamePlayer& player) { player.Send(PACKETID_S2C_DaShiDianShu, 60u, 1); });
    const auto info = std::make_shared<TMasterRoadInfo>(Start());
    answers.Answer(PACKETID_CS_MasterRoad_LoadInfoReq,
                   [info](GamePlayer& player) { player.Send(PACKETID_SC_MasterRoad_LoadInfoRet, 0, *info); });
    answers.Answer(PACKETID_CS_MasterRoad_TempleReq, [](GamePlayer& player) {
        TMasterRoadTemple temple;
        temple.Players = {{u"Ayame"_s, 1, 60, 11100001, 90'000, u"A paciência vence."_s},
                          {u"Você"_s, 1, 20, 11100001, 3'000, {}}};
        temple.TempleIndex = 1;
        player.Send(PACKETID_SC_MasterRoad_TempleRet, 0, temple);
    });
    answers.Answer<TMasterRoadRequest>(
        PACKETID_CS_MasterRoad_CommonReq, [info](GamePlayer& player, const TMasterRoadRequest& request) {
            const quint32 id = request.Values.value(0);
            auto& battles = info->Venues[0].Battles;
            const auto battle = std::ranges::find(battles, id, &TMasterRoadInfo::TBattle::Id);
            const auto reply = [&](const auto&... fields) {
                player.Send(PACKETID_SC_MasterRoad_CommonRet, 0, request.Type, qint16(0), fields...);
            };
            if (request.Type <= REQ_TYPE_GET_FIGHT_AWARD && battle == battles.end())
                return player.Send(PACKETID_SC_MasterRoad_CommonRet, 1);
            switch (request.Type) {
            case REQ_TYPE_FIGHT:
                Fight(Player::Of(player), RivalOf(u"Mestre do Caminho"_s, 40));
                --battle->LimitCount;
                battle->Status = MASTERROAD_Open;
                return reply(id, battle->Status);
            case REQ_TYPE_BUY_FIGHT_COUNT:
                return reply(id, ++battle->LimitCount, battle->Price += 5);
            case REQ_TYPE_GET_FIGHT_AWARD:
                battle->Status = MASTERROAD_Geted;
                return reply(id);
            case REQ_TYPE_EXCHANGE_ITEM:
                info->MyScore -= 10;
                return reply(id, info->MyScore, 1, 0, 0);
            default:
                reply(id);
            }
        });
}
