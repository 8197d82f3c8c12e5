/*
 * Runs two game clients one after the other in one process, against the same local servers. Each
 * gets its parameters, goes on the stage, logs in, and is then discarded, disconnected and
 * released, which must leave the stage empty.
 */
#include "launcher/ClienteDoJogo.h"

#include "Modules.h"
#include "Platform/Display/Stage.h"
#include "Wait.h"
#include "devserver/game/GameServers.h"

#include <gtest/gtest.h>

namespace {
// As after a reload: the second knows nothing of the first, and nothing of the first is left.
TEST(ClienteDoJogo, UmDepoisDoOutro) {
    Stage& palco = Stage::Main();
    GameServers servidores;
    for (const QString& usuario : {u"ana"_s, u"rui"_s}) {
        auto cliente = AbrirCliente({});
        LoadLobbyModules(); // there is no content server
        cliente->CoerceProperties({{u"gatewayIP"_s, u"127.0.0.1"_s},
                                   {u"gatewayPort"_s, QString::number(servidores.Status.Port())},
                                   {u"username"_s, usuario},
                                   {u"agent"_s, u"1"_s},
                                   {u"server"_s, u"1"_s},
                                   {u"token"_s, u"x"_s}});
        palco.AddChild(cliente->Documento());
        EXPECT_FALSE(cliente->RaizDaTela());
        EXPECT_TRUE(WaitUntil([&] {
            // The wait has to run the frames itself. It compares the user's name, so a player left
            // from the round before can't pass for this one.
            palco.RunFrame();
            const auto& jogadores = servidores.Gate.Players();
            return !jogadores.empty() && jogadores[0]->Login.OperatorUserID == usuario;
        }));
        EXPECT_EQ(cliente->Conexao(), ClienteDoJogo::Conectada);
        EXPECT_EQ(cliente->RaizDaTela()->GetStage(), &palco);

        cliente->DescartarNoApp(&palco);
        cliente->Desconectar();
        EXPECT_EQ(cliente->Conexao(), ClienteDoJogo::Caida);
        cliente.reset();
        EXPECT_EQ(palco.Count(), 0);
        // The servers outlive both rounds: until the gate is empty, jogadores[0] could still be
        // the first user.
        EXPECT_TRUE(WaitUntil([&] { return servidores.Gate.Players().empty(); }));
    }
    Stage::EndMain();
}
} // namespace
