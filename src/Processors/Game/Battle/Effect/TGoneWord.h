#pragma once

#include "Platform/Display/Container.h"
#include "Platform/Session.h"

#include <functional>

class TextField;

// A word that floats over the field. Once started it takes itself away at its end.
class TGoneWord : public DisplayContainer {
public:
    void Construct();

    void SetGoneWord(double x, double y, const QString& text, double speedX, double speedY, qint32 size, quint32 color,
                     quint32 filterColor = 0xFF000000);
    void ShowPlate(); // a stroke of the brush behind it
    // On a plate, in a colour of its own.
    void SetGoneWordWithBg(double x, double y, const QString& text, double speedX = 0, double speedY = 0,
                           qint32 size = 36);
    double EffectWidth() const;
    double EffectHeight() const;
    QString GetText() const;

    void StartFloat(); // away with its speed, falling
    void StartStand();
    void StartUp();
    void StartDown();
    void End(); // back to its pool

private:
    friend class TPoolEffectGoneWord;
    void Set(double x, double y, const QString& text, double speedX, double speedY, qint32 size, quint32 color,
             quint32 filterColor);
    void Run(double milliseconds, std::function<void(double part)> step);

    TextField* FText = nullptr;
    Ref<DisplayNode> FPlate;
    double FSpeedX = 0, FSpeedY = 0;
    bool FBusy = false;
};

class TPoolEffectGoneWord {
public:
    TGoneWord* GetGoneWord();

private:
    std::vector<Ref<TGoneWord>> FWords;
};
inline constexpr Single<TPoolEffectGoneWord> SPoolEffectGoneWord;
