/*
 * Shows a hero's small face in a container, whose first child is a bitmap that is made on first
 * use and then reused.
 */
#include "Utilities/HeroFace.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Utilities/TGameUtil.h"

void HeroFace::Show(DisplayContainer& place, quint32 hero, quint32 module) {
    if (place.Count() == 0) place.AddChild(Create<BitmapNode>());
    const auto looks = FindRow<TRoleModel>(hero);
    // An unknown hero gives picture number 0, which empties the bitmap.
    TGameUtil::ShowImageByID(TGameUtil::Type_SmallIcon, dynamic_cast<BitmapNode*>(place.ChildAt(0)), module,
                             looks ? looks->RoleHead : 0);
}
