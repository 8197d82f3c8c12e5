/*
 * Builds the surroundings in which the launcher's tests run: a local site with one account, a
 * temporary folder for content and store, a keychain in memory, and a fake client that writes what
 * it is asked into Anotacoes. The constructor starts no launcher, so a test can change content or
 * Settings before Iniciar. From then on it acts through clicks and keys, and reads the stage,
 * Cliente and the site's lines.
 */
#include "Launcher.h"

#include "Platform/Store.h"
#include "Resources/Settings.h"

#include <QDir>

namespace {
class ClienteFalso : public ClienteDoJogo {
public:
    explicit ClienteFalso(Anotacoes& notas) : FNotas(notas) { ++FNotas.Vivos; }
    ~ClienteFalso() override { --FNotas.Vivos; }

    void CoerceProperties(const Textos& parametros) override {
        Anotar(u"CoerceProperties"_s);
        FNotas.Parametros = parametros;
    }
    void CoerceResourceConfig(const Textos& versoes, const Textos& tamanhos) override {
        Anotar(u"CoerceResourceConfig"_s);
        FNotas.Versoes = versoes;
        FNotas.Tamanhos = tamanhos;
    }
    Ref<DisplayNode> Documento() override { return FNotas.Documento; }
    void LigarGanchos(const Ganchos& ganchos) override {
        Anotar(u"LigarGanchos"_s);
        FNotas.Pedidos = ganchos;
    }
    Conexoes Conexao() const override { return FNotas.Conexao; }
    FalhasDeTextura LerFalhasDeTextura() const override { return FNotas.Falhas; }
    DisplayContainer* RaizDaTela() const override { return FNotas.Raiz; }
    bool Escurece(const DisplayNode& no) const override { return &no == FNotas.Sombra; }
    Processadores LerProcessadores() const override { return {}; }
    Texturas ContarTexturas() const override { return {}; }
    void DescartarNoApp(Stage*) override { Anotar(u"DescartarNoApp"_s); }
    void Desconectar() override { Anotar(u"Desconectar"_s); }

private:
    void Anotar(const QString& chamada) const {
        // Noted before it throws, so a failing call stands in Chamadas while its maps aren't kept.
        // An empty FalhaEm matches no call.
        FNotas.Chamadas += chamada;
        if (chamada == FNotas.FalhaEm) throw Failure(u"não quero"_s);
    }
    Anotacoes& FNotas;
};

const TextField* Achar(const DisplayNode& no, const QString& texto) {
    if (!no.Shows()) return nullptr;
    if (const auto* campo = dynamic_cast<const TextField*>(&no)) return campo->Text() == texto ? campo : nullptr;
    if (const auto* caixa = dynamic_cast<const DisplayContainer*>(&no))
        for (const auto& filho : caixa->Children())
            if (const TextField* achado = Achar(*filho, texto)) return achado;
    return nullptr;
}
} // namespace

std::unique_ptr<ClienteDoJogo> FazerCliente(Anotacoes& notas) { return std::make_unique<ClienteFalso>(notas); }

Launcher::Launcher() : Segredos(std::make_shared<Chaveiro>()) {
    Conteudo(u"version.txt"_s, "7");
    Conteudo(u"7/resource_7.xml"_s, "<r/>");
    AbrirSite();
    Settings::Current().Site = Site->Address();
    Store::UseFolder(Pasta.filePath(u"dados"_s));
    Secrets::Use(Segredos);
}

Launcher::~Launcher() {
    // The launcher goes first, while its keychain and settings still stand; Load then undoes what
    // the test put in Settings.
    if (App) App->Discard();
    Secrets::Use(nullptr);
    Settings::Current() = Settings::Load();
}

void Launcher::AbrirSite(quint16 porta) {
    // The new server is built before the old one is released, so to take the same port again Site
    // must be reset first.
    Site = std::make_unique<DevServer>(Pasta.filePath(u"conteudo"_s), porta);
    Site->Players.Add(u"ana"_s, u"segredo+1"_s);
}

void Launcher::Iniciar() {
    if (App) App->Discard();
    // Emptied after the discard, as the old client writes here. FalhaEm and Falhas therefore have
    // to be set after Iniciar.
    Cliente = {};
    Store::UseFolder(Pasta.filePath(u"dados"_s));
    Secrets::Use(Segredos);
    App = Create<Main>([this](const Textos&) {
        if (Cliente.FalhaEm == u"Fabrica") throw Failure(u"não há"_s);
        return FazerCliente(Cliente);
    });
    TheStage().AddChild(App);
}

bool Launcher::Mostra(const QString& texto) { return Achar(TheStage(), texto); }

void Launcher::Tocar(const QString& texto) {
    const TextField* campo = Achar(TheStage(), texto);
    ASSERT_TRUE(campo) << texto.toStdString();
    TheStage().ClickAt(campo->BoundsIn(&TheStage()).center());
}

bool Launcher::Espera(const std::function<bool()>& ate) {
    return WaitUntil([&] {
        // The clock doesn't move on while waiting, so no timeout runs out here; that takes Passar.
        Clock::Advance(0);
        return ate();
    });
}

void Launcher::Digitar(const QString& texto, bool enter) {
    TheStage().KeyDown('A', 0, Stage::CtrlKey); // in place of what is there
    TheStage().Type(texto);
    if (enter) TheStage().KeyDown(13, 13);
}

void Launcher::Entrar(const QString& usuario, const QString& senha) {
    TheStage().ClickAt(USUARIO);
    Digitar(usuario);
    // Enter in the name field has to lead on to the password field, or the password would replace
    // the name.
    Passar(60);
    Digitar(senha);
}

// The entry is the site, a space and the session; a value without a space comes back whole.
QString Launcher::Sessao() const { return Segredos->Guardados[u"cookie"_s].section(u' ', -1); }

QStringList Launcher::Relatos(const QString& marca) const {
    QStringList linhas;
    for (const auto& linha : Site->Diagnostics.Lines)
        if (linha.Text.startsWith(marca)) linhas += linha.Text.mid(marca.size());
    return linhas;
}

void Launcher::Conteudo(const QString& caminho, const QByteArray& bytes) const {
    QFile arquivo(Pasta.filePath(u"conteudo/"_s + caminho));
    QDir().mkpath(QFileInfo(arquivo).path());
    ASSERT_TRUE(arquivo.open(QFile::WriteOnly) && arquivo.write(bytes) == bytes.size());
}
