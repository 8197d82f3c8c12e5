/*
 * Supplies the settings from which floating texts and flying icons are drawn and moved: colour
 * sets, font choices, outline and shadow, speeds and phase lengths. A text takes one colour set,
 * which is three gradient colours and an outline, and one font set, which is three lists read at
 * the same index. The DEFAULT values describe the usual text, while BIGDIPPER replaces only the
 * fonts and DIGITS replaces the fonts, the speed and the phases. Flying icons have their own
 * timing and a size in pixels.
 */
#pragma once

#include "Resources/FixedList.h"

#include <numbers>

// The look and the motion of floating texts and flying icons. Times are milliseconds.
namespace CONST_EFFECT {
// Colours are written as 0xAARRGGBB, and the colours of these sets all have alpha FF, so they are
// opaque. In each set Center equals End: the colour changes only between Begin and Center and
// stays flat from there on. To change the main colour of a set, change both, or a second gradient
// appears in the flat part.
inline constexpr quint32 GRADIENTCOLOR_Black_Begin = 0xFF9DAFC1;
inline constexpr quint32 GRADIENTCOLOR_Black_Center = 0xFF55556D;
inline constexpr quint32 GRADIENTCOLOR_Black_End = 0xFF55556D;
inline constexpr quint32 OUTLINECOLOR_Black = 0xFF000000;
inline constexpr quint32 GRADIENTCOLOR_Navy_Begin = 0xFFC0C0FF;
inline constexpr quint32 GRADIENTCOLOR_Navy_Center = 0xFF3E66E9;
inline constexpr quint32 GRADIENTCOLOR_Navy_End = 0xFF3E66E9;
inline constexpr quint32 OUTLINECOLOR_Navy = 0xFF000B2F;
inline constexpr quint32 GRADIENTCOLOR_Green_Begin = 0xFFC7FFC7;
inline constexpr quint32 GRADIENTCOLOR_Green_Center = 0xFF08AC08;
inline constexpr quint32 GRADIENTCOLOR_Green_End = 0xFF08AC08;
inline constexpr quint32 OUTLINECOLOR_Green = 0xFF001C07;
inline constexpr quint32 GRADIENTCOLOR_Teal_Begin = 0xFFC7FFF5;
inline constexpr quint32 GRADIENTCOLOR_Teal_Center = 0xFF068E8E;
inline constexpr quint32 GRADIENTCOLOR_Teal_End = 0xFF068E8E;
inline constexpr quint32 OUTLINECOLOR_Teal = 0xFF001B22;
inline constexpr quint32 GRADIENTCOLOR_Maroon_Begin = 0xFFFFABB6;
inline constexpr quint32 GRADIENTCOLOR_Maroon_Center = 0xFFBC4136;
inline constexpr quint32 GRADIENTCOLOR_Maroon_End = 0xFFBC4136;
inline constexpr quint32 OUTLINECOLOR_Marron = 0xFF240000;
inline constexpr quint32 GRADIENTCOLOR_Purple_Begin = 0xFFFFCEFF;
inline constexpr quint32 GRADIENTCOLOR_Purple_Center = 0xFFA629A6;
inline constexpr quint32 GRADIENTCOLOR_Purple_End = 0xFFA629A6;
inline constexpr quint32 OUTLINECOLOR_Purple = 0xFF1C0138;
inline constexpr quint32 GRADIENTCOLOR_Olive_Begin = 0xFFFFF0DC;
inline constexpr quint32 GRADIENTCOLOR_Olive_Center = 0xFFFF9E20;
inline constexpr quint32 GRADIENTCOLOR_Olive_End = 0xFFFF9E20;
inline constexpr quint32 OUTLINECOLOR_Olive = 0xFF391E00;
inline constexpr quint32 GRADIENTCOLOR_Gray_Begin = 0xFFC6CFE5;
inline constexpr quint32 GRADIENTCOLOR_Gray_Center = 0xFF808080;
inline constexpr quint32 GRADIENTCOLOR_Gray_End = 0xFF808080;
inline constexpr quint32 OUTLINECOLOR_Gray = 0xFF10121B;
inline constexpr quint32 GRADIENTCOLOR_Silver_Begin = 0xFFF6FBFD;
inline constexpr quint32 GRADIENTCOLOR_Silver_Center = 0xFFA7A7BA;
inline constexpr quint32 GRADIENTCOLOR_Silver_End = 0xFFA7A7BA;
inline constexpr quint32 OUTLINECOLOR_Silver = 0xFF242534;
inline constexpr quint32 GRADIENTCOLOR_Blue_Begin = 0xFFEAEAFF;
inline constexpr quint32 GRADIENTCOLOR_Blue_Center = 0xFF6FB0FF;
inline constexpr quint32 GRADIENTCOLOR_Blue_End = 0xFF6FB0FF;
inline constexpr quint32 OUTLINECOLOR_Blue = 0xFF05184F;
inline constexpr quint32 GRADIENTCOLOR_Lime_Begin = 0xFFF8FFEB;
inline constexpr quint32 GRADIENTCOLOR_Lime_Center = 0xFFB6FF44;
inline constexpr quint32 GRADIENTCOLOR_Lime_End = 0xFFB6FF44;
inline constexpr quint32 OUTLINECOLOR_Lime = 0xFF1A3200;
inline constexpr quint32 GRADIENTCOLOR_Aqua_Begin = 0xFFE8FFFA;
inline constexpr quint32 GRADIENTCOLOR_Aqua_Center = 0xFF44FFC4;
inline constexpr quint32 GRADIENTCOLOR_Aqua_End = 0xFF44FFC4;
inline constexpr quint32 OUTLINECOLOR_Aqua = 0xFF052C45;
inline constexpr quint32 GRADIENTCOLOR_Red_Begin = 0xFFFFE5F1;
inline constexpr quint32 GRADIENTCOLOR_Red_Center = 0xFFFF6456;
inline constexpr quint32 GRADIENTCOLOR_Red_End = 0xFFFF6456;
inline constexpr quint32 OUTLINECOLOR_Red = 0xFF410121;
inline constexpr quint32 GRADIENTCOLOR_Fuchsia_Begin = 0xFFEEEAFF;
inline constexpr quint32 GRADIENTCOLOR_Fuchsia_Center = 0xFFF179FF;
inline constexpr quint32 GRADIENTCOLOR_Fuchsia_End = 0xFFF179FF;
inline constexpr quint32 OUTLINECOLOR_Fuchsia = 0xFF1E0040;
inline constexpr quint32 GRADIENTCOLOR_Yellow_Begin = 0xFFFFF9F1;
inline constexpr quint32 GRADIENTCOLOR_Yellow_Center = 0xFFFED969;
inline constexpr quint32 GRADIENTCOLOR_Yellow_End = 0xFFFED969;
inline constexpr quint32 OUTLINECOLOR_Yellow = 0xFF412101;
inline constexpr quint32 GRADIENTCOLOR_White_Begin = 0xFFFFFFFF;
inline constexpr quint32 GRADIENTCOLOR_White_Center = 0xFFE3E9FF;
inline constexpr quint32 GRADIENTCOLOR_White_End = 0xFFE3E9FF;
inline constexpr quint32 OUTLINECOLOR_White = 0xFF4C3B1B;

// Fonts in order of preference.
inline constexpr FixedList TEXT_DEFAULT_FontSetName{u"微软雅黑", u"Arial Unicode MS", u"Arial"};
// Sizes belong to the names above by index, so the three lists of a font set need the same length
// and order. Index 1 gives Arial Unicode MS, size 22, bold. A font added to one list must be added
// to the other two at the same place.
inline constexpr FixedList TEXT_DEFAULT_FontSetSize{22, 22, 22};
inline constexpr FixedList TEXT_DEFAULT_FontSetBold{true, true, true};
inline constexpr FixedList TEXT_BIGDIPPER_FontSetName{u"微软雅黑", u"Arial Unicode MS", u"Arial"};
inline constexpr FixedList TEXT_BIGDIPPER_FontSetSize{16, 16, 16};
inline constexpr FixedList TEXT_BIGDIPPER_FontSetBold{false, false, false};
// This set has two fonts where the others have three, so a loop over fonts must take its bound
// from the list in hand.
inline constexpr FixedList TEXT_DIGITS_FontSetName{u"Impact", u"Arial"};
inline constexpr FixedList TEXT_DIGITS_FontSetSize{24, 24};
// Weight differs by font here: Impact, heavy by design, is used without bold, while the fallback
// Arial is made bold to come closer to it.
inline constexpr FixedList TEXT_DIGITS_FontSetBold{false, true};

inline constexpr qint32 TEXT_DEFAULT_OutlineSize = 6;
inline constexpr qint32 TEXT_DEFAULT_OutlineIntensity = 50;
inline constexpr qint32 TEXT_DEFAULT_ShadowDistance = 6;
inline constexpr qint32 TEXT_DEFAULT_ShadowAngle = 45;
inline constexpr qint32 TEXT_DEFAULT_ShadowBlur = 6;
// Alpha is A0, 160 of 255, so the black shadow is about 63 percent opaque and lets the scene show
// through.
inline constexpr quint32 TEXT_DEFAULT_ShadowColor = 0xA0000000;
inline constexpr quint32 TEXT_DEFAULT_GradientCenter = 96;
// A quarter turn in radians, unlike the shadow angle above, which is a plain 45. Don't mix the two
// units.
inline constexpr double TEXT_DEFAULT_GradientRotation = std::numbers::pi / 2;
inline constexpr double TEXT_DEFAULT_VelocityX = 0;
// The sign sets the direction: on a stage whose y grows downwards, a negative value moves the text
// up. DIGITS uses a positive 30, so it moves the other way and more slowly.
inline constexpr double TEXT_DEFAULT_VelocityY = -150;
inline constexpr qint32 TEXT_DEFAULT_FadeInTicks = 80;
inline constexpr qint32 TEXT_DEFAULT_FadeOutTicks = 200;
// Played one after another, fade in, sustain and fade out last 80 + 900 + 200 = 1180 ms.
inline constexpr qint32 TEXT_DEFAULT_SustainTicks = 900;
inline constexpr qint32 TEXT_DEFAULT_PauseTicks = 70;
inline constexpr qint32 TEXT_DEFAULT_PauseSustainTicks = 700;
inline constexpr bool TEXT_DEFAULT_IsShakeEffect = true;
inline constexpr bool TEXT_DEFAULT_IsScale = false;
inline constexpr bool TEXT_DEFAULT_IsParallelOutput = true;
inline constexpr qint32 CAPACITY_ParallelOutputRows = 5;
inline constexpr quint32 COLOR_EffectText = 0xFFFFC814;

inline constexpr double TEXT_DIGITS_VelocityX = 0;
inline constexpr double TEXT_DIGITS_VelocityY = 30;
inline constexpr qint32 TEXT_DIGITS_FadeInTicks = 250;
inline constexpr qint32 TEXT_DIGITS_FadeOutTicks = 1000;
// The digits stay for less time at full strength but fade for longer: 250 + 500 + 1000 = 1750 ms
// in all, against 1180 for the default text.
inline constexpr qint32 TEXT_DIGITS_SustainTicks = 500;

// The number of soul classes below, which run from 0 to 3. A fifth class would need the value 4
// here raised to 5, or arrays sized by it would be too short.
inline constexpr qint32 CAPACITY_SoulClass = 4;
inline constexpr quint32 SOULCLASS_BlueSoul = 0;
inline constexpr quint32 SOULCLASS_PurpleSoul = 1;
inline constexpr quint32 SOULCLASS_GoldSoul = 2;
inline constexpr quint32 SOULCLASS_OrangeSoul = 3;

// A flight takes TickBase, and TickCoefficient for each pixel of the way.
inline constexpr qint32 EFFECT_BALLISTIC_TickBase = 600;
// For a way of 200 pixels the flight lasts 600 + 200 * 1.5 = 900 ms; a way of no length still
// takes the base of 600.
inline constexpr double EFFECT_BALLISTIC_TickCoefficient = 1.5;
inline constexpr qint32 EFFECT_BALLISTIC_TickInterval = 100;
inline constexpr qint32 EFFECT_BALLISTIC_AcquireInventory_TickInterval = 100;
inline constexpr double EFFECT_BALLISTIC_VelocityX = 0;
inline constexpr double EFFECT_BALLISTIC_VelocityY = 0;

inline constexpr qint32 SIZE_WIDTH_ICON = 48;
inline constexpr qint32 SIZE_HEIGHT_ICON = 48;
} // namespace CONST_EFFECT
