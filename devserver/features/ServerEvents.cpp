/*
 * Puts the weekly events on the wire: the packets that show an event's activities, and the
 * requests by which a player plays a part of one. A deed comes in through Do, which checks it
 * against the event's content, lets PlayEvent carry it out, and sends the new activities before
 * the answer. Load only describes one part. Both work on the PlayedEvent of the player, and
 * ServerEvents::Here() says which events are open. AnswersServerEvents ties all this to packets,
 * days, weeks and spent gold.
 */
#include "devserver/ServerEvents.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "devserver/Controls.h"
#include "devserver/EventPlay.h"
#include "devserver/EventWeeks.h"
#include "devserver/GoldEvents.h"
#include "devserver/game/GameAnswers.h"

#include <set>

using namespace CONST_NETWORK;

namespace {
// A negative activity becomes a huge size_t, so this one comparison refuses both ends of the
// range, and nothing is sent.
void SendActivity(Player& player, const TPlayedEvent& event, qint32 activity) {
    const auto& activities = event.Content.Activities;
    if (size_t(activity) < activities.size())
        player.Send(event.Event.Packets[activity], event.Event.Type, activities[size_t(activity)]);
}

// Events share their tasks: what he does in one may finish a task, or take its reward, in the others, too.
void SendTasks(Player& player, quint32 played) {
    for (const quint32 type : ServerEvents::Here().Open().keys()) {
        // Do has already sent every activity of this one.
        if (type == played) continue;
        const TPlayedEvent& event = PlayedEvent(player, type);
        for (qint32 i = 0; i < qint32(event.Content.Activities.size()); ++i)
            if (std::ranges::any_of(event.Content.Activities[size_t(i)].Parts.All(), &TEventPart::Tasks))
                SendActivity(player, event, i);
    }
}

// The game never hears that this one is open, and its button glows while a gift of the day waits.
void SendAccountLock(Player& player) {
    if (!player.Connection) return;
    const TPlayedEvent& event = PlayedEvent(player, CONST_SHORTCUTS::TYPE_NewActiveList_AccountLock);
    for (qint32 i = 0; i < qint32(event.Content.Activities.size()); ++i) SendActivity(player, event, i);
}

// Some answers don't carry the event's type in front of their fields. The table decides by the
// number of the answer, so callers hand over the type in either case.
template <class... Fields> void Answer(Player& player, quint32 answer, quint32 type, const Fields&... fields) {
    if (EVENTS_WithoutType.Contains(answer)) player.Send(answer, fields...);
    else player.Send(answer, type, fields...);
}

void Do(Player& player, quint32 request, const TEventDeed& deed) {
    try {
        const TPlayedEvent& event = PlayedEvent(player, deed.Type);
        const auto part = event.Content.Part(deed.Activity, deed.Part);
        // All deeds share this function, so the part itself must say which request belongs to it.
        // Without this a deed could arrive under the number of another kind of part. COUNT_All has
        // a request of its own.
        if (!part || EventRequest(*part, deed.Count == TEventDeed::COUNT_All) != request)
            throw Refusal{Refusal::Failed};
        const TEventGain gain = PlayEvent(player, deed);
        for (qint32 i = 0; i < qint32(event.Content.Activities.size()); ++i) SendActivity(player, event, i);
        // The zero stands where a refusal puts its code.
        Answer(player, EventAnswer(request), deed.Type, quint32(0), gain);
        SendTasks(player, deed.Type);
    } catch (const Refusal& refusal) {
        Answer(player, EventAnswer(request), deed.Type, refusal.Code);
    }
}

void Load(Player& player, quint32 request, const TEventDeed& deed) {
    // Unlike Do, this stays silent when the event is closed or the part doesn't exist.
    if (!ServerEvents::Here().IsOpen(deed.Type)) return;
    const TPlayedEvent& event = PlayedEvent(player, deed.Type);
    if (const auto part = event.Content.Part(deed.Activity, deed.Part))
        Answer(player, EventAnswer(request), deed.Type, deed.Activity, deed.Part, *part);
}
} // namespace

void AnswersServerEvents(GameAnswers& answers) {
    Controls::Add(u"Open event"_s,
                  {{},
                   [](Player&) { return QString::number(ServerEvents::Here().Open().keys().value(0)); },
                   [](Player&, const QString& type) {
                       // Text that isn't a number turns into 0 here and is looked up as that.
                       if (!TServerEvent::Find(type.toUInt())) throw Failure(u"There is no event "_s + type);
                       ServerEvents::Here().SetOpen(type.toUInt(), true);
                   }});
    EachWeek(
        answers, u"ServerEvents"_s, [](Player& player, quint32) { ServerEvents::Here().Greet(player); }, EndEvents);
    answers.Enter([](GamePlayer& connection) { SendAccountLock(Player::Of(connection)); });
    Player::EachDay(u"ServerEvents"_s, [](Player& player, qint32) { SendAccountLock(player); });
    WhenGoldIsSpent(u"ServerEvents"_s, [](Player& player, quint32) { ServerEvents::Here().TellGold(player); });
    answers.Answer<TEventDeed>(PACKETID_CS_HappyTreasure_LoadInfoReq, [](GamePlayer& player, const TEventDeed& deed) {
        if (!ServerEvents::Here().IsOpen(deed.Type)) return;
        SendActivity(Player::Of(player), PlayedEvent(Player::Of(player), deed.Type), deed.Activity);
    });
    const auto tasks = Create<TActivityTaskData>();
    // Several parts may use the same request, and a set leaves one handler for each number.
    std::set<quint32> deeds, loads; // the packets of all of them
    // Goes through all events rather than the open ones, so that one opened later already has its
    // handlers.
    for (const TServerEvent& event : TServerEvent::All())
        for (const auto& activity : TEventContent(event.Make(), *tasks).Activities)
            for (const TEventPart& part : activity.Parts.All()) {
                deeds.insert({EventRequest(part), EventRequest(part, true)});
                // Zero means that the part has no such request.
                if (part.RequestLoad) loads.insert(part.RequestLoad);
            }
    // The number is captured by value, since Do compares it with the part and picks the answer by
    // it.
    for (const quint32 request : deeds)
        answers.Answer<TEventDeed>(
            request, [request](GamePlayer& player, const TEventDeed& deed) { Do(Player::Of(player), request, deed); });
    for (const quint32 request : loads)
        answers.Answer<TEventDeed>(request, [request](GamePlayer& player, const TEventDeed& deed) {
            Load(Player::Of(player), request, deed);
        });
}
