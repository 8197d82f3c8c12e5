/*
 * Has a common skin class drawn into bitmap data and hands that to the banner as its background;
 * the banner must not be null.
 */
#include "Utilities/UI/TUtilityUIMarquee.h"

#include "Components/HyperStrings/TUIHyperStringMarquee.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_COMMON.h"

void TUtilityUIMarquee::ResourcesDispatch(TUIHyperStringMarquee* marquee) {
    marquee->SetAnimationSubstrate(
        TUtilityReflection::CreateBitmapDataByDisplayObject(CONST_COMMON::RESOURCE_ClassName_MC_HitTexture));
}
