/*
 * Covers the screen with a picture and a progress panel while a battle loads. The resource steps
 * load the panel's skin and a first background and put them together; StartLoading and EndLoading
 * then show and hide the whole. In between, LogicsPerform counts the progress and reports when
 * nothing is left to load. FCurTextureId names the picture asked for last, which is shown at a
 * later start.
 */
#include "Processors/Game/Battle/TProcessorBattleLoading.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Resources/Strings/STRING_LOBBY.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

namespace {
Ptr<TTexture> Background(quint32 texture) { return SResourcesCore->TexturesLobby()->GetTextureByIdentifier(texture); }
} // namespace

void TProcessorBattleLoading::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FBackground = Create<TUIImage>(this);
    SetVisible(false);
}

void TProcessorBattleLoading::LoadNextBackground() {
    // Each draw is independent, so the same index can come up twice in a row.
    const int index = Random::Below(int(STRING_LOBBY::RESOURCESID_Textures_BattleLoadingBackgroudVec.Count()));
    FCurTextureId = quint32(CONST_PLATE::GetBattleLoadingID(index, SParametersCore->AgentID()));
    SResourcesCore->TexturesLobby()->LoadPrimary(FCurTextureId);
}

void TProcessorBattleLoading::ShowBackground(Ptr<TTexture> texture) {
    const auto sequence = texture ? texture->GetAnimationSequenceByIndex(0) : nullptr;
    // A texture without a first frame is ignored, and the background keeps the picture it has.
    if (!sequence || !sequence->GetAnimationFrameByTick(0)) return;
    FBackground->SetSequence(sequence);
    // Centred only after the sequence is set, as the size comes from it. A picture 200 wider than
    // the stage goes to x = -100 and loses the same on both sides.
    FBackground->Move((STAGE_Width - FBackground->Width()) / 2, (STAGE_Height - FBackground->Height()) / 2);
}

void TProcessorBattleLoading::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfVital()->LoadPrimary(RESOURCESID_SwfVital_Loading);
    LoadNextBackground();
    TProcessor::ResourcesPerform_UIRequest();
}

void TProcessorBattleLoading::ResourcesPerform_UIWait() {
    // The base step is held back while anything is still loading, because the dispatch needs both
    // the skin and the background.
    if (!SResourcesCore->Loading()) TProcessor::ResourcesPerform_UIWait();
}

void TProcessorBattleLoading::ResourcesPerform_UIDispatch() {
    ShowBackground(Background(FCurTextureId));
    FSkin = dynamic_cast<DisplayContainer*>(
        TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading).Get());
    AddChild(FSkin);
    FSkin->Move((STAGE_Width - FSkin->Width()) / 2 + 150, (STAGE_Height - FSkin->Height()) / 2 + 260);

    const Skin skin(FSkin, this);
    FPanel.SetSkin(skin);
    FPanel.Reset();
    skin.Clip(RESOURCE_Link_MC_Head)->SetVisible(false);
    skin.In(RESOURCE_Link_MC_LoadingSmallPanel).Clip(RESOURCE_Link_MC_Fading)->SetVisible(false);
    TProcessor::ResourcesPerform_UIDispatch();
}

void TProcessorBattleLoading::StartLoading() {
    // The panel and background are prepared before the screen becomes visible, and FStartLoading
    // is set last, as LogicsPerform does its work only with both.
    FPanel.Play(true);
    FPanel.ShowTip();
    TurnBackground();
    SetVisible(true);
    FStartLoading = true;
}

void TProcessorBattleLoading::EndLoading() {
    FPanel.Play(false);
    SLoaderProgress->Clear();
    FPanel.Reset();
    SetVisible(false);
    FStartLoading = false;
}

// Each start shows the background that the one before it has loaded, and loads one for the next.
void TProcessorBattleLoading::TurnBackground() {
    // With FIsRandom set, the picture loaded ahead is dropped once for a new draw. If the texture
    // isn't to be had yet, the old picture stays and the same identifier is tried at the next
    // start.
    if (std::exchange(FIsRandom, false)) LoadNextBackground();
    if (const auto next = Background(FCurTextureId)) {
        ShowBackground(next);
        LoadNextBackground();
    }
}

void TProcessorBattleLoading::LogicsPerform() {
    TProcessor::LogicsPerform();
    if (!Visible() || !FStartLoading) return;
    FPanel.Count(STRING_LOADING::STRING_ModuleLoad);
    // Nothing here remembers that the callback was called: it comes again with each pass until
    // EndLoading hides the screen.
    if (!ResourcesLoading() && OnLoadingCompleted) OnLoadingCompleted(this);
}

void TProcessorBattleLoading::Dispose() {
    FPanel.Release();
    FBackground->Dispose();
    // The skin exists only after the dispatch, so it may still be null here.
    if (FSkin) FSkin->RemoveFromParent();
    FSkin = nullptr;
    TProcessor::Dispose();
}
