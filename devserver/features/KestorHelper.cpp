/*
 * A quiz with questions tied to player levels, answered in rising order. The only state is the
 * level of the last answered question; from it the next one is searched anew for the progress
 * packet, for checking an answer and for the feedback.
 */
#include "Logics/KestorHelper/TKestorHelperData.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 SILVER_Right = 500;

struct TQuiz {
    quint32 Level = 0; // of the last question that he has answered
    void Fields(FieldVisitor& v) { v("Level", Level); }
};
} // namespace

// The questions of content/tables/NinjiaQuestions.txt, each from its level on.
void AnswersKestorHelper(GameAnswers& answers) {
    const auto question = [](quint32 level) {
        for (const auto& row : TableCells(u"NinjiaQuestions"_s))
            if (row[u"Level"_s].toUInt() == level) return row;
        return TCells();
    };
    const auto next = [=](Player& player) { // its level, or 0
        // If he answered level 10 last, is at level 14 and there are questions for 12 and 15, this
        // gives 12, and after that 0 until he reaches 15.
        for (quint32 level = player.State<TQuiz>(u"Quiz"_s).Level + 1; level <= player.Level(); ++level)
            if (!question(level).isEmpty()) return level;
        return 0u;
    };
    answers.Answer(PACKETID_CS_KestorHelper_Progress_Req, [=](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        connection.Send(PACKETID_SC_KestorHelper_Progress_Ret, 0, player.State<TQuiz>(u"Quiz"_s).Level,
                        quint32(next(player) != 0));
    });
    On(answers,
       Exchange<TKestorAnswer, TKestorFeedback>{PACKETID_CS_KestorHelper_Answer_Req,
                                                PACKETID_SC_KestorHelper_Answer_Ret},
       [=](Player& player, const TKestorAnswer& answer) {
           TQuiz& quiz = player.State<TQuiz>(u"Quiz"_s);
           // Without the test for 0 an answer for level 0 would pass whenever no question is left,
           // as next then gives 0 too.
           if (answer.Level == 0 || answer.Level != next(player)) throw Refusal{Refusal::Failed};
           // Set before the answer is judged: a wrong answer uses up the question as well, and the
           // feedback below already looks past it.
           quiz.Level = answer.Level;
           const bool right = question(answer.Level)[u"RightAnswer"_s].toUInt() == answer.Answer;
           const quint32 silver = right ? SILVER_Right : 0;
           player.Reward({{0, 0, silver}});
           return TKestorFeedback{qint32(answer.Answer), answer.Level, next(player) != 0, silver, 0};
       });
}
