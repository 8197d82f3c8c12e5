#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/THeroCards.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/Recruit/RecruitPackets.h"

// Draws heroes. From here the player comes to the archive of those that he has drawn, to the gifts for many draws, to
// a preview and to the mall for the points that draws bring.
class TProcessorRecruit : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TPage { PAGE_Draw, PAGE_Archive, PAGE_Preview, PAGE_LevelGifts, PAGE_Mall, PAGE_Count };

    void ShowPage(TPage page);
    void ButtonOnPage(const Event& event);
    void ButtonOnClose();
    void UpdateArchive();
    void UpdateGifts();
    void UpdateGoods();
    bool CanTake(const TGiftClaim& gift) const;
    void Take(const TGiftClaim& gift);
    void ButtonOnDraw(const Event& event);
    void CardOnChoose(quint32 hero);

    void PerformPacket_SC_Info_Ret(TPacket& packet);
    void PerformPacket_SC_Draw_Ret(TPacket& packet);
    void PerformPacket_SC_Archive_Ret(TPacket& packet);
    void PerformPacket_SC_WarOrder_Info_Ret(TPacket& packet);
    void PerformPacket_SC_WarOrder_Reward_Ret(TPacket& packet);
    void PerformPacket_SC_Buy_Ret(TPacket& packet);
    void PerformPacket_SC_Open_Ret(TPacket& packet);

    TRecruitPacket FRecruitData;
    TRecruitTotals FTotals;
    TRecruitWarOrder FWarOrder;
    bool FMallOpen = true;

    Ptr<DisplayContainer> FPages[PAGE_Count];
    TUIButton FPageButtons[PAGE_Count];
    Ref<THeroCards> FDrawn, FArchive, FPreview;
    Ref<TUIList> FGifts, FGoods;
    Ptr<DisplayNode> FGlow;   // a gift waits
    Ptr<DisplayNode> FNobody; // is in the archive yet
    Ptr<TextField> FScore, FPoints;
};
