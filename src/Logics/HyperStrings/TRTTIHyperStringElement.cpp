/*
 * Ties the numbers 1 to 8 to the element classes. The pool registers its classes from this list
 * and the byte form writes these numbers, so changing one changes what is sent and read. An
 * element class left out here can't be acquired by number.
 */
#include "Logics/HyperStrings/TRTTIHyperStringElement.h"

#include "Logics/HyperStrings/THyperStringElementInventory.h"

using namespace RTTI_HYPERSTRING;

TRTTIHyperStringElement::TRTTIHyperStringElement() {
    RegisterClass(ELEMENTCLASS_Text, TClass::Of<THyperStringElementText>());
    RegisterClass(ELEMENTCLASS_LinkURL, TClass::Of<THyperStringElementLinkURL>());
    RegisterClass(ELEMENTCLASS_Icon, TClass::Of<THyperStringElementIcon>());
    RegisterClass(ELEMENTCLASS_LinkInventory, TClass::Of<THyperStringElementInventory>());
    RegisterClass(ELEMENTCLASS_LinkItem, TClass::Of<THyperStringElementLinkItem>());
    RegisterClass(ELEMENTCLASS_LinkCharacter, TClass::Of<THyperStringElementLinkCharacter>());
    RegisterClass(ELEMENTCLASS_LinkHero, TClass::Of<THyperStringElementLinkHero>());
    RegisterClass(ELEMENTCLASS_LinkEvent, TClass::Of<THyperStringElementLinkEvent>());
}
