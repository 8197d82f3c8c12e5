/*
 * Runs the dice game: the table reports what the player does, this class asks the server, and the
 * answers go into the shared TDice, from which the table, bar and rank are drawn. A round goes
 * from Start() to TableOnChoice(); if it is lost, TableOnLose() leads to SendBuyWrong(), which
 * either keeps the wins or clears them and then begins again. Money is only checked here before a
 * request or an option, and a lack of it leads to the recharge dialog. The data must be changed
 * before the views are updated, as they draw what they find in it.
 */
#include "Processors/Game/Lobby/Events/Dice/TProcessorDice.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_DICE.h"
#include "Resources/Strings/STRING_Ramen.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace STRING_DICE;

namespace {
constexpr int FRAME_Ticked = 1, FRAME_Empty = 2;
constexpr qint32 WINS_End = 100;
} // namespace

void TUIWindowConfirmationBuyWrong::Accepted() {
    // Stored ahead of the base call, so that whatever accepting sets off already finds it.
    // Declining leaves the earlier choice as it was.
    SLogicsCore->Dice()->IsSelected = IsSelected();
    TUIWindowConfirmation::Accepted();
}

void TProcessorDice::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_Dice);
    SetLooks(TProcessorWindowDiceLog::RESOURCESID_SWF_DICE, u"MC_Dice"_s);
    FLog = Create<TProcessorWindowDiceLog>(this, parameters);
}

TDice& TProcessorDice::Dice() { return *SLogicsCore->Dice(); }

void TProcessorDice::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorDice;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_Dice_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_Dice_OpenActivityRet, this);
}

void TProcessorDice::SkinDispatch(const Skin& skin) {
    using T = TProcessorDice;
    skin.Clip(u"MC_EffectLeft"_s, FEffects[0]);
    skin.Clip(u"MC_EffectRight"_s, FEffects[1]);
    skin.Text(u"TF_Time"_s, FTime);
    // Not every skin has this part. FEnd stays empty without it, which is why LogicsPerform()
    // tests it.
    if (skin.Has(u"MC_End"_s)) {
        skin.Part(u"MC_End"_s, FEnd);
        FEnd->SetVisible(false);
    }
    skin.Clip(u"BTN_SelectWin"_s, FSelectWin);
    skin.Clip(u"BTN_SelectMovie"_s, FSelectMovie);
    FSelectWin->On<&T::ButtonOnSelectWin>(Pointer::Click, this);
    FSelectMovie->On<&T::ButtonOnSelectMovie>(Pointer::Click, this);
    skin.Button<&T::ButtonOnLog>(u"BTN_Log"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_DICE);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);

    FBar = Create<TUIBar>(this, ModuleID());
    FBar->OnGetReward = Bind<&T::BarOnGetReward>(this);
    FBar->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FBar->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    FBar->Perform_UIDispatch(skin.Clip(u"MC_AccumBar"_s));

    FRank = Create<TUIRank>(this);
    FRank->OnNameUp = Bind<&T::RequestShowHero>(this);
    FRank->Perform_UIDispatch(skin.Clip(u"MC_Rank"_s));

    FTable = Create<TUITable>(this);
    FTable->OnStart = Bind<&T::TableOnStart>(this);
    // Going on leads straight to Start(), past the free rounds and the question about gold in
    // TableOnStart().
    FTable->OnContiue = Bind<&T::Start>(this);
    FTable->OnChoice = Bind<&T::TableOnChoice>(this);
    FTable->OnLose = Bind<&T::TableOnLose>(this);
    // The bar is brought up to date once the movie is over, so that it doesn't tell the result
    // before the dice do.
    FTable->OnResultMovieEnd = [this] { FBar->UpdateUI(); };
    FTable->TipOnOver = Bind<&T::ProcessorTipOnOver>(this);
    FTable->TipOnOut = Bind<&T::ProcessorTipOnOut>(this);
    FTable->Perform_UIDispatch(skin.Clip(u"MC_Table"_s));

    // The two dialogs belong to the parent, not to this window. They don't vanish along with it,
    // and Unmount() has to hide them.
    FConfirm = Create<TUIConfirmOnce>(Parent());
    FConfirm->Perform_UIDispatch();
    FConfirm->OnCancel = [this](auto*) { FTable->UpdateUI(); };
    FBuyWrong = Create<TUIWindowConfirmationBuyWrong>(Parent());
    FBuyWrong->OnOK = [this](auto*) { BuyWrong(); };
    // Declining is an answer too: the server has to hear of it before the next round can begin.
    FBuyWrong->OnCancel = [this](auto*) { SendBuyWrong(TDice::TYPE_NO_BUY); };
    FBuyWrong->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FBuyWrong);
    FBuyWrong->SetCheckBox(true);
    // A player sent off to recharge may come back without gold, and the table would otherwise be
    // left in the middle of a step.
    Purchase().GotoRecharge()->OnCancel = [this](auto*) { RechargeOnCancel(); };

    SetStartType(FStartType);
    FSelectMovie->GoToAndStop(FRAME_Empty);
}

void TProcessorDice::MountPerform(ByteBuffer& arguments) {
    TProcessorEventWindow::MountPerform(arguments);
    for (const auto& effect : FEffects) effect->Play();
}

void TProcessorDice::Unmount() {
    TProcessorEventWindow::Unmount();
    // The dialogs and effects are made in SkinDispatch(); before that there is nothing to hide or
    // stop.
    if (!FClip) return;
    FBuyWrong->SetVisible(false);
    FConfirm->SetVisible(false);
    FLog->Unmount();
    for (const auto& effect : FEffects) effect->Stop();
}

// Sends 1 until the first answer has set LoadLog and 0 from then on, so the log is asked for just
// once.
void TProcessorDice::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Dice_LoadInfoReq, quint32(!Dice().LoadLog)); }

void TProcessorDice::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    // Without its data the window has nothing to show, so it closes again.
    if (!Succeeded(packet)) return ProcessorClose();
    ReadFields(packet.Data(), Dice());
    Dice().InitDescListNew();
    Dice().LoadLog = true;
    UpdateUI();
}

void TProcessorDice::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    const double left = double(qint64(Dice().EndTime) - STimingCore->GetServerTick());
    FTime->SetText(TUtilityString::Format(FORMAT_TIME, TGameUtil::fomatTime(left)));
    // The part shows from 100 wins on and is hidden at 99.
    if (FEnd) FEnd->SetVisible(Dice().WinCount >= WINS_End);
}

void TProcessorDice::UpdateUI() {
    if (!FClip) return;
    Dice().CheckStatus();
    FRank->UpdateUI();
    FBar->UpdateUI();
    FTable->UpdateUI();
}

// --- A round

void TProcessorDice::TableOnStart() {
    if (Dice().Life > 0) {
        // Taken off at once so that the table shows it without waiting. With 3 free rounds it says
        // 2, until the reply in Start() puts the server's number in its place.
        --Dice().Life;
        FTable->UpdateTxt();
        return Start();
    }
    FConfirm->Ask(KIND_Start, TUtilityString::Format(STRING_Ramen::FORMAT_MakeRamenOnce, Dice().DiceGold), [this] {
        // Checked when the player agrees, not when he is asked, so the gold he has at that moment
        // counts.
        if (Dice().CheckMoney(TDice::GOLD_FOR_LIFE)) Start();
        else ShowRecharge();
    });
}

void TProcessorDice::Start() {
    // The table is told when the wait begins and ends, which keeps it from sending a second start
    // in between.
    FQuestions
        .Ask(DiceStart, {},
             [this](const TDiceThrow& first) {
                 Dice().FirstNumber = first.Numbers;
                 Dice().Life = first.Life;
                 if (FIsMoviePlay) FTable->PlayCupMovie();
                 else FTable->StopCupMovie();
             })
        .Locks([this](bool waits) { FTable->SetWaits(waits); });
}

void TProcessorDice::TableOnChoice() {
    // Nothing is chosen yet, so there is nothing to send.
    if (Dice().ChoiceType == TDice::CHOICE_NONE) return;
    FQuestions
        .Ask(DiceChoose, {Dice().ChoiceType, FStartType},
             [this](const TDiceOutcome& second) {
                 TDice& dice = Dice();
                 dice.SecondNumber = second.Numbers;
                 dice.CurResult = second.Result;
                 // Turns count from 1 and go on from the last entry: after an entry with turn 4
                 // comes 5.
                 const qint32 turn = dice.AutoDiceLog.isEmpty() ? 1 : dice.AutoDiceLog.last().Turn + 1;
                 dice.AutoDiceLog += {.Turn = turn, .Result = second.Result};
                 if (FIsMoviePlay) FTable->PlayResultMovie();
                 else FTable->StopResultMovie();
             })
        .Locks([this](bool waits) { FTable->SetWaits(waits); });
}

// --- A lost one

void TProcessorDice::TableOnLose() {
    if (!Visible()) return;
    // Once the player has ticked the box in the dialog, further losses are bought off without
    // asking.
    if (Dice().IsSelected) BuyWrong();
    else AskBuyWrong();
}

void TProcessorDice::AskBuyWrong() {
    // While free mistakes are left the text names no price.
    FBuyWrong->SetText(Dice().CanBeWrong > 0 ? QString(FORMAT_FREE_WRONG)
                                             : TUtilityString::Format(FORMAT_BUY_WRONG, Dice().WrongGold));
    FBuyWrong->SetVisible(true);
}

void TProcessorDice::BuyWrong() {
    // Paid for or free, CheckMoney() decides whether it can go ahead.
    if (Dice().CheckMoney(TDice::GOLD_FOR_WRONG)) SendBuyWrong(TDice::TYPE_BUY);
    else ShowRecharge();
}

void TProcessorDice::SendBuyWrong(qint32 type) {
    Dice().IsBuy = type;
    FQuestions
        .Once(DiceBuyWrong, type,
              [this, type] {
                  TDice& dice = Dice();
                  // Not buying costs all wins. Buying keeps them and uses up a free mistake if
                  // there is one: 2 become 1, while at 0 the number stays.
                  if (type == TDice::TYPE_NO_BUY) dice.WinCount = 0;
                  else if (dice.CanBeWrong > 0) --dice.CanBeWrong;
                  // The round and the boxes are set right first, since the bar and the table are
                  // drawn from them.
                  dice.BeginAgain();
                  dice.ChangeBoxStatus();
                  FBar->UpdateUI();
                  FTable->UpdateUI();
              })
        .Locks([this](bool waits) { FTable->SetWaits(waits); });
}

// He goes without gold: the question is still open.
void TProcessorDice::RechargeOnCancel() {
    if (!Visible()) return;
    // A lost round still waits for its answer, so the question is put again. In any other state
    // the buttons only have to work once more.
    if (Dice().Status == TDice::WAIT_FOR_WRONG) AskBuyWrong();
    else FTable->UpdateBtn();
}

// --- Boxes

void TProcessorDice::BarOnGetReward() {
    FQuestions.Once(DiceGetReward, {}, [this](const TDiceRewards& rewards) {
        EffectGenerateText(FORMAT_GET);
        Dice().DiceLogList += rewards.Logs;
        // The box has to be marked before the bar is drawn, and the status worked out before the
        // table is.
        Dice().GetBox();
        FBar->UpdateUI();
        Dice().CheckStatus();
        FTable->UpdateUI();
    });
}

// --- How he plays

void TProcessorDice::ButtonOnSelectWin() {
    // Switching it off is free and needs no question.
    if (FStartType == TDiceChoice::TYPE_WIN_START) return SetStartType(TDiceChoice::TYPE_NORMAL_START);
    FConfirm->Ask(KIND_WinStart, Dice().DescListNew.value(0), [this] {
        // Nothing is sent here. The type goes along with the next DiceChoose, so the check only
        // keeps a player without enough gold from ticking it.
        if (TDice::IsCreditGoldEnough(Dice().WinPrice)) SetStartType(TDiceChoice::TYPE_WIN_START);
        else ShowRecharge();
    });
}

// Sets the value and its tick together, so that the picture can't differ from what will be sent.
void TProcessorDice::SetStartType(qint32 type) {
    FStartType = type;
    FSelectWin->GoToAndStop(type == TDiceChoice::TYPE_WIN_START ? FRAME_Ticked : FRAME_Empty);
}

void TProcessorDice::ButtonOnSelectMovie() {
    FIsMoviePlay = !FIsMoviePlay;
    Stage::Main().ClickCounts();
    FSelectMovie->GoToAndStop(FIsMoviePlay ? FRAME_Empty : FRAME_Ticked); // it says "without"
}
