/*
 * Registers messages and element classes with the pool, each with the function that clears an
 * instance, and hands elements out. An element is asked for either by its number, as the reader of
 * the byte form does, or by its type through the AcquireElement methods. The numbers come from
 * FRTTIElement, so the pool and the byte form share one list of classes.
 */
#include "Logics/HyperStrings/TPoolHyperString.h"

#include "Logics/HyperStrings/THyperStringElementInventory.h"

void TPoolHyperString::RegisterClasses() {
    RegisterClass<THyperString, &THyperString::Clear>();
    // Goes through the registry, so a class added there is registered here too. The cast in the
    // lambda needs each of them to derive from THyperStringElement.
    for (qint32 i = 0; i < FRTTIElement.Count(); ++i)
        RegisterClass(FRTTIElement.GetClassByIndex(i),
                      [](Object& element) { static_cast<THyperStringElement&>(element).Reset(); });
}

Ref<THyperStringElement> TPoolHyperString::AcquireElementByIdentifier(quint32 identifier) {
    const TClass wanted = FRTTIElement.GetClassByIdentifier(identifier);
    // An unknown number gives none, and the caller has to check for it.
    if (!wanted) return nullptr;
    Ref<Object> instance = InstanceAcquireByClass(wanted);
    // When the pool has no instance to give, the class makes a new one.
    if (!instance) instance = wanted.Make();
    const Ref<THyperStringElement> element = static_cast<THyperStringElement*>(instance.Get());
    Watch(element->StubReferences());
    return element;
}

Ref<THyperStringElementText> TPoolHyperString::AcquireElementText() {
    return InstanceAcquire<THyperStringElementText>();
}

Ref<THyperStringElementLinkURL> TPoolHyperString::AcquireElementLinkURL() {
    return InstanceAcquire<THyperStringElementLinkURL>();
}

Ref<THyperStringElementIcon> TPoolHyperString::AcquireElementIcon() {
    return InstanceAcquire<THyperStringElementIcon>();
}

Ref<THyperStringElementInventory> TPoolHyperString::AcquireElementInventory() {
    return InstanceAcquire<THyperStringElementInventory>();
}

Ref<THyperStringElementLinkItem> TPoolHyperString::AcquireElementLinkItem() {
    return InstanceAcquire<THyperStringElementLinkItem>();
}

Ref<THyperStringElementLinkCharacter> TPoolHyperString::AcquireElementLinkCharacter() {
    return InstanceAcquire<THyperStringElementLinkCharacter>();
}

Ref<THyperStringElementLinkHero> TPoolHyperString::AcquireElementLinkHero() {
    return InstanceAcquire<THyperStringElementLinkHero>();
}

Ref<THyperStringElementLinkEvent> TPoolHyperString::AcquireElementLinkEvent() {
    return InstanceAcquire<THyperStringElementLinkEvent>();
}
