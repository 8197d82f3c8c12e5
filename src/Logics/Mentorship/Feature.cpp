/*
 * Registers the mentorship model to fill its place in the logic core.
 */
#include "Logics/Mentorship/TMentorship.h"
#include "Logics/TLogicsCore.h"

void FeatureMentorshipData(TFeatures& features) { features.Add(Fills(&TLogicsCore::Mentorship)); }
