/*
 * Leads a new player through the tutorial and checks which step is current, which layer shows its
 * arrow and what progress is saved. Start sets the saved progress and begins the guide, Happens
 * posts a signal as the game would, and Frame lets the guide and its arrows act on it. Progress is
 * a step number, a '#' and a row of flags, one for each feature explained. Finished quests, new
 * buttons and the choice of a family can all make the guide leave its straight path.
 */
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Pictures.h"
#include "Processors/Game/Common/TTopWindow.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"
#include "Wait.h"

using namespace CONST_FRESHGUIDE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
// The second half of the saved progress, as it is for a player to whom nothing has been explained.
// A feature that was explained has '1' in its place.
const QString NoFlags = FunctionGuideInitString;

struct TProcessorFreshGuideTest : Lobby {
    TProcessorFreshGuideTest() {
        LoadModules(u"-FreshGuide"_s);
        AddTable<TNewGuide>(u"NewGuide"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        // Gives each shortcut a place worked out from its two numbers, so that arrows can be
        // pointed without the real button bars. True means that the button exists.
        Parameters->OnQueryShortcutCoordinate = [](quint32 position, quint32 type, TCoordinate& button) {
            button = {qint32(position * 300), qint32(type * 20 + 100)};
            return true;
        };
        for (auto& layer : Layers) layer = Create<TUIComponent>(Root.Get());
        Guide = Create<TProcessorFreshGuide>(Root.Get(), Parameters.Get());
        Module = Guide;
        Guide->ConstructArrows({Layers[0], Layers[1], Layers[2]});
        // Whatever the setup has sent must not be mistaken for a saved step.
        TheServer.Forget();
    }
    // The progress must be on the character before the guide starts, as it is read there. Pictures
    // load in the background, so the guide gets some frames to ask for them and some more to use
    // them. A second call in the same test acts like a new login.
    void Start(const QString& progress) {
        SLogicsCore->Character()->FreshGuideProgress = progress;
        Guide->StartFreshGuide();
        Frame(2);
        EXPECT_TRUE(WaitUntil([this] { return ThePictures.Loaded(); }));
        Frame(8);
    }
    void Frame(int count = 1) {
        for (int i = 0; i < count; ++i) {
            Run();
            // The arrows hang under bare layers, so their two passes are called by hand, resources
            // before logic.
            for (const auto& layer : Layers)
                for (const auto& arrow : layer->Components()) {
                    dynamic_cast<TProcessor&>(*arrow).ResourcesProcess();
                    dynamic_cast<TProcessor&>(*arrow).LogicsProcess();
                }
        }
    }
    // A signal is only posted here, so a frame has to follow before a test can see what it did.
    void Happens(quint32 code) {
        SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_LobbyTutorial, code);
        Frame();
    }
    // The subtraction is unsigned: without a current step it wraps round to a huge number. Tests
    // that expect no step compare CurrentStep with 0 instead.
    quint32 Step() const { return Guide->CurrentStep() - FRESHGUIDE_BASEID; }
    QString Saved() { return TheServer.Take<QString>(PACKETID_CS_FreshGuide_CompleteStepReq); }
    int Layer() const { // the one that shows
        for (int i = 0; i < 3; ++i)
            if (Layers[i]->Visible()) return i;
        return -1;
    }

    Pictures ThePictures;
    Ref<TUIComponent> Layers[3];
    Ref<TProcessorFreshGuide> Guide;
};

TEST_F(TProcessorFreshGuideTest, TheFirstSteps) {
    Happens(101);
    EXPECT_EQ(Guide->CurrentStep(), 0u); // it hasn't started
    Start(u"0"_s);
    EXPECT_EQ(Step(), 1u);
    EXPECT_EQ(Layer(), -1);
    // The first step bars the lobby until Enter is pressed, and the barrier must not outlast it.
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 1);
    const TTopWindow keys(TheStage());
    TheStage().KeyDown(13); // Enter
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 0);
    Frame();
    EXPECT_EQ(Step(), 2u); // its event has begun the next step, too
    EXPECT_EQ(Layer(), 1);
    // Step 2 doesn't wait for this signal, so it stays; 201 is the one that ends it.
    Happens(400);
    EXPECT_EQ(Step(), 2u);
    Happens(201);
    EXPECT_EQ(Step(), 3u);
    // What is saved is the last step done, 2, and not the current step 3.
    EXPECT_EQ(Saved(), u"70500002#"_s + NoFlags);
    Guide->EnterOtherScene();
    EXPECT_EQ(Layer(), -1);

    // The quest's end leads on before its own event comes.
    const auto quest = Create<TQuest>(16100001u);
    // The guide jumps from step 3 to 9, the step that goes with this quest.
    Guide->FreshGuideCompleteQuest(quest);
    EXPECT_EQ(Step(), 9u);
    Happens(201);
    EXPECT_EQ(Step(), 10u);
}

TEST_F(TProcessorFreshGuideTest, AFeatureIsExplainedOnce) {
    Start(u"70500009#"_s + NoFlags);
    EXPECT_EQ(Step(), 10u);
    Happens(2300);
    EXPECT_EQ(Step(), 125u);
    QString flags = NoFlags;
    // The explanation sets its own flag, while the saved step stays at 9: it is a detour from the
    // story.
    flags[12] = u'1';
    EXPECT_EQ(Saved(), u"70500009#"_s + flags);
    SLogicsCore->Character()->MainQuestComplete.Add(Create<TQuest>(QUESTID_Chief));
    Happens(2302);
    EXPECT_EQ(Layer(), -1) << "he knows where his quests are";
    SLogicsCore->Character()->MainQuestComplete.Delete(QUESTID_Chief);
    Happens(2302);
    EXPECT_EQ(Layer(), 1); // back to the story
    // It has been explained by now, so nothing more is saved, as the silence at the end shows.
    Happens(2300);
    Happens(201);
    EXPECT_EQ(Step(), 103u);
    EXPECT_EQ(Layer(), -1);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorFreshGuideTest, AnArrowGoesWithWhatItAsksFor) {
    Start(u"70500009#"_s + NoFlags);
    // The two halves differ only in 1103. With it step 170 comes in between, without it 1102 leads
    // straight to 148.
    for (const quint32 code : {1101, 1103}) Happens(code); // the talisman is on
    EXPECT_EQ(Step(), 170u);
    Happens(1102);
    EXPECT_EQ(Step(), 148u);
    Start(u"70500009#"_s + NoFlags);
    for (const quint32 code : {1101, 1102}) Happens(code); // the window was only closed
    EXPECT_EQ(Step(), 148u);
}

TEST_F(TProcessorFreshGuideTest, WhoComesBackIsLedOnFromHisQuest) {
    Start(u"70500009#"_s + NoFlags);
    Guide->UnlockNewFunction(POSITION_Function, TYPE_Function_Star);
    for (const quint32 code : {1801, 701, 702, 201}) Happens(code); // he has lit a star, and accepted the quest
    const QString accepted = Saved();
    for (const quint32 code : {307, 301, 308, 400}) Happens(code); // and beaten the bandits
    const QString beaten = Saved();
    // Each saved text must be enough to begin again: the first at step 11, the second at step 15,
    // after the fight.
    Start(accepted);
    EXPECT_EQ(Step(), 11u);
    Start(beaten);
    EXPECT_EQ(Step(), 15u);
    EXPECT_EQ(Layer(), 1);

    // He went straight to his quest, without the stars, or left in the midst of its last fight.
    const auto bandits = Create<TQuest>(16100002u);
    SLogicsCore->Character()->MainQuestsAlreadyAccept.Add(bandits);
    // The state of the quest outweighs the saved step: whether 9 or 10 was saved, a running quest
    // leads to 11 and a finished fight to 15.
    for (const auto& [state, step] : {std::pair(CONST_QUEST::STATE_TASKING, 11u), {CONST_QUEST::STATE_TASKBACK, 15u}}) {
        bandits->TaskState = state;
        for (const QString& saved : {u"70500009#"_s, u"70500010#"_s}) {
            Start(saved + NoFlags);
            EXPECT_EQ(Step(), step);
        }
    }
}

TEST_F(TProcessorFreshGuideTest, ANewButtonIsPointedAt) {
    Guide->UnlockNewFunction(POSITION_Function, TYPE_Function_Star);
    // The guide hasn't started yet, so a new button starts no step.
    EXPECT_EQ(Guide->CurrentStep(), 0u);
    Start(u"70500101#"_s + NoFlags); // over
    EXPECT_EQ(Layer(), -1);
    Guide->UnlockNewFunction(POSITION_Activity, TYPE_Activity_Ramen);
    Frame();
    EXPECT_EQ(Step(), 135u);
    EXPECT_EQ(Layer(), 1);
    // The arrow's first child is the clip whose frame tells the direction it points from.
    const auto& arrow = dynamic_cast<DisplayContainer&>(*Layers[1]->Components().front());
    const auto& clip = dynamic_cast<TimelineClip&>(*arrow.ChildAt(0));
    EXPECT_EQ(QPointF(clip.X(), clip.Y()), QPointF(590, 520));
    EXPECT_EQ(clip.CurrentFrame(), 3) << "from above";
    Guide->UnlockNewFunction(POSITION_Function, TYPE_Function_Backpack); // no step of its own
    Guide->UnlockNewFunction(POSITION_Avatar, 0);
    EXPECT_EQ(Step(), 135u);
    // The button moves while the arrow is up. One frame must be enough to ask for its place again
    // and turn the arrow round.
    Parameters->OnQueryShortcutCoordinate = [](quint32, quint32, TCoordinate& button) {
        button = {900, 0};
        return true;
    };
    Frame();
    EXPECT_EQ(clip.CurrentFrame(), 4) << "from below";
}

TEST_F(TProcessorFreshGuideTest, TheFamilyComesLast) {
    SLogicsCore->Character()->MainQuestComplete.Add(Create<TQuest>(QUESTID_Family));
    Start(u"70500002#"_s + NoFlags);
    // The finished family quest wins over the saved step 2, so the choice of a family comes at
    // once.
    EXPECT_EQ(Step(), 100u);
    TheServer.Take(PACKETID_CS_FreshGuide_PunyFamilyReq);
    TheServer.Answer(*Guide, PACKETID_SC_FreshGuide_PunyFamilyRet, quint32(0), quint8(3));
    Frame();
    Click(u"Btn_Enter"_s); // nothing is chosen
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Family_1"_s);
    Click(u"Btn_Enter"_s);
    // The buttons count from 0 and the families from 1, so MC_Family_1 sends 2.
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_FreshGuide_FamilyReq), 2);
    // The country is set before the news goes out, as those who hear it look at the character.
    SLogicsCore->Character()->Country = 2;
    Missed.clear();
    SLobbyNews->Family.Tell();
    EXPECT_EQ(Missed, QStringList{u"TProcessorChat"_s}) << "which has a channel for them";
    EXPECT_EQ(TakeTold(), u"~Parabéns! Você entrou em Dravik!"_s);
    Frame();
    // The choice saves twice, first its own step 99 and then 101, which stands for the end.
    EXPECT_EQ(Saved(), u"70500099#"_s + NoFlags);
    EXPECT_EQ(Saved(), u"70500101#"_s + NoFlags);
    EXPECT_TRUE(TakeTold().contains(u"todas as missões de iniciante"_s));

    // Before the first chief who beats the careless: to the stars, to the forge, and back.
    for (const quint32 code : {201, 1801, 702, 1806, 803}) Happens(code);
    EXPECT_EQ(Step(), 145u);
    EXPECT_EQ(Layer(), 1);

    const auto chief = Create<TQuest>(QUESTID_Chief);
    chief->TaskState = CONST_QUEST::STATE_TASKING;
    TCharacter& character = *SLogicsCore->Character();
    character.MainQuestsAlreadyAccept.Add(chief);
    Start(u"70500101#"_s + NoFlags);
    EXPECT_EQ(Step(), 173u) << "after a new login, too";
    chief->TaskState = CONST_QUEST::STATE_TASKBACK; // he is beaten
    // Only the state of the quest has changed since the last start, and it alone decides between
    // step 173 and none.
    Start(u"70500101#"_s + NoFlags);
    EXPECT_EQ(Guide->CurrentStep(), 0u);
    Guide->FreshGuideCompleteQuest(chief);
    Happens(201);
    EXPECT_EQ(Layer(), -1) << "nobody is sent there again";
    character.MainQuestsAlreadyAccept.Delete(QUESTID_Chief);
    // The quest moves from the accepted ones to the finished ones, and a new login must not bring
    // the step back either.
    character.MainQuestComplete.Add(chief);
    Start(u"70500101#"_s + NoFlags);
    Happens(201);
    EXPECT_EQ(Guide->CurrentStep(), 0u);
}

TEST_F(TProcessorFreshGuideTest, WhoChoseNoFamilyIsAskedAgain) {
    TCharacter& character = *SLogicsCore->Character();
    character.MainQuestComplete.Add(Create<TQuest>(QUESTID_Family));
    Start(u"70500002#"_s + NoFlags);
    Click(u"Btn_Close"_s);
    // Closing without a choice must give the lobby back, or he could click nothing more.
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 0);
    Guide->UnlockNewFunction(POSITION_Function, TYPE_Function_Star);
    const auto chief = Create<TQuest>(QUESTID_Chief);
    chief->TaskState = CONST_QUEST::STATE_TASKING;
    character.MainQuestsAlreadyAccept.Add(chief);
    // He still has no family, so the next 201 brings the question and its barrier back.
    Happens(201);
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 1);
    character.Country = 2;
    SLobbyNews->Family.Tell();
    Frame();
    EXPECT_EQ(Parameters->ActuatorBarrier().Count(), 0);
    EXPECT_EQ(Step(), 173u) << "he has gone on to the chief, and is told to grow stronger";
}

TEST_F(TProcessorFreshGuideTest, WhoIsInvitedNeedsAPlace) {
    // The replacement works on a copy, as it would otherwise change the constant. Every feature
    // counts as explained.
    Start(u"70500009#"_s + QString(NoFlags).replace(u'0', u'1')); // he knows the tavern
    const auto quest = Create<TQuest>(16100005u);
    Guide->FreshGuideCompleteQuest(quest);
    Happens(1800);
    EXPECT_EQ(Layer(), -1) << "he has nothing more to wear";
    // One piece of equipment that he doesn't wear is enough for the arrow to appear at the same
    // signal.
    SLogicsCore->Character()->Equipments().Add(Create<TEquipment>());
    Happens(1800);
    EXPECT_EQ(Layer(), 2);
    Happens(502);
    EXPECT_EQ(Step(), 172u);
    Happens(1402);
    EXPECT_EQ(Step(), 172u) << "nobody has come yet";
    const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(12100001);
    SLogicsCore->Character()->Heros.Add(hero);
    // The same 1402 that did nothing before leads on to step 83, now that a hero has joined.
    for (const quint32 code : {1403, 1402}) Happens(code);
    EXPECT_EQ(Step(), 83u);
    EXPECT_EQ(Layer(), 1);
    // The hero has a place in the fight, so the step remains but has nothing left to point at.
    hero->FightPosition = 1;
    Guide->FreshGuideCompleteQuest(Create<TQuest>(16100012u));
    EXPECT_EQ(Step(), 83u);
    EXPECT_EQ(Layer(), -1) << "he has one";
}
} // namespace
