/*
 * Holds the fixed numbers of the chat: channels, their cooling times, the menus, the tabs, the
 * default font and the names of the interface parts. The channel number is the common key.
 * CHANNELS_TYPE and CHANNELS_Cooling are laid out so that place equals channel, while
 * CHANNELS_TYPE_LIST and CHANNELS_FILTER translate a place in the menu or a tab into a channel.
 * The order of entries in these lists therefore carries meaning and has to stay in step with the
 * constants.
 */
#pragma once

#include "Resources/FixedList.h"

namespace CONST_CHAT {
// Channels: the channel of a message, and the row of the channel table.
inline constexpr quint32 CHANNEL_TYPE_Composite = 0;
inline constexpr quint32 CHANNEL_TYPE_SystemOne = 1;
inline constexpr quint32 CHANNEL_TYPE_World = 2;
inline constexpr quint32 CHANNEL_TYPE_Country = 3;
inline constexpr quint32 CHANNEL_TYPE_Organization = 4;
inline constexpr quint32 CHANNEL_TYPE_Whisper = 5;
inline constexpr quint32 CHANNEL_TYPE_SystemTwo = 6;
inline constexpr quint32 CHANNEL_TYPE_SystemThree = 7;
inline constexpr quint32 CHANNEL_TYPE_Team = 8;
inline constexpr quint32 CHANNEL_TYPE_Typhon = 9;
// Follows from the last channel, 9 + 1 = 10. A channel added after Typhon must take over in this
// line, and it needs an entry in CHANNELS_TYPE as well.
inline constexpr quint32 CAPACITY_Channels = CHANNEL_TYPE_Typhon + 1;
// In numeric order, so that place n holds channel n.
inline constexpr FixedList CHANNELS_TYPE{CHANNEL_TYPE_Composite, CHANNEL_TYPE_SystemOne,    CHANNEL_TYPE_World,
                                         CHANNEL_TYPE_Country,   CHANNEL_TYPE_Organization, CHANNEL_TYPE_Whisper,
                                         CHANNEL_TYPE_SystemTwo, CHANNEL_TYPE_SystemThree,  CHANNEL_TYPE_Team,
                                         CHANNEL_TYPE_Typhon};

// Milliseconds between two messages.
inline constexpr qint32 CHANNEL_COOLING_Composite = 0;
inline constexpr qint32 CHANNEL_COOLING_SystemOne = 0;
// Six seconds, the longest wait of all; 0 means that no time has to pass.
inline constexpr qint32 CHANNEL_COOLING_World = 6000;
inline constexpr qint32 CHANNEL_COOLING_Country = 5000;
inline constexpr qint32 CHANNEL_COOLING_Organization = 1000;
inline constexpr qint32 CHANNEL_COOLING_Whisper = 1000;
inline constexpr qint32 CHANNEL_COOLING_SystemTwo = 0;
inline constexpr qint32 CHANNEL_COOLING_SystemThree = 0;
inline constexpr qint32 CHANNEL_COOLING_Team = 0;
// Looked up by channel: place 2 is World and gives 6000. The places run from 0 to Team (8), so an
// index must be below 9 and not just below CAPACITY_Channels, which is 10.
inline constexpr FixedList CHANNELS_Cooling{
    CHANNEL_COOLING_Composite, CHANNEL_COOLING_SystemOne,    CHANNEL_COOLING_World,
    CHANNEL_COOLING_Country,   CHANNEL_COOLING_Organization, CHANNEL_COOLING_Whisper,
    CHANNEL_COOLING_SystemTwo, CHANNEL_COOLING_SystemThree,  CHANNEL_COOLING_Team};

// The menu of channels that one can write to. Team and Typhon are channels here, not places in the menu.
inline constexpr quint32 CHANNEL_LIST_World = 0;
inline constexpr quint32 CHANNEL_LIST_Country = 1;
inline constexpr quint32 CHANNEL_LIST_Organization = 2;
inline constexpr quint32 CHANNEL_LIST_Whisper = 3;
// The same number as CHANNEL_TYPE_Team. In CHANNELS_TYPE_LIST, Team stands at place 4 and Typhon
// at place 5, so 8 and 9 must not be used as places there.
inline constexpr quint32 CHANNEL_LIST_Team = 8;
inline constexpr quint32 CHANNEL_LIST_Typhon = 9;
// Turns a place in the menu into a channel: places 0 to 5 give 2, 3, 4, 5, 8 and 9. Choosing place
// 1 thus writes to Country, channel 3.
inline constexpr FixedList CHANNELS_TYPE_LIST{CHANNEL_TYPE_World,   CHANNEL_TYPE_Country, CHANNEL_TYPE_Organization,
                                              CHANNEL_TYPE_Whisper, CHANNEL_LIST_Team,    CHANNEL_LIST_Typhon};
// Counted from the list, 6 at present, so it follows when an entry is added or removed.
inline constexpr quint32 CAPACITY_ChannelLists = CHANNELS_TYPE_LIST.Count();

// The tabs of the view.
inline constexpr quint32 CHANNEL_FILTER_TYPE_Composite = 0;
// Tab numbers differ from channel numbers after the first: World is tab 1 but channel 2.
inline constexpr quint32 CHANNEL_FILTER_TYPE_World = 1;
inline constexpr quint32 CHANNEL_FILTER_TYPE_Country = 2;
inline constexpr quint32 CHANNEL_FILTER_TYPE_Organization = 3;
inline constexpr quint32 CHANNEL_FILTER_TYPE_Whisper = 4;
inline constexpr quint32 CHANNEL_FILTER_TYPE_Team = 5;
inline constexpr quint32 CHANNEL_FILTER_TYPE_Typhon = 6;
inline constexpr quint32 CAPACITY_ChannelsFilter = CHANNEL_FILTER_TYPE_Typhon + 1;
// Turns a tab into its channel: tabs 0 to 6 give 0, 2, 3, 4, 5, 8 and 9. The three system
// channels, 1, 6 and 7, have no tab of their own. The order must match the CHANNEL_FILTER_TYPE_
// constants.
inline constexpr FixedList CHANNELS_FILTER{CHANNEL_TYPE_Composite,    CHANNEL_TYPE_World,   CHANNEL_TYPE_Country,
                                           CHANNEL_TYPE_Organization, CHANNEL_TYPE_Whisper, CHANNEL_TYPE_Team,
                                           CHANNEL_TYPE_Typhon};

inline constexpr quint32 MODE_None = 0;
inline constexpr quint32 MODE_Hidden = 1;
// Starts at 1, so 0 is neither state. MODE_Hidden is also 1, but it belongs to another set.
inline constexpr quint32 ZOOMING_Maximize = 1;
inline constexpr quint32 ZOOMING_Minimize = 2;
inline constexpr quint32 CAPACITY_Expression = 6;
// 0 is neither kind, which leaves it free for a message that is no whisper.
inline constexpr qint32 WHISPER_Receive = 1;
inline constexpr qint32 WHISPER_Echoplex = 2;
inline constexpr quint32 Post_Common = 0;
inline constexpr quint32 Post_Special = 1;

// The menu on a player's name.
inline constexpr quint32 CHARACTER_SELECT_View = 0;
inline constexpr quint32 CHARACTER_SELECT_Whisper = 1;
inline constexpr quint32 CHARACTER_SELECT_CopyName = 2;
inline constexpr quint32 CHARACTER_SELECT_Friend = 3;
inline constexpr quint32 CHARACTER_SELECT_Shield = 4;
// Written as a number and not derived, unlike CAPACITY_Channels: a sixth entry in this menu means
// changing it by hand.
inline constexpr quint32 CAPACITY_CharacterSelect = 5;

inline constexpr Text FONT_DefaultName = u"Tahoma";
inline constexpr quint32 FONT_DefaultSize = 12;
// Opaque white when read as 0xAARRGGBB. It is the largest quint32; a signed copy would be -1.
inline constexpr quint32 FONT_DefaultColor = 0xFFFFFFFF;

// The module, its exported classes and their parts.
inline constexpr quint32 RESOURCESID_Swf_CHAT = 1;
inline constexpr Text RESOURCE_ClassName_MC_Chat = u"MC_Chat";
inline constexpr Text RESOURCE_ClassName_MC_Notice = u"MC_Notice";
inline constexpr Text RESOURCE_ClassName_MC_PopupMenuChannelList = u"MC_PopupMenuChannelList";
inline constexpr Text RESOURCE_ClassName_MC_PopupMenuCharacterList = u"MC_PopupMenuCharacterList";
inline constexpr Text RESOURCE_Link_MC_PanelChat = u"MC_PanelChat";
inline constexpr Text RESOURCE_Link_MC_ScrollBar = u"MC_ScrollBar";
inline constexpr Text RESOURCE_Link_MC_PopupMenuSubstrate = u"MC_PopupMenuSubstrate";
// The value is singular and ends in an underscore, unlike the constant's own name. The string is
// what has to match the module.
inline constexpr Text RESOURCE_Link_MC_Menus = u"MC_Menu_";
inline constexpr Text RESOURCE_Link_MC_ChannelFilters = u"MC_ChannelFilters";
inline constexpr Text RESOURCE_Link_MC_Tab_ = u"MC_Tab_";
inline constexpr Text RESOURCE_Link_MC_HyperEditorMountPoint = u"MC_HyperEditorMountPoint";
inline constexpr Text RESOURCE_Link_MC_HyperEditorSubstrate = u"MC_HyperEditorSubstrate";
inline constexpr Text RESOURCE_Link_MC_ChatViewMountPoint = u"MC_ChatViewMountPoint";
inline constexpr Text RESOURCE_Link_MC_ChatViewSubstrate = u"MC_ChatViewSubstrate";
inline constexpr Text RESOURCE_Link_MC_ScrollBarMountPoint = u"MC_ScrollBarMountPoint";
inline constexpr Text RESOURCE_Link_Btn_ChannelSelect = u"Btn_ChannelSelect";
inline constexpr Text RESOURCE_Link_TF_ChannelName = u"TF_ChannelName";
// The constant has Btn_ twice and its value only once.
inline constexpr Text RESOURCE_Link_Btn_Btn_MessageSend = u"Btn_MessageSend";
inline constexpr Text RESOURCE_Link_Btn_Expression = u"Btn_Expression";
inline constexpr Text RESOURCE_Link_MC_ZoomingMax = u"MC_ZoomingMax";
inline constexpr Text RESOURCE_Link_MC_ZoomingMin = u"MC_ZoomingMin";
} // namespace CONST_CHAT
