/*
 * Words that pop up, move for about a second, fade and leave the display, and a pool that hands
 * them out again. A caller takes one from the pool, sets its text, place and speed, may add the
 * plate, and then calls one of the Start methods. Each Start gives Run a step function that gets
 * the part of the motion done, from 0 to 1. When the motion is over, Run calls End, which clears
 * the busy flag the pool looks at.
 */
#include "Processors/Game/Battle/Effect/TGoneWord.h"

#include "Platform/Display/Module.h"
#include "Platform/Display/TextField.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_BATTLE.h"

namespace {
constexpr double WAY_Float = 7, FALL_Float = 60; // in frames of its speed, and pixels
constexpr double WAY_Rise = 70;
constexpr double SIZE_Jump = 0.5, TIME_Jump = 0.07; // how much larger it leaps out, and for which part of its motion
constexpr double PLATE_Margin = 24;
} // namespace

void TGoneWord::Construct() {
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    const auto text = Create<TextField>();
    text->SetAutoSize(TextField::FromLeft);
    AddChild(text);
    FText = text;
}

void TGoneWord::Set(double x, double y, const QString& text, double speedX, double speedY, qint32 size, quint32 color,
                    quint32 filterColor) {
    // The last motion left a reused word transparent, moved and perhaps scaled, so all of that is
    // set anew.
    Move(x, y);
    SetAlpha(1);
    SetScaleX(1);
    SetScaleY(1);
    FSpeedX = speedX;
    FSpeedY = speedY;
    FText->SetDefaultFormat({.Size = size, .Color = QColor::fromRgb(color), .Bold = true});
    FText->SetEffects({.Outline = QColor::fromRgb(filterColor), .OutlineWidth = 3});
    FText->SetText(text);
}

void TGoneWord::SetGoneWord(double x, double y, const QString& text, double speedX, double speedY, qint32 size,
                            quint32 color, quint32 filterColor) {
    Set(x, y, text, speedX, speedY, size, color, filterColor);
    // A reused word may still carry the plate of its last use.
    if (FPlate) FPlate->SetVisible(false);
}

void TGoneWord::SetGoneWordWithBg(double x, double y, const QString& text, double speedX, double speedY, qint32 size) {
    Set(x, y, text, speedX, speedY, size, 0xFFFFF2C0, 0xFF7A1408);
    ShowPlate();
}

void TGoneWord::ShowPlate() {
    // The plate is made at first need and then kept. It goes in at index 0 to lie behind the text.
    if (!FPlate) {
        FPlate = SModules->Make(CONST_BATTLE::RESOURCE_ClassName_GoneWordBg);
        if (FPlate) AddChildAt(FPlate, 0);
    }
    if (!FPlate) return;
    FPlate->SetVisible(true);
    // Measured from the text, so the text must be set first. A text 100 wide gets a plate 148
    // wide, which begins 24 to its left.
    FPlate->SetWidth(FText->Width() + 2 * PLATE_Margin);
    FPlate->SetHeight(FText->Height());
    FPlate->Move(-PLATE_Margin, 0);
}

double TGoneWord::EffectWidth() const { return FText->Width(); }
double TGoneWord::EffectHeight() const { return FText->Height(); }
QString TGoneWord::GetText() const { return FText->Text(); }

// Runs its motion, fades at the end of it, and goes.
void TGoneWord::Run(double milliseconds, std::function<void(double part)> step) {
    const auto motion = Create<Tween>(milliseconds);
    motion->Run(this, 0, 1, [this, step = std::move(step)](double part) {
        step(part);
        // Opaque for the first two thirds, then down to 0: at part 0.8 it is 0.6.
        SetAlpha(std::min(1.0, (1 - part) * 3));
    });
    motion->OnEnd = Bind<&TGoneWord::End>(this);
    motion->Start();
}

void TGoneWord::StartFloat() {
    // Place and size are taken once at the start, as each step reckons from there and not from the
    // step before.
    Run(1100, [this, x = X(), y = Y(), width = EffectWidth(), height = EffectHeight()](double part) {
        // The way slows down while the fall speeds up: at half time, speed 4 has gone 4 * 7 * 0.75
        // = 21 pixels and the fall is 60 * 0.25 = 15. For the first 77 milliseconds the word is
        // 1.5 times as large, and half of the excess is taken off its place to keep its centre.
        const double gone = 1 - (1 - part) * (1 - part), larger = part < TIME_Jump ? SIZE_Jump : 0;
        SetScaleX(1 + larger);
        SetScaleY(1 + larger);
        Move(x + FSpeedX * WAY_Float * gone - larger * width / 2,
             y + FSpeedY * WAY_Float * gone + FALL_Float * part * part - larger * height / 2);
    });
}

void TGoneWord::StartStand() {
    // No motion of its own: Run still fades it over the last 300 milliseconds and ends it.
    Run(900, [](double) {});
}

void TGoneWord::StartUp() {
    Run(1200, [this, y = Y()](double part) { SetY(y - WAY_Rise * Curves::CubicOut(part)); });
}

void TGoneWord::StartDown() {
    Run(1200, [this, y = Y()](double part) { SetY(y + WAY_Rise * Curves::CubicOut(part)); });
}

void TGoneWord::End() {
    Tweens::End(this);
    RemoveFromParent();
    FBusy = false;
}

TGoneWord* TPoolEffectGoneWord::GetGoneWord() {
    // Without a free word the pool grows by one. A word taken stays busy until its End, so one
    // that is never started must be ended by hand.
    const auto free = std::ranges::find_if(FWords, [](const auto& word) { return !word->FBusy; });
    TGoneWord* word = free != FWords.end() ? free->Get() : FWords.emplace_back(Create<TGoneWord>()).Get();
    word->FBusy = true;
    return word;
}
