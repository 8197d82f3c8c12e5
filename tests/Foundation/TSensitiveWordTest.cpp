/*
 * Checks that added words are masked with one asterisk per character whatever their case, and that
 * an adjoining letter protects a Latin word, while a digit does not and Chinese words need no
 * boundary.
 */
#include "Foundation/Utilities/TSensitiveWord.h"

#include <gtest/gtest.h>

namespace {
TEST(TSensitiveWord, MasksWordsWhereTheyStandAlone) {
    TSensitiveWord filter;
    for (const QString& word : {u"burro"_s, u" Burro velho "_s, u"ÓDIO"_s, u"坏"_s, u"坏人"_s, u" "_s})
        filter.AddKey(word);
    // Added words have no effect until Init has run.
    EXPECT_EQ(filter.Filter(u"burro"_s), u"burro");
    filter.Init();
    const std::pair<QString, QString> cases[] = {
        {u"Seu BURRO!"_s, u"Seu *****!"_s},
        {u"burro2burro"_s, u"*****2*****"_s},
        {u"burros, emburro"_s, u"burros, emburro"_s},
        {u"o burro velho"_s, u"o ***********"_s},
        {u"ódio"_s, u"****"_s},
        {u"好坏人坏b"_s, u"好***b"_s},
        {u""_s, u""_s},
    };
    for (const auto& [text, shown] : cases) EXPECT_EQ(filter.Filter(text), shown);
}
} // namespace
