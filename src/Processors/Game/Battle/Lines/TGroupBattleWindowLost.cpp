/*
 * Fills the window for a lost league battle with a text from the language table.
 */
#include "Processors/Game/Battle/Lines/TGroupBattleWindowLost.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/TextField.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Utilities/Skin.h"

void TGroupBattleWindowLost::Construct(TUIComponent* parent) {
    TBattleLinesEndWindow::Construct(parent, CONST_BATTLE::RESOURCE_ClassName_GroupBattle_Lost);
    const auto row = FindRow<TSystemLanguage>(CONST_SYSTEMLANGUAGE::GROUPBATTLE_Lost);
    // The table marks line breaks with the two characters %n. Without a row the field is left as
    // it is.
    if (row) Parts().Text(u"TF_Info"_s)->SetText(QString(row->Desc).replace(u"%n"_s, u"\n"_s));
}
