#pragma once

#include "Logics/Items/RewardPacket.h"
#include "devserver/Kept.h"
#include "devserver/game/GamePlayer.h"

class Player;

quint32 ExperienceOf(quint32 level);                 // that a hero needs to leave it
quint32 ExperienceOfFight(quint32 stage);            // that he gets for each in a stage of this level
quint32 SilverOfFight(quint32 level);                // likewise; prizes are so many times as much
void PayForDay(Player& player, const QString& deed); // silver and experience, by his level; he is told

// How far a player is in the story at the local server.
struct Story {
    static Story& Of(const GamePlayer& player);

    QSet<quint32> Accepted, Finished; // quests
    QHash<quint32, qint32> Wins;      // of the quests that ask for a stage: how many times it was won since
    QString Guide = u"0"_s;           // the progress of the new player's guide

    void Won(quint32 stage, qint32 times = 1);
    bool IsDone(quint32 quest) const; // it can be handed in
    void SkipToTheEnd();              // only the last quest is left; nothing is explained any more

    void Fields(FieldVisitor& v) { v("Accepted", Accepted)("Finished", Finished)("Wins", Wins)("Guide", Guide); }
};
