/*
 * Opens a text field over the stage, types into it and closes it in five ways, checking after each
 * that the closing callback ran once and with the right arguments. The callback also looks at the
 * field from inside, so each record shows its state at that moment.
 */
#include "launcher/CampoNativo.h"

#include "Game.h"
#include "Platform/Device.h"

namespace {
struct CampoNativoTest : Game {
    Ref<CampoNativo> Abrir(CampoNativo::Opcoes opcoes) {
        Fechamentos.clear();
        opcoes.AoFechar = [this](const QString& texto, bool confirmado, bool fecharTeclado) {
            // The fourth part is Aberto() followed by Texto(): the lone 0 at the end of "oi! 1 1
            // 0" means already closed, with its text emptied.
            Fechamentos +=
                u"%1 %2 %3 %4"_s.arg(texto, QString::number(confirmado), QString::number(fecharTeclado),
                                     Campo ? u"%1%2"_s.arg(int(Campo->Aberto())).arg(Campo->Texto()) : u""_s);
        };
        return Campo = Create<CampoNativo>(TheStage(), std::move(opcoes));
    }
    Ref<CampoNativo> Campo;
    QStringList Fechamentos;
};

TEST_F(CampoNativoTest, DizComoFoiFechado) {
    struct {
        std::function<void()> Gesto;
        QString Fechamento;
    } const casos[] = {
        {[&] { EXPECT_FALSE(TheStage().KeyDown(13, 13)); }, u"oi! 1 1 0"_s},
        {[&] {
             TheStage().PointerDown({600, 300});
         },
         u"oi! 0 1 0"_s},
        {[&] { TheStage().SetFocus(nullptr); }, u"oi! 0 0 0"_s},
        {[&] { TheStage().Focus()->Raise(TextInput::KeyboardHidden); }, u"oi! 0 0 0"_s},
        {[&] { Campo->Fechar(); }, u"oi! 0 0 0"_s},
    };
    for (const auto& [gesto, fechamento] : casos) {
        Abrir({.Texto = u"oi"_s});
        TheStage().ClickAt({120, 40}); // on the label
        TheStage().Type(u"!"_s);
        EXPECT_TRUE(Campo->Aberto());
        gesto();
        TheStage().PointerUp({600, 300});
        // Closing again must add no record, not even after the gesture that was Fechar() itself.
        Campo->Fechar();
        EXPECT_EQ(Fechamentos, QStringList{fechamento});
        EXPECT_EQ(TheStage().Count(), 0);
    }
}
} // namespace
