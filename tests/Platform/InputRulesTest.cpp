/*
 * Runs typed text through input rules and compares what is left with what the row expects, for a
 * field that already holds three characters.
 */
#include "Platform/Display/InputRules.h"

#include "Platform/Text.h"

#include <gmock/gmock.h>

namespace {
TEST(InputRules, LetThroughWhatTheyAllow) {
    struct {
        InputRules Rules;
        QString Typed, Accepted;
    } const cases[] = {
        {{}, u"Zé <b>\r\n\t[你好]\x07"_s, u"Zé <b>[你好]"_s},
        {{.Multiline = true}, u"a\r\nb\rc\nd"_s, u"a\nb\nc\nd"_s},
        {{.Allowed = u"0-9"_s}, u"1-2 x9٣"_s, u"129"_s},
        {{.Allowed = u"a-zA-Z0-9\\-"_s}, u"AB12-cd_\\é"_s, u"AB12-cd"_s},
        {{.Allowed = u"[a-zA-Z0-9 ]"_s}, u"[Ana Lu 7]-"_s, u"Ana Lu 7"_s},
        {{.Allowed = u"-x\\]"_s}, u"[x-y]"_s, u"x-]"_s},
        {{.Allowed = u"0-9"_s, .MaxLength = 5}, u"1a2b3c"_s, u"12"_s}, // three are there already
        {{.MaxLength = 4}, u"\U0001F600"_s, u""_s},                    // no half characters
        {{.MaxLength = 2}, u"x"_s, u""_s},
    };
    // Filtering comes before the length limit: with room for 5 - 3 = 2, 1a2b3c first loses its
    // letters and is then cut to 12. A limit below what is already there lets nothing in.
    for (const auto& [rules, typed, accepted] : cases)
        EXPECT_EQ(rules.Accept(typed, 3), accepted) << rules.Allowed.toStdString();
}
} // namespace
