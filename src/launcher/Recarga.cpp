#include "launcher/Recarga.h"

// Still to be written.
void Recarga::Construct(const QString&, std::function<QString()>) {}
void Recarga::Abrir() {}
void Recarga::Fechar() {}
