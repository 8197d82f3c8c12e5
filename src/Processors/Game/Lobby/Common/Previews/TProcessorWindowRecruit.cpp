/*
 * Shows one hero in two modes that share the private Show: a plain look, or an offer with a price
 * and a button. The cost text picks the mode: an empty one hides the recruiting part and shows the
 * description instead. The hero number kept there is what the button later hands to
 * OnRecruitClick.
 */
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowRecruit.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Processors/Game/Lobby/Common/Previews/HeroText.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_COMMON.h"

void TProcessorWindowRecruit::Construct(TUIComponent* parent) {
    TWindowPreview::Construct(parent, u"MC_HeroPreview"_s);
    Parts().Button<&TProcessorWindowRecruit::ButtonOnRecruit>(u"MC_Recruit/Btn_Recruit"_s, FRecruit);
}

void TProcessorWindowRecruit::SetHeroData(quint32 hero) { Show(hero, {}); }

void TProcessorWindowRecruit::SetRecruitData(quint32 hero, const QString& cost, bool recruitable) {
    Show(hero, cost);
    FRecruit.SetEnabled(recruitable);
}

void TProcessorWindowRecruit::Show(quint32 hero, const QString& cost) {
    const auto row = FindRow<TBaseHero>(hero);
    // An unknown hero leaves the former contents and FHero in place.
    if (!row) return;
    FHero = hero;
    FFigure->SetContext(hero);
    const Skin skin = Parts();
    TextField* name = skin.Text(u"TF_Name"_s);
    name->SetText(row->Name);
    name->SetColor(QRgb(CONST_COMMON::QUALITYCOLOR_INDEX[row->Quality]));
    skin.Text(u"TF_Profession"_s)->SetText(STRING_COMMON::TYPE_PROFESSIONS[row->Profession]);
    skin.Text(u"TF_Abilities"_s)->SetMarkedUpText(HeroText::Abilities(*row));
    skin.Text(u"TF_Assess"_s)->SetText(cost.isEmpty() ? row->Desc : QString());
    skin.Clip(u"MC_Recruit"_s)->SetVisible(!cost.isEmpty());
    skin.Text(u"MC_Recruit/TF_Cost"_s)->SetText(cost);
    // The two-argument Show hides the inherited one, hence the qualified name.
    TWindowPreview::Show();
}

void TProcessorWindowRecruit::ButtonOnRecruit() {
    OnRecruitClick(FHero);
    Close();
}
