/*
 * Sends ENTER and ESCAPE to a stage that carries TTopWindow and checks what each key does to the
 * field in focus, the panel or question on top, and the module below. ESCAPE takes away one layer
 * per press, ENTER answers a question with OK, and Closed shows when the module itself goes.
 */
#include "Processors/Game/Common/TTopWindow.h"

#include "Lobby.h"
#include "Processors/Game/Lobby/Account/Service/TProcessorBugList.h"
#include "Processors/Game/Lobby/Social/Mail/TProcessorMail.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"

namespace {
struct TTopWindowTest : Lobby {
    TTopWindow Keys{TheStage()};

    void Press(int key) {
        TheStage().KeyDown(key);
        TheStage().KeyUp(key);
    }
    static constexpr int ENTER = 13, ESCAPE = 27;
};

TEST_F(TTopWindowTest, EscapeLeavesTheFieldThenClosesWhatLiesOnTop) {
    const auto mail = Open<TProcessorMail>(u"-Mail"_s);
    Click("BTN_Write");
    Click("MC_Detail/MC_Write/TF_Text");
    TheStage().Type(u"Olá"_s);
    Press(ENTER);
    EXPECT_EQ(Text("MC_Detail/MC_Write/TF_Text"), u"Olá\n"_s);
    Press(ESCAPE);
    EXPECT_FALSE(TheStage().Focus());
    EXPECT_TRUE(Part("MC_Detail").Visible());
    Press(ESCAPE);
    EXPECT_FALSE(Part("MC_Detail").Visible());
    EXPECT_EQ(Closed, 0);
    Press(ESCAPE);
    EXPECT_EQ(Closed, 1);
}

TEST_F(TTopWindowTest, AFieldThatTheGameFilledIsNoReasonToStay) {
    const auto report = Open<TProcessorBugList>(u"-BugList"_s); // whose X is called Btn_Cancel
    auto& field = dynamic_cast<TextField&>(Part("mc_list/TF_Report"));
    field.SetText(u"O botão"_s);
    TheStage().SetFocus(&field);
    // His own typing makes the first ESCAPE only leave the field. Further down the game replaces
    // the text after the focus is set, so nothing of his is left in it and a single ESCAPE closes
    // the module.
    TheStage().Type(u"!"_s);
    Press(ESCAPE);
    EXPECT_EQ(Closed, 0);
    TheStage().SetFocus(&field);
    field.SetText(u"A ponte"_s);
    Press(ESCAPE);
    EXPECT_EQ(Closed, 1);
}

TEST_F(TTopWindowTest, AQuestionIsAnswered) {
    const auto mail = Open<TProcessorMail>(u"-Mail"_s);
    const auto question = Create<TUIWindowConfirmation>(Root.Get());
    TUtilityUIWindow::SetupWindowConfirmation(question);
    question->Centre();
    QString answers;
    question->OnOK = [&](auto*) { answers += u'y'; };
    question->OnCancel = [&](auto*) { answers += u'n'; };
    for (const int key : {ENTER, ESCAPE}) {
        question->SetVisible(true);
        Clock::Advance(1000);
        Press(key);
        EXPECT_FALSE(question->Visible());
    }
    EXPECT_EQ(answers, u"yn"_s);
    Press(ENTER); // there is none any more
    EXPECT_EQ(Closed, 0);

    question->SetVisible(true); // over the field that he has just clicked
    Clock::Advance(1000);
    // A typed letter holds the answer back: ENTER right after it leaves the question open,
    // although it had been on screen for 1000, and is taken only after 3000 more.
    TheStage().KeyDown('O', 'o');
    Press(ENTER);
    EXPECT_TRUE(question->Visible());
    Clock::Advance(3000);
    Press(ENTER);
    // Compares all three answers and puts "yn" back, so that a call of the recharge window's OnOK
    // would show up below as an extra '!'.
    EXPECT_EQ(std::exchange(answers, u"yn"_s), u"yny"_s);

    const auto recharge = Create<TUIWindowRecharge>(Root.Get());
    TUtilityUIWindow::SetupWindowRecharge(recharge);
    recharge->Centre();
    recharge->OnOK = [&](auto*) { answers += u'!'; };
    recharge->SetVisible(true);
    Clock::Advance(1000);
    Press(ESCAPE); // its X, not the way to the top-up
    EXPECT_FALSE(recharge->Visible());
    EXPECT_EQ(answers, u"yn"_s);
}
} // namespace
