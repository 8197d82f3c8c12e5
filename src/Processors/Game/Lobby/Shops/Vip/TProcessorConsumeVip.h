#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TConsumeVipData;
struct TConsumeVip;

// The VIP levels that come from spending gold, a page for each: its reward, and an item that is sold every day.
class TProcessorConsumeVip : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    static TConsumeVipData& Data();
    static Ptr<TConsumeVip> CurConsumeVip();
    Ptr<TConsumeVip> PageConsumeVip() const;
    void UpdateInterface();
    void UpdatePage();
    void OnPageChangeHandlder(qint32) { UpdatePage(); }
    void OnClickDailyAward();
    void OnClickReward();
    void Take(quint32 kind, quint32 level, const QString& goods);
    void OnClickBuy();
    void OnShowRecruit();
    void PerformPacket_SC_ConsumeVip_Info(TPacket& packet);
    void PerformPacket_SC_ConsumeVip_Buy(TPacket& packet);

    bool FirstInitial = false; // the page of his level has been shown; from then on it is the player's choice
    Ptr<TextField> FLevel, FNextLevel, FCostMoney, FExp, FPageLevel, FItemName, FPrice, FToday;
    TUIExperienceBar FExpBar;
    TUIButton FDaily, FReward, FBuy, FShowRecruit;
    Ref<TUIPage> FPage;
    Ref<TUIShowItem> FPack, FDailyItem;
    TPreviews FPreviews;
};
