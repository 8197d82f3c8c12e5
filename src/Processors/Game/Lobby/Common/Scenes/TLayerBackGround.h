#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"
#include "Processors/TProcessorGame.h"

// The ground of a walkable scene: a picture that may be wider than the stage, and follows somebody. The further
// sequences of its texture are what moves there: smoke, a lantern, birds. What lies on it (the layers of the figures)
// stays in place, and shows its own things by their points on the map.
class TLayerBackGround : public TProcessorGame {
public:
    enum : qint32 { LOADTYPE_Primary = 0, LOADTYPE_Secondary = 1 };
    // Where feet can stand.
    static constexpr qint32 GROUND_Top = 420, GROUND_Bottom = 590, GROUND_Edge = 40;
    static constexpr qint32 EDGE_Snapshot = 12;

    void Construct(TUIComponent* parent, quint32 module);

    void SwitchScene(quint32 scene); // a texture of the lobby
    void Reset();                    // no scene
    void Update();                   // once a frame: the view follows
    void LogicsPerform() override;

    std::function<void(TLayerBackGround*)> OnLoadCompleted;
    void SetLoadType(qint32 type) { FLoadType = type; }
    void SetIsNeedSmallPic(bool small) { FIsNeedSmallPic = small; } // a small picture until the large one is there
    void SetRoleControlWidth(double width) { FRoleControlWidth = width; } // 0: all of the map
    void SetScreenRole(IRole* role);

    quint32 Scene() const { return FScene; }
    double Width() const override { return FWidth; } // of the map
    double Height() const override { return FHeight; }
    QPointF OnGround(QPointF map) const; // the nearest point where somebody can stand
    // What the stage shows of the map, without those who stand on it, and a little more all round: battles shake it.
    Ref<Picture> Snapshot() const;

private:
    void Show(TTexture& texture);
    void ShowMoving(TTexture& texture);
    void Animate();
    Ptr<TTexture> Find(bool small) const;

    quint32 FModule = 0, FScene = 0;
    qint32 FLoadType = LOADTYPE_Primary;
    bool FIsNeedSmallPic = true, FLoading = false;
    double FWidth = 0, FHeight = 0, FRoleControlWidth = 0;
    Ref<BitmapNode> FPicture;
    struct TMoving {
        Ref<BitmapNode> Node;
        Ref<TAnimationSequence> Sequence;
    };
    Ref<DisplayContainer> FMovingLayer;
    QList<TMoving> FMoving;
    Weak<TUIComponent> FScreenRoleFigure;
    IRole* FScreenRole = nullptr; // good as long as its figure is there
};
