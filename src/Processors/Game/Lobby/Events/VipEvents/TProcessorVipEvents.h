#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TVipFreeBuy;
class TVipShop;
struct TEventItem;
struct TVipFreeBox;
struct TVipShopBox;

// The base of the two events with boxes for VIPs: a list of them, each with its items and a button.
class TProcessorVipEvent : public TProcessorEventWindow {
protected:
    void SkinDispatch(const Skin& skin) override;
    void ShowDates(quint32 begin, quint32 end, const QString& desc);
    qint64 NextLoad() const override { return 0; } // neither is loaded again every few minutes
    void Buy(quint32 price, std::function<void()> paid);
    // What is in a box: its slots, and a tooltip with the whole list.
    void ShowBox(const TUIList::Row& row, const QList<TEventItem>& items);

    Ref<TUIList> FBoxes;

private:
    Ptr<TextField> FDate, FDesc;
};

class TProcessorVipShop : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void AskServer() override;

private:
    static TVipShop& Shop();
    void UpdateUI();
    void BuyBox(const TVipShopBox& box);
};

class TProcessorVIPFreeBuy : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    static TVipFreeBuy& FreeBuy();
    void UpdateUI();
    void BuyBox(const TVipFreeBox& box);
    void TakeItem(qint32 box);
    void CheckAwardStatus();
    void PacketPerform_ChangeStatus(TPacket&) { ProcessorCheckEffect(true); }

    Ptr<TextField> FTime;
};
