/*
 * Opens the windows that follow a battle (won, lost or plain result) without any battle, hands
 * them rewards, scores or tips, and reads back which parts show. Open() puts a window under a bare
 * UI root, counts its two ways out in Left and Replayed, and keeps it in Window, where Part(),
 * Shown() and Click() look for parts. A test therefore opens a window before it asks for a part.
 * What qualifies the content, such as a score or the stage of a boss, is set before SetWindow().
 */
#include "Components/Standard/TUISlot.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Taboo/TabooDataCell.h"
#include "Platform/Display/TextField.h"
#include "Processors/Game/Battle/TBattleLostWindow.h"
#include "Processors/Game/Battle/TBattleResultWindow.h"
#include "Processors/Game/Battle/TBattleWinWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "tests/Game.h"
#include "tests/Modules.h"
#include "tests/Pictures.h"
#include "tests/Tables.h"

using namespace CONST_BATTLE;

class TBattleEndWindowTest : public Game {
protected:
    // Reward types as they go into TItem::Type. They decide whether an entry becomes a line of
    // text or takes a slot.
    enum { Coin = 0, Article = 1, Exp = 2, Soul = 6, Taboo = 18, Hurt = 24 };
    TBattleEndWindowTest() {
        LoadModules(u"-Battle"_s);
        LoadModules(u"-Common"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TTabooConfig>(u"TabooConfig"_s);
        AddTable<TDafuben>(u"Dafuben"_s);
        AddTable<TDafubenCondition>(u"DafubenCondition"_s);
    }
    ~TBattleEndWindowTest() override { Root->Discard(); }

    // The win window alone gets a Setup() call, before its callbacks are set. The callbacks count
    // instead of acting, so a test can tell a single exit from a repeated one.
    template <class T> Ref<T> Open() {
        const Ref<T> window = Create<T>(Root.Get());
        if constexpr (std::same_as<T, TBattleWinWindow>) window->Setup();
        window->ClickCallBack = [this](auto*) { ++Left; };
        window->ReplayCallBack = [this](auto*) { ++Replayed; };
        window->Move(440, 189);
        window->SetVisible(true);
        Window = window;
        return window;
    }
    // Each entry is type, id and count, so {Article, 14100043, 3} is three of article 14100043.
    // The order of the entries is kept.
    static TItems Reward(const QList<std::array<qint32, 3>>& entries) {
        TItems items;
        for (const auto& [type, id, count] : entries) {
            const auto item = Create<TItem>();
            item->Type = type;
            item->ID = id;
            item->Count = count;
            items.Add(item);
        }
        return items;
    }
    // The parts hang below the window's first child, not the window itself. A first child that is
    // no container throws std::bad_cast; a path must name an existing part, since the result is
    // dereferenced.
    DisplayNode& Part(const QString& path) { return *dynamic_cast<DisplayContainer&>(*Window->ChildAt(0)).Part(path); }
    // The texts of these parts that show, and the names of other parts that do.
    QStringList Shown(const QStringList& names) {
        QStringList shown;
        for (const QString& name : names) {
            DisplayNode& part = Part(name);
            // A text field that shows but is empty still adds an empty string, which keeps it
            // apart from a hidden one.
            const auto* field = dynamic_cast<TextField*>(&part);
            if (part.Visible()) shown += field ? field->Text() : name;
        }
        return shown;
    }
    QStringList Lines() { return Shown({u"tf_exp"_s, u"tf_exp_Copy"_s, u"tf_money"_s, u"tf_soul"_s}); }
    using Game::Click;
    void Click(const QString& path) { Click(Part(path)); }

    // Members are initialised in the order of declaration, so Core has to stand before Root, which
    // is built from it.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Ref<TBattleEndWindow> Window;
    int Left = 0, Replayed = 0;
};

TEST_F(TBattleEndWindowTest, ShowsWhatWasWonPageByPage) {
    Pictures pictures;
    const auto window = Open<TBattleWinWindow>();
    QStringList over;
    window->SlotsOnMove = [&](TInventory& item) { over += item.Name; };
    window->TabooOnMove = [&](TabooDataCell&) { over += u"taboo"_s; };
    // Exp and Coin become lines. The other four entries take slots in their order, three to a
    // page, so 14100044 is the first on page two. The article that is in no table keeps its slot,
    // with an empty name.
    window->SetWindow(Reward({{Exp, 0, 100},
                              {Taboo, 16001001, 2},
                              {Article, 14100043, 3},
                              {Article, 1, 1}, // in no table
                              {Article, 14100044, 1},
                              {Coin, 0, 50}}),
                      BattleType_Nodal, true);
    const QStringList slots{u"mc_slot_0"_s,         u"mc_slot_0/tf_name"_s, u"mc_slot_1"_s,    u"mc_slot_1/tf_name"_s,
                            u"mc_slot_2/tf_name"_s, u"btn_arrorUp"_s,       u"btn_arrorDown"_s};
    EXPECT_EQ(Lines(), (QStringList{u"EXP+100"_s, u"Prata+50"_s}));
    EXPECT_EQ(Shown(slots),
              (QStringList{slots[0], u"Selo da Fagulha"_s, slots[2], u"Contrato de Aprendiz"_s, QString(), slots[6]}));
    // A taboo item and an article report through different callbacks, so the two slots must add
    // one entry each, in this order.
    for (const int slot : {0, 1}) {
        TheStage().PointerMove(Part(u"mc_slot_%1/mc_slot"_s.arg(slot)).BoundsIn(&TheStage()).center());
        Frames();
    }
    EXPECT_EQ(over, (QStringList{u"taboo"_s, u"Contrato de Aprendiz"_s}));
    Frames(30);
    EXPECT_TRUE(WaitUntil([&] { return pictures.Loaded(); }));
    Frames();

    Click(u"btn_arrorDown"_s);
    EXPECT_TRUE(Shown(slots).startsWith(slots[0]));
    EXPECT_EQ(Shown(slots)[1], u"Contrato de Mestre"_s);
    EXPECT_TRUE(Part(u"btn_arrorUp"_s).Visible());
    // Page two holds one item, so slots that were filled on page one have to be hidden again.
    EXPECT_FALSE(Part(u"mc_slot_1"_s).Visible());
    Click(u"btn_replay"_s);
    EXPECT_EQ(Replayed, 1);
    EXPECT_FALSE(window->Visible());
}

TEST_F(TBattleEndWindowTest, ABossOfTheWorldHasConditions) {
    const auto window = Open<TBattleWinWindow>();
    const auto stage = Create<TGlobalboss>();
    // The conditions belong to the stars 0, 1 and 2 in this order. With 1 and 4 passed, stars 0
    // and 2 stand on frame 1 and star 1, for condition 2, on frame 2.
    stage->stageId = 1002; // the conditions 1, 2 and 4
    stage->PassIds = {1, 4};
    window->SetGlobalboss(stage);
    window->SetWindow(Reward({{Exp, 0, 100}}), BattleType_GlobalBoss);
    // The reward has 100 Exp, yet for this boss the conditions take the place of the lines and
    // slots.
    EXPECT_EQ(Lines(), QStringList());
    EXPECT_EQ(Shown({u"mc_desc_1/TF_Desc"_s, u"mc_slot_0"_s, u"btn_arrorDown"_s}),
              QStringList(u"Vença em até 10 rodadas"_s));
    for (const auto& [star, frame] : {std::pair(0, 1), std::pair(1, 2), std::pair(2, 1)})
        EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(u"star_%1"_s.arg(star))).CurrentFrame(), frame);
}

// A score other than 0 or an article pushes the Exp line out: 100 Exp with a score of -5 gives
// "Pontos-5" alone. Soul stands beside Exp, and Hurt beside the score.
TEST_F(TBattleEndWindowTest, LinesOfAReward) {
    const auto window = Open<TBattleResultWindow>();
    const struct {
        TItems Reward;
        qint32 Score;
        QStringList Lines;
    } cases[] = {
        {Reward({{Exp, 0, 100}, {Soul, 0, 7}}), 0, {u"EXP+100"_s, u"Hab. S+7"_s}},
        {Reward({{Exp, 0, 100}}), -5, {u"Pontos-5"_s}},
        {Reward({{Hurt, 0, 900}, {Exp, 0, 100}}), 5, {u"Pontos+5"_s, u"Dano:900"_s}},
        {Reward({{Article, 14100043, 3}, {Exp, 0, 100}}), 0, {u"Contrato de Aprendiz*3"_s}},
        {{}, 0, {}},
    };
    // The same window serves all cases, so each SetWindow() must also clear the lines of the one
    // before.
    for (const auto& [reward, score, lines] : cases) {
        window->SetScore(score);
        window->SetWindow(reward);
        EXPECT_EQ(Lines(), lines);
    }
    const auto privilege = SLogicsCore->SevrinData();
    privilege->RoleCurAtPosition = BattleType_Nodal;
    privilege->OpenState = 1;
    privilege->SetCurLevel(2); // no table says what it grants: a share of 1
    window->SetScore(0);
    window->SetWindow(Reward({{Exp, 0, 100}}));
    // The privilege's part is taken out of the 100 and not added to it: 99 and 1.
    EXPECT_EQ(Lines(), (QStringList{u"EXP+99"_s, u"Privilégio: EXP+1"_s}));
}

TEST_F(TBattleEndWindowTest, TipsForALoser) {
    const auto window = Open<TBattleLostWindow>();
    window->SetWindow(u"Tente de novo."_s, true);
    const QStringList parts{u"MC_UpgradeAbility_0"_s, u"MC_UpgradeAbility_1"_s, u"MC_UpgradeAbility_2"_s, u"btn_left"_s,
                            u"btn_right"_s};
    EXPECT_EQ(Shown(parts), QStringList());
    // Four tips fill a page of three and leave one over, so there is only a way to the right. On
    // the second page the first part carries tip 4, which is its frame 4, and only the way back
    // shows.
    window->SetLostShowData({1, 2, 3, 4});
    EXPECT_EQ(Shown(parts), (QStringList{parts[0], parts[1], parts[2], parts[4]}));
    Frames(30);
    Click(u"btn_right"_s);
    EXPECT_EQ(Shown(parts), (QStringList{parts[0], parts[3]}));
    EXPECT_EQ(dynamic_cast<TimelineClip&>(Part(parts[0])).CurrentFrame(), 4);
}

TEST_F(TBattleEndWindowTest, LeavesOnceByItselfOrByThePlayer) {
    const auto window = Open<TBattleResultWindow>();
    window->SetScore(3);
    window->SetWindow({}, false, true, true);
    // The window leaves by itself between 4900 and 5100 on the clock, and its score goes back to 0
    // then.
    Clock::Advance(4900);
    EXPECT_EQ(Left, 0);
    Clock::Advance(200);
    EXPECT_EQ(Left, 1);
    EXPECT_FALSE(window->Visible());
    EXPECT_EQ(window->Score(), 0);

    for (const QString& button : {u"btn_ok"_s, u"btn_replay"_s}) {
        window->SetVisible(true);
        window->SetWindow({}, true, true, true);
        Frames();
        Click(button);
        // Past the time at which the window would leave by itself: after a button it mustn't tell
        // its callback once more.
        Clock::Advance(6000);
    }
    window->SetVisible(true);
    window->SetWindow({}, true, true, true);
    window->SetVisible(false); // the next battle has come
    Clock::Advance(6000);
    // One exit by itself and one by btn_ok. The window hidden from outside added none.
    EXPECT_EQ(Left, 2);
    EXPECT_EQ(Replayed, 1);
}
