/*
 * Runs the chat panel of the lobby: builds it from the loaded clip, takes in messages, and updates
 * the view, the editor and the popups once a frame. ResourcesPerform_UIRequest, UIDispatch and
 * UILocations load, build and release it in that order, and FInitialization, set in the last,
 * opens the way for messages and frame work. A message goes from ReceiveMessage through the
 * importer into the view, and some also to the banners. The tab that filters the view (FCurFilter)
 * and the channel that is written to (FCurSendChannelID) are kept apart, and can differ.
 */
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Chat/ChatPackets.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_CHAT.h"

using namespace CONST_CHAT;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;

namespace {
constexpr Text GameMaster = u"#GM01";
constexpr qint32 SIZE_MAX_ChatViewRows = 50, SIZE_MAX_ChatViewRows_Special = 35;
constexpr qint32 Raised = 115;       // above the bar at the bottom
constexpr qint32 RaisedDialogs = 30; // above the middle
constexpr qint32 X_Expression = 130, Y_Expression = 144;
// Steps of alpha per frame: the panel is there after 4 frames under the pointer, and gone after
// about 1000 without it.
constexpr double FadeIn = 0.25, FadeOut = 0.001;

// A class that is missing, or that is no container, ends in an exception here, so callers use the
// result without a check.
Ref<DisplayContainer> Make(const QString& className) {
    const auto made = TUtilityReflection::CreateDisplayObjectInstance(className);
    if (!made) throw Failure(u"No module has the class "_s + className);
    return &dynamic_cast<DisplayContainer&>(*made);
}
} // namespace

void TProcessorChat::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SetVisible(false);
    SetTakesPointer(false);
    // The guild can be heard of before the panel is built; ProcessorActivatingChannel remembers it
    // until then.
    SLobbyNews->Guild.Hear(
        this, [this](const QString& name) { ProcessorActivatingChannel(CHANNEL_TYPE_Organization, !name.isEmpty()); });
    FImporter = Create<THyperStringImporter>();
    FCharacterDigest = Create<TFriendDigest>();
    FErrors = Create<TProcessorLobbyOneLyErrorWindows>(parent, parameters);
    // Comes last, as it starts the loading, and the steps that follow use the objects made above.
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorChat::PacketRegisterRoutines() {
    TProcessorLobbyModule::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorChat::PacketPerform_SC_ChatInfo>(PACKETID_SC_Chat_ChatInfoRet, this);
    FPacketRoutines.Register<&TProcessorChat::PacketPerform_SC_ChatNotReach>(PACKETID_SC_Chat_ChatNotReach, this);
    FPacketRoutines.Register<&TProcessorChat::PacketPerform_SC_ChatWhisperEchoplex>(PACKETID_SC_Chat_WhisperEchoplex,
                                                                                    this);
}

// Nothing waits for the expressions: they show once they are there.
void TProcessorChat::ResourcesPerform_UIRequest() {
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_Chat))
        SResourcesCore->TexturesSwfChat()->LoadPrimary(RESOURCESID_Swf_CHAT);
    SResourcesCore->TexturesLobby()->LoadSecondary(CONST_LOBBY::RESOURCESID_TextureVital_Expression);
    TProcessorLobbyModule::ResourcesPerform_UIRequest();
}

void TProcessorChat::ResourcesPerform_UIDispatch() {
    FClip = Make(RESOURCE_ClassName_MC_Chat);
    FClip->SetTakesPointer(false);
    AddChild(FClip);
    ChangeChatPosition();

    const Skin skin(FClip, this);
    skin.Part(RESOURCE_Link_MC_PanelChat, FPanelChat);
    FPanelChat->SetTakesPointer(false);
    FPanelChat->SetChildrenTakePointer(false);
    // The view comes before the channels, because the handlers of the tabs reach into FEditor and
    // FChatView. The menu in turn has to be there before a channel can be chosen.
    ConstructView(skin);
    ConstructChannels(skin);
    skin.Button<&TProcessorChat::ButtonSendOnClick>(RESOURCE_Link_Btn_Btn_MessageSend);
    ConstructDialogs();

    FZoomingMax = skin.Button(RESOURCE_Link_MC_ZoomingMax);
    FZoomingMin = skin.Button(RESOURCE_Link_MC_ZoomingMin);
    // The chat starts unfolded, so the button that unfolds it is hidden. Fold keeps one of the two
    // visible from here on.
    FZoomingMax->SetVisible(false);
    for (const auto& button : {FZoomingMax, FZoomingMin}) button->OnPress<&TProcessorChat::ButtonZoomingOnClick>(this);
    skin.Button<&TProcessorChat::ButtonExpressionOnClick>(RESOURCE_Link_Btn_Expression);
    if (skin.Has(u"BTN_GM"_s)) {
        TUIButton button;
        skin.Button<&TProcessorChat::ButtonGmOnClick>(u"BTN_GM"_s, button);
        button->SetVisible(ConfigValueOrNone(CONFIGVALUE_ID_GM_VISIBLE).Truth());
    }
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorChat::ConstructView(const Skin& skin) {
    const auto substrate = Make(RESOURCE_Link_MC_ChatViewSubstrate);
    const auto scrollBar = Make(RESOURCE_Link_MC_ScrollBar);
    Skin(substrate.Get(), this).Part<DisplayContainer>(RESOURCE_Link_MC_ScrollBarMountPoint).AddChild(scrollBar);
    // Kept because the scroll bar fades together with the panel, in LogicsPerform_Background.
    FScrollBar = scrollBar.Get();
    FChatView = Create<TWindowChatView>(this, substrate.Get(), scrollBar.Get());
    FChatView->SetMaxRows(SIZE_MAX_ChatViewRows);
    FChatView->OnHyperStringClick = Bind<&TProcessorChat::HyperStringOnClick>(this);
    skin.Part<DisplayContainer>(RESOURCE_Link_MC_ChatViewMountPoint).AddChild(FChatView);

    FNotice = Create<TWindowNotice>(this);
    FNotice->SetY(FClip->Y() - FNotice->Height());
    // The notice shares the fonts and formats of the view, which therefore has to exist by now.
    FNotice->SetSheets(FChatView->FontSheet(), FChatView->FormatSheet());

    FEditor = Create<THyperEditor>(this, Make(RESOURCE_Link_MC_HyperEditorSubstrate).Get());
    FEditor->SetMaxChars(STRING_CHAT::SIZE_MAX_ChatViewChars);
    FEditor->OnKeyDown = Bind<&TProcessorChat::EditorOnKeyDown>(this);
    skin.Part<DisplayContainer>(RESOURCE_Link_MC_HyperEditorMountPoint).AddChild(FEditor);

    FExpression = Create<TWindowExpression>(this);
    FExpression->Move(X_Expression, Y_Expression);
    FExpression->OnImageClick = Bind<&TProcessorChat::ExpressionOnClick>(this);
}

// A channel without a row has no name and no limits.
void TProcessorChat::ConstructChannels(const Skin& skin) {
    for (const quint32 channel : CHANNELS_TYPE) {
        const auto found = FindRow<TChannelChet>(channel);
        FImporter->SetChannelsName(channel, found ? found->Name : QString());
        FImporter->SetChannelsColor(channel,
                                    found ? Numbers::ToUInt(Numbers::LeadingWhole(found->TextColor)) : 0xFFFFFF);
    }

    FChannelFilter = Create<TUITab>(this);
    FTabs = skin.Clip(RESOURCE_Link_MC_ChannelFilters);
    FTabs->On<&TProcessorChat::TabsOnClick>(Pointer::Click, this);
    const Skin tabs = skin.In(RESOURCE_Link_MC_ChannelFilters);
    for (qint32 i = 0; i < CHANNELS_FILTER.Count(); ++i) {
        FChannelFilter->SetTabByIndex(tabs.Clip(RESOURCE_Link_MC_Tab_ + QString::number(i)), i);
        if (const auto found = FindRow<TChannelChet>(CHANNELS_FILTER[i]))
            FChannelFilter->SetTabCaptionByIndex(found->Name, i);
    }
    FChannelFilter->OnSwitch = Bind<&TProcessorChat::TabOnSwitch>(this);

    FChannelMenu = Create<TWindowChannelSelectPopupMenu>(this);
    for (qint32 i = 0; i < CHANNELS_TYPE_LIST.Count(); ++i)
        if (const auto found = FindRow<TChannelChet>(CHANNELS_TYPE_LIST[i]))
            FChannelMenu->SetChannel(i, found->Name, found->CoolTime * 1000);
    FChannelMenu->OnSelect = Bind<&TProcessorChat::PopupMenuChannelSelectOnClick>(this);

    skin.Button<&TProcessorChat::ButtonChannelOnClick>(RESOURCE_Link_Btn_ChannelSelect, FChannelSelect);
    FChannelName = skin.In(RESOURCE_Link_Btn_ChannelSelect).Text(RESOURCE_Link_TF_ChannelName);

    // Needs both the menu and the caption: without the menu SetChatChannel returns at once, and it
    // writes the channel's name into FChannelName.
    SetChatChannel(CHANNEL_TYPE_World);
    if (SLogicsCore->Character()->Country > 0) FActivated.insert(CHANNEL_TYPE_Country);
    for (const quint32 channel : {CHANNEL_TYPE_Organization, CHANNEL_TYPE_Team, CHANNEL_TYPE_Country})
        ProcessorActivatingChannel(channel, FActivated.contains(channel)); // it may have been said already
}

void TProcessorChat::ConstructDialogs() {
    FCharacterMenu =
        Create<TWindowPopupMenu>(this, RESOURCE_ClassName_MC_PopupMenuCharacterList, CAPACITY_CharacterSelect);
    FCharacterMenu->OnSelect = Bind<&TProcessorChat::PopupMenuCharacterOnClick>(this);

    const auto centre = [](TUIWindow& window) {
        // Centred within the chat, then raised: a window 100 high in a chat 300 high would stand
        // at 100 - 30 = 70.
        window.Move((SIZE_WIDTH_Chat - window.WindowWidth()) / 2,
                    (SIZE_HEIGHT_Chat - window.WindowHeight()) / 2 - RaisedDialogs);
    };
    FBlacklistConfirmation = Create<TUIWindowConfirmation>(this);
    FBlacklistConfirmation->OnOK = [this](auto*) { ProcessorInterpersonalRelationshipsByCharacter(); };
    centre(*FBlacklistConfirmation);
    TUtilityUIWindow::SetupWindowConfirmation(FBlacklistConfirmation);

    FWhisperEditor = Create<TUIWindowEditorString>(this);
    FWhisperEditor->SetEditorCaption(STRING_CHAT::STRING_WhisperTitle);
    FWhisperEditor->SetEditorLabel(STRING_CHAT::STRING_WhisperLabel);
    FWhisperEditor->OnOK = [this](auto*) { WhisperOnOK(); };
    FWhisperEditor->OnCancel = [this](auto*) { WhisperOnCancel(); };
    centre(*FWhisperEditor);
    TUtilityUIWindow::SetupWindowEditorString(FWhisperEditor);

    FTyphonConfirmation = Create<TUIConfirmOnce>(Parent());
    FTyphonConfirmation->Perform_UIDispatch();
    FTyphonConfirmation->Centre(RaisedDialogs);
    FTyphonCostStr = TUtilityString::Format(SYSTEMLANUAGE_ID_TyphonCost, Configured(CONFIGVALUE_ID_TyphonCost));
}

void TProcessorChat::ResourcesPerform_UILocations() {
    FUICore->UIStage()->On<&TProcessorChat::StageOnUp>(Pointer::Up, this);
    // Takes only the posts whose Time has exactly two parts; others are left out of FPostBins.
    for (const TPost* post : AllRows<TPost>())
        if (post->Time.size() == 2) FPostBins += post;
    FStartTime = STimingCore->GetServerTime();
    // From here on messages are taken and frames do their work, so whatever those use has to be
    // built by now.
    FInitialization = true;
    TProcessorLobbyModule::ResourcesPerform_UILocations();
}

void TProcessorChat::ProcessorResize() {
    if (FClip) ChangeChatPosition();
}

// Sits at the left edge, measured from the bottom of the stage. For a stage 900 high and a chat
// 200 high, y is 585 in mode 0 and 700 in another mode. ProcessorResize passes no mode, so a
// resize brings back the raised place.
void TProcessorChat::ChangeChatPosition(qint32 mode) {
    Move(1, double(FUICore->StageHeight()) - SIZE_HEIGHT_Chat - (mode ? 0 : Raised));
}

void TProcessorChat::SetChatOptions(const TChatOptions& options) { SetVisible(options.ChatStatus != MODE_Hidden); }

// Channels.

void TProcessorChat::ProcessorActivatingChannel(quint32 channel, bool enabled) {
    // Recorded before the check for the menu, so that news from before the panel is built is not
    // lost: ConstructChannels applies the set later. A channel may have a tab, an entry in the
    // menu, both or neither.
    if (enabled) FActivated.insert(channel);
    else FActivated.remove(channel);
    if (!FChannelMenu) return;
    const int tab = CHANNELS_FILTER.IndexOf(channel), entry = CHANNELS_TYPE_LIST.IndexOf(channel);
    if (tab >= 0) FChannelFilter->SetTabEnabledByIndex(tab, enabled);
    if (entry >= 0) FChannelMenu->SetUsable(entry, enabled);
}

// A channel that isn't in the menu changes nothing, so a tab that can't be written to leaves the
// player on his former channel. For whispers the caption shows the partner's name, if there is
// one.
void TProcessorChat::SetChatChannel(quint32 channel) {
    const int entry = CHANNELS_TYPE_LIST.IndexOf(channel);
    if (entry < 0 || !FChannelMenu) return;
    FCurSendChannelID = channel;
    FChannelMenu->SetCurChannelIndex(entry);
    const bool named = channel == CHANNEL_TYPE_Whisper && !FChatWhisperName.isEmpty();
    FChannelName->SetText(named ? FChatWhisperName : FChannelMenu->GetCurChannelName());
}

// The tab has to be a valid index into CHANNELS_FILTER. On the Typhon tab the constant for rows
// serves as the limit of characters: 35 may be typed there.
void TProcessorChat::SetFilter(qint32 tab) {
    FCurFilter = tab;
    FChannelFilter->StopTabShowGlowByIndex(tab);
    FEditor->SetMaxChars(CHANNELS_FILTER[tab] == CHANNEL_TYPE_Typhon ? SIZE_MAX_ChatViewRows_Special
                                                                     : STRING_CHAT::SIZE_MAX_ChatViewChars);
    FChatView->SetChannelSketcherByIndex(tab);
}

void TProcessorChat::TabOnSwitch(qint32 tab) {
    SetFilter(tab);
    SetChatChannel(CHANNELS_FILTER[tab]);
}

// Also on the one that he has picked already: a folded chat opens with it.
void TProcessorChat::TabsOnClick() {
    Fold(false);
    FEditor->SetFocus();
}

// Changes what is shown but, unlike TabOnSwitch, makes no call of its own to set the channel that
// is written to. The channel must have a tab, since the index goes on to SetFilter unchecked.
void TProcessorChat::SwitchChannelFilterByType(quint32 channel) {
    const int tab = CHANNELS_FILTER.IndexOf(channel);
    FChannelFilter->SetTabIndex(tab);
    SetFilter(tab);
}

// What arrives. Before the panel is there, nobody could read it.

void TProcessorChat::Import(ByteBuffer* stream, THyperString& message, quint32 channel,
                            const THyperStringImporter::TSender& sender, qint32 whisperMode) {
    // For a channel not listed here the stream stays unread and the message as it was.
    // ReceiveMessage imports Typhon messages itself, with their sender, and doesn't come here with
    // them.
    switch (channel) {
    case CHANNEL_TYPE_World:
    case CHANNEL_TYPE_Country:
    case CHANNEL_TYPE_Organization:
    case CHANNEL_TYPE_Team:
        return FImporter->ImportAsUniversalChannel(stream, message, channel, sender);
    case CHANNEL_TYPE_Whisper:
        return FImporter->ImportAsWhisperChannel(stream, message, channel, sender, whisperMode);
    case CHANNEL_TYPE_SystemOne:
    case CHANNEL_TYPE_SystemTwo:
    case CHANNEL_TYPE_SystemThree:
    case CHANNEL_TYPE_Typhon:
        return FImporter->ImportAsSystemChannel(stream, message, channel);
    }
}

// Reads in the order of the packet: a result, the head, then the body, which the importer takes
// from the same buffer. A result other than zero is shown as an error, and the rest is not read.
void TProcessorChat::ReceiveMessage(TPacket& packet, qint32 whisperMode) {
    if (!FInitialization) return;
    ByteBuffer& data = packet.Data();
    if (const auto result = data.Read<quint32>()) {
        return FErrors->IntroductionError(result);
    }
    auto head = ReadRecord<TChatMessageHead>(data);
    // Somebody without a name is shown by his two numbers, written one behind the other: 12 and 7
    // give "127".
    if (head.Name.isEmpty()) head.Name = QString::number(head.Sender0) + QString::number(head.Sender1);
    const auto message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    const THyperStringImporter::TSender sender{head.Name, head.Sender0, head.Sender1};
    const bool typhon = head.Channel == CHANNEL_TYPE_Typhon;
    // These two kinds go to the view and to a banner as well, and return before the blacklist is
    // asked. A Typhon message is filtered like a player's; one from the game master passes as a
    // system message, with its links and colours, but is filed under the channel it came on.
    if (typhon || head.Name == GameMaster) {
        if (typhon) FImporter->ImportAsUniversalChannel(&data, *message, CHANNEL_TYPE_Typhon, sender);
        else FImporter->ImportAsSystemChannel(&data, *message, CHANNEL_TYPE_SystemTwo);
        FChatView->AddMessage(message, head.Channel);
        return (typhon ? SLobbyNews->Typhon : SLobbyNews->Marquee).Tell(message);
    }
    if (SLogicsCore->Friends()->IsBlocked(head.Sender0, head.Sender1)) return;
    Import(&data, *message, head.Channel, sender, whisperMode);
    FChatView->AddMessage(message, head.Channel);
    if (head.Channel != CHANNEL_TYPE_Whisper) return;
    const bool hears = whisperMode == WHISPER_Receive;
    if (hears) HearWhisper(head);
    // The whisper tab glows while another tab is open. If it is open itself, a received whisper
    // still makes it glow when the chat is folded; the echo of one's own doesn't.
    if (FCurFilter != qint32(CHANNEL_FILTER_TYPE_Whisper) || (hears && IsFolded()))
        FChannelFilter->StartTabShowGlowByIndex(CHANNEL_FILTER_TYPE_Whisper);
}

// Who opens the private tab answers the one who whispered last. Nobody comes between two who talk already.
void TProcessorChat::HearWhisper(const TChatMessageHead& head) {
    const bool writes = FCurSendChannelID == CHANNEL_TYPE_Whisper;
    const bool asks = FChatWhisperID0 == 0 && FChatWhisperID1 == 0; // who it is whom he has named
    // A partner stays while the player writes whispers, or while both numbers are zero because the
    // name is still being looked up. Otherwise the newcomer takes his place; without a partner he
    // does so in either case.
    if (!FChatWhisperName.isEmpty() && (writes || asks)) return;
    SetWhisper(head.Name, head.Sender0, head.Sender1);
    // The channel stays the same; the call renews the caption, which shows the partner's name.
    if (writes) SetChatChannel(CHANNEL_TYPE_Whisper);
}

void TProcessorChat::PacketPerform_SC_ChatNotReach() { SystemTextOuput(STRING_CHAT::STRING_Error_05); }

void TProcessorChat::SystemTextOuput(const QString& text) {
    if (!FInitialization) return;
    TPoolHyperString& pool = *SLogicsCore->PoolHyperString();
    const auto message = pool.AcquireHyperString();
    const auto element = pool.AcquireElementText();
    element->SetText(text);
    message->Add(element);
    message->Add(pool.AcquireElementIcon());
    // Without a stream the text added above stays as the body, and only the label is put before
    // it. The line is then filed under the channel that the player writes to, not under the
    // system's.
    Import(nullptr, *message, CHANNEL_TYPE_SystemOne);
    FChatView->AddMessage(message, FCurSendChannelID);
}

// Each frame.

void TProcessorChat::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    if (!FInitialization) return;
    // Asked again in each frame until the texture has arrived, and then no more.
    if (!FTextureExpression) TakeExpressions();
    FChannelMenu->Update();
    FExpression->Update();
    FEditor->RenderingPerform();
    FChatView->RenderingPerform();
    LogicsPerform_Background();
    LogicsPerform_Battle();
    if (FChannelMenu->Visible()) PlaceChannelMenu();
    LogicsPerfom_ActivityNotice();
    FNotice->Update();
}

void TProcessorChat::TakeExpressions() {
    FTextureExpression =
        SResourcesCore->TexturesLobby()->GetTextureByIdentifier(CONST_LOBBY::RESOURCESID_TextureVital_Expression).Get();
    if (!FTextureExpression) return;
    FChatView->SetTextureExpression(FTextureExpression);
    FEditor->SetTextureExpression(FTextureExpression);
    FExpression->SetTextureExpression(FTextureExpression);
}

void TProcessorChat::LogicsPerform_Background() {
    // The limits give exactly 0 or 1, so that at either end the comparison below holds and nothing
    // is set again.
    const double alpha = std::clamp(FPanelChat->Alpha() + (FChatView->IsOver() ? FadeIn : -FadeOut), 0.0, 1.0);
    if (alpha == FPanelChat->Alpha()) return;
    FPanelChat->SetAlpha(alpha);
    FScrollBar->SetAlpha(alpha);
}

// Centred above the button with a gap of 5, but not beyond the left edge. A menu 100 wide over a
// button 40 wide at x = 50 stands at 20; with the button at 10 it would be -20, and becomes 0.
void TProcessorChat::PlaceChannelMenu() {
    FChannelMenu->Move(std::max(0.0, FChannelSelect->X() - (FChannelMenu->Width() - FChannelSelect->Width()) / 2),
                       FChannelSelect->Y() - FChannelMenu->Height() - 5);
}

void TProcessorChat::ButtonChannelOnClick() { Stage::Main().Toggle(*FChannelMenu); }
void TProcessorChat::ButtonExpressionOnClick() { Stage::Main().Toggle(*FExpression); }
void TProcessorChat::ButtonGmOnClick() { Open<TProcessorBugList>(); }

void TProcessorChat::ButtonZoomingOnClick() { Fold(!IsFolded()); }

void TProcessorChat::Fold(bool folded) {
    FZoomingMax->SetVisible(folded);
    FZoomingMin->SetVisible(!folded);
    // The tabs go down with the button, so that the scene above is free.
    FTabs->SetY(folded ? FZoomingMax->Y() - FZoomingMin->Y() : 0);
    FChatView->SetVisible(!folded);
    FPanelChat->SetVisible(!folded);
    // A whisper may have lit the open tab while the chat was folded; now it can be read.
    if (!folded) FChannelFilter->StopTabShowGlowByIndex(FCurFilter);
}

// It would cover those who fight at the lower edge, and the camp before the city's walls. Afterwards it is as the
// player left it.
void TProcessorChat::LogicsPerform_Battle() {
    const bool siege = SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_CityDefend;
    // A fight goes before a siege if both hold.
    const TCovers covers = BattleQueryActive() ? COVERS_Fight : siege ? COVERS_Camp : COVERS_Nobody;
    const TCovers before = std::exchange(FCovers, covers);
    // Acts on a change only, so the player can fold and unfold in between without being overruled
    // in the next frame.
    if (covers == before) return;
    // Coming from outside, the camp starts folded. If the player unfolds it there and a fight
    // follows, FFolded[COVERS_Camp] becomes false and the chat folds; after the fight the camp has
    // it open again. Back outside, the state from before returns.
    if (before == COVERS_Nobody) FFolded[COVERS_Camp] = true;
    FFolded[before] = IsFolded();
    Fold(covers == COVERS_Fight || FFolded[covers]);
}

// Closes the popups that are open when the pointer is released outside them; a release inside
// leaves that popup to its own handlers.
void TProcessorChat::StageOnUp(PointerEvent& event) {
    for (TUIComponent* popup : std::initializer_list<TUIComponent*>{FExpression, FChannelMenu, FCharacterMenu})
        if (popup->Visible() && !popup->HitTest(event.StagePoint)) popup->SetVisible(false);
}
