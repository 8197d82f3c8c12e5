#pragma once

#include "Platform/Display/Node.h"

// Counts what a display tree holds, and picks out what is heavy in it. Each call walks the tree anew.
// "Total" counts a node with all below it; "visible" leaves out what is hidden, with all below it.
class Radiografia {
public:
    Radiografia() = delete;

    static constexpr qsizetype MAX_CAMADAS = 14;
    struct Camada {
        DisplayNode* obj = nullptr;
        QString nome;
        int visiveis = 0;
    };

    static int Objetos(const DisplayNode* no);              // total; none counts 0
    static int Visiveis(const DisplayNode* no);             // visible
    static QList<DisplayNode*> ComFiltros(DisplayNode& no); // visible ones
    static QString Contar(const DisplayNode& raiz);         // what the visible tree is made of
    static QString Pesadas(const DisplayNode& raiz);        // the heaviest branches, down to four levels
    static QList<Camada> Camadas(DisplayNode& raiz);        // that make up most of what is drawn
    static QString Nome(const DisplayNode& no);             // its class, with the name that it was given
};
