#include "devserver/Friends.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_FRIEND;
using namespace CONST_NETWORK;

namespace {
const QStringList Names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s, u"Hanako"_s, u"Kenta"_s};

TFriendEntry Friend(quint32 number, quint32 type) {
    TFriendEntry entry;
    entry.Identifier1 = number;
    entry.Name = FriendName(entry);
    entry.Level = 11 + number - FRIEND_First;
    entry.Type = type;
    entry.Country = 1 + number % 3;
    entry.IsOnline = number % 2;
    return entry;
}
} // namespace

QString FriendName(const TFriendKey& player) { return Names.value(qsizetype(player.Identifier1) - FRIEND_First); }

void AnswersFriends(GameAnswers& answers) {
    answers.Answer<TFriendFight>(PACKETID_CS_Friend_Fight, [](GamePlayer& player, const TFriendFight&) {
        Fight(Player::Of(player), RivalOf(u"Ayame"_s, 11), {{.Type = 2, .Count = 120}});
        player.Send(PACKETID_SC_Friend_Fight, 0);
    });
    answers.Answer(PACKETID_CS_Friend_LoadFriend, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Friend_LoadFriendResult, 0,
                    TFriendEntries{{Friend(FRIEND_First, TYPE_White), Friend(FRIEND_First + 1, TYPE_White)}});
    });
    answers.Answer(PACKETID_CS_Friend_LoadRecommendFriend, [](GamePlayer& player) {
        TFriendEntries entries;
        for (quint32 i = 2; i < FRIEND_Count; ++i) entries.Entries += Friend(FRIEND_First + i, TYPE_Recommend);
        player.Send(PACKETID_SC_Friend_LoadRecommendFriendResult, 0, entries);
    });
    answers.Answer<TFriendOperation>(
        PACKETID_CS_Friend_ProcessFriendReq, [](GamePlayer& player, const TFriendOperation& request) {
            for (const TFriendKey& key : request.Keys) {
                const quint32 list = request.Operation <= TYPE_Whitelist_Delete ? TYPE_White : TYPE_Black;
                player.Send(PACKETID_SC_Friend_ProcessFriendRet, 0, request.Operation, Friend(key.Identifier1, list));
            }
        });
    answers.Answer<TFriendKeys>(PACKETID_CS_Friend_FriendState, [](GamePlayer& player, const TFriendKeys& request) {
        TFriendStates states;
        for (const TFriendKey& key : request.Keys) {
            TFriendState state;
            static_cast<TFriendKey&>(state) = key;
            state.IsOnline = key.Identifier1 % 2;
            states.States += state;
        }
        player.Send(PACKETID_SC_Friend_FriendState, 0, states);
    });
    answers.Answer<QString>(PACKETID_CS_Friend_InquiryFriendIDReq, [](GamePlayer& player, const QString& name) {
        const qsizetype index = Names.indexOf(name);
        if (index < 0) player.Send(PACKETID_SC_Friend_InquiryFriendIDRet, 1);
        else player.Send(PACKETID_SC_Friend_InquiryFriendIDRet, 0, 0u, FRIEND_First + quint32(index));
    });
    answers.Answer(PACKETID_CS_Friend_Get_Share_Info_C2S, [](GamePlayer& player) {
        TFriendGift gift;
        gift.Identifier1 = FRIEND_First;
        gift.Name = Names[0];
        gift.Level = 11;
        player.Send(PACKETID_SC_Friend_Get_Share_Info_S2C, TFriendGifts{{}, {gift}});
    });
    answers.Answer<TFriendShare>(PACKETID_CS_Friend_Share_C2S, [](GamePlayer& player, const TFriendShare& share) {
        player.Send(PACKETID_SC_Friend_Share_S2C, 0, TFriendKeys{{share}});
    });
    answers.Answer(PACKETID_CS_Friend_Get_Present_C2S,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Friend_Get_Present_S2C, 0); });
}
