/*
 * Turns an image into its pictures in file order, with the PNG bytes as the key under which equal
 * pictures share one object. DecodeAhead touches no member of the decoder and yields plain images;
 * Decode takes those, or decodes what is absent, and makes the pictures.
 */
#include "Foundation/Resources/TPakDecoder.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"

namespace {
QImage DecodeImage(const QByteArray& png) {
    return QImage::fromData(png, "PNG").convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

QList<QByteArray> PicturesOf(const QByteArray& image) {
    ByteBuffer stream(image);
    stream.SetLittleEndian(true);
    return ReadRecord<TImageFile>(stream).Pictures;
}
} // namespace

TPakDecoder::TImages TPakDecoder::DecodeAhead(const QByteArray& image) {
    TImages images;
    try {
        for (const QByteArray& png : PicturesOf(image)) images[png] = DecodeImage(png);
    } catch (const Failure&) { // Decode meets it again, and reports it
    }
    return images;
}

QList<Ref<Picture>> TPakDecoder::Decode(const QByteArray& image, quint32 texture, TPictures& known,
                                        const TImages& ahead) {
    try {
        QList<Ref<Picture>> pictures;
        for (const QByteArray& png : PicturesOf(image)) {
            // A new key gets an empty entry at once; if decoding fails it stays empty, and the
            // next call tries again.
            Ref<Picture>& picture = known[png];
            if (!picture) {
                QImage decoded = ahead.contains(png) ? ahead[png] : DecodeImage(png);
                // A broken picture from DecodeAhead is null as well, so it is caught here too.
                if (decoded.isNull()) throw Failure(u"A picture of %1 bytes can't be decoded"_s.arg(png.size()));
                picture = Create<Picture>(std::move(decoded));
            }
            pictures.append(picture);
        }
        return pictures;
    } catch (const Failure& failure) {
        ++FFalhas;
        FUltimaFalha = TUtilityHexadecimal::Format(texture) + u": "_s + failure.What();
        throw;
    }
}
