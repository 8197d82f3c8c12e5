/*
 * Keeps a player's pet and answers the requests about it: training, soul training, formations,
 * images and the shop for stones. The handlers fetch one shared state through Pet(), check the
 * request, take the price and only then change the pet. Both training loops reckon on a copy and
 * settle with one payment at the end. What the pet has reached flows back to the heroes through
 * the callback given to Player::Strengthen, so a change that it reads is followed by WorkOut.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Heroes/Pet/PetPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/GiftGold.h"
#include "devserver/Pets.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
// A soul's number is SOULS + series * 1000 + step: 18003002 is step 2 of series 3. NextSoul and
// the bonuses in AnswersPet take it apart again, so they depend on this layout.
constexpr quint32 ARTICLE_Summon = 14100301, SOULS = 18300000, SERIES = 6, LEVEL_Soul = 72;
constexpr quint32 SMALL = 10, BIG = 2;                   // of a hundred trainings are lucky
constexpr quint32 FORMATIONS[] = {1, 21, 41}, SEALS = 4; // their first rows, and how many each has

// The player's pet, with his formations.
struct TMyPet : TPetRecord {
    explicit TMyPet(Player& player) {
        PetID = 18000001;
        PetModelID = player.Pet.ModelID;
        RelexBoo = player.Pet.Rests;
        // Series 1, step 1.
        SoulID = SOULS + 1001;
        for (const quint32 first : FORMATIONS) SoulFormations += TPetFormation{first, 0, false};
        if (IsVeteran(player)) AddSoul.StoneCount = 20;
        NewDay();
        AddSoul.DayItem = {ARTICLE_Summon, 1, 15};
        AddSoul.Items = {{14100001, 1, 5}, {14100111, 2, 8}, {14100121, 3, 8}, {14100202, 1, 12}, {14200201, 1, 40}};
    }
    // The lists are replaced as a whole, so what was left of a limit isn't carried over. Raise
    // finds its grade by position: the five entries must stay in the order of REQ_TYPE_1 to
    // REQ_TYPE_5 and of its PAID array.
    void NewDay() {
        AddSoul.GradeInfo = {{5'000, 10, 20}, {20, 5, 60}, {50, 5, 180}, {30, 99, 30}, {100, 99, 110}};
        AddSoul.DayItemLimit = 1;
    }
    void Fields(FieldVisitor& v) {
        TPetRecord::Fields(v);
        v("AddSoul", AddSoul);
        for (TPetFormation& formation : SoulFormations) { // they were numbered without a gap once
            // If the table lacks a formation's number 6, its row is 5, which is seal 1 of block 1,
            // and it becomes 21 + 1 = 22. A number that the table has is left alone, so renumbered
            // ones aren't moved twice. A 0 wraps round to a huge row and is skipped by the second
            // test.
            const quint32 before = formation.Identify, row = before - 1;
            if (TableCells(u"SoulArray"_s).contains(before) || row / SEALS >= std::size(FORMATIONS)) continue;
            formation.Identify = FORMATIONS[row / SEALS] + row % SEALS;
            // The formation in use is known by its number, too, and has to move along, or it would
            // point at a row that is gone.
            if (CurSoulFormationID == before) CurSoulFormationID = formation.Identify;
        }
    }
    TPetAddSoul AddSoul;
};
TMyPet& Pet(Player& player) { // a veteran's has evolved
    auto& pet = player.State<TMyPet>(u"Pet"_s);
    // This is looked at on each access, so a veteran who reaches the level later gets it then. The
    // maximum keeps a pet that is already further on from being set back.
    if (player.Level() >= LEVEL_Soul && IsVeteran(player)) pet.PetID = std::max(pet.PetID, 18000005u);
    return pet;
}

TCells Row(const QString& table, quint32 row) { return TableCells(table)[row]; }

// What a training brings: a small stroke of luck doubles it, a big one gives the most.
qint32 Train(qint32 each, qint32 most, auto& small, auto& big) {
    // Rolls of 0 and 1 are big and 2 to 9 small, so 8 of a hundred are small, not 10. Each counter
    // stops at 250; with the big one full, a 0 or 1 counts as small instead.
    const quint32 luck = Random::Source().bounded(100u);
    const bool isBig = luck < BIG && big < 250, isSmall = !isBig && luck < SMALL && small < 250;
    big += isBig;
    small += isSmall;
    // The maximum matters to TrainSoul, which passes the whole need as the most: with a need of 6,
    // great luck still brings the usual 10.
    return isBig ? std::max(each, most) : isSmall ? 2 * each : each;
}

// It trains until it can't learn more before it evolves, or the money is gone; what is left over costs nothing.
TPetTrained TrainPet(Player& player, const TPetTrainRequest& request) {
    // The loop changes only the copy in the answer. The pet itself gets the result after the
    // payment, so a refusal on the way leaves it as it was.
    TMyPet& pet = Pet(player);
    const bool gold = request.Kind == TPetTrainRequest::KIND_Gold;
    TPetTrained trained{.PetID = pet.PetID, .CurrentExp = pet.CurrentExp};
    const quint32 money = gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin;
    const quint32 price = Config(PET_TrainPrices)[qint32(gold)].ToUInt();
    const quint32 most = TimesFor(player, money, price, request.Times);
    quint32 times = 0;
    for (auto row = Row(u"BasePet"_s, pet.PetID); times < most; ++times) {
        const qint32 need = row[u"NeedExp"_s].toInt();
        // On such a row training doesn't lead on by itself: either the player must evolve the pet
        // through PetUnlock, or there is no next row.
        const bool stays = row[u"CanRevive"_s] == u"1" || row[u"NextId"_s] == u"0";
        // This comes before the training is counted, so one that could bring nothing isn't paid
        // for.
        if (stays && trained.CurrentExp >= need) break;
        const qint32 each = row[gold ? u"GoldExp"_s : u"NormalExp"_s].toInt();
        const qint32 gained = Train(each, 10 * each, trained.SmallCritCount, trained.BigCritCount);
        trained.GainExp += gained;
        trained.CurrentExp += gained;
        // On a row where the pet stays, the experience may end above the need. Elsewhere the
        // surplus moves on: with 95 of 100 and a gain of 20, the pet enters the next row with 15.
        // One training passes one row at most.
        if (stays || trained.CurrentExp < need) continue;
        trained.CurrentExp -= need;
        trained.PetID = row[u"NextId"_s].toUInt();
        row = Row(u"BasePet"_s, trained.PetID);
    }
    const bool evolves = Row(u"BasePet"_s, pet.PetID)[u"CanRevive"_s] == u"1";
    // No training took place, so the pet's own row still tells which of the two reasons applies.
    if (times == 0) throw Refusal{evolves ? Refusal::MustEvolve : Refusal::Highest};
    // Only the trainings done are paid, which may be fewer than the player asked for.
    player.Pay(money, times * price);
    pet.PetID = trained.PetID;
    pet.CurrentExp = trained.CurrentExp;
    player.WorkOut();
    return trained;
}

// From each series to the next, and from the last one to a higher step of the first.
quint32 NextSoul(quint32 soul) {
    // 18003002 leads to 18004002, and 18006002 to 18006002 - 5000 + 1 = 18001003. A result of 0
    // means that the table goes no further, which TrainSoul takes as the end.
    const quint32 next = (soul - SOULS) / 1000 < SERIES ? soul + 1000 : soul - (SERIES - 1) * 1000 + 1;
    return TableCells(u"PetMonsterExp"_s).contains(next) ? next : 0;
}

// Works like TrainPet, but no step has to be unlocked by hand: only the end of the table stops it.
TSoulTrained TrainSoul(Player& player, quint16 wanted) {
    TMyPet& pet = Pet(player);
    if (player.Level() < LEVEL_Soul) throw Refusal{Refusal::LevelTooLow};
    TSoulTrained trained{.SoulID = pet.SoulID, .CurrentSoulExp = pet.CurrentSoulExp};
    const quint32 price = Config(PET_SoulPrice).ToUInt();
    const quint32 most = TimesFor(player, BASEINFOINDEX_Soul, price, wanted);
    quint32 times = 0;
    for (; times < most; ++times) {
        // The soul may have changed in the last round, so its need and its successor are looked up
        // anew.
        const qint32 need = Row(u"PetMonsterExp"_s, trained.SoulID)[u"NeedExp"_s].toInt();
        const quint32 next = NextSoul(trained.SoulID);
        if (!next && trained.CurrentSoulExp >= need) break;
        // Great luck brings the whole need of the step, so it completes the step whatever was
        // there before.
        const qint32 gained = Train(10, need, trained.SmallCritCount, trained.BigCritCount);
        trained.GainExp += gained;
        trained.CurrentSoulExp += gained;
        if (!next || trained.CurrentSoulExp < need) continue;
        trained.CurrentSoulExp -= need;
        trained.SoulID = next;
    }
    if (times == 0) throw Refusal{Refusal::Highest};
    player.Pay(BASEINFOINDEX_Soul, times * price);
    pet.SoulID = trained.SoulID;
    pet.CurrentSoulExp = trained.CurrentSoulExp;
    player.WorkOut();
    return trained;
}

TFormationAnswer Command(Player& player, const TPetCommand& command) {
    TMyPet& pet = Pet(player);
    // An empty list gives 0, which is no formation's number, and is refused below. The command
    // that puts the formation away must name one of the player's formations, too.
    const quint32 id = command.Values.value(0);
    const auto formation = std::ranges::find(pet.SoulFormations, id, &TPetFormation::Identify);
    if (formation == pet.SoulFormations.end()) throw Refusal{Refusal::Failed};
    switch (command.Type) {
    case TPetCommand::REQ_OF_OPEN: {
        // The condition is a list whose first number is its kind. Kind 1 is a least level: [1, 80]
        // refuses a player of level 79.
        const Value condition = Value::FromJsonOrNone(Row(u"SoulArray"_s, id)[u"condition"_s]);
        if (condition[0].ToInt() == 1 && player.Level() < condition[1].ToUInt()) throw Refusal{Refusal::LevelTooLow};
        formation->Opened = true;
        return {command.Type, 1, id};
    }
    case TPetCommand::REQ_OF_ACTIVE:
        if (!formation->Opened) throw Refusal{Refusal::Failed};
        pet.CurSoulFormationID = id;
        player.WorkOut();
        return {command.Type, 1, id};
    default:
        // 0 stands for no formation in use.
        pet.CurSoulFormationID = 0;
        player.WorkOut();
        return {command.Type, 1, 0};
    }
}

// --- The formations' experience, and the shop for its stones

TAddSoulAnswer Raise(Player& player, TMyPet& pet, const TPetCommand& command) {
    constexpr quint32 PAID[] = {BASEINFOINDEX_SilverCoin, BASEINFOINDEX_Gold, BASEINFOINDEX_Gold, BASEINFOINDEX_Soul,
                                BASEINFOINDEX_Soul};
    // AddSoulDo lets only the types up to REQ_TYPE_5 come here, which keeps the position within
    // PAID and GradeInfo.
    const quint32 at = command.Type - TPetCommand::REQ_TYPE_1, id = command.Values.value(0);
    const auto formation = std::ranges::find(pet.SoulFormations, id, &TPetFormation::Identify);
    if (formation == pet.SoulFormations.end() || !formation->Opened) throw Refusal{Refusal::Failed};
    TPetAddSoul::TGrade& grade = pet.AddSoul.GradeInfo[at];
    if (grade.LimitCount <= 0) throw Refusal{Refusal::NoMoreToday};
    const qint32 need = Row(u"SoulArray"_s, id)[u"needExp"_s].toInt();
    // A formation rises by moving to the row with the next number. Where that row is missing it is
    // at its end, and this must be known before the player pays.
    if (!TableCells(u"SoulArray"_s).contains(id + 1)) throw Refusal{Refusal::Highest};
    if (PAID[at] == BASEINFOINDEX_Gold) PayWithGifts(player, grade.Price);
    else player.Pay(PAID[at], grade.Price);
    --grade.LimitCount;
    formation->CurExp += grade.Level;
    // One stone for the first grade, up to five for the fifth.
    pet.AddSoul.StoneCount += at + 1;
    if (formation->CurExp >= need) {
        formation->CurExp -= need;
        // The formation in use is compared by its old number and moves with it; otherwise the
        // player would fall back to none of his own formations.
        if (pet.CurSoulFormationID == id) ++pet.CurSoulFormationID;
        ++formation->Identify;
        player.WorkOut();
    }
    return {command.Type, 4, id, formation->Identify, quint32(formation->CurExp), 0, pet.AddSoul.StoneCount};
}

TAddSoulAnswer Swap(Player& player, TMyPet& pet, const TPetCommand& command) {
    const bool day = command.Type == TPetCommand::REQ_TYPE_7;
    const quint32 place = command.Values.value(0);
    // Places count from 1, hence the - 1 below. The offer of the day has no place, so the number
    // isn't checked for it.
    if (!day && (place == 0 || place > pet.AddSoul.Items.size())) throw Refusal{Refusal::Failed};
    const TPetAddSoul::TOffer offer = day ? pet.AddSoul.DayItem : pet.AddSoul.Items[place - 1];
    if (day && pet.AddSoul.DayItemLimit <= 0) throw Refusal{Refusal::NoMoreToday};
    // Has to come before the subtraction, which would otherwise take the count below 0.
    if (pet.AddSoul.StoneCount < offer.Price) throw Refusal{Refusal::NoItems};
    pet.AddSoul.StoneCount -= offer.Price;
    if (day) --pet.AddSoul.DayItemLimit;
    player.Give(offer.Item, offer.Quantity);
    return {command.Type, 1, 0, 0, 0, place, pet.AddSoul.StoneCount};
}

// What the pet has learnt, its heroes have, too.
void AddLevel(Player& player, Player::TValues& values) {
    using namespace CONST_COMMON;
    // Below the level that unlocks the pet, its row adds nothing to the heroes.
    if (player.Level() < Config(UNLOCK_Pet)[3].ToUInt()) return;
    const auto level = Row(u"BasePet"_s, Pet(player).PetID);
    for (const auto& [index, column] : {std::pair(BASEATTRIBUTEINDEX_Power, u"Power"_s),
                                        {BASEATTRIBUTEINDEX_Agile, u"Agile"_s},
                                        {BASEATTRIBUTEINDEX_Intelligence, u"Intelligence"_s},
                                        {BASEATTRIBUTEINDEX_Health, u"Life"_s}})
        values[index] += level[column].toDouble();
}

// For each row of the field.
void AddFormation(Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
    // The empty first name lets the number from FieldRow serve as the index directly; it must lie
    // between 0 and 3.
    const QString columns[] = {{}, u"forwardAddition"_s, u"middleAddition"_s, u"backAddition"_s};
    const auto formation = Row(u"SoulArray"_s, Pet(player).CurSoulFormationID);
    for (const Value& bonus : EntriesOf(formation[columns[FieldRow(hero)]]))
        Player::AddBonus(values, bonus[u"tType"].ToUInt(), bonus[u"tValue"].ToReal());
}
} // namespace

quint32 PetRow(Player& player) { return Pet(player).PetID; }
quint32 SoulFormationInUse(Player& player) { return Pet(player).CurSoulFormationID; }
// With a logic level of 3 and a Power of 200 this is 10 * 3 + 5 * 200 = 1030.
double PetPower(Player& player) {
    return 10 * CONST_COMMON::GetMainHeroLogicLevel(qint32(player.Level())) +
           5 * Row(u"BasePet"_s, Pet(player).PetID)[u"Power"_s].toDouble();
}

void AnswersPet(GameAnswers& answers) {
    Player::Strengthen(u"Pet"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        AddLevel(player, values);
        AddFormation(player, hero, values);
        if (player.Level() < LEVEL_Soul) return;
        const quint32 soul = Pet(player).SoulID, last = (soul - SOULS) / 1000;
        for (quint32 series = 1; series <= SERIES; ++series) { // each as far as it has come
            // With soul 18003002, series 1 to 3 count with step 2 and series 4 to 6 with step 1. A
            // new pet at 18001001 has step 0 in all but the first series, and step 0 adds nothing.
            const quint32 step = soul % 1000 - (series <= last ? 0 : 1);
            const auto row = Row(u"PetMonsterExp"_s, SOULS + series * 1000 + step);
            if (step) Player::AddBonuses(values, u"[%1]"_s.arg(row[u"AddValue"_s]));
        }
    });
    // The copy to the base type leaves out AddSoul, which the client gets through AddSoulLoad.
    On(answers, PetInfo, [](Player& player) { return TPetRecord(Pet(player)); });
    On(answers, PetTrain, TrainPet);
    On(answers, PetTrainSoul, TrainSoul);
    On(answers, PetFormation, Command);
    On(answers, PetChange, [](Player& player, quint32 image) {
        TMyPet& pet = Pet(player);
        const bool own = Row(u"BasePet"_s, pet.PetID)[u"Images"_s].contains(QString::number(image));
        if (!own && !pet.UnlockedImages.contains(image)) throw Refusal{Refusal::Failed};
        // The model is held twice, in the pet's state and in the player's own record, and both
        // must change together.
        player.Pet.ModelID = pet.PetModelID = image;
    });
    On(answers, PetRest, [](Player& player, bool rests) { player.Pet.Rests = Pet(player).RelexBoo = rests; });
    On(answers, PetUnlock, [](Player& player) {
        TMyPet& pet = Pet(player);
        const auto row = Row(u"BasePet"_s, pet.PetID);
        // The counterpart of the row where TrainPet stops: it needs the full experience, and what
        // exceeds the need is dropped.
        if (row[u"CanRevive"_s] != u"1" || pet.CurrentExp < row[u"NeedExp"_s].toInt()) throw Refusal{Refusal::Failed};
        pet.CurrentExp = 0;
        pet.PetID = row[u"NextId"_s].toUInt();
        player.WorkOut();
        return pet.PetID;
    });
    On(answers, PetItemUnlock, [](Player& player, quint32 image) {
        // Only images with Level 0 in the table are to be had for the article, and each only once.
        if (Row(u"PetImage"_s, image)[u"Level"_s] != u"0" || Pet(player).UnlockedImages.contains(image))
            throw Refusal{Refusal::Failed};
        player.Spend(ARTICLE_Summon);
        Pet(player).UnlockedImages += image;
    });
    On(answers, AddSoulLoad, [](Player& player, quint32) { return Pet(player).AddSoul; });
    On(answers, AddSoulDo, [](Player& player, const TPetCommand& command) {
        if (command.Type == 0 || command.Type > TPetCommand::REQ_TYPE_7) throw Refusal{Refusal::Failed};
        TMyPet& pet = Pet(player);
        return command.Type <= TPetCommand::REQ_TYPE_5 ? Raise(player, pet, command) : Swap(player, pet, command);
    });
}
