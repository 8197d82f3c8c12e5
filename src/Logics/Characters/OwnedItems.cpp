/*
 * Adds up how many of one article lie in the lists of the player's character.
 */
#include "Logics/Characters/OwnedItems.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

quint32 OwnedItems(quint32 article) {
    quint32 owned = 0;
    for (const TInventories& list : SLogicsCore->Character()->Lists()) owned += list.GetAllCountByTempletID(article);
    return owned;
}
