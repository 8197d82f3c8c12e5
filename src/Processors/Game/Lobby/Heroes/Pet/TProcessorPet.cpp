/*
 * Shows the player's pet on five pages behind one tab bar and sends the player's actions to the
 * server. The pages' callbacks are wired in SkinDispatch and lead to the request methods; an
 * answer is first written into the character's shared TPet, and the pages concerned then redraw
 * from it. On opening, MountPerform picks the page and hides them all, AskServer asks for the
 * record, and InfoCame stores it, refreshes the pages and reveals the chosen one. FSoulID and
 * FlightTemp remember the soul between answers, so that SoulTrained can tell progress from a
 * repeat.
 */
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorPet.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Processors/Game/Lobby/Heroes/Pet/TProcessorWindowAddSoul.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_PET.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_PET;

namespace {
// Main level from which InfoCame enables the soul tab and Trained refreshes the soul page.
constexpr quint32 LEVEL_Soul = 72;
constexpr quint32 STEP_Shown = 900, STEP_Left = 902; // of the guide

// Dereferences without a check, so a character with a pet must be loaded before anything here
// calls it.
TPet& Pet() { return *SLogicsCore->Character()->Pet(); }
quint32 Level() { return SLogicsCore->Character()->GetMainLevel(); }

// Takes two lookups: the soul id is a key of TPetMonsterExp, and the MonsterId found there is the
// key of TPetMonster. Null when either row is absent.
Ptr<TPetMonster> MonsterOf(quint32 soul) {
    const auto step = FindRow<TPetMonsterExp>(soul);
    return step ? FindRow<TPetMonster>(quint32(step->MonsterId)) : nullptr;
}
} // namespace

void TProcessorPet::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_Pet);
    SetLooks(RESOURCESID_PET, u"MC_Pet"_s);
}

// The start asks as well, before the window is ever opened.
void TProcessorPet::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    // The same handler serves this listener and AskServer's own question, so a record that comes
    // while the window is not loaded still reaches the character.
    FQuestions.Hear(PetInfo, [this](const TPetRecord& record) { InfoCame(record); });
}

void TProcessorPet::SkinDispatch(const Skin& skin) {
    using T = TProcessorPet;
    // Keeps each page twice: under its own type for calls special to it, and in FStages for what
    // all pages share. The index also names the clip, so the order of TStage must match the
    // numbers of MC_Stage_ in the skin.
    const auto stage = [&]<class S>(S*& made, TStage index) {
        made = Create<S>(this, skin.Clip(u"MC_Stage_%1"_s.arg(index))).Get();
        FStages[index] = made;
    };
    stage(FLevel, STAGE_Level);
    stage(FChangeBody, STAGE_ChangeBody);
    stage(FSoul, STAGE_Soul);
    stage(FFormation, STAGE_Formation);
    stage(FSummon, STAGE_Summon);
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < STAGE_Count; ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
        FTab->SetTabCaptionByIndex(STRINGS_Tabs[i], i);
    }
    // The soul tab starts disabled until InfoCame finds the level high enough. The summon tab is
    // hidden and not shown again here; its page is reached by opening the window with argument 4.
    FTab->SetTabEnabledByIndex(STAGE_Soul, false);
    FTab->SetTabHideByIndex(STAGE_Summon);
    FTab->OnSwitch = Bind<&T::ItemTabOnSwitch>(this);
    FTab->OnOver = Bind<&T::TabOnOver>(this);
    FTab->OnOut = [this](qint32, bool) { ProcessorTipOnOut(); };
    // The hint hangs on the clip itself because this tab stays enabled below the click level, and
    // TabOnOver ignores enabled tabs. The 3 in the name has to stay equal to STAGE_Formation.
    skin.Clip(u"MC_Tab_3"_s)->On<&T::FormationTabOnOver>(Pointer::RollOver, this);

    FLevel->OnPay = [this](const TPurchase& purchase, std::function<void()> paid) { Pay(purchase, std::move(paid)); };
    FLevel->OnAsk = [this](const QString& question, std::function<void()> agreed) { Ask(question, std::move(agreed)); };
    FLevel->TrainPet = Bind<&T::TrainPet>(this);
    FLevel->OnRelax = Bind<&T::Relax>(this);
    FLevel->OnUnLuck = Bind<&T::UnLuck>(this);
    // Both pages of looks share these handlers, and ChangePet and Summon refresh both, whichever
    // page the click came from.
    FChangeBody->OnChoose = FSummon->OnChoose = Bind<&T::ChangePet>(this);
    FChangeBody->OnSummon = FSummon->OnSummon = Bind<&T::Summon>(this);
    FSoul->OnClickTrainSoul = Bind<&T::ProcessorTrainSoul>(this);
    for (TPetStage* each : FStages) {
        each->HintOnOver = Bind<&T::ProcessorTipOnOver>(this);
        each->HintOnOut = Bind<&T::ProcessorTipOnOut>(this);
    }
    FSoul->SetOpenLevel(ConfigValueOrNone(CONST_CONFIGVALUE::BasePetOpenZhuan).ToInt());
    FFormation->OnGetBox = Bind<&T::Command>(this);
    FFormation->OnShowSkills = [this](quint32 id) {
        if (const auto formation = FindRow<TSoulArray>(id)) Overlayers().ShowSoulFormation(formation, {});
    };
    FFormation->OnHideSkills = [this] { Overlayers().Hide(); };
    // The formation to raise is not passed along: the next window reads it from
    // Pet().AddSoulFormation when it mounts.
    FFormation->GotoAddSoul = [this] {
        ProcessorClose();
        Open<TProcessorWindowAddSoul>();
    };
    // Two thresholds for the formation tab: from the first it is visible, from the second it can
    // be chosen. Between them the player sees it with a hint about the level.
    FCanSeeLevel = Configured(PET_SoulVisibleLevel);
    FCanClickLevel = Configured(PET_SoulOpenLevel);
    skin.Clip(u"MC_Left"_s, FOrnaments[0]);
    skin.Clip(u"MC_Right"_s, FOrnaments[1]);
    skin.Button<&T::ProcessorClose>(u"BT_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"Btn_Help"_s).Get(), HELPTIPS_SummonPet);
}

void TProcessorPet::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // The opener must pass the page as a quint32. Without an argument FTabIndex is still 0; one
    // past the end, such as 7, falls back to 0 as well.
    if (arguments.BytesAvailable()) FTabIndex = arguments.Read<quint32>();
    if (FTabIndex >= STAGE_Count) FTabIndex = 0;
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_SummonPet);
    // Everything stays hidden until InfoCame has a record to show, so the pages of the last visit
    // do not flash up.
    for (TPetStage* stage : FStages) stage->SetVisible(false);
}

void TProcessorPet::AskServer() {
    FQuestions.Ask(PetInfo, {}, [this](const TPetRecord& record) { InfoCame(record); });
}

void TProcessorPet::Unmount() {
    // The tab bar exists only after SkinDispatch has run.
    if (FTab) FTab->Reset();
    // Otherwise the next opening without an argument would start on the page left last.
    FTabIndex = 0;
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(STEP_Left);
}

void TProcessorPet::InfoCame(const TPetRecord& record) {
    // Assigns only the TPetRecord part; whatever TPet holds beyond it keeps its value.
    static_cast<TPetRecord&>(Pet()) = record;
    // The record has to be stored before this test. The pages and the tab bar used below exist
    // only once the resources are loaded.
    if (!IsResourcesLoadCompleted()) return;
    for (const auto& ornament : FOrnaments) ornament->GoToAndPlay(1);
    // Sets the starting point for SoulTrained, so a soul already reached does not count as new
    // progress after opening.
    FSoulID = FlightTemp = Pet().SoulID;
    FLevel->SetBtDisable(true);
    FLevel->Update();
    FChangeBody->UpdateBox();
    FSoul->UpdateSoul();
    FFormation->UpdateUI();
    FSummon->UpdateBox();
    // A player of level 71 keeps the tab disabled, one of level 72 gets it.
    if (Level() >= LEVEL_Soul) FTab->SetTabEnabledByIndex(STAGE_Soul, true);
    FTab->SetTabIndex(qint32(FTabIndex)); // the levels count only when the player picks a tab
    ShowStage();
    if (Level() >= FCanSeeLevel) FTab->SetTabShowByIndex(STAGE_Formation);
    else FTab->SetTabHideByIndex(STAGE_Formation);
    // Comes last, when the page is filled and visible, because the guide points into this window.
    TutorialNextStep(STEP_Shown);
}

void TProcessorPet::ShowStage() {
    for (quint32 i = 0; i < STAGE_Count; ++i) FStages[i]->SetVisible(i == FTabIndex);
}

void TProcessorPet::ItemTabOnSwitch(qint32 index) {
    // Puts the bar back on the page still shown. FTabIndex must not have changed yet, since it is
    // the way back.
    if (index == STAGE_Formation && Level() < FCanClickLevel) return FTab->SwithTagManual(qint32(FTabIndex));
    FTabIndex = quint32(index);
    // These three pages are refreshed on entry too; the training and soul pages rely on the
    // updates made when answers arrive.
    if (index == STAGE_ChangeBody) FChangeBody->UpdateBox();
    if (index == STAGE_Formation) FFormation->UpdateUI();
    if (index == STAGE_Summon) FSummon->UpdateBox();
    ShowStage();
}

void TProcessorPet::TabOnOver(qint32 index, bool enabled) {
    // Only the disabled soul tab needs an explanation; FormationTabOnOver covers the formation
    // tab.
    if (enabled || index != STAGE_Soul) return;
    THint hint;
    hint.SetCaption(STRING_SoulLimit);
    ProcessorTipOnOver(hint);
}

void TProcessorPet::FormationTabOnOver() {
    if (Level() >= FCanClickLevel) return;
    ProcessorOnShowHtmlText(
        TUtilityString::Format(FORMAT_UnlockLevel, STRING_COMMON::GetLevelStrByLevelLineFeed(FCanClickLevel)));
}

// --- Training

void TProcessorPet::TrainPet(quint8 kind, quint16 count) {
    // The packet takes the count before the kind, the reverse of the parameters.
    FQuestions.Once(PetTrain, {count, kind}, [this](const TPetTrained& trained) { Trained(trained); })
        .Locks([this](bool waits) {
            // The character carries the waiting flag as well as the page. SetBtDisable gets false
            // while the answer is awaited and true afterwards, the same true that InfoCame passes.
            SLogicsCore->Character()->MaxTempValue = waits;
            FLevel->SetBtDisable(!waits);
        });
}

void TProcessorPet::Trained(const TPetTrained& trained) {
    TPet& pet = Pet();
    // The exchange stores the new id and hands back the old one, so star is true only when this
    // training changed PetID.
    const bool star = std::exchange(pet.PetID, trained.PetID) != trained.PetID;
    pet.CurrentExp = trained.CurrentExp;
    pet.SmallCritCount = trained.SmallCritCount;
    pet.BigCritCount = trained.BigCritCount;
    pet.GainExp = trained.GainExp;
    // FloatingWord reads the pet, not the answer, so the fields above must be written first.
    // TrainTimes is not among them; it is used as the pet already holds it.
    if (const QString text = FloatingWord(); !text.isEmpty()) EffectGenerateText(text);
    FLevel->Update();
    if (Level() >= LEVEL_Soul) FSoul->UpdateSoul();
    // Gained experience alone is not announced; listeners hear only of a new PetID.
    if (star) SLobbyNews->Pet.Tell();
}

// Picks the text by TrainTimes and the two crit counts. A batch with 3 small and 1 big gives
// FORMAT_GoodRP with 3, 1 and the experience. An empty result means that nothing floats.
QString TProcessorPet::FloatingWord() const {
    const TPet& pet = Pet();
    const auto small = pet.SmallCritCount, big = pet.BigCritCount;
    const auto text = [](const QString& format, const auto&... values) {
        return TUtilityString::Format(format, values...);
    };
    if (pet.TrainTimes == 1) {
        if (small == 0 && big == 0) return text(FORMAT_NoCrit, pet.GainExp);
        if (small == 1 && big == 0) return text(FORMAT_OneSmallCrit, pet.GainExp);
        // One big crit has a fixed text without a number. Combinations a single training has no
        // text for, such as one small and one big, give an empty string.
        return small == 0 && big == 1 ? TUtilityString::GetText(PET_STRING_04) : QString();
    }
    // Only the batch sizes listed in TIMES have texts.
    if (std::ranges::find(TProcessorWindowPetLevel::TIMES, pet.TrainTimes) == std::end(TProcessorWindowPetLevel::TIMES))
        return {};
    // Both kinds together must be tested first, or the next line would take the case and leave out
    // the big ones.
    if (small && big) return text(FORMAT_GoodRP, small, big, pet.GainExp);
    if (small) return text(FORMAT_SeveralSmallCrit, small, pet.GainExp);
    if (big) return text(FORMAT_SeveralBigCrit, big, pet.GainExp);
    return text(FORMAT_NoRP, pet.GainExp);
}

void TProcessorPet::ProcessorTrainSoul(quint16 count) {
    // Nothing to train, so no request is sent and the buttons are not locked.
    if (count == 0) return;
    FQuestions.Once(PetTrainSoul, count, [this](const TSoulTrained& trained) { SoulTrained(trained); })
        .Locks([this](bool waits) {
            SLogicsCore->Character()->MaxTempValue = waits;
            FSoul->SetBtDisable(!waits);
        });
}

void TProcessorPet::SoulTrained(const TSoulTrained& trained) {
    constexpr quint32 SOULS = TProcessorWindowTrainPetSoul::SOULS, SERIES = TProcessorWindowTrainPetSoul::SERIES;
    TPet& pet = Pet();
    pet.SoulID = trained.SoulID;
    pet.CurrentSoulExp = trained.CurrentSoulExp;
    pet.SmallCritCount = trained.SmallCritCount;
    pet.BigCritCount = trained.BigCritCount;
    pet.GainExp = trained.GainExp;
    // Names the monster of the soul just left, so FSoulID may be overwritten only after the
    // lookup.
    if (FSoulID != pet.SoulID) {
        if (const auto before = MonsterOf(FSoulID))
            EffectGenerateText(TUtilityString::Format(PETSOUL_FORMAT_02, before->Name));
        FSoulID = pet.SoulID;
    }
    // Whole series above SOULS, by integer division; the subtraction is unsigned, so SoulID must
    // not lie below SOULS. An id in series 4 gives 4 here and 3 as the series before; series 1
    // wraps round to CAPACITY_Series.
    const quint32 series = (pet.SoulID - SOULS) / SERIES;
    const quint32 before = series <= 1 ? TProcessorWindowTrainPetSoul::CAPACITY_Series : series - 1;
    // After a big crit the text names the monster of the previous series, whose id is computed and
    // looked up directly. Otherwise it is the current soul's monster, by way of MonsterOf.
    const auto monster = pet.BigCritCount ? FindRow<TPetMonster>(SOULS + before * SERIES) : MonsterOf(pet.SoulID);
    if (const QString text = monster ? SoulFloatingWord(*monster) : QString(); !text.isEmpty())
        EffectGenerateText(text);
    // A soul above the mark is progress, and so is a lower one in series 1, where the cycle starts
    // over. The mark moves along each time, also downwards, so the same soul does not set the flag
    // twice.
    if (pet.SoulID > FlightTemp || (series == 1 && pet.SoulID < FlightTemp)) {
        FlightTemp = pet.SoulID;
        FSoul->LighBoo = true;
    }
    FSoul->UpdateSoul();
}

QString TProcessorPet::SoulFloatingWord(const TPetMonster& monster) const {
    const TPet& pet = Pet();
    const auto small = pet.SmallCritCount, big = pet.BigCritCount;
    const auto text = [](quint32 format, const auto&... values) {
        // The keys must follow each other without gaps: text(4, ...) uses PETSOUL_FORMAT_01 + 3.
        return TUtilityString::Format(PETSOUL_FORMAT_01 + format - 1, values...);
    };
    if (pet.TrainTimes == 1) {
        if (small == 0 && big == 0) return text(1, monster.Name, pet.GainExp);
        if (small == 1 && big == 0) return text(3, small, monster.Name, pet.GainExp);
        return small == 0 && big == 1 ? text(4, big, monster.Name) : QString();
    }
    if (small && big) return text(5, small, big, pet.GainExp);
    if (small) return text(6, small, pet.GainExp);
    if (big) return text(7, big, pet.GainExp);
    // Reached by a batch without crits. This text has named places instead of numbered ones, so
    // they are filled in by hand on a copy.
    return QString(FORMAT_UpgradeSuccess)
        .replace(u"%name%"_s, monster.Name)
        .replace(u"%exp%"_s, QString::number(pet.GainExp));
}

// --- Looks and forms

void TProcessorPet::ChangePet(quint32 image) {
    // The image is captured because the answer brings no value, and the pet changes only once the
    // server has agreed.
    FQuestions.Ask(PetChange, image, [this, image] {
        Pet().PetModelID = image;
        EffectGenerateText(TUtilityString::GetText(PET_STRING_09));
        FLevel->Update();
        FChangeBody->UpdateBox();
        FSummon->UpdateBox();
        SLobbyNews->Pet.Tell();
    });
}

void TProcessorPet::Relax() {
    // The wanted state is fixed before asking, so the pet takes exactly what was requested, even
    // if RelexBoo changes while waiting.
    const bool rests = !Pet().RelexBoo;
    FQuestions
        .Ask(PetRest, rests,
             [this, rests] {
                 Pet().RelexBoo = rests;
                 FLevel->Update();
                 SLobbyNews->Pet.Tell();
                 EffectGenerateText(TUtilityString::GetText(rests ? PET_STRING_10 : PET_STRING_11));
             })
        .Locks([this](bool waits) { FLevel->SetBtDisable(!waits); });
}

void TProcessorPet::UnLuck() {
    FQuestions
        .Ask(PetUnlock, {},
             [this](quint32 pet) {
                 Pet().PetID = pet;
                 // The answer carries only the new PetID, so the experience is set back here.
                 Pet().CurrentExp = 0;
                 if (const auto level = FindRow<TBasePet>(pet)) EffectGenerateText(FORMAT_Evolved.Arg(level->Name));
                 FLevel->Update();
                 FChangeBody->UpdateBox();
                 FSoul->UpdateSoul();
                 SLobbyNews->Pet.Tell();
             })
        .Locks([this](bool waits) { FLevel->SetBtDisable(!waits); });
}

void TProcessorPet::Summon(quint32 image) {
    const auto look = FindRow<TPetImage>(image);
    Ask(FORMAT_AskSummon.Arg(look->Name, look->LockDesc), [this, image] {
        // Sent only from the agreement to the question. The look is added to the unlocked ones but
        // not put on; PetModelID changes only through ChangePet or a new record.
        FQuestions.Once(PetItemUnlock, image, [this, image] {
            Pet().UnlockedImages += image;
            EffectGenerateText(STRING_SummonOk);
            FChangeBody->UpdateBox();
            FSummon->UpdateBox();
        });
    });
}

// --- Soul formations. One command at a time.

void TProcessorPet::Command(quint32 command, quint32 formation) {
    FQuestions.Once(PetFormation, {command, {formation}}, [this](const TFormationAnswer& answer) {
        // These texts are reached by a ConsumeFrameCopy key, unlike the ready strings used
        // elsewhere in this window.
        const auto tell = [this](quint32 text) { EffectGenerateText(ConsumeFrameCopy(text).DescribeString()); };
        TPet& pet = Pet();
        switch (answer.Type) {
        case TPetCommand::REQ_OF_ACTIVE:
            pet.ActiveSoulFormation(answer.Formation);
            tell(STRING_SOULFORMATION::STRING_001);
            break;
        case TPetCommand::REQ_OF_OPEN:
            pet.OpenSoulFormation(answer.Formation);
            tell(STRING_SOULFORMATION::STRING_003);
            break;
        case TPetCommand::REQ_OF_CANCEL:
            // Cancelling clears the formation in use first, then goes through ActiveSoulFormation
            // as activating does. It floats no text.
            pet.CurSoulFormationID = 0;
            pet.ActiveSoulFormation(answer.Formation);
            break;
        }
        FFormation->UpdateUI();
    });
}
