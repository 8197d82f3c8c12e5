#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Heroes/Illustrated/IllustratedPackets.h"

struct TArchive;

// The album: what the player collects fills its pages, and complete ones strengthen all heroes. Chapters and gold raise
// its level, and with it what the pages are worth.
class TProcessorIllustrated : public TProcessorLobbyWindows {
public:
    static constexpr int TABS = 6, ATTRIBUTES = 6;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void Unmount() override;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    struct TBonus {
        Ptr<TextField> Number, Value;
    };
    struct TAttribute {
        Ptr<TextField> Name, Before, After;
    };
    void UpdateUI();
    void ShowPages(qint32 tab);
    void ShowLevel();
    void ShowBonuses(quint32 type);
    void ShowTotals();
    void ShowExchange();
    void Exchange(quint32 article); // one piece becomes chapters
    void Upgrade(quint32 kind, const QString& question);
    void Refused(); // by the server: the visit is over

    void ButtonOnExchange();
    void ButtonOnChapterUpgrade();
    void ButtonOnGoldUpgrade();

    Ptr<TimelineClip> FPages[TABS], FExchange, FExchangeEffect, FNoSpares;
    Ref<TUIList> FPageLists[TABS], FExchangeList;
    Ref<TUITab> FTab;
    Ptr<TextField> FLevel, FExp, FChapter, FActivate, FActivateDesc;
    QList<TBonus> FBonuses;
    TAttribute FAttributes[ATTRIBUTES];
    TUIExperienceBar FBar;
};
