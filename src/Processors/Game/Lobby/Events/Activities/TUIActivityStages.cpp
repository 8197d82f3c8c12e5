/*
 * Shows the steps of an activity as rows with a text, the items to be had and a button, and passes
 * clicks and hovering on to the callbacks its owner sets. Show() builds the rows anew from the
 * group at each call.
 */
#include "Processors/Game/Lobby/Events/Activities/TUIActivityStages.h"

#include "Logics/ActivityMode/TActivityModes.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Strings/STRING_PHRASES.h"
#include "Resources/Strings/STRING_RECHARGE.h"

void TUIActivityStages::Construct(TUIComponent* owner, DisplayContainer* list, double height) {
    TUIComponent::Construct(owner);
    FList = Create<TUIList>(this, list, u"MC_ActivityStage"_s, height, 4);
    // Wrapped instead of copied, since the owner sets these callbacks only after Construct().
    FList->OnItemOver = [this](TInventory& item) { OnItemOver(item); };
    FList->OnItemOut = [this] { OnItemOut(); };
}

void TUIActivityStages::Show(const TActivityAtoms* group) {
    // Only another group scrolls back to the top; a refresh of the same one keeps the place. The
    // old pointer is compared but not followed.
    if (group != std::exchange(FGroup, group)) FList->ToTop();
    QList<Ref<TActivityAtom>> atoms;
    for (qint32 i = 0; group && i < group->Count(); ++i) atoms += group->GetActivityAtomByIndex(i).Get();
    const bool invests = group && group->Identifier() == CONST_ACTIVITY_MODE::Activity_InvestmentFunds;
    FList->Show(atoms, [=, this](const TUIList::Row& row, qsizetype, const Ref<TActivityAtom>& atom) {
        row.Show(u"TF_Tip"_s, atom->Tips.value(0));
        row.Items(u"MC_ShowItems"_s, atom->InventoriesVect.value(0));
        // The click captures the number of the step, not the step itself. A step already received
        // says so, even in the investment activity.
        row.Button(
            u"Btn_Get"_s, atom->ActiveStatus > 0, [this, id = quint32(atom->Identifier())] { OnReceiveAwards(id); },
            atom->ActiveStatus == CONST_ACTIVITY_MODE::Activity_AlreadyReceive ? STRING_PHRASES::STRING_Taken
            : invests                                                          ? STRING_RECHARGE::STRING_Invest
                                                                               : STRING_PHRASES::STRING_Get);
    });
}
