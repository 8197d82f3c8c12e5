/*
 * Builds a hidden menu from a display class and turns a press on one of its buttons into an index.
 * The press goes through EntryOnClick to the virtual Choose, which calls OnSelect and hides the
 * menu. The channel menu keeps a name and a cooling time for each button; StartCooling stamps the
 * current channel, and Update writes the seconds left into the captions.
 */
#include "Processors/Game/Lobby/Shell/Chat/TWindowPopupMenu.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "Utilities/Skin.h"

void TWindowPopupMenu::Construct(TUIComponent* parent, const QString& looks, qint32 count) {
    TUIComponent::Construct(parent);
    const auto scene = TUtilityReflection::CreateDisplayObjectInstance(looks);
    if (!scene) throw Failure(u"No module has the class "_s + looks);
    AddChild(scene);
    const Skin skin(&dynamic_cast<DisplayContainer&>(*scene), this);
    for (qint32 i = 0; i < count; ++i) {
        FEntries += skin.Button(CONST_CHAT::RESOURCE_Link_MC_Menus + QString::number(i));
        FEntries.last()->OnPress<&TWindowPopupMenu::EntryOnClick>(this);
    }
    SetVisible(false);
}

void TWindowPopupMenu::EntryOnClick(Event& event) {
    for (qint32 i = 0; i < FEntries.size(); ++i)
        if (FEntries[i].Get() == event.CurrentTarget) return Choose(i);
}

void TWindowPopupMenu::Choose(qint32 entry) {
    if (OnSelect) OnSelect(entry);
    SetVisible(false);
}

void TWindowChannelSelectPopupMenu::Construct(TUIComponent* parent) {
    TWindowPopupMenu::Construct(parent, CONST_CHAT::RESOURCE_ClassName_MC_PopupMenuChannelList,
                                CONST_CHAT::CAPACITY_ChannelLists);
    FChannels.resize(FEntries.size());
}

// Needs Construct first, which sizes FChannels. LastTick is set back by the whole cooling time, so
// that Rest starts at 0: with 5000 at tick 1000 it becomes -4000, and 5000 - (1000 + 4000) is 0.
void TWindowChannelSelectPopupMenu::SetChannel(qint32 entry, const QString& name, qint32 cooling) {
    // Nothing has been sent yet, whatever the time is.
    FChannels[entry] = {name, cooling, STimingCore->TickCount() - cooling};
    SetCaption(entry, name);
}

qint32 TWindowChannelSelectPopupMenu::Rest(qint32 entry) const {
    const TChannel& channel = FChannels[entry];
    return std::max(0, channel.Cooling - (STimingCore->TickCount() - channel.LastTick));
}

void TWindowChannelSelectPopupMenu::StartCooling() { FChannels[FCurrent].LastTick = STimingCore->TickCount(); }

void TWindowChannelSelectPopupMenu::Update() {
    if (!Visible()) return;
    for (qint32 i = 0; i < FChannels.size(); ++i) {
        // Rounds up, so the last millisecond still shows as 1: 7500 gives 8, 1 gives 1 and 0 gives
        // 0.
        const qint32 seconds = (Rest(i) + 999) / 1000;
        if (std::exchange(FChannels[i].ShownRest, seconds) == seconds) continue;
        SetCaption(i, seconds > 0 ? u"%1 (%2)"_s.arg(FChannels[i].Name).arg(seconds) : FChannels[i].Name);
    }
}

void TWindowChannelSelectPopupMenu::Choose(qint32 entry) {
    // Set before the base calls OnSelect, so that a handler asking for the current channel gets
    // the new one.
    FCurrent = entry;
    TWindowPopupMenu::Choose(entry);
}
