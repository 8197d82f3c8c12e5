#pragma once

#include "Platform/Text.h"

// Scenes of the story.
namespace CONST_PLOT {
// How a scene is shown. Also the state of the story: none while no scene plays.
inline constexpr qint32 PLOT_MODE_None = 0;
inline constexpr qint32 PLOT_MODE_Movie = 1; // its number is that of a module of the story
inline constexpr qint32 PLOT_MODE_Talk = 2;  // of a row of conversations

// What a scene belongs to, and its moment there.
inline constexpr quint32 PLOT_TYPE_Task = 1;
inline constexpr quint32 PLOT_TYPE_Nodal = 2; // a stage
inline constexpr quint32 PLOT_POS_Befor = 1;  // accepted; loaded
inline constexpr quint32 PLOT_POS_End = 2;    // completed; cleared
inline constexpr quint32 PLOT_POS_FightEnd = 3;

inline constexpr quint32 PLOTID_Start = 1; // the movie for new players

inline constexpr Text RESOURCE_ClassName_PlotDialogt = u"MC_PlotDialog";
inline constexpr Text RESOURCE_ClassName_PlotMovie_ = u"plot_movie_"; // and its number
inline constexpr Text RESOURCE_Label_Story_ = u"story_";              // a movie's sections, numbered from 1
inline constexpr Text EVENT_EndMovie = u"movieEnd";
} // namespace CONST_PLOT
