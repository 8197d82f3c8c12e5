/*
 * Tests a TextField from two sides: through its own setters, and through the stage as a player
 * would use it, with keys, typed text, clicks and the clipboard. Keys and typing reach the field
 * by way of the focus, so those tests call Edit first. Positions count UTF-16 units, and a
 * selection's end lies behind its last character. Change and link events are heard on the stage
 * and gather in one list.
 */
#include "Platform/Display/TextField.h"

#include "tests/Game.h"

#include <QClipboard>
#include <QGuiApplication>

namespace {
using testing::ElementsAre;

struct TextFieldTest : Game {
    Ref<TextField> Field = Create<TextField>();
    QStringList Heard; // the text at each change, and links
    // Null leaves the text alone, while an empty string is a text to set.
    QString Rewritten; // what the change handler sets, when it does

    void FieldOnChange() {
        Heard += Field->Text();
        // Setting the text here brings no further change event, or the handler would call itself
        // without end.
        if (!Rewritten.isNull()) Field->SetText(Rewritten);
    }
    void FieldOnLink(Event& event) { Heard += event.Data.ToText(); }
    void FieldOnTyping(Event& event) { event.PreventDefault(); }

    void Edit() { // puts it on the stage and into the focus
        Field->SetEditable(true);
        TheStage().AddChild(Field);
        TheStage().SetFocus(Field);
        TheStage().On<&TextFieldTest::FieldOnChange>(TextInput::Change, this);
    }
    // Passes no character along, so just the key and its modifiers count.
    void Press(int key, int modifiers = 0) { TheStage().KeyDown(key, 0, modifiers); }
};

TEST_F(TextFieldTest, MeasuresBeforeItIsOnTheStage) {
    Field->SetWidth(75);
    Field->SetWordWrap(true);
    Field->SetText(u"Correio e presentes"_s);
    EXPECT_EQ(Field->Width(), 75);
    EXPECT_EQ(Field->LineCount(), 2);
    EXPECT_EQ(Field->LineText(1), u"presentes"_s);
    // Two lines of 15 each.
    EXPECT_EQ(Field->TextHeight(), 30);

    Field->SetWordWrap(false);
    Field->SetX(100);
    Field->SetAutoSize(TextField::FromCentre);
    // Taken before the texts change: the field grows and shrinks to both sides, so its middle has
    // to stay here.
    const double centre = Field->X() + Field->Width() / 2;
    for (const QString& text : {u"Correio"_s, u"<b>Correio</b> de São João\n2"_s, u""_s}) {
        Field->SetMarkedUpText(text);
        EXPECT_EQ(Field->X() + Field->Width() / 2, centre);
        EXPECT_NEAR(Field->Width(), Field->TextWidth() + 2 * TextField::Gutter, 1);
        EXPECT_EQ(Field->Height(), Field->TextHeight() + 2 * TextField::Gutter);
    }
}

TEST_F(TextFieldTest, RulesHoldForTypingOnly) {
    Edit();
    Field->SetAllowedCharacters(u"0-9"_s);
    Field->SetMaxLength(3);
    // Text set by the program passes both rules, though it has letters and is six characters long.
    Field->SetText(u"Digite"_s);
    EXPECT_EQ(Field->Text(), u"Digite"_s);
    TheStage().Type(u"1"_s); // no room
    Press('A', Stage::CtrlKey);
    TheStage().Type(u"x"_s); // not allowed: the selection stays
    TheStage().Type(u"1x2"_s);
    QGuiApplication::clipboard()->setText(u"R$ 3456"_s);
    // Of the pasted text "3456" is allowed, and after "12" there is room for the "3" alone. The
    // list shows that refused typing and SetText tell of no change.
    Press('V', Stage::CtrlKey);
    EXPECT_THAT(Heard, ElementsAre(u"12"_s, u"123"_s));

    Field->SetEditable(false);
    TheStage().Type(u"1"_s);
    Press(8);
    EXPECT_EQ(Field->Text(), u"123"_s);
}

TEST_F(TextFieldTest, TheChangeHandlerMayRewriteTheText) {
    Edit();
    Rewritten = u"99"_s;
    for (const QString& typed : {u"1"_s, u"2"_s, u"3"_s}) TheStage().Type(typed);
    // After the first change the text is "99" with the caret behind it, so the next digits give
    // "992" and "993".
    EXPECT_THAT(Heard, ElementsAre(u"1"_s, u"992"_s, u"993"_s));
    EXPECT_EQ(Field->Caret(), 2); // at the end, where it was
    Field->Select(1, 1);
    Rewritten = u"12345"_s;
    // Typing into "99" at 1 puts the caret at 2, and there it stays in the longer text. When the
    // text becomes empty, the caret has to come back to 0.
    TheStage().Type(u"0"_s);
    EXPECT_EQ(Field->Caret(), 2);
    Rewritten = u""_s;
    Press(8);
    EXPECT_EQ(Field->Caret(), 0);
}

TEST_F(TextFieldTest, KeysMoveAndDelete) {
    Edit();
    Field->SetMultiline(true);
    // The face takes two units, 2 and 3, so the break is at 4, "dois" begins at 5 and the caret
    // starts at 9.
    TheStage().Type(u"um\U0001F600\ndois"_s);
    struct {
        int Key, Modifiers, Begin, End;
        QString Text;
    } const steps[] = {
        {36, 0, 5, 5, u"um\U0001F600\ndois"_s},               // home
        {38, 0, 0, 0, u"um\U0001F600\ndois"_s},               // up
        {35, 0, 4, 4, u"um\U0001F600\ndois"_s},               // end of the first line
        {37, Stage::ShiftKey, 2, 4, u"um\U0001F600\ndois"_s}, // left over both units
        {37, 0, 2, 2, u"um\U0001F600\ndois"_s},               // to the selection's edge
        {46, 0, 2, 2, u"um\ndois"_s},                         // delete
        {40, Stage::ShiftKey, 2, 6, u"um\ndois"_s},           // down
        {'X', Stage::CtrlKey, 2, 2, u"ums"_s},
        {8, 0, 1, 1, u"us"_s},
        {39, 0, 2, 2, u"us"_s},
        {'V', Stage::CtrlKey, 6, 6, u"us\ndoi"_s},
        {13, 0, 7, 7, u"us\ndoi\n"_s},
    };
    // Each step goes on from the text, selection and clipboard the one before left. So the cut
    // takes the "\ndoi" selected by the step down, and the paste brings it back at the end of
    // "us".
    for (const auto& [key, modifiers, begin, end, text] : steps) {
        Press(key, modifiers);
        EXPECT_EQ(Field->Text(), text) << key;
        EXPECT_EQ(Field->SelectionBegin(), begin) << key;
        EXPECT_EQ(Field->SelectionEnd(), end) << key;
    }
}

TEST_F(TextFieldTest, KnowsWords) {
    Edit();
    Field->SetWidth(300);
    // Letter by letter, so that undoing shows how typing is grouped. The words begin at 0, 4 and
    // 8.
    for (const QChar letter : u"uma boa ação"_s) TheStage().Type(letter);
    struct {
        int Key, Modifiers, Begin, End;
        QString Text;
    } const steps[] = {
        {37, Stage::CtrlKey, 8, 8, u"uma boa ação"_s},
        {37, Stage::CtrlKey | Stage::ShiftKey, 4, 8, u"uma boa ação"_s},
        {8, Stage::CtrlKey, 4, 4, u"uma ação"_s}, // what is selected
        {8, Stage::CtrlKey, 0, 0, u"ação"_s},
        {'Z', Stage::CtrlKey, 4, 4, u"uma ação"_s},
        {'Z', Stage::CtrlKey, 8, 8, u"uma boa ação"_s},
        {'Z', Stage::CtrlKey, 7, 7, u"uma boa"_s}, // what was typed, word by word
        {'Z', Stage::CtrlKey | Stage::ShiftKey, 12, 12, u"uma boa ação"_s},
        {'Y', Stage::CtrlKey, 4, 4, u"uma ação"_s},
        {36, Stage::CtrlKey, 0, 0, u"uma ação"_s},
        {39, Stage::CtrlKey, 4, 4, u"uma ação"_s},
    };
    for (const auto& [key, modifiers, begin, end, text] : steps) {
        Press(key, modifiers);
        EXPECT_EQ(Field->Text(), text) << key;
        EXPECT_EQ(Field->SelectionBegin(), begin) << key;
        EXPECT_EQ(Field->SelectionEnd(), end) << key;
    }
    // One undo has to take away the three typed letters and bring back the text they replaced.
    Press('A', Stage::CtrlKey);
    for (const QChar letter : u"não"_s) TheStage().Type(letter);
    Press('Z', Stage::CtrlKey); // also what it took the place of
    EXPECT_EQ(Field->Text(), u"uma ação"_s);
    const QPointF word = Field->ToStage(Field->CharacterBounds(5).center());
    Clock::Advance(1000);
    TheStage().ClickAt(word);
    // A second press soon after the click selects the word around character 5, from 4 to 8. The
    // small move before the release must not change that.
    TheStage().PointerDown(word);
    TheStage().PointerMove(word + QPointF(9, 0)); // a hand isn't steady
    TheStage().PointerUp(word + QPointF(9, 0));
    EXPECT_EQ(Field->SelectionBegin(), 4);
    EXPECT_EQ(Field->SelectionEnd(), 8);
    // The pause keeps the next clicks apart from the double click before.
    Clock::Advance(1000);
    for (int i = 0; i < 2; ++i) TheStage().ClickAt(Field->ToStage({290, 10})); // beside it
    // The double click to the right of the text has selected its last word, so this replaces
    // "ação".
    TheStage().Type(u"nota"_s);
    EXPECT_EQ(Field->Text(), u"uma nota"_s);
    // Text set by the program can't be undone, and neither can what came before it.
    Field->SetText(u"outra"_s);
    Press('Z', Stage::CtrlKey);
    EXPECT_EQ(Field->Text(), u"outra"_s);
}

TEST_F(TextFieldTest, TabGoesToTheNextFieldThatCanBeReached) {
    Edit();
    const auto add = [&](double y) {
        const auto field = Create<TextField>();
        field->SetEditable(true);
        field->SetY(y);
        TheStage().AddChild(field);
        return field;
    };
    TheStage().Type(u"a"_s);
    // The focus and the caret stay as they are, so the "b" follows the "a".
    Press(9); // there is no other one
    TheStage().Type(u"b"_s);
    EXPECT_EQ(Field->Text(), u"ab"_s);
    const auto covered = add(50), last = add(100);
    const auto cover = Create<DisplayContainer>();
    // Lies over the field at 50 from y 40 to 80. Tab passes over what is covered, in both
    // directions.
    cover->Graphics().BeginFill(Qt::black);
    cover->Graphics().DrawRect(0, 40, 200, 40);
    TheStage().AddChild(cover);
    last->SetText(u"Olá"_s);
    Press(9);
    TheStage().Type(u"x"_s); // in place of what is there
    EXPECT_EQ(last->Text(), u"x"_s);
    Press(9, Stage::ShiftKey);
    EXPECT_EQ(TheStage().Focus(), Field.Get());
}

TEST_F(TextFieldTest, AMaskedTextStaysHidden) {
    Edit();
    Field->SetMasked(true);
    for (const QChar letter : u"um segredo"_s) TheStage().Type(letter);
    // A plain field would lose one word here. A masked one loses the whole typing at once.
    Press('Z', Stage::CtrlKey);
    EXPECT_EQ(Field->Text(), QString()) << "where its words end isn't told";
    TheStage().Type(u"segredo"_s);
    EXPECT_EQ(Field->Text(), u"segredo"_s);
    QGuiApplication::clipboard()->setText(u"antes"_s);
    Press('A', Stage::CtrlKey);
    Press('C', Stage::CtrlKey);
    Press('X', Stage::CtrlKey);
    EXPECT_EQ(QGuiApplication::clipboard()->text(), u"antes"_s);
    Field->SetText(u"a-b c"_s);
    Field->SetWidth(300);
    // The double click selects all five characters, as selecting "b" alone would give away the
    // blank and the hyphen.
    for (int i = 0; i < 2; ++i) TheStage().ClickAt(Field->ToStage(Field->CharacterBounds(3).center()));
    EXPECT_EQ(Field->SelectionEnd() - Field->SelectionBegin(), 5);
    Press(39); // right
    // From the end the caret goes to 0 in one step, and deleting by word from 1 takes all that
    // follows, for the same reason.
    Press(37, Stage::CtrlKey);
    EXPECT_EQ(Field->SelectionBegin(), 0);
    Press(39);
    Press(46, Stage::CtrlKey); // delete
    EXPECT_EQ(Field->Text(), u"a"_s);
    Field->SetText(u"segredo"_s);
    const double stars = Field->TextWidth();
    Field->SetText(u"iiiiiii"_s);
    // Both texts have seven characters, and masked they must look the same. Unmasked, the narrow
    // letters take less room.
    EXPECT_EQ(Field->TextWidth(), stars);
    Field->SetMasked(false);
    EXPECT_EQ(Field->Text(), u"iiiiiii"_s);
    EXPECT_LT(Field->TextWidth(), stars);
}

TEST_F(TextFieldTest, ALinkTellsItsText) {
    Field->SetMarkedUpText(u"Veja <a href='event:10,7'>o relatório</a>"_s);
    Field->SetWidth(300);
    Field->Move(50, 50);
    TheStage().AddChild(Field);
    TheStage().On<&TextFieldTest::FieldOnLink>(TextInput::Link, this);
    // "Veja " takes 0 to 4, so character 2 is plain text and 7 is inside the link. The event
    // carries what follows "event:".
    TheStage().ClickAt(Field->ToStage(Field->CharacterBounds(2).center()));
    EXPECT_THAT(Heard, ElementsAre());
    TheStage().ClickAt(Field->ToStage(Field->CharacterBounds(7).center()));
    EXPECT_THAT(Heard, ElementsAre(u"10,7"_s));
}

TEST_F(TextFieldTest, FormatsOfRangesLieOverTheDefault) {
    const QColor red(Qt::red), green(Qt::green), blue(Qt::blue);
    Field->SetDefaultFormat({.Size = 14, .Color = red});
    Field->SetText(u"um dois"_s);
    Field->SetFormat({.Color = 0x00FF00}, 3, 7);
    // The range sets a colour alone, so the size still comes from the default.
    EXPECT_EQ(Field->Format(3), (TextFormat{.Size = 14, .Color = green}));
    Field->SetDefaultFormat({.Color = blue}); // for what comes
    Field->AppendText(u" três"_s);
    // The new character takes over the green of those it replaces. The appended text begins at 4
    // in the blue default.
    Field->ReplaceText(3, 7, u"2"_s);
    EXPECT_EQ(Field->Text(), u"um 2 três"_s);
    EXPECT_EQ(Field->Format(0).Color, red);
    EXPECT_EQ(Field->Format(3).Color, green);
    EXPECT_EQ(Field->Format(4).Color, blue);
    Field->SetText(u"um"_s);
    // A new text drops the formats of ranges. The size of 14 is still there, as the second default
    // named just a colour.
    EXPECT_EQ(Field->Format(), (TextFormat{.Size = 14, .Color = blue}));
    Field->SetMarkedUpText(u"a<font color='#FF0000'>b</font>"_s);
    // Unlike a new default, this also recolours what the markup had coloured.
    Field->SetColor(green);
    EXPECT_EQ(Field->Format(1).Color, green);
}

TEST_F(TextFieldTest, ScrollsByLinesAndAfterTheCaret) {
    Field->SetHeight(2 * 15 + 2 * TextField::Gutter);
    Field->SetText(u"1\n2\n3\n4"_s);
    // Lines count from 1, and with room for two of four the third is the last that can be on top.
    // Character 6, the "4", is then in the second row.
    EXPECT_EQ(Field->MaxScrollLine(), 3);
    Field->SetScrollLine(99);
    EXPECT_EQ(Field->ScrollLine(), 3);
    EXPECT_EQ(Field->CharacterBounds(6).top(), TextField::Gutter + 15);
    Field->SetScrollLine(1);
    TheStage().AddChild(Field);
    TheStage().PointerWheel({5, 5}, -1);
    EXPECT_EQ(Field->ScrollLine(), 2);
    Field->SetText(u"5\n6\n7\n8"_s);
    EXPECT_EQ(Field->ScrollLine(), 1);
    Field->SetText({});

    Edit();
    Field->SetWidth(50);
    TheStage().Type(u"uma palavra muito longa"_s);
    // The line is wider than the field, so it has moved sideways to keep the caret at 23 in sight.
    // It moves back when the caret goes to the start, and also when the focus is lost.
    EXPECT_LE(Field->CharacterBounds(Field->Length()).right(), 50);
    Field->Select(0, 0);
    EXPECT_EQ(Field->CharacterBounds(0).left(), TextField::Gutter);
    Field->Select(23, 23);
    TheStage().SetFocus(nullptr);
    EXPECT_EQ(Field->CharacterBounds(0).left(), TextField::Gutter);
}
} // namespace
