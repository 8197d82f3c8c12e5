/*
 * Clamps the chosen speed, passes it to the tweens and stores it, and shortens scripted waits in
 * proportion.
 */
#include "Processors/TGameSpeed.h"

#include "Platform/Numbers.h"
#include "Platform/Store.h"
#include "Platform/Tween.h"

#include <cmath>

namespace {
constexpr Text VELOCIDADE_Salva = u"kestor-super-velocidade", Chave = u"velocidade";
}

qint32 TGameSpeed::DefinirVelocidade(qint32 speed, bool store) {
    FVelocidade = std::clamp(speed, 1, VELOCIDADE_Maxima);
    Tweens::SetSpeed(FVelocidade);
    if (store) {
        Store& saved = Store::Named(VELOCIDADE_Salva);
        saved.Set(Chave, FVelocidade);
        saved.Flush();
    }
    return FVelocidade;
}

qint32 TGameSpeed::VelocidadeSalva() {
    const Value& saved = Store::Named(VELOCIDADE_Salva)[QString(Chave)];
    return saved.IsNone() ? 1 : saved.ToInt();
}

qint32 TGameSpeed::EsperaDoJogo(double milliseconds) const {
    // Written as a negated comparison so that NaN counts as no wait too.
    if (!(milliseconds > 0)) return 0;
    // Rounds halves up: at speed 3, 100 ms becomes 33. For 1 ms the rounding gives 0, which is
    // raised to 1.
    return std::max(Numbers::ToInt(std::floor(milliseconds / FVelocidade + 0.5)), 1);
}
