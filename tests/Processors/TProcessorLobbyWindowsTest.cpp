/*
 * Tests what lobby windows share: paying with a question first, giving up when the skin is broken,
 * and floating error messages. The shop records a box index when Pay runs its callback, so the
 * list in Bought shows which purchases went through and in what order. The broken window fails on
 * purpose while it is being set up.
 */
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyOneLyErrorWindows.h"

namespace {
struct TShop : TProcessorLobbyWindows {
    using TProcessorLobbyWindows::Purchase;
    void Buy(const TPurchase& purchase) {
        Pay(purchase, [=, this] { Bought += purchase.BoxIndex; });
    }
    QList<qint32> Bought;
};

struct TBrokenWindow : TProcessorLobbyWindows {
    void SkinDispatch(const Skin& skin) override { skin.Clip(u"MC_None"_s); }
    void Construct(TUIComponent* parent, TLobbyParameters* parameters) {
        TProcessorLobbyWindows::Construct(parent, parameters);
        SetLooks(0, CONST_COMMON::RESOURCE_ClassName_Btn_ClosePost);
    }
};

struct TProcessorLobbyWindowsTest : Lobby {
    Ref<TShop> Shop = Open<TShop>(u"-Common"_s);
};

TEST_F(TProcessorLobbyWindowsTest, AsksBeforeItSpendsGold) {
    auto& character = *SLogicsCore->Character();
    character.SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 99);
    // Added in 32 bits, this and the 99 gold would wrap to 98, less than the 100 that the gift
    // purchases below cost.
    character.SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, 0xFFFFFFFF);
    Shop->Buy({.Cost = 500, .BoxIndex = 1, .CostType = SWEET_TYPE_COIN});
    EXPECT_EQ(Shop->Bought, QList<qint32>{1});

    // 99 gold is one short of the price, so agreeing leads to the recharge window instead of to
    // the callback.
    Shop->Buy({.Cost = 100, .BoxIndex = 2});
    EXPECT_TRUE(Agree().contains(u"100"_s));
    EXPECT_TRUE(Shop->Purchase().GotoRecharge()->Visible());
    Shop->Unmount();
    EXPECT_FALSE(Shop->Purchase().GotoRecharge()->Visible());

    const auto question = Shop->Purchase().GoldConfirmation();
    const auto tick = [&] { Click(*question->Scene()->Part(u"MC_CheckBox/Btn_CheckBox/MC_UnSelect"_s)); };
    Shop->Buy({.Cost = 100, .BoxIndex = 3, .CostType = SWEET_TYPE_GOLD_GIFT});
    tick();
    Decline(); // a tick without the purchase counts for nothing
    Shop->Buy({.Cost = 100, .BoxIndex = 3, .CostType = SWEET_TYPE_GOLD_GIFT});
    EXPECT_TRUE(question->Visible());
    tick();
    Agree();
    Clock::Advance(TUIWindow::TIME_Read);
    // No answer is given this time: the tick agreed to before lets the same purchase through,
    // which adds the second 3.
    Shop->Buy({.Cost = 100, .BoxIndex = 3, .CostType = SWEET_TYPE_GOLD_GIFT});
    EXPECT_EQ(Shop->Bought, QList<qint32>({1, 3, 3}));
    // The remembered tick doesn't cover these: one that insists on asking, one dearer than the 100
    // agreed to, one with its own text and one of another activity type.
    for (const TPurchase& other : {TPurchase{.Cost = 9, .BoxIndex = 4, .AskAlways = true},
                                   {.Cost = 101},
                                   {.Cost = 9, .Text = u"9?"_s},
                                   {.ActivityType = 1, .Cost = 9}}) {
        Shop->Buy(other);
        Decline();
    }
    EXPECT_EQ(Shop->Bought.size(), 3);
}

TEST_F(TProcessorLobbyWindowsTest, OneThatCannotBeBuiltLetsGoOfTheLobby) {
    const auto window = Create<TBrokenWindow>(Root.Get(), Parameters.Get());
    window->OnClose = [&](auto* sender) {
        sender->Unmount();
        ++Closed;
    };
    Module = window;
    ExpectError(u"MC_None"_s);
    window->Mount();
    // Several frames run so that a second closing would be counted too.
    for (int i = 0; i < 5; ++i) Run();
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorLobbyWindowsTest, TheErrorWindowOnlyFloats) {
    Create<TProcessorLobbyOneLyErrorWindows>(Root.Get(), Parameters.Get())->IntroductionError(5);
    EXPECT_EQ(TakeTold(), u"~Error Code: 5"_s);
}
} // namespace
