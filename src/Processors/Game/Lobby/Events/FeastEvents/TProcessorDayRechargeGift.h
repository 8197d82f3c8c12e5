/*
 * Declares the wheel's window, which holds a row of controls for each box, the pointer with its
 * running tween and a queue of reward texts. FStands links the last two, since the queue waits
 * while it is false.
 */
#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Utilities/TTextQueue.h"

class TDayRechargeGift;
struct TDayRechargeAward;

// A wheel that the player turns for what he has bought today. What he has won is told once it stands still.
class TProcessorDayRechargeGift : public TProcessorLobbyWindows {
public:
    // With six sectors each takes 60 degrees, and ROUND_COUNT is the number of whole turns made
    // before the pointer goes on to its sector.
    static constexpr int CAPACITY_Boxes = 3, ROUND_COUNT = 4, SECTORS = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    struct TBoxRow {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Text;
        Ref<TUIShowItem> Items;
        TUIButton Turn;
        TEffectBaseGlow Glow; // a turn waits
    };
    // The data belongs to the logics core, not to this window, so it outlives a closing.
    static TDayRechargeGift& Gift();
    void UpdateUI();
    void Turned(const TDayRechargeAward& award);
    void StartRotate(qint32 sector);
    void Stand() { FStands = true; }
    void ButtonOnTurn(const Event& event);
    void ButtonOnRecharge();
    void PacketPerform_Info(TPacket& packet);
    void PacketPerform_OpenActive(TPacket& packet);

    Ptr<DisplayNode> FPointer;
    Ptr<TextField> FTime;
    Ref<TUIShowItem> FPrizes;
    TBoxRow FRows[CAPACITY_Boxes];
    Ref<Motion> FTurning;
    TTextQueue FRewards;
    // True from the start, so that texts can be told before the first turn.
    bool FStands = true;
};
