#include "Logics/Vip/TConsumeVipData.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
struct TChoice {
    quint32 Kind = 0, Level = 0;
    void Fields(FieldVisitor& v) { v("Kind", Kind)("Level", Level); }
};
} // namespace

void AnswersConsumeVip(GameAnswers& answers) {
    const auto state = std::make_shared<TConsumeVipPacket>();
    *state = {2500, 1, {{1, 1, 1}, {2, 1, 1}}};
    answers.Answer(PACKETID_CS_ConsumeVip_InfoReq,
                   [state](GamePlayer& player) { player.Send(PACKETID_SC_ConsumeVip_InfoRet, *state); });
    answers.Answer<TChoice>(PACKETID_CS_ConsumeVip_AwardReq, [state](GamePlayer& player, const TChoice& award) {
        if (award.Kind == 1) state->DailyAward = 0;
        for (TConsumeVipLevel& each : state->Levels)
            if (award.Kind == 2 && each.Level == qint32(award.Level)) each.Award = 0;
        player.Send(PACKETID_SC_ConsumeVip_AwardRet, 0);
    });
    answers.Answer<TChoice>(PACKETID_CS_ConsumeVip_BuyReq, [state](GamePlayer& player, const TChoice& bought) {
        for (TConsumeVipLevel& each : state->Levels)
            if (each.Level == qint32(bought.Level) && each.Daybuy > 0) --each.Daybuy;
        player.Send(PACKETID_SC_ConsumeVip_BuyRet, 0);
    });
}
