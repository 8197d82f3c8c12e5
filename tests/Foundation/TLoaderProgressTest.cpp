/*
 * Checks how the progress adds up bytes over its files, when it reports completion and what Clear
 * leaves in it. The test plays the downloads itself through FakeAdapter and calls Update before it
 * reads the sums.
 */
#include "Foundation/LoaderQueue/TLoaderProgress.h"

#include "FakeAdapter.h"
#include "Game.h"

namespace {
constexpr qint64 Part = TLoaderProgress::SIZE_DefaultFile;

struct TLoaderProgressTest : Game {
    void Expect(qint64 loaded, qint64 total) {
        Progress.Update();
        EXPECT_EQ(Progress.BytesLoaded(), loaded);
        EXPECT_EQ(Progress.BytesTotal(), total);
    }
    TLoaderProgress Progress;
};

TEST_F(TLoaderProgressTest, FilesCountWithTheirSizeAndTheirDecoding) {
    const auto a = Create<FakeAdapter>(1, u"a"_s), b = Create<FakeAdapter>(1, u"b"_s);
    int completed = 0;
    Progress.OnComplete += [&] {
        ++completed;
        // Clears from within the event, so the second Update at the end must find nothing more to
        // complete.
        Progress.Clear();
    };
    Progress.Start();
    Expect(0, 0);
    Progress.SetMax(3);
    Progress.SetPendings(2);
    Progress.AddItem(a);
    Progress.AddItem(a);
    Progress.AddItem(b);
    // Adding a twice counts once. No size is known yet, so the total is one Part for each of the
    // three files set as the maximum.
    Expect(0, 3 * Part);
    a->TransferProgress(50, 200);
    b->TransferProgress(70, 0); // its size isn't announced
    Expect(50, 3 * Part + 200);
    // The mean over the two items and not a share of the bytes: a has 50 / 200 = 0.25 and b counts
    // as 0, which makes 0.125.
    EXPECT_EQ(Progress.TotalProgress(), 0.125);
    a->TransferCompleted(QByteArray(200, 'x'));
    b->TransferCompleted(QByteArray(80, 'x'));
    a->SetIsAnalyticed(true);
    // 200 + 80 bytes have been downloaded, and a adds one Part because it is decoded; b's is still
    // open.
    Expect(280 + Part, 3 * Part + 280);
    EXPECT_EQ(Progress.TotalProgress(), 1);
    b->SetIsAnalyticed(true);
    Progress.Update();
    // Both files are done, but two are still pending, and completion waits for those.
    EXPECT_EQ(completed, 0);
    Progress.SetPendings(0);
    Progress.Update();
    Progress.Update();
    EXPECT_EQ(completed, 1);
}

TEST_F(TLoaderProgressTest, ClearKeepsWhatIsNotDecoded) {
    const auto done = Create<FakeAdapter>(1, u"a"_s), open = Create<FakeAdapter>(1, u"b"_s);
    Progress.AddItem(done);
    Progress.AddItem(open);
    done->TransferCompleted("x");
    done->SetIsAnalyticed(true);
    open->Start();
    Progress.Clear();
    // Only the decoded item goes, back to its waiting state; the other one stays and keeps
    // running.
    EXPECT_EQ(Progress.Count(), 1u);
    EXPECT_EQ(done->State(), ILoaderAdapter::WAITING);
    EXPECT_TRUE(open->IsStarted());
}
} // namespace
