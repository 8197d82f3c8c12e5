#pragma once

#include "Platform/Display/Picture.h"
#include "Platform/Session.h"

// Decodes the images of texture files. An image holds the pictures of one sequence.
class TPakDecoder {
public:
    // Throws when one of the pictures is broken. The texture's identifier is for the report.
    QList<Ref<Picture>> Decode(const QByteArray& image, quint32 texture);

    // For the launcher, which reports them: how many images were broken, and what was wrong with the last one.
    qint32 Falhas() const { return FFalhas; }
    const QString& UltimaFalha() const { return FUltimaFalha; }

private:
    qint32 FFalhas = 0;
    QString FUltimaFalha;
};
inline constexpr Single<TPakDecoder> SPakDecoder;
