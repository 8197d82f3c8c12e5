/*
 * Shows the active skill of one hero with the cost of awakening it, and asks the server for that
 * awakening. SetHero fills the page from the skill's row. The button sends just the hero's
 * identifier and changes nothing here, so the page turns only when SetHero is called again after
 * the server's answer.
 */
#include "Processors/Game/Lobby/Growth/Practice/TProcessorNinJaAwakeSkill.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"

void TProcessorNinJaAwakeSkill::Construct(TUIComponent* owner, DisplayContainer* clip, Ref<TUIShowItem> cost) {
    TLobbyView::Construct(owner, clip);
    FCost = std::move(cost);
    Parts().Button<&TProcessorNinJaAwakeSkill::ButtonAwakeOnClick>(u"Btn_Awake"_s, FAwake);
}

Ptr<TSkillConfig> TProcessorNinJaAwakeSkill::SkillOf(const THero& hero) {
    const auto row = FindRow<TBaseHero>(hero.Identifier());
    return row ? FindRow<TSkillConfig>(quint32(row->Active)) : nullptr;
}

// A cost that is not empty is what marks a skill as having an awakening; a hero without a skill
// row has none.
bool TProcessorNinJaAwakeSkill::CanAwake(const THero& hero) {
    const auto skill = SkillOf(hero);
    return skill && !skill->AwakecostObject.AsList().isEmpty();
}

void TProcessorNinJaAwakeSkill::SetHero(THero* hero) {
    FHero = hero;
    // Without a hero the page keeps its last texts, but FHero is empty and the button sends
    // nothing.
    if (!hero) return;
    const Skin skin = Parts();
    const auto skill = SkillOf(*hero);
    skin.Text(u"TF_Name"_s)->SetText(skill ? skill->Name : QString());
    skin.Text(u"TF_Desc"_s)->SetText(skill ? skill->Desc : QString());
    skin.Text(u"TF_AwakeDesc"_s)->SetText(skill ? skill->Awakedesc : QString());
    skin.Clip(u"MC_Awakened"_s)->SetVisible(hero->AwakeSkil != 0);
    FCost->UpdateUI(
        RowItems::Make(skill ? Cells::ListOrEmpty<TFixedAward>(skill->AwakecostObject) : QList<TFixedAward>()));
    FAwake->SetVisible(hero->AwakeSkil == 0 && CanAwake(*hero));
}

void TProcessorNinJaAwakeSkill::ButtonAwakeOnClick() {
    if (FHero) SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_AwakeSkill_Req, FHero->Identifier());
}
