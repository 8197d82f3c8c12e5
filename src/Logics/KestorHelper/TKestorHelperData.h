#pragma once

#include "Platform/Fields.h"

// How far the player has come with the tutor's questions.
class TKestorHelperData : public Object {
public:
    quint32 AnswerLevel = 0;    // of the last question that he answered
    bool IsHasQuestion = false; // one waits for him
};

struct TKestorAnswer {
    quint32 Level = 0, Answer = 0; // the question's, and the answer's number from 1
    template <class V> void Fields(V& v) { v("Level", Level)("Answer", Answer); }
};
struct TKestorFeedback {
    qint32 Answer = 0;
    quint32 AnswerLevel = 0, HasQuestion = 0, Silver = 0, Gift = 0;
    template <class V> void Fields(V& v) {
        v("Answer", Answer)("AnswerLevel", AnswerLevel)("HasQuestion", HasQuestion)("Silver", Silver)("Gift", Gift);
    }
};
