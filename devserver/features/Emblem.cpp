#include "Processors/Game/Lobby/Emblem/EmblemPackets.h"
#include "devserver/Bag.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 ARTICLE_Essence = 14100114;
constexpr qint32 EXP_Essence = 50;

TEmblemInfor Start() {
    TEmblemInfor infor;
    const auto& table = TableCells(u"Emblem"_s);
    for (quint32 id = 1; id <= 8; ++id) {
        const auto row = table[id];
        const qint32 type = row[u"Type"_s].toInt();
        const qint32 state = id % 3 == 1 ? TEmblemData::UNLOCK : id % 3 == 2 ? TEmblemData::CANLOCK : TEmblemData::LOCK;
        infor.EmblemDatas += {qint32(id), type, state, row[u"Name"_s], row[u"Tips"_s], row[u"Error"_s]};
        infor.EmblemNum += state == TEmblemData::UNLOCK;
    }
    infor.RingId = 1;
    infor.EmblemId = 1;
    infor.Currid = 7;
    return infor;
}
} // namespace

void AnswersEmblem(GameAnswers& answers) {
    const auto infor = std::make_shared<TEmblemInfor>();
    const auto find = [infor](qint32 emblem) {
        return std::ranges::find(infor->EmblemDatas, emblem, &TEmblemData::EmblemId);
    };
    answers.Answer(PACKETID_CS_Emblem_Info_Req, [infor](GamePlayer& player) {
        if (infor->EmblemDatas.isEmpty()) {
            *infor = Start();
            Bag::Of(player).Give(player, ARTICLE_Essence, 30);
        }
        player.Send(PACKETID_SC_Emblem_Info_Ret, *infor);
    });
    answers.Answer<qint32>(PACKETID_CS_Emblem_Upgrade_Req, [infor](GamePlayer& player, qint32 count) {
        Bag::Of(player).TakeArticle(player, ARTICLE_Essence, quint32(std::max(0, count)));
        infor->RingExp += std::max(0, count) * EXP_Essence;
        const auto& levels = TableCells(u"EmblemRing"_s);
        while (infor->RingId < 6 && levels[quint32(infor->RingId) + 1][u"AllExp"_s].toInt() <= infor->RingExp)
            ++infor->RingId;
        player.Send(PACKETID_SC_Emblem_Upgrade_Ret, 0, infor->RingId, infor->RingExp);
    });
    answers.Answer<TEmblemName>(PACKETID_CS_Emblem_Update_Req, [=](GamePlayer& player, const TEmblemName& named) {
        if (const auto data = find(named.EmblemId); data != infor->EmblemDatas.end()) data->Name = named.Name;
        player.Send(PACKETID_SC_Emblem_Update_Ret, named);
    });
    answers.Answer<qint32>(PACKETID_CS_Emblem_Unlock_Req, [=](GamePlayer& player, qint32 emblem) {
        const auto data = find(emblem);
        if (data == infor->EmblemDatas.end() || data->Unlock != TEmblemData::CANLOCK)
            return player.Send(PACKETID_SC_Emblem_Unlock_Ret, 1);
        data->Unlock = TEmblemData::UNLOCK;
        ++infor->EmblemNum;
        player.Send(PACKETID_SC_Emblem_Unlock_Ret, 0, *data);
    });
    answers.Answer<qint32>(PACKETID_CS_Emblem_Set_Req, [=](GamePlayer& player, qint32 emblem) {
        if (const auto data = find(emblem); data != infor->EmblemDatas.end())
            (data->Type == 3 ? infor->Currid : infor->EmblemId) = emblem;
        player.Send(PACKETID_SC_Emblem_Set_Ret, emblem);
    });
}
