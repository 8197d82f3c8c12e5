/*
 * Lets a player copy a hero he owns for a limited time, lists what can be copied and sells further
 * copies for gold. The three answers share his counters: copying uses up KEY_CopyNum or
 * KEY_CanCopyCount, buying adds to the latter, and the list reads the card and end time that
 * copying wrote.
 */
#include "Processors/Game/Lobby/Heroes/CopyClassroom/CopyClassroomPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_COUNTER;

// A few copies a day are free, more can be bought. The player has recruited the heroes whom he can copy.
void AnswersCopyClassroom(GameAnswers& answers) {
    On(answers, CopyHeros, [](Player& player) {
        const bool lasts = player.Counters[KEY_CopyEndTime] > qint64(Now());
        QList<TCopyHero> heros;
        for (const auto& [card, row] : TableCells(u"HeroReplacement"_s).asKeyValueRange())
            heros.append({card, quint8(HasHero(player, row[u"HeroID"_s].toUInt())),
                          quint8(lasts && player.Counters[KEY_CopyHeroCardID] == qint32(card))});
        std::ranges::sort(heros, {}, &TCopyHero::Card);
        return heros;
    });
    On(answers, CopyHero, [](Player& player, quint32 card) {
        const auto row = TableCells(u"HeroReplacement"_s)[card];
        if (!HasHero(player, row[u"HeroID"_s].toUInt())) throw Refusal{Refusal::Failed};
        // Free copies go first. If the config allows 2, the third takes one from KEY_CanCopyCount,
        // and with none left there it is refused before the card or the end time changes.
        if (player.Counters[KEY_CopyNum] < Config(CONST_CONFIGVALUE::CopyHero_ChangeHero_FreeCount).ToInt())
            ++player.Counters[KEY_CopyNum];
        else if (player.Counters[KEY_CanCopyCount] > 0) --player.Counters[KEY_CanCopyCount];
        else throw Refusal{Refusal::NoMoreToday};
        // There is room for one card and one end time, so a new copy replaces the former together
        // with its remaining time.
        player.Counters[KEY_CopyHeroCardID] = qint32(card);
        const auto end = Now() + row[u"TimeLimit"_s].toUInt();
        player.Counters[KEY_CopyEndTime] = qint32(end);
        return TCopyHeroRet{end, card};
    });
    On(answers, CopyBuy, [](Player& player) {
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold,
                   quint64(Config(CONST_CONFIGVALUE::CopyHero_ChangeHeroBuyGold).ToInt()));
        ++player.Counters[KEY_BuyCopyNum];
        ++player.Counters[KEY_CanCopyCount];
    });
}
