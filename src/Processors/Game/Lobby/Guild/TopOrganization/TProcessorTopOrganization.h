#pragma once

#include "Logics/TopOrganization/TTournamentWeek.h"
#include "Platform/Clock.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TopOrganizationExchanges.h"

#include <QSet>

class TProcessorWindowBet;
class TProcessorWindowFinalBattleField;
class TProcessorWindowFinalMatchList;
class TProcessorWindowGVG2Report;
class TProcessorWindowHistoryMatchList;
class TProcessorWindowJoinMember;
class TProcessorWindowOrganizationJoin;
class TProcessorWindowOrganizationRanking;
class TProcessorWindowSeeReport;
class TProcessorWindowTopOrganization;
class TTopOrganizationData;
class TTournamentScreen;
struct TBaseOrganizationMember;

// The weekly tournament of the guilds: a round on each server, a first one between servers, and the final of 32, on
// which the players bet. It follows the week's calendar, keeps what the server tells, and leads through its screens.
class TProcessorTopOrganization : public TProcessorLobbyWindows {
public:
    TProcessorTopOrganization();
    ~TProcessorTopOrganization() override;
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    bool ShortcutOpens(Object* context) override; // for members of a guild only

    void SetOrgMemberListData(const QList<TBaseOrganizationMember>& members); // of the player's guild

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static TTopOrganizationData& Data();

    // The calendar.
    static TTournamentWeek Week();
    void TimeOnTimer();
    bool FollowWeek();          // true: something has begun
    bool Begins(quint32 phase); // for the first time in this week
    void AskStatus();

    // The screens.
    void ProcessorOnClose(TTournamentScreen& screen);
    void ProcessorOnReturnMainUI();
    void ShowInstead(TTournamentScreen& screen); // of the first one
    void ProcessorOnOpenWarUI(quint32 war);

    // TProcessorTopOrganization_Local.cpp: the local round, and signing up for both.
    void ProcessorJoinOnClick(quint32 round);
    void ProcessorConfirmJoinOnClick(const QList<TBaseOrganizationMember>& members);
    void ProcessorApplyOnClick(quint32 round);
    void ProcessorOpenLocalServerWar();
    void AskOrganizations();
    void ProcessorOnReportReqest(quint32 type);
    void ProcessorOnOpenSequenceRankingUI();
    void TakeReport(TPacket& packet);
    void TakeIsBattling(quint32 battling);

    // TProcessorTopOrganization_CrossServer.cpp: the first round between servers, the final and the bets.
    void AskGVG2Orgs();
    void ProcessorOpenCrossServerFirstWar();
    void TakeGVG2Reports(const TGVG2BattleReports& reports);
    void TakeGVG2IsBattling(quint32 battling);
    void ProcessorOpenCrossServerFinalWar();
    void TakeTop(const TGVG3Top& top);
    void TakeTopNotify(TPacket& packet);
    void AskBetState();
    void TakeBetState(const TGVG3BetState& state);
    void TakeBets(const TGVG3Bets& bets);
    void ShowBets();
    void ProcessorBetOnClick(const TGVG3Match& match, quint32 side, quint32 type);
    void ProcessorLookOnClick(const TGVG3Match& match);
    void AskLastWeek();

    Ref<TProcessorWindowTopOrganization> FMain;
    Ref<TProcessorWindowJoinMember> FJoinMember;
    Ref<TProcessorWindowOrganizationJoin> FOrganizationJoin;
    Ref<TProcessorWindowSeeReport> FSeeReport;
    Ref<TProcessorWindowOrganizationRanking> FOrganizationRanking;
    Ref<TProcessorWindowGVG2Report> FGVG2Report;
    Ref<TProcessorWindowFinalMatchList> FFinalMatchList;
    Ref<TProcessorWindowHistoryMatchList> FHistoryMatchList;
    Ref<TProcessorWindowBet> FBet;
    Ref<TProcessorWindowFinalBattleField> FFinalBattleField;
    QList<TTournamentScreen*> FScreens;

    Clock::Handle FTimer = 0;
    quint32 FMonday = 0;      // of the week that it follows
    QSet<quint32> FOnceTexts; // what has begun in it
    quint32 FType = 0;        // the round that he signs up for
    quint32 FSwitchSign = 0;  // REQUEST_*: whether the player looks at reports
    qint32 FCurrentRound = 0; // of the final, as the server gave it last
    bool FHasNewReports = false;
};
