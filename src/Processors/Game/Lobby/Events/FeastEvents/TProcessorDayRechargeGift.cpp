/*
 * Runs a prize wheel for up to three boxes. The server's info replaces the shared gift data and
 * UpdateUI draws the rows and the wheel from it; a row's button asks for a turn, and the award
 * that comes back queues its texts and starts the pointer. LogicsPerform takes texts from the
 * queue only while FStands is true, so StartRotate clears that flag and Stand sets it when the
 * tween ends. After a turn the info is asked for again, and that answer sets the buttons anew.
 */
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorDayRechargeGift.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/FeastEvents/FeastPackets.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_FEASTEVENTS.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_FEASTEVENTS;

namespace {
constexpr quint32 RESOURCE_DayRecharge = 0xF3000002;
constexpr double DURATION_Turn = 1300;     // ms
constexpr qint32 TEXT_Recharge = 80002383; // of the system texts
} // namespace

void TProcessorDayRechargeGift::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCE_DayRecharge, u"MC_dayRecharge"_s);
}

TDayRechargeGift& TProcessorDayRechargeGift::Gift() { return *SLogicsCore->DayRechargeGift(); }

void TProcessorDayRechargeGift::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorDayRechargeGift;
    FPacketRoutines.Register<&T::PacketPerform_Info>(PACKETID_SC_DayRechargeGift_Info_Ret, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActive>(PACKETID_SC_DayRechargeGift_OpenActive_Ret, this);
}

void TProcessorDayRechargeGift::SkinDispatch(const Skin& skin) {
    using T = TProcessorDayRechargeGift;
    skin.Part(u"mc_pointer"_s, FPointer);
    skin.Text(u"TF_actTime"_s, FTime);
    FPrizes = MakeShowItems(skin.Clip(u"MC_Prizes"_s), SECTORS);
    for (int i = 0; i < CAPACITY_Boxes; ++i) {
        TBoxRow& row = FRows[i];
        skin.Part(u"MC_Row%1"_s.arg(i), row.Clip);
        const Skin part = skin.In(u"MC_Row"_s, i);
        part.Text(u"TF_chongzhi"_s, row.Text);
        row.Items = MakeShowItems(part.Clip(u"MC_Award"_s), 3);
        part.Button<&T::ButtonOnTurn>(u"BTN_turn"_s, row.Turn);
        row.Glow.SetParameters(row.Turn.Get(), 0xF2C94D, 1);
        part.Button<&T::ButtonOnRecharge>(u"BTN_recharge"_s);
    }
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    // Info may have arrived before the skin, when UpdateUI could draw nothing, so the stored data
    // is drawn now.
    UpdateUI();
}

void TProcessorDayRechargeGift::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_DayRechargeGift_Info_Req); }

// Whoever leaves before it stands still is told at once.
void TProcessorDayRechargeGift::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (FTurning) FTurning->Halt();
    // Called here whatever Halt does with OnEnd: if FStands stayed false, the queued texts would
    // be held back until another turn had ended.
    Stand();
    if (FPointer) FPointer->SetRotation(0);
}

void TProcessorDayRechargeGift::UpdateUI() {
    // Without a skin there is nothing to write to; the data is kept all the same and SkinDispatch
    // draws it later.
    if (!FClip) return;
    FTime->SetText(
        FORMAT_OnlyTime.Arg(TUtilityDate::AtServer(Gift().BeginTime), TUtilityDate::AtServer(Gift().EndTime)));
    QList<TEventItem> prizes; // of all boxes, over and over around the wheel
    for (const auto& box : Gift().BoxList) prizes += box.Items;
    // Repeats the list from its start until the six sectors are filled: prizes A and B become A B
    // A B A B. An empty list is left alone, as there would be no element 0 to copy. The explicit
    // copy is made before the list grows, so no reference into it is held while its storage moves.
    for (qsizetype i = 0; !prizes.isEmpty() && prizes.size() < SECTORS; ++i) prizes += TEventItem(prizes[i]);
    FPrizes->UpdateUI(TEventItem::Made(prizes));
    const QString recharge = TUtilityString::GetText(TEXT_Recharge);
    for (qsizetype i = 0; i < CAPACITY_Boxes; ++i) {
        TBoxRow& row = FRows[i];
        // For a row without a box value() gives a default one, so the lines below need no case of
        // their own; the row is just hidden.
        const auto box = Gift().BoxList.value(i);
        row.Clip->SetVisible(i < Gift().BoxList.size());
        row.Text->SetText(TUtilityString::Format(recharge, box.Level));
        row.Items->UpdateUI(TEventItem::Made(box.Items));
        // The size is checked as well, so that the status of a default box can't make a missing
        // row count as waiting.
        const bool waits = i < Gift().BoxList.size() && box.Status == 0;
        row.Turn.SetEnabled(waits);
        row.Glow.Show(waits);
    }
}

void TProcessorDayRechargeGift::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Stands before the visibility check on purpose of order: a text is told even if the window is
    // no longer visible. At most one is taken per call.
    if (FStands)
        if (const QString text = FRewards.Take(); !text.isEmpty()) EffectGenerateText(text);
    if (!FClip || !Visible()) return;
    // A glow whose run is over is started again here, which keeps it going as long as the window
    // is visible.
    for (TBoxRow& row : FRows)
        if (row.Glow.IsRunOver()) row.Glow.Run();
}

void TProcessorDayRechargeGift::ButtonOnTurn(const Event& event) {
    // The rows share this handler, so the clicked button tells which one is meant. FRows is an
    // array, so row is a pointer into it: row - FRows is also the index of the box, and the
    // pointer captured below stays good for as long as this window exists.
    const auto row =
        std::ranges::find_if(FRows, [&](const auto& each) { return each.Turn.Get() == event.CurrentTarget; });
    const qint32 level = Gift().BoxList[row - FRows].Level;
    FQuestions
        .Ask(DayRechargeTurn, level,
             [=, this](const TDayRechargeAward& award) {
                 row->Turn.SetEnabled(false); // until the server has told of the boxes again
                 Turned(award);
             })
        .Rests(row->Turn);
}

void TProcessorDayRechargeGift::ButtonOnRecharge() { SExternalCore->NavigateToRecharge(); }

// Some whole turns, and on to the sector.
void TProcessorDayRechargeGift::StartRotate(qint32 sector) {
    // Sectors count from 1 and lie 60 degrees apart. Sector 1 gives -1440, which is four whole
    // turns; sector 3 gives -1440 - 120 = -1560.
    const double goal = -360.0 * ROUND_COUNT - std::trunc((sector - 1) * 360.0 / SECTORS);
    FStands = false;
    // Starting from 0 makes the goal an absolute angle; from the last resting place the way would
    // be longer or shorter each time.
    FPointer->SetRotation(0);
    FTurning = Tweens::To<&DisplayNode::Rotation, &DisplayNode::SetRotation>(FPointer.Get(), goal, DURATION_Turn,
                                                                             Curves::ExponentialInOut);
    FTurning->OnEnd = [this] { Stand(); };
}

void TProcessorDayRechargeGift::PacketPerform_Info(TPacket& packet) {
    // The whole data is replaced first, because both the icon's status and the drawing below read
    // it.
    Gift() = packet.Read<TDayRechargeGift>();
    ProcessorOnCheckIconStatus(POSITION_NewActiveList, TYPE_NewActiveList_DayRechargeGift, Gift().CheckStatus());
    UpdateUI();
}

void TProcessorDayRechargeGift::Turned(const TDayRechargeAward& award) {
    // The texts are queued before the pointer starts, but none is taken until a later
    // LogicsPerform finds FStands true.
    for (const auto& reward : award.Rewards)
        FRewards.Add(FORMAT_Reward.Arg(STRING_COMMON::GetItemNameByType(reward.Type, reward.Id), reward.Count));
    // With the window closed there is no turn to wait for: FStands is left as it is, and the texts
    // needn't wait for a tween.
    if (FClip && Visible()) StartRotate(award.Rate);
    SNetworkCore->PacketSend(PACKETID_CS_DayRechargeGift_Info_Req);
}

void TProcessorDayRechargeGift::PacketPerform_OpenActive(TPacket& packet) {
    const bool open = packet.Read<quint32>() != 0;
    // The new status is stored before the window is closed and the news is told, so whoever reacts
    // to either finds it up to date.
    SLogicsCore->NewActivityModes()->SetActivityStatus(TYPE_NewActiveList_DayRechargeGift, open);
    if (!open && Visible()) ProcessorClose();
    SLobbyNews->Buttons.Tell();
}
