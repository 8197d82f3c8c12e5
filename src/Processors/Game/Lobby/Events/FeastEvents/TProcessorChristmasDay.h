/*
 * Declares two lobby windows: one in which presents are opened from two buttons and a ranking can
 * be laid over the page, and one with a single reward to collect. Both override the same hooks of
 * their base to register packet handlers, bind the parts of the skin and ask the server. The first
 * reaches its event data through Event(), while the second keeps the status, item and dialog in
 * its own fields.
 */
#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TChristmasDay;
struct TChristmasRanking;

// Christmas: the player opens socks and boxes, which he gets for the gold that he spends and buys.
class TProcessorChristmasDay : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static TChristmasDay& Event();
    void ShowRanking(const TChristmasRanking& ranking);
    void UpdateUI();
    // The count left comes in as a non-const reference, so the caller's own number can be changed
    // and has to outlive the call.
    void OpenPresent(const Exchange<TNothing, quint32>& what, const TUIButton& button, qint32& left);
    void ButtonOnSock();
    void ButtonOnBox();
    void ButtonOnRank();
    void ButtonOnDesc();
    void ButtonOnShop();
    void ButtonOnSanta();
    // Hides only the ranking; the window itself stays open.
    void ButtonOnCloseRank() { FRank->SetVisible(false); }
    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_OpenActive(TPacket& packet);

    TUIButton FSock, FBox;
    TEffectBaseGlow FSockGlow, FBoxGlow; // there are some
    Ptr<TextField> FDate, FPoint, FBoxCount, FSocks, FRecharge, FConsume, FDesc, FOwn;
    Ptr<DisplayNode> FRank;
    Ref<TUIList> FRows;
};

// Santa Claus, with a present for everybody.
class TProcessorSantaClaus : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void UpdateUI();
    void ButtonOnReward();
    void PerformPacket_SC_LoadInfoRet(TPacket& packet);

    qint32 FStatus = 0; // as of any event's reward
    quint32 FItem = 0;
    QString FDialog;
    Ptr<TextField> FText;
    Ptr<DisplayNode> FGot;
    Ref<TUIShowItem> FGift;
    TUIButton FReward;
};
