#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/TopOrganization/Componets/TUISingleMember.h"

void FeatureTopOrganization(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolUIOrgMember)); }
