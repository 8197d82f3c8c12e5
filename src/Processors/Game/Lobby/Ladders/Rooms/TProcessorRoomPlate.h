#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TProcessorWindowInviteList.h"
#include "Processors/Game/Lobby/Ladders/Rooms/TUIRoomPlayers.h"

// A room in which players gather before they fight together: who is there, who is ready, the lock with its password,
// the invitations, and the start, which can come by itself. It keeps no room of its own, but shows the model's. The
// looks are made of _room.svg.
class TProcessorRoomPlate : public TProcessorLobbyPlate {
public:
    void Unmount() override;

protected:
    struct TKind {
        quint32 Module; // whose textures it loads
        quint32 Swf;    // where its looks are
        Text Looks;
        qint32 Scene;           // SCENEPOSITION_*
        quint32 Help;           // a SystemLanguage row
        QList<Text> Commands;   // what one can do with another member
        QList<Text> ForCaptain; // of these
    };
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind);
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

    // The room as the model has it.
    struct TRoom {
        quint32 RoomID;
        const QString& Password;
        const TRoomPlayers& Players;
        Ptr<TRoomPlayer> Self, Captain;
        quint32 RestPlayCount;
    };
    virtual TRoom Room() const = 0;
    virtual bool& IsAutoStartSign() const = 0;
    virtual Ptr<TRoomPlayer> HeadAt(qint32 panel) const = 0; // whose portrait stands there

    // What it asks the server for.
    virtual void RequestPassword(const QString& password) = 0; // empty: open to all
    virtual void RequestKick(const TRoomPlayer& player) = 0;
    virtual void Transfer(TRoomPlayer& player) = 0;
    virtual void RequestInviteList() = 0;

    // Its controls. A blocked one keeps silent, or has said why.
    virtual bool Blocked() const { return false; }
    virtual void MCStartOnClick() = 0;
    virtual void MCExitOnClick() = 0;
    virtual void AutoStartMatch() = 0; // the option is on: do what can be done
    virtual void ProcessorHeroInforOnClick(const Text& command, TRoomPlayer& player);

    virtual void UpdateUI();
    bool IsShown() const { return FClip && Visible(); }
    bool IsCaptain() const;
    Ptr<TRoomPlayer> PlayerAt(qint32 position) const;
    bool CheckIsAllReady() const;
    bool OthersAreReady(const Text& complaint); // else the player is told of the first who isn't
    void SetAutoStart(bool on);
    bool AutoStart() const { return FMC_AutoStartOption->CurrentFrame() == FRAME_On; }

    bool FCheckIsAllReady = false; // the start comes once everybody is ready
    Ref<TProcessorWindowInviteList> FProcessorWindowInviteList;
    TUIButton FInvite, FStart;
    Ptr<TimelineClip> FMC_Option;

private:
    enum { FRAME_On = 1, FRAME_Off = 2 };
    void UpdatePassword(const QString& password);
    void OnTextInput();
    void MCOptionOnClick();
    void MCAutoStartOptionOnClick();
    void MCInviteOnClick();
    void SetTeamChannel(bool on);

    TKind FKind;
    std::vector<Ref<TUIRoomPlayerInfo>> FUIRoomPlayerInfos;
    std::vector<Ref<TUIHeroStatusInfo>> FUIHeroStatusInfos;
    Ptr<TextField> FTF_RoomID, FTF_Population, FTF_Password, FTF_RestPlayCount;
    Ptr<TimelineClip> FMC_AutoStartOption;
    bool FTyping = false; // a password is being typed
};
