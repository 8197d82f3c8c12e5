#include "launcher/Radiografia.h"

#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Display/VectorNode.h"
#include "Platform/Numbers.h"

namespace {
constexpr int NIVEIS_Pesadas = 4, NIVEIS_Camadas = 8;
constexpr qsizetype RAMOS_Pesadas = 4, CAMADAS_PorNivel = 8;
constexpr int VISIVEIS_Minimo = 3; // of a layer

// What a clip doesn't have on its present frame is as good as absent.
bool Aparece(const DisplayNode& no) { return no.Visible() && no.OnFrame(); }

std::span<const Ref<DisplayNode>> Filhos(const DisplayNode& no) {
    const auto* caixa = dynamic_cast<const DisplayContainer*>(&no);
    return caixa ? std::span(caixa->Children()) : std::span<const Ref<DisplayNode>>();
}

struct Censo {
    int visiveis = 0, filtros = 0, cache = 0, mascaras = 0, textos = 0, bitmaps = 0, formas = 0, tocando = 0;
    double pixels = 0;
};

void ContarEm(Censo& censo, const DisplayNode& no) {
    if (!Aparece(no)) return;
    ++censo.visiveis;
    censo.filtros += !no.Filters().isEmpty();
    censo.cache += no.CachedAsPicture();
    censo.mascaras += no.Mask() || !no.ScrollRect().isEmpty();
    if (dynamic_cast<const TextField*>(&no)) {
        ++censo.textos;
    } else if (const auto* bitmap = dynamic_cast<const BitmapNode*>(&no)) {
        ++censo.bitmaps;
        if (const auto& imagem = bitmap->GetPicture()) censo.pixels += double(imagem->Width()) * imagem->Height();
    } else {
        censo.formas += dynamic_cast<const VectorNode*>(&no) != nullptr;
    }
    const auto* clipe = dynamic_cast<const TimelineClip*>(&no);
    censo.tocando += clipe && clipe->TotalFrames() > 1 && clipe->IsPlaying();
    for (const auto& filho : Filhos(no)) ContarEm(censo, *filho);
}

void JuntarComFiltros(DisplayNode& no, QList<DisplayNode*>& lista) {
    if (!Aparece(no)) return;
    if (!no.Filters().isEmpty()) lista += &no;
    for (const auto& filho : Filhos(no)) JuntarComFiltros(*filho, lista);
}

// The largest child, for the label of its parent.
QString Maior(const DisplayNode& no) {
    const DisplayNode* maior = nullptr;
    int visiveis = 0;
    for (const auto& filho : Filhos(no)) {
        const int dele = Radiografia::Visiveis(filho);
        if (dele <= visiveis) continue;
        maior = filho;
        visiveis = dele;
    }
    return maior ? u'{' + Radiografia::Nome(*maior) + u'}' : QString();
}

QString Lugar(const DisplayNode& no, int indice) { return Radiografia::Nome(no) + u'@' + QString::number(indice); }

struct Ramo {
    int indice = 0, total = 0;
};
QList<Ramo> RamosPorTamanho(const DisplayNode& no) {
    QList<Ramo> ramos;
    for (const auto& filho : Filhos(no)) ramos += {int(ramos.size()), Radiografia::Objetos(filho)};
    std::stable_sort(ramos.begin(), ramos.end(), [](const Ramo& a, const Ramo& b) { return a.total > b.total; });
    return ramos;
}

QList<Radiografia::Camada> CamadasDe(const DisplayNode& no, const QString& prefixo) {
    QList<Radiografia::Camada> camadas;
    int indice = -1;
    for (const auto& filho : Filhos(no)) {
        ++indice;
        const int visiveis = Radiografia::Visiveis(filho);
        if (visiveis == 0) continue;
        camadas += {filho, prefixo + Lugar(*filho, indice) + Maior(*filho), visiveis};
    }
    std::stable_sort(camadas.begin(), camadas.end(),
                     [](const auto& a, const auto& b) { return a.visiveis > b.visiveis; });
    return camadas;
}
} // namespace

int Radiografia::Objetos(const DisplayNode* no) {
    if (!no) return 0;
    int total = 1;
    for (const auto& filho : Filhos(*no)) total += Objetos(filho);
    return total;
}

int Radiografia::Visiveis(const DisplayNode* no) {
    if (!no || !Aparece(*no)) return 0;
    int visiveis = 1;
    for (const auto& filho : Filhos(*no)) visiveis += Visiveis(filho);
    return visiveis;
}

QList<DisplayNode*> Radiografia::ComFiltros(DisplayNode& no) {
    QList<DisplayNode*> lista;
    JuntarComFiltros(no, lista);
    return lista;
}

QString Radiografia::Contar(const DisplayNode& raiz) {
    Censo censo;
    ContarEm(censo, raiz);
    return u"visiveis=%1 filtros=%2 cache=%3 textos=%4 bitmaps=%5 (%6 Mpx) formas=%7 tocando=%8 mascaras=%9"_s
        .arg(censo.visiveis)
        .arg(censo.filtros)
        .arg(censo.cache)
        .arg(censo.textos)
        .arg(censo.bitmaps)
        .arg(Numbers::ToFixed(censo.pixels / 1'000'000, 1))
        .arg(censo.formas)
        .arg(censo.tocando)
        .arg(censo.mascaras);
}

QString Radiografia::Pesadas(const DisplayNode& raiz) {
    QString texto;
    const DisplayNode* no = &raiz;
    for (int nivel = 0; nivel < NIVEIS_Pesadas; ++nivel) {
        const QList<Ramo> ramos = RamosPorTamanho(*no);
        if (ramos.isEmpty()) break;
        const auto filhos = Filhos(*no);
        for (const Ramo& ramo : ramos.first(std::min(ramos.size(), RAMOS_Pesadas))) {
            const DisplayNode& filho = *filhos[size_t(ramo.indice)];
            if (!Aparece(filho)) texto += u'~';
            texto += Lugar(filho, ramo.indice) + u'=' + QString::number(ramo.total) + u' ';
        }
        texto += u"| "_s;
        no = filhos[size_t(ramos.first().indice)];
    }
    return texto;
}

// A child that holds nearly all of its parent is passed through; where the parent's visible nodes are spread out, its
// children are the layers.
QList<Radiografia::Camada> Radiografia::Camadas(DisplayNode& raiz) {
    QList<Camada> resultado;
    DisplayNode* no = &raiz;
    QString prefixo;
    for (int nivel = 0; nivel < NIVEIS_Camadas && resultado.size() < MAX_CAMADAS; ++nivel) {
        const QList<Camada> camadas = CamadasDe(*no, prefixo);
        if (camadas.isEmpty()) break;
        const Camada& maior = camadas.first();
        const int total = Visiveis(no);
        if (maior.visiveis * 10 < total * 9) {
            const qsizetype cabem = std::min(CAMADAS_PorNivel, MAX_CAMADAS - resultado.size());
            for (const Camada& camada : camadas.first(std::min(camadas.size(), cabem)))
                if (camada.visiveis >= VISIVEIS_Minimo) resultado += camada;
            if (maior.visiveis * 2 < total) break;
        }
        no = maior.obj;
        prefixo = Nome(*no) + u'>';
    }
    return resultado;
}

QString Radiografia::Nome(const DisplayNode& no) {
    const QString classe = ClassName(no).section(u':', -1);
    return no.Name().isEmpty() || no.Name().startsWith(u"instance") ? classe : classe + u'#' + no.Name();
}
