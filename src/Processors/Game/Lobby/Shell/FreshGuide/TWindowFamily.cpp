/*
 * Lets the player pick a family, marks the smallest one with its award and sends the choice to the
 * server. A click only sets FChosen and redraws through Show; ButtonOnEnter sends it, and the
 * window stays open until UpdateFamily finds the family in the character, or the player closes it.
 * FChosen and FPuny count from 1 with 0 for none, while the clips in FFamilies count from 0.
 */
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFamily.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_FRESHGUIDE.h"

using namespace CONST_FRESHGUIDE;
using namespace CONST_NETWORK;

namespace {
// "Entrar em Olvar?": with "Clã" before it, the name would need an article.
QString WithName(Text format, quint32 family) {
    // Drops what comes before the first space: "Clã Olvar" becomes "Olvar". A name without a space
    // would become empty.
    return format.Arg(QString(STRING_COMMON::FamilyNames[family]).section(u' ', 1));
}
} // namespace

void TWindowFamily::Construct(TUIComponent* parent) {
    TWindowFreshGuide::Construct(parent, u"MC_Family"_s, RESOURCESID_FreshGuide_Family);
}

void TWindowFamily::SkinDispatch(const Skin& skin) {
    for (quint32 i = 0; i < COUNT_Families; ++i) {
        skin.Clip(u"MC_Family_%1"_s.arg(i), FFamilies[i]);
        skin.In(u"MC_Family_"_s, int(i)).Text(u"TF_Name"_s)->SetText(STRING_COMMON::FamilyNames[i + 1]);
        FFamilies[i]->On<&TWindowFamily::FamilyOnClick>(Pointer::Click, this);
    }
    skin.Text(u"TF_Prompt"_s, FPrompt);
    skin.Button<&TWindowFamily::ButtonOnEnter>(u"Btn_Enter"_s, FEnter);
    skin.Button<&TWindowFamily::Answered>(u"Btn_Close"_s);

    skin.Part(u"MC_Award"_s, FAward);
    FItems = Create<TUIShowItem>(this, 1, CONST_MODULES::MODULE_FreshGuide);
    FItems->OnOverlay = [this](TInventory& item, auto*) { OnHintMove(item); };
    FItems->OnOut = [this](TInventory& item, auto*) { OnHintOut(item); };
    FItems->Perform_UIDispatch(skin.Clip(u"MC_Award/MC_ShowItems"_s));
    QList<TFixedAward> awards; // each a currency and its amount
    const Value cells = ConfigValueOrNone(CONST_CONFIGVALUE::CHOOSE_FAMILY_AWARD);
    for (qint32 i = 0; i < cells.Count(); ++i) awards += {0, cells[i][0].ToUInt(), cells[i][1].ToUInt()};
    FItems->UpdateUI(RowItems::Make(awards));
    // The smallest family may have been set before the looks came, when Show could do nothing.
    Show();
}

void TWindowFamily::SetVisible(bool visible) {
    // Asks only when the window opens, not when it is shown again while open. The test has to come
    // before the base's SetVisible, which changes what Visible() says.
    if (visible && !Visible()) SNetworkCore->PacketSend(PACKETID_CS_FreshGuide_PunyFamilyReq);
    TWindowFreshGuide::SetVisible(visible);
}

void TWindowFamily::SetPunyFamily(quint32 family) {
    FPuny = family;
    Show();
}

void TWindowFamily::Show() {
    // SkinDispatch hasn't run yet, so there are no clips to set either.
    if (!FPrompt) return;
    for (quint32 i = 0; i < COUNT_Families; ++i) FFamilies[i]->GoToAndStop(FChosen == i + 1 ? 4 : 1);
    // Guards the index below: 2 puts the award at FFamilies[1], while 0 or 4 hides it.
    const bool known = FPuny > 0 && FPuny <= COUNT_Families;
    FAward->SetVisible(known);
    if (known) FAward->SetX(FFamilies[FPuny - 1]->X());
    FPrompt->SetText(FChosen ? WithName(STRING_COMMON::FormatString_FamilyPromotString, FChosen)
                             : QString(STRING_FRESHGUIDE::STRING_ChooseFamily));
    FEnter.SetEnabled(FChosen != 0);
}

void TWindowFamily::FamilyOnClick(const Event& event) {
    for (quint32 i = 0; i < COUNT_Families; ++i)
        if (FFamilies[i].Get() == event.CurrentTarget) FChosen = i + 1;
    Show();
}

// Show enables the button only with a choice made, so a 0 isn't sent from here.
void TWindowFamily::ButtonOnEnter() { SNetworkCore->PacketSend(PACKETID_CS_FreshGuide_FamilyReq, quint8(FChosen)); }

void TWindowFamily::UpdateFamily() {
    const quint32 family = SLogicsCore->Character()->Country;
    // A change of family while the window is closed is no answer to it.
    if (!Visible() || family == 0 || family > COUNT_Families) return;
    EffectGenerateText(WithName(STRING_COMMON::FormatString_FamilyServerBackPromotString, family));
    // Hides the window first, so that another call stops at the test above and the step is told of
    // once.
    Answered();
    TutorialNextStep(TUTORIAL_FamilyChosen);
}
