/*
 * Registers the mail list and the pool of mails for the logic core.
 */
#include "Logics/Mails/TMails.h"
#include "Logics/TLogicsCore.h"

void FeatureMails(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Mails));
    features.Add(Fills(&TLogicsCore::PoolMail));
}
