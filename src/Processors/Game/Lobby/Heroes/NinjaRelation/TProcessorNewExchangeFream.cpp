/*
 * Lets the player choose how many times to give one kind of gift. StartShow stores offer, counts
 * and the bond's name, mounting draws them, and a choice goes to BackFun, whose owner does the
 * asking and paying.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorNewExchangeFream.h"

#include "Resources/Constants/CONST_NinjaRelationship.h"
#include "Resources/Strings/STRING_NINJARELATION.h"

using namespace STRING_NINJARELATION;

void TProcessorNewExchangeFream::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(CONST_NinjaRelationship::RESOURCE_NINJARELATIONSHIP, u"MC_NinjaRelationExchange"_s);
}

void TProcessorNewExchangeFream::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Have"_s, FHave);
    FList = Create<TUIList>(this, skin, u"MC_Row_"_s, u"MC_Page"_s);
    skin.Button<&TProcessorNewExchangeFream::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorNewExchangeFream::StartShow(qint32 kind, const QList<quint32>& counts, const TNinjaGroupBuff& bond) {
    // All three are copied before Mount, as MountPerform draws from them. They stay as they were
    // at opening, even if the bond grows meanwhile.
    FOffer = TNinjaRelationOffer::Of(quint32(kind));
    FCounts = counts;
    FBond = bond.Level().Name;
    Mount();
}

void TProcessorNewExchangeFream::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    FName->SetText(FBond);
    FHave->SetText(FORMAT_Have.Arg(FOffer.Name, FOffer.Have));
    FList->Show(FCounts, [this](const TUIList::Row& row, qsizetype, quint32 count) {
        row.Show(u"TF_Count"_s, FORMAT_Times.Arg(count));
        row.Show(u"TF_Price"_s, FORMAT_Price.Arg(FOffer.Price * count));
        row.Show(u"TF_Exp"_s, FORMAT_Gain.Arg(FOffer.Exp * count));
        // Each row is judged by itself: with a price of 5 and 100 in stock, 10 times can be given
        // and 50 times can't.
        row.Button(u"BTN_Give"_s, FOffer.Affords(count), [this, count] { Choose(count); });
    });
}

void TProcessorNewExchangeFream::Choose(quint32 count) {
    // Closed before the callback, so that a question about gold doesn't come up behind this
    // window. The experience passed on is the total, not that of one time.
    ProcessorClose();
    if (BackFun) BackFun(qint32(FOffer.Kind), count, FOffer.Exp * count);
}
