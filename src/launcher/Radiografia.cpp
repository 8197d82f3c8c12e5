/*
 * Turns the counts of StageCensus into short texts and lists that show where a display tree is
 * heavy. Pesadas goes by all objects, hidden ones too, while Camadas goes by the visible ones and
 * returns the nodes themselves along with their labels. Both go down level by level into the
 * largest child, and both label a node with Nome and its place among its siblings.
 */
#include "launcher/Radiografia.h"

#include "Platform/Numbers.h"
#include "Processors/Reports/StageCensus.h"

using namespace StageCensus;

namespace {
constexpr int NIVEIS_Pesadas = 4, NIVEIS_Camadas = 8;
constexpr qsizetype RAMOS_Pesadas = 4, CAMADAS_PorNivel = 8;
constexpr int VISIVEIS_Minimo = 3; // of a layer

void JuntarComFiltros(DisplayNode& no, QList<DisplayNode*>& lista) {
    // A hidden node ends the walk of its branch, so filters below it are not listed. Parents come
    // out before their children.
    if (!Shows(no)) return;
    if (!no.Filters().isEmpty()) lista += &no;
    for (const auto& filho : ChildrenOf(no)) JuntarComFiltros(*filho, lista);
}

// The largest child, for the label of its parent.
QString Maior(const DisplayNode& no) {
    const DisplayNode* maior = nullptr;
    int visiveis = 0;
    for (const auto& filho : ChildrenOf(no)) {
        const int dele = Radiografia::Visiveis(filho);
        // Of equal children the first one stays, and a child with nothing visible is not taken.
        if (dele <= visiveis) continue;
        maior = filho;
        visiveis = dele;
    }
    return maior ? u'{' + Radiografia::Nome(*maior) + u'}' : QString();
}

QString Lugar(const DisplayNode& no, int indice) { return Radiografia::Nome(no) + u'@' + QString::number(indice); }

QList<Radiografia::Camada> CamadasDe(const DisplayNode& no, const QString& prefixo) {
    QList<Radiografia::Camada> camadas;
    int indice = -1;
    for (const auto& filho : ChildrenOf(no)) {
        // Counted before the hidden children are skipped, so the number after @ is the place among
        // all children.
        ++indice;
        const int visiveis = Radiografia::Visiveis(filho);
        if (visiveis == 0) continue;
        camadas += {filho, prefixo + Lugar(*filho, indice) + Maior(*filho), visiveis};
    }
    // Stable, so that layers of equal size stay in the order of the children.
    std::stable_sort(camadas.begin(), camadas.end(),
                     [](const auto& a, const auto& b) { return a.visiveis > b.visiveis; });
    return camadas;
}
} // namespace

int Radiografia::Objetos(const DisplayNode* no) { return no ? Count(*no).Objects : 0; }
int Radiografia::Visiveis(const DisplayNode* no) { return no ? Count(*no).Visible : 0; }

QList<DisplayNode*> Radiografia::ComFiltros(DisplayNode& no) {
    QList<DisplayNode*> lista;
    JuntarComFiltros(no, lista);
    return lista;
}

QString Radiografia::Contar(const DisplayNode& raiz) {
    const TCount censo = Count(raiz);
    return u"visiveis=%1 filtros=%2 cache=%3 textos=%4 bitmaps=%5 (%6 Mpx) formas=%7 tocando=%8 mascaras=%9"_s
        .arg(censo.Visible)
        .arg(censo.Filtered)
        .arg(censo.Cached)
        .arg(censo.Texts)
        .arg(censo.Bitmaps)
        .arg(Numbers::ToFixed(censo.Pixels / 1'000'000, 1))
        .arg(censo.Shapes)
        .arg(censo.Playing - censo.PlayingHidden)
        .arg(censo.Masked);
}

QString Radiografia::Pesadas(const DisplayNode& raiz) {
    QString texto;
    const DisplayNode* no = &raiz;
    for (int nivel = 0; nivel < NIVEIS_Pesadas; ++nivel) {
        const TEntries ramos = ChildrenBySize(*no);
        if (ramos.isEmpty()) break;
        for (const TEntry& ramo : ramos.first(std::min(ramos.size(), RAMOS_Pesadas))) {
            // The count includes hidden objects; the ~ marks a branch that is heavy but not shown.
            if (!Shows(*ramo.Node)) texto += u'~';
            texto += Lugar(*ramo.Node, ramo.Index) + u'=' + QString::number(ramo.Objects) + u' ';
        }
        texto += u"| "_s;
        // The next group lists the children of this first branch alone; its siblings are not
        // opened.
        no = ramos.first().Node;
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
        // With 100 visible in the parent, a largest child of 95 is passed through without being
        // listed. One of 60 is listed with its siblings, and the walk still goes on inside it, so
        // a layer and its own parts can both be in the result. One of 40 is listed, and the walk
        // ends there because no child holds half.
        if (maior.visiveis * 10 < total * 9) {
            const qsizetype cabem = std::min(CAMADAS_PorNivel, MAX_CAMADAS - resultado.size());
            for (const Camada& camada : camadas.first(std::min(camadas.size(), cabem)))
                if (camada.visiveis >= VISIVEIS_Minimo) resultado += camada;
            if (maior.visiveis * 2 < total) break;
        }
        no = maior.obj;
        // Replaces the prefix rather than adding to it: a label names the nearest parent, not the
        // whole path.
        prefixo = Nome(*no) + u'>';
    }
    return resultado;
}

QString Radiografia::Nome(const DisplayNode& no) {
    // Cuts off the namespace, so "a::B" gives "B". A name that starts with "instance" counts as
    // not given and is left out.
    const QString classe = ClassName(no).section(u':', -1);
    return no.Name().isEmpty() || no.Name().startsWith(u"instance") ? classe : classe + u'#' + no.Name();
}
