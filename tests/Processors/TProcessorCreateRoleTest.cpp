/*
 * Plays the screen where a new role gets its name, profession and gender, and reads the requests
 * it sends. Unlike a lobby window, the screen is built here on its own UI core and root, and a
 * test has to call Start before it touches any part. The tests then type and click, take the
 * request, and answer it with a refusal or with 0, which lets the player through.
 */
#include "Processors/Game/CreateCharNew/TProcessorCreateRole.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Foundation/UI/TUIRoot.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Modules.h"
#include "Processors/Game/CreateCharNew/CreateCharPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Rows.h"
#include "Server.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
struct TProcessorCreateRoleTest : Game {
    TProcessorCreateRoleTest() {
        LoadModules(u"-CreateRole"_s);
        // Both genders share one given name in the only row, so the drawn name comes out the same
        // each time. The first test relies on that when blanks are replaced by a name.
        AddRow<TRandomName>(1, R"({"Urname":"Aoki","MenName":"Ken","FemaleName":"Ken"})");
    }
    // The body of a destructor runs before the members are destroyed, so the root is discarded
    // while the screen, the server and the core still exist.
    ~TProcessorCreateRoleTest() override { Root->Discard(); }

    // Kept apart from the constructor because ASSERT_TRUE can't be used there, and so that a test
    // can add rows before the screen is made.
    void Start() {
        Screen = Create<TProcessorCreateRole>(Root.Get());
        Screen->OnEffectText = [this](auto*, const QString& text, auto*, auto*) { Told += text; };
        ASSERT_TRUE(WaitUntil([&] {
            SResourcesCore->Update();
            Run();
            return Screen->IsResourcesLoadCompleted();
        }));
    }
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            Frames();
            STimingCore->Update();
            Screen->ResourcesProcess();
            Screen->LogicsProcess();
        }
    }
    template <class T> T& Part(const QString& path) {
        // Casts to references, so a part of another type throws std::bad_cast instead of giving a
        // null pointer.
        return dynamic_cast<T&>(*dynamic_cast<DisplayContainer&>(*Screen->ChildAt(0)).Part(path));
    }
    using Game::Click;
    // A Click declared here hides the one of Game, and the using declaration above brings it back
    // for the call inside.
    void Click(const QString& path) { Click(Part<DisplayNode>(path)); }
    QString Name() { return Part<TextField>(u"NameBox/TF_UserName"_s).Text(); }
    TCreateCharRequest Taken() { return TheServer.Take<TCreateCharRequest>(PACKETID_CS_CREATECHAR_CreateChar); }
    // No row explains error 77, so the refusal adds nothing to Told and the screen is ready for
    // another try.
    TCreateCharRequest Refused() {
        const TCreateCharRequest request = Taken();
        TheServer.Answer(*Screen, PACKETID_SC_CREATECHAR_CreateCharRet, quint32(77));
        return request;
    }

    // Members are built in the order of their declaration and destroyed in reverse: the root needs
    // the core, and the screen goes before both.
    Ref<TUICore> Core = Create<TUICore>(&TheStage());
    Ref<TUIRoot> Root = Create<TUIRoot>(Core.Get());
    Server TheServer;
    Ref<TProcessorCreateRole> Screen;
    QStringList Told;
};

TEST_F(TProcessorCreateRoleTest, SendsTheChoiceUnderAGoodName) {
    Start();
    const QString taken = Name();
    // Outer blanks are cut off before the length is checked: " An " leaves two letters and is too
    // short, while the blank inside "Ana B" stays. The third and fourth cases share one name,
    // which goes out the first time and brings a message the second, so keep their order.
    struct {
        QString Typed, Sent, Told;
    } const cases[] = {
        {u"Ana"_s, u"Ana"_s, {}},          {u"  Ana B "_s, u"Ana B"_s, {}},        {u' ' + taken, taken, {}},
        {taken, {}, u"Nome já existe:"_s}, {u" An "_s, {}, u"Nome muito curto"_s}, {u"   "_s, {}, {}},
    };
    for (const auto& [typed, sent, told] : cases) {
        Part<TextField>(u"NameBox/TF_UserName"_s).SetText(typed);
        Click(u"Btn_CreateRole"_s);
        EXPECT_EQ(sent, TheServer.Silent() ? QString() : Refused().Name);
        EXPECT_EQ(Told.join(u','), told);
        Told.clear();
    }
    EXPECT_EQ(Name(), taken); // in place of the blanks
    ClickAgain(Part<DisplayNode>(u"Btn_CreateRole"_s));
    EXPECT_TRUE(TheServer.Silent()) << "he hasn't chosen that name";
}

TEST_F(TProcessorCreateRoleTest, ShowsTheRoleThatIsChosen) {
    Start();
    // The choice carries over between steps: the woman's button keeps the profession, and a role's
    // picture keeps the gender. The effect is the number of the role's picture, plus 3 for a
    // woman, so Agility is 2 and then 5, and Intellect as a woman is 0 + 3.
    struct {
        QString Clicked;
        quint32 Profession, Gender;
        int Light; // the effect that plays
    } const steps[] = {
        {u"NameBox/Btn_RandomName"_s, PROFESSION_Strength, GENDER_Male, 1}, // as it is at first
        {u"MC_Role_Frame2"_s, PROFESSION_Agility, GENDER_Male, 2},
        {u"MC_WomanSelect_Btn"_s, PROFESSION_Agility, GENDER_Female, 5},
        {u"MC_Role_Frame0"_s, PROFESSION_Intellect, GENDER_Female, 3},
    };
    for (const auto& [clicked, profession, gender, light] : steps) {
        Click(clicked);
        Run(2);
        for (int i = 0; i < 6; ++i)
            EXPECT_EQ(Part<TimelineClip>(u"MC_EffectPlay_Frame0%1"_s.arg(i)).IsPlaying(), i == light);
        // This picture follows the gender even while another role is chosen.
        EXPECT_EQ(Part<TimelineClip>(u"MC_Role_Frame1"_s).CurrentFrame(), gender == GENDER_Male ? 1 : 2);
        Part<TextField>(u"NameBox/TF_UserName"_s).SetText(u"Ana"_s);
        Click(u"Btn_CreateRole"_s);
        const TCreateCharRequest request = Refused();
        EXPECT_EQ(request.Profession, profession);
        EXPECT_EQ(request.Gender, gender);
    }
}

TEST_F(TProcessorCreateRoleTest, StaysUntilTheServerAgrees) {
    AddRow<TErrorCode>(9)->Desc = u"Em uso"_s;
    Start();
    TheServer.Answer(*Screen, PACKETID_SC_CREATECHAR_CreateCharRet, quint32(9));
    TheServer.Answer(*Screen, PACKETID_SC_CREATECHAR_CreateCharRet, quint32(77));
    EXPECT_EQ(Told, QStringList{u"Em uso"_s});
    EXPECT_TRUE(Screen->Visible());
    TheStage().Type(u"Rui"_s); // in place of the name
    EXPECT_EQ(Name(), u"Rui"_s);
    for (int i = 0; i < 2; ++i) TheStage().KeyDown(13);
    EXPECT_EQ(Taken().Name, u"Rui"_s);
    EXPECT_TRUE(TheServer.Silent()) << "the second would be refused: the name is his own";
    // Error 0 is the agreement: the screen hides, lets go of the focus and sends nothing more.
    TheServer.Answer(*Screen, PACKETID_SC_CREATECHAR_CreateCharRet, quint32(0));
    EXPECT_FALSE(Screen->Visible());
    EXPECT_FALSE(TheStage().Focus());
    Click(u"Btn_CreateRole"_s); // the second half of a double click
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
