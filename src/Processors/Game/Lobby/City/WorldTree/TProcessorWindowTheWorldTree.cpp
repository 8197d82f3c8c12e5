/*
 * Runs a window in which the player meditates under a tree, gathers its drops, pays for its growth
 * and plays a small game with toys. Nearly all state lives in the shared data behind Tree():
 * packet handlers write there first, then Update methods redraw from it, while buttons mostly just
 * send a request. Meditation goes from None to Meditating to Stopped and back to None, moved on by
 * the Start, Stop and Calcu replies. Packets can come before the skin is loaded or while the
 * window is closed, so data is stored before the display is touched.
 */
#include "Processors/Game/Lobby/City/WorldTree/TProcessorWindowTheWorldTree.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Processors/Game/Lobby/City/WorldTree/WorldTreePackets.h"
#include "Processors/Game/Lobby/Social/Married/TMarriedModel.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_THEWORLDTREE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_THEWORLDTREE;

namespace {
constexpr quint32 RESOURCEID_Tree = 0x07000000 + CONST_MODULES::MODULE_TheWorldTree;
constexpr double HEIGHT_Gifts = 300;
// At most this many past games are listed in the choice pop-up.
constexpr qsizetype CAPACITY_Games = 3;
// HOUR turns bought hours into the seconds in which the remaining times are kept. At LEVEL_TopVip
// the hint names no next rate.
constexpr quint32 HOUR = 3600, LEVEL_TopVip = 10;

// Dividing by a double keeps the fraction: 150 gives "1.5" and 200 gives "2".
QString Rate(quint32 hundredths) { return QString::number(hundredths / 100.0); }
} // namespace

void TProcessorWindowTheWorldTree::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_TheWorldTree);
    SetLooks(RESOURCEID_Tree, u"MC_TheWorldTree"_s);
}

// Hands out a reference to the shared data, so a write through it is seen by everyone who uses
// that data. It is dereferenced without a check and must exist before the methods here run.
TTheWorldTreeLogicData& TProcessorWindowTheWorldTree::Tree() { return *SLogicsCore->TheWorldTreeLogicData(); }

void TProcessorWindowTheWorldTree::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorWindowTheWorldTree;
    FPacketRoutines.Register<&T::PacketPerform_Start>(PACKETID_S2C_World_Tree_Start_World_Tree, this);
    FPacketRoutines.Register<&T::PacketPerform_DropItem>(PACKETID_S2C_World_Tree_Drop_Item, this);
    // Informed is bound here as the hearer of Info and again in AskForInfo as the handler of the
    // answer, so both ways end in the same method.
    FQuestions.Hear(WorldTree::Info, Bind<&T::Informed>(this));
    FPacketRoutines.Register<&T::PacketPerform_AllDropItem>(PACKETID_S2C_World_Tree_Get_All_Drop_Item, this);
    FPacketRoutines.Register<&T::PacketPerform_Stop>(PACKETID_S2C_World_Tree_Stop_World_Tree, this);
    FPacketRoutines.Register<&T::PacketPerform_Calcu>(PACKETID_S2C_World_Tree_Get_Calcu_Info, this);
    FPacketRoutines.Register<&T::PacketPerform_ToyInfo>(PACKETID_S2C_RISK_TOY_GET_USER_INFO, this);
    FPacketRoutines.Register<&T::PacketPerform_ToyModel>(PACKETID_S2C_RISK_TOY_Select_Game_Model, this);
    FPacketRoutines.Register<&T::PacketPerform_ToySelect>(PACKETID_S2C_RISK_TOY_Select_Game_Toy, this);
    FPacketRoutines.Register<&T::PacketPerform_ToyResult>(PACKETID_S2C_RISK_TOY_Accept_Game_Result, this);
    FPacketRoutines.Register<&T::PacketPerform_ToyStart>(PACKETID_S2C_RISK_TOY_Accept_Game_Start, this);
}

void TProcessorWindowTheWorldTree::SkinDispatch(const Skin& skin) {
    using T = TProcessorWindowTheWorldTree;
    skin.Part(u"MC_Tree"_s, FTree);
    const Skin tree = skin.In(u"MC_Tree"_s);
    tree.Text(u"TF_Level"_s, FLevel);
    tree.Text(u"TF_Exp"_s, FExp);
    tree.Text(u"TF_Clock"_s, FClock);
    tree.Text(u"TF_Additions"_s, FAdditions);
    tree.Clip(u"MC_Effect"_s, FEffect);
    // The effect rests on its first frame until Help plays it, once the server has accepted a
    // watering or a rain.
    FEffect->GoToAndStop(1);
    tree.Button<&T::ButtonOnStart>(u"Btn_Start"_s, FStart);
    tree.Button<&T::ButtonOnStop>(u"Btn_Stop"_s, FStop);
    tree.Button<&T::ButtonOnSettle>(u"Btn_Settle"_s, FSettle);
    tree.Button<&T::ButtonOnWater>(u"Btn_Water"_s);
    tree.Button<&T::ButtonOnRain>(u"Btn_Rain"_s);
    tree.Button<&T::ButtonOnBuyExp>(u"Btn_BuyExp"_s);
    tree.Button<&T::ButtonOnBuyDrop>(u"Btn_BuyDrop"_s);
    tree.Button<&T::ButtonOnGifts>(u"Btn_Gifts"_s);
    tree.Button<&T::ButtonOnAdventure>(u"Btn_Adventure"_s);
    tree.Button<&T::Close>(u"Btn_Close"_s);
    Overlayers().Tools_Help(tree.Button(u"BTN_Help"_s).Get(), HELPTIPS_TheWordTree);
    // The number in the clip's name is the kind that AdditionText tells apart, so the numbering in
    // the skin decides which hint an icon shows.
    for (int kind = 0; kind < ADDITION_Count; ++kind) {
        tree.Clip(u"MC_Addition%1"_s.arg(kind), FAdditionIcons[kind]);
        FAdditionIcons[kind]->On<&T::AdditionOnOver>(Pointer::Over, this);
        FAdditionIcons[kind]->On<&T::ProcessorTipOnOut>(Pointer::Out, this);
    }
    // The slots and the page size below both take FIVE, so that one page fills the slots exactly.
    // If they differed, drops would be cut off or slots stay empty.
    FDrops = Create<TUIShowItem>(this, FIVE, ModuleID());
    FDrops->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
    FDrops->OnOut = [this](TInventory&, auto*) { UIComponentsHintOnOut(); };
    FDrops->Perform_UIDispatch(tree.Clip(u"MC_SlotArea"_s));
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(tree.Button(u"MC_Page/BTN_Left"_s), tree.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(tree.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(FIVE);
    // The new page number isn't needed, as UpdateDrops asks FPage for the range to show.
    FPage->OnChangePage = [this](qint32) { UpdateDrops(); };

    // The order must match TPopUp, because a name's index is the enumerator by which FPopUps is
    // read: MC_Settlement stands at index 2, which is POPUP_Settlement.
    constexpr Text popUps[] = {u"MC_Buy", u"MC_Over", u"MC_Settlement", u"MC_Gifts", u"MC_Choice", u"MC_Reward"};
    for (int i = 0; i < POPUP_Count; ++i) {
        skin.Part(popUps[i], FPopUps[i]);
        FPopUps[i]->SetVisible(false);
        // A pop-up may come without a close button, so its presence is tested before it is bound.
        if (const Skin popUp = skin.In(popUps[i]); popUp.Has(u"Btn_Close"_s))
            popUp.Button<&T::ButtonOnClosePopUp>(u"Btn_Close"_s);
    }
    const Skin buy = skin.In(popUps[POPUP_Buy]);
    FHours = Create<TUIQuantity>(this);
    FHours->Perform_UIDispatch(buy.Clip(u"MC_Hours"_s));
    FHours->OnChange = [this] { UpdateCost(); };
    buy.Text(u"TF_Cost"_s, FCost);
    buy.Button<&T::ButtonOnBuy>(u"Btn_OK"_s);
    skin.Text(u"MC_Over/TF_Text"_s, FOver);
    // Sends the same request as Btn_Settle on the tree, so the player can settle from either
    // place.
    skin.Button<&T::ButtonOnSettle>(u"MC_Over/Btn_OK"_s);
    skin.Text(u"MC_Settlement/TF_Text"_s, FSettlement);
    skin.Button<&T::ButtonOnSettled>(u"MC_Settlement/Btn_OK"_s);
    FGiftList = Create<TUIList>(this, skin.Clip(u"MC_Gifts/mc_list"_s), u"MC_WorldTreeGift"_s, HEIGHT_Gifts);
    FGiftList->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FGiftList->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    for (int i = 0; i < 3; ++i) {
        skin.Button<&T::ButtonOnChoice>(u"MC_Choice/Btn_Mode%1"_s.arg(i), FChoices[i]);
        skin.Text(u"MC_Choice/TF_Mode%1"_s.arg(i), FChoiceTexts[i]);
    }
    skin.Text(u"MC_Choice/TF_Games"_s, FGames);
    skin.Text(u"MC_Reward/TF_Text"_s, FReward);
    skin.Button<&T::ButtonOnRewardSeen>(u"MC_Reward/Btn_OK"_s);

    skin.Part(u"MC_Adventure"_s, FAdventure);
    const Skin adventure = skin.In(u"MC_Adventure"_s);
    adventure.Text(u"TF_Text"_s, FToyText);
    adventure.Button<&T::ButtonOnPlay>(u"Btn_Play"_s, FPlay);
    adventure.Button<&T::ButtonOnResult>(u"Btn_Result"_s, FTakeResult);
    adventure.Button<&T::ButtonOnBack>(u"Btn_Back"_s);
    adventure.Button<&T::Close>(u"Btn_Close"_s);
    Overlayers().Tools_Help(adventure.Button(u"BTN_Help"_s).Get(), HELPTIPS_WanOu);
    // Binds as many buttons as FToys holds. UpdateToys later hides those that the chosen mode
    // doesn't use.
    for (size_t i = 0; i < std::size(FToys); ++i) adventure.Button<&T::ButtonOnToy>(u"Btn_Toy%1"_s.arg(i), FToys[i]);
}

void TProcessorWindowTheWorldTree::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    // Each opening starts at the tree, whatever panel was shown last.
    OpenPanelByType(PANEL_Tree);
}

// What it costs counts by the day, also while he meditates.
void TProcessorWindowTheWorldTree::AskServer() {
    AskForInfo();
    // The reply replaces the whole list of drops, so asking again doesn't double them.
    if (Tree().CurPenetrateState == TTheWorldTreeLogicData::STATE_Meditating)
        SNetworkCore->PacketSend(PACKETID_C2S_World_Tree_Get_All_Drop_Item);
    // If the choice is on screen, its counts are fetched anew too, and PacketPerform_ToyInfo shows
    // it again with them. FPopUps is read without a check, so the skin must be bound by now.
    if (FPopUps[POPUP_Choice]->Visible()) ButtonOnAdventure();
}

void TProcessorWindowTheWorldTree::Unmount() {
    TProcessorLobbyPlate::Unmount();
    // Without this a pop-up left open would still be there at the next opening. The pointers are
    // tested because they stay empty until SkinDispatch has bound them.
    for (const auto& popUp : FPopUps)
        if (popUp) popUp->SetVisible(false);
}

void TProcessorWindowTheWorldTree::OpenPanelByType(TPanel panel) {
    // The choice is a pop-up over the tree, so the tree gives way only to the adventure.
    FTree->SetVisible(panel != PANEL_Adventure);
    FAdventure->SetVisible(panel == PANEL_Adventure);
    // Hidden first in each case, so that going to another panel also takes the choice away.
    HidePopUp(POPUP_Choice);
    if (panel == PANEL_Adventure) return UpdateToys();
    if (panel == PANEL_Choice) {
        UpdateChoice();
        return ShowPopUp(POPUP_Choice);
    }
    UpdateView();
    // A meditation that has stopped but isn't settled shows its pop-up again whenever the tree is
    // opened, so the player is reminded to settle.
    if (Tree().CurPenetrateState == TTheWorldTreeLogicData::STATE_Stopped) UpdateOver();
}

void TProcessorWindowTheWorldTree::Close() {
    // While he meditates the window stays open and only a message appears. The close buttons of
    // both panels and BackTownDialog come through here, so none of them gets round this.
    if (Tree().CurPenetrateState == TTheWorldTreeLogicData::STATE_Meditating) return EffectGenerateText(str8);
    Call(&TLobbyParameters::OnReturnMainScene);
}

// --- The tree

void TProcessorWindowTheWorldTree::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    if (!FClip || !Visible()) return;
    TTheWorldTreeLogicData& tree = Tree();
    const quint32 now = STimingCore->GetServerTick();
    // Comes before ShowAdditions, so that the remaining times shown are those of this tick. It
    // runs in every state, not just during meditation.
    tree.RunDown(now);
    ShowAdditions();
    if (tree.CurPenetrateState != TTheWorldTreeLogicData::STATE_Meditating) return FClock->SetText(str1);
    // The subtraction is unsigned, so the begin time is capped at now: with now 100 and a begin of
    // 105, passed is 0 instead of a huge number. Below, passed is capped at the full length in
    // turn: begun at 1000, now 1090 and a length of 60 shows 60 of 60.
    const quint32 length = Configured(WorldTree_Length), passed = now - std::min(now, tree.PenetrateBeginTimes);
    FClock->SetText(
        FORMAT_Clock.Arg(TGameUtil::fomatTime_NoDay(std::min(passed, length)), TGameUtil::fomatTime_NoDay(length)));
}

void TProcessorWindowTheWorldTree::UpdateView() {
    // Packet handlers call this even when there is no skin yet. The data is kept, and the view is
    // drawn from it when the tree is opened.
    if (!FClip) return;
    const TTheWorldTreeLogicData& tree = Tree();
    const auto rows = AllRows<TGodtreeConfig>();
    const auto row = std::ranges::find_if(
        rows, [&](const auto& each) { return quint32(each->GodtreeLevel) == tree.TheWorldTreeCurLevel; });
    FLevel->SetText(FORMAT_Level.Arg(tree.TheWorldTreeCurLevel));
    // Without a row for the current level the amount needed is unknown, so the experience is shown
    // alone.
    FExp->SetText(row == rows.end() ? QString::number(tree.TheWorldTreeCurExp)
                                    : FORMAT_Exp.Arg(tree.TheWorldTreeCurExp, (*row)->AllMana));
    ShowAdditions();
    // Each button belongs to one state, so at most one of the three is visible, and the player
    // can't ask for a step out of order.
    FStart->SetVisible(tree.CurPenetrateState == TTheWorldTreeLogicData::STATE_None);
    FStop->SetVisible(tree.CurPenetrateState == TTheWorldTreeLogicData::STATE_Meditating);
    FSettle->SetVisible(tree.CurPenetrateState == TTheWorldTreeLogicData::STATE_Stopped);
    UpdateDrops();
}

void TProcessorWindowTheWorldTree::ShowAdditions() {
    const QString text = FORMAT_Left.Arg(TGameUtil::fomatTime_NoDay(Tree().OnlineAdditionExpSurplusTimesCopy),
                                         TGameUtil::fomatTime_NoDay(Tree().PropsAdditionExpSurplusTimes));
    // LogicsPerform calls this again and again, so the field is written only when the text has
    // changed.
    if (FAdditions->Text() != text) FAdditions->SetText(text);
}

void TProcessorWindowTheWorldTree::UpdateDrops() {
    const auto& drops = Tree().TheWorldTreeDropOutGoods;
    // The total must be set before First() and Last() are read, as they depend on it. The entries
    // are then read without a check, so Last() is the end of the range and must not pass the size
    // of the list. With 14 drops and six to a page, the third page covers the indexes 12 and 13.
    FPage->SetTotalQuantity(qint32(drops.size()));
    QList<quint32> items, quantities;
    for (qint32 i = FPage->First(); i < FPage->Last(); ++i) {
        items += drops[i].Item;
        quantities += drops[i].Quantity;
    }
    FDrops->UpdateUI(RowItems::Make(items, quantities));
}

void TProcessorWindowTheWorldTree::AdditionOnOver(const Event& event) {
    THint hint;
    // The icon's place in the array is its kind: the second icon gives 1. The search always finds
    // one, since only these icons carry this handler.
    hint.SetContent(AdditionText(int(std::ranges::find(FAdditionIcons, event.CurrentTarget) - FAdditionIcons)));
    ProcessorTipOnOver(hint);
}

QString TProcessorWindowTheWorldTree::AdditionText(int kind) const {
    const auto format = [](const Text& text, const auto&... values) { return TUtilityString::Format(text, values...); };
    if (kind == 0) return format(str20, Rate(Configured(WorldTree_OnlineRate)));
    if (kind == 3) return format(str25, Rate(Configured(WorldTree_GoldRate)));
    if (kind == 4) return format(str26, Rate(Configured(WorldTree_DropRate)));
    if (kind == 5) return TUtilityString::GetText(WorldTree_Level);
    // By level: that of the privilege while it runs, or of the VIP.
    const auto sevrin = SLogicsCore->SevrinData();
    // For the privilege, missing data or a closed state counts as level 0, which leads to the text
    // for players without it.
    const qint32 level = kind == 2                          ? qint32(SLogicsCore->Character()->VipLevel())
                         : sevrin && sevrin->OpenState != 0 ? sevrin->CurLevel()
                                                            : 0;
    if (level <= 0) return kind == 1 ? str21 : str23;
    const quint32 rates = kind == 1 ? WorldTree_SevrinRates : WorldTree_VipRates;
    // The lists begin with level 1 at index 0, so level 3 reads index 2 for the present rate and
    // index 3 for the next.
    const QString now = Rate(Configured(rates, level - 1)), next = Rate(Configured(rates, level));
    // At the top VIP level there is no next rate to promise, so another text is used that names
    // just the present one.
    if (kind == 2 && quint32(level) == LEVEL_TopVip) return format(str43, level, now);
    return format(kind == 1 ? str22 : str24, level, now, next);
}

void TProcessorWindowTheWorldTree::ButtonOnStart() {
    // Nothing changes here yet. State and view follow in PacketPerform_Start, and only if the
    // server agreed; stopping and settling work the same way.
    SNetworkCore->PacketSend(PACKETID_C2S_World_Tree_Start_World_Tree);
}
void TProcessorWindowTheWorldTree::ButtonOnStop() { SNetworkCore->PacketSend(PACKETID_C2S_World_Tree_Stop_World_Tree); }
void TProcessorWindowTheWorldTree::ButtonOnSettle() {
    SNetworkCore->PacketSend(PACKETID_C2S_World_Tree_Get_Calcu_Info);
}

void TProcessorWindowTheWorldTree::ButtonOnSettled() {
    HidePopUp(POPUP_Settlement);
    // The settlement brought only its own figures, so the tree's data is asked for again to show
    // what it has gained.
    AskForInfo();
}

void TProcessorWindowTheWorldTree::UpdateOver() {
    // Reads CanWuAllTime, so that must be stored before the call, as PacketPerform_Stop does.
    FOver->SetText(FORMAT_Over.Arg(TGameUtil::fomatTime_NoDay(Tree().CanWuAllTime)));
    ShowPopUp(POPUP_Over);
}

void TProcessorWindowTheWorldTree::UpdateSettlement() {
    const TWorldTreeSettlement& figures = Tree().ClearingObject;
    QString text = FORMAT_Time.Arg(TGameUtil::fomatTime_NoDay(figures.AllTms));
    const auto line = [&text](const Text& source, quint32 hero, quint32 tree) {
        // A source that gave nothing to either side gets no line: 0 and 0 is left out, 0 and 5 is
        // shown.
        if (hero || tree) text += FORMAT_Source.Arg(source, hero, tree);
    };
    line(STRING_Base, figures.BaseExp1, figures.BaseExp2);
    line(STRING_Online, figures.OnlineExp1, figures.OnlineExp2);
    line(STRING_Vip, figures.VipExp1, figures.VipExp2);
    line(STRING_Gold, figures.CostExp1, figures.CostExp2);
    line(STRING_Privilege, figures.DkExp1, figures.DkExp2);
    line(STRING_All, figures.AllExp1, figures.AllExp2);
    FSettlement->SetText(text);
}

// --- What costs gold

void TProcessorWindowTheWorldTree::Help(TSpend kind) {
    // The price depends on the counts in Tree(), which are old until the water request and the
    // info after it are both answered. A click in between does nothing, or it would name a price
    // that no longer holds.
    if (FQuestions.Waits(WorldTree::Water) || FQuestions.Waits(WorldTree::Info)) return; // for the next price
    const bool rain = kind == SPEND_Rain;
    const quint32 exp = Configured(rain ? WorldTree_RainExp : WorldTree_WateringExp);
    // Each kind has its own list of prices, indexed by how often it was done: after two waterings,
    // index 2 gives the price of the third.
    const quint32 cost = Configured(rain ? WorldTree_RainCosts : WorldTree_WateringCosts,
                                    rain ? Tree().TheWorldTreeRainCount : Tree().TheWorldTreeWateringCount);
    const QString question =
        TUtilityString::Format(rain ? WorldTree_RainQuestion : WorldTree_WateringQuestion, cost, exp);
    Pay({.Cost = qint32(cost), .Text = question}, [=, this] {
        // The kind is sent as its number, 1 for watering and 2 for rain. Effect and message wait
        // for the answer, and AskForInfo then brings the new counts and the tree's new experience.
        FQuestions.Once(WorldTree::Water, quint32(kind), [=, this] {
            FEffect->GoToAndPlay(1);
            EffectGenerateText(TUtilityString::Format(str41, exp));
            AskForInfo();
        });
    });
}

void TProcessorWindowTheWorldTree::OpenBuy(TSpend kind) {
    // Must be set before UpdateCost, because HoursCost picks the price of an hour by it.
    FBuying = kind;
    FHours->SetCount(1);
    UpdateCost();
    ShowPopUp(POPUP_Buy);
}

quint32 TProcessorWindowTheWorldTree::HoursCost() const {
    // Three hours at a price of 20 cost 60. ButtonOnBuy uses the same sum, so the price shown is
    // the price asked.
    return quint32(FHours->Count()) * Configured(FBuying == SPEND_Exp ? WorldTree_ExpHourCost : WorldTree_DropHourCost);
}

void TProcessorWindowTheWorldTree::UpdateCost() { FCost->SetText(QString::number(HoursCost())); }

void TProcessorWindowTheWorldTree::ButtonOnBuy() {
    HidePopUp(POPUP_Buy);
    // Kind and hours are copied before the question, so that a later change of FBuying or FHours
    // can't alter what is sent or credited.
    const bool experience = FBuying == SPEND_Exp;
    const quint32 hours = quint32(FHours->Count());
    const QString question =
        TUtilityString::Format(experience ? WorldTree_RiskQuestion : WorldTree_TimeQuestion, HoursCost(), hours);
    Pay({.Cost = qint32(HoursCost()), .Text = question}, [=, this] {
        // The time is added only once the server has answered, and here rather than through a new
        // info request: two hours add 7200 seconds to the remaining time of the chosen kind.
        FQuestions.Once(experience ? WorldTree::BuyExp : WorldTree::BuyDrop, hours, [=, this] {
            (experience ? Tree().OnlineAdditionExpSurplusTimesCopy : Tree().PropsAdditionExpSurplusTimes) +=
                hours * HOUR;
            EffectGenerateText(str40);
            UpdateView();
        });
    });
}

// --- The gifts of the tree's levels

void TProcessorWindowTheWorldTree::ButtonOnGifts() {
    UpdateGifts();
    ShowPopUp(POPUP_Gifts);
}

void TProcessorWindowTheWorldTree::UpdateGifts() {
    // Builds all rows anew from the table. TakeGift calls it again, so that the button of a taken
    // gift changes at once.
    FGiftList->Show(AllRows<TGodtreeDrop>(), [this](const TUIList::Row& row, qsizetype, const TGodtreeDrop* drop) {
        const auto level = quint32(drop->GodtreeLevel);
        row.Show(u"TF_Level"_s, FORMAT_Level.Arg(level));
        row.Items(u"MC_Drops"_s, RowItems::Make(drop->DropListFixedAward));
        row.Items(u"MC_ShowItems"_s, RowItems::Make(drop->GiftsFixedAward));
        // The label depends only on whether the level is in CurGetGiftedId. A gift that can't be
        // taken yet therefore still reads STRING_Get, and CanTakeGift is passed separately.
        row.Button(
            u"Btn_Get"_s, Tree().CanTakeGift(level), [=, this] { TakeGift(level); },
            Tree().CurGetGiftedId.contains(level) ? STRING_Taken : STRING_Get);
    });
}

// Its button glows as long as there are some.
void TProcessorWindowTheWorldTree::ShowWaitingGifts() {
    // One waiting gift is enough. No part of the skin is used, so Informed can call this while the
    // window is closed.
    const bool waits = std::ranges::any_of(
        AllRows<TGodtreeDrop>(), [](const auto* drop) { return Tree().CanTakeGift(quint32(drop->GodtreeLevel)); });
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_TheWorldTree, waits);
}

void TProcessorWindowTheWorldTree::TakeGift(quint32 level) {
    FQuestions.Ask(WorldTree::TakeGift, level, [=, this] {
        // Noted here after the answer, as both calls below judge by this list. Without it the gift
        // would still seem to wait.
        Tree().CurGetGiftedId += level;
        UpdateGifts();
        ShowWaitingGifts();
    });
}

void TProcessorWindowTheWorldTree::ButtonOnClosePopUp(const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // All close buttons share this handler, so the pop-up is found by asking which one contains
    // the button. Each pop-up has to be a DisplayContainer, since a failed cast to a reference
    // throws.
    for (const auto& popUp : FPopUps)
        if (dynamic_cast<DisplayContainer&>(*popUp).Contains(button)) popUp->SetVisible(false);
}

// --- The game with the toys

void TProcessorWindowTheWorldTree::ButtonOnAdventure() {
    // No panel is opened here. PacketPerform_ToyInfo picks it from the progress in the reply, so a
    // game left halfway goes on where it stood.
    SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_GET_USER_INFO);
}
void TProcessorWindowTheWorldTree::ButtonOnPlay() { SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_Accept_Game_Star); }
void TProcessorWindowTheWorldTree::ButtonOnResult() {
    SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_Accept_Game_Resul);
}

void TProcessorWindowTheWorldTree::UpdateChoice() {
    const TWorldTreeToys& toys = Tree().Toys;
    const quint32 counts[] = {toys.ModeCountOne, toys.ModeCountTwo, toys.ModeCountThree};
    for (quint32 i = 0; i < 3; ++i) {
        // The keys of the three modes must follow each other, as i is added to the first. Of each
        // list the first and last entries are shown as the range: 5, 10, 20 gives 5 and 20.
        const auto rewards = ConfigValueOrNone(WorldTree_FirstRewards + i).AsList();
        FChoiceTexts[i]->SetText(
            FORMAT_Mode.Arg(counts[i], Configured(WorldTree_RiskCounts, i), Configured(WorldTree_RiskCosts, i)) +
            FORMAT_ModeReward.Arg(Configured(WorldTree_FirstRewards + i, 0),
                                  Configured(WorldTree_FirstRewards + i, rewards.size() - 1)));
    }
    QString games = FORMAT_Tickets.Arg(ConfigValueOrNone(WorldTree_TicketName).ToText(), toys.WanOuYouXiQuanCount);
    const auto& before = toys.MaoXianJiLuVec; // the last ones
    // Runs backwards from the end, so the latest entry comes first. Five entries give the indexes
    // 4, 3 and 2, and with two the lower bound of 0 ends it. The index is signed, so an empty
    // record starts at -1 and adds nothing.
    for (qsizetype i = before.size() - 1; i >= std::max<qsizetype>(0, before.size() - CAPACITY_Games); --i)
        games += FORMAT_Game.Arg(STRING_Modes[std::clamp<quint32>(before[i].First, 1, 3) - 1], before[i].Second);
    FGames->SetText(games);
}

void TProcessorWindowTheWorldTree::ButtonOnChoice(const Event& event) {
    const auto choice =
        std::ranges::find_if(FChoices, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    // The server counts modes from 1, so the middle button, index 1, sends 2.
    SNetworkCore->PacketSendOnce(PACKETID_C2S_RISK_TOY_Select_Game_Model, quint32(choice - FChoices) + 1);
}

void TProcessorWindowTheWorldTree::UpdateToys() {
    const TWorldTreeToys& toys = Tree().Toys;
    // The mode counts from 1 and the list from 0, so mode 2 reads index 1.
    const quint32 count = Configured(WorldTree_ToyCounts, qsizetype(toys.CurChangeModeState) - 1);
    for (size_t i = 0; i < std::size(FToys); ++i) {
        FToys[i]->SetVisible(i < count);
        // Toys can be picked only between start and pick. Before and after that they are visible
        // but disabled.
        FToys[i].SetEnabled(toys.CurProgressState == TWorldTreeToys::PROGRESS_Started);
    }
    // Play and result each belong to one step, so the two are never visible together.
    FPlay->SetVisible(toys.CurProgressState == TWorldTreeToys::PROGRESS_Chosen);
    FTakeResult->SetVisible(toys.CurProgressState == TWorldTreeToys::PROGRESS_Picked);
    // Indexed by the progress number, so the order must follow that of the enumerators. A number
    // beyond PROGRESS_Picked shows the last text.
    constexpr Text texts[] = {u"", STRING_Begin, STRING_Pick, STRING_Result};
    FToyText->SetText(texts[std::min<quint32>(toys.CurProgressState, TWorldTreeToys::PROGRESS_Picked)]);
}

// Toys count from 1.
void TProcessorWindowTheWorldTree::ButtonOnToy(const Event& event) {
    const auto toy = std::ranges::find_if(FToys, [&](const auto& each) { return each.Get() == event.CurrentTarget; });
    SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_Select_Game_Toy, quint32(toy - FToys) + 1);
}

void TProcessorWindowTheWorldTree::ButtonOnRewardSeen() {
    HidePopUp(POPUP_Reward);
    // The reply decides which panel comes next, as the progress isn't reset here.
    SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_GET_USER_INFO);
}

// --- What the server says

void TProcessorWindowTheWorldTree::PacketPerform_Start(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Fetches the full list, so that drops of an earlier meditation are replaced.
    SNetworkCore->PacketSend(PACKETID_C2S_World_Tree_Get_All_Drop_Item);
    // LogicsPerform runs the clock from this server time, so it must be stored along with the
    // state.
    Tree().PenetrateBeginTimes = packet.Read<quint32>();
    Tree().CurPenetrateState = TTheWorldTreeLogicData::STATE_Meditating;
    UpdateView();
}

void TProcessorWindowTheWorldTree::PacketPerform_Stop(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Tree().CanWuAllTime = packet.Read<quint32>();
    Tree().CurPenetrateState = TTheWorldTreeLogicData::STATE_Stopped;
    // Both values are stored before this check, so a stop that comes before the skin is ready
    // isn't lost: OpenPanelByType shows the pop-up later.
    if (!IsResourcesLoadCompleted()) return;
    UpdateView();
    UpdateOver();
}

void TProcessorWindowTheWorldTree::PacketPerform_DropItem(TPacket& packet) {
    QList<TWorldTreeDrop> drops;
    Counted<qint16>::Read(packet.Data(), drops);
    // New drops go to the end, so those on earlier pages keep their places.
    Tree().TheWorldTreeDropOutGoods += drops;
    UpdateView();
}

void TProcessorWindowTheWorldTree::PacketPerform_AllDropItem(TPacket& packet) {
    // The packet has the same form as that of single drops, so only the clearing is different.
    // Without it the full list would be added to the old one.
    Tree().TheWorldTreeDropOutGoods.clear();
    PacketPerform_DropItem(packet);
}

void TProcessorWindowTheWorldTree::AskForInfo() {
    FQuestions.Ask(WorldTree::Info, {}, Bind<&TProcessorWindowTheWorldTree::Informed>(this));
}

void TProcessorWindowTheWorldTree::Informed(const TWorldTreeInfo& info) {
    // Comes first, because the server time, the waiting gifts and the state below are all read
    // from Tree().
    Tree().Take(info, STimingCore->GetServerTick());
    SMarriedModel->SetServerTime(Tree().SeverCurTime);
    ShowWaitingGifts();
    // In any state but None a closed window opens by itself. That includes a meditation that has
    // stopped but isn't settled.
    if (Visible() || Tree().CurPenetrateState == TTheWorldTreeLogicData::STATE_None) UpdateView();
    else Open<TProcessorWindowTheWorldTree>(); // he still meditates
}

void TProcessorWindowTheWorldTree::PacketPerform_Calcu(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Tree().ClearingObject = packet.Read<TWorldTreeSettlement>();
    // The settlement ends the cycle, and UpdateView then offers the start again. Both values are
    // kept even if there is no skin to show them.
    Tree().CurPenetrateState = TTheWorldTreeLogicData::STATE_None;
    if (!FClip) return;
    UpdateView();
    HidePopUp(POPUP_Over);
    UpdateSettlement();
    ShowPopUp(POPUP_Settlement);
}

void TProcessorWindowTheWorldTree::PacketPerform_ToyInfo(TPacket& packet) {
    Tree().Toys = packet.Read<TWorldTreeToys>();
    const quint32 progress = Tree().Toys.CurProgressState;
    // A progress beyond PROGRESS_Picked is stored but opens no panel. Otherwise the first step
    // shows the choice, and each later one the toys.
    if (FClip && progress <= TWorldTreeToys::PROGRESS_Picked)
        OpenPanelByType(progress == TWorldTreeToys::PROGRESS_Choice ? PANEL_Choice : PANEL_Adventure);
}

void TProcessorWindowTheWorldTree::PacketPerform_ToyModel(TPacket& packet) {
    // The mode isn't stored here. The info asked for brings mode and progress together, and its
    // handler opens the toys.
    if (Succeeded(packet)) SNetworkCore->PacketSend(PACKETID_C2S_RISK_TOY_GET_USER_INFO);
}

void TProcessorWindowTheWorldTree::PacketPerform_ToyStart(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Tree().Toys.CurProgressState = TWorldTreeToys::PROGRESS_Started;
    UpdateToys();
}

void TProcessorWindowTheWorldTree::PacketPerform_ToySelect(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto silver = packet.Read<quint32>();
    // The two bids are read in the order of the packet, the player's before the system's.
    Tree().Toys.SystemBid = packet.Read<quint32>();
    Tree().Toys.CurProgressState = TWorldTreeToys::PROGRESS_Picked;
    UpdateToys();
    // Must come after UpdateToys, which writes the general text for this step into the same field.
    FToyText->SetText(FORMAT_Bids.Arg(silver, Tree().Toys.SystemBid));
}

void TProcessorWindowTheWorldTree::PacketPerform_ToyResult(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto value = packet.Read<quint32>();
    auto& picked = Tree().Toys.ShieldingVec;
    // first() needs an entry, so an empty list gets a blank pair before the value is written into
    // it.
    if (picked.isEmpty()) picked += TWorldTreeToys::TPair();
    picked.first().Second = value;
    FReward->SetText(FORMAT_Reward.Arg(value));
    ShowPopUp(POPUP_Reward);
}
