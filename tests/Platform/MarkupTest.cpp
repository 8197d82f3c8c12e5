/*
 * Turns marked-up strings into plain text plus runs of formatting and checks both. Described
 * flattens the runs into one string, so that a row can state them in short form and a mismatch is
 * readable. The last test escapes a text first and expects parsing to give it back.
 */
#include "Platform/Display/Markup.h"

#include "Platform/Text.h"

#include <gmock/gmock.h>

namespace {
// Each run as "begin-end" with what it sets.
QString Described(const TextRuns& runs) {
    QStringList all;
    for (const auto& [begin, end, format] : runs.All()) {
        QString run = u"%1-%2"_s.arg(begin).arg(end);
        // Only what a tag has set is listed. The colour is printed in full, so #cc00 in the markup
        // shows as #00cc00.
        if (format.Font) run += u' ' + *format.Font;
        if (format.Size) run += u' ' + QString::number(*format.Size);
        if (format.Color) run += u' ' + format.Color->name();
        if (format.Bold) run += u" b"_s;
        if (format.Italic) run += u" i"_s;
        if (format.Underline) run += u" u"_s;
        if (format.Align) run += u" align"_s + QString::number(*format.Align);
        if (format.Link) run += u" ->"_s + *format.Link;
        all += run;
    }
    return all.join(u", "_s);
}

// Offsets count the UTF-16 units of the resulting text, not of the markup: in the row with HP, 12
// units precede the bold run and it ends at 34, the emoji counting as two. A closing tag ends only
// its own kind, so in the crossed row the underline outlasts the bold.
TEST(Markup, ShowsItsWordsWhateverTheTags) {
    struct {
        QString Marked, Text, Runs;
    } const cases[] = {
        {u"<font color = '#FFCC33'>Ana</font><font color=\"#FFFFFF\">\t1</font>\n"_s, u"Ana\t1\n"_s,
         u"0-3 #ffcc33, 3-5 #ffffff"_s},
        {u"<FONT SIZE=14 face='Arial Black' color=#cc00>a<b>b</b></FONT>c"_s, u"abc"_s,
         u"0-1 Arial Black 14 #00cc00, 1-2 Arial Black 14 #00cc00 b"_s},
        {u"<font color='#FF0000'>a<font size='9'>b</font></font>"_s, u"ab"_s, u"0-1 #ff0000, 1-2 9 #ff0000"_s},
        {u"<u><a href='event:7&amp;Ana'>ver</a></u> a<br/>b<BR>c"_s, u"ver a\nb\nc"_s, u"0-3 u ->7&Ana"_s},
        {u"<p align='center'>a</p><p align=\"right\">b</p>\nc<p>d</p>"_s, u"a\nb\nc\nd"_s, u"0-1 align1, 2-3 align2"_s},
        // Crossed, unclosed, closed without being open, unknown.
        {u"<b>a<u>b</b>c</u>d</i><i>e"_s, u"abcde"_s, u"0-1 b, 1-2 b u, 2-3 u, 4-5 i"_s},
        {u"<x y='1'>a</x><font size='+2' color='?'>b</font>"_s, u"ab"_s, {}},
        // What is no tag stays. A quote that is never closed swallows nothing.
        {u"HP < 50 <3 a<b c > d &lt;b&gt; &#65;&#x1F600; &zt; & &#0;"_s,
         u"HP < 50 <3 a d <b> A\U0001F600 &zt; & &#0;"_s, u"12-34 b"_s},
        {u"<font color='#FF0000>a</font> <b"_s, u"a <b"_s, u"0-1 #ff0000"_s},
        {u"<a href='event:a>b'>c</a>"_s, u"c"_s, u"0-1 ->a>b"_s},
    };
    for (const auto& [marked, text, runs] : cases) {
        const auto parsed = Markup::Parse(marked);
        EXPECT_EQ(parsed.Text, text);
        EXPECT_EQ(Described(parsed.Runs), runs) << marked.toStdString();
    }
}

TEST(Markup, ReadsBackWhatWasEscaped) {
    // Quotes, a blank line and the final newline must come back as well.
    const QString text = u"<Ana> & \"Zé\"\n\nfim 'x'\n"_s;
    EXPECT_EQ(Markup::Parse(u"<b>"_s + Markup::Escaped(text) + u"</b>"_s).Text, text);
}
} // namespace
