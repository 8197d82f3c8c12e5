/*
 * Runs the window of the wallet event: it talks to the server, keeps the tabs and the icon's glow
 * in step with the shared TActivitiesData, and leaves the drawing of the pages to FContent.
 * Requests made there come back here through callbacks, go out as questions, and their answers are
 * handed to FContent again. Parts can vanish at any load, so code that needs one looks it up
 * afresh and allows for null. Tabs go by the index of a part, packets by its id, and the two must
 * not be mixed.
 */
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorFrogWallet.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Exercise/FrogWallet/TActivitiesData.h"
#include "Logics/Exercise/FrogWallet/TShadow.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Events/FrogWallet/FrogWalletPackets.h"
#include "Resources/Constants/CONST_EVENTBARS.h"

using namespace CONST_NETWORK;
using enum TActivitiesData::TActivity;

namespace {
constexpr quint32 RESOURCESID_Swf_Activity = 0x07003600;

Ptr<TShadow> Shadow() {
    // Null if the part isn't there or is of another type, so callers check it before use.
    return dynamic_cast<TShadow*>(SLogicsCore->ActivitiesData()->GetActivityByIdentify(ACTIVITY_4_ID).Get());
}
} // namespace

void TProcessorFrogWallet::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_FrogWallet);
    SetLooks(RESOURCESID_Swf_Activity, u"MC_Activity"_s);
}

TActivitiesData& TProcessorFrogWallet::Data() { return *SLogicsCore->ActivitiesData(); }

void TProcessorFrogWallet::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorFrogWallet;
    // The four loads share one routine. The id is a template argument because a refusal is handled
    // without reading anything beyond the result, so the routine must know by itself which part to
    // remove.
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadRet<ACTIVITY_1_ID>>(PACKETID_SC_FrogWallet_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadRet<ACTIVITY_2_ID>>(PACKETID_SC_FrogWallet_LoadRechargeAccumRet,
                                                                          this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadRet<ACTIVITY_3_ID>>(PACKETID_SC_FrogWallet_LoadMorvathRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_LoadRet<ACTIVITY_4_ID>>(PACKETID_SC_FrogWallet_LoadShadowRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_OpenActivityRet>(PACKETID_SC_FrogWallet_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_StatusChangeRet>(PACKETID_SC_FrogWallet_StatusChangeRet, this);
}

void TProcessorFrogWallet::SkinDispatch(const Skin& skin) {
    using T = TProcessorFrogWallet;
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < TAB_COUNT; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    skin.Part(u"Btn_Left"_s, FLeft);
    skin.Part(u"Btn_Right"_s, FRight);
    skin.Text(u"MC_BtnBottom/TF_End"_s, FEnd);

    FContent = Create<TProcessorWindowFrogWallet>(this, skin.Clip(u"MC_Activity"_s));
    FContent->OnOverlay = Bind<&T::UIComponentsHintOnOver>(this);
    FContent->OnOut = Bind<&T::UIComponentsHintOnOut>(this);
    FContent->OnGoto = Bind<&T::GotoPanel>(this);
    FContent->OnRecharge = Bind<&T::ShowRecharge>(this);
    FContent->OnGetReward = Bind<&T::GetAward>(this);
    FContent->EffectText = [this](const QString& text) { EffectGenerateText(text); };
    FContent->OnShowPackage = Bind<&T::ShowPackage>(this);
    FContent->OnStartPractice = Bind<&T::StartPractice>(this);
    FContent->OnShadowGetReward = Bind<&T::ShadowGetAward>(this);
    // FContent keeps an index of its own, which this brings into line with the tab that was
    // chosen.
    FTab->OnSwitch = [this](qint32 index) { FContent->ChangeTabOnSwitch(index); };

    // Created under Parent() and not under this window, which is why Unmount hides it separately.
    FPackage = Create<TProcessorWindowPackage>(Parent());
    FPackage->OnOverlay = Bind<&T::UIComponentsHintOnOver>(this);
    FPackage->OnOut = Bind<&T::UIComponentsHintOnOut>(this);
    // Closing the bag without a choice passes null, which redraws the page and leaves the stake as
    // it was.
    FPackage->OnCloseUp = [this] { FContent->ProcessorOnItemSelect(nullptr); };
    // The hint is closed by hand because the bag disappears from under the pointer.
    FPackage->OnItemSelected = [this](TInventory& item) {
        UIComponentsHintOnOut();
        FPackage->SetVisible(false);
        FContent->ProcessorOnItemSelect(&item);
    };
    auto& help = skin.Part<DisplayNode>(u"BTN_Help"_s);
    help.On<&T::HelpOnOver>(Pointer::Over, this);
    help.On<&T::ProcessorOnHideHtmlText>(Pointer::Out, this);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    // Stays hidden until UpdateUI has something to draw and shows it.
    FContent->SetVisible(false);
    UpdateTab();
}

void TProcessorFrogWallet::MountPerform(ByteBuffer& arguments) {
    // Each opening begins at the first tab, whatever was open before.
    FTab->SwithTagManual(0);
    TProcessorEventWindow::MountPerform(arguments);
}

void TProcessorFrogWallet::Unmount() {
    if (FPackage) FPackage->SetVisible(false);
    TProcessorEventWindow::Unmount();
}

void TProcessorFrogWallet::AskServer() {
    SNetworkCore->PacketSend(PACKETID_CS_FrogWallet_LoadInfoReq);
    SNetworkCore->PacketSend(PACKETID_CS_FrogWallet_LoadRechargeAccumReq);
    SNetworkCore->PacketSend(PACKETID_CS_FrogWallet_LoadMorvathReq);
    // The number says whether the shadow part is still lacking here: 1 if it isn't known yet, 0 if
    // it is.
    SNetworkCore->PacketSend(PACKETID_CS_FrogWallet_LoadShadowReq, quint32(Shadow() ? 0 : 1));
}

void TProcessorFrogWallet::UpdateTab() {
    const qint32 count = Data().ActivitiesCount();
    // With two parts, tabs 0 and 1 are shown with their captions and tabs 2 and 3 are hidden.
    for (qint32 i = 0; i < TAB_COUNT; ++i) {
        if (i >= count) {
            FTab->SetTabHideByIndex(i);
            continue;
        }
        FTab->SetTabShowByIndex(i);
        // The name may hold markup, so it is parsed and only its plain text becomes the caption.
        FTab->SetTabCaptionByIndex(Markup::Parse(Data().Activities[i]->ActivityTabName).Text, i);
    }
    FLeft->SetVisible(count >= MAX_TAB_COUNT);
    FRight->SetVisible(count >= MAX_TAB_COUNT);
}

void TProcessorFrogWallet::UpdateUI() {
    // The server's end time is turned into the client's show time before it is written as a date.
    const quint32 end = STimingCore->GetClientShowTime(quint32(Data().EndTime));
    FEnd->SetText(TUtilityDate::ShortDate(STimingCore->ClientDate(end)));
    FContent->SetVisible(true);
    FContent->UpdateUI();
}

void TProcessorFrogWallet::CheckAwardStatus() {
    // One part with something to collect is enough for the glow.
    ProcessorCheckEffect(std::ranges::any_of(Data().Activities, [](const auto& part) { return part->CanCollect(); }));
}

void TProcessorFrogWallet::HelpOnOver() {
    if (const auto part = Data().GetActivityByIndex(FTab->TabIndex())) ProcessorOnShowHtmlText(part->ActivityDesc);
}

template <qint32 Activity> void TProcessorFrogWallet::PerformPacket_SC_LoadRet(TPacket& packet) {
    // A result of 0 is followed by the part's data, which is read from the rest of the same
    // packet. With any other result the part is taken out, even if an earlier load had put it in.
    if (packet.Read<qint32>() == 0) Data().Read(packet.Data());
    else Data().RemoveActivityByIdentify(Activity);
    // Done before the return below, since the icon must be right even if the window's resources
    // haven't been loaded.
    CheckAwardStatus();
    if (!IsResourcesLoadCompleted() || Data().ActivitiesCount() == 0) return;
    UpdateTab();
    // If tab 3 was open and two parts are left, 3 >= 2 leads back to tab 0; otherwise the index
    // would point past the last part.
    if (FTab->TabIndex() >= Data().ActivitiesCount()) FTab->SwithTagManual(0); // the part that he saw is over
    UpdateUI();
}

void TProcessorFrogWallet::PerformPacket_SC_OpenActivityRet(TPacket& packet) {
    const bool open = packet.Read<quint8>() != 0;
    // Stored before SetOpenUntil, and also when the event is closed, so UpdateUI shows the latest
    // date.
    Data().EndTime = packet.Read<qint32>();
    SetOpenUntil(open, Data().EndTime);
}

// It glows for a part that isn't known yet, too.
void TProcessorFrogWallet::PerformPacket_SC_StatusChangeRet(TPacket& packet) {
    ProcessorCheckEffect(true);
    const auto change = packet.Read<TWalletStatus>();
    const auto part = Data().GetActivityByIdentify(change.Activity);
    if (!part) return;
    part->ChangeBoxStatus(change.Reward, change.Status, change.Value);
    // For a known part this replaces the glow switched on above by what the data really says.
    CheckAwardStatus();
    // The new status is already stored, so a closed window needs no redraw now.
    if (IsResourcesLoadCompleted() && Visible()) FContent->UpdateUI();
}

void TProcessorFrogWallet::GetAward(qint32 activity, qint32 reward) {
    // On success the part's id is taken from the answer, but the reward from the request, as the
    // answer doesn't carry it. A refusal has no id, so the requested one is used.
    FQuestions
        .Once(WalletGetAward, {activity, reward},
              [this, reward](qint32 part) {
                  FContent->GetRewardRet(part, reward);
                  CheckAwardStatus();
              })
        .Refused([this, activity](quint32) { FContent->GetRewardError(activity); });
}

// --- The shadow

void TProcessorFrogWallet::ShowPackage() {
    const auto shadow = Shadow();
    if (!shadow) return;
    QList<quint32> articles;
    // The bag is given the ids of the things that have a stake, as only for those are a limit and
    // prices known.
    for (const auto& stake : shadow->Stakes) articles += quint32(stake->Identify);
    FPackage->Reset(articles);
    FPackage->DisplayParent()->AddChild(FPackage); // above this
    FPackage->SetVisible(true);
}

// After a draw what he has put up has come back, to another place of the bag.
void TProcessorFrogWallet::StartPractice() {
    const auto shadow = Shadow();
    if (!shadow || shadow->Inventories.Count() == 0) return;
    // Looked up by template, because the two identifiers sent below have to be those of the item
    // as it lies in the bag now.
    const auto item =
        SLogicsCore->Character()->Appliances().GetInventoryByTempletID(shadow->Inventories.At(0)->IDTemplate);
    // The item is no longer in the bag: nothing is sent, and the page is only redrawn.
    if (!item) return FContent->ProcessorOnItemSelect(nullptr);
    const TWalletPractice practice{item->Identifier0(), item->Identifier1(), item->IDTemplate, shadow->PutCount,
                                   shadow->PutGold};
    FQuestions.Once(WalletStartPractice, practice, [this](qint32 result) {
        // Fetched again because the part may have been removed while the answer was on its way.
        const auto shadow = Shadow();
        if (!shadow) return;
        // Must be set before the page is redrawn, since the page shows its result panel and locks
        // the stake according to this value.
        shadow->Result = result;
        shadow->GetInventoryByResult();
        FContent->ProcessorOnPracticeEnd();
        shadow->IsContinue = result == TShadow::RESULT_NOCHANGE;
        // After a draw the stake is fetched back at once, without waiting for the player to press
        // the button.
        if (shadow->IsContinue) ShadowGetAward();
    });
}

// Reached from the button of the result panel and, after a draw, directly from StartPractice.
void TProcessorFrogWallet::ShadowGetAward() {
    FQuestions
        .Once(WalletShadowAward, {},
              [this] {
                  // If the part has gone in the meantime there is nothing to collect from, so the
                  // answer is dropped.
                  if (!Shadow()) return;
                  FContent->GetRewardRet(ACTIVITY_4_ID);
                  CheckAwardStatus();
              })
        .Refused([this](quint32) { FContent->GetRewardError(ACTIVITY_4_ID); });
}
