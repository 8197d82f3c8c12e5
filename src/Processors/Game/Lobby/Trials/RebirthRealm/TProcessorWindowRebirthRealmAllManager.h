#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/RebirthRealm/RebirthRealmPackets.h"
#include "Processors/Game/Lobby/Trials/RebirthRealm/TProcessorWindowRebirthRealmMainManager.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Utilities/TCountdown.h"

// The rebirth realm: each day the player fights his way through one of nine groups of stages, and turns the destiny
// corona for lasting attributes once he is through. Groups that he has passed before are also fought by themselves.
class TProcessorWindowRebirthRealmAllManager : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    // An amount below 1 is a rate.
    static QString AmountText(double amount);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    using TManager = TProcessorWindowRebirthRealmMainManager;
    static TRebirthRealmBaseData& Data();

    void SetCallbacks();
    void Initialised(const TRebirthState& state);
    void SetTurns(quint32 turns);
    void CheckIcon();

    void Challenge_BtnFun(qint32 group);
    void Chanllge_Btn();
    void Fought(const TRebirthFought& fought);
    void BeginFun();
    void Turned(const TRebirthTurned& turned);
    void Valuation_haveProperty();
    void UpgradeBtn();
    void TurntableTipMove();

    void AutoBtnClickBack(qint32 group);
    void AutoFought(const TRebirthAutoFought& fought);
    void BackFun(); // the countdown is over
    QString AutoHint(qint32 group) const;

    Ref<TManager> FManager;
    Ref<TUIWindowInformation> FUIWindowInfor;
    Ptr<TimelineClip> FCountdownClip;
    TCountdown FCountdown;
    qint32 CurAutoFireIndex = 0, FDaoJiTime = 0;
    quint32 FSevrinZhiLiLevel = 0;
};
