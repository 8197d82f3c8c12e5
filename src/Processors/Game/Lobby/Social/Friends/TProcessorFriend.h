#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Foundation/Common/Stubs/Held.h"
#include "Logics/Characters/FriendPackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Social/Friends/TGiveAndGetTiLi.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"

class TFriendDigests;

// The player's friends, whom he has blocked, and whom the server suggests. It keeps the lists of the logic core,
// whether it is open or not: others read them.
class TProcessorFriend : public TProcessorLobbyWindows {
public:
    static constexpr int CAPACITY_Listitem = 8;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    // For others. The chat gets the answer to the first: 0, 0 when nobody has that name.
    void ProcessorInquiryCharacterIDByNickname(const QString& name);
    void WriteMail(const TFriendDigest& player);
    void ProcessorInterpersonalRelationshipsReq(quint32 operation, const TFriendDigest& player);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum { TAB_White, TAB_Black, TAB_Count };
    struct TRow {
        Ptr<DisplayContainer> Clip, Face;
        Ptr<TextField> Name, Level, State;
        TUIButton Whisper, Mail, Fight, Give, Delete, Add;
        Held<TFriendDigest> Digest;
    };
    using TRows = std::array<TRow, CAPACITY_Listitem>;

    static TFriendDigests& Friends();
    static std::vector<TFriendDigest*> Listed(quint32 type);
    void BindRows(const Skin& skin, TRows& rows, const QString& name);
    static TRow* RowOf(TRows& rows, const Event& event);
    static void Show(TRow& row, TFriendDigest* digest);
    void UpdateList();
    void UpdateRecommended();
    void UpdateGiven();
    void ShowGifts(); // they have changed
    void UpdateFightButtons();
    void UpdateRefresh();
    void RefreshOnOver();
    void RefreshOnOut();
    void OpenRecommend(bool open);
    void CheckGifts(); // the friends' button glows while one waits

    // Adding and removing.
    void ButtonOnInquiry();
    void EditorOnOK();
    void AskFor(quint32 operation, TFriendDigest* player);
    void Send(quint32 operation, const QList<TFriendKey>& players);
    void ButtonOnDelete(const Event& event);
    void ButtonOnAdd(const Event& event);
    void ButtonOnAddAll();
    void ButtonOnRefresh();
    void ButtonOnRecommend() { OpenRecommend(!FRecommendView->Visible()); }
    void ButtonOnCloseRecommend() { OpenRecommend(false); }

    // What he does with a friend.
    void ButtonOnWhisper(const Event& event);
    void ButtonOnMail(const Event& event);
    void ButtonOnFight(const Event& event);
    void ButtonOnGive(const Event& event);
    void ButtonOnGiveAll();
    void ButtonOnGifts() { FGifts->Open(); }
    void TakeGifts(const TFriendShare& gifts);

    void PacketPerform_LoadFriendResult(TPacket& packet);
    void PacketPerform_LoadRecommendFriendResult(TPacket& packet);
    void PacketPerform_ProcessFriendRet(TPacket& packet);
    void PacketPerform_FriendState(TPacket& packet);
    void PacketPerform_Fight(TPacket& packet);
    void PacketPerform_Share(TPacket& packet);
    void PacketPerform_ShareInfo(TPacket& packet);
    void PacketPerform_ShareMessage(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    TRows FRows, FRecommended;
    Ptr<TimelineClip> FRecommendView, FNobody, FEmpty[2]; // what shows in place of an empty list
    Ptr<TextField> FTimer, FGiven;
    TUIButton FRecommend, FRefresh;
    Ref<TGiveAndGetTiLi> FGifts;
    Ref<TUIWindowEditorString> FEditor;

    qint64 FRefreshHint = -1;                              // the seconds that it shows; -1: the pointer isn't there
    quint32 FLastFight = 0, FLastPoll = 0, FRefreshed = 0; // server times
};
