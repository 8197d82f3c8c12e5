#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Platform/Value.h"

class BitmapNode;
class TAnimationFrame;
class TCoordinate;

// The look and feel that all screens share: buttons, filters, hit tests, time texts, pictures by type and number,
// announcements.
class TGameUtil {
public:
    TGameUtil() = delete;

    // Buttons. The button flag is what click handlers read as "enabled". A clip that is none is ignored.
    static void setButtonMode(TimelineClip* clip, bool enabled); // frames: normal, hovering, pressed, disabled
    static void setTimelineButton(TimelineClip* clip, bool enabled, bool glow = true);
    static void setSpriteButton(DisplayContainer* container, bool enabled);
    static void LockOrUnlockButton(TimelineClip* clip, bool unlocked);    // replaces all filters
    static void ChangeBtnContent(DisplayNode* node, const QString& text); // every text field in it

    // Looks. One shared filter each, for SetFilters({…}).
    enum TFilter {
        highLightFilters,
        darkFilters,
        ActiveDie,
        rBlackFilters,
        gBlackFilters,
        bBlackFilters,
        RedFilters,
        RedAntiColorFilters,
        AntiColorFilters,
        GaryColorFilters,
        LeftShadowFilters,
        RightShadowFilters,
        NameFilters,
        GoldFilters,
    };
    static Ref<const Filter> GetFilter(TFilter filter);
    static void SetBrightness(DisplayNode* node, double percent); // nothing below 0
    static void SetColorTransform(DisplayNode* node, double offset);
    static void AddWindowMask(DisplayContainer* container, double x = 0, double y = 0); // a cover as large as the stage
    // A pie sector; angles in degrees, clockwise, 270 points up.
    static void drawCirle(DisplayContainer* shape, qint32 radius = 100, qint32 angle = 60, double start = 270);

    // Hit tests of figures that stand on their origin.
    static double GetDistance(double x1, double y1, double x2, double y2);
    static bool CheckInArea(const DisplayNode* node, qint32 x, qint32 y);
    static bool CheckIsApha(const BitmapNode* bitmap, qint32 x, qint32 y);

    // Pictures from the texture repositories. A still one is shown once, and comes as soon as its texture is there; one
    // that moves is shown on every frame. Textures belong to the screen's module. Number 0 empties the bitmap.
    enum TType : qint32 {
        Type_None = 0,
        Type_HeadIcon,
        Type_BackgroundIcon,
        Type_Model,
        Type_LargeIcon,
        Type_SmallIcon,
        Type_Inventory,
        Type_Buff,
        Type_SkillPic,
        Type_DailyTask,
        Type_UserTitle,
        Type_LittlePet,
        Type_Pet,
        Type_FettersSmall,
        Type_FettersBig,
        Type_Tryout,
        Type_FollowBloodBound,
        Type_NightPower,
        Type_Awaken,
        Type_Lostsacred,
        Type_Wing,
        Type_MiddlePic,
        Type_Badge,
        Type_SpecialJade,
        Type_Rune,
        Type_Emblem,
        Type_Dafuben,
    };
    static Ptr<TAnimationFrame> GetIMG(qint32 type, quint32 texture = 0, qint32 sequence = 0, qint32 frame = 0,
                                       quint32 module = 0);
    // Both give the frame's pivot; none when nothing is shown.
    static Ptr<TCoordinate> ShowImageByID(qint32 type, BitmapNode* bitmap, quint32 module = 0, quint32 texture = 0,
                                          qint32 sequence = 0, qint32 frame = 0);
    static Ptr<TCoordinate> ShowAnimationByID(qint32 type, BitmapNode* bitmap, quint32 module, quint32 texture,
                                              qint32 sequence = 0); // the frame of this tick
    // A skill's effect, over and over, in the same way: 0 and unknown ones change nothing.
    static void ShowEffectById(BitmapNode* bitmap, quint32 effect = 0);

    // Durations in seconds as texts.
    static QString fomatTime(double seconds);       // h:m:s, or whole days
    static QString fomatTime_NoDay(double seconds); // hours may go past 24
    static QString fomatTime_Copy(double seconds);  // 1Dia01:01:01
    static QString FomatDayAndTime(double seconds); // 1Dia 01:01:01
    static QString fomatSmallTime(double seconds);  // m:s

    // An announcement as marked-up text. Between its "$" the pattern has keys of the data, which become links that
    // raise the event, and plain text in the colour 0xRRGGBB. CONST_POST tells what the data hold.
    static QString MakeHtmlTextStr(const Value& data, quint32 color, const QString& pattern = {},
                                   const QString& event = {});
};
