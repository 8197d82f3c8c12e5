#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Logics/DatebaseVO/VO/MarriageRows.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Social/Married/MarriedPackets.h"

// The matchmaker: proposals, their answers, the wedding's time and the divorce. It takes in all that the server says of
// the player's marriage, whether it is open or not.
class TProcessorMarried : public TProcessorLobbyWindows {
public:
    enum TStatus : qint32 {
        PRE_APPLY = 1, // he can propose
        PRE_DIVORCE,   // he is married
        APPLY,         // his proposal is out
        TREATMENT,     // somebody has proposed to him
    };
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void ShowStatus(TStatus status);
    void ShowFriends();
    void ShowRing(qint32 index);
    void ShowCouple();
    void ShowTimes();
    void InfoCame(const TMarriedInfo& info);
    void Propose(const TFriendEntry& partner);
    void Answer(bool agrees);
    void Settime(const TWeddingTime& time);
    void Changed(); // he has married, or isn't married any more
    void Leave();

    void ButtonOnAgree() { Answer(true); }
    void ButtonOnRefuse() { Answer(false); }
    void ButtonOnTime();
    void ButtonOnDivorce();
    void ButtonOnHomeland();
    void ButtonOnRank();

    Ptr<TimelineClip> FApply, FWait, FTreatment, FDivorce, FCheck, FNoFriends;
    Ptr<TextField> FWords, FOwned, FWaitName, FSuitor, FSpouse, FClass, FCharm, FRingLevel;
    Ref<TUIShowItem> FOfferedRing, FSentRing, FSuitorRing, FWornRing;
    Ref<TUIList> FFriends, FTimes;
    Ref<TUITab> FRingTabs;
    TUIExperienceBar FRingExp;
    QList<qint32> FRings; // that there are
};
