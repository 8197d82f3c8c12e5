#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessorGame.h"

// An arrow with a message, which points to a place on something else and follows it. While that doesn't show, neither
// does the arrow.
class TUIArrow : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    void SetArrowInfor(DisplayNode* target, const TCoordinate& point, const QString& message); // no target: the stage
    bool PointsDown() const; // to something at the lower edge

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void Place();

    Weak<DisplayNode> FTarget;
    bool FHasTarget = false;
    TCoordinate FPoint;
    QString FMessage;
    enum { SIDE_Right, SIDE_Left, SIDE_Down, SIDE_Up, COUNT_Sides }; // to which it points: a frame each
    Ref<TimelineClip> FClip;
    Ptr<TextField> FTexts[COUNT_Sides];
    double FTextPlaces[COUNT_Sides] = {};
    Ptr<TimelineClip> FArrows[COUNT_Sides];
};
