/*
 * Builds the web address of a player's emblem picture, downloads the picture and uploads a new
 * one. Address gives an empty text when there is no web address to use, and Load and Save then
 * send nothing. Pictures travel as PNG, and their results come through callbacks.
 */
#include "Utilities/EmblemPicture.h"

#include "Externals/TExternalCore.h"
#include "Logics/Agent/TParametersCore.h"

#include <QBuffer>
#include <QImageReader>
#include <QUrl>

namespace {
// Another player made it: only what the editor makes is looked at. Its size stands in its head, before all pixels.
QImage Decode(const QByteArray& file) {
    QBuffer buffer;
    buffer.setData(file);
    QImageReader reader(&buffer, "PNG");
    const QSize size = reader.size();
    // A head that says 4096 by 4096 ends here with a null image, before room is taken for the
    // pixels. A file that can't be read as PNG has an invalid size and ends the same way.
    return size == QSize(EmblemPicture::SIZE_Emblem, EmblemPicture::SIZE_Emblem) ? reader.read() : QImage();
}
} // namespace

namespace EmblemPicture {
QString Address(const QString& user, quint32 emblem, const QString& query) {
    constexpr Text path = u"/emblema/imagem/%1_%2.png"; // on the host of the content
    const QString file = path.Arg(QString::fromLatin1(QUrl::toPercentEncoding(user)), emblem);
    // The path begins with a slash, so it replaces the whole path of the root and keeps only its
    // scheme and host.
    const QUrl url = QUrl(SParametersCore->CdnRoot()).resolved(QUrl(query.isEmpty() ? file : file + u'?' + query));
    return url.scheme().startsWith(u"http"_s) ? url.toString(QUrl::FullyEncoded) : QString();
}

Http::Handle Load(Owner* owner, const QString& address, std::function<void(Ref<Picture>)> done) {
    if (address.isEmpty()) return 0;
    Http::Request request;
    request.Url = address;
    request.OnDone = [done = std::move(done)](const Http::Answer& answer) {
        const QImage image = answer.Ok() ? Decode(answer.Body) : QImage();
        // Only a decoded picture is reported. After a failed answer or a wrong size the callback
        // stays silent, so a caller can't wait for it.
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
    if (const QString session = SExternalCore->SessionFor(address); !session.isEmpty())
        request.Headers = {{"Cookie", session.toUtf8()}}; // who he is
    request.Cookies = false;
    // Without redirects, the session header goes to this address alone.
    request.Redirects = false;
    // The buffer writes straight into the request's body, so the image has to be saved before the
    // request is moved away.
    QBuffer body(&request.Body);
    image.save(&body, "PNG");
    request.OnDone = [done](const Http::Answer& answer) { done(answer.Ok()); };
    request.OnFailed = [done](const Http::Answer&) { done(false); };
    Http::Send(owner, std::move(request));
}
} // namespace EmblemPicture
