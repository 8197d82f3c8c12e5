/*
 * Answers mentorship requests through AnswerMasters, leaving packet numbers as they are.
 */
#include "devserver/Masters.h"

void AnswersMentorship(GameAnswers& answers) {
    AnswerMasters(answers, {u"Mentorship"_s, [](quint32 packet) { return packet; }, false});
}
