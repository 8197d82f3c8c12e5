#include "Foundation/Resources/TResourceUnstreamizerTexture.h"

#include "Foundation/Resources/ContentFiles.h"

namespace {
constexpr qsizetype SIZE_Large = 16 << 10;          // bytes
constexpr std::chrono::microseconds LookAgain(100); // long enough to count as work: the timer comes back soon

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
    FTextureData.SetLittleEndian(true);
    FDecoderCount = stream.Read<quint16>();
    return UNSTREAMIZATIONSTATE_SurfaceLoad;
}

qint32 TResourceUnstreamizerTexture::StatePerform_SurfaceLoad(ByteBuffer& stream, const TResource& resource) {
    if (FBitmapDatas.size() == FDecoderCount) return UNSTREAMIZATIONSTATE_Traversal;
    if (FImage.isEmpty()) {
        FImage = stream.ReadBytes(stream.Read<quint32>());
        if (FImage.size() > SIZE_Large) FAhead = std::async(std::launch::async, &TPakDecoder::DecodeAhead, FImage);
    }
    if (FAhead.valid() && FAhead.wait_for(LookAgain) != std::future_status::ready)
        return UNSTREAMIZATIONSTATE_SurfaceLoad;
    const QByteArray image = std::exchange(FImage, {}); // also when it can't be decoded
    const auto ahead = FAhead.valid() ? FAhead.get() : TPakDecoder::TImages();
    FBitmapDatas.append(SPakDecoder->Decode(image, resource.Identifier(), FPictures, ahead));
    return UNSTREAMIZATIONSTATE_SurfaceLoad;
}

qint32 TResourceUnstreamizerTexture::StatePerform_Traversal(ByteBuffer& stream, TTexture& texture) {
    FPictures.clear();
    const qsizetype count = stream.Read<quint16>();
    if (count > FBitmapDatas.size()) throw Failure(u"%1 sequences on %2 images"_s.arg(count).arg(FBitmapDatas.size()));
    for (const auto& pictures : std::exchange(FBitmapDatas, {}).first(count))
        texture.SequenceAppend(MakeSequence(ReadRecord<TSequenceDigest>(FTextureData), pictures));
    return UNSTREAMIZATIONSTATE_Idle;
}
