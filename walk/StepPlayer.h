#pragma once

#include "Platform/Display/Stage.h"
#include "Platform/Errors.h"
#include "Platform/Value.h"

#include <QElapsedTimer>
#include <QSet>

class TProcessorLobby;

// Plays the game by a list of steps, each as soon as the game has nothing left to load. What goes wrong is told with
// the place where it happened. See ./look.
class StepPlayer : public Owner {
public:
    StepPlayer(Stage& stage, const QStringList& steps);
    ~StepPlayer() override;

    void Frame(); // after each frame of the stage
    bool Done() const { return FDone; }
    int Errors() const { return FErrors; }
    QString Saves; // where the local world is kept; empty: he plays on another's site

private:
    using TPlayed = std::function<void()>;
    void Fail(const QString& error);
    void Enter();            // the lobby is there
    QString Awaited() const; // by a start that doesn't end
    void Listen();
    void MakeCharacter();
    static bool IsConnected();
    bool Still() const;
    void Do(const QString& verb, const QString& what);
    bool Later(qint64 most = 5'000); // milliseconds

    // What can be seen.
    DisplayNode& Find(const QString& path) const;
    QPointF Place(const QString& what) const;
    bool Reads(const QString& text) const;
    bool Unread() const;
    void Type(const QString& what);
    static void Set(const QString& caption, const QString& value); // for whoever plays
    void Press(const QString& without);
    void PressNow(DisplayNode& button);
    void TellPressed();
    void BeginToBuy(); // everything, at a stop of the walk
    void Buy();
    QString KeyOf(const QString& path) const;
    DisplayNode* BuyAgain(QString& key);
    void CheckPrice();
    void LeaveFight();
    QStringList ReadOpen() const;
    void CompareWithRead(const QString& since);
    void LogInAnew(bool servers);
    void Cut() const;
    void Film(const QString& what);
    void List(bool texts) const;

    // Walk.cpp: through the whole lobby.
    void Open(const QString& name);
    void SetOut();
    void Walk();
    void Walked();
    void CheckRoutes();
    void Visit(const QString& name);
    void Come(const QString& name);
    void Arrived(const QString& name);
    void GoHome();
    void Left();
    QStringList Showing() const; // what lies on the lobby's layers

    Stage& FStage;
    QStringList FSteps;
    QString FStep = u"the start"_s, FAt; // where the walk is
    TProcessorLobby* FLobby = nullptr;
    bool FWasConnected = false; // the game of this lobby: nothing more comes once it isn't
    QStringList FAtHome;        // what shows there
    QSet<QString> FKnown, FMet;
    int FErrors = 0, FStill = 0;
    qint64 FWait = 0; // milliseconds
    bool FAgain = false, FDone = false, FByHand = false, FReady = false;
    QElapsedTimer FTime, FSince, FRested,
        FWaited; // the whole, the step before, without anything to load, for one thing
    DisplayNode *FPressed = nullptr, *FClosed = nullptr;
    QString FPressedName;
    QStringList FRead;                // before it was pressed
    struct TBuying {                  // at a stop of the walk
        QSet<QString> First, Pressed; // what can be pressed at first, and what has been
        QString Led;                  // the one of the first that led to what shows now
        int Presses = 0;
        QList<quint64> Taken, Named,
            Agreed;                // before the last press: what he had paid, and the prices that he could read
        quint64 Most = 0;          // or what it costs at most
        Value Kept;                // what he had for all that he has paid until then
        QString Before;            // the press before the last one
        QStringList Paid;          // what leads to a purchase, which is made until it is refused
        int Times = 0, Unpaid = 0; // how many times, and the presses since the last time
    } FBuying;
    bool FBuys = false, FMidnight = false, FRelogin = false;
    QStringList FReadThen; // by the step "read"
    int FBought = 0;
    QSet<QString> FBars; // what can be pressed at home
    std::vector<Weak<DisplayNode>> FButtons;
    TReporter FBefore;
};
