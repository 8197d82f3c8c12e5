/*
 * Queues suggestions and shows one of them in a panel that slides in from the right edge. Tips
 * arrive through the lobby's news or a change of level; AddPopTips checks them, and GoTo chooses
 * the one that shows. The queue and the index belong together: an empty queue goes with the index
 * -1, which the buttons check. Hide empties both at once, while the clip stays until its slide has
 * ended.
 */
#include "Processors/Game/Lobby/Shell/PopTips/TProcessorPopTips.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

namespace {
constexpr double INIT_SCENE_WIDTH = 400, Y_Panel = 470, TIME_Slide = 500;

// The level has to be in the list itself: with 10 and 20 listed, level 11 does not count.
bool IsAmongLevels(quint32 configValue) {
    const quint32 level = SLogicsCore->Character()->GetMainLevel();
    return std::ranges::any_of(ConfigValueOrNone(configValue).AsList(),
                               [level](const Value& each) { return each.ToUInt() == level; });
}
} // namespace

void TProcessorPopTips::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorPopTips::OnCheckLevelUp>(this);
    SLobbyNews->Tip.Hear<&TProcessorPopTips::AddPopTips>(this);
    SetTakesPointer(false);
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

// Nothing lies on the field of a battle, nor below an arrow of the guide.
void TProcessorPopTips::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    const auto guide = Feature<TProcessorFreshGuide>();
    // This hides the module as a whole and leaves queue and clip as they are, so the panel is back
    // as soon as the reason is gone.
    SetVisible(!FIsAway && !BattleQueryActive() && !(guide && guide->PointsToLowerBar()));
}

void TProcessorPopTips::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(CONST_COMMON::RESOURCE_ClassName_MC_PopTip);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    FClip->SetY(Y_Panel);
    FClip->SetVisible(false);
    AddChild(FClip);
    const Skin skin(FClip, this);
    const auto image = Create<BitmapNode>();
    FImage = image;
    skin.Part<DisplayContainer>(u"mc_image"_s).AddChild(image);
    skin.Text(u"tf_desc"_s, FDesc);
    FDesc->SetTakesPointer(false);
    skin.Clip(u"btn_effect"_s, FEffect);
    skin.Button<&TProcessorPopTips::ButtonGotoOnUp>(u"btn_goto"_s, FGoto);
    skin.Button<&TProcessorPopTips::ButtonLeftOnUp>(u"btn_left"_s, FLeft);
    skin.Button<&TProcessorPopTips::ButtonRightOnUp>(u"btn_right"_s, FRight);
    skin.Button<&TProcessorPopTips::Hide>(u"btn_close"_s);
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

// One that comes while the panel slides out brings it back.
void TProcessorPopTips::AddPopTips(quint32 identifier) {
    const auto row = FindRow<TPopTips>(identifier);
    // A tip that comes before the clip is built is dropped, not kept for later.
    if (!FClip || !row) return;
    // A tip that is already queued is brought to view instead of being added twice.
    if (const auto queued = FTips.indexOf(row.Get()); queued >= 0) return GoTo(queued);
    const auto level = qint64(SLogicsCore->Character()->GetMainLevel());
    // Both bounds belong to the range: from 10 to 20, levels 10 and 20 still get the tip.
    if (level < row->DownLevel || level > row->UpLevel) return;
    FTips += row.Get();
    GoTo(FTips.size() - 1);
    // Takes back what Hide switched off, in case the panel is just sliding out.
    FClip->SetTakesPointer(true);
    if (FTips.size() > 1) return;
    // Only a hidden panel starts from the edge; one on its way out turns round where it is.
    if (!FClip->Visible()) FClip->SetX(FUICore->StageWidth());
    FClip->SetVisible(true);
    FEffect->Play();
    Slide(FUICore->StageWidth() - INIT_SCENE_WIDTH);
}

void TProcessorPopTips::GoTo(qsizetype index) {
    // Draws only when the index changes. Whoever alters the queue beneath the same index must set
    // it to -1 first.
    if (std::exchange(FIndex, index) != index) ShowTip();
    FLeft->SetVisible(FTips.size() > 1);
    FRight->SetVisible(FTips.size() > 1);
}

void TProcessorPopTips::ShowTip() {
    FDesc->SetMarkedUpText(FTips[FIndex]->Tips);
    FGoto.SetCaption(FTips[FIndex]->OpenButton);
    TGameUtil::ShowImageByID(TGameUtil::Type_SmallIcon, FImage, CONST_MODULES::MODULE_PopTips, FTips[FIndex]->Image);
}

void TProcessorPopTips::Step(qsizetype step) {
    // The size is added so that a step back from the first does not go below zero: of three tips,
    // (0 - 1 + 3) % 3 gives 2, the last. With an empty queue the index is -1, and nothing is
    // divided by zero.
    if (FIndex >= 0) GoTo((FIndex + step + FTips.size()) % FTips.size());
}

void TProcessorPopTips::ButtonGotoOnUp() {
    if (FIndex < 0) return;
    // Read before Hide, which empties the queue.
    const qint32 panel = FTips[FIndex]->Panel;
    Hide();
    GotoPanel(quint32(panel));
}

void TProcessorPopTips::Hide() {
    FTips.clear();
    FIndex = -1;
    if (!FClip || !FClip->Visible()) return;
    FClip->SetTakesPointer(false); // its buttons go on working
    Slide(CONST_COMMON::STAGE_Width);
}

void TProcessorPopTips::SetAway(bool away) {
    // Acts only on the change to being away; a repeated call does not throw out tips that have
    // come since.
    if (!std::exchange(FIsAway, away) && away) Hide();
}

void TProcessorPopTips::Slide(double x) {
    FSlide = Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(FClip.Get(), x, TIME_Slide);
    FSlide->OnEnd = Bind<&TProcessorPopTips::SlideOnEnd>(this);
}

void TProcessorPopTips::SlideOnEnd() {
    // Slides in both directions end here. Tips in the queue mean that the panel has come in, or is
    // wanted again, and stays.
    if (!FTips.isEmpty()) return;
    FClip->SetVisible(false);
    FEffect->Stop();
}

void TProcessorPopTips::CheckPopTipsByPanelId(qint32 panel) {
    if (FTips.removeIf([panel](const TPopTips* tip) { return tip->Panel == panel; }) == 0) return;
    if (FTips.isEmpty()) return Hide();
    // The same index may now stand for another tip, so it is reset to make GoTo draw.
    FIndex = -1;
    GoTo(FTips.size() - 1);
}

// Some levels bring presents, which come first.
void TProcessorPopTips::OnCheckLevelUp() {
    if (!IsAmongLevels(CONST_POPTIPS::CONFIG_LevelSpree)) OnCheckAddFriends();
}

void TProcessorPopTips::OnCheckAddFriends() {
    // The same number names both the list of levels and the row of the tip.
    if (IsAmongLevels(CONST_POPTIPS::CONFIG_AddFriend)) AddPopTips(CONST_POPTIPS::CONFIG_AddFriend);
}
