#pragma once

#include "Components/Standard/DynamicWordEffect.h"
#include "Components/Standard/TEffectBaseGlow.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TUIGlobalBossStage.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TUnstreamizerGlobalboss.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"

class BitmapNode;

// A chapter of the bosses of the world: a map of stages, each with up to three stars, and three boxes for all of them.
//
//     Open<TProcessorGlobalBoss>(chapter, level);
class TProcessorGlobalBoss : public TProcessorLobbyWindows {
public:
    static constexpr quint32 RESOURCEID_GlobalBoss = 0xF3000001;
    static constexpr double EXP_WIDTH = 560; // of the bar with 30 stars
    static constexpr int BOX_NUM = 3;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;

    void UpdateChapterReward(); // the chapters' boxes have changed

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;
    void MountLoad() override { FMall->Load(); }

private:
    void ShowStages();
    void SelectStage(TGlobalboss* stage);
    void ShowConditions(const TDafuben& row);
    void ShowProgress();
    void Fight();
    TUIGlobalBossStage* CellOf(const TGlobalboss* stage);
    QList<TDafubenAward*> DafubenAwards() const; // of the chapter that shows

    void BoxOnClick(const Event& event);
    void BoxOnMove(const Event& event);
    int BoxOf(const Event& event) const;

    void ButtonOnChapter();
    void ButtonOnRank();
    void ButtonOnMall();
    void ButtonOnDeploy();
    void ButtonOnReturn();

    qint32 FCurChapterId = 0, FLevel = TUnstreamizerGlobalboss::LEVEL_Ordinary;
    Ref<TGlobalboss> FCurGlobalboss; // the stage that is chosen
    qint32 FStarNumber = 0;          // of the whole chapter

    std::array<TUIGlobalBossStage, TUnstreamizerGlobalboss::STAGE_NUM> FStages; // by their places on the map
    struct TBox {
        Ptr<TimelineClip> Clip;
        Ptr<TextField> Count;
        TEffectBaseGlow Glow;
    };
    std::array<TBox, BOX_NUM> FBoxes;
    struct TCondition {
        Ptr<TextField> Text;
        Ptr<TimelineClip> Star;
        DynamicWordEffect Words;
    };
    std::vector<TCondition> FConditions;
    Ptr<DisplayContainer> FBar;
    Ptr<TextField> FFightPower, FStage;
    BitmapNode* FPicture = nullptr;
    Ref<TProcessorPointMall> FMall;
};
