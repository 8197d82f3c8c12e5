#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/NewActivity/TRankEvents.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

// An event in which players are ranked by what they have bought or spent. It shows the rankings with their rewards,
// and rewards for a score, which the player takes one by one.
class TProcessorRankEvent : public TProcessorEventWindow {
public:
    void LogicsPerform() override;

protected:
    // Both events speak the same language, each with packets of its own.
    void Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 icon, quint32 requests, quint32 replies,
                   const QString& title);
    virtual TRankEvent& Event() const = 0;
    virtual QList<TEventRanking*> Rankings() const { return {&Event().Ranking}; }
    virtual void ReadRankings(ByteBuffer& from) = 0;

    void RegisterPackets();
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    void LoadAgain() override { // what the rewards ask for, the server tells by itself
        if (!OnRewards()) AskServer();
    }

private:
    enum { REQUEST_Info = 0, REQUEST_Rewards = 1, REQUEST_GetReward = 3 };
    enum { REPLY_Info = 0, REPLY_Rewards, REPLY_Open, REPLY_GetReward, REPLY_Score };

    bool OnRewards() const { return FTab->TabIndex() == 2; }
    void UpdateUI();
    void ShowOwn(const QString& part, qint64 number, const QString& unit = {});
    void ShowRanking(const TEventRanking& ranking);
    void Preview(const TEventRankReward& reward);
    void ShowRewards();
    void CheckAwardStatus();
    void Taken(qint32 identify);
    const QString& Tip(int index) const;
    void TipOnOver(const ::Event& event);
    void ButtonOnCloseEquips() { FEquips->SetVisible(false); }
    void Get(qint32 identify);
    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_LoadReward(TPacket& packet);
    void PacketPerform_Open(TPacket& packet);
    void PacketPerform_ChangeStatus(TPacket& packet);

    quint32 FRequests = 0, FReplies = 0; // the first packet of each
    QString FTitle;
    Ref<TUITab> FTab;
    Ptr<TextField> FDesc, FTime;
    Ptr<DisplayNode> FStanding, FReturn;
    static constexpr int COUNT_Tips = 3; // about the two rankings, and the help
    Ptr<DisplayNode> FTips[COUNT_Tips];
    Ref<TUIList> FRows, FRankRewards;
    Ptr<DisplayNode> FEquips; // a reward's list of items
    Ref<TUIShowItem> FEquipItems;
    TPreviews FPreviews;
};

class TProcessorRechargeRank : public TProcessorRankEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    TRechargeRank& Event() const override;
    void ReadRankings(ByteBuffer& from) override { ReadFields(from, Event()); }
};

// It has two rankings, for gold and for gift certificates.
class TProcessorConsumeRank : public TProcessorRankEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    TConsumeRank& Event() const override;
    QList<TEventRanking*> Rankings() const override { return {&Event().Ranking, &Event().Ranking2}; }
    void ReadRankings(ByteBuffer& from) override;
};
