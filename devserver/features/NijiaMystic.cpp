#include "Logics/NijiaMystic/TNijiaMysticData.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
struct TNumbers {
    QList<quint32> Numbers;
    template <class V> void Fields(V& v) { v("Numbers", As<Counted<qint16>>(Numbers)); }
};
} // namespace

void AnswersNijiaMystic(GameAnswers& answers) {
    const auto data = std::make_shared<TNijiaMysticData>();
    data->MysticPointVect[0] = 60;
    data->MysticIdVect[0] = data->CurSelectMystic = 1;
    answers.Answer(PACKETID_CS_NijiaMystic_InitReq, [data](GamePlayer& player) {
        player.Send(PACKETID_SC_NijiaMystic_InitRet, TNumbers{data->MysticPointVect}, TNumbers{data->MysticIdVect},
                    data->CurSelectMystic, TNumbers{data->RefreshMaterialVect}, data->FlushTimes, data->CollectTimes);
    });
    answers.Answer<quint32>(PACKETID_CS_NijiaMystic_UpgradeReq, [data](GamePlayer& player, quint32 key) {
        data->MysticPointVect[0] -= std::min(data->MysticPointVect[0], 10u);
        const quint32 id = key == 0 ? 2 : 3; // of the rows that there are
        data->MysticIdVect[key == 0 ? 0 : 1] = id;
        player.Send(PACKETID_SC_NijiaMystic_UpgradeRet, 0, id, TNumbers{data->MysticPointVect});
    });
    answers.Answer<quint32>(PACKETID_CS_NijiaMystic_InstallReq, [data](GamePlayer& player, quint32 id) {
        data->CurSelectMystic = id;
        player.Send(PACKETID_SC_NijiaMystic_InstallRet, 0, id);
    });
    const auto draw = [data](quint32 first) {
        for (quint32 i = 0; i < 8; ++i) data->RefreshMaterialVect[i] = 1 + (first + i * 5) % 9;
    };
    answers.Answer<quint32>(PACKETID_CS_NijiaMystic_MakeReq, [data, draw](GamePlayer& player, quint32 kind) {
        draw(kind);
        player.Send(PACKETID_SC_NijiaMystic_MakeRet, 0, 0u, TNumbers{data->RefreshMaterialVect}, TNumbers{{1}});
    });
    answers.Answer(PACKETID_CS_NijiaMystic_CollectResetReq, [data, draw](GamePlayer& player) {
        draw(++data->FlushTimes);
        player.Send(PACKETID_SC_NijiaMystic_CollectResetRet, 0, TNumbers{data->RefreshMaterialVect});
    });
    answers.Answer(PACKETID_CS_NijiaMystic_CollectReq, [data](GamePlayer& player) {
        ++data->CollectTimes;
        data->MysticPointVect[0] += 20;
        data->RefreshMaterialVect.fill(0);
        player.Send(PACKETID_SC_NijiaMystic_CollectRet, 0, TNumbers{data->MysticPointVect});
    });
}
