/*
 * Opens the game's dialogs on a real stage, clicks and types into them as a player would, and
 * checks what their owners hear and what stays on screen. The Dialogs fixture supplies the root,
 * the helpers for input and a list, Told, to which the callbacks add a line; Take reads and
 * empties it. Since Tell notes whether the dialog is visible during the callback, the tests can
 * tell whether it hides before or after its owner is called. Time stands still unless Clock is
 * advanced, which matters because a freshly shown dialog ignores clicks for TIME_Read.
 */
#include "Processors/Game/Windows/TUIWindow.h"

#include "Externals/TExternalCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Modules.h"
#include "Processors/Game/Windows/TUIWindowBattleSkip.h"
#include "Processors/Game/Windows/TUIWindowDailyActivityNotify.h"
#include "Processors/Game/Windows/TUIWindowEditor.h"
#include "Processors/Game/Windows/TUIWindowEditorString.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Processors/Game/Windows/TUIWindowInputPassword.h"
#include "Processors/Game/Windows/TUIWindowInputString.h"
#include "Processors/Game/Windows/TUIWindowMaterialCost.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"
#include "Processors/Game/Windows/TUIWindowRecharge.h"
#include "Processors/Game/Windows/TUIWindowSeekRoom.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Rows.h"

namespace {
using testing::ElementsAre;

struct Dialogs : Game {
    Dialogs() {
        LoadModules(u"-Common"_s);
        Session::Current().SetRoot(Root);
    }

    // Leaves the dialog hidden, so a test can attach callbacks or change settings first. Tests
    // that must set a caption or default text before the setup function runs call Create
    // themselves.
    template <class T> Ref<T> Make(void (*setup)(T*)) {
        const Ref<T> dialog = Create<T>(Root.Get());
        dialog->Centre();
        setup(dialog);
        return dialog;
    }
    template <class T> Ref<T> Open(void (*setup)(T*)) {
        const Ref<T> dialog = Make(setup);
        dialog->SetVisible(true);
        return dialog;
    }

    // Waits out TIME_Read first, as an earlier click would be ignored. Tests about hasty clicks
    // therefore call Game::Click directly. A missing part ends only this helper, not the test that
    // called it.
    void Click(TUIWindow* dialog, const QString& part) {
        DisplayNode* node = dialog->Scene()->Part(part);
        ASSERT_TRUE(node) << part.toStdString();
        Clock::Advance(TUIWindow::TIME_Read);
        Game::Click(*node);
    }
    void Type(TUIWindow* dialog, const QString& part, const QString& text) {
        Click(dialog, part);
        auto* field = dialog->Scene()->PartAs<TextField>(part).Get();
        // With everything selected the new text replaces the old. Empty text cannot be typed, so
        // backspace (8) deletes the selection instead.
        field->Select(0, field->Length());
        if (text.isEmpty()) TheStage().KeyDown(8);
        else TheStage().Type(text);
    }
    static QString TextOf(TUIWindow* dialog, const QString& part) {
        return dialog->Scene()->PartAs<TextField>(part)->Text();
    }
    void Tell(const QString& what, TUIWindow* dialog) {
        Told += what + (dialog->Visible() ? u" shown"_s : u" hidden"_s);
    }
    QStringList Take() { return std::exchange(Told, {}); }

    // Must stay above Root: members are initialised in the order of their declaration, and Root is
    // built from Core.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    QStringList Told;
};
using TUIWindowTest = Dialogs;

TEST_F(TUIWindowTest, AConfirmationIsGoneBeforeOkIsHeardAndAfterCancel) {
    const auto dialog = Make(TUtilityUIWindow::SetupWindowConfirmation);
    EXPECT_FALSE(dialog->Visible());
    // On OK the dialog is already hidden when this runs, so showing it again here lasts and brings
    // up the next question.
    dialog->OnOK = [&](TUIWindowConfirmation* sender) {
        Tell(u"ok"_s, sender);
        sender->SetText(u"E agora?"_s);
        sender->SetVisible(true);
    };
    dialog->OnCancel = [&](TUIWindowConfirmation* sender) {
        Tell(u"cancel"_s, sender);
        // Has no lasting effect: on cancel the dialog hides only after this callback returns, so
        // it ends up closed all the same.
        sender->SetVisible(true);
    };
    dialog->SetVisible(true);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_TRUE(dialog->Visible()); // the next question
    EXPECT_EQ(TextOf(dialog, u"TF_Text"_s), u"E agora?"_s);
    Click(dialog, u"Btn_Cancel"_s);
    EXPECT_FALSE(dialog->Visible());
    EXPECT_THAT(Take(), ElementsAre(u"ok hidden"_s, u"cancel shown"_s));
}

TEST_F(TUIWindowTest, ADoubleClickDoesNotAnswerTheQuestionThatItBrings) {
    const auto dialog = Make(TUtilityUIWindow::SetupWindowConfirmation);
    dialog->OnOK = [&](TUIWindowConfirmation* sender) {
        Tell(u"ok"_s, sender);
        sender->SetVisible(true); // with the next question
    };
    dialog->SetVisible(true);
    // In the first round both clicks come before the question could be read, so nothing is told.
    // In later rounds OK is heard once and shows the next question, whose own waiting time then
    // swallows the click on Cancel.
    for (int click = 0; click < 3; ++click) {
        Game::Click(*dialog->ButtonOK());
        Game::Click(*dialog->ButtonCancel());
        EXPECT_TRUE(dialog->Visible());
        EXPECT_EQ(Take().size(), click == 0 ? 0 : 1) << "one for each question that could be read";
        Clock::Advance(TUIWindow::TIME_Read);
    }
}

TEST_F(TUIWindowTest, AConfirmationsCheckBoxKeepsItsState) {
    const auto dialog = Open(TUtilityUIWindow::SetupWindowConfirmation);
    dialog->OnCheckBoxSelected = [&](TUIWindowConfirmation*, bool selected) { Told += selected ? u"on"_s : u"off"_s; };
    const QString box = u"MC_CheckBox/Btn_CheckBox"_s, tick = box + u"/MC_Selected"_s;
    Click(dialog, box);
    EXPECT_THAT(Take(), ElementsAre()); // hidden until it is wanted
    dialog->SetCheckBox(true);
    // The label toggles the box just as the box itself does, hence on, off, on.
    for (const QString& part : {box, u"MC_CheckBox/TF_CheckBox"_s, box}) Click(dialog, part);
    EXPECT_THAT(Take(), ElementsAre(u"on"_s, u"off"_s, u"on"_s));
    // Takes away only the tick. IsSelected goes on reporting the player's last choice, even after
    // OK.
    dialog->SetSelectedOrNot(false);
    EXPECT_FALSE(dialog->Scene()->Part(tick)->Visible());
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_TRUE(dialog->IsSelected());
}

TEST_F(TUIWindowTest, ACoverKeepsThePointerFromWhatLiesBelow) {
    const Ref<DisplayContainer> below = Create<DisplayContainer>();
    below->Graphics().BeginFill(Qt::red);
    below->Graphics().DrawRect(0, 0, 1250, 650);
    Root->AddChild(below);
    // Tells whether two opposite corners of the 1250 by 650 area still belong to the node below,
    // then hides the dialog so that its cover cannot spoil the check of the next one.
    const auto reaches = [&](const Ref<TUIWindow>& dialog) {
        const QList<QPointF> corners = {{1, 1}, {1248, 648}};
        const bool free = std::all_of(corners.begin(), corners.end(),
                                      [&](QPointF corner) { return TheStage().NodeUnder(corner) == below; });
        dialog->SetVisible(false);
        return free;
    };
    EXPECT_TRUE(reaches(Open(TUtilityUIWindow::SetupWindowInformation)));
    EXPECT_TRUE(reaches(Open(TUtilityUIWindow::SetupWindowRecharge)));
    EXPECT_FALSE(reaches(Open(TUtilityUIWindow::SetupWindowInformationNew)));
    EXPECT_FALSE(reaches(Open(TUtilityUIWindow::SetupWindowActivityNotify)));
    const auto count = Open(TUtilityUIWindow::SetupWindowPromptFrame);
    count->SetModal(false);
    EXPECT_TRUE(reaches(count));
    count->SetModal(true);
    // Needed because reaches has just hidden it; a hidden dialog covers nothing and the check
    // would say nothing about its being modal.
    count->SetVisible(true);
    EXPECT_FALSE(reaches(count));
    const auto aside = Open(TUtilityUIWindow::SetupWindowConfirmation);
    // The cover stays where it is when the dialog moves: the corner at (1, 1) is still kept from
    // the node below.
    aside->Move(0, 420);
    EXPECT_NE(TheStage().NodeUnder({1, 1}), below);
}

TEST_F(TUIWindowTest, ANoticeEntersByItselfWhenItsTimeIsOver) {
    const auto dialog = Open(TUtilityUIWindow::SetupWindowActivityNotify);
    // Both ways of entering call the same callback, told apart by the second argument, and in both
    // the dialog is still visible while the owner is called.
    dialog->OnOK = [&](TUIWindowDailyActivityNotify* sender, bool automatic) {
        Tell(automatic ? u"by itself"_s : u"clicked"_s, sender);
    };
    dialog->UpdataEnterTime(u"9"_s);
    EXPECT_EQ(TextOf(dialog, u"TF_EnterTime"_s), u"9"_s);
    dialog->TimeOutAutoEnter();
    EXPECT_FALSE(dialog->Visible());
    dialog->SetVisible(true);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_THAT(Take(), ElementsAre(u"by itself shown"_s, u"clicked shown"_s));
}

TEST_F(TUIWindowTest, OkLeadsToTheTopUpWithoutAskingTheOwner) {
    const auto dialog = Open(TUtilityUIWindow::SetupWindowRecharge);
    // Takes the place of the real way to the top-up. OK calls this and leaves OnOK alone, so no
    // "ok" line appears in the list, while the close button reaches OnCancel before the dialog
    // hides.
    SExternalCore->AbrirRecargaNoApp = [&] { Told += u"top-up"_s; };
    dialog->OnOK = [&](TUIWindowRecharge* sender) { Tell(u"ok"_s, sender); };
    dialog->OnCancel = [&](TUIWindowRecharge* sender) { Tell(u"closed"_s, sender); };
    EXPECT_EQ(dialog->Text(), u"Ouro insuficiente. Vá recarregar"_s);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_FALSE(dialog->Visible());
    dialog->SetVisible(true);
    Click(dialog, u"Btn_Close"_s);
    EXPECT_FALSE(dialog->Visible());
    EXPECT_THAT(Take(), ElementsAre(u"top-up"_s, u"closed shown"_s));
}

TEST_F(TUIWindowTest, ACountStaysBetweenOneAndItsMaximum) {
    const auto dialog = Open(TUtilityUIWindow::SetupWindowPromptFrame);
    dialog->Callback = [&](qint32 count) { Told += QString::number(count); };
    const auto shown = [&] { return TextOf(dialog, u"TF_Count"_s); };
    // The button's fourth frame is its disabled look. At a count of 1 only the reduce button shows
    // it, and clicking that button then changes nothing.
    const auto looksDisabled = [&](const QString& button) {
        return dialog->Scene()->PartAs<TimelineClip>(button)->CurrentFrame() == 4;
    };
    EXPECT_EQ(shown(), u"1"_s);
    EXPECT_EQ(TextOf(dialog, u"TF_Desc"_s), u""_s);
    dialog->SetMaxCount(5);
    EXPECT_TRUE(looksDisabled(u"BTN_Reduce"_s));
    EXPECT_FALSE(looksDisabled(u"BTN_Add"_s));
    Click(dialog, u"BTN_Reduce"_s);
    EXPECT_EQ(shown(), u"1"_s);
    Click(dialog, u"BTN_Max"_s);
    Click(dialog, u"BTN_Add"_s);
    EXPECT_EQ(shown(), u"5"_s);
    Click(dialog, u"BTN_Reduce"_s);
    EXPECT_EQ(shown(), u"4"_s);
    // Corrected as soon as it is typed: 12 drops to the maximum 5, an emptied field falls back to
    // 1, and a number too long for any integer type ends at 5 rather than failing to parse and
    // becoming 1.
    for (const auto& [typed, count] :
         {std::pair(u"12"_s, u"5"_s), {u""_s, u"1"_s}, {u"99999999999999999999"_s, u"5"_s}}) {
        Type(dialog, u"TF_Count"_s, typed);
        EXPECT_EQ(shown(), count) << typed.toStdString();
    }
    // Emptying the field brings back the 1 by itself. The next digit has to replace it, or typing
    // 3 would give 13 and then be cut to 5.
    Type(dialog, u"TF_Count"_s, {});
    TheStage().Type(u"3"_s);
    EXPECT_EQ(shown(), u"3"_s) << "not 13";
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_FALSE(dialog->Visible());
    // The field is back at 1 for the next opening, while the callback has been given the 3.
    EXPECT_EQ(shown(), u"1"_s);
    EXPECT_THAT(Take(), ElementsAre(u"3"_s));
}

TEST_F(TUIWindowTest, TheAnswerToSkipABattleIsSharedByItsType) {
    const auto dialog = Create<TUIWindowBattleSkip>(Root.Get());
    // The question comes from this row, so it has to exist before the dialog is set up and shown.
    AddRow<TSystemLanguage>(80002381)->Desc = u"Pular a batalha?"_s;
    dialog->Perform_UIDispatch();
    dialog->SetVisible(true);
    EXPECT_EQ(dialog->Text(), u"Pular a batalha?"_s);
    Click(dialog, u"MC_CheckBox/Btn_CheckBox"_s);
    EXPECT_TRUE(dialog->IsSelected());

    // Kept per battle type and outside any one dialog, as the static calls show: setting it for
    // type 3 leaves type 4 unset.
    TUIWindowBattleSkip::SetBattleSkipStatus(true, 3);
    EXPECT_TRUE(TUIWindowBattleSkip::GetBattleSkipStatus(3));
    EXPECT_FALSE(TUIWindowBattleSkip::GetBattleSkipStatus(4));
}

TEST_F(TUIWindowTest, ADefaultTextVanishesWhenThePlayerGoesIntoItsField) {
    const auto dialog = Create<TUIWindowSeekRoom>(Root.Get());
    // Given before the setup, this becomes the field's default text. Entering the field clears it,
    // and leaving the field empty brings it back.
    dialog->SetRoomID(u"123"_s);
    TUtilityUIWindow::SetupWindowSeekRoom(dialog);
    dialog->SetVisible(true);
    dialog->OnOK = [&](TUIWindowSeekRoom* sender) { Told += sender->RoomID() + u'/' + sender->Password(); };
    EXPECT_EQ(dialog->RoomID(), u"123"_s);
    Click(dialog, u"TF_InputRoomID"_s);
    EXPECT_EQ(dialog->RoomID(), u""_s);
    Click(dialog, u"TF_InputPassword"_s);
    EXPECT_EQ(dialog->RoomID(), u"123"_s);
    // The password field drops the letter and stops after four digits, so 1a2345 becomes 1234. The
    // room number stops after three, so 7890 becomes 789.
    TheStage().Type(u"1a2345"_s);
    Click(dialog, u"TF_InputRoomID"_s);
    TheStage().Type(u"7890"_s);
    Click(dialog, u"TF_InputPassword"_s);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_THAT(Take(), ElementsAre(u"789/1234"_s));
    EXPECT_EQ(dialog->RoomID() + dialog->Password(), u""_s);
}

TEST_F(TUIWindowTest, APasswordIsForgottenBeforeTheNextQuestion) {
    const auto dialog = Open(TUtilityUIWindow::SetupWindowPassword);
    // The context is handed back with each OK and outlives the closing, so the 7 comes with the
    // second answer too.
    dialog->SetContext(7);
    dialog->OnOK = [&](TUIWindowInputPassword* sender, const std::any& context) {
        Told += u"%1 %2"_s.arg(sender->Password()).arg(std::any_cast<int>(context));
    };
    TheStage().Type(u"4321"_s); // without a click into the field
    Click(dialog, u"Btn_Ok"_s);
    // After OK the field is empty but the password can still be read by the owner. Only showing
    // the dialog again forgets it, which is why the second OK brings an empty one.
    EXPECT_EQ(dialog->Password(), u"4321"_s);
    EXPECT_EQ(TextOf(dialog, u"TF_InputPassword"_s), u""_s);
    dialog->SetVisible(true);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_THAT(Take(), ElementsAre(u"4321 7"_s, u" 7"_s));
}

TEST_F(TUIWindowTest, ALineOfTextComesWithOk) {
    const auto dialog = Create<TUIWindowInputString>(Root.Get());
    dialog->SetEditorString(u"Escreva aqui"_s);
    dialog->SetButtonOkCaption(u"Enviar"_s);
    TUtilityUIWindow::SetupWindowInputString(dialog);
    EXPECT_EQ(TextOf(dialog, u"Btn_Ok/TF_BtnOkCaption"_s), u"Enviar"_s);
    const double place = dialog->Scene()->Part(u"TF_Text"_s)->Y();
    dialog->SetText(u"Escreva aqui"_s);
    EXPECT_EQ(dialog->Scene()->Part(u"TF_Text"_s)->Y(), place) << "only messages are centred in their room";
    dialog->OnOK = [&](TUIWindowInputString*, const QString& text) { Told += text; };
    dialog->SetVisible(true);
    EXPECT_EQ(dialog->Text(), u"Escreva aqui"_s);
    // Nobody has gone into the field yet, so OK sends the default text as it stands.
    Click(dialog, u"Btn_Ok"_s);
    dialog->SetVisible(true);
    // Going into the field removes the default text, so what is typed next stands alone instead of
    // being added to it.
    dialog->SetFocus();
    TheStage().Type(u"olá"_s);
    Click(dialog, u"Btn_Ok"_s);
    EXPECT_THAT(Take(), ElementsAre(u"Escreva aqui"_s, u"olá"_s));
}

TEST_F(TUIWindowTest, AnEditorTakesTwelveCharactersAndKeepsThem) {
    const auto dialog = Create<TUIWindowEditorString>(Root.Get());
    dialog->SetEditorCaption(u"Amigos"_s);
    TUtilityUIWindow::SetupWindowEditorString(dialog);
    EXPECT_EQ(TextOf(dialog, u"TF_Caption"_s), u"Amigos"_s);
    dialog->SetVisible(true);
    // Fourteen letters are typed and the last two are refused. Closing through the X keeps the
    // value readable.
    Type(dialog, u"TF_Value"_s, u"abcdefghijklmn"_s);
    dialog->NCButtonCloseOnClick();
    EXPECT_FALSE(dialog->Visible());
    EXPECT_EQ(dialog->Value(), u"abcdefghijkl"_s);
}

TEST_F(TUIWindowTest, ATypedQuantityStaysWithinItsBounds) {
    const auto dialog = Create<TUIWindowEditor>(Root.Get(), 9);
    TUtilityUIWindow::SetupWindowEditor(dialog);
    dialog->SetVisible(true);
    dialog->SetValue(8);
    EXPECT_EQ(dialog->Value(), 8);
    struct {
        qint32 Min, Max, CanUseMax;
        QString Typed, Shown;
    } const cases[] = {
        {1, 5, 0, u"0"_s, u"1"_s},    {1, 5, 0, u"19"_s, u"5"_s}, {1, 5, 0, u""_s, u"1"_s},
        {1, 50, 0, u"007"_s, u"7"_s}, {1, 5, 3, u"4"_s, u"3"_s},  {0, 5, 0, u"4294967297"_s, u"5"_s},
    };
    // The tighter of Max and CanUseMax wins, and a CanUseMax of 0 sets no limit: with 5 and 3 a
    // typed 4 becomes 3. 4294967297 is 2^32 + 1, which would wrap to 1 in 32 bits, so the expected
    // 5 proves that it is cut before it is narrowed. Leading zeros vanish, as 007 shows.
    for (const auto& [min, max, canUse, typed, shown] : cases) {
        dialog->SetMin(min);
        dialog->SetMax(max);
        dialog->SetCanUseMax(canUse);
        Type(dialog, u"TF_Value"_s, typed);
        EXPECT_EQ(TextOf(dialog, u"TF_Value"_s), shown) << typed.toStdString();
    }
    // The button leaves the choice of value to its owner; here it takes Max, and the dialog stays
    // open for the player to confirm.
    dialog->OnMax = [](TUIWindowEditor* sender) { sender->SetValue(quint32(sender->Max())); };
    dialog->SetCanUseMax(0);
    Click(dialog, u"Btn_Max"_s);
    EXPECT_TRUE(dialog->Visible());
    EXPECT_EQ(dialog->Value(), 5);
    // Hiding and showing puts the keyboard back into the field with its number ready to be
    // replaced, so typing 3 gives 3 and not 53.
    dialog->SetVisible(false);
    dialog->SetVisible(true);
    TheStage().Type(u"3"_s); // it waits for a number
    EXPECT_EQ(dialog->Value(), 3);
}

TEST_F(TUIWindowTest, ThePriceShowsItsItemToThePointer) {
    const auto dialog = Create<TUIWindowMaterialCost>(Root.Get(), 9);
    TUtilityUIWindow::SetupWindowMaterialCost(dialog);
    const auto item = Create<TInventory>();
    item->Name = u"Pergaminho"_s;
    dialog->SetContext(item);
    dialog->OnOverlay = [&](TInventory& over, TUISlot*) { Told += over.Name; };
    dialog->OnOut = [&](TInventory&, TUISlot*) { Told += u"out"_s; };
    dialog->SetVisible(true);
    // Moving onto the middle of the slot, measured in stage coordinates, triggers OnOverlay with
    // the item from the context. Moving away to the corner triggers OnOut.
    TheStage().PointerMove(dialog->Scene()->Part(u"MC_Slot"_s)->BoundsIn(&TheStage()).center());
    TheStage().PointerMove({1, 1});
    EXPECT_THAT(Take(), ElementsAre(u"Pergaminho"_s, u"out"_s));
}
} // namespace
