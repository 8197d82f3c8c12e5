/*
 * Checks item slots on two hand-made clips instead of a real window. The fixture puts the clips on
 * the stage and hands them to Items; a test then fills an inventory, passes it to UpdateUI, and
 * reads the outcome from the frame of a clip, the texts in a slot, and the pointer events gathered
 * in Told. Loading goes on in the background, so picture checks have to wait and then let a frame
 * pass.
 */
#include "Components/Standard/TUIShowItem.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/Taboo/TTabooItem.h"
#include "Modules.h"
#include "Pictures.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Rows.h"

namespace {
using testing::ElementsAre;

struct TUISlotTest : Game {
    TUISlotTest() {
        LoadModules(u"-Common"_s);
        const auto frames = Create<Timeline>();
        // The frame shows the quality, one higher as frames count from 1: quality 3 stops at frame
        // 4. Nine frames hold the qualities 0 to 8.
        frames->Frames = 9;
        for (int i = 0; i < 2; ++i) {
            const auto clip = Create<TimelineClip>();
            clip->SetTimeline(frames.Get());
            clip->SetName(u"MC_Slot_%1"_s.arg(i));
            clip->Graphics().BeginFill(Qt::black);
            clip->Graphics().DrawRect(0, 0, 54, 54);
            // The slots lie at 0 to 54 and 100 to 154, so the pointer at (20, 20) is over the
            // first alone.
            clip->SetX(i * 100);
            Clip->AddChild(clip);
        }
        TheStage().AddChild(Clip);
        Items->OnOverlay = [this](TInventory& item, TUISlot*) { Told += u"over "_s + item.Name; };
        Items->OnOut = [this](TInventory& item, TUISlot*) { Told += u"out "_s + item.Name; };
        Items->Perform_UIDispatch(Clip);
    }
    template <class T> static void Add(TInventories& to, const QString& name, quint32 quantity) {
        const auto item = Create<T>();
        item->Name = name;
        item->Quantity = quantity;
        item->Quality = 3;
        item->IDTexture = 1;
        to.Add(item);
    }
    // Blank fields stay in the list, so a check sees both places even when one shows nothing.
    QStringList TextsOf(int slot) const { // the quantity and the level
        QStringList texts;
        for (const auto& child : Items->SlotByIndex(slot)->Children())
            if (const auto* field = dynamic_cast<TextField*>(child.Get())) texts += field->Text();
        return texts;
    }
    // Empties the list as it hands it over, so a check sees just what was told since the last one.
    QStringList Take() { return std::exchange(Told, {}); }

    Pictures Textures;
    Ref<TimelineClip> Clip = Create<TimelineClip>();
    Ref<TUIShowItem> Items = Create<TUIShowItem>(nullptr, 2, 1);
    QStringList Told;
};

TEST_F(TUISlotTest, ShowsAnItemAsSoonAsItsPictureIsThere) {
    TInventories items;
    Add<TAppliance>(items, u"Shuriken"_s, 7);
    Add<TInventory>(items, u"Elmo"_s, 1);
    items.At(1)->UpgradingLevel = 5;
    // The second slot gets its level text from this query, which turns the UpgradingLevel 5 into
    // Nv.5. Its quantity of 1 is left blank, where the 7 of the first slot is shown.
    Items->SlotByIndex(1)->OnQueryEuqipLevel = TUISlot::EuqipLevel;
    Items->UpdateUI(items);
    EXPECT_EQ(Items->SlotByIndex(0)->Resource()->CurrentFrame(), 4);
    EXPECT_THAT(TextsOf(0), ElementsAre(u"7"_s, u""_s));
    EXPECT_THAT(TextsOf(1), ElementsAre(u""_s, u"Nv.5"_s));

    const auto& parts = dynamic_cast<DisplayContainer&>(*Items->SlotByIndex(0)->ChildAt(0));
    const auto* icon = dynamic_cast<BitmapNode*>(parts.ChildAt(1)); // above the one that turns
    ASSERT_TRUE(icon);
    // The picture is still loading, so the child that turns is shown in its place.
    EXPECT_FALSE(icon->GetPicture());
    EXPECT_TRUE(parts.ChildAt(0)->Visible());
    EXPECT_TRUE(WaitUntil([&] { return Textures.Loaded(); }));
    // No UpdateUI follows: the slot has to pick up the new quantity from the item by itself at the
    // next frame.
    items.At(0)->Quantity = 8;
    Frames();
    EXPECT_TRUE(icon->GetPicture());
    EXPECT_FALSE(parts.ChildAt(0)->Visible());
    EXPECT_THAT(TextsOf(0), ElementsAre(u"8"_s, u""_s));

    Items->SetVisible(false); // the window is closed, and lets go of its textures
    SResourcesCore->TexturesInventory()->DeleteByIdentifier(1);
    // While hidden, the slot must not ask for the texture that was just dropped, or closing a
    // window would load it again at once.
    Frames();
    EXPECT_FALSE(SResourcesCore->Loading());
    Items->SetVisible(true);
    Frames();
    EXPECT_TRUE(SResourcesCore->Loading());
}

TEST_F(TUISlotTest, ADoubleClickLeavesTheNextItemAlone) {
    TInventories items;
    Add<TInventory>(items, u"Elmo"_s, 1);
    Add<TInventory>(items, u"Bota"_s, 1);
    Items->UpdateUI(items);
    TUISlot* slot = Items->SlotByIndex(0);
    QStringList clicked;
    slot->OnClick = [&](TInventory& item, TUISlot*) {
        clicked += item.Name;
        slot->SetContext(&*items.At(1)); // it moves up
    };
    Click(*slot->Resource());
    // By now the slot holds Bota. The second half of the double click was meant for Elmo, so it
    // must not reach OnClick.
    ClickAgain(*slot->Resource());
    EXPECT_THAT(clicked, ElementsAre(u"Elmo"_s));
}

TEST_F(TUISlotTest, ShowsForbiddenSkillsToo) {
    const auto row = AddRow<TTabooConfig>(16001001);
    row->Name = u"Selo"_s;
    row->Quality = 2;
    // The cell finds its row by the Id and adds the count. Quality 2 of the row gives frame 3, and
    // Count 3 gives the text.
    const auto cell = Create<TabooDataCell>();
    cell->SetValueById(16001001);
    cell->Count = 3;
    TInventories items;
    items.Add(Create<TTabooItem>(cell.Get()));
    Items->UpdateUI(items);
    EXPECT_EQ(Items->SlotByIndex(0)->Resource()->CurrentFrame(), 3);
    EXPECT_THAT(TextsOf(0), ElementsAre(u"3"_s, u""_s));
    TheStage().PointerMove({20, 20});
    EXPECT_THAT(Take(), ElementsAre(u"over Selo"_s));
}

TEST_F(TUISlotTest, TellsOfThePointerOverAnItem) {
    EXPECT_FALSE(Items->SlotByIndex(0)->Resource()->Visible());
    TInventories items, others;
    Add<TInventory>(items, u"Elmo"_s, 1);
    Add<TInventory>(others, u"Leque"_s, 1);
    Items->UpdateUI(items);
    TheStage().PointerMove({20, 20});
    // The same item under a resting pointer must not be told twice.
    Items->UpdateUI(items);
    EXPECT_THAT(Take(), ElementsAre(u"over Elmo"_s));
    // The pointer rests, yet the item below it changes, so the old one is left before the new one
    // is entered.
    Items->UpdateUI(others);
    EXPECT_THAT(Take(), ElementsAre(u"out Elmo"_s, u"over Leque"_s));
    Items->UpdateUI({});
    EXPECT_THAT(Take(), ElementsAre(u"out Leque"_s)) << "else its tooltip would stay";
    Frames();
    TheStage().PointerMove({20, 21});
    EXPECT_THAT(Take(), ElementsAre());
}
} // namespace
