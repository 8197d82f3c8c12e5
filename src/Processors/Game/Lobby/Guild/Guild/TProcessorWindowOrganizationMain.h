#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

class TCompOrgBags;
class TCompOrgCamp;
class TCompOrgMembers;
class TCompOrgTree;
class TFriendDigest;

// The guild: what it has and who is in it. Whoever is in none finds one here, or founds his own.
class TProcessorWindowOrganizationMain : public TGuildWindow {
public:
    std::function<void()> ClickCreateOrg, ClickBtnDonate, ClickBtnOrgList, ClickBtnGotoPower, ClickBtnApplyList,
        ClickBtnSwitchPowerList, ClickBtnQuitOrg;
    std::function<void(quint32 activity, quint32 status)> ClickMainPartOrgActivityOk;
    std::function<void(quint32 identifier0, quint32 identifier1)> OnShowHeroInfo;
    std::function<void(const TFriendDigest&)> OnChatWhisper;
    std::function<void(quint32 kind, const TFriendDigest&)> OnInterpersonalRelationships; // CONST_FRIEND
    std::function<void(qint32 index)> PickFruitOnClick;

    TProcessorWindowOrganizationMain();
    ~TProcessorWindowOrganizationMain() override;
    void Construct(TUIComponent* parent, const TGuildLists* lists);
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void AskServer() override;
    void ShowGuilds(bool show) { FShowsGuilds = show; } // all of them, also to who is in one
    void Applied();                                     // to the guild that he has asked last
    void SetEffectStatus(bool donate, bool tree);       // hints at what there is to do

private:
    enum { PAGE_Camp, PAGE_Members, PAGE_Bags, PAGE_Tree, PAGE_Log, PAGE_Count };
    void DispatchGuilds(const Skin& skin);
    void DispatchOwn(const Skin& skin);
    void DispatchPages(const Skin& skin);
    void UpdateOwn();
    void UpdateGuilds();
    void ButtonNoticeOnClick();
    void ButtonCreateOnClick() { ClickCreateOrg(); }
    void ButtonDonateOnClick() { ClickBtnDonate(); }
    void ButtonOrgListOnClick() { ClickBtnOrgList(); }
    void ButtonPowerOnClick() { ClickBtnGotoPower(); }
    void ButtonApplyOnClick() { ClickBtnApplyList(); }
    void ButtonSwitchOnClick() { ClickBtnSwitchPowerList(); }
    void ButtonQuitOnClick() { ClickBtnQuitOrg(); }

    quint32 FAsked = 0; // a guild
    bool FShowsGuilds = false, FDonateHint = false, FTreeHint = false;
    Ptr<TimelineClip> FGuildsClip, FOwnClip, FDonateMark, FTreeMark, FApplies, FLogClip;
    Ref<TUIList> FGuilds, FLog;
    TUIButton FCreate, FNoticeButton, FApply, FSwitch;
    TUIExperienceBar FMembersBar;
    Ptr<TextField> FNotice, FApplyCount;
    QString FNoticeShown; // what was last put into the field: the player may be writing there
    Ref<TUITab> FTab;
    Ref<TCompOrgCamp> FCamp;
    Ref<TCompOrgMembers> FMembers;
    Ref<TCompOrgBags> FBags;
    Ref<TCompOrgTree> FTree;
    QList<TGuildWindow*> FPages;
};
