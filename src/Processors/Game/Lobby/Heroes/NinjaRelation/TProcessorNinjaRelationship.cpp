/*
 * Joins the list of bonds, the window for giving many times and the server. A single gift goes
 * from the list to AddExp; a larger one first passes through FExchange, which hands the choice
 * back to the list, and from there takes the same way. AddExp asks for payment where gold is
 * involved and sends the gift. Answers are written into the relation data of the core, and the
 * list is then drawn again from there.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TProcessorNinjaRelationship.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TUnstreamizerNinjaRelation.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_NinjaRelationship.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_NINJARELATION.h"

using namespace STRING_NINJARELATION;

void TProcessorNinjaRelationship::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_NinjaRelation);
    SetLooks(CONST_NinjaRelationship::RESOURCE_NINJARELATIONSHIP, u"MC_NinjaRelationship"_s);
    // Created here and not with the skin, because SkinDispatch ties the list to it.
    FExchange = Create<TProcessorNewExchangeFream>(this, parameters);
}

void TProcessorNinjaRelationship::SkinDispatch(const Skin& skin) {
    // The teams come from the tables and not from the server, so they can be filled in before the
    // list is built that shows them.
    TUnstreamizerNinjaRelation::UnstreamizeNinjaTeamBuffsByDatabase(SLogicsCore->NinjaRelationData()->NinjaTeamBuffs);
    FRelationship = Create<TProcessorWindowRelationship>(this, skin);
    FRelationship->AddExpOnClick = Bind<&TProcessorNinjaRelationship::AddExp>(this);
    // The two windows know each other through these callbacks alone, so both must exist by now.
    FRelationship->ToShowExchange = Bind<&TProcessorNewExchangeFream::StartShow>(FExchange.Get());
    FExchange->BackFun = Bind<&TProcessorWindowRelationship::ExchangeBackFun>(FRelationship.Get());
    skin.Button<&TProcessorNinjaRelationship::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_NinjaRelation);
}

void TProcessorNinjaRelationship::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FRelationship->Update();
    // The tab is optional in the arguments. Without one, or with 0, the window stays on the tab it
    // has.
    const qint32 tab = arguments.BytesAvailable() ? arguments.Read<qint32>() : 0;
    if (tab != 0) FRelationship->TabChangeByIndex(tab);
}

void TProcessorNinjaRelationship::AskServer() {
    FQuestions.Ask(NinjaRelationGetHero, {}, [this](const TNinjaBonds& bonds) {
        // The answer lists just the bonds with experience; it is merged with the tables to give
        // the bonds that the list shows.
        TUnstreamizerNinjaRelation::UnstreamizeNinjaGroupBuffsByDatabase(
            bonds, SLogicsCore->NinjaRelationData()->NinjaGroupBuffs);
        FRelationship->Update();
    });
}

void TProcessorNinjaRelationship::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The smaller window would otherwise stay open without the one that handles its choice.
    FExchange->Unmount();
}

void TProcessorNinjaRelationship::AddExp(const TNinjaGroupBuff& bond, quint32 kind, quint32 count, quint32 experience) {
    // The gift keeps the TeamID and not the bond, since the list that the bond lies in can change
    // before the player or the server answers.
    const auto ask = [this, gift = TNinjaRelationGift{bond.TeamID, kind, count}, experience] {
        FQuestions.Once(NinjaRelationAddExp, gift, [this, experience](const TNinjaBond& grown) {
            TUnstreamizerNinjaRelation::UnstreamizeUpdateNinjaGroupBuff(
                grown, SLogicsCore->NinjaRelationData()->NinjaGroupBuffs);
            // The amount in this text is the one worked out before the request, carried along from
            // the click.
            EffectGenerateText(TUtilityString::Format(FORMAT_GetExpricence, experience));
            FRelationship->Update();
        });
    };
    const auto offer = TNinjaRelationOffer::Of(kind);
    // Souls are sent at once. Gold needs the player's consent first: 10 times at a price of 20
    // asks for 200, and the request goes out through Pay.
    if (!offer.IsGold()) return ask();
    const quint32 price = offer.Price * count;
    Pay({.Cost = qint32(price), .Text = FORMAT_AskGold.Arg(price)}, ask);
}
