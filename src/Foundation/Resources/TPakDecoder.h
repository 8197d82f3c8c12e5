#pragma once

#include "Platform/Display/Picture.h"
#include "Platform/Session.h"

// Decodes the images of texture files. An image holds the pictures of one sequence.
class TPakDecoder {
public:
    using TPictures = QHash<QByteArray, Ref<Picture>>; // by their files
    using TImages = QHash<QByteArray, QImage>;
    // Throws when one of the pictures is broken. The texture's identifier is for the report. A quarter of all pictures
    // are there twice, so those that the texture has already are taken from `known`, which remembers the others.
    QList<Ref<Picture>> Decode(const QByteArray& image, quint32 texture, TPictures& known, const TImages& ahead = {});
    // The ground of a town would hold up a frame: this part of the work can be done beside the game.
    static TImages DecodeAhead(const QByteArray& image);

    // For the launcher, which reports them: how many images were broken, and what was wrong with the last one.
    qint32 Falhas() const { return FFalhas; }
    const QString& UltimaFalha() const { return FUltimaFalha; }

private:
    qint32 FFalhas = 0;
    QString FUltimaFalha;
};
inline constexpr Single<TPakDecoder> SPakDecoder;
