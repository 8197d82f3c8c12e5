/*
 * Shows the heroes that the owner's container holds and passes a challenge or the leaving on
 * through callbacks. The owner changes the container and must then call UpdataDoorHeroList.
 */
#include "Processors/Game/Lobby/Guild/CityDefend/TProcessorWindowDoorHeroList.h"

#include "Logics/Characters/THero.h"
#include "Resources/Strings/STRING_CITYDEFEND.h"

void TProcessorWindowDoorHeroList::Construct(TUIComponent* owner, DisplayContainer* clip,
                                             const TCityDefendHeros& heros) {
    TLobbyView::Construct(owner, clip);
    FHeros = &heros;
    FRows = Create<TUIList>(this, Parts(), u"MC_Row_"_s, u"MC_Page"_s);
    Parts().Text(u"TF_Empty"_s, FEmpty);
    Parts().Button<&TProcessorWindowDoorHeroList::ButtonOutOnClick>(u"Btn_Out"_s);
    SetVisible(false);
}

void TProcessorWindowDoorHeroList::UpdataDoorHeroList() {
    // The rows get held copies, so a button can still name its hero after the owner has removed
    // him from the container.
    const QList<Held<TCityDefendHero>> heros(FHeros->begin(), FHeros->end());
    FRows->Show(heros, [this](const TUIList::Row& row, qsizetype, const Held<TCityDefendHero>& hero) {
        row.Show(u"TF_Name"_s, hero->UserName);
        row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(hero->UserLevel));
        row.Button(u"Btn_Fight"_s, true, [=, this] {
            if (OnFight) OnFight(*hero);
        });
    });
    FEmpty->SetVisible(FHeros->Count() == 0);
}

void TProcessorWindowDoorHeroList::FightFirst() {
    // With an empty list nothing happens, and automatic play tries again at its next step.
    if (const auto hero = FHeros->At(0); hero && OnFight) OnFight(*hero);
}

void TProcessorWindowDoorHeroList::ButtonOutOnClick() {
    SetVisible(false);
    if (OutDoor) OutDoor();
}
