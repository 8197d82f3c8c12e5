#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"

class TLottery;

// Draws prizes from two rings of slots, free or for gold. Beside them stand the news of all players, his own prizes,
// and the shop for the points that draws bring.
class TProcessorLottery : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void Load() override;

private:
    enum : qint32 { TAB_TYPE_FREE_LOTTERY, TAB_TYPE_GOLD_LOTTERY };
    enum : qint32 { PAGE_News, PAGE_Log, PAGE_Exchange, PAGE_Count };
    enum : quint32 { TYPE_OUTSIDE = 1, TYPE_INSIDE = 2 };
    static constexpr quint32 CAPACITY_Batches = 3; // 1, 10 and 50 draws
    struct TRing {
        std::vector<Ref<TUISlot>> Slots;
        TUIButton Buttons[CAPACITY_Batches];
    };

    static TLottery& Lottery();
    TRing& Ring(quint32 ring) { return FRings[ring - 1]; }
    qint32 RingType(quint32 ring) const;
    void UpdateUI();
    void UpdateList();
    void UpdateNews();
    void AddLine(const QString& text);
    void TabOnSwitch(qint32) { UpdateUI(); }
    void PageOnSwitch(qint32) { UpdateList(); }
    void LineOnClick(const Event& event);

    void ButtonOnDraw(const Event& event);
    void Lock(bool draws);
    void PlayDraw(const QList<qint32>& prizes);
    void LightOnStep();
    void ReportPrizes(const QList<qint32>& prizes);
    void ButtonOnExchange(const Event& event);
    void ButtonOnClose();

    void PerformPacket_SC_LoadInfoRet(TPacket& packet);
    void PerformPacket_SC_FreeLotteryRet(TPacket& packet);
    void PerformPacket_SC_GoldLotteryRet(TPacket& packet);
    void PerformPacket_SC_LotteryNewsRet(TPacket& packet);
    void PerformPacket_SC_LoadExchangeItemRet(TPacket& packet);
    void PerformPacket_SC_ExchangeRet(TPacket& packet);
    void PerformPacket_SC_LotteryLogRet(TPacket& packet);
    void PerformPacket_SC_LoadLotteryItemRet(TPacket& packet);

    TRing FRings[2];
    Ref<TUITab> FTab, FPages;
    Ref<TScrollBar> FList;
    std::vector<Ref<DisplayNode>> FLines;
    std::vector<TUIButton> FExchanges;
    Ptr<TextField> FPoint, FExp;
    Ptr<DisplayNode> FLight;

    quint32 FDrawn = TYPE_OUTSIDE; // the ring of the last draw
    bool FLocked = false;          // until the draw is over
    Clock::Handle FMovie = 0;      // the light goes round
    qint32 FStepsLeft = 0, FTarget = 0;
    qint32 FExchangeIdentify = 0;
    QStringList FEffectTexts; // prizes to tell of
    qint32 FEffDelayReferenceTick = 0;
};
