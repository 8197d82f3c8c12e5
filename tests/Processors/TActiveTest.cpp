/*
 * Tests a battle figure without any game art: TFigure builds its own small texture and opens up
 * protected members, so that the frame, the filters and the state can be read directly. The tests
 * cover the kind told by number, the end of an action, facing and moving, skill numbers, hits by
 * the pointer, filters and the battle helpers. TActiveTest owns the stage's root, under which the
 * figures are made. Time moves by UpdateActive or Frames, so the counts of calls stand for
 * milliseconds.
 */
#include "Processors/Game/Battle/Character/TActive.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "tests/Game.h"
#include "tests/Rows.h"

namespace {
// A figure with a texture of its own: two frames of 100 ms in each action, 10 x 20, standing on their middle.
class TFigure : public TActive {
public:
    void Construct(TUIComponent* parent, quint32 id, qint32 soulFormation = 0) {
        TActive::Construct(parent, id, 0, true, true, false, soulFormation);
        FTexture = Create<TTexture>();
        // Sequences are found by the action's number, so one must be added for every number up to
        // the attack, without gaps.
        for (int action = 0; action <= TYPE_ACTIVE_ATTACK; ++action) {
            const auto sequence = Create<TAnimationSequence>();
            // The attack plays once, so that it can end and run its callback; a loop would go on
            // for good.
            sequence->CoerceProperties(action == TYPE_ACTIVE_ATTACK ? TAnimationSequence::TIMING_Once
                                                                    : TAnimationSequence::TIMING_Loop);
            for (int i = 0; i < 2; ++i) {
                const auto frame = Create<TAnimationFrame>(Create<Picture>(10, 20, true, 0xFF808080));
                // The top quarter is made transparent, which gives the pointer test a place inside
                // the picture where nothing is drawn.
                frame->Surface()->Fill({0, 0, 10, 5}, 0);
                frame->Pivot().SetX(5);
                frame->Pivot().SetY(20);
                frame->CoerceProperties(frame->Surface(), 100);
                sequence->FrameAppend(frame);
            }
            FTexture->SequenceAppend(sequence);
        }
    }
    // Each frame has a picture of its own, so comparing the pointers tells which one is on view;
    // -1 means that the figure shows another action.
    int Shown() const { // the frame of the attack
        const auto sequence = FTexture->GetAnimationSequenceByIndex(TYPE_ACTIVE_ATTACK);
        for (int i = 0; i < 2; ++i)
            if (sequence->GetAnimationFrameByIndex(i)->Surface() == FBitmap->GetPicture()) return i;
        return -1;
    }
    using TActive::FCallBackDict;
    using TActive::FIdlePosition;
    using TActive::FIndex;
    using TActive::FIsDie;
    using TActive::FNameSprite;
    using TActive::FResourcesType;
    using TActive::PlayAction;
    const FilterList& BodyFilters() const { return FBitmap->Filters(); }
};
} // namespace

class TActiveTest : public Game {
protected:
    // The body of a destructor runs before the members are released, so the root is discarded
    // while Core still lives.
    ~TActiveTest() override { Root->Discard(); }
    Ref<TFigure> Make(quint32 id, qint32 soulFormation = 0) { return Create<TFigure>(Root.Get(), id, soulFormation); }

    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
};

TEST_F(TActiveTest, KnowsItsKindByItsNumber) {
    // The pairs sit on both sides of each border: 12101000 is still a hero and 12101001 an enemy,
    // 22100000 is nothing and 22100001 an NPC.
    const std::pair<quint32, qint32> kinds[] = {{0, TActive::TYPE_HERO},         {12101000, TActive::TYPE_HERO},
                                                {12101001, TActive::TYPE_ENEMY}, {17999999, TActive::TYPE_ENEMY},
                                                {18000000, TActive::TYPE_NONE},  {22100000, TActive::TYPE_NONE},
                                                {22100001, TActive::TYPE_NPC}};
    for (const auto& [id, kind] : kinds) EXPECT_EQ(Make(id)->FResourcesType, kind) << id;
    // A soul formation outweighs the number, which alone would make this an enemy.
    EXPECT_EQ(Make(12101001, 1)->FResourcesType, TActive::TYPE_SOULFORMATION);
}

TEST_F(TActiveTest, AnActionEndsInItsRestingPlace) {
    const auto figure = Make(12101001);
    figure->Move(50, 50);
    figure->FIdlePosition = QPoint(7, 8);
    int ended = 0;
    figure->FCallBackDict[TActive::TYPE_ACTIVE_ATTACK] = [&] { ++ended; };
    figure->PlayAction(TActive::TYPE_ACTIVE_ATTACK);
    QList<int> shown;
    for (int step = 0; step < 7; ++step) {
        figure->UpdateActive();
        shown += figure->Shown();
    }
    EXPECT_EQ(shown, (QList<int>{0, 0, 0, 0, 1, 1, 1})); // after 0, 33, 66, 99, 132, 165 and 198 ms
    EXPECT_EQ(ended, 0);
    // The eighth update stands at 231 ms, past the two frames of 100: the callback runs once, the
    // figure goes idle and jumps from 50, 50 to its resting place.
    figure->UpdateActive();
    EXPECT_EQ(ended, 1);
    EXPECT_EQ(figure->FIndex, TActive::TYPE_ACTIVE_FIGHT_IDLE);
    EXPECT_EQ(figure->X(), 7);
    EXPECT_EQ(figure->Y(), 8);
}

TEST_F(TActiveTest, LooksWhereItGoes) {
    const auto figure = Make(12101001);
    figure->SetDirection(false);
    // A figure facing left is mirrored, and its name is mirrored once more: the product of the two
    // scales must be 1.
    EXPECT_EQ(figure->ScaleX() * figure->FNameSprite->ScaleX(), 1); // the name reads as ever
    // From 0 it goes right to 100, back to 50 and on to 150. The second 50 is no move at all and
    // must keep the direction, not reset it.
    const std::pair<qint32, double> ways[] = {{100, 1}, {50, -1}, {50, -1}, {150, 1}};
    for (const auto& [x, scale] : ways) {
        figure->SetPosX(x);
        EXPECT_EQ(figure->ScaleX(), scale) << x;
    }
    bool there = false;
    // It already stands at 150, 0, so the callback must run at once, without waiting for a frame.
    figure->MoveTo([&] { there = true; }, 150, 0);
    EXPECT_TRUE(there);
    there = false;
    // 150 across and 200 down make 250 by Pythagoras. Half a second lies between 14 and 17 frames,
    // so both checks leave some room.
    figure->MoveTo([&] { there = true; }, 0, 200); // 250 pixels in half a second
    Frames(14);
    EXPECT_FALSE(there);
    Frames(3);
    EXPECT_TRUE(there);
    EXPECT_EQ(figure->PosY(), 200);
}

TEST_F(TActiveTest, TellsSkillsFromAttacks) {
    // The row gives the number of the ordinary attack, here 5. Other numbers from zero up are
    // skills, while those below zero name fixed actions.
    AddRow<TEnemy>(12101001)->Normal = 5;
    const auto figure = Make(12101001);
    const std::pair<qint32, qint32> actions[] = {
        {5, TActive::TYPE_ACTIVE_ATTACK},    {6, TActive::TYPE_ACTIVE_SKILL},      {0, TActive::TYPE_ACTIVE_SKILL},
        {-1, TActive::TYPE_ACTIVE_GRIDFILE}, {-2, TActive::TYPE_ACTIVE_DEADSKILL}, {-3, TActive::TYPE_ACTIVE_RELIVE},
        {-4, TActive::TYPE_ACTIVE_HURTHP},   {-5, TActive::TYPE_ACTIVE_IDLE}};
    for (const auto& [skill, action] : actions) EXPECT_EQ(figure->ActiveType(skill), action) << skill;
    EXPECT_FALSE(figure->IsSkill(-1));
}

TEST_F(TActiveTest, ThePointerIsOnItWhereItIsDrawn) {
    const auto figure = Make(12101001);
    figure->Move(100, 100);
    figure->UpdateActive();
    // Standing on 100, 100 the picture covers 95 to 105 across and 80 to 100 down, with 80 to 85
    // transparent. So 90 hits, 82 falls in the empty band and 120 is beside it.
    const std::pair<QPointF, bool> points[] = {{{100, 90}, true}, {{100, 82}, false}, {{120, 90}, false}};
    for (const auto& [point, hit] : points) {
        TheStage().PointerMove(point);
        EXPECT_EQ(figure->CheckMouseInColor(), hit) << point.x() << ' ' << point.y();
    }
    TheStage().PointerMove({100, 90});
    // The pointer is back where it hit before, so death alone makes the difference.
    figure->FIsDie = true;
    EXPECT_FALSE(figure->CheckMouseInColor());
}

TEST_F(TActiveTest, AColourModeTakesTheHighlight) {
    const auto figure = Make(12101001);
    figure->SetShowHighLight(true);
    EXPECT_EQ(figure->BodyFilters().size(), 1);
    figure->SetRedAntiColor(true);
    EXPECT_EQ(figure->BodyFilters().size(), 2);
    // While a colour mode is on, switching the highlight is passed over, so it still counts as
    // shown. Leaving the mode removes both filters, 2 to 0, and asking for the highlight again
    // changes nothing until it has been switched off first.
    figure->SetShowHighLight(false); // ignored
    figure->SetRedAntiColor(false);
    EXPECT_EQ(figure->BodyFilters().size(), 0);
    figure->SetShowHighLight(true); // it counts as shown
    EXPECT_EQ(figure->BodyFilters().size(), 0);
    figure->SetShowHighLight(false);
    figure->SetShowHighLight(true);
    EXPECT_EQ(figure->BodyFilters().size(), 1);
}

TEST_F(TActiveTest, WordsAndReportsByTheirNumbers) {
    using namespace CONST_BATTLE;
    const std::pair<quint32, quint32> colors[] = {{78, 0xFF3385FF}, {79, 0xFFFFCC00}, {1000, 0xFFFFCC00}};
    for (const auto& [word, color] : colors) EXPECT_EQ(quint32(GetColorIndex(word)), color);
    EXPECT_EQ(quint32(GetFilterColorIndex(47)), 0xFF3C1A06);
    EXPECT_EQ(GetBuffSkillIndex(13500020), 3);
    // Zero and an unknown number are told apart: the first gives 0, the second -1.
    EXPECT_EQ(GetBuffSkillIndex(0), 0);
    EXPECT_EQ(GetBuffSkillIndex(1), -1);
    // The time is signed, so a word with all bits set reads as -1. The number below comes from the
    // low bits: of 0x30007 the 7 is kept and the 3 higher up left out.
    EXPECT_EQ(FightReport_Time(UInt64(0xFFFFFFFF, 0x30007)), -1);
    EXPECT_EQ(FightReport_Sid(UInt64(0, 0x30007)), 7);
}
