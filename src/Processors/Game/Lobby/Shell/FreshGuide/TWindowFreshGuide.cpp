/*
 * Builds the guide's dialogs: a clip in the middle of the stage with a picture in it. Construct
 * keeps the clip's class and the picture's ID, the request loads both, and the dispatch puts them
 * together and hands the skin to the derived class through SkinDispatch. An answer ends in
 * Answered, which closes the dialog and tells its owner. The welcome dialog is the plainest use of
 * it: one text and one button.
 */
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFreshGuide.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_FRESHGUIDE.h"

using namespace CONST_COMMON;
using namespace CONST_FRESHGUIDE;

void TWindowFreshGuide::Construct(TUIComponent* parent, const QString& looks, quint32 picture) {
    TProcessorLobbyWindow::Construct(parent);
    FLooks = looks;
    FPictureID = picture;
}

void TWindowFreshGuide::RequestLooks() {
    // Dialogs and arrows share one module, so a known arrow class means that it needn't be loaded
    // again.
    if (!TUtilityReflection::GetClass(u"MC_GuideArrow"_s))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(0x07000000 + CONST_MODULES::MODULE_FreshGuide);
}

void TWindowFreshGuide::ResourcesPerform_UIRequest() {
    RequestLooks();
    SResourcesCore->TexturesLobby()->LoadPrimary(FPictureID);
    TProcessorLobbyWindow::ResourcesPerform_UIRequest();
}

void TWindowFreshGuide::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(FLooks);
    if (FClip) FClip->RemoveFromParent(); // it was loaded before
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    // Whole pixels: 301 left over puts the clip at 150, not 150.5.
    FClip->Move(std::floor((STAGE_Width - FClip->Width()) / 2), std::floor((STAGE_Height - FClip->Height()) / 2));
    AddChild(FClip);
    const Skin skin(FClip, this);
    // Without its texture the dialog still works, only with no picture.
    if (const auto texture = SResourcesCore->TexturesLobby()->GetTextureByIdentifier(FPictureID)) {
        const auto image = Create<TUIImage>(this);
        image->SetSequence(texture->GetAnimationSequenceByIndex(0));
        auto& place = skin.Part<DisplayContainer>(u"MC_Picture"_s);
        place.AddChild(image);
        // The picture takes no clicks from what lies under it.
        place.SetTakesPointer(false);
        place.SetChildrenTakePointer(false);
    }
    SkinDispatch(skin);
    TProcessorLobbyWindow::ResourcesPerform_UIDispatch();
}

void TWindowFreshGuide::Answered() {
    SetVisible(false);
    // Hidden before the call, so the owner finds the dialog closed already. Having no owner is
    // allowed.
    if (OnClickBtn) OnClickBtn(this);
}

void TWindowWelcome::Construct(TUIComponent* parent) {
    TWindowFreshGuide::Construct(parent, u"MC_Welcome"_s,
                                 quint32(CONST_PLATE::GetWelcomeID(SParametersCore->AgentID())));
}

void TWindowWelcome::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Welcome"_s)->SetText(STRING_FRESHGUIDE::FORMAT_Welcome.Arg(SLogicsCore->Character()->NickName));
    skin.Button<&TWindowWelcome::ButtonOnStart>(u"Btn_Start"_s, FStart);
}

void TWindowWelcome::ButtonOnStart() {
    // Closes before the guide goes on, so the next step doesn't begin under this window.
    Answered();
    TutorialNextStep(TUTORIAL_Welcomed);
}
