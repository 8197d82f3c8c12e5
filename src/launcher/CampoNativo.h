#pragma once

#include "Platform/Display/Container.h"
#include "Platform/Display/TextField.h"

class Stage;

// A band across the top of the stage in which the player types one line, with the soft keyboard where there is one.
// It is open from the start, and closes once.
class CampoNativo : public DisplayContainer {
public:
    static constexpr QRectF FAIXA{90, 10, 1070, 66}; // a touch outside closes it

    struct Opcoes {
        QString Rotulo = u"Digite"_s; // shown in upper case
        QString Texto;
        bool Senha = false;
        int Max = 0;      // characters; 0: no limit
        QString Restrito; // allowed characters, as of a TextField
        bool Numerico = false;
        QString TeclaEnter = u"done"_s; // the soft keyboard's label: done, go, next
        std::function<void(const QString& texto)> AoMudar;
        // Confirmed by the return key only. `fecharTeclado`: the soft keyboard is still there, and the caller closes
        // it.
        std::function<void(const QString& texto, bool confirmado, bool fecharTeclado)> AoFechar;
    };

    void Construct(Stage& palco, Opcoes opcoes);

    bool Aberto() const { return FTexto; }
    QString Texto() const { return FTexto ? FTexto->Text() : QString(); } // "" once it has closed
    void Fechar(bool confirmado = false, bool fecharTeclado = false);

private:
    void TextoOnMudar();
    void TextoOnTecla(KeyEvent& tecla);
    void TextoOnSair();
    void PalcoOnToque(PointerEvent& toque);
    void Desenhar();

    Stage* FPalco = nullptr;
    Ref<TextField> FTexto;
    Opcoes FOpcoes;
};
