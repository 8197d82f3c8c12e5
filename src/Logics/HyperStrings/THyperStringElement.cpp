/*
 * Clears, copies and streams the pieces of a rich-text message. Each override of Reset,
 * FlushElement and Fields calls its base class first, so the work runs from the tag down to the
 * fields of the derived class. For Fields that is also the order of the values, so moving a line
 * changes the byte form. The event, hero and character links have no FlushElement of their own: a
 * copy takes over tag, text and colour, while the target keeps its identifiers.
 */
#include "Logics/HyperStrings/THyperStringElement.h"

void THyperStringElementTextual::Reset() {
    THyperStringElement::Reset();
    FText.clear();
    FColor = 0;
    FColorOverridden = false;
}

void THyperStringElementTextual::FlushElement(THyperStringElement& target) const {
    THyperStringElement::FlushElement(target);
    // A target that isn't textual makes this cast throw std::bad_cast, after the base class has
    // already set its tag.
    auto& textual = dynamic_cast<THyperStringElementTextual&>(target);
    textual.FText = FText;
    textual.FColor = FColor;
    textual.FColorOverridden = FColorOverridden;
}

void THyperStringElementTextual::Fields(FieldVisitor& v) {
    THyperStringElement::Fields(v);
    v("Text", FText)("Color", FColor)("ColorOverridden", FColorOverridden);
}

// Sets colour and flag together; SetColor alone leaves the flag as it was.
void THyperStringElementTextual::ColorOverride(quint32 color) {
    FColor = color;
    FColorOverridden = true;
}

void THyperStringElementLinkEvent::Reset() {
    THyperStringElementText::Reset();
    FEventID = 0;
}

void THyperStringElementLinkEvent::Fields(FieldVisitor& v) {
    THyperStringElementText::Fields(v);
    v("EventID", FEventID);
}

void THyperStringElementLinkItem::Reset() {
    THyperStringElementText::Reset();
    // The holder is cleared here as well, though FlushElement leaves it alone, so a reused element
    // doesn't lead to an earlier one.
    FIdentifier0 = FIdentifier1 = FRoleIdentifier0 = FRoleIdentifier1 = FIDTemplate = 0;
}

void THyperStringElementLinkItem::FlushElement(THyperStringElement& target) const {
    THyperStringElementText::FlushElement(target);
    auto& link = dynamic_cast<THyperStringElementLinkItem&>(target);
    link.FIdentifier0 = FIdentifier0;
    link.FIdentifier1 = FIdentifier1;
    link.FIDTemplate = FIDTemplate;
    // The base call has copied the text with its brackets; this replaces it with what stands
    // between them. "[Sword]" has 7 characters, so mid(1, 5) gives "Sword". A text of fewer than 2
    // characters becomes empty.
    link.SetText(Text().size() < 2 ? QString() : Text().mid(1, Text().size() - 2));
}

void THyperStringElementLinkItem::Fields(FieldVisitor& v) {
    THyperStringElementText::Fields(v);
    v("Identifier0", FIdentifier0)("Identifier1", FIdentifier1)("RoleIdentifier0", FRoleIdentifier0);
    v("RoleIdentifier1", FRoleIdentifier1)("IDTemplate", FIDTemplate);
}

void THyperStringElementLinkURL::Reset() {
    THyperStringElementTextual::Reset();
    FHyperlinkAddress.clear();
}

void THyperStringElementLinkURL::FlushElement(THyperStringElement& target) const {
    THyperStringElementTextual::FlushElement(target);
    // The address goes along with the looks, so the copy leads to the same page.
    dynamic_cast<THyperStringElementLinkURL&>(target).FHyperlinkAddress = FHyperlinkAddress;
}

void THyperStringElementLinkURL::Fields(FieldVisitor& v) {
    THyperStringElementTextual::Fields(v);
    v("HyperlinkAddress", FHyperlinkAddress);
}

void THyperStringElementLinkHero::Reset() {
    THyperStringElementTextual::Reset();
    FIdentifier0 = FIdentifier1 = FIDTemplate = 0;
}

void THyperStringElementLinkHero::Fields(FieldVisitor& v) {
    THyperStringElementTextual::Fields(v);
    v("Identifier0", FIdentifier0)("Identifier1", FIdentifier1)("IDTemplate", FIDTemplate);
}

void THyperStringElementLinkCharacter::Reset() {
    THyperStringElementTextual::Reset();
    FIdentifier0 = FIdentifier1 = 0;
}

void THyperStringElementLinkCharacter::Fields(FieldVisitor& v) {
    THyperStringElementTextual::Fields(v);
    v("Identifier0", FIdentifier0)("Identifier1", FIdentifier1);
}

void THyperStringElementIcon::Reset() {
    THyperStringElementGraphical::Reset();
    FIDIcon = 0;
}

void THyperStringElementIcon::FlushElement(THyperStringElement& target) const {
    THyperStringElementGraphical::FlushElement(target);
    dynamic_cast<THyperStringElementIcon&>(target).FIDIcon = FIDIcon;
}

void THyperStringElementIcon::Fields(FieldVisitor& v) {
    THyperStringElementGraphical::Fields(v);
    v("IDIcon", FIDIcon);
}
