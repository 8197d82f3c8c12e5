#pragma once

#include "Foundation/Resources/TResourceRepository.h"

// The packed modules of the interface. Once one has come, screens make its classes by their names, through SModules.
class TResourceRepositorySwf : public TResourceRepository {
protected:
    void ConstructLoaders() override;
};
