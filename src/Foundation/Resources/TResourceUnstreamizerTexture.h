#pragma once

#include "Foundation/Resources/TPakDecoder.h"
#include "Foundation/Resources/TResourceUnstreamizerAsynchronous.h"

#include <future>

// Reads texture files (ContentFiles.h): one small image each pass, or up to four large ones at once. The texture keeps
// the identifier that it was asked for, whatever the file says.
class TResourceUnstreamizerTexture : public TResourceUnstreamizerAsynchronous {
protected:
    qint32 StatePerform(qint32 state, ByteBuffer& stream, TResource& resource) override;

private:
    enum : qint32 {
        UNSTREAMIZATIONSTATE_Properties = UNSTREAMIZATIONSTATE_First,
        UNSTREAMIZATIONSTATE_SurfaceLoad,
        UNSTREAMIZATIONSTATE_Traversal,
    };
    qint32 StatePerform_Properties(ByteBuffer& stream);
    qint32 StatePerform_SurfaceLoad(ByteBuffer& stream, const TResource& resource);
    qint32 StatePerform_Traversal(ByteBuffer& stream, TTexture& texture);

    ByteBuffer FTextureData; // what the sequences are
    qsizetype FDecoderCount = 0;
    QList<QList<Ref<Picture>>> FBitmapDatas; // of each image decoded so far
    TPakDecoder::TPictures FPictures;        // of all of them
    QByteArray FImage;                       // the one that is decoded
    std::future<TPakDecoder::TImages> FAhead;
};
