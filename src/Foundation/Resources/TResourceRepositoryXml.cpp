/*
 * Fetches XML documents and keeps them as raw bytes, after one full read that shows whether they
 * are well-formed.
 */
#include "Foundation/Resources/TResourceRepositoryXml.h"

#include <QXmlStreamReader>

namespace {
class TResourceUnstreamizerXml : public TResourceUnstreamizer {
protected:
    void UnstreamizationPerform(ByteBuffer& stream, TResource& resource, void*) override {
        QXmlStreamReader reader(stream.Bytes());
        while (!reader.atEnd()) reader.readNext();
        // Thrown before SetContent and the notification, so a broken document is never delivered
        // and the loader takes it as failed.
        if (reader.hasError()) throw Failure(reader.errorString());
        static_cast<TXml&>(resource).SetContent(stream.Bytes());
        ResourceNotifyUnstreamized(&resource);
    }
};
} // namespace

void TResourceRepositoryXml::ConstructLoaders() {
    ConstructLoadersOf<TResourceLoaderOf<TXml, TResourceUnstreamizerXml>>(u".bin"_s);
}

Ptr<TXml> TResourceRepositoryXml::GetXMLByIdentifier(quint32 identifier) const {
    return static_cast<TXml*>(FResources.GetEntityByIdentifier(identifier).Get());
}
