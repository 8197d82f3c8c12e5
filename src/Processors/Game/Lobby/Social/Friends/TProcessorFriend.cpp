/*
 * Runs the friends window: a white and a black list, suggested players, challenges, and gifts of
 * stamina. The digests live in the shared Friends() store and Listed picks them out by Type, so a
 * player changes lists by a change of Type and a redraw. Changes to the lists and gifts are sent
 * as requests, and the store follows when the reply arrives in a PacketPerform method or a
 * question's callback. LogicsPerform keeps online states and the two pauses, for challenges and
 * for new suggestions, up to date. Tabs and rows exist only after SkinDispatch, so the list
 * updates return early without FTab.
 */
#include "Processors/Game/Lobby/Social/Friends/TProcessorFriend.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TFriendDigests.h"
#include "Logics/Characters/THero.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_FRIEND.h"
#include "Utilities/HeroFace.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_FRIEND;
using namespace CONST_NETWORK;
using namespace STRING_FRIEND;

namespace {
constexpr quint32 RESOURCESID_Swf_Friend = 0x070000A2;
constexpr double WIDTH_Friend = 502, WIDTH_FriendAndRecommend = 846, HEIGHT_Friend = 505;
constexpr quint32 TIME_INTERVAL_UpdateFriendState = 300; // seconds

// A record of the pool, filled with what the server says.
Ref<TFriendDigest> Made(const TFriendEntry& entry) {
    // The Type from the server decides on which list the digest appears, as Listed looks at
    // nothing else.
    const Ref<TFriendDigest> digest =
        SLogicsCore->PoolCharacter()->AcquireFriendDigest(entry.Identifier0, entry.Identifier1);
    digest->Name = entry.Name;
    digest->Level = entry.Level;
    digest->Type = entry.Type;
    digest->Country = entry.Country;
    digest->IsOnline = entry.IsOnline;
    digest->Hero = entry.Hero;
    return digest;
}

// The type gives the direction: given gifts count towards the limit in UpdateGiven, received ones
// fill the gift window. The gifts made from a bare key leave name and level at their defaults.
Ref<TFriendDigestTiLi> Gift(qint32 type, const TFriendGift& gift) {
    const auto made = Create<TFriendDigestTiLi>(gift.Identifier0, gift.Identifier1);
    made->Type = type;
    made->Name = gift.Name;
    made->Level = gift.Level;
    made->IsGet = qint32(gift.IsGet);
    return made;
}
} // namespace

void TProcessorFriend::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_Friend, u"MC_Friend"_s);
    FEditor = Create<TUIWindowEditorString>(parent);
    FEditor->SetEditorCaption(STRING_SearchPlayer);
    FEditor->OnOK = [this](auto*) { EditorOnOK(); };
}

TFriendDigests& TProcessorFriend::Friends() { return *SLogicsCore->Friends(); }

void TProcessorFriend::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorFriend;
    FPacketRoutines.Register<&T::PacketPerform_LoadFriendResult>(PACKETID_SC_Friend_LoadFriendResult, this);
    FPacketRoutines.Register<&T::PacketPerform_LoadRecommendFriendResult>(PACKETID_SC_Friend_LoadRecommendFriendResult,
                                                                          this);
    FPacketRoutines.Register<&T::PacketPerform_ProcessFriendRet>(PACKETID_SC_Friend_ProcessFriendRet, this);
    FPacketRoutines.Register<&T::PacketPerform_FriendState>(PACKETID_SC_Friend_FriendState, this);
    FPacketRoutines.Register<&T::PacketPerform_Fight>(PACKETID_SC_Friend_Fight, this);
    FPacketRoutines.Register<&T::PacketPerform_Share>(PACKETID_SC_Friend_Share_S2C, this);
    FPacketRoutines.Register<&T::PacketPerform_ShareInfo>(PACKETID_SC_Friend_Get_Share_Info_S2C, this);
    FPacketRoutines.Register<&T::PacketPerform_ShareMessage>(PACKETID_SC_Friend_Share_Message_S2C, this);
}

void TProcessorFriend::BindRows(const Skin& skin, TRows& rows, const QString& name) {
    using T = TProcessorFriend;
    for (int i = 0; i < CAPACITY_Listitem; ++i) {
        TRow& row = rows[size_t(i)];
        skin.Part(name + QString::number(i), row.Clip);
        const Skin part = skin.In(name, i);
        part.Text(u"TF_Name"_s, row.Name);
        part.Text(u"TF_Level"_s, row.Level);
        part.Part(u"MC_Face"_s, row.Face);
        // Both sets of rows are bound here, and the add button tells them apart. A suggestion has
        // only that one, so its State and the other buttons stay unbound and must not be used
        // without a test.
        if (part.Has(u"Btn_Add"_s)) {
            part.Button<&T::ButtonOnAdd>(u"Btn_Add"_s, row.Add);
            continue;
        }
        part.Text(u"TF_State"_s, row.State);
        part.Button<&T::ButtonOnWhisper>(u"Btn_Whisper"_s, row.Whisper);
        part.Button<&T::ButtonOnMail>(u"Btn_Mail"_s, row.Mail);
        part.Button<&T::ButtonOnFight>(u"Btn_Fight"_s, row.Fight);
        part.Button<&T::ButtonOnGive>(u"Btn_Give"_s, row.Give);
        part.Button<&T::ButtonOnDelete>(u"Btn_Delete"_s, row.Delete);
        Overlayers().HintOn(row.Give.Get(), STRING_Give);
        Overlayers().HintOn(row.Delete.Get(), STRING_Delete);
    }
}

void TProcessorFriend::SkinDispatch(const Skin& skin) {
    using T = TProcessorFriend;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < TAB_Count; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tabs%1"_s.arg(i)), i);
    FTab->OnSwitch = [this](qint32) {
        // The page goes back to the start before the list is drawn, or a late page of a long list
        // would be kept for a short one.
        FPage->Reset();
        UpdateList();
    };
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"MC_Page/BTN_Left"_s), skin.Button(u"MC_Page/BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Listitem);
    FPage->OnChangePage = [this](qint32) { UpdateList(); };
    BindRows(skin, FRows, u"MC_Listitem"_s);
    skin.Text(u"MC_FightTimer/TF_Timer"_s, FTimer);
    skin.Button<&T::ButtonOnInquiry>(u"Btn_Inquiry"_s);
    skin.Button<&T::ButtonOnRecommend>(u"Btn_Recommend"_s, FRecommend);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Friend);

    skin.Clip(u"MC_RecommendView"_s, FRecommendView);
    skin.Clip(u"MC_RecommendView/MC_Empty"_s, FNobody);
    for (int tab = 0; tab < 2; ++tab) skin.Clip(u"MC_Empty%1"_s.arg(tab), FEmpty[tab]);
    // Its rows bear the same names as the main ones, so they must be looked up within this part of
    // the skin.
    const Skin recommend = skin.In(u"MC_RecommendView"_s);
    BindRows(recommend, FRecommended, u"MC_Listitem"_s);
    recommend.Button<&T::ButtonOnCloseRecommend>(u"Btn_Close"_s);
    recommend.Button<&T::ButtonOnRefresh>(u"Btn_Refresh"_s, FRefresh);
    FRefresh->On<&T::RefreshOnOver>(Pointer::RollOver, this);
    FRefresh->On<&T::RefreshOnOut>(Pointer::RollOut, this);
    recommend.Button<&T::ButtonOnAddAll>(u"Btn_OnekeyAdd"_s);

    // Stamina gifts.
    const Skin stamina = skin.In(u"MC_ShowOrHide"_s);
    skin.Clip(u"MC_ShowOrHide"_s)->SetVisible(Configured(FRIEND_ShowGifts) != 0);
    stamina.Text(u"TF_GiveOtheroTiLi"_s, FGiven);
    stamina.Button<&T::ButtonOnGifts>(u"BTN_GetTiLi"_s);
    stamina.Button<&T::ButtonOnGiveAll>(u"BTN_OneKeyGiveTiLi"_s);
    // These limits must be set before the gift window is created below, because its Construct
    // writes the worth of a gift from OneTimesNum once.
    Friends().GiveCountMax = qint32(Configured(FRIEND_GiveLimit));
    Friends().GetCountMax = qint32(Configured(FRIEND_TakeLimit));
    Friends().OneTimesNum = qint32(Configured(FRIEND_GiftVitality));
    FGifts = Create<TGiveAndGetTiLi>(this, skin.Clip(u"MC_Gifts"_s), &Friends());
    FGifts->OnTake = [this](const TFriendShare& gifts) { TakeGifts(gifts); };

    TUtilityUIWindow::SetupWindowEditorString(FEditor);
    FEditor->Centre();
}

void TProcessorFriend::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_Friend);
    FGifts->Close();
    // Besides hiding the suggestions, this fills their rows and centres the window by its narrow
    // width.
    OpenRecommend(false);
    UpdateList();
    // Makes the next LogicsPerform ask for the online states at once instead of waiting out the
    // interval.
    FLastPoll = 0;
}

void TProcessorFriend::AskServer() {
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COMMON_FriendFightTimes_Req, 0, 0,
                            QList<quint32>{CONST_COUNTER::KEY_FriendFightTimes});
    SNetworkCore->PacketSend(PACKETID_CS_Friend_Get_Share_Info_C2S);
    // The button is brought up to date first, since its state decides whether new suggestions are
    // asked for. If the pause ran out while the window was closed, this enables it and the request
    // below goes out.
    UpdateRefresh();
    if (FRefresh.Enabled()) ButtonOnRefresh(); // others may have come since
}

void TProcessorFriend::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FEditor->SetVisible(false);
    // The window can be unmounted before it ever had a skin, when there are no tabs or pages yet.
    if (FTab) FTab->Reset();
    if (FPage) FPage->Reset();
    // Marks the pointer as gone, so that no later update brings the hint back over a closed
    // window.
    FRefreshHint = -1;
    CheckGifts();
}

// The refreshing of suggestions runs on while the window is closed.
void TProcessorFriend::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // What follows needs a skin that is shown. The pause for suggestions loses nothing by this, as
    // it is reckoned from the time in FRefreshed and not counted down.
    if (!FClip || !Visible()) return;
    const quint32 now = STimingCore->GetServerTick();
    if (now - FLastPoll >= TIME_INTERVAL_UpdateFriendState) {
        // The time is noted even when there is no friend to ask about, so an empty list is looked
        // at again only after another 300 seconds.
        FLastPoll = now;
        TFriendKeys friends;
        for (const TFriendDigest* each : Listed(TYPE_White)) friends.Keys += *each;
        if (!friends.Keys.isEmpty()) SNetworkCore->PacketSend(PACKETID_CS_Friend_FriendState, friends);
    }
    if (const auto last = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_COMMON_FriendFightTimes_Ret))
        if (last->Identifier() == CONST_COUNTER::KEY_FriendFightTimes) FLastFight = quint32(last->Value());
    UpdateFightButtons();
    UpdateRefresh();
}

// The pointers belong to the store, so the list is for use at once and must not be kept past a
// change there.
std::vector<TFriendDigest*> TProcessorFriend::Listed(quint32 type) {
    std::vector<TFriendDigest*> list;
    for (qint32 i = 0; i < Friends().Count(); ++i)
        if (TFriendDigest* each = Friends().GetDigestByIndex(i).Get(); each->Type == type) list.push_back(each);
    return list;
}

// A null digest empties the row: it is hidden, and its Digest is cleared so that the loops over
// the rows pass it by.
void TProcessorFriend::Show(TRow& row, TFriendDigest* digest) {
    row.Digest = digest;
    row.Clip->SetVisible(digest);
    if (!digest) return;
    HeroFace::Show(*row.Face, digest->Hero);
    row.Name->SetText(digest->Name);
    row.Level->SetText(THero::GetLevelStrByLevel(digest->Level));
    // Rows of suggestions have no such field.
    if (row.State) row.State->SetText(digest->IsOnline ? STRING_Online : STRING_Offline);
}

void TProcessorFriend::UpdateList() {
    if (!FTab) return;
    const bool white = FTab->TabIndex() == TAB_White;
    const auto list = Listed(white ? TYPE_White : TYPE_Black);
    // The page must know the new total before First and Last are read below, or they would speak
    // of the former list.
    FPage->SetTotalQuantity(qint32(list.size()));
    for (int i = 0; i < CAPACITY_Listitem; ++i) {
        TRow& row = FRows[size_t(i)];
        const qint32 index = FPage->First() + i;
        // Last is one past the end of the page. With First at 10 and Last at 13, the first three
        // rows show entries 10 to 12 and the others are emptied, so the list is never read beyond
        // its size.
        Show(row, index < FPage->Last() ? list[size_t(index)] : nullptr);
        // Deleting is left out, as it works on both lists; the other four are for friends only.
        for (const TUIButton* button : {&row.Whisper, &row.Mail, &row.Fight, &row.Give}) (*button)->SetVisible(white);
    }
    for (int tab = 0; tab < 2; ++tab) FEmpty[tab]->SetVisible(list.empty() && FTab->TabIndex() == tab);
    FRecommend->SetVisible(white);
    UpdateGiven();
    UpdateFightButtons();
}

void TProcessorFriend::UpdateRecommended() {
    if (!FTab) return;
    const auto list = Listed(TYPE_Recommend);
    for (size_t i = 0; i < CAPACITY_Listitem; ++i) Show(FRecommended[i], i < list.size() ? list[i] : nullptr);
    FNobody->SetVisible(list.empty());
}

void TProcessorFriend::OpenRecommend(bool open) {
    // The rows are filled before the view appears, so it doesn't show former suggestions.
    UpdateRecommended();
    FRecommendView->SetVisible(open);
    ComponentBoundsCenter(FClip, open ? WIDTH_FriendAndRecommend : WIDTH_Friend, HEIGHT_Friend);
}

void TProcessorFriend::UpdateFightButtons() {
    // Signed 64-bit numbers keep the difference right if the last fight lies ahead of the tick.
    // With a pause of 60, a fight at 1000 and a tick of 1040, 40 have passed: the buttons are off
    // and the timer shows 20.
    const qint64 elapsed = qint64(STimingCore->GetServerTick()) - FLastFight, pause = Configured(FRIEND_CHALLENGECD);
    for (TRow& row : FRows)
        if (row.Digest && row.Fight.Enabled() != (elapsed > pause)) row.Fight.SetEnabled(elapsed > pause);
    FTimer->SetText(elapsed < pause ? TGameUtil::fomatSmallTime(double(pause - elapsed)) : QString());
}

void TProcessorFriend::UpdateRefresh() {
    // An enabled button means that no pause is running, so there is nothing to count or to end.
    if (FRefresh.Enabled()) return;
    // Refreshed at 5000 with a pause of 30, a tick of 5010 leaves 20. At zero or below the button
    // comes back and an open hint is closed.
    const qint64 left = qint64(FRefreshed) + Configured(FRIEND_RECOMMEND_REFRESH) - STimingCore->GetServerTick();
    // FRefreshHint is -1 while the pointer is elsewhere, and otherwise the time last shown. The
    // exchange stores the new time and lets the hint be rebuilt only when it differs, not on each
    // pass.
    if (FRefreshHint >= 0 && left > 0 && std::exchange(FRefreshHint, left) != left) {
        THint hint;
        hint.SetCaption(TUtilityString::Format(FORMAT_RefreshPrompt, TGameUtil::fomatSmallTime(double(left))));
        ProcessorTipOnOver(hint);
    }
    if (left > 0) return;
    FRefresh.SetEnabled(true);
    if (FRefreshHint >= 0) ProcessorTipOnOut();
}

// Zero differs from any time still left, so the next update shows the hint at once.
void TProcessorFriend::RefreshOnOver() { FRefreshHint = 0; }

void TProcessorFriend::RefreshOnOut() {
    FRefreshHint = -1;
    ProcessorTipOnOut();
}

// --- Adding and removing

void TProcessorFriend::ButtonOnInquiry() {
    FEditor->SetLabel(STRING_InputNickname);
    FEditor->SetVisible(true);
}

// A name that he has on one list goes to the other one.
void TProcessorFriend::EditorOnOK() {
    const QString name = FEditor->Value();
    FEditor->SetValue({});
    if (name.isEmpty()) return;
    // The tab is read once, so the answer adds the player to the list that was open when the name
    // was entered, even if the tab is switched meanwhile.
    const bool white = FTab->TabIndex() == TAB_White;
    const auto known = Friends().GetDigestByName(name);
    // Someone known only as a suggestion matches neither case and goes on to the limit and the
    // inquiry, like a stranger.
    if (known && known->Type == TYPE_White) return AskFor(TYPE_Blacklist_Add, known.Get());
    if (known && known->Type == TYPE_Black) return AskFor(TYPE_Whitelist_Add, known.Get());
    if (Listed(white ? TYPE_White : TYPE_Black).size() >= Configured(white ? FRIEND_NUM_LIMIT : FRIEND_BLACK_LIMIT))
        return EffectGenerateText(white ? STRING_MaxWhite : STRING_MaxBlack);
    // The server knows players by their identifiers, so the name must be turned into a key before
    // anything can be added.
    FQuestions.Ask(FriendInquiry, name, [=, this](const TFriendFound& found) {
        if (found.Result != 0) return EffectGenerateTextByErrorCode(found.Result);
        Send(white ? TYPE_Whitelist_Add : TYPE_Blacklist_Add, {found.Player});
    });
}

void TProcessorFriend::AskFor(quint32 operation, TFriendDigest* player) {
    // The operation is the index, so the order here must follow the values of the TYPE_
    // operations: 1 adds to the white list, 2 deletes from it, 3 and 4 do the same for the black
    // one. Entry 0 only fills the place.
    constexpr Text prompts[] = {u"", FORMAT_WhiteAddPrompt, FORMAT_WhiteDeletePrompt, FORMAT_BlackAddPrompt,
                                FORMAT_BlackDeletePrompt};
    const TFriendKey key = *player; // he may be gone by the answer
    Ask(TUtilityString::Format(prompts[operation], player->Name), [=, this] { Send(operation, {key}); });
}

void TProcessorFriend::Send(quint32 operation, const QList<TFriendKey>& players) {
    // Adding all suggestions when there are none ends here, without a request.
    if (players.isEmpty()) return;
    TFriendOperation request;
    request.Operation = quint8(operation);
    request.Keys = players;
    SNetworkCore->PacketSend(PACKETID_CS_Friend_ProcessFriendReq, request);
}

void TProcessorFriend::ProcessorInterpersonalRelationshipsReq(quint32 operation, const TFriendDigest& player) {
    Send(operation, {player});
}

void TProcessorFriend::ProcessorInquiryCharacterIDByNickname(const QString& name) {
    FQuestions.Ask(FriendInquiry, name, [this](const TFriendFound& found) {
        // The answer comes later, so the chat is looked up then and not when the question is
        // asked.
        if (const auto chat = Feature<TProcessorChat>())
            chat->ProcessorInquiryCharacterIDRet(found.Player.Identifier0, found.Player.Identifier1);
    });
}

TProcessorFriend::TRow* TProcessorFriend::RowOf(TRows& rows, const Event& event) {
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    // Finds the row whose clip holds the pressed button. Without a match the result is the end of
    // the rows and not null, so the event must come from a button bound in the same set of rows.
    return std::ranges::find_if(rows, [&](const auto& row) { return row.Clip->Contains(button); });
}

void TProcessorFriend::ButtonOnDelete(const Event& event) {
    AskFor(FTab->TabIndex() == TAB_White ? TYPE_Whitelist_Delete : TYPE_Blacklist_Delete, RowOf(FRows, event)->Digest);
}

void TProcessorFriend::ButtonOnAdd(const Event& event) {
    // The suggestions can stay open while the tab is switched, so the tab at the time of the click
    // decides which list the player joins. Adding all of them goes to the white list whatever the
    // tab.
    Send(FTab->TabIndex() == TAB_White ? TYPE_Whitelist_Add : TYPE_Blacklist_Add,
         {*RowOf(FRecommended, event)->Digest});
}

void TProcessorFriend::ButtonOnAddAll() {
    QList<TFriendKey> players;
    for (const TFriendDigest* each : Listed(TYPE_Recommend)) players += *each;
    Send(TYPE_Whitelist_Add, players);
}

void TProcessorFriend::ButtonOnRefresh() {
    SNetworkCore->PacketSend(PACKETID_CS_Friend_LoadRecommendFriend);
    // The pause starts with the request and not with the answer, so a second click can't ask again
    // meanwhile.
    FRefreshed = STimingCore->GetServerTick();
    FRefresh.SetEnabled(false);
}

void TProcessorFriend::PacketPerform_LoadFriendResult(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reply is the whole list, so the store is emptied first. The rows still refer to the
    // former digests until both updates below have filled them again.
    Friends().Clear();
    for (const TFriendEntry& entry : packet.Read<TFriendEntries>().Entries) Friends().Add(Made(entry));
    UpdateList();
    UpdateRecommended();
}

void TProcessorFriend::PacketPerform_LoadRecommendFriendResult(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // Only the suggestions are replaced; friends and blocked players stay.
    Friends().ClearRecommendList();
    for (const TFriendEntry& entry : packet.Read<TFriendEntries>().Entries) Friends().Add(Made(entry));
    UpdateRecommended();
}

void TProcessorFriend::PacketPerform_ProcessFriendRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    const quint32 operation = packet.Read<quint8>();
    const auto entry = packet.Read<TFriendEntry>();
    if (operation == TYPE_Whitelist_Add) EffectGenerateText(STRING_AddSuccessful, nullptr, nullptr, 0); // of all, one
    if (operation == TYPE_Whitelist_Add || operation == TYPE_Blacklist_Add) {
        // A known player only gets the new Type, which moves him from a suggestion or the other
        // list without a second record. A stranger gets a new one.
        if (const auto known = Friends().GetDigestByIdentifier(entry.Identifier0, entry.Identifier1))
            known->Type = entry.Type;
        else Friends().Add(Made(entry));
    } else {
        Friends().Delete(entry.Identifier0, entry.Identifier1);
    }
    // The list may have become shorter than the page that was open, so it is shown from the start
    // again.
    if (FPage) FPage->Reset();
    UpdateList();
    UpdateRecommended();
}

void TProcessorFriend::PacketPerform_FriendState(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // States of players who have left the store meanwhile are passed over.
    for (const TFriendState& state : packet.Read<TFriendStates>().States)
        if (const auto known = Friends().GetDigestByIdentifier(state.Identifier0, state.Identifier1))
            known->IsOnline = state.IsOnline;
    UpdateList();
}

// --- What he does with a friend

void TProcessorFriend::ButtonOnWhisper(const Event& event) {
    if (const auto chat = Feature<TProcessorChat>()) chat->ChatWhisperByDigest(*RowOf(FRows, event)->Digest);
    ProcessorClose();
}

void TProcessorFriend::ButtonOnMail(const Event& event) { WriteMail(*RowOf(FRows, event)->Digest); }

void TProcessorFriend::WriteMail(const TFriendDigest& player) {
    // The addressee is handed over before the mail window opens.
    if (const auto mail = Feature<TProcessorMail>()) mail->SetWriteMail(player);
    Open<TProcessorMail>();
}

void TProcessorFriend::ButtonOnFight(const Event& event) {
    SNetworkCore->PacketSendOnce(PACKETID_CS_Friend_Fight,
                                 TFriendFight{*SLogicsCore->Character(), *RowOf(FRows, event)->Digest, 0, 0});
}

// The report comes to the battle screen by itself.
void TProcessorFriend::PacketPerform_Fight(TPacket& packet) {
    if (Succeeded(packet)) BattleStart({CONST_BATTLE::BattleType_Friend, CONST_MUSIC::ID_SCENE_Arena});
}

void TProcessorFriend::ButtonOnGive(const Event& event) {
    TFriendShare share;
    // Assigning through the base copies only the key of the digest, and the mode is set
    // separately.
    static_cast<TFriendKey&>(share) = *RowOf(FRows, event)->Digest;
    share.Mode = TFriendShare::MODE_One;
    SNetworkCore->PacketSend(PACKETID_CS_Friend_Share_C2S, share);
}

void TProcessorFriend::ButtonOnGiveAll() {
    TFriendShare share;
    // This mode names no friend, so the key stays at its default.
    share.Mode = TFriendShare::MODE_All;
    SNetworkCore->PacketSend(PACKETID_CS_Friend_Share_C2S, share);
}

void TProcessorFriend::UpdateGiven() {
    const qint32 given = Friends().GetCountByType(TFriendDigestTiLi::TYPE_Given);
    FGiven->SetText(TUtilityString::Format(STRING_GiveTiLiCount, given, Friends().GiveCountMax));
    for (TRow& row : FRows)
        if (row.Digest)
            row.Give.SetEnabled(given < Friends().GiveCountMax &&
                                !Friends().GetTiLiFriendById(row.Digest->Identifier0(), row.Digest->Identifier1()));
}

void TProcessorFriend::TakeGifts(const TFriendShare& gifts) {
    // Nothing is marked until the server has answered. The callback holds its own copy of the
    // request, since the caller's may be gone by then.
    FQuestions.Ask(FriendTake, gifts, [=, this] {
        for (TFriendDigestTiLi* gift : Friends().GetVecByType(TFriendDigestTiLi::TYPE_Received))
            if (gifts.Mode == TFriendShare::MODE_All || TFriendKey(*gift) == gifts) gift->IsGet = 1;
        ShowGifts();
    });
}

void TProcessorFriend::ShowGifts() {
    // Gifts can be reported before the window has a skin. The icon on the lobby is still brought
    // up to date then.
    if (FGifts) FGifts->UpdateView();
    CheckGifts();
}

void TProcessorFriend::CheckGifts() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Others, CONST_SHORTCUTS::TYPE_Map_Friend,
                               Friends().GetBooleanForEffect());
}

void TProcessorFriend::PacketPerform_ShareInfo(TPacket& packet) {
    const auto gifts = packet.Read<TFriendGifts>();
    auto& list = Friends().FriendDigestTiLis;
    // This is the full state, so it replaces the records instead of adding to them; otherwise each
    // request from AskServer would count the same gifts again.
    list.Clear();
    for (const TFriendKey& key : gifts.Given) {
        TFriendGift gift;
        static_cast<TFriendKey&>(gift) = key;
        list.Add(Gift(TFriendDigestTiLi::TYPE_Given, gift));
    }
    for (const TFriendGift& gift : gifts.Received) list.Add(Gift(TFriendDigestTiLi::TYPE_Received, gift));
    ShowGifts();
    // The given gifts also decide the count and which friends can still be given to, and both are
    // redrawn through this.
    UpdateList();
}

void TProcessorFriend::PacketPerform_Share(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reply names those who really got a gift, one or many, so giving to one and giving to all
    // are handled alike.
    for (const TFriendKey& key : packet.Read<TFriendKeys>().Keys) {
        TFriendGift gift;
        static_cast<TFriendKey&>(gift) = key;
        Friends().FriendDigestTiLis.Add(Gift(TFriendDigestTiLi::TYPE_Given, gift));
    }
    UpdateList();
}

void TProcessorFriend::PacketPerform_ShareMessage(TPacket& packet) {
    // A single new gift is added to the records already there, and the gift window and the icon
    // follow.
    Friends().FriendDigestTiLis.Add(Gift(TFriendDigestTiLi::TYPE_Received, packet.Read<TFriendGift>()));
    ShowGifts();
}
