/*
 * Books a ticket in MyTickets by a linear search, so that no number gets a second entry.
 */
#include "Logics/Exercise/TTicketDraw.h"

void TTicketDraw::AddTicket(qint32 number, qint32 count) {
    const auto ticket = std::ranges::find(MyTickets, number, &TTicketData::Num);
    if (ticket != MyTickets.end()) ++ticket->Count;
    else MyTickets.append({number, count});
}
