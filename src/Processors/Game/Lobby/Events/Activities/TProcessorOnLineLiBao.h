#pragma once

#include "Components/Standard/TUIPage.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"

struct TDailyOnlineReward;

// Gifts for the time online, one after the other. The server counts, and names the next one.
class TProcessorOnLineLiBao : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    struct TKind {
        quint32 Module;
        QString Looks;
        TOnlineGiftInfo Info;
        TOnlineGiftGet Get;
        QList<TFixedAward> TDailyOnlineReward::*Rewards;
        quint32 Button; // TYPE_AvatarIcon_*
    };
    virtual void ShowIcon(bool shown);
    virtual TKind Kind() const;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void Take(const TOnlineGift& gift);
    void UpdateView();
    void PageOnChange(qint32) { UpdateView(); }
    void ButtonOnGet();

    quint32 FGift = 0;      // a row of the gifts; without one none is left
    quint32 FLimitTime = 0; // when it can be taken, as the server counts time
    bool FWaits = false;    // its button glows
    Ref<TUIShowItem> FItems;
    Ref<TUIPage> FPage;
    Ptr<TextField> FTime;
    Ptr<DisplayNode> FOver, FReward;
    TUIButton FGet, FLeft, FRight;
};

// The same for those who play with the client of their own, with better gifts.
class TProcessorMicrologinLibao : public TProcessorOnLineLiBao {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    TKind Kind() const override;
    void ShowIcon(bool) override {} // it stays from a certain level on
};
