#pragma once

#include "Components/Standard/TUITab.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Logics/Characters/TDigest.h"
#include "Logics/DatebaseVO/VO/ChatRows.h"
#include "Logics/Inventories/TInventory.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyOneLyErrorWindows.h"
#include "Processors/Game/Lobby/Shell/Chat/THyperEditor.h"
#include "Processors/Game/Lobby/Shell/Chat/THyperStringImporter.h"
#include "Processors/Game/Lobby/Shell/Chat/TWindowChatView.h"
#include "Processors/Game/Lobby/Shell/Chat/TWindowExpression.h"
#include "Processors/Game/Lobby/Shell/Chat/TWindowNotice.h"
#include "Processors/Game/Lobby/Shell/Chat/TWindowPopupMenu.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"
#include "Utilities/Skin.h"

#include <QSet>

class TChatOptions;
struct TChatMessageHead;

// The chat, in the corner of the lobby: the channels' messages in tabs, a line to write in, and a board for notices.
class TProcessorChat : public TProcessorLobbyModule {
public:
    static constexpr qint32 SIZE_WIDTH_Chat = 303, SIZE_HEIGHT_Chat = 206;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    // TProcessorChat.cpp: the panel, its channels, and what arrives.
    void ChangeChatPosition(qint32 mode = 1); // 0: above the bar at the bottom
    void SetChatOptions(const TChatOptions& options);
    void SetChatChannel(quint32 channel = CONST_CHAT::CHANNEL_TYPE_Composite); // to write to
    void ProcessorActivatingChannel(quint32 channel, bool enabled);
    void SystemTextOuput(const QString& text); // a line that only this player sees

    // TProcessorChat_Sending.cpp: what the player writes.
    void ProcessorInventoryReveal(const TInventory& item); // puts a link to his item into the line
    void ChatWhisperByDigest(const TDigest& digest) {
        RequestWhisper(digest.Identifier0(), digest.Identifier1(), digest.Name);
    }
    void RequestWhisper(quint32 identifier0, quint32 identifier1, const QString& name);
    void ProcessorInquiryCharacterIDRet(quint32 identifier0, quint32 identifier1); // 0, 0: nobody has the name

    // TProcessorChat_Notices.cpp: announcements, and what is behind the links.
    void PostSystemMsg(THyperString* message, const TPost* post); // without a row: to the chat and the banner
    void ProcessorAntiAddiction();                                // how long one should play

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void ResourcesPerform_UILocations() override;
    void ProcessorResize() override;

private:
    void ConstructView(const Skin& skin);
    void ConstructChannels(const Skin& skin);
    void ConstructDialogs();
    void ReceiveMessage(TPacket& packet, qint32 whisperMode);
    void PacketPerform_SC_ChatInfo(TPacket& packet) { ReceiveMessage(packet, CONST_CHAT::WHISPER_Receive); }
    void PacketPerform_SC_ChatWhisperEchoplex(TPacket& packet) { ReceiveMessage(packet, CONST_CHAT::WHISPER_Echoplex); }
    void PacketPerform_SC_ChatNotReach();
    void HearWhisper(const TChatMessageHead& head);
    void Import(ByteBuffer* stream, THyperString& message, quint32 channel,
                const THyperStringImporter::TSender& sender = {}, qint32 whisperMode = CONST_CHAT::WHISPER_Receive);
    void TabOnSwitch(qint32 tab);
    void TabsOnClick();
    void SwitchChannelFilterByType(quint32 channel);
    void SetFilter(qint32 tab);
    void ButtonChannelOnClick();
    void ButtonExpressionOnClick();
    void ButtonGmOnClick();
    void ButtonZoomingOnClick();
    void StageOnUp(PointerEvent& event);
    void TakeExpressions();
    void LogicsPerform_Background();
    void LogicsPerform_Battle();
    bool IsFolded() const { return FZoomingMax->Visible(); }
    void Fold(bool folded);
    void PlaceChannelMenu();

    void ButtonSendOnClick();
    void EditorOnKeyDown();
    void SendChatMessage();
    bool MaySpeak();
    void ChatMessageSend();
    bool PerformCommand(THyperString& message);
    void ExpressionOnClick(quint32 expression);
    void PopupMenuChannelSelectOnClick(qint32 entry);
    void WhisperOnOK();
    void WhisperOnCancel();
    void SetWhisper(const QString& name, quint32 identifier0, quint32 identifier1); // whom he writes to
    void ClearWhisper();
    void ShowWhispers();

    void LogicsPerfom_ActivityNotice();
    void HyperStringOnClick(THyperStringElement* element);
    void ShowCharacterMenu();
    void PopupMenuCharacterOnClick(qint32 entry);
    void ProcessorInterpersonalRelationshipsByCharacter();
    void FollowEvent(const THyperStringElementLinkEvent& link);

    Ref<TProcessorLobbyOneLyErrorWindows> FErrors;
    Ref<THyperStringImporter> FImporter;
    Ref<DisplayContainer> FClip;
    Ptr<DisplayContainer> FPanelChat; // the background of the view
    Ptr<DisplayNode> FScrollBar, FTabs, FZoomingMax, FZoomingMin;
    TUIButton FChannelSelect;
    Ptr<TextField> FChannelName;
    Ref<TWindowChatView> FChatView;
    Ref<TUITab> FChannelFilter;
    Ref<TWindowChannelSelectPopupMenu> FChannelMenu;
    Ref<TWindowPopupMenu> FCharacterMenu;
    Ref<THyperEditor> FEditor;
    Ref<TWindowExpression> FExpression;
    Ref<TWindowNotice> FNotice;
    Ref<TTexture> FTextureExpression;
    Ref<TUIWindowConfirmation> FBlacklistConfirmation;
    Ref<TUIConfirmOnce> FTyphonConfirmation;
    Ref<TUIWindowEditorString> FWhisperEditor;

    quint32 FCurSendChannelID = CONST_CHAT::CHANNEL_TYPE_World;
    qint32 FCurFilter = 0;    // the tab
    QSet<quint32> FActivated; // of the channels that not everybody has
    QString FChatWhisperName;
    quint32 FChatWhisperID0 = 0, FChatWhisperID1 = 0;
    quint32 FWhisperChannelBefore = CONST_CHAT::CHANNEL_TYPE_World; // while the player is asked for a name
    QString FTyphonCostStr;
    Ref<TFriendDigest> FCharacterDigest; // whose name was clicked
    bool FInitialization = false;
    enum TCovers { COVERS_Nobody, COVERS_Camp, COVERS_Fight } FCovers = COVERS_Nobody;
    bool FFolded[COVERS_Fight + 1] = {}; // when the player was last there

    QList<const TPost*> FPostBins; // those that come by themselves
    const TPost* FPost = nullptr;  // the last that did
    bool FRunTimes = false;        // it has come just now
    quint32 FStartTime = 0;
};
