/*
 * Shows how things stand with the player's marriage and sends his decisions to the server: to
 * propose, to answer, to choose a wedding time or to divorce. What shows follows from MarriedInfo:
 * InfoCame stores it in SHomelandModel, chooses one of four statuses and fills the panel that
 * belongs to it. The decisions don't switch panels themselves; their answers ask for the info
 * anew, close the window or do both.
 */
#include "Processors/Game/Lobby/Social/Married/TProcessorMarried.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Social/Homeland/THomelandModel.h"
#include "Processors/Game/Lobby/Social/Homeland/TProcessorHomeland.h"
#include "Processors/Game/Lobby/Social/MarryRank/TProcessorMarryRank.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_MARRIED.h"

#include <QTime>

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_MARRIED;

namespace {
constexpr quint32 RESOURCE_Married = 0xF1000001;
constexpr quint32 ERRORCODE_CameToNothing = 1382;
constexpr double Y_Window = 100;

quint32 OwnedRings(qint32 ring) { return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(quint32(ring)); }
TInventories RingItem(qint32 ring) { return RowItems::Make({quint32(ring)}, {1}); }
// Empty if the table has no such article, so that callers can show it without a check.
QString RingName(qint32 ring) {
    const auto row = FindRow<TArticle>(quint32(ring));
    return row ? row->Name : QString();
}
// When it is so late the next time. The table has hours with two digits.
QString HoursOf(const TWeddingTime& time) {
    const Calendar now = STimingCore->ClientDate(STimingCore->GetServerTime());
    // Compared as text, which works because both sides have two digits: "09:30" comes before
    // "10:00", while "9:30" would come after it. A wedding that starts this very minute already
    // counts as tomorrow's.
    const bool over = QTime(now.Hour(), now.Minute()).toString(u"HH:mm"_s) >= time.StartTime;
    return FORMAT_Time.Arg(QString(over ? STRING_Tomorrow : STRING_Today), time.StartTime, time.EndTime);
}
} // namespace

void TProcessorMarried::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Married);
    SetLooks(RESOURCE_Married, u"MC_MarriedMain"_s);
    // Heard from construction on, whoever asked for the info, so InfoCame also runs while the
    // window is closed.
    FQuestions.Hear(MarriedInfo, [this](const TMarriedInfo& info) { InfoCame(info); });
}

void TProcessorMarried::SkinDispatch(const Skin& skin) {
    using T = TProcessorMarried;
    FClip->SetY(Y_Window);
    skin.Text(u"MC_Inlet/TF_Words"_s, FWords);
    skin.Button<&T::ButtonOnHomeland>(u"MC_Inlet/BTN_Homeland"_s);
    skin.Button<&T::ButtonOnRank>(u"MC_Inlet/BTN_Rank"_s);
    skin.Button<&T::ProcessorClose>(u"MC_Inlet/BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_Inlet/BTN_Help"_s).Get(), HELPTIPS_70170111);

    skin.Clip(u"MC_Apply"_s, FApply);
    skin.Clip(u"MC_Apply/MC_Wait"_s, FWait);
    skin.Text(u"MC_Apply/MC_Wait/TF_Name"_s, FWaitName);
    FSentRing = MakeShowItems(skin.Clip(u"MC_Apply/MC_Wait/MC_Ring"_s), 1);
    skin.Text(u"MC_Apply/TF_Owned"_s, FOwned);
    FOfferedRing = MakeShowItems(skin.Clip(u"MC_Apply/MC_Ring"_s), 1);
    FFriends = Create<TUIList>(this, skin.In(u"MC_Apply"_s), u"MC_Friend_"_s, u"MC_Page"_s);
    skin.Clip(u"MC_Apply/MC_Empty"_s, FNoFriends);
    FRingTabs = Create<TUITab>(this);
    // Each ring gets one tab, however many rows it has, as long as the skin has a tab left. The
    // tab's number is the ring's place in FRings: rows for the rings 5, 5 and 7 give tab 0 to ring
    // 5 and tab 1 to ring 7.
    for (const TRingValue* row : AllRows<TRingValue>())
        if (!FRings.contains(row->RingId) && skin.Has(u"MC_Apply/MC_Tab_%1"_s.arg(FRings.size()))) {
            const auto index = qint32(FRings.size());
            FRingTabs->SetTabByIndex(skin.Clip(u"MC_Apply/MC_Tab_%1"_s.arg(index)), index);
            FRingTabs->SetTabCaptionByIndex(RingName(row->RingId), index);
            FRings += row->RingId;
        }
    FRingTabs->OnSwitch = Bind<&T::ShowRing>(this);

    skin.Clip(u"MC_Treatment"_s, FTreatment);
    skin.Text(u"MC_Treatment/TF_Name"_s, FSuitor);
    FSuitorRing = MakeShowItems(skin.Clip(u"MC_Treatment/MC_Ring"_s), 1);
    skin.Button<&T::ButtonOnAgree>(u"MC_Treatment/BTN_Agree"_s);
    skin.Button<&T::ButtonOnRefuse>(u"MC_Treatment/BTN_Refuse"_s);

    skin.Clip(u"MC_Divorce"_s, FDivorce);
    skin.Text(u"MC_Divorce/TF_Name"_s, FSpouse);
    skin.Text(u"MC_Divorce/TF_Class"_s, FClass);
    skin.Text(u"MC_Divorce/TF_Charm"_s, FCharm);
    skin.Text(u"MC_Divorce/TF_Ring"_s, FRingLevel);
    FWornRing = MakeShowItems(skin.Clip(u"MC_Divorce/MC_Ring"_s), 1);
    FRingExp.SetResource(skin.Clip(u"MC_Divorce/MC_Bar/MC_Mask"_s));
    skin.Button<&T::ButtonOnTime>(u"MC_Divorce/BTN_Time"_s);
    skin.Button<&T::ButtonOnDivorce>(u"MC_Divorce/BTN_Divorce"_s);

    skin.Clip(u"MC_Check"_s, FCheck);
    FTimes = Create<TUIList>(this, skin.In(u"MC_Check"_s), u"MC_Time_"_s, u"MC_Page"_s);
    // Until the first info comes, the window stands as for a player without a marriage or a
    // proposal.
    ShowStatus(PRE_APPLY);
}

void TProcessorMarried::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FRingTabs->SwithTagManual(FRingTabs->TabIndex());
    FCheck->SetVisible(false);
    ShowFriends();
}

void TProcessorMarried::AskServer() { THomelandModel::PerformPacket_CS_InfoReq(); }

// ---- what shows

void TProcessorMarried::ShowStatus(TStatus status) {
    // The words must stand in the order of TStatus, counted from PRE_APPLY.
    FWords->SetText(STRING_Words[status - PRE_APPLY]);
    // MC_Wait lies inside MC_Apply, so the outer panel has to show for both statuses.
    FApply->SetVisible(status == PRE_APPLY || status == APPLY);
    FWait->SetVisible(status == APPLY);
    FTreatment->SetVisible(status == TREATMENT);
    FDivorce->SetVisible(status == PRE_DIVORCE);
    // The wedding times are for couples only. For them the list stays as it is, open or closed, so
    // that fresh info doesn't shut it.
    if (status != PRE_DIVORCE) FCheck->SetVisible(false);
}

void TProcessorMarried::ShowFriends() {
    QList<TFriendEntry> friends;
    for (const auto& each : *SLogicsCore->Friends()) {
        if (each->Type != CONST_FRIEND::TYPE_White) continue;
        TFriendEntry& entry = friends.emplaceBack();
        // Assigns only the key, which is the base of the entry; name and level follow by hand.
        static_cast<TFriendKey&>(entry) = *each;
        entry.Name = each->Name;
        entry.Level = each->Level;
    }
    FNoFriends->SetVisible(friends.isEmpty());
    FFriends->Show(friends, [this](const TUIList::Row& row, qsizetype, const TFriendEntry& each) {
        row.Show(u"TF_Name"_s, each.Name);
        row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(each.Level));
        // The entry is captured by copy, since the list it comes from is gone when the button is
        // pressed.
        row.Button(u"BTN_Propose"_s, true, [=, this] { Propose(each); });
    });
}

void TProcessorMarried::ShowRing(qint32 index) {
    // A tab without a ring gives 0 here instead of reading past the end.
    const qint32 ring = FRings.value(index);
    FOfferedRing->UpdateUI(RingItem(ring));
    FOwned->SetText(FORMAT_Owned.Arg(OwnedRings(ring)));
}

void TProcessorMarried::ShowCouple() {
    // Needs SelfHome to be set, which InfoCame does before it calls this.
    const TMarriedInfo& home = *SHomelandModel->SelfHome;
    const auto level = THomelandModel::getMarryVOByExp(home.Charm);
    const auto ring = THomelandModel::RingLevel(home.RingId, home.RingExp);
    FSpouse->SetText(SHomelandModel->SpouseName());
    FClass->SetText(level ? FORMAT_Class.Arg(level->Name, level->Stars) : QString());
    FCharm->SetText(QString::number(home.Charm));
    FWornRing->UpdateUI(RingItem(home.RingId));
    FRingLevel->SetText(ring ? FORMAT_Class.Arg(RingName(home.RingId), ring->BuildLevel) : RingName(home.RingId));
    // RingExp is a running total, so what getRingTotalExp gives for the level is taken off first.
    // With 250 in all, 200 to take off and an Exp of 100, the bar shows 50 of 100. Without a level
    // it gets 0 of 0.
    FRingExp.Show(ring ? home.RingExp - THomelandModel::getRingTotalExp(*ring) : 0, ring ? ring->Exp : 0);
    // New info may bring other taken times, so an open list is drawn again.
    if (FCheck->Visible()) ShowTimes();
}

void TProcessorMarried::ShowTimes() {
    const QList<qint32> taken = SHomelandModel->SelfHome->SelectedTime;
    FTimes->Show(AllRows<TWeddingTime>(), [=, this](const TUIList::Row& row, qsizetype, const TWeddingTime* time) {
        const qint32 number = qint32(time->Identifier());
        // A taken time stands under its number, the couple's own under the negative. With 3 and -5
        // in the list, time 3 is taken, 5 is their own and 4 is free to choose.
        const bool own = taken.contains(-number), free = !own && !taken.contains(number);
        row.Show(u"TF_Time"_s, HoursOf(*time));
        row.Show(u"TF_State"_s, free ? QString() : QString(own ? STRING_TimeOwn : STRING_TimeTaken));
        row.Button(u"BTN_Choose"_s, free, [=, this] { Settime(*time); });
    });
}

// The home's window shows it, too. A status that it doesn't know leaves everything as it is.
void TProcessorMarried::InfoCame(const TMarriedInfo& info) {
    // Stored before the check below, so the model is current even when this window doesn't show.
    // SpouseName is asked only afterwards, so that it goes by the new info.
    SHomelandModel->SetSelfHome(info);
    if (!FClip || !Visible()) return;
    const QString name = SHomelandModel->SpouseName();
    if (info.Status == 1) {
        ShowStatus(PRE_DIVORCE);
        ShowCouple();
    } else if (info.Status == 0 && info.RingId == 0) {
        ShowStatus(PRE_APPLY);
        ShowRing(FRingTabs->TabIndex());
    } else if (info.Status == 0) {
        // User1 is the one who proposed. If that is the player, he waits for the answer; otherwise
        // he is the one to give it.
        const bool own = info.User1 == TFriendKey(*SLogicsCore->Character());
        ShowStatus(own ? APPLY : TREATMENT);
        (own ? FWaitName : FSuitor)->SetText(name);
        (own ? FSentRing : FSuitorRing)->UpdateUI(RingItem(info.RingId));
    }
}

// ---- what the player does. Most of it ends the visit, as does whatever the server refuses.

void TProcessorMarried::Leave() { ProcessorClose(); }

void TProcessorMarried::Propose(const TFriendEntry& partner) {
    const qint32 ring = FRings.value(FRingTabs->TabIndex());
    // Checked before the question, so a player without this ring isn't asked at all.
    if (OwnedRings(ring) == 0) return EffectGenerateText(STRING_NoRing);
    // An outcome of 0 is still an answer and not a refusal: the player is told, the window stays
    // open, and the info is asked for either way.
    const auto done = [this](qint32 outcome) {
        if (outcome == 0) EffectGenerateTextByErrorCode(ERRORCODE_CameToNothing);
        THomelandModel::PerformPacket_CS_InfoReq();
    };
    // The request is made now and kept with the question, so changing the tab while it is open
    // doesn't change the ring offered.
    Ask(FORMAT_Propose.Arg(RingName(ring), partner.Name), [=, this, request = TMarryRequest{partner, ring}] {
        FQuestions.Once(Marry, request, done).Refused([this](quint32) { Leave(); });
    });
}

void TProcessorMarried::Answer(bool agrees) {
    // Yes and no take the same path: once the server has accepted either, the info is asked for
    // and the window closes.
    FQuestions.Ask(MarryAgree, agrees, [this] { Changed(); }).Refused([this](quint32) { Leave(); });
}

void TProcessorMarried::ButtonOnTime() {
    Stage::Main().Toggle(*FCheck);
    ShowTimes();
}

void TProcessorMarried::Settime(const TWeddingTime& time) {
    // The text with the hours is made when asking. Made on the answer, it could say tomorrow for a
    // time that was still today's when chosen, and it would need the row after this call has
    // ended.
    FQuestions
        .Ask(MarrySettime, time.Identifier(),
             [=, this, hours = FORMAT_Party.Arg(HoursOf(time).toLower())] {
                 EffectGenerateText(hours);
                 Leave();
             })
        .Refused([this](quint32) { Leave(); });
}

void TProcessorMarried::ButtonOnDivorce() {
    const auto level = THomelandModel::getMarryVOByExp(SHomelandModel->SelfHome->Charm);
    // The cost is the second number of the first entry: "[[1,500]]" gives 500. It only appears in
    // the question and isn't sent; without a level it reads 0.
    const qint32 cost = level ? Value::FromJsonOrNone(level->DivorceCost)[0][1].ToInt() : 0;
    Ask(FORMAT_Divorce.Arg(SHomelandModel->SpouseName(), cost),
        [this] { FQuestions.Once(MarryDivorce, {}, [this] { Changed(); }).Refused([this](quint32) { Leave(); }); });
}

void TProcessorMarried::Changed() {
    // The answer may come after the window has closed: InfoCame still stores it, and other windows
    // find it in the model.
    THomelandModel::PerformPacket_CS_InfoReq();
    Leave();
}

void TProcessorMarried::ButtonOnHomeland() { Open<TProcessorHomeland>(); }
void TProcessorMarried::ButtonOnRank() { Open<TProcessorMarryRank>(); }
