/*
 * Tests what the lobby's windows and plates have in common: opening before and after their
 * resources have loaded, asking the server, telling errors, holding a barrier and setting the
 * buttons of the bars. A small window subclass records its openings, requests and builds, while
 * the fixture's parameters record the messages. Loading advances in Run alone, so a test can act
 * on a window that is still loading and see afterwards what became of it.
 */
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Rows.h"

using namespace CONST_SHORTCUTS;

namespace {
// Makes the protected members that the tests need public and counts the calls of the overridden
// ones.
struct TWindow : TProcessorLobbyModule {
    using TProcessorLobbyModule::EffectGenerateTextByErrorCode;
    using TProcessorLobbyModule::EntersEachDay;
    using TProcessorLobbyModule::FQuestions;
    using TProcessorLobbyModule::Succeeded;
    void MountPerform(ByteBuffer& arguments) override {
        TProcessorLobbyModule::MountPerform(arguments);
        // Notes the number that the caller wrote, or 0 if nothing was written, so that each
        // opening leaves one entry either way.
        Opened += arguments.BytesAvailable() ? arguments.Read<qint32>() : 0;
    }
    void ResourcesPerform_UIDispatch() override {
        ++Built;
        TProcessorLobbyModule::ResourcesPerform_UIDispatch();
    }
    // Counts instead of sending, which keeps these tests free of a server.
    void AskServer() override { ++Asked; }
    QList<qint32> Opened;
    int Asked = 0;
    int Built = 0;
};

struct TProcessorLobbyModuleTest : Game {
    TProcessorLobbyModuleTest() {
        // Told keeps both kinds of message in one order: "~" marks floating text and "!" a dialog.
        Parameters->OnEffectText = [this](auto*, const QString& text, auto*, auto*, quint32) { Told += u"~"_s + text; };
        Parameters->OnDialogMsg = [this](auto*, const QString& text) { Told += u"!"_s + text; };
    }
    // As the root does in a frame.
    void Run() {
        // Eight turns are enough for the window to finish loading.
        for (int i = 0; i < 8; ++i) {
            Window->ResourcesProcess();
            Window->LogicsProcess();
        }
    }
    Ref<TLobbyParameters> Parameters = Create<TLobbyParameters>();
    Ref<TWindow> Window = Create<TWindow>(nullptr, Parameters.Get());
    QStringList Told;
};

TEST_F(TProcessorLobbyModuleTest, OpensOnceItHasLoadedWithWhatTheCallerWrote) {
    Window->Mount(MountArguments(5));
    Window->Mount();
    EXPECT_TRUE(Window->Opened.isEmpty());
    Run();
    // Both openings waited for the load, and the one without arguments also found the 5 written
    // before it. Once loaded, each opening stands for itself, so the last Mount below adds 0 and
    // not another 7.
    EXPECT_EQ(Window->Opened, QList<qint32>({5, 5}));
    EXPECT_EQ(Window->Built, 1);
    Window->Mount(MountArguments(7));
    Window->Mount();
    EXPECT_EQ(Window->Opened, QList<qint32>({5, 5, 7, 0}));
}

TEST_F(TProcessorLobbyModuleTest, OneThatWasClosedMeanwhileLoadsButStaysClosed) {
    Window->Mount(MountArguments(5));
    Window->Unmount();
    Run();
    EXPECT_TRUE(Window->IsResourcesLoadCompleted());
    EXPECT_TRUE(Window->Opened.isEmpty());
    Window->Mount();
    // Closing has dropped the waiting 5, or it would turn up here.
    EXPECT_EQ(Window->Opened, QList<qint32>{0});
}

TEST_F(TProcessorLobbyModuleTest, AsksTheServerAtEachOpeningAndWhenADayBeginsMeanwhile) {
    bool fights = false;
    // Read through a reference, so a test starts and ends a fight by setting the flag.
    Parameters->OnQueryBattleActive = [&] { return fights; };
    // Returns the number of requests that one new day causes, whatever was asked before.
    const auto askedOnANewDay = [this] {
        const int before = Window->Asked;
        SLobbyNews->Day.Tell();
        return Window->Asked - before;
    };
    Window->Mount();
    EXPECT_EQ(askedOnANewDay(), 0) << "it still loads";
    Run();
    EXPECT_EQ(Window->Asked, 1);
    EXPECT_EQ(askedOnANewDay(), 1);
    EXPECT_EQ(Window->Opened.size(), 1) << "it only asks";
    fights = true;
    EXPECT_EQ(askedOnANewDay(), 0) << "it is opened anew after the fight";
    fights = false;
    Window->Unmount();
    EXPECT_EQ(askedOnANewDay(), 0);
    // With this flag a new day opens the window again instead of merely asking: the two openings
    // by hand become 3.
    Window->EntersEachDay = true;
    Window->Mount();
    EXPECT_EQ(askedOnANewDay(), 1);
    EXPECT_EQ(Window->Opened.size(), 3) << "he is let in anew";
    // Two lost answers add one opening between them, from 3 to 4.
    for (int time = 0; time < 2; ++time) Window->FQuestions.OnLost();
    EXPECT_EQ(Window->Opened.size(), 4) << "nobody can tell what the lost answer has changed";
}

TEST_F(TProcessorLobbyModuleTest, TellsErrorsAsTheirTableSays) {
    // The type decides how an error is told: 1 as floating text, 2 as a dialog, 3 not at all. Code
    // 4 gets no row on purpose and falls back to a dialog with the bare number.
    for (const auto& [code, type] : {std::pair(1u, 1), {2u, 2}, {3u, 3}}) {
        const auto row = AddRow<TErrorCode>(code);
        row->Desc = u"Erro %1"_s.arg(code);
        row->Type = type;
    }
    for (const quint32 code : {1u, 2u, 3u, 4u}) {
        const auto reply = Create<TPacket>(1);
        reply->Data() = ByteBuffer(MountArguments(code));
        EXPECT_FALSE(Window->Succeeded(*reply));
    }
    EXPECT_EQ(Told, QStringList({u"~Erro 1"_s, u"!Erro 2"_s, u"!Error Code: 4"_s}));
    // Without parameters there is nobody to tell, and the call must simply return.
    Create<TWindow>(nullptr, nullptr)->EffectGenerateTextByErrorCode(1); // outside the lobby
}

TEST_F(TProcessorLobbyModuleTest, TheBarrierCountsHoldsByHolder) {
    TActuatorBarrier barrier;
    QList<qint32> counts;
    barrier.OnUpdate = [&](auto* sender) { counts += sender->Count(); };
    barrier.Actuate(Window);
    barrier.Actuate(Window);
    // This holder has no hold, so the count stays at 2, but OnUpdate is called all the same.
    barrier.Deactuate(Parameters);
    barrier.Deactuate(Window);
    barrier.Deactuate(Window);
    EXPECT_EQ(counts, QList<qint32>({1, 2, 2, 1, 0}));
}

TEST_F(TProcessorLobbyModuleTest, APlateSetsTheButtonsThatItNames) {
    TLobbyShortcutModes activity(POSITION_Activity);
    EXPECT_EQ(activity.Count(), 60);
    // Set by hand first, to show that hiding the others leaves this button on.
    activity.SetShortcutModeByIndex(TYPE_Activity_SubmitBug, 1);
    activity.SetAllShortcutShow();
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_More), 1u);
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_CrossSlave), 1u);
    // Showing them all leaves out some: this one and number 45 stay at 0.
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_Magic), 0u);
    EXPECT_EQ(activity.GetShortcutModeByIndex(45), 0u);
    activity.SetAllShortcutHide();
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_SubmitBug), 1u);
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_Arena), 0u);
    Create<TProcessorLobbyPlate>(nullptr, Parameters.Get())->ShortcutModesSetup(activity);
    EXPECT_EQ(activity.GetShortcutModeByIndex(TYPE_Activity_SubmitBug), 0u);

    // Applies the plates one after the other to the same bar and returns one digit for each
    // button, in the order of their types. That way a test sees what a plate takes over from the
    // one before it.
    const auto after = [](quint32 bar, const QStringList& plates) {
        TLobbyShortcutModes modes(bar);
        for (const QString& plate : plates) modes.SetupFor(plate);
        QString shown;
        for (qint32 type = 0; type < modes.Count(); ++type)
            shown += QString::number(modes.GetShortcutModeByIndex(type));
        return shown;
    };
    // What steers the fight of an event stays there.
    EXPECT_EQ(after(POSITION_Map, {u"TProcessorCityDefend"_s, u"TProcessorMainScene"_s}), u"100"_s);
    EXPECT_EQ(after(POSITION_Map, {u"TProcessorCityDefend"_s, u"TProcessorArena"_s}), u"000"_s);
    EXPECT_EQ(after(POSITION_Function, {u"TProcessorMainScene"_s, u"TProcessorFightPet"_s}), u"111111110100"_s);
    // Modes are not just on and off: this plate gives all five buttons mode 2.
    EXPECT_EQ(after(POSITION_Constantly, {u"TProcessorFightPetCopy"_s}), u"22222"_s);
    EXPECT_THROW(TLobbyShortcutModes(POSITION_Avatar).Set(1, {TYPE_Avatar_Military}), Failure);
}
} // namespace
