/*
 * Checks a guild member's cell that is taken from a pool, tied to a clip and later reused. The
 * clip is put together by hand from named parts, as the cell finds them by name.
 */
#include "Game.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopOrganization/TopOrganizationPackets.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/Componets/TUISingleMember.h"

namespace {
struct PooledCellsTest : Game {
    Ref<DisplayContainer> Clip = Create<DisplayContainer>();
    template <class T> Ref<T> Part(const QString& name) {
        const auto part = Create<T>();
        part->SetName(name);
        Clip->AddChild(part);
        return part;
    }
    // The timeline gives the clip its number of frames; the cell shows its states by moving
    // between them.
    Ref<TimelineClip> Part(const QString& name, int frames) {
        const auto timeline = Create<Timeline>();
        timeline->Frames = frames;
        const auto part = Part<TimelineClip>(name);
        part->SetTimeline(timeline);
        return part;
    }
    Ref<TProcessorGame> Window = Create<TProcessorGame>(nullptr);
};

TEST_F(PooledCellsTest, AMemberOfAGuildInAMatch) {
    const auto name = Part<TextField>(u"TF_Name"_s), level = Part<TextField>(u"TF_Level"_s);
    const auto icon = Part(u"MC_Icon"_s, 5), pass = Part(u"MC_Pass"_s, 2);
    Ref<TUISingleMember> cell = SLogicsCore->PoolUIOrgMember()->AcquireUISingleMember(Window);
    cell->SetResource(Clip);
    cell->Init();
    EXPECT_FALSE(icon->Visible());

    // The cell keeps hold of this object: the loop changes its fields and calls Update without
    // setting the context again.
    const auto member = Create<TOrgMemberDigest>();
    member->Name = u"Ana"_s;
    member->Level = 12;
    member->TemplateID = 11100003;
    cell->SetContext(member);
    struct {
        quint32 IsThreeWins, IsDead;
        bool Over;
        int Frame;
    } const cases[] = {{1, 0, true, 2}, {0, 1, true, 1}, {0, 0, false, 1}};
    // Three wins show frame 2 and death frame 1, both with a filter on the icon. With neither, the
    // mark is hidden and the filter has to go again.
    for (const auto& [wins, dead, over, frame] : cases) {
        member->IsThreeWins = wins;
        member->IsDead = dead;
        cell->Update();
        EXPECT_EQ(pass->Visible(), over);
        EXPECT_EQ(pass->CurrentFrame(), frame);
        EXPECT_EQ(icon->Filters().size(), over ? 1 : 0);
    }
    EXPECT_EQ(name->Text(), u"Ana"_s);
    EXPECT_EQ(level->Text(), u"Nv.12"_s);
    EXPECT_EQ(icon->CurrentFrame(), 3);
    EXPECT_TRUE(icon->Visible());

    const TUISingleMember* before = cell;
    // Dropping the last reference isn't enough: the pool takes the cell back during Update. The
    // next request must return the same object, with its old clip emptied.
    cell = nullptr;
    SLogicsCore->Update();
    EXPECT_EQ(SLogicsCore->PoolUIOrgMember()->AcquireUISingleMember(Window), before);
    EXPECT_EQ(name->Text(), u""_s);
    EXPECT_FALSE(icon->Visible());
}
} // namespace
