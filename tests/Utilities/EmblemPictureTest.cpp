/*
 * Checks which downloaded files are accepted as emblems, with a local web server that hands out
 * one fitting picture and two that must be turned away.
 */
#include "Utilities/EmblemPicture.h"

#include "Game.h"
#include "Wait.h"
#include "devserver/WebServer.h"

#include <QBuffer>

namespace {
QByteArray Png(int side) {
    QByteArray file;
    QBuffer buffer(&file);
    QImage image(side, side, QImage::Format_RGB32);
    image.fill(Qt::red);
    image.save(&buffer, "PNG");
    return file;
}

// Other players make them: what the editor doesn't make isn't even decoded.
TEST(EmblemPicture, OnlyWhatTheEditorMakesIsShown) {
    WebServer web;
    // The second file is a real PNG of the wrong size. The third is an SVG under a PNG's name, so
    // the name alone doesn't let a file through.
    QHash<QString, QByteArray> files{
        {u"good.png"_s, Png(EmblemPicture::SIZE_Emblem)},
        {u"large.png"_s, Png(4000)},
        {u"drawn.png"_s, "<svg xmlns='http://www.w3.org/2000/svg' width='48' height='48'></svg>"}};
    int served = 0;
    web.Get(u"e/"_s, [&](const auto&, const QString& name) {
        ++served;
        return WebAnswer{.Body = files.value(name)};
    });
    Owner owner;
    QStringList shown;
    for (const QString& name : {u"large.png"_s, u"drawn.png"_s, u"good.png"_s})
        EmblemPicture::Load(&owner, web.Address() + u"e/"_s + name, [&, name](Ref<Picture>) { shown += name; });
    // The refused files must have been requested too, so that it is their content that keeps them
    // out. Their callbacks don't run, which leaves one name in the list.
    EXPECT_TRUE(WaitUntil([&] { return served == 3 && !shown.isEmpty(); }));
    EXPECT_EQ(shown, QStringList{u"good.png"_s});
}
} // namespace
