#pragma once

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "content/Build.h"
#include "content/Texture.h"
#include "devserver/WebServer.h"

#include <QDir>
#include <QElapsedTimer>

// The textures of content/, for a client that asks for them. Make it before anything is loaded.
//
//     Pictures pictures;
//     …
//     EXPECT_TRUE(WaitUntil([&] { return pictures.Loaded(); }));
class Pictures {
public:
    Pictures() {
        FWeb.Get(u"conteudo/"_s, [this](const auto&, const QString& path) {
            const QString folder = u"textures/%1/"_s.arg(path.section(u'/', -2, -2));
            const quint32 id = path.section(u'/', -1).section(u'.', 0, 0).toUInt(nullptr, 16);
            const QStringList found = QDir(u"content/"_s + folder).entryList({u"%1-*.svg"_s.arg(id)});
            if (found.isEmpty()) return WebAnswer{404};
            static QHash<QString, QByteArray> made; // for all tests of this program
            QByteArray& texture = made[folder + found[0]];
            if (texture.isEmpty()) texture = MakeTexture(FSkins, folder + found[0], id);
            return WebAnswer{200, texture, "application/octet-stream"};
        });
        FSince.start();
        SParametersCore->CoerceProperties({{u"cdnRoot"_s, FWeb.Address() + u"conteudo/"_s}});
    }
    // Goes on with what is on its way, in real time: a download that is slow has not failed.
    bool Loaded() {
        if (FSince.elapsed() > 0) Clock::Advance(std::min<qint64>(FSince.restart(), 50)); // else the parts get lost
        SResourcesCore->Update();
        return !SResourcesCore->Loading();
    }

private:
    WebServer FWeb;
    Skins FSkins{u"content"_s};
    QElapsedTimer FSince;
};
