/*
 * Checks that the game speed stays between 1 and 3, is stored unless told not to, and shortens
 * waits.
 */
#include "Processors/TGameSpeed.h"

#include "Game.h"
#include "Platform/Store.h"
#include "Platform/Tween.h"

#include <QTemporaryDir>

namespace {
struct TGameSpeedTest : Game {
    TGameSpeedTest() { Store::UseFolder(Folder.path()); }
    // The tween speed outlives the test, so it is put back.
    ~TGameSpeedTest() override { Tweens::SetSpeed(1); }
    QTemporaryDir Folder;
};

TEST_F(TGameSpeedTest, StaysWithinItsLimitsAndIsKept) {
    EXPECT_EQ(TGameSpeed::VelocidadeSalva(), 1);
    EXPECT_EQ(SGameSpeed->DefinirVelocidade(9), 3);
    EXPECT_EQ(SGameSpeed->DefinirVelocidade(2, false), 2);
    EXPECT_EQ(Tweens::Speed(), 2);
    Store::UseFolder(Folder.path()); // the next start
    // The 9 was stored as 3; the 2 set with false was not stored.
    EXPECT_EQ(TGameSpeed::VelocidadeSalva(), 3);
    EXPECT_EQ(SGameSpeed->DefinirVelocidade(-4), 1);
}

TEST_F(TGameSpeedTest, WaitsGetShorter) {
    // Waits are divided and rounded, 50 / 3 to 17, but a positive wait never drops below 1, and a
    // negative one becomes 0.
    struct {
        double Wait;
        qint32 Waits[3];
    } const cases[] = {{-10, {0, 0, 0}}, {0, {0, 0, 0}}, {1, {1, 1, 1}}, {50, {50, 25, 17}}, {200, {200, 100, 67}}};
    for (qint32 speed = 1; speed <= 3; ++speed) {
        SGameSpeed->DefinirVelocidade(speed, false);
        for (const auto& [wait, waits] : cases) EXPECT_EQ(SGameSpeed->EsperaDoJogo(wait), waits[speed - 1]) << wait;
    }
}
} // namespace
