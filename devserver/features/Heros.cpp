/*
 * Answers the lobby's requests about heroes: worn pieces, experience, hero places, titles, the
 * little pet, the military rank and the ranking by power. AnswersHeros ties the helpers above it
 * to packet numbers and adds two strengtheners, which read the worn title and the pet from
 * player.Character. So a change is stored there first, and WorkOut comes after it. On entering, a
 * title that has run out is taken off, and a timer starts that compares the titles he has been
 * told of with those he has now. Helpers either return a result code or throw a Refusal, which the
 * registration turns into an answer.
 */
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Processors/Game/Lobby/Daily/ShinobidoPractise/TFightingCapacityRank.h"
#include "Processors/Game/Lobby/Heroes/Heros/HerosPackets.h"
#include "Processors/Game/Lobby/Heroes/Protagonist/MilitaryPackets.h"
#include "Processors/Game/Lobby/Heroes/Title/TitlePackets.h"
#include "devserver/Ladders.h"
#include "devserver/Letters.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"
#include "devserver/Titles.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
// Mount answers with this when the hero or the piece isn't found, and also when the article is no
// equipment.
constexpr quint16 RESULT_Gone = 1;
// The ranking asks QList::first() for this many, so the list from ByPower has to be at least as
// long.
constexpr quint32 RANKS_Shown = 10;
constexpr int TIME_Look = 2'000;

// The strongest first, also of those who play here.
QList<TRivalPlayer> ByPower(const Player& player) {
    QList<TRivalPlayer> all = RivalPlayers(player);
    // Players without heroes are left out of the ranking.
    for (const auto& [account, each] : World::Here().Players())
        if (!each.Heros.isEmpty()) all += Acquaintance(player, each.Character.Identifier1);
    // The sort is stable: with equal power, a rival from RivalPlayers stays ahead of a player,
    // because he was put into the list earlier.
    std::ranges::stable_sort(all, std::greater(), &TRivalPlayer::Power);
    return all;
}

// A title is his if it was given and its time is still ahead, or if his level and VIP level reach
// those of its row. A time equal to Now() has run out. The row must exist for the second way, as
// missing cells would read as 0 and let anybody pass.
bool HasTitle(Player& player, quint32 title) {
    const auto row = TableCells(u"TitleConfig"_s)[title];
    return GivenTitles::Of(player).Until.value(title) > Now() ||
           (!row.isEmpty() && row[u"UsrLv"_s].toUInt() <= player.Level() &&
            row[u"VipLv"_s].toUInt() <= player.Character.VipLevel);
}

QHash<quint32, quint32> TitlesOf(Player& player) { // and until when; 0: for good
    QHash<quint32, quint32> titles;
    // A title that came with his level has no entry in Until, so value() yields 0 for it. A title
    // without a row in TitleConfig isn't listed, even if it was given.
    for (const quint32 title : TableCells(u"TitleConfig"_s).keys())
        if (HasTitle(player, title)) titles[title] = GivenTitles::Of(player).Until.value(title);
    return titles;
}

// Those that he has heard of: what he was given while he was away is new to him, too.
struct TToldTitles {
    QHash<quint32, quint32> Until;
    // Begins with what he has when this state is made, so those titles aren't announced to him as
    // new.
    explicit TToldTitles(Player& player) : Until(TitlesOf(player)) {}
    void Fields(FieldVisitor& v) { v("Until", Until); }
    static QHash<quint32, quint32>& Of(Player& player) { return player.State<TToldTitles>(u"ToldTitles"_s).Until; }
};

// Title 0 takes the title off. There is no check here whether he has it: the handler for equipping
// asks HasTitle before. The title is stored before WorkOut, which is needed for the first hero
// alone, since titles strengthen nobody else.
void Wear(Player& player, quint32 title) {
    player.Character.TitleId = title;
    player.Send(PACKETID_SC_Title_EquipTitle_Ret, quint32(0), title);
    player.WorkOut(player.Heros[0]);
}

// What has changed since he had these.
void TellTitles(Player& player, const QHash<quint32, quint32>& had) {
    // Had he title 5 until 100, and has he now 5 until 200 and 7 for good, then both are sent as
    // added: 5 for its new time, 7 because it is new.
    const auto has = TitlesOf(player);
    for (const auto& [title, until] : has.asKeyValueRange())
        if (!had.contains(title) || had[title] != until)
            player.Send(PACKETID_SC_Title_AddTitle_Ret, quint32(0), TTitlePacket{title, until});
    for (const quint32 title : had.keys()) {
        if (has.contains(title)) continue;
        player.Send(PACKETID_SC_Title_DelTitle_Ret, title); // the client takes off whichever he wears
        // The worn title is put on again after another one has gone. If 5 ends while he wears 7,
        // Wear sends 7 once more; if he wears 5 itself, Wear sends 0.
        const quint32 worn = player.Character.TitleId;
        Wear(player, worn == title ? 0 : worn);
    }
}

// Whoever is new has the little pet of the welcome feast beside him, for as long as its row says.
struct TLittlePet {
    quint32 Until = 0; // server time; 0: it hasn't come yet
    void Fields(FieldVisitor& v) { v("Until", Until); }
};
// Gives the pet once and takes it away when its time is over. Until keeps its value after the pet
// has gone, and being no longer 0 it prevents a second welcome.
void UpdateLittlePet(Player& player) {
    constexpr quint32 PET_Welcome = 401;
    // Both are references, so the assignments below change the player's own state.
    quint32 &until = player.State<TLittlePet>(u"LittlePet"_s).Until, &pet = player.Character.LittlePetId;
    if (until == 0) {
        // The first entry of the Time cell is a duration, added to the present: at 1000 with an
        // entry of 600 the pet stays until 1600.
        until = Now() + EntriesOf(TableCells(u"ActivityPetConfig"_s)[PET_Welcome][u"Time"_s]).value(0).ToUInt();
        pet = PET_Welcome;
        player.Send(PACKETID_SC_Title_ActivityPetLoad_Ret, quint32(0), pet);
        SendLetter(player, u"Mestre da vila"_s, u"Festa de boas-vindas"_s,
                   u"Uma raposa de papel acompanha você por sete dias. Com ela ao lado, você luta melhor!"_s);
    } else if (pet != 0 && until <= Now()) {
        pet = 0;
        player.Send(PACKETID_SC_Title_ActivityPetRemove_Ret, quint32(0));
    } else return;
    // Reached only if the pet has just come or gone. Its bonuses count for the first hero alone,
    // so the others needn't be worked out.
    player.WorkOut(player.Heros[0]);
}

// What a hero wears, as it is sent after a swap, with a qint16 for the count.
struct TWornList {
    QList<TWornPacket> Worn;
    void Fields(FieldVisitor& v) { v("Worn", As<Counted<qint16>>(Worn)); }
};

// The place on the body is the article's MinorType, cut to eight bits: 258 would become 2.
quint8 SlotOf(const TInventoryPacket& piece) {
    return quint8(TableCells(u"Article"_s)[piece.IDTemplate][u"MinorType"_s].toUInt());
}

// What he wears there goes back to the bag.
void Dismount(Player& player, THeroRecordPacket& hero, quint8 slot) {
    // Runs from the end, because takeAt() moves the later pieces down and a forward loop would
    // skip one. An empty slot changes nothing. Neither the client is told nor the hero worked out
    // here; that is left to the callers.
    for (qsizetype i = hero.Worn.size(); i-- > 0;) {
        if (SlotOf(hero.Worn[i].Piece) != slot) continue;
        const TWornPacket worn = hero.Worn.takeAt(i);
        TInventoryRecord record;
        record.Category = worn.Category;
        record.Equipment = worn.Piece;
        player.Items.Items.Items += record;
    }
}

// Returns 0 or the code to answer with. The piece leaves the bag first and is put back if the hero
// can't wear it.
quint16 Mount(Player& player, const THeroMountPacket& mount) {
    THeroRecordPacket* hero = player.Hero(mount.Hero);
    TInventoryRecords piece;
    // The hero is looked up before the move, so that an unknown hero doesn't cost the player a
    // piece.
    if (!hero || !Bag::Move({mount.Identifier0, mount.Identifier1}, player.Items.Items, piece)) return RESULT_Gone;
    // This refers into the local list, not the bag, so it stays valid while the bag grows below.
    TInventoryRecord& record = piece.Items[0];
    const quint32 level = TableCells(u"Article"_s)[record.Item().IDTemplate][u"Level"_s].toUInt();
    // Levels above 1000 aren't held against the hero: at level 20 he is refused a piece of level
    // 30, but not one of level 1050.
    if (!record.IsEquipment() || (level <= 1000 && level > hero->Hero.Level)) {
        player.Items.Items.Items += record;
        return record.IsEquipment() ? quint16(Refusal::LevelTooLow) : RESULT_Gone;
    }
    // Must come before the new piece is added, since Dismount empties the whole slot and would
    // take the new one off as well.
    Dismount(player, *hero, SlotOf(record.Item()));
    hero->Worn += TWornPacket{record.Category, record.Equipment};
    return 0;
}

// The second hero has what the first one learnt; the first one begins anew, so it can't be the player himself.
THeroInheritPacket Inherit(Player& player, const THeroInheritRequest& request) {
    THeroRecordPacket *from = player.Hero(request.From), *to = player.Hero(request.To);
    // Everything is checked before anything changes. Giving to himself is refused too, as he would
    // be set back to level 1 and then get his own experience.
    if (!from || !to || from == to || from == &player.Heros[0]) throw Refusal{Refusal::Failed};
    // Adds up what he has in his present level and what the levels before it took. One who joined
    // at level 1 and is now level 4 with 50 hands on 50 plus NeedExp of levels 1, 2 and 3.
    quint64 experience = from->Hero.Experience.Whole();
    // Levels he already had on joining weren't learnt here and don't count. take() also removes
    // the entry, which fits his new beginning at level 1: next time the count starts there.
    // Without an entry it yields 0, raised to 1.
    for (quint32 level = std::max(1u, player.JoinedAt.take(from->Hero.OrigionId)); level < from->Hero.Level; ++level)
        experience += TableCells(u"HeroExp"_s)[level][u"NeedExp"_s].toULongLong();
    from->Hero.Level = 1;
    from->Hero.Experience = {};
    // The experience has to be there before LevelUp. The answer is put together last, so it shows
    // both heroes as they are afterwards.
    to->Hero.Experience = UInt64::Of(to->Hero.Experience.Whole() + experience);
    player.LevelUp(*to);
    player.WorkOut(*from);
    return {request.Kind,
            {request.From, request.To},
            {{from->Hero.Level, from->Hero.Experience}, {to->Hero.Level, to->Hero.Experience}}};
}

// He is told of the scroll first, then how many are left in the bag.
void UseScroll(Player& player, const THeroUseExpRequest& use) {
    const TInventoryKey key{use.Identifier0, use.Identifier1};
    THeroRecordPacket* hero = player.Hero(use.Hero);
    const quint32 article = player.Items.ArticleOf(key);
    const auto row = TableCells(u"Article"_s)[article];
    const quint32 kind = row[u"MinorType"_s].toUInt();
    // The common scroll serves whichever hero is named, the other kind just the first one. An
    // unknown hero is null and refused below, before he is used.
    const bool forHim = kind == CONST_INVENTORY::CATEGORYSECOND_ExperienceReel ||
                        (kind == CONST_INVENTORY::CATEGORYSECOND_MainHeroExperienceReel && hero == &player.Heros[0]);
    if (!hero || !forHim) throw Refusal{Refusal::Failed};
    const quint32 amount = row[u"FunctionValue"_s].toUInt();
    // Counted before the scroll is taken, hence the minus one. The packet has a quint8 for it: 5
    // scrolls leave 4, 300 are shown as 255.
    const quint32 left = std::min(player.Items.Count(article) - 1, 255u);
    player.Send(HeroUseExp.Answers, quint8(0), THeroUseExpPacket{use.Identifier0, use.Identifier1, quint8(left)});
    player.Items.Take(player.Connection, key, 1);
    hero->Hero.Experience.Add(amount);
    // Carries the amount gained and the hero it is for, not his new total.
    player.Send(PACKETID_SC_Account_CharBaseInfoUpdate,
                TBaseInfosPacket{{{CONST_CHARACTER::BASEINFOINDEX_ExperienceTarget, {0, amount, use.Hero}}}});
}
} // namespace

// What the heroes wear, their titles, the player's rank, and the ranking of all players.
void AnswersHeros(GameAnswers& answers) {
    // The hero is compared by address, so a copy of the first hero would get no bonus from the
    // title.
    Player::Strengthen(u"Title"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        if (&hero == &player.Heros[0] && player.Character.TitleId != 0)
            Player::AddBonuses(values, TableCells(u"TitleConfig"_s)[player.Character.TitleId][u"AddValue"_s]);
    });
    // The same rule as for the title: the first hero alone, and 0 means there is no pet.
    Player::Strengthen(u"LittlePet"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        if (&hero == &player.Heros[0] && player.Character.LittlePetId != 0)
            Player::AddBonuses(values, TableCells(u"ActivityPetConfig"_s)[player.Character.LittlePetId][u"AddValue"_s]);
    });
    answers.Answer<THeroMountPacket>(PACKETID_CS_Heros_Mount, [](GamePlayer& player, const THeroMountPacket& mount) {
        Player& state = Player::Of(player);
        const quint16 result = Mount(state, mount);
        // A refusal is the bare code; a success repeats the request after it.
        if (result != 0) return player.Send(PACKETID_SC_Heros_Mount, result);
        player.Send(PACKETID_SC_Heros_Mount, result, mount);
        // Hero() can't be null here, because Mount has returned 0 and does so only after finding
        // him.
        state.WorkOut(*state.Hero(mount.Hero));
    });
    answers.Answer<THeroDismountRequest>(
        PACKETID_CS_Heros_Dismount, [](GamePlayer& player, const THeroDismountRequest& request) {
            Player& state = Player::Of(player);
            THeroRecordPacket* hero = state.Hero(request.Hero);
            if (!hero) return player.Send(PACKETID_SC_Heros_Dismount, Refusal::Failed);
            // A slot with nothing in it is passed over, yet the answer names it like the others.
            // The hero is worked out once, after the last slot.
            for (const quint8 slot : request.Slots) Dismount(state, *hero, slot);
            player.Send(PACKETID_SC_Heros_Dismount, quint32(0), THeroDismountPacket{request.Hero, request.Slots});
            state.WorkOut(*hero);
        });
    struct TPair {
        quint32 First = 0, Second = 0;
        void Fields(FieldVisitor& v) { v("First", First)("Second", Second); }
    };
    answers.Answer<TPair>(PACKETID_CS_Heros_OneKeySwap, [](GamePlayer& player, const TPair& pair) {
        Player& state = Player::Of(player);
        THeroRecordPacket *first = state.Hero(pair.First), *second = state.Hero(pair.Second);
        if (!first || !second) return player.Send(PACKETID_SC_Heros_OneKeySwap, Refusal::Failed);
        // The whole lists change owners, so the bag isn't touched. Naming one hero twice changes
        // nothing.
        std::swap(first->Worn, second->Worn);
        player.Send(PACKETID_SC_Heros_OneKeySwap, quint32(0));
        for (THeroRecordPacket* hero : {first, second}) {
            player.Send(PACKETID_SC_Account_HeroEquipInfoNtf, quint16(1), hero->Hero.Identifier, TWornList{hero->Worn});
            state.WorkOut(*hero);
        }
    });
    // For an unknown hero there is no answer at all.
    answers.Answer<quint32>(PACKETID_CS_Heros_Pvp, [](GamePlayer& player, quint32 identifier) {
        if (const THeroRecordPacket* hero = Player::Of(player).Hero(identifier))
            player.Send(PACKETID_SC_Heros_Pvp, AgainstPlayers(*hero));
    });
    On(answers, Exchange<THeroInheritRequest, THeroInheritPacket>{PACKETID_CS_Heros_Inherit, PACKETID_SC_Heros_Inherit},
       Inherit);
    answers.Answer<THeroUseExpRequest>(HeroUseExp.Asks, [](GamePlayer& player, const THeroUseExpRequest& use) {
        // UseScroll sends the good answer itself, in the midst of its work, so just a refusal is
        // left to be sent here.
        const quint32 result = Granted([&] { UseScroll(Player::Of(player), use); });
        if (result != 0) player.Send(HeroUseExp.Answers, quint8(result));
    });
    On(answers, HeroPlaceBuy, [](Player& player) {
        quint32& bought = player.Character.BuyHeroSlot;
        // The price depends on the places bought before this one. The count goes up after paying,
        // so a Refusal thrown by Pay leaves it alone; the answer is the new count.
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, PriceOfHeroPlace(bought));
        return ++bought;
    });

    answers.Enter([](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // A title may have run out while he was away, so it comes off before the timer starts.
        if (const quint32 worn = player.Character.TitleId; worn != 0 && !HasTitle(player, worn)) Wear(player, 0);
        // What he no longer has is forgotten without a word. New titles aren't added here, which
        // leaves them for TellTitles to announce.
        TToldTitles::Of(player).removeIf([&](const auto& title) { return !HasTitle(player, title.key()); });
        UpdateLittlePet(player);
        // The timer holds the player by reference, so he has to live as long as it runs.
        connection.Every(TIME_Look, u"Titles"_s, [&player] {
            // exchange() stores the present titles as told and hands the former ones to
            // TellTitles, so a change is announced once.
            TellTitles(player, std::exchange(TToldTitles::Of(player), TitlesOf(player)));
            UpdateLittlePet(player);
        });
    });
    answers.Answer(PACKETID_CS_Title_LoadTitleList_Req, [](GamePlayer& player) {
        Player& state = Player::Of(player);
        const auto has = TitlesOf(state);
        TTitleListPacket titles{state.Character.TitleId, {}};
        for (const auto& [title, until] : has.asKeyValueRange()) // the others are told as new
            if (TToldTitles::Of(state).contains(title)) titles.Titles += TTitlePacket{title, until};
        // The titles come out of a hash in no fixed order.
        std::ranges::sort(titles.Titles, {}, &TTitlePacket::Identifier);
        player.Send(PACKETID_SC_Title_LoadTitleList_Ret, quint32(0), titles);
    });
    answers.Answer<quint32>(PACKETID_CS_Title_EquipTitle_Req, [](GamePlayer& player, quint32 identifier) {
        Player& state = Player::Of(player);
        // 0 takes the title off and needs no right to it.
        if (identifier != 0 && !HasTitle(state, identifier))
            return player.Send(PACKETID_SC_Title_EquipTitle_Ret, Refusal::Failed);
        Wear(state, identifier);
    });

    // The rank. The salary can be had once a day.
    struct TSalary {
        bool Taken = false;
        // The new day makes the salary available again.
        void NewDay() { Taken = false; }
        void Fields(FieldVisitor& v) { v("Taken", Taken); }
    };
    const auto rank = [](Player& player) {
        return TMilitaryRankPacket{player.Character.MilitaryRank, player.Character.Prestige,
                                   qint8(player.State<TSalary>(u"Salary"_s).Taken)};
    };
    // The lambda is captured by copy, because it is a local of AnswersHeros and the handler
    // outlives that call.
    answers.Answer(PACKETID_CS_MilitaryRank_MilitaryRankInfoReq, [rank](GamePlayer& player) {
        player.Send(PACKETID_SC_MilitaryRank_MilitaryRankInfoRet, rank(Player::Of(player)));
    });
    answers.Answer(PACKETID_CS_MilitaryRank_Upgrade, [rank](GamePlayer& player) {
        Player& state = Player::Of(player);
        const auto next = TableCells(u"Military"_s)[state.Character.MilitaryRank + 1];
        // There is no next row at the highest rank. Prestige is a threshold and isn't spent: with
        // NeedCredit 500, having 500 is enough.
        if (next.isEmpty() || state.Character.Prestige < next[u"NeedCredit"_s].toUInt())
            return player.Send(PACKETID_SC_MilitaryRank_UpgradeRet, qint8(1));
        // Raised before the answer, which shows the new rank, and before WorkOut.
        ++state.Character.MilitaryRank;
        player.Send(PACKETID_SC_MilitaryRank_UpgradeRet, qint8(0), rank(state));
        state.WorkOut();
    });
    answers.Answer(PACKETID_CS_MilitaryRank_ReceiveSalary, [](GamePlayer& player) {
        Player& state = Player::Of(player);
        // One step both marks the salary as taken and tells whether it was already.
        if (std::exchange(state.State<TSalary>(u"Salary"_s).Taken, true))
            return player.Send(PACKETID_SC_MilitaryRank_ReceiveSalaryRet, qint8(1));
        state.Reward(RewardsOf(TableCells(u"Military"_s)[state.Character.MilitaryRank][u"Salary"_s], u"award"));
        // Read after the reward, so these are the totals he has now.
        player.Send(PACKETID_SC_MilitaryRank_ReceiveSalaryRet, qint8(0),
                    TMilitarySalaryPacket{state.Character.SilverCoin, state.Character.GeneralsSoul});
    });

    answers.Answer<quint32>(PACKETID_CS_FightingShow_ALLFightRankReq, [](GamePlayer& connection, quint32) {
        TFightingCapacityRanks ranks;
        for (const TRivalPlayer& one : ByPower(Player::Of(connection)).first(RANKS_Shown)) {
            const Player* const real = World::Here().Numbered(one.Identifier);
            // A rival who isn't in the world gets a clan from 1 to 3 made from his number, so it
            // stays the same each time: number 7 gives 2.
            const quint32 clan = real ? real->Character.Country : 1 + one.Identifier % 3;
            // The size before the entry is added, plus one, is its place: the first gets 1.
            ranks.Entries += {quint32(ranks.Entries.size()) + 1, clan, one.Name, one.Level, UInt64(one.Power)};
        }
        connection.Send(PACKETID_SC_FightingShow_ALLFightRankRet, ranks);
    });
    answers.Answer<quint32>(PACKETID_CS_FightingShow_SingleFightRankReq, [](GamePlayer& connection, quint32) {
        const Player& player = Player::Of(connection);
        const auto all = ByPower(player);
        const auto own = std::ranges::find(all, player.Character.Identifier1, &TRivalPlayer::Identifier);
        // Places count from 1, so index 4 is place 5. If he isn't in the list, find() gives its
        // end, and he comes right after the last: 51 with 50 entries.
        connection.Send(PACKETID_SC_FightingShow_SingleFightRankRet, quint32(own - all.begin()) + 1);
    });
}
