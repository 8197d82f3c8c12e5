/*
 * Fills an event's window and keeps it up to date. AskServer sends one request for each activity;
 * the answers are read straight into FContent, and Update then sets the button's glow, plans the
 * next request and, if the skin is there, draws again. Show settles the tab first and then fills
 * its panel, so that the tabs, the times and Do agree on FChosen. The model is kept current
 * without a skin too, as the button's glow depends on it.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorBaseActivity.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TTicketDraw.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/ServerEvents/TEventPanel.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace STRING_EVENTPARTS;

namespace {
constexpr quint32 RESOURCESID_ServerEvent = 0x07004200;

// How its button looks, or nothing.
Text LookOf(quint32 type) {
    using namespace CONST_SHORTCUTS;
    const Text third = RESOURCE_ClassName_ActiveListThird_Btns[ACTIVELIST_THIRD_TYPE.IndexOf(type)],
               main = RESOURCE_ClassName_NewActiveList_Btns[NEW_ACTIVELIST_TYPE.IndexOf(type)];
    // The first text that is not empty wins: the third list goes before the main one, and the
    // secondary one counts only if both are empty.
    return third.Length() ? third
           : main.Length()
               ? main
               : RESOURCE_ClassName_NewActiveList_Secondary_Btns[NEW_ACTIVELIST_SECONDARY_TYPE.IndexOf(type)];
}
constexpr QRectF Medal{9, -2, 56, 56}; // of a button, without its caption

// A part that the server leaves empty has no tab. News and rankings fill up later.
bool HasTab(const TEventPart& part) {
    switch (part.Kind) {
    case TEventPart::KIND_Gifts:
    case TEventPart::KIND_Shop:
    case TEventPart::KIND_Heroes:
    case TEventPart::KIND_Signs:
        return !part.Boxes().isEmpty();
    case TEventPart::KIND_Tasks:
        return !part.Tasks->TaskList.isEmpty();
    case TEventPart::KIND_Board:
        return part.CellCount() > 0;
    default:
        return true;
    }
}

// Ten goes may win the same thing five times: it is told once.
QString Told(const TInventories& items) {
    QString text;
    // The lookup by template answers with one entry, so of several entries with the same template
    // only that one writes a line, with the count of all: entries of 2, 1 and 2 give one line with
    // 5.
    for (const auto& item : items)
        if (items.GetInventoryByTempletID(item->IDTemplate) == item)
            text += FORMAT_Item.Arg(item->Name, items.GetAllCountByTempletID(item->IDTemplate));
    return text;
}
} // namespace

void TProcessorBaseActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 type) {
    // Both members are set before the base Construct and SetLooks, since SkinDispatch and
    // AskServer use them without a check. The type must be one that Find knows.
    FEvent = TServerEvent::Find(type);
    FContent = std::make_unique<TEventContent>(FEvent->Shared(), *SLogicsCore->ActivityTaskData());
    TProcessorEventWindow::Construct(parent, parameters, type);
    SetLooks(RESOURCESID_ServerEvent, u"MC_ServerEvent"_s);
}

void TProcessorBaseActivity::SkinDispatch(const Skin& skin) {
    skin.Clip(u"MC_Banner"_s)->GoToAndStop(FEvent->Family + 1);
    if (const auto medal = TShortcutBar::MakeLook(LookOf(FEvent->Type), FEvent->Type)) {
        medal->SetScrollRect(Medal);
        medal->SetTakesPointer(false);
        skin.Clip(u"MC_Medal"_s)->AddChild(medal);
    }
    skin.Clip(u"MC_Panel"_s, FPlace);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_Period"_s, FPeriod);
    skin.Text(u"TF_Left"_s, FLeft);
    skin.Button<&TProcessorBaseActivity::ProcessorClose>(u"BTN_Close"_s);
    FTabs = Create<TUIList>(this, skin, u"MC_Tab_"_s, u"MC_TabPage"_s);
    Show();
}

void TProcessorBaseActivity::AskServer() {
    for (qint32 i = 0; i < qint32(FContent->Activities.size()); ++i)
        SNetworkCore->PacketSend(PACKETID_CS_HappyTreasure_LoadInfoReq,
                                 TEventDeed{.Type = FEvent->Type, .Activity = i});
}

// Some events have more packets than activities: the last ones tell of the last activity.
void TProcessorBaseActivity::ProcessorOnLoadInfoRet(TPacket& packet) {
    const qsizetype index = FEvent->Packets.indexOf(packet.Identifier());
    if (index < 0) return;
    // With 2 activities and 4 packets, the indices 0, 1, 2 and 3 lead to the activities 0, 1, 1
    // and 1.
    const size_t activity = std::min(size_t(index), FContent->Activities.size() - 1);
    ReadFields(packet.Data(), FContent->Activities[activity]);
    Update(activity);
}

void TProcessorBaseActivity::LoadPart(TPacket& packet) {
    const auto activity = packet.Read<qint32>(), part = packet.Read<qint32>();
    ReadFields(packet.Data(), *FContent->Part(activity, part));
    Update(size_t(activity));
}

void TProcessorBaseActivity::Do(const TEventPart& part, TEventDeed deed, qint32 gold,
                                std::function<void(const TEventGain&)> then) {
    // The deed goes to the tab that is chosen now, whatever the caller has put in these three
    // fields. The closures copy it, so a change of tab before they run does not move it to another
    // part.
    deed.Type = FEvent->Type;
    deed.Activity = FChosen.Activity;
    deed.Part = FChosen.Part;
    const quint32 request = EventRequest(part, deed.Count == TEventDeed::COUNT_All);
    const auto ask = [=, this] {
        const Exchange<TEventDeed, TEventGain> exchange{request, EventAnswer(request)};
        FQuestions.Once(exchange, deed, [=, this](const TEventGain& gain) {
            if (gain.Items.Count() > 0) EffectGenerateText(FORMAT_GET_SUCCESSED + Told(gain.Items));
            if (then) then(gain);
        });
    };
    if (gold > 0) Pay({.ActivityType = qint32(request), .Cost = gold}, ask);
    else ask();
}

void TProcessorBaseActivity::Update(size_t activity) {
    FContent->ChangeStatus(activity);
    ProcessorCheckEffect(FEvent->HasRule ? FContent->CheckStatus() : FContent->Waits());
    LoadWhenDue();
    if (FClip) Show();
}

// New goods, ripe fruits, a free go, drawn numbers: the server tells more once their time has come.
void TProcessorBaseActivity::LoadWhenDue() {
    constexpr qint64 never = std::numeric_limits<qint64>::max();
    const qint64 now = STimingCore->GetServerTick();
    qint64 next = never;
    for (const auto& activity : FContent->Activities)
        for (const TEventPart& part : activity.Parts.All()) {
            // Tickets go before the part's own time, which may be null. A time already reached is
            // left out, or each answer that still carries it would lead to another request.
            const qint32* time = part.Tickets ? &part.Tickets->NextTime : part.NextTime;
            if (time && *time > now) next = std::min<qint64>(next, *time);
        }
    // One timer serves the whole window, so the old one goes first. At tick 100 with 160 as the
    // nearest time the delay is 61 * 1000: one tick more, so that the time has passed when
    // AskServer runs. The answers come back through Update, which sets the next timer.
    Clock::Cancel(std::exchange(FDue, 0));
    if (next != never) FDue = Clock::After((next - now + 1) * 1000, this, [this] { AskServer(); });
}

void TProcessorBaseActivity::Show() {
    ShowTabs();
    Choose(FChosen);
}

void TProcessorBaseActivity::ShowTabs() {
    QList<TTab> tabs;
    for (qint32 i = 0; i < qint32(FContent->Activities.size()); ++i)
        for (qint32 j = 0; FContent->Part(i, j); ++j)
            if (HasTab(*FContent->Part(i, j))) tabs += TTab{i, j};
    // Until the player picks a tab, the window follows the first one, even if a new one appears
    // before it. A pick holds while its tab exists: if {0, 1} is chosen and that part runs empty,
    // the first tab takes over. Without tabs FChosen stays as it is.
    if (!tabs.isEmpty() && !(FHasChosen && tabs.contains(FChosen))) FChosen = tabs[0];
    FTabs->Show(tabs, [this](const TUIList::Row& row, qsizetype, const TTab& tab) {
        const auto part = FContent->Part(tab.Activity, tab.Part);
        row.Show(u"TF_Name"_s, FContent->Caption(tab.Activity, tab.Part));
        row.Part<DisplayNode>(u"MC_Waits"_s).SetVisible(part->Waits());
        for (const auto& over : {u"TF_Name"_s, u"MC_Waits"_s}) row.Part<DisplayNode>(over).SetTakesPointer(false);
        row.Button(u"BTN_Tab"_s, tab != FChosen, [this, tab] { // disabled it looks chosen
            FChosen = tab;
            FHasChosen = true;
            ShowTabs();
            Choose(tab);
            // A part may have a request of its own. The panel already shows what the model holds,
            // and is filled again once the answer has been read.
            if (const quint32 request = FContent->Part(tab.Activity, tab.Part)->RequestLoad)
                SNetworkCore->PacketSend(request, TEventDeed{FEvent->Type, tab.Activity, tab.Part});
        });
    });
}

// The tab must be equal to FChosen, as ShowTimes takes the end time from there and not from the
// argument.
void TProcessorBaseActivity::Choose(const TTab& tab) {
    const TBaseActivity& activity = *FContent->Activities[size_t(tab.Activity)].Model;
    FTitle->SetText(FEvent->Name);
    const QString& name = activity.ActivityName;
    FName->SetText(name.isEmpty() ? QString(FEvent->Name) : name);
    FDesc->SetMarkedUpText(activity.ActivityDesc);
    FPeriod->SetText(activity.EndTime > 0 ? QString(STRING_BASEACTIVITY::FormatString_OnlyTime)
                                                .replace(u"%0"_s, TUtilityDate::AtServer(activity.BeginTime))
                                                .replace(u"%1"_s, TUtilityDate::AtServer(activity.EndTime))
                                          : QString());
    ShowTimes();

    const auto part = FContent->Part(tab.Activity, tab.Part);
    // Panels are made on first need and kept, one for each kind. Two tabs of the same kind share a
    // panel, which then stays visible and is filled with the other part.
    Ref<TEventPanel>& panel = FPanels[part->Kind];
    if (!panel) panel = TEventPanel::Make(part->Kind, *this, *FPlace);
    if (FPanel && FPanel != panel) FPanel->SetVisible(false);
    FPanel = panel;
    FPanel->SetVisible(true);
    FPanel->Show(*part);
}

void TProcessorBaseActivity::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    if (FPanel) FPanel->Perform();
    // The exchange stores the current tick and gives back the last one shown, so the texts are
    // written when the tick changes and not on the calls in between.
    if (std::exchange(FShownTime, STimingCore->GetServerTick()) != STimingCore->GetServerTick()) ShowTimes();
}

void TProcessorBaseActivity::ShowTimes() {
    const qint32 end = FContent->Activities[size_t(FChosen.Activity)].Model->EndTime;
    const qint64 left = qint64(end) - STimingCore->GetServerTick();
    // An end of 0 gives no text. With an end of 1000, tick 940 leaves 60, while at tick 1000
    // itself the event already counts as over.
    FLeft->SetText(end == 0   ? QString()
                   : left > 0 ? FORMAT_Left.Arg(TGameUtil::FomatDayAndTime(double(left)))
                              : STRING_Over);
    if (FPanel) FPanel->ShowTimes();
}
