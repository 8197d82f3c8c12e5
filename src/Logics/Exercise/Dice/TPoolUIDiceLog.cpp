/*
 * Makes one line of the log of rounds from the clip MC_DiceLog. DiceResult has to be set before
 * Update, which takes its wording from the DescListNew of the dice event.
 */
#include "Logics/Exercise/Dice/TPoolUIDiceLog.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/TLogicsCore.h"

void TUIAutoLog::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(u"MC_DiceLog"_s);
    if (!clip) throw Failure(u"No module has the class MC_DiceLog"_s);
    FText = dynamic_cast<DisplayContainer&>(*clip).PartAs<TextField>(u"TF_Result"_s);
    AddChild(clip);
}

void TUIAutoLog::Update() {
    const QStringList& texts = SLogicsCore->Dice()->DescListNew;
    // Result 1, a lost round, takes text 2, and a won one text 3. value() gives an empty text
    // where the list is shorter.
    const int result = DiceResult.Result == 1 ? 2 : 3;
    FText->SetText(TUtilityString::Format(texts.value(1), DiceResult.Turn) + texts.value(result));
}
