#pragma once

class ByteBuffer;
class TQuests;

// The quests of the story, and how far the player is with them.
class TUnstreamizerQuests {
public:
    // All that there are, in the order of their numbers.
    void UnstreamizeQuestsByDatabases(TQuests& main, TQuests& sub);
    void Unstreamize(ByteBuffer& data, TQuests& main, TQuests& sub); // those that he has accepted
};

class TUnstreamizerFinishedQuests {
public:
    void Unstreamize(ByteBuffer& data, TQuests& main, TQuests& sub);
};
