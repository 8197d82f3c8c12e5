/*
 * Declares the mail window, which shows either box as a list and one letter beside it. The Button
 * methods start an action, and most of them pass keys on to methods that work alike for the ticked
 * rows and for the open letter. Such an action has two halves: AskDelete asks the player before
 * Delete asks the server, and Receive sends the request whose answer Received applies.
 */
#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Foundation/Common/Integer/UInt64.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TDigest;
class TMail;
struct TMailLetter;
struct TMailSend;

// The player's mails: a list of one box, and beside it the one that is read or written.
class TProcessorMail : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Rows = 8, CAPACITY_Attachments = 5;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    void SetWriteMail(const TDigest& addressee); // opened next, it has a letter to him begun
    void SendMail(const TMailSend& mail);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    // The values are also the numbers in the names of the skin's tabs, so the order matters.
    enum { TAB_Inbox, TAB_Sent, TAB_Count };
    enum TMode { MODE_Read, MODE_Write };
    // One line of the list. Key ties it to its mail and is current only while the line shows.
    struct TRow {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Name, Subject, Date;
        Ptr<DisplayNode> New, Attachment, Chosen;
        UInt64 Key;
    };

    quint32 Box() const;
    Ptr<TMail> Shown() const; // in the detail view
    void UpdateList();
    void UpdateDetail();
    void OpenDetail(TMode mode, const UInt64& key = UInt64());
    void CloseDetail();
    void CheckNewMail();

    void TabOnSwitch();
    void RowOnClick(const Event& event);
    void ButtonOnWrite() { OpenDetail(MODE_Write); }
    void ButtonOnAnswer();
    void ButtonOnSend();
    void ButtonOnDelete() { AskDelete(FChosen); }
    void ButtonOnDeleteShown() { AskDelete({FShownKey}); }
    void ButtonOnReceive();
    void ButtonOnReceiveShown() { Receive({FShownKey}); }
    // sent runs once the letter is in the sent box. The caller can add to the question that is
    // returned.
    TQuestions::TAsked& Send(const TMailSend& mail, const std::function<void()>& sent);
    void AskDelete(const QList<UInt64>& keys);
    void Delete(const QList<UInt64>& keys);
    void Receive(const QList<UInt64>& keys); // their attachments
    void Received(const QList<UInt64>& letters);
    QList<UInt64> WithAttachments(const QList<UInt64>& keys) const;

    void PacketPerform_SC_InitDataRep(TPacket& packet);
    void PacketPerform_SC_MailRecNtf(TPacket& packet);
    void AddMail(const TMailLetter& letter, quint32 box);

    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    Ptr<DisplayNode> FEmpty;
    TRow FRows[CAPACITY_Rows];
    QList<UInt64> FChosen; // of those that show
    TUIButton FDelete, FReceive, FSend;

    Ptr<TimelineClip> FDetail, FReadForm, FWriteForm, FPaper;
    Ptr<TextField> FParty, FSubject, FText, FTo, FNewSubject, FNewText;
    Ref<TUIShowItem> FAttachments;
    Ref<TUIPage> FItemsPage;
    Ptr<TimelineClip> FItemsPager;
    TUIButton FAnswer, FReceiveShown;
    // Belongs to the box of the current tab; a default key while a letter is written.
    UInt64 FShownKey;
    // Kept from SetWriteMail until the next mount, which empties it.
    QString FAddressee; // of the letter to be begun
};
