#pragma once

#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/TSummonBattleItem.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/TWindowSummonBattle.h"
#include "Processors/Game/Windows/TUIWindowInformation.h"

// The summon battle: a board of fields on many pages. The player occupies one and is paid for the time that he holds
// it, until he leaves it or somebody takes it from him.
class TProcessorSummonBattle : public TProcessorLobbyPlate {
public:
    static constexpr qint32 PAGE_NUM = 9;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;
    void LogicsPerform() override;
    void ChatOptionsSetup(TChatOptions& options) override { options.ChatStatus = CONST_CHAT::MODE_Hidden; }

protected:
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override; // for the page that shows

private:
    void SetupDialogs();
    void GotoPage(qint32 page); // from 1
    void ShowPage(const TSummonBattlePage& page);

    void Occupy(qint32 page, qint32 field, qint32 holder);
    void Finish();
    void ShowFinished(const TSummonBattleFinished& finished); // what the field has brought
    void TextOnPage();
    void ButtonOnPage() { GotoPage(FCurPageIndex); }
    void ButtonOnMyself() { GotoPage(MyFieldId); }
    void ButtonOnShop();
    void ButtonOnClose();

    qint32 FCurPageIndex = 1;
    qint32 MyFieldId = 0; // the page of the player's own field; 0: none
    quint32 FPoints = 0;
    QList<TSummonBattleData> FDatas;

    std::vector<Ref<TSummonBattleItem>> FSummonItemList;
    Ref<TWindowSummonBattle> FField;
    Ref<TProcessorPointMall> FMall;
    Ref<TUIWindowConfirmation> FConfirmation;
    Ref<TUIWindowInformationNew> FInformation;
    Ref<TUIPage> FPager;
    Ref<TUIFightReports> FReports;
    Ptr<TextField> FPageText, FScore;
    TUIButton FMyself;
};
