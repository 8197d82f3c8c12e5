/*
 * Builds texture files in memory, has them decoded pass by pass, and checks the pictures, the
 * sequences and the count of failures. Bytes(), Png() and File() put a file together from the
 * inside out, and Read() drives the reader until it is done. A reader that stopped halfway keeps
 * its state, so the tests with damaged files replace it before each file.
 */
#include "Foundation/Resources/TResourceUnstreamizerTexture.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Resources/TPakDecoder.h"
#include "Fuzz.h"
#include "Game.h"

#include <QBuffer>

namespace {
template <class T> QByteArray Bytes(const T& record) {
    ByteBuffer bytes;
    bytes.SetLittleEndian(true);
    WriteFields(bytes, record);
    return bytes.Bytes();
}

// All pictures are 5 high and differ in width, which is how the tests recognise them later.
QByteArray Png(int width, QColor color) {
    QImage image(width, 5, QImage::Format_ARGB32);
    image.fill(color);
    QByteArray png;
    QBuffer buffer(&png);
    image.save(&buffer, "PNG");
    return png;
}

// Sequence i lies on image i.
QByteArray File(const QList<TSequenceDigest>& sequences, const QList<QByteArray>& images, int count = -1) {
    QByteArray digests;
    for (const auto& sequence : sequences) digests += Bytes(sequence);
    ByteBuffer file;
    file.SetLittleEndian(true);
    // Differs from the identifier 8 of the texture, which must keep its own.
    file.Write<quint32>(999);
    Wire<QByteArray>::Write(file, digests);
    file.Write<quint16>(quint16(images.size()));
    for (const QByteArray& image : images) Wire<QByteArray>::Write(file, image);
    file.Write<quint16>(quint16(count < 0 ? sequences.size() : count));
    return file.Bytes() + "more";
}

// A frame is picture index, pivot x and y, and duration. The first shows picture 1 at pivot (-2,
// 9) for 40, and the three last 40 + 60 + 5 = 105.
const TSequenceDigest Cat{3, TAnimationSequence::TIMING_Once, {{1, -2, 9, 40}, {0, 0, 0, 60}, {1, 1, 1, 5}}};
const TSequenceDigest Dog{0, TAnimationSequence::TIMING_Manual, {{0, 0, 0, 0}}};

struct TResourceUnstreamizerTextureTest : Game {
    TResourceUnstreamizerTextureTest() {
        Reader.OnResourceUnstreamized = [this](TResourceUnstreamizer*, TResource* resource) {
            EXPECT_EQ(resource, Texture.Get());
            ++Reported;
        };
    }
    // How many passes it takes.
    int Read(const QByteArray& file) {
        ByteBuffer stream(file);
        Reader.Unstreamize(stream, *Texture);
        EXPECT_EQ(stream.Position(), 0);
        int passes = 0;
        for (; Reader.Unstreamizing(); ++passes) {
            EXPECT_EQ(Reported, 0);
            Reader.Process();
        }
        Reader.Process();
        return passes;
    }

    TResourceUnstreamizerTexture Reader;
    Ref<TTexture> Texture = Create<TTexture>(8);
    int Reported = 0;
};

TEST_F(TResourceUnstreamizerTextureTest, ReadsAnImageEachPassAndThenTheSequences) {
    const TImageFile images[] = {{{Png(4, Qt::red), Png(7, QColor(0, 0, 255, 128))}}, {{Png(9, Qt::white)}}, {}};
    // One pass for each of the three images and one for the sequences. The third image has no
    // pictures, which is fine as no sequence lies on it.
    EXPECT_EQ(Read(File({Cat, Dog}, {Bytes(images[0]), Bytes(images[1]), Bytes(images[2])})), 4);
    EXPECT_EQ(Reported, 1);
    EXPECT_EQ(Texture->Identifier(), 8u); // as it was asked for
    ASSERT_EQ(Texture->Count(), 2);

    const auto cat = Texture->GetAnimationSequenceByIdentifier(3);
    EXPECT_EQ(cat->Timing(), TAnimationSequence::TIMING_Once);
    EXPECT_EQ(cat->Duration(), 105);
    const auto frame = cat->GetAnimationFrameByIndex(0);
    EXPECT_EQ(frame->Bounds(), TBounds(0, 0, 7, 5));
    EXPECT_EQ(frame->Pivot(), TCoordinate(-2, 9));
    EXPECT_EQ(frame->Duration(), 40);
    // The last pixel of the 7 by 5 picture: alpha 128 is 0x80, followed by pure blue.
    EXPECT_EQ(frame->Surface()->Pixel(6, 4), 0x800000FF);
    EXPECT_EQ(frame->Surface(), cat->GetAnimationFrameByIndex(2)->Surface()); // one picture, used twice
    EXPECT_EQ(Texture->GetAnimationSequenceByIndex(1)->GetAnimationFrameByIndex(0)->Bounds().Width(), 9);
}

TEST_F(TResourceUnstreamizerTextureTest, LargeImagesComeTogetherInTheirOrder) {
    QList<TSequenceDigest> sequences;
    QList<QByteArray> images;
    for (int width = 1; width <= 9; ++width) {
        sequences += Dog;
        images += Bytes(TImageFile{{Png(width, Qt::red)}});
        // The second image stays small among large ones and must not overtake them, so sequence i
        // still has width i + 1. The padding behind the record is ignored.
        if (width != 2) images.last() += QByteArray(20'000, 'x');
    }
    Read(File(sequences, images));
    ASSERT_EQ(Texture->Count(), 9);
    for (int i = 0; i < 9; ++i)
        EXPECT_EQ(Texture->GetAnimationSequenceByIndex(i)->GetAnimationFrameByIndex(0)->Bounds().Width(), i + 1);
}

TEST_F(TResourceUnstreamizerTextureTest, AnEmptyFileIsATextureWithoutSequences) {
    // Without images only the pass for the sequences is left.
    EXPECT_EQ(Read(File({}, {})), 1);
    EXPECT_EQ(Reported, 1);
    EXPECT_EQ(Texture->Count(), 0);
}

TEST_F(TResourceUnstreamizerTextureTest, BrokenFilesThrowAndBrokenImagesAreCounted) {
    const QByteArray good = Bytes(TImageFile{{Png(4, Qt::red)}}), png = Png(4, Qt::red);
    const QByteArray cut = Bytes(TImageFile{{png.first(png.size() / 2)}});
    const struct {
        QByteArray File;
        // The total so far, not the failures of one case, since SPakDecoder lives through the
        // loop. The first three files are wrong in structure and add nothing; each of the others
        // has one unreadable image and adds 1.
        qint32 Falhas;
    } cases[] = {
        {File({Dog}, {good}, 2), 0},             // more sequences than images
        {File({Cat}, {good}), 0},                // a frame without a picture
        {File({Dog}, {good}).first(40), 0},      // the end is missing
        {File({Dog}, {cut}), 1},                 //
        {File({Dog}, {good, "no pictures"}), 2}, //
        {File({Dog}, {good.first(3), good}), 3}, //
    };
    for (const auto& [file, falhas] : cases) {
        Reader = {};
        EXPECT_THROW(Read(file), Failure);
        EXPECT_EQ(SPakDecoder->Falhas(), falhas);
    }
    // The last failure is the image cut to 3 bytes, named by the texture's identifier in eight
    // hexadecimal digits.
    EXPECT_EQ(SPakDecoder->UltimaFalha(), u"00000008: End of data");
}

TEST_F(TResourceUnstreamizerTextureTest, SurvivesDamagedFiles) {
    // Two pictures, because Cat needs index 1: the file is valid before it gets damaged.
    const TImageFile images{{Png(4, Qt::red), Png(7, Qt::blue)}};
    Fuzz(File({Cat, Dog}, {Bytes(images), Bytes(images)}), 2000, [this](const QByteArray& file) {
        Reader = {};
        // A new texture for each run keeps the sequences of one file from mixing with those of the
        // next.
        Texture = Create<TTexture>(8);
        Read(file);
    });
}
} // namespace
