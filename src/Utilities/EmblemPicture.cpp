#include "Utilities/EmblemPicture.h"

#include "Logics/Agent/TParametersCore.h"

#include <QBuffer>
#include <QUrl>

namespace EmblemPicture {
QString Address(const QString& user, quint32 emblem, const QString& query) {
    constexpr Text path = u"/emblema/imagem/%1_%2.png"; // on the host of the content
    const QString file = path.Arg(QString::fromLatin1(QUrl::toPercentEncoding(user)), emblem);
    const QUrl url = QUrl(SParametersCore->CdnRoot()).resolved(QUrl(query.isEmpty() ? file : file + u'?' + query));
    return url.scheme().startsWith(u"http"_s) ? url.toString(QUrl::FullyEncoded) : QString();
}

Http::Handle Load(Owner* owner, const QString& address, std::function<void(Ref<Picture>)> done) {
    if (address.isEmpty()) return 0;
    Http::Request request;
    request.Url = address;
    request.OnDone = [done = std::move(done)](const Http::Answer& answer) {
        const QImage image = answer.Ok() ? QImage::fromData(answer.Body) : QImage();
        if (!image.isNull()) done(Create<Picture>(image));
    };
    return Http::Send(owner, std::move(request));
}

void Save(Owner* owner, const QString& address, const QImage& image, std::function<void(bool saved)> done) {
    if (address.isEmpty()) return done(false);
    Http::Request request;
    request.Url = address;
    request.Method = Http::Request::Post;
    request.ContentType = "image/png";
    QBuffer body(&request.Body);
    image.save(&body, "PNG");
    request.OnDone = [done](const Http::Answer& answer) { done(answer.Ok()); };
    request.OnFailed = [done](const Http::Answer&) { done(false); };
    Http::Send(owner, std::move(request));
}
} // namespace EmblemPicture
