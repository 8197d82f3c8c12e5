#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

// One jade for all players.
void AnswersSpecialJade(GameAnswers& answers) {
    struct TJade {
        qint32 Experience = 40, Level = 68100001, Used = 0;
        qint32 Cell(const QString& column) const {
            return TableCells(u"SpecialStone"_s)[quint32(Level)][column].toInt();
        }
    };
    const auto jade = std::make_shared<TJade>();
    answers.Answer(Jade_C2S_Load_User_Req, [=](GamePlayer& player) {
        player.Send(Jade_SC_Load_User_Ret, jade->Experience, jade->Level, jade->Used);
    });
    answers.Answer<qint32>(Jade_C2S_Level_Up_Req, [=](GamePlayer& player, qint32 button) {
        const qint32 times = button % 2 ? 50 : 1;
        jade->Experience += times * jade->Cell(button < 2 ? u"NormalExp"_s : u"GoldExp"_s);
        if (button < 2) jade->Used += times;
        player.Send(Jade_SC_Level_Up_Ret, 0, jade->Experience, jade->Used);
    });
    answers.Answer(Jade_C2S_Active_Req, [=](GamePlayer& player) {
        const qint32 next = jade->Cell(u"NextId"_s), needed = jade->Cell(u"NeedExp"_s);
        if (!next || jade->Experience < needed) return player.Send(Jade_SC_Active_Ret, 1);
        jade->Experience -= needed;
        jade->Level = next;
        player.Send(Jade_SC_Active_Ret, 0, jade->Experience, jade->Level);
    });
}
