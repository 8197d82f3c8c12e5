#include "Processors/Game/Lobby/CopyClassroom/CopyClassroomPackets.h"
#include "devserver/game/On.h"

#include <QDateTime>

// The player has recruited the first of two heroes.
void AnswersCopyClassroom(GameAnswers& answers) {
    const auto copied = std::make_shared<quint32>(0);
    On(answers, CopyHeros, [copied](const TNothing&) {
        return QList<TCopyHero>{{1, 1, quint8(*copied == 1)}, {2, 0, quint8(*copied == 2)}};
    });
    On(answers, CopyHero, [copied](quint32 card) {
        *copied = card;
        return TCopyHeroRet{quint32(QDateTime::currentSecsSinceEpoch()) + 3600, card};
    });
    On(answers, CopyBuy, [](const TNothing&) {});
}
