#include "Processors/Game/Lobby/Wing/WingPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
// One pair of wings for all players.
TWingState NewWings() {
    TWingState wings;
    wings.WingID = 4;
    wings.CurExp = 120;
    wings.HideWing = TWing::HIDEWING_Shown;
    wings.Coin = {1000, 10, 10};
    wings.Gold = {5, 10, 30};
    wings.Auto = {20, 5, 150};
    wings.ColorfulFeather = 12;
    wings.Stone = 30;
    wings.Chapters = {{1, 0, 0}};
    return wings;
}

void Strengthen(TWingState& wings, quint32 operation, GamePlayer& player) {
    TWingStrengthen& way = operation == COIN_STRENGTHEN   ? wings.Coin
                           : operation == GOLD_STRENGTHEN ? wings.Gold
                                                          : wings.Auto;
    if (way.Count) --way.Count;
    wings.CurExp += way.Exp;
    const quint32 needed = TableCells(u"WingUpgrade"_s)[wings.WingID][u"needExp"_s].toUInt();
    if (wings.CurExp >= needed && TableCells(u"WingUpgrade"_s).contains(wings.WingID + 1)) {
        wings.CurExp -= needed;
        ++wings.WingID;
    }
    player.Send(
        PACKETID_SC_Wing_CommonRet, 0, operation, quint16(0),
        TWingStrengthened{0, way.Exp, wings.CurExp, wings.WingID, way, 0, 0, wings.ColorfulFeather, wings.Stone});
}
} // namespace

void AnswersWing(GameAnswers& answers) {
    const auto wings = std::make_shared<TWingState>(NewWings());
    answers.Answer(PACKETID_CS_Wing_LoadInfoReq,
                   [=](GamePlayer& player) { player.Send(PACKETID_SC_Wing_LoadInfoRet, 0, *wings); });
    answers.Answer<TWingRequest>(PACKETID_CS_Wing_CommonReq, [=](GamePlayer& player, const TWingRequest& request) {
        const auto reply = [&](const auto& content) {
            player.Send(PACKETID_SC_Wing_CommonRet, 0, request.Operation, quint16(0), content);
        };
        const quint32 value = request.Values.value(request.Values.size() - 1);
        switch (request.Operation) {
        case TRANSFORM_WING:
            wings->TransformID = value;
            wings->TransformTime = quint32(QDateTime::currentSecsSinceEpoch()) + 3600;
            return reply(
                TWingTransformed{value, ++wings->JihuoCnt, wings->TransformTime, wings->ColorfulFeather, wings->Stone});
        case HIDE_WING:
            wings->HideWing = qint32(value);
            return reply(value);
        case FIGHT:
            Fight(Player::Of(player), RivalOf(u"Guarda das Asas"_s, 20));
            wings->Chapters[0].CurStageId = value;
            return reply(TWingFought{wings->ColorfulFeather, ++wings->Stone, value});
        case AUTO_FIGHT:
            wings->Chapters[0].CurStageId = value;
            return reply(TWingSwept{0, value, {{1, 14100106, 1}}, wings->ColorfulFeather, ++wings->Stone});
        case RESET:
            wings->Chapters[0].CurStageId = 0;
            ++wings->Chapters[0].TodayResetTimes;
            return reply(value);
        default:
            Strengthen(*wings, request.Operation, player);
        }
    });
}
