#include "Logics/NewActivity/TVipEvents.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
quint32 Now() { return quint32(QDateTime::currentSecsSinceEpoch()); }
constexpr quint32 Day = 24 * 60 * 60;
} // namespace

void AnswersVipEvents(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) {
        player.Send(PACKETID_SC_VIPShop_OpenActivityRet, quint8(1), Now() + Day);
        player.Send(PACKETID_SC_VIPFreeBuy_OpenActivityRet, quint8(1), Now() + Day);
    });
    const auto shop = std::make_shared<TVipShop>();
    shop->BoxList = {{1, 0, 3, 0, 100, 50, {{14100061, 10}}}, {2, 5, 1, 0, 500, 300, {{14100062, 10}, {14100063, 5}}}};
    answers.Answer(PACKETID_CS_VIPShop_LoadInfoReq, [shop](GamePlayer& player) {
        shop->BeginTime = Now();
        shop->EndTime = Now() + Day;
        player.Send(PACKETID_SC_VIPShop_LoadInfoRet, 0, *shop);
    });
    answers.Answer<qint32>(PACKETID_CS_VIPShop_BuyBoxReq, [shop](GamePlayer& player, qint32 box) {
        for (TVipShopBox& each : shop->BoxList) each.BuyCount += each.Identify == box;
        player.Send(PACKETID_SC_VIPShop_BuyBoxRet, 0);
    });
    const auto boxes = std::make_shared<TVipFreeBuy>();
    boxes->ActivityDesc = u"Compre uma vez e receba um item por dia."_s;
    boxes->RewardStatus = {-1, -1};
    boxes->GetBoxDay = {0, 0};
    boxes->VipBoxList = {{1, 100, 0, {{14100061, 5}, {14100061, 10}, {14100062, 5}}}, {2, 400, 4, {{14100063, 5}}}};
    answers.Answer(PACKETID_CS_VIPFreeBuy_LoadInfoReq, [boxes](GamePlayer& player) {
        boxes->BeginTime = Now();
        boxes->PayEndTime = boxes->EndTime = Now() + Day;
        player.Send(PACKETID_SC_VIPFreeBuy_LoadInfoRet, 0, *boxes);
    });
    answers.Answer<qint32>(PACKETID_CS_VIPFreeBuy_BuyBoxReq, [boxes](GamePlayer& player, qint32 box) {
        if (box >= 1 && box <= 2) boxes->RewardStatus[box - 1] = TVipFreeBuy::STATUS_Waits;
        player.Send(PACKETID_SC_VIPFreeBuy_BuyBoxRet, 0);
    });
    answers.Answer<qint32>(PACKETID_CS_VIPFreeBuy_GetRewardReq, [boxes](GamePlayer& player, qint32 box) {
        if (box >= 1 && box <= 2) {
            boxes->RewardStatus[box - 1] = TVipFreeBuy::STATUS_Taken;
            ++boxes->GetBoxDay[box - 1];
        }
        player.Send(PACKETID_SC_VIPFreeBuy_GetRewardRet, 0);
    });
}
