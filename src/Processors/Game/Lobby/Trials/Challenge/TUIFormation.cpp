/*
 * Lets the player arrange the heroes on the field, change the main hero's skill, swap between two
 * heroes and fetch heroes back from the hostel. UpdateWindow() redraws the whole view from the
 * character and hostel data. The click handlers send requests and leave those data untouched, so a
 * change shows only at a later UpdateWindow(). The chosen hero is kept by FTeam, where
 * PlaceOnClick() reads him. SkinDispatch() has to make the lists before any of this runs.
 */
#include "Processors/Game/Lobby/Trials/Challenge/TUIFormation.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Exercise/TBaseActivity.h"
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Heroes/NinjaHostel/NinjaHostelPackets.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TacticalDeploymentPackets.h"
#include "Processors/Game/Lobby/Trials/Challenge/TChallengePanels.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJAHOSTEL.h"
#include "Resources/Strings/STRING_TACTICALDEPLOYMENT.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint32 QUALITY_Common = 5; // of heroes who come back for a common item

THeros& Team() { return SLogicsCore->Character()->Heros; }
Ptr<THero> HeroAt(qint32 place) {
    return Team().First([=](const THero& each) { return each.FightPosition == place; });
}
} // namespace

void TUIFormation::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Challenge, u"MC_ChallengeFormation"_s);
}

void TUIFormation::SkinDispatch(const Skin& skin) {
    using T = TUIFormation;
    FTeam = Create<TUIHeroList>(this, skin.Clip(u"MC_HeroList"_s), CONST_MODULES::MODULE_Challenge);
    FPlaces = Create<TUIList>(this, skin, u"MC_Place_"_s, u"MC_PagePlaces"_s);
    FSkills = Create<TUIList>(this, skin, u"MC_Skill_"_s, u"MC_PageSkills"_s);
    FHostel = Create<TUIList>(this, skin, u"MC_Resting_"_s, u"MC_PageHostel"_s);
    FSwap = Create<TProcessorWindowTwoHeros>(this, skin.Clip(u"MC_OneKeySwap"_s));
    FSwap->ExchangeOnClick = Bind<&T::OneKeySwap>(this);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Button<&T::ButtonOnSwap>(u"BTN_Swap"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TUIFormation::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    // Hidden before UpdateWindow(), which refreshes the swap window only while that is visible.
    FSwap->SetVisible(false);
    UpdateWindow();
}

void TUIFormation::LogicsPerform() {
    TProcessorSubWindow::LogicsPerform();
    // The power is read anew on every pass, so UpdateWindow() doesn't have to set it.
    if (FClip && Visible()) FPower->SetText(SLogicsCore->Character()->GetFightingPowerPVE().ToString());
}

void TUIFormation::UpdateWindow() {
    // Callers needn't check first: without a skin, or while hidden, the call does nothing.
    if (!FClip || !Visible()) return;
    FTeam->SetHeros(Team());
    if (FSwap->Visible()) FSwap->Update(Team());
    UpdatePlaces();
    ResetSkill();
    UpdateHostel();
}

void TUIFormation::UpdatePlaces() {
    const QList<qint32> places(PLACES_Formation.begin(), PLACES_Formation.end());
    FPlaces->Show(places, [this](const TUIList::Row& row, qsizetype, qint32 place) {
        const auto hero = HeroAt(place);
        row.Show(u"TF_Name"_s, hero ? hero->Name : QString());
        row.Hero(u"MC_Figure"_s, hero ? hero->Identifier() : 0);
        DisplayContainer* const figure = row.Clip(u"MC_Figure"_s); // a click on it is for the ground behind
        figure->SetTakesPointer(false);
        figure->SetChildrenTakePointer(false);
        row.Text(u"TF_Name"_s)->SetTakesPointer(false);
        // Only the number of the place is captured, so PlaceOnClick() looks up who stands there at
        // the time of the click.
        row.Button(u"MC_Ground"_s, true, [=, this] { PlaceOnClick(place); });
    });
}

// The skills of the player's own character; he uses one of them.
void TUIFormation::ResetSkill() {
    const auto main = SLogicsCore->Character()->MainHero();
    QList<quint32> skills;
    // Without a main hero the loop doesn't run and the list stays empty, so there is no row below
    // to need him.
    for (qint32 i = 0; main && i < main->Skills.Count(); ++i)
        skills += quint32(main->Skills.GetSkillByIndex(i)->Identifier());
    FSkills->Show(skills, [main](const TUIList::Row& row, qsizetype, quint32 identifier) {
        const auto skill = main->Skills.GetSkillByIdentifier(identifier);
        const auto choose = [identifier] {
            SNetworkCore->PacketSend(PACKETID_CS_TacticalDeployment_ChangeSkillReq, identifier);
        };
        row.Button(u"BTN_Skill"_s, !skill->Mounted, choose, skill->Name); // disabled it looks chosen
    });
}

void TUIFormation::UpdateHostel() {
    FHostel->Show(SLogicsCore->NinjaHostelData()->HerosBase(),
                  [this](const TUIList::Row& row, qsizetype, const THeroBaseData& hero) {
                      const auto looks = FindRow<TBaseHero>(hero.Identifier);
                      row.Show(u"TF_Name"_s, looks ? looks->Name : QString());
                      row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(hero.HeroLevel));
                      // The hero is captured by value, as the click comes after this row was
                      // drawn.
                      row.Button(u"BTN_TakeBack"_s, true, [this, hero] { TakeBackHero(hero.Identifier); });
                  });
}

// The chosen hero goes there. Where he stands already, he leaves the field.
void TUIFormation::PlaceOnClick(qint32 place) {
    const auto chosen = FTeam->Chosen();
    if (!chosen) {
        if (const auto there = HeroAt(place)) FTeam->Choose(there->Identifier());
        return Stage::Main().ClickCounts(); // a double click doesn't send him away
    }
    qint32 placed = 0;
    bool taken = false;
    for (qint32 i = 0; i < Team().Count(); ++i) {
        const qint32 position = Team().GetHeroByIndex(i)->FightPosition;
        placed += position > 0;
        taken |= position == place;
    }
    const auto rank = FindRow<TMilitary>(SLogicsCore->Character()->MilitaryRank);
    // Only a hero who would add to the number is refused. With room for 3 and 3 placed, one with
    // position 0 can't go to an empty place. He may go to a taken one, and a hero already on the
    // field may move, as neither meets this condition. Without a row for the rank there is no
    // limit here.
    if (rank && !taken && chosen->FightPosition <= 0 && placed >= rank->FightHeroNum)
        return EffectGenerateText(STRING_TACTICALDEPLOYMENT::FORMAT_Full.Arg(rank->FightHeroNum));
    // Position 0 takes a hero off the field: for one standing on 4, a click on 4 sends 0 and a
    // click on 2 sends 2.
    SNetworkCore->PacketSend(PACKETID_CS_TacticalDeployment_ChangePositionReq,
                             TChangePosition{chosen->Identifier(), quint8(chosen->FightPosition == place ? 0 : place)});
}

void TUIFormation::ButtonOnSwap() { FSwap->Open(Team()); }

void TUIFormation::OneKeySwap(quint32 first, quint32 second) {
    SNetworkCore->PacketSend(PACKETID_CS_Heros_OneKeySwap, first, second);
}

// The hostel hears of it when he comes.
void TUIFormation::TakeBackHero(quint32 hero) {
    const auto row = FindRow<TBaseHero>(hero);
    if (!row) return;
    quint32 cost = 0;
    // Each entry is a pair of quality and cost. With 4:50 and 5:200 a hero of quality 5 costs 200;
    // a quality not listed leaves 0, which picks the question for a free return. If a quality is
    // listed twice, the last counts.
    for (const Value& each : ConfigValueOrNone(CONST_CONFIGVALUE::NinjaHostel_RecallCost).AsList())
        if (each[0].ToInt() == row->Quality) cost = each[1].ToUInt();
    // A common item in hand takes the place of the gold, so the gold check is skipped then.
    const bool invited = row->Quality >= QUALITY_Common && SLogicsCore->NinjaHostelData()->CommonItem > 0;
    Ask(invited ? TUtilityString::Format(STRING_NINJAHOSTEL::STRING_UseCommonItem, row->Name)
                : TUtilityString::Format(cost ? STRING_NINJAHOSTEL::STRING_SureReturnTeam
                                              : STRING_NINJAHOSTEL::STRING_FreeReturnTeam,
                                         cost, row->Name),
        [=, this] {
            // The gold is checked when the player agrees, not when he is asked; the request is the
            // same with item or gold.
            if (!invited && !TBaseActivity::IsGoldEnough(qint32(cost)))
                return EffectGenerateText(STRING_COMMON::NOTENOUGH_Gold);
            SNetworkCore->PacketSend(HostelMove.Asks, TNinjaHostelRequest{hero, HOSTEL_Out});
        });
}
