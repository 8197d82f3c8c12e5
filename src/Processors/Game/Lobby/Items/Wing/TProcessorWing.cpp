/*
 * Runs the wing window, whose panels share the player's TWing. FChangeTabIndex says which panel
 * shows, and Goto is the way to change it. The first answer loads the whole state; later ones come
 * as TWingReply to Answered, which writes them into TWing by operation and mostly redraws. The
 * panels keep to their own display and reach the window through the callbacks that AddPanel sets.
 */
#include "Processors/Game/Lobby/Items/Wing/TProcessorWing.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_WING.h"

using namespace CONST_NETWORK;
using namespace STRING_WING;

namespace {
constexpr quint32 RESOURCESID_Swf_ID = 0x07000054;

TWing& Wing() { return *SLogicsCore->Character()->Wing(); }

template <class... Args> QString TextOf(quint32 key, const Args&... args) {
    return TUtilityString::Format(ConsumeFrameCopy(key).DescribeString(), args...);
}

// Takes any answer that has these two fields. They are new totals, so they replace the old ones
// and are not added.
void Keep(const auto& answer) {
    Wing().ColorfulFeather = answer.ColorfulFeather;
    Wing().Stone = answer.Stone;
}

// The stage's chapter has come as far as this.
void Advance(quint32 stage) {
    // The row's Location names the chapter. Without the row or the chapter nothing is passed.
    if (const auto row = FindRow<TWingBattleConfig>(stage))
        if (const auto chapter = Wing().GetTrialCampaignByCampaignId(row->Location)) chapter->Pass(stage);
}
} // namespace

void TProcessorWing::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Wing);
    SetLooks(RESOURCESID_Swf_ID, u"MC_Wing"_s);
}

void TProcessorWing::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWing::ProcessorOnLoadInfoRet>(PACKETID_SC_Wing_LoadInfoRet, this);
    // Answered applies a reply to WingDo, whether it is heard here or comes back to the question
    // in GetBox.
    FQuestions.Hear(WingDo, [this](const TWingReply& reply) { Answered(reply); });
}

template <class Panel> Panel* TProcessorWing::AddPanel(const Skin& skin) {
    Panel* const panel = Create<Panel>(this);
    panel->OnGetBox = Bind<&TProcessorWing::GetBox>(this);
    // The box is fetched from the callback given to Pay. The purchase is captured by copy, as the
    // reference may be gone by then.
    panel->OnBuyBox = [this](const TPurchase& purchase) {
        Pay(purchase, [=, this] { GetBox(purchase.ActivityType, purchase.BoxIndex, purchase.BoxIndex1); });
    };
    panel->OnItemOver = Bind<&TProcessorWing::UIComponentsHintOnOver>(this);
    panel->OnItemOut = [this](TInventory&) { UIComponentsHintOnOut(); };
    panel->OnGoto = Bind<&TProcessorWing::Goto>(this);
    // The number is the count of panels so far: the first takes MC_Main0, the next MC_Main1. It
    // must be read before push_back.
    panel->Perform_UIDispatch(skin.Clip(u"MC_Main%1"_s.arg(FPanels.size())));
    FPanels.push_back(panel);
    return panel;
}

void TProcessorWing::SkinDispatch(const Skin& skin) {
    // The order of these calls gives each panel its index and its clip, and must agree with the
    // tabs' numbers.
    AddPanel<TUIWingStrengthen>(skin);
    AddPanel<TUIWingTransform>(skin);
    AddPanel<TUIWingCampaign>(skin);
    FStages = AddPanel<TUIWingBattleStage>(skin);
    FTab = Create<TUITab>(this);
    // Stops before TAB_STAGE, which has no button of its own and is reached through Goto with a
    // chapter.
    for (qint32 i = 0; i < TAB_STAGE; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"BTN_Tab%1"_s.arg(i)), i);
        FTab->SetTabCaptionByIndex(STRING_WING::STRINGS_Tabs[i], i);
    }
    FTab->OnSwitch = [this](qint32 tab) { Goto(tab, 0); };
    // Made in the window's parent and not in the window, so it is no part of this clip. Swept
    // writes its report there.
    FInformation = Create<TUIWindowInformation>(Parent());
    FInformation->Load();
    FInformation->Centre();
    TUtilityUIWindow::SetupWindowInformation(FInformation);
    skin.Button<&TProcessorWing::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_70170093);
}

void TProcessorWing::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    UpdateUI();
}

void TProcessorWing::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_Wing_LoadInfoReq); }

void TProcessorWing::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Only the panel in front is kept running.
    if (Shows()) FPanels[size_t(FChangeTabIndex)]->LogicsPerform();
}

void TProcessorWing::UpdateUI() {
    if (!Shows()) return;
    // One panel shows at a time and only that one is redrawn. The others may be out of date, which
    // does no harm because Goto redraws on every change.
    for (qint32 i = 0; i < TAB_COUNT; ++i) FPanels[size_t(i)]->SetVisible(i == FChangeTabIndex);
    FPanels[size_t(FChangeTabIndex)]->UpdateUI();
}

void TProcessorWing::Goto(qint32 tab, qint32 chapter) {
    // Set before UpdateUI, which reads it. The chapter counts only for the stage panel; the tabs
    // ignore it.
    FChangeTabIndex = tab;
    if (tab == TAB_STAGE) FStages->SetData(quint32(chapter));
    else FTab->SetTabIndex(tab);
    UpdateUI();
}

void TProcessorWing::GetBox(qint32 operation, qint32 first, qint32 second) {
    TWingRequest request{quint32(operation), {}};
    // A first of 0 is left out, but second is sent even if 0: first 0 and second 3 give {3}, first
    // 2 and second 3 give {2, 3}.
    if (first) request.Values += quint32(first);
    request.Values += quint32(second);
    FQuestions.Once(WingDo, request, [this](const TWingReply& reply) { Answered(reply); });
}

// ---- the answers

void TProcessorWing::ProcessorOnLoadInfoRet(TPacket& packet) {
    // Without the state there is nothing to show, so a failure closes the window.
    if (!Succeeded(packet)) return ProcessorClose();
    // Assigns only the TWingState part; what TWing adds to it is kept.
    static_cast<TWingState&>(Wing()) = packet.Read<TWingState>();
    UpdateUI();
}

void TProcessorWing::Answered(const TWingReply& reply) {
    TWing& wing = Wing();
    // Each case brings TWing up to date before the redraw at the end. An operation not listed here
    // only redraws.
    switch (reply.Operation) {
    case COIN_STRENGTHEN:
    case GOLD_STRENGTHEN:
    case AUTO_STRENGTHEN:
        Strengthened(reply.Operation, reply.Strengthened);
        break;
    case TRANSFORM_WING:
        Transformed(reply.Transformed);
        break;
    case UPDATE_WING:
        wing.TransformID = reply.Value;
        wing.TransformTime = reply.Until;
        // A time equal to the server's tick has already run out: with both at 1000 the wing is
        // hidden.
        if (wing.TransformTime <= STimingCore->GetServerTick()) wing.HideWing = TWing::HIDEWING_Hidden;
        SLobbyNews->Wing.Tell(wing.TransformID, wing.HideWing);
        break;
    case HIDE_WING:
        wing.HideWing = qint32(reply.Value);
        // A hidden wing is told as 0, but TransformID keeps its value, so that showing it again
        // brings the same one back.
        SLobbyNews->Wing.Tell(wing.HideWing == TWing::HIDEWING_Shown ? wing.TransformID : 0, wing.HideWing);
        break;
    case FIGHT: // the battle's report comes by itself
        BattleStart({.BattleType = CONST_BATTLE::BattleType_Wing});
        Keep(reply.Fought);
        // Returns past the redraw, unlike the other cases.
        return Advance(reply.Fought.StageId);
    case AUTO_FIGHT:
        Swept(reply.Swept);
        break;
    case RESET:
        Reset(reply.Value);
        break;
    }
    UpdateUI();
}

void TProcessorWing::Strengthened(quint32 operation, const TWingStrengthened& answer) {
    TWing& wing = Wing();
    wing.CurExp = answer.CurExp;
    wing.WingID = answer.WingID;
    Keep(answer);
    (operation == COIN_STRENGTHEN ? wing.Coin : operation == GOLD_STRENGTHEN ? wing.Gold : wing.Auto) = answer.Way;
    // These are references into the answer, under shorter names.
    const auto& [a, b, gain] = std::tie(answer.First, answer.Second, answer.Gain);
    // A single strengthening picks its text by adding Kind to the key, so the texts from
    // WINGS_STRING_006 on must follow the order of Kind. The automatic one names only what is not
    // 0: with a at 2 and b at 0 it uses WINGS_STRING_010, and with both at 0 only the gain is
    // told.
    if (operation != AUTO_STRENGTHEN) EffectGenerateText(TextOf(WINGS_STRING_006 + answer.Kind, gain));
    else if (a && b) EffectGenerateText(TextOf(WINGS_STRING_009, a, b, gain));
    else if (a) EffectGenerateText(TextOf(WINGS_STRING_010, a, gain));
    else if (b) EffectGenerateText(TextOf(WINGS_STRING_011, b, gain));
    else EffectGenerateText(TextOf(WINGS_STRING_006, gain));
}

void TProcessorWing::Transformed(const TWingTransformed& answer) {
    TWing& wing = Wing();
    wing.TransformID = answer.TransformID;
    wing.JihuoCnt = answer.JihuoCnt;
    wing.TransformTime = answer.TransformTime;
    Keep(answer);
    // The time and the count are also kept under the wing's own ID, beside the current values set
    // above.
    wing.ChangeWingTransformTimeByID(answer.TransformID, answer.TransformTime);
    wing.ChangeWingTransformCountByID(answer.TransformID, answer.JihuoCnt);
    EffectGenerateText(TextOf(WINGS_STRING_013));
    SLobbyNews->Wing.Tell(wing.TransformID, wing.HideWing);
}

void TProcessorWing::Swept(const TWingSwept& answer) {
    Keep(answer);
    Advance(answer.StageId);
    const auto row = FindRow<TWingBattleConfig>(answer.StageId);
    // If the stage has no row, its plain ID stands in for the name.
    QString text = TUtilityString::Format(STRING_REWARDINFO, row ? row->SStageID : answer.StageId);
    for (const auto& reward : answer.Rewards)
        text += u"%1 *%2"_s.arg(STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Value)))
                    .arg(reward.Amount);
    // The winnings and the progress are already stored, so without the window only the report is
    // lost.
    if (!FInformation) return;
    FInformation->SetText(text);
    FInformation->SetVisible(true);
}

void TProcessorWing::Reset(quint32 chapter) {
    if (const auto trial = Wing().GetTrialCampaignByCampaignId(chapter)) {
        // The reply gives only the chapter, so its return to stage 0 and the day's count of resets
        // are worked out here.
        trial->CurStageId = 0;
        ++trial->TodayResetTimes;
    }
    EffectGenerateText(STRING_ResetSuss);
}
