#pragma once

#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Session.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"

class TUIRoleNpc;

// Whom a click on somebody in the city is told, wherever he stands.
struct TUIRoleNpcClicks {
    std::function<void(TUIRoleNpc*)> FOnNpcClicked;
};
inline constexpr Single<TUIRoleNpcClicks> SUIRoleNpc;

// Somebody who belongs to the city: his row says who he is, where he stands and what he does for the player.
class TUIRoleNpc : public TUIRole {
public:
    void Construct(TUIComponent* parent, const TNPC* npc);

    const TNPC& RoleData() const { return *FRoleData; }
    static bool IfCityDoor(const TUIRoleNpc* npc); // which leads to the world map

    void Init();
    void UpdateView() override;
    void UpdateQuestBadge(qint32 state); // CONST_QUEST::STATE_*, the mark over his head; 0: none

protected:
    void RoleOnMouseOver() override;
    void RoleOnMouseOut() override { SetFilters({}); }
    void RoleOnMouseClick(Event& event) override;

private:
    Ptr<const TNPC> FRoleData;
    Ref<TextField> FTextFieldTitle;
    Ref<TimelineClip> FQuestBadge;
};
