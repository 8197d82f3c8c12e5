#include "Logics/HyperStrings/THyperStringElement.h"
#include "Logics/HyperStrings/TRTTIHyperStringElement.h"
#include "Processors/Game/Lobby/Chat/ChatPackets.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_CHAT;
using namespace CONST_NETWORK;

namespace {
constexpr int TIME_Talk = 15'000, TIME_Answer = 2'500;
constexpr quint32 POSTID_Reward = 4;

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

// The other players. The last word of their numbers is their place here, from 101 on.
constexpr quint32 FirstPlayer = 101;
constexpr struct {
    Text Name, Answer;
} Players[] = {
    {u"Sayuri", u"Oi! Seja bem-vindo à aldeia."},
    {u"Goro", u"Falou e disse."},
    {u"Kenta", u"Agora não posso, estou na arena!"},
};
constexpr struct {
    int Player;
    quint8 Channel;
    Text Line;
} Talk[] = {
    {0, CHANNEL_TYPE_World, u"Alguém para a torre hoje?"},
    {1, CHANNEL_TYPE_World, u"Eu vou! Só falta melhorar a minha espada."},
    {2, CHANNEL_TYPE_World, u"Ganhei três lutas seguidas na arena!"},
    {0, CHANNEL_TYPE_Whisper, u"Quer treinar comigo?"},
    {1, CHANNEL_TYPE_Typhon, u"Feliz aniversário, Kenta!"},
};

QByteArray Body(const QString& text) {
    const auto element = Create<THyperStringElementText>();
    element->SetText(text);
    ByteBuffer body;
    body.Write<qint32>(1);
    body.Write<quint32>(RTTI_HYPERSTRING::ELEMENTCLASS_Text);
    WriteFields(body, *element);
    return body.Bytes();
}

void Say(GamePlayer& to, quint8 channel, qsizetype who, const QString& text) {
    to.Send(PACKETID_SC_Chat_ChatInfoRet,
            TChatMessage{0, {channel, 0, quint32(FirstPlayer + who), Players[who].Name, 0, 0}, Body(text)});
}

void GoOn(GamePlayer& player, size_t line) {
    player.After(TIME_Talk, [&player, line] {
        const auto& said = Talk[line % std::size(Talk)];
        Say(player, said.Channel, said.Player, said.Line);
        if (line == 1)
            player.Send(PACKETID_SC_Post_NotifyInfo, POSTID_Reward,
                        Value::FromJson(uR"({"player_0":[16765514,"Kenta",0,103],"item_0":[0,"Shuriken",1001]})"_s));
        GoOn(player, line + 1);
    });
}
} // namespace

// The others talk now and then, and answer whoever talks to them.
void AnswersChat(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) { GoOn(player, 0); });
    answers.Answer<TChatMessageRequest>(
        PACKETID_CS_Chat_ChatInfo, [](GamePlayer& player, const TChatMessageRequest& request) {
            const bool whisper = request.Channel == CHANNEL_TYPE_Whisper;
            const qsizetype who = whisper ? qsizetype(request.Target1) - FirstPlayer : 1;
            if (who < 0 || who >= qsizetype(std::size(Players))) return player.Send(PACKETID_SC_Chat_ChatNotReach);
            const TChatMessageHead head{
                request.Channel, request.Target0, whisper ? request.Target1 : 1, request.Name, 0, 0};
            player.Send(whisper ? PACKETID_SC_Chat_WhisperEchoplex : PACKETID_SC_Chat_ChatInfoRet,
                        TChatMessage{0, head, request.Body});
            player.After(TIME_Answer,
                         [&player, who, channel = request.Channel] { Say(player, channel, who, Players[who].Answer); });
        });
}
