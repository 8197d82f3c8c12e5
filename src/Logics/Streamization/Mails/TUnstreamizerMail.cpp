/*
 * Decodes mails in two steps: the wire data goes into a letter, and Fill carries the letter over
 * to a pooled mail.
 */
#include "Logics/Streamization/Mails/TUnstreamizerMail.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/TLogicsCore.h"

void TUnstreamizerMail::Unstreamize(ByteBuffer& stream, TMail& mail) {
    TMailLetter letter;
    Wire<TMailLetter>::Read(stream, letter);
    Fill(letter, mail);
}

void TUnstreamizerMail::Fill(const TMailLetter& letter, TMail& mail) {
    static_cast<TMailText&>(mail) = letter;
    // Parallel lists: the same index in both belongs to one attachment, so they must grow
    // together.
    QList<quint32> templates, quantities;
    for (const TMailItem& item : letter.Items) {
        templates += item.Template;
        quantities += item.Quantity;
    }
    mail.AccessoryInventories = RowItems::Make(templates, quantities);
}

void TUnstreamizerMails::Unstreamize(ByteBuffer& stream, TMails& mails) {
    mails.Clear();
    // The unsigned 16-bit count is widened to a signed 32-bit one, which keeps counts above 32767
    // positive.
    for (qint32 left = stream.Read<quint16>(); left > 0; --left) {
        const auto mail = SLogicsCore->PoolMail()->AcquireMail();
        TUnstreamizerMail().Unstreamize(stream, *mail);
        mails.Add(mail);
    }
}
