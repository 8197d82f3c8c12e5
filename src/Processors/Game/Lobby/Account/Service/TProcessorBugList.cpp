/*
 * Sends a problem report made of a kind, chosen by tab, and a text. The report goes out as a
 * question, BugListSend, and the thanks and the closing are handed along as its follow-up. Another
 * button leads to the letter window instead.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorBugList.h"

#include "Processors/Game/Lobby/Account/Service/ServicePackets.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugCommit.h"
#include "Resources/Constants/CONST_SERVICE.h"

namespace {
constexpr Text STRING_SEND_SUCCESS = u"O problema foi submetido,\n a resposta será enviada para o endereço de email";
} // namespace

void TProcessorBugList::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(CONST_SERVICE::RESOURCESID_BugList, u"MC_BugList"_s);
}

void TProcessorBugList::SkinDispatch(const Skin& skin) {
    FTab = Create<TUITab>(this);
    // The clips are MC_Tab0 to MC_Tab3, and the index given here is what TabIndex returns when the
    // report is sent.
    for (int i = 0; i < TAB_COUNT; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    skin.Input(u"mc_list/TF_Report"_s, FReport);
    skin.Button<&TProcessorBugList::ButtonSendOnClick>(u"Btn_Commit"_s, FSend);
    skin.Button<&TProcessorBugList::ButtonOnLetter>(u"Btn_Letter"_s);
    skin.Button<&TProcessorBugList::ProcessorClose>(u"Btn_Cancel"_s);
}

// The kind stays as it was, the text doesn't.
void TProcessorBugList::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FReport->SetText({});
}

void TProcessorBugList::ButtonOnLetter() { Open<TProcessorBugCommit>(); }

void TProcessorBugList::ButtonSendOnClick() {
    // Tabs count from 0 and categories from 1: the first tab sends 1, the last sends 4.
    const TBugReport report{quint32(FTab->TabIndex()) + 1, FReport->Text()};
    // Handed to Ask and not run here, so the window and its text stay as they are until it is
    // called.
    const auto sent = [this] {
        EffectGenerateText(STRING_SEND_SUCCESS);
        ProcessorClose();
    };
    FQuestions.Ask(BugListSend, report, sent).Rests(FSend);
}
