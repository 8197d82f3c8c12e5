#pragma once

#include "Platform/Display/Container.h"

// An open context menu: on the stage above all else, until something is chosen or the pointer goes down elsewhere.
class MenuPanel : public DisplayContainer {
public:
    // For the node under this point: its own menu or that of the nearest node around it, else the first that stands
    // on the stage itself. None when there is none.
    static Ref<MenuPanel> Open(Stage& stage, QPointF at);

    void Construct(Ref<ContextMenu> menu);
    void Close() { Discard(); }

private:
    void ItemOnClick(Event& event);

    Ref<ContextMenu> FMenu;
    Ref<DisplayContainer> FRows;
};
