#include "Processors/Game/Lobby/BigDipper/BigDipperPackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersBigDipper(GameAnswers& answers) {
    const auto stars = std::make_shared<TStarsInfor>();
    for (quint32 i = 1; i <= 7; ++i) stars->Stars += {i, 0, 0};
    answers.Answer(PACKETID_CS_BigDipper_StartsInfoReq,
                   [stars](GamePlayer& player) { player.Send(PACKETID_SC_BigDipper_StartsInfoRet, *stars); });
    answers.Answer<quint8>(PACKETID_CS_BigDipper_UpgradeStartInfoReq, [stars](GamePlayer& player, quint8 count) {
        TStarUpgradeInfor infor;
        infor.CostFreeTime = count == 1 && stars->UsedTimes < 3;
        stars->UsedTimes = qint8(stars->UsedTimes + infor.CostFreeTime);
        stars->FplayTimes += 1 - infor.CostFreeTime;
        for (TStarEntry& star : stars->Stars) {
            const qint32 gain = count == 1 ? (star.StarNameID % 3 == 0 ? 20 : 0) : 40;
            star.CurrentExp += gain;
            if (star.CurrentExp >= 50 && star.StarLevel < 3) {
                star.CurrentExp -= 50;
                ++star.StarLevel;
            }
            TStarUpgradeInfor::TEntry entry;
            static_cast<TStarEntry&>(entry) = star;
            entry.ReceiveExperience = gain;
            if (gain) infor.Stars += entry;
        }
        player.Send(PACKETID_SC_BigDipper_UpgradeStartsInfoRet, infor);
    });
}
