/*
 * Declares a lobby window that switches between a tree and a game with toys and lays pop-ups over
 * them. The base class drives it through the overridden methods: SkinDispatch fills the display
 * fields, MountPerform opens the tree and LogicsPerform keeps the clock going. Buttons send
 * requests or open pop-ups, the PacketPerform methods take in what the server says, and the Update
 * methods redraw from the data behind Tree(). Besides its display parts the window keeps only
 * FBuying.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIQuantity.h"
#include "Components/Standard/TUIShowItem.h"
#include "Logics/WorldTree/TTheWorldTreeLogicData.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The world tree. The player meditates under it, which brings experience and items, and helps it to grow. It also has
// a small game with toys.
class TProcessorWindowTheWorldTree : public TProcessorLobbyPlate {
public:
    // Go by the value, not the name: slots and page size both take 6 from here.
    static constexpr int FIVE = 6; // items on a page

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    // Goes through Close, so it is refused during meditation as well.
    void BackTownDialog() override { Close(); }

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    enum TPanel { PANEL_Tree, PANEL_Adventure, PANEL_Choice };
    // The order is that of the clip names in SkinDispatch. POPUP_Count must stay last, as it sizes
    // FPopUps.
    enum TPopUp { POPUP_Buy, POPUP_Over, POPUP_Settlement, POPUP_Gifts, POPUP_Choice, POPUP_Reward, POPUP_Count };
    static constexpr int ADDITION_Count = 6; // to the experience, and to what drops
    // Watering and rain are sent to the server by these numbers. The other two only choose between
    // prices and requests.
    enum TSpend { SPEND_Watering = 1, SPEND_Rain, SPEND_Exp, SPEND_Drop };

    static TTheWorldTreeLogicData& Tree();
    void OpenPanelByType(TPanel panel);
    // The pointer isn't tested, so SkinDispatch must have run before. Pop-ups that are already
    // open stay open.
    void ShowPopUp(TPopUp which) { FPopUps[which]->SetVisible(true); }
    void HidePopUp(TPopUp which) { FPopUps[which]->SetVisible(false); }
    void UpdateView();
    void ShowAdditions();
    void UpdateDrops();
    void UpdateGifts();
    void ShowWaitingGifts();
    void UpdateOver();
    void UpdateSettlement();
    void UpdateChoice();
    void UpdateToys();
    QString AdditionText(int kind) const;
    void AdditionOnOver(const Event& event);
    void Close();

    void Help(TSpend kind);
    void OpenBuy(TSpend kind);
    quint32 HoursCost() const;
    void UpdateCost();

    void ButtonOnStart();
    void ButtonOnStop();
    void ButtonOnSettle();
    void ButtonOnWater() { Help(SPEND_Watering); }
    void ButtonOnRain() { Help(SPEND_Rain); }
    void ButtonOnBuyExp() { OpenBuy(SPEND_Exp); }
    void ButtonOnBuyDrop() { OpenBuy(SPEND_Drop); }
    void ButtonOnBuy();
    void ButtonOnGifts();
    void TakeGift(quint32 level);
    void ButtonOnSettled();
    void ButtonOnAdventure();
    void ButtonOnChoice(const Event& event);
    void ButtonOnToy(const Event& event);
    void ButtonOnPlay();
    void ButtonOnResult();
    void ButtonOnBack() {
        // The reward isn't part of the adventure panel, so hiding that panel would leave it
        // standing over the tree.
        HidePopUp(POPUP_Reward);
        OpenPanelByType(PANEL_Tree);
        AskServer();
    }
    void ButtonOnRewardSeen();
    void ButtonOnClosePopUp(const Event& event);

    void PacketPerform_Start(TPacket& packet);
    void PacketPerform_Stop(TPacket& packet);
    void PacketPerform_DropItem(TPacket& packet);
    void PacketPerform_AllDropItem(TPacket& packet);
    void AskForInfo();
    void Informed(const TWorldTreeInfo& info);
    void PacketPerform_Calcu(TPacket& packet);
    void PacketPerform_ToyInfo(TPacket& packet);
    void PacketPerform_ToyModel(TPacket& packet);
    void PacketPerform_ToySelect(TPacket& packet);
    void PacketPerform_ToyResult(TPacket& packet);
    void PacketPerform_ToyStart(TPacket& packet);

    Ptr<DisplayNode> FTree, FAdventure, FPopUps[POPUP_Count];
    Ptr<TextField> FLevel, FExp, FClock, FAdditions, FOver, FSettlement, FCost, FToyText, FGames, FReward;
    Ptr<TimelineClip> FEffect, FAdditionIcons[ADDITION_Count];
    TUIButton FStart, FStop, FSettle, FPlay, FTakeResult;
    Ref<TUIShowItem> FDrops;
    Ref<TUIPage> FPage;
    Ref<TUIQuantity> FHours;
    Ref<TUIList> FGiftList;
    TUIButton FChoices[3];
    Ptr<TextField> FChoiceTexts[3];
    // The most toys that can be shown; a larger configured count still shows eight.
    TUIButton FToys[8];

    TSpend FBuying = SPEND_Exp; // whose hours he chooses
};
