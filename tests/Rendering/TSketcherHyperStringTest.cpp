/*
 * Lays out messages with a sketcher and looks at the pieces it makes of them. Add puts elements
 * from the shared pool into Message, Sketch breaks that message to a given width into atoms, and
 * these become the sketcher's children, from which Lines and Atoms read the result. The tests
 * cover line breaks, vertical alignment, finding an element by a point, fonts from a sheet, and
 * how elements, atoms and whole sketchers go back to their pools and are used again.
 */
#include "Rendering/HyperStrings/TPoolSketcherHyperString.h"

#include "Game.h"
#include "Logics/TLogicsCore.h"

namespace {
using testing::ElementsAre;

struct TSheet : THyperStringFontSheet {
    void Construct() {
        THyperStringFontSheet::Construct();
        FontingRegisterRoutine<&TSheet::First>(this);
        // This registers for the same element type as First. The size of 12 expected in the test
        // shows that the earlier routine keeps its place, since this one would make it 99.
        FontingRegisterRoutine<&TSheet::Second>(this);
    }
    void First(const THyperStringElementText& element, TFont& font, TFontEffect&) { font.SetColor(element.Color()); }
    void Second(const THyperStringElementText&, TFont& font, TFontEffect&) { font.SetSize(99); }
};

struct TSketcherHyperStringTest : Game {
    template <class T> T* Add(const Ref<T>& element, const QString& text) {
        element->SetText(text);
        Message->Add(element);
        return element;
    }
    THyperStringElementText* Add(const QString& text) {
        return Add(SLogicsCore->PoolHyperString()->AcquireElementText(), text);
    }

    // The list is sized by the line count, so a line without text stays as an empty string. Atoms
    // are joined in child order, and icons are passed over.
    QStringList Lines() const {
        QStringList lines(Sketcher->LineCount());
        for (const auto* atom : Atoms())
            if (const auto* text = dynamic_cast<const THyperStringAtomTextual*>(atom))
                lines[text->LineIndex()] += text->Text();
        return lines;
    }
    // A child that is no atom would enter the list as null; the tests count on the sketcher having
    // atoms only.
    QList<THyperStringAtom*> Atoms() const {
        QList<THyperStringAtom*> atoms;
        for (const auto& child : Sketcher->Children()) atoms += dynamic_cast<THyperStringAtom*>(child.Get());
        return atoms;
    }

    Held<THyperString> Message = SLogicsCore->PoolHyperString()->AcquireHyperString();
    Ref<TSketcherHyperString> Sketcher = Create<TSketcherHyperString>(nullptr);
};

TEST_F(TSketcherHyperStringTest, BreaksBetweenWordsAndWhereItIsTold) {
    Add(u"Bem-vindo ao "_s);
    Add(u"reino do norte"_s);
    // 1000 is wide enough for one line and yields the natural width. Allowing one less than that
    // is then just enough to force a break, whatever the font.
    Sketcher->Sketch(*Message, 1000);
    const int whole = Sketcher->SketchWidth();
    EXPECT_THAT(Lines(), ElementsAre(u"Bem-vindo ao reino do norte"_s));
    Sketcher->Sketch(*Message, whole - 1);
    EXPECT_THAT(Lines(), ElementsAre(u"Bem-vindo ao reino do "_s, u"norte"_s));

    // Blanks at a line's end count only where the lines are put together again.
    const int shown = Sketcher->SketchWidth();
    EXPECT_LT(shown, whole - Sketcher->GetLineWidthByIndex(1));
    Sketcher->SetWrapTrailingSpaces(true);
    Sketcher->Sketch(*Message, whole - 1);
    EXPECT_NEAR(Sketcher->GetLineWidthByIndex(0) + Sketcher->GetLineWidthByIndex(1), whole, 3);

    Message->Clear();
    // "\r\n" counts as one break, the "\n" after it makes an empty line, and a lone "\r" breaks
    // too. The last word is wider than 60, so it is cut inside, and its parts joined must give it
    // back whole.
    Add(u"um\r\n\ndois\rincomensuravelmente"_s);
    Sketcher->Sketch(*Message, 60);
    EXPECT_THAT(Lines().first(3), ElementsAre(u"um"_s, QString(), u"dois"_s));
    EXPECT_EQ(Lines().mid(3).join(QString()), u"incomensuravelmente"_s);
    EXPECT_LE(Sketcher->SketchWidth(), 60);
    Sketcher->Sketch(*Message, 1); // no room at all: a letter on each line
    // um has 2 letters, the empty line counts 1, dois has 4 and the long word 19, which makes 26
    // lines.
    EXPECT_EQ(Sketcher->LineCount(), 2 + 1 + 4 + 19);
    Message->Clear();
    Sketcher->Sketch(*Message, 60);
    EXPECT_EQ(Sketcher->LineCount(), 0);
}

TEST_F(TSketcherHyperStringTest, AlignsPiecesOfDifferentHeight) {
    const auto sequence = Create<TAnimationSequence>(0);
    const auto frame = Create<TAnimationFrame>(Create<Picture>(30, 40));
    frame->Bounds() = {0, 0, 30, 40};
    frame->Pivot() = {15, 20};
    sequence->FrameAppend(frame);
    // The sketcher asks for the icon's picture through this callback, so it has to be set before
    // Sketch. The 30 by 40 frame then gives the piece its size.
    Sketcher->OnQuerySequence = [&](auto*, auto*, TQueryAnimationSequence& found) { found.SetValue(sequence.Get()); };
    Sketcher->SetAlignmentLineVertical(TAlignment::VERTICAL_Center);
    Sketcher->SetLineMinimumHeight(50);
    Message->Add(SLogicsCore->PoolHyperString()->AcquireElementIcon());
    auto* link = Add(SLogicsCore->PoolHyperString()->AcquireElementLinkHero(), u"Yamato"_s);
    Sketcher->Sketch(*Message, 1000);
    EXPECT_EQ(Sketcher->Height(), 50);
    const auto atoms = Atoms();
    // The line is 50 high and the picture 40, so (50 - 40) / 2 = 5 is left above it. The pivot in
    // the middle of the frame does not shift the piece.
    EXPECT_EQ(atoms[0]->Y(), 5);
    EXPECT_EQ(atoms[0]->BoundsIn(Sketcher), QRectF(0, 5, 30, 40));
    EXPECT_EQ(atoms[1]->X(), 30);
    EXPECT_EQ(atoms[1]->Y(), (50 - atoms[1]->Bounds().Height()) / 2);

    // Moves the whole line after it was laid out: the link stood at 30 behind the icon and is now
    // at 430 + 30 = 460.
    Sketcher->RenderLine({430, 0}, 0);
    EXPECT_EQ(atoms[1]->X(), 460);
    EXPECT_EQ(Sketcher->GetElementByCoordinate({465, 25}), link);
    // The point is inside the line but above the centred text, so it hits nothing.
    EXPECT_FALSE(Sketcher->GetElementByCoordinate({465, 1}));
}

TEST_F(TSketcherHyperStringTest, HoldsWhatItShowsAndGivesItsPiecesBack) {
    auto* word = Add(u"Olá"_s);
    Sketcher->Sketch(*Message, 1000);
    const auto* atom = Atoms().first();
    // With the message gone only the sketcher still holds the word. The updates give the pool its
    // chance to take the word back, and the text must survive them.
    Message = nullptr;
    SLogicsCore->Update();
    SLogicsCore->Update();
    EXPECT_EQ(word->Text(), u"Olá"_s);
    Sketcher->Reset();
    EXPECT_EQ(Sketcher->Count(), 0);
    SLogicsCore->Update();
    SLogicsCore->Update();
    // After Reset nobody holds the word any longer, and the pool has emptied it for its next use.
    EXPECT_EQ(word->Text(), QString());

    // A piece outlives those who showed it.
    Sketcher->Discard();
    const auto other = Create<TSketcherHyperString>(nullptr);
    // The pool hands out the same atom again, now under the new sketcher and with line -1, because
    // it has not been laid out there.
    EXPECT_EQ(SLogicsCore->PoolHyperString()->AcquireAtomTextual(other), atom);
    EXPECT_EQ(atom->DisplayParent(), other);
    EXPECT_EQ(atom->LineIndex(), -1);
}

TEST_F(TSketcherHyperStringTest, TheFontSheetStylesEachClassByItself) {
    Sketcher->SetFontSheet(Create<TSheet>());
    Add(u"texto"_s)->SetColor(0xFF00FF00);
    // The sheet has no routine for links, so the colour set here is ignored and the link stays
    // black. ColorOverride on the next one applies without any routine.
    Add(SLogicsCore->PoolHyperString()->AcquireElementLinkItem(), u"[Espada]"_s)->SetColor(0xFF00FF00);
    Add(SLogicsCore->PoolHyperString()->AcquireElementLinkItem(), u"[Escudo]"_s)->ColorOverride(0xFF0096FF);
    Sketcher->Sketch(*Message, 1000);
    QList<quint32> colors;
    for (auto* atom : Atoms()) {
        const TFont& font = dynamic_cast<THyperStringAtomTextual*>(atom)->Font();
        colors += font.Color();
        EXPECT_EQ(font.Size(), 12);
    }
    EXPECT_THAT(colors, ElementsAre(0xFF00FF00, 0xFF000000, 0xFF0096FF));
}

TEST_F(TSketcherHyperStringTest, ThePoolShowsASketcherUnderItsOwner) {
    const auto pool = Create<TPoolSketcherHyperString>();
    const auto chat = Create<TUIComponent>(nullptr), board = Create<TUIComponent>(nullptr);
    const auto sketcher = pool->Acquire(chat);
    Add(u"Olá"_s);
    sketcher->Sketch(*Message, 300);
    // Releasing takes the sketcher off its owner and empties it, so the next owner gets the same
    // object without old lines.
    pool->Release(sketcher);
    EXPECT_EQ(chat->Count(), 0);
    EXPECT_EQ(sketcher->LineCount(), 0);
    EXPECT_EQ(pool->Acquire(board), sketcher);
    EXPECT_EQ(sketcher->DisplayParent(), board);
}
} // namespace
