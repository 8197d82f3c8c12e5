/*
 * Makes a character for an account on its first entry and answers questions about levels and
 * power. A name and profession chosen by the client are checked, kept by account in a table that
 * two callbacks share, and turned into a beginner when the player enters. Who enters without a
 * choice and without heroes becomes a furnished veteran. Players who have heroes skip this and are
 * brought up to date and sent their character.
 */
#include "Logics/Characters/CharacterPackets.h"
#include "Processors/Game/CreateCharNew/CreateCharPackets.h"
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Friends.h"
#include "devserver/Recharge.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 LEVEL_Veteran = 120, NotAllowed = 84; // of content/tables/ErrorCode.txt
// In UTF-16 units, as QString counts: 40 still pass, 41 are refused.
constexpr qsizetype LENGTH_Name = 40;

struct TFightingPowerRequest {
    quint32 Kind = 0, RequestType = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("RequestType", RequestType); }
};

// The player's own heroes in their order: three men, and three women of the same professions.
quint32 MainHero(const TCreateCharRequest& choice) {
    constexpr quint8 professions[] = {CONST_CHARACTER::PROFESSION_Intellect, CONST_CHARACTER::PROFESSION_Strength,
                                      CONST_CHARACTER::PROFESSION_Agility};
    const auto at = std::ranges::find(professions, choice.Profession) - professions;
    // A profession that isn't listed has 3 as its index, which % 3 folds back to the first. The
    // third profession gives 2 for a man and 2 + 3 = 5 for a woman; whatever isn't male counts as
    // a woman.
    return CONST_CHARACTER::PROFESSIONS[at % 3 + (choice.Gender == CONST_CHARACTER::GENDER_Male ? 0 : 3)];
}

// By somebody, or by a player.
bool IsNameTaken(const QString& name) {
    // Case doesn't matter: who asks for "wolf" is refused while a "Wolf" plays.
    const auto is = [&](const QString& other) { return name.compare(other, Qt::CaseInsensitive) == 0; };
    return NumberOf(name) || std::ranges::any_of(World::Here().Players(), [&](const auto& player) {
               return is(player.second.Character.NickName);
           });
}

// A new player has himself and nothing else.
void Create(Player& player, const TCreateCharRequest& choice) {
    TCharacterPacket& character = player.Character;
    character.Identifier1 = World::Here().NewNumber();
    character.AgentOperatorId = 1;
    character.ServerId = 1;
    QString name = choice.Name;
    // If Visitante is taken, Visitante 2 is tried, then Visitante 3, until one is free.
    for (int number = 2; IsNameTaken(name); ++number) name = u"%1 %2"_s.arg(choice.Name).arg(number); // a veteran's
    character.NickName = name;
    player.Join(MainHero(choice), 1, 1);
}

// For a veteran everything is open, and he has something to do in all of it.
void Furnish(Player& player) {
    TCharacterPacket& character = player.Character;
    character.SilverCoin = UInt64::Of(300'000);
    character.Gold += 10'000; // he may have bought some before
    character.GiftCertificate = 5'000;
    character.Country = 1;
    character.VipExp += 20'000;
    character.VipLevel = VipLevelOf(character.VipExp);
    character.GeneralsSoul = character.AwakenGeneralsSoul = 20'000;
    character.MilitaryOrders = 200;
    character.MilitaryRank = 4;
    character.Prestige = 1'500;
    character.Integral = 3'000;
    character.HeroSouls.fill(50);
    character.KingSouls.fill(500);
    // The hero that Create let join. The reference is last used before the Joins below, which add
    // heroes and may move the list's elements.
    THeroRecordPacket& main = player.Heros[0];
    main.Hero.Level = LEVEL_Veteran;
    main.Hero.PotentialLv = 100;
    main.Hero.Skills = {13100103, 13100115};
    for (const quint32 article : {14200011, 14200012, 14200013, 14200014, 14200015, 14200016}) {
        TInventoryRecords piece;
        Bag::Move(player.Items.Give(nullptr, article), player.Items.Items, piece);
        main.Worn += TWornPacket{piece.Items[0].Category, piece.Items[0].Equipment};
    }
    // Comes after the level, skills and worn pieces are set, so that it can reckon with them.
    player.WorkOut(main);
    player.Join(12100001, LEVEL_Veteran - 10, 2);
    player.Join(12100002, LEVEL_Veteran - 20, 6);
    player.Join(11100101, LEVEL_Veteran - 20, 3);
    player.Items.Furnish();
    player.Recharged += 1'200;
    player.Spent = 600;
    player.Progress.SkipToTheEnd();
}
} // namespace

// Refuses by throwing, so a caller wraps it in Granted or lets the Refusal pass on. The form is
// checked before the search for others with the name.
void CheckName(const QString& name) { // the game itself speaks as #GM01
    if (name.isEmpty() || name.size() > LENGTH_Name || name.contains(u'#')) throw Refusal{NotAllowed};
    if (IsNameTaken(name)) throw Refusal{Refusal::NameTaken};
}

void AnswersAccount(GameAnswers& answers) {
    const TCreateCharRequest usual{u"Visitante"_s, CONST_CHARACTER::PROFESSION_Intellect, CONST_CHARACTER::GENDER_Male};
    // Both callbacks below hold copies of the pointer and so keep the table alive after this
    // function returns.
    const auto chosen = std::make_shared<QHash<QString, TCreateCharRequest>>(); // by account
    answers.Enter([=](GamePlayer& player) {
        Player& state = Player::Of(player);
        // No heroes means no character yet. A stored choice makes him a beginner, and without one
        // Furnish follows.
        if (state.Heros.isEmpty()) {
            state.Beginner = chosen->contains(state.Account);
            Create(state, chosen->value(state.Account, usual));
            if (!state.Beginner) Furnish(state);
        }
        state.LiveOn();
        for (THeroRecordPacket& hero : state.Heros) state.LevelUp(hero); // the game asks only while he gains experience
        World::Here().Enter(state, player);
        // The bag holds the real capacity; the packet's field is brought into line before it is
        // sent.
        state.Character.BackpackCapacity = state.Items.Capacity;
        player.MainHero = state.Heros[0].Hero.Identifier;
        player.Send(PACKETID_SC_Account_CharInfoNtf,
                    TCharInfoPacket{state.Character, state.Heros, state.Pet, state.Progress.Guide});
    });
    answers.Answer<TCreateCharRequest>(
        PACKETID_CS_CREATECHAR_CreateChar, [=, &answers](GamePlayer& player, const TCreateCharRequest& choice) {
            // The usual name is refused even when nobody bears it, which leaves it to those who
            // choose nothing. Granted gives 0 when nothing is refused.
            const quint32 refused =
                choice.Name == usual.Name ? Refusal::NameTaken : Granted([&] { CheckName(choice.Name); });
            if (refused) return player.Send(PACKETID_SC_CREATECHAR_CreateCharRet, refused);
            // Put down before Greet, because the Enter callback reads it to create the character.
            // The login's user ID must equal Account there, or the choice isn't found.
            chosen->insert(player.Login.OperatorUserID, choice);
            answers.Newcomers.remove(player.Login.OperatorUserID);
            player.Send(PACKETID_SC_CREATECHAR_CreateCharRet, quint32(0));
            answers.Greet(player);
        });
    answers.Answer<TFightingPowerRequest>(
        PACKETID_CS_Account_UserFightVauleReq, [](GamePlayer& player, const TFightingPowerRequest& request) {
            const UInt64 power(Player::Of(player).FightingPower());
            player.Send(PACKETID_SC_Account_UserFightVauleRet, TFightingPowerPacket{power, power, request.RequestType});
        });
    answers.Answer<TUpgradeRequest>(
        PACKETID_CS_Account_CharUpgradeReq, [](GamePlayer& player, const TUpgradeRequest& request) {
            Player& state = Player::Of(player);
            TUpgradesPacket upgrades;
            // Identifiers that aren't his are passed over; the reply lists the heroes found, with
            // level and experience as they are after LevelUp.
            for (const quint32 identifier : request.Heros)
                if (THeroRecordPacket* hero = state.Hero(identifier)) {
                    state.LevelUp(*hero);
                    upgrades.Entries += {identifier, hero->Hero.Level, hero->Hero.Experience};
                }
            player.Send(PACKETID_SC_Account_CharUpgradeNtf, upgrades);
        });
    answers.Answer<quint32>(PACKETID_CS_Account_CharBaseAttributeReq, [](GamePlayer& player, quint32 identifier) {
        Player& state = Player::Of(player);
        if (THeroRecordPacket* hero = state.Hero(identifier)) state.WorkOut(*hero);
    });
}
