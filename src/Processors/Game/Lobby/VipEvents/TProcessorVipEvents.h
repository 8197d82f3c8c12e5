#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TVipFreeBuy;
class TVipShop;
struct TVipBoxItem;

// The base of the two events with boxes for VIPs: a list of them, each with its items and a button.
class TProcessorVipEvent : public TProcessorEventWindow {
protected:
    void SkinDispatch(const Skin& skin) override;
    void ShowDates(quint32 begin, quint32 end, const QString& desc);
    void AddBox(const QString& name, const QString& price, const QList<TVipBoxItem>& items, const QString& button,
                bool enabled);
    void ClearBoxes();
    virtual void BoxOnClick(qsizetype index) = 0;
    void Buy(qsizetype index, quint32 price);
    static QString Names(const QList<TVipBoxItem>& items);

    qsizetype FIndex = -1; // of the box that he has asked for last

private:
    void ButtonOnBox(const Event& event);

    Ref<TScrollBar> FList;
    Ptr<TextField> FDate, FDesc;
    std::vector<TUIButton> FButtons;
};

class TProcessorVipShop : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void Load() override;
    void BoxOnClick(qsizetype index) override;
    void ProcessorOnGetBoxClick(const TPurchase& purchase) override;

private:
    static TVipShop& Shop();
    void UpdateUI();
    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_BuyBox(TPacket& packet);
};

class TProcessorVIPFreeBuy : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void Load() override;
    void BoxOnClick(qsizetype index) override;
    void ProcessorOnGetBoxClick(const TPurchase& purchase) override;

private:
    static TVipFreeBuy& FreeBuy();
    void UpdateUI();
    void CheckAwardStatus();
    void PacketPerform_LoadInfo(TPacket& packet);
    void PacketPerform_BuyBox(TPacket& packet);
    void PacketPerform_GetReward(TPacket& packet);
    void PacketPerform_ChangeStatus(TPacket&) { ProcessorCheckEffect(true); }
};
