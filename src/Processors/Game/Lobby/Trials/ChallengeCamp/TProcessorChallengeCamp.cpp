/*
 * Runs the challenge camp between the server and its window. FChallengeCamp is the state kept
 * here; replies are written into it, and the window is then handed the whole record again through
 * UpdateUI(). The window reports clicks through the callbacks bound in SkinDispatch(), and it has
 * to exist before any reply is drawn.
 */
#include "Processors/Game/Lobby/Trials/ChallengeCamp/TProcessorChallengeCamp.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Utilities/Rewards.h"

namespace {
constexpr quint32 RESOURCEID_ChallengeCamp = 0xF0000004;
}

void TProcessorChallengeCamp::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(RESOURCEID_ChallengeCamp, u"MC_ChallengeCamp"_s);
}

void TProcessorChallengeCamp::SkinDispatch(const Skin& skin) {
    using T = TProcessorChallengeCamp;
    FProcessorWindow = Create<TProcessorWindowChallengeCamp>(this, skin);
    FProcessorWindow->OnStartFight = Bind<&T::StartFight>(this);
    FProcessorWindow->OnGetReward = Bind<&T::GetReward>(this);
    FProcessorWindow->OnBuyRequest = Bind<&T::Buy>(this);
    FProcessorWindow->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FProcessorWindow->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_ChallengeCamp);
}

void TProcessorChallengeCamp::AskServer() {
    FQuestions.Ask(ChallengeCampInfo, {}, [this](const TChallengeCamp& camp) {
        FChallengeCamp = camp;
        FProcessorWindow->UpdateUI(FChallengeCamp);
    });
}

void TProcessorChallengeCamp::StartFight(quint32 battle) {
    FQuestions.Once(ChallengeCampFight, battle, [this](const TChallengeCampFought& fought) {
        // A reply about a battle that isn't in the list changes nothing here, yet the fight still
        // starts.
        if (const auto known = FChallengeCamp.GetBattleByID(fought.BattleID)) known->Status = fought.Status;
        FProcessorWindow->UpdateUI(FChallengeCamp);
        BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_ChallengeCamp)});
    });
}

void TProcessorChallengeCamp::GetReward(quint32 battle) {
    FQuestions.Once(ChallengeCampReward, battle, [=, this] {
        AskServer();
        // The text needs the rewards, which are found in the list by the battle's number; a battle
        // no longer listed gives no text.
        if (const auto known = FChallengeCamp.GetBattleByID(battle))
            EffectGenerateText(Rewards::Received(known->Rewards));
    });
}

void TProcessorChallengeCamp::Buy(const TChallengeCampBattle& battle) {
    const QString question = TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_ChallengeCamp);
    // Only the ID is captured below: the battle belongs to the window's copy of the camp, which an
    // UpdateUI() may replace while the player is still deciding.
    Pay({.Cost = qint32(battle.Price), .Text = TUtilityString::Format(question, battle.Price)},
        [this, id = battle.BattleID] {
            FQuestions.Once(ChallengeCampBuy, {id, 1}, [this](const TChallengeCampCount& now) {
                if (const auto known = FChallengeCamp.GetBattleByID(now.BattleID))
                    known->LimitCount = qint32(now.Count);
                FProcessorWindow->UpdateUI(FChallengeCamp);
            });
        });
}
