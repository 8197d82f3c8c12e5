/*
 * Passes chat between players and fills the silence with invented friends. Speak takes a message,
 * charges for the one channel that costs gold, then delivers a whisper to its target or anything
 * else to those who Hears lets through. If no one else heard it, a friend answers after a short
 * wait. Beside that, each arrival starts an endless chain of timers that goes through the lines of
 * Talk. Texts made here are packed by Body, while a player's own bytes are passed on as they came.
 */
#include "Logics/HyperStrings/THyperStringElement.h"
#include "Logics/HyperStrings/TRTTIHyperStringElement.h"
#include "Processors/Game/Lobby/Shell/Chat/ChatPackets.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "devserver/Announce.h"
#include "devserver/Friends.h"
#include "devserver/OwnGuild.h"
#include "devserver/Rooms.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_CHAT;
using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Talk = 15'000, TIME_LaterTalk = 200'000, TIME_Answer = 2'500;
constexpr quint32 POSTID_Reward = 4;
const QString GAME_MASTER = u"#GM01"_s;

// The body has no length of its own and takes whatever is left of the packet, so it has to be the
// last field of a message.
struct TBody {
    static void Read(ByteBuffer& from, QByteArray& body) { body = from.ReadRest(); }
    static void Write(ByteBuffer& to, const QByteArray& body) { to.WriteBytes(body); }
};
struct TChatMessage {
    quint32 Result = 0;
    TChatMessageHead Head;
    QByteArray Body;
    void Fields(FieldVisitor& v) { v("Result", Result)("Head", Head)("Body", As<TBody>(Body)); }
};

// Each of them must lie within FRIEND_Count of FRIEND_First, because answers are found by that
// distance.
constexpr quint32 AYAME = FRIEND_First, RYOTA = AYAME + 1, TOMOE = AYAME + 2, HANAKO = AYAME + 4,
                  KENTA = FRIEND_First + FRIEND_Count - 1;
// In the order of the friends' numbers: the first is what AYAME answers, the fifth is HANAKO's.
constexpr Text Answers[FRIEND_Count]{u"Então nos vemos na arena!",          u"Falou e disse.",
                                     u"Agora não posso, estou na taverna!", u"Depois da próxima luta, pode ser?",
                                     u"Que bom ver você por aqui!",         u"Agora não posso, estou na arena!"};
// GoOn goes by position in this list, so a line put in before the third also moves the moment of
// the reward notice.
constexpr struct {
    quint32 Player; // 0: the system
    quint8 Channel;
    Text Line, Event = {}; // the system's lines can end with what leads to an event
    quint32 EventID = 0;   // CONST_POST::TYPES
} Talk[] = {
    {0, CHANNEL_TYPE_SystemOne, u"A torre espera por quem tem coragem! ", u"[Ir à torre]", 2170},
    {AYAME, CHANNEL_TYPE_World, u"Alguém para a torre hoje?"},
    {RYOTA, CHANNEL_TYPE_World, u"Eu vou! Só falta melhorar a minha espada."},
    {KENTA, CHANNEL_TYPE_World, u"Ganhei três lutas seguidas na arena!"},
    {AYAME, CHANNEL_TYPE_Whisper, u"Quer treinar comigo?"},
    {RYOTA, CHANNEL_TYPE_Typhon, u"Feliz aniversário, Kenta!"},
    {TOMOE, CHANNEL_TYPE_World, u"Do farol dá para ver a neve. Alguém já subiu?"},
    {HANAKO, CHANNEL_TYPE_World, u"O chá da Dona Sayo cura até derrota."},
    {KENTA, CHANNEL_TYPE_World, u"Então me sirva três. Vou dali para a forja."},
    {RYOTA, CHANNEL_TYPE_World, u"A minha espada ficou pronta! Agora falta a coragem."},
    {TOMOE, CHANNEL_TYPE_World, u"A Gruta do Eco repetiu o meu nome. Eu não tinha dito nada!"},
    {HANAKO, CHANNEL_TYPE_World, u"De quem é o lobo na frente da taverna? Ah, é o meu."},
};

// Packs a text, and a link after it if there is an event: first the number of elements, then for
// each its class and its fields.
QByteArray Body(const QString& text, const QString& event = {}, quint32 eventID = 0) {
    const auto element = Create<THyperStringElementText>();
    element->SetText(text);
    ByteBuffer body;
    // Has to agree with the elements written below, as the reader learns from it how many follow.
    body.Write<qint32>(event.isEmpty() ? 1 : 2);
    body.Write<quint32>(RTTI_HYPERSTRING::ELEMENTCLASS_Text);
    WriteFields(body, *element);
    if (event.isEmpty()) return body.Bytes();
    const auto link = Create<THyperStringElementLinkEvent>();
    link->SetText(event);
    link->SetEventID(eventID);
    body.Write<quint32>(RTTI_HYPERSTRING::ELEMENTCLASS_LinkEvent);
    WriteFields(body, *link);
    return body.Bytes();
}

void Say(GamePlayer& to, quint8 channel, quint32 who, const QByteArray& body) {
    to.Send(PACKETID_SC_Chat_ChatInfoRet, TChatMessage{0, {channel, 0, who, FriendName(who), 0, 0}, body});
}

// The system invites to the tower, which opens with its ground floor; who whispers waits for an answer.
quint32 LevelFor(quint8 channel) {
    // Read from the table's first battle, so the invitation moves along if that level changes.
    if (channel == CHANNEL_TYPE_SystemOne) return TableCells(u"EnchantBattle"_s)[1][u"Level"_s].toUInt();
    if (channel != CHANNEL_TYPE_Whisper) return 0;
    // One above the table's level: with 10 there, the whisper comes from level 11 on.
    return TableCells(u"ChannelChet"_s)[channel][u"LevelAnalog"_s].toUInt() + 1;
}

// What runs over the stage waits until he has had time to look around, and comes once.
void GoOn(GamePlayer& player, size_t line) {
    const size_t round = line / std::size(Talk);
    player.After(round == 0 ? TIME_Talk : TIME_LaterTalk, [&player, line, round] {
        const auto& said = Talk[line % std::size(Talk)];
        // The level is read when the timer fires, so one gained in the meantime counts.
        const bool opened = Player::Of(player).Level() >= LevelFor(said.Channel);
        if (opened && (round == 1 || said.Channel != CHANNEL_TYPE_Typhon))
            Say(player, said.Channel, said.Player, Body(said.Line, said.Event, said.EventID));
        // Of all numbers just 14 meets both conditions, so this notice comes once for each
        // arrival.
        if (round == 1 && line % std::size(Talk) == 2)
            player.Send(PACKETID_SC_Post_NotifyInfo, POSTID_Reward,
                        Value::FromJson(uR"({"player_0":[16765514,"Kenta",0,106],"item_0":[0,"Shuriken",1001]})"_s));
        // Also after a line that was held back, or the chain would end there.
        GoOn(player, line + 1);
    });
}
// The speaker is among his own listeners, which is how his message gets onto his own screen. On a
// channel not named here he is the only one.
bool Hears(Player& other, Player& speaker, quint8 channel) {
    return &other == &speaker || channel == CHANNEL_TYPE_World || channel == CHANNEL_TYPE_Typhon ||
           (channel == CHANNEL_TYPE_Country && other.Character.Country == speaker.Character.Country) ||
           (channel == CHANNEL_TYPE_Organization && AreInOneGuild(other, speaker)) ||
           (channel == CHANNEL_TYPE_Team && (AreInOneTeam(other, speaker) || AreInOneLeagueRoom(other, speaker)));
}

// The friend speaks on the channel he was addressed on. The remainder keeps the index within
// Answers.
void Answer(GamePlayer& player, quint8 channel, quint32 who) {
    player.After(TIME_Answer, [&player, channel, who] {
        Say(player, channel, who, Body(Answers[(who - FRIEND_First) % FRIEND_Count]));
    });
}

void Speak(Player& player, const TChatMessageRequest& request) {
    const quint8 channel = request.Channel;
    // Paid before anything is sent, so a payment that throws leaves the message unheard.
    if (channel == CHANNEL_TYPE_Typhon)
        player.Pay(CONST_CHARACTER::BASEINFOINDEX_Gold, Config(CONST_CONFIGVALUE::CONFIGVALUE_ID_TyphonCost).ToUInt());
    const TCharacterPacket& self = player.Character;
    // Name and numbers come from the speaker's character and not from his request.
    const TChatMessage said{0, {channel, self.Identifier0, self.Identifier1, self.NickName, 0, 0}, request.Body};
    if (channel == CHANNEL_TYPE_Whisper) {
        Player* const real = World::Here().Numbered(request.Target1);
        // A real player has to be connected, and any other number has to belong to a friend.
        // Otherwise the speaker is told that he wasn't heard.
        if (real ? !real->Connection : FriendName(request.Target1).isEmpty())
            return player.Send(PACKETID_SC_Chat_ChatNotReach);
        // The speaker's own copy names the one he whispers to, where the target's copy names the
        // speaker.
        player.Send(PACKETID_SC_Chat_WhisperEchoplex,
                    TChatMessage{0, {channel, request.Target0, request.Target1, request.Name, 0, 0}, request.Body});
        return real ? real->Send(PACKETID_SC_Chat_ChatInfoRet, said)
                    : Answer(*player.Connection, channel, request.Target1);
    }
    // Stays true while no one but the speaker has got the message.
    bool alone = true;
    for (auto& [account, other] : World::Here().Players()) {
        if (!other.Connection || !Hears(other, player, channel)) continue;
        other.Send(PACKETID_SC_Chat_ChatInfoRet, said);
        alone = alone && &other == &player;
    }
    if (alone) Answer(*player.Connection, channel, RYOTA);
}
} // namespace

// Speaks to one player in the name of the game master, on the second system channel and with no
// sender's number.
void Announce(GamePlayer& to, const QString& text) {
    to.Send(PACKETID_SC_Chat_ChatInfoRet,
            TChatMessage{0, {CHANNEL_TYPE_SystemTwo, 0, 0, GAME_MASTER, 0, 0}, Body(text)});
}

// The others talk when somebody arrives, then once in a while, and answer whoever talks to them, or to nobody else.
void AnswersChat(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) { GoOn(player, 0); });
    answers.Answer<TChatMessageRequest>(
        PACKETID_CS_Chat_ChatInfo, [](GamePlayer& connection, const TChatMessageRequest& request) {
            // Speak has sent everything itself when it succeeds. A packet goes out here only for a
            // refusal, and holds nothing but its result.
            if (const auto result = Granted([&] { Speak(Player::Of(connection), request); }))
                connection.Send(PACKETID_SC_Chat_ChatInfoRet, result);
        });
}
