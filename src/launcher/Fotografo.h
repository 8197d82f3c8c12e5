#pragma once

#include "Platform/Errors.h"
#include "Platform/Owner.h"

class Stage;

// Waits until the game stands as far as it gets, writes the stage as a picture, says which screen that is, and ends the
// program; with an error when one happens on the way, or when it takes too long.
class Fotografo : public Owner {
public:
    Fotografo(Stage& palco, const QString& arquivo);
    ~Fotografo() override;

private:
    void CadaQuadro();
    void Fotografar();
    void Demorou();
    void Terminar(const QString& erro = {});

    Stage& FPalco;
    QString FArquivo;
    int FQuadrosParado = 0;
    TReporter FAntes;
    bool FTerminou = false;
};
