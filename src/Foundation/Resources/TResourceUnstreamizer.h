#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Foundation/Streamization/TUnstreamizer.h"

// Turns a downloaded file into a resource, or into several. An error that it raises says that the file is broken; the
// loader then makes a new one for the next file.
class TResourceUnstreamizer : public TUnstreamizer<TResource> {
public:
    std::function<void(TResourceUnstreamizer* sender, TResource* resource)> OnResourceUnstreamized;

    // Work may be left when Unstreamize returns. Process then does the next piece of it, once a frame; the stream and
    // the target stay until the end.
    virtual bool Unstreamizing() const { return false; }
    virtual void Process() {}

protected:
    void ResourceNotifyUnstreamized(TResource* resource) {
        if (OnResourceUnstreamized) OnResourceUnstreamized(this, resource);
    }
};
