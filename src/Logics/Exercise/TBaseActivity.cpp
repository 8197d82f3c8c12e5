/*
 * Compares prices with the player's money and end times with the server's clock.
 */
#include "Logics/Exercise/TBaseActivity.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

bool TBaseActivity::IsGoldEnough(qint32 price) {
    const auto player = SLogicsCore->Character();
    // Widened to 64 bits before adding, so that two large balances don't overflow.
    return qint64(player->CreditGold()) + player->CreditGiftCertificate() >= price;
}

bool TBaseActivity::IsCreditGoldEnough(qint32 price) { return qint64(SLogicsCore->Character()->CreditGold()) >= price; }

bool TBaseActivity::IsActivityEnd(qint32 kind) const {
    // The end second itself still belongs to the event.
    return qint64(STimingCore->GetServerTick()) > (kind == PAY_END ? PayEndTime : EndTime);
}
