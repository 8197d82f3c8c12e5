/*
 * Runs the window of the feast: asks the server for its data, shows it, and lets the player burst
 * balloons and take the box. The data lives in the one TSeventhEvening behind Feast(); packets and
 * answers write to it and then call UpdateUI, which draws texts, balloons and bridge from it
 * again. SkinDispatch finds the parts and makes the tooltip and side windows, so UpdateUI does
 * nothing until FClip is there. A purchase goes from ProcessorOnBuyUp through Buy to Burst, and
 * Busy keeps a second one out meanwhile.
 */
#include "Processors/Game/Lobby/Events/SeventhEvening/TProcessorSeventhEvening.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_Ramen.h"
#include "Resources/Strings/STRING_SEVENTHEVENING.h"
#include "Utilities/TGameUtil.h"
#include "Utilities/UI/TUtilityUIOverlayer.h"

using namespace CONST_NETWORK;
using namespace STRING_SEVENTHEVENING;

namespace {
constexpr double DURATION_Burst = 1500; // ms
constexpr qint32 HEIGHT_AbovePointer = 20;
constexpr int FRAME_Idle = 1, FRAME_Bought = 2;
constexpr int FRAME_HasFree = 1, FRAME_NoneFree = 5;
constexpr qint32 SECONDS_Day = 24 * 60 * 60, SECONDS_AfterMidnight = 5;

// Takes the seconds since midnight, by the server's time, from a whole day and adds five, so that
// the count runs out just after midnight. At 23:59:50 it gives 86400 - 86390 + 5 = 15, at midnight
// itself 86405.
quint32 SecondsToNextDay() { // of the feast
    const Calendar now = STimingCore->ClientDate(STimingCore->GetServerTime());
    const qint32 today = (now.Hour() * 60 + now.Minute()) * 60 + now.Second();
    return quint32(SECONDS_Day - today + SECONDS_AfterMidnight);
}
} // namespace

void TProcessorSeventhEvening::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_SeventhEvening);
    SetLooks(TSeventhEveningWindow::RESOURCESID_SWF_SEVENTHEVENING, u"MC_SeventhEvening"_s);
}

TSeventhEvening& TProcessorSeventhEvening::Feast() { return *SLogicsCore->SeventhEvening(); }

void TProcessorSeventhEvening::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorSeventhEvening;
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadInfoRet>(PACKETID_SC_SeventhEvening_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_SeventhEvening_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ChangeStatusRet>(PACKETID_SC_SeventhEvening_ChangeStatusRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ChangeScoreRet>(PACKETID_SC_SeventhEvening_ChangeScoreRet, this);
}

void TProcessorSeventhEvening::SkinDispatch(const Skin& skin) {
    using T = TProcessorSeventhEvening;
    skin.Text(u"TF_Time"_s, FTime);
    skin.Text(u"TF_PerPoint"_s, FPerPoint);
    skin.Text(u"TF_TotalPoint"_s, FTotalPoint);
    skin.Text(u"TF_Count"_s, FCount);
    for (int i = 0; i < NAMES; ++i) skin.Text(u"TF_Name%1"_s.arg(i), FNames[i]);
    for (int i = 0; i < 2; ++i) skin.Part(u"MC_Bridge%1/MC_Mask"_s.arg(i), FBridges[i]);
    // Read while the mask still has the width the skin gave it. UpdateBridge scales against this
    // number, so reading it after a scaling would shrink the full bridge.
    FMaxMaskWidth = FBridges[0]->Width();

    for (int i = 0; i < BALLONS; ++i) {
        const Skin part = skin.In(u"MC_Balloon"_s, i);
        TBallon& ballon = FBallons[i];
        // Frames count from 1, balloons from 0. The picture is put on its frame before the clip
        // named for that balloon is looked up inside it.
        part.Clip(u"MC_BallonPic"_s)->GoToAndStop(i + 1);
        part.Clip(u"MC_BallonPic/mc_ball%1"_s.arg(i), ballon.Clip);
        const Skin own(ballon.Clip.Get(), this);
        own.Clip(u"MC_Effect"_s, ballon.Effect);
        own.Text(u"MC_Effect/MC_Desc/TF_Desc"_s, ballon.Desc);
        // Balloons differ in which of these parts they have, so each is looked for first. A Price
        // or FFree that is not found stays null, and UpdateBalloon tests for that.
        if (own.Has(u"MC_StandBy"_s)) own.Clip(u"MC_StandBy"_s)->Play();
        if (own.Has(u"TF_Price"_s)) own.Text(u"TF_Price"_s, ballon.Price);
        if (own.Has(u"Btn_GetReward"_s)) own.Clip(u"Btn_GetReward"_s, FFree);
        part.Part(u"MC_Tip"_s, ballon.Tip);
        ballon.Tip->On<&T::ProcessorOnBallonOver>(Pointer::Move, this);
        ballon.Tip->On<&T::ProcessorOnBallonOut>(Pointer::Out, this);
        ballon.Tip->On<&T::ProcessorOnBuyUp>(Pointer::Click, this);
    }
    FOverlayerBallon = Create<TOverlayerBallon>(Parent());
    TUtilityUIOverlayer::ResourcesDispatch(FOverlayerBallon);

    skin.Clip(u"MC_Box"_s, FBox);
    FBox->SetButtonMode(true);
    FBox->SetHandCursor(true);
    FBox->On<&T::ProcessorOnBoxUp>(Pointer::Click, this);
    skin.Part(u"MC_BigBox"_s, FBigBox);
    skin.Part(u"MC_SmallBox"_s, FSmallBox);
    // The three boxes share one hover handler, which tells them apart by the event's current
    // target.
    for (DisplayNode* box : {static_cast<DisplayNode*>(FBox), FBigBox.Get(), FSmallBox.Get()}) {
        box->On<&T::ProcessorOnBoxOver>(Pointer::Move, this);
        box->On<&T::UIComponentsHintOnOut>(Pointer::RollOut, this);
    }
    skin.Button<&T::ProcessorOnLogUp>(u"BTN_Log"_s);
    skin.Button<&T::ProcessorOnDescUp>(u"BTN_Desc"_s);
    skin.Button<&T::ProcessorOnRankUp>(u"BTN_Rank"_s);
    skin.Button<&T::ProcessorOnExchangeUp>(u"BTN_Exchange"_s);
    MakeWindows();
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorSeventhEvening::AskServer() {
    // NeedConfig goes out as 1 or 0; PerformPacket_SC_LoadInfoRet clears it after a good answer.
    // The clock below starts again with the request and does not wait for the reply.
    SNetworkCore->PacketSend(PACKETID_CS_SeventhEvening_LoadInfoReq, quint32(Feast().NeedConfig));
    FCurDayZeroClock.Start(SecondsToNextDay());
}

void TProcessorSeventhEvening::Unmount() {
    TProcessorEventWindow::Unmount();
    // SkinDispatch makes the tooltip and the side windows. Without the tooltip the skin has not
    // been set up, and CloseWindows would call through empty references.
    if (!FOverlayerBallon) return;
    FOverlayerBallon->Hide();
    CloseWindows();
}

void TProcessorSeventhEvening::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (FClip && Visible()) FTime->SetText(TGameUtil::fomatTime(FCurDayZeroClock.Seconds()));
}

// --- What it shows

void TProcessorSeventhEvening::UpdateUI() {
    if (!FClip) return;
    UpdateText();
    UpdateBalloon();
    UpdateBridge();
}

void TProcessorSeventhEvening::UpdateText() {
    const TSeventhEvening& feast = Feast();
    FPerPoint->SetText(QString::number(feast.RankPoint));
    FTotalPoint->SetText(u"%1/%2"_s.arg(feast.TotalHeartScore).arg(feast.MaxTotalHeartScore));
    FCount->SetText(QString::number(feast.FreeCount) + FORMAT_COUNTS_NAME);
    for (int i = 0; i < NAMES; ++i) {
        // The labels are two groups in a row: i equals place for the first PERSON_COUNT of them,
        // which take HeartRewardName, and the rest start again from place 0 in
        // FreeHeartRewardName. Were PERSON_COUNT 3, label 4 would show the free name at place 1.
        const int place = i % TSeventhEvening::PERSON_COUNT;
        const QString name = (i == place ? feast.HeartRewardName : feast.FreeHeartRewardName).value(place);
        FNames[i]->SetText(name.isEmpty() ? QString(FORMAT_NONE_NAME) : name);
    }
}

void TProcessorSeventhEvening::UpdateBalloon() {
    if (FFree) FFree->GoToAndStop(Feast().FreeCount > 0 ? FRAME_HasFree : FRAME_NoneFree);
    for (int i = 0; i < BALLONS; ++i)
        if (const auto& ballon = Feast().BallonList[i]; ballon && FBallons[i].Price)
            FBallons[i].Price->SetText(QString::number(ballon->Price));
}

void TProcessorSeventhEvening::UpdateBridge() {
    const TSeventhEvening& feast = Feast();
    // The box moves while its reward waits to be taken. Each update starts that play again from
    // frame 1.
    if (feast.SeventhEveningRewardStatus == TBaseActivity::STATUS_CANGET) FBox->GoToAndPlay(1);
    else FBox->GoToAndStop(1);
    // A maximum of zero gives an empty bridge instead of a division by zero. With 250 of 1000
    // points and a mask 301 wide, 75.25 is cut to 75 and the scale becomes 75 / 301, about 0.249.
    // The clamp holds a total above the maximum at full width.
    const double part = feast.MaxTotalHeartScore > 0 ? double(feast.TotalHeartScore) / feast.MaxTotalHeartScore : 0;
    const double width = std::clamp(std::trunc(part * FMaxMaskWidth), 0.0, FMaxMaskWidth);
    for (const auto& mask : FBridges) mask->SetScaleX(width / FMaxMaskWidth);
}

// --- Balloons

bool TProcessorSeventhEvening::Busy() const {
    // The first test covers the wait for the server's answer, the second the burst that follows
    // it. FBursting is empty until the first burst.
    return FQuestions.Waits(SeventhEveningBuy) || (FBursting && FBursting->Running());
}

void TProcessorSeventhEvening::ProcessorOnBuyUp(const Event& event) {
    if (Busy()) return;
    // The handler is bound to the Tip parts alone, so the search ends at one of them, and its
    // distance from the start is also the place in BallonList.
    const int index =
        int(std::ranges::find(FBallons, event.CurrentTarget,
                              [](const TBallon& each) { return static_cast<EventTarget*>(each.Tip.Get()); }) -
            FBallons);
    // Balloon 0 is paid for with the free count and skips Pay. With none left, the click just sets
    // the button and prices again.
    if (index == 0) {
        if (Feast().FreeCount > 0) Buy(index);
        else UpdateBalloon();
        return;
    }
    const qint32 price = Feast().BallonList[index]->Price;
    // Buy runs as the callback of Pay, not at once, which is why it asks Busy again for itself.
    // The index is captured by value because this call has ended by then.
    Pay({.Cost = price,
         .CostType = SWEET_TYPE_GOLD_GIFT,
         .Text = TUtilityString::Format(STRING_Ramen::FORMAT_MakeRamenOnce, price)},
        [this, index] { Buy(index); });
}

void TProcessorSeventhEvening::Buy(int index) {
    if (Busy()) return;
    FQuestions
        .Once(SeventhEveningBuy, Feast().BallonList[index]->Identify,
              [this, index](const TSeventhEveningBought& bought) {
                  TSeventhEvening& feast = Feast();
                  // The answer holds gains, not totals, so they are added here: 40 points and 3
                  // magpies make 43. The total that moves the bridge is not touched; it comes with
                  // PerformPacket_SC_ChangeScoreRet.
                  feast.RankPoint += qint32(bought.Magpie);
                  feast.PerHeartScore += qint32(bought.Heart);
                  if (index == 0) --feast.FreeCount;
                  QString gain = TUtilityString::Format(FORMAT_GET_HEART_SCORE, bought.Heart) + u'\n' +
                                 TUtilityString::Format(FORMAT_GET_MAGPIE, bought.Magpie) + u'\n';
                  if (const auto item = FindRow<TArticle>(bought.Item)) // a newer server may know more
                      gain += item->Name + u'*' + QString::number(bought.Count) + u'\n';
                  // Uses the text built above, so it comes after the item line has been added.
                  // UpdateUI then shows the new points and free count while the burst is still
                  // running.
                  Burst(index, gain);
                  UpdateUI();
              })
        .Refused([this](quint32) { UpdateUI(); });
}

void TProcessorSeventhEvening::Burst(int index, const QString& gain) {
    const TBallon& ballon = FBallons[index];
    FOverlayerBallon->Hide(); // it would lie on what he reads now
    ballon.Clip->GoToAndStop(FRAME_Bought);
    ballon.Desc->SetText(gain);
    ballon.Effect->GoToAndPlay(1);
    // Keeping the motion lets Busy refuse purchases for these 1500 ms. Afterwards the clip goes
    // back to its idle frame and the prices and free button are set once more.
    FBursting = Tweens::Wait(ballon.Effect.Get(), DURATION_Burst, [this, index] {
        FBallons[index].Clip->GoToAndStop(FRAME_Idle);
        UpdateBalloon();
    });
}

void TProcessorSeventhEvening::ProcessorOnBallonOver(const Event& event) {
    // Before the list is loaded, value(i) gives an empty reference, which leaves the tooltip
    // without a context. SetContext returns early for the same balloon, so moving about over one
    // does not rebuild the text.
    for (int i = 0; i < BALLONS; ++i)
        if (FBallons[i].Tip.Get() == event.CurrentTarget) FOverlayerBallon->SetContext(Feast().BallonList.value(i));
    const QPointF pointer = static_cast<const PointerEvent&>(event).StagePoint;
    // The tooltip follows the pointer from 20 above it: a pointer at (300, 200) puts it at (300,
    // 180).
    FOverlayerBallon->Render({Numbers::ToInt(pointer.x()), Numbers::ToInt(pointer.y()) - HEIGHT_AbovePointer});
    FOverlayerBallon->Show();
}

// --- The boxes

void TProcessorSeventhEvening::ProcessorOnBoxUp() {
    // A click counts while the reward can be taken and no earlier take is waiting for its answer.
    if (Feast().SeventhEveningRewardStatus != TBaseActivity::STATUS_CANGET || FQuestions.Waits(SeventhEveningTake))
        return;
    FQuestions
        .Ask(SeventhEveningTake, {},
             [this] {
                 if (const auto item = Feast().SeventhEveningBox.At(0))
                     EffectGenerateText(FORMAT_GET_STRING + item->Name + u"*1"_s);
                 // The status changes before UpdateUI, since UpdateBridge reads it to stop the
                 // box.
                 Feast().SeventhEveningRewardStatus = TBaseActivity::STATUS_GETED;
                 ProcessorCheckEffect(false);
                 UpdateUI();
             })
        .Refused([this](quint32) { UpdateUI(); });
}

void TProcessorSeventhEvening::ProcessorOnBoxOver(const Event& event) {
    const TSeventhEvening& feast = Feast();
    // What is neither the big nor the small box is FBox, the third part bound to this handler. Of
    // the chosen things the first alone gets a hint, and an empty list shows none.
    const TInventories& items = event.CurrentTarget == FBigBox.Get()     ? feast.HeartReward
                                : event.CurrentTarget == FSmallBox.Get() ? feast.FreeHeartReward
                                                                         : feast.SeventhEveningBox;
    if (const auto item = items.At(0)) UIComponentsHintOnOver(*item);
}

// --- What the server tells

void TProcessorSeventhEvening::PerformPacket_SC_LoadInfoRet(TPacket& packet) {
    // A refused load closes the window before anything is read, so the data held so far stays as
    // it was.
    if (!Succeeded(packet)) return ProcessorClose();
    TSeventhEvening& feast = Feast();
    ReadFields(packet.Data(), feast);
    // Brings the list to BALLON_COUNT places whatever the server sent; places added this way are
    // empty references, which UpdateBalloon passes over.
    feast.BallonList.resize(TSeventhEvening::BALLON_COUNT);
    feast.InitNameNew();
    feast.NeedConfig = false;
    ProcessorCheckEffect(feast.SeventhEveningRewardStatus == TBaseActivity::STATUS_CANGET);
    UpdateUI();
    // Side windows draw the feast as it was when they opened, so new data closes them. FClip is
    // tested first because they are made together with the skin.
    if (FClip && Visible()) CloseWindows();
}

void TProcessorSeventhEvening::PerformPacket_SC_ChangeStatusRet(TPacket&) {
    // The packet's content is not read: its coming alone means that the box can now be taken.
    ProcessorCheckEffect(true);
    Feast().SeventhEveningRewardStatus = TBaseActivity::STATUS_CANGET;
    UpdateUI();
}

void TProcessorSeventhEvening::PerformPacket_SC_ChangeScoreRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // This is the new total, not a gain, so it replaces the old one, and UpdateUI moves the bridge
    // to it.
    Feast().TotalHeartScore = packet.Read<qint32>();
    UpdateUI();
}
