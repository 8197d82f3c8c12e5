/*
 * Shows the common and the special awakening skill of the chosen hero beside the skills of the
 * bag, and turns a click on one of them into a request to put it on or take it off. Choosing a
 * hero runs UpdateView, which fills the three groups of cells again. A click alters nothing here:
 * OnUse gets the wish, and the cells follow at the next UpdateView.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManSkillPanel.h"

#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_MODULES.h"

namespace {
bool Uses(const THero& hero, quint32 skill) {
    return hero.AwakenCommonSkillId == skill || hero.AwakenSpecialSkillId == skill;
}
} // namespace

void TProcessorWindowManSkillPanel::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    using T = TProcessorWindowManSkillPanel;
    const Skin skin = Parts();
    const auto cells = [&](const QString& part) {
        const auto made = Create<TUIAwakenCells>(this, skin.Clip(part), tooltips);
        made->OnClick = Bind<&T::SkillOnClick>(this);
        return made;
    };
    FCommon = cells(u"MC_Common"_s);
    FSpecial = cells(u"MC_Special"_s);
    FBag = cells(u"MC_Bag"_s);
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), CONST_MODULES::MODULE_Awaken);
    FHeros->OnChoose = Bind<&T::UpdateView>(this);
}

void TProcessorWindowManSkillPanel::OpenThisPanel() {
    const THeros& heros = SLogicsCore->Character()->Heros;
    FHeros->SetHeros(heros);
    // Somebody is chosen only when nobody is yet, so that reopening keeps the player's hero.
    if (heros.Count() > 0 && !FHeros->Chosen()) FHeros->Choose(heros.At(0)->Identifier());
    FBag->Reset();
}

void TProcessorWindowManSkillPanel::UpdateView() {
    const auto hero = FHeros->Chosen();
    FCommon->Show({{hero ? hero->AwakenCommonSkillId : 0, {}}});
    FSpecial->Show({{hero ? hero->AwakenSpecialSkillId : 0, {}}});
    QList<TUIAwakenCells::TItem> skills;
    // A count appears from 2 upwards, and what the hero already uses is marked.
    for (const auto& cell : SLogicsCore->AwakenDate()->GetVectorByType(0, false))
        skills.append({cell->Identifier(), cell->Count > 1 ? QString::number(cell->Count) : QString(),
                       hero && Uses(*hero, cell->Identifier())});
    FBag->Show(skills);
}

void TProcessorWindowManSkillPanel::SkillOnClick(quint32 skill) {
    // The last argument is the wished state: a skill in use is asked off, another one on.
    if (const auto hero = FHeros->Chosen()) OnUse(*hero, skill, !Uses(*hero, skill));
}
