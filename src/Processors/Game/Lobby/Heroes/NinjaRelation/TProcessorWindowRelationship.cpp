/*
 * Shows bonds or teams in a list on one side and the chosen one in detail on the other. Update is
 * the one way to redraw: it fills the list for the present tab, which may also move the choice,
 * and then the details. The data is read from the core each time; kept here are the tab, the
 * TeamID of the chosen bond and the index of the chosen team. Gifts don't change anything here:
 * they leave through AddExpOnClick or ToShowExchange, and the owner calls Update when the data has
 * changed.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorWindowRelationship.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Illustrated/TIllustratedModel.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/NinjaRelationPackets.h"
#include "Resources/Strings/STRING_NINJARELATION.h"

using namespace STRING_NINJARELATION;

namespace {
constexpr double ALPHA_Missing = 0.35;

TNinjaRelationData& Relations() { return *SLogicsCore->NinjaRelationData(); }

// Whatever is neither active nor missing reads as not together.
QString StateText(TNinjaCombination::TState state) {
    return state == TNinjaCombination::STATE_Active    ? STRING_Active
           : state == TNinjaCombination::STATE_Missing ? STRING_Missing
                                                       : STRING_NotTogether;
}
QString HeroName(quint32 hero) {
    const auto row = FindRow<TBaseHero>(hero);
    return row ? row->Name : QString();
}
// Fixed values come first, then percentages, which get their sign here. A cell without a list adds
// nothing, so a level without gains gives an empty text.
QString Gains(const TFetters& level) {
    QStringList gains;
    for (const auto& [attribute, value] : TIllustratedModel::Pairs(Cells::ListOrEmpty(level.AddAttr)))
        gains += TIllustratedModel::AttributeFormat(attribute, value);
    for (const auto& [attribute, value] : TIllustratedModel::Pairs(Cells::ListOrEmpty(level.AddAttrPercent)))
        gains += TIllustratedModel::AttributeFormat(attribute, value) + u'%';
    return gains.join(u"  "_s);
}
bool BelongsTo(const TNinjaGroupBuff& bond, qint32 tab) {
    using T = TProcessorWindowRelationship;
    const TNinjaCombination combination = bond.Combination();
    const qsizetype heros = combination.Heros.size();
    // The tabs overlap: an active bond of four heroes is under all, active and more. The last line
    // sorts by size alone, with two or fewer as pairs, three as trios and the rest as more. A tab
    // that is none of these matches nothing.
    if (tab == T::TAB_All) return true;
    if (tab == T::TAB_Active) return combination.State() == TNinjaCombination::STATE_Active;
    // Read from the first level, so a bond needs at least one, and it doesn't change tabs as it
    // grows.
    if (tab == T::TAB_Mystical) return bond.Levels[0]->IsMystical != 0;
    return tab == (heros <= 2 ? T::TAB_Pairs : heros == 3 ? T::TAB_Trios : T::TAB_More);
}
} // namespace

void TProcessorWindowRelationship::Construct(TUIComponent* owner, const Skin& skin) {
    TUIComponent::Construct(owner);
    FTab = Create<TUITab>(this);
    for (int i = 0; i < TABS; ++i) FTab->SetTabByIndex(skin.Clip(u"BTN_Tab%1"_s.arg(i)), i);
    // The index isn't needed, as Update asks the tab for it.
    FTab->OnSwitch = [this](qint32) { Update(); };
    FBonds = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Clip(u"MC_Empty"_s, FEmpty);
    skin.Clip(u"MC_Bond"_s, FBond);
    BindBond(skin.In(u"MC_Bond"_s));
    skin.Clip(u"MC_Team"_s, FTeamClip);
    const Skin team = skin.In(u"MC_Team"_s);
    team.Text(u"TF_Name"_s, FTeamName);
    // The skin provides a fixed number of steps. ShowTeam hides those that a team doesn't use.
    for (int i = 0; i < STEPS; ++i) {
        const Skin step = team.In(u"MC_Step_"_s, i);
        FSteps[i] = {team.Clip(u"MC_Step_%1"_s.arg(i)), step.Clip(u"MC_Reached"_s), step.Text(u"TF_Heros"_s),
                     step.Text(u"TF_Desc"_s)};
    }
}

void TProcessorWindowRelationship::BindBond(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Desc"_s, FDesc);
    skin.Text(u"TF_State"_s, FState);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Text(u"TF_Now"_s, FNow);
    skin.Text(u"TF_Next"_s, FNext);
    FExp.SetResource(skin.Clip(u"MC_Exp"_s));
    FExp.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    for (int i = 0; i < HEROS; ++i) {
        const Skin part = skin.In(u"MC_Hero_"_s, i);
        skin.Clip(u"MC_Hero_%1"_s.arg(i), FHeros[i].Clip);
        FHeros[i].Figure = Create<TUIHero>(this);
        // The figure is put inside the skin's clip, so hiding the hero's clip in ShowHeros hides
        // it too.
        part.Clip(u"MC_Figure"_s)->AddChild(FHeros[i].Figure);
        part.Text(u"TF_Name"_s, FHeros[i].Name);
    }
    FGifts = Create<TUIList>(this, skin, u"MC_Gift_"_s, u"MC_Page"_s);
}

void TProcessorWindowRelationship::Update() {
    // The list goes first, because ShowBonds may choose another bond, and the details must show
    // that one.
    if (FTab->TabIndex() == TAB_Teams) ShowTeams();
    else ShowBonds();
    UpdateUIDetail();
}

void TProcessorWindowRelationship::TabChangeByIndex(qint32 tab) {
    // The number can come from a link, so one out of range leaves the present tab alone.
    if (tab < 0 || tab >= TABS) return;
    FTab->SetTabIndex(tab);
    Update();
}

void TProcessorWindowRelationship::ShowBonds() {
    // A copy, as the filter below removes from it, and the core has to keep all bonds for the
    // other tabs.
    TNinjaGroupBuffs bonds = Relations().NinjaGroupBuffs;
    bonds.removeIf([tab = FTab->TabIndex()](const TNinjaGroupBuff& bond) { return !BelongsTo(bond, tab); });
    // The choice survives a change of tab as long as the bond is listed there too. If bond 7 is
    // chosen and the tab has just 3 and 9, then 3 is taken; with an empty tab it is 0. This must
    // come before Show, since the rows compare themselves with FTeamID.
    if (std::ranges::find(bonds, FTeamID, &TNinjaGroupBuff::TeamID) == bonds.end())
        FTeamID = bonds.isEmpty() ? 0 : bonds[0].TeamID;
    FEmpty->SetVisible(bonds.isEmpty());
    FBonds->Show(bonds, [this](const TUIList::Row& row, qsizetype, const TNinjaGroupBuff& bond) {
        row.Show(u"BTN_Choose/TF_Name"_s, bond.Level().Name);
        row.Show(u"BTN_Choose/TF_Level"_s, FORMAT_Level.Arg(bond.Level().FriendLevel));
        row.Show(u"BTN_Choose/TF_State"_s, StateText(bond.Combination().State()));
        // The chosen row can't be clicked again. The callback keeps the TeamID by value, since the
        // filtered list is gone when this function returns.
        row.Button(u"BTN_Choose"_s, bond.TeamID != FTeamID, [this, team = bond.TeamID] {
            FTeamID = team;
            Update();
        });
    });
}

void TProcessorWindowRelationship::ShowTeams() {
    FEmpty->SetVisible(false);
    FBonds->Show(Relations().NinjaTeamBuffs,
                 [this](const TUIList::Row& row, qsizetype index, const TNinjaTeamBuff& team) {
                     row.Show(u"BTN_Choose/TF_Name"_s, team.Name);
                     // Bonds and teams share the same rows, so the level that a bond has left
                     // there must be cleared.
                     row.Show(u"BTN_Choose/TF_Level"_s, QString());
                     row.Show(u"BTN_Choose/TF_State"_s, FORMAT_Steps.Arg(team.Reached(), team.Steps.size()));
                     // Teams are chosen by their place in the list, which works because this list
                     // isn't filtered.
                     row.Button(u"BTN_Choose"_s, index != FTeam, [this, index] {
                         FTeam = index;
                         Update();
                     });
                 });
}

// ---- in detail

Ptr<const TNinjaGroupBuff> TProcessorWindowRelationship::Chosen() const {
    // Searches all bonds, not just those of the tab. The result points into the core's list and
    // holds until that list changes, so callers fetch it again at each click and don't store it.
    for (const TNinjaGroupBuff& bond : Relations().NinjaGroupBuffs)
        if (bond.TeamID == FTeamID) return &bond;
    return nullptr;
}

void TProcessorWindowRelationship::UpdateUIDetail() {
    const bool teams = FTab->TabIndex() == TAB_Teams;
    const auto& all = Relations().NinjaTeamBuffs;
    const auto bond = Chosen();
    FBond->SetVisible(!teams && bond);
    // FTeam is checked against the size here, and the visibility then guards the access below,
    // just as it does for the bond.
    FTeamClip->SetVisible(teams && FTeam < all.size());
    if (FBond->Visible()) ShowBond(*bond);
    if (FTeamClip->Visible()) ShowTeam(all[FTeam]);
}

void TProcessorWindowRelationship::ShowBond(const TNinjaGroupBuff& bond) {
    const TFetters& level = bond.Level();
    // Null at the highest level, which the lines below have to handle each time.
    const auto next = bond.Next();
    const quint32 opens = level.LevelLimit;
    FName->SetText(level.Name);
    FDesc->SetText(level.Description);
    FState->SetText(StateText(bond.Combination().State()));
    FLevel->SetText(FORMAT_Level.Arg(level.FriendLevel));
    FNow->SetText(FORMAT_Now.Arg(Gains(level)));
    // A player below the level limit reads at which level the bond opens, even if there is a next
    // level to describe. The gains of the next level come second, and the note that it is the
    // highest comes last.
    FNext->SetText(SLogicsCore->Character()->GetMainLevel() < opens ? FORMAT_Opens.Arg(opens)
                   : next                                           ? FORMAT_Next.Arg(Gains(*next))
                                                                    : QString(STRING_Highest));
    // Exp counts from the very start, ExpAll is what the present level began with. With Exp 350,
    // ExpAll 300 and NeedExp 200 the gauge shows 50 of 200. At the highest level it is 1 of 1,
    // that is full, and labelled as a percentage.
    FExp.SetMaximum(qint32(next ? level.NeedExp : 1));
    FExp.SetValue(qint32(next ? bond.Exp - level.ExpAll : 1));
    FExp.SetTypeLabel(next ? TUIGauge::TYPE_LABLE_CAPACITY : TUIGauge::TYPE_LABLE_PERCENTAGE);
    FExp.Update();
    ShowHeros(bond.Combination().Heros);
    ShowGifts();
}

void TProcessorWindowRelationship::ShowHeros(const QList<quint32>& heros) {
    for (int i = 0; i < HEROS; ++i) {
        // Beyond the end of the list value() gives 0, so a pair leaves the remaining clips hidden
        // and their figures empty.
        const quint32 hero = heros.value(i);
        // The bond names heroes by the key of their table row, not by the identifier of the
        // player's own. The search covers the team, so a hero who rests in the hostel appears
        // faded.
        const bool there = bool(SLogicsCore->Character()->Heros.GetHeroByInitilzationIdentifier(hero));
        FHeros[i].Clip->SetVisible(hero != 0);
        FHeros[i].Figure->SetContext(hero);
        FHeros[i].Figure->SetAlpha(there ? 1 : ALPHA_Missing);
        FHeros[i].Name->SetText(HeroName(hero));
    }
}

void TProcessorWindowRelationship::ShowGifts() {
    QList<TNinjaRelationOffer> offers;
    for (quint32 kind = 0; kind < std::size(NinjaRelationGifts); ++kind) offers += TNinjaRelationOffer::Of(kind);
    // Closed kinds are removed, so a row's position no longer tells its kind. Each offer brings
    // its own Kind along, and the callbacks use that.
    offers.removeIf([](const TNinjaRelationOffer& offer) { return !offer.IsOpen; });
    FGifts->Show(offers, [this](const TUIList::Row& row, qsizetype, const TNinjaRelationOffer& offer) {
        // ShowBond calls this for a chosen bond, so there is one to point to.
        const TNinjaGroupBuff& bond = *Chosen();
        // Below the level limit neither button works: with a limit of 40, a player of level 39 can
        // look but not give.
        const bool grows = SLogicsCore->Character()->GetMainLevel() >= bond.Level().LevelLimit;
        const auto counts = offer.Counts(bond);
        row.Show(u"TF_Have"_s, FORMAT_Have.Arg(offer.Name, offer.Have));
        row.Show(u"TF_Price"_s, FORMAT_Price.Arg(offer.Price));
        row.Show(u"TF_Exp"_s, FORMAT_Gain.Arg(offer.Exp));
        // Giving once needs room in the bond and the means for one time. If one gift fills the
        // bond, this button works and the one below doesn't, as Counts is empty then.
        row.Button(u"BTN_Give"_s, grows && offer.Needed(bond) > 0 && offer.Affords(1),
                   [this, offer] { ExchangeBackFun(qint32(offer.Kind), 1, offer.Exp); });
        // The means aren't checked here, since the exchange window does so for each count.
        row.Button(u"BTN_More"_s, grows && !counts.isEmpty(), [this, offer, counts] {
            if (ToShowExchange) ToShowExchange(qint32(offer.Kind), counts, *Chosen());
        });
    });
}

// Both ways of giving end here, the single gift and the choice from the exchange window. The gift
// goes to the bond chosen at this moment; without one nothing happens.
void TProcessorWindowRelationship::ExchangeBackFun(qint32 kind, quint32 count, quint32 experience) {
    if (const auto bond = Chosen(); bond && AddExpOnClick) AddExpOnClick(*bond, quint32(kind), count, experience);
}

void TProcessorWindowRelationship::ShowTeam(const TNinjaTeamBuff& team) {
    FTeamName->SetText(team.Name);
    for (int i = 0; i < STEPS; ++i) {
        FSteps[i].Clip->SetVisible(i < team.Steps.size());
        // Steps the team doesn't have are hidden above and must be skipped, as there is no data to
        // index.
        if (i >= team.Steps.size()) continue;
        const auto& step = team.Steps[i];
        QStringList names;
        for (const quint32 hero : step.Combination.Heros) names += HeroName(hero);
        const QString heros = names.join(u", "_s);
        FSteps[i].Heros->SetText(step.Combination.IsFormation ? FORMAT_Side.Arg(heros) : heros);
        FSteps[i].Desc->SetText(step.Description);
        // A step is marked as reached while its heroes are active together; a partly complete one
        // isn't.
        FSteps[i].Reached->SetVisible(step.Combination.State() == TNinjaCombination::STATE_Active);
    }
}
