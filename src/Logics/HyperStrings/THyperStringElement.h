#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Platform/Fields.h"

// One piece of a rich-text message. It only carries data; TSketcherHyperString lays it out. `Fields` is its byte form,
// for writing and reading.
class THyperStringElement : public TPooled<Object> {
public:
    virtual void Reset() { FTag = 0; }
    // Copies how it looks into another element of its class. Who or what that one leads to stays, unless said
    // otherwise.
    virtual void FlushElement(THyperStringElement& target) const { target.FTag = FTag; }
    virtual void Fields(FieldVisitor& v) { v("Tag", FTag); }

    quint32 Tag() const { return FTag; } // for whoever makes it; an event link hands it on to what it opens
    void SetTag(quint32 tag) { FTag = tag; }

private:
    quint32 FTag = 0;
};

// Text. Colours are 0xAARRGGBB.
class THyperStringElementTextual : public THyperStringElement {
public:
    void Reset() override;
    void FlushElement(THyperStringElement& target) const override;
    void Fields(FieldVisitor& v) override;

    const QString& Text() const { return FText; }
    quint32 Color() const { return FColor; }
    bool ColorOverridden() const { return FColorOverridden; }
    void SetText(const QString& text) { FText = text; }
    void SetColor(quint32 color) { FColor = color; }
    void SetColorOverridden(bool overridden) { FColorOverridden = overridden; }
    void ColorOverride(quint32 color); // it wins over the colour that the font sheet gives

private:
    QString FText;
    quint32 FColor = 0;
    bool FColorOverridden = false;
};

class THyperStringElementText : public THyperStringElementTextual {
public:
    void Construct() { SetColor(0xFF000000); }
};

// Text that leads to a game event.
class THyperStringElementLinkEvent : public THyperStringElementText {
public:
    void Reset() override;
    void Fields(FieldVisitor& v) override;

    quint32 EventID() const { return FEventID; }
    void SetEventID(quint32 id) { FEventID = id; }

private:
    quint32 FEventID = 0;
};

// Text in brackets that leads to an item of a character. A copy has the name without its brackets, and the item, but
// not who holds it.
class THyperStringElementLinkItem : public THyperStringElementText {
public:
    void Reset() override;
    void FlushElement(THyperStringElement& target) const override;
    void Fields(FieldVisitor& v) override;

    quint32 Identifier0() const { return FIdentifier0; }
    quint32 Identifier1() const { return FIdentifier1; }
    quint32 RoleIdentifier0() const { return FRoleIdentifier0; }
    quint32 RoleIdentifier1() const { return FRoleIdentifier1; }
    quint32 IDTemplate() const { return FIDTemplate; }
    void SetIdentifier0(quint32 identifier) { FIdentifier0 = identifier; }
    void SetIdentifier1(quint32 identifier) { FIdentifier1 = identifier; }
    void SetRoleIdentifier0(quint32 identifier) { FRoleIdentifier0 = identifier; }
    void SetRoleIdentifier1(quint32 identifier) { FRoleIdentifier1 = identifier; }
    void SetIDTemplate(quint32 id) { FIDTemplate = id; }

private:
    quint32 FIdentifier0 = 0, FIdentifier1 = 0, FRoleIdentifier0 = 0, FRoleIdentifier1 = 0, FIDTemplate = 0;
};

// Text that leads to a web address. It may come from another player: Device::OpenInBrowser takes only what is safe.
class THyperStringElementLinkURL : public THyperStringElementTextual {
public:
    void Reset() override;
    void FlushElement(THyperStringElement& target) const override;
    void Fields(FieldVisitor& v) override;

    const QString& HyperlinkAddress() const { return FHyperlinkAddress; }
    void SetHyperlinkAddress(const QString& address) { FHyperlinkAddress = address; }

private:
    QString FHyperlinkAddress;
};

// Text that leads to a hero.
class THyperStringElementLinkHero : public THyperStringElementTextual {
public:
    void Reset() override;
    void Fields(FieldVisitor& v) override;

    quint32 Identifier0() const { return FIdentifier0; }
    quint32 Identifier1() const { return FIdentifier1; }
    quint32 IDTemplate() const { return FIDTemplate; }
    void SetIdentifier0(quint32 identifier) { FIdentifier0 = identifier; }
    void SetIdentifier1(quint32 identifier) { FIdentifier1 = identifier; }
    void SetIDTemplate(quint32 id) { FIDTemplate = id; }

private:
    quint32 FIdentifier0 = 0, FIdentifier1 = 0, FIDTemplate = 0;
};

// Text that leads to a player's character.
class THyperStringElementLinkCharacter : public THyperStringElementTextual {
public:
    void Reset() override;
    void Fields(FieldVisitor& v) override;

    quint32 Identifier0() const { return FIdentifier0; }
    quint32 Identifier1() const { return FIdentifier1; }
    void SetIdentifier0(quint32 identifier) { FIdentifier0 = identifier; }
    void SetIdentifier1(quint32 identifier) { FIdentifier1 = identifier; }

private:
    quint32 FIdentifier0 = 0, FIdentifier1 = 0;
};

// A picture. Whoever shows the message knows where to find it.
class THyperStringElementGraphical : public THyperStringElement {};

// An expression.
class THyperStringElementIcon : public THyperStringElementGraphical {
public:
    void Reset() override;
    void FlushElement(THyperStringElement& target) const override;
    void Fields(FieldVisitor& v) override;

    quint32 IDIcon() const { return FIDIcon; } // its sequence in the texture of expressions
    void SetIDIcon(quint32 id) { FIDIcon = id; }

private:
    quint32 FIDIcon = 0;
};
