/*
 * Builds a texture from a packed file in three states: the properties, then the images one after
 * another, then the sequences that join both. FTextureData holds the sequence data and
 * FBitmapDatas the decoded pictures, until the last state pairs them by index. Small images are
 * decoded within the pass; from the first large one on, other threads decode the rest while the
 * passes look whether they are done.
 */
#include "Foundation/Resources/TResourceUnstreamizerTexture.h"

#include "Foundation/Resources/ContentFiles.h"

#include <atomic>

namespace {
constexpr qsizetype SIZE_Large = 16 << 10;          // bytes
constexpr std::chrono::microseconds LookAgain(100); // long enough to count as work: the timer comes back soon
constexpr size_t MAX_AtOnce = 4;                    // images of one texture

QByteArray ReadImage(ByteBuffer& stream) { return stream.ReadBytes(stream.Read<quint32>()); }

TPakDecoder::TImages DecodeAhead(const QList<QByteArray>& images) {
    std::vector<TPakDecoder::TImages> decoded(size_t(images.size()));
    std::atomic<size_t> next = 0;
    const auto decode = [&] {
        // next++ gives each index to one thread only, so the results need no lock.
        for (size_t i = next++; i < decoded.size(); i = next++)
            decoded[i] = TPakDecoder::DecodeAhead(images[qsizetype(i)]);
    };
    // Needs at least one image, since 0 - 1 would wrap around in size_t. With 6 images, min(6, 4)
    // - 1 = 3 helpers run beside this thread. The futures are declared after decoded and next, so
    // on an exception they are destroyed first, which waits for their threads.
    std::vector<std::future<void>> helpers(std::min(decoded.size(), MAX_AtOnce) - 1);
    for (auto& helper : helpers) helper = std::async(std::launch::async, decode);
    decode();
    // Raises again here what a helper has thrown.
    for (auto& helper : helpers) helper.get();
    TPakDecoder::TImages all;
    for (const auto& some : decoded) all.insert(some);
    return all;
}

Ref<TAnimationFrame> MakeFrame(const TFrameDigest& digest, const QList<Ref<Picture>>& pictures) {
    if (digest.Picture >= pictures.size()) throw Failure(u"There is no picture %1"_s.arg(digest.Picture));
    const Ref<Picture>& surface = pictures[digest.Picture];
    const auto frame = Create<TAnimationFrame>(surface);
    frame->CoerceProperties(nullptr, digest.Duration);
    frame->Bounds() = {0, 0, surface->Width(), surface->Height()};
    frame->Pivot() = {digest.PivotX, digest.PivotY};
    return frame;
}

Ref<TAnimationSequence> MakeSequence(const TSequenceDigest& digest, const QList<Ref<Picture>>& pictures) {
    const auto sequence = Create<TAnimationSequence>(digest.Identifier);
    sequence->CoerceProperties(digest.Timing);
    for (const TFrameDigest& frame : digest.Frames) sequence->FrameAppend(MakeFrame(frame, pictures));
    return sequence;
}
} // namespace

qint32 TResourceUnstreamizerTexture::StatePerform(qint32 state, ByteBuffer& stream, TResource& resource) {
    switch (state) {
    case UNSTREAMIZATIONSTATE_Properties:
        return StatePerform_Properties(stream);
    case UNSTREAMIZATIONSTATE_SurfaceLoad:
        return StatePerform_SurfaceLoad(stream, resource);
    default:
        return StatePerform_Traversal(stream, static_cast<TTexture&>(resource));
    }
}

qint32 TResourceUnstreamizerTexture::StatePerform_Properties(ByteBuffer& stream) {
    stream.SetLittleEndian(true);
    stream.Read<quint32>(); // the identifier
    FTextureData = ByteBuffer(stream.ReadBytes(stream.Read<quint32>()));
    // A buffer of its own, so the byte order has to be set again.
    FTextureData.SetLittleEndian(true);
    FDecoderCount = stream.Read<quint16>();
    return UNSTREAMIZATIONSTATE_SurfaceLoad;
}

// One small image each pass. A large one is decoded beside the game, and all that follow with it.
qint32 TResourceUnstreamizerTexture::StatePerform_SurfaceLoad(ByteBuffer& stream, const TResource& resource) {
    if (FBitmapDatas.size() == FDecoderCount) return UNSTREAMIZATIONSTATE_Traversal;
    if (FImage.isEmpty()) {
        // A copy with its own position, taken before the first read: the look-ahead starts at the
        // same image, while stream moves on only as images are put to use. With 10 images and 3
        // done, images gets 7.
        ByteBuffer rest = stream;
        FImage = ReadImage(stream);
        if (FImage.size() > SIZE_Large) {
            QList<QByteArray> images;
            while (FBitmapDatas.size() + images.size() < FDecoderCount) images += ReadImage(rest);
            FAhead = std::async(std::launch::async, DecodeAhead, images);
        }
    }
    if (FAhead.valid() && FAhead.wait_for(LookAgain) != std::future_status::ready)
        return UNSTREAMIZATIONSTATE_SurfaceLoad;
    // get() leaves FAhead invalid, so the result is used once, and raises what went wrong while
    // decoding ahead.
    const auto ahead = FAhead.valid() ? FAhead.get() : TPakDecoder::TImages();
    QByteArray image = std::exchange(FImage, {}); // also when it can't be decoded
    while (true) {
        FBitmapDatas.append(SPakDecoder->Decode(image, resource.Identifier(), FPictures, ahead));
        // Without images decoded ahead the pass ends after one; with them it goes on to the last.
        if (ahead.isEmpty() || FBitmapDatas.size() == FDecoderCount) return UNSTREAMIZATIONSTATE_SurfaceLoad;
        image = ReadImage(stream);
    }
}

qint32 TResourceUnstreamizerTexture::StatePerform_Traversal(ByteBuffer& stream, TTexture& texture) {
    FPictures.clear();
    const qsizetype count = stream.Read<quint16>();
    // Fewer sequences than images are allowed; the images beyond count are dropped.
    if (count > FBitmapDatas.size()) throw Failure(u"%1 sequences on %2 images"_s.arg(count).arg(FBitmapDatas.size()));
    // The exchange empties FBitmapDatas, which has to start at 0 for the next file, as the same
    // unstreamizer serves it. Sequence and pictures belong together by their order in the file.
    for (const auto& pictures : std::exchange(FBitmapDatas, {}).first(count))
        texture.SequenceAppend(MakeSequence(ReadRecord<TSequenceDigest>(FTextureData), pictures));
    return UNSTREAMIZATIONSTATE_Idle;
}
