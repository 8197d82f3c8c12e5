/*
 * Lays out the bodies of the packets about friends: lookups by name, lists, online states,
 * operations and gifts of stamina. The structs hold plain data, and the template Fields of each
 * hands its members to a visitor in the order they have in the packet. A derived struct calls the
 * Fields of its base where the key or keys belong, so moving a call or a member changes the
 * format.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Characters/TDigest.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TFriendKey {
    quint32 Identifier0 = 0, Identifier1 = 0;
    TFriendKey() = default;
    // Not explicit, so an entity such as a TFriendDigest or a TCharacter can be passed where a key
    // is wanted.
    TFriendKey(const TEntity64& player) : Identifier0(player.Identifier0()), Identifier1(player.Identifier1()) {}
    bool operator==(const TFriendKey&) const = default;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};
struct TFriendKeys {
    QList<TFriendKey> Keys;
    // The count is a qint16 here and for gifts, but a quint16 for entries and states.
    template <class V> void Fields(V& v) { v("Keys", As<Counted<qint16>>(Keys)); }
};
// A player as the lists have him.
struct TFriendEntry : TFriendKey {
    QString Name;
    quint32 Level = 0, Type = 0, Country = 0;
    bool IsOnline = false;
    quint32 Hero = 0; // his main one
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Name", Name)("Level", Level)("Type", Type)("Country", Country)("IsOnline", IsOnline)("Hero", Hero);
    }
};
struct TFriendEntries {
    QList<TFriendEntry> Entries;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<quint16>>(Entries)); }
};

// The player of a name that was looked up.
struct TFriendFound {
    quint32 Result = 0; // 0: there is one
    TFriendKey Player;
    template <class V> void Fields(V& v) {
        v("Result", Result);
        // Result goes first because it decides whether a key follows: with 1 the visitor gets no
        // Player, which in a fresh struct stays 0, 0.
        if (Result == 0) v("Player", Player);
    }
};
inline constexpr Exchange<QString, TFriendFound, void> FriendInquiry{
    CONST_NETWORK::PACKETID_CS_Friend_InquiryFriendIDReq, CONST_NETWORK::PACKETID_SC_Friend_InquiryFriendIDRet};

// What is to be done with players: CONST_FRIEND::TYPE_Whitelist_Add and so on.
struct TFriendOperation : TFriendKeys {
    quint8 Operation = 0;
    template <class V> void Fields(V& v) {
        // Operation comes ahead of the keys, unlike in the structs that begin with their base.
        v("Operation", Operation);
        TFriendKeys::Fields(v);
    }
};
struct TFriendState : TFriendKey {
    bool IsOnline = false;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("IsOnline", IsOnline);
    }
};
struct TFriendStates {
    QList<TFriendState> States;
    template <class V> void Fields(V& v) { v("States", As<Counted<quint16>>(States)); }
};

// Stamina: to one friend or to all, or from them.
struct TFriendShare : TFriendKey {
    quint32 Mode = 0;
    static constexpr quint32 MODE_One = 1, MODE_All = 2;
    template <class V> void Fields(V& v) {
        // The key follows in either mode, even with MODE_All.
        v("Mode", Mode);
        TFriendKey::Fields(v);
    }
};
inline constexpr Exchange<TFriendShare> FriendTake{CONST_NETWORK::PACKETID_CS_Friend_Get_Present_C2S,
                                                   CONST_NETWORK::PACKETID_SC_Friend_Get_Present_S2C};
struct TFriendGift : TFriendKey {
    QString Name;
    quint32 Level = 0, IsGet = 0;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Name", Name)("Level", Level)("IsGet", IsGet);
    }
};
struct TFriendGifts {
    QList<TFriendKey> Given;
    QList<TFriendGift> Received;
    template <class V> void Fields(V& v) {
        v("Given", As<Counted<qint16>>(Given))("Received", As<Counted<qint16>>(Received));
    }
};

struct TFriendFight {
    TFriendKey Player, Friend;
    // Still visited by Fields, so they keep their place in the packet.
    quint32 Unused0 = 0, Unused1 = 0;
    template <class V> void Fields(V& v) {
        v("Player", Player)("Friend", Friend)("Unused0", Unused0)("Unused1", Unused1);
    }
};
