#pragma once

#include "Foundation/UI/TUIComponent.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Platform/Clock.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"

// What the effect engine keeps. Only its own sources use this.

// An animation: what it is, and how far it has come.
struct TEffectTime {
    quint32 Id = 0;
    Ptr<TSkillEffectConfig> Row; // none: 70 milliseconds a frame, as many as there are pictures
    qint32 Frame = -1;           // the one that shows
    qint32 Tick = 0;             // milliseconds

    void Begin(quint32 id) {
        Id = id;
        Row = FindRow<TSkillEffectConfig>(id);
    }
    bool Loops() const { return Row && Row->Timing > 1; }
    qint32 PivotX() const { return Row ? Row->PivotX : 0; }
    qint32 PivotY() const { return Row ? Row->PivotY : 0; }
    qint32 FrameAt(quint32 milliseconds) const; // FRAME_End once it is over
    bool NextFrame();                           // whether another one is due than the one that shows
    void Go(const DisplayNode* container);
};

struct TRoleEffect : Object {
    Weak<DisplayContainer> Container;
    TEffectTime Time;
    TEffectSetup Setup;
    BitmapNode* Bitmap = nullptr;
    qint32 MoveX = 0, MoveY = 0;
    bool Ended = false;
};

struct TPublicEffect : Object {
    Weak<DisplayContainer> Container;
    TEffectTime Time;
    double PointX = 0, PointY = 0;
    std::function<void()> OnEnd;
    BitmapNode* Bitmap = nullptr;
    bool Ended = false;
};

// Links from fighter to fighter: link k strikes fighter k + 1, which has result k.
struct TChainEffect : Object {
    struct TLink {
        Ref<DisplayContainer> Holder;
        BitmapNode* Bitmap;
        qint32 Tick = 0;
    };
    Weak<DisplayContainer> Container; // the field
    TEffectTime Time;                 // of all its links, which have ticks of their own
    QList<TLink> Links;
    quint32 Sound = 0, HitEffect = 0;
    Battle::TRoles Targets;
    TTargetInfos Results;
    Battle::TTextFunction TextFunction;
    qint32 ShowIndex = -1, IndexTick = 350;
    bool Ended = false;
};

struct TEffects {
    // Those that run, in the order in which they were started. A step goes through those that were there at its
    // beginning, and passes over what has ended meanwhile.
    QList<Ref<TRoleEffect>> FRoleVect;
    QList<Ref<TPublicEffect>> FPublicEffectVect;
    QList<Ref<TChainEffect>> FRoleSpecialChainVect;

    // One picture for each frame, shared by all that show it. None: there is no such frame.
    Ref<Picture> QuadroDoEfeito(quint32 effect, qint32 frame);
    QHash<std::pair<quint32, qint32>, Ref<Picture>> FQuadrosNoRuffle;

    void End(TRoleEffect* effect);
    void End(TPublicEffect* effect);
    void End(TChainEffect* effect);

    // The announcement of a skill, made when it is first needed.
    BitmapNode *FBigBlackLine = nullptr, *FBigBmp = nullptr;
    Ref<DisplayContainer> FText;
    TextField* FTextEffect = nullptr;

    struct TShaking {
        Weak<DisplayNode> Node;
        double X, Y; // where it rests
    };
    QList<TShaking> FSharkDict;
    Clock::Handle FlickerTimerId = 0;
};
inline constexpr Single<TEffects> SEffects;
