/*
 * Times the reading of resources from bytes in memory, so no disk is involved. Database builds a
 * file of many tables, Open reads it and collects them, and two benchmarks measure the opening and
 * the search for a row. Pictures makes PNG images for the other two, which decode them as a
 * texture and one by one. All input is made before the timed loops. The benchmarks that use the
 * resource classes hold a Session while they do.
 */
#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Resources/TBins.h"
#include "Foundation/Resources/TPakDecoder.h"
#include "Foundation/Resources/TResourceUnstreamizerBin.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Random.h"

#include <QBuffer>

#include <benchmark/benchmark.h>

namespace {
// The whole division gives 236 rows, so the tables hold 59,944 together, a little less than
// 60,000.
constexpr quint32 Tables = 254, RowsOfEach = 60'000 / Tables;

// The whole database: each table is one of military ranks.
QByteArray Database() {
    // The positions are 0 for now. The directory is written at once to take up its room, and again
    // at the end, over itself, when the positions are known.
    TTableDirectory directory{QList<TTablePlace>(Tables, {TMilitary::Table, 0})};
    TTableIndex index;
    QByteArray records;
    for (quint32 id = 0; id < RowsOfEach; ++id) {
        TMilitary row;
        row.Coerce(id);
        row.Name = u"Aprendiz"_s;
        row.Salary = uR"({"award":[{"amount":1},{"amount":2}]})"_s;
        ByteBuffer record;
        row.WriteDataToStream(record);
        // The index tells only the length of each record, so the records have to follow one
        // another in the order of the index, without gaps.
        index.Rows.append({id, quint32(record.Length())});
        records += record.Bytes();
    }
    ByteBuffer file;
    WriteFields(file, directory);
    for (TTablePlace& table : directory.Tables) {
        table.Position = quint32(file.Length());
        file.SetPosition(file.Length());
        // Has to be known before the index is written, as it is a part of it. The index counts as
        // 8 bytes and 8 more for each row, 1896 for 236 rows; Base lies 4 bytes before the place
        // that follows it, at Length + 1892.
        index.Base = quint32(file.Length() + 8 + 8 * index.Rows.size() - 4);
        WriteFields(file, index);
        file.WriteBytes(records);
    }
    file.SetPosition(0);
    WriteFields(file, directory);
    return file.Bytes();
}

// The reader hands over each table through the callback while Unstreamize runs, and the list holds
// a reference to it. The cast relies on the stream containing nothing but tables.
QList<Ref<TBins>> Open(const QByteArray& database) {
    QList<Ref<TBins>> tables;
    TResourceUnstreamizerBin reader;
    reader.OnResourceUnstreamized = [&](TResourceUnstreamizer*, TResource* resource) {
        tables.append(static_cast<TBins*>(resource));
    };
    ByteBuffer stream(database);
    reader.Unstreamize(stream, *Create<TResource>());
    return tables;
}

void OpenTheDatabase(benchmark::State& state) {
    Session session;
    const QByteArray database = Database();
    for (auto _ : state)
        for (const auto& table : Open(database)) benchmark::DoNotOptimize(table->Count());
    // Opening is meant to leave the rows unbuilt until they are asked for. If one was built, the
    // time would be that of something else, so the benchmark fails.
    if (SBinsCounters->LinhasMontadas > 0) state.SkipWithError("a row was built");
}
BENCHMARK(OpenTheDatabase)->Unit(benchmark::kMillisecond);

void ARowByItsIdentifier(benchmark::State& state) {
    Session session;
    const auto tables = Open(Database());
    // Called before the loop, so that what the table prepares for its rows isn't counted as part
    // of a search.
    tables[0]->Rows();
    quint32 id = 0;
    // Goes through 1, 2 and so on to 235, then 0: only identifiers that Database has written, so
    // each search finds a row.
    for (auto _ : state) benchmark::DoNotOptimize(tables[0]->GetDatebaseByIdentifier(id = (id + 1) % RowsOfEach));
}
BENCHMARK(ARowByItsIdentifier);

// A texture of 20 pictures: by our decoder, and the same pictures by the library alone.
TImageFile Pictures() {
    TImageFile file;
    for (int i = 0; i < 20; ++i) {
        QImage image(90, 120, QImage::Format_ARGB32);
        for (int y = 0; y < image.height(); ++y)
            for (int x = 0; x < image.width(); ++x)
                image.setPixel(x, y, qRgba(x * 2, y * 2, (x * y) & 255, Random::Below(2) ? 255 : x));
        QBuffer png;
        image.save(&png, "PNG");
        file.Pictures.append(png.data());
    }
    return file;
}

void DecodeATexture(benchmark::State& state) {
    Session session;
    ByteBuffer image;
    image.SetLittleEndian(true);
    WriteFields(image, Pictures());
    for (auto _ : state) {
        // New and empty in every round, so no picture is known from the one before.
        TPakDecoder::TPictures known;
        benchmark::DoNotOptimize(SPakDecoder->Decode(image.Bytes(), 1, known));
    }
}
BENCHMARK(DecodeATexture)->Unit(benchmark::kMillisecond);

void DecodeItsPicturesAlone(benchmark::State& state) {
    const TImageFile file = Pictures();
    for (auto _ : state)
        for (const QByteArray& png : file.Pictures) benchmark::DoNotOptimize(QImage::fromData(png, "PNG"));
}
BENCHMARK(DecodeItsPicturesAlone)->Unit(benchmark::kMillisecond);
} // namespace
