/*
 * Sends what the player writes and keeps track of whom he whispers to. ButtonSendOnClick and
 * EditorOnKeyDown lead to SendChatMessage, which asks for consent on the loud channel, and on to
 * ChatMessageSend, which checks MaySpeak, builds the request and empties the editor. A whisper
 * partner typed by name has the identifiers 0, 0 until ProcessorInquiryCharacterIDRet brings the
 * real ones; RequestWhisper has them at once. FCurSendChannelID decides where a line goes, and
 * FWhisperChannelBefore is the way back when a name comes to nothing.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shell/Chat/ChatPackets.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_CHAT.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_CHAT;
using namespace STRING_CHAT;

void TProcessorChat::ButtonSendOnClick() {
    EditorOnKeyDown();
    FEditor->SetFocus();
}

void TProcessorChat::EditorOnKeyDown() {
    if (!FEditor->IsEmpty()) SendChatMessage();
}

// The loud channel costs gold: who may use it now is asked, until he has had enough of it.
void TProcessorChat::SendChatMessage() {
    if (FCurSendChannelID != CHANNEL_TYPE_Typhon) return ChatMessageSend();
    // Checked before the question, so that nobody agrees to pay for a line that would be refused.
    // ChatMessageSend checks again, since things can change while the window is open.
    if (!MaySpeak()) return;
    UICore()->UIStage()->SetFocus(nullptr); // the next Enter answers
    FTyphonConfirmation->Ask(0, FTyphonCostStr, [this] {
        ChatMessageSend();
        FEditor->SetFocus();
    });
}

// If not, he is told why.
bool TProcessorChat::MaySpeak() {
    // The comma operator drops the result of the output and yields false, so a refusal is told and
    // returned in one expression.
    const auto refuse = [this](const QString& why) { return SystemTextOuput(why), false; };
    const TCharacter& character = *SLogicsCore->Character();
    if (character.ChatForbidden) return refuse(STRING_Error_06);
    const bool whispers = FCurSendChannelID == CHANNEL_TYPE_Whisper;
    const bool limited =
        whispers || FCurSendChannelID == CHANNEL_TYPE_World || FCurSendChannelID == CHANNEL_TYPE_Typhon;
    const auto row = FindRow<TChannelChet>(FCurSendChannelID);
    // LevelAnalog is the highest level still shut out: with 20, a character of level 20 is refused
    // and told 21, and one of level 21 passes. Without a row the limit is 0.
    const quint32 limit = limited && row ? quint32(row->LevelAnalog) : 0;
    if (limited && character.GetMainLevel() <= limit)
        return refuse(FORMAT_ChannelWorldLimit.Arg(limit + 1, FChannelMenu->GetCurChannelName()));
    if (whispers && SLogicsCore->Friends()->IsBlocked(FChatWhisperID0, FChatWhisperID1))
        return refuse(FORMAT_Blocked.Arg(FChatWhisperName));
    // The pause between messages holds for every channel. It is tested last, so the other reasons
    // are told first.
    return !FChannelMenu->IsCooling() || refuse(STRING_Error_02);
}

void TProcessorChat::ChatMessageSend() {
    const auto message = FEditor->HyperString();
    if (message->Count() == 0) return;
    // Commands come before MaySpeak, so they work even for a tester who is forbidden to speak or
    // still cooling, and they start no cooling themselves.
    if (SParametersCore->IsDebug() && PerformCommand(*message)) return FEditor->Clear();
    if (!MaySpeak()) return;
    FChannelMenu->StartCooling();

    // Outside a whisper both targets stay 0 and Name is the player's own; a whisper puts the
    // partner's name there instead.
    TChatMessageRequest request{quint8(FCurSendChannelID), 0, 0, SLogicsCore->Character()->NickName, {}};
    if (FCurSendChannelID == CHANNEL_TYPE_Whisper) {
        // There is no partner, or the answer to his name has not come. The line stays in the
        // editor, as Clear is reached only after sending.
        if (FChatWhisperID0 == 0 && FChatWhisperID1 == 0) return SystemTextOuput(STRING_Error_03);
        request.Target0 = FChatWhisperID0;
        request.Target1 = FChatWhisperID1;
        request.Name = FChatWhisperName;
    }
    ByteBuffer body;
    TStreamizerHyperString().Streamize(body, *message);
    request.Body = body.Bytes();
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Chat_ChatInfo, request);
    // The history is saved while the line is still in the editor, so this must come before Clear.
    FEditor->SaveHistory();
    FEditor->Clear();
}

// For testers. False: it is a line like any other. What is no command is forgotten.
bool TProcessorChat::PerformCommand(THyperString& message) {
    const QString prefix = STRING_COMMON::COMMAND_Prefix_Release;
    // Element 0 must exist, which ChatMessageSend has made sure of by its count. A line whose
    // first element is not text is no command.
    auto* text = dynamic_cast<THyperStringElementText*>(message.GetElementByIndex(0).Get());
    if (!text || !text->Text().startsWith(prefix)) return false;
    // The rest has to equal the command exactly. Its text is then overwritten with the server's
    // time and shown in the player's own view, without being sent.
    if (text->Text().mid(prefix.size()) == STRING_COMMON::COMMAND_STRINGS[0]) {
        text->SetText(TUtilityDate::FormatDateChineseNew(STimingCore->ClientDate(STimingCore->GetServerTime())));
        FChatView->AddMessage(&message, FCurSendChannelID);
    }
    return true;
}

// The picture's number becomes the icon's identifier, by which TWindowChatView later looks up the
// animation.
void TProcessorChat::ExpressionOnClick(quint32 expression) {
    const auto icon = SLogicsCore->PoolHyperString()->AcquireElementIcon();
    icon->SetIDIcon(expression);
    FEditor->Add(*icon);
    FExpression->SetVisible(false);
    FEditor->SetFocus();
}

void TProcessorChat::ProcessorInventoryReveal(const TInventory& item) {
    // This looks at the tab that shows, not at the channel the line would go to.
    if (!FInitialization || CHANNELS_FILTER[FCurFilter] == CHANNEL_TYPE_Typhon) return;
    const TCharacter& character = *SLogicsCore->Character();
    const auto link = SLogicsCore->PoolHyperString()->AcquireElementLinkItem();
    link->SetText(item.Name);
    link->SetIdentifier0(item.Identifier0());
    link->SetIdentifier1(item.Identifier1());
    link->SetIDTemplate(item.IDTemplate);
    // A click on the link asks for the item by its owner as well as by its own identifier, so both
    // have to travel with it.
    link->SetRoleIdentifier0(character.Identifier0());
    link->SetRoleIdentifier1(character.Identifier1());
    link->ColorOverride(quint32(CONST_COMMON::QUALITYCOLOR_INDEX[item.Quality]));
    FEditor->Add(*link);
    FEditor->SetFocus();
}

void TProcessorChat::PopupMenuChannelSelectOnClick(qint32 entry) {
    const quint32 channel = CHANNELS_TYPE_LIST[entry];
    if (channel == CHANNEL_TYPE_Whisper) {
        // Noted before the last line of this method overwrites it, so that a cancelled, empty or
        // unknown name can lead back.
        FWhisperChannelBefore = FCurSendChannelID;
        FWhisperEditor->SetVisible(true);
        FWhisperEditor->SetFocus();
    } else {
        SwitchChannelFilterByType(channel);
        FEditor->SetFocus();
    }
    FChannelName->SetText(FChannelMenu->GetCurChannelName());
    FCurSendChannelID = channel;
}

void TProcessorChat::WhisperOnOK() {
    if (FWhisperEditor->Value().isEmpty()) {
        SetChatChannel(FWhisperChannelBefore);
        SystemTextOuput(STRING_Error_03);
        return ClearWhisper();
    }
    SetWhisper(FWhisperEditor->Value(), 0, 0); // until the answer comes
    if (const auto friends = Feature<TProcessorFriend>())
        friends->ProcessorInquiryCharacterIDByNickname(FChatWhisperName);
    FEditor->SetFocus();
}

// Only the typed name is emptied here; ClearWhisper, which would also forget the partner, is not
// called.
void TProcessorChat::WhisperOnCancel() {
    SetChatChannel(FWhisperChannelBefore);
    FWhisperEditor->SetValue({});
}

void TProcessorChat::ProcessorInquiryCharacterIDRet(quint32 identifier0, quint32 identifier1) {
    if (!FInitialization) return;
    const bool found = identifier0 != 0 || identifier1 != 0;
    // The answer carries no name, so the one stored by WhisperOnOK is used again.
    if (found) SetWhisper(FChatWhisperName, identifier0, identifier1);
    else ClearWhisper();
    if (found) ShowWhispers();
    SetChatChannel(found ? CHANNEL_TYPE_Whisper : FWhisperChannelBefore);
}

void TProcessorChat::SetWhisper(const QString& name, quint32 identifier0, quint32 identifier1) {
    FChatWhisperName = name;
    FChatWhisperID0 = identifier0;
    FChatWhisperID1 = identifier1;
}

void TProcessorChat::ClearWhisper() {
    SetWhisper({}, 0, 0);
    FWhisperEditor->SetValue({});
}

void TProcessorChat::RequestWhisper(quint32 identifier0, quint32 identifier1, const QString& name) {
    if (!FInitialization || (identifier0 == 0 && identifier1 == 0)) return;
    // If the partner is the same, his stored name stays.
    if (identifier0 != FChatWhisperID0 || identifier1 != FChatWhisperID1) SetWhisper(name, identifier0, identifier1);
    ShowWhispers();
    SetChatChannel(CHANNEL_TYPE_Whisper);
    FEditor->SetFocus();
}

// Only two tabs have what the two write to each other.
void TProcessorChat::ShowWhispers() {
    Fold(false);
    // The composite tab has the whispers too, so a player who is there is not moved.
    if (FCurFilter != qint32(CHANNEL_FILTER_TYPE_Composite)) SwitchChannelFilterByType(CHANNEL_TYPE_Whisper);
}
