/*
 * Plays the server for the pet window and the window that raises a formation, and checks requests,
 * questions, messages and the state of the pet. A test opens a window, answers its info request
 * with Record, and from then on clicks and answers in turn. Record is the server's side of the pet
 * and Pet() the client's, so a change to Record counts only once it is sent. The number given at
 * opening picks the page, and the paths under MC_Stage carry the same number.
 */
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorPet.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorWindowAddSoul.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Strings/STRING_PET.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorPetTest : Lobby {
    TProcessorPetTest() {
        AddTable<TBasePet>(u"BasePet"_s);
        AddTable<TPetImage>(u"PetImage"_s);
        AddTable<TPetMonster>(u"PetMonster"_s);
        AddTable<TPetMonsterExp>(u"PetMonsterExp"_s);
        AddTable<TSoulArray>(u"SoulArray"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        Record.PetID = 18000001;
        Record.PetModelID = 18100001;
        // The soul test answers with another soul than this one, which is how it shows that the
        // soul evolved.
        Record.SoulID = 18302001;
        Record.SoulFormations = {{1, 0, true}, {21, 0, false}};
    }
    template <class Window> Ref<Window> OpenPet() {
        const auto window = Open<Window>(u"-Pet"_s);
        return window;
    }
    // Looks the pet up at each call, so a test reads the state after the latest answer.
    TPet& Pet() { return *SLogicsCore->Character()->Pet(); }
    TPetRecord Record;
};

TEST_F(TProcessorPetTest, TrainsAndTellsWhatItBrought) {
    const auto window = OpenPet<TProcessorPet>();
    TheServer.Take(PACKETID_CS_PetInfoRequest);
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    // One whole training: click, request, answer, message. It returns the message so the caller
    // can compare it, and leaves the window ready for the next round because the answer ends the
    // wait.
    const auto train = [&](quint8 small, quint8 big) {
        Click("MC_Stage_0/BTN_Silver");
        EXPECT_EQ(TheServer.Take<TPetTrainRequest>(PACKETID_CS_PetTrainRequest).Times, Pet().TrainTimes);
        // A second click before the answer must send nothing, or one press too many would pay for
        // a second training.
        Click("MC_Stage_0/BTN_Silver"); // rests meanwhile
        EXPECT_TRUE(TheServer.Silent());
        TheServer.Answer(*window, PACKETID_SC_PetTrainResponse, 0u, TPetTrained{18000001, 30, small, big, 30});
        return TakeTold();
    };
    using namespace STRING_PET;
    const auto format = [](const QString& text, auto... values) {
        // Messages that are merely told come with a leading "~" in what TakeTold returns.
        return u"~"_s + TUtilityString::Format(text, values...);
    };
    EXPECT_EQ(train(0, 0), format(FORMAT_NoCrit, 30));
    // A small and a big stroke of luck in the same single training match none of the texts, so
    // nothing is told.
    EXPECT_EQ(train(1, 1), QString()) << "has no text";
    Click("MC_Stage_0/BTN_Times");
    EXPECT_EQ(train(3, 0), format(FORMAT_SeveralSmallCrit, 3, 30));

    Click("MC_Stage_0/BTN_Silver");
    // The request itself was checked above; here it just has to be out of the way.
    TheServer.Forget();
    TheServer.Answer(*window, PACKETID_SC_PetTrainResponse, 2u);
    // The 30 comes from the trainings before. A result other than 0 must leave it as it was.
    EXPECT_EQ(Pet().CurrentExp, 30) << "a refusal changes nothing";
    TakeTold();
    Click("MC_Stage_0/BTN_Relax");
    // The request carries the state that is wanted, here false, and the pet has it after the
    // answer.
    EXPECT_FALSE(TheServer.Take<bool>(PACKETID_CS_RelaxOrNotRequest));
    TheServer.Answer(*window, PACKETID_SC_RelaxOrNotResponse, 0u);
    EXPECT_FALSE(Pet().RelexBoo);
}

TEST_F(TProcessorPetTest, AsksBeforeManyTrainingsTakeTheSilver) {
    const auto window = OpenPet<TProcessorPet>();
    const quint64 price = ConfigValueOrNone(CONST_CONFIGVALUE::PET_TrainPrices)[0].ToUInt();
    // Sets the silver after the info answer, then expects a question instead of a request. The
    // request follows once the player agrees, and still asks for 50 trainings, though the question
    // names the smaller sum that will really be taken.
    const auto asked = [&](quint64 silver, quint64 taken) {
        TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
        TheServer.Forget();
        SLogicsCore->Character()->CreditSilverCoin = UInt64::Of(silver);
        Click("MC_Stage_0/BTN_Silver");
        EXPECT_TRUE(TheServer.Silent());
        EXPECT_EQ(Agree(), STRING_PET::FORMAT_SureTrainSilver.Arg(50, taken, silver));
        EXPECT_EQ(TheServer.Take<TPetTrainRequest>(PACKETID_CS_PetTrainRequest).Times, 50);
        // The refusal ends the wait, so that the next round can click again.
        TheServer.Answer(*window, PACKETID_SC_PetTrainResponse, 2u);
        TakeTold();
    };
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    Click("MC_Stage_0/BTN_Times");
    // Silver for seven trainings and one coin over: the question names seven prices, and the odd
    // coin stays.
    asked(7 * price + 1, 7 * price); // as far as the money goes
    // The assignment inside the call moves the record to this pet and finds its row in one go.
    const auto level = FindRow<TBasePet>(Record.PetID = 18000003);
    // Two normal trainings short of evolving, so 2 prices are named although the silver would pay
    // for 50.
    Record.CurrentExp = level->NeedExp - 2 * level->NormalExp;
    asked(50 * price, 2 * price); // until it evolves
}

TEST_F(TProcessorPetTest, ALookComesForAnItem) {
    const auto window = Open<TProcessorPet>(u"-Pet"_s, MountArguments(quint32(1)));
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    TheServer.Forget();
    // The first click on a look that is still locked asks about the item. Agreeing sends the
    // unlock request, and not yet the change.
    Click("MC_Stage_1/MC_Row_2/BTN_Choose");
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(Agree().contains(u"Pedra do Renascimento"_s));
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Pet_Item_Unlock_Req), 18100003u);
    TheServer.Answer(*window, PACKETID_SC_Pet_Item_Unlock_Ret, 0);
    // Now that it is unlocked, the same button changes the look at once, without a question.
    Click("MC_Stage_1/MC_Row_2/BTN_Choose");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_ChangePetRequest), 18100003u);
}

TEST_F(TProcessorPetTest, TheSoulNamesTheMonsterThatItLeaves) {
    const auto window = Open<TProcessorPet>(u"-Pet"_s, MountArguments(quint32(2)));
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    Record.PetID = 18000004; // has evolved once
    // Mounts the window again so that it takes the changed record as a fresh start; the first
    // answer still held the pet before it evolved.
    window->Mount(MountArguments(quint32(2)));
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    TheServer.Forget();
    Click("MC_Stage_2/BTN_Train_0");
    EXPECT_EQ(TheServer.Take<quint16>(PACKETID_CS_TrainSoulRequest), 1);
    // The answer brings soul 18303001 where the record had 18302001, and a big stroke of luck
    // besides. That makes two messages, taken below in the order in which they were told.
    TheServer.Answer(*window, PACKETID_SC_TrainSoulResponse, 0u, TSoulTrained{18303001, 5, 0, 1, 90});
    EXPECT_THAT(TakeTold().toStdString(), testing::HasSubstr("Alma da Rocha")) << "it evolved";
    EXPECT_THAT(TakeTold().toStdString(), testing::HasSubstr("Alma da Rocha")) << "by a big stroke of luck";
}

TEST_F(TProcessorPetTest, FormationsOpenActAndGrow) {
    const auto window = Open<TProcessorPet>(u"-Pet"_s, MountArguments(quint32(3)));
    TheServer.Answer(*window, PACKETID_SC_PetInfoResponse, 0u, Record);
    TheServer.Forget();
    Click("MC_Stage_3/MC_Row_0/BTN_Active");
    // Must be swallowed: the first request is still waiting for its answer, and the server is
    // silent after that one is taken.
    Click("MC_Stage_3/MC_Row_0/BTN_Active"); // one at a time
    EXPECT_EQ(TheServer.Take<TPetCommand>(PACKETID_CS_SoulFormationCommandReq).Type, TPetCommand::REQ_OF_ACTIVE);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_SoulFormationCommandRet, 0u, TFormationAnswer{1, 1, 1});
    EXPECT_EQ(Pet().CurSoulFormationID, 1u);
    window->Unmount();

    // Tells the next window which formation to raise. It has to be set before the window opens,
    // since its first request already carries the number.
    Pet().AddSoulFormation = 1;
    const auto raise = Open<TProcessorWindowAddSoul>(u"-Pet"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_AddSoul_LoadInfoReq), 1u);
    TPetAddSoul state;
    // Five equal grades, so it doesn't matter which one a button reads.
    state.GradeInfo = QList<TPetAddSoul::TGrade>(5, {100, 3, 40});
    TheServer.Answer(*raise, PACKETID_SC_AddSoul_LoadInfoRet, 0u, state);
    // Lets the window run a frame before its texts are read.
    Run();
    EXPECT_EQ(Text("MC_NextLevel/TF_ForwardValue0"), u"20"_s);
    EXPECT_EQ(Text("MC_NextLevel/TF_ForwardValue1"), u"4%"_s);
    Click("BTN_Buy0");
    TheServer.Take<TPetCommand>(PACKETID_CS_AddSoul_CommonReq);
    TheServer.Answer(*raise, PACKETID_SC_AddSoul_CommonRet, 0u, TAddSoulAnswer{1, 4, 1, 2, 15, 0, 7});
    // The formation changes in its place: the record gave the first one as 1, and after the raise
    // it is 2.
    EXPECT_EQ(Pet().SoulFormations[0].Identify, 2u);
    // The 15 is the experience from the answer, shown against what the next step needs.
    EXPECT_EQ(Text("TF_Exp"), u"15/400"_s);
    EXPECT_EQ(Text("BTN_Buy0/TF_LimitCount"), u"2"_s);
    EXPECT_FALSE(Part("MC_End").Visible());
    Click("BTN_Buy0");
    TheServer.Answer(*raise, PACKETID_SC_AddSoul_CommonRet, 0u, TAddSoulAnswer{1, 4, 2, 4, 0, 0, 7});
    // The second answer brings the formation to its last level, where the end clip shows instead
    // of staying hidden as after the first.
    EXPECT_TRUE(Part("MC_End").Visible());
}
} // namespace
