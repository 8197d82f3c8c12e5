#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Platform/Display/Container.h"

class TUICore;

// The base of everything that the client shows: the root, every processor and through it every screen, and the plain
// components of the screens. It is a node of the display tree and, beside that, of the component tree, in which it
// passes notifications down and keeps its effective enabled and visible state. It never changes its component parent.
class TUIComponent : public DisplayContainer {
public:
    enum : quint32 {
        NOTIFICATIONID_Add = 0,
        NOTIFICATIONID_Remove = 1,
        NOTIFICATIONID_Show = 2,
        NOTIFICATIONID_Hide = 3,
        NOTIFICATIONID_Enable = 4,
        NOTIFICATIONID_Disable = 5,
        NOTIFICATIONID_DragQuery = 6,
        NOTIFICATIONID_DragDrop = 7,
        NOTIFICATIONMASK_Parent = 0x80000000,     // it comes from an ancestor
        NOTIFICATIONMASK_Singlecast = 0x40000000, // it is not passed to the children
        NOTIFICATIONMASK_Identifier = 0x0000FFFF,
        NOTIFICATION_DragQuery = NOTIFICATIONID_DragQuery | NOTIFICATIONMASK_Singlecast,
        NOTIFICATION_DragDrop = NOTIFICATIONID_DragDrop | NOTIFICATIONMASK_Singlecast,
    };

    // Joins the parent's components and lies on top of its display children; only the root has no parent.
    void Construct(TUIComponent* parent);

    TUIComponent* Parent() const { return FParent; }
    DisplayContainer* DisplayParent() const { return DisplayContainer::Parent(); }
    const std::vector<Ref<TUIComponent>>& Components() const { return FComponents; }
    bool IsParentOf(const TUIComponent* component) const; // a proper ancestor
    TUICore* UICore() const { return FUICore; }

    // Whole numbers. Setting one also notes it in the client bounds.
    double X() const override;
    double Y() const override;
    double Width() const override;
    double Height() const override;
    void SetX(double x) override;
    void SetY(double y) override;
    void SetWidth(double width) override;
    void SetHeight(double height) override;
    const TCoordinate& Position() const { return FBoundsClient; } // of the client bounds
    void BoundsClientSet(qint32 x, qint32 y, qint32 width, qint32 height) { FBoundsClient = {x, y, width, height}; }
    void BoundsClientAssign(const TBounds& bounds) { FBoundsClient = bounds; }

    void SetVisible(bool visible) override;
    virtual bool Enabled() const { return FEnabled; }
    virtual void SetEnabled(bool enabled);
    bool BacktrackedEnabled() const { return FBacktrackedEnabled; } // with every ancestor's
    bool BacktrackedVisible() const;                                // with all that it is part of

    // The cursor while this component holds the mouse capture, and the component under which it is drawn.
    virtual quint32 Cursor() const;
    virtual TUIComponent* CursorDisplayObject() const { return nullptr; }
    qint32 Tag() const { return FTag; }
    void SetTag(qint32 tag) { FTag = tag; }

    void ComponentsProcess(); // the layout step of this component and its direct children
    virtual void ProcessorResize() {}
    virtual void Dispose() {} // lets go of what it holds; it can be used again afterwards

    void NotificationProcess(quint32 notification);
    void ComponentRemove(TUIComponent* component);

protected:
    void OnDiscard() override;

    virtual void BacktrackCores();
    virtual void RevokeCores();
    virtual void BacktrackEnabled();
    virtual void RevokeInteraction(); // gives up the mouse capture
    virtual bool CoordinateHitTest(const TCoordinate& point) const;

    void NotificationPerform(quint32 notification);
    virtual void NotificationPerform_Add();
    virtual void NotificationPerform_Remove();
    virtual void NotificationPerform_Show() {}
    virtual void NotificationPerform_Hide();
    virtual void NotificationPerform_Enable();
    virtual void NotificationPerform_Disable();
    virtual void NotificationPerform_DragQuery() {}
    virtual void NotificationPerform_DragDrop() {}

    TUICore* FUICore = nullptr;
    TBounds FBoundsScreen; // in stage coordinates; kept by components that lay themselves out
    TBounds FBoundsClient;
    bool FBacktrackedEnabled = false;

private:
    void NotificationTraverse(quint32 notification);

    TUIComponent* FParent = nullptr;
    std::vector<Ref<TUIComponent>> FComponents; // a slot is empty while its removal waits for a walk to end
    bool FComponentsTraversing = false;
    bool FEnabled = false;
    qint32 FTag = 0;
};
