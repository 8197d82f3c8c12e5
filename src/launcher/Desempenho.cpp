#include "launcher/Desempenho.h"

// Still to be written.
void Desempenho::Construct(Stage&) { FPainel = Create<DisplayContainer>(); }
