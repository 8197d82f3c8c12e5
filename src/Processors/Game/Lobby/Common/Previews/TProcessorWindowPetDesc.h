#pragma once

#include "Processors/Game/Lobby/Common/Previews/TWindowPreview.h"

// A look at a pet before it is paid for. Windows have it from TPreviews.
class TProcessorWindowPetDesc : public TWindowPreview {
public:
    void Construct(TUIComponent* parent) { TWindowPreview::Construct(parent, u"MC_PetPreview"_s); }
    void SetPetData(quint32 pet); // a row of TPetImage
};
