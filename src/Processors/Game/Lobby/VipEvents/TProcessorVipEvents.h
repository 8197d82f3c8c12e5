/*
 * Declares two VIP windows on a common base, which holds the list of boxes, the date and
 * description texts and the buying step. Each window registers its own packets, overrides the
 * loading and refers to a box by its index. The step after a payment is handed to the base as a
 * callback, so the base need not know which window asks.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TVipFreeBuy;
class TVipShop;
struct TVipBoxItem;

// The base of the two events with boxes for VIPs: a list of them, each with its items and a button.
class TProcessorVipEvent : public TProcessorEventWindow {
protected:
    void SkinDispatch(const Skin& skin) override;
    void ShowDates(quint32 begin, quint32 end, const QString& desc);
    void Buy(quint32 price, std::function<void()> paid);
    static QString Names(const QList<TVipBoxItem>& items);

    Ref<TUIList> FBoxes;

private:
    Ptr<TextField> FDate, FDesc;
};

class TProcessorVipShop : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void Load() override;

private:
    static TVipShop& Shop();
    void UpdateUI();
    void BuyBox(qsizetype index);
};

class TProcessorVIPFreeBuy : public TProcessorVipEvent {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void Load() override;

private:
    static TVipFreeBuy& FreeBuy();
    void UpdateUI();
    void BuyBox(qsizetype index);
    void TakeItem(qsizetype index);
    void CheckAwardStatus();
    // Nothing is read from the packet; its arrival alone runs the check, with true.
    void PacketPerform_ChangeStatus(TPacket&) { ProcessorCheckEffect(true); }
};
