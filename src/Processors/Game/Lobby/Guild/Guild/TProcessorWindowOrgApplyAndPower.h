#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// The players who want to join, or the members and their duties.
class TProcessorWindowOrgApplyAndPower : public TGuildWindow {
public:
    enum TMode { MODE_Applicants = 1, MODE_Duties = 2 };

    void SetMode(TMode mode);
    quint32 CargoPedido() const { return FCargoPedido; } // the duty that was asked for last

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    const QList<TBaseOrganizationMember>& Players() const {
        return FMode == MODE_Applicants ? Lists().Applicants : Lists().Members;
    }
    void ShowPlayer(const TUIList::Row& row, const TBaseOrganizationMember& player);
    void Confirm(const TFriendKey& player, bool accept);
    void SwitchPower(quint8 duty, const TFriendKey& member);

    TMode FMode = MODE_Applicants;
    quint32 FCargoPedido = 0;
    Ref<TUIList> FRows;
    Ptr<TextField> FTitle;
};
