/*
 * Shows the ground of a scene and scrolls it after one role. SwitchScene only notes which texture
 * is wanted; LogicsPerform asks for it on each pass until it is there, showing a small picture
 * meanwhile if allowed. Show then scales the picture to the height of the stage and so fixes the
 * map's width, which Update and OnGround use as their limit. The scroll offset is shared through
 * SLogicsCore, where other layers can read it.
 */
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <QPainter>

void TLayerBackGround::Construct(TUIComponent* parent, quint32 module) {
    TProcessorGame::Construct(parent);
    FModule = module;
    FPicture = Create<BitmapNode>();
    AddChildAt(FPicture, 0);
    FMovingLayer = Create<DisplayContainer>();
    FMovingLayer->SetTakesPointer(false);
    FMovingLayer->SetChildrenTakePointer(false);
    AddChildAt(FMovingLayer, 1);
}

void TLayerBackGround::SwitchScene(quint32 scene) {
    // The same scene again does nothing, so a fresh load needs Reset() first. Scene 0 clears the
    // ground and loads nothing.
    if (scene == FScene) return;
    Reset();
    FScene = scene;
    FLoading = scene != 0;
}

void TLayerBackGround::Reset() {
    FScene = 0;
    FLoading = false;
    FWidth = FHeight = 0;
    FPicture->SetPicture(nullptr);
    FMoving.clear();
    FMovingLayer->RemoveChildren();
    SLogicsCore->SetScreenMapX(0);
}

Ptr<TTexture> TLayerBackGround::Find(bool small) const {
    const auto repository = small ? SResourcesCore->TexturesPreview() : SResourcesCore->TexturesLobby();
    const auto texture = repository->GetTextureByIdentifier(FScene);
    // A miss also starts the load, so calling this again and again is how loading is polled. The
    // small picture takes the secondary way whatever the load type.
    if (!texture && !small && FLoadType == LOADTYPE_Primary) repository->LoadPrimary(FScene, FModule);
    else if (!texture) repository->LoadSecondary(FScene, FModule);
    return texture;
}

void TLayerBackGround::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    Animate();
    if (!FLoading) return;
    if (const auto texture = Find(false)) {
        // Cleared before the callback runs: if that switches to another scene, the new loading
        // flag is not overwritten.
        FLoading = false;
        Show(*texture);
        ShowMoving(*texture);
        if (OnLoadCompleted) OnLoadCompleted(this);
    } else if (FIsNeedSmallPic && !FPicture->GetPicture()) {
        if (const auto small = Find(true)) Show(*small);
    }
}

// Every scene is as high as the stage, whatever the size of its picture.
void TLayerBackGround::Show(TTexture& texture) {
    const auto sequence = texture.GetAnimationSequenceByIndex(0);
    const auto found = sequence ? sequence->GetAnimationFrameByIndex(0) : nullptr;
    if (!found) return;
    TAnimationFrame& frame = *found;
    FPicture->SetPicture(frame.Surface());
    FHeight = CONST_COMMON::STAGE_Height;
    // A picture half as high as the stage gets scale 2, and its width of 900 becomes a map 1800
    // wide. The moving layer takes the same scale, so its contents stay in texture pixels.
    const double scale = FHeight / frame.Bounds().Height();
    FWidth = frame.Bounds().Width() * scale;
    FPicture->SetScaleX(scale);
    FPicture->SetScaleY(scale);
    FMovingLayer->SetScaleX(scale);
    FMovingLayer->SetScaleY(scale);
    Update();
}

void TLayerBackGround::ShowMoving(TTexture& texture) {
    // Starts at 1, since sequence 0 is the ground itself.
    for (qint32 i = 1; i < texture.Count(); ++i) {
        const auto node = Create<BitmapNode>();
        FMovingLayer->AddChild(node);
        FMoving += {node, texture.GetAnimationSequenceByIndex(i).Get()};
    }
    Animate();
}

void TLayerBackGround::Animate() {
    for (const auto& [node, sequence] : FMoving) {
        const auto frame = sequence->GetAnimationFrameByTick(STimingCore->TickCount());
        // A sequence without a frame for this tick keeps its last picture.
        if (!frame) continue;
        node->SetPicture(frame->Surface());
        node->Move(-frame->Pivot().X(), -frame->Pivot().Y());
    }
}

void TLayerBackGround::SetScreenRole(IRole* role) {
    FScreenRole = role;
    // The weak reference tells when the role is gone, which the plain pointer beside it can't. A
    // role that is no TUIComponent leaves it null, and the view then stays put.
    FScreenRoleFigure = dynamic_cast<TUIComponent*>(role);
}

void TLayerBackGround::Update() {
    if (!FScreenRoleFigure) return;
    // The furthest offset, 0 for a map narrower than the stage. With a stage 1000 wide, a map of
    // 2000 and a role at 1700, centring asks for 1200 and gets 1000. Rounding down keeps the
    // picture on whole pixels.
    const double last = std::max(0.0, FWidth - CONST_COMMON::STAGE_Width);
    const double x = std::floor(std::clamp(FScreenRole->MapX() - CONST_COMMON::STAGE_Width / 2, 0.0, last));
    SLogicsCore->SetScreenMapX(x);
    FPicture->SetX(-x);
    FMovingLayer->SetX(-x);
}

QPointF TLayerBackGround::OnGround(QPointF map) const {
    // At least the stage's width, so that the limits below stay in order even before a map is
    // loaded. The point (10, 700) becomes (40, 590).
    const double width =
        std::max<double>(FRoleControlWidth != 0 ? FRoleControlWidth : FWidth, CONST_COMMON::STAGE_Width);
    return {std::clamp<double>(map.x(), GROUND_Edge, width - GROUND_Edge),
            std::clamp<double>(map.y(), GROUND_Top, GROUND_Bottom)};
}

Ref<Picture> TLayerBackGround::Snapshot() const {
    constexpr int edge = EDGE_Snapshot, width = CONST_COMMON::STAGE_Width, height = CONST_COMMON::STAGE_Height;
    QImage view(width + 2 * edge, height + 2 * edge, QImage::Format_RGB32);
    view.fill(Qt::white);
    const auto& map = FPicture->GetPicture();
    // Without a picture the plain white view is returned.
    if (!map) return Create<Picture>(view);
    QPainter painter(&view);
    painter.translate(edge, edge);
    const QRectF place(FPicture->X(), 0, FWidth, FHeight);
    painter.drawImage(place.adjusted(-edge, -edge, edge, edge), map->Image()); // what shows beyond the map's edges
    painter.drawImage(place, map->Image());
    for (const auto& [node, sequence] : FMoving)
        if (const auto& shown = node->GetPicture())
            painter.drawImage(QPointF(FPicture->X() + node->X(), node->Y()), shown->Image());
    // Ended first, so that nothing is painting on the image when it is handed over.
    painter.end();
    return Create<Picture>(view);
}
