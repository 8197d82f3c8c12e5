#include "Logics/NewActivity/TFeastEvents.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
quint32 Now() { return quint32(QDateTime::currentSecsSinceEpoch()); }
constexpr quint32 Day = 24 * 60 * 60;
} // namespace

void AnswersFeastEvents(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) {
        player.Send(PACKETID_SC_DayRechargeGift_OpenActive_Ret, 1u, Now() + Day);
        player.Send(PACKETID_SC_ChristmasDay_OpenActiveRet, 1u, Now() + Day);
    });
    const auto gift = std::make_shared<TDayRechargeGift>();
    gift->BoxList = {{0, 100, {{14100061, 5}}}, {0, 500, {{14100062, 5}}}, {1, 1000, {{14100063, 5}}}};
    answers.Answer(PACKETID_CS_DayRechargeGift_Info_Req, [gift](GamePlayer& player) {
        gift->BeginTime = Now();
        gift->EndTime = Now() + Day;
        player.Send(PACKETID_SC_DayRechargeGift_Info_Ret, *gift);
    });
    answers.Answer<qint32>(PACKETID_CS_DayRechargeGift_Award_Req, [gift](GamePlayer& player, qint32 level) {
        for (auto& box : gift->BoxList)
            if (box.Level == level) box.Status = -1;
        player.Send(PACKETID_SC_DayRechargeGift_Award_Ret, 0, TDayRechargeAward{3, {{0, 0, 5000}}});
    });

    const auto feast = std::make_shared<TChristmasDay>();
    feast->DescListNew = {u"Gaste e compre ouro para ganhar meias e caixas."_s, u"Ouro comprado: %0"_s,
                          u"Ouro gasto: %0"_s, u"Meias abertas: %0"_s};
    feast->SocksNum = 3;
    feast->BoxNum = 1;
    answers.Answer(PACKETID_CS_ChristmasDay_LoadInfoReq, [feast](GamePlayer& player) {
        feast->BeginTime = Now();
        feast->EndTime = Now() + Day;
        player.Send(PACKETID_SC_ChristmasDay_LoadInfoRet, *feast);
    });
    answers.Answer(PACKETID_CS_ChristmasDay_BuySockReq, [feast](GamePlayer& player) {
        if (feast->SocksNum == 0) return player.Send(PACKETID_SC_ChristmasDay_BuySockRet, 1);
        player.Send(PACKETID_SC_ChristmasDay_BuySockRet, 0, --feast->SocksNum);
    });
    answers.Answer(PACKETID_CS_ChristmasDay_BuyBoxReq, [feast](GamePlayer& player) {
        if (feast->BoxNum == 0) return player.Send(PACKETID_SC_ChristmasDay_BuyBoxRet, 1);
        player.Send(PACKETID_SC_ChristmasDay_BuyBoxRet, 0, --feast->BoxNum);
    });
    answers.Answer(PACKETID_CS_ChristmasDay_LoadRankInfoReq, [](GamePlayer& player) {
        TEventRanking ranking;
        ranking.PerRank = 12;
        ranking.RankInfoList = {{0, 901, 1, u"Ayame"_s, 900, 1}, {0, 902, 2, u"Renji"_s, 700, 1}};
        player.Send(PACKETID_SC_ChristmasDay_LoadRankInfoRet, ranking);
    });

    const auto taken = std::make_shared<qint32>(1);
    answers.Answer(PACKETID_CS_SantaClaus_LoadInfo_Req, [taken](GamePlayer& player) {
        player.Send(PACKETID_SC_SantaClaus_LoadInfo_Ret, 0, 0, 14100063u, *taken,
                    u"Ho ho ho! Um presente para você."_s);
    });
    answers.Answer(PACKETID_CS_SantaClaus_GetReward_Req, [taken](GamePlayer& player) {
        *taken = -1;
        player.Send(PACKETID_SC_SantaClaus_GetReward_Ret, 0);
    });
}
