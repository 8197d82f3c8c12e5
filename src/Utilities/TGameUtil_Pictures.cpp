/*
 * Puts pictures, looked up by a type and a texture number, into bitmaps. The type picks a texture
 * repository from a table; a texture that isn't there yet is asked for, and until it comes a still
 * or animated picture leaves the bitmap empty. Still pictures are also remembered, one request per
 * bitmap, and tried again on each Frame::Enter until the texture is there or the bitmap has gone.
 * Animated pictures and effects are not remembered: the caller has to call again, both to get a
 * late texture and to make the picture move.
 */
#include "Utilities/TGameUtil.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/Stage.h"
#include "Resources/Strings/STRING_COMMON.h"

namespace {
using TRepository = decltype(&TResourcesCore::TexturesModel);

// Where the pictures of each type lie: for still ones, and for those that move.
struct TSource {
    TRepository Still = nullptr, Animated = nullptr;
};
// The type is the index of the row, so rows must keep their places. Type 11, for example, has no
// still pictures and takes its animated ones from TexturesUserTitle. A negative type, or one past
// the end, gets row 0, which has neither source.
const TSource& SourceOf(qint32 type) {
    using T = TResourcesCore;
    static const TSource sources[] = {
        {},
        {&T::TexturesHeadIcon},
        {&T::TexturesBackgroundIcon},
        {&T::TexturesModel, &T::TexturesModel},
        {&T::TexturesLargeIcon},
        {&T::TexturesSmallIcon},
        {&T::TexturesInventory, &T::TexturesInventory},
        {&T::TexturesBuffIcon},
        {&T::TexturesSkillIcon},
        {&T::TexturesDailytaskPicture},
        {&T::TexturesUserTitle, &T::TexturesUserTitle},
        {nullptr, &T::TexturesUserTitle}, // little pets lie with the titles
        {&T::TexturesPet},
        {&T::TexturesFettersSmall},
        {&T::TexturesFettersBig},
        {&T::TexturesTryout},
        {&T::TexturesFollowBloodBound, &T::TexturesFollowBloodBound},
        {&T::TexturesNightPower},
        {&T::TexturesAwaken},
        {&T::TexturesLostsacred},
        {&T::TexturesWing, &T::TexturesWing},
        {&T::TexturesMiddlePic},
        {&T::TexturesBadge, &T::TexturesBadge},
        {nullptr, &T::TexturesSpecialJade},
        {&T::TexturesRune},
        {nullptr, &T::TexturesEmblem},
        {&T::TexturesDafuben},
    };
    return type >= 0 && type < qint32(std::size(sources)) ? sources[type] : sources[0];
}

Ptr<TAnimationSequence> SequenceOf(TRepository source, quint32 texture, qint32 sequence, quint32 module) {
    if (!source || texture == 0) return nullptr;
    TResourceRepositoryTexture* repository = ((*SResourcesCore).*source)();
    const Ptr<TTexture> loaded = repository->GetTextureByIdentifier(texture);
    // Asked for again on each call while the texture is missing. This call returns null in any
    // case, since the lookup came before the request.
    if (!loaded) repository->LoadSecondary(texture, module);
    return loaded ? loaded->GetAnimationSequenceByIndex(sequence) : nullptr;
}

Ptr<TCoordinate> Show(BitmapNode* bitmap, Ptr<TAnimationFrame> frame) {
    const Ref<Picture> surface = frame ? frame->Surface() : nullptr;
    // The bitmap is touched only when the surface changes, so a position that a caller gives it
    // afterwards stays while the same picture is shown.
    if (bitmap && bitmap->GetPicture() != surface) {
        bitmap->SetPicture(surface);
        // Puts the pivot on the parent's origin: a pivot of (30, 50) moves the bitmap to (-30,
        // -50). When the picture is cleared, the position stays as it was.
        if (frame) bitmap->Move(-frame->Pivot().X(), -frame->Pivot().Y());
    }
    // Returned without a bitmap too, so the pivot can be had without showing anything.
    return frame ? &frame->Pivot() : nullptr;
}

struct TStill {
    qint32 Type = 0;
    quint32 Module = 0, Texture = 0;
    qint32 Sequence = 0, Frame = 0;
};

bool IsThere(const TStill& picture) {
    const TRepository source = SourceOf(picture.Type).Still;
    // Also true where there is nothing to wait for, with no source or texture 0; such a request
    // would otherwise never leave the waiting table.
    return !source || picture.Texture == 0 || ((*SResourcesCore).*source)()->GetTextureByIdentifier(picture.Texture);
}

bool IsSeen(const DisplayNode* node) {
    while (node && node->Visible()) node = node->Parent();
    // Null is reached only when the node and each of its parents are visible. A null node
    // therefore counts as seen, and so does one that hangs on no stage.
    return !node;
}

// What a hidden screen shows must not bring the textures back that it has just let go of.
Ptr<TCoordinate> ShowOrAsk(BitmapNode* bitmap, const TStill& picture) {
    // Clears the bitmap without a request. A texture that is already there is shown even in a
    // hidden bitmap, as that loads nothing.
    if (!IsThere(picture) && !IsSeen(bitmap)) return Show(bitmap, nullptr);
    return Show(bitmap,
                TGameUtil::GetIMG(picture.Type, picture.Texture, picture.Sequence, picture.Frame, picture.Module));
}

// The bitmaps whose pictures are on their way.
class TPicturesToCome : public Owner {
public:
    void Await(BitmapNode* bitmap, const TStill& picture) {
        // The stage is listened to only while something waits.
        if (FWaiting.isEmpty()) Stage::Main().On<&TPicturesToCome::FrameOnEnter>(Frame::Enter, this);
        // Replaces an earlier request of the same bitmap, so the last picture asked for wins.
        FWaiting.insert(bitmap, {bitmap, picture});
    }
    void Forget(BitmapNode* bitmap) { FWaiting.remove(bitmap); }

private:
    struct TWaiting {
        // The key is a bare pointer and may outlive its bitmap, so it is only compared; this
        // reference tells whether the bitmap still exists.
        Weak<BitmapNode> Bitmap;
        TStill Picture;
    };
    void FrameOnEnter() {
        FWaiting.removeIf([](const auto& each) {
            const TWaiting& waiting = each.value();
            // Runs each frame for each waiting bitmap, so one that was hidden when it was asked
            // for makes its request once it is visible.
            if (waiting.Bitmap) ShowOrAsk(waiting.Bitmap.Get(), waiting.Picture);
            return !waiting.Bitmap || IsThere(waiting.Picture);
        });
        if (FWaiting.isEmpty()) Stage::Main().Off<&TPicturesToCome::FrameOnEnter>(Frame::Enter, this);
    }

    QHash<BitmapNode*, TWaiting> FWaiting;
};
constexpr Single<TPicturesToCome> SPicturesToCome;
} // namespace

Ptr<TAnimationFrame> TGameUtil::GetIMG(qint32 type, quint32 texture, qint32 sequence, qint32 frame, quint32 module) {
    const auto found = SequenceOf(SourceOf(type).Still, texture, sequence, module);
    return found ? found->GetAnimationFrameByIndex(frame) : nullptr;
}

Ptr<TCoordinate> TGameUtil::ShowImageByID(qint32 type, BitmapNode* bitmap, quint32 module, quint32 texture,
                                          qint32 sequence, qint32 frame) {
    const TStill picture{type, module, texture, sequence, frame};
    // A picture that is there cancels the older request. Otherwise that one would replace the new
    // picture as soon as its own texture arrived.
    if (!bitmap || IsThere(picture)) SPicturesToCome->Forget(bitmap);
    else SPicturesToCome->Await(bitmap, picture);
    return ShowOrAsk(bitmap, picture);
}

Ptr<TCoordinate> TGameUtil::ShowAnimationByID(qint32 type, BitmapNode* bitmap, quint32 module, quint32 texture,
                                              qint32 sequence) {
    const auto found = SequenceOf(SourceOf(type).Animated, texture, sequence, module);
    return Show(bitmap, found ? found->GetAnimationFrameByTick(STimingCore->TickCount()) : nullptr);
}

void TGameUtil::ShowEffectById(BitmapNode* bitmap, quint32 effect) {
    const auto row = FindRow<TSkillEffectConfig>(effect);
    // A duration of 0 would make the remainder below a division by zero.
    if (!row || !row->TotleDuration) return;
    // The effect loops on the common clock: with a duration of 800, tick 2500 is 100 into the
    // loop. Bitmaps that show the same effect thus run in step.
    const qint32 frame = row->FrameAt(quint32(STimingCore->TickCount()) % row->TotleDuration);
    const QString name = STRING_COMMON::COMMON_ResKey + u"%1_%2"_s.arg(effect).arg(frame);
    const Ref<Picture> picture = TUtilityReflection::CreatePictureInstance(name);
    const Ref<Picture> before = bitmap->GetPicture();
    // Picture objects may differ and still hold the same image, so the keys of the images are
    // compared.
    const bool same = picture && before && picture->Image().cacheKey() == before->Image().cacheKey();
    if (picture && !same) {
        bitmap->SetPicture(picture);
        bitmap->Move(-row->PivotX, -row->PivotY);
    }
    // Asks only while the bitmap is empty. If a single frame can't be made, the one before stays
    // and nothing is requested.
    if (!bitmap->GetPicture()) SResourcesCore->TexturesSwfSkill()->LoadSecondary(effect);
}
