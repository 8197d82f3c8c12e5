/*
 * Gives the player six talent slots, of which his talent level decides how many are open. Books
 * raise the level, and brushes put another talent into an open slot, drawn or chosen. The slot in
 * use decides the talent of his first hero; without one the gate talent counts. TTalents holds all
 * this for each player, and changes that can touch the talent in use end with TellTalent, so that
 * the client learns of it.
 */
#include "Logics/Jorvane/JorvanePackets.h"
#include "Logics/NinjaTalent/TNinjaTalentData.h"
#include "Processors/Game/Lobby/Growth/Talent/TalentPackets.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Feeding.h"
#include "devserver/Talents.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ARTICLE_Book = 14100115, ARTICLE_Brush = 14100116, START_Books = 20;
constexpr qint32 EXP_Book = 25, SLOTS = 6, OPEN = 3, TALENT_Best = 2;

struct TTalents {
    TNinjaTalentData Data;
    qint32 Level = 1, Experience = 0, Drawn = 0;
    bool Begun = false; // with some books and brushes
    // All six slots exist from the start; a closed one is known by its RefreshId of 0.
    TTalents() {
        for (qint32 i = 0; i < SLOTS; ++i) Data.Add({});
        OpenSlots();
    }
    void OpenSlots() { // one for each class of the level
        // At least three and at most six, whatever the table says. Slots already filled are passed
        // over, so this can run after each upgrade without losing a drawn talent. New ones get
        // rows 1 and 2 in turn: with four open, 1, 2, 1, 2.
        const qint32 open = TableCells(u"RefreshTalentConfig"_s)[quint32(Level)][u"Class"_s].toInt();
        for (qint32 i = 0; i < std::clamp(open, OPEN, SLOTS); ++i)
            if (TNinjaTalentVO& slot = *Data.GetNinjaTalentVOByIndex(i); !slot.RefreshId) slot = TalentOf(i % 2 + 1);
    }
    void Fields(FieldVisitor& v) {
        v("Data", Data)("Level", Level)("Experience", Experience)("Drawn", Drawn)("Begun", Begun);
    }
    static TTalents& Of(Player& player) { return player.State<TTalents>(u"NinjaTalent"_s); }

    // A row that isn't in the table gives a Talent of 0, by which the forced choice notices it.
    static TNinjaTalentVO TalentOf(qint32 row) {
        return {row, row, TableCells(u"RefreshTalent"_s)[quint32(row)][u"Talent"_s].toInt(), false};
    }
    TNinjaTalentVO& Slot(qint32 number) { // from 1 on; it must be open
        auto* const slot = Data.GetNinjaTalentVOByIndex(number - 1);
        if (!slot || !slot->RefreshId) throw Refusal{Refusal::Failed};
        return *slot;
    }
};
struct TRefresh {
    qint32 Slot = 0, Item = 0, Count = 0;
    void Fields(FieldVisitor& v) { v("Slot", Slot)("Item", Item)("Count", Count); }
};
struct TPair {
    qint32 First = 0, Second = 0;
    void Fields(FieldVisitor& v) { v("First", First)("Second", Second); }
};

TFed Upgrade(Player& player, qint32 count) {
    TTalents& talents = TTalents::Of(player);
    const TFed fed =
        Feed(player, u"RefreshTalentConfig"_s, {talents.Level, talents.Experience}, ARTICLE_Book, EXP_Book, count);
    talents.Level = fed.Level;
    talents.Experience = fed.Experience;
    // Needs the new level, so it comes after that is stored. The level also carries bonuses, hence
    // the working out that follows.
    talents.OpenSlots();
    player.WorkOut();
    player.Send(PACKETID_SC_NinjaTalent_Info_Ret, talents.Level, talents.Experience, talents.Data);
    return fed;
}
} // namespace

quint32 TalentLevel(Player& player) { return quint32(TTalents::Of(player).Level); }
quint32 TalentsDrawn(Player& player) { return quint32(TTalents::Of(player).Drawn); }
quint32 TalentInUse(Player& player, const THeroRecordPacket& hero) {
    // Compared by address: the hero must be the element of player.Heros itself, since a copy of
    // the first hero would get 0.
    if (&hero != &player.Heros[0]) return 0;
    TNinjaTalentData& data = TTalents::Of(player).Data;
    // UsedSlot counts from 1, and 0 means that none is in use; then no slot is found and the gate
    // talent takes over.
    const TNinjaTalentVO* const slot = data.GetNinjaTalentVOByIndex(data.UsedSlot - 1);
    return slot ? quint32(slot->Talent) : GateTalent(player);
}
void UseGateTalent(Player& player) {
    TTalents::Of(player).Data.UsedSlot = 0;
    TellTalent(player);
}
void TellTalent(Player& player) {
    // With a talent of 0 nothing is sent.
    if (const quint32 talent = TalentInUse(player, player.Heros[0]))
        player.Send(PACKETID_S2C_Jorvane_Hero_Talent, TJorvaneTalentPacket{player.Heros[0].Hero.Identifier, talent});
}

void AnswersNinjaTalent(GameAnswers& answers) {
    Player::Strengthen(u"NinjaTalent"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        // The bonuses of the level go to the first hero alone, again told by his address.
        if (&hero != &player.Heros[0]) return;
        const auto level = TableCells(u"RefreshTalentConfig"_s)[TalentLevel(player)];
        for (const QString& column : {u"Porperty"_s, u"Porpertyrate"_s}) Player::AddBonuses(values, level[column]);
    });
    answers.Enter([](GamePlayer& connection) { TellTalent(Player::Of(connection)); });
    answers.Answer(PACKETID_CS_NinjaTalent_Info_Req, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TTalents& talents = TTalents::Of(player);
        // The first request for this information brings 20 books and 20 brushes; Begun is set in
        // the same step, so later requests bring none.
        if (!std::exchange(talents.Begun, true))
            for (const quint32 article : {ARTICLE_Book, ARTICLE_Brush}) player.Give(article, START_Books);
        connection.Send(PACKETID_SC_NinjaTalent_Info_Ret, talents.Level, talents.Experience, talents.Data);
    });
    On(answers, Exchange<qint32, TFed>{PACKETID_CS_NinjaTalent_Upgrade_Req, PACKETID_SC_NinjaTalent_Upgrade_Ret},
       Upgrade);
    answers.Answer<TRefresh>(PACKETID_CS_NinjaTalent_Refresh_Req, [](GamePlayer& connection, const TRefresh& draw) {
        Player& player = Player::Of(connection);
        TTalents& talents = TTalents::Of(player);
        // The answer goes out with the result and the slots in either case, granted or refused.
        const quint32 result = Granted([&] {
            // Looked up before the brushes are spent, so a closed slot costs nothing.
            TNinjaTalentVO& slot = talents.Slot(draw.Slot);
            // A count of 0 or less still costs one brush.
            player.Spend(ARTICLE_Brush, quint32(std::max(1, draw.Count)));
            const bool well = draw.Count >= Config(CONST_CONFIGVALUE::NinjaTalent_Prices)[1][1].ToInt();
            // Drawn goes up with each draw, and odd ones bring row 2: the first, the third and so
            // on. Even ones bring row 1, unless enough brushes were spent.
            slot = TTalents::TalentOf(++talents.Drawn % 2 || well ? TALENT_Best : 1);
        });
        connection.Send(PACKETID_SC_NinjaTalent_Refresh_Ret, result, talents.Data);
        TellTalent(player);
    });
    On(answers, TalentUse, [](Player& player, const TTalentUse& use) {
        TTalents& talents = TTalents::Of(player);
        // Called for its check: it throws if the slot is closed, before UsedSlot changes.
        talents.Slot(use.Slot);
        talents.Data.UsedSlot = use.Slot;
        TellTalent(player);
        return talents.Data.CurHeroId = use.Hero;
    });
    On(answers, Exchange<TPair, TPair>{PACKETID_CS_RefreshTalent_Force, PACKETID_SC_RefreshTalent_Force},
       [](Player& player, const TPair& talentAndSlot) {
           TNinjaTalentVO& slot = TTalents::Of(player).Slot(talentAndSlot.Second);
           // Slot and talent are both checked before the brushes are spent, and the slot changes
           // after that.
           const TNinjaTalentVO chosen = TTalents::TalentOf(talentAndSlot.First);
           if (!chosen.Talent) throw Refusal{Refusal::Failed};
           player.Spend(ARTICLE_Brush, Config(CONST_CONFIGVALUE::NinjaTalent_Prices)[1][1].ToUInt());
           slot = chosen;
           TellTalent(player);
           return talentAndSlot;
       });
}
