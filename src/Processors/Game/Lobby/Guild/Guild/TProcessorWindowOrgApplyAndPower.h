/*
 * Declares the window whose mode decides which shared list it reads and which buttons its rows
 * offer.
 */
#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// The players who want to join, or the members and their duties.
class TProcessorWindowOrgApplyAndPower : public TGuildWindow {
public:
    enum TMode { MODE_Applicants = 1, MODE_Duties = 2 };

    // Must be set by the owner before a duty button is clicked.
    std::function<void(const TFriendKey& member, quint8 duty)> OnSwitchPower;

    void SetMode(TMode mode);

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    // Returns a reference to the shared list, so a redraw shows its current content without a
    // copy.
    const QList<TBaseOrganizationMember>& Players() const {
        return FMode == MODE_Applicants ? Lists().Applicants : Lists().Members;
    }
    void ShowPlayer(const TUIList::Row& row, const TBaseOrganizationMember& player);
    void Confirm(const TFriendKey& player, bool accept);

    TMode FMode = MODE_Applicants;
    Ref<TUIList> FRows;
    Ptr<TextField> FTitle;
};
