/*
 * Shows the awakening skills, the chosen one with its materials and its price in silver, and a
 * button that hands it to OnMake. The only state kept here is FChosen; the counts are read from
 * the AwakenDate at each UpdateFenJieView, so that method has to run again whenever the bag or the
 * choice changes. OpenThisPanel only puts the choice and the page right and draws nothing.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManCombiningPanel.h"

#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_AWAKEN.h"

void TProcessorWindowManCombiningPanel::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    using T = TProcessorWindowManCombiningPanel;
    const Skin skin = Parts();
    FSkills = Create<TUIAwakenCells>(this, skin.Clip(u"MC_Skills"_s), tooltips);
    FSkills->OnClick = Bind<&T::Choose>(this);
    FSkill = Create<TUIAwakenCells>(this, skin.Clip(u"MC_Skill"_s), tooltips);
    FNeeds = Create<TUIAwakenCells>(this, skin.Clip(u"MC_Needs"_s), tooltips);
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Description"_s, FDescription);
    skin.Text(u"TF_Cost"_s, FCost);
    skin.Button<&T::ButtonOnMake>(u"Btn_Make"_s, FMake);
}

void TProcessorWindowManCombiningPanel::OpenThisPanel() {
    const auto skills = AllRows<TAwakenSkillConfig>();
    // An earlier choice survives reopening as long as its row exists; otherwise the first skill is
    // taken, or 0 when the table is empty.
    if (!FindRow<TAwakenSkillConfig>(FChosen)) FChosen = skills.empty() ? 0 : quint32(skills[0]->Identifier());
    FSkills->Reset();
}

void TProcessorWindowManCombiningPanel::Choose(quint32 skill) {
    FChosen = skill;
    UpdateFenJieView();
}

void TProcessorWindowManCombiningPanel::UpdateFenJieView() {
    const AwakenLogicDate& data = *SLogicsCore->AwakenDate();
    QList<TUIAwakenCells::TItem> skills, needs;
    for (const TAwakenSkillConfig* row : AllRows<TAwakenSkillConfig>()) {
        const auto identifier = quint32(row->Identifier());
        const qint32 held = data.GetCountById(identifier);
        skills.append({identifier, held ? QString::number(held) : QString(), identifier == FChosen});
    }
    FSkills->Show(skills);

    const auto item = FindRow<TAwakenConfig>(FChosen);
    const auto skill = FindRow<TAwakenSkillConfig>(FChosen);
    // Both rows have to exist: the item row gives name and quality, the skill row the materials
    // and the silver.
    bool enough = item && skill;
    if (skill)
        for (const Value& need : skill->SynthesisArr) {
            // Each need is a pair of item and quantity. With 3 held of 5 wanted the cell reads
            // "3/5", turns grey, and the button goes off, whatever the other materials say.
            const qint32 held = data.GetCountById(need[0].ToUInt()), wanted = need[1].ToInt();
            needs.append({need[0].ToUInt(), u"%1/%2"_s.arg(held).arg(wanted), false, held < wanted});
            enough = enough && held >= wanted;
        }
    FSkill->Show({{FChosen, {}}});
    FNeeds->Show(needs);
    FName->SetText(item ? item->Name : QString());
    if (item) FName->SetColor(QColor(TUIAwakenCells::ColorOf(item->Quality)));
    FDescription->SetText(item ? item->Description : QString());
    FCost->SetText(skill ? QString::number(skill->SilverSynthesis) : QString());
    FMake.SetEnabled(enough);
}

void TProcessorWindowManCombiningPanel::ButtonOnMake() {
    if (const auto item = FindRow<TAwakenConfig>(FChosen)) OnMake(*item);
}
