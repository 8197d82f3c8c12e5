#pragma once

#include "Resources/Constants/CONST_SHORTCUTS.h"

// The guide for new players. Its steps are rows of the table NewGuide.
namespace CONST_FRESHGUIDE {
inline constexpr quint32 RESOURCESID_FreshGuide_Welcome = 0x32000000;
inline constexpr quint32 RESOURCESID_FreshGuide_Welcome_2 = 0x32000001; // the other platform's editions
inline constexpr quint32 RESOURCESID_FreshGuide_Family = 0x36000000;

inline constexpr quint32 FRESHGUIDE_BASEID = 70500000;
inline constexpr quint32 FRESHGUIDE_ENDID = 70500101; // saved once the tutorial is over
inline constexpr quint32 QUESTID_Family = 16100023, STEPID_Family = 70500100;
// Before the chief who beats the careless, he is sent to stars and forge.
inline constexpr quint32 QUESTID_Chief = 16100024, STEPID_Chief = 70500173, STEPID_None = 70500103;

// What a player's progress looks like: the step that was saved last, and a flag for each guide of a feature.
inline constexpr Text FormatString_FreshGuide = u"%0#%1";
inline constexpr QChar FreshGuideSeparationChar = u'#';
inline constexpr Text FunctionGuideInitString = u"0000000000000000000000000000000000000000";

// Quests whose end leads to a step.
inline constexpr FixedList<quint32, 12> CompleteTaskHandlePoint{16100001, 16100002,       16100003,      16100004,
                                                                16100005, 16100007,       16100008,      16100012,
                                                                16100013, QUESTID_Family, QUESTID_Chief, 16100027};
inline constexpr FixedList<quint32, 12> CompleteTaskTriggerFreshTaskID{70500009, 70500021,      70500027,    70500035,
                                                                       70500073, 70500057,      70500066,    70500083,
                                                                       70500086, STEPID_Family, STEPID_None, 70500177};

// The step for a new button of the bars, by its place in the bar's list of types.
inline constexpr FixedList<quint32, 12> AppearNewFunctionTriggerFreshTaskID{
    0, 70500079, 70500076, 0, 70500126, 70500127, 70500092, 0, 0, 0, 0, 0};
inline constexpr FixedList<quint32, 46> AppearNewActivityFunctionTriggerFreshTaskID{
    0, 70500128, 70500129, 70500130, 70500134, 70500131, 70500132, 0, 70500133, 0, 0, 0, 0, 0, 0, 0,
    0, 0,        0,        0,        0,        70500135, 0,        0, 0,        0, 0, 0, 0, 0, 0, 0,
    0, 0,        0,        0,        0,        0,        0,        0, 0,        0, 0, 0, 0, 0};

// The first use of a feature: the event that tells of it, and the step that explains it.
inline constexpr FixedList<quint32, 14> FunctionGuideID_Array{900,  1101, 1201, 1301, 1401, 1501, 1601,
                                                              1701, 1900, 2000, 2100, 2200, 2300, 2400};
inline constexpr FixedList<quint32, 14> FunctionGuideTriggerTaskID{70500104, 70500106, 70500107, 70500108, 70500109,
                                                                   70500110, 70500111, 70500112, 70500113, 70500120,
                                                                   70500121, 70500124, 70500125, 70500138};

// Steps that point to a button of the function bar, wherever it is now.
inline constexpr FixedList<quint32, 11> IDNeedReposition{70500073, 70500076, 70500079, 70500083, 70500086, 70500092,
                                                         70500138, 70500173, 70500175, 70500177, 70500179};
inline constexpr FixedList<quint32, 11> IDNeedRepositionLocation{
    CONST_SHORTCUTS::TYPE_Function_Heros,        CONST_SHORTCUTS::TYPE_Function_TacticalDeployment,
    CONST_SHORTCUTS::TYPE_Function_Star,         CONST_SHORTCUTS::TYPE_Function_TacticalDeployment,
    CONST_SHORTCUTS::TYPE_Function_Heros,        CONST_SHORTCUTS::TYPE_Function_Strengthen,
    CONST_SHORTCUTS::TYPE_Function_OrganiZation, CONST_SHORTCUTS::TYPE_Function_Star,
    CONST_SHORTCUTS::TYPE_Function_Strengthen,   CONST_SHORTCUTS::TYPE_Function_Strengthen,
    CONST_SHORTCUTS::TYPE_Function_Heros};

// Events of the guide's own dialogs.
inline constexpr quint32 TUTORIAL_Welcomed = 101, TUTORIAL_FamilyChosen = 102;
} // namespace CONST_FRESHGUIDE
