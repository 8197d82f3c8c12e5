#pragma once

#include "Logics/Streamization/Items/TUnstreamizerRewards.h"
#include "Platform/Clock.h"
#include "Processors/Game/Battle/BattleRoundClass.h"
#include "Processors/Game/Battle/TBattleRule.h"
#include "Processors/Game/Battle/TPoolBattleStages.h"
#include "Processors/Game/Battle/TSkillShow.h"
#include "Processors/Game/Lobby/Common/TLobbyParameters.h"
#include "Processors/TProcessorGame.h"

class BitmapNode;
class TBattleEmblems;
class TBattleLostWindow;
class TBattleResultWindow;
class TBattleWinWindow;
class TChatOptions;
class TGlobalboss;
class TOverlayers;
class TProcessorBattleLoading;
class TUIWindowConfirmation;

// The screen of the battles that one player fights. The server sends how a battle went and what it yielded; the screen
// loads what it takes to show it, plays it, says how it ended, and leads back to the feature that began it.
class TBattleHandle : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);
    TBattleHandle();
    ~TBattleHandle() override;

    // A battle that began in a scene in which the player walks: until he has left it, no other one takes its place.
    static bool IsInBattle();
    static void SetIsInBattle(bool inBattle);

    // The player leaves the battle, and then returns to what it was about.
    std::function<void(qint32 battleType, bool won)> OnQuit;
    std::function<void(qint32 battleType, bool won, qint32 identifier)> OnTurnBack;
    // The story may have a scene for this moment, and goes on with `end`.
    std::function<void(quint32 plotType, quint32 position, quint32 identifier, std::function<void()> end)>
        ProcessorCheckPlot;
    std::function<void(quint32 item, qint16 count)> UseSkipCardReq;
    std::function<void(const QString& text)> OnEffectText;

    // For whoever begins a battle. Its report comes by itself, or within the feature's own reply, which was read up to
    // the battle's result.
    void SetStatusType(const TLobbyParameters::TBattleStatus& status);
    void SetBattlePacket(TPacket& packet);
    void SetMonsterCount(quint32 count) { FMonsterCount = count; } // groups of enemies left in the stage
    void SetSceneBitmapData(Ref<Picture> scene);                   // before which it is fought, outside the arena
    void SetGlobalBattleScore(qint32 score) { FGlobalBattleScore = score; }
    void SetGlobalboss(TGlobalboss* stage);
    bool SetTestId(quint32 role); // shows what a role can do, over and over. False: there is no such role

    void ChatOptionsSetup(TChatOptions& options);
    void SetVisible(bool visible) override; // stays hidden when the player doesn't want to see such battles
    bool Active() const { return Visible(); }
    bool Loading() const;
    void EndBattle();       // at once
    void UnLoadResources(); // forgets the battle
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;
    void ResourcesPerform_Idle() override;

private:
    const TBattleRule& Rule() const { return TBattleRule::Of(BattleType()); }
    qint32 BattleType() const { return qint32(FStatus.BattleType); }

    // TBattleHandle.cpp: from the report to the loaded pictures.
    void PacketPerform_SC_BattleStartReportData(TPacket& packet);
    void PacketPerform_SC_SingleBattleResult(TPacket& packet);
    bool ReadResult(ByteBuffer& data);
    void ReadReport(ByteBuffer& data);
    void Prepare();
    void GiveUp(); // what the server should have sent by now
    void CheckResources();
    void ConstructControls();
    template <class Window> Ref<Window> MakeWindow(qint32 width, qint32 height);
    void HideWindows();

    // TBattleHandle_Playback.cpp
    void LoadResourcesEnd();
    TBattleStage* GetBattleStage();
    void CheckPlot();
    void OnEndBattle();
    void ShowClosingWindow();
    QList<quint32> GetShowData() const;
    void Replay();
    void TurnBack();
    void ResetBattle();
    void ButtonSkipCopyOnClick();
    void ButtonSpeedOnClick(); // once, twice, three times as fast, and again
    void ShowSpeed();
    void ShowBgSprite();
    void ProcessorOnChangeBg(qint32 background);
    void SetBackgroundFilters(QList<Ref<const Filter>> filters);

    // TBattleHandle_Skip.cpp
    bool CheckBattleSkip() const; // the player said so before the fight
    quint32 GetSkipCardNum() const;
    void ShowPlace();
    void SetupSkip();
    void ButtonSkipOnClick();
    void ButtonSkipOnMove();
    void ConfirmationOnOk();
    void NegotiateBrforeBattleF();

    BitmapNode* FPlace = nullptr; // beside the screen, which a skipped battle hides: where the player was

    // From back to front.
    DisplayContainer* FEdges = nullptr; // of the background, beyond the stage: for a screen that shakes
    BitmapNode *FBattleBg = nullptr, *FChgBattleBg = nullptr;
    DisplayContainer* FBgSprite = nullptr; // a dark band at each edge
    BitmapNode* FLastLook = nullptr;       // of those who stand at the end, behind the closing window
    TProcessorBattleLoading* FProcessorBattleLoading = nullptr;
    TBattleStage* FBattleStage = nullptr; // while a battle is played
    TPoolBattleStages FPoolBattleStages;

    // Made for the first battle.
    bool FInit = false;
    Ptr<TimelineClip> FButtonSkip, FButtonSkipCopy, FButtonSpeed;
    BattleRoundClass FBattleRoundClass;
    Ref<TBattleEmblems> FEmblems;
    Ref<TOverlayers> FOverlayers;
    Ref<TUIWindowConfirmation> FUIWindowConfirmation;
    // They lie beside the screen: it may be hidden.
    Ref<TBattleWinWindow> FWinWindow;
    Ref<TBattleLostWindow> FLostWindow;
    Ref<TBattleResultWindow> FResultWindow;

    // The battle.
    TLobbyParameters::TBattleStatus FStatus;
    Ref<TBattleInfo> FBattleInfo;
    enum TState {
        Left,     // by the player. What comes now belongs to the next one
        Reported, // by a report that may have been unreadable: then there is none
        Prepared, // what it takes to show it is on its way
        Playing,
        Over, // its closing window shows, or will once it has loaded
    };
    TState FState = Left;
    Clock::Handle FWatch = 0;
    bool FknowRezult = false, FIsWin = true;
    TItems FReward;
    TUnstreamizerRewards FUnstreamizerRewards;
    QString FMosterRoadResult;
    quint32 FMonsterCount = 0;
    qint32 FGlobalBattleScore = 0;
    Ref<TGlobalboss> FGlobalboss;
    TSkillShow FSkillShow;

    bool FIsCardAsked = false;
    quint32 FNewBgId = 0; // to which an effect has switched
};
