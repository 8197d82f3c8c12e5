#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"

// A figure that moves: a model texture, with the wing behind it and the jade before it. While its texture is still to
// come it is a shadow.
class TUI : public TUIComponent {
public:
    enum : qint32 {
        STATE_READY = -1,  // nothing to show
        STATE_LOADING = 0, // waits for its texture
        STATE_RUNING = 1,
    };

    void Construct(TUIComponent* parent);

    virtual void Update(); // one step of its animation

    bool ChangeTextureID(quint32 texture); // false: it is still to come
    void ChangeRoleState(qint32 state);    // INDEX_*, the sequence that it plays
    void ChangeScaleX(qint32 scale) { FBitmap->SetScaleX(scale); }
    void Reload() { ChangeTextureID(FTextrueID); } // after its texture was released
    virtual void Release();                        // empty, to be used again

    quint32 TextrueID() const { return FTextrueID; }
    void SetTextrueID(quint32 texture) { FTextrueID = texture; } // not shown yet
    qint32 CurrentState() const { return FCurrentState; }
    qint32 RoleState() const { return FRoleState; }
    const Ref<TAnimationFrame>& CurrentFrame() const { return FCurrentFrame; }
    void SetModuleId(quint32 module) { FModuleId = module; } // with which its textures go
    std::function<void()> OnLoadResourceOver;

    quint32 TransformID = 0; // its wing; 0: none
    quint32 HideWing = 0;    // TWing::HIDEWING_*
    quint32 JadeID = 0;      // its special jade; 0: none
    Ref<DisplayContainer> WingSprite, JadeSprite;
    Ref<BitmapNode> WingBitMap, JadeBitmap;

protected:
    virtual qint32 FrameTime() const; // how far it moves on in one frame, in milliseconds
    bool Moves() const;               // it runs or flies
    Ref<TAnimationSequence> FCurrentSequence;
    Ref<TAnimationFrame> FCurrentFrame;
    quint32 FModuleId = 0;
    qint32 FDirection = 1;
    qint32 FPivotXStore = 0; // with its feet there, what it wears stays where it is

private:
    bool UpdateModelTexture();
    void UpdateModelFrame();
    void InitBlackMan();
    void ChangeModelSequenceByRoleState();
    void UpdateWingEffect();
    void UpdateSpecialJadeEffect();
    void Decorate(BitmapNode* bitmap, qint32 type, quint32 module, quint32 texture, qint32 sequence, QPoint place);

    qint32 FCurrentState = STATE_READY, FRoleState = 0, FTick = 0;
    quint32 FTextrueID = 0;
    Ref<TTexture> FTexture;
    Ref<BitmapNode> FBitmap;
    struct {
        quint32 Key = 0; // the wing
        Value Offsets;   // by the figure's texture
    } FWingOffsets;
};
