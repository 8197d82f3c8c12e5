#pragma once

#include "Processors/Game/Lobby/Common/Previews/TWindowPreview.h"

// A title: what it is called, and where it comes from.
class TProcessorWindowTitleDescNew : public TWindowPreview {
public:
    void Construct(TUIComponent* parent) { TWindowPreview::Construct(parent, u"MC_TitlePreview"_s); }
    void UpdateUI(quint32 title); // a row of TTitleConfig
};
