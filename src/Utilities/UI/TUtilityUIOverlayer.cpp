/*
 * Has two common skin classes drawn into bitmap data, one for the tooltip's panel and one for its
 * dividing line. Each call draws both anew; the tooltip must not be null.
 */
#include "Utilities/UI/TUtilityUIOverlayer.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Rendering/Overlayers/TOverlayer.h"
#include "Resources/Constants/CONST_COMMON.h"

using namespace CONST_COMMON;

void TUtilityUIOverlayer::ResourcesDispatch(TOverlayer* tooltip) {
    const auto draw = [](Text name) { return TUtilityReflection::CreateBitmapDataByDisplayObject(name); };
    tooltip->SetAnimationSubstrate(draw(RESOURCE_ClassName_MC_HitTexture));
    tooltip->SetDividingLine(draw(RESOURCE_ClassName_MC_DividingLine));
}
