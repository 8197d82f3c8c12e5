#pragma once

#include "Logics/Characters/TCharacter.h"

// Reads the player's character and heroes, section by section.
class TUnstreamizerCharacter {
public:
    void UnstreamizeBasicProperties(ByteBuffer& stream, TCharacter& character);
    void UnstreamizePet(ByteBuffer& stream, TCharacter& character);
    void UnstreamizeFreshGuide(ByteBuffer& stream, TCharacter& character);

    void UnstreamizeHeros(ByteBuffer& stream, THeros& heros); // takes the place of those that are there
    Ref<THero> UnstreamizeHero(ByteBuffer& stream);
    void UnstreamizeBaseAttributes(ByteBuffer& stream, THero& hero);
    void UnstreamizeEquipmentsMounted(ByteBuffer& stream, THero& hero); // all that it wears
    // Adds heroes as they are when they join, for screens that show what could be won.
    void UnstreamizeGenerateHerosByIdentifiers(THeros& heros, const QList<quint32>& identifiers);

    // The backpack comes unsorted, and then goes into the lists by category.
    void UnstreamizeInventories(ByteBuffer& stream, TBackpacks& backpacks);
    void UnstreamizeClassificationInventories(TBackpacks& backpacks);
    void UnstreamizeTemporaryInventories(ByteBuffer& stream, TBackpacks& backpacks);
};
