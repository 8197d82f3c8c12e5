#pragma once

#include "Platform/Session.h"

// How fast the game plays: at one, two or three times its normal pace. Figures take as many steps a frame, tweens run
// as much faster, and waits get shorter.
class TGameSpeed {
public:
    static constexpr qint32 VELOCIDADE_Maxima = 3;

    qint32 Velocidade() const { return FVelocidade; }
    // Gives the speed that was set, which is kept for the next start unless told otherwise.
    qint32 DefinirVelocidade(qint32 speed, bool store = true);
    static qint32 VelocidadeSalva(); // as it was stored, of whatever size; 1 when it never was

    // A wait of a scripted sequence, in real milliseconds: at least one, unless there is nothing to wait for.
    qint32 EsperaDoJogo(double milliseconds) const;

private:
    qint32 FVelocidade = 1;
};
inline constexpr Single<TGameSpeed> SGameSpeed;
