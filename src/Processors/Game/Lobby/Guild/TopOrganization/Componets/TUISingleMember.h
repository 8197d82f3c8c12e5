#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/TProcessorUIResourceTemplate.h"

// A member of a guild in a match of the tournament. It shows a TOrgMemberDigest.
class TUISingleMember : public TPooled<TProcessorUIResourceTemplate> {
public:
    void Reset() override;

protected:
    void UIDispatch() override;
    void UpdateUI() override;

private:
    Ptr<TextField> FTF_Name, FTF_Level;
    Ptr<TimelineClip> FMC_Icon; // a frame for each hero
    Ptr<TimelineClip> FMC_Pass; // 1: beaten, 2: has won three times
};

class TPoolUIOrgMember : public TPoolAutomatic {
public:
    // One that was used before keeps the parent that it was made for.
    Ref<TUISingleMember> AcquireUISingleMember(TUIComponent* parent) {
        return InstanceAcquire<TUISingleMember>(parent);
    }

protected:
    void RegisterClasses() override { RegisterClass<TUISingleMember, &TUISingleMember::Reset>(); }
};
