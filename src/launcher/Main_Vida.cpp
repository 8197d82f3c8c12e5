#include "launcher/Main.h"

// Still to be written.
void Main::LigarServico() {}
void Main::AppOnFundo() {}
void Main::AppOnFrente() {}
void Main::RecarregarJogo(const QString&) {}
void Main::ColetarVelho() {}
void Main::CadaQuadro() {}
void Main::TeclaDoSistema(KeyEvent&) {}
void Main::MedirAparelho() {}
