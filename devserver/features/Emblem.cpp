/*
 * Lets a player unlock, name and wear emblems and raise the level of their common ring by feeding
 * it essence. Describe works out the state of one emblem from the table and from what the player
 * owns; the list for the client and the check before unlocking both rest on it. Unlocking and
 * feeding change the player's strength, so both call WorkOut, which relies on the bonuses
 * registered at the end. Wearing is only a choice of what is shown and adds nothing to the values.
 */
#include "Processors/Game/Lobby/Growth/Emblem/EmblemPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Emblems.h"
#include "devserver/Feeding.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ARTICLE_Essence = 14100114, START_Essence = 30;
// UNLOCK_Level and UNLOCK_Ring are values of the column UnlockType and tell what its condition is
// compared with.
constexpr qint32 EXP_Essence = 50, UNLOCK_Level = 1, UNLOCK_Ring = 2, TYPE_Ring = 3;

TEmblemData Describe(Player& player, quint32 id) {
    const TEmblems& emblems = TEmblems::Of(player);
    const auto row = TableCells(u"Emblem"_s)[id];
    const qint32 kind = row[u"UnlockType"_s].toInt(), condition = row[u"Unlockcondition"_s].toInt();
    // An emblem with another kind of condition counts as reached.
    const bool reached = kind == UNLOCK_Level  ? qint32(player.Level()) >= condition
                         : kind == UNLOCK_Ring ? emblems.RingLevel >= condition
                                               : true;
    // Ownership is looked at first, so an emblem he has stays unlocked whatever its condition
    // says. CANLOCK means that he may unlock it but hasn't yet.
    const qint32 state = emblems.Own.contains(qint32(id)) ? TEmblemData::UNLOCK
                         : reached                        ? TEmblemData::CANLOCK
                                                          : TEmblemData::LOCK;
    // The name he gave it comes before the one in the table.
    return {qint32(id),     row[u"Type"_s].toInt(), state, emblems.Names.value(qint32(id), row[u"Name"_s]),
            row[u"Tips"_s], row[u"Error"_s]};
}

TEmblemInfor Infor(Player& player) {
    const TEmblems& emblems = TEmblems::Of(player);
    TEmblemInfor infor;
    // Stops at the first id that is missing, so the table must be numbered from 1 without gaps.
    for (quint32 id = 1; TableCells(u"Emblem"_s).contains(id); ++id) infor.EmblemDatas += Describe(player, id);
    infor.EmblemNum = qint32(emblems.Own.size());
    infor.RingId = emblems.RingLevel;
    infor.RingExp = emblems.RingExp;
    infor.EmblemId = emblems.Emblem;
    infor.Currid = emblems.Ring;
    return infor;
}

TFed Upgrade(Player& player, qint32 count) {
    TEmblems& emblems = TEmblems::Of(player);
    // Feed gets level and experience as values and returns the new ones, so they have to be
    // written back here.
    const TFed fed =
        Feed(player, u"EmblemRing"_s, {emblems.RingLevel, emblems.RingExp}, ARTICLE_Essence, EXP_Essence, count);
    emblems.RingLevel = fed.Level;
    emblems.RingExp = fed.Experience;
    // After the new level is stored, since the bonus of the ring is read from it.
    player.WorkOut();
    player.Send(PACKETID_SC_Emblem_Info_Ret, Infor(player)); // a ring may be his now
    return fed;
}

TEmblemData Unlock(Player& player, qint32 emblem) {
    // Refuses emblems he already owns as well as those whose condition isn't met.
    if (Describe(player, quint32(emblem)).Unlock != TEmblemData::CANLOCK) throw Refusal{Refusal::Failed};
    // Stored before the rest, so that WorkOut counts the new bonus and the answer shows the emblem
    // as unlocked.
    TEmblems::Of(player).Own += emblem;
    player.WorkOut();
    return Describe(player, quint32(emblem));
}
} // namespace

void AnswersEmblem(GameAnswers& answers) {
    // All that he has unlocked, also what he doesn't wear, and their common level.
    Player::Strengthen(u"Emblems"_s, [](Player& player, const THeroRecordPacket&, Player::TValues& values) {
        // Below the level that opens emblems neither they nor the ring add anything.
        if (player.Level() < Config(CONST_CONFIGVALUE::UNLOCK_Emblem)[3].ToUInt()) return;
        const TEmblems& emblems = TEmblems::Of(player);
        for (const qint32 own : emblems.Own)
            Player::AddBonuses(values, TableCells(u"Emblem"_s)[quint32(own)][u"AddAttribute"_s]);
        Player::AddBonuses(values, TableCells(u"EmblemRing"_s)[quint32(emblems.RingLevel)][u"Porperty"_s]);
    });
    // Remembers with the player that he has had his first essence.
    struct TStock {
        bool Given = false;
        void Fields(FieldVisitor& v) { v("Given", Given); }
    };
    answers.Answer(PACKETID_CS_Emblem_Info_Req, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // exchange sets the mark and returns the old one, so the 30 pieces are given the first
        // time he opens the view and not again.
        if (!std::exchange(player.State<TStock>(u"Essence"_s).Given, true)) player.Give(ARTICLE_Essence, START_Essence);
        connection.Send(PACKETID_SC_Emblem_Info_Ret, Infor(player));
    });
    // Request and answer are named here by hand, together with the types they carry.
    On(answers, Exchange<qint32, TFed>{PACKETID_CS_Emblem_Upgrade_Req, PACKETID_SC_Emblem_Upgrade_Ret}, Upgrade);
    answers.Answer<TEmblemName>(PACKETID_CS_Emblem_Update_Req, [](GamePlayer& connection, const TEmblemName& named) {
        TEmblems::Of(Player::Of(connection)).Names[named.EmblemId] = named.Name;
        connection.Send(PACKETID_SC_Emblem_Update_Ret, named);
    });
    On(answers, Exchange<qint32, TEmblemData>{PACKETID_CS_Emblem_Unlock_Req, PACKETID_SC_Emblem_Unlock_Ret}, Unlock);
    answers.Answer<qint32>(PACKETID_CS_Emblem_Set_Req, [](GamePlayer& connection, qint32 emblem) {
        Player& player = Player::Of(connection);
        TEmblems& emblems = TEmblems::Of(player);
        // For an emblem he doesn't own nothing changes and no answer is sent. Otherwise its type
        // decides the place: type 3 goes to the ring, all others to the emblem, so he can wear one
        // of each.
        if (!emblems.Own.contains(emblem)) return;
        (Describe(player, quint32(emblem)).Type == TYPE_Ring ? emblems.Ring : emblems.Emblem) = emblem;
        connection.Send(PACKETID_SC_Emblem_Set_Ret, emblem);
    });
}
