/*
 * Writes a level's figures into the parts it was given, and turns a press on the upgrade button
 * into a count for OnFeed. The press looks at the player's stock first: with none it only reports
 * a text, otherwise it opens the prompt. Nothing is redrawn after feeding, so the owner has to
 * call Show again.
 */
#include "Processors/Game/Windows/TUIFeeding.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUIWindowPromptFrame.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"

using namespace CONST_SYSTEMLANGUAGE;

void TUIFeeding::Construct(TUIComponent* parent, quint32 item, const TParts& parts) {
    FItem = item;
    FParts = parts;
    FPrompt = Create<TUIWindowPromptFrame>(parent).Get();
    FPrompt->Centre();
    FPrompt->Callback = [this](qint32 count) {
        if (OnFeed) OnFeed(count);
    };
    TUtilityUIWindow::SetupWindowPromptFrame(FPrompt);
    Hide();
    FParts.Upgrade->OnPress<&TUIFeeding::UpgradeOnClick>(this);
}

void TUIFeeding::Hide() { FPrompt->SetVisible(false); }

quint32 TUIFeeding::Owned() const { return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(FItem); }

void TUIFeeding::Show(qint32 stage, qint32 level, qint32 experience, qint32 needed) {
    FParts.Level->SetText(TUtilityString::Format(STRING_Emblem_04, stage, level));
    // With 350 fed in all, a row with AllExp 300 and NeedExp 100 arrives here as 50 of 100. A need
    // of 0 gets the fixed text instead.
    FParts.Exp->SetText(needed ? TUtilityString::Format(Illustrated_Exp, experience, needed) : u"Nível máximo"_s);
    FParts.Mask->SetScaleX(Numbers::Share(experience, needed, 1));
    FParts.Count->SetText(QString::number(Owned()));
}

void TUIFeeding::UpgradeOnClick() {
    const quint32 owned = Owned();
    if (!owned) {
        if (OnEffectText) OnEffectText(TUtilityString::GetText(STRING_Emblem_01));
        return;
    }
    FPrompt->SetText(STRING_COMMON::GetItemNameByType(1, qint32(FItem)));
    // The limit is applied before the cast, so the value always fits: 40000 owned gives 32767.
    FPrompt->SetMaxCount(qint32(std::min<quint32>(owned, SHRT_MAX)));
    FPrompt->SetCount(1);
    FPrompt->SetVisible(true);
}
