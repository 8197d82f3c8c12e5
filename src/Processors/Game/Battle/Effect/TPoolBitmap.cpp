/*
 * Lends picture nodes and takes them back: FAll owns each node for good, FFree points to those not
 * lent out, and a new one is made only when none is free.
 */
#include "Processors/Game/Battle/Effect/TPoolBitmap.h"

#include "Platform/Display/Container.h"

BitmapNode* TPoolBitmap::GetBitmap() {
    if (FFree.empty()) {
        FAll.push_back(Create<BitmapNode>());
        FFree.push_back(FAll.back());
    }
    BitmapNode* bitmap = FFree.back();
    FFree.pop_back();
    return bitmap;
}

void TPoolBitmap::SaveBitmap(BitmapNode* bitmap) {
    // A node returned twice must not be listed twice, or two users would get it at once.
    if (!bitmap || std::ranges::find(FFree, bitmap) != FFree.end()) return;
    if (bitmap->Parent()) bitmap->Parent()->RemoveChild(bitmap);
    bitmap->SetPicture(nullptr);
    bitmap->SetFilters({});
    bitmap->Move(0, 0);
    bitmap->SetScaleX(1);
    bitmap->SetScaleY(1);
    bitmap->SetRotation(0);
    bitmap->SetAlpha(1);
    bitmap->SetVisible(true);
    FFree.push_back(bitmap);
}
