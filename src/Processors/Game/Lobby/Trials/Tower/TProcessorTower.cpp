/*
 * Runs the tower: a list of towers, and a panel for the level of the one entered. AskServer fills
 * FTowerData, from which both panels draw. A fight is handled in two steps: Fought keeps the
 * result and starts the battle, and PlayTextEffect later applies the new floor and shows the
 * awards, while MountPerform uses the flag from Fought to open the level again. Explore has no
 * battle and applies its answer at once. FIndex counts towers from 1, but the panels and
 * GetTowerByIndex count from 0.
 */
#include "Processors/Game/Lobby/Trials/Tower/TProcessorTower.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Clock.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TOWER.h"

namespace {
constexpr quint32 RESOURCESID_Swf_Tower = 0x07000000 + CONST_MODULES::MODULE_Tower;
constexpr int CAPACITY_Awards = 4, TIME_Effect = 300;

// What the floors up to this one have brought, a line for each kind.
QString GetFloatText(quint32 last, quint32 before) {
    // Takes the floors of the same tower above before and up to last: with 102 and 105 it adds up
    // 103, 104 and 105. If last has no row, nothing is collected and the text is empty, which the
    // callers check.
    const auto reached = FindRow<TEnchantBattle>(last);
    QList<TFixedAward> awards, kinds;
    for (const TEnchantBattle* floor : AllRows<TEnchantBattle>()) {
        const auto identifier = quint32(floor->Identifier());
        if (reached && floor->Tower == reached->Tower && identifier > before && identifier <= last)
            awards += floor->Awards + floor->Awardexs;
    }
    for (const TFixedAward& award : awards) {
        // Awards of the same type and code become one line: 10 and 15 of an item show as 25. The
        // lines keep the order in which the kinds first appear.
        const auto same = std::ranges::find_if(
            kinds, [&](const auto& each) { return each.Type == award.Type && each.Code == award.Code; });
        if (same == kinds.end()) kinds += award;
        else same->Amount += award.Amount;
    }
    QString text;
    for (const TFixedAward& kind : kinds)
        text += TUtilityString::Format(STRING_TOWER::FORMAT_WinAndGetItem,
                                       STRING_COMMON::GetItemNameByType(qint32(kind.Type), qint32(kind.Code)),
                                       kind.Amount) +
                u'\n';
    return text;
}
} // namespace

void TProcessorTower::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Tower);
    SetLooks(RESOURCESID_Swf_Tower, u"MC_Tower"_s);
}

void TProcessorTower::SkinDispatch(const Skin& skin) {
    using T = TProcessorTower;
    FTowers = Create<TProcessorWindowTower>(this, skin.Clip(u"MC_List"_s));
    FTowers->EnterLevelOnClick = Bind<&T::Enter>(this);
    FLevel = Create<TProcessorWindowTowerLevel>(this, skin.Clip(u"MC_Level"_s),
                                                MakeShowItems(skin.Clip(u"MC_Level/MC_ShowItems"_s), CAPACITY_Awards));
    FLevel->OnClose = Bind<&T::Leave>(this);
    FLevel->ChallengeOnClick = Bind<&T::Challenge>(this);
    FLevel->AutoChallengeOnClick = Bind<&T::Explore>(this);
    FLevel->BuyHPTimesOnClick = Bind<&T::BuyHP>(this);
    FLevel->SetVisible(false);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_List/BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::Tower_Map_Tips);
    Overlayers().Tools_Help(skin.Button(u"MC_Level/BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::Tower_Battle_Tips);
}

void TProcessorTower::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Reading the flag also clears it, so one fight brings the player back to the level once and
    // the next mount starts at the list again.
    const bool level = std::exchange(FIsShowTowerLevel, false);
    FTowers->SetVisible(!level);
    FLevel->SetVisible(level);
}

void TProcessorTower::AskServer() {
    FQuestions.Ask(TowerLoad, {}, [this](const TTowerData& towers) {
        FTowerData = towers;
        FTowers->Update(FTowerData);
        // A hidden level needs no redraw, as Enter draws it anew. FGuardStays is passed on so that
        // an answer arriving during the win effect doesn't take the beaten guard away too early.
        if (FLevel->Visible()) FLevel->Update(FTowerData, qint32(FIndex) - 1, FGuardStays);
    });
}

void TProcessorTower::Enter(qint32 index) {
    // The list counts from 0 and the requests from 1, so the first tower is sent as 1.
    FIndex = quint32(index) + 1;
    FTowers->SetVisible(false);
    FLevel->SetVisible(true);
    FLevel->Update(FTowerData, index);
}

void TProcessorTower::Leave() {
    FLevel->SetVisible(false);
    FTowers->SetVisible(true);
    // Fights and exploring may have changed the floors while the list was hidden.
    FTowers->Update(FTowerData);
}

void TProcessorTower::Climb(quint32 index, quint32 floor) {
    // Changes the local copy only. An index without a tower is ignored.
    if (const auto tower = FTowerData.GetTowerByIndex(qint32(index) - 1)) tower->TowerID = floor;
}

// --- Fights

void TProcessorTower::Challenge() { FQuestions.Once(TowerChallenge, FIndex, Bind<&TProcessorTower::Fought>(this)); }

// The result is known before the battle has been shown. The new floor is therefore held back in
// FTowerID, and FTowerData keeps the old one until PlayTextEffect, whereas the hit points and free
// explorations are taken over at once.
void TProcessorTower::Fought(const TTowerFought& fought) {
    BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_Tower)});
    FIsWin = fought.Won != 0;
    FTowerIndex = fought.Index;
    FTowerID = fought.TowerID;
    FTowerData.PlayerHP = fought.PlayerHP;
    FTowerData.FreeExploreTimes = fought.FreeExploreTimes;
    FIsShowTowerLevel = true;
}

// Relies on the tower, floor and outcome that Fought has stored.
void TProcessorTower::PlayTextEffect() {
    Climb(FTowerIndex, FTowerID);
    // After a win the floor is already the new one, but the guard is kept in the picture until
    // SendGuardOff lets it disappear.
    FLevel->Update(FTowerData, qint32(FTowerIndex) - 1, FIsWin);
    FGuardStays = FIsWin;
    if (!FIsWin) return;
    Clock::After<&TProcessorTower::SendGuardOff>(TIME_Effect, this);
    // Reaches back one floor, so the text names just what this fight has won: 105 and 104 give the
    // awards of 105.
    if (const QString text = GetFloatText(FTowerID, FTowerID - 1); !text.isEmpty()) EffectGenerateText(text);
}

void TProcessorTower::SendGuardOff() {
    // Cleared first, so that a later answer to AskServer draws the level without the guard.
    FGuardStays = false;
    FLevel->PlayeEffectRoleDisappear();
}

void TProcessorTower::Explore() {
    FQuestions.Once(TowerExplore, FIndex, [this](const TTowerExplored& explored) {
        FTowerID = explored.TowerID;
        const auto tower = FTowerData.GetTowerByIndex(qint32(explored.Index) - 1);
        // Must come before Climb, which overwrites the old floor. Afterwards both ends would be
        // equal and the text empty. Going from 102 to 105 lists the awards of three floors.
        const QString text = GetFloatText(explored.TowerID, tower ? tower->TowerID : 0);
        if (!text.isEmpty()) EffectGenerateText(text);
        Climb(explored.Index, explored.TowerID);
        FTowerData.FreeExploreTimes = explored.FreeExploreTimes;
        FLevel->Update(FTowerData, qint32(explored.Index) - 1);
        FLevel->PlayAutoTime();
    });
}

// Each purchase costs more, up to the last price.
void TProcessorTower::BuyHP() {
    // While an earlier purchase is unanswered, BuyHPTimes is still the old one, so a second click
    // would offer the old price again.
    if (FQuestions.Waits(TowerBuyHP)) return;
    // The number of purchases so far picks the price. The request is sent from the callback given
    // to Pay, not before.
    Pay({.Cost = qint32(Configured(CONST_CONFIGVALUE::Tower_Life_Buy_Gold, FTowerData.BuyHPTimes))}, [this] {
        FQuestions.Once(TowerBuyHP, {}, [this](const TTowerHP& now) {
            FTowerData.PlayerHP = now.PlayerHP;
            // Taken from the answer instead of being counted here, since it decides the next
            // price.
            FTowerData.BuyHPTimes = now.BuyHPTimes;
            FLevel->UpdateHP(FTowerData);
            UIComponentsHintOnOut();
        });
    });
}
