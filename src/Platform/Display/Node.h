#pragma once

#include "Platform/Display/Events.h"
#include "Platform/Display/Filters.h"

#include <QRectF>
#include <QTransform>

#include <span>

class DisplayContainer;
class Stage;
struct ContextMenu;

// The base of everything in the display tree.
class DisplayNode : public EventTarget {
public:
    // Place and size in the parent's space. Components replace these and answer whole numbers.
    virtual double X() const { return FX; }
    virtual double Y() const { return FY; }
    virtual void SetX(double x);
    virtual void SetY(double y);
    virtual double Width() const; // the size drawn, right at once
    virtual double Height() const;
    virtual void SetWidth(double width); // scales the content
    virtual void SetHeight(double height);
    virtual bool Visible() const { return FVisible; }
    virtual void SetVisible(bool visible);
    void Move(double x, double y) {
        SetX(x);
        SetY(y);
    }

    double ScaleX() const { return FScaleX; } // negative: mirrored about the node's own origin
    double ScaleY() const { return FScaleY; }
    void SetScaleX(double scale);
    void SetScaleY(double scale);
    double Rotation() const { return FRotation; } // degrees, read back from -180 to 180
    void SetRotation(double degrees);
    double Alpha() const { return FAlpha; }
    void SetAlpha(double alpha);
    const QString& Name() const { return FName; }
    void SetName(const QString& name) { FName = name; }

    // Tree.
    DisplayContainer* Parent() const { return FParent; }
    virtual Stage* GetStage() const; // none while off it
    void RemoveFromParent();
    bool IsInside(const DisplayNode* ancestor) const; // also when it is the ancestor itself

    // Spaces.
    // From the node's own coordinates to its parent's, or to where the parent's matrix leads.
    QTransform Matrix(const QTransform& parent = {}) const;
    QTransform ToStageMatrix() const;
    QPointF ToStage(QPointF own) const { return ToStageMatrix().map(own); }
    QPointF FromStage(QPointF stage) const;
    QPointF PointerPosition() const; // in the node's own coordinates
    QRectF OwnBounds() const;        // the nominal size where there is one, else what is drawn
    QRectF BoundsIn(const DisplayNode* space) const;
    bool Overlaps(const DisplayNode* other) const;
    // Whether a point of the stage lies in the bounds, or on the drawn shape.
    bool HitTest(QPointF stage, bool byShape = false) const;
    // An exported class may carry its size, so that hidden or moving children don't shift what is centred by it.
    void SetNominalBounds(const QRectF& bounds);

    // Pointer and keyboard, all separate.
    bool TakesPointer() const { return FTakesPointer; }
    void SetTakesPointer(bool takes) { FTakesPointer = takes; }
    bool HandCursor() const { return FHandCursor; } // shown in button mode
    void SetHandCursor(bool hand) { FHandCursor = hand; }
    bool ButtonMode() const { return FButtonMode; } // screens read it as "enabled"
    void SetButtonMode(bool button) { FButtonMode = button; }
    // A click while it is in button mode: a disabled button keeps silent.
    template <auto Method, class T> void OnPress(T* owner) {
        AddListener(Pointer::Click, MethodId<Method>, owner, {}, [this, owner](Event& event) {
            if (FButtonMode) Call<Method>(owner, event);
        });
    }
    bool TakesFocus() const { return FTakesFocus; }
    void SetTakesFocus(bool takes) { FTakesFocus = takes; }
    // The pointer carries the node until it is let go, by the place where it was taken or by its centre.
    void StartDrag(bool lockCentre = false, const QRectF& limits = {});
    void StopDrag();
    void SetContextMenu(Ref<ContextMenu> menu) { FContextMenu = std::move(menu); }
    const Ref<ContextMenu>& GetContextMenu() const { return FContextMenu; }

    // Looks.
    const FilterList& Filters() const { return FFilters; }
    void SetFilters(FilterList filters); // replaced as a whole
    const ColorTransform& GetColorTransform() const { return FColorTransform; }
    void SetColorTransform(const ColorTransform& transform);
    DisplayNode* Mask() const { return FMask.Get(); }
    void SetMask(DisplayNode* mask); // clips by shape, not by alpha; the mask itself is not painted
    bool IsMask() const { return FMaskUsers > 0; }
    bool CachedAsPicture() const { return FCachedAsPicture; } // a hint
    void SetCachedAsPicture(bool cached);
    const QRectF& ScrollRect() const { return FScrollRect; } // empty: none
    void SetScrollRect(const QRectF& rect);

    // For painters and containers.
    //
    // What is drawn, without the children's filters, in own coordinates.
    virtual QRectF ContentBounds() const { return {}; }
    // Whether a point in own coordinates lies on something drawn. Alpha does not matter.
    virtual bool ContentContains(QPointF own) const { return ContentBounds().contains(own); }
    // Paints only what is this node's own, in own coordinates; the painter does the rest. It keeps the outcome, and
    // asks again when the look is another. Several threads paint: it changes nothing, and copies no Ref.
    virtual void PaintContent(QPainter&) const {}
    virtual QRectF PaintedBounds() const { return ContentBounds(); } // by PaintContent
    virtual quint64 ContentLook() const;                             // Look.h; 0: nothing of its own
    virtual const QImage* ContentPicture() const { return nullptr; } // when that is all there is to paint
    virtual std::span<const Ref<DisplayNode>> PaintedChildren() const { return {}; } // above its own content
    // A picture or shape that is part of its parent's surface: the parent gets its pointer events.
    virtual bool PartOfParent() const { return false; }
    // The topmost node under a point of the parent's space that takes the pointer.
    // `surface` says that the point lies on this node's own surface.
    virtual DisplayNode* PointerTarget(QPointF parent, bool& surface);
    bool ClipsAway(QPointF own) const; // by mask or scroll rectangle
    // Whether it shows at all: visible, and on a frame of its clip that has it.
    bool Shows() const { return Visible() && FOnFrame && !IsMask(); }
    bool OnFrame() const { return FOnFrame; }
    // Grows whenever the look of this node's content changes, its descendants included; not when it only moves.
    quint64 Revision() const { return FRevision; }
    static quint64 NextRevision(); // everything painted up to here is older than any later change

protected:
    DisplayNode();
    ~DisplayNode() override;
    void OnDiscard() override; // leaves its parent
    EventTarget* EventParent() const override;

    void ContentChanged();                          // the look of this node's own content
    void PlacementChanged();                        // where and how the content is shown
    virtual void SetOnStage(Stage* stage, bool on); // raises the events of the whole subtree

private:
    friend class DisplayContainer;
    friend class TimelineClip;

    double FX = 0, FY = 0, FScaleX = 1, FScaleY = 1, FRotation = 0, FAlpha = 1;
    DisplayContainer* FParent = nullptr;
    QString FName;
    QRectF FNominal, FScrollRect;
    FilterList FFilters;
    ColorTransform FColorTransform;
    Weak<DisplayNode> FMask;
    Ref<ContextMenu> FContextMenu;
    quint64 FRevision;
    int FMaskUsers = 0;
    bool FVisible = true, FOnFrame = true, FMovedByCode = false;
    bool FTakesPointer = true, FHandCursor = true, FButtonMode = false, FTakesFocus = false, FCachedAsPicture = false;
};

struct ContextMenu : Object {
    struct Item {
        QString Caption;
        bool Enabled = true;
        bool SeparatorBefore = false;
        std::function<void()> OnSelect;
    };
    QList<Item> Items;
    std::function<void()> OnOpen; // before it shows: items may be changed
};
