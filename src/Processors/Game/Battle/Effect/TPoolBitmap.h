#pragma once

#include "Platform/Display/BitmapNode.h"
#include "Platform/Session.h"

// Picture nodes of the battle, used again and again.
class TPoolBitmap {
public:
    BitmapNode* GetBitmap(); // without a picture, and nowhere yet
    void SaveBitmap(BitmapNode* bitmap);

private:
    std::vector<Ref<BitmapNode>> FAll;
    std::vector<BitmapNode*> FFree;
};
inline constexpr Single<TPoolBitmap> SPoolBitmap;
