/*
 * Collects the names, positions and numbers that character creation and the start use. The texts
 * are names to look things up by, so a typing error compiles and shows itself at run time.
 * RotationPoint runs from index 0 at the bottom to 180 above the top, in steps of about 5 pixels.
 * Its x falls from 1021 to 812, stays there from index 86 to 96 and grows again to 1007; from
 * index 151 on, y is negative. The size 181 is written out, so it has to change along with the
 * points.
 */
#pragma once

#include "Resources/FixedList.h"

#include <QPoint>

// Character creation, and the steps of the start that the hosting page is told.
namespace CONST_ACCOUNT {
inline constexpr quint32 RESOURCESID_Swf_Account = 16777216;
inline constexpr Text RESOURCE_ClassName_MC_Account = u"MC_LandingInterface";
inline constexpr Text RESOURCE_ClassName_MC_Role_Frame = u"MC_Role_Frame";
// The underscore at the end belongs to the value, as in Silhouette_, MC_Player_ and MC_Slot_. A
// number joined to it needs no separator: 3 gives MC_LightSource_3.
inline constexpr Text RESOURCE_ClassName_MC_LightSource_ = u"MC_LightSource_";
// The value ends in a 0 that the constant's name does not show, so joining 1 to it gives
// MC_EffectPlay_Frame01.
inline constexpr Text RESOURCE_ClassName_MC_EffectPlay_Frame = u"MC_EffectPlay_Frame0";
inline constexpr Text RESOURCE_ClassName_MC_ManSelect_Btn = u"MC_ManSelect_Btn";
inline constexpr Text RESOURCE_ClassName_MC_WomanSelect_Btn = u"MC_WomanSelect_Btn";
// Though the constants from here on may say MC, their values mostly leave it out; among those
// starting with RESOURCE_MC_, the slot's alone keeps it.
inline constexpr Text RESOURCE_MC_NameBox = u"NameBox";
inline constexpr Text RESOURCE_Link_Btn_CreateRole = u"Btn_CreateRole";
inline constexpr Text RESOURCE_Link_Btn_RandomName = u"Btn_RandomName";
inline constexpr Text RESOURCE_Link_TF_UserName = u"TF_UserName";
inline constexpr Text RESOURCE_Link_TF_VirtualName = u"TF_VirtualName";
inline constexpr Text RESOURCE_MC_SilhouetteList = u"SilhouetteList";
inline constexpr Text RESOURCE_MC_Silhouette = u"Silhouette_";
inline constexpr Text RESOURCE_MC_BigIconList = u"BigIconList";
// Also the beginning of BigIconList, as Explain is of ExplainBox and Profession of ProfessionName.
// Compare whole names, since a test for the beginning would match both.
inline constexpr Text RESOURCE_MC_BigIcon = u"BigIcon";
// Written in lower case, unlike the other names here, and this matters wherever case is compared.
// The constant has no prefix either, so a using directive for the namespace brings in a plain
// Icon.
inline constexpr Text Icon = u"icon";
inline constexpr Text RESOURCE_MC_ProfessionName = u"ProfessionName";
inline constexpr Text RESOURCE_MC_Explain = u"Explain";
inline constexpr Text RESOURCE_MC_ExplainBox = u"ExplainBox";
// The constant is in the plural, the value is not.
inline constexpr Text RESOURCE_Link_MC_Players = u"MC_Player_";
inline constexpr Text RESOURCE_MC_SelectCharacter = u"SelectCharacter";
// The value is not the constant's name without its prefix, as it is for the next one: it starts
// with New and writes NPC in capitals.
inline constexpr Text RESOURCE_ClassName_NpcDialog = u"NewNPC_Dialog";
inline constexpr Text RESOURCE_ClassName_QuestShortcut = u"QuestShortcut";
inline constexpr Text RESOURCE_Link_NpcResource = u"NpcResource";
inline constexpr Text RESOURCE_Link_MyResource = u"MyResource";
inline constexpr Text RESOURCE_Link_NpcName = u"NpcName";
inline constexpr Text RESOURCE_Link_MyName = u"MyName";
inline constexpr Text RESOURCE_Link_TalkContent = u"TalkContent";
inline constexpr Text RESOURCE_Link_IconFunction = u"IconFunction";
inline constexpr Text RESOURCE_Link_TextFunction = u"TextFunction";
inline constexpr Text RESOURCE_Link_MissionFunction = u"MissionFunction";
inline constexpr Text RESOURCE_Link_Reward = u"Reward";
inline constexpr Text RESOURCE_MC_SlotList = u"SlotList";
inline constexpr Text RESOURCE_MC_Slot = u"MC_Slot_";
inline constexpr Text RESOURCE_ClassName_Options = u"Options";
inline constexpr Text RESOURCE_MC_Origin = u"Origin";
inline constexpr Text RESOURCE_MC_HeadIcon = u"HeadIcon";
inline constexpr Text RESOURCE_MC_Profession = u"Profession";

// A curve at the right of the stage, from its bottom edge to above the top.
inline constexpr FixedList<QPoint, 181> RotationPoint{
    {{1021, 649}, {1017, 646}, {1013, 644}, {1008, 641}, {1004, 638}, {1000, 635}, {996, 632}, {992, 629}, {988, 626},
     {984, 623},  {980, 620},  {977, 617},  {973, 614},  {969, 611},  {965, 608},  {961, 604}, {958, 601}, {954, 598},
     {950, 594},  {947, 591},  {943, 587},  {940, 584},  {936, 580},  {933, 577},  {929, 573}, {926, 569}, {923, 566},
     {920, 562},  {916, 558},  {913, 554},  {910, 550},  {907, 546},  {904, 543},  {901, 539}, {898, 535}, {895, 531},
     {892, 527},  {889, 522},  {887, 518},  {884, 514},  {881, 510},  {878, 506},  {876, 502}, {873, 497}, {871, 493},
     {868, 489},  {866, 484},  {864, 480},  {861, 475},  {859, 471},  {857, 467},  {855, 462}, {853, 458}, {851, 453},
     {849, 449},  {847, 444},  {845, 439},  {843, 435},  {841, 430},  {839, 425},  {838, 421}, {836, 416}, {834, 411},
     {833, 407},  {831, 402},  {830, 397},  {828, 392},  {827, 388},  {826, 383},  {825, 378}, {823, 373}, {822, 368},
     {821, 363},  {820, 359},  {819, 354},  {818, 349},  {818, 344},  {817, 339},  {816, 334}, {815, 329}, {815, 324},
     {814, 319},  {814, 314},  {813, 309},  {813, 304},  {813, 299},  {812, 295},  {812, 290}, {812, 285}, {812, 280},
     {812, 275},  {812, 270},  {812, 265},  {812, 260},  {812, 255},  {812, 250},  {812, 245}, {813, 240}, {813, 235},
     {814, 230},  {814, 225},  {815, 220},  {815, 215},  {816, 211},  {816, 206},  {817, 201}, {818, 196}, {819, 191},
     {820, 187},  {821, 182},  {822, 177},  {823, 172},  {824, 168},  {825, 163},  {826, 158}, {827, 153}, {829, 149},
     {830, 144},  {831, 140},  {833, 135},  {834, 130},  {836, 126},  {838, 121},  {839, 117}, {841, 112}, {843, 107},
     {844, 103},  {846, 98},   {848, 94},   {850, 90},   {852, 85},   {854, 81},   {856, 76},  {858, 72},  {861, 68},
     {863, 63},   {865, 59},   {868, 55},   {870, 51},   {872, 46},   {875, 42},   {877, 38},  {880, 34},  {882, 30},
     {885, 26},   {888, 22},   {891, 18},   {893, 14},   {896, 10},   {899, 6},    {902, 2},   {905, -2},  {908, -6},
     {911, -10},  {914, -13},  {917, -17},  {920, -21},  {923, -24},  {927, -28},  {930, -32}, {933, -35}, {937, -39},
     {940, -42},  {943, -46},  {947, -49},  {950, -52},  {954, -56},  {957, -59},  {961, -62}, {965, -65}, {968, -69},
     {972, -72},  {976, -75},  {980, -78},  {983, -81},  {987, -84},  {991, -87},  {995, -90}, {999, -92}, {1003, -95},
     {1007, -98}}};

// The steps are numbered 1 to 7 without a gap, in the order of the list. The number is all that
// tells one step from another, so renumbering, or putting a step in between, changes the meaning
// of those already in use.
inline constexpr quint32 STATISTICALSETP_MainLoad = 1;
inline constexpr quint32 STATISTICALSETP_LoadStart = 2;
inline constexpr quint32 STATISTICALSETP_LoadEnd = 3;
inline constexpr quint32 STATISTICALSETP_GateTransmitToken = 4;   // the token goes to the status server
inline constexpr quint32 STATISTICALSETP_ServerTransmitToken = 5; // the token goes to the gate server
inline constexpr quint32 STATISTICALSETP_CreateChar = 6;
inline constexpr quint32 STATISTICALSETP_EnterMainScene = 7;

// A numbering of its own: 1 is here the first request and above the main load. Both are plain
// quint32, so the compiler does not notice when one is passed for the other.
inline constexpr quint32 TYPE_NotFirstFightPowerReq = 0;
inline constexpr quint32 TYPE_FirstFightPowerReq = 1;
} // namespace CONST_ACCOUNT
