#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Logics/NewMall/NewMallData.h"
#include "Processors/Game/Lobby/Common/Previews/TPreviews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Shops/Store/TBaseUnit.h"
#include "Processors/Game/Lobby/Shops/Store/TPressorWindowPopBuyFream.h"

struct TStoreCountsPacket;

// The mall: six tabs of offers, and at the side a few that the server picks and the player can have exchanged.
class TPressorWindowNewMall : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void PacketPerform_SC_Get_Info(TPacket& packet);
    void PacketPerform_SC_GoodsCount(TPacket& packet);
    void PacketPerform_SC_Get_Open(TPacket& packet);
    void PacketPerform_SC_Refrese(TPacket& packet) { Succeeded(packet); } // the offers come with an info packet

    Ref<TBaseUnit> MakeUnit(TimelineClip* clip);
    void TabOnSwitch(qint32 index);
    void PageOnChange(qint32) { UpdateCellLift(); }
    void UpdatePage();
    void UpdateCellLift();  // the tab's
    void UpdateCellRight(); // those at the side
    void UpdateMoney();
    void CheckOwned();
    void BuyOnClick(const Ref<NewMallCellData>& offer);
    void RequestBuy(const Ref<NewMallCellData>& offer, quint32 count);
    void OnBought(); // here or elsewhere
    void ButtonRefreshOnClick();
    void RequestRefresh();
    void ButtonRechargeOnClick();
    void ButtonShopOnClick();

    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    std::vector<Ref<TBaseUnit>> FNineVect, FLiftThreeVect;
    Ref<TPressorWindowPopBuyFream> FTPressorWindowPopBuyFream;
    TPreviews FPreviews;
    qint32 FhasRefrese_Num = 0; // exchanges of today
    Ptr<TextField> FGold, FGiftCertificate, FRefresh;
    Ptr<TimelineClip> FVipDiscount;
};
