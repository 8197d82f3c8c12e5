#include "Platform/Random.h"
#include "Processors/Game/Lobby/Pet/PetPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/GiftGold.h"
#include "devserver/TableCells.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;

namespace {
constexpr quint32 ARTICLE_Summon = 14100301, SOULS = 18300000, SERIES = 6, LEVEL_Soul = 72;
constexpr quint32 SMALL = 10, BIG = 2; // of a hundred trainings are lucky

// The player's pet, with his formations.
struct TMyPet : TPetRecord {
    explicit TMyPet(Player& player) {
        PetID = 18000001;
        PetModelID = player.Pet.ModelID;
        RelexBoo = player.Pet.Rests;
        SoulID = SOULS + 1001;
        for (const quint32 first : {1u, 5u, 9u}) SoulFormations += TPetFormation{first, 0, false};
        if (IsVeteran(player)) AddSoul.StoneCount = 20;
        NewDay();
        AddSoul.DayItem = {ARTICLE_Summon, 1, 15};
        AddSoul.Items = {{14100001, 1, 5}, {14100111, 2, 8}, {14100121, 3, 8}, {14100202, 1, 12}, {14200201, 1, 40}};
    }
    void NewDay() {
        AddSoul.GradeInfo = {{5'000, 10, 20}, {20, 5, 60}, {50, 5, 180}, {30, 99, 30}, {100, 99, 110}};
        AddSoul.DayItemLimit = 1;
    }
    void Fields(FieldVisitor& v) {
        TPetRecord::Fields(v);
        v("AddSoul", AddSoul);
    }
    TPetAddSoul AddSoul;
};
TMyPet& Pet(Player& player) { // a veteran's has evolved
    auto& pet = player.State<TMyPet>(u"Pet"_s);
    if (player.Level() >= LEVEL_Soul && IsVeteran(player)) pet.PetID = std::max(pet.PetID, 18000005u);
    return pet;
}

QHash<QString, QString> Row(const QString& table, quint32 row) { return TableCells(table)[row]; }

// What so many trainings bring: a small stroke of luck doubles one, a big one gives what a step needs.
qint32 Train(quint32 times, qint32 each, qint32 step, auto& small, auto& big) {
    QRandomGenerator& random = Random::Source();
    qint32 gained = 0;
    for (quint32 i = 0; i < times; ++i) {
        const quint32 luck = random.bounded(100u);
        const bool isBig = luck < BIG && big < 250, isSmall = !isBig && luck < SMALL && small < 250;
        big += isBig;
        small += isSmall;
        gained += isBig ? std::max(each, step) : isSmall ? 2 * each : each;
    }
    return gained;
}

TPetTrained TrainPet(Player& player, const TPetTrainRequest& request) {
    TMyPet& pet = Pet(player);
    const auto row = Row(u"BasePet"_s, pet.PetID);
    const bool gold = request.Kind == TPetTrainRequest::KIND_Gold;
    const Value prices = Value::FromJson(Row(u"ConfigValue"_s, PET_TrainPrices)[u"Value"_s].toUtf8());
    const bool stays = row[u"CanRevive"_s] == u"1" || row[u"NextId"_s] == u"0"; // until it evolves, or for good
    if (stays && pet.CurrentExp >= row[u"NeedExp"_s].toInt()) throw Refusal{Refusal::Failed};
    player.Pay(gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin, request.Times * prices[gold].ToUInt());
    TPetTrained trained;
    trained.GainExp = Train(request.Times, row[gold ? u"GoldExp"_s : u"NormalExp"_s].toInt(), row[u"NeedExp"_s].toInt(),
                            trained.SmallCritCount, trained.BigCritCount);
    pet.CurrentExp += trained.GainExp;
    for (auto level = row; level[u"CanRevive"_s] != u"1" && level[u"NextId"_s].toUInt();) {
        const qint32 need = level[u"NeedExp"_s].toInt();
        if (pet.CurrentExp < need) break;
        pet.CurrentExp -= need;
        pet.PetID = level[u"NextId"_s].toUInt();
        level = Row(u"BasePet"_s, pet.PetID);
    }
    trained.PetID = pet.PetID;
    trained.CurrentExp = pet.CurrentExp;
    return trained;
}

// From each series to the next, and from the last one to a higher step of the first.
quint32 NextSoul(quint32 soul) {
    const quint32 next = (soul - SOULS) / 1000 < SERIES ? soul + 1000 : soul - (SERIES - 1) * 1000 + 1;
    return TableCells(u"PetMonsterExp"_s).contains(next) ? next : 0;
}

TSoulTrained TrainSoul(Player& player, quint16 times) {
    TMyPet& pet = Pet(player);
    if (player.Level() < LEVEL_Soul) throw Refusal{Refusal::LevelTooLow};
    const qint32 step = Row(u"PetMonsterExp"_s, pet.SoulID)[u"NeedExp"_s].toInt();
    if (!NextSoul(pet.SoulID) && pet.CurrentSoulExp >= step) throw Refusal{Refusal::Failed};
    player.Pay(BASEINFOINDEX_Soul, times * Row(u"ConfigValue"_s, PET_SoulPrice)[u"Value"_s].toUInt());
    TSoulTrained trained;
    trained.GainExp = Train(times, 10, step, trained.SmallCritCount, trained.BigCritCount);
    pet.CurrentSoulExp += trained.GainExp;
    for (;;) {
        const qint32 need = Row(u"PetMonsterExp"_s, pet.SoulID)[u"NeedExp"_s].toInt();
        const quint32 next = NextSoul(pet.SoulID);
        if (pet.CurrentSoulExp < need || !next) break;
        pet.CurrentSoulExp -= need;
        pet.SoulID = next;
    }
    player.WorkOut();
    trained.SoulID = pet.SoulID;
    trained.CurrentSoulExp = pet.CurrentSoulExp;
    return trained;
}

TFormationAnswer Command(Player& player, const TPetCommand& command) {
    TMyPet& pet = Pet(player);
    const quint32 id = command.Values.value(0);
    const auto formation = std::ranges::find(pet.SoulFormations, id, &TPetFormation::Identify);
    if (formation == pet.SoulFormations.end()) throw Refusal{Refusal::Failed};
    switch (command.Type) {
    case TPetCommand::REQ_OF_OPEN: {
        const Value condition = Value::FromJsonOrNone(Row(u"SoulArray"_s, id)[u"condition"_s]);
        if (condition[0].ToInt() == 1 && player.Level() < condition[1].ToUInt()) throw Refusal{Refusal::LevelTooLow};
        formation->Opened = true;
        return {command.Type, 1, id};
    }
    case TPetCommand::REQ_OF_ACTIVE:
        if (!formation->Opened) throw Refusal{Refusal::Failed};
        pet.CurSoulFormationID = id;
        return {command.Type, 1, id};
    default:
        pet.CurSoulFormationID = 0;
        return {command.Type, 1, 0};
    }
}

// --- The formations' experience, and the shop for its stones

TAddSoulAnswer Raise(Player& player, TMyPet& pet, const TPetCommand& command) {
    constexpr quint32 PAID[] = {BASEINFOINDEX_SilverCoin, BASEINFOINDEX_Gold, BASEINFOINDEX_Gold, BASEINFOINDEX_Soul,
                                BASEINFOINDEX_Soul};
    const quint32 at = command.Type - TPetCommand::REQ_TYPE_1, id = command.Values.value(0);
    const auto formation = std::ranges::find(pet.SoulFormations, id, &TPetFormation::Identify);
    if (formation == pet.SoulFormations.end() || !formation->Opened) throw Refusal{Refusal::Failed};
    TPetAddSoul::TGrade& grade = pet.AddSoul.GradeInfo[at];
    if (grade.LimitCount <= 0) throw Refusal{Refusal::NoMoreToday};
    const qint32 need = Row(u"SoulArray"_s, id)[u"needExp"_s].toInt();
    if (need == 0) throw Refusal{Refusal::Failed}; // there is no higher level
    if (PAID[at] == BASEINFOINDEX_Gold) PayWithGifts(player, grade.Price);
    else player.Pay(PAID[at], grade.Price);
    --grade.LimitCount;
    formation->CurExp += grade.Level;
    pet.AddSoul.StoneCount += at + 1;
    if (formation->CurExp >= need) {
        formation->CurExp -= need;
        if (pet.CurSoulFormationID == id) ++pet.CurSoulFormationID;
        ++formation->Identify;
    }
    return {command.Type, 4, id, formation->Identify, quint32(formation->CurExp), 0, pet.AddSoul.StoneCount};
}

TAddSoulAnswer Swap(Player& player, TMyPet& pet, const TPetCommand& command) {
    const bool day = command.Type == TPetCommand::REQ_TYPE_7;
    const quint32 place = command.Values.value(0);
    if (!day && (place == 0 || place > pet.AddSoul.Items.size())) throw Refusal{Refusal::Failed};
    const TPetAddSoul::TOffer offer = day ? pet.AddSoul.DayItem : pet.AddSoul.Items[place - 1];
    if (day && pet.AddSoul.DayItemLimit <= 0) throw Refusal{Refusal::NoMoreToday};
    if (pet.AddSoul.StoneCount < offer.Price) throw Refusal{Refusal::NoItems};
    pet.AddSoul.StoneCount -= offer.Price;
    if (day) --pet.AddSoul.DayItemLimit;
    player.Give(offer.Item, offer.Quantity);
    return {command.Type, 1, 0, 0, 0, place, pet.AddSoul.StoneCount};
}
} // namespace

void AnswersPet(GameAnswers& answers) {
    Player::Strengthen(u"Pet"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        if (player.Level() < LEVEL_Soul) return;
        const quint32 soul = Pet(player).SoulID, last = (soul - SOULS) / 1000;
        for (quint32 series = 1; series <= SERIES; ++series) { // each as far as it has come
            const quint32 step = soul % 1000 - (series <= last ? 0 : 1);
            const auto row = Row(u"PetMonsterExp"_s, SOULS + series * 1000 + step);
            if (step) Player::AddBonuses(values, u"[%1]"_s.arg(row[u"AddValue"_s]));
        }
    });
    On(answers, PetInfo, [](Player& player) { return TPetRecord(Pet(player)); });
    On(answers, PetTrain, TrainPet);
    On(answers, PetTrainSoul, TrainSoul);
    On(answers, PetFormation, Command);
    On(answers, PetChange, [](Player& player, quint32 image) {
        TMyPet& pet = Pet(player);
        const bool own = Row(u"BasePet"_s, pet.PetID)[u"Images"_s].contains(QString::number(image));
        if (!own && !pet.UnlockedImages.contains(image)) throw Refusal{Refusal::Failed};
        player.Pet.ModelID = pet.PetModelID = image;
    });
    On(answers, PetRest, [](Player& player, bool rests) { player.Pet.Rests = Pet(player).RelexBoo = rests; });
    On(answers, PetUnlock, [](Player& player) {
        TMyPet& pet = Pet(player);
        const auto row = Row(u"BasePet"_s, pet.PetID);
        if (row[u"CanRevive"_s] != u"1" || pet.CurrentExp < row[u"NeedExp"_s].toInt()) throw Refusal{Refusal::Failed};
        pet.CurrentExp = 0;
        return pet.PetID = row[u"NextId"_s].toUInt();
    });
    On(answers, PetItemUnlock, [](Player& player, quint32 image) {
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
