/*
 * Draws the pages of the pet's window and passes on what the player wants. The pages share one
 * pet, fetched through TPetStage::Pet(), and look up table rows by the ids it holds. Construct has
 * to run before a page is updated, since it creates the figures, lists and buttons that the update
 * methods fill. Requests leave through callbacks, with at most a count or a formation noted in the
 * pet first, and a page shows their result when it is updated again.
 */
#include "Processors/Game/Lobby/Heroes/Pet/TPetStages.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Processors/Game/Windows/TUIPurchase.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_PET.h"

using namespace CONST_CONFIGVALUE;
using namespace STRING_PET;

namespace {
template <class... Args> QString Format(const QString& pattern, const Args&... args) {
    return TUtilityString::Format(pattern, args...);
}
qint32 Price(quint32 kind) { return ConfigValueOrNone(PET_TrainPrices)[qint32(kind)].ToInt(); }
// How often it can be trained before it evolves. Luck makes it faster.
qint32 TrainingsLeft(const TPet& pet, quint8 kind) {
    // Here known is the experience not yet used up. With 30 known, 100 needed and 20 for each
    // training, 4 are needed and 10 is left over; if the next level needs 50, 2 more make 6 in
    // all.
    qint32 times = 0, known = pet.CurrentExp;
    for (auto level = FindRow<TBasePet>(pet.PetID); level; level = FindRow<TBasePet>(level->NextId)) {
        // At least 1, because the next step divides by it.
        const qint32 each = std::max(1, kind == TPetTrainRequest::KIND_Gold ? level->GoldExp : level->NormalExp);
        // Adding each - 1 rounds up. Experience beyond the need counts as 0 trainings, and the
        // surplus is carried to the next level.
        const qint32 more = std::max(0, (level->NeedExp - known + each - 1) / each);
        times += more;
        known += more * each - level->NeedExp;
        // The level that can evolve is counted itself, but none after it; once its experience is
        // full it adds 0.
        if (level->CanRevive) break;
    }
    return times;
}
// It stops when the pet can't learn more, or when the money is gone.
QString AtMost(qint32 times, qint32 price) {
    return (times > 1 ? QString(STRING_UpTo) : QString()) + QString::number(times * price);
}
QString Gain(const TPetMonsterExp& step) {
    return Format(FORMAT_SoulGain, STRING_COMMON::GetBaseAttributeNameByType(qint32(step.AddType)), step.AddValues);
}
} // namespace

// The character and its pet must exist before a page is used. This is the shared pet itself, so
// what a page writes stays there for others to read.
TPet& TPetStage::Pet() { return *SLogicsCore->Character()->Pet(); }

void TPetStage::TellOf(const QString& name, const QString& description) const {
    THint hint;
    hint.SetCaption(name + u"%n"_s + description);
    HintOnOver(hint);
}

// --- Level

void TProcessorWindowPetLevel::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowPetLevel;
    TPetStage::Construct(window, clip);
    FFigure = Create<TUIHero>(this);
    TimelineClip* place = In().Clip(u"MC_Figure"_s);
    place->AddChild(FFigure);
    place->On<&T::FigureOnOver>(Pointer::RollOver, this);
    place->On<&T::FigureOnOut>(Pointer::RollOut, this);
    In().Button<&T::ButtonOnSilver>(u"BTN_Silver"_s, FButtons[0]);
    In().Button<&T::ButtonOnGold>(u"BTN_Gold"_s, FButtons[1]);
    In().Button<&T::ButtonOnRelax>(u"BTN_Relax"_s, FButtons[2]);
    In().Button<&T::ButtonOnUnLuck>(u"BTN_UnLuck"_s, FButtons[3]);
    // Not kept in FButtons, so SetBtDisable doesn't reach it and the count can still be changed
    // while the others are off.
    In().Button<&T::ButtonOnTimes>(u"BTN_Times"_s);
}

void TProcessorWindowPetLevel::Update() {
    const TPet& pet = Pet();
    FFigure->SetModel(pet.PetModelID);
    const auto look = FindRow<TPetImage>(pet.PetModelID);
    const auto level = FindRow<TBasePet>(pet.PetID);
    Show(u"TF_Name"_s, look ? look->Name : QString());
    FButtons[2].SetCaption(pet.RelexBoo ? STRING_Used : STRING_UnUse);
    // Without a row for the level, everything below stays as it was last drawn.
    if (!level) return;
    const auto values = [](const TBasePet& at) {
        return Format(FORMAT_Values, at.Power, at.Agile, at.Intelligence, at.Life);
    };
    Show(u"TF_Level"_s, level->Name + u" · "_s + Format(FORMAT_Form, level->ReviceCount + 1, level->Star));
    Show(u"TF_Values"_s, Format(FORMAT_Gives, values(*level)));
    const auto next = FindRow<TBasePet>(level->NextId);
    const bool evolves = level->CanRevive && next && pet.CurrentExp >= level->NeedExp;
    Show(u"TF_Next"_s, evolves ? QString(STRING_Evolves) : next ? Format(FORMAT_NextStar, values(*next)) : STRING_Top);
    ShowGauge(u"MC_Exp"_s, pet.CurrentExp, level->NeedExp);
    const qint32 times = TIMES[FTimes];
    // With 6 trainings left and 50 chosen, the price is that of 6. The lower bound of 1 shows a
    // single price when none is left, as when the pet is ready to evolve.
    const auto price = [&](quint8 kind) { return AtMost(std::clamp(TrainingsLeft(pet, kind), 1, times), Price(kind)); };
    FButtons[0].SetCaption(Format(FORMAT_TrainSilver, times, price(TPetTrainRequest::KIND_Silver)));
    FButtons[1].SetCaption(Format(FORMAT_TrainGold, times, price(TPetTrainRequest::KIND_Gold)));
    FButtons[3]->SetVisible(evolves);
}

void TProcessorWindowPetLevel::FigureOnOver() {
    if (const auto look = FindRow<TPetImage>(Pet().PetModelID)) TellOf(look->Name, look->Desc);
}

// True switches the buttons on and false switches them off, whatever the name suggests.
void TProcessorWindowPetLevel::SetBtDisable(bool enabled) {
    for (TUIButton& button : FButtons) button.SetEnabled(enabled);
}

void TProcessorWindowPetLevel::ButtonOnTimes() {
    FTimes = (FTimes + 1) % std::size(TIMES);
    Update();
}

void TProcessorWindowPetLevel::ButtonOnTrain(quint8 kind) {
    const quint16 times = TIMES[FTimes];
    // Holds the count by value, since ButtonOnTimes may pick another before the player has agreed.
    const auto train = [this, kind, times] {
        Pet().TrainTimes = times;
        TrainPet(kind, times);
    };
    const bool gold = kind == TPetTrainRequest::KIND_Gold;
    const qint32 left = TrainingsLeft(Pet(), kind), price = std::max(1, Price(kind));
    const TCharacter& character = *SLogicsCore->Character();
    const qint64 money = gold ? character.CreditGold() : qint64(character.CreditSilverCoin.Whole());
    // Silver is spent without a question for a single training, or when it doesn't cover even one.
    // Gold goes on to OnPay even then. Past this test left is at least 1, which keeps the bounds
    // of the clamp below in order.
    if (left == 0 || (!gold && (times == 1 || money < price))) return train(); // takes little, or nothing
    // With 350 money, a price of 10, 60 trainings left and 50 chosen this is 35. It only sets the
    // amount shown and the cost of the purchase; the request still carries all 50.
    const auto most = qint32(std::clamp<qint64>(money / price, 1, std::min<qint32>(left, times)));
    if (!gold) return OnAsk(Format(FORMAT_SureTrainSilver, times, most * price, money), train);
    TPurchase purchase{.Cost = most * price};
    purchase.Text = Format(FORMAT_SureTrain, times, AtMost(most, price));
    OnPay(purchase, train);
}

// --- Looks

void TProcessorWindowChangeBody::Construct(TUIComponent* window, DisplayContainer* clip) {
    TPetStage::Construct(window, clip);
    // The rows are counted from the artwork, so they must be numbered from 0 without a gap.
    for (int i = 0; In().Has(u"MC_Row_%1"_s.arg(i)); ++i) {
        FFigures.push_back(Create<TUIHero>(this));
        In().Clip(u"MC_Row_%1/MC_Figure"_s.arg(i))->AddChild(FFigures.back());
    }
    FList = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
}

QList<TProcessorWindowChangeBody::TLook> TProcessorWindowChangeBody::Looks() const {
    QList<TLook> looks;
    const auto level = FindRow<TBasePet>(Pet().PetID);
    for (TPetImage* image : AllRows<TPetImage>())
        looks += {image, Pet().UnlockedImages.contains(image->Identifier()) ||
                             (level && level->ImagesVect.contains(image->Identifier()))};
    return looks;
}

void TProcessorWindowChangeBody::Button(const TUIList::Row& row, const TLook& look) {
    const quint32 image = look.Image->Identifier();
    // A locked look of level 0 can be summoned, so its button stays usable; other locked looks get
    // a disabled one.
    if (!look.Open && look.Image->Level == 0)
        return row.Button(
            u"BTN_Choose"_s, true, [this, image] { OnSummon(image); }, STRING_Summon);
    const bool chosen = image == Pet().PetModelID;
    row.Button(
        u"BTN_Choose"_s, look.Open && !chosen, [this, image] { OnChoose(image); },
        chosen ? STRING_Chosen : STRING_Choose);
}

void TProcessorWindowChangeBody::UpdateBox() {
    FList->Show(Looks(), [this](const TUIList::Row& row, qsizetype index, const TLook& look) {
        // With four rows, look 5 goes to figure 1. This fits as long as a page holds as many looks
        // as there are rows.
        FFigures[size_t(index) % FFigures.size()]->SetModel(look.Image->Identifier());
        row.Show(u"TF_Name"_s, look.Image->Name);
        row.Show(u"TF_Desc"_s, look.Open || look.Image->LockDesc.isEmpty() ? look.Image->Desc : look.Image->LockDesc);
        Button(row, look);
    });
}

// The inherited UpdateBox reaches this through the virtual call. Here only the pet's own unlocked
// images make a look open, not those that its level brings.
QList<TProcessorWindowChangeBody::TLook> TProcessorWindowSummonPet::Looks() const {
    QList<TLook> looks;
    for (TPetImage* image : AllRows<TPetImage>())
        if (image->Level == 0) looks += {image, Pet().UnlockedImages.contains(image->Identifier())};
    return looks;
}

// --- Soul

void TProcessorWindowTrainPetSoul::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowTrainPetSoul;
    TPetStage::Construct(window, clip);
    for (size_t i = 0; i < std::size(TIMES); ++i) {
        In().Button<&T::ButtonOnTrain>(u"BTN_Train_%1"_s.arg(i), FButtons[i]);
        FButtons[i].SetCaption(
            Format(FORMAT_TrainSoul, TIMES[i], AtMost(TIMES[i], ConfigValueOrNone(PET_SoulPrice).ToInt())));
    }
    for (quint32 i = 0; i < CAPACITY_Series; ++i) {
        TimelineClip* series = In().Clip(u"MC_Series_%1"_s.arg(i));
        series->On<&T::SeriesOnOver>(Pointer::RollOver, this);
        series->On<&T::SeriesOnOut>(Pointer::RollOut, this);
    }
}

void TProcessorWindowTrainPetSoul::UpdateSoul() {
    const TPet& pet = Pet();
    const auto step = FindRow<TPetMonsterExp>(pet.SoulID);
    const quint32 present = (pet.SoulID - SOULS) / SERIES;
    for (quint32 i = 0; i < CAPACITY_Series; ++i) {
        const Skin series = In().In(u"MC_Series_"_s, int(i));
        const auto monster = FindRow<TPetMonster>(SOULS + (i + 1) * SERIES);
        // It goes from one series to the next, and after the last one to a higher step of the first.
        const quint32 reached = pet.SoulID % SERIES - (i + 1 <= present ? 0 : 1);
        series.Text(u"TF_Name"_s)->SetText(monster ? monster->Name : QString());
        series.Text(u"TF_Level"_s)->SetText(reached ? Format(FORMAT_SoulStep, reached) : QString());
        In().Clip(u"MC_Series_%1"_s.arg(i))->SetAlpha(reached ? 1 : 0.45);
    }
    // The flag is cleared even when the range test fails, so it lights up one series at most once.
    // The range keeps present - 1 a valid clip number.
    if (std::exchange(LighBoo, false) && present >= 1 && present <= CAPACITY_Series) {
        FGlow.Stop();
        FGlow.SetParameters(In().Clip(u"MC_Series_%1"_s.arg(present - 1)), 0xF2C94D, 1);
        FGlow.Run();
    }
    if (!step) return;
    const auto monster = FindRow<TPetMonster>(quint32(step->MonsterId));
    Show(u"TF_Soul"_s, monster ? Format(FORMAT_Soul, monster->Name, step->MonsterLevel) : QString());
    Show(u"TF_Gain"_s, Gain(*step));
    ShowGauge(u"MC_Exp"_s, pet.CurrentSoulExp, step->NeedExp);
    const auto level = FindRow<TBasePet>(pet.PetID);
    const bool can = level && level->ReviceCount >= FOpenLevel;
    SetBtDisable(can);
    Show(u"TF_Note"_s, can ? STRING_SoulNote : STRING_SoulForm);
}

void TProcessorWindowTrainPetSoul::SetBtDisable(bool enabled) {
    for (TUIButton& button : FButtons) button.SetEnabled(enabled);
}

void TProcessorWindowTrainPetSoul::ButtonOnTrain(const Event& event) {
    // A button's place in FButtons is also its place in TIMES. The search has to succeed, which
    // holds as long as only these buttons call this handler.
    const auto button =
        std::ranges::find(FButtons, event.CurrentTarget, [](const TUIButton& each) { return each.Get(); });
    const quint16 times = TIMES[button - FButtons];
    Pet().TrainTimes = times;
    OnClickTrainSoul(times);
}

void TProcessorWindowTrainPetSoul::SeriesOnOver(const Event& event) {
    for (quint32 i = 0; i < CAPACITY_Series; ++i) {
        if (In().Clip(u"MC_Series_%1"_s.arg(i)) != event.CurrentTarget) continue;
        const auto monster = FindRow<TPetMonster>(SOULS + (i + 1) * SERIES);
        if (monster) TellOf(monster->Name, monster->EffectName);
    }
}

// --- Formations

void TProcessorWindowSoulFormation::Construct(TUIComponent* window, DisplayContainer* clip) {
    TPetStage::Construct(window, clip);
    FList = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    for (int i = 0; In().Has(u"MC_Row_%1"_s.arg(i)); ++i) {
        TimelineClip* icon = In().Clip(u"MC_Row_%1/MC_Icon"_s.arg(i));
        icon->On<&TProcessorWindowSoulFormation::IconOnOver>(Pointer::RollOver, this);
        icon->On<&TProcessorWindowSoulFormation::IconOnOut>(Pointer::RollOut, this);
        FShown.push_back(0);
    }
}

void TProcessorWindowSoulFormation::IconOnOver(const Event& event) {
    for (size_t i = 0; i < FShown.size(); ++i)
        if (In().Clip(u"MC_Row_%1/MC_Icon"_s.arg(i)) == event.CurrentTarget) OnShowSkills(FShown[i]);
}

void TProcessorWindowSoulFormation::UpdateUI() {
    // A copy, so the pet's own list stays whole. The rows below use the table entry without a
    // test, which is why formations lacking one are removed first.
    QList<TPetFormation> known = Pet().SoulFormations;
    known.removeIf([](const TPetFormation& formation) { return !FindRow<TSoulArray>(formation.Identify); });
    FList->Show(known, [this](const TUIList::Row& row, qsizetype index, const TPetFormation& formation) {
        // Notes which formation the row now shows, because IconOnOver learns only which icon was
        // touched.
        const quint32 id = FShown[size_t(index) % FShown.size()] = formation.Identify;
        const auto level = FindRow<TSoulArray>(id);
        const bool active = id == Pet().CurSoulFormationID;
        row.Clip(u"MC_Icon"_s)->GoToAndStop(std::max(1, level->resource));
        row.Show(u"TF_Name"_s, level->name);
        row.Show(u"TF_Level"_s, formation.Opened ? level->levelDescription : level->OpenCondition());
        row.Show(u"TF_Skill"_s, level->skillName);
        // The command is fixed when the row is drawn, so the page has to be updated after a
        // change, or the button would send the old one.
        const quint32 command = !formation.Opened ? TPetCommand::REQ_OF_OPEN
                                : active          ? TPetCommand::REQ_OF_CANCEL
                                                  : TPetCommand::REQ_OF_ACTIVE;
        row.Button(
            u"BTN_Active"_s, true, [this, command, id] { OnGetBox(command, id); },
            !formation.Opened ? STRING_Open
            : active          ? STRING_Cancel
                              : STRING_Activate);
        row.Button(
            u"BTN_Raise"_s, formation.Opened,
            [this, id] {
                // GotoAddSoul takes no argument, so the formation is handed over through the pet
                // and must be written before the call.
                Pet().AddSoulFormation = id;
                GotoAddSoul();
            },
            STRING_Raise);
    });
}
