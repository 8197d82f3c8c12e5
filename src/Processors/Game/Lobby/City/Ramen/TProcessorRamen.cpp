/*
 * Shows the player's ramen shop or that of a visited friend, and handles cooking, sending goods
 * and taking level rewards. Buttons send requests; the answers change the shared TRamenData and
 * redraw through UpdateShop, UpdateFriends and UpdateGain. FVisited decides whose level and
 * experience show, with null standing for the player's own shop. LogicsPerform keeps the shortcut
 * icon, the cook counter and the countdown current. Answers can come while the window has no clip,
 * so the handlers keep the data up to date regardless and touch the window's parts only where
 * FClip is set.
 */
#include "Processors/Game/Lobby/City/Ramen/TProcessorRamen.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Ramen/RamenPackets.h"
#include "Logics/Ramen/TRamenData.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/Streamization/Ramen/TUnstreamizerRamen.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_Ramen.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;
using namespace STRING_Ramen;

namespace {
constexpr quint32 RESOURCESID_RAMEN = 0x070000A1;
constexpr quint32 TUTORIAL_Open = 2300, TUTORIAL_Close = 2302;
constexpr double SIZE_WIDTH_Ramen = 442, SIZE_WIDTH_GainRamen = 752, SIZE_HIGHT_Ramen = 470, LIST_Height = 300;

// The reward of each level is in the chest of the last one that has its own.
Ptr<TTreeChest> Chest(quint32 level) {
    Ptr<TTreeChest> chest;
    // The rows need no order, since the highest TreeLv not above level wins. With rows for 1, 5
    // and 10, level 7 gives the row of 5; a level below the lowest row gives null, which callers
    // must handle.
    for (TTreeChest* row : AllRows<TTreeChest>())
        if (row->TreeLv <= level && (!chest || row->TreeLv > chest->TreeLv)) chest = row;
    return chest;
}

// What a shop needs for its next level, and what goods bring.
Ptr<TTree> Growth(quint32 level) { return FindRow<TTree>(level); }
} // namespace

void TProcessorRamen::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_RAMEN, u"MC_Ramen"_s);
    // Asks for the shop on entering town, not just on opening the window, because the icon's glow
    // depends on this data.
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) {
        if (packet == PACKETID_SC_Enter_Town) InfoReq();
    });
    SLobbyNews->Day.Hear<&TProcessorRamen::InfoReq>(this); // he can send again
}

TRamenData& TProcessorRamen::Data() const { return *SLogicsCore->RamenData(); }

void TProcessorRamen::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorRamen;
    FPacketRoutines.Register<&T::PerformPacket_SC_Ramen_SetLiftView>(PACKETID_SC_Ramen_QueryInfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Ramen_SendGoods>(PACKETID_SC_Ramen_SendMaterialRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Ramen_MakeRamen>(PACKETID_SC_Ramen_MakeNooldeRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Ramen_GainRamen>(PACKETID_SC_Ramen_GiveNoodleRet, this);
}

void TProcessorRamen::SkinDispatch(const Skin& skin) {
    using T = TProcessorRamen;
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Experience"_s, FExperience);
    skin.Text(u"TF_Made"_s, FMade);
    skin.Text(u"TF_Sends"_s, FSends);
    skin.Text(u"TF_Cooldown"_s, FCooldown);
    FExperienceBar.SetResource(&skin.Part<DisplayNode>(u"MC_Experience/MC_ProgressBar"_s));
    skin.Button<&T::ButtonOnMake>(u"BT_Make"_s, FMake);
    skin.Button<&T::ButtonOnMakeAll>(u"BT_MakeAll"_s, FMakeAll);
    skin.Button<&T::ButtonOnSendSelf>(u"BT_SendSelf"_s, FSendSelf);
    skin.Button<&T::ButtonOnReward>(u"BT_Reward"_s, FReward);
    skin.Button<&T::ButtonOnMyShop>(u"BT_MyShop"_s, FMyShop);
    skin.Button<&T::ButtonOnSendVisited>(u"BT_SendFriend"_s, FSendVisited);
    skin.Clip(u"MC_GainRamen"_s, FGain);
    const Skin gain = skin.In(u"MC_GainRamen"_s);
    gain.Text(u"TF_Rewards"_s, FGainText);
    FGainItems = MakeShowItems(gain.Clip(u"MC_ShowItems"_s), 3);
    gain.Button<&T::ButtonOnGain>(u"BT_Gain"_s, FGainButton);
    // Names are looked up inside the nested clip, so this BT_Close hides the reward panel, while
    // the one on the outer skin closes the window.
    gain.Button<&T::HideGain>(u"BT_Close"_s);
    skin.Button<&T::ButtonOnOpenFriend>(u"MC_OpenFriend"_s, FOpen);
    skin.Button<&T::ButtonOnCloseFriend>(u"MC_CloseFriend"_s, FCloseFriends);
    skin.Clip(u"MC_SendGoods"_s, FFriendsPanel);
    const Skin friends = skin.In(u"MC_SendGoods"_s);
    FFriends = Create<TScrollBar>(friends.Clip(u"mc_list"_s), LIST_Height);
    friends.Part(u"MC_Empty"_s, FNoFriends);
    friends.Button<&T::ButtonOnSendFriends>(u"BT_Send"_s);
    skin.Button<&T::ProcessorClose>(u"BT_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BT_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_RAMYUNSHOP);
}

void TProcessorRamen::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    TutorialNextStep(TUTORIAL_Open);
    // The window starts with both side panels shut and the player's own shop drawn from the data
    // at hand. FIsNew then lets the first answer open the friends list.
    HideGain();
    OpenFriends(false);
    FIsNew = true;
}

// The two answers come back by different ways: the counter as a signal that LogicsPerform picks
// up, the shop as a packet for PerformPacket_SC_Ramen_SetLiftView.
void TProcessorRamen::AskServer() {
    MakeRamenNumReq();
    InfoReq();
}

void TProcessorRamen::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(TUTORIAL_Close);
}

void TProcessorRamen::InfoReq() { SNetworkCore->PacketSend(PACKETID_CS_Ramen_QueryInfoReq); }

void TProcessorRamen::MakeRamenNumReq() {
    SLogicsCore->SignalPost(SIGNALDESTINATION_COUNTER_MakeRamen_Req, 0, 0,
                            QList<quint32>{CONST_COUNTER::KEY_MAKE_RAMEN});
}

void TProcessorRamen::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Stands before the visibility check, so the icon follows the data while the window is closed.
    // The exchange stores the new state and returns the old one, so the icon is told only when the
    // state flips.
    if (const bool waits = CanSend() || Data().SelfRamenRewardCount > 0; std::exchange(FWaits, waits) != waits)
        ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Ramen, waits);
    if (!FClip || !Visible()) return;
    // The counter's answer is polled here, and only while the window shows; until one comes
    // FMadeToday keeps its last value.
    if (const auto made = SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_MakeRamen_Ret)) {
        FMadeToday = made->Value();
        UpdateShop();
    }
    UpdateCooldown();
}

void TProcessorRamen::OpenFriends(bool open) {
    FFriendsPanel->SetVisible(open);
    FOpen->SetVisible(!open);
    FCloseFriends->SetVisible(open);
    ComponentBoundsCenter(FClip, open ? SIZE_WIDTH_GainRamen : SIZE_WIDTH_Ramen, SIZE_HIGHT_Ramen);
    // The list is built anew on each opening, which also drops earlier choices.
    if (open) UpdateFriends();
    // Opening and closing the list both lead back to the player's own shop, so this must be
    // cleared before UpdateShop reads it.
    FVisited = nullptr;
    UpdateShop();
}

void TProcessorRamen::UpdateShop() {
    if (!FClip) return;
    const TRamenData& data = Data();
    const quint32 level = FVisited ? FVisited->FriendRamenLevel : data.SelfRamenLevel;
    const quint32 experience = FVisited ? FVisited->FriendRamenCurrentExp : data.SelfRamenCurrentExp;
    const auto growth = Growth(level);
    // Without a row for this level the need counts as 0, and the text reads like 120/0.
    const quint32 needed = growth ? growth->Exp : 0;
    const auto digest =
        FVisited ? SLogicsCore->Friends()->GetDigestByIdentifier(FVisited->Identifier0(), FVisited->Identifier1())
                 : Ptr<TFriendDigest>();
    FName->SetText(digest ? digest->Name : QString(STRING_MyShop));
    FLevel->SetText(FORMAT_Level.Arg(level));
    FExperience->SetText(u"%1/%2"_s.arg(experience).arg(needed));
    FExperienceBar.Show(experience, needed);
    const quint32 batch = Configured(Ramen_BatchCount);
    FMade->SetText(FORMAT_Made.Arg(FMadeToday, batch));
    // Both cook buttons close at the limit: with a limit of 10, 9 cooked leaves them enabled and
    // 10 disables them.
    for (TUIButton* make : {&FMake, &FMakeAll}) make->SetEnabled(quint32(FMadeToday) < batch);
    FReward.SetCaption(FORMAT_Rewards.Arg(data.SelfRamenRewardCount));
    FReward.SetEnabled(data.SelfRamenRewardCount > 0);
    // These four act on the player's own shop, so a visit hides them and shows the way back and
    // the friend's send button instead.
    for (const TUIButton* button : {&FMake, &FMakeAll, &FSendSelf, &FReward}) (*button)->SetVisible(!FVisited);
    FMyShop->SetVisible(bool(FVisited));
    FSendVisited->SetVisible(bool(FVisited));
    UpdateCooldown();
}

// SelfRamenSendCD holds the time of the last sending, not the time left, and 0 means there was
// none. With a last sending at 1000, a wait of 600 and the clock at 1200, 400 remain; at 1700 the
// difference is -100 and is raised to 0. The sum starts from a qint64 so that it can go below
// zero.
qint64 TProcessorRamen::CooldownLeft() const {
    const quint32 last = Data().SelfRamenSendCD;
    return last == 0 ? 0
                     : std::max<qint64>(0, qint64(last) + Configured(Ramen_Trains_CD) - STimingCore->GetServerTick());
}
bool TProcessorRamen::CanSend() const { return Data().CanSendGoodsCount() > 0 && CooldownLeft() == 0; }

void TProcessorRamen::UpdateCooldown() { // of his own shop
    // No countdown shows on a visit, nor when no sends are left, since CanSend would stay false
    // after the wait anyway.
    const qint64 left = FVisited || Data().CanSendGoodsCount() == 0 ? 0 : CooldownLeft();
    FCooldown->SetText(left > 0 ? FORMAT_SendAgain.Arg(TGameUtil::fomatSmallTime(double(left))) : QString());
    FSends->SetText(FVisited ? QString() : FORMAT_Sends.Arg(Data().CanSendGoodsCount()));
    // This runs with every LogicsPerform while the window shows, so the button is touched only
    // when its state changes. It is also what enables the button again once the wait is over.
    if (FSendSelf.Enabled() != CanSend()) FSendSelf.SetEnabled(CanSend());
}

void TProcessorRamen::UpdateFriends() {
    // FRows mirrors the list, so both are emptied and filled together. A row keeps the friend's
    // identifiers rather than the shop data, and a click looks the shop up by them.
    FFriends->Clear();
    FRows.clear();
    FNoFriends->SetVisible(Data().FriendCount() == 0);
    for (qint32 i = 0; i < Data().FriendCount(); ++i) {
        const auto shop = Data().GetFriendByIndex(i);
        const auto digest = SLogicsCore->Friends()->GetDigestByIdentifier(shop->Identifier0(), shop->Identifier1());
        const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_RamenFriend"_s);
        auto& clip = dynamic_cast<DisplayContainer&>(*made);
        const Skin row(&clip, this);
        // A friend without a digest gets an empty name but keeps the row and can still be chosen.
        row.Text(u"TF_Name"_s)->SetText(digest ? digest->Name : QString());
        row.Text(u"TF_Level"_s)->SetText(FORMAT_Level.Arg(shop->FriendRamenLevel));
        row.Clip(u"MC_Choice/MC_Selected"_s)->SetVisible(false);
        clip.On<&TProcessorRamen::FriendOnClick>(Pointer::Click, this);
        FFriends->AddItem(&clip);
        FRows.push_back({&clip, shop->Identifier0(), shop->Identifier1()});
    }
}

// A click on the box chooses him, one beside it visits his shop.
void TProcessorRamen::FriendOnClick(const Event& event) {
    // The handler sits on the whole row: CurrentTarget names the row, while Target tells which
    // part inside it was hit.
    const auto row =
        std::ranges::find_if(FRows, [&](const auto& each) { return each.Clip.Get() == event.CurrentTarget; });
    const auto choice = row->Clip->PartAs<DisplayContainer>(u"MC_Choice"_s);
    if (choice->Contains(dynamic_cast<const DisplayNode*>(event.Target))) {
        // This only marks the row; ButtonOnSendFriends gathers the marks later.
        row->Chosen = !row->Chosen;
        choice->Child(u"MC_Selected"_s)->SetVisible(row->Chosen);
        return Stage::Main().ClickCounts();
    }
    FVisited = Data().GetFriendById(row->Identifier0, row->Identifier1);
    UpdateShop();
}

void TProcessorRamen::ButtonOnMyShop() {
    FVisited = nullptr;
    UpdateShop();
}

// The answer repeats the mode, and its handler picks the message by it.
void TProcessorRamen::Make(quint8 mode) { SNetworkCore->PacketSendOnce(PACKETID_CS_Ramen_MakeNooldeReq, mode); }

// He sees what it is before he takes it.
void TProcessorRamen::ButtonOnReward() {
    UpdateGain();
    FGain->SetVisible(true);
}
void TProcessorRamen::UpdateGain() {
    const auto chest = Chest(Data().SelfRamenLevel);
    FGainText->SetText(FORMAT_RewardsLeft.Arg(Data().SelfRamenRewardCount));
    // A level below the first chest row has no chest and shows an empty item list.
    FGainItems->UpdateUI(chest ? RowItems::Make(chest->RewardsVect) : TInventories());
    FGainButton.SetEnabled(Data().SelfRamenRewardCount > 0);
}
void TProcessorRamen::ButtonOnGain() { SNetworkCore->PacketSendOnce(PACKETID_CS_Ramen_GiveNoodleReq); }

void TProcessorRamen::ButtonOnSendVisited() {
    // Relies on FVisited being set, which holds because UpdateShop shows this button only during a
    // visit.
    SNetworkCore->PacketSendOnce(PACKETID_CS_Ramen_SendMaterialReq,
                                 TRamenSend{TARGET_Friends, {{FVisited->Identifier0(), FVisited->Identifier1()}}});
}
void TProcessorRamen::ButtonOnSendSelf() {
    SNetworkCore->PacketSendOnce(PACKETID_CS_Ramen_SendMaterialReq, quint8(TARGET_Self), quint16(0));
}

void TProcessorRamen::ButtonOnSendFriends() {
    TRamenSend send{TARGET_Friends, {}};
    for (const TFriendRow& row : FRows)
        if (row.Chosen) send.Friends += TRamenFriend{row.Identifier0, row.Identifier1};
    // Without a chosen friend it ends here with a hint, so no request with an empty list goes out.
    if (send.Friends.isEmpty()) return EffectGenerateText(STRING_ChooseFriends);
    SNetworkCore->PacketSendOnce(PACKETID_CS_Ramen_SendMaterialReq, send);
}

void TProcessorRamen::PerformPacket_SC_Ramen_SetLiftView(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The friend's identifiers are noted and FVisited is let go before the data is read anew. The
    // lookup below then continues the visit with the new figures.
    const quint32 visited0 = FVisited ? FVisited->Identifier0() : 0, visited1 = FVisited ? FVisited->Identifier1() : 0;
    FVisited = nullptr;
    TUnstreamizerRamen().Unstreamize(packet.Data(), Data());
    // The send limit comes from the configuration, so it is put in after the packet has been read.
    Data().SelfRamenSendCount = Configured(Ramen_TrainsCount);
    if (!FClip || !Visible()) return;
    // The first answer after opening unfolds the friends list and stays with the player's own
    // shop; later ones keep the visit. An answer that finds the window hidden has returned already
    // and leaves FIsNew as it is.
    if (std::exchange(FIsNew, false)) return OpenFriends(true);
    FVisited = Data().GetFriendById(visited0, visited1);
    UpdateShop();
}

void TProcessorRamen::PerformPacket_SC_Ramen_SendGoods(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The first byte tells which shop data follows, and the rewards come after that, so the reads
    // must keep this order.
    const bool self = packet.Read<qint8>() == TARGET_Self;
    TRamenData& data = Data();
    QString message;
    if (self) {
        // Must be taken before the reading below replaces the level. Going from 3 to 5 then adds
        // two rewards.
        const quint32 before = data.SelfRamenLevel;
        TUnstreamizerRamen().UnstreamizeSelfRamen(packet.Data(), data);
        data.SelfRamenRewardCount += data.SelfRamenLevel - before; // one for each level
        // Starts the wait that CooldownLeft measures.
        data.SelfRamenSendCD = STimingCore->GetServerTick();
        const auto growth = Growth(data.SelfRamenLevel);
        message = TUtilityString::Format(STRING_SendSelfStr, growth ? growth->Train : 0);
    } else {
        TUnstreamizerRamen().UnstreamizeFriendRamen(packet.Data(), data);
        if (FClip) UpdateFriends();
        message = STRING_SendFriendStr;
    }
    UpdateShop();

    const QList<TRewardPacket> rewards = MergedRewards(packet.Read<TRamenRewards>().Lines);
    for (const TRewardPacket& reward : rewards)
        message +=
            u"\n\t%1 *%2"_s.arg(STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID))).arg(reward.Count);
    // Sending to friends without any reward shows STRING_NoReward in place of the message. Sending
    // to oneself keeps its message either way, as that also tells of the growth.
    EffectGenerateText(rewards.isEmpty() && !self ? QString(STRING_NoReward) : message);
}

void TProcessorRamen::PerformPacket_SC_Ramen_MakeRamen(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const auto mode = packet.Read<quint8>();
    // Silver stands before the count in the packet, and declarators are evaluated left to right,
    // so their order matters. The batch text takes the two the other way round.
    const auto silver = packet.Read<quint32>(), made = packet.Read<quint32>();
    EffectGenerateText(mode == MAKE_Once ? TUtilityString::Format(FORMAT_AddSliver, silver)
                                         : TUtilityString::Format(FORMAT_BantchMake, made, silver));
    // FMadeToday isn't changed from this packet: asking the counter again brings the new total
    // through LogicsPerform.
    MakeRamenNumReq();
}

void TProcessorRamen::PerformPacket_SC_Ramen_GainRamen(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reward is counted down here, as nothing but success is read from the answer. The check
    // keeps the count from passing below 0.
    if (Data().SelfRamenRewardCount > 0) --Data().SelfRamenRewardCount;
    UpdateShop();
    if (FClip) UpdateGain();
    if (const auto chest = Chest(Data().SelfRamenLevel)) EffectGenerateText(Rewards::Received(chest->RewardsVect));
}
