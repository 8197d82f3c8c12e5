/*
 * Holds what the beast fights have in common: the beast that wanders, its health, the damage
 * ranking, the inspiration and the player's death and return. Data comes in through EnterBeast,
 * ShowMonster, ShowRanking, ShowPlayerCount and Inspired, is kept in FFightPetData and drawn by
 * UpdateUI. Questions to the server go out through AskForFight and AskForInspiration. FMonster is
 * null until ShowMonster makes the beast, and the code that uses it checks for that first.
 */
#include "Processors/Game/Lobby/Guild/FightPet/TBeastScene.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FONTLIBRARY.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_FIGHTPET.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_MainScene;
using namespace STRING_FIGHTPET;

namespace {
constexpr double X_Start = 1000, Y_Start = 470, REACH = 200;
// The beast keeps to x 950 to 1300, and a player returns at x 100 to 250. The gap of at least 700
// is well over REACH, so a return doesn't lead straight into the next fight.
constexpr QRectF AREA_Wander{950, 415, 350, 185}, AREA_Return{100, 415, 150, 185};
constexpr qint32 TIME_Wander = 5000, CAPACITY_Ranking = 10;

QPointF Somewhere(const QRectF& area) {
    return {area.x() + area.width() * Random::Next(), area.y() + area.height() * Random::Next()};
}
} // namespace

void TBeastScene::Construct(TUIComponent* parent, TLobbyParameters* parameters, const TKind& kind,
                            const QString& title) {
    FTitle = title;
    TWalkableScene::Construct(parent, parameters, kind);
}

void TBeastScene::SkinDispatch(const Skin& skin) {
    TWalkableScene::SkinDispatch(skin);
    skin.Clip(u"mc_Monster"_s, FMonsterPanel);
    skin.Text(u"mc_Monster/TF_Name"_s, FName);
    skin.Text(u"mc_Monster/MC_Health/TF_Value"_s, FHealthText);
    FHealth.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FHealth.SetResource(skin.Clip(u"mc_Monster/MC_Health"_s));
    for (int i = 0; i < CAPACITY_Ranking; ++i) FRanks += skin.In(u"mc_Ranking/MC_Row_"_s, i);
    skin.Text(u"mc_Ranking/TF_Own"_s, FOwnDamage);
    skin.Text(u"mc_Inspire/TF_Inspired"_s, FInspired);
    skin.Button<&TBeastScene::ButtonInspireOnClick>(u"mc_Inspire/Btn_Inspire"_s, FInspire);
    skin.Text(u"mc_Inspire/TF_Coin"_s, FCoin);
    skin.Clip(u"mc_EndReward"_s, FEndReward);
    skin.Button<&TBeastScene::ButtonCloseOnClick>(u"mc_EndReward/Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"mc_Ranking/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_FIGHTPET);
    FEndReward->SetVisible(false);
}

void TBeastScene::EnterBeast(qint32 inspired, quint32 cooldown, quint32 revived) {
    FFightPetData.InspireCount = inspired;
    FFightPetData.ReviveTimes = revived;
    // Kept until Entered, since the wait can only be shown once the scene is there.
    FEntryCooldown = cooldown;
    SwitchScene(Configured(FIGHTPET_MAPID));
}

void TBeastScene::Entered() {
    FEndReward->SetVisible(false);
    FTime = STimingCore->TickCount();
    // Taken out and set to 0 together, so entering the scene again doesn't repeat an old wait.
    if (const quint32 cooldown = std::exchange(FEntryCooldown, 0))
        Die(cooldown, Configured(FIGHTPET_REVIVECOST, FFightPetData.ReviveTimes), false);
    UpdateUI();
}

void TBeastScene::UpdateUI() {
    if (!IsResourcesLoadCompleted()) return;
    const TFightPet& data = FFightPetData;
    FMonsterPanel->SetVisible(bool(FMonster));
    FName->SetText(FORMAT_Monster.Arg(data.MonsterName, data.MonsterLV));
    FHealth.SetMaximum(1000);
    // In thousandths: 2500 of 10000 gives 250. A full health of 0 gives 0 and avoids the division.
    FHealth.SetValue(data.MonsterTotaleHP > 0 ? Numbers::ToInt(1000 * data.MonsterHP / data.MonsterTotaleHP) : 0);
    FHealth.Update();
    FHealthText->SetText(FORMAT_Health.Arg(Numbers::ToInt(data.MonsterHP), Numbers::ToInt(data.MonsterTotaleHP)));
    for (qsizetype i = 0; i < FRanks.size(); ++i) {
        // Rows beyond the end of the ranking are blanked, so a shorter one leaves no old names
        // behind.
        const bool there = i < data.TopTenRank.size();
        FRanks[i].Text(u"TF_Rank"_s)->SetText(there ? QString::number(i + 1) : QString());
        FRanks[i].Text(u"TF_Name"_s)->SetText(there ? data.TopTenRank[i].Name : QString());
        FRanks[i].Text(u"TF_Damage"_s)->SetText(there ? data.TopTenRank[i].Damage.ToString() : QString());
    }
    FOwnDamage->SetText(data.MainPlayerDamage.ToString());
    FInspire.SetEnabled(bool(FMonster));
    FInspired->SetText(data.InspireCount > 0 ? Bonuses().join(u"  ") : QString(STRING_NotInspired));
    if (IsHere()) UpdateReturnHomePanel(FTitle, FORMAT_Players.Arg(data.AllplayerCount));
}

// The beast.

void TBeastScene::ShowMonster(quint32 identifier, double health, const QString& name) {
    // An identifier without an enemy row changes nothing, and a beast already shown stays.
    const auto enemy = FindRow<TEnemy>(identifier);
    if (!enemy) return;
    // Another beast needs a new figure. For the same one only the numbers change, so news of its
    // health doesn't throw it back to its starting place.
    if (identifier != FFightPetData.MonsterID) ReleaseMonster();
    FFightPetData.MonsterID = identifier;
    FFightPetData.MonsterHP = health;
    FFightPetData.MonsterName = name.isEmpty() ? enemy->Name : name;
    FFightPetData.MonsterTotaleHP = enemy->Hp;
    FFightPetData.MonsterLV = enemy->Level;
    if (!FMonster) {
        const auto model = FindRow<TRoleModel>(identifier);
        FMonster = Create<TUIRoleCanMoveMonster>(FCanMove.Get());
        FMonster->SetModuleId(ModuleID());
        // Without a row for the model the identifier itself serves as the texture.
        FMonster->ChangeTextureID(model ? model->Model : identifier);
        FMonster->OnArriveTarget = Bind<&TUIRoleCanMove::StopToBattleIdle>(FMonster.Get());
        FMonster->StopToBattleIdle();
        FMonster->SetMapX(X_Start);
        FMonster->SetMapY(Y_Start);
        FMonster->TextFieldName(FFightPetData.MonsterName, CONST_FONTLIBRARY::NormalFounts, 0xFFFFFFFF);
        FMonster->ChangeDirection(DIRECTION_Left);
    }
    UpdateUI();
}

void TBeastScene::ReleaseMonster() {
    if (!FMonster) return;
    FMonster->TextFieldName({}, {}, 0);
    FMonster->Release();
    FMonster->Discard();
    // Set to null before UpdateUI, which then hides the panel and disables the inspiration.
    FMonster = nullptr;
    UpdateUI();
}

void TBeastScene::ScenePerform() {
    if (!FMonster) return;
    // Out of sight the beast is neither updated nor drawn, but its reach is still checked and it
    // still gets new targets.
    const bool seen = FMonster->CheckIfInScreen(FMonster);
    if (seen) {
        FMonster->UpdateData();
        FMonster->UpdateView();
    }
    if (FMonster->Visible() != seen) FMonster->SetVisible(seen);
    // Tested each frame while the player stands in reach, so it is MayFight that has to hold back
    // further requests.
    if (MayFight() && IsInReach()) AskForFight();
    if (STimingCore->TickCount() - FTime >= TIME_Wander) MonsterMove();
}

void TBeastScene::MonsterMove() {
    const QPointF target = Somewhere(AREA_Wander);
    FMonster->SetupTargetPosition(target.x(), target.y(), RoleMoveSpeed, false);
    FTime = STimingCore->TickCount();
}

// On the side that it looks away from. Its width stands for its height.
bool TBeastScene::IsInReach() const {
    // If the beast at x 1000 looks left, a player from 1000 to 1200 is in reach; if it looks
    // right, one from 800 to 1000. Any other direction gives false. Vertically he may be up to his
    // own height above it.
    const double dx = FMainRole->MapX() - FMonster->MapX(), dy = FMainRole->MapY() - FMonster->MapY();
    if (dy < -FMainRole->Height() || dy > FMonster->Width()) return false;
    return FMonster->Direction() == DIRECTION_Left
               ? dx >= 0 && dx <= REACH
               : FMonster->Direction() == DIRECTION_RIGHT && dx <= 0 && dx >= -REACH;
}

bool TBeastScene::TouchesEnemy(const TUIRoleCanMovePlayerRole& role) const {
    return FMonster && role.Overlaps(FMonster.Get());
}

void TBeastScene::Returned(const TBattleResult&) {
    if (!FMainRole) return;
    const QPointF place = Somewhere(AREA_Return);
    FMainRole->SetMapX(place.x());
    FMainRole->SetMapY(place.y());
    if (TUIRoleCanMovePet* pet = FMainRole->Pet()) {
        // The pet is moved too, since it would otherwise stay where its master stood before.
        pet->SetMapX(place.x() - 10);
        pet->SetMapY(place.y() + 2);
        pet->ChangeDirection(DIRECTION_RIGHT);
    }
}

// The player.

void TBeastScene::Fallen() {
    // The price is looked up by the number of revivals so far, which Revived raises.
    Die(Configured(FIGHTPET_DIECD), Configured(FIGHTPET_REVIVECOST, FFightPetData.ReviveTimes));
}

void TBeastScene::Revived() {
    ++FFightPetData.ReviveTimes;
    if (FResurrection) FResurrection->ResurrectionOk();
}

void TBeastScene::ButtonInspireOnClick() {
    const qint32 cost = ConfigValueOrNone(FIGHTPET_MORALENUMBER).ToIntOrZero();
    Pay({.Cost = cost, .Text = FORMAT_AskInspire.Arg(cost)}, [this] { AskForInspiration(); });
}

void TBeastScene::Inspired(qint32 count) {
    // Stored first, because Bonuses works from this count.
    FFightPetData.InspireCount = count;
    UpdateUI();
    EffectGenerateText(STRING_Inspire + Bonuses().join(u'\n'));
}

QStringList TBeastScene::Bonuses() const {
    const Value names = ConfigValueOrNone(FIGHTPET_MORALEUP_PROPERTY),
                points = ConfigValueOrNone(FIGHTPET_MORALEUP_POINT);
    // The first inspiration uses row 0, so a count of 3 reads row 2. With a count of 0, or one
    // beyond the table, each property is still listed, with a bonus of 0.
    const qint32 row = FFightPetData.InspireCount - 1;
    QStringList lines;
    for (qsizetype i = 0; i < names.Count(); ++i) {
        const bool known = row >= 0 && row < points.Count() && i < points[row].Count();
        lines += FORMAT_Bonus.Arg(names[i].ToText(), known ? points[row][i].ToUInt() : 0);
    }
    return lines;
}

void TBeastScene::ShowRanking(const TFightPetRanking& ranking) {
    // Replaces only the ranking part of the data. The beast's health, the inspirations and the
    // revivals stay as they are.
    static_cast<TFightPetRanking&>(FFightPetData) = ranking;
    UpdateUI();
}

void TBeastScene::ShowPlayerCount(quint32 count) {
    FFightPetData.AllplayerCount = count;
    UpdateUI();
}
