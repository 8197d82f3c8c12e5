#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TShortcutBar.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowAvatar.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowHeroInfor.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowMap.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowQuestGuide.h"

// The bars around the lobby, whose buttons lead to the features. Which feature is behind a button says LobbyTarget; a
// button without one doesn't show, nor does one that the player hasn't unlocked yet.
class TProcessorShortcuts : public TProcessorLobbyModule {
public:
    enum TBar {
        BAR_Activity,
        BAR_Special,
        BAR_ActiveList,
        BAR_NewActiveList,
        BAR_Function,
        BAR_Constantly,
        BAR_AvatarIcons,
        BAR_Count
    };
    static constexpr TBar BARS_Event[] = {BAR_Activity, BAR_Special, BAR_ActiveList, BAR_NewActiveList};

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    // The lobby, whose bars they are, opens the feature behind a button. False: there is none.
    std::function<bool(quint32 position, quint32 type, qint32 subValue, Object* context)> OnOpen;

    // What the lobby and its features tell the bars.
    void ShortcutsSetup(const TLobbyShortcutModes& modes);
    void UserUpdateCharBaseInfo() { FWindowAvatar->UserUpdateCharBaseInfo(); }
    void UserUpdateConsumeVip() { FWindowAvatar->UserUpdateConsumeVip(); }
    void UserUpdateFightingPower() { FWindowAvatar->UpdateTextEffect(); }
    void UpdateReturnHomePanel(const QString& title, const QString& detail) {
        FWindowMap->UpdateReturnHomePanel(title, detail);
    }
    void InitSystemSetup() { FWindowMap->InitSystemSetup(); } // the player's store is open
    void SetAutoStatus(const TAutoBattle& status) { FWindowMap->SetAutoStatus(status); }
    void EndAutoBattle() { FWindowMap->EndAutoBattle(); }
    void EndGoldResurrection() { FWindowMap->EndGoldResurrection(); }
    void ShowEffectNotification(quint32 position, quint32 type, bool on);
    void ShowSpecialNotification(quint32 position, quint32 type, bool on) { // of the first event list alone
        FBars[BAR_ActiveList]->ShowSpecialNotification(position, type, on);
    }
    bool QueryShortcutCoordinate(quint32 position, quint32 type, TCoordinate& coordinate) const;
    DisplayNode* Button(quint32 position, quint32 type) const; // none: it doesn't show
    bool IsFoldedAway(quint32 position, quint32 type) const;   // another button unfolds it
    TWindowQuestGuide* WindowQuest() const { return FWindowQuest; }
    TWindowHeroInfor* WindowHeroInfor() const { return FWindowHeroInfor; }
    TShortcutBar* Bar(TBar bar) const { return FBars[bar]; }
    void SetPanelLayer(DisplayContainer* layer);

    // A link from anywhere in the game. What is still locked says what unlocks it, and the asking window stays open.
    void PerformShortcutHyperlinks(TProcessorLobbyModule* sender, quint32 position, quint32 type, qint32 subValue = 0,
                                   Object* context = nullptr);
    void ProcessorOnOpenModel(quint32 panel); // the same by the panel's number (CONST_POPTIPS)
    static bool VerificationLocaltionOperatingByPosition(quint32 position, quint32 type);
    static QString ShortcutName(quint32 position, quint32 type);
    static QString InquiryConditionLocaltionOperatingByPosition(quint32 position, quint32 type);

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void ConstructBars();
    void UpdateShortcutsState();
    void ShowAvatarIcon(quint32 type, bool on); // TYPE_AvatarIcon_*
    void SetIntoAutoBattle(bool on, quint32 end) { FWindowAvatar->SetIntoAutoBattle(on, end); }
    void PerformCommand(const QString& command, const TFriendDigest& player); // STRING_SHORTCUTS::Command_*
    bool IsOpen(quint32 position, quint32 type) const;
    bool Exists(quint32 position, quint32 type) const;
    void ButtonOnClick(quint32 position, quint32 type);
    void Open(quint32 position, quint32 type, qint32 subValue, Object* context);
    void ProcessorResize() override;
    void Place(TUIComponent* bar, bool shown, double x);
    void OnClickHandler();

    Ref<TWindowAvatar> FWindowAvatar;
    Ref<TWindowMap> FWindowMap;
    Ref<TWindowQuestGuide> FWindowQuest;
    Ref<TWindowHeroInfor> FWindowHeroInfor;
    Ref<TShortcutBar> FBars[BAR_Count];
    QHash<quint32, bool> FAvatarIcons; // those that don't always show
    bool FAvatarShown = false;

    Ptr<TimelineClip> FButton; // slides the bars of the events away, and back
    bool FSlidAway = false;
    Ref<Tween> FTweens[std::size(BARS_Event)];
};
