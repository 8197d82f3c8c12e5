#include "Logics/Mails/MailPackets.h"
#include "Logics/Mails/TMails.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
struct TLetter : TMailText {
    QList<TMailItem> Items;
    template <class V> void Fields(V& v) {
        TMailText::Fields(v);
        v("Items", Items);
    }
};

TLetter Letter(quint32 box, quint32 key, const QString& name, const QString& subject, const QString& detail) {
    TLetter letter;
    letter.Type = box;
    letter.SortIndex = UInt64(key);
    letter.Name = name;
    letter.Subject = subject;
    letter.Detail = detail;
    letter.CreatTime = quint32(QDateTime::currentSecsSinceEpoch()) - key * 60;
    return letter;
}
} // namespace

void AnswersMail(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Mail_InitDataReq, [](GamePlayer& player) {
        TLetter welcome = Letter(TMail::TYPE_Inbox, 2, u"Mestre da vila"_s, u"Bem-vindo!"_s,
                                 u"A vila inteira espera muito de você. Aceite este presente para começar."_s);
        welcome.Items = {{14100001, 5}};
        const TLetter friendly = Letter(TMail::TYPE_Inbox, 1, u"Ayame"_s, u"Lámen hoje?"_s,
                                        u"Passe na minha loja quando terminar o treino."_s);
        player.Send(PACKETID_SC_Mail_InitDataRep, 0, quint16(2), welcome, friendly);
    });
    // The letter comes back, and an answer follows.
    answers.Answer<TMailSend>(PACKETID_CS_Mail_SendMailReq, [](GamePlayer& player, const TMailSend& mail) {
        static quint32 key = 100;
        player.Send(PACKETID_SC_Mail_SendMailRep, 0,
                    Letter(TMail::TYPE_Sentbox, ++key, mail.Name, mail.Subject, mail.Detail));
        player.Send(PACKETID_SC_Mail_MailRecNtf, 0,
                    Letter(TMail::TYPE_Inbox, ++key, mail.Name, u"Re: "_s + mail.Subject, u"Recebi a sua carta!"_s));
    });
    answers.Answer<TMailDelete>(PACKETID_CS_Mail_DelMailReq, [](GamePlayer& player, const TMailDelete& request) {
        player.Send(PACKETID_SC_Mail_DelMailRep, 0, request);
    });
    answers.Answer(PACKETID_CS_Mail_GetAttachmentReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Mail_GetAttachmentRep, 0); });
}
