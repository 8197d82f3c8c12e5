/*
 * Holds the bytes of a document as they were downloaded; nothing here parses them, so users of
 * Content do that themselves.
 */
#pragma once

#include "Foundation/Resources/TResourceRepository.h"

class TXml : public TResource {
public:
    const QByteArray& Content() const { return FContent; }
    void SetContent(const QByteArray& content) { FContent = content; }

private:
    QByteArray FContent;
};

// XML documents.
class TResourceRepositoryXml : public TResourceRepository {
public:
    Ptr<TXml> GetXMLByIdentifier(quint32 identifier) const;

protected:
    void ConstructLoaders() override;
};
