#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Resources/Constants/CONST_ORGANIZATION.h"

#include <array>

// The daily schedule of what many do together: when it is, what there is to win, and the way there. The more important
// guests can have themselves represented in two of them.
class TProcessorDailyActivity : public TProcessorLobbyWindows {
public:
    static constexpr qint32 MAX_COUNT = 6, TAB_Clans = 3, TAB_TraitorAttack = 5;
    static constexpr quint32 ID_Database_Start = 70200001;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

    void SetActivityStatus(quint32 type, quint32 status); // CONST_ORGANIZATION::TYPE_*, STATUS_*
    void UpdateAutoHangUpStatus(const QList<bool>& joined);
    void EnterActivity(quint32 type); // at once

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static quint32 TypeOf(qint32 tab);
    quint32 StatusOf(qint32 tab) const { return FActivityStatusVect[TypeOf(tab)]; }
    qint32 GetDailyActivity() const; // the tab of one that can be joined; -1: none can
    bool CheckStatusIsBtn() const;
    void UpdateUI();
    void UpdateAutoJoin();
    void OnFunctionBtnClick();
    void SelectOnClick();

    std::array<quint32, CONST_ORGANIZATION::TYPE_ORGACTIVITY_AnimalSeal> FActivityStatusVect{};
    QList<bool> FAutoHangUpStatusVec; // none before the server has said so

    Ref<TUITab> FTab;
    Ptr<TimelineClip> FPictures, FAutoJoin, FSigns[MAX_COUNT];
    Ptr<TextField> FName, FTimeDesc, FTime, FDesc, FAwardDesc, FAutoJoining, FVipConfig, FJoinHint;
    TUIButton FJoin, FAutoJoinButton;
};
