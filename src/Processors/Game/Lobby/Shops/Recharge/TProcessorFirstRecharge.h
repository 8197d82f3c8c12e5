#pragma once

#include "Logics/ActivityMode/TActivityModes.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The gift for the first top-up, and one after the other those that come after it.
class TProcessorFirstRecharge : public TProcessorLobbyWindows {
public:
    static constexpr qint32 CAPACITY_Slots = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TPage {
        Ptr<DisplayNode> Clip;
        Ptr<TextField> GiftValue;
    };
    void Take(TActivityAtoms& group);
    static void PerformPacket_CS_UpdateCounterReq();
    void PlayEffectFirstRecharge();
    void PlayEffects(bool on);
    void UpdateActiveProgress();
    void ShowPage(int page);
    void GetRewardOnClick();
    void RechargeOnClick();

    Ref<TActivityAtoms> FActivityAtoms; // none: the server hasn't told yet
    Ref<TActivityAtom> FActivityAtom;   // the gift that shows
    quint32 FRechargeValue = 0;         // gold that he has bought
    TPage FPages[2];                    // for the first one, and for the others
    Ptr<TextField> FGiftValue, FCurRecharge, FNeedRecharge;
    Ptr<TimelineClip> FEffect;
    Ref<TUIShowItem> FItems;
    TUIButton FGetReward;
};
