/*
 * Keeps a mailbox for a player and answers the client's requests to list, send, read, delete and
 * empty letters. The mailbox lives in the player's state, so these handlers and SendLetter, which
 * other features can call, work on the same list. New letters pass through Add, which numbers them
 * and makes room first; later requests find them by box and number. A letter to a real player
 * lands in his mailbox and is pushed to him, while an invented recipient answers into the sender's
 * own inbox.
 */
#include "Logics/Mails/MailPackets.h"
#include "Resources/Strings/STRING_BUGCOMMIT.h"
#include "Resources/Strings/STRING_MAIL.h"
#include "devserver/Deeds.h"
#include "devserver/Friends.h"
#include "devserver/Letters.h"
#include "devserver/Strangers.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
// Inbox and sent letters share this limit, as both are in one list.
constexpr qsizetype LETTERS_Most = 200;
constexpr qsizetype LETTER_Name = 20, LETTER_Subject = 30, LETTER_Detail = 300; // as MC_Mail.svg has them

// The part of a mailbox that the client gets: the reply to InitDataReq copies just this base, so
// Last stays here.
struct TLetters {
    QList<TMailLetter> All;
    template <class V> void Fields(V& v) { v("All", As<Counted<quint16>>(All)); }
};

struct TMailbox : TLetters {
    // Deleting letters does not lower it, so a key that the client still holds does not come to
    // mean another letter.
    quint32 Last = 0; // key
    TMailbox() {
        Add(TMail::TYPE_Inbox, u"Ayame"_s, u"Lámen hoje?"_s, u"Passe na minha loja quando terminar o treino."_s);
        Add(TMail::TYPE_Inbox, u"Mestre da vila"_s, u"Boas-vindas!"_s,
            u"A vila inteira espera muito de você. Aceite este presente para começar."_s)
            .Items = {{14100001, 1}, {14100002, 3}, {14100003, 1}, {14100004, 1}, {14100006, 2}, {14100022, 500}};
    }
    void Fields(FieldVisitor& v) {
        TLetters::Fields(v);
        v("Last", Last);
    }
    static TMailbox& Of(Player& player) { return player.State<TMailbox>(u"Mail"_s); }

    // The result points into All and holds until the list next changes, so callers add gifts at
    // once. Room is made before the letter is appended; otherwise the new one, still without
    // gifts, could be thrown out itself.
    TMailLetter& Add(quint32 box, const QString& name, const QString& subject, const QString& detail) {
        TMailLetter letter;
        letter.Type = box;
        letter.SortIndex = UInt64(++Last);
        letter.Name = name;
        letter.Subject = subject;
        letter.Detail = detail;
        letter.CreatTime = Now();
        MakeRoom();
        All += letter;
        return All.last();
    }
    void MakeRoom() { // the oldest go, but none with gifts
        const auto isPlain = [](const TMailLetter& each) {
            return each.Items.isEmpty() && each.AccessoryList.isEmpty();
        };
        // With 200 letters of which the two oldest hold gifts, the third goes and the new one is
        // the 200th again. If all hold gifts, the list grows past the limit.
        while (All.size() >= LETTERS_Most) {
            const auto oldest = std::ranges::find_if(All, isPlain);
            if (oldest == All.end()) return;
            All.erase(oldest);
        }
    }
    TMailLetter* Find(quint32 box, const UInt64& key) {
        const auto letter =
            std::ranges::find_if(All, [&](const auto& each) { return each.Type == box && each.SortIndex == key; });
        return letter == All.end() ? nullptr : &*letter;
    }
};

// To whoever plays here. All others are kind, and answer.
TMailLetter Send(Player& player, const TMailSend& mail) {
    TMailbox& mailbox = TMailbox::Of(player);
    Player* const real = World::Here().Called(mail.Name);
    const auto isFromHim = [&](const TMailLetter& letter) {
        return letter.Type == TMail::TYPE_Inbox && letter.Name == mail.Name;
    };
    // A name without a player still passes if it is an invented one, the masters', or that of
    // somebody whose letter is in the inbox. This comes before Add, so a refused letter leaves no
    // copy and counts as no deed.
    if (!real && !InventedNumber(mail.Name) && mail.Name != STRING_BUGCOMMIT::STRING_Masters &&
        std::ranges::none_of(mailbox.All, isFromHim))
        throw Refusal{Refusal::NobodyCalledSo};
    // A copy, not a reference: the answer of an invented recipient goes into this same list below
    // and may move or remove its letters.
    const TMailLetter sent = mailbox.Add(TMail::TYPE_Sentbox, mail.Name, mail.Subject, mail.Detail);
    Did(player, DEED_Letter);
    if (real && HasBlocked(*real, player.Character.Identifier1)) return sent; // who isn't told so
    if (real) SendLetter(*real, player.Character.NickName, mail.Subject, mail.Detail);
    else SendLetter(player, mail.Name, STRING_MAIL::SubjectOfAnswer(mail.Subject), u"Recebi a sua carta!"_s);
    return sent;
}

void TakeAttachments(Player& player, const TMailKeys& letters) {
    for (const UInt64& key : letters.Keys) {
        TMailLetter* letter = TMailbox::Of(player).Find(TMail::TYPE_Inbox, key);
        if (!letter) continue;
        // The list is emptied before anything is given, so a key that comes twice in the request,
        // or in a later one, brings nothing more.
        for (const TMailItem& item : std::exchange(letter->Items, {})) player.Give(item.Template, item.Quantity);
        // Article and number are kept in two lists that match by position; value(i) yields 0 where
        // the number is missing.
        for (qsizetype i = 0; i < letter->AccessoryList.size(); ++i)
            player.Reward({{0, letter->AccessoryList[i], letter->AccessoryNumList.value(i)}});
        letter->AccessoryList.clear();
        letter->AccessoryNumList.clear();
        letter->HasRead = 1;
    }
}
} // namespace

void SendLetter(Player& to, const QString& from, const QString& subject, const QString& detail,
                const QList<TRewardPacket>& gifts) {
    TMailLetter& letter = TMailbox::Of(to).Add(TMail::TYPE_Inbox, from, subject, detail);
    for (const TRewardPacket& gift : MergedRewards(gifts)) {
        // Gifts of type 0 go to the paired accessory lists, which TakeAttachments hands back to
        // Reward with type 0; the others become items.
        if (gift.Type != 0) {
            letter.Items += {gift.ID, gift.Count};
            continue;
        }
        letter.AccessoryList += gift.ID;
        letter.AccessoryNumList += gift.Count;
    }
    to.Send(PACKETID_SC_Mail_MailRecNtf, 0, letter);
}

void AnswersMail(GameAnswers& answers) {
    answers.Enter([](GamePlayer& connection) { // once they had no limit, and long ones kept him out
        // All three are cut at the longest limit, so a name of 25 letters stays whole here.
        for (TMailLetter& letter : TMailbox::Of(Player::Of(connection)).All)
            for (QString* text : {&letter.Name, &letter.Subject, &letter.Detail}) text->truncate(LETTER_Detail);
    });
    answers.Answer(PACKETID_CS_Mail_InitDataReq, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_Mail_InitDataRep, 0, TLetters(TMailbox::Of(Player::Of(connection))));
    });
    On(answers, MailSend, [](Player& player, const TMailSend& mail) {
        // Texts that are too long are cut, not refused. The recipient is looked up by the name as
        // cut.
        return Send(player,
                    {mail.Name.left(LETTER_Name), mail.Subject.left(LETTER_Subject), mail.Detail.left(LETTER_Detail)});
    });
    answers.Answer<TMailRead>(PACKETID_CS_Mail_FirstReadMailReq, [](GamePlayer& connection, const TMailRead& read) {
        if (TMailLetter* letter = TMailbox::Of(Player::Of(connection)).Find(read.Type, read.Key)) letter->HasRead = 1;
    });
    On(answers, MailDelete, [](Player& player, const TMailDelete& request) {
        // Letters go whether or not their gifts were taken. The request itself is the answer, even
        // for keys that matched nothing.
        TMailbox::Of(player).All.removeIf([&](const TMailLetter& letter) {
            return letter.Type == request.Type && request.Keys.contains(letter.SortIndex);
        });
        return request;
    });
    On(answers, MailTake, TakeAttachments);
}
