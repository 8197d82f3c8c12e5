/*
 * Declares the member list of the guild's window, which draws its own rows and leaves to its owner
 * what reaches beyond the guild.
 */
#pragma once

#include "Components/Standard/TUIRows.h"
#include "Processors/Game/Lobby/Guild/TGuildWindow.h"

class TFriendDigest;

// Who is in the guild.
class TCompOrgMembers : public TGuildWindow {
public:
    // The three callbacks are called without a test for being set, so the owner has to fill them
    // before a row can be clicked.
    std::function<void(quint32 identifier0, quint32 identifier1)> OnShowHeroInfo;
    std::function<void(const TFriendDigest&)> OnChatWhisper;
    std::function<void(quint32 kind, const TFriendDigest&)> OnInterpersonalRelationships; // CONST_FRIEND

    void Perform_UIDispatch(TimelineClip* clip) override;
    // FRows is made in Perform_UIDispatch, which therefore has to run first.
    void UpdateUI() override { FRows->UpdateUI(qint32(Lists().Members.size())); }

private:
    void ShowMember(const Skin& row, qint32 index);
    void RowOnButton(const QString& button, qint32 index);

    Ref<TUIRows> FRows;
};
