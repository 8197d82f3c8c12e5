/*
 * Connects the purgatory's panels with the server and holds the state they share: the souls, the
 * last passed stage and whether rewards wait. The packet handlers can run without a skin, so they
 * store the state first and touch panels only when FClip is there. Opening picks a page, AskServer
 * requests what that page lacks, and the heard answers redraw it. What the panels report goes
 * through Practise, Fight, Choose or the reward request, and the answers update the same state.
 * The formation feature is handed the souls at each change too.
 */
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/TProcessorWindowBloodSoulPurgatoryMain.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_BLOODSOUL.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TONGLING.h"

namespace {
constexpr quint32 BooldPurgatory_ResourceId = 0x07000000 + CONST_MODULES::MODULE_BloodSoulPurgatory;
} // namespace

void TProcessorWindowBloodSoulPurgatoryMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_BloodSoulPurgatory);
    SetLooks(BooldPurgatory_ResourceId, u"MC_BloodSoulPurgatory"_s);
}

void TProcessorWindowBloodSoulPurgatoryMain::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    // Heard for as long as the handler is registered, so the plain sends of Initial.Asks elsewhere
    // need no callback of their own.
    FQuestions.Hear(BloodSoul::Initial, [this](const TBloodSouls& souls) {
        FSouls = souls;
        SoulsChanged();
    });
    FQuestions.Hear(BloodSoul::Customs, [this](const TBloodSoulCustoms& customs) {
        FCurCustomId = customs.Stage;
        SetClaim(customs.Claimed == 0);
        CustomBack();
    });
    // A new day.
    FPacketRoutines.Register(CONST_NETWORK::PACKETID_SC_BloodSoulPurgatory_zero_Ret, [this](TPacket&) {
        // Only the daily counts go back to 0; experience and levels stay. The redraw then offers
        // the first gold price again.
        FSouls.SilverTimes = 0;
        for (TBloodSoul& soul : FSouls.Souls) soul.GoldTimes = 0;
        SoulsChanged();
    });
}

void TProcessorWindowBloodSoulPurgatoryMain::SkinDispatch(const Skin& skin) {
    FLadder = Create<TBloodSoulLadder>(this, skin.Clip(u"MC_Ladder"_s));
    FPractice = Create<TBloodSoulPracticePanel>(this, skin.Clip(u"MC_Souls"_s));
    FStages = Create<TBloodSoulStages>(this, skin.Clip(u"MC_Custom"_s));
    FChange = Create<TWindowBloodSoulChange>(this, skin.Clip(u"MC_Change"_s));
    FChange->SetVisible(false);
    FCount = Create<TUIWindowPromptFrame>(this);
    FCount->Centre();
    TUtilityUIWindow::SetupWindowPromptFrame(FCount);
    // Has to follow the creation of all panels, since it sets callbacks on each of them.
    WirePanels();
    // The claim may have arrived before the ladder existed, and SetClaim could then only store it.
    FLadder->SetGetStuffBtn(FClaim);
    skin.Button<&TProcessorWindowBloodSoulPurgatoryMain::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(),
                            CONST_SYSTEMLANGUAGE::HELPTIPS_BloodSoulPurgatory_Purgatory);
}

void TProcessorWindowBloodSoulPurgatoryMain::WirePanels() {
    FLadder->OnSouls = [this] {
        // Shows the souls known so far at once; the answer to the request refreshes them.
        SetPage(PAGE_Souls);
        SNetworkCore->PacketSend(BloodSoul::Initial.Asks);
    };
    FLadder->OnReward = [this] {
        FQuestions.Ask(BloodSoul::GetReward, {}, [this](const TBloodSoulRewards& rewarded) { Rewarded(rewarded); });
    };
    FLadder->OnChange = [this] {
        // Filled anew at each opening, because the owned items and the progress may have changed
        // since.
        FChange->SetCustomId(FCurCustomId);
        FChange->SetVisible(true);
    };
    FLadder->OnCircle = [this](qint32 circle) {
        // The result belongs to the circle that was fought in, so entering one from the ladder
        // clears it.
        FStages->SetIsWin({});
        // Must come before SetPage, which builds the cards for the circle set here.
        FStages->SetInstance(circle);
        SetPage(PAGE_Stages);
    };
    FPractice->OnPractice = [this](const TBloodSoulPractice& practice) { Practise(practice); };
    FPractice->OnHint = [this](const QString& price) {
        THint hint;
        hint.SetCaption(price);
        ProcessorTipOnOver(hint);
    };
    FPractice->OnHintOut = [this] { ProcessorTipOnOut(); };
    FPractice->OnBack = [this] { SetPage(PAGE_Ladder); };
    FStages->OnBack = [this] { // the first victory opens the rewards
        SetPage(PAGE_Ladder);
        SNetworkCore->PacketSend(BloodSoul::Customs.Asks);
    };
    FStages->OnFight = [this] { Fight(); };
    FStages->Cards().OnItemOver = [this](TInventory& item) {
        THint hint;
        hint.SetCaption(u"%1 *%2"_s.arg(item.Name).arg(item.Quantity));
        ProcessorTipOnOver(hint);
    };
    FStages->Cards().OnItemOut = [this] { ProcessorTipOnOut(); };
    FChange->Offers().OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FChange->Offers().OnItemOut = [this] { UIComponentsHintOnOut(); };
    FChange->OnChoose = [this](const TBloodSoulOffer& offer) { Choose(offer); };
}

// --- Opening

void TProcessorWindowBloodSoulPurgatoryMain::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The page is an optional argument. Without it FTabIndex stays at the ladder, where Unmount
    // put it.
    if (arguments.BytesAvailable()) FTabIndex = arguments.Read<quint32>();
    if (FTabIndex == PAGE_Stages && IsCustomDone()) FTabIndex = PAGE_Ladder;
    SetPage(FTabIndex);
}

void TProcessorWindowBloodSoulPurgatoryMain::AskServer() {
    // The stages go on with the progress that Fight stored. It is asked for again on the way back
    // to the ladder.
    if (FTabIndex != PAGE_Stages) SNetworkCore->PacketSend(BloodSoul::Customs.Asks);
    if (FTabIndex == PAGE_Souls) SNetworkCore->PacketSend(BloodSoul::Initial.Asks);
}

void TProcessorWindowBloodSoulPurgatoryMain::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FTabIndex = PAGE_Ladder;
    // A window that was never drawn has no panels to hide.
    if (!FClip) return;
    FChange->SetVisible(false);
    FCount->SetVisible(false);
}

// The last stage of a circle leads back to the ladder.
bool TProcessorWindowBloodSoulPurgatoryMain::IsCustomDone() const {
    const auto stage = FindRow<TBloodSoul_battle>(FCurCustomId);
    // No row, as before the first victory, counts as done as well, so the window opens at the
    // ladder.
    return !stage || stage->StageClear == 1;
}

void TProcessorWindowBloodSoulPurgatoryMain::SetPage(quint32 page) {
    FLadder->SetVisible(page == PAGE_Ladder);
    FPractice->SetVisible(page == PAGE_Souls);
    FStages->SetVisible(page == PAGE_Stages);
    // All panels are filled whichever page is visible, so switching needs no further loading from
    // the held state.
    CustomBack();
    SoulsChanged();
}

void TProcessorWindowBloodSoulPurgatoryMain::CustomBack() {
    if (!FClip) return;
    FLadder->CustomBack(FCurCustomId);
    FStages->CustomBack(FCurCustomId);
}

void TProcessorWindowBloodSoulPurgatoryMain::SoulsChanged() {
    if (FClip) FPractice->Update(FSouls, FCurCustomId);
    QList<DataStructureForBloodSoul> souls;
    // The formation's structure takes the values in another order than TBloodSoul: the type comes
    // last.
    for (const TBloodSoul& soul : FSouls.Souls)
        souls += {qint32(soul.SoulId), qint32(soul.CurExp), qint32(soul.GoldTimes), qint32(soul.Type)};
    // Outside the FClip check, so the formation gets the souls even while this window has no skin.
    if (const auto formation = Feature<TProcessorTacticalDeployment>()) formation->SetBloodSouls(souls);
}

void TProcessorWindowBloodSoulPurgatoryMain::SetClaim(bool waits) {
    FClaim = waits;
    if (FClip) FLadder->SetGetStuffBtn(waits);
    // The icon outside this window follows the claim too, with or without a skin.
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_Laboratory, waits);
}

// --- What the player does

void TProcessorWindowBloodSoulPurgatoryMain::Practise(const TBloodSoulPractice& practice) {
    FQuestions.Once(BloodSoul::Practice, practice, [this](const TBloodSoulPractised& done) { Practised(done); })
        .Locks([this](bool waits) {
            // Both are set while the answer is awaited and released afterwards, so a second
            // practice can't be started from the panel in between.
            SLogicsCore->Character()->MaxTempValue = waits;
            FPractice->SetPractising(waits);
        });
}

void TProcessorWindowBloodSoulPurgatoryMain::Practised(const TBloodSoulPractised& practised) {
    FSouls.SilverTimes = practised.SilverTimes;
    // Matched by type, because practice can raise the level and with it SoulId.
    for (TBloodSoul& soul : FSouls.Souls)
        if (soul.Type == practised.Soul.Type) soul = practised.Soul;
    EffectGenerateText(STRING_BLOODSOUL::FORMAT_Gained.Arg(practised.Gained));
    SoulsChanged();
}

void TProcessorWindowBloodSoulPurgatoryMain::Fight() {
    FQuestions.Once(BloodSoul::Combat, {}, [this](const TBloodSoulFought& fought) {
        // The new progress and the result are stored before the battle starts, so the stage page
        // can show both when the player comes back.
        FCurCustomId = fought.Stage;
        FStages->SetIsWin(fought.Won != 0);
        BattleStart({.BattleType = CONST_BATTLE::BattleType_BloodSoul});
    });
}

void TProcessorWindowBloodSoulPurgatoryMain::Rewarded(const TBloodSoulRewards& rewarded) {
    // The claim is withdrawn first, so button and icon go out even when the list of rewards is
    // empty.
    SetClaim(false);
    for (const TRewardPacket& reward : MergedRewards(rewarded.Rewards))
        EffectGenerateText(TUtilityString::Format(STRING_TONGLING::TONGLING_37,
                                                  STRING_COMMON::GetItemNameByType(reward.Type, qint32(reward.ID)),
                                                  reward.Count));
}

void TProcessorWindowBloodSoulPurgatoryMain::Choose(const TBloodSoulOffer& offer) {
    // The highest number of exchanges, rounded down: 35 items at 10 each allow 3. A configured
    // count of 0 is treated as 1 to avoid dividing by zero.
    const quint32 most = TProcessorPointMall::PointsInBag(offer.fr_itemid) / std::max(1u, offer.fr_itemcnt);
    FCount->SetText(STRING_BLOODSOUL::FORMAT_HowMany.Arg(
        STRING_COMMON::GetItemNameByType(1, qint32(offer.fr_itemid)), offer.fr_itemcnt,
        STRING_COMMON::GetItemNameByType(1, qint32(offer.to_itemid)), offer.to_itemcnt));
    FCount->SetMaxCount(qint32(most));
    FCount->SetCount(1);
    // The offer is copied, because the player confirms long after this method has returned.
    FCount->Callback = [this, offer](qint32 count) {
        FQuestions.Once(BloodSoul::Change, {offer.fr_itemid, offer.to_itemid, quint32(count)}, [this] {
            // The items have changed hands by now, so the list is rebuilt to show the new amounts
            // and switch off what he can't afford any more.
            FChange->SetCustomId(FCurCustomId);
            EffectGenerateText(STRING_BASEACTIVITY::FORMAT_EXCHANGE);
        });
    };
    FCount->SetVisible(true);
}
