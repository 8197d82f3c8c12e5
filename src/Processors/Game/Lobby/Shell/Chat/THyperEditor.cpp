/*
 * Keeps a chat line as plain characters in one text field and turns it back into a hyperstring on
 * request. Add writes one private character for an expression and a bracketed name for an item.
 * FieldOnChange then scans the text, colours it and keeps one picture per expression, which
 * RenderingPerform places and animates. HyperString makes a similar scan to build the elements.
 * Both scans look items up in FLinks, so an item counts as one while its link is held there.
 */
#include "Processors/Game/Lobby/Shell/Chat/THyperEditor.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "Resources/Constants/CONST_KEYCODE.h"
#include "Utilities/Skin.h"

using namespace CONST_CHAT;

namespace {
constexpr char16_t FirstExpression = 0xE300; // characters that nobody types
constexpr double SIZE_Expression = 18;
constexpr qsizetype CAPACITY_History = 20;

// The number of an expression, or -1 for another character: 0xE305 gives 5, while 'A' lies below
// the range and comes out negative. Add makes the character by the same sum, so the two change
// together.
int ExpressionOf(QChar character) {
    const int expression = character.unicode() - FirstExpression;
    return expression >= 0 && expression < int(CAPACITY_Expression) ? expression : -1;
}
QString Bracketed(const THyperStringElementLinkItem& link) { return u'[' + link.Text() + u']'; }
} // namespace

void THyperEditor::Construct(TUIComponent* parent, DisplayContainer* substrate) {
    TUIComponent::Construct(parent);
    AddChild(substrate);
    Skin(substrate, this).Input<&THyperEditor::FieldOnChange>(u"TF_Editor"_s, FField);
    FField->On<&THyperEditor::FieldOnKey>(Key::Down, this, {.Priority = 1});
}

void THyperEditor::SetFocus() { Stage::Main().SetFocus(FField); }

void THyperEditor::Add(const THyperStringElement& element) {
    if (const auto* icon = dynamic_cast<const THyperStringElementIcon*>(&element)) {
        FField->Insert(QString(QChar(char16_t(FirstExpression + icon->IDIcon()))));
    } else if (auto* link = dynamic_cast<const THyperStringElementLinkItem*>(&element)) {
        // HyperString puts this very element into the message, so it is held here until then. Past
        // twenty the oldest goes, and its name in the field reads as plain text unless another
        // link has the same name.
        FLinks.emplaceBack(const_cast<THyperStringElementLinkItem*>(link));
        if (FLinks.size() > CAPACITY_History) FLinks.removeFirst();
        FField->Insert(Bracketed(*link));
    } else if (auto* text = dynamic_cast<const THyperStringElementTextual*>(&element)) {
        FField->Insert(text->Text());
    }
    FieldOnChange();
}

// The latest of those that read the same.
Ptr<THyperStringElementLinkItem> THyperEditor::LinkAt(const QString& text, qsizetype at) const {
    if (text[at] != u'[') return nullptr;
    for (auto link = FLinks.rbegin(); link != FLinks.rend(); ++link)
        if (QStringView(text).sliced(at).startsWith(Bracketed(**link))) return link->Get();
    return nullptr;
}

Ref<THyperString> THyperEditor::HyperString() const {
    // Ordinary characters gather in plain, and flush makes a text element of them before a link or
    // an icon is added, which keeps the order. "hi [Axe]!" with a known link gives the text "hi ",
    // the link and the text "!"; i skips the five characters of "[Axe]".
    TPoolHyperString& pool = *SLogicsCore->PoolHyperString();
    const auto message = pool.AcquireHyperString();
    const QString text = FField->Text();
    QString plain;
    const auto flush = [&] {
        if (plain.isEmpty()) return;
        const auto element = pool.AcquireElementText();
        element->SetText(std::exchange(plain, {}));
        message->Add(element);
    };
    for (qsizetype i = 0; i < text.size();) {
        if (const auto link = LinkAt(text, i)) {
            flush();
            message->Add(link);
            i += Bracketed(*link).size();
            continue;
        }
        if (const int expression = ExpressionOf(text[i]); expression >= 0) {
            flush();
            const auto icon = pool.AcquireElementIcon();
            icon->SetIDIcon(quint32(expression));
            message->Add(icon);
        } else {
            plain += text[i];
        }
        ++i;
    }
    flush();
    return message;
}

// Text that is typed takes over the format of what stands before it.
void THyperEditor::FieldOnChange() {
    const QString text = FField->Text();
    // Without this reset, text typed behind an expression would be transparent too. It also sets
    // the spacing to zero before the widths are measured below.
    FField->SetFormat({.Color = QColor::fromRgba(FONT_DefaultColor), .LetterSpacing = 0});
    qsizetype expressions = 0;
    for (qsizetype i = 0; i < text.size(); ++i) {
        if (const auto link = LinkAt(text, i)) {
            const int end = int(i + Bracketed(*link).size());
            FField->SetFormat({.Color = QColor::fromRgba(link->Color())}, int(i), end);
            i = end - 1;
        } else if (ExpressionOf(text[i]) >= 0) {
            // The character turns invisible and as wide as its picture: one that measures 11 gets
            // a spacing of 7, which makes 18.
            const double spacing = SIZE_Expression - FField->CharacterBounds(int(i)).width();
            FField->SetFormat({.Color = QColor(0, 0, 0, 0), .LetterSpacing = spacing}, int(i), int(i + 1));
            ++expressions;
        }
    }
    while (FPictures.size() > expressions) FPictures.takeLast()->RemoveFromParent();
    // Afterwards there are as many pictures as expressions, so that RenderingPerform can pair them
    // by order.
    while (FPictures.size() < expressions) {
        const auto picture = Create<BitmapNode>();
        picture->SetTakesPointer(false);
        FField->Parent()->AddChild(picture);
        FPictures += picture;
    }
    RenderingPerform();
}

void THyperEditor::RenderingPerform() {
    if (FPictures.isEmpty() || !FTextureExpression) return;
    const QString text = FField->Text();
    qsizetype index = 0;
    for (qsizetype i = 0; i < text.size() && index < FPictures.size(); ++i) {
        const int expression = ExpressionOf(text[i]);
        if (expression < 0) continue;
        // Taken before the frame is looked up: an expression without a frame must not shift the
        // pictures of those behind it.
        BitmapNode& picture = *FPictures[index++];
        const auto sequence = FTextureExpression->GetAnimationSequenceByIdentifier(quint32(expression));
        const auto frame = sequence ? sequence->GetAnimationFrameByTick(STimingCore->TickCount()) : nullptr;
        if (!frame) continue;
        const QRectF place = FField->CharacterBounds(int(i));
        picture.SetPicture(frame->Surface());
        picture.Move(FField->X() + place.x(), FField->Y() + place.center().y() - picture.Height() / 2);
        picture.SetVisible(place.x() >= 0 && place.x() + SIZE_Expression <= FField->Width());
    }
}

void THyperEditor::SetText(const QString& text) {
    FField->SetText(text);
    FField->Select(FField->Length(), FField->Length());
    FieldOnChange();
}

// Reads the field, so it has to run before Clear. A line saved earlier moves to the newest place
// instead of standing there twice.
void THyperEditor::SaveHistory() {
    FHistory.removeAll(FField->Text());
    FHistory += FField->Text();
    if (FHistory.size() > CAPACITY_History) FHistory.removeFirst();
    FHistoryIndex = FHistory.size();
}

void THyperEditor::Clear() { SetText({}); }

void THyperEditor::FieldOnKey(KeyEvent& event) {
    if (event.KeyCode == CONST_KEYCODE::KEY_ENTER || event.KeyCode == CONST_KEYCODE::NUMPAD_ENTER) {
        event.PreventDefault(); // also on an empty line, so that it answers no question
        if (OnKeyDown) OnKeyDown();
        return;
    }
    const int step = event.KeyCode == CONST_KEYCODE::KEY_UP ? -1 : event.KeyCode == CONST_KEYCODE::KEY_DOWN ? 1 : 0;
    if (step == 0 || FHistory.isEmpty()) return;
    event.PreventDefault();
    // With three lines saved the index runs from 0 to 3. At 3, where SaveHistory leaves it,
    // value() finds nothing and gives an empty string, so the down arrow leads from the newest
    // line to an empty field.
    FHistoryIndex = std::clamp<qsizetype>(FHistoryIndex + step, 0, FHistory.size());
    SetText(FHistory.value(FHistoryIndex));
}
