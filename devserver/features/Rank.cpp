#include "Processors/Game/Lobby/Rank/RankPackets.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersRank(GameAnswers& answers) {
    answers.Answer<qint32>(PACKETID_CS_CrossRank_Req, [](GamePlayer& player, qint32 type) {
        const QStringList names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s, u"Hanako"_s, u"Kenta"_s};
        TCrossRanks ranks;
        ranks.Type = type;
        for (qint32 i = 0; i < 20; ++i) {
            UserRankInfo info;
            info.uid = i + 1;
            info.name = names[(i + type) % names.size()];
            info.serverid = 1 + i % 4;
            info.rank = i + 1;
            info.Low = quint32((100 - i) * type * 37);
            ranks.Players += info;
        }
        ranks.OwnRank = 730;
        player.Send(PACKETID_SC_CrossRank_Ret, ranks);
    });
    answers.Answer<TCrossPlayer>(PACKETID_CS_CrossFight_Req, [](GamePlayer& player, const TCrossPlayer& opponent) {
        Fight(Player::Of(player), RivalOf(u"Rival"_s, 60));
        player.Send(PACKETID_SC_CrossFight_Ret, 0, TCrossFight{opponent, 1});
    });
}
