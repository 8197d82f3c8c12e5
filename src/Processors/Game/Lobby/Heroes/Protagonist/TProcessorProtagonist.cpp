/*
 * Shows the main hero's figures and his military rank, and lets the player rise in rank and
 * collect a salary. FMilitary is the window's own copy of rank, prestige and salary state: server
 * answers fill it and pass values on to the shared TCharacter, while UpdatePrestige brings rank
 * and prestige back from there when news arrives. Update redraws from both, and CheckIfCanUpgrade
 * decides on the avatar's icon and the tip, even while the window is closed.
 */
#include "Processors/Game/Lobby/Heroes/Protagonist/TProcessorProtagonist.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_ORGANIZATION.h"
#include "Resources/Strings/STRING_PROTAGONIST.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_PROTAGONIST;

namespace {
constexpr quint32 RESOURCESID_Swf_Protagonist = 0x07000000 + CONST_MODULES::MODULE_Protagonist;

TCharacter& Character() { return *SLogicsCore->Character(); }

void ShowRatio(TUIGauge& gauge, double value, double maximum) {
    constexpr int steps = 1000; // the numbers themselves may be larger than a gauge counts
    gauge.SetMaximum(steps);
    // 3,000,000,000 of 4,000,000,000 becomes 0.75 and so 750 steps, which fits an int where the
    // numbers themselves would not.
    gauge.SetValue(int(Numbers::Share(value, maximum, 1) * steps));
    gauge.Update();
}
} // namespace

void TProcessorProtagonist::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    // The listeners are set up here, before any skin exists, so news can arrive for a window never
    // opened; Update therefore tests FTab.
    SLobbyNews->Money.Hear<&TProcessorProtagonist::UpdatePrestige>(this);
    SLobbyNews->Power.Hear<&TProcessorProtagonist::Update>(this);
    // The name is only kept; it appears with the next Update.
    SLobbyNews->Guild.Hear(this, [this](const QString& name) { FOrganizationName = name; });
    // Tips news repeats the check, so a suggestion held back earlier gets another chance.
    SLobbyNews->Tips.Hear<&TProcessorProtagonist::UpdatePrestige>(this);
    SetUIModuleID(CONST_MODULES::MODULE_Protagonist);
    SetLooks(RESOURCESID_Swf_Protagonist, u"MC_Protagonist"_s);
}

void TProcessorProtagonist::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorProtagonist;
    FPacketRoutines.Register<&T::PerformPacket_SC_MilitaryRankInfoRet>(PACKETID_SC_MilitaryRank_MilitaryRankInfoRet,
                                                                       this);
    FPacketRoutines.Register<&T::PerformPacket_SC_UpgradeRet>(PACKETID_SC_MilitaryRank_UpgradeRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ReceiveSalaryRet>(PACKETID_SC_MilitaryRank_ReceiveSalaryRet, this);
}

void TProcessorProtagonist::SkinDispatch(const Skin& skin) {
    using T = TProcessorProtagonist;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < PAGE_Count; ++i) {
        skin.Part(u"MC_Page_%1"_s.arg(i), FPages[i]);
        FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_%1"_s.arg(i)), i);
    }
    FTab->OnSwitch = Bind<&T::ShowPage>(this);
    FFigure = Create<TUIHero>(this);
    skin.Part<DisplayContainer>(u"MC_Figure"_s).AddChild(FFigure);
    // Both gauges are set up alike and differ only in their clip. They are labelled in percent,
    // since the steps of ShowRatio would mean nothing to the player.
    for (TUIGaugeHorizontal* gauge : {&FExperience, &FCredit}) {
        gauge->SetResource(skin.Clip(gauge == &FCredit ? u"MC_Page_1/MC_Credit"_s : u"MC_Page_0/MC_Experience"_s));
        gauge->SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
        gauge->SetTypeLabel(TUIGauge::TYPE_LABLE_PERCENTAGE);
    }
    skin.Button<&T::ButtonOnUpgrade>(u"MC_Page_1/Btn_Upgrade"_s, FUpgrade);
    skin.Button<&T::ButtonOnSalary>(u"MC_Page_1/Btn_Salary"_s, FSalary);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Hero);
}

void TProcessorProtagonist::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_AvaterHead);
    const int page = arguments.BytesAvailable() ? arguments.Read<quint8>() : 0;
    // The opener passes the page as a quint8; a number too large, such as 9, ends on the military
    // page.
    FTab->SetTabIndex(std::min<int>(page, PAGE_Military));
    ShowPage();
    // Must come before Update, which draws from FMilitary. The window thus shows what the
    // character already holds until the server answers.
    UpdatePrestige();
    Update();
}

void TProcessorProtagonist::AskServer() { RequestMilitaryBaseInfor(); }

void TProcessorProtagonist::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // Suggest keeps silent while the window is visible, so the check is repeated after the base
    // has unmounted it.
    CheckIfCanUpgrade();
}

bool TProcessorProtagonist::ShortcutOpens(Object*) {
    // The shortcut is refused only in this one scene.
    return Character().RoleSencePosition != CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO;
}

void TProcessorProtagonist::ShowPage() {
    // Exactly the page with the number of the chosen tab is visible.
    for (int i = 0; i < PAGE_Count; ++i) FPages[i]->SetVisible(i == FTab->TabIndex());
}

void TProcessorProtagonist::RequestMilitaryBaseInfor() {
    SNetworkCore->PacketSend(PACKETID_CS_MilitaryRank_MilitaryRankInfoReq);
}
void TProcessorProtagonist::ButtonOnUpgrade() { SNetworkCore->PacketSendOnce(PACKETID_CS_MilitaryRank_Upgrade); }
void TProcessorProtagonist::ButtonOnSalary() { SNetworkCore->PacketSend(PACKETID_CS_MilitaryRank_ReceiveSalary); }

// Here the character is the source, the other way round from the answers below. The salary state
// stays as it is, since only the server's packets bring it.
void TProcessorProtagonist::UpdatePrestige() {
    FMilitary.CurrentCredit = Character().Prestige;
    FMilitary.MilitaryRank = Character().MilitaryRank;
    CheckIfCanUpgrade();
}

void TProcessorProtagonist::CheckIfCanUpgrade() {
    // Rank 0 means that none is known yet, so nothing is suggested. At the highest rank there is
    // no next row, with the same result.
    const auto next = FMilitary.MilitaryRank ? FindRow<TMilitary>(FMilitary.MilitaryRank + 1) : nullptr;
    if (next) FMilitary.CurrentCredit = Character().Prestige;
    // Reaching the need exactly is enough: 500 prestige for a need of 500 counts.
    const bool upgrade = next && FMilitary.CurrentCredit >= quint32(next->NeedCredit);
    if (upgrade) Suggest();
    // Either reason lights the icon. SalaryTaken starts at 1, so an unanswered request does not
    // light it for a salary.
    ProcessorOnCheckIconStatus(POSITION_Avatar, TYPE_Avatar_Military, upgrade || FMilitary.SalaryTaken == 0);
}

// Once for each rank, where tips show.
void TProcessorProtagonist::Suggest() {
    const qint32 place = Character().RoleSencePosition;
    // FSuggested holds the rank last suggested for: more prestige at the same rank stays silent,
    // while a new rank may be suggested again.
    if (Visible() || FSuggested == FMilitary.MilitaryRank) return;
    if (place != CONST_COMMON::SCENEPOSITION_MAINCITY && place != CONST_COMMON::SCENEPOSITION_BATTLESENCE) return;
    // Marked only after the place has been checked, so a tip held back elsewhere is not lost.
    FSuggested = FMilitary.MilitaryRank;
    SLobbyNews->Tip.Tell(CONST_POPTIPS::POPTIP_ToleranceLevel);
}

void TProcessorProtagonist::Update() {
    // Power news may come before SkinDispatch has made the parts used below.
    if (!FTab) return;
    const TCharacter& character = Character();
    const auto hero = character.MainHero();
    const auto base = hero ? FindRow<TBaseHero>(hero->Identifier()) : nullptr;
    const auto level = FindRow<THeroExp>(character.GetMainLevel());
    // Either row may be missing: rank before the first one is gained, next at the highest. Each
    // use below has a text for that case.
    const auto rank = FindRow<TMilitary>(FMilitary.MilitaryRank), next = FindRow<TMilitary>(FMilitary.MilitaryRank + 1);
    const Skin skin(FClip, this);
    // An empty text is replaced by the common word for none, so no field stays blank.
    const auto show = [&](const QString& part, const QString& text) {
        skin.Text(part)->SetText(text.isEmpty() ? QString(STRING_COMMON::COMMON_NONE) : text);
    };
    FFigure->SetContext(hero ? hero->Identifier() : 0);
    show(u"TF_Name"_s, character.NickName);
    show(u"TF_Rank"_s, rank ? rank->Name : QString(STRING_NoRank));
    // Country is used as an index without a check and must lie within the list of names.
    show(u"MC_Page_0/TF_Family"_s, STRING_COMMON::FamilyNames[character.Country]);
    show(u"MC_Page_0/TF_Profession"_s, base ? QString(STRING_COMMON::TYPE_PROFESSIONS[base->Profession]) : QString());
    show(u"MC_Page_0/TF_Level"_s, THero::GetOnlyLevelStrByLevel(character.GetMainLevel()));
    show(u"MC_Page_0/TF_FightingPower"_s, character.GetFightingPowerPVE().ToString());
    show(u"MC_Page_0/TF_Organization"_s,
         FOrganizationName.isEmpty() ? QString(STRING_ORGANIZATION::STRING_NoAddOrg) : FOrganizationName);
    const UInt64 experience = character.GetMainExperience();
    // A level without a row in the table shows a dash as its need.
    show(u"MC_Page_0/TF_Experience"_s,
         u"%1/%2"_s.arg(experience.ToString(), level ? level->NeedExp.ToString() : u"-"_s));
    ShowRatio(FExperience, experience.ToNumber(), level ? level->NeedExp.ToNumber() : 0);

    QStringList bonuses;
    if (rank)
        for (const TAddOther& bonus : rank->AddOtherArray) bonuses += bonus.Value;
    // The amounts are those of the rank's row, not of the salary packet, which brings only totals.
    show(u"MC_Page_1/TF_Salary"_s, rank ? FORMAT_Salary.Arg(rank->RewardSiliverCoin, rank->RewardSpirit) : QString());
    show(u"MC_Page_1/TF_Heros"_s, rank ? FORMAT_Heros.Arg(rank->MaxHeroNum, rank->FightHeroNum) : QString());
    show(u"MC_Page_1/TF_Bonus"_s, bonuses.join(u", "_s));
    show(u"MC_Page_1/TF_Next"_s, next ? next->Name : QString(STRING_HighestRank));
    show(u"MC_Page_1/TF_Credit"_s, next ? u"%1/%2"_s.arg(FMilitary.CurrentCredit).arg(next->NeedCredit)
                                        : QString::number(FMilitary.CurrentCredit));
    ShowRatio(FCredit, FMilitary.CurrentCredit, next ? next->NeedCredit : 0);
    FUpgrade.SetEnabled(next && FMilitary.CurrentCredit >= quint32(next->NeedCredit));
    // A salary needs a rank and can be taken only while today's is still open.
    FSalary.SetEnabled(rank && FMilitary.SalaryTaken == 0);
}

void TProcessorProtagonist::PerformPacket_SC_MilitaryRankInfoRet(TPacket& packet) {
    FMilitary = packet.Read<TMilitaryRankPacket>();
    // Must be done before CheckIfCanUpgrade, which copies the character's prestige back into
    // FMilitary and would otherwise replace the new value with the old one.
    Character().Prestige = FMilitary.CurrentCredit;
    Update();
    CheckIfCanUpgrade();
}

void TProcessorProtagonist::PerformPacket_SC_UpgradeRet(TPacket& packet) {
    // The first byte is the result; anything but 0 is a refusal, and nothing more is read or
    // changed.
    if (packet.Read<qint8>() != 0) return;
    // Replaces the whole record, the salary state included, so the buttons follow the new rank at
    // once.
    FMilitary = packet.Read<TMilitaryRankPacket>();
    Character().MilitaryRank = FMilitary.MilitaryRank;
    Character().Prestige = FMilitary.CurrentCredit;
    Update();
    SLobbyNews->MilitaryRank.Tell();
    if (const auto hero = Character().MainHero(); hero) SLobbyNews->Hero.Tell(hero->Identifier());
    if (const auto rank = FindRow<TMilitary>(FMilitary.MilitaryRank))
        EffectGenerateText(STRING_UpgradeSuccess.Replaced(u"%name%", rank->Name));
}

void TProcessorProtagonist::PerformPacket_SC_ReceiveSalaryRet(TPacket& packet) {
    if (packet.Read<qint8>() != 0) return;
    const auto salary = packet.Read<TMilitarySalaryPacket>();
    // These are totals after the payment, so they are assigned and not added.
    Character().CreditSilverCoin = salary.SilverCoin;
    Character().GeneralsSoul = salary.Spirit;
    // The packet does not mention this, so it is noted here. It must come before the next two
    // calls, or the button would stay enabled and the icon lit.
    FMilitary.SalaryTaken = 1;
    Update();
    CheckIfCanUpgrade();
    // The new sums must be stored by now, since listeners read them from the character;
    // UpdatePrestige of this window is one of them.
    SLobbyNews->Money.Tell();
    // The text names what was gained, which the packet does not tell, so the amounts come from the
    // row of the rank.
    if (const auto rank = FindRow<TMilitary>(FMilitary.MilitaryRank))
        EffectGenerateText(
            u"%1*%2\n%3*%4"_s.arg(QString(STRING_COMMON::ITEMNAME_Coin), QString::number(rank->RewardSiliverCoin),
                                  QString(STRING_COMMON::ITEMNAME_Soul), QString::number(rank->RewardSpirit)));
}
