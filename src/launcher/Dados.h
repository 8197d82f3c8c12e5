#pragma once

#include "Platform/Text.h"

// A file that ships inside the launcher (Dados.qrc).
QByteArray LerDado(const QString& nome);
