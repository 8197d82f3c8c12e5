/*
 * Leads the player through his quests and the first steps of the guide. A quest moves from
 * Accepted to Finished in the player's Story, and Act passes each request on to Accept or HandIn.
 * These refuse by throwing, which Act turns into the result number for the client.
 */
#include "Logics/Quests/QuestPackets.h"
#include "Processors/Game/Lobby/Account/Account/AccountPackets.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;
using namespace CONST_QUEST;

namespace {
constexpr quint32 CLANS = 3, CLAN_Small = 3; // which rewards those who join it

void Accept(const Player& player, Story& story, quint32 quest) {
    const auto row = TableCells(u"Task"_s)[quest];
    // A 0 means that no other quest has to be finished first.
    const quint32 before = row[u"PreTaskId"_s].toUInt();
    if (row.isEmpty() || story.Finished.contains(quest) || (before != 0 && !story.Finished.contains(before)))
        throw Refusal{Refusal::Failed};
    if (player.Level() < row[u"Accept"_s].toUInt()) throw Refusal{Refusal::LevelTooLow};
    story.Accepted += quest;
}

// The count of wins goes with the accepted quest. Being in Finished keeps Accept from taking the
// quest again.
void HandIn(Story& story, quint32 quest) {
    if (!story.IsDone(quest)) throw Refusal{Refusal::Failed};
    story.Accepted -= quest;
    story.Wins.remove(quest);
    story.Finished += quest;
}

void Act(GamePlayer& connection, const TQuestActionRequest& request) {
    Story& story = Story::Of(connection);
    Player& player = Player::Of(connection);
    const auto quest = quint32(request.QuestID);
    const bool accepts = request.ActionID == ACTIONID_ACCEPT;
    // A result of 0 is success; a refusal becomes its number instead of leaving this function.
    const quint32 result = Granted([&] { accepts ? Accept(player, story, quest) : HandIn(story, quest); });
    connection.Send(PACKETID_SC_Task_QuestActionRet, TTaskAction{result, request.ActionID, request.QuestID});
    // The reward comes only after a successful hand-in, and after its answer. As the quest is
    // finished by then, it can't be handed in for a second one.
    if (result == 0 && !accepts) player.Reward(RewardsOf(TableCells(u"Task"_s)[quest][u"Rewards"_s]));
}
} // namespace

void AnswersQuest(GameAnswers& answers) {
    answers.Answer(PACKETID_SC_Task_QuestInforReq, [](GamePlayer& player) {
        const Story& story = Story::Of(player);
        QList<TAcceptedQuestPacket> accepted;
        // A quest without wins so far is sent with a count of 0.
        for (const quint32 quest : story.Accepted) accepted += TAcceptedQuestPacket{quest, story.Wins.value(quest)};
        player.Send(PACKETID_SC_Task_AlreadyAcceptTaskRet, accepted);
        player.Send(PACKETID_SC_Task_AlreadyFinishTaskRet, story.Finished.values());
        // Sent last, after both lists, to tell the client that they are complete.
        player.Send(PACKETID_SC_Task_CompleteSendInfor);
    });
    answers.Answer<TQuestActionRequest>(PACKETID_CS_Task_QuestActionReq, Act);

    // The guide.
    answers.Answer<QString>(PACKETID_CS_FreshGuide_CompleteStepReq,
                            [](GamePlayer& player, const QString& progress) { Story::Of(player).Guide = progress; });
    answers.Answer(PACKETID_CS_FreshGuide_PunyFamilyReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_FreshGuide_PunyFamilyRet, quint32(0), quint8(CLAN_Small));
    });
    answers.Answer<quint8>(PACKETID_CS_FreshGuide_FamilyReq, [](GamePlayer& player, quint8 family) {
        Player& chooser = Player::Of(player);
        // A number outside 1 to 3, or a player who has a Country already, is passed over without
        // an answer.
        if (family == 0 || family > CLANS || chooser.Character.Country != 0) return;
        chooser.Set(BASEINFOINDEX_FamilyID, family);
        if (family != CLAN_Small) return;
        // Each entry of the setting is a pair of numbers and is given as a reward of its own.
        for (const Value& award : Config(CONST_CONFIGVALUE::CHOOSE_FAMILY_AWARD).AsList())
            chooser.Reward({{0, award[0].ToUInt(), award[1].ToUInt()}});
    });
}
