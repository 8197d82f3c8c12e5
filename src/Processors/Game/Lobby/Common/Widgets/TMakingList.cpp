/*
 * Shows recipes as rows of a paged list, each with its result, its needs and a button to make it.
 * What the player owns is read from his character while a row is filled, so a change in his bag
 * shows only after another Show.
 */
#include "Processors/Game/Lobby/Common/Widgets/TMakingList.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"
#include "Resources/Strings/STRING_COMMON.h"

namespace {
constexpr Text FORMAT_Silver = u"%1 de prata", FORMAT_Need = u"%1 %2/%3";
QString NameOf(quint32 article) { return STRING_COMMON::GetItemNameByType(1, qint32(article)); }
} // namespace

void TMakingList::Construct(TUIComponent* owner, const Skin& clip) {
    TUIComponent::Construct(owner);
    FList = Create<TUIList>(this, clip, u"MC_Row_"_s, u"MC_Page"_s);
    // Both lambdas look up the owner's callbacks at the time of the event, so he may set them
    // after Construct.
    FList->OnItemOver = [this](TInventory& item) { OnItemOver(item); };
    FList->OnItemOut = [this] { OnItemOut(); };
}

void TMakingList::Show(const QList<TMaking>& makings) {
    FList->Show(makings, [](const auto& row, qsizetype, const TMaking& making) { ShowMaking(row, making); });
}

// Silver and each material must suffice. With 2 of 3 owned, the text ends in "2/3" and the button
// rests, however much silver there is.
void TMakingList::ShowMaking(const TUIList::Row& row, const TMaking& making) {
    bool enough = SLogicsCore->Character()->CheckCreditSilverCoinEnough(making.Silver);
    QStringList needs;
    if (making.Silver) needs += FORMAT_Silver.Arg(making.Silver);
    for (qsizetype i = 0; i < making.Materials.size(); ++i) {
        const quint32 owned = TProcessorPointMall::PointsInBag(making.Materials[i]);
        // Counts over all of the character's lists. A material without an entry in Quantities
        // needs 0, as value() gives the default beyond the end.
        needs += FORMAT_Need.Arg(NameOf(making.Materials[i]), owned, making.Quantities.value(i));
        enough = enough && owned >= making.Quantities.value(i);
    }
    row.Items(u"MC_ShowItems"_s, RowItems::Make({making.Result}, {1}));
    row.Show(u"TF_Name"_s, NameOf(making.Result));
    row.Show(u"TF_Note"_s, making.Note);
    row.Show(u"TF_Needs"_s, needs.join(u" · "_s));
    row.Button(u"Btn_Make"_s, enough && making.Possible, making.Make, making.Button);
}
