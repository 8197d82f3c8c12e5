#pragma once

#include "Logics/Title/TTitles.h"

// Makes titles out of the table.
class TUnstreamizerTitle {
public:
    static Ref<TTitle> UnstreamizeGenerateTitle(quint32 identifier); // none for an unknown one
    void UnstreamizeTitleByDatabase(TTitles& titles);                // adds them all
};
