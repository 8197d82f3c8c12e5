/*
 * Turns each downloaded file into a Module in SModules; the TResource itself gets no content and
 * only stands for the identifier.
 */
#include "Foundation/Resources/TResourceRepositorySwf.h"

#include "Platform/Display/Module.h"

namespace {
class TResourceUnstreamizerSwf : public TResourceUnstreamizer {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TResource& resource, void*) override {
        SModules->Add(Create<Module>(stream.Bytes()));
        // After Add, so that listeners find the module; without this call the loader would count a
        // failure.
        ResourceNotifyUnstreamized(&resource);
    }
};
} // namespace

void TResourceRepositorySwf::ConstructLoaders() {
    ConstructLoadersOf<TResourceLoaderOf<TResource, TResourceUnstreamizerSwf>>(Module::Suffix);
}
