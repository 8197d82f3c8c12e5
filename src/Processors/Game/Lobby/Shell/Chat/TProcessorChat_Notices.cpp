/*
 * Brings announcements to the player and answers clicks on the links inside messages.
 * LogicsPerfom_ActivityNotice compares the server's clock with the rows in FPostBins and hands a
 * due one to PostSystemMsg, which spreads it over chat view, banner and notice board. A clicked
 * link goes to HyperStringOnClick, which branches on the element's type; for a character it fills
 * FCharacterDigest and opens a menu. The menu's entries and the friend or blacklist request read
 * that same digest, so it has to keep the clicked character until they are done.
 */
#include "Externals/TExternalCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_POST.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_CHAT.h"

#include <QClipboard>
#include <QGuiApplication>

using namespace CONST_CHAT;
using namespace CONST_FRIEND;
using namespace STRING_CHAT;

namespace {
constexpr quint32 TIME_Pause = 60; // seconds, so that an announcement comes once in its minute
constexpr Text ToBanner = u"6", ToBoard = u"7";

// Wraps plain text in a message of one element. Colour 0 leaves the element's colour alone;
// another value gets full alpha, so 0xFF8000 becomes 0xFFFF8000.
Ref<THyperString> TextMessage(const QString& text, quint32 color = 0) {
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    const auto element = SLogicsCore->PoolHyperString()->AcquireElementText();
    element->SetText(text);
    if (color != 0) element->ColorOverride(0xFF000000 | color);
    message->Add(element);
    return message;
}
} // namespace

// Announcements.

void TProcessorChat::LogicsPerfom_ActivityNotice() {
    const quint32 now = STimingCore->GetServerTime();
    // While FRunTimes is set nothing is looked up. A row found at 12:30:00 blocks until 12:31:01,
    // the first second past FStartTime + 60, when its minute is over. The call that lifts the
    // block still returns.
    if (FRunTimes) {
        if (now > FStartTime + TIME_Pause) FRunTimes = false;
        return;
    }
    FStartTime = now;
    if (FPostBins.isEmpty()) return;
    const Calendar time = STimingCore->ClientDate(now);
    // Time must equal hour and minute exactly, as {12, 30}. Of two rows for one minute only the
    // first is found.
    const auto due = std::ranges::find(FPostBins, QList<qint32>{time.Hour(), time.Minute()}, &TPost::Time);
    if (due == FPostBins.end()) return;
    FRunTimes = true;
    if (std::exchange(FPost, *due) != *due)
        PostSystemMsg(TextMessage(FPost->TemplateTaskFront, FPost->TextColor), FPost);
}

void TProcessorChat::PostSystemMsg(THyperString* message, const TPost* post) {
    if (!FInitialization) return;
    // The board has a label of its own, and the message belongs to the view from now on.
    const Ref<THyperString> notice = SLogicsCore->PoolHyperString()->AcquireHyperString();
    // Import works on the message itself, so the elements are collected for the board first; later
    // they would bring the chat's label along.
    for (qint32 i = 0; i < message->Count(); ++i) notice->Add(message->GetElementByIndex(i));

    const quint32 channel = post ? post->Channel : CHANNEL_TYPE_SystemOne;
    Import(nullptr, *message, channel);
    // A SystemOne message is filed under World, and the view's first tab gets it as well.
    FChatView->AddMessage(message, channel == CHANNEL_TYPE_SystemOne ? CHANNEL_TYPE_World : channel);
    if ((!post || post->ShowChannels.contains(ToBanner))) SLobbyNews->Marquee.Tell(message);
    if (notice->Count() == 0 || !post) return;
    // A SystemThree row goes to the board whatever ShowChannels holds; a row of another channel
    // needs ToBoard there. One that lists only 6 reaches chat and banner, and stops here.
    if (channel != CHANNEL_TYPE_SystemThree && !post->ShowChannels.contains(ToBoard)) return;
    Import(nullptr, *notice, CHANNEL_TYPE_SystemThree);
    FNotice->Add(notice);
}

void TProcessorChat::ProcessorAntiAddiction() {
    if (!FInitialization) return;
    QString text = STRING_Tip;
    // The text separates its pieces with a written backslash and r, two characters. Each piece
    // gets a real carriage return, an indent and a semicolon: pieces a and b become two indented
    // lines, "a;" and "b;", under the tip.
    for (const QString& piece : TUtilityString::GetText(CONST_SYSTEMLANGUAGE::ANTIADDICTION_Prompt).split(u"\\r"_s))
        text += u"\r          "_s + piece + u';';
    const auto message = TextMessage(text);
    Import(nullptr, *message, CHANNEL_TYPE_SystemOne);
    FChatView->AddMessage(message, FCurSendChannelID);
}

// Links.

void TProcessorChat::HyperStringOnClick(THyperStringElement* element) {
    if (auto* character = dynamic_cast<THyperStringElementLinkCharacter*>(element)) {
        const TCharacter& own = *SLogicsCore->Character();
        FCharacterDigest->Name = character->Text();
        // The player's own name opens no menu. Both halves of the identifier must match for it to
        // be his.
        if (character->Identifier0() == own.Identifier0() && character->Identifier1() == own.Identifier1()) return;
        FCharacterDigest->Coerce(character->Identifier0(), character->Identifier1());
        ShowCharacterMenu();
    } else if (auto* address = dynamic_cast<THyperStringElementLinkURL*>(element)) {
        SExternalCore->NavigateToUrl(address->HyperlinkAddress());
    } else if (auto* item = dynamic_cast<THyperStringElementLinkItem*>(element)) {
        if (const auto inspector = Feature<TProcessorInspector>())
            inspector->RequestInventoryInfor(item->RoleIdentifier0(), item->RoleIdentifier1(), item->Identifier0(),
                                             item->Identifier1(), item->IDTemplate());
    } else if (auto* hero = dynamic_cast<THyperStringElementLinkHero*>(element)) {
        if (const auto inspector = Feature<TProcessorInspector>())
            inspector->RequestShowHeroDescription(hero->IDTemplate());
    } else if (auto* event = dynamic_cast<THyperStringElementLinkEvent*>(element)) {
        FollowEvent(*event);
    }
}

// Turns an event link into a jump to the matching position, from the main city only; elsewhere the
// player just gets a text.
void TProcessorChat::FollowEvent(const THyperStringElementLinkEvent& link) {
    if (SLogicsCore->Character()->RoleSencePosition != CONST_COMMON::SCENEPOSITION_MAINCITY)
        return EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::ChatChannel_01));
    // TYPES and POSITIONS run in parallel: i picks the position, the matching pair the type. The
    // event's last decimal digit is dropped, so 1203 and 1207 both look for 120. The first match
    // wins; without one the jump goes to 0, 0 with the tag.
    for (size_t i = 0; i < std::size(CONST_POST::TYPES); ++i)
        for (const auto& [event, type] : CONST_POST::TYPES[i])
            if (event == link.EventID() / 10) return GotoShortcut(CONST_POST::POSITIONS[i], type, qint32(link.Tag()));
    GotoShortcut(0, 0, qint32(link.Tag()));
}

// Beside the pointer, and above the line that he may want to write in.
void TProcessorChat::ShowCharacterMenu() {
    const QPointF pointer = PointerPosition();
    const double height = FCharacterMenu->Height();
    // With the pointer at 150 and a menu 100 high, y starts at 140; 140 + 100 + 30 is more than
    // 206, so a third comes off (107), then a quarter (82). If the channel button is at 180, the
    // menu ends up at 80, just above it.
    qint32 y = qint32(pointer.y()) - 10;
    if (y + height + 30 > SIZE_HEIGHT_Chat) y -= qint32(height / 3);
    if (y > 0) y -= qint32(height / 4);
    FCharacterMenu->Move(pointer.x() + 30, std::min(double(y), FChannelSelect->Y() - height));
    FCharacterMenu->SetVisible(true);
}

void TProcessorChat::PopupMenuCharacterOnClick(qint32 entry) {
    const TFriendDigest& digest = *FCharacterDigest;
    switch (entry) {
    case CHARACTER_SELECT_View:
        RequestShowHero(digest.Identifier0(), digest.Identifier1());
        break;
    case CHARACTER_SELECT_Whisper:
        ChatWhisperByDigest(digest);
        break;
    case CHARACTER_SELECT_CopyName:
        QGuiApplication::clipboard()->setText(digest.Name);
        FEditor->SetFocus();
        break;
    case CHARACTER_SELECT_Friend:
        FCharacterDigest->Tag = TYPE_Whitelist_Add;
        ProcessorInterpersonalRelationshipsByCharacter();
        break;
    case CHARACTER_SELECT_Shield:
        // Nothing is requested yet: Tag waits in the digest while the player is asked.
        FCharacterDigest->Tag = TYPE_Blacklist_Add;
        FBlacklistConfirmation->SetText(STRING_AddBlacklistPrompt02.Arg(digest.Name));
        FBlacklistConfirmation->SetVisible(true);
        break;
    }
}

// Tag must be set beforehand, for it chooses both the request and the text shown when the
// character is already listed.
void TProcessorChat::ProcessorInterpersonalRelationshipsByCharacter() {
    const TFriendDigest& digest = *FCharacterDigest;
    if (!SLogicsCore->Friends()->GetListedByIdentifier(digest.Identifier0(), digest.Identifier1())) {
        if (const auto friends = Feature<TProcessorFriend>())
            friends->ProcessorInterpersonalRelationshipsReq(digest.Tag, digest);
    } else {
        EffectGenerateText(digest.Tag == TYPE_Whitelist_Add ? STRING_AddWhitelistPrompt : STRING_AddBlacklistPrompt01);
    }
}
