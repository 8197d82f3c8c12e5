/*
 * Builds the panel for a kind of part and gives all panels their common texts. Make picks the
 * class and the skin from one table, and Construct puts the skin in place before the panel's own
 * SkinDispatch looks for its controls. The texts are worked out from FPart, so they need a part to
 * have been shown.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TEventPanel.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Processors/Game/Lobby/Events/ServerEvents/EventPanels.h"
#include "Resources/Strings/STRING_EVENTPARTS.h"

namespace {
template <class T>
Ref<TEventPanel> Made(TProcessorBaseActivity& window, DisplayContainer& place, const QString& looks) {
    return Create<T>(&window, &place, looks);
}
// Indexed by the part's kind, so the rows must stand in the order of the KIND_ constants. The
// assertion below checks their number, not their order.
constexpr struct {
    Ref<TEventPanel> (*Make)(TProcessorBaseActivity&, DisplayContainer&, const QString& looks);
    Text Looks;
} Kinds[] = {
    {Made<TEventGifts>, u"MC_EventGifts"},    {Made<TEventShop>, u"MC_EventShop"},
    {Made<TEventHeroes>, u"MC_EventHeroes"},  {Made<TEventBoard>, u"MC_EventBoard"},
    {Made<TEventSigns>, u"MC_EventSigns"},    {Made<TEventTasks>, u"MC_EventTasks"},
    {Made<TEventDraw>, u"MC_EventDraw"},      {Made<TEventTickets>, u"MC_EventTickets"},
    {Made<TEventLadder>, u"MC_EventRanking"}, {Made<TEventNews>, u"MC_EventNews"},
    {Made<TEventFish>, u"MC_EventFish"},
};
static_assert(std::size(Kinds) == TEventPart::KIND_Count);
} // namespace

Ref<TEventPanel> TEventPanel::Make(quint8 kind, TProcessorBaseActivity& window, DisplayContainer& place) {
    return Kinds[kind].Make(window, place, Kinds[kind].Looks);
}

void TEventPanel::Construct(TProcessorBaseActivity* window, DisplayContainer* place, const QString& looks) {
    // Set before SkinDispatch, because MakeList binds its tooltips to the window.
    FWindow = window;
    const Ref<DisplayNode> clip = TUtilityReflection::CreateDisplayObjectInstance(looks);
    // Stops here with the name of the skin, before anything has been added to the place.
    if (!clip) throw Failure(u"No module has the class "_s + looks);
    clip->SetName(looks);
    place->AddChild(clip);
    TLobbyView::Construct(window, &dynamic_cast<DisplayContainer&>(*clip));
    SkinDispatch(Parts());
}

Ref<TUIList> TEventPanel::MakeList(const Skin& skin, const QString& row) {
    const auto list = Create<TUIList>(this, skin, row, u"MC_Page"_s);
    list->OnItemOver = Bind<&TProcessorBaseActivity::UIComponentsHintOnOver>(FWindow);
    list->OnItemOut = Bind<&TProcessorBaseActivity::UIComponentsHintOnOut>(FWindow);
    return list;
}

// The end for today comes before free goes, and free goes before the price, so gold is named only
// when the next go really costs it.
QString TEventPanel::PriceText() const {
    if (FPart->IsOver()) return STRING_EVENTPARTS::STRING_OverToday;
    const qint32 free = Free();
    return free > 0 ? STRING_EVENTPARTS::FORMAT_Free.Arg(free) : STRING_EVENTPARTS::FORMAT_Gold.Arg(Of(FPart->Price));
}

// A single gain is shown as a total if nothing uses it or if it is what its user counts as Total.
// Otherwise each gain gets the caption of the part that uses it, and those without a use are left
// out.
QString TEventPanel::GainsText() const {
    const auto& gains = FPart->Gains;
    QStringList each; // by what it is for
    for (const qint32* gain : gains) {
        const auto use = FWindow->Content().UseOf(gain);
        if (gains.size() == 1 && (!use || use->Total == gain))
            return Text(use ? STRING_EVENTPARTS::TOTALS[use->Unit] : STRING_EVENTPARTS::FORMAT_Gains).Arg(*gain);
        if (use) each += STRING_EVENTPARTS::FORMAT_Of.Arg(use->Caption(), *gain);
    }
    return each.join(u" · "_s);
}

QString TEventPanel::TotalText() const {
    return FPart->Total ? Text(STRING_EVENTPARTS::TOTALS[FPart->Unit]).Arg(*FPart->Total) : GainsText();
}
