/*
 * Shows either the list of guilds or the player's own guild with its pages; UpdateUI decides which
 * by OrgId and FShowsGuilds. Construct creates four page components on the same lists, while the
 * log is a plain list kept by this window. Perform_UIDispatch binds the skin and hands this
 * window's callbacks on to the pages, so they have to be set before it runs. From then on a change
 * of tab asks the server for that page's data and redraws from Guild() and Lists().
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationMain.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgBags.h"
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgCamp.h"
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgMembers.h"
#include "Processors/Game/Lobby/Guild/Guild/TCompOrgTree.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
// A verb whose text is empty is replaced by the one at 0. The object is passed only if the text
// has a place for it: one with just %1 takes the subject alone.
QString Describe(const TOrgLogEntry& entry) {
    const Text known = FORMAT_LogVerbs[entry.verbType], verb = known.Length() ? known : FORMAT_LogVerbs[0];
    return verb.View().contains(u"%2") ? verb.Arg(entry.subject, entry.object) : verb.Arg(entry.subject);
}
} // namespace

// Defined here, where the page classes are complete; the header only declares them, and the Ref
// members hold them.
TProcessorWindowOrganizationMain::TProcessorWindowOrganizationMain() = default;
TProcessorWindowOrganizationMain::~TProcessorWindowOrganizationMain() = default;

void TProcessorWindowOrganizationMain::Construct(TUIComponent* parent, const TGuildLists* lists) {
    TGuildWindow::Construct(parent, lists);
    FCamp = Create<TCompOrgCamp>(this, lists);
    FMembers = Create<TCompOrgMembers>(this, lists);
    FBags = Create<TCompOrgBags>(this, lists);
    FTree = Create<TCompOrgTree>(this, lists);
    // The order must match PAGE_Camp to PAGE_Tree, because the index is compared with the tab's
    // and goes into the names MC_Page0 to MC_Page3. PAGE_Log has no entry and is treated apart
    // wherever this list is walked.
    FPages = {FCamp.Get(), FMembers.Get(), FBags.Get(), FTree.Get()};
}

void TProcessorWindowOrganizationMain::Perform_UIDispatch(TimelineClip* clip) {
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    skin.Button<&TProcessorWindowOrganizationMain::ButtonCloseOnClick>(u"Btn_Close"_s);
    skin.Clip(u"MC_Guilds"_s, FGuildsClip);
    skin.Clip(u"MC_Own"_s, FOwnClip);
    DispatchGuilds(skin.In(u"MC_Guilds"_s));
    DispatchOwn(skin.In(u"MC_Own"_s));
    // Comes last because the tab handler set in it redraws the whole window, which needs the parts
    // that the two calls above bind.
    DispatchPages(skin.In(u"MC_Own"_s));
}

void TProcessorWindowOrganizationMain::DispatchGuilds(const Skin& skin) {
    skin.Button<&TProcessorWindowOrganizationMain::ButtonCreateOnClick>(u"Btn_Create"_s, FCreate);
    FGuilds = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
}

void TProcessorWindowOrganizationMain::DispatchOwn(const Skin& skin) {
    using T = TProcessorWindowOrganizationMain;
    FMembersBar.SetResource(&skin.Part<DisplayNode>(u"MC_Members/MC_ProgressBar"_s));
    skin.Input(u"TF_Notice"_s, FNotice);
    skin.Button<&T::ButtonNoticeOnClick>(u"Btn_Notice"_s, FNoticeButton);
    skin.Button<&T::ButtonDonateOnClick>(u"Btn_Donate"_s);
    skin.Button<&T::ButtonOrgListOnClick>(u"Btn_OrgList"_s);
    skin.Button<&T::ButtonPowerOnClick>(u"Btn_Power"_s);
    skin.Button<&T::ButtonApplyOnClick>(u"Btn_Apply"_s, FApply);
    skin.Button<&T::ButtonSwitchOnClick>(u"Btn_Switch"_s, FSwitch);
    skin.Button<&T::ButtonQuitOnClick>(u"Btn_Quit"_s);
    skin.Clip(u"MC_DonateHint"_s, FDonateMark);
    skin.Clip(u"MC_TreeHint"_s, FTreeMark);
    skin.Clip(u"MC_Applies"_s, FApplies);
    skin.Text(u"MC_Applies/TF_Count"_s, FApplyCount);
    // The hints may have been set before there was a skin. SetEffectStatus kept them in the two
    // flags, and this applies them to the marks just bound.
    SetEffectStatus(FDonateHint, FTreeHint);
}

void TProcessorWindowOrganizationMain::DispatchPages(const Skin& skin) {
    // The callbacks are passed on as they are at this moment; one that is set on this window later
    // does not reach the pages by itself.
    FMembers->OnShowHeroInfo = OnShowHeroInfo;
    FMembers->OnChatWhisper = OnChatWhisper;
    FMembers->OnInterpersonalRelationships = OnInterpersonalRelationships;
    FCamp->ClickOk = ClickMainPartOrgActivityOk;
    FTree->PickFruitOnClick = PickFruitOnClick;
    for (qint32 i = 0; i < qint32(FPages.size()); ++i) {
        FPages[i]->OnAsk = OnAsk;
        FPages[i]->OnPay = OnPay;
        FPages[i]->OnHint = OnHint;
        FPages[i]->OnEffectText = OnEffectText;
        FPages[i]->OnItemOver = OnItemOver;
        FPages[i]->OnItemOut = OnItemOut;
        FPages[i]->Perform_UIDispatch(skin.Clip(u"MC_Page%1"_s.arg(i)));
    }
    // The plus turns the enumerator into a plain integer for arg, which gives MC_Page4.
    skin.Clip(u"MC_Page%1"_s.arg(+PAGE_Log), FLogClip);
    FLog = Create<TUIList>(this, Skin(FLogClip.Get(), this), u"MC_Row_"_s, u"MC_Page"_s);

    FTab = Create<TUITab>(this);
    for (int i = 0; i < PAGE_Count; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    // The index passed in is not needed, since AskServer and UpdateUI both read it from FTab.
    FTab->OnSwitch = [this](qint32) {
        AskServer();
        UpdateUI();
    };
    FTab->Reset();
}

// Asks for the open page only, and the camp has no request here. FTab is created in DispatchPages,
// so the skin must be dispatched before this is called.
void TProcessorWindowOrganizationMain::AskServer() {
    const qint32 page = FTab->TabIndex();
    if (page == PAGE_Members) SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadMemberListReq);
    if (page == PAGE_Bags) SNetworkCore->PacketSend(PACKETID_CS_Organization_LoadGulidDepotReq);
    if (page == PAGE_Tree) SNetworkCore->PacketSend(PACKETID_CS_Organization_ShowReq, quint32(0));
    if (page == PAGE_Log) SNetworkCore->PacketSend(PACKETID_CS_Organization_GuildLogReq);
}

void TProcessorWindowOrganizationMain::UpdateUI() {
    if (!Clip()) return;
    // A member sees his own guild unless FShowsGuilds is set, and then the list. With an OrgId of
    // 0 it is the list in either case, and only then can a guild be founded.
    const bool joined = Guild().OrgId != 0, own = joined && !FShowsGuilds;
    FGuildsClip->SetVisible(!own);
    FOwnClip->SetVisible(own);
    FCreate->SetVisible(!joined);
    if (own) UpdateOwn();
    else UpdateGuilds();
}

void TProcessorWindowOrganizationMain::UpdateGuilds() {
    FGuilds->Show(Lists().Guilds, [this](const TUIList::Row& row, qsizetype index, const TBaseOrganiztionList& guild) {
        row.Show(u"TF_Rank"_s, index + 1);
        row.Show(u"TF_Name"_s, guild.OrgName);
        row.Show(u"TF_Master"_s, guild.MasterName);
        row.Show(u"TF_Level"_s, FORMAT_ShortLevel.Arg(guild.OrgLevel));
        row.Show(u"TF_Members"_s, FORMAT_Members.Arg(guild.OrgMembers, guild.OrgMaxMemberCount));
        // The id is copied into the handler, which runs on a later click, when the reference to
        // the list's entry may no longer hold.
        const auto apply = [this, id = guild.OrgID] {
            // Applied() is told no guild, so it takes the id from here.
            FAsked = id;
            SNetworkCore->PacketSend(PACKETID_CS_Organization_ApplyJoinGulidReq, id);
        };
        // The comparison serves as an index: 1 for the guild that the player has applied to, 0 for
        // the others.
        row.Button(u"Btn_Join"_s, true, apply, STRING_Join[guild.OrgID == Guild().OrgApplied]);
        row.SetVisible(u"Btn_Join"_s, Guild().OrgId == 0);
    });
}

void TProcessorWindowOrganizationMain::Applied() {
    Guild().OrgApplied = FAsked;
    UpdateUI();
}

void TProcessorWindowOrganizationMain::UpdateOwn() {
    const TBaseOrganization& guild = Guild();
    const Skin skin(FOwnClip.Get(), this);
    const auto show = [&skin](const QString& part, const QString& text) { skin.Text(part)->SetText(text); };
    show(u"TF_Name"_s, guild.OrgName());
    show(u"TF_Master"_s, guild.MasterName());
    show(u"TF_Level"_s, FORMAT_ShortLevel.Arg(guild.OrgLevel));
    show(u"TF_Members"_s, FORMAT_Members.Arg(guild.OrgMembers, guild.OrgMaxMemberCount));
    FMembersBar.Show(guild.OrgMembers, guild.OrgMaxMemberCount);
    show(u"TF_Money"_s, QString::number(guild.OrgMoney));
    show(u"TF_Contribution"_s, QString::number(guild.OrgContribution));
    show(u"TF_Exploit"_s, guild.OrgExploit.ToString());
    show(u"TF_Duty"_s, STRING_Duties[guild.OrgPower]);
    show(u"MC_Award/TF_Award"_s, FORMAT_Award.Arg(guild.MoneyAddition, guild.ExpAddition));
    OnHint(skin.Clip(u"MC_Award"_s), STRING_Award);
    // The field is written only when the guild's notice differs from the one last put there, so a
    // plain redraw leaves the player's typing alone. A notice that did change replaces what he has
    // typed.
    if (const QString notice = guild.OrgNotice(); notice != FNoticeShown) FNotice->SetText(FNoticeShown = notice);

    const bool officer = guild.OrgPower > 0;
    FNotice->SetEditable(officer);
    FNoticeButton->SetVisible(officer);
    FApply.SetEnabled(officer);
    // Needs a duty of exactly 2: with 1 the notice and the applications are open, but this button
    // is not.
    FSwitch.SetEnabled(guild.OrgPower == 2);
    FApplies->SetVisible(officer && Lists().ApplyListCount > 0);
    FApplyCount->SetText(QString::number(Lists().ApplyListCount));

    for (qint32 i = 0; i < qint32(FPages.size()); ++i) {
        FPages[i]->SetVisible(i == FTab->TabIndex());
        // Only the visible page is redrawn. The others catch up when their tab opens, as the tab
        // handler calls UpdateUI.
        if (FPages[i]->Visible()) FPages[i]->UpdateUI();
    }
    FLogClip->SetVisible(FTab->TabIndex() == PAGE_Log);
    FLog->Show(Lists().Log, [](const TUIList::Row& row, qsizetype, const TOrgLogEntry& entry) {
        row.Show(u"TF_Time"_s, TUtilityDate::AtServer(entry.time));
        row.Show(u"TF_Text"_s, Describe(entry));
    });
}

// Can be called before the skin is there: the flags are kept and DispatchOwn calls this again.
// FDonateMark is bound just before FTreeMark, so testing the latter covers both.
void TProcessorWindowOrganizationMain::SetEffectStatus(bool donate, bool tree) {
    FDonateHint = donate;
    FTreeHint = tree;
    if (!FTreeMark) return;
    FDonateMark->SetVisible(donate);
    FTreeMark->SetVisible(tree);
}

// FNoticeShown stays as it is, so the field is written once more when Guild() has the new notice.
void TProcessorWindowOrganizationMain::ButtonNoticeOnClick() {
    SNetworkCore->PacketSend(PACKETID_CS_Organization_BoardModifyReq, FNotice->Text());
}
