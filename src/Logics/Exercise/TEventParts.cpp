/*
 * Says yes for the gift, or else asks the shared tasks through SLogicsCore.
 */
#include "Logics/Exercise/TEventParts.h"

#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

bool TTaskGiftPart::CanCollect() { return TGiftPart::CanCollect() || SLogicsCore->ActivityTaskData()->CheckStatus(); }
