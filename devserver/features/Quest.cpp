#include "Logics/Quests/QuestPackets.h"
#include "Processors/Game/Lobby/Account/AccountPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace CONST_QUEST;

namespace {
constexpr quint32 ERRORCODE_NoSuchQuest = 1;
constexpr quint32 CLANS = 3;

void Act(GamePlayer& player, const TQuestActionRequest& request) {
    Story& story = Story::Of(player);
    const auto quest = quint32(request.QuestID);
    const bool accepts = request.ActionID == ACTIONID_ACCEPT;
    const bool allowed = accepts ? TableCells(u"Task"_s).contains(quest) && !story.Finished.contains(quest)
                                 : story.Accepted.contains(quest);
    player.Send(PACKETID_SC_Task_QuestActionRet,
                TTaskAction{allowed ? 0 : ERRORCODE_NoSuchQuest, request.ActionID, request.QuestID});
    if (!allowed) return;
    if (accepts) {
        story.Accepted += quest;
    } else {
        story.Accepted -= quest;
        story.Finished += quest;
        Player::Of(player).Reward(RewardsOf(TableCells(u"Task"_s)[quest][u"Rewards"_s]));
    }
}
} // namespace

void AnswersQuest(GameAnswers& answers) {
    answers.Answer(PACKETID_SC_Task_QuestInforReq, [](GamePlayer& player) {
        const Story& story = Story::Of(player);
        QList<TAcceptedQuestPacket> accepted;
        for (const quint32 quest : story.Accepted) accepted += TAcceptedQuestPacket{quest};
        player.Send(PACKETID_SC_Task_AlreadyAcceptTaskRet, accepted);
        player.Send(PACKETID_SC_Task_AlreadyFinishTaskRet, story.Finished.values());
        player.Send(PACKETID_SC_Task_CompleteSendInfor);
    });
    answers.Answer<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq, Act);

    // The guide.
    answers.Answer<QString>(PACKETID_CS_FreshGuide_CompleteStepReq,
                            [](GamePlayer& player, const QString& progress) { Story::Of(player).Guide = progress; });
    answers.Answer(PACKETID_CS_FreshGuide_PunyFamilyReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_FreshGuide_PunyFamilyRet, quint32(0), quint8(CLANS));
    });
    answers.Answer<quint8>(PACKETID_CS_FreshGuide_FamilyReq, [](GamePlayer& player, quint8 family) {
        if (family == 0 || family > CLANS) return;
        Player::Of(player).Set(BASEINFOINDEX_FamilyID, family);
    });
}
