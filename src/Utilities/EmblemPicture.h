#pragma once

#include "Platform/Display/Picture.h"
#include "Platform/Http.h"

// The pictures that players have made their emblems. The site keeps them, beside the content.
namespace EmblemPicture {
inline constexpr int SIZE_Emblem = 48; // square

QString Address(const QString& user, quint32 emblem, const QString& query = {}); // empty: there is no site
Http::Handle Load(Owner* owner, const QString& address, std::function<void(Ref<Picture>)> done); // if there is one
void Save(Owner* owner, const QString& address, const QImage& image, std::function<void(bool saved)> done);
} // namespace EmblemPicture
