/*
 * Declares the pool from which messages, their elements and their atoms are acquired, each
 * returned as a Ref. Elements can be had by type or by number, and the number of an element can be
 * asked back, which is what writing and reading the byte form rely on. FRTTIElement links numbers
 * and classes in both directions.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/HyperStrings/THyperString.h"
#include "Logics/HyperStrings/TRTTIHyperStringElement.h"

// Names are enough here, since the classes stand only in Ref results and pointers; code that uses
// their members must include their headers.
class THyperStringAtomGraphical;
class THyperStringAtomMonolithic;
class THyperStringAtomTextual;
class THyperStringElementInventory;
class TUIComponent;

// All rich-text messages, their elements, and the pieces in which they are shown.
class TPoolHyperString : public TPoolAutomatic {
public:
    Ref<THyperString> AcquireHyperString() { return InstanceAcquire<THyperString>(); }

    // By a constant of RTTI_HYPERSTRING; none for any other number.
    Ref<THyperStringElement> AcquireElementByIdentifier(quint32 identifier);
    // The reverse of AcquireElementByIdentifier: the number written for an element is the one by
    // which the reader acquires its class.
    quint32 GetIdentifierByElement(const THyperStringElement& element) const {
        return FRTTIElement.GetIdentifierByInstance(element);
    }
    Ref<THyperStringElementText> AcquireElementText();
    Ref<THyperStringElementLinkURL> AcquireElementLinkURL();
    Ref<THyperStringElementIcon> AcquireElementIcon();
    Ref<THyperStringElementInventory> AcquireElementInventory();
    Ref<THyperStringElementLinkItem> AcquireElementLinkItem();
    Ref<THyperStringElementLinkCharacter> AcquireElementLinkCharacter();
    Ref<THyperStringElementLinkHero> AcquireElementLinkHero();
    Ref<THyperStringElementLinkEvent> AcquireElementLinkEvent();

    // Shown under the component. These stand in Rendering/HyperStrings.
    Ref<THyperStringAtomTextual> AcquireAtomTextual(TUIComponent* parent);
    Ref<THyperStringAtomGraphical> AcquireAtomGraphical(TUIComponent* parent);
    Ref<THyperStringAtomMonolithic> AcquireAtomMonolithic(TUIComponent* parent);

protected:
    void RegisterClasses() override;

private:
    template <class T> Ref<T> AcquireAtom(TUIComponent* parent);

    // Fills itself in its constructor, and must be complete before RegisterClasses walks through
    // it.
    TRTTIHyperStringElement FRTTIElement;
};
