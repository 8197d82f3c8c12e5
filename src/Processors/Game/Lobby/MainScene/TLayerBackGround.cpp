/*
 * Shows the background of a scene and scrolls it so that one role stays in the middle where the
 * edges allow. SwitchScene only notes the number; LogicsPerform then looks for the picture on each
 * pass until it is there, and may put up a small preview meanwhile. Show scales the picture to the
 * stage, and Update turns the role's map position into the scroll offset, shared with others
 * through SLogicsCore.
 */
#include "Processors/Game/Lobby/MainScene/TLayerBackGround.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <QPainter>

void TLayerBackGround::Construct(TUIComponent* parent, quint32 module) {
    TProcessorGame::Construct(parent);
    FModule = module;
    FPicture = Create<BitmapNode>();
    AddChildAt(FPicture, 0);
}

void TLayerBackGround::SwitchScene(quint32 scene) {
    // Asking again for the current scene keeps its picture and does not lead to a second
    // OnLoadCompleted.
    if (scene == FScene) return;
    Reset();
    FScene = scene;
    // Scene 0 means no scene: the layer stays cleared and nothing is looked for.
    FLoading = scene != 0;
}

void TLayerBackGround::Reset() {
    FScene = 0;
    FLoading = false;
    FWidth = FHeight = 0;
    FPicture->SetPicture(nullptr);
    SLogicsCore->SetScreenMapX(0);
}

// Yields null while the texture is not there and asks the repository to load it on every such
// call. Previews always go through LoadSecondary; the full picture uses LoadPrimary only with
// LOADTYPE_Primary.
Ptr<TAnimationFrame> TLayerBackGround::Find(bool small) const {
    const auto repository = small ? SResourcesCore->TexturesPreview() : SResourcesCore->TexturesLobby();
    const auto texture = repository->GetTextureByIdentifier(FScene);
    if (!texture && !small && FLoadType == LOADTYPE_Primary) repository->LoadPrimary(FScene, FModule);
    else if (!texture) repository->LoadSecondary(FScene, FModule);
    const auto sequence = texture ? texture->GetAnimationSequenceByIndex(0) : nullptr;
    return sequence ? sequence->GetAnimationFrameByIndex(0) : nullptr;
}

void TLayerBackGround::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (!FLoading) return;
    if (const auto frame = Find(false)) {
        FLoading = false;
        Show(*frame);
        if (OnLoadCompleted) OnLoadCompleted(this);
    } else if (FIsNeedSmallPic && !FPicture->GetPicture()) {
        // FLoading stays true here, so the full picture still replaces the preview later, and
        // OnLoadCompleted waits for it.
        if (const auto small = Find(true)) Show(*small);
    }
}

// Every scene is as high as the stage, whatever the size of its picture.
void TLayerBackGround::Show(TAnimationFrame& frame) {
    FPicture->SetPicture(frame.Surface());
    FHeight = CONST_COMMON::STAGE_Height;
    // If the stage were 600 high, a picture of 2000 by 300 would get scale 2 and FWidth 4000.
    const double scale = FHeight / frame.Bounds().Height();
    FWidth = frame.Bounds().Width() * scale;
    FPicture->SetScaleX(scale);
    FPicture->SetScaleY(scale);
    Update();
}

void TLayerBackGround::SetScreenRole(IRole* role) {
    FScreenRole = role;
    // Null if the role is no TUIComponent; Update then leaves the scroll offset alone.
    FScreenRoleFigure = dynamic_cast<TUIComponent*>(role);
}

void TLayerBackGround::Update() {
    if (!FScreenRoleFigure) return;
    // Never below 0, because std::clamp needs its upper bound at or above the lower one; a picture
    // narrower than the stage thus stays at the left. With a stage 1000 wide, a picture of 3000
    // and the role at 2800, 2300 is cut to 2000.
    const double last = std::max(0.0, FWidth - CONST_COMMON::STAGE_Width);
    const double x = std::floor(std::clamp(FScreenRole->MapX() - CONST_COMMON::STAGE_Width / 2, 0.0, last));
    SLogicsCore->SetScreenMapX(x);
    FPicture->SetX(-x);
}

QPointF TLayerBackGround::OnGround(QPointF map) const {
    // A non-zero FRoleControlWidth takes the place of the picture's width. The stage width is the
    // least, which also leaves room to walk before a picture has set FWidth.
    const double width =
        std::max<double>(FRoleControlWidth != 0 ? FRoleControlWidth : FWidth, CONST_COMMON::STAGE_Width);
    return {std::clamp<double>(map.x(), GROUND_Edge, width - GROUND_Edge),
            std::clamp<double>(map.y(), GROUND_Top, GROUND_Bottom)};
}

Ref<Picture> TLayerBackGround::Snapshot() const {
    QImage view(CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height, QImage::Format_RGB32);
    view.fill(Qt::white);
    // The picture's X is the negative scroll offset, so the view holds just the part on screen.
    // Without a picture it stays white.
    if (const auto& map = FPicture->GetPicture())
        QPainter(&view).drawImage(QRectF(FPicture->X(), 0, FWidth, FHeight), map->Image());
    return Create<Picture>(view);
}
