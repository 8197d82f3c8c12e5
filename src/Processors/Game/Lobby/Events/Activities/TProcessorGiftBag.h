#pragma once

#include "Logics/TimeCoolDown/TTimeCoolDowns.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Events/Activities/TUIActivityStages.h"

class TActivityAtoms;

// The gift bags behind the second row of the events' list. Each is an activity. The bags for the time online and for
// gold have no window: a click on their button claims the next gift at once.
class TProcessorGiftBag : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    bool OnGiftBagClick(quint32 type); // by its button. False: the bag has a window
    static bool IsOpen(quint32 type);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    static constexpr int GIFT_BAG_COUNT = 7;

    static Ptr<TActivityAtoms> Group(quint32 type);
    void Take(TActivityAtoms& group);
    void CheckGiftBag(quint32 type, TActivityAtoms& group);
    DisplayNode* ButtonOf(quint32 type) const; // none: it doesn't show
    void UpdateOnlineTip();
    void SelectOnlineStage(const TActivityAtoms& group);
    void Mark(quint32 type, bool on);
    void OnGetGiftBagAward(quint32 atom);
    void UpdateUI();

    bool FMarked[GIFT_BAG_COUNT] = {}; // by the type of their buttons
    quint32 FShown = 0;
    Ref<TTimeCoolDown> FOnlineCoolingDown;
    bool FChangedOnlineStatus = false, FGoldISGotoVip = false;
    Ref<TUIActivityStages> FStages;
    Ptr<TextField> FTitle;
    struct TOnlineTip {
        const DisplayNode* Button = nullptr; // that has it
        quint32 Gift = 0;
        bool Ready = false;
        bool operator==(const TOnlineTip&) const = default;
    } FOnlineTip;
};
