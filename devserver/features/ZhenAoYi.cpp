#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersZhenAoYi(GameAnswers& answers) {
    const auto reforms = std::make_shared<QList<quint32>>();
    answers.Answer(PACKETID_C2S_ZhenAoYi_Reform_Get_Info, [reforms](GamePlayer& player) {
        struct TInfo {
            QList<quint32> Reforms;
            quint32 Souls = 100;
            void Fields(FieldVisitor& v) { v("Reforms", As<Counted<qint16>>(Reforms))("Souls", Souls); }
        };
        player.Send(PACKETID_S2C_ZhenAoYi_Reform_Get_Info, TInfo{*reforms});
    });
    answers.Answer<quint32>(PACKETID_C2S_ZhenAoYi_Reform_Skill, [reforms](GamePlayer& player, quint32 reform) {
        *reforms += reform;
        player.Send(PACKETID_S2C_ZhenAoYi_Reform_Skill, 0,
                    TableCells(u"SkillReform"_s)[reform][u"GetSkillId"_s].toUInt());
    });
}
