/*
 * Runs a window of activity pages, each with a ranking, the player's own standing or both, and a
 * button that leads to where the activity is worked on. UpdatePage() calls Request() when another
 * page is chosen, and the constant tables below decide what is asked. Answers come back in two
 * ways: those to FQuestions arrive in callbacks, while counts asked for by signal are picked up
 * later by LogicsPerform() through TakeCounters(). FRequested holds the page last asked for, so
 * that further updates of the same page ask nothing, and MountPerform() clears it to get fresh
 * numbers at each opening.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorWonderfulActivity.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorRecharge.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_WELFARE.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_COUNTER;
using namespace CONST_SHORTCUTS;
using namespace CONST_SIGNAL;
using namespace STRING_WELFARE;

namespace {
constexpr quint32 RESOURCESID_Swf_ActivityInner = 0x07000000 + CONST_MODULES::MODULE_ActivityInner;

// The activities of this window, in the order of their tabs, and where each is worked on.
constexpr struct {
    // The order of the rows is handed to the base as the order of the pages, so moving a row moves
    // its tab. Position and Type are used only by ButtonOnGoto().
    quint32 Activity, Position, Type;
} Pages[] = {
    {Activity_LevelRanking, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_PowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_AreanRanking, POSITION_Activity, TYPE_Activity_Arena},
    {Activity_PurpleHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_GoldHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_CampPass, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_KillHeroPass, POSITION_Activity, TYPE_Activity_KillHeros},
    {Activity_MilitaryLv, POSITION_Avatar, TYPE_Avatar_Military},
    {Activity_TalismanLv, POSITION_Function, TYPE_Function_Treasure},
    {Activity_JadeCombin, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_SHeroLv, POSITION_Activity, TYPE_Activity_DizozHero},
    {Activity_Inventorie, POSITION_Additional, TYPE_Additional_MakeEquip},
    {Activity_JadeCombinHF, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_PetRankHF, POSITION_Function, TYPE_Function_SummonPet},
    {Activity_HFPowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_RewardPsychicBeast, POSITION_Function, TYPE_Function_TongLing},
};

// Some of them ask for things of which the player is to have so many. Who counts them is reached by signals.
constexpr struct {
    // Request is posted with the keys to count. Each signal under Reply brings one count, with the
    // key as its identifier. A page that is neither here nor in the switch of Request() asks the
    // server with ActivityReached instead.
    quint32 Activity, Request, Reply;
} Counters[] = {
    {Activity_PurpleHeros, SIGNALDESTINATION_ACTIVE_PurpleNinja_Req, SIGNALDESTINATION_ACTIVE_PurpleNinja_Ret},
    {Activity_GoldHeros, SIGNALDESTINATION_ACTIVE_GoldNinja_Req, SIGNALDESTINATION_ACTIVE_GoldNinja_Ret},
    {Activity_SHeroLv, SIGNALDESTINATION_ACTIVE_DizozNinja_Req, SIGNALDESTINATION_ACTIVE_DizozNinja_Ret},
    {Activity_Inventorie, SIGNALDESTINATION_ACTIVE_Equipment_Req, SIGNALDESTINATION_ACTIVE_Equipment_Ret},
    {Activity_TalismanLv, SIGNALDESTINATION_ACTIVE_Talisman_Req, SIGNALDESTINATION_ACTIVE_Talisman_Ret},
    {Activity_JadeCombin, SIGNALDESTINATION_ACTIVE_Jade_Req, SIGNALDESTINATION_ACTIVE_Jade_Ret},
    {Activity_JadeCombinHF, SIGNALDESTINATION_ACTIVE_JadeHF_Req, SIGNALDESTINATION_ACTIVE_JadeHF_Ret},
};
constexpr struct {
    // One line of text for each row, shown in this order. Key is both what is asked for and where
    // the count is kept in FCounted. An activity listed here also needs a row in Counters, or its
    // rows are never read.
    quint32 Activity, Key;
    Text Name;
} Things[] = {
    {Activity_PurpleHeros, KEY_PurpleNinja_lv30, NAME_PurpleNinja30},
    {Activity_PurpleHeros, KEY_PurpleNinja_lv50, NAME_PurpleNinja50},
    {Activity_GoldHeros, KEY_GoldNinja, NAME_GoldNinja},
    {Activity_SHeroLv, KEY_AdvanceGoldNinja, NAME_AdvanceGold},
    {Activity_SHeroLv, KEY_AdvancePurpleNinja, NAME_AdvancePurple},
    {Activity_Inventorie, KEY_Equipment_Lv30, NAME_Equipment30},
    {Activity_Inventorie, KEY_Equipment_Lv50, NAME_Equipment50},
    {Activity_TalismanLv, KEY_Talisman_Power, NAME_TalismanPower},
    {Activity_TalismanLv, KEY_Talisman_Intellect, NAME_TalismanIntellect},
    {Activity_TalismanLv, KEY_Talisman_Life, NAME_TalismanLife},
    {Activity_TalismanLv, KEY_Talisman_Agility, NAME_TalismanAgility},
    {Activity_JadeCombin, KEY_Jade_Lv3, NAME_Jade3},
    {Activity_JadeCombin, KEY_Jade_Lv4, NAME_Jade4},
    {Activity_JadeCombin, KEY_Jade_Lv5, NAME_Jade5},
    {Activity_JadeCombin, KEY_Jade_Lv6, NAME_Jade6},
    {Activity_JadeCombinHF, KEY_Jade_Lv12_Lift, NAME_Jade12Life},
    {Activity_JadeCombinHF, KEY_Jade_Lv12_Power, NAME_Jade12Power},
    {Activity_JadeCombinHF, KEY_Jade_Lv12_Agile, NAME_Jade12Agile},
    {Activity_JadeCombinHF, KEY_Jade_Lv12_Intelligence, NAME_Jade12Intelligence},
};
} // namespace

void TProcessorWonderfulActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    QList<quint32> activities;
    for (const auto& page : Pages) activities += page.Activity;
    TProcessorActivityPages::Construct(parent, parameters, CONST_SIGNAL::SIGNALDESTINATION_ACTIVE_Inner_Ret,
                                       TYPE_ActiveList_Wonderful, activities);
    SetUIModuleID(CONST_MODULES::MODULE_ActivityInner);
    SetLooks(RESOURCESID_Swf_ActivityInner, u"MC_ActivityInner"_s);
}

void TProcessorWonderfulActivity::PacketRegisterRoutines() {
    TProcessorActivityPages::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWonderfulActivity::PerformPacket_RechageRankRet>(
        PACKETID_SC_Activity_RechageRankRet, this);
}

void TProcessorWonderfulActivity::SkinDispatch(const Skin& skin) {
    TProcessorActivityPages::SkinDispatch(skin);
    skin.Button<&TProcessorWonderfulActivity::ButtonOnGoto>(u"Btn_Goto"_s, FGoto);
}

void TProcessorWonderfulActivity::MountPerform(ByteBuffer& arguments) {
    // Zero stands for no page, so the first update with a page selected asks again even if it is
    // the page from last time. It is cleared ahead of the base call, so that a page update made
    // while mounting already finds it empty.
    FRequested = 0;
    TProcessorActivityPages::MountPerform(arguments);
}

void TProcessorWonderfulActivity::UpdatePage() {
    TProcessorActivityPages::UpdatePage();
    // Without a page ButtonOnGoto() would find no row and do nothing, so the button is hidden.
    FGoto->SetVisible(Selected() != 0);
    // The exchange stores the new page and gives back the old one. Going from 0 to a page asks, a
    // second update of that page does not, and leaving it for another and coming back asks again.
    if (std::exchange(FRequested, Selected()) != Selected()) Request();
}

// Who leads, and how far the player is: whenever a page opens.
void TProcessorWonderfulActivity::Request() {
    // Taken once and copied into the callbacks. The player may have turned to another tab by the
    // time an answer arrives, and it must still be handed on under the page it was asked for.
    const quint32 page = Selected();
    const auto places = [=, this](const QList<TActivityRank>& ranking) { SetRanking(page, ranking); };
    // Shared by the three rankings that differ only in their type. The player's own power is asked
    // for beside the two power rankings; for the level ranking it would say nothing about his
    // place.
    const auto rankings = [=, this](qint8 type) {
        FQuestions.Ask(ActivityRanking, type, [=](const TActivityRanking& came) { places(came.Ranking); });
        if (type != TActivityRanking::TYPE_Level)
            FQuestions.Ask(ActivityPower, {}, [=, this](quint32 power) { SetOwn(page, FORMAT_OwnPower.Arg(power)); });
    };
    switch (page) {
    // No page is selected, so there is nothing to ask. FRequested is 0 by now, and the next page
    // will ask.
    case 0:
        return;
    case Activity_LevelRanking:
        return rankings(TActivityRanking::TYPE_Level);
    case Activity_PowerRanking:
        return rankings(TActivityRanking::TYPE_Power);
    case Activity_HFPowerRanking:
        return rankings(TActivityRanking::TYPE_HFPower);
    case Activity_AreanRanking:
        FQuestions.Ask(ActivityArena, {}, places);
        return;
    case Activity_PetRankHF:
        // Two separate questions: one fills the player's own place, the other the list. Neither
        // callback relies on the other having come first.
        FQuestions.Ask(PetPlace, {}, [=, this](quint32 place) { SetOwn(page, FORMAT_OwnPlace.Arg(place)); });
        FQuestions.Ask(PetRanking, {}, places);
        return;
    default:
        break;
    }
    // What is left is either counted by signals or, without a row in Counters, known to the server
    // as a single number.
    const auto* counter = std::ranges::find(Counters, page, [](const auto& each) { return each.Activity; });
    if (counter == std::end(Counters)) {
        // Of the pages above, this serves Activity_CampPass, Activity_KillHeroPass,
        // Activity_MilitaryLv and Activity_RewardPsychicBeast.
        FQuestions.Ask(ActivityReached, page, [=, this](const TActivityProgress& reached) {
            // For the military page the number is the key of a row whose name is shown. A number
            // without a row falls through to the plain text below.
            if (const auto rank = FindRow<TMilitary>(reached.Value); rank && page == Activity_MilitaryLv)
                return SetOwn(page, FORMAT_OwnRank.Arg(rank->Name));
            // With a value of 7 and 10 needed, FORMAT_ReachedOf is used; when Needed is 0 there is
            // no goal to name and FORMAT_Reached takes its place.
            SetOwn(page, (reached.Needed ? FORMAT_ReachedOf : FORMAT_Reached).Arg(reached.Value, reached.Needed));
        });
        return;
    }
    QList<quint32> keys;
    for (const auto& each : Things)
        if (each.Activity == page) keys += each.Key;
    // For Activity_SHeroLv the keys are KEY_AdvanceGoldNinja and KEY_AdvancePurpleNinja. Nothing
    // is waited for here; the counts are written once TakeCounters() finds the replies.
    SLogicsCore->SignalPost(counter->Request, 0, 0, keys);
}

void TProcessorWonderfulActivity::LogicsPerform() {
    TProcessorActivityPages::LogicsPerform();
    // Replies are retrieved only while the window is built and on view.
    if (FClip && Visible()) TakeCounters();
}

void TProcessorWonderfulActivity::TakeCounters() {
    for (const auto& counter : Counters) {
        bool changed = false;
        // Empties the queue of this reply before any text is made, so several counts that came
        // together cause one update. If a key comes twice, the later count stays.
        while (const auto signal = SLogicsCore->SignalRetrieve(counter.Reply)) {
            FCounted[signal->Identifier()] = quint32(signal->Value());
            changed = true;
        }
        // Most passes bring no reply, and the text that is already there is left alone.
        if (!changed) continue;
        QString text;
        // The text is made anew from all counts known for the activity, not just those that came
        // now. A key not yet answered counts as 0: if only KEY_Jade_Lv3 has come, with 5, the
        // first of the four jade lines says 5 and the others 0.
        for (const auto& each : Things)
            if (each.Activity == counter.Activity) text += each.Name.Arg(FCounted.value(each.Key)) + u'\n';
        SetOwn(counter.Activity, text);
    }
}

void TProcessorWonderfulActivity::ButtonOnGoto() {
    const auto* page = std::ranges::find(Pages, Selected(), [](const auto& each) { return each.Activity; });
    if (page != std::end(Pages)) GotoShortcut(page->Position, page->Type);
}

void TProcessorWonderfulActivity::PerformPacket_RechageRankRet(TPacket& packet) { // shown elsewhere
    // The packet is passed on unread, so the recharge feature reads it from the start. Without
    // that feature it is dropped.
    if (const auto recharge = Feature<TProcessorRecharge>()) recharge->SendRankData(packet);
}
