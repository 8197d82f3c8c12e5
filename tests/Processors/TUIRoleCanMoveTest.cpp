/*
 * Moves a player's figure and its pet about and checks where they stop, which textures they take
 * from the tables, where they can be clicked and when their pool takes them back. The fixture
 * links record, role and pet to each other. The walking tests place the figures with Put and
 * advance them by direct calls, so each position can be worked out exactly.
 */
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TPoolUIRoleCanMove.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Rows.h"

using namespace CONST_MainScene;

namespace {
struct TUIRoleCanMoveTest : Lobby {
    TUIRoleCanMoveTest() {
        Record->RoleName = u"Ana"_s;
        Role->SetRoleData(Record);
        Pet->SetFollowRole(Role);
        Role->SetPet(Pet);
        // Keeps the state as it is at the moment of the call, which shows that the role still
        // counts as running when its arrival is announced.
        Role->OnArriveTarget = [this] { ArrivedAs += Role->RoleState(); };
    }
    static void Put(TUIRoleCanMove& role, double x, double y) {
        role.SetMapX(x);
        role.SetMapY(y);
    }

    Ref<TUIRoleCanMovePlayerRole> Role = Create<TUIRoleCanMovePlayerRole>(Root.Get());
    Ref<TUIRoleCanMovePet> Pet = Create<TUIRoleCanMovePet>(Root.Get());
    Ref<TRoleCanControl> Record = Create<TRoleCanControl>();
    QList<qint32> ArrivedAs;
};

TEST_F(TUIRoleCanMoveTest, TheLastStepLandsOnTheTarget) {
    Put(*Role, 100, 50);
    // Ten to go at 4 a step gives 96 and 92; the last step is cut to the remaining 2, so it lands
    // on 90 instead of overshooting to 88. The fourth update moves nothing.
    Role->SetupTargetPosition(90, 50, 4);
    EXPECT_EQ(Role->Direction(), DIRECTION_Left);
    QList<double> places;
    for (int i = 0; i < 4; ++i) {
        Role->UpdateData();
        places += Role->MapX();
    }
    EXPECT_EQ(places, QList<double>({96, 92, 90, 90}));
    EXPECT_EQ(ArrivedAs, QList<qint32>({INDEX_RUN})) << "idle only after that";
    EXPECT_EQ(Role->RoleState(), INDEX_IDLE);

    Role->SetupTargetPosition(90, 50, 4); // where it stands
    EXPECT_EQ(Role->Direction(), DIRECTION_Left);
    // At speed 3 one update makes three steps, so the walk from 50 towards 150 below reaches 50 +
    // 3 * 4 = 62.
    SGameSpeed->DefinirVelocidade(3, false);
    Role->UpdateData();
    EXPECT_EQ(ArrivedAs.size(), 2);
    Role->SetupTargetPosition(90, 150, 4);
    Role->UpdateData();
    EXPECT_EQ(Role->MapY(), 62) << "three steps a frame";
}

TEST_F(TUIRoleCanMoveTest, ThePetKeepsItsDistance) {
    Pet->SetRelexBoo(false);
    Put(*Pet, 0, 100);
    // Puts the role to the right of the pet and returns the pet's state. The order of the calls
    // matters, because the state carries over: a waiting pet starts only beyond 150, while a
    // running one still runs at 120 and has stopped at 100.
    const auto at = [&](double distance) {
        Put(*Role, Pet->MapX() + distance, 100);
        Pet->UpdatePetPosition();
        return Pet->RoleState();
    };
    EXPECT_EQ(at(150), INDEX_IDLE) << "it waits";
    EXPECT_EQ(at(151), INDEX_RUN);
    EXPECT_EQ(Pet->TargetMapY(), 102);
    EXPECT_EQ(at(120), INDEX_RUN) << "it goes on";
    EXPECT_EQ(at(100), INDEX_IDLE);

    Put(*Pet, 40, 100);
    // Only starts the walk to x = 0; the flag turns true on arrival. A second request during the
    // walk, as at the end of this test, completes it at once.
    Pet->SetRelexBoo(true);
    EXPECT_FALSE(Pet->RelexBoo()) << "on its way";
    EXPECT_EQ(Pet->Direction(), DIRECTION_Left);
    for (int i = 0; i < 10; ++i) Pet->UpdateData();
    EXPECT_TRUE(Pet->RelexBoo());
    EXPECT_EQ(Pet->MapX(), 0);
    Pet->SetRelexBoo(false);
    Pet->SetRelexBoo(true);
    Pet->SetRelexBoo(true); // twice: at once
    EXPECT_TRUE(Pet->RelexBoo());
}

TEST_F(TUIRoleCanMoveTest, LooksComeFromTheRecordAndTheTables) {
    AddRow<TRoleModel>(11100007)->Model = 11100001;
    AddRow<TRoleModel>(12100001)->Model = 11100003;
    AddRow<TPetImage>(18101900);
    // A row with a HeadPic lends that picture's figure, while the row above has none and so uses
    // its own ID.
    AddRow<TPetImage>(18101901)->HeadPic = 18100002;
    Record->RoleTemplateID = 11100007;
    // Init lowers this to 6 and writes it back into the record.
    Record->Quality = 8;
    Role->Init();
    EXPECT_EQ(Role->TextrueID(), 11100001u);
    EXPECT_EQ(Record->Quality, 6u);
    Role->ChangeHeroShape(true, 12100001);
    EXPECT_EQ(Role->TextrueID(), 11100003u);
    Role->ChangeHeroShape(false, 0);
    EXPECT_EQ(Role->TextrueID(), 11100001u);

    Role->ChangePet(UpdateType_MountPet, 18101900);
    EXPECT_EQ(Pet->TextrueID(), 18101900u);
    Role->ChangePet(UpdateType_MountPet, 18101901);
    EXPECT_EQ(Pet->TextrueID(), 18100002u) << "it shares a figure";
}

TEST_F(TUIRoleCanMoveTest, OnlyHisBodyTakesClicks) {
    const auto picture = Create<BitmapNode>(Create<Picture>(QImage(200, 100, QImage::Format_ARGB32)));
    picture->SetX(-100); // around his feet
    Role->AddChild(picture);
    bool surface = false;
    // The picture reaches from -100 to 100, yet clicks count only near the middle: the border lies
    // between 29 and 31 on either side.
    for (const auto& [x, hit] : {std::pair{-90, false}, {-31, false}, {-29, true}, {29, true}, {31, false}})
        EXPECT_EQ(Role->PointerTarget({double(x), 50}, surface) == Role, hit) << x;
}

TEST_F(TUIRoleCanMoveTest, ThePoolTakesBackWhoeverHasGone) {
    const auto pool = SLogicsCore->PoolUIRoleCanMove();
    Held<TUIRoleCanMovePlayerRole> role = pool->AcquireUIRoleCanMovePlayerRole(Root.Get());
    const auto pet = pool->AcquireUIRoleCanMovePet(Root.Get());
    role->SetRoleData(pool->AcquireRoleCanControl(1, 2));
    role->SetPet(pet);
    TUIRoleCanMovePlayerRole* before = role;
    pool->Update();
    EXPECT_EQ(pet->DisplayParent(), Root.Get());
    // Letting go of the Held is what frees the role. The next Update detaches it together with its
    // pet, although the variable pet is still in scope, and the role is then handed out again as
    // the same object.
    role = nullptr;
    pool->Update();
    EXPECT_EQ(before->DisplayParent(), nullptr);
    EXPECT_EQ(pet->DisplayParent(), nullptr);
    EXPECT_EQ(pool->AcquireUIRoleCanMovePlayerRole(Root.Get()).Get(), before);
}
} // namespace
