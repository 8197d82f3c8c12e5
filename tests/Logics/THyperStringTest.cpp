/*
 * Follows chat messages and their elements from the pool through editing, copying, drawing and the
 * byte form, and back to the pool. A message counts as a holder of its elements, so they stay out
 * of the pool for as long as it contains them. The fixture uses the pool of the logics core and
 * keeps one message held, to which the tests add what they need. Icons come from a substitute
 * repository that loads nothing.
 */
#include "Foundation/Resources/TResourceRepositoryTexture.h"
#include "Game.h"
#include "Logics/HyperStrings/THyperStringElementInventory.h"
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/HyperStrings/TStreamizerHyperString.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_MODULES.h"

#include <QPainter>

namespace {
using namespace RTTI_HYPERSTRING;

// Load only notes what was asked for, and Arrive puts a texture in place later. A test can so look
// at the time before and after an icon has come.
struct TIcons : TResourceRepositoryTexture {
    void Load(TResourceLoader&, quint32 identifier, quint32 module) override { Asked = {identifier, module}; }
    void Arrive(TTexture* texture) { FResources.Add(texture); }
    std::pair<quint32, quint32> Asked;
};

struct THyperStringTest : Game {
    TPoolHyperString& Pool = *SLogicsCore->PoolHyperString();
    // Held counts as a holder, so Update doesn't take the message back while a test works on it.
    Held<THyperString> Message = Pool.AcquireHyperString();
};

TEST_F(THyperStringTest, KeepsItsElementsAsLongAsItHasThem) {
    const auto word = Pool.AcquireElementText(), last = Pool.AcquireElementText();
    word->SetText(u"Olá"_s);
    word->ColorOverride(0xFF0096FF);
    word->SetTag(7);
    Message->Add(word);
    Message->Add(word);
    Message->Insert(2, last);
    // The list was word, word, last. Deleting one of the two leaves the word with a single
    // reference, which must still keep it from being recycled.
    Message->Delete(0);
    Pool.Update();
    EXPECT_EQ(Message->Count(), 2);
    EXPECT_EQ(Message->GetElementByIndex(1), last);
    EXPECT_EQ(word->StubReferences().Count(), 1);
    EXPECT_EQ(word->Text(), u"Olá"_s);

    THyperString* const first = Message;
    // A second holder: the message stays out of the pool after Message lets go, so the next one
    // acquired is a different object.
    Held<THyperString> banner = Message;
    Message = nullptr;
    Pool.Update();
    EXPECT_NE(Pool.AcquireHyperString(), first);
    banner = nullptr;
    // The word is released only when its message is emptied, so a second pass gives the word its
    // own turn to be reset.
    Pool.Update();
    Pool.Update();
    EXPECT_EQ(first->Count(), 0);
    EXPECT_EQ(word->Text(), QString());
    EXPECT_EQ(word->Color(), 0u);
    EXPECT_EQ(word->Tag(), 0u);
    EXPECT_FALSE(word->ColorOverridden());
}

TEST_F(THyperStringTest, CopiesOfLinks) {
    const auto item = Pool.AcquireElementLinkItem(), shown = Pool.AcquireElementLinkItem();
    item->SetIDTemplate(5);
    item->SetRoleIdentifier1(9);
    // The copy loses the brackets around the name. A lone "[" has nothing inside and gives an
    // empty text.
    for (const auto& [text, copied] : {std::pair{u"[Espada]"_s, u"Espada"_s}, {u"["_s, QString()}}) {
        item->SetText(text);
        item->FlushElement(*shown);
        EXPECT_EQ(shown->Text(), copied);
    }
    EXPECT_EQ(shown->IDTemplate(), 5u);
    // The template is copied along with the text, but the role identifier 9 stays behind.
    EXPECT_EQ(shown->RoleIdentifier1(), 0u);

    const auto player = Pool.AcquireElementLinkCharacter(), other = Pool.AcquireElementLinkCharacter();
    player->SetIdentifier1(1);
    other->SetIdentifier1(2);
    player->FlushElement(*other);
    // A link to a character keeps its own identifier when another is flushed into it.
    EXPECT_EQ(other->Identifier1(), 2u);
}

TEST_F(THyperStringTest, AnItemsCaptionAndReference) {
    const auto block = Pool.AcquireElementInventory();
    const auto potion = Create<TInventory>(0, 1);
    potion->Name = u"Poção"_s;
    potion->Quantity = 1;
    block->SetInventory(potion);
    // Setting the same item twice must count as one reference, or the Reset below would leave one
    // over.
    block->SetInventory(potion);
    EXPECT_EQ(potion->StubReferences().Count(), 1);
    EXPECT_EQ(block->Caption(), u"Poção"_s);
    block->SetInventory(nullptr);
    potion->Quantity = 12;
    block->SetInventory(potion);
    // A quantity of 1 isn't shown, while 12 goes on a second line after the name.
    EXPECT_EQ(block->Caption(), u"Poção\n*12"_s);
    block->Reset();
    EXPECT_EQ(potion->StubReferences().Count(), 0);
}

TEST_F(THyperStringTest, AnItemsIconIsFetchedAndDrawn) {
    const auto icons = Create<TIcons>(QString(), 0);
    const auto block = Pool.AcquireElementInventory();
    const auto potion = Create<TInventory>(0, 1);
    potion->IDTexture = 77;
    block->SetInventory(potion);
    block->SetRepositoryTexture(icons);
    QImage image(200, 100, QImage::Format_ARGB32_Premultiplied);
    QPainter painter(&image);
    // No texture is there yet, so this pass draws no icon; by its end the repository has been
    // asked for 77.
    block->Render(painter, {10, 10, 160, 60});
    EXPECT_EQ(icons->Asked, std::pair(77U, CONST_MODULES::MODULE_InventoryInfor));

    const auto texture = Create<TTexture>(77);
    const auto sequence = Create<TAnimationSequence>(0);
    const auto frame = Create<TAnimationFrame>(Create<Picture>(48, 48, false, 0xFF00FF00));
    frame->Pivot() = {24, 24};
    sequence->FrameAppend(frame);
    texture->SequenceAppend(sequence);
    icons->Arrive(texture);
    image.fill(Qt::black);
    block->Render(painter, {10, 10, 160, 60});
    // The icon's centre lies 30 from the left and top of the block, at 40. With the pivot at 24
    // its 48 pixels run from 16 to 63, and 15 is still background.
    EXPECT_EQ(image.pixel(16, 16), 0xFF00FF00);
    EXPECT_EQ(image.pixel(63, 63), 0xFF00FF00);
    EXPECT_EQ(image.pixel(15, 16), 0xFF000000);
}

TEST_F(THyperStringTest, TheByteFormReadsBack) {
    // One element of each class, in the order of their identifiers, so index 0 is the text, 2 the
    // icon and 7 the event link. The casts below rely on that and throw if it changes.
    for (quint32 identifier = ELEMENTCLASS_Text; identifier <= ELEMENTCLASS_LinkEvent; ++identifier)
        Message->Add(Pool.AcquireElementByIdentifier(identifier));
    // An unknown identifier gives null here, whereas reading one from bytes throws.
    EXPECT_FALSE(Pool.AcquireElementByIdentifier(ELEMENTCLASS_LinkEvent + 1));
    const auto at = [](const THyperString& message, int index) -> auto& { return *message.GetElementByIndex(index); };
    dynamic_cast<THyperStringElementText&>(at(*Message, 0)).SetText(u"Olá"_s);
    dynamic_cast<THyperStringElementIcon&>(at(*Message, 2)).SetIDIcon(5);
    dynamic_cast<THyperStringElementLinkEvent&>(at(*Message, 7)).SetEventID(1234);

    ByteBuffer sent;
    TStreamizerHyperString().Streamize(sent, *Message);
    // Writing leaves the position at the end, so it has to go back before reading.
    sent.SetPosition(0);
    const auto read = Pool.AcquireHyperString();
    TUnstreamizerHyperString().Unstreamize(sent, *read);
    ASSERT_EQ(read->Count(), 8);
    for (int i = 0; i < 8; ++i) {
        EXPECT_EQ(typeid(at(*read, i)), typeid(at(*Message, i)));
        EXPECT_EQ(FieldsToValue(at(*read, i)), FieldsToValue(at(*Message, i)));
    }

    sent.SetPosition(0);
    // The number of elements stands in the first four bytes. With an impossible number the reader
    // must stop at the end of the data.
    sent.Write<qint32>(std::numeric_limits<qint32>::max());
    sent.SetPosition(0);
    EXPECT_THROW(TUnstreamizerHyperString().Unstreamize(sent, *read), EndOfData);
    sent.SetPosition(4);
    // The class of the first element follows at byte 4. The count is still far too high, but 99 is
    // met first, so the error is Failure and not EndOfData.
    sent.Write<quint32>(99);
    sent.SetPosition(0);
    EXPECT_THROW(TUnstreamizerHyperString().Unstreamize(sent, *read), Failure);
}
} // namespace
