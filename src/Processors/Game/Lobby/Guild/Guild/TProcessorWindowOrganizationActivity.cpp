/*
 * Fills a window of four tabs: the guild's technologies, two kinds of ranking and the sealed
 * beast. Perform_UIDispatch binds the parts of the skin once. After that a change of tab stores
 * FTabIndex, asks the server for what that tab needs and redraws at once from Guild() and Lists(),
 * so what was known before is shown until UpdateUI runs again with newer data. UpdateUI fills the
 * hidden pages too, not just the open one.
 */
#include "Processors/Game/Lobby/Guild/Guild/TProcessorWindowOrganizationActivity.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/VO/GuildRows.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"

using namespace CONST_NETWORK;
using namespace STRING_ORGANIZATION;

namespace {
using TAddition = TOrganizationAddition;
// By their types, from 1.
constexpr struct {
    // Pointers to members let one loop serve all the technologies: the entry at index i names the
    // bonus and the cost columns of type i + 1, so the order here must follow the types.
    quint32 TAddition::*Addition, TAddition::*Consume;
} TECHNOLOGIES[] = {{&TAddition::AtkAddition, &TAddition::AtkConsume},
                    {&TAddition::PhysDefAddition, &TAddition::PhysDefConsume},
                    {&TAddition::MagDefAddition, &TAddition::MagDefConsume},
                    {&TAddition::LifeAddition, &TAddition::LifeConsume},
                    {&TAddition::SpeedAddition, &TAddition::SpeedConsume}};

// Null when the table has no row for the level. UpdateTechnology relies on that, both for a level
// without a bonus and for the end of the table.
const TAddition* AdditionOf(quint32 level) {
    for (const TAddition* row : AllRows<TAddition>())
        if (row->OrgLevel == level) return row;
    return nullptr;
}

void ShowRank(const TUIList::Row& row, qsizetype index, const QString& name, qint64 score) {
    row.Show(u"TF_Rank"_s, index + 1);
    row.Show(u"TF_Name"_s, name);
    row.Show(u"TF_Score"_s, score);
}
void ShowPlayer(const TUIList::Row& row, qsizetype index, const TBaseOrganizationMember& player) {
    ShowRank(row, index, player.PlayerName, player.Score);
}
} // namespace

void TProcessorWindowOrganizationActivity::Perform_UIDispatch(TimelineClip* clip) {
    using T = TProcessorWindowOrganizationActivity;
    TGuildWindow::Perform_UIDispatch(clip);
    const Skin skin(clip, this);
    FTab = Create<TUITab>(this);
    for (int i = 0; i < TAB_Count; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
        skin.Clip(u"MC_Page%1"_s.arg(i), FPages[i]);
    }
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Text(u"TF_Exploit"_s, FExploit);
    skin.Button<&T::ButtonDonateOnClick>(u"Btn_Donate"_s);
    skin.Button<&T::ButtonCloseOnClick>(u"Btn_Close"_s);

    for (qint32 i = 0; i < qint32(std::size(TECHNOLOGIES)); ++i) {
        const Skin part = skin.In(u"MC_Page0/MC_Technology"_s, i);
        TTechnology& technology = FTechnologies.emplaceBack();
        // These names are indexed by type as well, so the first technology takes the one at 1.
        part.Text(u"TF_Name"_s)->SetText(STRING_Technologies[i + 1]);
        part.Text(u"TF_Level"_s, technology.Level);
        part.Text(u"TF_Effect"_s, technology.Effect);
        part.Text(u"TF_Cost"_s, technology.Cost);
        part.Button<&T::ButtonUpgradeOnClick>(u"Btn_Upgrade"_s, technology.Upgrade);
    }
    // The three rankings name their rows and page control alike, so they differ only in the part
    // of the skin that they are built from.
    const auto ranking = [this](const Skin& clip) { return Create<TUIList>(this, clip, u"MC_Row_"_s, u"MC_Page"_s); };
    FGuard = ranking(skin.In(u"MC_Page1"_s));
    skin.Text(u"MC_Page1/TF_Waves"_s, FWaves);
    FBattleOrgs = ranking(skin.In(u"MC_Page3/MC_Orgs"_s));
    FBattlePlayers = ranking(skin.In(u"MC_Page3/MC_Players"_s));
    const Skin seal = skin.In(u"MC_Page2"_s);
    seal.Text(u"TF_Level"_s, FBossLevel);
    seal.Text(u"TF_Called"_s, FCalled);
    seal.Text(u"TF_Applied"_s, FApplied);
    seal.Button<&T::ButtonApplyOnClick>(u"Btn_Apply"_s, FApply);
    seal.Button<&T::ButtonCallOnClick>(u"Btn_Call"_s, FCall);
}

void TProcessorWindowOrganizationActivity::OnOrgActivityClick(qint32 tab) {
    // FTab exists only once the skin is dispatched. Before that the call below still stores the
    // tab and may ask the server, while UpdateUI returns without a clip.
    if (FTab) FTab->SetTabIndex(tab);
    TabOnSwitch(tab);
}

void TProcessorWindowOrganizationActivity::TabOnSwitch(qint32 tab) {
    FTabIndex = tab;
    // The beast's tab asks only while BossLevel is 0; at level 3, say, it is drawn from what
    // Lists() already holds. The other tabs go to AskServer on each switch.
    if (tab != TAB_FightPet || Lists().Seal.BossLevel == 0) AskServer(); // the beast comes before its page opens
    UpdateUI();
}

// Asks for the open tab only. The technology tab sends nothing, since its numbers come from
// Guild() and the table rows.
void TProcessorWindowOrganizationActivity::AskServer() {
    if (FTabIndex == TAB_BrindelGuard) SNetworkCore->PacketSend(PACKETID_CS_Organization_CityDefendInfoReq);
    if (FTabIndex == TAB_FightPet) SNetworkCore->PacketSend(GuildSealPanel.Asks);
    if (FTabIndex == TAB_BrindelBattle) SNetworkCore->PacketSend(PACKETID_CS_Organization_BrindelBattleReq);
}

void TProcessorWindowOrganizationActivity::UpdateUI() {
    // Without a clip the pages and text fields below are not bound yet.
    if (!Clip()) return;
    for (int i = 0; i < TAB_Count; ++i) FPages[i]->SetVisible(i == FTabIndex);
    FExploit->SetText(Guild().OrgExploit.ToString());
    UpdateTechnology();
    UpdateFightPet();
    FGuard->Show(Lists().BrindelGuardRank.Members, ShowPlayer);
    FWaves->SetText(FORMAT_Waves.Arg(Lists().BrindelGuardRank.Waves));
    FBattleOrgs->Show(Lists().BrindelBattleRank.Orgs, [](const auto& row, qsizetype index, const auto& guild) {
        ShowRank(row, index, guild.OrgName, guild.Score);
    });
    FBattlePlayers->Show(Lists().BrindelBattleRank.Players, ShowPlayer);
}

// A technology can't be above the guild's level.
void TProcessorWindowOrganizationActivity::UpdateTechnology() {
    for (qint32 i = 0; i < qint32(FTechnologies.size()); ++i) {
        TTechnology& shown = FTechnologies[i];
        // The guild's list is searched by type, so its order is free, and a technology that has no
        // entry there counts as level 0.
        const auto entry = std::ranges::find(Guild().OrgAddition, quint32(i) + 1, &TOrgLevelEntry::type);
        const quint32 level = entry == Guild().OrgAddition.end() ? 0 : entry->level;
        // At level 3 the text shows the bonus of row 3 and that of row 4, and the cost is taken
        // from row 4. If there is no row 4, next is null: the text for the top is used, the cost
        // stays blank and the button is disabled.
        const TAddition *now = AdditionOf(level), *next = AdditionOf(level + 1);
        const quint32 bonus = now ? now->*TECHNOLOGIES[i].Addition : 0;
        shown.Level->SetText(FORMAT_ShortLevel.Arg(level));
        shown.Effect->SetText(next ? FORMAT_Technology.Arg(bonus, next->*TECHNOLOGIES[i].Addition)
                                   : FORMAT_TechnologyTop.Arg(bonus));
        const quint32 cost = next ? next->*TECHNOLOGIES[i].Consume : 0;
        shown.Cost->SetText(next ? FORMAT_Cost.Arg(cost) : QString());
        // next has to be tested by itself, because the cost is 0 at the top and any exploit would
        // cover it. With a guild of level 4, a technology at 3 can be raised if the exploit
        // suffices, one at 4 can't.
        shown.Upgrade.SetEnabled(next && level < Guild().OrgLevel && Guild().OrgExploit.Whole() >= cost);
    }
}

void TProcessorWindowOrganizationActivity::ButtonUpgradeOnClick(const Event& event) {
    // All the upgrade buttons share this handler, so the pressed one is recognised by its node.
    // Its position plus 1 is the type: the third button sends 3.
    const auto* button = dynamic_cast<const DisplayNode*>(event.CurrentTarget);
    const auto found =
        std::ranges::find_if(FTechnologies, [=](const auto& each) { return each.Upgrade.Get() == button; });
    SNetworkCore->PacketSendOnce(PACKETID_CS_Organization_UpGradeGuildTechReq,
                                 quint32(found - FTechnologies.begin()) + 1);
}

// ===== The beast =====

void TProcessorWindowOrganizationActivity::UpdateFightPet() {
    const TSealPanel& seal = Lists().Seal;
    FBossLevel->SetText(FORMAT_ShortLevel.Arg(seal.BossLevel));
    FCalled->SetText(QString::number(seal.CalledCount));
    FApplied->SetText(QString::number(seal.CurApplyCount));
    FApply.SetEnabled(seal.ApplyState == 0);
    // Calling the beast takes a duty above 0 as well as a BtnState of 0, while applying depends on
    // ApplyState alone.
    FCall.SetEnabled(Guild().OrgPower > 0 && seal.BtnState == 0);
}

void TProcessorWindowOrganizationActivity::ButtonApplyOnClick() { SNetworkCore->PacketSend(GuildSealApply.Asks); }

// The call button itself only opens the question through SetRoot. The request leaves from here,
// after the question has been closed.
void TProcessorWindowOrganizationActivity::PopWindowOnOk() {
    CloseCallPanelFatherin();
    SNetworkCore->PacketSend(GuildSealCall.Asks);
}

// Closes the question as well, then redraws the beast's page from the seal as Lists() has it now.
void TProcessorWindowOrganizationActivity::ProcessorOnCloseCopy() {
    CloseCallPanelFatherin();
    UpdateUI();
}
