/*
 * Fills short records of players from a character and empties them again, the derived classes
 * calling TDigest first.
 */
#include "Logics/Characters/TDigest.h"

#include "Logics/Characters/TCharacter.h"

void TDigest::Setup(const TCharacter& character) {
    Coerce(character.Identifier0(), character.Identifier1());
    Name = character.NickName;
    Level = character.GetMainLevel();
}

void TDigest::Reset() {
    Coerce(0, 0);
    Name = u""_s;
    Level = 0;
}

// Type, IsOnline, Hero and Tag stay as they were.
void TFriendDigest::Setup(const TCharacter& character) {
    TDigest::Setup(character);
    Country = character.Country;
}

void TFriendDigest::Reset() {
    TDigest::Reset();
    Type = Country = Tag = Hero = 0;
    IsOnline = false;
}

void TRoleDigest::Reset() {
    TDigest::Reset();
    static_cast<TRoleDigestState&>(*this) = {};
}
