#include "Foundation/Resources/TPakDecoder.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"

namespace {
Ref<Picture> DecodePicture(const QByteArray& png) {
    QImage image = QImage::fromData(png, "PNG");
    if (image.isNull()) throw Failure(u"A picture of %1 bytes can't be decoded"_s.arg(png.size()));
    return Create<Picture>(std::move(image));
}
} // namespace

QList<Ref<Picture>> TPakDecoder::Decode(const QByteArray& image, quint32 texture) {
    try {
        ByteBuffer stream(image);
        stream.SetLittleEndian(true);
        QList<Ref<Picture>> pictures;
        for (const QByteArray& png : ReadRecord<TImageFile>(stream).Pictures) pictures.append(DecodePicture(png));
        return pictures;
    } catch (const Failure& failure) {
        ++FFalhas;
        FUltimaFalha = TUtilityHexadecimal::Format(texture) + u": "_s + failure.What();
        throw;
    }
}
