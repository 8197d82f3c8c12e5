#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIExperienceBar.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TFriendRamenData;
class TRamenData;

// The player's ramen shop. Goods make it grow, his own and those that he sends to his friends; each level brings a
// reward. He cooks for silver.
class TProcessorRamen : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void InfoReq(); // also for the glow of its button

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum : quint8 { TARGET_Self = 0, TARGET_Friends = 1 };
    enum : quint8 { MAKE_Once = 0, MAKE_Batch = 1 };
    struct TFriendRow {
        Ref<DisplayContainer> Clip;
        quint32 Identifier0 = 0, Identifier1 = 0;
        bool Chosen = false;
    };

    void UpdateShop();
    void UpdateFriends();
    void UpdateCooldown();
    qint64 CooldownLeft() const; // seconds, until goods can be sent again
    bool CanSend() const;
    void UpdateGain();
    void HideGain() { FGain->SetVisible(false); }
    void OpenFriends(bool open);
    void MakeRamenNumReq();
    void ButtonOnOpenFriend() { OpenFriends(true); }
    void ButtonOnCloseFriend() { OpenFriends(false); }
    void ButtonOnMake() { Make(MAKE_Once); }
    void ButtonOnMakeAll() { Make(MAKE_Batch); }
    void Make(quint8 mode);
    void ButtonOnSendSelf();
    void ButtonOnSendFriends();
    void ButtonOnSendVisited();
    void ButtonOnReward();
    void ButtonOnGain();
    void ButtonOnMyShop();
    void FriendOnClick(const Event& event);

    void PerformPacket_SC_Ramen_SetLiftView(TPacket& packet);
    void PerformPacket_SC_Ramen_SendGoods(TPacket& packet);
    void PerformPacket_SC_Ramen_MakeRamen(TPacket& packet);
    void PerformPacket_SC_Ramen_GainRamen(TPacket& packet);

    TRamenData& Data() const;

    Ptr<TextField> FName, FLevel, FExperience, FMade, FSends, FCooldown;
    TUIExperienceBar FExperienceBar;
    TUIButton FMake, FMakeAll, FSendSelf, FReward, FMyShop, FSendVisited, FGainButton, FOpen, FCloseFriends;
    Ptr<TimelineClip> FFriendsPanel, FGain;
    Ptr<DisplayNode> FNoFriends;
    Ptr<TextField> FGainText;
    Ref<TUIShowItem> FGainItems;
    bool FWaits = false; // his button glows
    bool FIsNew = false; // it has been opened, and what it shows hasn't come yet
    Ref<TScrollBar> FFriends;
    std::vector<TFriendRow> FRows;
    Ptr<TFriendRamenData> FVisited; // whose shop shows; none: the player's own
    qint32 FMadeToday = 0;
};
