/*
 * Lets the player write a problem report that leaves as a letter through TProcessorMail, addressed
 * to STRING_Masters. SkinDispatch fixes the shown recipient, MountPerform resets the two input
 * fields, and ButtonOnSend checks the text, sends it and closes the window.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorBugCommit.h"

#include "Logics/Mails/MailPackets.h"
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"
#include "Resources/Constants/CONST_SERVICE.h"
#include "Resources/Strings/STRING_BUGCOMMIT.h"

using namespace STRING_BUGCOMMIT;

void TProcessorBugCommit::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_Swf_BugCommit, u"MC_BugCommit"_s);
}

void TProcessorBugCommit::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_To"_s)->SetText(STRING_Masters);
    skin.Input(u"TF_Subject"_s, FSubject);
    skin.Input(u"TF_Detail"_s, FDetail);
    skin.Button<&TProcessorBugCommit::ButtonOnSend>(u"Btn_Send"_s);
    skin.Button<&TProcessorBugCommit::ProcessorClose>(u"Btn_Close"_s);
}

void TProcessorBugCommit::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Subject and text start afresh at each mounting, so nothing of an earlier report is left
    // over.
    FSubject->SetText(STRING_Subject);
    FDetail->SetText({});
}

// It goes out like any other letter, and nobody waits for it here.
void TProcessorBugCommit::ButtonOnSend() {
    // Spaces and line breaks alone count as empty. The window then stays open with what was typed.
    if (FDetail->Text().trimmed().isEmpty()) return EffectGenerateText(STRING_Empty);
    if (const auto mail = Feature<TProcessorMail>())
        mail->SendMail({STRING_Masters, FSubject->Text(), FDetail->Text()});
    // Each line of the text becomes a notice of its own: two lines joined by one line break give
    // two notices.
    for (const QString& line : QString(STRING_BugCommitSuccess).split(u'\n')) EffectGenerateText(line);
    ProcessorClose();
}
