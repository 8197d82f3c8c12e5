/*
 * Keeps the magic data in step with the server and switches between the panels for energies,
 * mountain and stages. A new level asks for the energies; their arrival asks for the stage, and
 * each reply is stored in the shared TMagicData before the panels are drawn again. A challenge
 * runs from the stage panel through Fought into a battle, whose end calls PlayTextEffect. FWon and
 * FReturns carry the outcome and the way back across that battle.
 */
#include "Processors/Game/Lobby/Growth/Magic/TProcessorMagic.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MAGIC.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_MAGIC.h"

using namespace CONST_MAGIC;
using namespace CONST_SHORTCUTS;
using namespace STRING_MAGIC;

namespace {
constexpr quint32 LEVEL_Reincarnated = 1000;
constexpr FixedList STAGES_Silent{100001u, 100004u, 100007u}; // they bring no points
constexpr quint32 STAGES_Extra = 3;                           // each third brings more
} // namespace

TMagicData& TProcessorMagic::Data() { return *SLogicsCore->MagicData(); }

void TProcessorMagic::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorMagic::LevelUpRequestData>(this);
    SetUIModuleID(CONST_MODULES::MODULE_Magic);
    SetLooks(RESOURCESID_Swf_Magic, u"MC_Magic"_s);
}

void TProcessorMagic::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    // The requests for these two go out through SNetworkCore, not as questions of FQuestions, so
    // their replies need listeners that are there from the start.
    FQuestions.Hear(Magic::InitEnergy, [this](const TMagicEnergies& energies) { EnergiesCame(energies); });
    FQuestions.Hear(Magic::InitStage, [this](quint32 stage) { StageCame(stage); });
    FPacketRoutines.Register(CONST_NETWORK::PACKETID_SC_Magic_EnergyUpdate, [this](TPacket& packet) {
        const auto update = packet.Read<TMagicUpdate>();
        // An index without an energy changes nothing; the panels are merely drawn again.
        if (const auto magic = Data().Magics.GetMagicByIndex(update.Index)) magic->Refill(update.MagicID);
        UpdatePanels();
    });
    FPacketRoutines.Register(CONST_NETWORK::PACKETID_SC_Magic_EnergyResetNotify, [this](TPacket&) { WasReset(); });
    FPacketRoutines.Register(CONST_NETWORK::PACKETID_SC_Magic_StageUpdate, [](TPacket&) {});
}

void TProcessorMagic::SkinDispatch(const Skin& skin) {
    Data().MagicLevels = AllRows<TMewMagic>();
    FMagic = Create<TProcessorWindowMagic>(this, skin.Clip(u"MC_Practice"_s));
    FMoutain = Create<TProcessorWindowMoutainMap>(this, skin.Clip(u"MC_Moutain"_s));
    FLevels = Create<TProcessorWindowLevels>(this, skin.Clip(u"MC_Levels"_s));
    // Dereferences all three panels, so it has to follow their creation.
    WirePanels();
    skin.Button<&TProcessorMagic::ProcessorClose>(u"Btn_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"MC_Practice/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::Mew_Magic_Tips);
    Overlayers().Tools_Help(skin.Button(u"MC_Moutain/Btn_Help"_s).Get(), CONST_SYSTEMLANGUAGE::Mew_Battle_Tips);
}

void TProcessorMagic::WirePanels() {
    FMagic->OnPracticeClick = [this](quint32 kind, quint32 index, quint32 count) {
        FQuestions.Once(Magic::Levelup, {kind, index, count},
                        [this](const TMagicPractised& practised) { Practised(practised); });
    };
    FMagic->OnEffectText = [this](const QString& text) { EffectGenerateText(text); };
    FMagic->OnEnterMoutain = [this] { ShowMoutain(false); };
    FMoutain->OnEnterMagicClick = [this] { ShowMagic(); };
    FMoutain->EnterLevelOnClick = [this](qint32 level) {
        // Stored before ShowMoutain, which draws the stage panel from FLevelIndex.
        FLevelIndex = level;
        ShowMoutain(true);
    };
    FLevels->ChallengeOnClick = [this](const TMewBattle& stage) {
        // A second click during the wait would overwrite FChallengedStage, and PlayTextEffect
        // would then tell the awards of the wrong stage.
        if (FQuestions.Waits(Magic::StageFight)) return;
        FChallengedStage = quint32(stage.Identifier());
        FQuestions.Once(Magic::StageFight, {}, [this](const TMagicFought& fought) { Fought(fought); });
    };
    FLevels->Cards().OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FLevels->Cards().OnItemOut = [this] { UIComponentsHintOnOut(); };
}

// --- Opening

void TProcessorMagic::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Without arguments FView keeps its value, which Unmount has put back to VIEW_Magic.
    if (arguments.BytesAvailable()) FView = arguments.Read<quint32>();
    // The exchange clears FReturns as it is read, so the stages open by themselves only once after
    // a battle. With VIEW_Moutain and no battle behind it, the mountain shows without them.
    if (FView == VIEW_Moutain || FReturns) ShowMoutain(std::exchange(FReturns, false));
    else ShowMagic();
}

void TProcessorMagic::Unmount() {
    TProcessorLobbyWindows::Unmount();
    FView = VIEW_Magic;
}

void TProcessorMagic::ShowMagic() {
    FMagic->SetVisible(true);
    FMoutain->SetVisible(false);
    FLevels->SetVisible(false);
    UpdatePanels();
}

void TProcessorMagic::ShowMoutain(bool levels) {
    FMagic->SetVisible(false);
    FMoutain->SetVisible(true);
    FLevels->SetVisible(levels);
    UpdatePanels();
}

void TProcessorMagic::UpdatePanels() {
    // Server replies can come while there is no clip and so no panels. Their data is stored all
    // the same, and MountPerform draws it later through ShowMagic or ShowMoutain.
    if (!FClip) return;
    FMagic->Update(Data());
    FMoutain->Update(Data());
    FLevels->Update(Data(), FLevelIndex);
}

// --- The energies

// He may have gained several levels at once, and passed by the one that opens it.
void TProcessorMagic::LevelUpRequestData() {
    // Each further level asks again, and the answer replaces the energies held so far.
    if (SLogicsCore->Character()->GetMainLevel() >= Configured(CONST_CONFIGVALUE::Mew_OpenLv))
        SNetworkCore->PacketSend(Magic::InitEnergy.Asks);
}

void TProcessorMagic::EnergiesCame(const TMagicEnergies& energies) {
    Data().Magics = energies.Magics;
    Data().SilverPracticeCount = energies.SilverPracticeCount;
    // ShortcutOpens returns this flag, so the arrival of the energies is what lets the shortcut
    // open the window.
    Data().IsCanDown = true;
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Moutain, Data().CheckStatus());
    UpdatePanels();
    // Asked only now because StageCame reads SilverPracticeCount, which must already be stored.
    SNetworkCore->PacketSend(Magic::InitStage.Asks);
}

void TProcessorMagic::StageCame(quint32 stage) {
    Data().StageID = stage;
    // Stage 0 leaves the magic icon as it is. Above that, the icon is on as long as no silver
    // practice has been counted.
    if (stage > 0) ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Magic, Data().SilverPracticeCount == 0);
    UpdatePanels();
}

void TProcessorMagic::Practised(const TMagicPractised& practised) {
    const auto magic = Data().Magics.GetMagicByIndex(practised.Index);
    if (!magic) return;
    magic->CurExp = practised.CurExp;
    // Only a higher MagicID refills the energy; with the same one just its experience changes.
    if (practised.MagicID > magic->MagicID) magic->Refill(practised.MagicID);
    if (practised.Kind == TYPE_SilverPractice) {
        // A silver practice counts as one whatever the reply's Count says, while the other kind
        // adds Count to the energy itself.
        ++Data().SilverPracticeCount;
        ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Magic, false);
    } else {
        magic->GoldPracticeCount += practised.Count;
    }
    UpdatePanels();
    // Comes after Refill, since the batch text names the level the energy has now.
    TellPractised(practised, *magic);
    UIComponentsHintOnOut();
    if (const auto heros = Feature<TProcessorHeros>()) heros->UpdateMagic();
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Moutain, Data().CheckStatus());
}

void TProcessorMagic::TellPractised(const TMagicPractised& practised, const TMagic& magic) {
    // The names bind by position, so they must follow the order of the fields in TMagicPractised;
    // a swap there would still compile if the types match.
    const auto [kind, little, big, index, id, gained, exp, count] = practised;
    const auto format = [](const QString& text, auto... numbers) { return TUtilityString::Format(text, numbers...); };
    // Both criticals must be tested first, or a mixed batch would be told as a little one. With
    // little 2 and big 0 the second text is used, and with both 0 only the gained experience is
    // told.
    EffectGenerateText(little && big ? format(FORMAT_Batch, count, little, big, gained, magic.Level())
                       : little      ? format(FORMAT_LittleCritical, count, little, gained)
                       : big         ? format(FORMAT_BigCritical, count, big, gained)
                                     : format(FORMAT_AddExp, gained));
}

void TProcessorMagic::WasReset() {
    Data().SilverPracticeCount = 0;
    // The same condition as in StageCame: without a stage the magic icon stays as it is.
    if (Data().StageID != 0) ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Magic, true);
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_Moutain, Data().CheckStatus());
    UpdatePanels();
}

// --- The mountain

void TProcessorMagic::Fought(const TMagicFought& fought) {
    BattleStart({.BattleType = CONST_BATTLE::BattleType_Magic});
    Data().StageID = fought.StageID;
    // The reply already holds the result, which is kept back until BattleEnd calls PlayTextEffect.
    FWon = fought.Won;
    FReturns = true;
}

void TProcessorMagic::PlayTextEffect() {
    const auto stage = FindRow<TMewBattle>(FChallengedStage);
    // The exchange stands last, so FWon is cleared only when the texts are about to be shown. A
    // later BattleEnd without a new win then stays silent.
    if (!stage || STAGES_Silent.Contains(FChallengedStage) || !std::exchange(FWon, false)) return;
    const Text format = stage->NeedLevel > LEVEL_Reincarnated ? FORMAT_GetNatruePointsCopy : FORMAT_GetNatruePoints;
    quint32 points = 0;
    // One text tells the sum of all fixed awards: amounts of 10 and 5 are told as 15.
    for (const TFixedAward& award : stage->Awards) points += award.Amount;
    EffectGenerateText(TUtilityString::Format(format, points));
    // Only the last two digits count: 100006 gives 6, and 6 % 3 is 0, so a second text follows;
    // 100008 gives 8, which leaves 2, and brings none. Without extra awards there is no last() to
    // read, hence the check for an empty list.
    if (FChallengedStage % 100 % STAGES_Extra == 0 && !stage->Awardexs.isEmpty())
        EffectGenerateText(TUtilityString::Format(format, stage->Awardexs.last().Amount));
}
