#include "Logics/TreasureMap/TTreasureMapData.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
qint32 Now() { return qint32(QDateTime::currentSecsSinceEpoch()); }

TTreasureMapHeros Escorts(const TTreasureMapBase& own) {
    const QStringList names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s};
    TTreasureMapHeros heros;
    for (quint8 i = 0; i < names.size(); ++i)
        heros.Heros +=
            {0, i + 900u,  i, 11100001u + i, names[i], 1, quint16(12 + i), u"Lua Nova"_s, false, Now() + 900 * (i + 1),
             0, 1u + i % 3};
    if (own.TreasureStatus)
        heros.Heros += {0, 1, 9, 11100001, u"Você"_s, 1, 12, {}, false, Now() + 1800, 0, own.CurQuality};
    return heros;
}
} // namespace

void AnswersTreasureMap(GameAnswers& answers) {
    const auto base = std::make_shared<TTreasureMapBase>();
    base->CurQuality = 1;
    answers.Answer(PACKETID_CS_Enter_TreasureMap, [base](GamePlayer& player) {
        player.Send(PACKETID_SC_Enter_TreasureMap, 0, *base, Escorts(*base),
                    TTreasureMapReports{{{u"Kenta"_s, 0, u"Hanako"_s, 0, 2}}});
    });
    answers.Answer(PACKETID_CS_TreasureMap_StartReq, [base](GamePlayer& player) {
        base->TreasureStatus = true;
        ++base->CurEnterTimes;
        player.Send(PACKETID_SC_TreasureMap_StartRet, 0, Escorts(*base));
    });
    answers.Answer(PACKETID_CS_TreasureMap_RefreshReq, [base](GamePlayer& player) {
        base->CurQuality = 1 + base->CurQuality % 3;
        player.Send(PACKETID_SC_TreasureMap_RefreshRet, 0, base->CurQuality);
    });
    answers.Answer<quint32>(PACKETID_CS_TreasureMap_OpenMapReq, [base](GamePlayer& player, quint32 quality) {
        base->CurQuality = quality;
        player.Send(PACKETID_SC_TreasureMap_OpenMapRet, 0, quality);
    });
    answers.Answer(PACKETID_CS_TreasureMap_FastReq, [base](GamePlayer& player) {
        base->TreasureStatus = false;
        base->CurQuality = 1;
        player.Send(PACKETID_SC_TreasureMap_FastRet, 0);
    });
    answers.Answer(PACKETID_CS_TreasureMap_FightReq, [](GamePlayer& player) {
        Fight(Player::Of(player), RivalOf(u"Tomoe"_s, 25), {{.Type = 0, .Count = 500}});
        player.Send(PACKETID_SC_TreasureMap_FightOk, 0);
    });
    for (const auto& [request, reply] : {std::pair{PACKETID_CS_TreasureMap_NewProof, PACKETID_SC_TreasureMap_NewProof},
                                         std::pair{PACKETID_CS_TreasureMap_OldProof, PACKETID_SC_TreasureMap_OldProof}})
        answers.Answer<quint32>(request, [reply](GamePlayer& player, quint32) { player.Send(reply, 0); });
}
