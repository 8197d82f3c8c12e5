#include "Logics/NinjaTalent/TNinjaTalentData.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Bag.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ARTICLE_Book = 14100115, ARTICLE_Brush = 14100116;
constexpr qint32 EXP_Book = 25, SLOTS = 6, OPEN = 3;

struct TTalents {
    TNinjaTalentData Data;
    qint32 Level = 1, Experience = 0, Drawn = 0;
    void Draw(qint32 slot, qint32 talent) {
        if (auto* const box = Data.GetNinjaTalentVOByIndex(slot))
            *box = {talent, talent, TableCells(u"RefreshTalent"_s)[quint32(talent)][u"Talent"_s].toInt(), false};
    }
};
} // namespace

void AnswersNinjaTalent(GameAnswers& answers) {
    const auto talents = std::make_shared<TTalents>();
    answers.Answer(PACKETID_CS_NinjaTalent_Info_Req, [talents](GamePlayer& player) {
        if (!talents->Data.Count()) {
            for (qint32 i = 0; i < SLOTS; ++i) talents->Data.Add({});
            for (qint32 i = 0; i < OPEN; ++i) talents->Draw(i, i % 2 + 1);
            Bag::Of(player).Give(player, ARTICLE_Book, 20);
            Bag::Of(player).Give(player, ARTICLE_Brush, 20);
        }
        player.Send(PACKETID_SC_NinjaTalent_Info_Ret, talents->Level, talents->Experience, talents->Data);
    });
    answers.Answer<qint32>(PACKETID_CS_NinjaTalent_Upgrade_Req, [talents](GamePlayer& player, qint32 count) {
        const auto& levels = TableCells(u"RefreshTalentConfig"_s);
        Bag::Of(player).TakeArticle(player, ARTICLE_Book, quint32(std::max(0, count)));
        talents->Experience += std::max(0, count) * EXP_Book;
        while (levels.contains(quint32(talents->Level) + 1) &&
               levels[quint32(talents->Level) + 1][u"AllExp"_s].toInt() <= talents->Experience)
            ++talents->Level;
        player.Send(PACKETID_SC_NinjaTalent_Upgrade_Ret, 0, talents->Level, talents->Experience);
    });
    struct TRefresh {
        qint32 Slot = 0, Item = 0, Count = 0;
        void Fields(FieldVisitor& v) { v("Slot", Slot)("Item", Item)("Count", Count); }
    };
    answers.Answer<TRefresh>(PACKETID_CS_NinjaTalent_Refresh_Req, [talents](GamePlayer& player, const TRefresh& draw) {
        Bag::Of(player).TakeArticle(player, ARTICLE_Brush, quint32(std::max(0, draw.Count)));
        talents->Draw(draw.Slot - 1, ++talents->Drawn % 2 + 1);
        player.Send(PACKETID_SC_NinjaTalent_Refresh_Ret, 0, talents->Data);
    });
    struct TPair {
        qint32 First = 0, Second = 0;
        void Fields(FieldVisitor& v) { v("First", First)("Second", Second); }
    };
    answers.Answer<TPair>(PACKETID_CS_NinjaTalent_Set_Req, [talents](GamePlayer& player, const TPair& slotAndHero) {
        talents->Data.CurHeroId = slotAndHero.Second;
        player.Send(PACKETID_SC_NinjaTalent_Set_Ret, 0, slotAndHero.Second);
    });
    answers.Answer<TPair>(PACKETID_CS_RefreshTalent_Force, [talents](GamePlayer& player, const TPair& talentAndSlot) {
        talents->Draw(talentAndSlot.Second - 1, talentAndSlot.First);
        player.Send(PACKETID_SC_RefreshTalent_Force, 0, talentAndSlot);
    });
}
