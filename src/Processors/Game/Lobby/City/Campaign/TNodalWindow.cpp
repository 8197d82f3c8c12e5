/*
 * Builds a window from a skin class, centres it over a mask and finds the parts that such windows
 * share: a picture of the place and three stars. A derived window gets its own parts in
 * SkinDispatch and may then use the helpers for pictures, stars and items.
 */
#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;

void TNodalWindow::Construct(TProcessorLobbyModule* plate, const QString& className) {
    TProcessorLobbyWindow::Construct(plate);
    FPlate = plate;
    TGameUtil::AddWindowMask(this);
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(className);
    if (!clip) throw Failure(u"No module has the class "_s + className);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    FClip->Move((STAGE_Width - FClip->Width()) / 2, (STAGE_Height - FClip->Height()) / 2);
    AddChild(FClip);
    const Skin skin(FClip, this);
    // Picture and stars are optional. Without the part, FPlace stays null and ShowPlace does
    // nothing.
    if (skin.Has(u"MC_Place"_s)) skin.Clip(u"MC_Place"_s)->AddChild(FPlace = Create<BitmapNode>());
    if (skin.Has(u"MC_Star_0"_s))
        for (int i = 0; i < STARS; ++i) skin.Clip(u"MC_Star_%1"_s.arg(i), FStars[i]);
    // Last, so that the derived window finds plate, clip and shared parts ready.
    SkinDispatch(skin);
}

void TNodalWindow::ShowPlace(qint32 picture) {
    if (FPlace) TGameUtil::ShowImageByID(TGameUtil::Type_MiddlePic, FPlace, FPlate->ModuleID(), quint32(picture));
}

void TNodalWindow::ShowStars(qint32 stars) {
    constexpr int FRAME_Lit = 1, FRAME_Dark = 2;
    // With 2 stars, clips 0 and 1 are lit and 2 is dark. The skin must have the star parts, as the
    // pointers aren't tested here.
    for (int i = 0; i < STARS; ++i) FStars[i]->GoToAndStop(i < stars ? FRAME_Lit : FRAME_Dark);
}

Ref<TUIShowItem> TNodalWindow::MakeShowItems(const Skin& skin, const QString& part, qint32 count) {
    const auto items = Create<TUIShowItem>(this, count, FPlate->ModuleID());
    items->OnOverlay = [this](TInventory& item, auto*) { FPlate->UIComponentsHintOnOver(item); };
    items->OnOut = [this](auto&, auto*) { FPlate->UIComponentsHintOnOut(); };
    items->Perform_UIDispatch(skin.Clip(part));
    return items;
}
