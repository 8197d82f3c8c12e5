/*
 * Checks the figures that Radiografia draws from a tree of display nodes: how much is visible,
 * which branches are heavy and which layers it picks out. Caixa builds the trees from named boxes
 * with a given number of text fields, so each expected number can be counted by hand. Nomes
 * shortens the layers to strings that can be compared.
 */
#include "launcher/Radiografia.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Display/VectorNode.h"

#include <gmock/gmock.h>

namespace {
struct TJanela : DisplayContainer {};

// A box counts itself along with its leaves: one with 9 fields weighs 10.
template <class T = TJanela> Ref<T> Caixa(const QString& nome, int folhas) {
    const Ref<T> caixa = Create<T>();
    caixa->SetName(nome);
    for (int i = 0; i < folhas; ++i) caixa->AddChild(Create<TextField>());
    return caixa;
}

QStringList Nomes(const QList<Radiografia::Camada>& camadas) {
    QStringList nomes;
    for (const auto& camada : camadas) nomes += u"%1=%2"_s.arg(camada.nome).arg(camada.visiveis);
    return nomes;
}

TEST(Radiografia, ContaOQueAparece) {
    const Ref<TimelineClip> clipe = Caixa<TimelineClip>(u"clipe"_s, 1);
    const Ref<Timeline> quadros = Create<Timeline>();
    quadros->Frames = 2;
    clipe->SetTimeline(quadros);
    clipe->Play();
    clipe->SetScrollRect({0, 0, 5, 5});
    clipe->AddChild(Create<BitmapNode>(Create<Picture>(1000, 1250)));
    clipe->AddChild(Create<BitmapNode>());
    clipe->AddChild(Create<VectorNode>(Create<VectorPicture>(PartDrawing{})));
    clipe->SetFilters({Create<BlurFilter>(4, 4)});
    clipe->SetCachedAsPicture(true);
    const Ref<TJanela> oculta = Caixa(u"instance12"_s, 3);
    oculta->SetVisible(false);
    oculta->ChildAt(0)->SetFilters(clipe->Filters());
    clipe->AddChild(oculta);

    // The five are the clip, its text, two bitmaps and a shape. The hidden box adds neither its
    // fields nor the filter inside it. The picture of 1000 x 1250 has 1.25 million pixels, shown
    // as 1.3.
    EXPECT_EQ(Radiografia::Contar(*clipe),
              u"visiveis=5 filtros=1 cache=1 textos=1 bitmaps=2 (1.3 Mpx) formas=1 tocando=1 mascaras=1"_s);
    EXPECT_EQ(Radiografia::ComFiltros(*clipe), QList<DisplayNode*>{clipe});
    // Hidden nodes count here: the five visible ones, the hidden box and its three fields.
    EXPECT_EQ(Radiografia::Objetos(clipe), 9);
    EXPECT_EQ(Radiografia::Visiveis(oculta), 0);
    EXPECT_EQ(Radiografia::Nome(*clipe), u"TimelineClip#clipe"_s);
    // A name such as instance12 is left out, and the type stands alone.
    EXPECT_EQ(Radiografia::Nome(*oculta), u"TJanela"_s);
}

TEST(Radiografia, AchaOsRamosPesados) {
    const Ref<TJanela> raiz = Caixa(u"raiz"_s, 0), jogo = Caixa(u"jogo"_s, 2);
    raiz->AddChild(Caixa(u"menu"_s, 1));
    raiz->AddChild(jogo);
    jogo->SetVisible(false);
    // The hidden branch is marked with ~ but still weighed: itself and two fields make 3. After @
    // stands the place in the parent. The heaviest comes first, and the part behind the bar goes
    // on inside it.
    EXPECT_EQ(Radiografia::Pesadas(*raiz), u"~TJanela#jogo@1=3 TJanela#menu@0=2 | TextField@0=1 TextField@1=1 | "_s);
    EXPECT_EQ(Radiografia::Pesadas(*Create<TextField>()), QString());
}

// It passes through what holds nearly everything, lists what is spread out, and goes on into a majority.
TEST(Radiografia, EscolheAsCamadas) {
    const Ref<TJanela> raiz = Caixa(u"raiz"_s, 1), palco = Caixa(u"palco"_s, 0), cena = Caixa(u"cena"_s, 0);
    raiz->AddChild(palco);
    palco->AddChild(Caixa(u"menu"_s, 9));
    palco->AddChild(Caixa(u"dica"_s, 1));
    palco->AddChild(cena);
    // Ten boxes of 4 and cena itself make 41. With menu 10, dica 2 and itself, palco has 54 of the
    // 56 under raiz, so it is passed through.
    for (int i = 0; i < 10; ++i) cena->AddChild(Caixa(u"papel"_s, 3));
    EXPECT_EQ(
        Nomes(Radiografia::Camadas(*raiz)).first(3),
        (QStringList{u"TJanela#palco>TJanela#cena@2{TJanela#papel}=41"_s,
                     u"TJanela#palco>TJanela#menu@0{TextField}=10"_s, u"TJanela#cena>TJanela#papel@0{TextField}=4"_s}));
    EXPECT_EQ(Radiografia::Camadas(*raiz).size(), 10); // eight of one parent at most
    EXPECT_EQ(Radiografia::Camadas(*Caixa(u"só folhas"_s, 5)).size(), 0);
}
} // namespace
