/*
 * Builds a scrolling list with an entry for each step of a group. Show throws away the former
 * entries before it adds new ones, and Add notes which button belongs to which step, so that a
 * click can be reported by the step's identifier. OnOverlay and OnOut are copied into each entry
 * as it is made, so they must be set before Show.
 */
#include "Processors/Game/Lobby/Welfare/TUIActivityStages.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Utilities/Skin.h"

namespace {
constexpr Text STRING_Get = u"Receber", STRING_Taken = u"Recebido";
} // namespace

void TUIActivityStages::Construct(TUIComponent* owner, DisplayContainer* list, double height, quint32 module) {
    TUIComponent::Construct(owner);
    FList = Create<TScrollBar>(list, height, 4);
    FModule = module;
}

void TUIActivityStages::Show(const TActivityAtoms* group) {
    FList->Clear();
    for (const auto& items : FItems) items->Discard();
    FItems.clear();
    // Keyed by the buttons of the entries just removed, so it has to be emptied with them.
    FButtons.clear();
    for (qint32 i = 0; group && i < group->Count(); ++i) Add(*group->GetActivityAtomByIndex(i));
}

void TUIActivityStages::Add(const TActivityAtom& atom) {
    const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_ActivityStage"_s);
    auto& clip = dynamic_cast<DisplayContainer&>(*made);
    const Skin skin(&clip, this);
    skin.Text(u"TF_Tip"_s)->SetText(atom.Tips.value(0));
    const auto items = Create<TUIShowItem>(this, CAPACITY_Items, FModule);
    items->OnOverlay = OnOverlay;
    items->OnOut = OnOut;
    items->Perform_UIDispatch(skin.Clip(u"MC_ShowItems"_s));
    items->UpdateUI(atom.InventoriesVect.value(0));
    FItems.push_back(items);
    TUIButton get;
    skin.Button<&TUIActivityStages::ButtonOnGet>(u"Btn_Get"_s, get);
    // A status of 0 or below leaves the button disabled.
    get.SetEnabled(atom.ActiveStatus > 0);
    get.SetCaption(atom.ActiveStatus == CONST_ACTIVITY_MODE::Activity_AlreadyReceive ? STRING_Taken : STRING_Get);
    FButtons[get.Get()] = atom.Identifier();
    FList->AddItem(&clip);
}

void TUIActivityStages::ButtonOnGet(const Event& event) { OnReceiveAwards(FButtons.value(event.CurrentTarget)); }
