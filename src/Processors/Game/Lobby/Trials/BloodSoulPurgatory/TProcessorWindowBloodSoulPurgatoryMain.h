/*
 * Declares a lobby window that owns panels for the ladder, the practice and the stages, a change
 * window and a count prompt. The state that spans them sits in the window itself: the souls, the
 * current custom id, the claim flag and the page. The overrides plug it into the lobby window's
 * steps for skin, mounting, asking the server and packet registration.
 */
#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/TBloodSoulPanels.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"

// The purgatory of the blood souls: stages to pass, and souls that make the player's heroes live longer.
class TProcessorWindowBloodSoulPurgatoryMain : public TProcessorLobbyWindows {
public:
    enum TPage { PAGE_Ladder, PAGE_Souls, PAGE_Stages };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void PacketRegisterRoutines() override;
    void WirePanels();
    void SetPage(quint32 page);
    void CustomBack(); // the stage has changed
    bool IsCustomDone() const;
    void SoulsChanged();
    void SetClaim(bool waits);

    void Practise(const TBloodSoulPractice& practice);
    void Practised(const TBloodSoulPractised& practised);
    void Fight();
    void Rewarded(const TBloodSoulRewards& rewarded);
    void Choose(const TBloodSoulOffer& offer);

    quint32 FCurCustomId = 0;
    bool FClaim = false;
    TBloodSouls FSouls;
    // Holds a TPage value as the plain number that SetPage takes; the window starts on
    // PAGE_Ladder, which is 0.
    quint32 FTabIndex = PAGE_Ladder;

    Ref<TBloodSoulLadder> FLadder;
    Ref<TBloodSoulPracticePanel> FPractice;
    Ref<TBloodSoulStages> FStages;
    Ref<TWindowBloodSoulChange> FChange;
    Ref<TUIWindowPromptFrame> FCount;
};
