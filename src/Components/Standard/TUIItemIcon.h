#pragma once

#include "Foundation/UI/TUIComponent.h"

class BitmapNode;
class TimelineClip;

// An item's picture, and something that turns while it is on its way.
class TUIItemIcon : public TUIComponent {
public:
    static constexpr qint32 SIZE_Icon = 48;

    void Construct(TUIComponent* owner, quint32 module); // textures that it loads belong to the module
    void Show(quint32 texture);                          // on each frame in which it is seen; 0: nothing

private:
    quint32 FModule = 0;
    BitmapNode* FImage = nullptr;
    TimelineClip* FDefaultIcon = nullptr;
};
