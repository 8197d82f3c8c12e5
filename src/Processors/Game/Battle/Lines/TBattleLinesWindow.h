#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TimelineClip.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"

class BitmapNode;
class Skin;
class TextField;

// What stands round the duels of a battle of many: who fights, how each of them is, and how the last duels ended. Its
// scene comes later than what it shows.
class TBattleLinesWindow : public TUIComponent {
public:
    static constexpr qint32 MAX_PLAYER_COUNT = 3, MAX_REPORT_COUNT = 5;

    std::function<void()> OnSkipBattle;

    void Construct(TUIComponent* parent, quint32 module, qint32 enemies);
    virtual void SetScene(TimelineClip* scene);

    void Reset(); // for a new battle
    void End();   // there is nothing left to skip
    // Pictures by seat, 0 for an empty one, and the ground behind the duels.
    virtual void SetPlayerHead(const QList<quint32>& players, const QList<quint32>& enemies, quint32 background);
    // FightStatus_*, of one seat on each side; there may be no such seat.
    void SetPlayerStatus(qint32 player, qint32 playerStatus, qint32 enemy, qint32 enemyStatus);
    void AddFightReport(const QString& player, const QString& enemy, bool lost, const QString& report);
    void UpdataReport();
    void UpdataPlayerHead(); // on each frame in which it is seen
    void UnLoadBackGround();

protected:
    struct TSeat {
        TimelineClip *Clip = nullptr, *Status = nullptr;
        BitmapNode* Head = nullptr;
        quint32 HeadId = 0;
        qint32 FightStatus = CONST_GROUPBATTLE::FightStatus_Waiting;
    };
    TimelineClip* FScene = nullptr;
    QList<TSeat> FPlayers, FEnemies;

private:
    void BindSeats(const Skin& skin, const QString& part, QList<TSeat>& seats);
    void ShowStatus();
    qsizetype FirstReport() const { return std::max<qsizetype>(FReports.size() - MAX_REPORT_COUNT, 0); }
    void ReportOnClick(const Event& event);
    void SkipOnClick();

    struct TReport {
        QString Text, Id;
    };
    struct TLine {
        TextField* Text = nullptr;
        TUIButton Button;
    };
    QList<TReport> FReports;
    std::array<TLine, MAX_REPORT_COUNT> FLines;
    TUIButton FSkip;
    BitmapNode* FBackGroundBitmap = nullptr;
    quint32 FBackGroundId = 0, FModule = 0;
};
