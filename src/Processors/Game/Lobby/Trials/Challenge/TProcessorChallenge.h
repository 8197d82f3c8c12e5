#pragma once

#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIAskWatch.h"
#include "Processors/Game/Lobby/Trials/Challenge/ChallengePackets.h"
#include "Processors/Game/Lobby/Trials/Challenge/TChallengePanels.h"
#include "Processors/Game/Lobby/Trials/Challenge/TUIFormation.h"

class TChallenge;

// The boss challenge: for some days all players fight one boss, and are ranked by the harm that they do him. It names
// the heroes that may fight him in each row.
class TProcessorChallenge : public TProcessorLobbyPlate {
public:
    static constexpr qint32 FRONT_COUNT = 5, MIDDLE_COUNT = 6, BACK_COUNT = 6; // heroes that a row shows

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }
    void UpdateChallengeFormation() { FFormation->UpdateWindow(); } // the player has other heroes

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TRow { // of heroes
        QList<quint32> TChallenge::*Heros;
        QString Head; // the name of its places
        Ref<TUIPage> Page;
        std::vector<BitmapNode*> In, Out; // their pictures, in both states of the panel
    };
    void RowsDispatch(const Skin& skin);
    quint32 HeroAt(const TRow& row, qsizetype place) const; // 0: nobody
    void HeroOnOver(const Event& event);
    void HelpOnOut() { UIHelpTipsHintOnOut(); }

    void InfoRet(const TChallengeInfo& info);
    void UpdateUI();
    void UpdateHeros();
    void UpdateBoss();
    void UpdateRank();
    void UpdateText();
    void UpdateBitmap();
    void UpdateTime();
    bool IsOpenTime() const;

    void PlayMovie();
    void MovieEnd();

    void ButtonOnAdd();
    void AddOnOver();
    void ButtonOnFight();
    void ButtonOnDailyReward() { FDailyReward->Mount(); }
    void ButtonOnRankReward() { FRankReward->Mount(); }
    void ButtonOnShop();
    void ButtonOnFormation() { FFormation->Mount(); }
    void ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }

    void CommonReq(quint32 type, const QList<quint32>& values = {});
    void CommonRet(const TChallengeReply& reply);
    void FightRet(const QList<quint32>& refused);

    TChallenge* FChallenge = nullptr;
    bool FIsFightTime = false;
    bool FIsIn = true, FIsPlaying = false; // the heroes' panel is folded; it changes

    TRow FRows[3];
    Ptr<TimelineClip> FIn, FOut;
    Ref<TUIList> FRank;
    Ref<TUIHero> FBoss;
    Ptr<TextField> FTime, FName, FDesc, FCount, FOwnRank, FHurt, FCoin, FGold, FVouchers, FPoint;
    Ptr<DisplayNode> FTimeEnd;
    TUIButton FAdd, FFight;

    TUIAskWatch FAskWatch;
    Ref<TUIDailyReward> FDailyReward;
    Ref<TUIRankReward> FRankReward;
    Ref<TProcessorPointMall> FMall;
    Ref<TUIFormation> FFormation;
};
