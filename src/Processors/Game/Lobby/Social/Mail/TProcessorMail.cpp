/*
 * Runs the mail window over the mail collection of SLogicsCore: a paged list of one box, and a
 * detail pane where a letter is read or written. Answers and packets change that collection first;
 * UpdateList, UpdateDetail and CheckNewMail then redraw from it. The window keeps keys rather than
 * mails: FChosen for the ticked rows, FShownKey for the open letter. A key is looked up together
 * with a box, which Box takes from the current tab.
 */
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TDigest.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/Mails/MailPackets.h"
#include "Logics/Mails/TMails.h"
#include "Logics/Streamization/Mails/TUnstreamizerMail.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_MAIL.h"

#include <QDateTime>

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_MAIL;

namespace {
constexpr quint32 RESOURCESID_SWF_MAIL = 0x07000000 + CONST_MODULES::MODULE_Mail;
constexpr double FADE_Step = 0.1; // for each frame
constexpr double WIDTH_List = 520, WIDTH_Both = 880, HEIGHT_Window = 480;
constexpr double HEIGHT_Paper = 198, HEIGHT_Text = 172, HEIGHT_Items = 100; // of a letter, and what is attached to it
// With seven kinds, five are named and the last line says that there are two more.
constexpr int KINDS_Told = 5; // of what was attached: more would cover the stage

bool HasAttachment(const TMail& mail) { return mail.AccessoryInventories.Count() > 0 || !mail.AccessoryList.isEmpty(); }

// Everything that is attached, also what is no item.
TInventories Attachments(const TMail& mail) {
    TInventories items;
    const auto add = [&](const TInventories& more) {
        for (qint32 i = 0; i < more.Count(); ++i) items.Add(more.At(i).Get());
    };
    QList<TFixedAward> others;
    // The two lists run in parallel. Where the list of numbers is shorter, value(i) gives 0
    // instead of reading past its end.
    for (qsizetype i = 0; i < mail.AccessoryList.size(); ++i)
        others += TFixedAward{0, mail.AccessoryList[i], mail.AccessoryNumList.value(i)};
    // The real items come first, then the rows made for the rest; the pages of the detail follow
    // this order.
    add(mail.AccessoryInventories);
    add(RowItems::Make(others));
    return items;
}
} // namespace

void TProcessorMail::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Mail);
    SetLooks(RESOURCESID_SWF_MAIL, u"MC_Mail"_s);
}

void TProcessorMail::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorMail;
    FPacketRoutines.Register<&T::PacketPerform_SC_InitDataRep>(PACKETID_SC_Mail_InitDataRep, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_MailRecNtf>(PACKETID_SC_Mail_MailRecNtf, this);
}

void TProcessorMail::SkinDispatch(const Skin& skin) {
    using T = TProcessorMail;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < TAB_Count; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = [this](qint32) { TabOnSwitch(); };
    for (int i = 0; i < CAPACITY_Rows; ++i) {
        TRow& row = FRows[i];
        skin.Part(u"MC_Row_%1"_s.arg(i), row.Clip);
        const Skin part = skin.In(u"MC_Row_"_s, i);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Subject"_s, row.Subject);
        part.Text(u"TF_Date"_s, row.Date);
        part.Part(u"MC_New"_s, row.New);
        part.Part(u"MC_Attachment"_s, row.Attachment);
        // The mark lies within MC_Choice, the area by which RowOnClick tells choosing from
        // opening.
        part.Part(u"MC_Choice/MC_Selected"_s, row.Chosen);
        row.Clip->On<&T::RowOnClick>(Pointer::Click, this);
    }
    skin.Part(u"MC_Empty"_s, FEmpty);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/BTN_Left"_s), skin.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Rows);
    // Turning the page also drops the choice made on the page before, since UpdateList keeps only
    // keys of rows that show.
    FPage->OnChangePage = [this](qint32) { UpdateList(); };
    skin.Button<&T::ButtonOnWrite>(u"BTN_Write"_s);
    skin.Button<&T::ButtonOnDelete>(u"BTN_Delete"_s, FDelete);
    skin.Button<&T::ButtonOnReceive>(u"BTN_Receive"_s, FReceive);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Mail);

    skin.Clip(u"MC_Detail"_s, FDetail);
    const Skin detail = skin.In(u"MC_Detail"_s);
    detail.Button<&T::CloseDetail>(u"BTN_Close"_s);
    detail.Clip(u"MC_Read"_s, FReadForm);
    detail.Clip(u"MC_Write"_s, FWriteForm);
    const Skin read = detail.In(u"MC_Read"_s), write = detail.In(u"MC_Write"_s);
    read.Text(u"TF_Party"_s, FParty);
    read.Text(u"TF_Subject"_s, FSubject);
    read.Clip(u"MC_Paper"_s, FPaper);
    read.Text(u"TF_Text"_s, FText);
    FAttachments = MakeShowItems(read.Clip(u"MC_ShowItems"_s), CAPACITY_Attachments);
    FItemsPage = Create<TUIPage>(this);
    read.Clip(u"MC_Page"_s, FItemsPager);
    FItemsPage->SetButtons(read.Button(u"MC_Page/BTN_Left"_s), read.Button(u"MC_Page/BTN_Right"_s));
    FItemsPage->SetLabelPage(read.Text(u"MC_Page/TF_Page"_s));
    FItemsPage->SetPageSize(CAPACITY_Attachments);
    FItemsPage->OnChangePage = [this](qint32) { UpdateDetail(); };
    read.Button<&T::ButtonOnAnswer>(u"BTN_Answer"_s, FAnswer);
    read.Button<&T::ButtonOnDeleteShown>(u"BTN_Delete"_s);
    read.Button<&T::ButtonOnReceiveShown>(u"BTN_Receive"_s, FReceiveShown);
    write.Input(u"TF_To"_s, FTo);
    write.Input(u"TF_Subject"_s, FNewSubject);
    write.Input(u"TF_Text"_s, FNewText);
    write.Button<&T::ButtonOnSend>(u"BTN_Send"_s, FSend);
}

void TProcessorMail::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    CloseDetail();
    if (!FAddressee.isEmpty()) {
        OpenDetail(MODE_Write);
        // OpenDetail empties the fields, so the name goes in after it. The exchange clears
        // FAddressee, so that the next mount doesn't begin a letter again.
        FTo->SetText(std::exchange(FAddressee, {}));
        FUICore->UIStage()->SetFocus(FNewSubject);
    }
    UpdateList();
}

void TProcessorMail::Unmount() {
    TProcessorLobbyWindows::Unmount();
    CheckNewMail();
}

void TProcessorMail::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Each call adds one step, so a pane that starts at 0 is opaque after about ten; min keeps
    // rounding from carrying it past 1.
    if (FDetail && FDetail->Visible() && FDetail->Alpha() < 1)
        FDetail->SetAlpha(std::min(FDetail->Alpha() + FADE_Step, 1.0));
}

void TProcessorMail::SetWriteMail(const TDigest& addressee) { FAddressee = addressee.Name; }

quint32 TProcessorMail::Box() const { return FTab->TabIndex() == TAB_Inbox ? TMail::TYPE_Inbox : TMail::TYPE_Sentbox; }

// Looked up at each call instead of being held, so a letter deleted meanwhile is noticed by its
// absence. Callers have to check for null.
Ptr<TMail> TProcessorMail::Shown() const { return SLogicsCore->Mails()->GetMailByTypeBySortIndex(Box(), FShownKey); }

void TProcessorMail::TabOnSwitch() {
    // A key has meaning only within its box. Left here, one from the other box could tick a mail
    // of this box that has the same SortIndex.
    FChosen.clear();
    CloseDetail();
    FPage->Reset();
    UpdateList();
}

void TProcessorMail::UpdateList() {
    // Mails may arrive while the window has no clip. They are in the collection by then, and
    // MountPerform draws the list later.
    if (!FClip) return;
    std::vector<Ptr<TMail>> mails;
    const auto all = SLogicsCore->Mails();
    all->Sort();
    for (qint32 i = 0; i < all->Count(); ++i)
        if (const auto mail = all->GetMailByIndex(i); mail->Type == Box()) mails.push_back(mail);
    // Comes before the loop below, which takes its bounds from the page's First and Last.
    FPage->SetTotalQuantity(qint32(mails.size()));
    FEmpty->SetVisible(mails.empty());
    const QList<UInt64> chosen = std::exchange(FChosen, {}); // what he no longer sees isn't chosen any more
    for (int i = 0; i < CAPACITY_Rows; ++i) {
        TRow& row = FRows[i];
        const qint32 index = FPage->First() + i;
        row.Clip->SetVisible(index < FPage->Last());
        // Hidden rows keep their old key and texts. With 11 mails, the second page fills rows 0 to
        // 2 with the mails 8 to 10 and hides the other five.
        if (index >= FPage->Last()) continue;
        const TMail& mail = *mails[size_t(index)];
        row.Key = mail.SortIndex;
        row.Name->SetText(mail.Name);
        row.Subject->SetText(mail.Subject);
        row.Date->SetText(QDateTime::fromSecsSinceEpoch(mail.CreatTime).toString(u"dd/MM"_s));
        row.New->SetVisible(mail.Type == TMail::TYPE_Inbox && mail.HasRead == 0);
        row.Attachment->SetVisible(HasAttachment(mail));
        row.Chosen->SetVisible(chosen.contains(mail.SortIndex));
        if (row.Chosen->Visible()) FChosen += mail.SortIndex;
    }
    FReceive->SetVisible(Box() == TMail::TYPE_Inbox);
}

// A click on the box chooses a mail, one beside it opens it.
void TProcessorMail::RowOnClick(const Event& event) {
    const auto row =
        std::ranges::find_if(FRows, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    const auto choice = row->Clip->PartAs<DisplayContainer>(u"MC_Choice"_s);
    // CurrentTarget is the row that listens, Target the node that was hit within it.
    if (!choice->Contains(dynamic_cast<const DisplayNode*>(event.Target))) return OpenDetail(MODE_Read, row->Key);
    // removeOne tells whether the key was there, so this toggles: a chosen key goes, one not yet
    // chosen is added.
    if (!FChosen.removeOne(row->Key)) FChosen += row->Key;
    row->Chosen->SetVisible(FChosen.contains(row->Key));
    Stage::Main().ClickCounts();
}

void TProcessorMail::OpenDetail(TMode mode, const UInt64& key) {
    // Only a closed pane fades in. Going from one letter straight to another leaves the alpha as
    // it is.
    if (!FDetail->Visible()) FDetail->SetAlpha(0);
    FDetail->SetVisible(true);
    ComponentBoundsCenter(FClip, WIDTH_Both, HEIGHT_Window);
    FReadForm->SetVisible(mode == MODE_Read);
    FWriteForm->SetVisible(mode == MODE_Write);
    // When a letter is begun, this is the default key, so the letter read before is no longer the
    // one shown.
    FShownKey = key;
    if (mode == MODE_Write) {
        for (TextField* field : {FTo.Get(), FNewSubject.Get(), FNewText.Get()}) field->SetText({});
        FUICore->UIStage()->SetFocus(FTo);
        return;
    }
    FItemsPage->Reset();
    const auto mail = Shown();
    // HasRead is set at once, without waiting for an answer, so opening the letter again sends
    // nothing. The list is redrawn to take the mark of a new mail off its row.
    if (mail && mail->Type == TMail::TYPE_Inbox && mail->HasRead == 0) {
        SNetworkCore->PacketSend(PACKETID_CS_Mail_FirstReadMailReq, TMailRead{TMail::TYPE_Inbox, key});
        mail->HasRead = 1;
        UpdateList();
    }
    UpdateDetail();
    CheckNewMail();
}

void TProcessorMail::CloseDetail() {
    // Only hides the pane. FShownKey keeps its value, which is why UpdateDetail goes by what is
    // visible and not by the key.
    FDetail->SetVisible(false);
    ComponentBoundsCenter(FClip, WIDTH_List, HEIGHT_Window);
}

void TProcessorMail::UpdateDetail() {
    // Callers needn't know what is open: without a letter being read this does nothing, and one
    // being written isn't disturbed.
    if (!FClip || !FDetail->Visible() || !FReadForm->Visible()) return;
    const auto mail = Shown();
    if (!mail) return CloseDetail(); // it was deleted
    const bool received = mail->Type == TMail::TYPE_Inbox;
    FParty->SetText((received ? FORMAT_From : FORMAT_To).Arg(mail->Name));
    FSubject->SetText(mail->Subject);
    FText->SetText(mail->Detail);
    const TInventories items = Attachments(*mail);
    // Without attachments the paper and its text take over their space: the paper is 298 high
    // instead of 198, the text 272 instead of 172.
    const double free = items.Count() > 0 ? 0 : HEIGHT_Items;
    FPaper->SetHeight(HEIGHT_Paper + free);
    FText->SetHeight(HEIGHT_Text + free);
    FItemsPage->SetTotalQuantity(items.Count());
    FItemsPager->SetVisible(FItemsPage->TotalPage() > 1);
    TInventories shown;
    // Of seven items, the first page shows 0 to 4 and the second 5 and 6. The total set above must
    // be that of this letter, or the range could reach past its items.
    for (qint32 i = FItemsPage->First(); i < FItemsPage->Last(); ++i) shown.Add(items.At(i).Get());
    FAttachments->UpdateUI(shown);
    FAnswer->SetVisible(received);
    // A sent letter shows its attachments as well, but only a received one offers to take them.
    FReceiveShown->SetVisible(received && HasAttachment(*mail));
}

void TProcessorMail::CheckNewMail() {
    // Stops at the first unread letter of the inbox. It has to run after each change to HasRead or
    // to the inbox, since the icon keeps what it was last told; sent letters don't count.
    const auto mails = SLogicsCore->Mails();
    bool unread = false;
    for (qint32 i = 0; i < mails->Count() && !unread; ++i)
        unread = mails->GetMailByIndex(i)->Type == TMail::TYPE_Inbox && mails->GetMailByIndex(i)->HasRead == 0;
    ProcessorOnCheckIconStatus(POSITION_Function, TYPE_Function_Mail, unread);
}

void TProcessorMail::ButtonOnAnswer() {
    // Fetched before OpenDetail, which replaces FShownKey and empties the fields; they are filled
    // afterwards for the same reason.
    const auto mail = Shown();
    OpenDetail(MODE_Write);
    if (!mail) return;
    FTo->SetText(mail->Name);
    FNewSubject->SetText(SubjectOfAnswer(mail->Subject));
    FUICore->UIStage()->SetFocus(FNewText);
}

void TProcessorMail::ButtonOnSend() {
    // Only the addressee is required. An empty subject or text is sent as it is.
    if (FTo->Text().isEmpty()) return EffectGenerateText(STRING_NoName);
    const TMailSend mail{FTo->Text(), FNewSubject->Text(), FNewText->Text()};
    // The closure holds a copy of the letter as it was sent. The pane closes only if the form
    // still has the same text, so another letter begun before the answer stays open.
    const auto sent = [=, this] { // he may have begun another one
        if (FWriteForm->Visible() && FNewText->Text() == mail.Detail) CloseDetail();
    };
    Send(mail, sent).Rests(FSend);
}

void TProcessorMail::SendMail(const TMailSend& mail) {
    // This letter didn't come from the form, so there is nothing to close once it is sent.
    Send(mail, [] {});
}

TQuestions::TAsked& TProcessorMail::Send(const TMailSend& mail, const std::function<void()>& sent) {
    // The sent box gets the letter that the answer brings, not the fields as they were typed, and
    // has it before the callback runs.
    return FQuestions.Ask(MailSend, mail, [=, this](const TMailLetter& letter) {
        AddMail(letter, TMail::TYPE_Sentbox);
        sent();
    });
}

void TProcessorMail::AskDelete(const QList<UInt64>& keys) {
    if (keys.isEmpty()) return EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::Mail_No_Mail));
    QString question = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::Mail_Delete_Mail);
    // WithAttachments finds letters of the inbox only, so deleting sent ones never brings this
    // warning.
    if (!WithAttachments(keys).isEmpty()) question += STRING_LosesAttachments;
    // The keys are copied into the question, so ticking other rows while it is open doesn't change
    // what is deleted.
    Ask(question, [=, this] { Delete(keys); });
}

void TProcessorMail::Delete(const QList<UInt64>& keys) {
    TMailDelete request;
    request.Type = quint8(Box());
    request.Keys = keys;
    // The box is taken from what was deleted and not from Box(), because the tab may have changed
    // since the request. A key whose mail is already gone is skipped.
    const auto gone = [this](const TMailDelete& deleted) {
        const auto mails = SLogicsCore->Mails();
        for (const UInt64& key : deleted.Keys)
            if (const auto mail = mails->GetMailByTypeBySortIndex(deleted.Type, key)) mails->Delete(mail.Get());
        CheckNewMail();
        // Redrawing the list also takes the deleted keys out of FChosen, and UpdateDetail closes
        // the pane if its letter was among them.
        UpdateList();
        UpdateDetail();
    };
    FQuestions.Ask(MailDelete, request, gone).Rests(FDelete);
}

// Keeps the order of the keys and leaves out those without a mail or without attachments. While
// the sent box shows, the result is empty, even if a key also occurs in the inbox.
QList<UInt64> TProcessorMail::WithAttachments(const QList<UInt64>& keys) const {
    QList<UInt64> with;
    for (const UInt64& key : keys)
        if (const auto mail = SLogicsCore->Mails()->GetMailByTypeBySortIndex(TMail::TYPE_Inbox, key);
            mail && Box() == TMail::TYPE_Inbox && HasAttachment(*mail))
            with += key;
    return with;
}

// Who chose none wants those of all letters.
void TProcessorMail::ButtonOnReceive() {
    // FChosen covers the visible page only, whereas the loop takes the letters of all pages.
    // Receive sorts out those without attachments.
    QList<UInt64> keys = FChosen;
    if (keys.isEmpty())
        for (const TMail* mail : *SLogicsCore->Mails())
            if (mail->Type == TMail::TYPE_Inbox) keys += mail->SortIndex;
    Receive(keys);
}

void TProcessorMail::Receive(const QList<UInt64>& keys) {
    const QList<UInt64> letters = WithAttachments(keys);
    if (letters.isEmpty())
        return EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::Mail_Null_Accessory));
    // Received redraws the list but not the pane, which would go on showing what has been taken.
    CloseDetail();
    FQuestions.Ask(MailTake, {letters}, [=, this] { Received(letters); }).Rests(FReceive);
}

void TProcessorMail::Received(const QList<UInt64>& letters) {
    QMap<QString, qint32> attached;
    for (const UInt64& key : letters) {
        const auto mail = SLogicsCore->Mails()->GetMailByTypeBySortIndex(TMail::TYPE_Inbox, key);
        if (!mail) continue;
        // Must come before the clearing below, which empties what Attachments reads. Amounts add
        // up by name over all letters: 3 in one and 4 of the same in another are told as 7.
        for (const auto& item : Attachments(*mail)) attached[item->Name] += qint32(item->Quantity);
        mail->AccessoryInventories.Clear();
        mail->ClearNoIconAccessory();
        // A letter counts as read once its attachments are taken, even if it was never opened.
        mail->HasRead = 1;
    }
    QStringList kinds;
    for (const auto& [name, count] : attached.asKeyValueRange()) kinds += u"%1*%2"_s.arg(name).arg(count);
    if (const auto more = kinds.size() - KINDS_Told; more > 0)
        kinds = kinds.first(KINDS_Told) << FORMAT_More.Arg(more);
    // Put in front only after the cut, so that the heading isn't counted among the five kinds.
    kinds.prepend(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::Mail_Get_Success));
    EffectGenerateText(kinds.join(u'\n'));
    FChosen.clear();
    CheckNewMail();
    UpdateList();
}

void TProcessorMail::PacketPerform_SC_InitDataRep(TPacket& packet) {
    if (!Succeeded(packet)) return;
    TUnstreamizerMails().Unstreamize(packet.Data(), *SLogicsCore->Mails());
    CheckNewMail();
    // Both return at once while the window has no clip, so this packet may come before it is first
    // opened.
    UpdateList();
    UpdateDetail();
}

// Received and sent letters arrive in the same form, so the caller says which box this one belongs
// to.
void TProcessorMail::AddMail(const TMailLetter& letter, quint32 box) {
    const auto mail = SLogicsCore->PoolMail()->AcquireMail();
    TUnstreamizerMail().Fill(letter, *mail);
    mail->Type = box;
    SLogicsCore->Mails()->Add(mail);
    UpdateList();
}

void TProcessorMail::PacketPerform_SC_MailRecNtf(TPacket& packet) {
    if (!Succeeded(packet)) return;
    AddMail(packet.Read<TMailLetter>(), TMail::TYPE_Inbox);
    // Needed here but not after sending, since only letters of the inbox can light the icon.
    CheckNewMail();
}
